import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { S } from '@/resources/S';
import type { TasksController } from '../Tasks/TasksController';

/** What an operation is about. Without a choice there is nothing, and the user is told so. */
export function chosenTasks(tab: TasksController) {
  const tasks = tab.getOptTask();
  if (!tasks.length) DvToast.showNormal(S.loaded.please_choose_task_hint);
  return tasks;
}

/** The same for an operation on a single task; `oneHint` is said of several. */
export function chosenTask(tab: TasksController, oneHint: string) {
  const tasks = chosenTasks(tab);
  if (tasks.length > 1) DvToast.showNormal(oneHint);
  return tasks.length === 1 ? tasks[0] : undefined;
}

/** One field of all tasks, joined by commas, as the server reads them. */
export const joined = (tasks: TaskModel[], field: 'taskNo' | 'planNo') =>
  tasks
    .map((task) => task[field] ?? '')
    .join()
    .replace(/^,+/, '');

export const haveOneMould = (tasks: TaskModel[]) => new Set(tasks.map(({ mouldId }) => mouldId ?? '')).size < 2;
