/*
 * Exercises pages while answers are held back, lost or turned into errors, and then checks both
 * what the page says and how often the factory was asked to act. A test usually opens its page
 * first and disturbs one request just before the tap that causes it, so that the first load goes
 * through. Counting received requests, or records in the store, shows a repeated action that the
 * screen alone would hide.
 */
import type { Page } from '@playwright/test';
import { calls } from '../factory/areas/call';
import { energyNodes } from '../factory/store/energy';
import { maintenances } from '../factory/store/maintenances';
import type { PlantType } from '../factory/store/Plant';
import type { Store } from '../factory/store/Store';
import { gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { scrollTo } from './scrollUntil';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

// What is done once stays done once, however late answers come, and whichever get lost.

const mask = (page: Page) => page.getByRole('status').filter({ hasText: '请稍后' });
/**
 * Leaves the confirmation to `agree`, so that a test can disturb answers between the two.
 */
const review = async (page: Page) => {
  await fromMenu(page, '审核');
};
/**
 * The form's title must be gone before rows are looked up, or `rows` could still find those of the
 * form. The product may lie further down the list, hence the scrolling.
 */
const chooseProduct = async (page: Page, name: string) => {
  await row(page, '产品名称').tap();
  await expect(title(page, '新增计划')).toBeHidden();
  const product = rows(page).filter({ hasText: name }).first();
  await scrollTo(page, product);
  await product.tap();
};

const lists = { IMM: 'ImmListTaskPage', CNC: 'CncListTaskPage', ASSEMBLY: 'AssemblyListTaskPage' };
// `satisfies` checks the names against `PlantType` and keeps them literal, so that `type` can
// index `lists`.
for (const type of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('a list shows what was done on a task’s page', async ({ page, factory }) => {
      const { tasks } = factory.store.plants[type];
      const task = tasks.find(({ state }) => state === '0')!;
      // The search below is by plan number, which brings up all tasks of that plan. If three of
      // them wait, the list must show three, and two after the review.
      const count = tasks.filter(({ plan, state }) => plan === task.plan && state === '0').length;
      await page.goto(`/#/${lists[type]}`);
      await page.getByRole('search').getByRole('textbox').fill(task.plan.no);
      const waiting = rows(page).filter({ hasText: '待审核' });
      // Also waits for the search to take effect; a tap before that could open a task of another
      // plan, and the count at the end would not drop.
      await expect(waiting).toHaveCount(count);
      await waiting.first().getByRole('button').last().tap();
      await review(page);
      await agree(page);
      await expect(page.getByText('操作成功')).toBeVisible();
      await button(page, '返回').tap();
      await expect(waiting).toHaveCount(count - 1);
    });
  });
}

test('what was done can’t be done again before the page knows of it', async ({ page, factory }) => {
  const task = factory.store.plants.IMM.tasks.find(({ state }) => state === '0')!;
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${task.no}`);
  await review(page);
  // Set after the page has loaded and before the confirmation, so it is the reading after the
  // review that hangs.
  const answer = await holdAnswers(page, 'GET/getTaskDetailInfo');
  await agree(page);
  await expect(page.getByText('操作成功')).toBeVisible();
  await review(page);
  await expect(mask(page)).toBeVisible();
  await page.goBack(); // gives up the wait, and stays
  await expect(mask(page)).toBeHidden();
  await expect(button(page, '更多')).toBeVisible();
  // Asks once more while the reading is still held. When it arrives, the task no longer waits for
  // review, so the mask must go without a dialog opening.
  await review(page);
  answer();
  await expect(mask(page)).toBeHidden();
  await expect(page.getByText('待审核')).toBeHidden();
  await expect(dialog(page)).toBeHidden();
  expect(factory.received('POST/taskCheck')).toHaveLength(1);
});

test('what was done stays said though the page can’t be read anew, and can’t be done again', async ({ page, factory }) => {
  const task = factory.store.plants.IMM.tasks.find(({ state }) => state === '0')!;
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${task.no}`);
  await review(page);
  // Fails one reading, the one that follows the review; the next `review` gets through and brings
  // the new state.
  factory.answer('GET/getTaskDetailInfo', { status: 500 }, { times: 1 });
  await agree(page);
  await expect(page.getByText('操作成功')).toContainText('页面未能更新');
  await review(page);
  await expect(page.getByText('待审核')).toBeHidden();
  await expect(dialog(page)).toBeHidden();
  expect(factory.received('POST/taskCheck')).toHaveLength(1);
});

test('another record is free while the last one is read anew', async ({ page, factory }) => {
  const [first, second] = calls(factory.store).filter(({ dealt }) => !dealt);
  // A fresh type object for each of the two calls leaves alone any other call that shares the old
  // one.
  for (const call of [first!, second!]) call.type = { ...call.type, name: '缺料' }; // needs no confirmation
  await page.goto('/#/Call');
  await expect(rows(page)).toHaveCount(6);
  const answer = await holdAnswers(page, 'GET/getCallPending');
  // The list can't be read anew meanwhile, so the first row keeps its place and the second call is
  // still at position 1.
  for (const place of [0, 1]) {
    await button(page, '开始处理').nth(place).tap();
    await dialog(page).getByRole('textbox').fill('马上到');
    await agree(page);
    await expect(dialog(page)).toBeHidden();
  }
  // This call has already been dealt with, but the page can't know yet: it has to wait, and then
  // open nothing.
  await button(page, '开始处理').first().tap();
  await expect(mask(page)).toBeVisible();
  answer();
  await expect(mask(page)).toBeHidden();
  await expect(dialog(page)).toBeHidden();
  // Starting a call may go to either address, so both are added up; a third request would be the
  // repeated one.
  expect(factory.received('POST/callToStart').length + factory.received('POST/callMaintenance').length).toBeLessThan(3);
});

test('a form whose answer was lost is sent a second time only if the user says so', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  await page.goto(`/#/HomeDetailPage?macId=${machines.find(({ task }) => task)!.id}`);
  // The ledger may hold reports from the start, so the end is compared with this number and not
  // with 1.
  const before = factory.store.plants.IMM.ledger.reports.length;
  await page.getByRole('tab', { name: '报工' }).tap();
  await field(page, '合格数').last().fill('5');
  // The report does reach the ledger, as the last check shows; it is the page that doesn't learn
  // of it.
  await loseAnswer(page, 'POST/addReportingWork');
  await button(page, '提交').tap();
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  await expect(field(page, '合格数').last()).toHaveValue('5');
  await button(page, '提交').tap();
  // Declining the question must leave the ledger with the one report from the first attempt.
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  expect(factory.store.plants.IMM.ledger.reports).toHaveLength(before + 1);
});

test('whoever has reported reads of no failure beside the form', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  await page.goto(`/#/HomeDetailPage?macId=${machines.find(({ task }) => task)!.id}`);
  await page.getByRole('tab', { name: '报工' }).tap();
  await field(page, '合格数').last().fill('5');
  const readings = [
    'getJobDetailsProductionInfo',
    'getEmploymentRecords',
    'getProduceReportEntryCustom',
    'getCustomValueContent',
  ];
  // Set once the form is filled in, so the page loads normally and these readings fail from the
  // submission on.
  for (const reading of readings) factory.answer(`GET/${reading}`, { status: 500 });
  await button(page, '提交').tap();
  const said = page.getByRole('status').filter({ hasText: '操作成功' });
  await expect(said).toBeVisible();
  await expect.poll(() => factory.received('GET/getJobDetailsProductionInfo').length).toBeGreaterThan(0);
  // The filter above accepts any status containing these words; this asks for the whole text, so
  // an added remark about a failed reading would be caught.
  await expect(said).toHaveText('操作成功');
});

test('a page on which nobody types shows by itself whether something has arrived', async ({ page, factory }) => {
  const report = factory.store.plants.IMM.ledger.reports.find(({ check }) => check === '0')!;
  await page.goto(`/#/ReportWorkDetailPageImm?recordId=${report.id}&mode=0`);
  await loseAnswer(page, 'POST/reportToWorkCheck');
  await button(page, '审核').tap();
  await button(page, '通过').tap();
  // This button appears though no answer to the approval came: the page has read the report again
  // and found it approved.
  await button(page, '反审核').tap();
  await expect(page.getByPlaceholder('请输入反审核原因')).toBeVisible();
});

// Links are functions of the store because the ids are not known until a test has its own factory.
for (const [what, linkTo, deletion] of [
  ['mould', ({ plants }) => `MoldEditManagePage?moldId=${plants.IMM.moulds[2]!.id}`, 'deleteMold'],
  [
    'machine',
    ({ plants }) => `ImmMonitorDeviceAddAndDetailPage?macId=${plants.IMM.machines.find(({ tasks }) => !tasks.length)!.id}`,
    'deleteMonitorDevice',
  ],
  ['person', ({ people }) => `UserEditManagePage?recordId=${people[9]!.id}`, 'batchDelete'],
  ['meter', (store) => `SmartMeter?organId=${energyNodes(store).at(-1)!.id}`, 'deleteEnergyOrganization'],
] satisfies [string, (store: Store) => string, string][]) {
  test(`a ${what} can’t be edited any more once it was deleted, though the answer was lost`, async ({ page, factory }) => {
    await page.goto(`/#/${linkTo(factory.store)}`);
    await loseAnswer(page, `POST/${deletion}`);
    await fromMenu(page, '删除');
    await agree(page);
    // The menu has to vanish although the page has no confirmation of the deletion.
    await expect(button(page, '更多')).toBeHidden();
    await expect(page.getByText('可能已')).toBeVisible();
  });
}

test('a form waits for no hint; Back gives up the wait for what it sends', async ({ page, factory }) => {
  const [, product] = factory.store.plants.IMM.products;
  // Never answered in this test: the form must be usable and sendable without the customers.
  factory.answer('GET/listCustomer', { never: true });
  await page.goto('/#/IMMPlanAddPage');
  await chooseProduct(page, product!.name);
  // Held before the quantity is typed, so that the finish time is still being reckoned when the
  // form is submitted.
  const answer = await holdAnswers(page, 'GET/calculationTaskDate');
  await field(page, '数量').fill('200');
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();
  await button(page, '提交').tap();
  await expect(mask(page)).toBeVisible();
  await page.goBack();
  await expect(mask(page)).toBeHidden();
  await expect(field(page, '数量')).toHaveValue('200');
  await button(page, '提交').tap();
  await expect(mask(page)).toBeVisible();
  // Neither the abandoned attempt nor the waiting one has sent anything so far.
  expect(factory.received('POST/newPlan')).toHaveLength(0);
  answer(); // a time that follows from what was typed need not be looked at before
  await expect(page.getByText('操作成功')).toBeVisible();
  // One and not two: the attempt given up with Back must not come to life when the answer arrives.
  expect(factory.received('POST/newPlan')).toHaveLength(1);
});

test('rights that could not be asked for are asked for at the tap', async ({ page, factory }) => {
  factory.answer('GET/hasInterfacePermission', { status: 500 });
  await page.goto('/#/Call');
  await expect(button(page, '开始处理').first()).toBeDisabled();
  // `force` skips Playwright's own checks, which would otherwise wait for the button to be
  // enabled.
  await button(page, '开始处理').first().tap({ force: true });
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  // Replaces the standing failure, so the next tap can ask again with success.
  factory.answer('GET/hasInterfacePermission', {});
  await button(page, '开始处理').first().tap({ force: true });
  await expect(dialog(page)).toBeVisible();
});

test('Back gives up the wait for rights, and not the page', async ({ page }) => {
  // Held before the page opens, so the rights are still missing at the first tap.
  const answer = await holdAnswers(page, 'GET/hasInterfacePermission');
  await page.goto('/#/Call');
  await button(page, '开始处理').first().tap({ force: true });
  await expect(mask(page)).toBeVisible();
  await page.goBack();
  await expect(mask(page)).toBeHidden();
  answer();
  // Without `force` this tap waits until the released answer has enabled the button.
  await button(page, '开始处理').first().tap();
  await expect(dialog(page)).toBeVisible();
});

test('what was made is not made again when the page that comes next does not', async ({ page, factory }) => {
  const [, product] = factory.store.plants.IMM.products;
  await page.goto('/#/PlanListPage');
  await button(page, '新增计划').tap();
  await chooseProduct(page, product!.name);
  await field(page, '数量').fill('200');
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();
  // From here on no further script loads. The form is already there and can send its plan, but the
  // page meant to follow can't open.
  await page.route(/assets\/.*\.js$/, (route) => route.abort());
  await button(page, '提交并排产').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible({ timeout: 25_000 });
  await expect(field(page, '数量'), 'the form is done').toBeHidden();
  // The same label must now lead onwards instead of sending; the count below would be 2 if the
  // plan were made again.
  await button(page, '提交').tap();
  await expect(title(page, '计划单')).toBeVisible();
  expect(factory.received('POST/newPlan')).toHaveLength(1);
});

test('the form of a link is sent once, however long the way out of it takes', async ({ page, factory }) => {
  const { opened, open } = gate();
  // Keeps the script needed on the way out waiting until `open` is called, which leaves time for a
  // second tap on a form already sent.
  await page.route(/NavigateNativeUtil/, async (route) => {
    await opened;
    await route.continue();
  });
  const { id } = factory.store.plants.IMM.machines.at(-1)!;
  await page.goto(`/#/AddCall?id=${id}`);
  await page.getByRole('radio', { name: '缺料' }).tap();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  await page.getByText('提交').tap({ force: true });
  open();
  await expect(tab(page, '我的')).toBeVisible();
  expect(factory.received('POST/callMaintenance')).toHaveLength(1);
});

test('a spare part whose booking was not answered is booked once', async ({ page, factory }) => {
  const [task] = maintenances(factory.store);
  await page.goto('/#/MacMaintainHome');
  await button(page, task!.object.name).tap();
  await button(page, '+ 备件使用').tap();
  // Picking the part books it at once, with no submit in between, so the loss has to be prepared
  // before the picker opens.
  await loseAnswer(page, 'POST/saveSparePartRecord');
  await button(page, '请选择').last().tap();
  await row(page, '高压油管 | SB').tap();
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  await page.goBack();
  await expect(tab(page, '待保养')).toBeVisible();
  // Looks at the store's own record, since the page was never told that the booking succeeded.
  expect(task!.spareParts).toHaveLength(1);
});

test('a finish time that could not be reckoned is asked for, and not sent as it stands', async ({ page, factory }) => {
  // Unlike an answer that is merely late, a failure gives nothing to wait for, so the user has to
  // choose the time.
  factory.answer('GET/calculationTaskDate', { status: 500 });
  await page.goto('/#/IMMPlanAddPage');
  await chooseProduct(page, factory.store.plants.IMM.products[1]!.name);
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();
  await field(page, '数量').fill('200');
  await expect(row(page, '计划完工时间')).toContainText('请选择');
  await button(page, '提交').tap();
  await expect(page.getByText('请选择计划完工时间')).toBeVisible();
  expect(factory.received('POST/newPlan')).toEqual([]);
});

test('what a page has asked in vain beside its records it asks again by itself', async ({ page, factory }) => {
  // Installed before the page loads, so that its timers run on this clock and `runFor` can set
  // them off without real waiting.
  await page.clock.install();
  factory.answer('GET/gainInspectionSettingsInfo', { status: 500 }, { times: 1 });
  factory.answer('GET/hasInterfacePermission', { status: 500 }, { times: 1 });
  await page.goto('/#/QualityCheckHomePage');
  await expect(rows(page).first()).toBeVisible();
  await expect(tab(page, '待末检')).toBeHidden();
  // Each round moves the page's clock by ten seconds, then allows one real second for the answer
  // to arrive and be shown.
  await expect(async () => {
    await page.clock.runFor(10_000);
    await expect(tab(page, '待末检')).toBeVisible({ timeout: 1000 });
  }).toPass();
  // One failed request and one repetition; the half minute that follows must add none.
  expect(factory.received('GET/hasInterfacePermission')).toHaveLength(2);
  await page.clock.runFor(30_000);
  expect(factory.received('GET/gainInspectionSettingsInfo'), 'nobody asks for what is known').toHaveLength(2);
  expect(factory.received('GET/hasInterfacePermission')).toHaveLength(2);
});

test('a picture that a weak network has kept away comes by itself', async ({ page }) => {
  await page.clock.install();
  const picture = rows(page).first().locator('img[src*="/oss/"]');
  const lost = new Set<string>();
  // Aborts the first request for each address and lets later ones through, so a picture shows only
  // if the page asks again.
  await page.route('**/oss/**', (route) => {
    const url = route.request().url();
    if (lost.has(url)) return route.continue();
    lost.add(url);
    return route.abort();
  });
  await page.goto('/#/ImmListTaskPage');
  await expect(async () => {
    await page.clock.runFor(5000);
    await expect(picture).toBeVisible({ timeout: 1000 });
  }).toPass();
});

test('what a colleague has done shows once the server has refused it, also after Back from a form', async ({ page, factory }) => {
  const all = calls(factory.store);
  const [call, other] = all.filter(({ dealt, machine }) => !dealt && machine.type === 'IMM');
  await page.goto('/#/Call');
  const start = rows(page).filter({ hasText: call!.machine.name }).getByRole('button', { name: '开始处理' });
  await expect(start).toBeVisible();
  // Changes the store behind the page's back, as a colleague would. The button must be on screen
  // before, or the list would come without this call.
  call!.dealt = call!.made;
  await start.tap();
  await agree(page);
  await expect(page.getByText('呼叫状态已变化')).toBeVisible();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await expect(rows(page).filter({ hasText: call!.machine.name })).toHaveCount(0);

  await tab(page, '处理中').tap();
  await expect(rows(page).filter({ hasText: call!.machine.name })).toBeVisible();
  await button(page, '发起呼叫').tap();
  // The second call changes while the form is open, so the list behind it is out of date when the
  // user returns.
  other!.dealt = other!.made;
  factory.answer('POST/callMaintenance', { code: '0', msg: '该设备已在呼叫中' });
  await row(page, '设备名称').tap();
  await rows(page).filter({ hasText: other!.machine.name }).tap();
  await page.getByRole('radio').first().tap();
  await button(page, '提交').tap();
  await expect(page.getByText('该设备已在呼叫中')).toBeVisible();
  await page.goBack();
  // Leaving a form that has been filled in needs a confirmation.
  await agree(page);
  // Back must restore the chosen tab as well as fetch the call that was changed meanwhile.
  await expect(tab(page, '处理中')).toHaveAttribute('aria-selected', 'true');
  await expect(rows(page).filter({ hasText: other!.machine.name })).toBeVisible();
});
