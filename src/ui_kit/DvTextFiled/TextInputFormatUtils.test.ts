/*
 * Runs the formatters of TextInputFormatUtils on typed text and compares what they return. The
 * table calls them without a caret, which counts as typing at the end; the last test passes one,
 * because leading zeros go or stay by where it stands.
 */
import { expect, test } from 'vitest';
import { decimal, integer, maxInter, TextInputFormatUtils } from './TextInputFormatUtils';

const { phone, numbers } = TextInputFormatUtils;

// The limits cut and do not round: `decimal(3, 2)` takes 123 from 12345.678, since after three
// digits its pattern allows a point but finds a 4.
test.each([
  ['a telephone number', phone, '+86 (138) 0013-8000 ext.7', '+86 138 0013-8000 .7'],
  ['a telephone number in wide digits', phone, '＋８６ 138', '+86 138'],
  ['digits', numbers, '1.5 kg\n20', '1520'],
  ['a number with its unit', decimal(), '20 m²', '20'],
  ['a number', decimal(3, 2), '12345.678', '123'],
  ['a number that begins with a point', decimal(), '.5', '0.5'],
  ['a number that begins with zeros', decimal(), '08.5', '8.5'],
  ['a comma for a point', decimal(), '1,5', '1.5'],
  ['what a Chinese keyboard writes', decimal(), '１２。５', '12.5'],
  ['a number as Germans write it', decimal(), '1.250.000,5', '1250000.5'],
  ['a second point', decimal(), '1.250.', '1.250'],
  ['a sign where there may be none', decimal(), '-1.5', '1.5'],
  ['a sign', decimal(9, 1, { signed: true }), '-12.35-', '-12.3'],
  ['a whole number', integer(3), '12.345', '123'],
  ['a whole number with a point', integer(), '4.0', '4'],
  ['too much', maxInter(() => 20), '21', '20'],
  ['too little', maxInter(20, 5), '3', '5'],
  ['nothing yet', maxInter(20, 5), '', ''],
] as const)('%s', (_, format, typed, taken) => {
  expect(format(typed)).toBe(taken);
});

test('a number that has lost its first digit waits for another one', () => {
  // `slice(1)` with caret 0 is what remains when the first digit is deleted.
  expect(['1050', '9.5'].map((text) => decimal()(text.slice(1), 0))).toEqual(['050', '0.5']);
  expect(maxInter(2000)('050', 0)).toBe('050');
  // Here the caret stands behind the zero, 2 > 1, so the zero goes.
  expect(decimal()('08.5', 2)).toBe('8.5');
});
