import { whileHeard } from '../http/silence';
import { HostShell } from './HostShell';

/** A picture to upload. `uploadOk`: it lies in the store already. */
export interface OssPicture {
  ossKey: string;
  filePath: string;
  uploadOk: boolean;
}

export interface OssUploadResult {
  ossKey: string;
  uploadOk: boolean;
  fileName?: string;
  fileSize?: number;
}

/** An object's copy on the phone. */
export interface OssResult {
  filePath: string;
}

export type OnProgress = (currentSize: number, totalSize: number) => void;

/** Physical pixels; null for the picture as it is. */
interface Size {
  width: number | null;
  height: number | null;
}
const asItIs: Size = { width: null, height: null };

let tellBucket = () => {};
const bucketKnown = new Promise<void>((done) => (tellBucket = done));

async function askOss<T = true>(method: string, args: object): Promise<T | null> {
  if (window.hostShell) await bucketKnown; // before, the host finds nothing
  const reply = (await HostShell.ask('oss', method, args)) as { code: number; msg?: string; data?: T } | null;
  if (reply?.code === 1) return reply.data ?? (true as T);
  console.debug('OssNativeUtil', method, reply?.msg);
  return null;
}

/** What lies in the store, by key: also what has arrived there when nobody waited for it any more. */
const stored = new Map<string, OssUploadResult>();
/** How long one picture may take, in milliseconds: the phone does not say how far it is. */
const patience = 60_000;
/** What the phone has been told to bring there, and has not answered yet. */
const running = new Set<Promise<void>>();

async function bring(ossKeyAndPaths: OssPicture[]) {
  const results = (await HostShell.ask('oss', 'ossUploadPics', { ossKeyAndPaths })) as OssUploadResult[] | null;
  for (const result of results ?? []) {
    // Of a picture that it had already, a store may know less than when that was sent.
    if (result.uploadOk && !stored.get(result.ossKey)?.fileSize) stored.set(result.ossKey, result);
  }
}

/** The object store, which keeps pictures and files by key. */
export const OssNativeUtil = {
  /** Nobody waits for the host, which need not answer: it hears its calls in their order. */
  initOSS(bucketName: string) {
    void HostShell.ask('oss', 'initOSS', { bucketName });
    tellBucket();
  },

  /** One result a picture, in their order; null when there are none. What has arrived is not sent again. */
  async uploadPics(pictures: OssPicture[]): Promise<OssUploadResult[] | null> {
    if (!pictures.length) return null;
    const areThere = () => pictures.every(({ ossKey }) => stored.has(ossKey));
    if (!areThere()) {
      const all = pictures.map((picture) => ({ ...picture, uploadOk: picture.uploadOk || stored.has(picture.ossKey) }));
      const own = bring(all).finally(() => running.delete(own));
      running.add(own);
      /** An earlier try may bring them first. */
      const arrival = async () => {
        while (running.has(own) && !areThere()) await Promise.race(running);
      };
      const left = all.filter(({ uploadOk }) => !uploadOk).length || 1;
      await (window.hostShell ? whileHeard(arrival, patience * left) : arrival()); // the browser watches its uploads itself
    }
    return pictures.map(({ ossKey }) => stored.get(ossKey) ?? { ossKey, uploadOk: false });
  },

  /** Whether the file now lies in the store; what has arrived is not sent again. A failure on the host's side reaches the caller. */
  uploadSingleFile: async (ossKey: string, filePath: string, onProgress?: OnProgress) =>
    (await import('./uploadSingleFile')).uploadSingleFile(ossKey, filePath, onProgress),

  /** `tag` is the caller's own, for `ossCancelDownload`. */
  ossDownloadImage: (ossKey: string, fit: string, tag: string, size = asItIs) =>
    askOss<OssResult>('ossDownloadImage', { ossKey, ...size, quality: null, scaleType: fit, tag }),
  getOssCacheFile: (ossKey: string, size = asItIs) => askOss<OssResult>('getOssCacheFile', { ossKey, ...size }),
  ossCancelDownload: (tag: string) => HostShell.ask('oss', 'ossCancelDownload', { tag }),
  ossDelete: async (ossKey: string) => Boolean(await askOss('ossDelete', { ossKey })),
};
