/*
 * Tests the page that a scanned machine leads to: its title, its state and the buttons for what
 * can be done with it. Every test changes the store or the answers first and then scans, since the
 * page asks for the machine and the granted functions as it opens. The buttons are compared as a
 * complete ordered list, so one too many fails just like one too few.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import { State } from '../factory/store/Machine';
import type { PlantType } from '../factory/store/Plant';
import { openHome, scan } from './scanner';
import { expect, test } from './test';

async function scanDevice(page: Page, machineId: string, macType: string, systemType: PlantType) {
  await openHome(page);
  // The code is a fixed prefix followed by JSON; the values go in as strings, macType too.
  await scan(page, `quorvanta:${JSON.stringify({ type: 'machine', machineId, macType, systemType })}`);
}

/**
 * The page opened last is the last main element. Buttons without any text, such as mere icons, are
 * dropped so that the lists below hold labels only.
 */
const operationsOf = (page: Page) => page.getByRole('main').last().getByRole('button').filter({ hasText: /./ });

for (const [systemType, title, detail] of [
  ['IMM', '监控设备', '设备详情'],
  ['ASSEMBLY', '产线', '产线详情'],
] as const) {
  test.describe(`in a plant of type ${systemType}`, () => {
    test.use({ login: { systemType } });
    test('shows a scanned machine and what can be done with it', async ({ page, factory }) => {
      const machine = factory.store.plants[systemType].machines[0]!;
      // Set before the scan, so that the page reads the fault with the machine and shows it as 故障.
      machine.state = State.fault;
      await scanDevice(page, machine.id, '0', systemType);
      await expect(page.getByRole('heading', { name: title })).toBeVisible();
      await expect(page.getByRole('heading', { name: machine.name })).toBeVisible();
      await expect(page.getByRole('main').last().getByText('故障')).toBeVisible();
      await expect(operationsOf(page)).toHaveText([detail, '查看履历', '点检', '保养', '维修']);
    });
  });
}

test('offers on another device only what the user may do', async ({ page, factory }) => {
  // Two things narrow the choice here: a path the user may not call, and the list of granted
  // functions. Of the three granted, only 保养 is left.
  forbidden(factory.store).add('v1/GET/getMachineEndDeviceList');
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '1,14,17', manageAppIdSort: '' } });
  await scanDevice(page, 'O1', '1', 'IMM');
  await expect(page.getByRole('heading', { name: '其它设备' })).toBeVisible();
  await expect(operationsOf(page)).toHaveText(['保养']);
});

test('still opens the records when the list of functions fails, and the rest once it has come', async ({ page, factory }) => {
  // The clock has to be in place before the page starts the timer for its retry.
  await page.clock.install();
  factory.answer('GET/getTableAppSort', { code: '0', msg: '稍后再试' });
  await scanDevice(page, factory.store.plants.IMM.machines[0]!.id, '0', 'IMM');
  await expect(page.getByText('稍后再试')).toBeVisible();
  // The records do not depend on the granted functions, so they are offered even while that list
  // is unknown.
  await expect(operationsOf(page)).toHaveText(['查看履历']);
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '14' } });
  await page.clock.runFor(10_000);
  await expect(operationsOf(page)).toHaveText(['查看履历', '保养']);
});

test('offers another try when the machine could not be read', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[0]!;
  // Fails once only, so the tap on 重新加载 gets the factory's own answer.
  factory.answer('GET/scanCodeGetMacId', { status: 500 }, { times: 1 });
  await scanDevice(page, machine.id, '0', 'IMM');
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByRole('heading', { name: machine.name })).toBeVisible();
});

test('closes when the machine is no longer valid', async ({ page, factory }) => {
  // The request itself succeeds; it is the flag in the data that has to close the page.
  factory.answer('GET/scanCodeGetMacId', { data: { machineName: 'A01', isInvalid: 1 } });
  await scanDevice(page, '1', '0', 'IMM');
  await expect(page.getByText('设备已失效')).toBeVisible();
  await expect(page.getByRole('heading', { name: '监控设备' })).toBeHidden();
});
