/*
 * Turns a path into a PNG by composing an SVG and rendering it. draw first looks for a finished
 * picture, then takes a fixed scene or, failing that, has product build one from an icon. Scenes
 * name their colors by letter, and only draw replaces these with real ones, so one scene serves
 * any hue. The finished picture is kept under its path.
 */
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import type { StoredObject } from './Cloud';

/**
 * Keyed by the whole path, bucket included, so the same drawing in two buckets is rendered twice.
 * Entries stay until the process ends.
 */
const drawn = new Map<string, StoredObject>();

/** Draws `…/drawn/<what>/<hue>.png`, so that records have pictures without a single file: a product shows the icon of that name. */
export function draw(path: string): StoredObject | undefined {
  const known = drawn.get(path);
  if (known) return known;
  // For /x/drawn/mould/210.png, what is mould and hue is 210. A path that does not match leaves
  // what blank and hue undefined; no scene is found then, so the missing hue never reaches a
  // color.
  const [, what = '', hue] = /\/drawn\/([\w-]+)\/(\d+)\.png$/.exec(path) ?? [];
  const scene = scenes[what] ?? product(what);
  if (!scene) return;
  // Colours stand in the drawings as letters: the record's own, light to dark, and steel.
  const tones = {
    a: `hsl(${hue} 55% 66%)`,
    b: `hsl(${hue} 50% 46%)`,
    c: `hsl(${hue} 48% 32%)`,
    l: '#f4f6f9',
    m: '#b9c2cf',
    d: '#5c6675',
  };
  // Only a value of exactly one letter is replaced: with hue 210, fill="b" becomes hsl(210 50%
  // 46%), while #ffc53d, none and url(#p) stay as they are.
  const svg = scene.replace(
    /(fill|stroke|stop-color)="([abclmd])"/g,
    (_, name, tone: keyof typeof tones) => `${name}="${tones[tone]}"`,
  );
  const ground = `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="#fbfcfe"/><stop offset=".72" stop-color="#dfe5ee"/><stop offset=".73" stop-color="#cdd5e0"/><stop offset="1" stop-color="#e6ebf2"/></linearGradient></defs><path fill="url(#g)" d="M-96 0h288v96H-96z"/>`;
  // The wide view runs from -78 to 174, within the ground, which spans -96 to 192. At a height of
  // 240 pixels it is 252 × 240 / 96 = 630 pixels wide; the other pictures are 240 square.
  const view = what.startsWith('machine-') ? '-78 0 252 96' : '0 0 96 96'; // a machine stands in its hall
  const picture = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}">${ground}${svg}</svg>`, {
    fitTo: { mode: 'height', value: 240 },
    font: { loadSystemFonts: false },
  });
  const object = { type: 'image/png', bytes: new Uint8Array(picture.render().asPng()) };
  drawn.set(path, object);
  return object;
}

/**
 * Stands above scenes, like worker, because scenes calls both while the module loads.
 */
const shadow = (width: number, y: number) => `<ellipse cx="48" cy="${y}" rx="${width}" ry="4" fill="#3b4658" opacity=".25"/>`;

/**
 * The hair comes after the tinted background but before body and face, so these cover its middle.
 * The helmet is drawn last and hides the top of the head.
 */
const worker = (hair: string) =>
  `<path fill="a" d="M-96 0h288v96H-96z" opacity=".35"/>${hair}<path fill="b" d="M14 96c0-20 13-28 34-28s34 8 34 28z"/>` +
  `<path fill="l" d="M38 68l10 12 10-12-4-3H42z"/><path fill="#eebf9c" d="M41 56h14v12q-7 6-14 0z"/><ellipse cx="48" cy="45" rx="15" ry="18" fill="#f7d0b0"/>` +
  `<path fill="c" d="M40 45h3v3h-3zM53 45h3v3h-3z"/><path fill="none" stroke="#b5654a" stroke-linecap="round" stroke-width="2" d="M43 54q5 4 10 0"/>` +
  `<path fill="#ffc53d" d="M29 37c0-13 8-20 19-20s19 7 19 20z"/><path fill="#ffd666" d="M44 15h8v22h-8z"/><rect width="44" height="5" x="26" y="35" fill="#f0a800" rx="2.5"/>`;

const scenes: Record<string, string> = {
  'machine-IMM':
    `${shadow(44, 80)}<path fill="d" d="M6 62h84v16H6z"/><path fill="c" d="M6 62h84v4H6z"/>` +
    `<path fill="b" d="M8 34h36v28H8z"/><path fill="a" d="M8 34h36v5H8z"/><path fill="#27364a" d="M14 43h24v14H14z"/><path fill="m" d="M17 45h5v10h-5zM30 45h5v10h-5z"/><path fill="#ffc53d" d="M24 48h4v4h-4z"/>` +
    `<path fill="m" d="M44 47h24v8H44z"/><path fill="l" d="M44 47h24v3H44z"/><path fill="l" d="M48 24h16l-5 13v10h-6V37z"/><path fill="m" d="M58 24h6l-5 13v10h-2V37z"/>` +
    `<path fill="a" d="M68 42h20v20H68z"/><path fill="b" d="M82 42h6v20h-6z"/><path fill="l" d="M71 46h8v6h-8z"/><circle cx="73" cy="57" r="1.5" fill="#34c759"/><circle cx="78" cy="57" r="1.5" fill="#ff453a"/>`,
  'machine-CNC':
    `${shadow(40, 84)}<path fill="l" d="M12 18h72v64H12z"/><path fill="m" d="M12 76h72v6H12z"/><path fill="b" d="M12 18h72v9H12z"/><path fill="a" d="M12 18h72v3H12z"/>` +
    `<path fill="#27364a" d="M18 32h44v36H18z"/><path fill="m" d="M36 32h9v11h-9z"/><path fill="l" d="M38 43h5v7h-5z"/><path fill="a" d="M30 54h20v7H30z"/><path fill="d" d="M24 61h32v4H24z"/><path fill="#fff" d="M18 56l24-24h8L18 64z" opacity=".14"/>` +
    `<path fill="b" d="M66 32h14v24H66z"/><path fill="#bfe3ff" d="M68 35h10v8H68z"/><circle cx="70" cy="48" r="1.5" fill="#34c759"/><circle cx="76" cy="48" r="1.5" fill="#ff453a"/><path fill="#34c759" d="M74 10h4v4h-4z"/><path fill="#ffc53d" d="M74 14h4v4h-4z"/>`,
  'machine-ASSEMBLY':
    `${shadow(45, 84)}<path fill="m" d="M10 62h5v22h-5zM45 62h5v22h-5zM81 62h5v22h-5z"/><rect width="88" height="11" x="4" y="54" fill="d" rx="5.5"/>` +
    `<path fill="m" d="M6 56h84v2H6z"/><path fill="b" d="M12 42h14v13H12zM42 42h14v13H42zM72 42h14v13H72z"/><path fill="a" d="M12 42h14v4H12zM42 42h14v4H42zM72 42h14v4H72z"/>` +
    `<path fill="none" stroke="c" stroke-linejoin="round" stroke-width="5" d="M34 54V30l15-12 10 8"/><path fill="none" stroke="d" stroke-width="2" d="M59 26v6m-4 6v-4h8v4"/><circle cx="34" cy="30" r="4" fill="a"/><circle cx="49" cy="18" r="4" fill="a"/>` +
    `<path fill="l" d="M66 14h24v14H66z"/><path fill="#34c759" d="M69 18h12v2H69z"/><path fill="m" d="M69 23h17v2H69zM77 28h2v14h-2z"/>`,
  mould:
    `${shadow(38, 80)}<path fill="d" d="M10 30h32v48H10z"/><path fill="m" d="M10 30h32v6H10z"/><path fill="b" d="M42 26h6v56h-6z"/><path fill="m" d="M16 42h22v30H16z"/><path fill="a" d="M20 47h14v20H20z"/>` +
    `<path fill="l" d="M54 36h12v4H54zM54 68h12v4H54z"/><path fill="b" d="M50 26h6v56h-6z" transform="translate(12)"/><path fill="d" d="M68 30h20v48H68z"/><path fill="m" d="M68 30h20v6H68z"/><circle cx="78" cy="54" r="5" fill="l"/>` +
    `<path fill="none" stroke="#ffc53d" stroke-width="3" d="M20 30v-7q0-5 5-5t5 5v7"/>`,
  'person-0': worker('<path fill="#4a3328" d="M28 34h40v28q0 10-8 12H36q-8-2-8-12z"/>'),
  'person-1': worker(''),
};

/**
 * Gives nothing for a name the icon set lacks; draw then returns undefined too, and the object
 * store can try the film.
 */
function product(icon: string) {
  // An ES module has no require of its own, hence createRequire. The large icon file is read only
  // when the first product is drawn.
  icons ??= createRequire(import.meta.url)('@iconify-json/mdi/icons.json').icons as Record<string, { body: string }>;
  const shape = icons[icon]?.body;
  if (!shape) return;
  // The icons are 24 units wide: 24 × 2.67 is about 64, and with 16 on the left they sit in the
  // middle of the 96.
  const at = (y: number, fill: string) =>
    `<g transform="translate(16 ${y})scale(2.67)">${shape.replaceAll('currentColor', fill)}</g>`;
  // Four dark copies from y = 17 up to 14 give the icon its thickness, and the bright face at 13
  // must come last to lie on top. The gradient is called p because g belongs to the ground in the
  // same SVG.
  return (
    `<defs><linearGradient id="p" x2="1" y2="1"><stop stop-color="a"/><stop offset="1" stop-color="b"/></linearGradient></defs>` +
    shadow(28, 80) +
    [17, 16, 15, 14].map((y) => at(y, 'c')).join('') +
    at(13, 'url(#p)')
  );
}

let icons: Record<string, { body: string }> | undefined;
