/*
 * Serves files over HTTP from a map keyed by request path: an uploaded object comes first, then a
 * picture drawn on demand, then the film.
 */
import { readFile } from 'node:fs/promises';
import { Hono } from 'hono';
import type { Cloud, StoredObject } from './Cloud';
import { draw } from './pictures';
import { send } from './reply';

async function film(path: string): Promise<StoredObject | undefined> {
  if (!path.endsWith('/videos/installdemo.mp4')) return;
  // The key ends in mp4, but the bytes read are WebM, and the type has to follow the bytes.
  return { type: 'video/webm', bytes: new Uint8Array(await readFile(new URL('installdemo.webm', import.meta.url))) };
}

/** The object store: `/<bucket>/<key>`. Pictures under `drawn/` and a film are there from the start, in every bucket. */
export const objectStore = (objects: () => Cloud['objects']) =>
  new Hono()
    .put('/:bucket/*', async (c) => {
      const type = c.req.header('content-type') ?? 'application/octet-stream';
      objects().set(c.req.path, { type, bytes: new Uint8Array(await c.req.arrayBuffer()) });
      return c.body(null, 200);
    })
    .delete('/:bucket/*', (c) => {
      // The entry stays, holding undefined, because GET asks has first; without it, a deleted
      // drawn picture would come back on the next request.
      objects().set(c.req.path, undefined);
      return c.body(null, 204);
    })
    .get('/:bucket/*', async (c) => {
      const { path } = c.req;
      const object = objects().has(path) ? objects().get(path) : (draw(path) ?? (await film(path)));
      if (!object) return c.text('No such object', 404);
      return send(c, object.bytes, {
        'content-type': object.type,
        'cache-control': 'public, max-age=86400',
        'content-security-policy': 'sandbox',
      });
    });
