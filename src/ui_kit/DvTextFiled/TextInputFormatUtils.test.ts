import { expect, test } from 'vitest';
import { TextInputFormatUtils } from './TextInputFormatUtils';

test.each([
  ['phone', '+86 (138) 0013-8000 ext.7', '+86 138 0013-8000 .7'],
  ['numbers', '1.5 kg\n20', '1520'],
] as const)('%s', (format, typed, taken) => {
  expect(TextInputFormatUtils[format](typed)).toBe(taken);
});
