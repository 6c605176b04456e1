/*
 * Checks that Vietnamese letters count as letters, accents or not.
 */
import { expect, test } from 'vitest';
import { textWidth } from './textWidth';

test('a letter is as wide with its accents as without', () => {
  expect(textWidth('Nắp đỡ', 13)).toBe(textWidth('Nap do', 13));
});
