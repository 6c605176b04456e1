import type { StoredObject } from './Cloud';

/** `…/drawn/<what>/<hue>.svg` */
export function draw(path: string): StoredObject | undefined {
  const [, what, hue] = /\/drawn\/([\w-]+)\/(\d+)\.svg$/.exec(path) ?? [];
  if (!what) return;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" fill="hsl(${hue} 60% 85%)"/></svg>`;
  return { type: 'image/svg+xml', bytes: new TextEncoder().encode(svg) };
}
