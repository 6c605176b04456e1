/*
 * Runs the real controller against a faked Api.get, so that reading the reply, ordering, choosing
 * and scanning are tested together. Each test opens a controller with its own arguments and looks
 * at the rows or at what the route was closed with.
 */
import { expect, test, vi } from 'vitest';
import { DvToast } from '@/core_kit/DvToast';
import { Api } from '@/network/Api';
import { readResponse } from '@/network/ApiResponse';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';
import type { ChooseDeviceArgs } from '@/router/ChooseRoute';
import { ChooseDeviceController } from './ChooseDeviceController';

/**
 * A and C have the exact spelling 'Sigmatek'; B differs in case and D has no make, so both count
 * as the other kind. C and D have a mould, once as a number and once as a string, and so come
 * first.
 */
const monitor = [
  { machineId: 'A', ctrlManuf: 'Sigmatek', connectWay: '5' },
  { machineId: 'B', ctrlManuf: 'sigmatek', connectWay: '1' },
  { machineId: 'C', ctrlManuf: 'Sigmatek', connectWay: '1', associatedMold: 1 },
  { machineId: 'D', connectWay: '5', associatedMold: '1' },
];

/**
 * Answers a path with scanCode in it with the scanned data and any other with the machines, then
 * waits until the list is loaded. The helpers look at the first list alone, so machine O does not
 * appear in the ids.
 */
async function open(args: ChooseDeviceArgs, scanned?: object) {
  S.loaded = zh;
  vi.spyOn(Api, 'get').mockImplementation((path, reader) => ({
    send: async () =>
      readResponse(
        { code: '1', data: String(path).includes('scanCode') ? scanned : { monitor, other: [{ machineId: 'O' }] } },
        reader,
      ),
  }));
  const close = vi.fn();
  const controller = new ChooseDeviceController({ name: '', args, params: {}, close });
  controller.onInit();
  await vi.waitUntil(() => controller.isLoaded);
  const list = controller.lists[0]!;
  const machines = () => list.sections.flatMap(({ rows }) => rows);
  const namesOf = (rows: { id: string | null }[]) => rows.map(({ id }) => id).join('');
  const ids = () => namesOf(machines());
  const choosable = () => namesOf(machines().filter((machine) => controller.mayBeChosen(machine)));
  const choose = (id: string) =>
    controller.tap(
      list,
      machines().find((machine) => machine.id === id)!,
    );
  return { controller, close, ids, choosable, choose };
}

test('puts first what goes with the related item, and leaves out what is ignored', async () => {
  const [a, b] = [
    { id: 'A', name: null },
    { id: 'B', name: null },
  ];
  const { controller, close, ids } = await open({ isSingleChoose: false, chosenData: [a, b], ignoreData: [a] });
  // C and D are related and lead; A is ignored, which also drops it from the choice although it
  // was passed as chosen.
  expect(ids()).toBe('CDB');
  controller.confirm();
  expect(close.mock.calls[0]![0]).toMatchObject([{ id: 'B', isMonitor: true, connectWay: '1', deviceType: '' }]);
});

test('takes only machines of one kind of controller for a backup', async () => {
  const { choosable, choose } = await open({ isSingleChoose: false, forWho: 'submitCurrentWork' });
  choose('A');
  // With A ticked, C shares its kind and A itself stays choosable, so that the next tap can untick
  // it and free all four again.
  expect(choosable()).toBe('CA');
  choose('A');
  expect(choosable()).toBe('CDAB');
  choose('D');
  expect(choosable()).toBe('DB');
});

test('takes only machines that are connected in the same way', async () => {
  // D and A both have way '5'; D comes first because it has a mould.
  expect((await open({ onlyChooseSameConnectWay: '5' })).choosable()).toBe('DA');
});

// The columns are the code's type, its system type, the page's workshop, the server's reply and
// the expected message. In the third row the workshops differ, which is refused before any lookup,
// so its reply does not matter.
test.each([
  ['machine', 'IMM', 'IMM', { machineId: 'X', machineNo: '7' }, undefined],
  ['machine', 'IMM', 'IMM', { machineId: 'X', isInvalid: 1 }, '设备已失效'],
  ['machine', 'CNC', 'IMM', {}, '二维码与车间不符，请选择注塑车间'],
  ['machine', 'CNC', 'CNC', { machineId: 'X', machineNo: '7' }, undefined],
  ['mold', 'IMM', 'IMM', {}, '二维码与设备不符'],
] as const)('scans a %s of %s for a repair in %s that is %o', async (type, systemType, workshop, scanned, refusal) => {
  const { controller, close } = await open({ forWho: 'fix', isSingleChoose: false, systemType: workshop }, scanned);
  const code = `quorvanta:${JSON.stringify({ type, machineId: 'X', macType: '0', systemType })}`;
  vi.spyOn(ScanCodeUtils, 'scanText').mockResolvedValue(code);
  // Resetting drops calls that an earlier row may have left on the same spy.
  const say = vi.spyOn(DvToast, 'showError').mockReset().mockReturnValue(undefined);
  await controller.scan();
  expect(say.mock.calls[0]?.[0]).toBe(refusal);
  // After a refusal the route was never closed, so the optional chain yields undefined; otherwise
  // machineNo comes back as machineSN.
  expect(close.mock.calls[0]?.[0][0].machineSN).toBe(refusal ? undefined : '7');
});

test.each([
  ['0', true],
  ['1', false],
])('calls a scanned machine of type %s monitored as the list does: %s', async (macType, isMonitor) => {
  const { controller, close } = await open({ forWho: 'fix' }, { machineId: 'X' });
  const code = `quorvanta:${JSON.stringify({ type: 'machine', machineId: 'X', macType, systemType: 'IMM' })}`;
  vi.spyOn(ScanCodeUtils, 'scanText').mockResolvedValue(code);
  await controller.scan();
  expect(close.mock.calls[0]![0]).toMatchObject([{ id: 'X', isMonitor }]);
});
