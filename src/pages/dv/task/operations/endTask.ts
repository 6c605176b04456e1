/*
 * Ends all chosen tasks in one request, or none of them if a single one is in a state that cannot
 * be ended.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskActions } from '@/page_kit/task/TaskActions';
import { isSuspended, stateOf, TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';

const { WAIT_CHECK, CHECK_DONE, IN_PRODUCTION } = TaskStatus;
/**
 * Suspension is enough by itself, whatever the state; otherwise the state must be one of the three
 * above.
 */
const canEnd = (task: TaskModel) =>
  isSuspended(task) || [WAIT_CHECK, CHECK_DONE, IN_PRODUCTION].some((state) => state === stateOf(task));

export async function endTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return undefined;
  if (!tasks.every(canEnd)) return void DvToast.showNormal(S.loaded.opt_task_state_no_end);
  return TaskActions.end(joined(tasks, 'taskNo'), true);
}
