import type { Plugin } from 'vite';

/** Loads the styles and scripts that a page needs beside its own script, all at once. */
const loader = `
const loaded = {};
const start = (href) => new Promise((done, fail) => {
  const link = document.createElement('link');
  const isStyle = href.endsWith('.css');
  link.rel = isStyle ? 'stylesheet' : onlyFetch || 'modulepreload';
  link.href = href;
  link.onload = done;
  link.onerror = () => {
    link.remove();
    delete loaded[href];
    fail(new Error(href));
  };
  document.head.append(link);
  if (!isStyle) done();
});
const load = (href) => {
  loaded[href] ??= start(href);
  return loaded[href];
};
const lacks = (file) => !/start-[^/]*css$/.test(file); // the first screen's styles lie in the page itself
let onlyFetch;
export const fetchFiles = (open, how = 'modulepreload') => {
  onlyFetch = how;
  open().catch(() => {});
  onlyFetch = '';
};
export const __vitePreload = (run, files = [], from) =>
  Promise.all(files.filter(lacks).map((file) => load(new URL(file, from).href))).then(onlyFetch ? undefined : run);
export const __vitePreloadThunk = (...args) => __vitePreload(...args).then((thunk) => thunk?.());
`;

/** Takes the place of Vite's own loader, which weighs a fifth of all that the first screen has beside Preact's code. */
export const pageLoader = (): Plugin => ({
  name: 'page-loader',
  enforce: 'pre',
  resolveId: (id) => (id === 'page-loader' ? '\0vite/preload-helper.js' : undefined),
  load: (id) => (id === '\0vite/preload-helper.js' ? loader : undefined),
});
