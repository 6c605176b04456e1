import type { TempState } from '@/entity/device/TempState';

/** Keeps the task that the user looks at, wherever it stands now, and the groups that are unfolded. */
export function keepPlace(snapshot: TempState, before: TempState) {
  const tasks = snapshot.detail?.tasks ?? [];
  const find = (taskNo: string | null | undefined) => tasks.find((task) => task.taskNo === taskNo);
  snapshot.currentTask = find(before.currentTask?.taskNo) ?? tasks[0] ?? null;
  for (const { taskNo, groups } of before.detail?.tasks ?? []) {
    for (const group of find(taskNo)?.groups ?? []) {
      group.isExpand = groups?.find(({ title }) => title === group.title)?.isExpand ?? false;
    }
  }
}
