import { existsSync, readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { en } from '../src/resources/l10n/en.ts';
import { ko } from '../src/resources/l10n/ko.ts';
import { ru } from '../src/resources/l10n/ru.ts';
import { vi } from '../src/resources/l10n/vi.ts';
import { zh } from '../src/resources/l10n/zh.ts';

const tables: Record<string, Partial<typeof zh>> = { zh, en, vi, ko, ru };
const src = resolve(import.meta.dirname, '../src');

const imports = [/^(?:import|export)\b(?! type\b)[^;']*'([^']+)';$/gm, /\blater\b[^;]*?\bimport\('([^']+)'\)/g];

/** The sources of the first screen: what a file imports, also what joins the screen a moment later, and what these import. */
function startSources(file: string, found = new Map<string, string>()) {
  const source = readFileSync(file, 'utf8');
  found.set(file, source);
  for (const [, from = ''] of imports.flatMap((pattern) => [...source.matchAll(pattern)])) {
    const path = from.startsWith('@/') ? resolve(src, from.slice(2)) : resolve(dirname(file), from);
    const next = [`${path}.ts`, `${path}.tsx`].find(existsSync);
    if (next && !found.has(next)) startSources(next, found);
  }
  return found;
}

/** How the first screen names its texts: `S.loaded.search`, or `const { search } = S.loaded`. */
const named = [/\b(?:S\.loaded|DvIntl\.currentResource)\.(\w+)/g, /\{([\w\s,]+)\} = (?:S\.loaded|DvIntl\.currentResource)\b/g];
const table = /\b(?:S\.loaded|DvIntl\.currentResource)\b/;
/** These only hand the whole table on. */
const carriers = /\/(?:S|DvIntl|language)\.ts$/;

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

const startKeys = () => keysOf(startSources(resolve(src, 'main.tsx')));

/**
 * Makes the modules `texts:start/<language>`, with the texts that the first screen shows, and `texts:rest/<language>`, with all others.
 * A text that a language lacks is the Chinese one.
 */
export const texts = (): Plugin => ({
  name: 'texts',
  resolveId: (id) => (id.startsWith('texts:') ? `\0${id}` : undefined),
  load(id) {
    const [, part, language = ''] = /^\0texts:(start|rest)\/(\w+)$/.exec(id) ?? [];
    if (!part) return;
    const keys = startKeys();
    const entries = Object.entries({ ...zh, ...tables[language] }).filter(([key]) => keys.has(key) === (part === 'start'));
    const lines = entries.map(([key, text]) => `${key}: ${typeof text === 'function' ? text : JSON.stringify(text)}`);
    return `export default {${lines.join(',\n')}}`;
  },
});
