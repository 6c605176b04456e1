import { DvToast } from '@/core_kit/DvToast';
import { TaskApi } from '@/network/api/TaskApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { sendText } from '../action/sendAnswer';
import { chosenOnes } from '../list/Ticks';

/** Says that it is done, in the server's words if it has any that count. */
export function sayDone(response: ApiResponse<unknown> | undefined, message?: string | null) {
  if (response?.code === '1') DvToast.showNormal(message || S.loaded.do_ok);
  return response;
}

/**
 * What is done with one task, or with several whose numbers are joined by commas. Each holds the server's answer, if it was asked. What has
 * been asked of it goes on when the page is left.
 */
export const TaskActions = {
  /** Says it in the server's words if `showsAnswer`. */
  async end(taskNo: string | null, showsAnswer = false) {
    const title = chosenOnes(taskNo?.split(',') ?? []);
    if (!(await DvDialog.showConfirmDialog(S.loaded.confirm_end_order_hint, { title }))) return undefined;
    const response = await TaskApi.endTask(taskNo).send();
    return sayDone(response, showsAnswer ? response.msg : null);
  },

  /** Asks for the reason, beginning with the one that is given. */
  async suspend(taskNo: string | null, lastReason: string | null) {
    const { suspend_reason, reason_can_not_be_null } = S.loaded;
    const response = await sendText(suspend_reason, { value: lastReason, emptyHint: reason_can_not_be_null }, (reason) =>
      TaskApi.hangUpTask(taskNo, reason).send(),
    );
    return sayDone(response);
  },
};
