import { pictureTable } from '../src/resources/images/table.ts';

/** The picture as large as a page shows it: its name tells the size, or its own ground does. */
function image(name: string, svg: string, url: string): string {
  const [width = 0, height = 0] = /viewBox="0 0 (\S+) (\S+)"/.exec(svg)!.slice(1).map(Number);
  const drawn = Number(/_(\d\d)(?=[._])/.exec(name)?.[1] ?? (width === 48 ? 24 : height));
  return `<div><img src="${url}" width="${(drawn * width) / height}" height="${drawn}"></div>`;
}

/** A page of all pictures, each on white and on the blue of the head bar. */
export const pictureSheet = (url: (name: string) => string) => `<!doctype html>
<meta charset="utf-8"><title>Pictures</title>
<style>
  body { display: flex; flex-wrap: wrap; gap: 8px; margin: 16px; font: 11px/1.3 sans-serif }
  h2 { width: 100%; margin: 16px 0 0 }
  figure { margin: 0 }
  figcaption { width: 0; min-width: 100%; overflow-wrap: anywhere }
  div { display: inline-block; min-width: 30px; padding: 8px; text-align: center }
  div + div { background: #3a559b }
</style>
${Object.keys(pictureTable)
  .sort()
  .map((name, index, names) => {
    const [area, ...file] = name.split('/');
    const title = names[index - 1]?.startsWith(`${area}/`) ? '' : `<h2>${area}</h2>`;
    const drawn = image(name, pictureTable[name]!, url(name));
    return `${title}<figure>${drawn}${drawn}<figcaption>${file.join('/')}</figcaption></figure>`;
  })
  .join('\n')}`;
