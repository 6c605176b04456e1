import { expect, test, vi } from 'vitest';
import { Navigator } from './Navigator';

test('whoever waits for a page that does not open is told, and the user is told once', async () => {
  const failed = vi.fn();
  Navigator.init(async () => undefined, failed);
  const first = Navigator.push('/Nowhere');
  const again = Navigator.push('/Nowhere');
  await expect(again).rejects.toMatchObject({ name: 'AbortError' });
  await expect(first).rejects.toMatchObject({ name: 'AbortError' });
  expect(failed).toHaveBeenCalledOnce();
});
