import type { TaskInfo } from '@/entity/task/TaskModel';
import { TaskIconPath } from './TaskIconPath';

/** What the server says of a plan or a task, two facts in a line. */
export function factLines(facts: TaskInfo[] | null) {
  const all = (facts ?? []).map(({ iconType, content }): [string, string] => [
    TaskIconPath.getTaskIconPath(iconType),
    content ?? '',
  ]);
  return Array.from({ length: Math.ceil(all.length / 2) }, (_, line) => all.slice(line * 2, line * 2 + 2));
}
