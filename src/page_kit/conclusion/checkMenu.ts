import deleteIcon from 'assets/images/common/delete.svg';
import approveIcon from 'assets/images/common/review.svg';
import voidIcon from 'assets/images/records/void.svg';
import { AccountUtils } from '@/account/AccountUtils';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { Action } from '../action/Action';
import { sendText } from '../action/sendAnswer';

type Own = Partial<Action> & Required<Pick<Action, 'fits' | 'run'>>;

/** What the head bar offers for a spot check or a maintenance: the page says when, and what its server is told. */
export const checkMenu = (own: Record<'approve' | 'invalidate' | 'remove', Own>): Action[] => [
  {
    text: S.loaded.check_label,
    icon: approveIcon,
    question: S.loaded.confirm_check_pass_hint,
    closes: true,
    ...own.approve,
  },
  { text: S.loaded.waste_label, icon: voidIcon, right: 'waste', done: '', closes: true, ...own.invalidate },
  { text: S.loaded.delete, icon: deleteIcon, right: 'delete', closes: true, ...own.remove },
];

/** Asks why a record is declared void, or only whether, as assembly plants do; and does it. */
export async function invalidate(
  send: (reason: string | null) => Promise<ApiResponse<unknown>>,
  asksWhy = !AccountUtils.isAssembleMode(),
) {
  const { waste_label, public_reason, confirm_waste_hint } = S.loaded;
  if (!asksWhy) return (await DvDialog.showConfirmDialog(confirm_waste_hint)) ? send(null) : undefined;
  return sendText(waste_label, { hint: public_reason }, (reason) => send(reason.trim() || null));
}
