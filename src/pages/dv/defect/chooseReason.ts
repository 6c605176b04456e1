/*
 * Builds an async chooser around the reason dialog; the reasons are asked for when it runs, not
 * when it is built.
 */
import type { Options } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** What is wrong with products, as tiles. */
export const chooseReason = (reasons: Options) => async () => {
  const reason = await DvDialog.showReasonDialog(S.loaded.bad_reason, reasons());
  // A falsy answer of the dialog goes through unchanged.
  return reason && { id: reason.titleId, name: reason.title };
};
