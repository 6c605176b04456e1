import { DvToast } from '@/core_kit/DvToast';
import { ScanNativeUtil, type ScanOptions, type ScanResult } from '@/core_kit/host/ScanNativeUtil';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { QrRecordEntity } from '@/entity/home/QrRecordEntity';
import { ScanApi } from '@/network/api/ScanApi';
import { S } from '@/resources/S';
import { isOwnCode, ownCode } from './ScanParseUtil';

type Options = Partial<Omit<ScanOptions, 'imgScanFailedHint'>>;

interface Scanned extends ScanResult {
  /** Why nobody knows what a code of the plant's own stands for. */
  doubt?: string | null;
}

function ownCodeOf({ resultId, resultType, machineType, systemType }: QrRecordEntity) {
  if (!resultId) return null;
  if (resultType === '2') return ownCode({ type: 'mold', moldId: resultId });
  if (resultType !== '1') return null;
  return ownCode({ type: 'machine', machineId: resultId, macType: machineType ?? '', systemType: systemType ?? '' });
}

export const ScanCodeUtils = {
  /** Reads one code. A code of the plant's own that stands for a machine or a mould comes as the system's code for it. */
  async scan({
    title = S.loaded.scan_code,
    hint = S.loaded.scan_code_hint,
    useAlbum = false,
    scanTypes,
  }: Options = {}): Promise<Scanned> {
    const imgScanFailedHint = S.loaded.code_not_recognized_hint;
    const result = await ScanNativeUtil.scan({ title, hint, useAlbum, imgScanFailedHint, scanTypes });
    if (!result.data) return result;
    const answer = await untilBack(ScanApi.findByQR(result.data).send());
    if (!answer) return { data: null, msg: null, isCancel: true }; // Back has given up the wait
    const known = answer.code === '1' && answer.data && ownCodeOf(answer.data);
    const doubt = answer.code === '0' && !isOwnCode(result.data) ? answer.msg : null;
    return { ...result, data: known || result.data, doubt };
  },

  /**
   * The same for who only needs the text: null when there is none, and the user knows why. Where it is to be a machine or a mould, a `thing`,
   * a label that could not be looked up is not taken for a wrong one.
   */
  async scanText({ thing, ...options }: Options & { thing?: boolean } = {}) {
    const { data, isCancel, doubt } = await ScanCodeUtils.scan(options);
    const failure = data === null ? !isCancel && S.loaded.scan_failed : thing && doubt;
    if (failure) DvToast.showError(failure);
    return failure ? null : data;
  },
};
