/*
 * Takes exactly one chosen task, checks its state, asks the server whether its material may be
 * handed over, and then opens the page for it.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { TaskApi } from '@/network/api/TaskApi';
import { lookUp } from '@/page_kit/lookUp';
import { isSuspended } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { goTaskTransferMaterialPage } from '@/router/TaskRoute';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { produced } from '../Tasks/taskStates';
import { chosenTask } from './chosenTasks';

/** Hands the material of a task to another one. Holds something when it has. */
export async function changeMaterial(tab: HomeTaskController) {
  const { just_one_order_transfer_hint, only_hand_up_task_can_change_material } = S.loaded;
  const task = chosenTask(tab, just_one_order_transfer_hint);
  if (!task) return undefined;
  // Applies to assembly only: outside the produced tab the task has to be suspended first.
  if (AccountUtils.isAssembleMode() && tab.taskType !== produced && !isSuspended(task)) {
    return void DvToast.showNormal(only_hand_up_task_can_change_material);
  }
  const taskNo = task.taskNo ?? '';
  const mayChange = await lookUp(tab, TaskApi.checkTaskForChangeMaterial(taskNo));
  // The answer serves only as a gate. Without one it is returned as it is and no page opens.
  return mayChange && goTaskTransferMaterialPage(taskNo);
}
