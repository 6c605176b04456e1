/*
 * Drives the pages that list, add and edit CNC tasks as a user would, against a `factory` whose
 * answers a test can replace and whose store and received requests it can read. A choice takes two
 * helpers: `row` finds the button that opens a list, `entry` the item to tap in it. Expected times
 * are worked out from the same store instead of being written down. An answer has to be set before
 * the step that makes the page ask for it.
 */
import type { Page } from '@playwright/test';
import { workFor } from '../factory/store/catalogue';
import { day, toMinute } from '../factory/store/Clock';
import { runningOn } from '../factory/store/dispatch';
import { gate } from './gate';
import { button, field, front } from './locators';
import { fromMenu } from './steps';
import { expect, test } from './test';

test.use({ login: { systemType: 'CNC' } });
// The page's date stands still at the store's time, while its timers run on. Otherwise the times
// that a form shows could slip a minute away from those reckoned here.
test.beforeEach(({ page, factory }) => page.clock.setFixedTime(factory.clock.now()));

/** A row that something is chosen for; those of the shown step come after those of the whole. */
const row = (page: Page, name: string) => front(page).getByRole('button', { name }).filter({ visible: true }).last();
/**
 * The opened list is expected in the last `main`. Pass `exact` as false where an item says more
 * than the name, as with '精加工 | GX', which is only a part of the text.
 */
const entry = (page: Page, name: string, exact = true) =>
  page.getByRole('main').last().getByRole('listitem').getByText(name, { exact });

test('each step of a product gets a machine, and begins when the one before it is done', async ({ page, factory }) => {
  const { products, machines, tasks } = factory.store.plants.CNC;
  // A machine with a running task cannot begin at once, so the first step has to wait for it. The
  // second step goes to another machine, which keeps the two plans apart.
  const busy = machines.find((machine) => runningOn(machine).length === 1)!;
  const idle = machines.find(({ rests }) => rests)!;
  factory.answer('GET/getAutomaticPlanNumber', { data: [{ PlanNumber: 'JH-1', taskTimeSet: '3' }] });
  await page.goto('/#/CncListTaskPage');
  await button(page, '新增任务').tap();
  await expect(field(page, '计划单号')).toHaveValue('JH-1');
  await button(page, '提交').tap();
  await expect(page.getByText('请选择产品名称')).toBeVisible();
  await row(page, '产品名称').tap();
  await entry(page, products[0]!.name).tap();
  await field(page, '数量').fill('200');
  await field(page, '图纸版本').fill('C');
  // The product starts with five steps, as the first round proves: one tap leaves 4, the next 3,
  // the last 2. The first step stays in view throughout.
  for (const left of [4, 3, 2]) {
    await button(page, '− 工序').tap();
    await expect(page.getByText(`第 1 道/共 ${left} 道工序`)).toBeVisible();
  }

  await row(page, '任务设备').tap();
  await entry(page, busy.name).tap();
  // The new task queues behind everything the machine has, not just behind the task that runs:
  // with tasks ending at 10:00 and 14:00 it begins at 14:00.
  const freeAt = Math.max(...busy.tasks.map(({ expectedEnd }) => expectedEnd));
  await expect(row(page, '任务开工时间')).toContainText(toMinute(freeAt));
  await expect(row(page, '任务完工时间')).toContainText(toMinute(freeAt + workFor(products[0]!, 200)));
  await field(page, '任务数量').fill('300');
  await expect(field(page, '任务数量')).toHaveValue('200'); // no more than are planned
  await field(page, '任务数量').fill('100');

  await button(page, '提交').tap();
  await expect(page.getByText('请选择任务设备')).toBeVisible();
  await expect(page.getByText('第 2 道/共 2 道工序')).toBeVisible();
  // The second step knows its start before it has a machine, and that start has moved: the first
  // step now takes the work for 100 pieces, no longer for 200.
  await expect(row(page, '任务开工时间')).toContainText(toMinute(freeAt + workFor(products[0]!, 100)));
  await row(page, '任务设备').tap();
  await entry(page, idle.name).tap();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();

  // `tasks` was taken from the store before the form was sent, so this relies on the store adding
  // to that same array. `added` holds the store's own objects, which is how the edit further down
  // shows in it without another search.
  const added = tasks.filter(({ plan }) => plan.no === 'JH-1');
  expect(added.map(({ machine, quantity }) => [machine.name, quantity])).toEqual([
    [busy.name, 100],
    [idle.name, 200],
  ]);
  expect(toMinute(added[1]!.plannedStart)).toBe(toMinute(added[0]!.plannedEnd));
  expect(added[0]!.written).toMatchObject({ custom1: 'C', programName: expect.stringContaining('钻攻') });

  await page.getByPlaceholder('搜索').fill('JH-1');
  const cards = front(page).getByRole('listitem').filter({ visible: true, hasText: 'JH-1' });
  await expect(cards).toHaveCount(2);
  await cards.filter({ hasText: idle.name }).tap();
  await fromMenu(page, '编辑');
  await row(page, '任务设备').tap();
  await entry(page, busy.name).tap();
  await field(page, '任务备注').fill('先做首件');
  await button(page, '保存').tap();
  // The check after this one looks only once. Waiting for the page that follows the saving gives
  // the change time to reach the store.
  await expect(page.getByRole('heading', { name: products[0]!.name })).toBeVisible();
  expect(added[1]).toMatchObject({ machine: { name: busy.name }, written: { taskNote: '先做首件' } });
});

test('no step is reckoned after one of which the plant does not say when it ends', async ({ page, factory }) => {
  factory.answer('GET/getAutomaticPlanNumber', { data: [{ PlanNumber: 'JH-1', taskTimeSet: '3' }] });
  factory.answer('GET/calculationTaskDate', { data: { endTime: '2099-01-02 08:00' } }); // without `onOff` it does not count
  await page.goto('/#/CncAddTaskPage');
  await expect(field(page, '计划单号')).toHaveValue('JH-1');
  await row(page, '产品名称').tap();
  await entry(page, factory.store.plants.CNC.products[0]!.name).tap();
  await expect(page.getByText('第 1 道/共 5 道工序')).toBeVisible();
  await field(page, '数量').fill('10');
  await field(page, '任务数量').fill('8');
  await expect.poll(() => factory.received('GET/calculationTaskDate').at(-1)?.query.qty).toBe('8');
  await button(page, '›').last().tap();
  await expect(field(page, '任务数量')).toHaveValue('10');
  // Each request names its step, so repeated requests for the first step fold into one: ids a, a,
  // a give a set of 1, while a request for the second step would make it 2.
  const steps = factory.received('GET/calculationTaskDate').map(({ query }) => query.workOrderId);
  expect(new Set(steps).size).toBe(1);
});

test('without a route the user says what is done, and whether a machine under repair will do', async ({ page, factory }) => {
  const [machineId, machineName] = ['7', 'M07'];
  // Both flags are set, so the question before sending has to name both reasons. As the only
  // machine in the answer, it is also the one that the step proposes by itself.
  const only = { machineId, machineName, underRepair: 1, underMaintain: 1 };
  factory.answer('GET/getDeviceListChoose', { data: { monitor: [only] } });
  factory.answer('v1/cnc/GET/getTddocRouteList', { code: '0', msg: '工艺服务维护中' });
  factory.answer('v2/GET/getCustomViewSettingsItemTitle', { data: { customTitle5: '夹具', customTitle6: '刀具' } });
  await page.goto('/#/CncAddTaskPage');
  await expect(field(page, '夹具')).toBeVisible();
  await expect(field(page, '刀具')).toBeHidden(); // it would not be sent
  await row(page, '产品名称').tap();
  await entry(page, factory.store.plants.CNC.products[0]!.name).tap();
  await field(page, '数量').fill('10');
  await button(page, '提交').tap();
  await expect(page.getByText('请添加工序')).toBeVisible();
  await button(page, '+ 工序').tap();
  await row(page, '工艺路线').tap();
  await button(page, '无工艺路线').tap();
  await expect(page.getByText('第 1 道/共 1 道工序')).toBeVisible();
  await row(page, '工序名称').tap();
  await entry(page, '精加工 | GX', false).tap();
  await expect(row(page, '任务设备')).toContainText('M07');
  await expect(row(page, '加工程序')).toContainText('精加工.NC');
  // The 10 above is the quantity of the whole and was typed before this step existed; the step has
  // to get its own.
  await button(page, '提交').tap();
  await expect(page.getByText('请输入任务数量')).toBeVisible();
  await field(page, '任务数量').fill('10');
  await button(page, '提交').tap();
  const question = page.getByRole('dialog');
  await expect(question).toContainText('设备M07正在维修中，\n设备M07正在保养中，\n是否继续下单？', { useInnerText: true });
  await question.getByRole('button', { name: '取消' }).tap();
  await expect(question).toBeHidden();
  expect(factory.received('POST/addTask')).toEqual([]);

  // Another product has ways of its own.
  factory.answer('v1/cnc/GET/getTddocRouteList', {});
  await page.getByRole('button', { name: '产品名称' }).tap();
  await entry(page, factory.store.plants.CNC.products[2]!.name).tap();
  await expect(page.getByText('第 1 道/共 5 道工序')).toBeVisible();
  await expect(button(page, '+ 工序')).toBeDisabled();
});

test('a step keeps what its route was given, and no other step gets it', async ({ page, factory }) => {
  const { products, machines } = factory.store.plants.CNC;
  const only = { monitor: [{ machineId: machines[0]!.id, machineName: machines[0]!.name }] };
  await page.goto('/#/CncAddTaskPage');
  await row(page, '产品名称').tap();
  await entry(page, products[0]!.name).tap();
  await expect(page.getByText('第 1 道/共 5 道工序')).toBeVisible();
  const route = front(page).getByRole('button', { name: '工艺路线' }).filter({ visible: true });
  // The button's text is its label followed by the value, so without the label the name of the
  // step's route is left.
  const name = (await route.textContent())!.replace('工艺路线', '');
  await row(page, '任务设备').tap();
  await entry(page, machines[1]!.name).tap();
  await route.tap();
  await entry(page, name, false).tap();
  await expect(button(page, '无工艺路线')).toBeHidden();
  await expect(row(page, '任务设备')).toContainText(machines[1]!.name);

  // Only the next request for machines gets the single one. The process chosen at the end has the
  // factory's usual list again, so no machine is proposed for it.
  factory.answer('GET/getDeviceListChoose', { data: only }, { times: 1 });
  await route.tap();
  await button(page, '无工艺路线').tap();
  await button(page, '+ 工序').tap();
  await row(page, '工序名称').tap();
  await entry(page, '精加工 | GX', false).tap();
  await expect(row(page, '任务设备')).toContainText(machines[0]!.name);
  await expect(row(page, '加工程序')).toContainText('精加工.NC');
  await row(page, '任务设备').tap(); // it was only proposed: now somebody means it
  await entry(page, machines[0]!.name).tap();
  const asked = () => factory.received('GET/calculatePlanStartTime').map(({ query }) => query.macId);
  // Just the two machines that the user has picked were asked about. A request for the proposed
  // one would have put a third entry in the list.
  await expect.poll(asked).toEqual([machines[1]!.id, machines[0]!.id]);
  await row(page, '工序名称').tap();
  await entry(page, '粗加工 | GX', false).tap(); // several machines can do that
  await expect(row(page, '任务设备')).toContainText('请选择');
  await expect(row(page, '加工程序')).toContainText('请选择');
});

test('a step that was added first is reckoned once its product is known', async ({ page, factory }) => {
  await page.goto('/#/CncAddTaskPage');
  await button(page, '+ 工序').tap();
  await field(page, '数量').fill('10');
  // Without a product there is nothing to reckon, so the quantity alone must send nothing.
  expect(factory.received('GET/calculationTaskDate')).toEqual([]);
  await row(page, '产品名称').tap();
  const [product] = factory.store.plants.CNC.products;
  await entry(page, product!.name).tap();
  await expect.poll(() => factory.received('GET/calculationTaskDate')).toHaveLength(1);
  expect(factory.received('GET/calculationTaskDate')[0]!.query).toMatchObject({ partId: product!.id, qty: '10' });
});

test('a task is changed only once it has been read, and keeps what the user has set', async ({ page, factory }) => {
  const task = factory.store.plants.CNC.tasks.find(({ state }) => state === '0')!;
  factory.answer('GET/getTaskAssociatedDeviceStatus', { data: [{ isDeviceMaintenance: 1 }] });
  factory.answer('GET/getTaskDetailInfo', { code: '0', msg: '任务服务维护中' }, { times: 1 });
  await page.goto(`/#/CncEditTaskPage?taskNo=${task.no}`);
  await expect(page.getByRole('main').getByText('任务服务维护中')).toBeVisible();
  await expect(button(page, '保存')).toBeHidden();
  await button(page, '重新加载').tap();
  await expect(field(page, '计划单号')).toHaveValue(task.plan.no);
  await expect(page.getByRole('button', { name: '任务设备' })).toBeHidden(); // only whoever opens the page can allow another machine

  // Holds the reckoning that the new quantity sets off until `open` is called, so that the user
  // can set an end and press save while it is under way.
  const { opened, open } = gate();
  await page.route('**/GET/calculationTaskDate*', async (route) => {
    await opened;
    await route.continue();
  });
  await field(page, '数量').fill('50');
  await row(page, '任务完工时间').tap();
  // The third wheel is the day: one press moves the end by exactly one `day`.
  await page.getByRole('spinbutton').nth(2).press('ArrowDown');
  await button(page, '确认').tap();
  const end = toMinute(task.plannedEnd + day);
  await expect(row(page, '任务完工时间')).toContainText(end);
  await button(page, '保存').tap();
  expect(factory.received('POST/editTaskDetails')).toEqual([]);
  open();
  const question = page.getByRole('dialog').filter({ hasText: `设备${task.machine.name}正在保养中，` });
  await question.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const { form } = factory.received('POST/editTaskDetails')[0]!;
  // The reckoning was answered after the user had chosen an end, and the user's end is still the
  // one that is sent.
  expect(form).toMatchObject({ shotNum: '50', taskFinishTime: end, macId: task.machine.id, planNo: task.plan.no });
  expect(task.quantity).toBe(50);
});
