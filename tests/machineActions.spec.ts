/*
 * Takes the page of a moulding machine through its steps of quality control and through ending,
 * suspending and following, and checks both what shows and what reached the factory. Each test
 * first prepares a machine in the store and opens its page, then acts through the buttons of the
 * page or the menus behind 更多. Answers that are to fail or to be held back are arranged before the
 * tap that asks for them.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { runningOn, stop } from '../factory/store/dispatch';
import { inspections } from '../factory/store/inspections';
import { controlSteps, State } from '../factory/store/Machine';
import { holdAnswers } from './gate';
import { button } from './locators';
import { expect, test } from './test';

type Step = (typeof controlSteps)[number];

/** Opens the page of a moulding machine with so many tasks in production, which have passed these steps of quality control. */
async function openMachine(page: Page, { store }: Factory, tasks: number, done: Step[]) {
  // The number of tasks has to match exactly, and the store must have such a machine, or the next
  // line fails.
  const machine = store.plants.IMM.machines.find((machine) => runningOn(machine).length === tasks)!;
  // Steps already in the store would otherwise count as passed. With none passed the page offers
  // 换模结束, with changeMoldStatus passed it offers 调试结束.
  machine.controls.clear();
  for (const step of done) machine.controls.set(step, 0);
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  return machine;
}

async function chooseMore(page: Page, name: string) {
  await button(page, '更多').nth(1).tap(); // the first one is that of the head bar
  await page.getByRole('dialog').getByRole('button', { name }).click();
}

test('ends one step of quality control after the other', async ({ page, factory }) => {
  const machine = await openMachine(page, factory, 1, []);
  // With a stop still open, the question has to name it, and confirming ends the stop together
  // with the step: the state is working afterwards.
  stop(machine, { by: factory.store.people[1]!, reasonId: 'R1' });
  await button(page, '换模结束').tap();
  await expect(page.getByRole('dialog')).toContainText('当前已录入【待料】停机，确定要结束，并进入下个生产环节吗？');
  await button(page, '确认').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  expect(machine.state).toBe(State.working);

  // A check that fails on the server must not block the step: the plain question still comes, and
  // confirming it leads on to 首检.
  factory.answer('POST/checkInspectionFlow', { status: 500 });
  await button(page, '调试结束').tap();
  await expect(page.getByRole('dialog')).toContainText('是否已结束调试?');
  await button(page, '确认').tap();
  await expect(button(page, '首检')).toBeVisible();
});

test('asks for the first inspection as long as that waits in the list', async ({ page, factory }) => {
  // Type and state are joined as texts, so '00' means that both are '0'; a state of '1' would give
  // '01'.
  const { task } = inspections(factory.store).find(({ type, checkType, state }) => type === 'IMM' && checkType + state === '00')!;
  // With every step passed, only the inspection that still waits in the list is left as a reason
  // for the button.
  for (const step of controlSteps) task.machine.controls.set(step, 0);
  await page.goto(`/#/HomeDetailPage?macId=${task.machine.id}`);
  await expect(button(page, '首检')).toBeVisible();
});

test('ends a step once, however often its button is tapped', async ({ page, factory }) => {
  await openMachine(page, factory, 1, []);
  const end = button(page, '换模结束');
  await expect(end).toBeEnabled();
  // While this answer is held, the first tap is still being dealt with when the second one comes.
  const answer = await holdAnswers(page, 'POST/checkInspectionFlow');
  await end.tap();
  await end.tap({ force: true }); // the mask may lie over it
  answer();
  await button(page, '确认').tap();
  await expect(button(page, '调试结束')).toBeVisible();
  // A second question, had the second tap opened one, would still stand here.
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(factory.received('POST/endChangeMold')).toHaveLength(1);
});

test('ends a step once, also when the machine cannot be read anew', async ({ page, factory }) => {
  await openMachine(page, factory, 1, []);
  const end = button(page, '换模结束');
  await expect(end).toBeEnabled();
  // The step itself can be ended, but the status cannot be read afterwards, so the old button
  // stays on the page and invites a second tap.
  factory.answer('GET/getDeviceFlowStatus', { status: 502 });
  await end.tap();
  await button(page, '确认').tap();
  await expect(page.getByText('操作成功 页面未能更新')).toBeVisible();
  factory.answer('GET/getDeviceFlowStatus', {});
  await end.tap(); // the old page is read anew, and no more
  await expect(button(page, '调试结束')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(factory.received('POST/endChangeMold')).toHaveLength(1);
});

test('does nothing with a machine as it was on the last visit', async ({ page, factory }) => {
  const { id } = await openMachine(page, factory, 1, []);
  const end = button(page, '换模结束');
  await expect(end).toBeEnabled();
  // Without these answers the page keeps what it knew before the step ended, and so shows the old
  // button on the next visit.
  const answer = await holdAnswers(page, 'GET/getHomePageDetails');
  await end.tap();
  await button(page, '确认').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  await page.goBack();
  // The page has to be gone first, or the tap below could still hit the button of the first visit.
  await expect(end).toBeHidden();
  await page.goto(`/#/HomeDetailPage?macId=${id}`);
  await end.tap();
  // The old button leads only to a request to wait; no question may open from it, neither now nor
  // once the answer is there.
  await expect(page.getByText('请稍后')).toBeVisible();
  answer();
  await expect(button(page, '调试结束')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('says of what the user may not do that it takes a permission', async ({ page, factory }) => {
  for (const path of ['changeMold/v1/POST/endDebugging', 'v2/POST/endTask', 'v2/POST/hangUpTask'])
    forbidden(factory.store).add(path);
  // The first step is passed so that 调试结束 is the next one, which is among the forbidden
  // operations.
  await openMachine(page, factory, 2, ['changeMoldStatus']);
  const refusal = page.getByText('没有功能权限，请联系管理员');
  const endDebugging = () => button(page, '调试结束').click({ force: true }); // it looks disabled
  for (const act of [endDebugging, () => chooseMore(page, '结束'), () => chooseMore(page, '挂起')]) {
    await act();
    await expect(refusal).toBeVisible();
    // The message must vanish before the next act, or its check would pass on the message of the
    // act before.
    await expect(refusal).toBeHidden();
  }
  // The refusal comes before anything is asked of the server.
  expect(factory.received('POST/checkInspectionFlow')).toEqual([]);
});

test('suspends a task for a reason', async ({ page, factory }) => {
  const machine = await openMachine(page, factory, 1, []);
  const [task] = runningOn(machine);
  factory.answer('GET/findStopReason', { data: '缺料' });
  await chooseMore(page, '挂起');
  const reason = page.getByRole('dialog').getByRole('textbox');
  await expect(reason).toHaveValue('缺料');
  await reason.fill('');
  await button(page, '确认').tap();
  await expect(page.getByText('原因不能为空')).toBeVisible();

  await reason.fill('模具漏水');
  await button(page, '确认').tap();
  await expect(button(page, '换模结束')).toBeHidden(); // the machine has no task any more
  expect(task!.suspended).toBe(true);
  // The first form received already has the new reason, so the attempt with an empty one was never
  // sent.
  expect(factory.received('POST/hangUpTask')[0]!.form).toMatchObject({ taskNo: task!.no, reason: '模具漏水' });
});

test('ends those of several tasks that are ticked', async ({ page, factory }) => {
  const machine = await openMachine(page, factory, 2, []);
  const [first, second] = runningOn(machine);
  await chooseMore(page, '结束');
  await expect(page.getByRole('heading', { name: '结束任务单' })).toBeVisible();
  const boxes = page.getByRole('checkbox');
  await expect(boxes).toHaveText([first!.product.name, second!.product.name]);
  for (const box of await boxes.all()) await box.uncheck();
  await button(page, '结束').tap();
  await expect(page.getByText('请选择任务单')).toBeVisible();

  await boxes.last().check();
  // Only the first attempt is refused; the one after it reaches the factory.
  factory.answer('POST/endTask', { code: '0', msg: '任务单的状态已改变' }, { times: 1 });
  // The wait begins before the tap, so that a quick answer is not missed.
  const listed = page.waitForResponse('**/getAllMacTaskListDynamic*');
  await button(page, '结束').tap();
  await button(page, '确认').tap();
  await listed; // what others have done shows, and the choice stays
  await expect(boxes.first()).not.toBeChecked();
  await button(page, '结束').tap();
  await expect(page.getByRole('dialog')).toContainText('确认要结束吗？');
  await button(page, '确认').tap();
  await expect(page.getByRole('heading', { name: '结束任务单' })).toBeHidden();
  // Only the ticked task has gone from '2' to '3'.
  expect([first!.state, second!.state]).toEqual(['2', '3']);

  // One is left, which needs no page to choose from.
  await chooseMore(page, '结束');
  await button(page, '确认').tap();
  // Nothing on the page is awaited after the confirmation, so the store is asked until the end has
  // arrived.
  await expect.poll(() => first!.state).toBe('3');
});

test('follows a machine', async ({ page, factory }) => {
  await openMachine(page, factory, 1, []);
  const menu = button(page, '更多').first();
  await menu.tap();
  await expect(page.getByRole('menuitem')).toHaveText(['特别关注', '工艺云盘', '辅机信息', '设备能耗']);
  await page.getByRole('menuitem', { name: '特别关注' }).tap();
  await menu.tap();
  await expect(page.getByRole('menuitem', { name: '取消关注' })).toBeVisible();
});
