/*
 * Checks that the plants of a store stay consistent while time goes by. open gives each test a
 * store with a clock that stands still; the test moves the clock, calls goOn so that the store
 * catches up, and compares tasks, reports and orders. The order matters: goOn works up to the time
 * the clock shows. Some tests act as the user in between, and the last one looks at a store as it
 * is when it opens.
 */
import { expect, test } from 'vitest';
import { Clock, day, hour, minute } from './Clock';
import { begin, end, replace, runningOn, suspend } from './dispatch';
import { leftOf } from './materialReturns';
import { suppliesOf } from './materials';
import { plantTypes } from './Plant';
import { Store } from './Store';
import { sum } from './sum';

/**
 * The clock starts at ten in the morning. The machine is one whose current task has a single entry
 * in together, so that a test can suspend, replace or end it without touching a second task.
 */
const open = () => {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const { machines, ledger, tasks } = store.plants.IMM;
  return {
    clock,
    store,
    ledger,
    tasks,
    machine: machines.find(({ task }) => task?.together.length === 1)!,
    user: store.people[0]!,
  };
};

test.each([1, 3, 10])('who comes back after %i days finds every plant at work', (days) => {
  const { clock, store } = open();
  const plants = plantTypes.map((type) => store.plants[type]);
  clock.pass(days * day);
  store.goOn();
  for (const { machines, tasks, plans, moulds, ledger } of plants) {
    const working = machines.filter(({ rests }) => !rests);
    for (const machine of working) {
      expect(runningOn(machine).length).toBeGreaterThan(0);
      // Only tasks that have not ended count. If a machine had none, Math.max would give -Infinity
      // and the next check would fail as well.
      const ends = machine.tasks.filter(({ state }) => state !== '3').map(({ expectedEnd }) => expectedEnd);
      expect(Math.max(...ends)).toBeGreaterThan(clock.now() + 4 * day);
    }
    expect(Math.max(...tasks.map(({ rate }) => rate))).toBeLessThan(150);
    for (const mould of moulds) {
      // No mould can be on two working machines at once; a mould that lies unused gives 0 and is
      // fine.
      const places = working.filter((machine) => runningOn(machine).some((task) => task.mould === mould));
      expect(places.length).toBeLessThan(2);
    }
    expect(plans.filter((plan) => plan.no.startsWith('JH') && plan.start > clock.now()).length).toBeGreaterThan(20);

    // Tasks that ended within the last 24 hours must have all their pieces reported. Comparing the
    // exceptions with an empty list shows their totals when the test fails.
    const ended = tasks.filter(({ state, endedAt }) => state === '3' && endedAt! > clock.now() - day).map(({ totals }) => totals);
    expect(ended.filter(({ made, reported }) => made !== reported)).toEqual([]);

    const inHand = ledger.returns.filter(({ state }) => '123'.includes(state)).map(({ applied }) => applied.at);
    // Needed before the next check, because Math.min of an empty list is Infinity and would pass.
    expect(inHand.length).toBeGreaterThan(0);
    expect(Math.min(...inHand)).toBeGreaterThan(clock.now() - 3 * day);

    // From 20:00 yesterday to 08:00 today. The ratio may differ from 1 by less than 0.05: 960
    // reported of 1000 made would pass, 940 would not.
    const { made, bad, reported } = ledger.totals({ from: clock.today - 4 * hour, to: clock.today + 8 * hour });
    expect(bad).toBeGreaterThan(0);
    expect(reported / made).toBeCloseTo(1, 1); // of the night shift
    const written = [...ledger.reports, ...ledger.defects, ...tasks.flatMap(({ deeds }) => deeds)];
    // Catching up must not write anything that lies ahead of the clock.
    expect(Math.max(...written.map(({ time }) => time))).toBeLessThanOrEqual(clock.now());
  }
});

test.each(plantTypes)('what a plant of type %s has made in ten days fits together', (type) => {
  const { clock, store } = open();
  const plant = store.plants[type];
  clock.pass(10 * day);
  store.goOn();
  for (const { no, processTasks } of plant.plans) {
    const steps = processTasks.map((share) => plant.tasks.filter(({ processTask }) => processTask === share));
    const made = steps.map((tasks) => sum(tasks.map(({ finished }) => finished)));
    const good = steps.map((tasks) => sum(tasks.map(({ totals }) => totals.good)));
    // slice(1) shifts the index, so made of step n + 1 is held against good of step n: with 100
    // good pieces from the first step, the second can have finished 100 at most.
    for (const [n, pieces] of made.slice(1).entries()) expect(pieces, no).toBeLessThanOrEqual(good[n]!);
  }
  for (const task of plant.tasks) {
    const { no, product, plan, finished, quantity } = task;
    const { material, color } = product;
    for (const one of task.together) expect(one, no).toMatchObject({ product: { material, color }, finished });
    // Deeds are kept newest first. The creation of the plan is put at the end, so it must not be
    // later than any of them.
    const deeds = [...task.deeds.map(({ time }) => time), plan.createdAt];
    expect(deeds, no).toEqual(deeds.toSorted((a, b) => b - a));
    if (type === 'IMM' || !finished) continue; // sprues are used again
    for (const { needed, prepared } of suppliesOf(task)) {
      // Supplies keep pace with the pieces: with 400 of 1000 finished, at least 0.399 of each
      // needed amount must have been prepared. The 0.001 leaves room for rounding.
      expect(prepared / needed, no).toBeGreaterThanOrEqual(finished / quantity - 0.001);
    }
  }
});

test('no order gets the number of another once one has been deleted', () => {
  const { clock, store, ledger } = open();
  // Takes out the second order of each list, so a number derived from the length of the list would
  // now come up twice.
  for (const orders of [ledger.requisitions, ledger.returns]) orders.splice(1, 1);
  clock.pass(2 * day);
  store.goOn();
  for (const orders of [ledger.requisitions, ledger.returns]) {
    const numbers = orders.map(({ no }) => no);
    expect(new Set(numbers).size).toBe(numbers.length);
  }
});

test('it does not matter whether the factory ran or slept', () => {
  const [awake, asleep] = [open(), open()];
  // Nine steps of 5 h 7 min make 46 h 3 min, so the clock ends at 08:03 two days later. The other
  // store covers the same time in a single goOn.
  for (let n = 0; n < 9; n++) {
    awake.clock.pass(5 * hour + 7 * minute);
    awake.store.goOn();
  }
  asleep.clock.hold(awake.clock.now());
  asleep.store.goOn();
  const said = ({ tasks }: typeof awake) =>
    tasks.map(({ no, quantity, mould, runs, endedAt, plannedStart }) => [
      no,
      quantity,
      mould?.no,
      runs[0]?.from,
      endedAt,
      plannedStart,
    ]);
  expect(said(asleep)).toEqual(said(awake));
});

test('nobody takes from the user what he has just had in his hands', () => {
  const { clock, store, machine, user } = open();
  const { ledger } = machine;
  const pass = (time: number) => {
    clock.pass(time);
    store.goOn();
  };
  const task = machine.task!;
  // With a quantity of 1 the task is complete at once, so only the user's recent begin can keep it
  // running. It does after 29 minutes and no longer after 31.
  task.quantity = 1; // has long been made
  suspend(task, user, '');
  begin(task, user);
  pass(29 * minute);
  expect(task.state).toBe('2');
  pass(2 * minute);
  expect([task.state, runningOn(machine).length]).toEqual(['3', 1]);

  // Read only now, because the machine has gone on to another task. Once the user ends that one,
  // the machine stands still and nothing is reported for 29 minutes; after 31 there is work again
  // and the reports match what was finished.
  const next = machine.task!;
  end(next, user);
  pass(29 * minute);
  expect([runningOn(machine).length, ledger.totals({ task: next }).reported]).toEqual([0, 0]);
  pass(2 * minute);
  expect(runningOn(machine)).toHaveLength(1);
  expect(machine.worked(clock.now() - 10 * minute, clock.now() + day)).toBeGreaterThan(0);
  expect(ledger.totals({ task: next }).reported).toBe(next.finished);
});

test('a task that has to wait longer also ends later', () => {
  const { clock, store, machine, user } = open();
  const task = machine.task!;
  const planned = () => task.plannedEnd - task.plannedStart;
  const before = planned();
  const next = machine.tasks.find(({ state }) => state === '1')!;
  // Puts the next task in the place of the running one, which then has to wait.
  replace([task], [next], user);
  clock.pass(7 * hour); // at four in the afternoon, the next days are planned
  store.goOn();
  expect(task.plannedStart).toBeGreaterThan(clock.now());
  // Start and end must move together: the planned length may change by less than half a
  // millisecond.
  expect(planned()).toBeCloseTo(before, 0);
});

test.each([
  ['while a task is made', false],
  ['once he has ended it', true],
])('what the user has reported %s, nobody reports again', (_, ends) => {
  const { clock, store, machine, ledger, user } = open();
  const task = machine.task!;
  clock.pass(3 * hour);
  if (ends) end(task, user);
  const by = { personIds: user.id, personNames: user.name, reporter: user.name, reporterId: user.id };
  // Written straight into the ledger, as if the user had reported 30 good pieces at one in the
  // afternoon.
  ledger.reports.push({ ...by, id: 'X', task, mode: '0', good: 30, time: clock.now(), check: '0', written: {} });
  // One minute past 20:00, so that the shift is over when goOn runs; the totals then stop at 20:00
  // sharp.
  clock.hold(clock.today + 20 * hour + minute);
  store.goOn();
  const { made, reportedGood, bad } = ledger.totals({ task, to: clock.today + 20 * hour });
  // Had 500 pieces been made, good and bad together must come to 500, the user's 30 included; 530
  // would mean that these were reported twice.
  expect(reportedGood + bad).toBe(made);
});

test.each(plantTypes)(
  'what people of a plant of type %s give back they have had left, and nobody gives it back again',
  (type) => {
    const { returns } = open().store.plants[type].ledger;
    expect(returns.flatMap(({ parts }) => parts).filter(({ quantity }) => !Number(quantity))).toEqual([]);
    const [waiting] = returns.filter(({ state }) => state === '1');
    const tasks = [...new Set(waiting!.parts.map(({ task }) => task))];
    // The return still waiting already counts, so nothing more is left of its tasks. Passed as the
    // second argument, it is left out of the count, and exactly its own quantities appear again.
    expect(leftOf(tasks).filter(({ left }) => Number(left))).toEqual([]);
    expect(leftOf(tasks, waiting).map(({ left }) => left)).toEqual(waiting!.parts.map(({ quantity }) => quantity));
  },
);
