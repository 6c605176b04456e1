import { DvToast } from '@/core_kit/DvToast';
import { TaskApi } from '@/network/api/TaskApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { sendText } from '../action/sendAnswer';

function hasSucceeded({ code, mayHaveArrived }: ApiResponse<unknown>, message?: string | null) {
  if (code === '1') DvToast.showNormal(message || S.loaded.do_ok);
  return code === '1' || Boolean(mayHaveArrived);
}

/**
 * What is done with one task, or with several whose numbers are joined by commas. Each gives true when it has happened, or may have.
 * What has been asked of the server goes on when the page is left.
 */
export const TaskActions = {
  /** Says it in the server's words if `showsAnswer`. */
  async end(taskNo: string | null, showsAnswer = false) {
    if (!(await DvDialog.showConfirmDialog(S.loaded.confirm_end_order_hint))) return false;
    const response = await TaskApi.endTask(taskNo).send();
    return hasSucceeded(response, showsAnswer ? response.msg : null);
  },

  /** Asks for the reason, beginning with the one that is given. */
  async suspend(taskNo: string | null, lastReason: string | null) {
    const { suspend_reason, reason_can_not_be_null } = S.loaded;
    const response = await sendText(suspend_reason, { value: lastReason, emptyHint: reason_can_not_be_null }, (reason) =>
      TaskApi.hangUpTask(taskNo, reason).send(),
    );
    return response !== undefined && hasSucceeded(response);
  },
};
