import { DvToast } from '@/core_kit/DvToast';
import type { RequestOptions } from '@/network/Api';
import type { ApiResponse } from '@/network/ApiResponse';
import { TaskApi } from '@/network/api/TaskApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

function hasSucceeded({ code }: ApiResponse<unknown>) {
  if (code === '1') DvToast.showNormal(S.loaded.do_ok);
  return code === '1';
}

/** What is done with one task, or with several whose numbers are joined by commas. Each gives true when it has happened. */
export const TaskActions = {
  async end(taskNo: string | null, options?: RequestOptions) {
    const agreed = await DvDialog.showConfirmDialog(S.loaded.confirm_end_order_hint);
    return Boolean(agreed) && hasSucceeded(await TaskApi.endTask(taskNo, options));
  },

  /** Asks for the reason, beginning with the one that is given. */
  async suspend(taskNo: string | null, lastReason: string | null, options?: RequestOptions) {
    const { suspend_reason, reason_can_not_be_null } = S.loaded;
    const reason = await DvDialog.showInputDialog(suspend_reason, { value: lastReason, emptyHint: reason_can_not_be_null });
    return reason !== undefined && hasSucceeded(await TaskApi.hangUpTask(taskNo, reason, options));
  },
};
