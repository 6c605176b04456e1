import { TaskApi } from '@/network/api/TaskApi';
import { renew } from '@/page_kit/action/Action';
import { lookUp } from '@/page_kit/lookUp';
import { TaskActions } from '@/page_kit/task/TaskActions';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';

export async function hangUpTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  const taskNos = joined(tasks, 'taskNo');
  const last = await lookUp(tab, TaskApi.findStopReason(taskNos));
  if (last && (await TaskActions.suspend(taskNos, last.data))) void renew(tab, tab.reload());
}
