import type { OssPicture } from '@/core_kit/host/OssNativeUtil';
import { settings } from '@/core_kit/settings';
import { pickedFile } from './browserFilePicker';

let bucket: string | undefined;

async function objectUrl(key: string) {
  const { objectStore, ossBucketName } = await settings();
  return `${objectStore}${bucket ?? ossBucketName}/${key.split('/').map(encodeURIComponent).join('/')}`;
}

/** fetch() can't tell how far an upload is. */
async function put(key: string, file: File, onProgress?: (event: ProgressEvent) => void) {
  const url = await objectUrl(key);
  return new Promise<void>((done, fail) => {
    const request = new XMLHttpRequest();
    request.open('PUT', url);
    if (onProgress) request.upload.onprogress = onProgress;
    request.onload = () => (request.status < 300 ? done() : fail(new Error(`${request.status} ${request.statusText}`)));
    request.onerror = () => fail(new Error('No connection'));
    request.send(file);
  });
}

async function uploadPicture({ ossKey, filePath, uploadOk }: OssPicture) {
  const fileName = ossKey.split('/').at(-1);
  if (uploadOk) {
    const picture = await fetch(await objectUrl(ossKey)).catch(() => null); // it shows on the page, so the browser has it
    return { ossKey, uploadOk, fileName, fileSize: picture?.ok ? (await picture.blob()).size : 0 };
  }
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
    await put(ossKey, pickedFile(filePath), ({ loaded, total }) =>
      browserStore.onProgress({ tag, currentSize: loaded, totalSize: total }),
    );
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
