/*
 * Checks how `Groups` lays heads over records and folds them, and how `Ticks` toggles a whole
 * group.
 */
import { expect, test, vi } from 'vitest';
import { GroupHead, Groups } from './Groups';
import { Ticks } from './Ticks';

// Vitest hoists this above the imports, so the modules under test load with the stub.
vi.mock('@/core_kit/DvToast', () => ({ DvToast: { showNormal: vi.fn() } }));

const page = { update() {} };
/** "a1" is a record of the group a, "1" stands alone. */
const records = (names: string) => names.split(' ').map((name) => ({ name }));
/**
 * The first letter is the group: "a12" gives "a", and "1" gives null.
 */
const groups = () => new Groups<{ name: string }>(page, ({ name }) => /^[a-z]/.exec(name)?.[0] ?? null);
/**
 * Writes a head as its title and number of records, so "a:2" is a head and "a1" a record.
 */
const shown = (lines: object[]) =>
  lines
    .map((line) => (line instanceof GroupHead ? `${line.title}:${line.rows.length}` : (line as { name: string }).name))
    .join(' ');

test('a group grows with the next page, and is folded as a whole', () => {
  const mine = groups();
  expect(shown(mine.linesOf(records('1 a1 a2')))).toBe('1 a:2 a1 a2');
  mine.fold('a');
  // The folded head still counts its three records, since they are added to it before the fold
  // hides them.
  expect(shown(mine.linesOf(records('1 a1 a2 a3 b1 2')))).toBe('1 a:3 b:1 b1 2');
  // The fold was stored together with the empty search text, so under "1" the same group counts as
  // open.
  mine.searchFor('1');
  expect(shown(mine.linesOf(records('a1 b1')))).toBe('a:1 a1 b:1 b1');
  mine.searchFor('');
  expect(shown(mine.linesOf(records('a1 b1')))).toBe('a:1 b:1 b1');
});

test('ticks all of a group, or none if they all were', () => {
  const ticks = new Ticks<{ name: string }>(page, ({ name }) => name);
  const chosen = () => ticks.chosen.map(({ name }) => name).join(' ');
  ticks.toggle({ name: 'a1' });
  // This "a1" is another object than the one ticked before; the name identifies it, so it is not
  // ticked twice.
  ticks.toggleAll(records('a1 a2'));
  expect(chosen()).toBe('a1 a2');
  ticks.toggleAll(records('b1 b2'));
  expect(chosen()).toBe('a1 a2 b1 b2');
  ticks.toggleAll(records('a1 a2'));
  expect(chosen()).toBe('b1 b2');
});
