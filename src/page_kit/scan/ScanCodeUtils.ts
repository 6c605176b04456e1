import { DvToast } from '@/core_kit/DvToast';
import { ScanNativeUtil, type ScanOptions, type ScanResult } from '@/core_kit/host/ScanNativeUtil';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { QrRecordEntity } from '@/entity/home/QrRecordEntity';
import { ScanApi } from '@/network/api/ScanApi';
import { S } from '@/resources/S';
import { ownCode } from './ScanParseUtil';

type Options = Partial<Omit<ScanOptions, 'imgScanFailedHint'>>;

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
  }: Options = {}): Promise<ScanResult> {
    const imgScanFailedHint = S.loaded.code_not_recognized_hint;
    const result = await ScanNativeUtil.scan({ title, hint, useAlbum, imgScanFailedHint, scanTypes });
    const known = result.data && (await untilBack(ScanCodeUtils.findByQR(result.data)));
    if (known === undefined) return { data: null, msg: null, isCancel: true }; // Back has given up the wait
    return { ...result, data: (known && ownCodeOf(known)) || result.data };
  },

  /** The same for who only needs the text: null when there is none, and the user knows why. */
  async scanText(options?: Options) {
    const { data, isCancel } = await ScanCodeUtils.scan(options);
    if (data === null && !isCancel) DvToast.showError(S.loaded.scan_failed);
    return data;
  },

  async findByQR(code: string) {
    const { code: outcome, data } = await ScanApi.findByQR(code).send();
    return outcome === '1' ? data : null;
  },
};
