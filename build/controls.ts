import { readFile } from 'node:fs/promises';
import type { Plugin } from 'vite';

/** The development server shows every control in its states at /controls, from the `*.demo.tsx` files that lie beside them. */
export const controls = (): Plugin => ({
  name: 'controls',
  apply: 'serve',
  configureServer(server) {
    server.middlewares.use('/controls', async (_request, response) => {
      const html = await readFile(new URL('controls/index.html', import.meta.url), 'utf8');
      response.setHeader('content-type', 'text/html').end(await server.transformIndexHtml('/controls', html));
    });
  },
});
