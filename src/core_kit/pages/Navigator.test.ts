import { expect, test, vi } from 'vitest';
import { Navigator } from './Navigator';

test('whoever waits for a page that does not open is told, and the user is told once', async () => {
  const failed = vi.fn();
  Navigator.init(async () => undefined, failed);
  const asked = await Promise.allSettled([Navigator.push('/Nowhere'), Navigator.push('/Nowhere')]);
  expect(asked).toMatchObject([{ reason: { name: 'AbortError' } }, { reason: { name: 'AbortError' } }]);
  expect(failed).toHaveBeenCalledOnce();
});
