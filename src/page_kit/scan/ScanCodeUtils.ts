import { DvToast } from '@/core_kit/DvToast';
import { ScanNativeUtil, type ScanOptions, type ScanResult } from '@/core_kit/host/ScanNativeUtil';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { QrRecordEntity } from '@/entity/scan/QrRecordEntity';
import { ScanApi } from '@/network/api/ScanApi';
import { S } from '@/resources/S';
import { isOwnCode, ownCode } from './ScanParseUtil';

type Options = Partial<Omit<ScanOptions, 'imgScanFailedHint'>>;
interface Wish extends Options {
  /** The text itself is wanted, whatever the plant uses it for. */
  asPrinted?: boolean;
}

interface Scanned extends ScanResult {
  /** Why nobody knows what a code of the plant's own stands for. */
  doubt?: string | null;
  /** The server has not said whether it knows the code. */
  isUnanswered?: boolean;
}

function ownCodeOf({ resultId, resultType, machineType, systemType }: QrRecordEntity) {
  if (!resultId) return null;
  if (resultType === '2') return ownCode({ type: 'mold', moldId: resultId });
  if (resultType !== '1') return null;
  return ownCode({ type: 'machine', machineId: resultId, macType: machineType ?? '', systemType: systemType ?? '' });
}

export const ScanCodeUtils = {
  /** Reads one code, as it is. */
  async read({ title = S.loaded.scan_code, hint = S.loaded.scan_code_hint, useAlbum = false, ...rest }: Options = {}) {
    const imgScanFailedHint = S.loaded.code_not_recognized_hint;
    const result = await ScanNativeUtil.scan({ title, hint, useAlbum, imgScanFailedHint, ...rest });
    // Some codes end with a line break: no field shows it, and no server knows them with it.
    return { ...result, data: result.data && result.data.trim() };
  },

  /**
   * What a code stands for: one of the plant's own that is on a machine or a mould comes as the system's code for it. Holds nothing when Back
   * has given up the wait.
   */
  async identify(code: string) {
    const answer = await untilBack(ScanApi.findByQR(code).send());
    if (!answer) return undefined;
    const known = answer.code === '1' && answer.data && ownCodeOf(answer.data);
    const doubt = answer.code === '0' && !isOwnCode(code) ? answer.msg : null;
    return { data: known || code, doubt, isUnanswered: answer.isUnanswered };
  },

  async scan({ asPrinted, ...options }: Wish = {}): Promise<Scanned> {
    const result = await ScanCodeUtils.read(options);
    if (!result.data || asPrinted) return result;
    const identified = await ScanCodeUtils.identify(result.data);
    return identified ? { ...result, ...identified } : { data: null, msg: null, isCancel: true };
  },

  /**
   * The same for who only needs the text: null when there is none, and the user knows why. Where it is to be a machine or a mould, a `thing`,
   * a label that could not be looked up is not taken for a wrong one.
   */
  async scanText({ thing, ...options }: Wish & { thing?: boolean } = {}) {
    const { data, isCancel, doubt } = await ScanCodeUtils.scan(options);
    const failure = data ? thing && doubt : !isCancel && S.loaded.scan_failed;
    if (failure) DvToast.showError(failure);
    return failure ? null : data || null;
  },
};
