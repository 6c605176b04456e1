/*
 * Creates, edits and deletes products through the pages, then checks the forms that the factory
 * received and the products in its store. The helpers at the top fill in the two parts of the form
 * that need dialogs of their own, colours and moulds. Much of it is about what a form leaves out:
 * a missing field and an empty one are different messages, and a value the user did not touch must
 * not be lost.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { button, dialog, field, front, row, rows, title } from './locators';
import { fromMenu } from './steps';
import { expect, test } from './test';

const productsOf = ({ store }: Factory) => store.plants.IMM.products;
/**
 * Refused requests are in this list too, in the order in which they came.
 */
const sent = (factory: Factory, operation: string) => factory.received(`POST/${operation}`).map(({ form }) => form);
async function makeUpColor(page: Page, name: string) {
  await row(page, '产品颜色').tap();
  await button(page, '新增颜色').tap();
  await dialog(page).getByRole('textbox').fill(name);
  await button(page, '确认').tap();
  // Two confirmations are needed: one for the new name, one for the choice of colours. The second
  // button is matched only by how its text begins.
  await button(page, /^确定/).tap();
}
async function addMould(page: Page, no: string, output: string) {
  await button(page, '请添加').tap();
  await button(page, new RegExp(`模具\\s*${no}`)).tap();
  await dialog(page).getByRole('textbox').fill(output);
  await button(page, '确认').tap();
}

test('a new product stands in the archive, with a colour that nobody had before', async ({ page, factory }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '工作台' }).tap();
  await button(page, '产品档案').tap();
  await button(page, '新增产品').tap();
  await field(page, '产品编号').fill('IP-2001');
  await field(page, '产品名称').fill('安全帽');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入标准周期')).toBeVisible();
  // The second field follows from the first: 3600 / 0.7 = 5142.86, shown as 5142. A cycle of 0 has
  // no such result and leaves the field empty.
  await field(page, '标准周期').fill('0');
  await expect(field(page, '标准模数')).toHaveValue('');
  await field(page, '标准周期').fill('0.7');
  await expect(field(page, '标准模数')).toHaveValue('5142');
  await field(page, '包装规格').fill('12');
  await field(page, '单位').fill('箱');
  await field(page, '客户料号').fill('KH-9');
  await addMould(page, 'MJ-1003A', '2');
  // The same mould once more, with another number. The form must carry it only once, and with the
  // first number: 303A#2.
  await addMould(page, 'MJ-1003A', '4');
  await makeUpColor(page, '荧光黄');

  factory.answer('POST/addProducts', { code: '0', msg: '产品编号已存在' }, { times: 1 });
  await button(page, '保存').tap();
  await expect(page.getByText('产品编号已存在')).toBeVisible();
  await button(page, '保存').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  // The second form, because the refused one was received as well. The refusal must not have
  // emptied the page, since nothing is filled in again.
  const form = sent(factory, 'addProducts')[1]!;
  expect(form).toMatchObject({
    productColorName: '荧光黄',
    moldIdList: '303A#2',
    groupId: '0',
    productType: '0',
    packageSpecQty: '12',
    packageSpecUnit: '箱',
  });
  // No picture was chosen, so the field is absent and not merely empty.
  expect(form).not.toHaveProperty('images');
  await button(page, /安全帽/).tap();
  await expect(page.getByText('12箱')).toBeVisible();
});

test('a saved product shows as the server has it, and can be changed only then', async ({ page, factory }) => {
  const product = productsOf(factory)[2]!;
  const { id, color } = product;
  await page.goto('/#/ProductRecordListPage');
  // The number is typed in small letters, and the search must find it all the same.
  await page.getByRole('textbox').fill(product.no.toLowerCase());
  await rows(page).getByRole('button').last().tap();
  await fromMenu(page, '编辑');
  await field(page, '产品名称').fill('左车灯支架');
  await makeUpColor(page, '荧光黄');
  // Two refusals: one meets the reading after the save, the other the first attempt to edit. Only
  // the second attempt gets the product and opens the form.
  factory.answer('GET/productDetails', { code: '0', msg: '稍后再试' }, { times: 2 });
  await button(page, '保存').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(button(page, '保存')).toHaveCount(0);
  // The new colour goes in front of the one the product already had, joined by a comma.
  expect(sent(factory, 'updateProductInfo')[0]).toMatchObject({ productId: id, productColorName: `荧光黄,${color}` });

  await fromMenu(page, '编辑');
  await expect(page.getByText('稍后再试')).toBeVisible();
  await fromMenu(page, '编辑');
  await row(page, '产品颜色').tap();
  // The colour made up before is now one of the factory's, and must not be listed a second time.
  await expect(page.getByRole('checkbox', { name: '荧光黄' })).toHaveCount(1);
  await page.goBack();
  await page.goBack();
  await expect(rows(page)).toContainText('左车灯支架');
});

test('a product keeps none of the moulds that were taken away', async ({ page, factory }) => {
  const product = productsOf(factory)[2]!;
  await page.goto(`/#/ProductDetailPage?productId=${product.id}`);
  await fromMenu(page, '编辑');
  const moulds = page.getByRole('group', { name: '关联模具' }).getByRole('button').filter({ hasText: /\S/ });
  // count() does not wait. Without this line the loop could find no moulds yet, end at once and
  // take none away.
  await expect(moulds.first()).toBeVisible();
  // Each tap removes a mould and the next one moves up, so it is always the first that is tapped.
  while (await moulds.count()) await moulds.first().tap();
  await button(page, '保存').tap();
  // An empty list has to be sent: leaving the field out would not say that the moulds are gone.
  await expect.poll(() => product.written).toMatchObject({ moldIdList: '' });
});

test('a store that keeps its pictures for itself holds up no save', async ({ page, factory }) => {
  const product = productsOf(factory)[0]!;
  // A copy, so that a change made to the product's own array would be noticed.
  const pictures = [...product.pictures];
  // The handler neither answers nor aborts, so requests for the pictures stay open for the whole
  // test.
  await page.route('**/oss/**', () => {});
  await page.goto(`/#/ProductDetailPage?productId=${product.id}`);
  await fromMenu(page, '编辑');
  await button(page, '保存').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(product.pictures).toEqual(pictures);
});

test('no colour is made up as long as those of the factory are unknown', async ({ page, factory }) => {
  const { id, color } = productsOf(factory)[2]!;
  await page.goto(`/#/ProductDetailPage?productId=${id}`);
  await fromMenu(page, '编辑');
  // Set only now, so that the refusal meets the list of colours which the next tap asks for.
  factory.answer('GET/getNormalDropdownOption', { code: '0', msg: '稍后再试' }, { times: 1 });
  await row(page, '产品颜色').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  await expect(button(page, '新增颜色')).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(page.getByRole('checkbox', { name: color })).toBeChecked();
  await expect(button(page, '新增颜色')).toBeVisible();
});

test('what was not changed goes out as it came, a colour without an id too, and the wage that the plant has set', async ({
  page,
  factory,
}) => {
  const record = { productNo: 'IP-1', productName: '手柄', cycletime: '20', productColor: '黑色', groupId: '0' };
  // This record names a colour without an id, and has neither moulds nor a product type. It holds
  // two wages, and the 0.5 of the plant must win over its own 0.2, on the page and in the form.
  factory.answer('GET/productDetails', { code: '1', data: { ...record, pieceRate: '0.2', tourPieceWage: '0.5' } });
  await page.goto('/#/ProductDetailPage?productId=I201&onlyEdit=1');
  await button(page, '编辑').tap();
  await expect(page.getByText('0.5元')).toBeVisible();
  await field(page, '客户料号').fill('KH-1');
  await button(page, '保存').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  const [form] = sent(factory, 'updateProductInfo');
  expect(form).toMatchObject({ cycletime: '20', productColorName: '黑色', groupId: '0', pieceRate: '0.5' });
  // The answer said nothing about moulds. An empty field would take them away, so none may be
  // sent.
  expect(form).not.toHaveProperty('moldIdList');
  expect(form, 'it is no part of another product').not.toHaveProperty('productType');
});

test('a product is deleted, unless the page was opened only to look at it', async ({ page, factory }) => {
  const [, product] = productsOf(factory);
  // Empties the array in place, so whoever holds it sees no tasks any more.
  factory.store.plants.IMM.tasks.splice(0); // nobody makes it any more
  // A locator searches anew at each use, so this one serves the detail page and later the list.
  const shown = front(page).getByText(product!.no, { exact: true }).filter({ visible: true });
  await page.goto(`/#/ProductDetailPage?partId=${product!.id}&canEdit=0`);
  // Has to come first: while the page is loading there is no menu either, and the check below
  // would pass for nothing.
  await expect(shown).toBeVisible();
  await expect(button(page, '更多')).toHaveCount(0);

  await page.goto('/#/ProductRecordListPage');
  await button(page, new RegExp(product!.no)).tap();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(title(page, '产品档案')).toBeVisible();
  await expect(shown).toHaveCount(0);
});
