/*
 * Drives the pages for assembly plans in a browser, from a new plan through its route and work
 * centres to tasks on production lines. The tests take plans, products, routes and lines straight
 * from the factory's store, and some change those objects before the page is opened, so that the
 * page meets the case they need. After the taps they look at the screen, at the requests the
 * factory received, or at the same store objects again. Expectations on locators wait by
 * themselves, plain ones on store objects do not, so a visible sign of the answer has to come
 * first.
 */
import type { Page } from '@playwright/test';
import { workFor } from '../factory/store/catalogue';
import { toMinute } from '../factory/store/Clock';
import { openQuantityOf } from '../factory/store/dispatch';
import { State } from '../factory/store/Machine';
import { button, field, front, row } from './locators';
import { fromMenu } from './steps';
import { expect, test } from './test';

test.use({ login: { systemType: 'ASSEMBLY' } });

const seen = (page: Page) => page.locator(':visible');
/**
 * Articles that are in the document but hidden are left out, so the counts in the tests are counts
 * of what the user sees.
 */
const cards = (page: Page) => front(page).getByRole('article').and(seen(page));
/**
 * Opens the list behind a form row and taps the first visible item that contains the text. A part
 * of the name is enough for a match, so where one name is contained in another, the upper item is
 * taken.
 */
const choose = async (page: Page, name: string, entry: string) => {
  const asked = row(page, name);
  await asked.tap();
  await expect(asked).toBeHidden(); // a list below the form may hold the same names
  await front(page).getByRole('listitem').filter({ hasText: entry, visible: true }).first().tap();
};
const goBack = (page: Page) => button(page, '返回').tap();

test('a plan is made with its route, and a work centre gives its share to a production line', async ({ page, factory }) => {
  const { products, plans, machines, routes } = factory.store.plants.ASSEMBLY;
  const product = products[0]!;
  const route = routes.find((one) => one.product === product)!;
  const [first, second] = route.workCentres;
  const line = machines.find(({ state }) => state === State.working)!;
  await page.goto('/#/PlanListPage');
  await button(page, '新增计划').tap();
  await field(page, '计划单号').fill('ZP-1');
  await choose(page, '产品名称', product.name);
  await expect(row(page, '工艺路线')).toContainText(route.name);
  await expect(page.getByText(first!.name)).toBeVisible();
  await button(page, '›').tap();
  await expect(page.getByText(second!.name)).toBeVisible();
  await button(page, '工序').tap();
  await expect(page.getByText(second!.procedures[0]!.no)).toBeVisible();
  await field(page, '数量').fill('300');
  await button(page, '提交并排产').tap();

  await expect(cards(page)).toHaveCount(1);
  // `find` looks once and does not wait. The card counted above shows that the plan has arrived,
  // and without that step this could run before the plan is in the store.
  const plan = plans.find(({ no }) => no === 'ZP-1')!;
  expect(plan).toMatchObject({ product, route, quantity: 300 });
  const { planStartDate, planFinishDate, productColor } = plan.written;
  // The finish is reckoned from the start that the plan itself holds and not from the clock, so it
  // does not matter how long the test took to fill in the form.
  expect(planFinishDate).toBe(toMinute(Date.parse(planStartDate!) + workFor(product, 300)));
  expect(productColor).toBe(product.color);

  // Moves on to the second work centre. The line is given to that one, which is why the middle
  // number becomes 0 further down.
  await button(page, '›').tap();
  await button(page, '排产').tap();
  await button(page, '提交').tap();
  await expect(page.getByText('请选择任务产线')).toBeVisible();
  await choose(page, '任务产线', line.name);
  // The request goes out some time after the choice. Until one has come, `at(-1)` is undefined and
  // the poll looks again.
  await expect.poll(() => factory.received('GET/calculatePlanFinishDate').at(-1)?.query).toMatchObject({ machineId: line.id });
  expect(factory.received('GET/calculatePlanFinishDate').at(-1)!.query, 'one step of many').not.toHaveProperty('processRouteId');
  await button(page, '提交').tap();
  await expect(cards(page).first()).toContainText('已排产');
  await expect(cards(page).nth(1)).toContainText('待审核');
  // With `force` Playwright skips its checks, such as whether the button is enabled, and taps at
  // once. The refusal can then be seen even on a button that would not pass them.
  await button(page, '排产').tap({ force: true });
  await expect(page.getByText('计划单已排产,无需再排产')).toBeVisible();
  // The plan of 300 gives each of its three work centres a share of 300. The second has handed all
  // of it to the line, 300 - 300 = 0, and the other two must be untouched.
  expect(plan.processTasks.map((share) => openQuantityOf(factory.store.plants.ASSEMBLY, share))).toEqual([300, 0, 300]);

  await goBack(page);
  await page.getByRole('search').getByRole('textbox').fill('ZP-1');
  await expect(cards(page)).toHaveCount(0); // it is no longer among those that nobody works on
  // The two addresses differ only behind the `#`, and going from one to the other would not load
  // the page anew. The blank page in between makes the app start afresh.
  await page.goto('about:blank');
  await page.goto('/#/AssemblyListTaskPage');
  await page.getByRole('tab', { name: '待生产' }).tap();
  await page.getByRole('search').getByRole('textbox').fill('ZP-1');
  await expect(front(page).getByRole('listitem').filter({ hasText: 'ZP-1', visible: true })).toContainText(line.name);
});

test('a plan and the share of a work centre are edited where they show, and deleted', async ({ page, factory }) => {
  const { plans, routes } = factory.store.plants.ASSEMBLY;
  // The product needs exactly two routes, so that there is another one to change to. For a plan
  // without a route `route?.product` is undefined, which is the product of no route, and the plan
  // is passed over.
  const plan = plans.findLast(({ route }) => routes.filter(({ product }) => product === route?.product).length === 2)!;
  const other = routes.findLast(({ product }) => product === plan.product)!;
  await page.goto('/#/PlanListPage');
  await page.getByRole('search').getByRole('textbox').fill(plan.no);
  await expect(cards(page)).toHaveCount(1);
  await button(page, plan.product.name).tap();
  await expect(button(page, '更多')).toBeVisible();
  await fromMenu(page, '编辑');
  await field(page, '数量').fill('');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入数量')).toBeVisible();
  await field(page, '数量').fill('80');
  // An emptied field has to be sent as an empty text. If it were left out of the request, the old
  // order number would stay in the store.
  await field(page, '订单编号').fill('');
  await field(page, '包装要求').fill('防潮');
  await choose(page, '工艺路线', other.name);
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const sent = factory.received('POST/editProducePlan')[0]!.form;
  // `urgent` was not touched in the form and has to be sent all the same. The numbers are texts
  // here because they travel as form fields.
  const changed = { planId: plan.id, qty: '80', processRouteId: other.id, orderNo: '', urgent: '1', option3: '防潮' };
  expect(sent).toMatchObject(changed);
  expect(plan.orderNo).toBe('');
  await goBack(page);
  await expect(cards(page)).toContainText('80');

  await button(page, '排产').tap();
  const [centre, ...others] = other.workCentres;
  await button(page, centre!.name).tap();
  await fromMenu(page, '编辑');
  await field(page, '数量').fill('70');
  await button(page, '保存').tap();
  await expect(button(page, '保存')).toBeHidden();
  await goBack(page);
  await expect(cards(page)).toContainText('70');
  await button(page, centre!.name).tap();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  // With a single text this expectation also demands a single card. Once the first work centre's
  // share is gone, that card has to show the second one.
  await expect(cards(page)).toContainText(others[0]!.name);
  await goBack(page);

  await button(page, plan.product.name).tap();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(cards(page)).toHaveCount(0);
  // `plans` is the array taken from the store at the start, so this sees the deletion only if the
  // plan is removed from that very array.
  await expect.poll(() => plans.includes(plan)).toBe(false);
});

test('a plan without a route gets one before it can be scheduled', async ({ page, factory }) => {
  const { plans, routes } = factory.store.plants.ASSEMBLY;
  const plan = plans.at(-1)!;
  const route = plan.route!;
  // The route was read one line above because it is lost here. The shares go with it, so that the
  // page finds a plan that has neither.
  Object.assign(plan, { route: undefined, processTasks: [] });
  await page.goto('/#/PlanListPage');
  await page.getByRole('search').getByRole('textbox').fill(plan.no);
  await expect(cards(page)).toHaveCount(1);
  await button(page, '排产').tap();
  await expect(button(page, '确认')).toBeVisible();
  // The refusal holds for one request, so the tap on 重新加载 further down gets the real plan.
  factory.answer('GET/getPlanById', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '确认').tap();
  await expect(page.getByText('服务器繁忙').first()).toBeVisible();
  await expect(button(page, '保存')).toBeHidden(); // what has not come cannot be saved
  await button(page, '重新加载').tap();
  await choose(page, '工艺路线', route.name);
  await button(page, '保存').tap();
  await button(page, '排产').tap();
  await expect(page.getByText(`第 1 个/共 ${route.workCentres.length} 个子产品`)).toBeVisible();
  // `toContain` compares by identity: the plan must point to one of the store's own routes again,
  // which also shows that the saving reached the store.
  expect(routes).toContain(plan.route);
});

test('the only work centre gives part of its share to a line under repair, and begins at once', async ({ page, factory }) => {
  const { plans, machines } = factory.store.plants.ASSEMBLY;
  const plan = plans.at(-1)!;
  // Shortens the store's own array, so the plan is left with the share of one work centre when the
  // page asks for it.
  plan.processTasks.length = 1;
  const line = machines.find(({ task }) => task)!;
  // The chosen line already has a task and is now under repair as well. The first is why
  // `line.task` must be another one at the end, the second why a dialog names the line before
  // anything is sent.
  line.state = State.fault;
  await page.goto(`/#/PlanAllotListAssemblyPage?planId=${plan.id}`);
  await button(page, '排产').tap();
  await field(page, '数量').fill('0');
  await choose(page, '任务产线', line.name);
  await button(page, '提交并切单').tap();
  await expect(page.getByText('数量不能为0')).toBeVisible();
  await field(page, '数量').fill('100');
  await button(page, '提交并切单').tap();
  await expect(page.getByRole('dialog')).toContainText(line.name);
  await button(page, '取消').tap();
  // The dialog has been cancelled, and neither that nor the refused quantity of 0 may have sent a
  // request.
  expect(factory.received('POST/allotTask')).toEqual([]);
  await button(page, '提交并切单').tap();
  await button(page, '确认').tap();
  await expect(cards(page).first()).toContainText('排产中');
  // Only 100 of the share went to the line. The rest stays open, so the first card is still being
  // scheduled while the new task is already in production.
  await expect(cards(page).nth(1)).toContainText('生产中');
  expect(line.task).toMatchObject({ plan, quantity: 100 });
});

test('another product takes the route of the first one away', async ({ page, factory }) => {
  // The gaps skip the second and third product. The first has a route that the form fills in by
  // itself; the fourth has two, so the form cannot decide and has to leave the row without one.
  const [single, , , double] = factory.store.plants.ASSEMBLY.products;
  await page.goto('/#/PlanAddAssemblyPage');
  await choose(page, '产品名称', single!.name);
  await expect(row(page, '工艺路线')).toContainText(single!.name);
  await choose(page, '产品名称', double!.name); // it has two routes
  await expect(row(page, '工艺路线')).not.toContainText(single!.name);
  await field(page, '数量').fill('10');
  await button(page, '提交并排产').tap();
  await expect(page.getByText('请先填写工艺路线')).toBeVisible();
});

test('the end is reckoned for a production line that is filled in by itself, and for another quantity', async ({
  page,
  factory,
}) => {
  // The page's date stands still at the factory's time. Otherwise a minute could pass between the
  // page's reckoning and the test's, and the two ends would differ.
  await page.clock.setFixedTime(factory.clock.now());
  const { plans, machines } = factory.store.plants.ASSEMBLY;
  const plan = plans.at(-1)!;
  plan.processTasks.length = 1;
  plan.processTasks[0]!.quantity = 300;
  const { id: machineId, name: machineName } = machines[0]!;
  // The answer names one line, and the form takes it without a tap. The end must be reckoned then
  // too, not only after a choice by hand.
  factory.answer('GET/getProductionLineByQuery', { data: [{ machineId, machineName, relevanceTdDocRoute: '1' }] });
  await page.goto(`/#/PlanAllotListAssemblyPage?planId=${plan.id}`);
  await button(page, '排产').tap();
  await expect(row(page, '任务产线')).toContainText(machineName);
  const end = row(page, '任务完工时间');
  await expect(end).toContainText(toMinute(factory.clock.now() + workFor(plan.product, 300)));
  await field(page, '数量').fill('200');
  await expect(end).toContainText(toMinute(factory.clock.now() + workFor(plan.product, 200)));
});
