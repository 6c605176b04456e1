import { DvToast } from '@/core_kit/DvToast';
import { ScanType } from '@/core_kit/host/ScanNativeUtil';
import type { Target } from '@/entity/Target';
import { S } from '@/resources/S';
import { ScanCodeUtils } from '../scan/ScanCodeUtils';
import { ScanParseUtil } from '../scan/ScanParseUtil';

/**
 * The plant may want to know that somebody stands before the machine or mould that he checks: nothing can be noted before its code has
 * been scanned. All pages of one check share the lock.
 */
export class ScanLock {
  /** The machine or mould whose code opens it. */
  expectedId: string | null = null;

  private opening?: Promise<boolean>;

  constructor(
    private readonly target: Target,
    public isOpen: boolean,
  ) {}

  /** Has the code scanned, unless it has been. False: the user has left the scanner, or knows why it was not the right code. */
  open() {
    this.opening ??= this.scan().finally(() => (this.opening = undefined));
    return this.opening;
  }

  private async scan() {
    if (this.isOpen) return true;
    const code = await ScanCodeUtils.scanText({
      thing: true,
      hint: S.loaded.qrcode_scan_hint,
      scanTypes: [ScanType.qrCode],
    });
    if (code === null) return false;
    const id = this.target === 'mold' ? ScanParseUtil.parseMold(code) : ScanParseUtil.parseDevice(code)?.machineId;
    const { qrcode_check_success, qrcode_not_match_device_hint, qrcode_not_match_mold_hint } = S.loaded;
    this.isOpen = Boolean(id) && id === this.expectedId;
    const wrong = this.target === 'mold' ? qrcode_not_match_mold_hint : qrcode_not_match_device_hint;
    DvToast.showNormal(this.isOpen ? qrcode_check_success : wrong);
    return this.isOpen;
  }
}
