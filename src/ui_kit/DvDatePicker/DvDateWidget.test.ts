/*
 * Checks which date the wheels start at for a value and a lower bound, and how much of a date is
 * written for each unit.
 */
import { expect, test } from 'vitest';
import { toSecond } from '@/core_kit/dates';
import { S } from '@/resources/S';
import { dateText, dateWithin, type DateWheels } from './DvDateWidget';

// The columns are cut from these texts at each call, so they must be set before the tests run. The
// commas part the first into three wheels.
Object.assign(S.loaded, {
  date_format_ymd_2: 'yyyy年,MM月,dd日',
  hh: 'HH时',
  mm_points: 'mm分',
  ss_seconds: 'ss秒',
});

const minDateTime = new Date('2024-03-15T08:30:20');

test.each<[string, DateWheels['unit'], string]>([
  ['2023-12-31 07:10:05', 'day', '2024-12-31 00:00:00'], // a day stays as near as it can to what was meant
  ['2023-12-31 07:10:05', 'minute', '2024-03-15 08:30:00'], // a moment is the first one that is possible
  ['2024-04-02 07:10:05', 'month', '2024-04-01 00:00:00'],
  ['2024-04-02 07:10:05', 'second', '2024-04-02 07:10:05'],
])('%s, to the %s, starts at %s', (value, unit, expected) => {
  expect(toSecond(dateWithin(new Date(value), { unit, minDateTime }))).toBe(expected);
});

// The text is cut to 1 + 3 × the number of wheels: 4 characters for a year, 10 for a day, 19 for a
// second.
test('writes as much of a date as the wheels turn', () => {
  const units = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const;
  expect(units.map((unit) => dateText(minDateTime, { unit }))).toEqual([
    '2024',
    '2024-03',
    '2024-03-15',
    '2024-03-15 08',
    '2024-03-15 08:30',
    '2024-03-15 08:30:20',
  ]);
});
