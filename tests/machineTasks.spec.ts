/*
 * Checks the page of a single machine, above all what must survive while its data or its view
 * changes. openMachine picks a machine with two running tasks from the store, opens its page and
 * returns both, so that the tests compare the screen with the very objects the server answers
 * from. The tests then switch tasks, refresh the page by moving the clock, or rearrange the rows
 * and reload.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { runningOn } from '../factory/store/dispatch';
import type { Machine } from '../factory/store/Machine';
import { button, rows } from './locators';
import { expect, test } from './test';

/** Opens the page of a machine that works on two tasks. */
async function openMachine(page: Page, { store }: Factory) {
  const tasksOf = (machine: Machine) => runningOn(machine);
  // The store has to contain a machine with exactly two running tasks; without one, the next line
  // fails on undefined.
  const machine = store.plants.IMM.machines.find((machine) => tasksOf(machine).length === 2)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  return { machine, tasks: tasksOf(machine) };
}

const row = (page: Page, title: string) => rows(page).filter({ hasText: title });

test('shows the tasks of a machine side by side', async ({ page, factory }) => {
  const [first, second] = (await openMachine(page, factory)).tasks;
  await expect(page.getByRole('heading', { name: first!.product.name })).toBeVisible();
  await row(page, '操作手册').scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: '任务2' }).tap();
  await expect(page.getByRole('heading', { name: second!.product.name })).toBeInViewport();
  await expect(row(page, '计划单号')).toContainText(second!.plan.no);
  // Playwright's touchscreen can tap but not swipe, so the gesture goes through the DevTools
  // protocol, which ties this test to Chromium.
  const finger = await page.context().newCDPSession(page);
  await finger.send('Input.synthesizeScrollGesture', { x: 200, y: 500, xDistance: 250, yDistance: 0, speed: 1200 });
  await expect(page.getByRole('tab', { name: '任务1' })).toHaveAttribute('aria-selected', 'true');
  await expect(row(page, '操作手册')).toBeInViewport(); // where the user was before
});

test('unfolds information and opens what it is about', async ({ page, factory }) => {
  await page.clock.install();
  const { machine } = await openMachine(page, factory);
  await expect(row(page, '客户名称')).toBeHidden();
  await button(page, '生产信息').tap();
  await expect(row(page, '客户名称')).toBeVisible();

  // Changes what the next refresh brings, so that the button 换模结束 proves the refresh has happened
  // before the unfolded row is checked again.
  factory.answer('GET/getDeviceFlowStatus', { data: {} });
  await page.clock.fastForward(10_000);
  await expect(button(page, '换模结束')).toBeVisible(); // the page has been read anew
  await expect(row(page, '客户名称')).toBeVisible();

  await button(page, '料筒中段，每 10 秒采集一次').tap();
  await expect(page.getByRole('dialog')).toContainText('料筒中段');
  await page.goBack();
  await row(page, '操作手册').getByRole('button').tap();
  await expect(page.getByRole('heading', { name: machine.id })).toBeVisible();
});

test('keeps the rows as the user arranges them', async ({ page, factory }) => {
  await openMachine(page, factory);
  await button(page, '任务信息排序').tap();
  const drawer = page.getByRole('dialog');
  const entry = (name: string) => drawer.getByRole('checkbox', { name });
  await expect(entry('计划单号')).toBeDisabled();
  await entry('产品名称').tap();
  await entry('产品编号').focus();
  // Five moves lift the entry from sixth place to the first.
  for (let place = 5; place > 0; place--) await page.keyboard.press('Control+ArrowUp');
  await button(page, '确定').tap();
  const asArranged = async () => {
    await expect(rows(page).first()).toContainText('产品编号');
    await expect(row(page, '产品名称')).toBeHidden();
  };
  await asArranged();
  await page.reload();
  await asArranged();

  await button(page, '任务信息排序').tap();
  await button(page, '重置').tap();
  await button(page, '确定').tap();
  // After the reset 计划单号 leads again, the same row that could not be switched off above.
  await expect(rows(page).first()).toContainText('计划单号');
  await expect(row(page, '产品名称')).toBeVisible();
});
