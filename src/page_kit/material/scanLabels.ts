import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';

/** Why a label of another type of plant can't be used in this one; nothing for those of this one, and of types that nobody knows. */
export function otherPlantRefusal(systemType: string) {
  const { qrCodeImm: IMM, qrCodeCnc: CNC, qrCodeAssembly: ASSEMBLY } = S.loaded;
  const refusals: Record<string, string> = { IMM, CNC, ASSEMBLY };
  return systemType === AccountUtils.getSystemType() ? undefined : refusals[systemType];
}

/** Asks about a label that was scanned: the data of the answer, or why there is none. Neither when Back has given up the wait. */
export async function askAbout<T>(
  page: DvPageController,
  request: ApiRequest<T>,
): Promise<{ data?: T | null; refusal?: string }> {
  const answer = await untilBack(page.send(request, { showLoading: false, showErrorMsg: false }));
  if (!answer) return {};
  const { code, msg, data } = answer;
  return code === '1' ? { data } : { refusal: msg || S.loaded.response_error_hint };
}

interface Scan {
  /** Brings a label into the list, which is true, or gives why it does not fit; nothing when the user has changed his mind. */
  take: (code: string) => Promise<string | true | null | undefined>;
  /** What the scanner says over the camera's view, such as how many there are. */
  hint?: () => string | undefined;
}

/**
 * Reads label after label: the scanner is there again as soon as one has been taken, until the user leaves it. In a loud hall nobody looks
 * at a note that goes by itself: the reason why a label does not fit stays until he has seen it, and the phone shakes.
 */
export async function scanLabels({ take, hint }: Scan) {
  let taken: string | undefined;
  let isRead = false;
  for (;;) {
    const hints = [isRead && S.loaded.scanCodeNew, hint?.()].filter(Boolean);
    const { data: code, isCancel } = await ScanCodeUtils.scan({ hint: hints.join('\n') || undefined });
    if (code === null) return isCancel ? undefined : DvToast.showError(S.loaded.scan_failed);
    isRead = code === taken;
    if (isRead) continue; // the phone still points at the label that was just taken
    const outcome = await take(code);
    taken = outcome === true ? code : undefined;
    if (typeof outcome !== 'string') continue;
    navigator.vibrate?.(400);
    await DvDialog.showMsgDialog(outcome);
  }
}
