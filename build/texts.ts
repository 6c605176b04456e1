import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { en } from '../src/resources/l10n/en.ts';
import { ko } from '../src/resources/l10n/ko.ts';
import { ru } from '../src/resources/l10n/ru.ts';
import { vi } from '../src/resources/l10n/vi.ts';
import { zh } from '../src/resources/l10n/zh.ts';
import { files as nextFiles } from './nextFiles.ts';

const tables: Record<string, Partial<typeof zh>> = { zh, en, vi, ko, ru };
const src = resolve(import.meta.dirname, '../src');

const imports = [/^(?:import|export)\b(?! type\b)[^;']*'([^']+)';$/gm, /\blater\b[^;]*?\bimport\('([^']+)'\)/g];

/** A file and what it imports, also what joins its screen a moment later, and what these import. */
function sourcesOf(file: string, found = new Map<string, string>()) {
  const source = readFileSync(file, 'utf8');
  found.set(file, source);
  for (const [, from = ''] of imports.flatMap((pattern) => [...source.matchAll(pattern)])) {
    const path = from.startsWith('@/') ? resolve(src, from.slice(2)) : resolve(dirname(file), from);
    const next = [`${path}.ts`, `${path}.tsx`].find(existsSync);
    if (next && !found.has(next)) sourcesOf(next, found);
  }
  return found;
}

/** How the first screen names its texts: `S.loaded.search`, or `const { search } = S.loaded`. */
const named = [/\bS\.loaded\.(\w+)/g, /\{([\w\s,]+)\} = S\.loaded\b/g];
const table = /\bS\.loaded\b/;
/** These only hand the whole table on. */
const carriers = /\/(?:S|laterTexts|language)\.ts$/;

/** The keys of all texts that these sources show. One that is named in another way would not be found, and be missing on the screen. */
export function keysOf(sources: Map<string, string>) {
  const keys = new Set<string>();
  for (const [file, source] of sources) {
    for (const [, found] of named.flatMap((pattern) => [...source.matchAll(pattern)])) {
      for (const key of found!.match(/\w+/g)!) keys.add(key);
    }
    const rest = named.reduce((text, pattern) => text.replace(pattern, ''), source);
    if (table.test(rest) && !carriers.test(file))
      throw new Error(
        `${file} belongs to the first screen: name each of its texts, as in S.loaded.search or { search } = S.loaded.`,
      );
  }
  return keys;
}

const scriptsIn = (folder: string) =>
  readdirSync(resolve(src, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\bl10n\W\w+)\.tsx?$/.test(file))
    .map((file) => resolve(src, folder, file));
const wordsOf = (sources: string[]) => new Set(sources.flatMap((source) => source.match(/\w+/g) ?? []));

/** All words of the sources. A text whose key is none of them shows nowhere, and stays out of the build. */
function wordsOfAll() {
  const files = scriptsIn('');
  const sources = files.map((file) => readFileSync(file, 'utf8'));
  const joined = sources.findIndex((source) => /\bloaded\[`/.test(source));
  if (joined >= 0) throw new Error(`${files[joined]} joins the key of a text from parts: write it out whole.`);
  return wordsOf(sources);
}

type Part = 'start' | 'next' | 'rest';

function entriesOf(part: Part, language: string) {
  const start = keysOf(sourcesOf(resolve(src, 'main.tsx')));
  const sources = new Map<string, string>();
  for (const file of Object.values(nextFiles).flat()) sourcesOf(resolve(src, file), sources);
  // A dialog or a sheet of the kit may open before the rest has come.
  for (const file of scriptsIn('ui_kit').filter((name) => !/\.(demo|test)\./.test(name)))
    sources.set(file, readFileSync(file, 'utf8'));
  const next = wordsOf([...sources.values()]);
  const partOf = (key: string): Part => (start.has(key) ? 'start' : next.has(key) ? 'next' : 'rest');
  return Object.entries({ ...zh, ...tables[language] }).filter(([key]) => partOf(key) === part);
}

/** A text with places for values stands in JSON as `共{0}条`. */
const asJson = (text: unknown) => (typeof text === 'function' ? text('{0}', '{1}', '{2}') : text);

/** Runs in the app. A script would stay in memory as long as its texts do, and with Chinese in it weighs twice as much. */
const reader = (folder: string) => `
import { readFile } from '/src/core_kit/http/readFile.ts';
const withPlaces = (text) =>
  text.includes('{0}') ? (...values) => text.replace(/{(.)}/g, (_, place) => values[place]) : text;
export const readTexts = async (part, language) => {
  const file = '${folder}/' + part + '/' + language + '.json';
  const texts = JSON.parse(await readFile(new URL(file, import.meta.url).href));
  for (const key in texts) texts[key] = withPlaces(texts[key]);
  return texts;
};`;

/**
 * Makes the modules `texts:start/<language>`, with the texts that the first screen shows, `texts:next/<language>`, with those of what is got
 * ready after it, and `texts:rest/<language>`, with all others. A text that a language lacks is the Chinese one. `texts:later` reads the
 * last two, in a build from files of JSON.
 */
export const texts = (): Plugin => {
  let isBuild = false;
  return {
    name: 'texts',
    configResolved: ({ command }) => void (isBuild = command === 'build'),
    resolveId: (id) => (id.startsWith('texts:') ? `\0${id}` : undefined),
    load(id) {
      if (id === '\0texts:later') {
        const names = Object.keys(tables).flatMap((language) => [`next/${language}`, `rest/${language}`]);
        if (!isBuild) {
          const files = names.map((name) => `'${name}': () => import('texts:${name}')`);
          return `const files = {${files}}; export const readTexts = async (...name) => (await files[name.join('/')]()).default;`;
        }
        const words = wordsOfAll();
        const contents = names.map((name) => {
          const [part, language] = name.split('/') as [Part, string];
          const shown = entriesOf(part, language).filter(([key]) => words.has(key));
          return JSON.stringify(Object.fromEntries(shown.map(([key, text]) => [key, asJson(text)])));
        });
        const folder = `texts-${createHash('md5').update(contents.join()).digest('hex').slice(0, 7)}`;
        names.forEach((name, i) =>
          this.emitFile({ type: 'asset', fileName: `assets/${folder}/${name}.json`, source: contents[i]! }),
        );
        return reader(folder);
      }
      const [, part, language = ''] = /^\0texts:(start|next|rest)\/(\w+)$/.exec(id) ?? [];
      if (!part) return;
      const lines = entriesOf(part as Part, language).map(
        ([key, text]) => `${key}: ${typeof text === 'function' ? text : JSON.stringify(text)}`,
      );
      return `export default {${lines.join(',\n')}}`;
    },
  };
};
