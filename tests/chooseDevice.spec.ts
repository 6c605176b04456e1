import type { Page } from '@playwright/test';
import { State } from '../factory/store/Machine';
import { button, rows } from './locators';
import { expect, test } from './test';

/** That of the page on top: while it slides in, another one shows below it. */
const search = (page: Page) => page.getByRole('search').filter({ visible: true }).last().getByRole('textbox');

async function openFromCall(page: Page) {
  await page.goto('/#/AddCall');
  await page.getByRole('button', { name: '设备名称' }).tap();
}

test('chooses the machine of a call', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  const machine = machines.at(-1)!;
  await openFromCall(page);
  await expect(page.getByText(`${machines.length}台设备`)).toBeAttached();

  await search(page).fill(` sb-${machine.id.toLowerCase()} `);
  await expect(rows(page)).toHaveCount(1);
  await rows(page).getByText(machine.name, { exact: true }).tap();
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText(machine.name);
  expect(factory.received('GET/getDeviceCallStatus').at(-1)!.query.machineId).toBe(machine.id);

  await page.getByRole('button', { name: '设备名称' }).tap();
  await page.getByRole('tab', { name: '其它设备' }).tap();
  await rows(page).getByText('桥式起重机').tap();
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText('桥式起重机');
});

test('says why there is nothing to choose, and tries again', async ({ page, factory }) => {
  factory.answer('GET/getDeviceListChoose', { code: '0', msg: '设备服务维护中' }, { times: 1 });
  await openFromCall(page);
  await expect(page.getByRole('main').getByText('设备服务维护中').first()).toBeVisible();
  await expect(search(page)).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toContainText(factory.store.plants.IMM.machines[0]!.name);
});

test('chooses several machines, also those that a search hides', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  machines[1]!.state = State.fault;
  const box = (name: string) => page.getByRole('checkbox', { name });
  await page.goto('/#/AddStopRecord');
  const field = page.getByRole('button', { name: '停机设备' });
  await field.tap();
  await expect(box('全选')).toBeVisible();
  await search(page).fill(machines[0]!.name);
  await box('全选').tap();
  await box(machines[0]!.name).tap();
  await button(page, '确定').tap();
  await expect(field).toContainText(machines[1]!.name);
  await expect(field).not.toContainText(machines[0]!.name);

  await field.tap();
  await expect(box(machines[0]!.name)).not.toBeChecked();
  await expect(box(machines[1]!.name)).toBeChecked();
});
