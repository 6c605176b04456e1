import type { Page } from '@playwright/test';
import { type RepairOrder, repairs } from '../factory/store/repairs';
import { expect, test } from './test';

const button = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const cards = (page: Page) => page.getByRole('listitem').filter({ visible: true });

test('an order is claimed far down the list, and the list stays there', async ({ page, factory }) => {
  await page.goto('/#/FixListPage?fixType=0');
  const list = page.getByRole('list').filter({ visible: true }).locator('..');
  await expect(cards(page).first()).toBeVisible();
  for (const pages of [2, 3]) {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await expect.poll(() => factory.received('GET/getPreMoldFixList').length).toBe(pages);
  }
  const waiting = repairs(factory.store).orders.filter(({ of, state }) => of === 'mold' && state === 'waiting');
  const [neighbourOrder, order] = waiting.slice(-2) as [RepairOrder, RepairOrder];
  await expect(async () => {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight)); // it grows when the last page has come
    await expect(page.getByText(order.no)).toBeInViewport({ timeout: 500 });
  }).toPass();
  const card = cards(page).filter({ hasText: order.no });
  await card.getByRole('button', { name: '认领' }).tap();
  const neighbour = page.getByText(neighbourOrder.no);
  const place = (await neighbour.boundingBox())!.y;
  await button(page, '不指定').tap();
  await expect(page.getByText('已接受维修')).toBeVisible();
  await expect(card).toHaveCount(0);
  await expect(tab(page, '维修中')).toHaveText('维修中9');
  expect(order.state).toBe('fixing');
  expect(Math.abs((await neighbour.boundingBox())!.y - place)).toBeLessThan(200); // the height of a card
});

test('the plant’s process says which lists there are', async ({ page, factory }) => {
  for (const [processType, tabs] of [
    ['2', 7],
    ['0', 0],
  ] as const) {
    factory.answer('GET/getFixProcess', { data: { processType, fixTotalCount: { totalCheck: '3' } } });
    await page.goto('/#/FixListPage');
    await page.reload();
    await expect(page.getByText(tabs ? '待审核3' : 'WX8964')).toBeVisible();
    await expect(page.getByRole('tab')).toHaveCount(tabs);
  }
});

for (const [name, of, way, sent] of [
  ['machine', 'device', '取消', { fixCompleteCheck: '0' }],
  ['mould', 'mold', '结束并申请试模', { fixCompleteCheck: '0', trial: '3' }],
] as const) {
  test(`a ${name}'s repair is filled in and completed once, however often one taps`, async ({ page, factory }) => {
    const order = repairs(factory.store).orders.find((other) => other.of === of && other.state === 'fixing')!;
    await page.goto(`/#/FixListPage?fixType=${of === 'mold' ? '0' : '1'}`);
    await tab(page, '维修中').tap();
    await button(page, '编辑').first().tap();
    await button(page, '挂起').tap();
    await page.getByRole('dialog').getByText('等待备件').tap();
    await page.getByRole('dialog').getByRole('button', { name: '确认' }).tap();
    await expect(button(page, '取消挂起')).toBeVisible();
    await page.goBack();
    await expect(cards(page).first()).toContainText('已挂起');

    await button(page, '编辑').first().tap();
    await page.getByRole('textbox', { name: '维修费用' }).fill('80');
    await button(page, '取消挂起').tap();
    await button(page, '维修完成').tap();
    await expect(page.getByText('请选择维修结果')).toBeVisible();
    await button(page, '维修结果').tap();
    await page.getByRole('dialog').getByText('已修复').tap();

    factory.answer(`finish${of === 'mold' ? 'Mold' : 'Device'}FixProcess`, { delay: 500 });
    await button(page, '维修完成').evaluate((element: HTMLElement) => [element.click(), element.click()]);
    await page.getByRole('dialog').getByText(way).tap();
    await page.goBack(); // does nothing while it is being sent
    await expect(tab(page, '维修中')).toHaveText('维修中');
    expect(order).toMatchObject({
      state: 'ended',
      written: { ...sent, fixResultName: '已修复', cost: '80', pid: order.applicant.id },
    });
  });
}

test('a picture in a field of the plant reaches the store, and the record names it', async ({ page, factory }) => {
  const order = repairs(factory.store).orders.find(({ state }) => state === 'fixing')!;
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}`);
  await button(page, '维修结果').tap();
  await page.getByRole('dialog').getByText('已修复').tap();
  await page.getByRole('region', { name: '现场照片' }).getByRole('button').tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, '相册选图').tap();
  await (await chooser).setFiles([{ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('a') }]);
  await button(page, '暂存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const [no, , picture] = JSON.parse(order.written.customs!) as { value: string }[];
  expect(no!.value).toBe(`ZC-${order.object.id}`);
  expect(picture!.value).toMatch(/^.+\/custom\/.+\.png$/);
});
