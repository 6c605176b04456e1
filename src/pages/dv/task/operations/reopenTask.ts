/*
 * Reopens a single produced task after a confirmation that names the consequence, then reports the
 * server's response to the user.
 */
import { TaskApi } from '@/network/api/TaskApi';
import { sayDone } from '@/page_kit/task/TaskActions';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTask } from './chosenTasks';

/** Gives a produced task back to its machine, suspended. */
export async function reopenTask(tab: HomeTaskController) {
  const { please_select_a_task_list, ok_to_reopen: title, ...texts } = S.loaded;
  const task = chosenTask(tab, please_select_a_task_list);
  if (!task) return undefined;
  // Declining or leaving the dialog sends nothing and returns undefined, as when no single task
  // was chosen.
  if (!(await DvDialog.showConfirmDialog(texts.task_ticket_becomes_suspended_after_reopening, { title }))) return undefined;
  return sayDone(await TaskApi.reopenTask(task.taskNo).send());
}
