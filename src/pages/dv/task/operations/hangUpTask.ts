/*
 * Suspends the chosen tasks together, handing the stop reason found by the server to the suspend
 * action.
 */
import { TaskApi } from '@/network/api/TaskApi';
import { lookUp } from '@/page_kit/lookUp';
import { TaskActions } from '@/page_kit/task/TaskActions';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';

export async function hangUpTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return undefined;
  const taskNos = joined(tasks, 'taskNo');
  const last = await lookUp(tab, TaskApi.findStopReason(taskNos));
  // Tests the response and not its data, so a successful answer without a reason still goes on.
  return last && TaskActions.suspend(taskNos, last.data);
}
