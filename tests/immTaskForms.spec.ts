/*
 * Plays a user through the pages that create, allot, edit and bulk-edit tasks, and the page of
 * past problems, with a simulated factory behind the browser. A test takes records from the
 * factory's store, opens a hash route, works the form, and then compares the store or the recorded
 * requests with what was entered. Scripted replies and held answers change what the server says or
 * when it says it, so they have to be in place before the tap that sets off the request. Records
 * from the store are live objects, which is why a check on the same variable sees what a save has
 * changed.
 */
import type { Page } from '@playwright/test';
import { reasonOf } from '../factory/areas/defects';
import { mouldsFor } from '../factory/areas/moulds';
import { mouldScan } from '../factory/areas/taskOperations';
import { mouldName, workFor } from '../factory/store/catalogue';
import { toMinute } from '../factory/store/Clock';
import { repairs } from '../factory/store/repairs';
import { unqualified } from '../factory/store/unqualified';
import { gate } from './gate';
import { button, field, front, row } from './locators';
import { scrollTo } from './scrollUntil';
import { fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Meant for and(), which cuts another locator down to its visible matches; the last test uses it
 * to keep hidden list items out of its count.
 */
const seen = (page: Page) => page.locator(':visible');
/** A picker's entries begin with their names, the cards of tasks do not. */
const choose = async (page: Page, name: string, entry: string) => {
  await row(page, name).tap();
  // The entry is put into the pattern unescaped. That lets callers pass '.*MJ-1002B' to find a
  // mould whose number stands further on in the label, but a plain name must hold no characters
  // with a meaning in regular expressions.
  const found = page.getByRole('button', { name: new RegExp(`^${entry}`) });
  await scrollTo(page, found);
  await found.tap();
};
const chooseGrade = async (page: Page) => {
  await row(page, '客户等级').tap();
  // A plain string matches any text that contains it, in either case, and tap insists on a single
  // match, so no other text in this dialog may contain a B.
  await page.getByRole('dialog').getByText('B').tap();
};
/** Answers to this question come when the test lets them. */
async function hold(page: Page, question: string) {
  // The route waits for the gate and then lets the request through to the server, so the answer is
  // real, merely late. Await this call before the step that asks the question. The route stays
  // registered after opening, but later requests then pass without waiting.
  const { opened, open } = gate();
  await page.route(`**/${question}*`, async (route) => {
    await opened;
    await route.continue();
  });
  return open;
}

test('a new task waits for its machine, and is edited with its plan', async ({ page, factory }) => {
  const { moulds, machines, tasks } = factory.store.plants.IMM;
  const mould = moulds.find(({ no }) => no === 'MJ-1002A')!;
  // A machine that already has a task, so the new one has to queue behind it and is expected in
  // state '0' below.
  const machine = machines.find(({ task }) => task)!;
  // Changed before the page opens, so that what the form loads about this product already carries
  // the new weight.
  mould.product.weight = 12.5;
  await page.goto('/#/ImmListTaskPage');
  await button(page, '新增任务').tap();
  await field(page, '计划单号').fill('MY-7');

  // The mould makes only one thing, of which the server knows all the rest: late, and not always better than the user.
  const tellParts = await hold(page, 'GET/getBOMChildProduct');
  await choose(page, '模具名称', `.*${mould.no}`);
  await expect(row(page, '产品名称')).toContainText(mould.product.name);
  await field(page, '材料名称').fill('回料');
  tellParts();
  await expect(field(page, '型号规格')).toHaveValue(mould.product.material);
  // This proves something because the specification above has already arrived: the late answer
  // fills the fields left alone and spares the one typed in meanwhile.
  await expect(field(page, '材料名称')).toHaveValue('回料');
  await expect(field(page, '单模产量')).toHaveValue(String(mould.product.pieces));
  await expect(row(page, '模仁')).toContainText('A');

  await choose(page, '任务设备', machine.name);
  await field(page, '数量').fill('1000');
  await expect(field(page, '领料量')).toHaveValue('15');
  await chooseGrade(page);
  // Held after the form was filled for 1000 pieces, so the change to 200 leaves it with an end
  // date that is still being worked out when the user submits.
  const tellEnd = await hold(page, 'GET/calculationTaskDate');
  await field(page, '数量').fill('200'); // what is sent waits for the answer
  await button(page, '提交').tap();
  expect(factory.received('POST/addTask')).toEqual([]);
  tellEnd();
  await expect(page.getByText('操作成功')).toBeVisible();
  const { taskStartDate, taskEndDate } = factory.received('POST/addTask')[0]!.form;
  // The end must belong to 200 pieces, the last quantity typed. Had the form sent the date worked
  // out for 1000, the difference from the start would not equal workFor for 200.
  expect(taskEndDate).toBe(toMinute(Date.parse(taskStartDate!) + workFor(mould.product, 200)));
  const task = tasks.at(-1)!;
  expect(task).toMatchObject({ machine, mould, quantity: 200, state: '0' });
  await expect(front(page).getByRole('listitem').filter({ visible: true })).not.toHaveCount(0);
  const waiting = factory.received('GET/getAllMacTaskListDynamic').filter(({ query }) => query.taskType === '1');
  // Counted after a list item is visible, since before that the request might not have gone out
  // yet. Exactly one means that returning from the form does not load the waiting tasks twice.
  expect(waiting, 'the list that shows for the first time').toHaveLength(1);

  await field(page, '搜索').fill('MY-7');
  await front(page).getByRole('listitem').filter({ hasText: 'MY-7', visible: true }).getByText(machine.name).tap();
  await fromMenu(page, '编辑');
  await expect(field(page, '材料名称')).toHaveValue('回料');
  await field(page, '数量').fill('300');
  await field(page, '任务备注').fill('先做样件');
  await button(page, '保存').tap();
  const question = page.getByRole('dialog', { name: '是否同步修改计划单数量？' });
  await question.getByRole('button', { name: '否' }).tap(); // the task alone
  // The store is read once, without retrying, so the form must have closed before the next check.
  await expect(button(page, '保存')).toBeHidden();
  // Answering 否 parts the two numbers: the task goes to 300 while its plan keeps the 200 it was
  // created with.
  expect(task).toMatchObject({ quantity: 300, plan: { quantity: 200 }, written: { planNotes: '先做样件' } });
});

test('each part of a product gets a task of its own', async ({ page, factory }) => {
  const { products, tasks } = factory.store.plants.IMM;
  const [first, second] = products[0]!.parts.map(({ part }) => part);
  const before = tasks.length;
  await page.goto('/#/ImmAddTaskPage');
  // Fails once. The next attempt at the same product gets a proper answer, which is then held
  // back.
  factory.answer('GET/getBOMChildProduct', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await choose(page, '产品名称', products[0]!.name);
  await expect(row(page, '产品名称'), 'nobody knows whether it has parts').toContainText('请选择');
  const tellParts = await hold(page, 'GET/getBOMChildProduct');
  await choose(page, '产品名称', products[0]!.name);
  // Typed while the parts are still unknown. Once they arrive, 10 products turn into 20 of the
  // first part and 10 of the second, as the product takes two of one and one of the other.
  await field(page, '数量').fill('10');
  tellParts();
  await expect(page.getByText('第 1 个/共 2 个子产品')).toBeVisible();
  await expect(field(page, '任务数量')).toHaveValue('20');
  await page.getByRole('button', { name: '›' }).tap();
  await expect(field(page, '任务数量')).toHaveValue('10');
  await expect(field(page, '型号规格')).toHaveValue(second!.material);
  // The wrong quantity is left on the second part and the form turned back to the first, so that
  // submitting has to find it on a page that is not showing and turn to that page itself.
  await field(page, '任务数量').fill('0');
  await page.getByRole('button', { name: '‹' }).tap();
  await chooseGrade(page);

  await button(page, '提交').tap();
  await expect(page.getByText('分配数量必须大于0')).toBeVisible();
  await expect(page.getByText('第 2 个/共 2 个子产品')).toBeVisible();
  await field(page, '任务数量').fill('33');

  mouldScan(factory.store).isOn = '1';
  factory.answer('GET/checkMoldStatus', { data: [{ msg: '模具该保养了' }] });
  const goOn = page.getByRole('dialog', { name: '模具该保养了是否继续下单？' }).getByRole('button', { name: '确认' });
  // Two hurdles in a row: the warning about the mould can be confirmed away, the scan check
  // cannot. The scan setting stays on until the end, yet the plain 提交 below goes through, so it
  // holds back nothing but 提交并切单.
  await button(page, '提交并切单').tap();
  await goOn.tap();
  await expect(page.getByText('已开启扫码验证，仅选择的模具相同时才能切单')).toBeVisible();
  factory.answer('GET/checkMoldStatus', { code: '0', msg: '模具状态读取失败' }); // warns of nothing, and holds nothing back
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // An array pattern also fixes the length, so exactly two tasks may have been added. The 33 typed
  // by hand replaces the derived 10, while the first part keeps its derived 20.
  expect(tasks.slice(before)).toMatchObject([
    { product: first, quantity: 20, mould: { product: first } },
    { product: second, quantity: 33 },
  ]);
});

test('what was said of one product does not go out with another', async ({ page, factory }) => {
  const { products } = factory.store.plants.IMM;
  const [, second, third] = products;
  // Turns a product of the store into the shape in which these two lists are answered.
  const asRow = ({ id, name }: { id: string; name: string }) => ({ productId: id, productName: name });
  factory.answer('GET/getProductListChoose', { data: { relativeData: [second!, third!].map(asRow) } });
  factory.answer('GET/getProductListByGroupId', { data: [third!].map(asRow) });
  await page.goto('/#/ImmAddTaskPage');
  await choose(page, '模具名称', '.*MJ-1002B');
  await expect(row(page, '产品名称')).toContainText(second!.name);
  await field(page, '单模产量').fill('9');
  const others = row(page, '同模产品生成任务单').first();
  await others.tap();
  await page.getByRole('checkbox', { name: new RegExp(`^${third!.name}`) }).tap();
  await button(page, '确定').tap();
  await expect(others).toContainText(third!.name);
  await choose(page, '产品名称', third!.name);
  // The typed 9 is gone. The expected count is that of the second product, which came with the
  // mould, although the third is now the one chosen.
  await expect(field(page, '单模产量')).toHaveValue(String(second!.pieces));
  // The third product was the extra one to be made alongside; now that it is the main product,
  // that choice is emptied.
  await expect(others).toContainText('请选择');
});

test('the machine of one mould does not go out with another', async ({ page, factory }) => {
  const { machines, plans } = factory.store.plants.IMM;
  const machine = machines.find(({ task }) => task)!;
  // With a single machine on offer the form fills it in unasked. The reply serves one request, so
  // the mould chosen later gets its own list of machines, and the form must drop the first machine
  // instead of keeping it.
  factory.answer('GET/getDeviceListOfMold', { data: [{ deviceId: machine.id, deviceName: machine.name }] }, { times: 1 });
  await page.goto(`/#/AllotTaskPage?planId=${plans[0]!.id}&distributableQuantity=100`);
  await expect(row(page, '任务设备')).toContainText(machine.name);
  await choose(page, '模具名称', '.*MJ-1002B'); // runs on several machines
  await expect(row(page, '任务设备')).toContainText('请选择');
});

test('a machine that is not connected needs no mould', async ({ page, factory }) => {
  const { machines, products, tasks } = factory.store.plants.IMM;
  const { id: machineId, name: machineName } = machines[0]!;
  // The list offers one machine, which is both unconnected and under repair: the first makes the
  // mould row disappear, the second brings up the question that follows submitting.
  factory.answer('GET/getDeviceListChoose', { data: { monitor: [{ machineId, machineName, connectWay: '3', underRepair: 1 }] } });
  const [mould, ...others] = mouldsFor(factory.store, products[1]!);
  for (const other of others) other.status = '5'; // scrapped
  await page.goto('/#/ImmAddTaskPage');
  await field(page, '材料名称').fill('回料');
  await choose(page, '产品名称', products[1]!.name);
  // Waiting for a value here makes sure the product's details have come in before the next line
  // checks that the typed material survived them.
  await expect(field(page, '色粉编号')).not.toHaveValue('');
  await expect(field(page, '材料名称')).toHaveValue('回料');
  await field(page, '数量').fill('10');
  await chooseGrade(page);
  await expect(row(page, '模具名称')).toContainText(mouldName(mould!)); // its only one
  await button(page, '提交').tap();
  await expect(page.getByText('请选择任务设备')).toBeVisible();
  await choose(page, '任务设备', machineName);
  await expect(row(page, '模具名称')).toBeHidden();
  await button(page, '提交').tap();
  await page
    .getByRole('dialog', { name: `设备${machineName}正在维修中` })
    .getByRole('button', { name: '确认' })
    .tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The form had already picked a mould by itself before the machine was chosen. Hiding its row is
  // not enough; the mould must also stay out of what is saved.
  expect(tasks.at(-1)).toMatchObject({ machine: machines[0], mould: undefined });
});

test('a task that could not be read is not saved; one in production keeps its mould and machine', async ({ page, factory }) => {
  // The task must have a mould, or a hidden mould row would say nothing about tasks in production.
  const task = factory.store.plants.IMM.tasks.find(({ state, mould }) => state === '2' && mould)!;
  factory.answer('GET/getTaskDetailInfo', { code: '0', msg: '服务器忙' }, { times: 1 });
  await page.goto(`/#/ImmEditTaskPage?taskNo=${task.no}`);
  await expect(page.getByText('服务器忙').first()).toBeVisible();
  await expect(button(page, '保存')).toBeHidden();
  await button(page, '重新加载').tap();
  await expect(field(page, '数量')).toHaveValue(String(task.quantity));
  // The visible fields are checked first because a hidden row is also what a form that has not
  // loaded yet would show.
  await expect(row(page, '产品颜色')).toBeVisible();
  await expect(row(page, '模具名称')).toBeHidden();
  await expect(row(page, '任务设备')).toBeHidden();
});

test('edits several tasks at once', async ({ page, factory }) => {
  const { products, tasks, moulds } = factory.store.plants.IMM;
  // States are strings and compared as such: '0' and '1' come before '2', the state of a task in
  // production. Both tasks share one product, so one mould can suit them.
  const chosen = tasks.filter(({ product, state }) => product === products[0] && state < '2').slice(0, 2);
  await page.goto(`/#/ImmBulkEditPage?taskNo=${chosen.map(({ no }) => no).join()}`);
  await expect(page.getByText('第 1 个/共 2 个子产品')).toBeVisible();
  await field(page, '数量').fill('');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入数量')).toBeVisible();
  await field(page, '数量').fill('500');
  await choose(page, '模具名称', '.*MJ-1003B');
  await button(page, '›').tap();
  await expect(page.getByText('第 2 个/共 2 个子产品')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('提交成功')).toBeVisible();
  const mould = moulds.find(({ no }) => no === 'MJ-1003B');
  // Quantity and mould were entered once, on the first page, and are expected in both tasks. The
  // second page was merely visited before submitting.
  expect(chosen).toMatchObject([
    { quantity: 500, mould },
    { quantity: 500, mould },
  ]);
});

test('tasks that need no mould are edited together without one', async ({ page, factory }) => {
  const [machine] = factory.store.plants.IMM.machines;
  // Both the reading and the saving are scripted, so T1 and T2 need not exist in the store. The
  // details name a machine and no mould.
  factory.answer('GET/getBatchTaskDetails', { data: { workNum: 20, macId: machine!.id, macName: machine!.name } });
  factory.answer('POST/batchEditTaskDetails', { code: '1' });
  await page.goto('/#/ImmBulkEditPage?taskNo=T1,T2');
  await field(page, '数量').fill('30');
  await button(page, '提交').tap();
  await expect(page.getByText('提交成功')).toBeVisible();
  const { form } = factory.received('POST/batchEditTaskDetails')[0]!;
  expect(form).toMatchObject({ taskNos: 'T1,T2', shotNum: '30', machineId: machine!.id });
  // The field has to be left out altogether; an empty moldId would fail here.
  expect(form).not.toHaveProperty('moldId');
});

test('shows what has gone wrong before with a product and its mould', async ({ page, factory }) => {
  const tab = (name: string) => page.getByRole('tab', { name });
  const rows = front(page).getByRole('listitem').and(seen(page));
  factory.answer('GET/getQualityListByProductId', {
    data: {
      currentPage: '1',
      generalPage: '1',
      dataArray: [{ productName: '杯盖' }, { productName: '杯身' }],
      rejectsList: [{ rejectsReason: '飞边', rejectsNumber: '3' }],
    },
  });
  const { task, defects } = unqualified(factory.store).find(({ task }) => task.machine.type === 'IMM')!;
  // Product and mould come from unrelated records, one with defects and one with a finished
  // repair, so that each of the later tabs has something to show.
  const { object: mould } = repairs(factory.store).orders.find(({ target, state }) => target === 'mold' && state === 'ended')!;
  await page.goto(`/#/HistoryIssuesPage?productId=${task.product.id}&moldId=${mould.id}`);
  // The single reject appears in the first row, its reason and number joined to the name; the
  // second row has its name alone.
  await expect(rows).toHaveText(['杯盖飞边3', '杯身']);
  await tab('不合格记录').tap();
  await expect(rows.first()).toContainText(task.machine.name);
  await expect(rows.first()).toContainText(reasonOf(defects[0]!.defect)!);

  // Set before the tab is tapped, because opening the tab asks for the repairs. The reload then
  // gets the real list.
  factory.answer('moldFix/v2/GET/getFixProcess', { code: '0', msg: '服务器忙' }, { times: 1 });
  await tab('模具维修记录').tap();
  await button(page, '重新加载').tap();
  await expect(rows.first()).toContainText(mould.name);
});
