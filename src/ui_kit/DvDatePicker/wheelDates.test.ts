/*
 * Checks which first and last value a wheel offers, given what the wheels before it show, and
 * where a date outside the bounds comes to rest.
 */
import { expect, test } from 'vitest';
import { intoRange, rangeOf, type WheelDate } from './wheelDates';

/**
 * Months count from 1 here, as on the wheels, not from 0 as in `Date`.
 */
const read = (date: string) => date.split('-').map(Number) as WheelDate;
const min = read('2024-3-15');
const max = read('2026-2-10');

test.each([
  ['in the first year', '2024-5-1', [3, 12], [1, 31]],
  ['in the first month', '2024-3-20', [3, 12], [15, 31]],
  ['between', '2025-3-20', [1, 12], [1, 31]],
  ['in the last month', '2026-2-1', [1, 2], [1, 10]],
  ['in a month of 30 days', '2025-4-1', [1, 12], [1, 30]],
])('offers %s only the months and days that are valid', (_, date, months, days) => {
  expect(rangeOf(1, read(date), min, max)).toEqual(months);
  expect(rangeOf(2, read(date), min, max)).toEqual(days);
});

// The year moves first and the later wheels follow from it: 2023-12-31 becomes 2024, where
// December 31 is valid, so it does not fall back to `min`.
test.each([
  ['2025-2-31', '2025-2-28'],
  ['2023-12-31', '2024-12-31'],
  ['2024-1-2', '2024-3-15'],
  ['2027-1-31', '2026-1-31'],
  ['2026-3-5', '2026-2-5'],
])('turns the wheels from %s to %s', (from, to) => {
  expect(intoRange(read(from), min, max)).toEqual(read(to));
});

test('offers hours and minutes only up to the last moment', () => {
  // Five wheels against the three of `min`, whose absent hour is not read, as no date here is on
  // its day.
  const last = [2026, 2, 10, 14, 35];
  expect([3, 4].map((wheel) => rangeOf(wheel, [2026, 2, 10, 14, 0], min, last))).toEqual([
    [0, 14],
    [0, 35],
  ]);
  expect([3, 4].map((wheel) => rangeOf(wheel, [2026, 2, 9, 14, 0], min, last))).toEqual([
    [0, 23],
    [0, 59],
  ]);
  expect(intoRange([2026, 2, 10, 18, 50], min, last)).toEqual(last);
});

test('knows leap years', () => {
  const wide = [read('1900-1-1'), read('2100-12-31')] as const;
  const february = (year: number) => rangeOf(2, [year, 2, 1], ...wide)[1];
  expect([1900, 2000, 2023, 2024].map(february)).toEqual([28, 29, 28, 29]);
});
