/*
 * Checks the conversion between kilograms and pieces in both directions, through the grams of one
 * piece.
 */
import { expect, test } from 'vitest';
import { piecesIn, weightOf } from './weighing';

// 0.0125 kg at 5 g is 2.5 pieces, hence 3.
test.each([
  ['1.5', '12.5', '120'],
  ['0.0125', '5', '3'],
  ['1', '0', undefined],
  ['1', null, undefined],
])('%s kg of %s g each are %s pieces', (kilograms, grams, pieces) => expect(piecesIn(kilograms, grams)).toBe(pieces));

test.each([
  ['7', '12.5', '0.0875'],
  ['3', '25', '0.0750'],
  ['3', '', undefined],
])('%s pieces of %s g weigh %s kg', (pieces, grams, kilograms) => expect(weightOf(pieces, grams)).toBe(kilograms));
