/*
 * Opens the sheets of machine parameters, with a page for each kind of machine, and checks that
 * what a user types outlasts reloads, refused saves and late answers, or is dropped after a
 * question. `open` shows the sheet of a machine itself, `openTrial` the one that a mould trial
 * keeps; `cell` and `type` then find and change a parameter by its name. One group follows a
 * machine that sends its parameters, where the answer about its progress is changed with `step`
 * while the page keeps asking.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { type Sheet, sheetTypeOf } from '../factory/store/craftSheets';
import { inspections } from '../factory/store/inspections';
import { mouldTrials } from '../factory/store/mouldTrials';
import { endsWith, gate, holdAnswers } from './gate';
import { button, dialog, front, tab, title } from './locators';
import { pullDown } from './pullDown';
import { expect, test } from './test';

// One machine of five is of each kind.
const pages = ['Normal', 'VKO', 'DV', 'QZTR', 'Dynamic'] as const;
type Kind = (typeof pages)[number];
/**
 * The order of `pages` does double duty: it is also the position of the machine, so 'VKO', second
 * in the list, needs `machines[1]` to be of that kind.
 */
const machineOf = (factory: Factory, kind: Kind) => factory.store.plants.IMM.machines[pages.indexOf(kind)]!;
const open = (page: Page, factory: Factory, kind: Kind, more = '') =>
  page.goto(`/#/${kind}ProcessPage?dataId=${machineOf(factory, kind).id}${more}`);
/** The sheet that the trial of a mould keeps of its machine. */
function openTrial(page: Page, factory: Factory, kind: Kind) {
  const trial = mouldTrials(factory.store).all.find(({ stage }) => stage === 'inTrial')!;
  // Makes the trial belong to a machine of the wanted kind by changing the store, which has to
  // happen before the page reads the item.
  trial.written.deviceId = machineOf(factory, kind).id;
  const item = trial.items.find((one) => one.kind === '100')!;
  return page.goto(`/#/${kind}ProcessPage?dataId=${item.id}&isFromMoldTrial=1&isEditMode=1`);
}

/** A parameter that can be changed, by its name. */
const cell = (page: Page, name: string) => button(page, new RegExp(`^${name}( |$)`));
/**
 * The name becomes part of a pattern and must be followed by a space or the end, so 射出速度1 does not
 * also hit 射出速度10. Signs with a meaning in patterns have to be escaped by the caller.
 */
async function type(page: Page, name: string, value: string) {
  await cell(page, name).tap();
  await dialog(page).getByRole('textbox').fill(value);
  await dialog(page).getByRole('textbox').press('Enter');
}

test('the parameters of a machine are changed in a copy, which Back does not lose', async ({ page, factory }) => {
  const machine = machineOf(factory, 'Normal');
  await page.goto('/');
  await page.getByRole('listitem').filter({ hasText: machine.name }).tap();
  await button(page, '查看工艺').tap();
  await expect(title(page, `${machine.name}的当前工艺`)).toBeVisible();
  await expect(cell(page, '合模位置1')).toBeHidden(); // only to read
  await button(page, '编辑').tap();
  await type(page, '合模位置1', '250.5');
  await expect(front(page).getByText('250.5').filter({ visible: true }), 'where the mould opens to').toHaveCount(2);
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await button(page, '取消').tap();
  await expect(cell(page, '合模位置1')).toHaveText('250.5');
  await page.goBack();
  await button(page, '确认').tap();
  await expect(button(page, '编辑')).toBeVisible();
  await expect(front(page).getByText('250.5').filter({ visible: true })).toHaveCount(0);
});

test('an item of an inspection keeps the sheet, whatever happens on the way', async ({ page, factory }) => {
  // The joined text asks for three things at once: type IMM, state 0 and checkType 5.
  const inspection = inspections(factory.store).find(
    ({ type, state, checkType, isGuarded, task }) =>
      `${type}${state}${checkType}` === 'IMM05' && !isGuarded && sheetTypeOf(task.machine) !== '4',
  )!;
  const item = inspection.pieces[0]!.items.at(-1)!;
  await page.goto(`/#/QualityCheckDetailPage?checkId=${inspection.id}&checkStatus=0`);
  factory.answer('GET/getCustomViewSettingsItemTitle', { status: 500 }, { times: 1 }); // it is asked again which rows are required
  await page.getByRole('button', { name: '查看' }).last().tap();
  await type(page, '射出速度1', '77');
  await button(page, '保存').tap();
  // That the missing value is noticed shows that the titles were requested again: the first
  // answer, a 500, could not tell which rows are required.
  await expect(page.getByText('请输入干燥温度')).toBeVisible();
  await type(page, '干燥温度', '85');
  factory.answer('POST/saveItemManufactureParams', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '保存').tap();
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await expect(cell(page, '射出速度1')).toHaveText('77');
  await button(page, '保存').tap();
  await expect(button(page, '保存')).toBeHidden();
  expect(item.conclusion).toBe('1');
  // `dataJson` holds the sheet under a key that does not matter here, so the first value is taken.
  const [sheet] = Object.values(
    JSON.parse(factory.received('POST/saveItemManufactureParams').at(-1)!.form.dataJson!) as Record<string, any>,
  );
  expect(sheet.shootOut.speed1).toMatchObject({ value: '77', bigType: '射出', disabled: 0 });
  expect(sheet.customOptions[0]).toMatchObject({ title: '干燥温度', value: '85', bigType: 'Custom' });
  expect(sheet.otherInfo.deviceId).toBe(inspection.task.machine.id);
});

test('what was typed is still there after the phone has ended the app', async ({ page, factory }) => {
  await open(page, factory, 'DV', '&isEditMode=1');
  await type(page, '保压时间1', '9.9');
  await expect(cell(page, '保压时间1')).toHaveText('9.9');
  // A reload has the same effect as the end of the app: what lives only in the page's memory is
  // gone.
  await page.reload();
  await expect(dialog(page)).toContainText('是否恢复');
  await page.touchscreen.tap(200, 30); // beside it: what was kept is not lost by accident
  await page.goBack();
  await button(page, '是').tap();
  await expect(cell(page, '保压时间1')).toHaveText('9.9');
});

test('a sheet that is read anew while somebody types takes over what he types', async ({ page, factory }) => {
  await openTrial(page, factory, 'Normal');
  await type(page, '射出速度1', '11');
  await pullDown(page);
  await expect(dialog(page)).toContainText('会丢失');
  await button(page, '取消').tap();
  await expect(cell(page, '射出速度1')).toHaveText('11');
  const answer = await holdAnswers(page, 'GET/getManufactureParamsByItemId');
  await pullDown(page);
  await button(page, '确认').tap();
  await type(page, '射出速度2', '22');
  // Only now does the fresh sheet arrive. It replaces the 11, given up with the question, but not
  // the 22, typed after it.
  answer();
  await expect(cell(page, '射出速度1')).not.toHaveText('11');
  await expect(cell(page, '射出速度2')).toHaveText('22');
});

test('a mould trial takes the parameters of its machine, and keeps them', async ({ page, factory }) => {
  await openTrial(page, factory, 'VKO');
  const before = await cell(page, '射出速度1').textContent();
  const { opened, open: answer } = gate();
  await page.route(endsWith('GET/getManufactureParamsByItemId'), async (route) => {
    // Fetched first and held afterwards, so the answer has the values from before the update,
    // however late it arrives.
    const response = await route.fetch();
    await opened;
    await route.fulfill({ response });
  });
  // Set up before the pull, because a request that is already out would be missed. The update must
  // begin only when the older request is under way.
  const asked = page.waitForRequest('**/getManufactureParamsByItemId*');
  await pullDown(page);
  await asked;
  await button(page, '更新').tap();
  await expect(dialog(page)).toContainText('更新后将覆盖');
  await button(page, '确认').tap();
  await expect(cell(page, '射出速度1')).not.toHaveText(before!);
  const old = page.waitForResponse('**/getManufactureParamsByItemId*');
  answer(); // what the item had before
  await old;
  await type(page, '干燥温度', '85');
  await expect(cell(page, '射出速度1')).not.toHaveText(before!);
  await button(page, '保存').tap();
  await expect(page.getByText('射出')).toBeHidden();
  expect(factory.received('POST/saveItemManufactureParams')).toHaveLength(1);
});

test('what an upload has saved of a trial is not asked about again', async ({ page, factory }) => {
  await openTrial(page, factory, 'VKO');
  await type(page, '干燥温度', '85');
  await button(page, '上传至云盘').tap();
  await expect(dialog(page)).toContainText('自动保存');
  await button(page, '确认').tap();
  await expect(title(page, '上传备份')).toBeVisible();
  await page.goBack();
  await expect(cell(page, '干燥温度')).toContainText('85');
  // Back leaves at once: the upload has saved the change, so no question comes and no second save
  // is sent.
  await page.goBack();
  await expect(page.getByText('射出')).toBeHidden();
  expect(factory.received('POST/saveItemManufactureParams')).toHaveLength(1);
});

test('two injection units share what belongs to the machine', async ({ page, factory }) => {
  await open(page, factory, 'QZTR', '&isEditMode=1');
  // 开模位置6 belongs to the machine and shows in unit B as well. 射出速度1 belongs to one unit, so B
  // keeps its own and A still has the 99.
  await type(page, '开模位置6', '300');
  await type(page, '射出速度1', '99');
  await button(page, 'B').tap();
  await expect(cell(page, '开模位置6')).toHaveText('300');
  await expect(cell(page, '射出速度1')).not.toHaveText('99');
  await button(page, 'A').tap();
  await expect(cell(page, '射出速度1')).toHaveText('99');
});

test('tabs lead to the sections of a sheet that the plant has arranged, and follow them', async ({ page, factory }) => {
  await open(page, factory, 'Dynamic', '&isEditMode=1');
  await tab(page, '储料').tap();
  await expect(page.getByRole('heading', { name: '储料', exact: true })).toBeInViewport();
  await expect(tab(page, '储料')).toHaveAttribute('aria-selected', 'true');
  // The wheel scrolls whatever lies under the pointer, so that is first put over the sheet. -9999
  // is meant to reach the top from far down.
  await front(page).getByRole('button', { name: '速度 (%)' }).filter({ visible: true }).first().hover();
  await page.mouse.wheel(0, -9999);
  await expect(tab(page, '料筒温度')).toHaveAttribute('aria-selected', 'true');
  // The brackets are escaped since `cell` builds a pattern from the name; unescaped they would
  // form a group and match no bracket.
  await cell(page, String.raw`1区温度 \(℃\)`).tap();
  await dialog(page).getByRole('textbox').fill('自动'); // any text will do
  await button(page, '确认').tap();
  await expect(cell(page, String.raw`1区温度 \(℃\)`)).toContainText('自动');
});

test.describe('a machine sends its parameters', () => {
  const step = (factory: Factory, flowStatus: string) =>
    factory.answer('GET/getServerBackupBoxDataFlowStatus', { data: { flowStatus } });
  const begin = async (page: Page) => {
    await button(page, '同步').tap();
    await button(page, '确认').tap();
  };
  // One entry for each order sent: '0' starts the sending, '1' cancels it.
  const orders = (factory: Factory) => factory.received('POST/requestServerBackBoxData').map(({ form }) => form.cancel);
  const beside = (page: Page) => page.touchscreen.tap(200, 60);

  test('and goes on when nobody looks', async ({ page, factory }) => {
    await page.clock.install();
    await open(page, factory, 'Normal');
    await expect(button(page, '同步')).toBeVisible();
    step(factory, '2');
    await begin(page);
    await expect(dialog(page).locator('[aria-current]')).toHaveText('正在加密');
    await beside(page);
    await expect(page.getByText('已切换到后台')).toBeVisible();
    await button(page, '同步').tap(); // no further question
    await expect(dialog(page).locator('[aria-current]')).toHaveText('正在加密');
    // Counted before the end is announced, so that the sheet is seen to be read once more when the
    // sending is done.
    const reads = factory.received('GET/getCurrentProcess').length;
    step(factory, '7');
    // Runs the page's timers through five seconds at once, enough for the next question about the
    // progress.
    await page.clock.runFor(5000);
    await expect(page.getByText('参数同步已完成')).toBeVisible();
    await expect.poll(() => factory.received('GET/getCurrentProcess').length).toBe(reads + 1);
    expect(orders(factory)).toEqual(['0']);
  });

  test('not if the server refuses, also when that is said late', async ({ page, factory }) => {
    await open(page, factory, 'Normal');
    factory.answer('POST/requestServerBackBoxData', { code: '0', msg: '设备离线' }, { times: 1 });
    const answer = await holdAnswers(page, 'POST/requestServerBackBoxData');
    await begin(page);
    await beside(page);
    // The dialog is already left when the refusal comes; it has to be shown all the same, and the
    // next attempt starts from the question again.
    answer();
    await expect(page.getByText('设备离线')).toBeVisible();
    await begin(page); // asks again
    await button(page, '取消').tap();
    await expect.poll(() => orders(factory)).toEqual(['0', '0', '1']);
  });

  test('which shows by itself to whoever opens the sheet meanwhile', async ({ page, factory }) => {
    await page.clock.install();
    // Set before the page opens: the sending is already under way, and nobody taps 同步 here.
    step(factory, '3');
    await open(page, factory, 'Normal');
    await expect(dialog(page).locator('[aria-current]')).toHaveText('正在发送数据');
    step(factory, '5');
    await page.clock.runFor(5000);
    await expect(page.getByText('机器未连接')).toBeVisible();
    await expect(dialog(page)).toBeHidden();
  });
});

test('a sheet that cannot be read offers another try', async ({ page, factory }) => {
  // A text stands where the sheet needs an object, so the reading fails although the request
  // succeeds. This happens once; the second try gets the factory's usual sheet.
  factory.answer(
    'GET/getCurrentProcess',
    { data: { shootOut: 'broken' } satisfies Record<string, unknown> as Sheet },
    { times: 1 },
  );
  await open(page, factory, 'Normal');
  await button(page, '重新加载').tap();
  await expect(page.getByText('射出时间')).toBeVisible();
});
