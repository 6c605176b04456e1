/*
 * Drives the pages that hand a suspended task to another machine, move its material to another
 * task, or pick a task for some purpose. A test brings the factory's store into the wanted state,
 * often through suspend, then works the page as a user would and compares the page with what the
 * factory has received or stored. Answers that the store would not give by itself are set before
 * the page that asks for them is opened. Objects taken from the store are live: once the page
 * reports success, the same task or machine shows its new state.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { workFor } from '../factory/store/catalogue';
import { day, toMinute } from '../factory/store/Clock';
import { inOrder, suspend as suspendTask } from '../factory/store/dispatch';
import type { Machine } from '../factory/store/Machine';
import { readinessOf } from '../factory/store/materials';
import type { PlantType } from '../factory/store/Plant';
import type { Task } from '../factory/store/Task';
import { gate } from './gate';
import { button, front } from './locators';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * The hash route of the detail page for each plant type. openMenu puts it into the address, so a
 * key here has to match the login that the test uses.
 */
const details = { IMM: 'ImmTaskDetailPage', CNC: 'CncTaskDetailPage', ASSEMBLY: 'AssyTaskDetailPage' };
/** A row to choose something in is called by its title and what it holds. */
const row = (page: Page, title: string) => front(page).getByRole('button', { name: title }).filter({ visible: true });
/**
 * When dialogs lie on top of each other, the last one in the document is meant.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();

/** A task in production is suspended, with those that come out of the machine at the same time. */
function suspend({ store }: Factory, type: PlantType = 'IMM', count = 1) {
  // The list in together includes the task itself, so a count of 1 finds a task that comes out
  // alone and 3 finds one with two companions. The condition done < quantity makes sure that
  // something is left to hand over.
  const task = store.plants[type].tasks.find(
    ({ state, together, done, quantity }) => state === '2' && together.length === count && done < quantity,
  )!;
  // The companions are suspended as well, since they share the machine and can be handed over in
  // one go.
  for (const one of task.together) suspendTask(one, store.people[0]!, '');
  return task;
}
/**
 * The task's own machine is left out, so a test that chooses the result really changes the
 * machine.
 */
const anotherFor = ({ store }: Factory, type: PlantType, task: Task) =>
  store.plants[type].machines.find((machine) => machine !== task.machine && machine.state === '2')!;

/**
 * Opens the detail page by its address and picks the entry called name from its menu. What the
 * entry asks or opens is left to the caller.
 */
async function openMenu(page: Page, type: PlantType, task: Task, name: string) {
  await page.goto(`/#/${details[type]}?taskNo=${task.no}`);
  await fromMenu(page, name);
}
/**
 * Opens the list behind the row, narrows it by the machine's name and taps the exact match.
 * Without exact, a name that is the beginning of a longer one could match two entries. The last
 * line waits until the choice shows in the row, so callers can save right after it.
 */
async function chooseMachine(page: Page, { name }: Machine, title = '转单设备') {
  await row(page, title).tap();
  await front(page).getByRole('textbox', { name: '搜索' }).filter({ visible: true }).fill(name);
  await front(page).getByRole('listitem').filter({ visible: true }).getByText(name, { exact: true }).tap();
  await expect(row(page, title)).toContainText(name);
}

// The same test is made for the three plant types, each with a login of that type. Only the title
// of the machine row differs, which is why chooseMachine takes it as a parameter.
for (const type of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('what is left of a suspended task waits on another machine', async ({ page, factory }) => {
      const task = suspend(factory, type);
      // These values are copied before the handover, because the old task's quantity is cut down
      // to what was done. With 100 ordered and 40 done, the new task gets 60 and the old one ends
      // with 40.
      const { quantity, done, urgent } = task;
      const machine = anotherFor(factory, type, task);
      await openMenu(page, type, task, '转单');
      await agree(page);
      // Saving without a machine has to be refused with a message; the form stays open and is
      // filled in afterwards.
      await button(page, '保存').tap();
      await expect(page.getByText('请选择转单设备')).toBeVisible();

      // Passing undefined lets the default title of chooseMachine apply.
      await chooseMachine(page, machine, type === 'ASSEMBLY' ? '转单产线' : undefined);
      await page.getByLabel('任务备注').fill('换机台继续生产');
      await button(page, '保存').tap();
      await expect(page.getByText('操作成功')).toBeVisible();
      // The new task is appended to the plant's list, so it is the last one. It may be read only
      // after the success message, or the last one would still be another task.
      const next = factory.store.plants[type].tasks.at(-1)!;
      expect(next).toMatchObject({ machine, quantity: quantity - done, state: '1', plan: task.plan, urgent });
      expect(next.written.taskComments).toBe('换机台继续生产');
      // The old task has ended, and its quantity is now what it had really produced.
      expect(task).toMatchObject({ state: '3', quantity: done });

      // Two addresses that differ only after the # count as one document, and going from one to
      // the other loads nothing. The blank page in between forces the app to start afresh and to
      // ask the factory again.
      await page.goto('about:blank');
      await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
      await page.getByRole('tab', { name: '任务', exact: true }).tap();
      await expect(page.getByRole('listitem').filter({ hasText: next.plan.no })).toContainText(String(next.quantity));
    });
  });
}

test.describe('where the server proposes no time', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('the time of the task so far is not sent as a new one', async ({ page, factory }) => {
    const task = suspend(factory, 'CNC');
    // The factory refuses to propose a start time, so the form has none to fill in.
    factory.answer('GET/calculatePlanStartTime', { code: '0' });
    await page.goto(`/#/CncTaskTransferPage?taskNo=${task.no}`);
    await chooseMachine(page, anotherFor(factory, 'CNC', task));
    await button(page, '保存').tap();
    await expect(page.getByText('操作成功')).toBeVisible();
    // The start of the task so far still goes along as taskStartTime, while planStartTime has to
    // be absent altogether, not merely empty.
    const { form } = factory.received('POST/taskForwarding')[0]!;
    expect(form.taskStartTime).toMatch(/^\d{4}-/);
    expect(form).not.toHaveProperty('planStartTime');
  });
});

test('a task that could not be read is no form, and is read again', async ({ page, factory }) => {
  const task = suspend(factory);
  // The refusal holds for one request. The reload further down therefore gets the real task.
  factory.answer('GET/getTaskDetailInfo', { code: '0', msg: '服务器忙' }, { times: 1 });
  await page.goto(`/#/TaskTransferPage?taskNo=${task.no}`);
  await expect(page.getByText('服务器忙').first()).toBeVisible();
  // Without a task there is nothing to save, so the button must not be there at all. The message
  // is awaited first; otherwise the count would be zero simply because the page had not finished
  // loading.
  await expect(button(page, '保存')).toHaveCount(0);
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(button(page, '保存')).toBeVisible();
});

test('the time that the user has chosen outlives the late answer of the server', async ({ page, factory }) => {
  const task = suspend(factory);
  const machine = anotherFor(factory, 'IMM', task);
  const { opened, open } = gate();
  // Requests for the proposed start time wait here until open is called. fallback then lets them
  // go on to the factory, so the answer is a real one, just late.
  await page.route('**/GET/calculatePlanStartTime*', async (route) => {
    await opened;
    await route.fallback();
  });
  await page.goto(`/#/TaskTransferPage?taskNo=${task.no}`);
  await chooseMachine(page, machine);
  await row(page, '任务开工时间').tap();
  // Confirms the time picker as it stands, without turning it.
  await agree(page);
  await expect(row(page, '任务开工时间')).toContainText(':00');
  // The row's text ends with the time in the form 2099-01-02 08:00, which is 16 characters long;
  // the title before it is cut off.
  const chosen = (await row(page, '任务开工时间').textContent())!.slice(-16);
  // The proposal of the server is let go only now, after the user's choice. It must not replace
  // that choice in the form sent below.
  open();
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const { form } = factory.received('POST/taskForwarding')[0]!;
  expect(form.planStartTime).toBe(chosen);
  const left = task.plan.quantity - task.done;
  // The planned end is the chosen start plus the working time for the pieces still missing. It is
  // computed here with the factory's own workFor and cut to the minute as the form has it.
  expect(form.plaFinishTime).toBe(toMinute(Date.parse(chosen) + workFor(task.product, left)));
});

test('a mould brings its first machine with it, and the server says when that is done', async ({ page, factory }) => {
  const task = suspend(factory);
  const [first, second] = factory.store.plants.IMM.machines;
  const machines = [first!, second!].map(({ id, name }) => ({ deviceId: id, deviceName: name }));
  // Two machines are offered for the mould, so the test can tell that the first one is taken.
  factory.answer('GET/getDeviceListOfMold', { data: machines });
  factory.answer('GET/calculationTaskDate', { data: { endTime: '2099-01-02 08:00', onOff: false } });
  await page.goto(`/#/TaskTransferPage?taskNo=${task.no}`);
  await row(page, '模具名称').tap();
  // A mould other than the present one is tapped, so that the choice is a change and the page has
  // to ask for its machines.
  await front(page).getByRole('listitem').filter({ visible: true, hasNotText: task.mould!.no }).first().tap();
  await expect(row(page, '转单设备')).toContainText(first!.name);
  await expect(row(page, '任务完工时间')).toContainText('2099-01-02 08:00');
});

test('a machine that is not connected works without a mould, and one under repair is asked about', async ({ page, factory }) => {
  const task = suspend(factory);
  const { id: machineId, name: machineName } = anotherFor(factory, 'IMM', task);
  // The id and name belong to a machine that is in the store, so the handover can be carried out
  // although the list is made up here.
  const monitor = [{ machineId, machineName, connectWay: '3', underRepair: 1, underMaintain: 1 }];
  factory.answer('GET/getDeviceListChoose', { data: { monitor } });
  await page.goto(`/#/TaskTransferPage?taskNo=${task.no}`);
  // The mould row has to be seen first. Only then does its absence after the choice of the machine
  // show that it was taken away.
  await expect(row(page, '模具名称')).toBeVisible();
  await row(page, '转单设备').tap();
  await page.getByRole('listitem').getByText(machineName).tap();
  await expect(row(page, '模具名称')).toHaveCount(0);
  await button(page, '保存').tap();
  const warning = `设备 ${machineName} 正在维修中，`;
  await expect(dialog(page)).toContainText(`${warning} ${warning} 是否继续转单？`);
  await agree(page);
  await expect(page.getByText('操作成功')).toBeVisible();
  const { form } = factory.received('POST/taskForwarding')[0]!;
  // Negated, arrayContaining holds as long as moldId is not among the keys.
  expect(Object.keys(form)).not.toEqual(expect.arrayContaining(['moldId']));
  expect(form).toMatchObject({ targetMacId: machineId, taskNo: task.no });
});

test('the products of a mould go to another machine together, without those that the user leaves out', async ({
  page,
  factory,
}) => {
  const task = suspend(factory, 'IMM', 3);
  const { together } = task;
  // A field that the customer has defined himself is given to the task. It appears in the form
  // under its name, is sent under its key and comes back in the stored JSON.
  task.written.customs = JSON.stringify([{ key: 'custom1', name: '客户等级', type: '0', value: 'A', enabled: '1' }]);
  // What is left is worked out for each product before the handover changes the quantities.
  const left = together.map(({ quantity, finished }) => quantity - finished);
  const machine = anotherFor(factory, 'IMM', task);
  await openMenu(page, 'IMM', task, '转单');
  await agree(page);
  await expect(dialog(page)).toContainText('需要将同模产品一起转单吗?');
  await dialog(page).getByRole('button', { name: '是', exact: true }).tap();
  await chooseMachine(page, machine);
  await page.getByLabel('客户等级').fill('B');
  await expect(page.getByText('1 / 3')).toBeVisible();
  // Goes on to the second of the three products. The remark belongs to that product alone, as the
  // check of taskComments shows.
  await button(page, '›').tap();
  await page.getByLabel('备注').fill('第二件');

  await row(page, '任务单').tap();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
  // The third product is unticked. The form then counts 2 / 2 and must still hold the remark
  // already typed for the second one.
  await page.getByRole('checkbox').last().tap();
  await button(page, '保存').tap();
  await expect(page.getByText('2 / 2')).toBeVisible();
  await expect(page.getByLabel('备注')).toHaveValue('第二件');
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();

  // The two new tasks stand at the end of the chosen machine's queue, in the order of the
  // products.
  const handed = machine.tasks.slice(-2);
  expect(factory.received('POST/relayTaskCoproduction')[0]!.form).toMatchObject({
    custom1: 'B',
    urgent: task.urgent ? '1' : '0',
  });
  expect(JSON.parse(handed[0]!.written.customs!)).toMatchObject([{ key: 'custom1', value: 'B' }]);
  expect(handed.map(({ quantity }) => quantity)).toEqual(left.slice(0, 2));
  expect(handed.map(({ written }) => written.taskComments)).toEqual(['', '第二件']);
  // The two that were handed over have ended; the one left out keeps waiting.
  expect(together.map(({ state }) => state)).toEqual(['3', '3', '1']);
});

test('material follows to another task', async ({ page, factory }) => {
  const task = suspend(factory);
  await openMenu(page, 'IMM', task, '转料');
  await row(page, '转移物料').tap();
  await page.getByRole('checkbox').first().tap();
  await page.getByRole('checkbox').last().tap();
  await button(page, '确定').tap();
  await row(page, '转入任务单').tap();
  // The suspended task itself is left out, as it is the one that gives the material away. filter
  // makes a new array, so the sort below does not disturb the order in the store.
  const waiting = factory.store.plants.IMM.tasks.filter((other) => other.state === '1' && other !== task);
  // Takes the first waiting task, in the order of dispatch, that does not have all its material
  // yet.
  const target = waiting.sort(inOrder).find((other) => readinessOf(other) !== 'all')!;
  await page.getByRole('listitem').filter({ hasText: target.plan.no }).getByRole('button', { name: target.product.name }).tap();
  await expect(row(page, '转入任务单')).toContainText(target.no);
  const quantities = page.getByRole('textbox', { name: '物料数量' });
  // Only the first of the two quantities is filled in, so the first attempt to save has to be
  // refused.
  await quantities.first().fill('2');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入物料数量')).toBeVisible();
  await quantities.last().fill('12.5');
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const { form } = factory.received('POST/addTransferRecord')[0]!;
  expect(form).toMatchObject({ transferOutTaskNo: task.no, transferInTaskNo: target.no });
  // The list is sent as JSON text inside the form. toMatchObject also compares the length of
  // arrays, so exactly the two ticked materials may be in it.
  expect(JSON.parse(form.materialTransferJson!)).toMatchObject([
    { materialNo: `SF-${task.product.no}`, transferNum: '2', unit: 'kg' },
    { materialNo: `CL-${task.product.no}`, transferNum: '12.5', unit: 'kg' },
  ]);

  // Again a blank page in between, so that the target task is loaded anew and shows the material
  // it has just received.
  await page.goto('about:blank');
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${target.no}`);
  await page.getByRole('tab', { name: '物料信息' }).tap();
  await expect(page.getByRole('listitem').filter({ hasText: `CL-${task.product.no}` })).toContainText('12.5');
});

test('defective products are not written down for a task that ended long ago', async ({ page, factory }) => {
  const ended = (name: string, time: number) => ({
    taskNo: name,
    name,
    taskStatus: '3',
    actTaskCompTime: new Date(time).toISOString(),
  });
  // One day on either side of the limit of 30 days: 31 is refused and 29 is accepted, whatever the
  // hour at which the test runs.
  const groups = [ended('旧任务', Date.now() - 31 * day), ended('新任务', Date.now() - 29 * day)];
  factory.answer('GET/getAllMacTaskListDynamic', { data: { groups } });
  await page.goto('/#/SelectTaskPage?pushType=8&isMoreSelect=1');
  await page.getByRole('checkbox', { name: '旧任务' }).tap();
  await expect(page.getByText('任务单完工已超过30天，无法录入次品')).toBeVisible();
  await page.getByRole('checkbox', { name: '新任务' }).tap();
  // The locator has to match a single element here, so this also proves that the old task did not
  // stay ticked.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveAccessibleName('新任务');
});

test('a task to choose says what counts for the purpose', async ({ page, factory }) => {
  // One task that bears all the marks at once. Which of them the page shows can then depend on
  // pushType alone.
  const task = { taskNo: 'T1', taskStatus: '0', whetherToSuspend: '1', materialReceiveStatus: '1', materialReceiveState: '1' };
  factory.answer('GET/getAllMacTaskListDynamic', { data: { groups: [task] } });
  // Both lists give the same task, so the test need not know which of them the page asks for a
  // given purpose.
  factory.answer('GET/getAllMacTaskListDynamicForMaterial', { data: { groups: [task] } });
  for (const [pushType, tags] of [
    [0, '已齐套待审核'],
    [3, '已齐套已挂起'],
    [4, '部分领料'],
  ]) {
    await page.goto('about:blank');
    await page.goto(`/#/SelectTaskPage?pushType=${pushType}`);
    // The pattern is anchored at both ends: a mark too many fails just as a missing one does. The
    // optional part allows for the text of a button in the same entry.
    await expect(page.getByRole('listitem')).toHaveText(new RegExp(`^${tags}(查看领料记录|详情)?$`));
  }
});
