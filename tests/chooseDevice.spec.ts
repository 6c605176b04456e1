import type { Page } from '@playwright/test';
import { State } from '../factory/store/Machine';
import { tap } from './scanner';
import { expect, test } from './test';

const rows = (page: Page) => page.getByRole('listitem').filter({ visible: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const search = (page: Page) => page.getByRole('search').filter({ visible: true }).getByRole('textbox');

async function openFromCall(page: Page) {
  await page.goto('/#/AddCall');
  await tap(page.getByRole('button', { name: '设备名称' }));
}

test('chooses the machine of a call', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  const machine = machines.at(-1)!;
  await openFromCall(page);
  await expect(page.getByText(`${machines.length}台设备`)).toBeAttached();

  await search(page).fill(` sb-${machine.id.toLowerCase()} `);
  await expect(rows(page)).toHaveCount(1);
  await tap(rows(page).getByText(machine.name, { exact: true }));
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText(machine.name);
  expect(factory.received('GET/getDeviceCallStatus').at(-1)!.query.machineId).toBe(machine.id);

  await tap(page.getByRole('button', { name: '设备名称' }));
  await page.getByRole('tab', { name: '其它设备' }).tap();
  await tap(rows(page).getByText('桥式起重机'));
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText('桥式起重机');
});

test('has nothing to choose when the server refuses', async ({ page, factory }) => {
  factory.answer('GET/getDeviceListChoose', { code: '0', msg: '设备服务维护中' });
  await openFromCall(page);
  await expect(page.getByText('设备服务维护中')).toBeVisible();
  await expect(page.getByText('暂无数据').first()).toBeVisible();
  await expect(search(page)).toHaveCount(0);
  await button(page, '返回').tap();
  await expect(page.getByRole('heading', { name: '发起呼叫' })).toBeVisible();
});

test('chooses several machines, also those that a search hides', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  machines[1]!.state = State.fault;
  const box = (name: string) => page.getByRole('checkbox', { name });
  await page.goto('/#/AddStopRecord');
  const field = page.getByRole('button', { name: '停机设备' });
  await tap(field);
  await search(page).fill(machines[0]!.name);
  await box('全选').tap();
  await box(machines[0]!.name).tap();
  await tap(button(page, '确定'));
  await expect(field).toContainText(machines[1]!.name);
  await expect(field).not.toContainText(machines[0]!.name);

  await tap(field);
  await expect(box(machines[0]!.name)).not.toBeChecked();
  await expect(box(machines[1]!.name)).toBeChecked();
});
