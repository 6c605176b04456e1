import { readFile } from './readFile';

// Chromium remembers a script that could not be had for as long as the document lives, and with it every page that shares the script. So no
// `import()` goes to the network: all its files are fetched first, as often as that takes, and it then finds them in the browser's cache.

/** The scripts that run and the styles that apply, by address. The head of the page has asked for the first ones (build/head.ts). */
const inUse = new Set([...document.querySelectorAll('link')].map(({ href }) => href));
const isMissing = (url: string) => !inUse.has(url) && !/\/start-[^/]*$/.test(url);

/** Another page may have brought it meanwhile. */
function use(url: string, element: HTMLElement) {
  if (!isMissing(url)) return;
  inUse.add(url);
  document.head.append(element);
}

/** Has the browser compile it at once: `import()` alone would take the scripts one after the other, as they name each other. */
const compile = (url: string) => use(url, Object.assign(document.createElement('link'), { rel: 'modulepreload', href: url }));
const apply = (url: string, text: string) => use(url, Object.assign(document.createElement('style'), { textContent: text }));

let isAhead = false;
/** What has been fetched ahead lies in the browser's cache. */
const cached = new Set<string>();

/** What the build makes of every `import()`: `files` are all that it needs, relative to the script that it stands in. */
export async function __vitePreload<File>(run: () => Promise<File>, files: string[], from: string): Promise<File | undefined> {
  const urls = files.map((file) => new URL(file, from).href).filter(isMissing);
  if (isAhead) {
    for (const url of urls) {
      if (!cached.has(url)) await readFile(url, 'low');
      cached.add(url);
    }
    return undefined;
  }
  const isStyle = (url: string) => url.endsWith('.css');
  const texts = await Promise.all(
    urls.map(async (url) => {
      const text = await readFile(url);
      if (!isStyle(url)) compile(url);
      return text;
    }),
  );
  const file = await run();
  // All styles at once, with what they are for: after each the browser goes through all elements anew.
  urls.forEach((url, i) => isStyle(url) && apply(url, texts[i]!));
  return file;
}
/** The same for an `import()` whose file is used in one place only. */
export const __vitePreloadThunk = async (...args: Parameters<typeof __vitePreload<() => unknown>>) =>
  (await __vitePreload(...args))?.();

/**
 * Fetches the files that `open` imports, one after the other and without compiling them: they take up no memory until somebody needs them. A
 * development build runs them.
 */
export async function fetchAhead(open: () => Promise<unknown>) {
  isAhead = true;
  const fetched = open();
  isAhead = false;
  await fetched.catch(() => {}); // who needs them asks again
}
