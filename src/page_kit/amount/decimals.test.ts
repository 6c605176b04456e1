/*
 * Pins how decimal texts are added, subtracted, compared and rounded, with empty, missing or
 * unreadable text counting as 0.
 */
import { expect, test } from 'vitest';
import { differenceOf, isShort, sumOf, sumTo } from './decimals';

test.each([
  [['0.1', '0.7'], '0.8'],
  [['1.00005', '2'], '3.0001'],
  [['1.5', '1.5', '', null], '3'],
  [['100', '20'], '120'],
  [['-0.25', '0.05'], '-0.2'],
  [['5.0E-4', ' 1 '], '1.0005'],
  [['a few'], '0'],
  [[], '0'],
])('%j add up to %s', (texts, sum) => expect(sumOf(texts)).toBe(sum));

test.each([
  ['1024.1', '5', '1019.1'],
  ['3', '5', '-2'],
  ['100.0', null, '100'],
  ['', 'a few', '0'],
])('%s without %s is %s', (whole, part, rest) => expect(differenceOf(whole, part)).toBe(rest));

// Values are compared, not texts: 10.0 is not short of 10. An empty or missing side never counts
// as short.
test.each([
  ['9.5', '10', true],
  ['10.0', '10', false],
  ['0', '0.0001', true],
  [null, '10', false],
  ['5', '', false],
])('whether %s is short of %s', (actual, wanted, short) => expect(isShort(actual, wanted)).toBe(short));

// Rounding comes once, after adding: 1.005 twice is 2.01, not 2.02. A negative that rounds to zero
// loses its sign.
test.each([
  [2, ['12.345'], '12.35'],
  [1, ['12.345'], '12.3'],
  [2, ['1.005', '1.005'], '2.01'],
  [2, ['-0.004'], '0.00'],
  [2, [null, 'a few'], '0.00'],
])('to %i places, %j add up to %s', (count, texts, sum) => expect(sumTo(count, texts)).toBe(sum));
