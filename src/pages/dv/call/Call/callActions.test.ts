/*
 * Checks the steps on a call without a server or any dialogs: the language texts, the user
 * chooser, the ending dialog and the call requests are all mocked. Each test runs an action as the
 * page would and then looks at which request was made and with what form. The last table pins down
 * how names are shortened for display.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CallListEntity } from '@/entity/call/CallListEntity';
import type { ApiRequest } from '@/network/Api';
import { CallApi } from '@/network/api/CallApi';
import { shortName } from '@/page_kit/record/shortName';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { callActions, chooseExecutors } from './callActions';
import type { CallController } from './CallController';
import { askHowToEnd } from './EndCallDialog';

vi.mock('@/resources/S', () => ({ S: { loaded: {} } }));
vi.mock('@/router/ChooseRoute', () => ({ goChooseUserPage: vi.fn() }));
vi.mock('@/ui_kit/DvDialog/DvDialog', () => ({ DvDialog: {} }));
vi.mock('./EndCallDialog', () => ({ askHowToEnd: vi.fn() }));
vi.mock('@/network/api/CallApi', () => ({
  CallApi: { saveExecutorForClDeal: vi.fn(), callEndAndConfirm: vi.fn(), callOverMaintenance: vi.fn() },
}));

/**
 * Only send is needed by the actions under test, so this stand-alone object passes each request
 * straight on.
 */
const page = { send: (request: ApiRequest<unknown>) => request.send() } as unknown as CallController;
const call = (fields: object) => CallListEntity.read({ id: '7', machineId: 'M1', callTypeName: '缺料', ...fields });
const chosen = (ids: string | null, names: string | null) => vi.mocked(goChooseUserPage).mockResolvedValue({ ids, names });

// Clearing the recorded calls keeps the "not called" and "exactly once" checks from counting an
// earlier test's requests. Every mocked request answers with code '1'.
beforeEach(() => {
  vi.clearAllMocks();
  for (const step of Object.values(CallApi))
    vi.mocked(step as () => unknown).mockReturnValue({ send: async () => ({ code: '1' }) });
});

// The last column is the executorId expected in the form, where undefined means that nothing is
// sent at all. With '' before and null chosen there is nothing to save; with '5' before, null is
// sent so that the executor is removed.
test.each([
  ['nobody, of nobody', '', null, undefined],
  ['somebody, of nobody', '', '1,2', '1,2'],
  ['nobody, of somebody', '5', null, null],
])('saves as executors %s', async (_, before, ids, saved) => {
  chosen(ids, ids && '王伟,李静');
  await chooseExecutors(page, 'processing').run!(call({ executorId: before, hasPermission: '1' }));
  if (saved === undefined) return expect(CallApi.saveExecutorForClDeal).not.toHaveBeenCalled();
  const form = { executorId: saved, executorName: saved && '王伟,李静', dealId: '7', statusType: '处理中' };
  expect(CallApi.saveExecutorForClDeal).toHaveBeenCalledWith(form);
});

// The first attempt leaves the chooser with undefined and must send nothing. The second picks
// '3,4', and the exactly-once check then proves that the first one made no request.
test('ends a call that has to be confirmed once somebody is to confirm it', async () => {
  const how = { remarks: '已修复', toConfirm: true };
  vi.mocked(askHowToEnd).mockImplementation(async (_, accept) => ((await accept(how)) ? how : undefined));
  const [end] = callActions(page).processing;
  vi.mocked(goChooseUserPage).mockResolvedValue(undefined);
  expect(await end!.run!(call({}))).toBeUndefined();
  chosen('3,4', '王伟,李静');
  expect(await end!.run!(call({}))).toMatchObject({ code: '1' });
  expect(CallApi.callEndAndConfirm).toHaveBeenCalledExactlyOnceWith({ id: '7', confirmUsers: '3,4', remarks: '已修复' });
  expect(CallApi.callOverMaintenance).not.toHaveBeenCalled();
});

test.each([
  ['王伟', '王伟'],
  ['王建国', '建国'],
  ['Al', 'Al'],
  ['Katrine', 'Ka'],
  ['王建国2', '王建'],
])('shortens %s to %s', (name, short) => expect(shortName(name)).toBe(short));
