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

/** Sends the envelope of all answers. */
export function reply(
  c: Context,
  fields: { code?: string; msg?: string; data?: unknown; generalPage?: number; currentPage?: number },
) {
  const envelope = { code: '1', msg: '', data: null, generalPage: 1, currentPage: 1, ...fields };
  return send(c, Buffer.from(toJson(envelope)), { 'content-type': 'application/json', 'cache-control': 'no-store' });
}

/** JSON in which whole numbers can have any length. */
const toJson = (value: unknown) =>
  JSON.stringify(value, (_, v) => (typeof v === 'bigint' ? `\0${v}` : v)).replace(/"\\u0000(\d+)"/g, '$1');
