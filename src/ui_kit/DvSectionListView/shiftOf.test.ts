/*
 * Checks how far the scroll position must move when records come or go, with lists written as
 * short strings.
 */
import { expect, test } from 'vitest';
import { shiftOf } from './shiftOf';

/**
 * Each word is a section, its first character the title and the others record ids: `Aabc` holds a,
 * b and c under A.
 */
const sections = (text: string) =>
  text.split(' ').map((rows) => ({ title: rows.charAt(0), rows: Array.from(rows.slice(1), (id) => ({ id })) }));

// Titles are 30 high, and rows 50. "d" stands at 210, and shows from 180 on.
test.each([
  ['one has come above it', 'A0abc Bdef', 200, 50],
  ['one has gone, and a section with it', 'Bdef', 200, -180],
  ['one has come below it', 'Aabc Bdxef', 200, 0],
  ['it has gone itself: the next one stays', 'A0abc Bef', 200, 0],
  ['all have gone', 'Axyz', 200, 0],
  ['it is still behind the title', 'Aa0bc Bdef', 60, 50],
])('what the user looks at stays when %s', (_, after, scrolled, shift) => {
  // With `Bdef` alone, d moves from 210 to 30, hence -180.
  expect(shiftOf(sections('Aabc Bdef'), sections(after), 'id', scrolled, { row: 50, title: 30 })).toBe(shift);
});
