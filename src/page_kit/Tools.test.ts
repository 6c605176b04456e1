/*
 * Checks the rule for passwords, the tolerant search and the keys under which files are kept.
 */
import { expect, test } from 'vitest';
import { Tools } from './Tools';

// Good ones mix letters and digits and have 6 to 16 characters: 5 and 17 fail.
test.each([
  ['abcdef12', true],
  ['A1b2c3', true],
  ['1234567890abcdef', true],
  ['ab123', false],
  ['1234567890abcdefg', false],
  ['abcdefgh', false],
  ['12345678', false],
  ['abc 1234', false],
  ['abc_1234', false],
  ['密码abc123', false],
  ['abcdef12\n', false],
])('a password %j is taken: %s', (text, valid) => expect(Tools.isValidPwd(text)).toBe(valid));

// Case, blanks and full-width forms make no difference, and a `null` among the texts does no harm.
test.each([
  ['a 02', 'A02-160T'],
  ['Ａ０２', 'a02-160T'],
  ['盖(大', '上盖（大）'],
])('a search for %j finds %j', (key, name) => expect(Tools.search(key, [null, name])).toBe(true));

// Only a dot in the last part of the path starts an extension.
test.each([
  ['/storage/DCIM/a.b.jpg', '.jpg'],
  ['/storage/com.camera/photo', '.png'],
  ['blob:http://10.0.0.5:8080/0f8e-77', '.png'],
])('%s is kept as %s', (path, extension) => {
  localStorage.setItem('factoryId', '1001');
  const key = Tools.createOssKey('repair', path);
  expect(key).toMatch(/^1001\/repair\/[\da-f-]{36}&\d+\.\d+\.\d+\.(png|jpg)$/);
  expect(key.slice(-4)).toBe(extension);
});
