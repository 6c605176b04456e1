/*
 * Checks which functions the workbench offers, how it counts waiting work and how it keeps an edit
 * of the user's selection. The factory's answers decide what is granted, and switching to another
 * tab and back, or reloading, makes the page take up changed answers. Sections are compared as one
 * line of button names, so a wrong order fails as well as a missing function.
 */
import type { Page } from '@playwright/test';
import { button } from './locators';
import { expect, test } from './test';

const section = (page: Page, name: string) => page.getByRole('region', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).tap();
const production = (page: Page) => section(page, '生产管理');
/** What the section offers, in its order. */
const functions = async (page: Page, name: string) =>
  (await section(page, name).getByRole('button').allInnerTexts()).filter((text) => text !== '编辑').join(' ');

/**
 * `functions` reads the buttons without waiting, so the page must be ready before. Answers set
 * earlier therefore have to grant 组织管理; the test without any functions opens the page by itself.
 */
async function open(page: Page) {
  await page.goto('/');
  await tab(page, '工作台');
  await expect(button(page, '组织管理')).toBeVisible();
}

async function press(page: Page, name: string) {
  await button(page, name).tap();
}

/**
 * Works on coordinates, looking up both names within the production section.
 */
async function drag(page: Page, name: string, onto: string) {
  const middle = async (text: string) => {
    const { x, y, width, height } = (await production(page).getByText(text, { exact: true }).boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };
  // Measured before the button is picked up, since the layout may shift during the drag.
  const target = await middle(onto);
  await page.mouse.move(...(await middle(name)));
  await page.mouse.down();
  // The pointer rests here before it moves, and the move then comes in four steps instead of one
  // jump.
  await page.waitForTimeout(600);
  await page.mouse.move(...target, { steps: 4 });
  await page.waitForTimeout(100);
  await page.mouse.up();
}

test('offers what the server grants, and counts what waits for the user', async ({ page, factory }) => {
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '2,1,9', manageAppIdSort: '103,1' } });
  await open(page);
  expect(await functions(page, '生产管理')).toBe('任务单 全场呼叫');
  expect(await functions(page, '质量管理')).toBe('次品记录');
  // A section without granted functions gives an empty text, whether or not the section itself is
  // shown.
  expect(await functions(page, '物料管理')).toBe('');
  expect(await functions(page, '管理员权限')).toBe('组织管理');
  // Counts above 99 are cut to 99+, and for 0 no number is expected.
  for (const [qtyToBeProcessed, shown] of [
    ['7', '待处理 7'],
    ['150', '待处理 99+'],
    ['0', '待处理'],
  ]) {
    factory.answer('GET/getProcesseQty', { data: { qtyToBeProcessed } });
    await tab(page, '首页');
    await tab(page, '工作台');
    await expect(button(page, shown!)).toBeVisible();
  }
});

test('whoever comes back from a function hears of no failure that is not its own', async ({ page, factory }) => {
  await open(page);
  await button(page, '任务单').tap();
  await expect(page.getByRole('heading', { name: '任务单' })).toBeVisible();
  // Set after the first load: had the page asked for the functions again on return, it would have
  // met this failure. The count is asked for again, and succeeds.
  factory.answer('GET/getTableAppSort', { status: 500 });
  factory.answer('GET/getProcesseQty', { data: { qtyToBeProcessed: '7' } });
  await page.goBack();
  await expect(button(page, '待处理 7')).toBeVisible();
  expect(factory.received('GET/getTableAppSort')).toHaveLength(1);
});

test('says so when the user may use none of the functions, and shows those that he is given', async ({ page, factory }) => {
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '', manageAppIdSort: '' } });
  await page.goto('/');
  await tab(page, '工作台');
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '2', manageAppIdSort: '' } });
  await button(page, '重新加载').tap();
  await expect(button(page, '次品记录')).toBeVisible();
});

// The first answer holds for one request and lacks 全场呼叫; the second, set in the middle of the
// edit, grants it.
test('keeps an edit, and brings back what the server withheld meanwhile', async ({ page, factory }) => {
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '1,0,4,10', manageAppIdSort: '103' } }, { times: 1 });
  await open(page);
  await button(page, '编辑').tap();
  await page.getByRole('switch', { name: '计划单' }).tap();
  // Dropping 任务单 on 停机记录 puts it behind that one, as the order below shows.
  await drag(page, '任务单', '停机记录');

  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '1,0,4,10,9', manageAppIdSort: '103' } });
  await tab(page, '首页');
  await tab(page, '工作台'); // the edit goes on
  await expect(page.getByRole('switch', { name: '计划单' })).not.toBeChecked();
  await press(page, '完成');
  // The newly granted function is not here yet, because the edit began without it.
  expect(await functions(page, '生产管理')).toBe('停机记录 任务单 生产报工');

  await page.reload();
  await tab(page, '工作台');
  await expect(button(page, '全场呼叫')).toBeVisible();
  // After the reload it joins at the end, while the user's order stays and 计划单 remains switched
  // off.
  expect(await functions(page, '生产管理')).toBe('停机记录 任务单 生产报工 全场呼叫');
});

test('forgets a cancelled edit', async ({ page }) => {
  await open(page);
  const before = await functions(page, '生产管理');
  await button(page, '编辑').tap();
  await page.getByRole('switch', { name: '计划单' }).tap();
  await press(page, '取消');
  expect(await functions(page, '生产管理')).toBe(before);
  // Editing again shows that the draft itself was dropped, and not merely hidden.
  await press(page, '编辑');
  await expect(page.getByRole('switch', { name: '计划单' })).toBeChecked();
});
