import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import { isRefusal } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';
import { ScanParseUtil } from '../scan/ScanParseUtil';

/** Why a label of another type of plant can't be used in this one; nothing for those of this one, and of types that nobody knows. */
export function otherPlantRefusal(systemType: string) {
  const { qrCodeImm: IMM, qrCodeCnc: CNC, qrCodeAssembly: ASSEMBLY } = S.loaded;
  const refusals: Record<string, string> = { IMM, CNC, ASSEMBLY };
  return systemType === AccountUtils.getSystemType() ? undefined : refusals[systemType];
}

/** In a loud hall nobody looks at a note that goes by itself: this one stays until the user has seen it, and the phone shakes. */
async function tell(reason: string) {
  navigator.vibrate?.(400);
  await DvDialog.showMsgDialog(reason);
}

/**
 * Asks about a label that was scanned: the data of the answer, or why the server refuses it. Neither when there is no answer, which the user
 * then knows, or when Back has given up the wait.
 */
export async function askAbout<T>(
  page: DvPageController,
  request: ApiRequest<T>,
): Promise<{ data?: T | null; refusal?: string }> {
  const answer = await untilBack(page.send(request, { showLoading: false, showErrorMsg: false }));
  if (!answer) return {};
  if (answer.code === '1') return { data: answer.data };
  const reason = answer.msg || S.loaded.response_error_hint;
  if (isRefusal(answer)) return { refusal: reason };
  await tell(reason);
  return {};
}

interface Scan {
  /**
   * Brings a label into the list, which is true, or gives why it does not fit; false when the user does not want it. Nothing when that has
   * stayed open: the label can be scanned again.
   */
  take: (code: string) => Promise<string | boolean | undefined>;
  /** What the scanner says over the camera's view, such as how many there are. */
  hint?: () => string | undefined;
}

/** Reads label after label: the scanner is there again as soon as one has been taken, until the user leaves it or the page closes. */
export async function scanLabels(page: DvPageController, { take, hint }: Scan) {
  /** While the phone still points at the label that was just settled, it is passed over, and the scanner says why. */
  let settled: { code: string; why?: string } | undefined;
  while (!page.cancelToken.aborted) {
    const hints = [settled?.why, hint?.()].filter(Boolean);
    const { data: code, isCancel } = await ScanCodeUtils.read({
      hint: hints.join('\n') || undefined,
      passedOver: settled?.code,
    });
    if (!code) return isCancel ? undefined : DvToast.showError(S.loaded.scan_failed);
    if (code === settled?.code) continue;
    const identified = await ScanCodeUtils.identify(code);
    const isOther = identified && ScanParseUtil.isOnOther(identified.data);
    const outcome = isOther ? S.loaded.materialScanError : identified && (await take(identified.data));
    if (typeof outcome === 'string') await tell(outcome);
    const why = outcome === true ? S.loaded.scanCodeNew : outcome || undefined;
    settled = outcome === undefined ? undefined : { code, why };
  }
}
