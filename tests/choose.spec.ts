/*
 * Goes through the pages on which products, dialling codes, programs and production records are
 * chosen. The tests tap and type as a user would, then look at the page and at the queries that
 * the factory has received. Answers that a test needs to differ are set before the step that asks
 * for them. Queries are read through small functions, so that a poll sees the latest request and
 * not the one of its start.
 */
import type { Page } from '@playwright/test';
import { button, rows } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

const search = (page: Page) => page.getByRole('search').getByRole('textbox');

test('finds one of five thousand products by its letter', async ({ page, factory }) => {
  // One surname for each of twenty initials, in alphabetical order. Product n takes surname n %
  // 20, so each of them gets 250 products, and number 10 is the first under M.
  const surnames = [...'安白陈邓范高何贾孔李毛倪潘钱任石田魏徐叶'];
  const products = Array.from({ length: 5000 }, (_, n) => ({ productId: `P${n}`, productName: `${surnames[n % 20]}氏外壳${n}` }));
  // The only product under Z comes last, so the list ends right below its heading.
  products.push({ productId: 'Z', productName: '张氏外壳' });
  factory.answer('GET/getProductListChoose', { code: '1', data: { otherData: products } });
  factory.answer('GET/getBOMChildProduct', { code: '1', data: [] });
  await page.goto('/#/IMMPlanAddPage');
  const field = page.getByRole('button', { name: '产品名称' });
  await field.tap();
  await expect(rows(page).first()).toContainText('安氏外壳');
  await expect(page.getByRole('heading', { name: 'A', exact: true })).toBeInViewport();

  await button(page, 'M').tap();
  await expect(page.getByRole('heading', { name: 'M', exact: true })).toBeInViewport();
  await expect(rows(page).getByText('毛氏外壳10', { exact: true })).toBeInViewport();
  await button(page, 'Z').tap(); // too short to reach the top of the list
  await expect(rows(page).getByText('张氏外壳')).toBeInViewport();
  await expect(button(page, 'Z')).toHaveAttribute('aria-current', 'true');
  await rows(page).getByText('张氏外壳').tap();
  await expect(field).toContainText('张氏外壳');
});

test('says what is chosen in all groups, and asks again for a group that failed', async ({ page, factory }) => {
  const box = (name: string) => page.getByRole('checkbox', { name });
  await page.goto('/#/ChooseProduct');
  await box('遥控器上盖').tap();
  // Only one answer fails. When the group is opened again further down, the request gets the
  // factory's usual answer.
  factory.answer('GET/getProductListByGroupId', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '常规产品').tap();
  await expect(page.getByRole('main').getByText('服务器繁忙')).toBeVisible();
  await expect(rows(page), 'those of the group before').toHaveCount(0);
  await button(page, '小批量产品').tap();
  await box('全选').tap();
  await expect(box('全选')).toBeChecked();
  const chosen = page.getByRole('contentinfo');
  // The seven include the product ticked in the first group, though 全选 was tapped in another one.
  await expect(chosen).toContainText('已选择 7');
  await expect(chosen).toContainText('遥控器上盖、');
  await button(page, '常规产品').tap();
  await expect(box('电源适配器外壳')).not.toBeChecked();
  // 全选 speaks for the group on show, so the full choice in the other group leaves it unticked
  // here.
  await expect(box('全选')).not.toBeChecked();
});

test('chooses a dialling code before anybody has signed in', async ({ page }) => {
  await page.goto('/#/ForgetPwdPage');
  await button(page, '+86').tap();
  await search(page).fill('852');
  await rows(page).getByText('中国香港').tap();
  await expect(button(page, '+852')).toBeVisible();
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('looks through the folders of the program disk', async ({ page, factory }) => {
    const folder = factory.store.plants.CNC.products[1]!;
    // Reads the last request at the time of the call. The list has to have been asked for by then,
    // or there is no query to read.
    const asked = () => factory.received('GET/programDiskList').at(-1)!.query;
    await page.goto('/#/ChooseProgramPage');
    await rows(page).getByText(folder.name).tap();
    await expect(rows(page).first()).toContainText('.NC');
    await search(page).fill('粗加工');
    expect(asked().searchContent).toBe(''); // only once the keyboard's search key is pressed
    // Cancelling empties the field without a search, so the word has to be typed again before
    // Enter.
    await button(page, '取消').tap();
    await expect(search(page)).toHaveValue('');
    await search(page).fill('粗加工');
    await search(page).press('Enter');
    // Waiting for the single row makes sure that the search has been answered, so the query below
    // can be read without polling.
    await expect(rows(page)).toHaveCount(1);
    expect(asked()).toMatchObject({ programId: folder.id, searchContent: '粗加工', pageIndex: '1' });
    await button(page, '根目录 >').tap();
    // Going to the root changes the folder to 0 and keeps the word searched for.
    await expect.poll(asked).toMatchObject({ programId: '0', searchContent: '粗加工' });
  });

  test('asks for the production records of a time and a state', async ({ page, factory }) => {
    // Yields undefined before the first request, which lets expect.poll try again instead of
    // throwing.
    const asked = () => factory.received('GET/getReportProductionRecords').at(-1)?.query;
    await page.goto('/#/ChooseProductionRecordPage');
    await expect.poll(asked).toMatchObject({ timeType: '0', isReport: '0' });
    // Without a machine in the address, the query leaves the key out and does not send it empty.
    expect(asked()).not.toHaveProperty('machineId');
    await button(page, '全部').tap();
    await page.getByRole('menuitem', { name: '未报工' }).tap();
    await page.getByRole('radio', { name: '昨日' }).tap();
    await expect.poll(asked).toMatchObject({ timeType: '2', isReport: '2' });
    await page.getByRole('radio', { name: '自定义' }).tap();
    await agree(page);
    await expect.poll(asked).toMatchObject({ timeType: '3', startTime: expect.any(String), endTime: expect.any(String) });
  });
});

test('production records of own days are asked for with days, also when the user has left the choice of them', async ({
  page,
  factory,
}) => {
  const asked = () => factory.received('GET/getReportProductionRecords').at(-1)?.query;
  await page.goto('/#/IMMChooseProductionRecordPage');
  await page.getByRole('radio', { name: '自定义' }).tap();
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).tap();
  await button(page, '全部').tap();
  await page.getByRole('menuitem', { name: '未报工' }).tap();
  // Cancelling the dialog leaves 自定义 chosen, so the next request, set off by the other filter,
  // must still bring a start time along with timeType 3.
  await expect.poll(asked).toMatchObject({ isReport: '2', timeType: '3', startTime: expect.any(String) });
});

test('a production record says what has been reported of it', async ({ page, factory }) => {
  await page.goto('/#/IMMChooseProductionRecordPage');
  await button(page, '全部').tap();
  await page.getByRole('menuitem', { name: '已报工' }).tap();
  // The digit after 详情 has to be 1 to 9, which passes over records whose count is 0 and would have
  // an empty list of details.
  const record = rows(page)
    .filter({ has: page.getByRole('button', { name: /^详情[1-9]/ }) })
    .first();
  await record.getByRole('button', { name: /^详情/ }).tap();
  await expect(page.getByRole('heading', { name: '报工明细' })).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
  const { recordId } = factory.received('GET/getReportRecordOfProduce').at(-1)!.query;
  // The list of reports and the details of the production are two requests, and both have to name
  // the same record.
  expect(factory.received('GET/getJobDetailsProductionInfo').at(-1)!.query.productionRecordId).toBe(recordId);
});
