/*
 * Tests the two settings of the machine list: which fields a card shows and in what order, and
 * which machines appear at all. Fields are gathered on the page and go out together on saving,
 * whereas each switch of a machine is sent at once. The tests therefore check for fields what the
 * save request carries, and for machines whether a switch falls back after a refusal. Going back
 * to the list shows the effect.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './test';

const getFields = 'GET/homePageMachineListSetGet';
const saveFields = 'POST/homePageMachineListShowSet';

/** Goes where the gear of the machine list leads. */
async function open(page: Page, settings: '显示内容设置' | '显示设备设置') {
  await page.goto('/');
  await page.getByRole('button', { name: '显示设置' }).last().click();
  await page.getByRole('button', { name: settings }).click();
}

/**
 * Clicks one after the other in the given order, which matters because the order of choosing
 * becomes the order on the card.
 */
const tap = async (page: Page, ...names: string[]) => {
  for (const name of names) await page.getByRole('button', { name }).click();
};
/** The chosen fields, each with its place in the user's order. */
const chosen = (page: Page) => page.getByRole('button', { pressed: true }).allInnerTexts();
/**
 * No sort means not chosen. An empty string still counts as chosen, only without a place: field(4,
 * '') has isSelected 1.
 */
const field = (n: number, sort: string | null = null) => ({ name: `F${n}`, itemId: n, isSelected: sort === null ? 0 : 1, sort });

test('the cards show the chosen fields in the chosen order', async ({ page, factory }) => {
  const { no, plan } = factory.store.plants.IMM.machines.find(({ task }) => task)!.task!;
  await open(page, '显示内容设置');
  // 产品名称 and 任务单号 are chosen at the start, so their first taps remove them. 客户名称 becomes 1, 产品颜色 2
  // and 任务单号 3 when it is added again; once 产品颜色 is removed, 任务单号 moves up to 2.
  await tap(page, '产品名称', '任务单号', '客户名称', '产品颜色', '任务单号', '产品颜色');
  expect((await chosen(page)).map((text) => text.split(/\s+/))).toEqual([
    ['任务单号', '2'],
    ['客户名称', '1'],
  ]);
  // This line keeps the order in which the page lists the fields, while the card below follows the
  // user's order.
  await expect(page.getByText('任务单号,客户名称')).toBeVisible();
  await tap(page, '保存');
  await expect(page.getByText('设置成功')).toBeVisible();
  await expect(page.getByText(`${plan.customer} | ${no}`)).toBeVisible();
  // T2 carries the ids in the user's order, the customer (6) before the task number (2). T1 and T3
  // were not touched but go along.
  expect(factory.received(saveFields)[0]!.form).toMatchObject({ T1: '101', T2: '6,2', T3: '301' });
});

test('a card has room for six fields', async ({ page, factory }) => {
  // F1, F2 and F4 take up three of the six places; F3, with its sort of 9, does not. F5, F6 and F7
  // fill the rest, so F8 is refused.
  const T2 = [field(1, '2'), field(2, '1'), field(3, '9'), field(4, ''), ...[5, 6, 7, 8].map((n) => field(n))];
  factory.answer(getFields, { code: '1', data: { T2 } });
  await open(page, '显示内容设置');
  await tap(page, 'F5', 'F6', 'F7', 'F8');
  await expect(page.getByText('最多展示6个字段内容')).toBeVisible();
  await expect(page.getByText('F1,F2,F4,F5,F6,F7', { exact: true })).toBeVisible();
  await tap(page, '保存');
  await expect.poll(() => factory.received(saveFields).length).toBe(1);
  const { form } = factory.received(saveFields)[0]!;
  // Sorted by place, F2 comes before F1, then the new ones follow. F4 has no place of its own and
  // is not sent.
  expect(form.T2).toBe('2,1,5,6,7');
  expect(Object.keys(form)).not.toContain('T1'); // the server offered nothing there
});

test('a failed save keeps the choice for another try', async ({ page, factory }) => {
  factory.answer(saveFields, { code: '0', msg: '稍后再试' }, { times: 1 });
  await open(page, '显示内容设置');
  await tap(page, '重置', '操作员', '保存');
  await expect(page.getByText('稍后再试')).toBeVisible();
  await tap(page, '保存');
  await expect(page.getByText('设置成功')).toBeVisible();
  // Both requests carry the same single field, so the failure neither cleared the choice nor added
  // to it.
  expect(factory.received(saveFields).map(({ form }) => form.T2)).toEqual(['9', '9']);
});

test('a choice that could not be read is not overwritten', async ({ page, factory }) => {
  // Without a limit on its use, this failure also meets every retry.
  factory.answer(getFields, { status: 500 });
  await open(page, '显示内容设置');
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  await page.getByRole('button', { name: '保存' }).dispatchEvent('click'); // whether the page has arrived or not
  await page.goBack();
  await expect(page.getByRole('heading', { name: '显示设置' })).toBeVisible();
  expect(factory.received(saveFields)).toEqual([]);
});

test('the list shows the machines that are switched on', async ({ page, factory }) => {
  const [first, second] = factory.store.plants.IMM.machines.map(({ name }) => name) as [string, string];
  const machine = (name: string) => page.getByRole('switch', { name });
  await open(page, '显示设备设置');
  await machine(first).click();
  await expect(page.getByText('操作成功')).toBeVisible();

  factory.answer('POST/customMacDisplay', { code: '0', msg: '无权限' }, { times: 1 });
  await machine(second).click();
  await expect(page.getByText('无权限')).toBeVisible();
  // The refused switch must return to on, while the one switched off before stays off.
  await expect(machine(second)).toBeChecked();
  await expect(machine(first)).not.toBeChecked();

  // Here reading the list again fails as well, so the switch has to find its way back without help
  // from the server.
  for (const path of ['POST/customMacDisplay', 'GET/getCustomMacDisplay']) factory.answer(path, { status: 500 }, { times: 1 });
  await machine(second).click();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await expect(machine(second)).toBeChecked();

  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('listitem').filter({ hasText: second })).toBeVisible();
  await expect(page.getByRole('listitem').filter({ hasText: first })).toBeHidden();
});

test('a list without machines leads to where they are switched on', async ({ page }) => {
  await open(page, '显示设备设置');
  await tap(page, '全不选');
  // Waits until every switch is off; going back sooner could show the list before the change is
  // through.
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(0);
  await page.goBack();
  await page.goBack();
  // 重新设置 leads straight from the empty list to the switches, so a single step back is enough
  // afterwards.
  await tap(page, '重新设置', '全选');
  await expect(page.getByRole('switch', { checked: false })).toHaveCount(0);
  await page.goBack();
  await expect(page.getByRole('listitem').first()).toBeVisible();
});
