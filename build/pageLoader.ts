import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** Puts the app's own way to load files into the place of Vite's, and tells it all files of every `import()`. */
export const pageLoader = (): Plugin => ({
  name: 'page-loader',
  enforce: 'pre',
  config: () => ({
    build: {
      modulePreload: {
        polyfill: false,
        resolveDependencies: (file, others, { hostType }) => (hostType === 'js' ? [...new Set([file, ...others])] : others),
      },
    },
  }),
  resolveId: (id) =>
    id === '\0vite/preload-helper.js' ? resolve(import.meta.dirname, '../src/core_kit/http/files.ts') : undefined,
});
