import { createRequire } from 'node:module';
import { glyphs } from './glyphs.ts';

/** Pictures as SVG, by their name under `assets/images/`. */
export type Pictures = Record<string, string>;

export const blue = '#3a559b';
export const sky = '#0a84ff';
export const green = '#34c759';
export const yellow = '#ff9f0a';
export const red = '#ff453a';
export const grey = '#8c8c8c';
export const pale = '#bfbfbf';
export const ink = '#595959';
export const dark = '#262626';
export const white = '#fff';

/** The softer colours of tiles, which stand many to a page. */
export const tileColours = {
  azure: '#4c8bf5',
  coral: '#f2716b',
  indigo: '#5f74c9',
  orange: '#f79a3e',
  teal: '#2fb8a6',
  violet: '#8b7cf0',
};

const readJson = createRequire(import.meta.url);

/**
 * The shapes of an icon, on a ground of 48 by 48. A plain name is one of our own glyphs or of icon-park, whose icons have four
 * colours: outline, filling, and line and filling within that. `tabler:` icons have an outline only.
 */
export function icon(name: string, line: string, fill = 'none', innerLine = line): string {
  const [id = '', set = 'icon-park'] = name.split(':').reverse();
  const body: string | undefined = glyphs[name] ?? readJson(`@iconify-json/${set}/icons.json`).icons[id]?.body;
  if (!body) throw new Error(`There is no icon '${id}' in the set ${set}`);
  if (set === 'tabler') return `<g transform="scale(2)">${body.replaceAll('currentColor', line)}</g>`;
  const colours: Record<string, string> = { '#000': line, '#2F88FF': fill, '#fff': innerLine, '#43CCF8': fill };
  return body.replace(/#(000|2F88FF|fff|43CCF8)\b/g, (colour) => colours[colour]!);
}

export const svg = (width: number, height: number, content: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ${attributes}>${content}</svg>`;

/** Shapes moved and sized into place. */
export const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** A filling that runs from one colour into another, downwards unless told: use it as `fill="url(#a)"`. */
export const gradient = (from: string, to: string, direction = 'x2="0" y2="1"') =>
  `<defs><linearGradient id="a" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

/** The outline alone. */
export const line = (name: string, colour: string) => svg(48, 48, icon(name, colour));

/** A filled shape; `inner` is the colour of the lines within it. */
export const solid = (name: string, colour: string, inner = white) => svg(48, 48, icon(name, colour, colour, inner));

/** The outline with a soft filling of its colour. */
export const soft = (name: string, colour: string) => svg(48, 48, icon(name, colour, `${colour}33`));

const onGround = (ground: string, name: string) => svg(48, 48, ground + at(9, 9, 0.625, icon(name, white, '#fff5', white)));

/** A white icon on a coloured square with round corners. */
export const tile = (name: string, colour: string) => onGround(`<rect width="48" height="48" rx="12" fill="${colour}"/>`, name);

/** A white icon on a coloured disc. */
export const badge = (name: string, colour: string) => onGround(`<circle cx="24" cy="24" r="24" fill="${colour}"/>`, name);

/** A few letters on a coloured disc. */
export const letters = (text: string, colour: string, size = 26) =>
  svg(
    48,
    48,
    `<circle cx="24" cy="24" r="24" fill="${colour}"/>` +
      `<text x="24" y="${24 + size * 0.36}" fill="#fff" font-family="sans-serif" font-size="${size}" font-weight="700" text-anchor="middle">${text}</text>`,
  );

/** A ground that stretches to the size of what lies on it. */
export const ground = (width: number, height: number, content: string) =>
  svg(width, height, content, 'preserveAspectRatio="none"');

/** A picture that fills its box; what does not fit is cut off. */
export const cover = (width: number, height: number, content: string) =>
  svg(width, height, content, 'preserveAspectRatio="xMidYMid slice"');
