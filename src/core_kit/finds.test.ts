/*
 * Checks `finds` on searches written differently from the names.
 */
import { expect, test } from 'vitest';
import { finds } from './finds';

// 'a 02' is compared as 'A02', which 'A02-160T' contains.
test.each([
  ['a 02', 'A02-160T'],
  ['Ａ０２', 'a02-160T'],
  ['盖(大', '上盖（大）'],
  [' ', null],
])('a search for %j finds %j', (search, name) => expect(finds(search, [null, name])).toBe(true));
