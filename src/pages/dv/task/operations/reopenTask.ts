import { DvToast } from '@/core_kit/DvToast';
import { TaskApi } from '@/network/api/TaskApi';
import { renew } from '@/page_kit/action/Action';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';
import { chosenTask } from './chosenTasks';

/** Gives a produced task back to its machine, suspended. */
export async function reopenTask(tab: HomeTaskController) {
  const { please_select_a_task_list, ok_to_reopen: title, do_ok, ...texts } = S.loaded;
  const task = chosenTask(tab, please_select_a_task_list);
  if (!task) return;
  if (!(await DvDialog.showConfirmDialog(texts.task_ticket_becomes_suspended_after_reopening, { title }))) return;
  const { code, mayHaveArrived } = await TaskApi.reopenTask(task.taskNo).send();
  if (code === '1') DvToast.showNormal(do_ok);
  else if (!mayHaveArrived) return;
  void renew(tab, tab.reload());
}
