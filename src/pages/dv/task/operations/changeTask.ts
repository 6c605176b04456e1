/*
 * Moves the rest of one task to another machine by way of a transfer page. Local checks come
 * first, then the server's checks, then the questions to the user, so nobody confirms a transfer
 * that would be refused anyway. Each step that fails or is left ends with undefined, which callers
 * read as nothing changed.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskApi } from '@/network/api/TaskApi';
import { lookUp } from '@/page_kit/lookUp';
import { isSuspended } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { goImmTaskSpecialTransferPage, goTaskTransferPage } from '@/router/TaskRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { type TaskType, waiting } from '../Tasks/taskStates';
import { chosenTask } from './chosenTasks';

/** Why a task stays on its machine, if it does. */
function refusal(taskType: TaskType, task: TaskModel) {
  const { only_hand_up_task_can_change_order, plan_num_done_do_not_switch_order } = S.loaded;
  // A waiting task is judged by its suspension alone; the quantities below matter only for the
  // other states.
  if (taskType === waiting) return isSuspended(task) ? undefined : only_hand_up_task_can_change_order;
  const planned = AccountUtils.isAssembleMode() ? task.shotNum : task.planQty;
  // Converted because text compares by character: 50 of 100 is unfinished, yet '50' < '100' is
  // false. A missing quantity becomes NaN, which is never smaller, so the task is refused.
  return Number(task.finishQty) < Number(planned) ? undefined : plan_num_done_do_not_switch_order;
}

/** Whether the other products of the mould go along; nothing when the user has left the question. */
async function askForOthers(tab: HomeTaskController, taskNo: string) {
  const answer = (await lookUp(tab, TaskApi.hasCoproductionTask(taskNo)))?.data?.hasCoproductionTask;
  // No answer gives undefined, which stops the transfer, whereas '0' gives false below and lets
  // the task go alone without a question.
  if (!answer) return;
  return answer === '1' && DvDialog.showWhetherDialog(S.loaded.do_you_need_to_transfer_the_same_model_products_together);
}

/** Hands what is left of a task to another machine. Holds something when it has. */
export async function changeTask(tab: HomeTaskController) {
  const { just_one_order_hand_up_hint, switch_order_on_multi_work_center_exception, hand_up_order_hint } = S.loaded;
  const { taskType } = tab;
  const task = chosenTask(tab, just_one_order_hand_up_hint);
  if (!task) return undefined;
  const hint = refusal(taskType, task);
  if (hint) return void DvToast.showNormal(hint);

  const taskNo = task.taskNo ?? '';
  // Assembly tasks move only if the server reports a single work centre; a missing flag counts as
  // a no.
  if (AccountUtils.isAssembleMode()) {
    const details = await lookUp(tab, TaskApi.assyTaskDetails(taskNo));
    if (!details) return undefined;
    if (!details.data?.isreOnlyOneWorkCenter) return void DvToast.showNormal(switch_order_on_multi_work_center_exception);
  }
  if (taskType === waiting && !(await DvDialog.showConfirmDialog(hand_up_order_hint))) return undefined;

  const withOthers = AccountUtils.isImmMode() ? await askForOthers(tab, taskNo) : false;
  // Compared with undefined on purpose: false means that the task goes alone and must not end the
  // transfer.
  if (withOthers === undefined) return undefined;
  return (withOthers ? goImmTaskSpecialTransferPage : goTaskTransferPage)(taskNo);
}
