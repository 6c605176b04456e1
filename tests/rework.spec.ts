/*
 * Follows reworks, which are products sent back for repair, from being reported through start and
 * finish to the lists and details of finished ones. The tests take a rework out of the factory's
 * store, work on it through the pages, and then compare the screen, the store and the forms that
 * were sent. The store hands out its live objects: what a page does shows in the rework a test
 * holds, and what a test writes into it is what the server answers next. A rework either concerns
 * one product with a code or a number of products without one, and the two kinds have different
 * pages and forms.
 */
import type { Page } from '@playwright/test';
import { reworks } from '../factory/areas/rework';
import type { Factory } from '../factory/Factory';
import { codeOf as codeOfLabel, labels } from '../factory/store/materials';
import { codeOf, stepsOf } from '../factory/store/pieces';
import type { Rework } from '../factory/store/reworks';
import { gate } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { expect, test } from './test';

test.use({ login: { systemType: 'ASSEMBLY' } });

/**
 * Picks the page by the kind of rework: with place `Edit`, one that has a code opens
 * `RemakeEditCode`, one without opens `RemakeEditNumber`. The state is written into the address as
 * it is at this moment, so the page learns nothing from the address when the store changes later.
 */
const open = (page: Page, { id, code, state }: Rework, place = 'Detail') =>
  page.goto(`/#/Remake${place}${code ? 'Code' : 'Number'}?repairId=${id}&repairStatus=${state}`);
/**
 * Gives the first rework that fits, as the live object and not a copy. Something must fit: the `!`
 * only quiets the type check, and a test would fail later on `undefined`.
 */
const find = (factory: Factory, fits: (rework: Rework) => boolean) => reworks(factory.store).find(fits)!;
/**
 * Chooses a value in a row that opens a dialog. The match is exact because one name may be part of
 * another. In here `title` is the label of the row and hides the imported locator of that name.
 */
const pick = async (page: Page, title: string, name: string) => {
  await row(page, title).tap();
  await dialog(page).getByText(name, { exact: true }).tap();
};

test('a product is repaired, from the first list to the last', async ({ page, factory }) => {
  const rework = reworks(factory.store)[0]!;
  const [first] = rework.task.processTask!.workCentre.procedures;
  await page.goto('/#/Remake');
  await expect(rows(page)).toHaveCount(4);
  // Refuses one request only, so the same tap works the second time. In between, the list must
  // still have its four rows, as nothing was started.
  factory.answer('POST/startRepair', { code: '0', msg: '返修单已被删除' }, { times: 1 });
  await button(page, '开始返修').first().tap();
  await expect(page.getByText('返修单已被删除')).toBeVisible();
  await expect(rows(page)).toHaveCount(4);
  await button(page, '开始返修').first().tap();
  await expect(title(page, '返修详情')).toBeVisible();
  // The page has changed the very object taken from the store at the beginning.
  expect(rework.state).toBe('1');
  await expect(button(page, '开始返修')).toHaveCount(1); // those of the list have gone
  await button(page, '开始返修').tap();

  // The process to return to can't be chosen before the one where the fault arose; the tap brings
  // up a message instead of a dialog.
  await row(page, '返回工序').tap();
  await expect(page.getByText('请选择生产工序', { exact: true })).toBeVisible();
  await pick(page, '生产工序', first!.name);
  await pick(page, '返回工序', first!.name);
  // With this outcome, that the product can't be repaired, there is no process to return to, so
  // its row goes away. Switching back to 合格 brings the row back empty, and finishing is refused
  // until it is filled again.
  await pick(page, '返修结论', '无法返修');
  await expect(row(page, '返回工序')).toBeHidden();
  await pick(page, '返修结论', '合格');
  await button(page, '结束返修').tap();
  await expect(page.getByText('请选择返回工序')).toBeVisible(); // what was chosen for another outcome says nothing of this one
  await pick(page, '返回工序', first!.name);
  // After this single failure the form must still hold its entries, since the next tap sends them
  // without anything being chosen anew.
  factory.answer('POST/endRepair', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '结束返修').tap();
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await button(page, '结束返修').tap();
  await expect(rows(page)).toHaveCount(3);
  // `repairResult` is a string and is compared character by character, so even the space after its
  // colon counts. Fields not named here may be present.
  expect(factory.received('POST/endRepair').at(-1)!.form).toMatchObject({
    repairId: rework.id,
    inputMode: '1',
    repairResult: '[{"repairResult": "合格"}]',
    happenProcessId: first!.id,
    returnProcessName: first!.name,
  });
  await tab(page, '已返修').tap();
  await expect(rows(page).first()).toContainText(rework.code!);
  await expect(button(page, '新增返修')).toHaveCount(0);
});

test('a rework that a colleague has finished can’t be started any more', async ({ page, factory }) => {
  const rework = find(factory, ({ state, code }) => state === '0' && Boolean(code));
  // Borrows the ending of another finished rework, so that the one changed below has a complete
  // outcome for the page to show.
  const ended = find(factory, ({ state, code }) => state === '2' && Boolean(code))!.ended;
  await open(page, rework);
  await expect(button(page, '开始返修')).toBeVisible();
  // Plays the colleague: the store changes while the open page still shows the rework as waiting.
  // Only the answer to the tap can tell the page, which then has to drop the button and show the
  // outcome.
  Object.assign(rework, { state: '2', ended });
  await button(page, '开始返修').tap();
  await expect(page.getByText('返修已结束，请刷新')).toBeVisible();
  await expect(button(page, '开始返修')).toBeHidden();
  await expect(page.getByText('返修结论')).toBeVisible();
});

test('a rework is begun once, though the page on which it is finished comes late', async ({ page, factory }) => {
  await open(
    page,
    find(factory, ({ state, code }) => state === '0' && Boolean(code)),
  );
  const late = gate();
  // Holds back the script of the finishing page until the gate opens, which stretches the moment
  // between starting the rework and showing the next page. The route must be set before the tap
  // that loads the script.
  await page.route(/FinishRework.*\.js/, (route) => late.opened.then(() => route.continue()));
  await button(page, '开始返修').tap();
  await expect(page.getByText('请稍后...')).toBeVisible();
  await page.goBack();
  late.open();
  // The first tap has already started the rework on the server, so this one may only lead on to
  // the finishing page. A second start would make the count below two.
  await button(page, '开始返修').tap();
  await expect(button(page, '结束返修')).toBeVisible();
  expect(factory.received('POST/startRepair')).toHaveLength(1);
});

test('of a number of products it is said how many have ended how', async ({ page, factory }) => {
  const rework = find(factory, ({ state, code }) => state === '1' && !code);
  // More than three pieces are needed, because three are reported as good below and some should be
  // left over.
  const bad = factory.store.plants.ASSEMBLY.ledger.defects.find(({ pieces }) => pieces > 3)!;
  const { pieces } = bad;
  // Makes this the rework's only defect, so that the repaired pieces can be taken off no other
  // one.
  rework.defects = [bad];
  const [first] = rework.task.processTask!.workCentre.procedures;
  // The list of outcomes fails to load once, so the page first offers to load again; that second
  // request gets the usual answer.
  factory.answer('GET/getRepairResultList', { status: 502 }, { times: 1 });
  await open(page, rework, 'Edit');
  await button(page, '重新加载').tap();
  await button(page, '结束返修').tap();
  await expect(page.getByText('请输入数量')).toBeVisible();
  await page.getByRole('textbox', { name: '合格' }).fill('3');
  await pick(page, '生产工序', first!.name);
  await pick(page, '返回工序', first!.name);
  await button(page, '结束返修').tap();
  await expect.poll(() => rework.state).toBe('2');
  // Outcomes left blank are sent all the same, with the number 0 as a string. The text is put
  // together by hand because spacing and order count: each entry begins with a comma and follows
  // 合格 with its 3.
  const others = ['无法返修', '无需返修', '降级使用'].map((id) => `, {"repairResult": "${id}", "resultNum":"0"}`);
  expect(factory.received('POST/endRepair')[0]!.form).toMatchObject({
    inputMode: '0',
    repairResult: `[{"repairResult": "合格", "resultNum":"3"}${others.join('')}]`,
  });
  // With 5 pieces at the start, for example, 2 remain.
  expect(bad.pieces).toBe(pieces - 3); // their task has so many more good ones
});

test('the labels of material that was replaced are scanned or typed anew', async ({ page, factory }) => {
  // Must come before the page is opened, since an init script takes effect only when a document
  // loads.
  await addScanner(page);
  const rework = find(factory, ({ state, code }) => state === '1' && Boolean(code));
  const [first, second, ...others] = rework.bindings;
  await open(page, rework, 'Edit');
  await button(page, '编辑').tap();
  // Both codes of the first material carry its name, hence two fields. The order matters below:
  // the first is scanned anew, the second keeps its code.
  const codes = front(page).getByRole('textbox', { name: first!.material }).filter({ visible: true });
  await expect(codes).toHaveCount(2);
  await expect(page.getByText('已更换')).toHaveCount(0);

  // Another label of the same material; `page` is renamed to `n` here because the browser page
  // already has that name.
  const label = labels(factory.store).find(({ material, page: n }) => material.name === first!.material && n === 5)!;
  await lay(page, codeOfLabel(label, 'ASSEMBLY'));
  await button(page, '扫码').first().tap();
  await expect(codes.first()).toHaveValue(label.code);
  await expect(page.getByText('已更换')).toHaveCount(1);
  // The same label except for an id that the store doesn't know. The scan is refused and the field
  // keeps the code read before.
  await lay(page, codeOfLabel({ ...label, id: 'L0' }, 'ASSEMBLY'));
  await button(page, '扫码').first().tap();
  await expect(page.getByText('未查询到物料标签数据')).toBeVisible();
  await expect(codes.first()).toHaveValue(label.code);
  await lay(page, factory.store.plants.ASSEMBLY.machines[0]!.name); // its label hangs beside the material
  await button(page, '扫码').first().tap();
  await expect(page.getByText('未能识别该二维码，请重试')).toBeVisible();
  await expect(codes.first()).toHaveValue(label.code);

  const other = field(page, second!.material);
  await other.fill('');
  await button(page, '保存').tap();
  await expect(page.getByText('物料条码不能为空')).toBeVisible();
  // A comma is dropped while typing, so the field holds `KZ88`.
  await other.fill('KZ,88');
  await expect(other).toHaveValue('KZ88');
  await button(page, '保存').tap();
  await expect(title(page, '编辑')).toBeVisible();
  // All materials are sent, in the order of the bindings, not just the changed ones. In the first,
  // only the scanned code is replaced and its neighbour stays in second place.
  expect(JSON.parse(factory.received('POST/updateMaterialBindingRepair')[0]!.form.materialBindList!)).toEqual([
    { id: first!.id, materialName: first!.material, materialOnlyCode: [label.code, first!.codes[1]!.code] },
    { id: second!.id, materialName: second!.material, materialOnlyCode: ['KZ88'] },
    ...others.map(({ id, material, codes }) => ({ id, materialName: material, materialOnlyCode: codes.map(({ code }) => code) })),
  ]);
});

test('what has come of a rework can be read, and what its product has gone through', async ({ page, factory }) => {
  // The task must include this screwing step, because the last check looks for a value in N·m, the
  // unit of torque.
  const rework = find(
    factory,
    ({ state, code, task }) => state === '2' && Boolean(code) && stepsOf(task).some(({ name }) => name === '锁底壳螺丝'),
  );
  // Both changes are made before the page is opened. This outcome has no process to return to, so
  // that row must be missing, and the single replaced code below accounts for the one 已更换.
  rework.ended!.results = [{ repairResult: '无法返修' }];
  rework.bindings[0]!.codes[0]!.replaced = { by: rework.by, at: rework.at };
  await open(page, rework);
  await expect(page.getByText('生产工序')).toBeVisible();
  await expect(page.getByText('返回工序')).toBeHidden();
  await button(page, '查看').tap();
  await expect(page.getByText('已更换')).toHaveCount(1);
  await expect(button(page, '保存')).toBeHidden();
  await button(page, '返回').last().tap();
  await button(page, rework.code!).tap();
  await expect(page.getByText(rework.bindings[0]!.codes[1]!.code)).toBeVisible();
  await tab(page, '产品流转').tap();
  await expect(page.getByText(/N·m$/).first()).toBeVisible();
});

test('a finished rework of a number of products names its outcomes in the user’s language', async ({ page, factory }) => {
  const repairResult = [{ repairResult: '合格', repairResultByLanguage: 'Qualified', resultNum: 3 }];
  // The whole reply is laid down here, so the id in the address needs no rework in the store. The
  // outcome has a name in two languages, and the page must take the second.
  factory.answer('GET/repairDetail', { data: { repairResult, repairEndTime: '2024-05-06 07:08:09' } });
  await page.goto('/#/RemakeDetailNumber?repairId=1&repairStatus=2');
  await expect(front(page).getByText('Qualified')).toBeVisible();
});

test('the lists show the reworks of a line, and those of all users', async ({ page, factory }) => {
  const waiting = reworks(factory.store).filter(({ state }) => state === '0');
  const { machine } = waiting[0]!.task;
  await page.goto('/#/Remake');
  await expect(rows(page)).toHaveCount(4);
  // The pattern is anchored so that no button with a longer name is hit.
  await button(page, /^我的$/).tap();
  await page.getByRole('menuitem', { name: '全部' }).tap();
  await expect(rows(page)).toHaveCount(waiting.length);
  await button(page, '全部产线').tap();
  await page.getByRole('menuitem', { name: machine.name }).tap();
  await expect(rows(page)).toHaveCount(waiting.filter(({ task }) => task.machine === machine).length);
  const { machineId, userType } = factory.received('GET/listRepairRecord').at(-1)!.query;
  // For all users, `userType` is left out of the query altogether. Both filters must hold
  // together: choosing a line keeps the choice of all users.
  expect({ machineId, userType }).toEqual({ machineId: machine.id, userType: undefined });
});

test('sends back a product by its code', async ({ page, factory }) => {
  await addScanner(page);
  const all = reworks(factory.store);
  const { task } = all[0]!;
  await page.goto('/#/Remake');
  await button(page, '新增返修').tap();
  await row(page, '任务单').tap();
  await expect(page.getByText('请输入产品条码')).toBeVisible();

  // Several tasks have made this product.
  await field(page, '产品条码').fill(`${task.product.no}-7`);
  await row(page, '任务单').tap();
  await dialog(page).getByRole('button').first().tap();
  await expect(row(page, '任务单')).toContainText(task.product.name);

  // The scanner may add a line break to what it reads; the field must hold the bare code.
  await lay(page, `${codeOf(task, 7)}\r\n`);
  await button(page, '扫码').tap();
  await expect(field(page, '产品条码')).toHaveValue(codeOf(task, 7));
  await button(page, '提交').tap();
  await expect(page.getByText('请选择返修原因')).toBeVisible();
  await row(page, '返修原因').tap();
  await dialog(page).getByRole('button', { name: '划伤' }).tap();
  await button(page, '提交').tap();
  await expect(rows(page)).toHaveCount(5);
  const { inputMode, productCode, taskNo, repairReason, remark } = factory.received('POST/addRepair')[0]!.form;
  expect({ inputMode, productCode, taskNo, repairReason, remark }).toEqual({
    inputMode: '1',
    productCode: codeOf(task, 7),
    taskNo: task.no,
    repairReason: '[{"repairReasonId":"DR4","repairReasonName":"划伤"}]',
    remark: undefined,
  });
});

test('sends back a number of products, each reason once', async ({ page, factory }) => {
  await page.goto('/#/RemakeAddManage');
  await page.getByRole('radio', { name: '数量' }).tap();
  await row(page, '任务单').tap();
  await rows(page).first().tap();
  // Works on whichever product still says 请选择. A refused reason leaves that button as it was, so
  // the next call tries the same product again.
  const choose = async (name: string) => {
    await button(page, '请选择').tap();
    await dialog(page).getByRole('button', { name }).tap();
  };
  await button(page, '提交').tap();
  await expect(page.getByText('请选择返修原因')).toBeVisible();
  await choose('划伤');
  await button(page, '+ 返修产品').tap();
  await choose('划伤');
  await expect(page.getByText('返修原因不能重复')).toBeVisible();
  await choose('螺丝滑牙');
  await page.getByRole('textbox', { name: /返修产品 螺丝滑牙/ }).fill('3');
  await button(page, '提交').tap();
  // Asks the store repeatedly, because nothing on the screen is awaited after the tap.
  await expect.poll(() => reworks(factory.store)).toHaveLength(37);
  // The number of the first product was never touched and goes out as 1. The refused duplicate has
  // left no trace.
  expect(JSON.parse(factory.received('POST/addRepair')[0]!.form.repairReason!)).toEqual([
    { repairReasonId: 'DR4', repairReasonName: '划伤', repairNum: '1' },
    { repairReasonId: 'DR2', repairReasonName: '螺丝滑牙', repairNum: '3' },
  ]);
});
