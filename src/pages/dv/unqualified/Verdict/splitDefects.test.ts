/*
 * Checks splitDefects on a line of 3 good and 2 bad pieces: a count above five is cut to five, the
 * other side gets the rest, and an empty entry leaves null beside the full five.
 */
import { expect, test } from 'vitest';
import { ConclusionsDetailEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { splitDefects } from './splitDefects';

test.each<['standNum' | 'defectiveNum', string, number | null, number | null]>([
  ['defectiveNum', '7', 0, 5],
  ['defectiveNum', '1', 4, 1],
  ['defectiveNum', '', 5, null],
  ['standNum', '', null, 5],
])('of five pieces, %s "%s" leaves %s good and %s bad', (which, typed, standNum, defectiveNum) => {
  const json = { unqualifiedDefectiveDetailModels: [{ standNum: 3, defectiveNum: 2 }] };
  const line = ConclusionsDetailEntity.read(json).unqualifiedDefectiveDetailModels![0]!;
  splitDefects(line, which, typed);
  expect(line).toMatchObject({ standNum, defectiveNum, recordFlag: '1' });
});
