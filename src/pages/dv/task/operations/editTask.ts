import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskFormApi } from '@/network/api/TaskFormApi';
import { renew } from '@/page_kit/action/Action';
import { lookUp } from '@/page_kit/lookUp';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { goCncEditTaskPage, goEditTaskPage, goImmBulkEditPage } from '@/router/TaskRoute';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { inProduction } from '../Tasks/taskStates';
import { chosenTasks, joined } from './chosenTasks';

/** Why the tasks cannot be edited now, if they cannot. */
function refusal(tab: HomeTaskController, tasks: TaskModel[]) {
  const { just_one_order_edit_hint, not_same_mold_task_can_not_batch_edit_hint, ...texts } = S.loaded;
  if (tasks.length > 1) {
    if (tab.showType !== '0') return just_one_order_edit_hint;
    return new Set(tasks.map(({ mouldNo }) => mouldNo ?? '')).size > 1 ? not_same_mold_task_can_not_batch_edit_hint : undefined;
  }
  const { isTestMold, taskStatus } = tasks[0]!;
  if (isTestMold === '1') return texts.trial_mold_create_task_can_not_edit_hint;
  return taskStatus === TaskStatus.CHECK_DONE && !tab.isAutoAudit ? texts.please_reverse_check_to_edit : undefined;
}

/** Edits a task, or several of one mould while the list is arranged by moulds. */
export async function editTask(tab: HomeTaskController) {
  const tasks = chosenTasks(tab);
  if (!tasks.length) return;
  const hint = refusal(tab, tasks);
  if (hint) return DvToast.showNormal(hint);

  const taskNo = joined(tasks, 'taskNo');
  let hasChanged;
  if (tasks.length > 1) {
    const mayEdit = await lookUp(tab, TaskFormApi.getBatchTaskDetails(taskNo));
    // Some of the tasks may have been saved even when the page says that not all were.
    hasChanged = mayEdit && (await goImmBulkEditPage(taskNo)) !== undefined;
  } else if (AccountUtils.isCncMode()) {
    hasChanged = await goCncEditTaskPage({ taskNo, canChangeMachine: tab.taskType !== inProduction });
  } else {
    hasChanged = await goEditTaskPage(taskNo);
  }
  if (hasChanged) void renew(tab, tab.reload());
}
