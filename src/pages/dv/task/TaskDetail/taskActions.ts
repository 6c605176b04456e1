/*
 * Decides which actions a task offers and carries them out. The state of the task and whether it
 * is suspended select the entries; each handler then makes its own checks, asks the user or the
 * server where needed, and opens a page or sends a request. Handlers give undefined when they stop
 * early, and otherwise hand on the page's result or the server's response. Editing and deleting
 * first wait for the controller's checks, because their rules rest on those answers.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import endIcon from 'assets/images/common/end.svg';
import reopenIcon from 'assets/images/common/reopen.svg';
import checkIcon from 'assets/images/common/review.svg';
import suspendIcon from 'assets/images/common/suspend.svg';
import transferIcon from 'assets/images/common/transfer.svg';
import materialIcon from 'assets/images/common/transferMaterial.svg';
import uncheckIcon from 'assets/images/common/withdrawReview.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { TaskApi } from '@/network/api/TaskApi';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { lookUp } from '@/page_kit/lookUp';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { planDeleted } from '@/router/PlanRoute';
import {
  goCncEditTaskPage,
  goEditTaskPage,
  goImmTaskSpecialTransferPage,
  goTaskTransferMaterialPage,
  goTaskTransferPage,
} from '@/router/TaskRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { TaskDetailController } from './TaskDetailController';

const { WAIT_CHECK, CHECK_DONE, IN_PRODUCTION, PRODUCED } = TaskStatus;
/**
 * Tasks of a kind without this field count as no trial.
 */
const isTrial = ({ loaded: { task } }: TaskDetailController) => Boolean(task && 'isTestMold' in task && task.isTestMold);

async function edit(page: TaskDetailController) {
  // Without an answer to the checks the edit ends here, without a message from this function.
  if (!(await untilBack(page.areChecksKnown()))) return undefined;
  const { please_reverse_check_to_edit, trial_mold_create_task_can_not_edit_hint } = S.loaded;
  // Read after the wait, because the checks may have changed isAutoAudit in the meantime.
  const { taskNo, state, isAutoAudit, loaded } = page;
  // A checked task must have its check withdrawn before it is edited, except where the plant
  // checks tasks by itself.
  if (state === CHECK_DONE && !isAutoAudit) return void DvToast.showNormal(please_reverse_check_to_edit);
  if (isTrial(page)) return void DvToast.showNormal(trial_mold_create_task_can_not_edit_hint);
  if (!AccountUtils.isCncMode()) return goEditTaskPage(taskNo ?? '');
  // The machine can be changed only before production, and not while the task is suspended.
  const canChangeMachine = state < IN_PRODUCTION && !loaded.task?.isSuspended;
  return goCncEditTaskPage({ taskNo: taskNo ?? '', canChangeMachine });
}

/** Whether the other products of the mould go along; nothing when the server does not say. */
async function askForOthers(page: TaskDetailController) {
  // Three outcomes matter to the caller: undefined stops the transfer, false moves this task
  // alone, and true takes the others along. The user is asked only if the server says '1'.
  const known = await lookUp(page, TaskApi.hasCoproductionTask(page.taskNo ?? ''));
  const answer = known?.data?.hasCoproductionTask;
  if (!answer) return undefined;
  return answer === '1' && DvDialog.showWhetherDialog(S.loaded.do_you_need_to_transfer_the_same_model_products_together);
}

/** Hands what is left to another machine. */
async function transfer(page: TaskDetailController) {
  const t = S.loaded;
  const { taskNo, isFromProduced, loaded } = page;
  // Actions are offered only for a loaded task that has a state, so there is a task here.
  const task = loaded.task!;
  // Only kinds of task that carry this field are held to it; for them, null blocks the transfer
  // just as false does.
  if ('isreOnlyOneWorkCenter' in task && !task.isreOnlyOneWorkCenter) {
    return void DvToast.showNormal(t.switch_order_on_multi_work_center_exception);
  }
  // Nothing is left to hand over once the plan is met: 500 of 500 is refused, 499 of 500 goes on.
  // Missing figures count as 0, so a task with neither is refused too.
  if ((task.finished ?? 0) >= (task.planned ?? 0)) return void DvToast.showNormal(t.plan_num_done_do_not_switch_order);
  if (task.isSuspended && !(await DvDialog.showConfirmDialog(t.hand_up_order_hint))) return undefined;
  // Elsewhere the question about other products is skipped, and the task moves alone.
  const mayHaveOthers = AccountUtils.isImmMode() && (task.isSuspended || isFromProduced);
  const withOthers = mayHaveOthers ? await askForOthers(page) : false;
  // Undefined is tested by itself, since false is a valid answer that leads to the ordinary
  // transfer page.
  if (withOthers === undefined) return undefined;
  return (withOthers ? goImmTaskSpecialTransferPage : goTaskTransferPage)(taskNo ?? '');
}

async function transferMaterial(page: TaskDetailController) {
  const taskNo = page.taskNo ?? '';
  const mayChange = await lookUp(page, TaskApi.checkTaskForChangeMaterial(taskNo));
  // A falsy answer is returned as it is, and no page opens.
  return mayChange && goTaskTransferMaterialPage(taskNo);
}

async function suspend(page: TaskDetailController) {
  const { suspend_reason, reason_can_not_be_null: emptyHint } = S.loaded;
  const { taskNo } = page;
  const last = await lookUp(page, TaskApi.findStopReason(taskNo));
  // The last reason fills the input beforehand; if it could not be looked up, the dialog does not
  // open.
  if (!last) return undefined;
  return sendText(suspend_reason, { value: last.data, emptyHint }, (reason) => TaskApi.hangUpTask(taskNo, reason).send());
}

/** Why the task can't be deleted, if so. */
function keptBecause(page: TaskDetailController) {
  const t = S.loaded;
  // The order decides which hint the user sees: a trial comes before the server's refusal, and
  // being suspended counts only when the server would allow deletion. With a refusal, a checked
  // task in a plant that checks by hand gets the hint to withdraw the check. A falsy result means
  // that nothing stands in the way.
  const { state, isAutoAudit, canDelete, loaded } = page;
  if (isTrial(page)) return t.trial_mold_create_task_can_not_delete_hint;
  if (!canDelete) {
    return isAutoAudit || state !== CHECK_DONE ? t.can_not_delete_task_for_this_status_hint : t.please_reverse_check_to_delete;
  }
  return loaded.task?.isSuspended && t.hang_up_task_could_not_delete_hint;
}
async function remove(page: TaskDetailController) {
  if (!(await untilBack(page.areChecksKnown()))) return undefined;
  const { confirm_delete_plan_together, confirm_delete_task } = S.loaded;
  const { taskNo, isOnlyTaskOfPlan } = page;
  const reason = keptBecause(page);
  if (reason) return void DvToast.showNormal(reason);
  const isSure = await DvDialog.showConfirmDialog(isOnlyTaskOfPlan ? confirm_delete_plan_together : confirm_delete_task);
  if (!isSure) return undefined;
  // The plan may have got further tasks since the page was opened: then it stays.
  const only = isOnlyTaskOfPlan ? await lookUp(page, TaskDetailApi.isOnlyOneTaskOfPlan(taskNo)) : null;
  // Null means that no second look was needed, and the deletion goes on; undefined means that the
  // second look failed, and it stops.
  if (only === undefined) return undefined;
  // If the page believed this was the only task but the server now says '0', the task is deleted
  // with '0' and the plan is kept.
  const withPlan = only?.data?.isOnlyOne === '1';
  const response = await TaskDetailApi.deleteTask(taskNo, withPlan ? '1' : '0').send();
  // A failure, or a deletion of the task alone, goes back to the caller as a response. When the
  // plan went too, the page reports success and closes with planDeleted itself, so the caller gets
  // undefined.
  if (response.code !== '1' || !withPlan) return response;
  DvToast.showSuccess(S.loaded.do_ok);
  return void page.route.close(planDeleted);
}

async function reopen(taskNo: string | null) {
  const { ok_to_reopen: title, task_ticket_becomes_suspended_after_reopening } = S.loaded;
  const isSure = await DvDialog.showConfirmDialog(task_ticket_becomes_suspended_after_reopening, { title });
  // Declining gives undefined, and nothing is sent.
  return isSure ? TaskApi.reopenTask(taskNo).send() : undefined;
}

/** What can be done with a task, by how far it has come. */
export function taskActions(page: TaskDetailController): Action[] {
  const t = S.loaded;
  const { state, taskNo, loaded } = page;
  const isSuspended = loaded.task?.isSuspended ?? false;
  // A task can move once it is produced, or when it is suspended outside production; a waiting
  // task that is not suspended can't.
  const canMove = state === PRODUCED || (isSuspended && state !== IN_PRODUCTION);
  // Entries with open lead to another page, those with run send a request. The controller's
  // stillOffers finds an action by its text, so texts must differ among the entries shown.
  const actions: (Action & { shows: boolean })[] = [
    { text: t.edit, icon: editIcon, right: 'edit', shows: state !== PRODUCED, open: () => edit(page) },
    { text: t.change_task_label, icon: transferIcon, right: 'forward', shows: canMove, open: () => transfer(page) },
    {
      text: t.change_material_label,
      icon: materialIcon,
      right: 'transferMaterial',
      shows: canMove,
      open: () => transferMaterial(page),
    },
    { text: t.fix_pend, icon: suspendIcon, right: 'hangup', shows: state === IN_PRODUCTION, run: () => suspend(page) },
    {
      text: t.check_label,
      icon: checkIcon,
      right: 'check',
      shows: state === WAIT_CHECK,
      question: t.confirm_check_task_hint,
      run: () => TaskDetailApi.taskCheck(taskNo).send(),
    },
    {
      text: t.reverse_check_label,
      icon: uncheckIcon,
      right: 'check',
      shows: state === CHECK_DONE,
      question: t.confirm_reverse_check_task_hint,
      run: () => TaskDetailApi.taskAgainstCheck(taskNo).send(),
    },
    { text: t.delete, icon: deleteIcon, right: 'delete', shows: state !== IN_PRODUCTION, closes: true, run: () => remove(page) },
    {
      text: t.end,
      icon: endIcon,
      right: 'end',
      shows: state !== PRODUCED || isSuspended,
      question: t.confirm_end_order_hint,
      closes: true,
      run: () => TaskApi.endTask(taskNo).send(),
    },
    {
      text: t.reopen,
      icon: reopenIcon,
      right: 'reopen',
      shows: state === PRODUCED && AccountUtils.isImmMode(),
      done: '',
      // Asks for itself instead of through a question entry, because its dialog has a title of its
      // own.
      run: () => reopen(taskNo),
    },
  ];
  // Keeps the order above, so the place in the array is the place in the result.
  return actions.filter(({ shows }) => shows);
}
