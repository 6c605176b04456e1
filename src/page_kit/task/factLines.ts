import type { TaskInfo } from '@/entity/task/TaskModel';
import { TaskIconPath } from './TaskIconPath';

/** The facts of a card, two in a line. */
export const inPairs = <Fact>(facts: Fact[]) =>
  Array.from({ length: Math.ceil(facts.length / 2) }, (_, line) => facts.slice(line * 2, line * 2 + 2));

/** What the server says of a plan or a task, two facts in a line. */
export function factLines(facts: TaskInfo[] | null) {
  const all = (facts ?? []).map(({ iconType, content }): [string, string] => [
    TaskIconPath.getTaskIconPath(iconType),
    content ?? '',
  ]);
  return inPairs(all);
}
