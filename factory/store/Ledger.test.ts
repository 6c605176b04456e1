import { expect, test } from 'vitest';
import { Clock, day, hour, toMinute } from './Clock';
import { begin, end, suspend } from './dispatch';
import { lately, shiftAt, shiftsOn } from './periods';
import { Store } from './Store';

const open = () => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const { machines, ledger } = store.plants.IMM;
  return { clock, store, ledger, machine: machines.find(({ task }) => task?.together.length === 1)!, by: store.people[0]! };
};

test('a task makes something only from its begin to its end, whatever was planned', () => {
  const { clock, machine, by } = open();
  const [running, next] = [machine.task!, machine.tasks.find(({ state }) => state === '1')!];
  clock.pass(9 * day);
  expect([running.state, next.state, next.finished]).toEqual(['2', '1', 0]); // nobody has begun it
  suspend(running, by, '');
  const before = running.finished;
  begin(next, by);
  clock.pass(hour);
  end(next, by);
  const made = next.finished;
  expect(made).toBeGreaterThan(0);
  clock.pass(day);
  expect([running.finished, next.finished]).toEqual([before, made]);
});

test('shifts, tasks and machines add up to the same', () => {
  const { clock, store, ledger, machine } = open();
  const from = clock.today - 3 * day;
  const shifts = [0, 1, 2, 3, 4].flatMap((n) => shiftsOn(store.names, from + n * day));
  const sum = (numbers: number[]) => numbers.reduce((all, number) => all + number, 0);
  const whole = ledger.totals({ machine, from: shifts[0]!.from });
  expect(sum(shifts.map((shift) => ledger.made({ machine, ...shift })))).toBe(whole.made);
  expect(sum(machine.tasks.map((task) => ledger.totals({ task, from: shifts[0]!.from }).bad))).toBe(whole.bad);
  const said = shifts.map((shift) => ledger.totals({ machine, ...shift }));
  expect(said.some(({ reported }) => reported)).toBe(true);
  for (const { made, reported } of said) expect(reported).toBeLessThanOrEqual(made); // nobody reports another shift's work
});

test.each([
  [10, '白班', 0, 8],
  [21, '夜班', 0, 20],
  [26, '夜班', 0, 20], // at two in the morning, the night shift of the day before
  [33, '白班', 1, 8],
])('after %i hours it is the %s of day %i', (hours, name, date, start) => {
  const { clock, store } = open();
  const first = clock.today;
  clock.hold(first + hours * hour);
  const shift = shiftAt(store.names, clock.now());
  expect([shift.name, toMinute(shift.date)]).toEqual([name, toMinute(first + date * day)]);
  expect(lately('0', store)).toEqual([first + date * day + start * hour, clock.now()]);
});
