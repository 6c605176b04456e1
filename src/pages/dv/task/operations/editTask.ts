/*
 * Chooses the edit page that fits the chosen tasks and the plant's mode, once `refusal` has found
 * nothing against it. Several tasks go to the bulk page whatever the mode; a single one goes to
 * the CNC page or the general one. The result of the page is passed back, and undefined stands for
 * no edit.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { lookUp } from '@/page_kit/lookUp';
import { stateOf, TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { goCncEditTaskPage, goEditTaskPage, goImmBulkEditPage } from '@/router/TaskRoute';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { inProduction } from '../Tasks/taskStates';
import { chosenTasks, joined } from './chosenTasks';

/** Why the tasks cannot be edited now, if they cannot. */
function refusal(tab: HomeTaskController, tasks: TaskModel[]) {
  const { just_one_order_edit_hint, not_same_mold_task_can_not_batch_edit_hint, ...texts } = S.loaded;
  if (tasks.length > 1) {
    // Several tasks may be edited together only in the list with `showType` '0'.
    if (tab.showType !== '0') return just_one_order_edit_hint;
    // A missing mould number counts as a value of its own, so 'a' beside none is refused while two
    // tasks without any pass.
    return new Set(tasks.map(({ mouldNo }) => mouldNo ?? '')).size > 1 ? not_same_mold_task_can_not_batch_edit_hint : undefined;
  }
  const task = tasks[0]!;
  if (task.isTestMold === '1') return texts.trial_mold_create_task_can_not_edit_hint;
  // A checked task has to be unchecked before it is edited, unless the tab audits automatically.
  return stateOf(task) === TaskStatus.CHECK_DONE && !tab.isAutoAudit ? texts.please_reverse_check_to_edit : undefined;
}

/** Edits a task, or several of one mould while the list is arranged by moulds. Holds something when any has changed. */
export async function editTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return undefined;
  const hint = refusal(tab, tasks);
  if (hint) return void DvToast.showNormal(hint);

  const taskNo = joined(tasks, 'taskNo');
  if (tasks.length > 1) {
    // Only whether the lookup succeeded matters here; the page gets the numbers, such as 'T1,T2',
    // and not the details.
    const mayEdit = await lookUp(tab, TaskFormApi.getBatchTaskDetails(taskNo));
    return mayEdit && goImmBulkEditPage(taskNo);
  }
  if (!AccountUtils.isCncMode()) return goEditTaskPage(taskNo);
  // A task in production keeps its machine.
  return goCncEditTaskPage({ taskNo, canChangeMachine: tab.taskType !== inProduction });
}
