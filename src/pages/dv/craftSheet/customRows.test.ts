/*
 * Checks what customRows makes of the same two plant fields: new rows where the sheet has none,
 * and kept rows that only gain the required mark.
 */
import { expect, test } from 'vitest';
import { NodeEntity } from '@/entity/craftSheet/SheetCells';
import { CustomEntity } from '@/entity/CustomEntity';
import { customRows } from './customRows';

const fields = CustomEntity.list.read([
  { name: '干燥温度', type: '2', isRequired: 1 },
  { name: '烘料方式', type: '3', values: [{ value: '热风' }] },
]);

test('a sheet gets the rows that the plant wants', () => {
  expect(customRows(fields, [])).toMatchObject([
    { title: '干燥温度', type: '0', bigType: 'Custom', value: null, isRequired: true, options: null },
    { title: '烘料方式', type: '1', options: [{ title: '热风', value: '热风' }] },
  ]);
});

test('a sheet that has rows keeps them, and learns which must be filled in', () => {
  // Both rows bear the first field's title, but its type '2' means row type '0', so only the first
  // row matches it.
  const rows = NodeEntity.list.read([
    { title: '干燥温度', type: '0', value: '85' },
    { title: '干燥温度', type: '2', value: '旧' },
  ]);
  expect(customRows(fields, rows)).toMatchObject([{ value: '85', isRequired: true }, { value: '旧' }]);
  expect(customRows(fields, rows)![1]!.isRequired).toBeFalsy();
  expect(customRows([], rows)).toBeNull();
});
