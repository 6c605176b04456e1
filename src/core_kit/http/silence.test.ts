/*
 * Setting the clock ahead fires no timer, so the first timeout finds itself an hour late and
 * grants another full 20 seconds.
 */
import { expect, test, vi } from 'vitest';
import { watchSilence } from './silence';

test('a phone that has slept still hears what has come meanwhile', () => {
  vi.useFakeTimers();
  const giveUp = vi.fn();
  watchSilence(giveUp, 20_000);
  vi.setSystemTime(Date.now() + 3_600_000);
  vi.advanceTimersByTime(20_000);
  expect(giveUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(20_000);
  expect(giveUp).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
