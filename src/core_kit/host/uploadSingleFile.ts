import { whileHeard } from '../http/silence';
import { uuid } from '../uuid';
import { HostShell } from './HostShell';
import type { OnProgress } from './OssNativeUtil';

const running = new Map<string, OnProgress>();
let listening: Promise<void> | undefined;

interface Progress {
  tag: string;
  currentSize: number;
  totalSize: number;
}
const report = (event: unknown) => {
  const { tag, currentSize, totalSize } = event as Progress;
  running.get(tag)?.(currentSize, totalSize);
};

export async function uploadSingleFile(ossKey: string, filePath: string, onProgress?: OnProgress) {
  const tag = uuid();
  listening ??= HostShell.listen('ossEvent', report);
  await listening;
  try {
    const reply = await whileHeard((heard) => {
      running.set(tag, (...progress) => {
        heard();
        onProgress?.(...progress);
      });
      return HostShell.call('oss', 'ossUploadFile', { ossKey, filePath, mime: null, tag });
    });
    const { code, msg } = (reply ?? { code: 0, msg: 'Silence' }) as { code: number; msg?: string };
    if (code !== 1) console.debug('OssNativeUtil', msg);
    return code === 1;
  } finally {
    running.delete(tag);
  }
}
