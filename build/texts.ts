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

function startKeys() {
  const sources = [...startSources(resolve(src, 'main.tsx')).values()].join('\n');
  const read = sources.matchAll(/\b(?:S\.loaded|DvIntl\.currentResource)\.(\w+)/g);
  const unpacked = sources.matchAll(/\{([\w\s,]+)\} = (?:S\.loaded|DvIntl\.currentResource)\b/g);
  return new Set([...Array.from(read, ([, key]) => key!), ...Array.from(unpacked, ([, keys]) => keys!.match(/\w+/g)!).flat()]);
}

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
