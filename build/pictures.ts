import { optimize } from 'svgo';
import type { Plugin } from 'vite';
import { pictureTable } from '../src/resources/images/table.ts';
import { pictureSheet } from './pictureSheet.ts';

const prefix = 'assets/images/';

/** Icons come with parts that have neither a fill nor a stroke. */
const withoutUnseen = {
  name: 'preset-default' as const,
  params: { overrides: { removeUselessStrokeAndFill: { removeNone: true } } },
};
/** It is for clips only, and icons have it elsewhere. */
const withoutClipRule = { name: 'removeAttrs' as const, params: { attrs: 'clip-rule' } };

/** The picture as an image URL. It holds no double quote: in CSS, write it within them. */
export function pictureUrl(name: string): string {
  const svg = pictureTable[name];
  if (!svg) throw new Error(`No picture '${prefix}${name}'. Add '${name}' to one of the tables in src/resources/images.`);
  const { data } = optimize(svg, { floatPrecision: 1, multipass: true, plugins: [withoutClipRule, withoutUnseen] });
  return 'data:image/svg+xml,' + data.replaceAll('"', "'").replace(/[%#]/g, encodeURIComponent);
}

/**
 * Draws the pictures imported from `assets/images/…`, in scripts and in CSS, from the tables in src/resources/images.
 * The development server shows them all at /pictures.
 */
export function pictures(): Plugin {
  return {
    name: 'pictures',
    enforce: 'pre',
    configureServer({ middlewares }) {
      middlewares.use('/pictures', (_request, response) => {
        response.setHeader('content-type', 'text/html').end(pictureSheet(pictureUrl));
      });
    },
    resolveId: {
      filter: { id: /^assets\/images\// },
      handler: (id) => `\0${id}`,
    },
    load: {
      filter: { id: /^\0assets\/images\// },
      handler: (id) => `export default ${JSON.stringify(pictureUrl(id.slice(prefix.length + 1)))}`,
    },
    transform: {
      filter: { id: /\.css$/, code: prefix },
      handler: (code) =>
        code.replace(/url\((['"]?)assets\/images\/([^'")]+)\1\)/g, (_, _quote, name) => `url("${pictureUrl(name)}")`),
    },
  };
}
