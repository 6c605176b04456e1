import { hash } from 'node:crypto';
import { relative } from 'node:path';
import preact from '@preact/preset-vite';
import designPixels from 'postcss-pxtorem';
import { defineConfig } from 'vite';
import { controls } from './build/controls.ts';
import { head } from './build/head.ts';
import { kitLayers } from './build/kitLayers.ts';
import { licenses } from './build/licenses.ts';
import { nextFiles } from './build/nextFiles.ts';
import { pageLoader } from './build/pageLoader.ts';
import { pictures } from './build/pictures.ts';
import { sharedFiles } from './build/sharedFiles.ts';
import { startSize } from './build/startSize.ts';
import { texts } from './build/texts.ts';

/** Where `npm start` serves the stand-in factory: it prints another port when this one is taken. */
const factory = `localhost:${process.env.PORT ?? 5000}`;

export default defineConfig({
  base: './',
  // `preact` only serves development: a changed control takes the place of the old one, and a half-filled form stays as it is.
  plugins: [controls(), pageLoader(), preact(), texts(), pictures(), head(), startSize(), licenses()],
  resolve: { tsconfigPaths: true },
  // Beside a running `npm start`, `npx vite` shows every change at once, with the same stand-in factory behind it.
  server: {
    proxy: {
      '^/(nimbra|oss|plant-\\w|bk-service)/': `http://${factory}`,
      '^/ws/': { target: `ws://${factory}`, ws: true },
    },
  },
  css: {
    modules: {
      localsConvention: 'camelCaseOnly',
      // Short, and alike within a file: those of the first screen come twice with it.
      generateScopedName: (name, file) => `_${name}_${hash('md5', relative(import.meta.dirname, file), 'base64url').slice(0, 4)}`,
    },
    // Sizes are written as the design has them; src/ui_kit/theme.css makes 1rem 100 design pixels.
    postcss: { plugins: [designPixels({ rootValue: 100, unitPrecision: 4, propList: ['*'], minPixelValue: 0 }), kitLayers] },
  },
  build: {
    target: 'chrome100',
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      checks: { pluginTimings: false }, // making the pictures takes longer than all else
      output: {
        charset: 'ascii', // one Chinese character makes the browser keep a whole script at twice its size
        codeSplitting: {
          groups: [
            // All that the first screen needs comes in one piece, also what later pages use as well.
            { name: 'start', tags: ['$initial'], priority: 9 },
            ...nextFiles(8),
            { name: 'rights', test: /page_kit\/action\/(Rights|permissions)/, priority: 4 }, // a machine's page needs them without the following
            ...sharedFiles,
          ],
        },
      },
    },
  },
});
