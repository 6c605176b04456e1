/*
 * Checks how the counts of a sample follow from one another as they are typed, and in which shape
 * they are sent.
 */
import { expect, it } from 'vitest';
import type { ConclusionResult } from '@/entity/check/CheckItemEntity';
import { resultsToSend, setAll, setCount } from './samples';

const sampleOf = (...counts: string[]): ConclusionResult[] =>
  counts.map((conclusionResult, n) => ({ conclusionId: String(n), conclusionName: `#${n}`, conclusionResult }));
const countsOf = (counts: ConclusionResult[]) => counts.map(({ conclusionResult }) => conclusionResult).join();

it('fills in the last count of a sample, and takes it back when the others reach its size', () => {
  let counts = setCount(sampleOf('', '', ''), 0, '3', 10);
  expect(countsOf(counts)).toBe('3,,');
  // 3 and 5 are typed and one count is still empty, so it takes 10 - 8 = 2 and is marked as filled
  // in.
  counts = setCount(counts, 1, '5', 10);
  expect(countsOf(counts)).toBe('3,5,2');
  counts = setCount(counts, 0, '4', 10);
  expect(countsOf(counts)).toBe('4,5,2');
  // 6 + 5 = 11 is no less than 10, so the count that was filled in drops to 0.
  counts = setCount(counts, 0, '6', 10);
  expect(countsOf(counts)).toBe('6,5,0');
  expect(countsOf(setAll(counts, 2, '10'))).toBe('0,0,10');
});

it('sends what was found with its counts, and their sum', () => {
  // The empty count adds 0 to the sum but stays in the list; 5.5 is cut to 5.
  expect(resultsToSend(sampleOf('2', '', '3.5'), 'what', 'count')).toEqual({
    totalNum: '5',
    conclusionJson: '[{"what":"0","count":"2"},{"what":"1","count":""},{"what":"2","count":"3.5"}]',
  });
});
