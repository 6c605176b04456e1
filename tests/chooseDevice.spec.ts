/*
 * Chooses machines and moulds for the forms that need them: one for a call, several for a stop,
 * and a scanned one for a repair. Each test starts at the form, opens the choice from its field
 * and checks what the field says afterwards. Machines are taken from the factory's store, so the
 * names and numbers expected are those that the page is served.
 */
import type { Page } from '@playwright/test';
import { State } from '../factory/store/Machine';
import { button, front, row, rows, title } from './locators';
import { addScanner, lay } from './scanner';
import { expect, test } from './test';

/** That of the page on top: while it slides in, another one shows below it. */
const search = (page: Page) => front(page).getByRole('search').filter({ visible: true }).last().getByRole('textbox');

async function openFromCall(page: Page) {
  await page.goto('/#/AddCall');
  await page.getByRole('button', { name: '设备名称' }).tap();
}

test('chooses the machine of a call', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  const machine = machines.at(-1)!;
  await openFromCall(page);
  const hint = page.getByText('请先选择设备');
  await expect(hint, 'the kinds of calls hang on the machine').toHaveCount(1);
  await expect(page.getByText(`${machines.length}台设备`)).toBeAttached();

  // Blanks around it and small letters must not matter: the search still has to leave exactly this
  // machine.
  await search(page).fill(` sb-${machine.id.toLowerCase()} `);
  await expect(rows(page)).toHaveCount(1);
  await rows(page).getByText(machine.name, { exact: true }).tap();
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText(machine.name);
  await expect(hint).toHaveCount(0);
  // The kinds of calls are asked for anew with the chosen machine, which is why the hint has gone.
  expect(factory.received('GET/getDeviceCallStatus').at(-1)!.query.machineId).toBe(machine.id);

  // Choosing again from the other tab replaces the machine in the same field.
  await page.getByRole('button', { name: '设备名称' }).tap();
  await page.getByRole('tab', { name: '其它设备' }).tap();
  await rows(page).getByText('桥式起重机').tap();
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText('桥式起重机');
});

test('says why there is nothing to choose, and tries again', async ({ page, factory }) => {
  // Refuses the list once, so that the button for loading again meets a working server.
  factory.answer('GET/getDeviceListChoose', { code: '0', msg: '设备服务维护中' }, { times: 1 });
  await openFromCall(page);
  await expect(page.getByRole('main').getByText('设备服务维护中').first()).toBeVisible();
  await expect(search(page)).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toContainText(factory.store.plants.IMM.machines[0]!.name);
});

test('chooses several machines, also those that a search hides', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // A machine with a fault can be chosen like the others. The state is set before the page asks
  // for the machines.
  machines[1]!.state = State.fault;
  const box = (name: string) => page.getByRole('checkbox', { name });
  await page.goto('/#/AddStopRecord');
  const field = page.getByRole('button', { name: '停机设备' });
  await field.tap();
  await expect(box('全选')).toBeVisible();
  await search(page).fill(machines[0]!.name);
  // With the search narrowed to the first machine, 全选 still ticks the hidden ones. The next tap
  // takes the first one out again, so the field must name the second and not the first.
  await box('全选').tap();
  await box(machines[0]!.name).tap();
  await button(page, '确定').tap();
  await expect(field).toContainText(machines[1]!.name);
  await expect(field).not.toContainText(machines[0]!.name);
  await expect(button(page, '待料'), 'the rows below stay within reach').toBeInViewport();

  await field.tap();
  // Opened a second time, the choice starts from what the field holds.
  await expect(box(machines[0]!.name)).not.toBeChecked();
  await expect(box(machines[1]!.name)).toBeChecked();
});

for (const { name, form, picker, check } of [
  { name: '故障设备', form: 'FixMacComplexAddPage', picker: '选择设备', check: 'GET/scanCodeGetMacId' },
  { name: '故障模具', form: 'FixMoldComplexAddPage', picker: '选择模具', check: 'GET/scanCodeGetMold' },
]) {
  test(`Back gives up the wait for a scanned ${name}, and leaves the choice open`, async ({ page, factory }) => {
    const { machines, moulds } = factory.store.plants.IMM;
    const label = picker === '选择设备' ? machines[2]!.name : moulds[2]!.no; // the plant's own
    await addScanner(page);
    await page.goto(`/#/${form}?processType=1`);
    await row(page, name).tap();
    // A scan asks two things in turn: what the code is, then whether the plant has it. The first
    // round hangs at the first question; the second gets past that one and hangs at the other.
    for (const path of ['GET/findByQR', check]) {
      // Once only, so that the next scan is answered at this step again.
      factory.answer(path, { never: true }, { times: 1 });
      await lay(page, label);
      await button(page, '扫码').tap();
      await expect(page.getByText('请稍后')).toBeVisible();
      await page.goBack();
      await expect(page.getByText('请稍后')).toBeHidden();
      await expect(title(page, picker)).toBeVisible();
    }
    await lay(page, label);
    await button(page, '扫码').tap();
    // After two waits given up, a third scan still fills the field, so neither of them has blocked
    // the scanner.
    await expect(row(page, name)).toContainText(label);
  });
}
