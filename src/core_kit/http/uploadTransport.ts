import type { OnProgress } from '../host/OssNativeUtil';
import { HttpError, type HttpReply, type HttpRequest, type Transport } from './Http';
import { watchSilence } from './silence';

/**
 * So many run side by side. A browser has six connections to a server: an upload that waits for one counts as silent, and the app's other
 * requests wait with it.
 */
const maxRunning = 3;
let running = 0;
const waiting: (() => void)[] = [];

async function inTurn<T>(work: () => Promise<T>) {
  if (running < maxRunning) running++;
  else await new Promise<void>((begin) => waiting.push(begin));
  try {
    return await work();
  } finally {
    const next = waiting.shift();
    if (next) next();
    else running--;
  }
}

/** Says how far a large body has got, in bytes, which `fetch` can't. As long as it gets on, it may take its time. */
export const uploadTransport =
  (onProgress?: OnProgress): Transport =>
  (request) =>
    inTurn(() => carry(request, onProgress));

const carry = ({ method, url, headers = {}, body, signal, timeout }: HttpRequest, onProgress?: OnProgress) =>
  new Promise<HttpReply>((done, fail) => {
    if (signal?.aborted) return fail(signal.reason);
    const request = new XMLHttpRequest();
    const stop = (reason: unknown) => {
      request.abort();
      fail(reason);
    };
    const cancel = () => stop(signal!.reason);
    const { heard, end } = watchSilence(() => stop(new HttpError('timeout')), timeout);
    signal?.addEventListener('abort', cancel);
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => {
      heard();
      onProgress?.(loaded, total);
    };
    request.onload = () => done({ status: request.status, body: request.responseText });
    request.onerror = () => fail(new HttpError('unreachable'));
    request.onloadend = () => {
      end();
      signal?.removeEventListener('abort', cancel);
    };
    request.send(body as XMLHttpRequestBodyInit);
  });
