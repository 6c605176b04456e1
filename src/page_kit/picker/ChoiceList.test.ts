/*
 * Checks how a choice list keeps, orders, finds and ticks its rows, with a stub for the page and
 * no server. Each test builds a list, offers it rows as an answer would, and then reads the ticks
 * or the drawn sections as strings of names. The two are read apart because either can hold
 * something that the other lacks.
 */
import { expect, test, vi } from 'vitest';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { type Choosable, ChoiceList } from './ChoiceList';

/**
 * Each call makes new objects, so what is chosen and what is offered can match by id alone.
 */
const things = (...names: string[]): Choosable[] => names.map((name) => ({ id: `id of ${name}`, name }));
const namesOf = (rows: readonly Choosable[]) => rows.map(({ name }) => name).join(' ');
const listOf = (options: ChoiceList<Choosable>['options']) =>
  new ChoiceList<Choosable>({ update: vi.fn() } as unknown as DvPageController, options);
const drawn = ({ sections }: ChoiceList<Choosable>) => sections.map(({ title, rows }) => `${title}:${namesOf(rows)}`);

test.each([
  // A whole list: what it lacks is gone from the server.
  ['forget', '李娜', [':张伟 李娜']],
  // One group of several.
  ['keep', '周静 李娜', [':张伟 李娜']],
  // A filter leaves her out.
  ['show', '周静 李娜', [':周静', ':张伟 李娜']],
] as const)('%ss what is chosen and not offered', (missing, chosen, sections) => {
  // With `keep`, 周静 stays ticked although no section shows her.
  const list = listOf({ chosen: things('周静', '李娜') });
  list.offer(things('张伟', '李娜'), missing);
  expect(namesOf(list.ticks.chosen)).toBe(chosen);
  expect(drawn(list)).toEqual(sections);
});

test('puts what is related first, the rest under its letters, and what is found into one list', () => {
  const list = listOf({ hasIndex: true, isRelated: ({ name }) => name === '张伟', ignored: things('李娜') });
  list.offer(things('周静', '李娜', '张伟', '安平', '周安'));
  expect(drawn(list)).toEqual(['*:张伟', 'A:安平', 'Z:周安 周静']);
  list.search(' 安 ');
  expect(drawn(list)).toEqual([':安平 周安']);
  list.search('');
  expect(drawn(list)).toHaveLength(3);
});

test('chooses all rows, also those that a search hides, and gives them up again', () => {
  const list = listOf({ chosen: things('老王') });
  list.offer(things('张伟', '李娜'), 'keep');
  list.search('张');
  // `rows` ignores the search: only 张伟 is shown, yet 李娜 is ticked too.
  list.ticks.toggleAll(list.rows);
  expect(namesOf(list.ticks.chosen)).toBe('老王 张伟 李娜');
  expect(list.areAllChosen).toBe(true);
  list.ticks.toggleAll(list.rows);
  expect(namesOf(list.ticks.chosen)).toBe('老王');
});

test('takes things without an id for different ones', () => {
  const list = listOf({});
  // Were null the key, both areas would count as one; the object itself stands in for the id.
  const areas = ['美国', '加拿大'].map((name) => ({ id: null, name }));
  list.offer(areas);
  list.ticks.toggle(areas[0]!);
  expect(namesOf(list.ticks.chosen)).toBe('美国');
});
