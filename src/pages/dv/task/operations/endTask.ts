import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskActions } from '@/page_kit/record/TaskActions';
import { isSuspended } from '@/page_kit/record/TaskStatus';
import { S } from '@/resources/S';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTasks, joined } from './chosenTasks';

function canEnd(task: TaskModel) {
  const state = AccountUtils.isImmMode() ? task.taskStatus : task.statusCode;
  return isSuspended(task) || ['0', '1', '2'].includes(state ?? '');
}

export async function endTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  if (!tasks.every(canEnd)) return DvToast.showNormal(S.loaded.opt_task_state_no_end);
  if (await TaskActions.end(joined(tasks, 'taskNo'), true)) tab.reload();
}
