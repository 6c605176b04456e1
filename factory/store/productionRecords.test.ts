/*
 * Checks how the work on a task is split into records by shift and machine. Each test builds a
 * store on a clock of its own and moves that clock by hand, so shifts pass without waiting and
 * times can be compared exactly.
 */
import { expect, test } from 'vitest';
import { Clock, day, hour } from './Clock';
import { moveTo, suspend } from './dispatch';
import { plantTypes } from './Plant';
import { productionRecords, recordNamed, totalsOf } from './productionRecords';
import { Store } from './Store';
import { sum } from './sum';

test.each(plantTypes)('each shift of a plant of type %s has its own record of a task, and together they are the task', (type) => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const plant = store.plants[type];
  clock.pass(2 * day);
  store.goOn();
  // A task that never started has no runs and so no records, and the lookup of the last one below
  // would fail on it.
  for (const task of plant.tasks.filter(({ startedAt }) => startedAt)) {
    const records = productionRecords(plant, { task });
    const totals = records.map(totalsOf);
    expect(sum(totals.map(({ made }) => made))).toBe(task.finished);
    expect(sum(totals.map(({ reported }) => reported))).toBe(task.totals.reported);
    for (const { made, reported } of totals) expect(reported).toBeLessThanOrEqual(made);
    // No two records may begin in the same shift, which holds only while a task stays on one
    // machine.
    expect(new Set(records.map(({ shift }) => shift.from)).size).toBe(records.length);
    expect(recordNamed(plant, records.at(-1)!.id)).toEqual(records.at(-1));
  }
});

// The clock stands still between both moves, so the run on the second machine ends when it begins
// and is dropped. Suspending closes the third one's run; otherwise its record would have no end.
test('a shift has a record for each machine that a task was on, and none for one where it was for no time', () => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const plant = store.plants.IMM;
  const by = store.people[0]!;
  const task = plant.tasks.find(({ state }) => state === '2')!;
  const [first, second, third] = [task.machine, ...plant.machines.filter((machine) => machine !== task.machine)];
  moveTo(task, second!, task.mould, by);
  moveTo(task, third!, task.mould, by);
  clock.pass(hour);
  suspend(task, by, '');
  const today = productionRecords(plant, { task, from: clock.today + 8 * hour });
  expect(today.map(({ machine, to }) => [machine, to])).toEqual([
    [third, clock.now()],
    [first, clock.now() - hour],
  ]);
});
