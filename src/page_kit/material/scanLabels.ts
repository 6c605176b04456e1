import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';

/** Why a label of another type of plant can't be used in this one; nothing for those of this one, and of types that nobody knows. */
export function otherPlantRefusal(systemType: string) {
  const { qrCodeImm: IMM, qrCodeCnc: CNC, qrCodeAssembly: ASSEMBLY } = S.loaded;
  const refusals: Record<string, string> = { IMM, CNC, ASSEMBLY };
  return systemType === AccountUtils.getSystemType() ? undefined : refusals[systemType];
}

interface Scan {
  /** Brings a label into the list, or gives why it does not fit. */
  take: (code: string) => Promise<string | null | undefined>;
  /** What the scanner says over the camera's view, such as how many there are. */
  hint?: () => string | undefined;
}

/**
 * Reads label after label: the scanner is there again as soon as one has been taken, until the user leaves it. In a loud hall nobody looks
 * at a note that goes by itself: the reason why a label does not fit stays until he has seen it, and the phone shakes.
 */
export async function scanLabels({ take, hint }: Scan) {
  for (;;) {
    const { data: code, isCancel } = await ScanCodeUtils.scan({ hint: hint?.() });
    if (code === null) return isCancel ? undefined : DvToast.showError(S.loaded.scan_failed);
    const refusal = await take(code);
    if (!refusal) continue;
    navigator.vibrate?.(400);
    await DvDialog.showMsgDialog(refusal);
  }
}
