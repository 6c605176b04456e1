/*
 * Checks how totals are shared, also when they exceed what is left.
 */
import { expect, test } from 'vitest';
import { share } from './share';

test.each([
  [100, [30, 50, 40], [30, 50, 20]],
  [200, [30, 50, 40], [30, 50, 120]],
  [50, [-5, 30], [0, 50]],
  [0, [30, 50], [0, 0]],
])('%i pieces among %j', (total, left, shares) => expect(share(total, left)).toEqual(shares));
