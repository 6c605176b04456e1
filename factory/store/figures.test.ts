/*
 * Checks the figures by moving a clock by hand and working out which shares must follow. Each test
 * opens its own store, because time and tasks are changed in it. The spans asked for stay fixed,
 * yet their figures change, as they are cut off at the present.
 */
import { expect, test } from 'vitest';
import { Clock, day, hour } from './Clock';
import { begin, endStop, stop, suspend } from './dispatch';
import { effectivenessOf, lostFor, punctualityOf, useOf } from './figures';
import { beforeToday, withToday } from './reportTables';
import { Store } from './Store';

const open = () => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const plant = store.plants.ASSEMBLY;
  return { clock, plant, machine: plant.machines.find(({ task }) => task)!, by: store.people[0]! };
};

test('a stop takes its time from the use of the machine, and gives it to its reason', () => {
  const { clock, plant, machine, by } = open();
  clock.pass(-9 * hour);
  const today = withToday(clock, 1);
  // Multiplying by the number of machines undoes the division in `lostFor`: one machine stopped
  // for half the time counts as 0.5.
  const lost = () => lostFor(plant, [today], 'R6') * plant.machines.length;
  stop(machine, { by, reasonId: 'R6' });
  const worked = useOf([machine], [today]);
  clock.pass(hour); // as long as the day has lasted before
  expect(useOf([machine], [today])).toBeCloseTo(worked / 2);
  expect(lost()).toBeGreaterThanOrEqual(0.5);
  endStop(machine, by);
  const before = lost();
  clock.pass(2 * hour);
  // Four hours by now: the first at `worked`, one stopped, two at full work, so (worked + 0 + 2) /
  // 4.
  expect(useOf([machine], [today])).toBeCloseTo(worked / 4 + 0.5);
  expect(lost()).toBeLessThan(before);
});

test('a task is late that begins more than half an hour after its time, or not at all', () => {
  const { clock, plant, machine, by } = open();
  const next = machine.tasks.find(({ state }) => state === '1')!;
  // With a single task left in the plant, punctuality can only be 0 or 1.
  plant.tasks.splice(0, plant.tasks.length, next);
  const time = { from: next.plannedStart, to: next.plannedStart + hour };
  expect(punctualityOf(plant, time, 'start'), 'its time has not come').toBe(1);
  clock.hold(next.plannedStart + hour);
  expect(punctualityOf(plant, time, 'start')).toBe(0);
  suspend(machine.task!, by, '');
  // Fifteen minutes after the planned start, within the half hour allowed.
  clock.hold(next.plannedStart + hour / 4);
  begin(next, by);
  expect(punctualityOf(plant, time, 'start')).toBe(1);
});

test('effectiveness is that of the time of which the ledger knows', () => {
  const { clock, plant } = open();
  const week = effectivenessOf(plant, [beforeToday(clock, 6)]);
  expect(week.whole).toBeCloseTo(week.time * week.performance * (1 - week.scrap));
  expect(week.whole).toBeGreaterThan(0.6);
  expect(effectivenessOf(plant, [beforeToday(clock, 60)])).toEqual(week);
  // Nothing of this span is known to the ledger, and the fallback divisors of 1 make that 0
  // instead of NaN.
  expect(effectivenessOf(plant, [{ from: clock.today - 90 * day, to: clock.today - 60 * day }]).whole).toBe(0);
});
