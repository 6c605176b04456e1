import { HostShell } from './HostShell';
import { untilAnswered } from './untilAnswered';

/** The kinds of code to read, as the scanner knows them. */
export const ScanType = { qrCode: 0 } as const;
export type ScanType = (typeof ScanType)[keyof typeof ScanType];

export interface ScanOptions {
  title: string;
  /** Shown over the camera's view. */
  hint: string;
  /** Whether a code may be read from a picture of the album. */
  useAlbum: boolean;
  /** Shown when that picture holds no code. */
  imgScanFailedHint: string;
  scanTypes?: ScanType[];
  /** A code to be passed over, though the camera still sees it. */
  passedOver?: string;
}

export interface ScanResult {
  /** What the code says; null when none was read. */
  data: string | null;
  /** Why the scan failed. */
  msg: string | null;
  /** The user left the scanner. */
  isCancel: boolean;
}

export const ScanNativeUtil = {
  /** Opens the scanner and waits until the user leaves it. Never fails: the result says what went wrong. */
  async scan({ title, hint, useAlbum, imgScanFailedHint, scanTypes, passedOver }: ScanOptions): Promise<ScanResult> {
    try {
      const answer = HostShell.call('scanner', 'startScan', {
        title,
        hint,
        useAlbum,
        imgScanFailedBack: false,
        imgScanFailedHint,
        scanTypes: scanTypes?.length ? scanTypes : null,
        navColor: 0xff3a559b,
        turnOnLight: false,
        showLightButton: true,
        ...(!window.hostShell && { passedOver }), // the phone's own scanner can't: it reads the code again
      });
      const reply = await untilAnswered(answer); // undefined where Back has ended the wait
      if (reply === null) throw new Error('No reply');
      const { code, data, msg } = (reply ?? {}) as { code?: number; data?: string; msg?: string };
      if (code === 1) return { data: data ?? '', msg: null, isCancel: false };
      if (code === 0) return { data: null, msg: msg ?? '', isCancel: false };
      return { data: null, msg: null, isCancel: true };
    } catch (error) {
      const msg = error instanceof Error ? error.message : String(error);
      console.debug(`startScan: ${msg}`);
      return { data: null, msg, isCancel: false };
    }
  },
};
