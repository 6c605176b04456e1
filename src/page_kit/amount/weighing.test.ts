/*
 * Pins the conversion between kilograms and pieces, its rounding, and the undefined result when a
 * piece has no weight.
 */
import { expect, test } from 'vitest';
import { fitsInto, piecesIn, weightOf } from './weighing';

// 0.0125 kg at 5 g is 2.5 pieces, and a half goes up to 3.
test.each([
  ['1.5', '12.5', '120'],
  ['0.0125', '5', '3'],
  ['0.3', '0.0007', '428571'],
  ['1', '0', undefined],
  ['1', null, undefined],
])('%s kg of %s g each are %s pieces', (kilograms, grams, pieces) => expect(piecesIn(kilograms, grams)).toBe(pieces));

test.each([
  ['7', '12.5', '0.0875'],
  ['3', '25', '0.0750'],
  ['3', '0.05', '0.0002'],
  ['120000', '12.5', '1500.0000'],
  ['3', '', undefined],
])('%s pieces of %s g weigh %s kg', (pieces, grams, kilograms) => expect(weightOf(pieces, grams)).toBe(kilograms));

// As binary fractions, 0.1 and 0.2 would exceed 0.3.
test('parts that add up to the whole fit into it', () => {
  expect(fitsInto('0.3', ['0.1', '0.2'])).toBe(true);
  expect(fitsInto('0.3', ['0.1', '0.2001'])).toBe(false);
});
