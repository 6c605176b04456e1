import { watchSilence } from './silence';

interface Options {
  signal?: AbortSignal;
  /** In percent; a server need not say how large a file is. */
  onProgress?: (percent: number) => void;
}

/** How long a server may stay silent, in milliseconds. */
const PATIENCE = 30_000;

/** The bytes of a file on the web; nothing when they cannot be had. */
export async function download(url: string, { signal, onProgress }: Options = {}): Promise<Uint8Array | undefined> {
  const stop = new AbortController();
  const cancel = () => stop.abort();
  signal?.addEventListener('abort', cancel);
  const { heard, end } = watchSilence(cancel, PATIENCE);
  try {
    const reply = await fetch(url, { signal: stop.signal });
    if (!reply.ok || !reply.body) return undefined;
    const size = Number(reply.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let loaded = 0;
    for (const reader = reply.body.getReader(); ;) {
      const { done, value } = await reader.read();
      if (done) break;
      heard();
      parts.push(value);
      loaded += value.length;
      if (size) onProgress?.(Math.min((loaded / size) * 100, 100));
    }
    return new Uint8Array(await new Blob(parts).arrayBuffer());
  } catch {
    signal?.throwIfAborted();
    return undefined;
  } finally {
    end();
    signal?.removeEventListener('abort', cancel);
  }
}
