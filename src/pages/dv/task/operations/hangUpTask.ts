import { TaskApi } from '@/network/api/TaskApi';
import { TaskActions } from '@/page_kit/record/TaskActions';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';

export async function hangUpTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  const taskNos = joined(tasks, 'taskNo');
  const { code, data } = await tab.send(TaskApi.findStopReason(taskNos));
  if (code === '1' && (await TaskActions.suspend(taskNos, data))) tab.reload();
}
