/*
 * Answers a request with bytes, zipping them when Accept-Encoding names gzip; a caller that passes
 * a zipped copy saves that work, and other clients get the bytes unchanged.
 */
import { promisify } from 'node:util';
import { gzip as zip } from 'node:zlib';
import type { Context } from 'hono';

export const gzip = promisify(zip);

/** Sends bytes, gzipped where the caller understands it. */
export async function send(c: Context, bytes: Uint8Array, headers: Record<string, string>, zipped?: Uint8Array) {
  const understood = c.req.header('accept-encoding')?.includes('gzip');
  const body = understood ? (zipped ?? (await gzip(bytes))) : bytes;
  return c.body(new Uint8Array(body), 200, { ...headers, ...(understood && { 'content-encoding': 'gzip' }) });
}
