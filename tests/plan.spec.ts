/*
 * Fills in the form for a new plan and checks what reaches the factory's store. Choosing a product
 * sets off several requests, whose answers fill further fields and add rows for its parts. The
 * tests delay or replace these answers to see which fields they may overwrite: typed text
 * survives, while customer and colour go with the product they came from. The buttons ‹ and › move
 * between the parts of one plan.
 */
import { workFor } from '../factory/store/catalogue';
import { toMinute } from '../factory/store/Clock';
import { button, dialog, field, front, row } from './locators';
import { scrollTo } from './scrollUntil';
import { expect, test } from './test';

test('plans the parts of a product, and leaves alone what was typed', async ({ page, factory }) => {
  const [whole] = factory.store.plants.IMM.products;
  // The proposed number takes a second, so it can arrive after MY-1 has been typed, and must not
  // replace it.
  factory.answer('GET/getAutomaticPlanNumber', { delay: 1000 }, { times: 1 });
  await page.goto('/#/IMMPlanAddPage');
  const submit = button(page, '提交');
  await field(page, '计划单号').fill('MY-1');
  await row(page, '产品名称').tap();
  // Set after the page has loaded and before the product is chosen, so that the parts arrive
  // during the typing below: 17 characters at 60 ms take about a second, the answer half of one.
  factory.answer('GET/getBOMChildProduct', { delay: 500 });
  const product = page.getByRole('listitem').getByText(whole!.name, { exact: true });
  await scrollTo(page, product);
  await product.tap();
  await field(page, '计划备注').pressSequentially('rows arrive above', { delay: 60 });
  await expect(field(page, '计划备注')).toHaveValue('rows arrive above');
  await field(page, '数量').first().fill('10');
  await expect(page.getByText('第 1 个/共 2 个子产品')).toBeVisible();
  // The first part is needed twice for each product, so 10 gives 20. The second is needed once,
  // and shows 10 further down.
  await expect(field(page, '数量').nth(1)).toHaveValue('20');
  await field(page, '数量').nth(1).fill('');
  await button(page, '›').tap();
  await expect(field(page, '数量').nth(1)).toHaveValue('10');
  await expect(field(page, '领料量')).toHaveValue('0.02');

  // The empty quantity belongs to the part that is not in view. The form has to go back to it, or
  // the user would not see what the message is about.
  await submit.tap();
  await expect(page.getByText('请输入数量')).toBeVisible();
  await expect(page.getByText('第 1 个/共 2 个子产品')).toBeVisible();
  await field(page, '数量').nth(1).fill('21');
  await submit.tap();
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();

  factory.answer('GET/calculationTaskDate', { delay: 500 });
  // A new total works out the parts again: 200 gives 400 and 200, and the 21 typed before is gone.
  await field(page, '数量').first().fill('200'); // what is sent waits for the answer
  // Both clicks happen in one go inside the page, before it can redraw or disable the button. One
  // plan must come of them, which is checked below by others being empty.
  await submit.evaluate((element: HTMLElement) => [element.click(), element.click()]);
  await expect(page.getByText('操作成功')).toBeVisible();
  const [plan, ...others] = factory.store.plants.IMM.plans.filter(({ no, parent }) => no === 'MY-1' && !parent);
  expect(others).toEqual([]);
  const { written } = plan!;
  expect(written).toMatchObject({
    planSingleNumber: 'MY-1',
    productId: whole!.id,
    plannedQuantity: '200',
    isBom: '1',
    urgent: '0',
  });
  // The end is the start that was sent plus the working time for 200 pieces, not for the earlier
  // 10.
  expect(written.planCompletionDate).toBe(toMinute(Date.parse(written.planStartDate!) + workFor(whole!, 200)));
  expect(JSON.parse(written.childData!)).toEqual([
    { productId: whole!.parts[0]!.part.id, taskQty: '400' },
    { productId: whole!.parts[1]!.part.id, taskQty: '200' },
  ]);
  expect(JSON.parse(written.customs!)).toMatchObject([{ key: 'custom1', value: 'B' }]);
});

test('another product takes customer and colour of the first one away', async ({ page, factory }) => {
  const [, second, third] = factory.store.plants.IMM.products;
  const choose = async (name: string) => {
    await row(page, '产品名称').tap();
    const product = page.getByRole('listitem').getByText(name, { exact: true });
    await scrollTo(page, product);
    await product.tap();
  };
  // These answers serve the first choice. The ones set further down have to be in place before the
  // next product is tapped.
  factory.answer('GET/listCustomer', { data: [{ customerName: '海川电器' }] }, { times: 1 });
  factory.answer('GET/productDetails', { data: { productColor: '红色', productColorId: '1' } }, { times: 1 });
  await page.goto('/#/IMMPlanAddPage');
  await choose(second!.name);
  // Waiting until both values are there makes sure that the empty fields at the end were really
  // cleared.
  await expect(field(page, '客户名称')).toHaveValue('海川电器');
  await expect(row(page, '产品颜色')).toContainText('红色');
  factory.answer('GET/listCustomer', { data: [] });
  factory.answer('GET/productDetails', { data: {} });
  await choose(third!.name);
  await expect(row(page, '产品颜色')).toContainText('请选择');
  await expect(field(page, '客户名称')).toHaveValue('');
});

test('the colour of a plan stays while its parts show, unless they have one of their own', async ({ page, factory }) => {
  const [whole] = factory.store.plants.IMM.products;
  await page.goto('/#/IMMPlanAddPage');
  const choose = async (name: string, entry: string) => {
    await row(page, name).tap();
    const found = front(page).getByRole('listitem').filter({ hasText: entry, visible: true }).first();
    await scrollTo(page, found);
    await found.tap();
  };
  await row(page, '产品颜色').tap();
  await expect(page.getByText('请先选择产品')).toBeVisible();
  await choose('产品名称', whole!.name);
  await expect(field(page, '数量').last()).toHaveValue(''); // nobody has said how many
  await choose('产品颜色', '红色');
  // This part has a specification but no colour, so the chosen red must stay.
  factory.answer('GET/productDetails', { data: { spec: 'ABS' } }, { times: 1 });
  await button(page, '›').tap();
  // The specification proves that the answer has arrived. Without this the colour would be checked
  // too early.
  await expect(field(page, '型号规格')).toHaveValue('ABS');
  await expect(row(page, '产品颜色')).toContainText('红色');
  await button(page, '‹').tap();
  // Back at the first part the factory's usual answer applies, which names a colour, and that one
  // replaces the red.
  await expect(row(page, '产品颜色')).toContainText(whole!.parts[0]!.part.color);
});
