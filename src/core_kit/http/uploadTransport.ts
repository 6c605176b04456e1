import type { OnProgress } from '../host/OssNativeUtil';
import { HttpError, type Transport } from './Http';

/** Says how far a large body has got, in bytes, which `fetch` can't. */
export const uploadTransport =
  (onProgress: OnProgress): Transport =>
  ({ method, url, headers = {}, body, signal, timeout = 0 }) =>
    new Promise((done, fail) => {
      const request = new XMLHttpRequest();
      const cancel = () => {
        request.abort();
        fail(signal!.reason);
      };
      if (signal?.aborted) return fail(signal.reason);
      signal?.addEventListener('abort', cancel);
      request.open(method, url);
      request.timeout = timeout;
      for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
      request.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total);
      request.onload = () => done({ status: request.status, body: request.responseText });
      request.onerror = () => fail(new HttpError('unreachable'));
      request.ontimeout = () => fail(new HttpError('timeout'));
      request.onloadend = () => signal?.removeEventListener('abort', cancel);
      request.send(body as XMLHttpRequestBodyInit);
    });
