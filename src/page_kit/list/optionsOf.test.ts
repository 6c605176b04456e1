/*
 * Checks how options recover when the server's first answers fail: they are asked for again as
 * time passes, and at once when their arrival is awaited. Each test joins a real page controller
 * to a fake request whose `send` fails first and then gives a machine, and moves a fake clock
 * forward instead of waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DropDownItem } from '@/entity/DropDownItem';
import type { ApiRequest } from '@/network/Api';
import { optionsBy, optionsOf } from './optionsOf';

// The fake clock must be in place before a page and its options are built, so that the timers they
// start are the ones the tests advance.
beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { hidden: false });
});
afterEach(() => {
  vi.useRealTimers();
});

test('options that could not be read are asked for again until the server gives them', async () => {
  const machine = { title: 'A01', titleId: '1' } as DropDownItem;
  const lost = { code: '0', msg: '网络异常', data: null };
  const send = vi
    .fn()
    .mockResolvedValueOnce(lost)
    .mockResolvedValueOnce(lost)
    .mockResolvedValue({ code: '1', data: [machine] });
  const page = new DvPageController({ name: '/Call', args: {}, params: {}, close: () => {} });
  const options = optionsOf(page, { send } as unknown as ApiRequest<DropDownItem[]>, '全部设备');
  // Failed answers leave the first value standing, so only the option for all is there.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(options()).toEqual([{ title: '全部设备', titleId: null }]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(options().map(({ title }) => title)).toEqual(['全部设备', 'A01']);
  expect(send).toHaveBeenCalledTimes(3);
});

test('options that could not be read are asked for again at once when the user wants to see them', async () => {
  const machine = { title: 'A01', titleId: '1' } as DropDownItem;
  const send = vi
    .fn()
    .mockResolvedValueOnce({ code: '0', data: null })
    .mockResolvedValue({ code: '1', data: [machine] });
  const page = new DvPageController({ name: '/Call', args: {}, params: {}, close: () => {} });
  const options = optionsBy(
    () => '1',
    () => optionsOf(page, { send } as unknown as ApiRequest<DropDownItem[]>),
  );
  // `optionsBy` builds the options on first use, so this call sets off the asking.
  options();
  await vi.advanceTimersByTimeAsync(1000);
  expect(options.areComing?.()).toBe(true);
  // The clock is not advanced here: the new attempt must not depend on a timer.
  await options.arrival?.();
  expect(options()).toEqual([machine]);
  expect(options.areComing?.()).toBe(false);
});
