/*
 * Checks which scanned texts are decoded as UTF-8 and which stay unchanged.
 */
import { expect, test } from 'vitest';
import { fromBytes } from './fromBytes';

test.each([
  ['BR-2023-101', 'BR-2023-101'],
  ['æ¨¡å\u0085·', '模具'],
  ['模具', '模具'],
  ['café', 'café'], // no UTF-8
])('reads %s as %s', (scanned, text) => expect(fromBytes(scanned)).toBe(text));
