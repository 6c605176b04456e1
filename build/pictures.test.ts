/*
 * Checks the pictures in two ways: each entry of the table as the URL that `pictureUrl` makes of
 * it, and small apps sent through a real Vite build with the `pictures` plugin. `built` joins all
 * output into one string, so that scripts and styles are searched alike. A name that the table
 * lacks must make the build itself fail.
 */
import { build, type Rollup } from 'vite';
import { expect, test } from 'vitest';
import { pictureTable } from '../src/resources/images/table';
import { pictures, pictureUrl } from './pictures';

test('every picture is a small image that fits into a quoted CSS url', () => {
  for (const name of Object.keys(pictureTable)) {
    const url = pictureUrl(name);
    // A bare `#` would begin the URL's fragment, and a double quote would end the CSS string
    // around it.
    expect(url, name).toMatch(/^data:image\/svg\+xml,<svg [^"#]+<\/svg>$/);
    expect(url, name).toMatch(/ viewBox='0 0 [\d.]+ [\d.]+'/);
    // An SVG used as an image takes no colour from the page, so `currentColor` would not follow
    // the text beside it.
    expect(url, name).not.toMatch(/NaN|undefined|currentColor/);
    expect(url.length, name).toBeLessThan(2500);
  }
});

/** Builds an app of these files and returns all that comes out. */
async function built(files: Record<string, string>): Promise<string> {
  // Serves the files from memory, so that none of them has to exist on disk.
  const given = {
    name: 'given',
    resolveId: (id: string) => (id in files ? id : null),
    load: (id: string) => files[id] ?? null,
  };
  const { output } = (await build({
    configFile: false,
    logLevel: 'silent',
    plugins: [given, pictures()],
    build: { write: false, rolldownOptions: { input: '/start.js' } },
  })) as Rollup.RollupOutput;
  return output.map((file) => String('code' in file ? file.code : file.source)).join('\n');
}

test('a page and its styles hold the pictures that they name, and no others', async () => {
  const output = await built({
    '/start.js': `import scan from 'assets/images/common/scanWhite.svg'; import '/page.css'; console.log(scan)`,
    '/page.css': `a { background: url('assets/images/home/divider.svg') }`,
  });
  expect(output).toContain(pictureUrl('common/scanWhite.svg'));
  expect(output).toContain(`url("${pictureUrl('home/divider.svg')}")`);
  // One for each name: a third would mean that a picture came along unasked.
  expect(output.match(/<svg/g)).toHaveLength(2);
});

test.each([
  ['a page', { '/start.js': `import 'assets/images/common/lost.png'` }],
  ['a style sheet', { '/start.js': `import '/page.css'`, '/page.css': `a { background: url(assets/images/common/lost.png) }` }],
])('a picture that %s names and no table has fails the build and says where to add it', async (_, files) => {
  await expect(built(files)).rejects.toThrow("Add 'common/lost.png' to one of the tables in src/resources/images");
});
