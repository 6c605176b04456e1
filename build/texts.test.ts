/*
 * Checks how the `texts:` modules split the table of each language into `start`, `next` and
 * `rest`, with the Chinese table as the measure. The three parts must together give exactly its
 * keys, and a text that a language lacks falls back to it. `keysOf` is also fed made-up sources,
 * since what it finds decides what goes into `start`.
 */
import { expect, test } from 'vitest';
import { ko } from '../src/resources/l10n/ko';
import { vi } from '../src/resources/l10n/vi';
import { zh, type Texts } from '../src/resources/l10n/zh';
import { keysOf } from './texts';

type Table = { default: Partial<Texts> };
const tables: [string, ...Promise<Table>[]][] = [
  ['zh', import('texts:start/zh'), import('texts:next/zh'), import('texts:rest/zh')],
  ['en', import('texts:start/en'), import('texts:next/en'), import('texts:rest/en')],
  ['vi', import('texts:start/vi'), import('texts:next/vi'), import('texts:rest/vi')],
  ['ko', import('texts:start/ko'), import('texts:next/ko'), import('texts:rest/ko')],
  ['ru', import('texts:start/ru'), import('texts:next/ru'), import('texts:rest/ru')],
];
/**
 * Gives the number of places plus one: `a %s b` falls into two pieces, a text without places is
 * one. That is enough for comparing two texts.
 */
const slots = (text: unknown) => String(text).split('%s').length;

test.each(tables)('%s has every text once, with the places for its values', async (_, ...files) => {
  const parts = (await Promise.all(files)).map((file) => file.default);
  const all: Partial<Texts> = Object.assign({}, ...parts);
  // The keys are taken from the parts before they are merged: one that stands in two parts appears
  // twice here and fails, which `all` would hide.
  expect(parts.flatMap(Object.keys).sort()).toEqual(Object.keys(zh).sort());
  for (const [key, text] of Object.entries(zh)) {
    const other = all[key as keyof Texts];
    expect(typeof other, key).toBe(typeof text);
    if (typeof text === 'string') expect(slots(other), key).toBe(slots(text));
    // The built app knows by the first place that a text has places at all.
    else expect((other as typeof text)('{0}', '{1}', '{2}'), key).toContain('{0}');
  }
});

test.each([vi, ko])('a question that gets its mark from the app has none of its own', (table) => {
  for (const key of ['if_continue_swap', 'if_continue_transfer_order', 'if_cut_order_production'] as const)
    expect(table[key]).not.toContain('?');
});

test('a text that a language lacks is the Chinese one', async () => {
  expect((await import('texts:rest/ru')).default.move_to!('A')).toBe('移动至A');
});

test('the first screen’s texts come first, and few of them', async () => {
  const { default: start } = await import('texts:start/zh');
  expect(start).toMatchObject({ work_label: '工作', search: '搜索' });
  expect(Object.keys(start).length).toBeLessThan(80);
});

test('a file of the first screen that hides which texts it shows is refused', () => {
  const keys = (source: string) => [...keysOf(new Map([['Page.tsx', source]]))];
  // The dotted form is searched first, so `idle_label` leads although it stands last in the
  // source.
  expect(keys('const { search, all } = S.loaded; S.loaded.idle_label;')).toEqual(['idle_label', 'search', 'all']);
  // Once both known forms are cut out, an `S.loaded` is left over here, and that throws with the
  // file's name.
  expect(() => keys('const texts = S.loaded;')).toThrow('Page.tsx');
  expect(() => keys('S.loaded[name]')).toThrow('Page.tsx');
});
