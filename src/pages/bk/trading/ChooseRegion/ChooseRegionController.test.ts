/*
 * Plays a race between a refresh and a tap: the provinces arrive late, when the cities of one are
 * already on show, and must not replace them.
 */
import { expect, test, vi } from 'vitest';
import { TradingApi } from '@/network/api/TradingApi';
import { ChooseRegionController } from './ChooseRegionController';

const answerOf = (...names: string[]) => ({ code: '1', data: names.map((name) => ({ id: name, name })) });

test('a list that was pulled down does not come back below the region that was chosen meanwhile', async () => {
  let answerLate = () => {};
  // The executor runs at once, so answerLate is the real resolver before anything calls it.
  const late = new Promise((done) => (answerLate = () => done(answerOf('江苏省', '浙江省'))));
  // The first answer serves restart, the second hangs until answerLate is called.
  const getProvinces = vi.fn().mockResolvedValueOnce(answerOf('江苏省', '浙江省')).mockReturnValueOnce(late);
  vi.spyOn(TradingApi, 'getProvinceList').mockReturnValue({ send: getProvinces });
  vi.spyOn(TradingApi, 'getCityList').mockReturnValue({ send: async () => answerOf('杭州市') } as never);
  const controller = new ChooseRegionController({ name: '', args: null, params: {}, close() {} });
  const names = () => controller.list.rows.map(({ name }) => name);
  await controller.restart();

  // Not awaited yet: it cannot end before answerLate is called below.
  const refreshed = controller.refresh();
  controller.tap(controller.list, controller.list.rows[1]!);
  await vi.waitFor(() => expect(names()).toEqual(['杭州市']));
  answerLate();
  // Only after this has the late answer been dealt with, so the check means something.
  await refreshed;
  expect(names()).toEqual(['杭州市']);
  expect(controller.path).toMatchObject([{ name: '浙江省' }]);
});
