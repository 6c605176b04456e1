import { createRequire } from 'node:module';

/** Draws a picture as SVG. Called only for pictures that some page imports. */
export type Picture = () => string;
export type Pictures = Record<string, Picture>;

export const blue = '#3a559b';
export const sky = '#0a84ff';
export const green = '#34c759';
export const yellow = '#ff9f0a';
export const red = '#ff453a';
export const teal = '#13b5b1';
export const violet = '#7a6ff0';
export const grey = '#8c8c8c';
export const pale = '#bfbfbf';
export const dark = '#262626';
export const white = '#fff';

const readJson = createRequire(import.meta.url);

/**
 * The shapes of an icon on a ground of 48 by 48. A plain name is one of icon-park, whose icons have four colours (outline, fill,
 * line and fill within the fill); `tabler:` icons have an outline only.
 */
export function icon(name: string, line: string, fill = 'none', innerLine = line, innerFill = fill): string {
  const [id = '', set = 'icon-park'] = name.split(':').reverse();
  const body: string | undefined = readJson(`@iconify-json/${set}/icons.json`).icons[id]?.body;
  if (!body) throw new Error(`There is no icon '${id}' in the set ${set}`);
  if (set === 'tabler') return `<g transform="scale(2)">${body.replaceAll('currentColor', line)}</g>`;
  const colours: Record<string, string> = { '#000': line, '#2F88FF': fill, '#fff': innerLine, '#43CCF8': innerFill };
  return body.replace(/#(000|2F88FF|fff|43CCF8)\b/g, (colour) => colours[colour]!);
}

export function svg(width: number, height: number, content: string, attributes = ''): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" ${attributes}>${content}</svg>`;
}

/** Shapes moved and sized into place. */
export const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/** The outline alone. */
export const line =
  (name: string, colour: string): Picture =>
  () =>
    svg(48, 48, icon(name, colour));

/** A filled shape, what lies within it left white. */
export const solid =
  (name: string, colour: string, inner = white): Picture =>
  () =>
    svg(48, 48, icon(name, colour, colour, inner));

/** The outline with a soft filling of its colour. */
export const soft =
  (name: string, colour: string): Picture =>
  () =>
    svg(48, 48, icon(name, colour, `${colour}33`));

/** A white icon on a coloured square with round corners. */
export const tile =
  (name: string, colour: string): Picture =>
  () =>
    svg(48, 48, `<rect width="48" height="48" rx="12" fill="${colour}"/>${at(10.5, 10.5, 0.5625, icon(name, white, '#fff5'))}`);

/** A white icon on a coloured disc. */
export const badge =
  (name: string, colour: string): Picture =>
  () =>
    svg(48, 48, `<circle cx="24" cy="24" r="24" fill="${colour}"/>${at(10.5, 10.5, 0.5625, icon(name, white, '#fff5'))}`);

/** A drawing of its own, written as SVG shapes. */
export const drawing =
  (width: number, height: number, content: string): Picture =>
  () =>
    svg(width, height, content);

/** A ground that is stretched to the size of what lies on it. */
export const ground =
  (width: number, height: number, content: string): Picture =>
  () =>
    svg(width, height, content, 'preserveAspectRatio="none"');
