/*
 * Checks that the product of two decimals comes out exact: 100 * 1.1 is 110.00000000000001 in
 * floating point, and rounding makes it 110.
 */
import { expect, test } from 'vitest';
import { neededOf } from './piecesRow';

test.each([
  [100, '1.1', 110],
  ['0.5', '3', 1.5],
])('%s products with %s each need %s', (products, each, needed) => expect(neededOf(products, each)).toBe(needed));
