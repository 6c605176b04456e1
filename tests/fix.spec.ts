/*
 * Drives the repair list in a browser and compares it with the orders the factory keeps in its
 * store. Both tests pick an order object from the store first and hold on to it, so that
 * order.state later tells what the taps have done on the server's side. One claims an order at the
 * end of the mould list; the other takes a device order through its stages, with small helpers
 * that share one card locator and one order.
 */
import type { Page } from '@playwright/test';
import { type RepairOrder, repairs, type RepairState } from '../factory/store/repairs';
import { expect, test } from './test';

const button = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const cards = (page: Page) => page.getByRole('listitem').filter({ visible: true });

test('an order is claimed far down the list, and the list stays there', async ({ page, factory }) => {
  await page.goto('/#/FixListPage?fixType=0');
  const list = page.getByRole('list').filter({ visible: true }).locator('..');
  await expect(cards(page).first()).toBeVisible();
  // Opening the page asks for the first part of the list, and each scroll to the end for one more.
  // Waiting for the request before the next scroll keeps two scrolls from meeting the same end.
  for (const pages of [2, 3]) {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await expect.poll(() => factory.received('GET/getPreMoldFixList').length).toBe(pages);
  }
  const waiting = repairs(factory.store).orders.filter(({ of, state }) => of === 'mold' && state === 'waiting');
  const [neighbourOrder, order] = waiting.slice(-2) as [RepairOrder, RepairOrder];
  // Both steps are retried together: a check that fails within 500 ms gives way to a new scroll
  // instead of waiting at an old end.
  await expect(async () => {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight)); // it grows when the last page has come
    await expect(page.getByText(order.no)).toBeInViewport({ timeout: 500 });
  }).toPass();
  const card = cards(page).filter({ hasText: order.no });
  await card.getByRole('button', { name: '认领' }).tap();
  const neighbour = page.getByText(neighbourOrder.no);
  // Taken before the claim goes through. A list that jumped back to its top would move the
  // neighbour by far more than the one card that leaves.
  const place = (await neighbour.boundingBox())!.y;
  await button(page, '不指定').tap();
  await expect(page.getByText('已接受维修')).toBeVisible();
  await expect(card).toHaveCount(0);
  await expect(tab(page, '维修中')).toHaveText('维修中9');
  expect(order.state).toBe('fixing');
  expect(Math.abs((await neighbour.boundingBox())!.y - place)).toBeLessThan(200); // the height of a card
});

const dialog = (page: Page) => page.getByRole('dialog');
const filter = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).and(page.locator('[aria-haspopup]'));
const choose = async (page: Page, column: string, option: string) => {
  await filter(page, column).tap();
  await page.getByRole('menuitem', { name: option }).tap();
};

test('an order goes through the full process, there and back', async ({ page, factory }) => {
  const { orders } = repairs(factory.store);
  const order = orders.find(({ of, state }) => of === 'device' && state === 'checking')!;
  const card = cards(page).filter({ hasText: order.no });
  // Exact, because 通过 is also part of 不通过, and 编辑 of 重新编辑.
  const tap = (name: string) => card.getByRole('button', { name, exact: true }).tap();
  /** Each tab says how many orders its stage has, and the order lies in this one. */
  const isIn = async (state: RepairState, name: string) => {
    // The store has to change first: the count below is taken once, and would otherwise be that of
    // the stage before.
    await expect.poll(() => order.state).toBe(state);
    const count = orders.filter((other) => other.of === 'device' && other.state === state).length;
    await expect(tab(page, name)).toHaveText(state === 'ended' ? name : `${name}${count}`);
    await tab(page, name).tap();
    await expect(card).toBeVisible();
  };
  // 确认 is tapped twice: the first tap brings the field for the reason, the second sends it.
  const giveReason = async (reason: string) => {
    await dialog(page).getByRole('button', { name: '确认' }).tap();
    await dialog(page).getByRole('textbox').fill(reason);
    await dialog(page).getByRole('button', { name: '确认' }).tap();
  };
  const finish = async () => {
    await tap('编辑');
    await button(page, '维修结果').tap();
    await dialog(page).getByText('已修复').tap();
    await button(page, '维修完成').tap();
    await dialog(page).getByRole('button', { name: '确认' }).tap();
    await page.getByRole('checkbox').first().tap();
    await button(page, '确定').tap();
  };

  await page.goto('/#/FixListPage');
  // isIn counts device orders whoever has to deal with them, so the list must not stay limited to
  // 我的处理.
  await choose(page, '我的处理', '全部维修');
  await isIn('checking', '待审核');
  await tap('不通过');
  await giveReason('请补充故障照片');
  await isIn('returned', '被退回');

  await tap('重新编辑');
  await button(page, '提交').tap();
  // The page must come to this tab by itself after the submit. isIn would not show that, as it
  // taps the tab.
  await expect(tab(page, '待审核')).toHaveAttribute('aria-selected', 'true');
  await tap('通过');
  await isIn('assigning', '待分配');

  await tap('分配');
  const repairer = factory.store.people.find(({ department }) => department === '设备部')!;
  await page.getByText(repairer.name).first().tap();
  await dialog(page).getByRole('button', { name: '不指定' }).tap();
  await isIn('waiting', '待维修');
  expect(order.repairer).toBe(repairer);
  // Sent back at this stage, the order returns to 待分配 and not to 被退回, so it is assigned a second
  // time.
  await tap('退回');
  await giveReason('今天不在厂里');
  await isIn('assigning', '待分配');
  await tap('分配');
  await page.getByText(repairer.name).first().tap();
  await dialog(page).getByRole('button', { name: '不指定' }).tap();
  await isIn('waiting', '待维修');

  await tap('认领');
  await isIn('fixing', '维修中');
  await finish();
  await isIn('confirming', '待确认');
  await tap('退回');
  await giveReason('仍然漏油');
  await isIn('fixing', '维修中');
  await finish();
  await isIn('confirming', '待确认');
  await tap('确认');
  await isIn('ended', '已结束');
  await expect(card).toContainText(`${order.repairer!.name} 20`);
  await expect(card.getByRole('button', { name: /退回|确认|编辑/ })).toHaveCount(0);
});
