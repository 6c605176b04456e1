/*
 * Begins, ends, reopens, suspends and swaps tasks from the task tab of a machine. openTasks finds
 * a suitable machine in the store and opens its page, and the tests note the running and waiting
 * tasks before they act, because those lists change with the tasks' states. Each operation goes
 * through one or more dialogs, and its effect is checked on the noted tasks, the list on the
 * screen and the posted form. Canned answers bring up the questions that the server's data would
 * not raise by itself.
 */
import type { Page } from '@playwright/test';
import { mouldScan } from '../factory/areas/taskOperations';
import type { Factory } from '../factory/Factory';
import { runningOn } from '../factory/store/dispatch';
import type { Machine } from '../factory/store/Machine';
import type { PlantType } from '../factory/store/Plant';
import { holdAnswers } from './gate';
import { button } from './locators';
import { addScanner, lay } from './scanner';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Filtered afresh on each call, so a task drops out as soon as it has begun.
 */
const waitingOn = (machine: Machine) => machine.tasks.filter(({ state }) => state === '1');
/**
 * The last dialog is the one opened most recently, as when a question lies over a sheet.
 */
const dialog = (page: Page) => page.getByRole('dialog').last();
const boxes = (page: Page) => page.getByRole('checkbox');

/** Opens the tasks of a machine that has some in production and some that wait. */
async function openTasks(page: Page, { store }: Factory, type: PlantType = 'IMM') {
  // More than one must wait, because some tests tick the second box.
  const machine = store.plants[type].machines.find((machine) => runningOn(machine).length && waitingOn(machine).length > 1)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await page.getByRole('tab', { name: '任务', exact: true }).tap();
  return machine;
}

const showTasks = (page: Page, state: string) => page.getByRole('tab', { name: state }).tap();

test('begins a task in place of those in production', async ({ page, factory }) => {
  const machine = await openTasks(page, factory);
  const running = runningOn(machine);
  const next = waitingOn(machine)[1]!;
  factory.answer('GET/getCheckScanCode', { code: '0', msg: '服务器忙' }); // then what it has said before holds
  // This flag brings up the question about the same mould, and the repair flag on the next line
  // the one about the machine. They come one after the other, and each must be agreed to.
  factory.answer('GET/exitNotChoseTask', { data: { exitNotChoseTaskFlag: '0' } });
  factory.answer('GET/getTaskAssociatedDeviceMoldStatus', { data: [{ macName: machine.name, isDeviceFix: 1 }] });
  await boxes(page).nth(1).check();
  await button(page, '切单').tap();
  await expect(dialog(page)).toContainText('此BOM结构还有相同模具任务单没有选中，是否继续切单？');
  await agree(page);
  await expect(dialog(page)).toContainText(`设备 ${machine.name} 正在维修中 是否切单生产?`);
  await agree(page);
  await expect(boxes(page)).toHaveCount(waitingOn(machine).length);
  expect(next.state).toBe('2');
  // Each entry is true only for a task that waits and is suspended. openTasks made sure that there
  // is at least one to look at.
  expect(running.map(({ state, suspended }) => state === '1' && suspended)).not.toContain(false); // they wait again
  // The form maps the machine's id to the number of the task to begin there.
  expect(factory.received('POST/taskSingleCut')[0]!.form.data).toBe(JSON.stringify({ [machine.id]: next.no }));
});

test('begins no task a second time while the list still shows it', async ({ page, factory }) => {
  const machine = await openTasks(page, factory);
  // Kept as a number, since the store has one fewer waiting once the task has begun, while the
  // held list still shows them all.
  const count = waitingOn(machine).length;
  await boxes(page).first().check();
  await button(page, '切单').tap();
  await expect(dialog(page)).toBeVisible();
  // Set up after the list has loaded and before agreeing, so that it is the refresh which is held
  // back. The returned function lets the answers go.
  const answer = await holdAnswers(page, 'GET/getAllMacTaskListDynamic');
  await agree(page);
  await expect(dialog(page)).toBeHidden();
  await expect(boxes(page)).toHaveCount(count);
  await boxes(page).first().check();
  await button(page, '切单').tap();
  // With the refresh still open, a second 切单 is put off and not sent.
  await expect(page.getByText('请稍后')).toBeVisible();
  answer();
  // The new list no longer holds the ticked task, so nothing is selected and there is nothing to
  // begin.
  await expect(page.getByText('请选择任务单')).toBeVisible();
  expect(factory.received('POST/taskSingleCut')).toHaveLength(1);
});

test('begins a task only with its mould, where moulds are scanned', async ({ page, factory }) => {
  await addScanner(page);
  // Switched on before the page is opened, so that it loads with the setting in force.
  mouldScan(factory.store).isOn = '1';
  const machine = await openTasks(page, factory);
  const next = waitingOn(machine)[0]!;
  for (const task of machine.tasks) if (task !== next) task.mould = undefined; // a machine that is not connected needs none
  // Builds the text of a mould's code. Its moldId must equal the id of the task's mould: 'another'
  // is refused below, next.mould.id is accepted.
  const code = (moldId: string) => `quorvanta:${JSON.stringify({ type: 'mold', moldId })}`;
  await boxes(page).first().check();
  await lay(page, code('another'));
  await button(page, '切单').tap();
  await expect(page.getByText('二维码与任务单不符')).toBeVisible();

  await lay(page, code(next.mould!.id));
  await button(page, '切单').tap();
  await agree(page);
  await expect.poll(() => next.state).toBe('2');

  // The list has moved up, so the first box now belongs to another task. Its mould was removed
  // above, so it begins without a matching code.
  await expect(boxes(page).first()).not.toBeChecked();
  await boxes(page).first().check();
  await button(page, '切单').tap();
  await agree(page);
  await expect.poll(() => factory.received('POST/taskSingleCut')).toHaveLength(2);
});

test('ends all that is in production, and reopens it', async ({ page, factory }) => {
  const machine = await openTasks(page, factory);
  const running = runningOn(machine);
  await showTasks(page, '生产中');
  // Nothing is ticked here: without a selection 结束 applies to all the tasks in production.
  await button(page, '结束').tap();
  await expect(dialog(page)).toContainText('确认要结束吗？');
  await agree(page);
  await expect(boxes(page)).toHaveCount(0);
  // Comparing sets demands that every task is in state '3', and also fails if there were none.
  expect(new Set(running.map(({ state }) => state))).toEqual(new Set(['3']));

  await showTasks(page, '已生产');
  await boxes(page).filter({ hasText: running[0]!.product.name }).first().check();
  await fromMenu(page, '重新打开');
  await expect(dialog(page)).toContainText('确定重新打开吗？');
  await agree(page);
  await expect(page.getByText('操作成功')).toBeVisible();
  // A reopened task does not go straight back into production; it waits, marked as suspended.
  expect(running[0]).toMatchObject({ state: '1', suspended: true });
});

test('suspends a task, which then waits again', async ({ page, factory }) => {
  const machine = await openTasks(page, factory);
  const running = runningOn(machine);
  await showTasks(page, '生产中');
  await button(page, '挂起').tap();
  await dialog(page).getByRole('textbox').fill('模具漏水');
  await agree(page);
  await expect(boxes(page)).toHaveCount(0);
  expect(running[0]!.suspended).toBe(true);

  await showTasks(page, '待生产');
  // The reason given in the dialog is shown with the task in the waiting list.
  await expect(page.getByText('挂起原因: 模具漏水').first()).toBeVisible();
});

test('swaps a waiting task for those in production', async ({ page, factory }) => {
  const machine = await openTasks(page, factory);
  const running = runningOn(machine);
  const next = waitingOn(machine)[0]!;
  // One entry concerns the machine and the other a mould, and the page joins both into a single
  // question.
  factory.answer('GET/getTaskAssociatedDeviceMoldStatus', {
    data: [
      { macName: machine.name, isDeviceMaintenance: 1 },
      { moldName: '瓶盖模', isMoldProduce: 1 },
    ],
  });
  await boxes(page).first().check();
  await fromMenu(page, '对调');
  await expect(dialog(page)).toContainText(`设备 ${machine.name} 正在维修中 模具 瓶盖模 正在生产中 是否继续对调?`);
  await agree(page);
  // This locator means whichever dialog is last when it is used: first the sheet, then the
  // question over it, then the sheet again.
  const sheet = dialog(page);
  await expect(sheet).toContainText('生产中任务单列表（请选择对调任务单）');
  // Submitting without a choice must leave the sheet open, as the next steps go on in it.
  await sheet.getByRole('button', { name: '提交' }).tap();
  await expect(page.getByText('请选择任务单').last()).toBeVisible();

  await sheet.getByRole('checkbox').first().check();
  await sheet.getByRole('button', { name: '提交' }).tap();
  await agree(page);
  await expect(sheet).toBeHidden();
  // The two trade states: the waiting task is now in production and the running one waits.
  expect([next.state, running[0]!.state]).toEqual(['2', '1']);
  expect(factory.received('POST/swopTask')[0]!.form).toMatchObject({ oldTaskNo: running[0]!.no, newTaskNo: next.no });
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('begins a task', async ({ page, factory }) => {
    const machine = await openTasks(page, factory, 'CNC');
    const next = waitingOn(machine)[1]!;
    await boxes(page).nth(1).check();
    await button(page, '切单').tap();
    await agree(page);
    await expect.poll(() => next.state).toBe('2');
  });
});
