import { DvToast } from '../DvToast';
import { HostShell } from './HostShell';

/** A file that the user picked. */
export interface DvFile {
  fileName?: string;
  filePath?: string;
  fileLength?: number;
  suffix?: string;
  mime?: string;
}

/** The host shrinks pictures to this many pixels on the longest side. */
const compress = 2048;

async function pick<T>(method: string, args: object): Promise<T | null> {
  const reply = (await HostShell.ask('filePicker', method, { ...args, compress })) as {
    code: number;
    msg?: string;
    data: T;
  } | null;
  if (reply?.code === 0) DvToast.showNormal(reply.msg);
  return reply?.code === 1 ? reply.data : null;
}

export const FilePickerNativeUtil = {
  /** Gives the texts of the host's own picker, as JSON in the user's language; set by the app. */
  texts: (): string | null => null,

  pickFiles: async (extensions: string[], maxCount: number) =>
    (await pick<DvFile[]>('pickFiles', { maxCount, extensions, stringRes: FilePickerNativeUtil.texts() })) ?? [],
  pickImages: async (maxCount: number) => (await pick<DvFile[]>('pickImages', { maxCount })) ?? [],
  takePhoto: () => pick<DvFile>('takePhoto', {}),
};
