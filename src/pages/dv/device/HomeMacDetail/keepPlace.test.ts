/*
 * Checks that keepPlace carries the user's place from one snapshot to the next. The old snapshot
 * has the tasks A, B and C with B open; the new ones move B, drop it or leave it where it was.
 */
import { expect, test } from 'vitest';
import { TempState } from '@/entity/device/TempState';
import { keepPlace } from './keepPlace';

const snapshotOf = (taskNos: string) => {
  const tasks = taskNos.split('').map((taskNo) => ({ taskNo, groups: [{ title: 'a' }, { title: 'b' }] }));
  return TempState.read({ detail: { tasks } });
};

test.each([
  ['where it was', 'ABC', 'B'],
  ['in another place', 'XBA', 'B'],
  ['no longer there', 'XY', 'X'],
])('keeps the task that shows, which is %s', (_, taskNos, shown) => {
  const before = snapshotOf('ABC');
  before.currentTask = before.detail!.tasks![1]!;
  // Only group "b" of task B is unfolded, so [false, true] is expected while B exists, and two
  // folded groups once X takes its place.
  before.currentTask.groups![1]!.isExpand = true;
  const now = snapshotOf(taskNos);
  keepPlace(now, before);
  expect(now.currentTask!.taskNo).toBe(shown);
  expect(now.currentTask!.groups!.map(({ isExpand }) => isExpand)).toEqual([false, shown === 'B']);
});

test('begins with the first task, if there is one', () => {
  const now = snapshotOf('AB');
  keepPlace(now, TempState.read({}));
  expect(now.currentTask!.taskNo).toBe('A');
  const none = TempState.read({ detail: {} });
  keepPlace(none, now);
  expect(none.currentTask).toBeNull();
});
