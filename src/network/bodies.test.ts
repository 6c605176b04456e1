/*
 * Checks that `fileAt` makes a named file of a good reply and throws on a bad one.
 */
import { expect, test, vi } from 'vitest';
import { fileAt } from './bodies';

test('the answer that a photo has gone does not go out in its place', async () => {
  const phone = vi.fn(async () => new Response('photo', { headers: { 'content-type': 'image/jpeg' } }));
  vi.stubGlobal('fetch', phone);
  // The path has no extension, so `image/jpeg` supplies `.jpeg`; `photo` has 5 bytes.
  expect(await fileAt('app:/photos/1')).toMatchObject({ name: '1.jpeg', size: 5 });
  phone.mockResolvedValue(new Response('Not found', { status: 404 }));
  await expect(fileAt('app:/photos/1')).rejects.toThrow('/photos/1');
});
