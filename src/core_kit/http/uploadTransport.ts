import type { OnProgress } from '../host/OssNativeUtil';
import { HttpError, type Transport } from './Http';
import { watchSilence } from './silence';

/** Says how far a large body has got, in bytes, which `fetch` can't. As long as it gets on, it may take its time. */
export const uploadTransport =
  (onProgress?: OnProgress): Transport =>
  ({ method, url, headers = {}, body, signal, timeout }) =>
    new Promise((done, fail) => {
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
