/*
 * Checks grouping and order at once: digits, then letters, then `#`, which also takes null, the
 * underscore and the accented É; equal readings keep their input order.
 */
import { expect, test } from 'vitest';
import { sectionsByName } from './sectionsByName';

test('puts names under the letter that they are read with', () => {
  const names = ['张三', 'Apple', '李四', '3号机', '_x', null, '赵六', 'apple', '张三丰', 'Élan'];
  const sections = sectionsByName(names, (name) => name);
  expect(sections.map(({ title, rows }) => [title, ...rows])).toEqual([
    ['3', '3号机'],
    ['A', 'Apple', 'apple'],
    ['L', '李四'],
    ['Z', '张三', '张三丰', '赵六'],
    ['#', null, '_x', 'Élan'],
  ]);
});
