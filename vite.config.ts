import preact from '@preact/preset-vite';
import designPixels from 'postcss-pxtorem';
import { defineConfig } from 'vite';
import { pictures } from './build/pictures';
import { startAhead } from './build/head';
import { texts } from './build/texts';

export default defineConfig({
  plugins: [preact(), texts(), pictures(), startAhead()],
  resolve: { tsconfigPaths: true },
  css: {
    modules: { localsConvention: 'camelCaseOnly' },
    // Sizes are written as the design has them; src/app/scale.css makes 1rem 100 design pixels. A hairline that must not grow is written in PX.
    postcss: { plugins: [designPixels({ rootValue: 100, unitPrecision: 4, propList: ['*'], minPixelValue: 0 })] },
  },
  build: {
    target: 'chrome100',
    modulePreload: { polyfill: false },
    // All that the first screen needs comes in one piece, also what later pages use as well.
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'start', tags: ['$initial'] }] } } },
  },
});
