/*
 * Plays a network that fails, recovers or lacks a file, through a fake `fetch` beneath the real
 * transport. The timers are advanced asynchronously, because each retry sets its timer only after
 * the promises before it have settled.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readFile, untilThere } from './readFile';

const reply = (status: number, body: string) => new Response(body, { status });
const fetched = vi.fn<typeof fetch>();
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetched);
  fetched.mockReset();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a file outlasts a network that is away for a moment, and a server that starts anew', async () => {
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch')).mockResolvedValueOnce(reply(503, ''));
  fetched.mockResolvedValue(reply(200, '{}'));
  const file = readFile('settings.json');
  await vi.advanceTimersByTimeAsync(2000);
  expect(await file).toBe('{}');
});

test('what nobody would ask for again comes however long the network is away, and not if there is no such file', async () => {
  fetched.mockRejectedValue(new TypeError('Failed to fetch'));
  const footer = untilThere(() => readFile('footer.js'));
  // `readFile` gives up after 20.5 seconds and `untilThere` pauses for 10, so the fifth round
  // starts at 122 seconds, within the next advance. A 404 is no `HttpError` and ends both loops at
  // once.
  await vi.advanceTimersByTimeAsync(120_000);
  fetched.mockResolvedValue(reply(200, 'there'));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(await footer).toBe('there');

  fetched.mockResolvedValue(reply(404, ''));
  await expect(untilThere(() => readFile('old.js'))).rejects.toThrow('404');
});
