import { Hono } from 'hono';
import type { Cloud } from './Cloud';
import { draw } from './pictures';
import { send } from './reply';

/** The object store: `/<bucket>/<key>`. Pictures under `drawn/` are there from the start, in every bucket. */
export const objectStore = (objects: () => Cloud['objects']) =>
  new Hono()
    .put('/:bucket/*', async (c) => {
      const type = c.req.header('content-type') ?? 'application/octet-stream';
      objects().set(c.req.path, { type, bytes: new Uint8Array(await c.req.arrayBuffer()) });
      return c.body(null, 200);
    })
    .delete('/:bucket/*', (c) => {
      objects().set(c.req.path, undefined);
      return c.body(null, 204);
    })
    .get('/:bucket/*', (c) => {
      const { path } = c.req;
      const object = objects().has(path) ? objects().get(path) : draw(path);
      if (!object) return c.text('No such object', 404);
      return send(c, object.bytes, { 'content-type': object.type, 'cache-control': 'public, max-age=86400' });
    });
