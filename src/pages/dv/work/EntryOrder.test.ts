/*
 * Checks mergeEntries with short id strings, where unknown ids must vanish and new ones, marked
 * with a plus, must land beside their neighbours.
 */
import { expect, test } from 'vitest';
import { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import { mergeEntries } from './EntryOrder';

const entries = (ids: string, enable: boolean) => Array.from(ids, (appId) => ReportSortEntity.read({ appId, enable }));

// In '43' with '234', 2 has no predecessor, so it goes before 3, the first known id already
// placed.
test.each([
  { kept: '14', known: '124', merged: '1 +2 4' },
  { kept: '41', known: '124', merged: '4 1 +2' },
  { kept: '43', known: '234', merged: '4 +2 3' },
  { kept: '4', known: '234', merged: '+2 +3 4' },
  { kept: '73', known: '123', merged: '+1 +2 3' },
  { kept: '7', known: '12', merged: '+1 +2' },
])('of $kept and the known $known comes $merged', ({ kept, known, merged }) => {
  const result = mergeEntries(entries(kept, false), entries(known, true));
  expect(result.map(({ appId, enable }) => (enable ? `+${appId}` : appId)).join(' ')).toBe(merged);
});
