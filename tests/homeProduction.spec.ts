/*
 * Tests the production tab of a machine's page: its records, filters, period and columns. Each
 * test enters through open, which switches the tab on for the signed-in user and goes to the first
 * moulding machine. What the page asks for is read from the queries the factory received, and what
 * it shows from the rows. A clock or an answer that matters to the first reading has to be set
 * before open.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { day } from '../factory/store/Clock';
import { rows } from './locators';
import { scrollUntil } from './scrollUntil';
import { expect, test } from './test';

const filter = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const title = (page: Page, name: string) => page.getByText(name, { exact: true });
const asked = (factory: Factory) => factory.received('GET/getProductionRecords').map(({ query }) => query);
/**
 * Looks inside a dialog only, whereas filter above searches the whole page.
 */
const button = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true });

/** The user has the tab switched on. */
async function open(page: Page, factory: Factory) {
  const { userId, factoryId, serverIp } = factory.signIn() as Record<string, string>;
  // The setting is kept per user, factory and server. All three come from the sign-in, because a
  // key that differs in one part would leave the tab switched off.
  const key = `home_functions_IMM_${userId}_${factoryId}_${serverIp}`;
  // Runs before the page's own scripts at every load, so the tab is still there after the reload
  // in the test of the columns. The key is handed over because the function runs in the browser
  // and cannot see variables from here.
  await page.addInitScript((name) => localStorage.setItem(name, '[{"id":"11","enable":true}]'), key);
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '3' } });
  await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines[0]!.id}`);
  await page.getByRole('tab', { name: '生产' }).tap();
  await expect(page.getByRole('search')).toBeVisible();
}

test('shows the records of the machine page by page', async ({ page, factory }) => {
  await open(page, factory);
  await expect(rows(page)).toHaveCount(12);
  await rows(page).first().hover();
  await scrollUntil(page, () => expect(asked(factory).map(({ currentPage }) => currentPage)).toEqual(['1', '2']));
  await scrollUntil(page, () => expect(page.getByText('没有更多数据')).toBeInViewport({ timeout: 500 }));
  // The second part ends the list, and reaching that end must not ask for a third.
  expect(asked(factory)).toHaveLength(2);
});

test('keeps to a shift and to a product', async ({ page, factory }) => {
  await open(page, factory);
  // Shows that there are day shifts to begin with; without this, their absence after the filter
  // would prove nothing.
  await expect(rows(page).filter({ hasText: '白班' })).not.toHaveCount(0);
  await filter(page, '全部班次').tap();
  await page.getByRole('menuitem', { name: '夜班' }).tap();
  await expect(rows(page).filter({ hasText: '白班' })).toHaveCount(0);
  await expect(rows(page).filter({ hasText: '夜班' })).not.toHaveCount(0);

  const [machine] = factory.store.plants.IMM.machines;
  // Six days back lies within the period the page asks for unless told otherwise, which begins
  // seven days ago.
  const lately = machine!.ledger.runs({ machine, from: factory.clock.today - 6 * day });
  // Latest run first. With products A, A, B in that order, first is A and other is B, the nearest
  // one with a different name.
  const [first, ...others] = lately.toReversed().map(({ task }) => task.product.name);
  const other = others.find((name) => name !== first)!;
  const search = page.getByRole('search').getByRole('textbox');
  await search.fill(first!);
  await search.press('Enter');
  // The night shift is still chosen here, so both filters apply together.
  await expect(rows(page).filter({ hasText: other })).toHaveCount(0);
  await expect(rows(page).filter({ hasText: first })).not.toHaveCount(0);

  await filter(page, '取消').tap();
  await filter(page, '夜班').tap();
  await page.getByRole('menuitem', { name: '全部班次' }).tap();
  await expect(rows(page).filter({ hasText: other })).not.toHaveCount(0);
  await expect(rows(page).filter({ hasText: '白班' })).not.toHaveCount(0);
  expect(asked(factory).at(-1)).toMatchObject({ productNameOrNoOrSpec: '', currentPage: '1' });
  // Without a filter the shift is left out of the query altogether, while the product is sent as
  // an empty text.
  expect(asked(factory).at(-1)).not.toHaveProperty('shiftId');
});

test('asks for the period that the user sets with the wheels', async ({ page, factory }) => {
  const periods = () => asked(factory).map(({ startTime, endTime }) => `${startTime} – ${endTime}`);
  // Months count from 0, so this is 12 March at ten. It must be set before open, because the first
  // period is reckoned from today: 5 to 12 March.
  await page.clock.setSystemTime(new Date(2024, 2, 12, 10));
  // With 2024 as the only year, January 2024 is the earliest month the wheels can reach.
  factory.answer('GET/getMacUseRateReportYearRange', { data: [2024] });
  await open(page, factory);
  await expect.poll(periods).toEqual(['2024-3-5 00:00 – 2024-3-12 23:59']);

  await page.getByRole('button', { name: /^时间/ }).tap();
  const month = page.getByRole('spinbutton').nth(1);
  await expect(month).toHaveAttribute('aria-valuetext', '03月');
  await month.hover(); // once the sheet has slid in
  const { x, y, height } = (await month.boundingBox())!;
  const finger = await page.context().newCDPSession(page);
  // A positive distance pulls the wheel down to the value above, from March to February.
  // preventFling stops it with the finger, so that it does not run on to January.
  await finger.send('Input.synthesizeScrollGesture', { x: x + 40, y: y + height / 2, yDistance: 60, preventFling: true });
  await expect(button(page, '2024-02-05')).toBeVisible();

  // Now the end is set. Three steps up from March stop at January, which puts the end, 12 January,
  // before the start, 5 February.
  await button(page, '2024-03-12').tap();
  await month.press('ArrowUp');
  await month.press('ArrowUp');
  await month.press('ArrowUp'); // there is no earlier month
  await expect(button(page, '2024-01-12')).toBeVisible();
  await button(page, '确认').tap();
  await expect(page.getByText('结束时间不能早于开始时间')).toBeVisible();
  await page.getByRole('spinbutton').nth(1).press('ArrowDown');
  await button(page, '确认').tap();
  // Exactly two periods: the refused one was not asked for. One step down made the end 12
  // February.
  await expect.poll(periods).toEqual([expect.any(String), '2024-2-5 00:00 – 2024-2-12 23:59']);
});

test('keeps the columns as the user arranges them', async ({ page, factory }) => {
  const column = (name: string) => page.getByRole('dialog').getByRole('checkbox', { name });
  await open(page, factory);
  await expect(title(page, '次品数')).toBeVisible();
  await filter(page, '筛选').tap();
  await column('次品数').tap();
  await page.goBack(); // nothing is sent, but the drawer remembers it
  await expect(title(page, '次品数')).toBeVisible();

  await filter(page, '筛选').tap();
  await expect(column('次品数')).not.toBeChecked();
  await button(page, '确定').tap();
  await expect(title(page, '次品数')).toHaveCount(0);
  await page.reload();
  await page.getByRole('tab', { name: '生产' }).tap();
  // This column shows that the table is drawn, so the missing one below is really left out and not
  // just late.
  await expect(title(page, '合格数')).toBeVisible();
  await expect(title(page, '次品数')).toHaveCount(0);
});

test('says that the records of another shift could not be read, and tries again', async ({ page, factory }) => {
  await open(page, factory);
  await expect(rows(page)).toHaveCount(12);
  factory.answer('GET/getProductionRecords', { code: '0', msg: '报表服务繁忙' }, { times: 1 });
  await filter(page, '全部班次').tap();
  await page.getByRole('menuitem', { name: '夜班' }).tap();
  // The rows of the former shift must go, or they would pass for those of the night shift.
  await expect(rows(page)).toHaveCount(0);
  await filter(page, '重新加载').tap();
  await expect(rows(page).filter({ hasText: '夜班' })).not.toHaveCount(0);
});

test('offers no columns to arrange that it could not read, and asks for them again', async ({ page, factory }) => {
  // Hides the helper of the same name above, and counts requests for the columns instead of the
  // records.
  const asked = () => factory.received('GET/getProductionReportSort').length;
  // The first refusal meets the opening of the tab, the second the tap on 筛选, which therefore
  // opens no drawer. Only the next tap gets the columns.
  factory.answer('GET/getProductionReportSort', { code: '0', msg: '请稍后再试' }, { times: 2 });
  await open(page, factory);
  await expect.poll(asked).toBe(1);
  await filter(page, '筛选').tap();
  await expect.poll(asked).toBe(2);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await filter(page, '筛选').tap();
  await expect(button(page, '确定')).toBeVisible();
});
