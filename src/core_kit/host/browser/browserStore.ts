import type { OnProgress, OssPicture } from '@/core_kit/host/OssNativeUtil';
import { download } from '@/core_kit/http/download';
import { uploadTransport } from '@/core_kit/http/uploadTransport';
import { settings } from '@/core_kit/settings';
import { pickedFile } from './browserFilePicker';

let bucket: string | undefined;

async function objectUrl(key: string) {
  const { objectStore, ossBucketName } = await settings();
  return `${objectStore}${bucket ?? ossBucketName}/${key.split('/').map(encodeURIComponent).join('/')}`;
}

const running = new Map<string, AbortController>();

async function put(key: string, file: File, onProgress?: OnProgress) {
  running.get(key)?.abort(); // whoever sends it again has given that up
  const upload = new AbortController();
  running.set(key, upload);
  const { status } = await uploadTransport(onProgress)({
    method: 'PUT',
    url: await objectUrl(key),
    body: file,
    signal: upload.signal,
  });
  if (status >= 300) throw new Error(String(status));
}

/** Of a picture that lies there already. It shows on the page, so the browser has it, or will: no form waits long for that. */
async function sizeOf(key: string) {
  const wait = new AbortController();
  const timer = setTimeout(() => wait.abort(), 3000);
  const bytes = await download(await objectUrl(key), { signal: wait.signal }).catch(() => undefined);
  clearTimeout(timer);
  return bytes?.length ?? 0;
}

async function uploadPicture({ ossKey, filePath, uploadOk }: OssPicture) {
  const fileName = ossKey.split('/').at(-1);
  if (uploadOk) return { ossKey, uploadOk, fileName, fileSize: await sizeOf(ossKey) };
  try {
    const file = pickedFile(filePath);
    await put(ossKey, file);
    return { ossKey, uploadOk: true, fileName: file.name, fileSize: file.size };
  } catch (error) {
    console.debug(`ossUploadPics: ${(error as Error).message}`);
    return { ossKey, uploadOk: false, fileName, fileSize: 0 };
  }
}

/** A web address does for a file on the phone: the browser keeps its own copies. */
const copy = async ({ ossKey }: { ossKey: string }) => ({ code: 1, data: { filePath: await objectUrl(ossKey) } });

/** The object store, as a web server that takes PUT, GET and DELETE. */
export const browserStore = {
  onProgress: (_event: unknown) => {},

  initOSS({ bucketName }: { bucketName: string }) {
    bucket = bucketName;
  },
  ossUploadPics: ({ ossKeyAndPaths }: { ossKeyAndPaths: OssPicture[] }) => Promise.all(ossKeyAndPaths.map(uploadPicture)),
  async ossUploadFile({ ossKey, filePath, tag }: { ossKey: string; filePath: string; tag: string }) {
    await put(ossKey, pickedFile(filePath), (currentSize, totalSize) => browserStore.onProgress({ tag, currentSize, totalSize }));
    return { code: 1 };
  },
  ossDownloadImage: copy,
  getOssCacheFile: copy,
  ossCancelDownload() {},
  async ossDelete({ ossKey }: { ossKey: string }) {
    const reply = await fetch(await objectUrl(ossKey), { method: 'DELETE' });
    return { code: reply.ok ? 1 : 0, msg: reply.statusText };
  },
};
