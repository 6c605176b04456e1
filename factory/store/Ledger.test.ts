/*
 * Sets up a plant's store under a clock that the test moves by hand, then checks that the ledger's
 * counts follow from who worked when. Each test calls open for a clock and store of its own, acts
 * through the dispatch functions, lets time pass, and compares counts taken before and after. The
 * order matters: a count has to be read before the clock moves on.
 */
import { expect, test } from 'vitest';
import { Clock, day, hour, toMinute } from './Clock';
import { begin, end, moveTo, suspend } from './dispatch';
import { State } from './Machine';
import { lately, shiftAt, shiftsOn } from './periods';
import { Store } from './Store';

const open = () => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  // Companions from one mould are pushed onto the together list of the first task, so a single
  // entry keeps such groups out.
  const { machines, ledger } = store.plants.IMM;
  return { clock, store, ledger, machine: machines.find(({ task }) => task?.together.length === 1)!, by: store.people[0]! };
};

test('a task makes something only from its begin to its end, whatever was planned', () => {
  const { clock, machine, by } = open();
  const [running, next] = [machine.task!, machine.tasks.find(({ state }) => state === '1')!];
  clock.pass(9 * day);
  expect([running.state, next.state, next.finished]).toEqual(['2', '1', 0]); // nobody has begun it
  suspend(running, by, '');
  // Read after the suspension, so that any piece counted later shows up as a difference.
  const before = running.finished;
  begin(next, by);
  clock.pass(hour);
  end(next, by);
  const made = next.finished;
  // Without this, the last comparison could pass with nothing made at all.
  expect(made).toBeGreaterThan(0);
  clock.pass(day);
  expect([running.finished, next.finished]).toEqual([before, made]);
});

test('a mould is on one machine at a time, in what was, is and will be', () => {
  const { store } = open();
  const { moulds, tasks } = store.plants.IMM;
  for (const mould of moulds) {
    const uses = tasks
      .filter((task) => task.mould === mould)
      .map(({ machine, startedAt, plannedStart, expectedEnd }) => ({ machine, from: startedAt ?? plannedStart, to: expectedEnd }))
      .sort((a, b) => a.from - b.from);
    // Uses are sorted by start, so only earlier ones can be in the way. One that ends at 12 allows
    // another machine to start at 12, but not at 11. Overlaps on the same machine are allowed.
    const tooEarly = uses.filter(({ machine, from }, n) =>
      uses.slice(0, n).some((one) => one.machine !== machine && one.to > from),
    );
    expect(tooEarly, mould.no).toEqual([]);
  }
});

test('whoever begins to work with a mould takes it from the machine where it was, and its shots stay its own', () => {
  const { clock, store, ledger, machine, by } = open();
  const { machines, moulds } = store.plants.IMM;
  const [running, next] = [machine.task!, machines.find((one) => one !== machine && one.task)!.tasks.at(-1)!];
  // With from set to now, only runs that are still open count, so this mould is in no machine's
  // current run.
  const [mould, other] = [running.mould!, moulds.find((one) => !ledger.runs({ mould: one, from: clock.now() }).length)!];
  moveTo(next, next.machine, mould, by);
  expect(running.state, 'a plan takes nothing').toBe('2');
  begin(next, by);
  expect(running).toMatchObject({ state: '1', suspended: true, hangUpReason: `模具调至 ${next.machine.name}` });
  next.machine.state = State.working;
  const before = ledger.shots(mould);
  clock.pass(hour);
  const shots = ledger.shots(mould);
  // A precision of -1 allows a difference of less than 5: with a cycle of 30 seconds, 120 shots
  // are expected and 116 would pass.
  expect(shots - before).toBeCloseTo(3600 / next.usualCycle, -1);
  moveTo(next, next.machine, other, by);
  clock.pass(hour);
  expect(ledger.shots(mould)).toBe(shots);
});

test('shifts, tasks and machines add up to the same', () => {
  const { clock, store, ledger, machine } = open();
  const from = clock.today - 3 * day;
  const shifts = [0, 1, 2, 3, 4].flatMap((n) => shiftsOn(store.names, from + n * day));
  const sum = (numbers: number[]) => numbers.reduce((all, number) => all + number, 0);
  const whole = ledger.totals({ machine, from: shifts[0]!.from });
  // Exact equality holds because each shift's count is a difference of rounded-down running
  // totals: 10.6 and then 20.3 pieces give 10 and 10, together 20.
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
  // The period runs from the start of the current shift until now: after 33 hours, from 8 to 9 on
  // day 1.
  expect(lately('0', store)).toEqual([first + date * day + start * hour, clock.now()]);
});
