import { whileHeard } from '../http/silence';
import { uuid } from '../uuid';
import { HostShell } from './HostShell';
import type { OnProgress } from './OssNativeUtil';

/** What lies in the store, by key: also what has arrived there when nobody waited for it any more. */
const stored = new Set<string>();
/** By their tags. `heard`: the store gets on, if only with another file, for which this one may wait. */
const running = new Map<string, { heard: () => void; onProgress?: OnProgress }>();
let isListening = false;

interface Reply {
  code: number;
  msg?: string;
}
interface Progress {
  tag: string;
  currentSize: number;
  totalSize: number;
}
const report = (event: unknown) => {
  if (!event) return;
  const { tag, currentSize, totalSize } = event as Progress;
  for (const { heard } of running.values()) heard();
  running.get(tag)?.onProgress?.(currentSize, totalSize);
};

async function send(args: { ossKey: string; filePath: string; tag: string }) {
  const reply = (await HostShell.call('oss', 'ossUploadFile', { ...args, mime: null })) as Reply | null;
  if (reply?.code === 1) stored.add(args.ossKey);
  return reply;
}

export async function uploadSingleFile(ossKey: string, filePath: string, onProgress?: OnProgress) {
  if (stored.has(ossKey)) return true;
  const tag = uuid();
  if (!isListening) await HostShell.listen('ossEvent', report);
  isListening = true;
  try {
    const reply = await whileHeard((heard) => {
      running.set(tag, { heard, onProgress });
      return send({ ossKey, filePath, tag });
    });
    const { code, msg } = reply ?? { code: 0, msg: 'Silence' };
    if (code !== 1) console.debug('OssNativeUtil', msg);
    return code === 1;
  } finally {
    running.delete(tag);
  }
}
