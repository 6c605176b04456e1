/*
 * Runs the time rows against a server that stays silent, to see when the page's questions count as
 * settled.
 */
import { expect, test, vi } from 'vitest';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { choiceOf } from '@/ui_kit/DvForm/DvFormEntity';
import { Questions } from '../Questions';
import { taskTimes } from './taskTimes';

class Page extends DvPageController {
  readonly questions = new Questions(this);
  override send = vi.fn(() => new Promise<never>(() => {})); // no answer
}

test('a task waits for the end that the server reckons, unless the user has chosen one', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  const page = new Page({ name: '/', args: null, params: {}, close() {} });
  const { end, readEnd } = taskTimes(page, { start: {}, end: {}, reckonedFrom: () => ({}) });
  readEnd();
  // `settled()` may stay pending for good, so it is not awaited: a spy tells whether it came
  // through within two faked seconds.
  const isSettled = async () => {
    const settled = vi.fn();
    void page.questions.settled().then(settled);
    await vi.advanceTimersByTimeAsync(2000);
    return settled.mock.calls.length > 0;
  };
  expect(await isSettled()).toBe(false);
  // `touched` is what makes the open question needless, as `readEnd` asks only for an end that the
  // user has not set.
  Object.assign(end, { value: choiceOf('2030-01-01 08:00'), touched: true });
  expect(await isSettled()).toBe(true);
  vi.useRealTimers();
});
