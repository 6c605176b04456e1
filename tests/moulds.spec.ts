/*
 * Walks the mould pages as a user would and holds them against the factory, which answers their
 * requests and records them. A test picks a mould from the store, taps through the pages, and then
 * compares what is visible or what was posted. An answer given with times: 1 meets the first
 * matching request, and the next one is answered as usual. Many checks concern pages that must
 * agree after a change, such as the archive and the detail of one mould.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { maintenances } from '../factory/store/maintenances';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

const mouldsOf = ({ store }: Factory) => store.plants.IMM.moulds;
/** The list of all moulds begins with it. */
const firstShown = (factory: Factory) => mouldsOf(factory).find(({ product }) => product.name === '车灯支架')!;
const openMould = (page: Page, { id }: { id: string }) => page.goto(`/#/MoldEditManagePage?moldId=${id}`);
/**
 * Forms come in the order they were posted, and a refused post counts too: one refusal and one
 * success give two forms.
 */
const sent = (factory: Factory, operation: string) => factory.received(`POST/${operation}`).map(({ form }) => form);

test('a new mould stands in the archive, however often its form was refused', async ({ page, factory }) => {
  await page.goto('/#/MoldManageListPage');
  await button(page, '新增模具').tap();
  await button(page, '保存').tap();
  await expect(page.getByText('请输入模具编号')).toBeVisible();
  await field(page, '模具编号').fill('MJ-2001');
  await field(page, '模具名称').fill('安全帽模具');
  // The x must not reach the server: the form below is expected to carry output '2'.
  await field(page, '模具穴数').fill('2x');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入资产编号')).toBeVisible();
  await field(page, '资产编号').fill('ZC-9');
  for (const core of ['A', 'B']) {
    await button(page, '请添加').tap();
    await dialog(page).getByRole('textbox').fill(core);
    await button(page, '确认').tap();
  }
  await row(page, '状态').tap();
  await dialog(page).getByText('封存').tap();

  // Both checks in the page have passed by now, so this refusal is the server's. The next 保存 is
  // tapped without typing anything again, so the form has to stay filled.
  factory.answer('POST/addMold', { code: '0', msg: '模具编号已存在' }, { times: 1 });
  await button(page, '保存').tap();
  await expect(page.getByText('模具编号已存在')).toBeVisible();
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The first form is the refused one, so the second is taken. Had the two incomplete attempts
  // been posted as well, this would be the one without cores, and the comparison would fail.
  const [, form] = sent(factory, 'addMold');
  const values = { moldNo: 'MJ-2001', output: '2', groupId: '0', groupName: '全部模具', status: '6', mouren: 'A,B' };
  expect(form).toMatchObject(values);
  // A field nobody filled is left out altogether, unlike one that was cleared, which goes out as
  // an empty string.
  expect(form).not.toHaveProperty('moldWeight');
  await expect(button(page, /安全帽模具/)).toBeVisible();
});

test('a mould is changed on the page that shows it, and the archive follows', async ({ page, factory }) => {
  const mould = firstShown(factory);
  await page.goto('/#/MoldManageListPage');
  await page.getByRole('textbox').fill(mould.no.toLowerCase());
  await button(page, new RegExp(mould.no)).tap();
  await fromMenu(page, '编辑');
  // The mould shows one picture more than its product has: with two product pictures the button
  // reads 2/3. The posted images must come to the same number, so that saving loses none.
  const pictures = 1 + mould.product.pictures.length;
  await expect(button(page, `2/${pictures}`).locator('> *')).toBeVisible(); // a picture, not an empty frame
  await field(page, '模具名称').fill('左车灯支架模具');
  await field(page, '开模行程').fill('');
  await expect(field(page, '最后使用时间')).toHaveCount(0);
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  await expect(button(page, '保存')).toHaveCount(0);
  const [form] = sent(factory, 'updateMoldInfo');
  expect(form).toMatchObject({ moldId: mould.id, moldNo: mould.no, openTrip: '', lastOperateTime: expect.any(String) });
  expect(JSON.parse(form!.images!)).toHaveLength(pictures);
  await page.goBack();
  await expect(button(page, /左车灯支架模具/)).toBeVisible();
});

test('what is typed while the server is slow goes out, and nothing is typed into a mould that could not be read', async ({
  page,
  factory,
}) => {
  const mould = mouldsOf(factory)[0]!;
  factory.answer('GET/getMoldDetails', { code: '0', msg: '稍后再试' }, { times: 1 });
  await openMould(page, mould);
  await expect(page.getByRole('main').getByText('稍后再试')).toBeVisible();
  await expect(button(page, '更多')).toHaveCount(0); // nothing can be changed or deleted unseen
  await button(page, '重新加载').tap();
  await expect(page.getByText(mould.no, { exact: true })).toBeVisible();

  // The answer has to be held before 编辑 is tapped, or it could arrive before anything is typed.
  // Calling answer() lets it through.
  const answer = await holdAnswers(page, 'GET/getCustomViewSettingsItemTitle');
  await fromMenu(page, '编辑');
  await field(page, '资产编号').fill('ZC-NEW');
  answer();
  await expect(field(page, '验收压力')).toBeVisible();
  await loseAnswer(page, 'POST/updateMoldInfo');
  await button(page, '保存').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The last form is read because the attempt with the lost answer was posted too. customs is a
  // string, so toContain looks for a part of it.
  expect(sent(factory, 'updateMoldInfo').at(-1)!.customs).toContain('ZC-NEW');
});

test('who comes after another user does not see what that one was allowed to see', async ({ page, factory }) => {
  await page.goto('/#/MoldManageListPage');
  // Without waiting for the rows, the first user might leave nothing behind, and the test would
  // pass without proving anything.
  await expect(rows(page).first()).toBeVisible();
  await page.evaluate(() => localStorage.setItem('userId', 'next'));
  factory.answer('GET/getMoldList', { code: '0', msg: '没有查看模具的权限' });
  await page.reload();
  await expect(page.getByText('没有查看模具的权限').first()).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
});

test('a mould is deleted by those who may', async ({ page, factory }) => {
  const mould = firstShown(factory);
  forbidden(factory.store).add('v2/POST/updateMoldInfo');
  await page.goto('/#/MoldManageListPage');
  await button(page, new RegExp(mould.no)).tap();
  await fromMenu(page, '编辑');
  await expect(page.getByText('没有功能权限')).toBeVisible();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(title(page, '模具档案')).toBeVisible();
  await expect(button(page, new RegExp(mould.no))).toHaveCount(0);
});

test('of the states of a mould, the user says those that no work brings about', async ({ page, factory }) => {
  const mould = mouldsOf(factory)[0]!;
  const state = (name: string) => page.getByRole('checkbox', { name });
  const names = ['空闲', '使用中', '保养中', '待维修', '维修中', '已报废', '封存', '已出库'];
  // Position, code and number agree: 封存 is the seventh name, so it gets S6 and statusInt '6', and
  // 已出库 gets S7 and '7'. Only 空闲 starts out selected.
  const status = names.map((name, n) => ({
    status: `S${n}`,
    statusInt: String(n),
    statusByLanguage: name,
    isSelect: n === 0 ? '1' : '0',
  }));
  factory.answer('GET/getMoldStatusNew', { code: '1', data: { moldStockType: '0', status } });
  await openMould(page, mould);
  await fromMenu(page, '编辑');
  await row(page, '状态').tap();
  await expect(state('维修中')).toBeDisabled();
  // Choosing this takes the tick from 空闲, but 封存 chosen next is added to it, so two states are
  // sent together.
  await state('已出库').tap();
  await expect(state('空闲')).not.toBeChecked();
  await state('封存').tap();
  factory.answer('POST/moldStatusUpdate', { code: '1', data: { status: 'S6' } });
  await button(page, '确定').tap();
  await expect(row(page, '状态')).toContainText('封存');
  const told = JSON.parse(sent(factory, 'moldStatusUpdate')[0]!.status!) as typeof status;
  // The order is that of the list, not of the taps: 已出库 was tapped first, yet '6' comes before
  // '7'.
  expect(told.filter(({ isSelect }) => isSelect === '1').map((one) => one.statusInt)).toEqual(['6', '7']);

  // When nobody knows what has become of them, the last one known does not go out with the form.
  await row(page, '状态').tap();
  await state('封存').tap();
  await loseAnswer(page, 'POST/moldStatusUpdate');
  await button(page, '确定').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await page.goBack();
  await expect(row(page, '状态')).not.toContainText('封存');
  await button(page, '保存').tap();
  await expect(button(page, '保存')).toHaveCount(0);
  expect(sent(factory, 'updateMoldInfo')[0]).not.toHaveProperty('status');
});

test('the history of a mould leads to its repairs, maintenance and trials', async ({ page, factory }) => {
  // Starting from a maintenance record and taking its mould makes sure that 保养记录 has a row to show
  // and to open.
  const { object: mould } = maintenances(factory.store).find(({ target, state }) => target === 'mold' && state === '2')!;
  factory.answer('GET/getMoldDetailedList', {
    code: '1',
    data: [
      { moldType: '上机', operationName: '设备', workNum: 1200, moldLifeTime: 1000 },
      { moldType: '入库', operationName: '操作人', operationDetails: '王磊', position: 'A区', remark: '已清洁' },
    ],
  });
  await openMould(page, mould);
  await fromMenu(page, '查看履历');
  await expect(page.getByText('1200模')).toHaveCSS('color', 'rgb(236, 64, 59)');
  // useInnerText compares the text as it is rendered, with its line breaks; the plain text content
  // could run the lines together.
  await expect(page.getByText('操作人：王磊')).toHaveText(/：王磊\n库位：A区\n备注：已清洁/, { useInnerText: true });
  await tab(page, '保养记录').tap();
  await expect(rows(page).first()).toContainText('系统');
  await button(page, mould.name).first().tap();
  await expect(title(page, '模具保养详情')).toBeVisible();
  await page.goBack();
  await tab(page, '维修记录').tap();
  await expect(
    rows(page)
      .or(front(page).getByText('暂无数据').filter({ visible: true }))
      .first(),
  ).toBeVisible();
  const question = { moldId: mould.id, processType: '1', callType: '1' };
  await expect.poll(() => factory.received('GET/getEndMoldFixList')[0]?.query).toMatchObject(question);
});

test('a mould to repair is found under its letter or by its code', async ({ page, factory }) => {
  const [other, mould] = [mouldsOf(factory)[0]!, firstShown(factory)];
  await addScanner(page);
  await page.goto('/#/FixMoldComplexAddPage?processType=1');
  await row(page, '故障模具').tap();
  await button(page, new RegExp(mould.no)).tap();
  await expect(row(page, '故障模具')).toContainText(mould.no);
  await row(page, '故障模具').tap();
  // The two codes are scanned in this order. The first is no mould and is refused, but the page
  // stays ready for another scan; the second names a mould by its id and replaces the one chosen
  // from the list.
  await lay(page, 'SN:1', `quorvanta:{"type":"mold","moldId":"${other.id}"}`);
  await button(page, '扫码').tap();
  await expect(page.getByText('二维码与模具不符')).toBeVisible();
  await button(page, '扫码').tap();
  await expect(row(page, '故障模具')).toContainText(other.no);
});

test('a scanned mould follows what was changed in its detail', async ({ page, factory }) => {
  const mould = mouldsOf(factory)[1]!;
  await page.goto(`/#/MoldOperationPage?moldId=${mould.id}`);
  await button(page, '模具详情').tap();
  await button(page, '编辑').tap(); // the only thing that can be done there
  await field(page, '模具名称').fill('备用模具');
  await button(page, '保存').tap();
  // 编辑 showing again means that the change was saved. Going back sooner could leave the page
  // before the answer had come.
  await expect(button(page, '编辑')).toBeVisible();
  await page.goBack();
  await expect(title(page, '备用模具')).toBeVisible();
});
