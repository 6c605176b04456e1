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

/** By their paths, which say it on a phone, but not in a browser. */
const names = new Map<string, string>();

async function pick<T extends DvFile | DvFile[]>(method: string, args: object): Promise<T | null> {
  const reply = (await HostShell.ask('filePicker', method, { ...args, compress })) as {
    code: number;
    msg?: string;
    data?: T | null;
  } | null;
  if (reply?.code === 0) DvToast.showNormal(reply.msg);
  if (reply?.code !== 1 || !reply.data) return null;
  for (const { filePath, fileName } of [reply.data].flat()) if (filePath && fileName) names.set(filePath, fileName);
  return reply.data;
}

export const FilePickerNativeUtil = {
  /** Gives the texts of the host's own picker, as JSON in the user's language; set by the app. */
  texts: (): string | null => null,

  pickFiles: async (extensions: string[], maxCount: number) =>
    (await pick<DvFile[]>('pickFiles', { maxCount, extensions, stringRes: FilePickerNativeUtil.texts() })) ?? [],
  pickImages: async (maxCount: number) => (await pick<DvFile[]>('pickImages', { maxCount })) ?? [],
  takePhoto: () => pick<DvFile>('takePhoto', {}),
  /** What a picked file is called. */
  nameOf: (filePath: string) => names.get(filePath) ?? filePath.slice(filePath.lastIndexOf('/') + 1),
};
