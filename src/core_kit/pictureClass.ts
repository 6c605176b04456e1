import { whenIdle } from './whenIdle';

let sheet: CSSStyleSheet | undefined;
const names = new Map<string, string>();
let waiting: { picture: string; rule: CSSStyleRule }[] = [];
/** Enough for the sharpest screens: a picture shows at half the size of its drawing, or less. */
const sharpness = 2;

/** Draws several pictures as one, side by side: what costs a slow phone its time is each drawing that it has to read. */
async function drawStrip(pictures: string[]) {
  let width = 0;
  let height = 0;
  const places = pictures.map((picture) => {
    const [w, h] = /viewBox='0 0 (\S+) (\S+)'/
      .exec(picture)!
      .slice(1)
      .map((length) => Number(length) * sharpness) as [number, number];
    const place = { x: width, w, h };
    width += w;
    height = Math.max(height, h);
    return place;
  });
  const parts = pictures.map((picture, i) => {
    const { x, w, h } = places[i]!;
    return decodeURIComponent(picture.slice(picture.indexOf(',') + 1)).replace(
      '<svg ',
      `<svg x='${x}' width='${w}' height='${h}' `,
    );
  });
  const image = new Image();
  const strip = `<svg xmlns='http://www.w3.org/2000/svg' width='${width}' height='${height}'>${parts.join('')}</svg>`;
  image.src = `data:image/svg+xml,${encodeURIComponent(strip)}`;
  await image.decode();
  const whole = new OffscreenCanvas(width, height);
  whole.getContext('2d')!.drawImage(image, 0, 0);
  return places.map(async ({ x, w, h }) => {
    const one = new OffscreenCanvas(w, h);
    one.getContext('2d')!.drawImage(whole, -x, 0);
    return URL.createObjectURL(await one.convertToBlob());
  });
}

async function show(these: typeof waiting) {
  const drawn = await drawStrip(these.map(({ picture }) => picture)).catch(() => []);
  for (const [i, { picture, rule }] of these.entries()) {
    const address = await drawn[i]?.catch(() => undefined);
    rule.style.backgroundImage = `url("${address ?? picture}")`;
  }
}

/**
 * A class with this picture of the app as its background. In a long list that weighs far less than a drawing in every row, which the browser
 * would draw anew whenever the list moves.
 */
export function pictureClass(picture: string) {
  let name = names.get(picture);
  if (!name) {
    if (!sheet) {
      sheet = new CSSStyleSheet();
      document.adoptedStyleSheets.push(sheet);
    }
    name = `picture-${names.size}`;
    names.set(picture, name);
    const rule = sheet.cssRules[sheet.insertRule(`.${name} {}`)] as CSSStyleRule;
    // Names inside a drawing would clash with those of others, and one that fits itself to its place has no size of its own.
    if (/ id=|preserveAspectRatio/.test(picture)) void (rule.style.backgroundImage = `url("${picture}")`);
    else if (waiting.push({ picture, rule }) === 1) {
      whenIdle(() => {
        void show(waiting);
        waiting = [];
      });
    }
  }
  return name;
}
