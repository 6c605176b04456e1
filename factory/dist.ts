/*
 * Answers GET and HEAD requests from a folder and passes everything else on to the next handler.
 * Files are read when first asked for and stay in memory with their zipped form and etag until
 * their time of change differs.
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import { createMiddleware } from 'hono/factory';
import { getMimeType } from 'hono/utils/mime';
import { gzip, send } from './reply';

/** Serves the built app as a good web server would: zipped once, and what carries a hash in its name is never asked for again. */
export function serveDist(dist: string) {
  // The separator at the end keeps a neighbour such as dist-old from passing the startsWith check
  // below.
  const root = resolve(dist) + sep;
  const files = new Map<string, { time: number; bytes: Buffer; zipped: Buffer; etag: string }>();

  async function read(path: string) {
    const time = (await stat(path)).mtimeMs;
    let file = files.get(path);
    if (file?.time !== time) {
      const bytes = await readFile(path);
      const etag = `"${createHash('sha1').update(bytes).digest('base64url')}"`;
      file = { time, bytes, zipped: await gzip(bytes, { level: 9 }), etag };
      files.set(path, file);
    }
    return file;
  }

  return createMiddleware(async (c, next) => {
    // The dot makes the path relative; without it, resolve would drop root. A path that ends in a
    // slash means its index.html.
    const path = resolve(root, `.${c.req.path.endsWith('/') ? `${c.req.path}index.html` : c.req.path}`);
    // A file that cannot be read counts as not found.
    const file = ['GET', 'HEAD'].includes(c.req.method) && path.startsWith(root) && (await read(path).catch(() => undefined));
    if (!file) return next();

    const headers = {
      'cache-control': c.req.path.startsWith('/assets/') ? 'public, max-age=31536000, immutable' : 'no-cache',
      etag: file.etag,
      ...(path === `${root}index.html` && { 'content-security-policy': "frame-ancestors 'none'" }),
    };
    if (c.req.header('if-none-match') === file.etag) return c.body(null, 304, headers);
    return send(c, file.bytes, { ...headers, 'content-type': getMimeType(path) ?? 'application/octet-stream' }, file.zipped);
  });
}
