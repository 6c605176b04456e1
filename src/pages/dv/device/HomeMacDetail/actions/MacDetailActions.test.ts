/*
 * Checks which page `addDefective` opens for each answer of the server, with `Api.get` and
 * `Navigator.push` replaced by spies.
 */
import { expect, test, vi } from 'vitest';
import { Navigator } from '@/core_kit/pages/Navigator';
import { Api } from '@/network/Api';
import { readResponse } from '@/network/ApiResponse';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { MacDetailActions } from './MacDetailActions';

test.each([
  ['by weight', { code: '1', data: { mode: '1' } }, '/AddDefectiveWeightPage'],
  ['by number', { code: '1', data: { mode: '0' } }, '/AddDefectiveNumberPage'],
  ['in a way that the server does not tell', { code: '1', data: {} }, undefined],
  ['while the server refuses', { code: '0', data: { mode: '1' } }, undefined],
])('enters defective products %s', async (_, answer, name) => {
  vi.spyOn(Api, 'get').mockImplementation((_, reader) => ({ send: async () => readResponse(answer, reader) }));
  const open = vi.spyOn(Navigator, 'push').mockReset().mockResolvedValue(undefined);
  const task = { taskNo: 'T1', planNo: 'P1', productName: 'Lid' };
  const send = (request: { send(): unknown }) => request.send();
  // Has just the members that `addDefective` and the lookup need. `planQty` is there to show that
  // only three fields of a task are passed on.
  const detail = {
    machineId: 'M1',
    tasks: [{ ...task, planQty: '100' }],
    send,
    // Runs the work at once and hands back its promise, so the test can await the whole action.
    once: (work: () => unknown) => work(),
  };
  await MacDetailActions.addDefective(detail as unknown as HomeMacDetailController);
  // Comparing all calls also proves that nothing opens when no mode arrives.
  expect(open.mock.calls).toEqual(name ? [[name, { machineId: 'M1', taskJson: [task] }]] : []);
});
