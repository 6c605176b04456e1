import { watchSilence } from './silence';

export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
  headers?: Record<string, string>;
  body?: BodyInit;
  /** Against the browser's other requests. */
  priority?: RequestPriority;
  /** Unless it is `no-store`, the browser holds a request back while the same one still waits for its answer, up to 20 seconds. */
  cache?: RequestCache;
  /** Ends the request: the call then rejects with the signal's reason. */
  signal?: AbortSignal;
  /** How long the server may stay silent, in milliseconds; 0 for as long as it likes. */
  timeout?: number;
}

export interface HttpReply {
  status: number;
  body: string;
}

export class HttpError extends Error {
  constructor(readonly kind: 'timeout' | 'unreachable') {
    super(kind);
  }
}

/** Carries a request to a server and brings the reply; rejects with an `HttpError`. */
export type Transport = (request: HttpRequest) => Promise<HttpReply>;

export const browserTransport: Transport = async ({ url, signal, timeout, ...request }) => {
  const stop = new AbortController();
  const cancel = () => stop.abort(signal?.reason);
  const { heard, end } = watchSilence(() => stop.abort(new HttpError('timeout')), timeout);
  const stopped = new Promise<never>((_, reject) => {
    stop.signal.addEventListener('abort', () => reject(stop.signal.reason));
  });
  const read = async () => {
    const reply = await fetch(url, { ...request, signal: stop.signal });
    const decoder = new TextDecoder();
    let body = '';
    for (const reader = reply.body?.getReader(); reader;) {
      heard();
      const { done, value } = await reader.read();
      if (done) break;
      body += decoder.decode(value, { stream: true });
    }
    return { status: reply.status, body: body + decoder.decode() };
  };
  signal?.addEventListener('abort', cancel);
  if (signal?.aborted) cancel();
  try {
    return await Promise.race([stopped, read()]);
  } catch {
    throw stop.signal.aborted ? stop.signal.reason : new HttpError('unreachable');
  } finally {
    end();
    signal?.removeEventListener('abort', cancel);
  }
};

/** What all requests go through; a phone's host shell can put its own transport here. */
export const Http = { send: browserTransport };
