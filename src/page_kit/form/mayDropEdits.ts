import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** Before a page closes on which something was filled in that waits for a button. */
export const mayDropEdits = async () => Boolean(await DvDialog.showConfirmDialog(S.loaded.cancel_edit_and_back_hint));
