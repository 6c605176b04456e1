/*
 * Compares one printed label with each row of a table, in both directions, since the answer must
 * not depend on which label comes first.
 */
import { expect, test } from 'vitest';
import { isSameBag } from './isSameBag';

/**
 * The page is text here but a number in some rows: "2" and 2 must count as the same page.
 */
const printed = { materialLabelId: 'L1', page: '2', labelCode: 'CL-1' };

test.each([
  ['the same one, as it was scanned', { materialLabelId: 'L1', page: 2, labelCode: null }, true],
  ['another one of the same print run', { ...printed, page: '1' }, false],
  ['the same page of another run', { ...printed, materialLabelId: 'L2' }, false],
  ['where only the code is known', { page: 2, labelCode: 'CL-1' }, true],
  ['another page where only the code is known', { page: 1, labelCode: 'CL-1' }, false],
  ['its code, scanned alone', { labelCode: 'CL-1' }, true],
  ['one without a code', { labelCode: null }, false],
])('%s', (_, other, isSame) => {
  expect(isSameBag(printed, other)).toBe(isSame);
  expect(isSameBag(other, printed)).toBe(isSame);
});
