/*
 * Browser tests for requisitions and returns of material: writing them, preparing them with a
 * scanner, a camera or by hand, and taking them through their states to use, storage or deletion.
 * They run against a simulated server, and the orders they pick from its store are live objects,
 * so the final checks read the same order that the pages have changed. Failing, lost and endless
 * answers are arranged ahead of the step that meets them, mostly for one use, so that the next try
 * succeeds. Much of the checking is that typed amounts survive such trouble and that nothing is
 * booked twice.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { boundOf } from '../factory/store/bindings';
import { codeOf, labels } from '../factory/store/materials';
import type { Requisition } from '../factory/store/requisitions';
import { addCamera, pointAt } from './camera';
import { endsWith, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { scrollTo } from './scrollUntil';
import { agree } from './steps';
import { expect, test } from './test';

/**
 * Returns the stored order itself, so a test can change its state behind the page's back and later
 * read what was saved. The first match is taken, and the ! does not guard against there being
 * none.
 */
const requisition = ({ store }: Factory, fits: (order: Requisition) => boolean) =>
  store.plants.IMM.ledger.requisitions.find(fits)!;
/** The first that is offered. */
async function chooseTask(page: Page) {
  await row(page, '* 任务单').tap();
  await page.getByRole('checkbox').first().tap();
  await button(page, '确定').tap();
}
/**
 * A locator is looked up anew at each use, so one kept in a variable follows its order from tab to
 * tab.
 */
const card = (page: Page, no: string) => rows(page).filter({ hasText: no });

test.describe('with a scanner', () => {
  test.beforeEach(({ page }) => addScanner(page));

  test('a storeman scans label after label, and none is lost or counted twice', async ({ page, factory }) => {
    const order = requisition(factory, ({ state, isScanned }) => state === '2' && isScanned);
    const [share, next] = order.shares;
    const ofMaterial = (id: string) => labels(factory.store).filter(({ material }) => material.id === id);
    const [a, b, c] = ofMaterial(share!.material.id);
    // A label that some plan has bound already. It may still be taken for this order, but after a
    // confirmation.
    const bound = ofMaterial(share!.material.id).find((label) => boundOf(factory.store, label).planNo)!;
    await page.goto(`/#/MaterialReceiveForPrepareAdd?id=${order.id}&isScan=1`);
    await button(page, '明细').first().tap();
    await field(page, '存放位置').fill('A-12');

    // Whoever leaves the scanner at once has changed nothing.
    await lay(page, { code: 2 });
    await button(page, '扫码添加').tap();
    await expect(page.locator('body')).not.toHaveAttribute('data-scanned');
    await expect(title(page, '物料条码')).toBeHidden();

    await lay(
      page,
      codeOf(a!),
      codeOf(b!),
      codeOf(ofMaterial(next!.material.id)[0]!),
      codeOf(a!),
      codeOf(c!, 'CNC'),
      codeOf(bound),
    );
    await button(page, '扫码添加').tap();
    // The refusals come in the order of the codes: the label of the other material, the second a,
    // then c, which has the right material but is coded for CNC. The dialog for the bound label
    // follows last, because it is a question and has other buttons.
    for (const refusal of ['与备料物料不符', '该物料条码已添加', '无法绑定CNC车间物料']) {
      await expect(dialog(page)).toContainText(refusal);
      await button(page, '我知道了').tap();
    }
    await expect(dialog(page)).toContainText(`已被${boundOf(factory.store, bound).planNo}绑定`);
    await button(page, '确认').tap();
    // Accepted are a, b and the label confirmed just now.
    await expect(rows(page)).toHaveCount(3);

    // An answer that does not come costs no label, and a second try books none twice.
    await loseAnswer(page, 'POST/saveMaterialLabel');
    await button(page, '保存').tap();
    await expect(title(page, '物料条码')).toBeVisible();
    await button(page, '返回').tap();
    await expect(dialog(page)).toContainText('是否放弃编辑内容');
    await button(page, '取消').tap();
    await button(page, '保存').tap();
    // The 50 stands for a and b at 25 each, and the bound label adds its own amount. Had the
    // second save booked them again, the sum would be higher and the list below longer.
    await expect(page.getByText(`备料 ${50 + Number(bound.amount)}`)).toBeVisible();
    expect(share!.labels).toEqual([a, b, bound]);
    // The place was typed before the scanner was opened and has to be there after the return. It
    // is stored with the order, under the id of the material.
    await expect(field(page, '存放位置')).toHaveValue('A-12');
    await button(page, '保存').tap();
    await expect.poll(() => order.places[share!.material.id]).toBe('A-12');
  });

  test('a bag goes to one task of a requisition', async ({ page, factory }) => {
    const order = requisition(factory, ({ state, isScanned }) => state === '2' && isScanned);
    const [share] = order.shares;
    const [taken, free] = labels(factory.store).filter(({ material }) => material.id === share!.material.id);
    // The requisition gets a second share of the same material for another task, and one bag
    // already lies there. The page shows the share without it, so the refusal has to come from
    // looking beyond the current task.
    order.shares.push({ ...share!, task: factory.store.plants.IMM.tasks.at(-1)!, labels: [taken!] });
    await page.goto(`/#/MaterialReceiveForPrepareAdd?id=${order.id}&isScan=1`);
    await button(page, '明细').first().tap();
    await lay(page, codeOf(taken!), codeOf(free!));
    // With two shares there can be two such buttons, and Playwright refuses to tap a locator that
    // matches more than one.
    await button(page, '扫码添加').first().tap();
    await expect(dialog(page)).toContainText('该物料条码已添加');
    await button(page, '我知道了').tap();
    await expect(rows(page)).toHaveCount(1);
    await expect(rows(page)).toContainText(free!.code);
  });

  test('Back gives up the wait for an answer, and the scanner is there again', async ({ page, factory }) => {
    const order = requisition(factory, ({ state, isScanned }) => state === '2' && isScanned);
    const label = labels(factory.store).find(({ material }) => material.id === order.shares[0]!.material.id)!;
    await page.goto(`/#/MaterialReceiveForPrepareAdd?id=${order.id}&isScan=1`);
    await button(page, '明细').first().tap();
    // Just the first check hangs. The same label is laid twice, so the code read after the wait is
    // given up gets a proper answer and ends up as the single row.
    factory.answer('POST/checkoutLabel', { never: true }, { times: 1 });
    await lay(page, codeOf(label), codeOf(label));
    await button(page, '扫码添加').tap();
    await expect.poll(() => factory.received('POST/checkoutLabel').length).toBe(1);
    await expect(page.getByRole('status')).toBeVisible();
    await page.goBack();
    await expect(rows(page)).toHaveCount(1);
  });

  test('a label that the system has not printed is described by hand', async ({ page, factory }) => {
    const order = requisition(factory, ({ state, isScanned }) => state === '2' && isScanned);
    await page.goto(`/#/MaterialReceiveForPrepareAdd?id=${order.id}&isScan=1`);
    await button(page, '明细').first().tap();
    // Some scanners end a code with a line break. It must be cut off, since the stored code is
    // compared with plain SUP-0815 at the end.
    await lay(page, 'SUP-0815\r\n');
    await button(page, '扫码添加').tap();
    await title(page, '物料信息').waitFor();
    await button(page, '保存').tap();
    await expect(page.getByText('请输入数量')).toBeVisible();
    await field(page, '数量').fill('12.5');
    await button(page, '保存').tap();
    await button(page, '编辑 SUP-0815').tap();
    await expect(field(page, '数量')).toHaveValue('12.5');
    await field(page, '批次号：').fill('B7');
    await button(page, '保存').tap();
    await expect(rows(page)).toHaveCount(1);

    // Nor can another one be called the same.
    await lay(page, 'SUP-0816');
    await button(page, '扫码添加').tap();
    await field(page, '数量').fill('5');
    // The code can be edited by hand, so the check for duplicates has to apply on saving too, not
    // just when a code is scanned.
    await field(page, '扫码内容').fill('SUP-0815');
    await button(page, '保存').tap();
    await expect(page.getByText('该物料条码已添加')).toBeVisible();
    await page.goBack();
    // The rejected description is dropped after a question, and the first label stays alone in the
    // list with its 12.5.
    await agree(page);
    await expect(rows(page)).toHaveCount(1);
    await button(page, '保存').tap();
    await expect(page.getByText('备料 12.5 kg')).toBeVisible();
    expect(order.shares[0]!.labels).toMatchObject([{ code: 'SUP-0815', amount: '12.5', batch: 'B7' }]);
  });
});

test('the camera of a browser stays on while it points at a label that was just taken', async ({ page, factory }) => {
  const order = requisition(factory, ({ state, isScanned }) => state === '2' && isScanned);
  const [a, b] = labels(factory.store).filter(({ material }) => material.id === order.shares[0]!.material.id);
  await addCamera(page);
  await page.goto(`/#/MaterialReceiveForPrepareAdd?id=${order.id}&isScan=1`);
  await button(page, '明细').first().tap();
  await pointAt(page, codeOf(a!));
  await button(page, '扫码添加').tap();
  await expect(dialog(page)).toContainText('该物料标签已添加', { timeout: 30_000 }); // the reader has to come first
  // The camera kept seeing a and reported it as already added. Turning to b must be enough for it
  // to be taken, without another tap to open the camera.
  await pointAt(page, codeOf(b!));
  await expect(dialog(page)).toContainText('已绑定 2');
  await button(page, '关闭').tap();
  await expect(rows(page)).toHaveCount(2);
  // The number has to be exact: a restart for each repeated sighting of a would push it beyond
  // three.
  await expect(page.locator('body')).toHaveAttribute('data-starts', '3');
});

test('materials are prepared one after the other', async ({ page, factory }) => {
  // Two shares are needed, so that there is one step to a next material and then an end to reach.
  const order = requisition(factory, ({ state, isScanned, shares }) => state === '2' && !isScanned && shares.length === 2);
  const [first, second] = order.shares;
  await page.goto('/#/MaterialReceive');
  await card(page, order.no).getByRole('button', { name: '备料' }).tap();
  await button(page, '明细').first().tap();
  await page.getByRole('radio', { name: '手动分配' }).tap();
  await button(page, '下一项').tap();
  // Choosing to enter the amount by hand leaves none filled in, and moving on without one is
  // refused.
  await expect(page.getByText('请输入备料数量')).toBeVisible();
  await field(page, '备料数量').fill('0.7');
  await expect(page.getByText('备料数量 0.7 kg')).toBeVisible();

  // The next material does not come: what was typed stays with its own.
  factory.answer('GET/getReceiveInfoByTaskNo', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '下一项').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  // The same button is tapped again after the failure. It must lead to the second material, not
  // past it, and the 0.7 must not land there.
  await button(page, '下一项').tap();
  await expect(page.getByRole('main').last().getByText(second!.material.no)).toBeVisible();
  await button(page, '下一项').tap();
  await expect(page.getByText('已经是最后一项')).toBeVisible();
  // Way 1 goes with the amount typed by hand. The second material was left as it stood, so its
  // prepared amount equals the wanted one and its way is 0.
  expect(first).toMatchObject({ prepared: '0.7', way: '1' });
  expect(second).toMatchObject({ prepared: second!.wanted, way: '0' });

  // Where the overview could not be read anew, a tap does that first.
  factory.answer('GET/getReceiveInfoByReceiveId', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '返回').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await button(page, '明细').first().tap();
  await expect(page.getByText('备料数量 0.7 kg')).toBeVisible();
  await button(page, '返回').tap();
  // The exact match counts here: without it, the text 备料数量 0.7 kg on the page for one material
  // would fit as well.
  await expect(page.getByText('0.7 kg', { exact: true })).toBeVisible();
  await button(page, '保存').tap();
  await tab(page, '待使用').tap();
  await card(page, order.no).getByRole('button', { name: '确认使用' }).tap();
  await button(page, '确认').tap();
  await expect.poll(() => order.state).toBe('5');
});

test('a requisition is written by tasks or by materials', async ({ page, factory }) => {
  const all = factory.store.plants.IMM.ledger.requisitions;
  // The number is taken now because the array is live and grows with each order. New orders go to
  // the front, where the checks below look for them.
  const before = all.length;
  await page.goto('/#/MaterialReceive');
  await button(page, '新增领料单').tap();
  await chooseTask(page);
  await row(page, '类型').tap();
  await dialog(page).getByText('超额领料').tap();
  await expect(row(page, '* 任务单')).toContainText('请选择'); // other tasks need more than was planned
  await row(page, '类型').tap();
  await dialog(page).getByText('计划领料').tap();
  await chooseTask(page);
  const amounts = page.getByRole('textbox', { name: /^领料 / });
  // The name of the field starts with 领料 and a space, which slice(3) cuts off. From "领料 A | B"
  // that leaves "A | B", and the part before the bar is A, the product.
  const [product] = (await amounts.first().getAttribute('aria-label'))!.slice(3).split(' | ');
  await amounts.first().fill('0.1');
  await row(page, '* 任务单').tap();
  // A task with a different product is added, so that its materials come as fields of their own:
  // two for each of the two tasks, four in sum.
  await front(page).getByRole('listitem').filter({ hasNotText: product, visible: true }).getByRole('checkbox').first().tap();
  await button(page, '确定').tap();
  await expect(amounts).toHaveCount(4);
  // Changing the grouping must not reset what was typed. The order then remembers the view as
  // showType 1.
  await page.getByRole('button', { name: '按任务单显示' }).tap();
  await expect(page.getByText('领料 0.1 kg')).toBeVisible();
  await button(page, '提交').tap();
  await expect.poll(() => all.length).toBe(before + 1);
  expect(all[0]).toMatchObject({ showType: '1', state: '2' });
  expect(all[0]!.shares).toHaveLength(4);
  expect(all[0]!.shares.map(({ wanted }) => wanted)).toContain('0.1');
  await expect(card(page, all[0]!.no)).toBeVisible();

  // The answer is lost: whoever then leaves the form sees whether the order has arrived.
  await tab(page, '已完成').tap();
  await button(page, '新增领料单').tap();
  await chooseTask(page);
  await loseAnswer(page, 'POST/saveMaterialReceive');
  await button(page, '提交').tap();
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  await page.goBack();
  // The number of the order is read once, when this line runs, and is not retried. The message
  // awaited above makes sure that the request has been through by then, so index 0 is the new
  // order and not the one before.
  await expect(card(page, all[0]!.no)).toBeVisible();
  expect(all).toHaveLength(before + 2);
});

test('an order that becomes one of the other kind stands there', async ({ page, factory }) => {
  await page.goto('/#/MaterialReceive');
  // The planned orders have been listed once before the new one exists, so its card can appear
  // later only if that list is read again.
  await expect(rows(page).first()).toBeVisible();
  await tab(page, '超额领料').tap();
  await button(page, '新增领料单').tap();
  await row(page, '类型').tap();
  await dialog(page).getByText('计划领料').tap();
  await chooseTask(page);
  await button(page, '提交').tap();
  await tab(page, '计划领料').tap();
  await expect(card(page, factory.store.plants.IMM.ledger.requisitions[0]!.no)).toBeVisible();
});

test('an order that came back keeps its amounts when a task joins it, unless a colleague has sent it', async ({
  page,
  factory,
}) => {
  const order = requisition(factory, ({ state, kind }) => state === '0' && kind === '1');
  // The amounts are copied as strings before the page touches the order, so later changes to the
  // shares cannot alter them.
  const before = order.shares.map(({ wanted }) => wanted);
  const edit = async () => {
    await card(page, order.no).getByRole('button', { name: '编辑' }).tap();
    await row(page, '* 任务单').tap();
    await page.getByRole('checkbox', { checked: false }).first().tap();
    await button(page, '确定').tap();
    // The index counts from zero: with 2 amounts before, nth(2) is the third field. Waiting for it
    // makes sure that the materials of the added task are there before the form is submitted.
    await expect(page.getByRole('textbox', { name: /^领料 / }).nth(before.length)).toBeVisible();
    await button(page, '提交').tap();
  };
  await page.goto('/#/MaterialReceive');
  await tab(page, '待提交').tap();
  factory.answer('POST/editMaterialReceive', { code: '0', msg: '领料单已提交' }, { times: 1 });
  await edit();
  await expect(page.getByText('领料单已提交')).toBeVisible();
  // This plays the colleague: the order leaves its state while the form is open. Going back has to
  // refresh the list, or the card would still be under 待提交.
  order.state = '2';
  await page.goBack();
  await expect(card(page, order.no)).toHaveCount(0);

  order.state = '0';
  // The state was put back in the store without the page knowing, so the list is loaded afresh.
  await page.reload();
  await tab(page, '待提交').tap();
  await edit();
  await expect(page.getByText('编辑领料单成功')).toBeVisible();
  // The added task brings further shares, so just the first ones are compared, as many as there
  // were before.
  expect(order.shares.slice(0, before.length).map(({ wanted }) => wanted)).toEqual(before);
});

test('an order keeps its amounts when another type was chosen by mistake', async ({ page, factory }) => {
  const order = requisition(factory, ({ state, kind }) => state === '0' && kind === '1');
  const [share] = order.shares;
  // An amount that the page would hardly propose by itself, set before it opens. Finding 0.05
  // again proves that it was remembered.
  share!.wanted = '0.05';
  await page.goto(`/#/MaterialReceiveAddAndModify?id=${order.id}`);
  // Changing the type empties the chosen tasks, so the one that belongs to this share has to be
  // picked again after the way there and back.
  for (const type of ['超额领料', '计划领料']) {
    await row(page, '类型').tap();
    await dialog(page).getByText(type).tap();
  }
  await row(page, '* 任务单').tap();
  const task = rows(page).filter({ hasText: share!.task.plan.no });
  // The task can be far down the list, so it is scrolled to before the tap.
  await scrollTo(page, task);
  await task.getByRole('checkbox').tap();
  await button(page, '确定').tap();
  await expect(page.getByRole('textbox', { name: /^领料 / }).first()).toHaveValue('0.05');
});

test('an order does not go out without its materials', async ({ page, factory }) => {
  await page.goto('/#/MaterialReturnAddAndModify');
  await expect(field(page, '退料单号')).toHaveValue(/TL/);
  // Set once the field has its number; earlier, the request made on opening the page could use up
  // this single answer.
  factory.answer('GET/generateReturnNo', { never: true }, { times: 1 });
  await button(page, '自动生成').tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack(); // the number that is there will do
  await row(page, '退料原因').tap();
  await dialog(page).getByText('用料剩余').tap();
  factory.answer('GET/getDetailTaskId', { code: '0', msg: '服务器忙' }, { times: 1 });
  await chooseTask(page);
  await button(page, '重新加载').waitFor();
  await button(page, '提交').tap();
  // The materials of the task have failed to load, so submitting must send nothing. After the
  // reload the same button works.
  expect(factory.received('POST/addNewReturnOrder')).toEqual([]);
  await button(page, '重新加载').tap();
  await page
    .getByRole('textbox', { name: /^退料 / })
    .first()
    .fill('1.5');
  await button(page, '提交').tap();
  await expect(page.getByText('新增退料单成功')).toBeVisible();
  expect(factory.store.plants.IMM.ledger.returns[0]!.parts[0]!.quantity).toBe('1.5');
});

test('each batch of a material keeps its own amount when a task joins a return', async ({ page }) => {
  await page.route(endsWith('GET/getDetailTaskId'), async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    // Each task gets two batches, A and B, copied from its first material. They differ in the
    // batch number alone, so amounts remembered by material would be mixed up.
    for (const task of json.data) task.materialInfo = ['A', 'B'].map((batchNo) => ({ ...task.materialInfo[0], batchNo }));
    await route.fulfill({ response, json });
  });
  await page.goto('/#/MaterialReturnAddAndModify');
  await chooseTask(page);
  const amounts = page.getByRole('textbox', { name: /^退料 / });
  const whole = await amounts.nth(1).inputValue();
  await amounts.first().fill('0.1');
  await row(page, '* 任务单').tap();
  await page.getByRole('checkbox', { checked: false }).first().tap();
  await button(page, '确定').tap();
  await expect(amounts).toHaveCount(4);
  // One more task makes four rows. The first batch keeps 0.1 and the second its full amount,
  // though both are the same material.
  await expect(amounts.first()).toHaveValue('0.1');
  await expect(amounts.nth(1)).toHaveValue(whole);
});

test('whoever does not want to wait for the material of his tasks keeps the form', async ({ page }) => {
  const answer = await holdAnswers(page, 'GET/getTaskOfMaterialInfo');
  await page.goto('/#/MaterialReceiveAddAndModify');
  await field(page, '备注').fill('夜班用');
  await chooseTask(page);
  const mask = page.getByRole('status').filter({ hasText: '请稍后' });
  await expect(mask).toBeVisible();
  // While the mask is up, Back closes the mask and not the form, so the remark is still there.
  await page.goBack();
  await expect(mask).toBeHidden();
  await expect(field(page, '备注')).toHaveValue('夜班用');
  // The answer arrives after the wait was given up. The materials are then fetched with the reload
  // button, and the chosen task need not be picked again.
  answer();
  await button(page, '重新加载').tap();
  await expect(page.getByRole('textbox', { name: /^领料 / }).first()).toBeVisible();
});

test('tasks of which the server knows no material hold nobody up', async ({ page, factory }) => {
  // Code 1 with no data is a success that brings nothing, unlike the code 0 failures elsewhere. A
  // requisition drops such a task, while a return may go out without materials.
  const nothing = { code: '1', data: null };
  factory.answer('GET/getTaskOfMaterialInfo', nothing);
  await page.goto('/#/MaterialReceiveAddAndModify');
  await chooseTask(page);
  await expect(page.getByText('1条任务单无物料信息')).toBeVisible();
  await expect(row(page, '* 任务单')).toContainText('请选择');

  factory.answer('GET/getDetailTaskId', nothing);
  await page.goto('/#/MaterialReturnAddAndModify');
  await row(page, '退料原因').tap();
  await dialog(page).getByText('用料剩余').tap();
  await chooseTask(page);
  await button(page, '提交').tap();
  await expect(page.getByText('新增退料单成功')).toBeVisible();
});

test('returned material is reviewed, inspected and put into the store', async ({ page, factory }) => {
  const order = factory.store.plants.IMM.ledger.returns.find(({ state }) => state === '1')!;
  await page.goto('/#/MaterialReturn');
  const own = card(page, order.no);
  await own.getByRole('button', { name: '通过' }).tap();
  await button(page, '确认').tap();
  // The card has to be gone before the tab changes, otherwise the next search could still meet it
  // in the old list.
  await expect(own).toBeHidden();
  await tab(page, '待检验').tap();
  await own.getByRole('button', { name: '填写结论' }).tap();
  await button(page, '提交').tap();
  // The form has no conclusion chosen beforehand, and an empty one is refused.
  await expect(page.getByText('请选择最终结论')).toBeVisible();
  await page.getByRole('radio', { name: '让步' }).tap();
  await button(page, '提交').tap();
  await tab(page, '待入库').tap();
  await expect(own.getByAltText('让步')).toBeVisible();
  await own.getByRole('button', { name: '入库' }).tap();
  await field(page, '入库数量').first().fill('1');
  await field(page, '库位编号').first().fill('B-12');
  await button(page, '确定').tap();
  await expect.poll(() => order.state).toBe('4');
  // The remark was left blank and is stored as an empty text. The quantity stays a string, as in
  // the other orders.
  expect(Object.values(order.places)[0]).toEqual({ quantity: '1', seat: 'B-12', remark: '' });
  await tab(page, '已完成').tap();
  await own.getByRole('button', { name: order.no }).tap();
  await expect(page.getByText('入 1 kg')).toHaveCSS('color', 'rgb(255, 69, 58)');
});

test('an order that was taken back can be deleted', async ({ page, factory }) => {
  const all = factory.store.plants.IMM.ledger.requisitions;
  const order = requisition(factory, ({ kind, state, applied }) => {
    // The order has to be one that the first person in the store applied for; it is then offered
    // with a button to take it back.
    const isOwn = applied.by === factory.store.people[0];
    return kind === '2' && state === '1' && isOwn;
  });
  await page.goto('/#/MaterialReceive');
  await tab(page, '超额领料').tap();
  await card(page, order.no).getByRole('button', { name: '撤销' }).tap();
  await button(page, '是').tap();
  await tab(page, '已完成').tap();
  await expect(card(page, order.no).getByAltText('撤销')).toBeVisible();
  await card(page, order.no).getByRole('button', { name: order.no }).tap();
  await button(page, '删除').tap();
  await button(page, '确认').tap();
  // The order is looked for by identity, so it has to leave the array itself; a mere change of
  // state would not do.
  await expect.poll(() => all.includes(order)).toBe(false);
  await expect(card(page, order.no)).toBeHidden();
});
