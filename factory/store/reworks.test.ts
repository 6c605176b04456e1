/*
 * Follows pieces of an assembly line from being sent back to the end of their repair, and checks
 * what the totals, boxes and passages say afterwards. Each test opens its own store and clock,
 * because it changes the ledger and lets time pass. Defects go into the ledger before the pieces
 * are sent back, as endRework corrects what the rework holds.
 */
import { expect, test } from 'vitest';
import { areLinePacked, boxOf } from './boxes';
import { Clock, day, minute } from './Clock';
import type { Defect } from './Ledger';
import { codeOf, passagesOf, stepsOf } from './pieces';
import { beginRework, endRework, sendBack } from './reworks';
import { Store } from './Store';

function open() {
  const clock = new Clock();
  const store = new Store('1001', clock);
  const { tasks, ledger } = store.plants.ASSEMBLY;
  return { clock, store, tasks, ledger, user: store.people[0]! };
}

test('what was sent back counts as good or bad by what has come of it, whether or not somebody had noted it', () => {
  const { tasks, ledger, user } = open();
  const task = tasks.find(({ state, totals }) => state === '2' && totals.reportedGood > 20)!;
  const before = task.totals;
  const said = { task, returned: [{ reasonId: 'DR1', quantity: 1 }], by: user, remark: '' };
  const results = [
    { repairResult: '合格', resultNum: '4' },
    { repairResult: '无法返修', resultNum: '2' },
  ];
  const defect: Defect = { id: 'X', task, reasonId: 'DR1', pieces: 6, time: ledger.clock.now(), by: user.name, written: {} };
  ledger.defects.push(defect);
  // Of six noted pieces four are mended, so the defect shrinks to two. The two lost ones are in it
  // already, and no new defect is added.
  endRework(sendBack(ledger, { ...said, defects: [defect] }), user, results, {});
  expect(task.totals.bad).toBe(before.bad + 2);

  // Nobody has noted this piece, so endRework adds a defect and takes the piece from a report's
  // good ones: bad rises to 2 + 1, reported stays.
  endRework(sendBack(ledger, { ...said, code: codeOf(task, 7) }), user, [{ repairResult: '无法返修' }], {});
  expect(task.totals).toMatchObject({ bad: before.bad + 3, reported: before.reported });
});

test('a piece that is found bad before its box is full is packed when it has been repaired', () => {
  const { clock, tasks, ledger, user } = open();
  const task = tasks.find(({ state, plan, processTask }) => state === '2' && areLinePacked(plan, processTask))!;
  // Stops at the first piece of a box: with 20 in each, at 41 finished. Longer steps could jump
  // over that count.
  while (task.finished % task.perBox !== 1) clock.pass(minute / 10);
  const piece = task.finished;
  const written = { uniqueProductCode: codeOf(task, piece) };
  const defect: Defect = { id: 'X', task, reasonId: 'DR1', pieces: 1, time: clock.now(), by: user.name, written };
  ledger.defects.push(defect);
  const returned = [{ reasonId: 'DR1', quantity: 1 }];
  const rework = sendBack(ledger, { task, code: codeOf(task, piece), returned, defects: [defect], by: user, remark: '' });
  clock.pass(day / 4);
  expect(boxOf(task, piece)).toBeUndefined();
  const next = boxOf(task, piece + 1)!;
  expect(next.pieces).toHaveLength(task.perBox);

  beginRework(rework, user);
  endRework(rework, user, [{ repairResult: '合格' }], { returnProcessId: stepsOf(task).at(-1)!.id });
  clock.pass(day / 4);
  const passages = passagesOf(task, piece);
  // The return to the last step voids its earlier passage and adds a new one.
  expect(passages.map(({ isVoid }) => isVoid)).toEqual([false, true, false]);
  expect(passages.at(-1)!.time).toBeLessThanOrEqual(boxOf(task, piece)!.at());
  expect(boxOf(task, piece)!.at()).toBeGreaterThan(rework.ended!.at);
  expect(boxOf(task, piece + 1)).toMatchObject({ code: next.code, pieces: next.pieces });
});

test('others go on repairing, but not what the user has begun', () => {
  const { clock, store, ledger, user } = open();
  const { reworks } = ledger;
  const mine = reworks.find(({ state }) => state === '0')!;
  beginRework(mine, user);
  // Longer than the 25 hours of waiting and 6 of repair after which others would have ended it.
  clock.pass(3 * day);
  store.goOn();
  expect(mine.state).toBe('1');
  const waiting = reworks.filter((rework) => rework !== mine && rework.state !== '2');
  expect(waiting.length).toBeGreaterThan(5);
  // Others end a rework 31 hours after it was sent back, so none that is open reaches two days.
  expect(Math.min(...waiting.map(({ at }) => at))).toBeGreaterThan(clock.now() - 2 * day);
});
