/*
 * Walks through the CNC planning pages in a browser and compares what they show with what the
 * simulated factory keeps in its store. The tests look up plans, products and machines in that
 * store, tap through the forms, and then read the same objects again to see what the page has
 * changed. Replies are held back, lost or replaced by refusals before the tap that asks for them,
 * since a request already answered can't be altered. The later tests rest on one rule: a failed
 * read must neither pass for an empty result nor lead to a second allocation.
 */
import type { Page } from '@playwright/test';
import { workFor } from '../factory/store/catalogue';
import { toMinute } from '../factory/store/Clock';
import { runningOn } from '../factory/store/dispatch';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row } from './locators';
import { fromMenu } from './steps';
import { expect, test } from './test';

// Holds for each test in this file, so the pages open in their CNC form.
test.use({ login: { systemType: 'CNC' } });

/**
 * The filter drops articles that are in the document but hidden, so a count speaks only of what
 * the user sees.
 */
const cards = (page: Page) => front(page).getByRole('article').filter({ visible: true });
const choose = async (page: Page, name: string, entry: string) => {
  const asked = row(page, name);
  await asked.tap();
  // Once the row is hidden, the list of entries covers the form. Without this wait the next line
  // could tap a list item of the page below.
  await expect(asked).toBeHidden();
  // hasText also matches part of a text, so several entries may fit, and the first of them is
  // taken.
  await front(page).getByRole('listitem').filter({ hasText: entry, visible: true }).first().tap();
};
const goBack = (page: Page) => button(page, '返回').tap();
test('each part of a product is planned with its own route, and its steps are given to machines', async ({ page, factory }) => {
  const { products, plans, machines, routes, tasks } = factory.store.plants.CNC;
  const [whole, part, other] = products;
  const routeOf = (product = part) => routes.find((one) => one.product === product)!;
  // Exactly one running task, so the machine has work that a new task must queue behind.
  const busy = machines.find((machine) => runningOn(machine).length === 1)!;
  await page.goto('/#/PlanListPage');
  await button(page, '新增计划').tap();
  await field(page, '计划单号').fill('JG-1');
  // Must come before the product is chosen, because that choice sends the request. The form is
  // then submitted while the parts are still unknown.
  const tellParts = await holdAnswers(page, 'GET/getBomProductList');
  await choose(page, '产品名称', whole!.name);
  await field(page, '数量').fill('100');
  await button(page, '提交并排产').tap(); // it waits for what the product is put together from
  tellParts();
  await expect(page.getByText('子产品工艺路线不能为空')).toBeVisible();
  // The first field is the quantity of the whole, the last that of the part on show. One whole
  // takes two of this part, so 100 wholes need 200.
  await expect(field(page, '数量').last()).toHaveValue('200');
  await choose(page, '工艺路线', routeOf().name);
  await button(page, '工序').tap();
  await expect(page.getByText(routeOf().workCentres[1]!.procedures[0]!.no)).toBeVisible();
  // The first part is left without a quantity and the second one is turned to before submitting.
  // The 210 filled in below lands on the first part again, so the refusal must have led back to
  // the part that lacks something.
  await field(page, '数量').last().fill('');
  await button(page, '›').tap();
  await expect(row(page, '工艺路线')).toContainText(routeOf(other).name); // it has only one
  await button(page, '提交并排产').tap();
  await expect(page.getByText('子产品数量不能为空')).toBeVisible();
  await field(page, '数量').last().fill('210');
  await button(page, '提交并排产').tap();

  await expect(page.getByText('第 1 道/共 10 道工序')).toBeVisible();
  const [plan, ...parts] = plans.filter(({ no }) => no.startsWith('JG-1'));
  // 210 is what was typed, not the proposed 200. The untouched part keeps its proposal: 16 for
  // each whole, 100 * 16 = 1600.
  expect(parts.map(({ parent, product, quantity }) => [parent, product, quantity])).toEqual([
    [plan, part, 210],
    [plan, other, 1600],
  ]);
  expect(parts[0]!.route).toBe(routeOf());
  const { planStartDate, planFinishDate } = plan!.written;
  // The parts are made side by side, so the plan ends with the slower of the two: its start plus
  // the longer time, not plus the sum.
  const times = [workFor(part!, 210), workFor(other!, 1600)];
  expect(planFinishDate).toBe(toMinute(Date.parse(planStartDate!) + Math.max(...times)));

  await expect(cards(page)).toHaveCount(1); // the list of plans has gone
  await button(page, '排产').tap();
  await button(page, '提交').tap();
  await expect(page.getByText('任务设备不能为空')).toBeVisible();
  await field(page, '数量').fill('300');
  await expect(field(page, '数量')).toHaveValue('210'); // no more than are planned
  await field(page, '数量').fill('200');
  await choose(page, '任务设备', busy.name);
  // Read before submitting, while the new task is not yet among the machine's tasks. The new task
  // may start only when the last of these has ended.
  const start = Math.max(...busy.tasks.map(({ expectedEnd }) => expectedEnd));
  await button(page, '提交').tap();
  await expect(cards(page).first()).toContainText('排产中');
  await expect(cards(page).nth(1)).toContainText(busy.name);
  const task = tasks.at(-1)!;
  expect(task).toMatchObject({ plan: parts[0], quantity: 200, machine: { id: busy.id } });
  // The work is added to the start already cut to the minute. A start at 08:00:40 counts as 08:00,
  // and the end is 08:00 plus the work.
  const begin = Date.parse(toMinute(start)); // forms know no seconds
  expect([task.plannedStart, task.plannedEnd].map(toMinute)).toEqual([toMinute(start), toMinute(begin + workFor(part!, 200))]);

  // Nine taps lead from step 1 to step 10, which belongs to the other part.
  for (let n = 2; n <= 10; n++) await button(page, '›').tap();
  await expect(page.getByText('第 10 道/共 10 道工序')).toBeVisible();
  await expect(cards(page)).toHaveCount(1);
  await expect(cards(page)).toContainText(other!.name);
  await button(page, '排产').tap();
  await choose(page, '任务设备', busy.name);
  await loseAnswer(page, 'POST/planAllocation');
  await button(page, '提交并切单').tap();
  // The page can't tell whether the allocation arrived. A second submit therefore asks first, and
  // cancelling it must leave exactly one task, as checked below.
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  await button(page, '提交并切单').tap();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await goBack(page);
  await expect(cards(page).first()).toContainText('已排产');
  await expect(cards(page).nth(1)).toContainText('生产中');
  expect(tasks.filter(({ plan }) => plan === parts[1])).toHaveLength(1);
  // Submitting with this button makes the new task the machine's current one at once, ahead of
  // what was running. The quantity was not typed: the form proposes all 1600.
  expect(busy.task).toMatchObject({ plan: parts[1], quantity: 1600 });
});

test('another product takes parts and route of the first one away, and none is planned without its parts', async ({
  page,
  factory,
}) => {
  const [whole, part, single] = factory.store.plants.CNC.products;
  await page.goto('/#/CncAddPlanPage');
  await choose(page, '产品名称', whole!.name);
  await expect(page.getByText('第 1 个/共 2 个子产品')).toBeVisible();
  await choose(page, '产品名称', single!.name);
  await expect(page.getByText('子产品')).toBeHidden();
  // A product with a single route gets it without being asked.
  await expect(row(page, '工艺路线')).toContainText(single!.name);
  await choose(page, '产品名称', part!.name); // it has two routes
  // With two routes neither is taken by itself, and the route of the product before must not stay
  // behind, so submitting asks for one.
  await expect(row(page, '工艺路线')).not.toContainText(single!.name);
  await field(page, '数量').fill('100');
  await button(page, '提交').tap();
  await expect(page.getByText('请选择工艺路线')).toBeVisible();

  // Refuses only the next request for parts. The product just chosen is then not kept, and the
  // submit below asks for a product instead of planning one whose parts are unknown.
  factory.answer('GET/getBomProductList', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await choose(page, '产品名称', whole!.name);
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('请选择产品名称')).toBeVisible();
  expect(factory.received('POST/newPlan')).toEqual([]);
});

test('a plan is edited with its parts, and so is a step; both can be deleted', async ({ page, factory }) => {
  const { plans } = factory.store.plants.CNC;
  const plan = plans.find(({ no }) => no === 'JH07001')!;
  const parts = plans.filter(({ parent }) => parent === plan);
  // Copied before the edit, since the plan in the store changes with it.
  const { quantity } = plan;
  await page.goto('/#/PlanListPage');
  await page.getByRole('search').getByRole('textbox').fill(plan.no);
  await expect(cards(page)).toHaveCount(1);
  await button(page, plan.product.name).tap();
  await fromMenu(page, '编辑');
  await expect(button(page, '工序')).toBeVisible();
  expect(factory.received('GET/calculationPlanDateBatch')).toEqual([]); // looking at a plan does not move its end
  // The first quantity is that of the whole, and the parts follow it at 2 and 16 for each.
  // Doubled, the plan gives 2 * 2 = 4 and 2 * 16 = 32 times the old quantity.
  await field(page, '数量')
    .first()
    .fill(String(quantity * 2));
  await button(page, '保存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  expect(parts.map((one) => one.quantity)).toEqual([quantity * 4, quantity * 32]);
  await goBack(page);

  await button(page, '排产').tap();
  await button(page, /平端面/).tap();
  await fromMenu(page, '编辑');
  await field(page, '数量').fill('70');
  await button(page, '保存').tap();
  // The edit form must have gone before the menu is opened again for deleting.
  await expect(button(page, '保存')).toBeHidden();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(page.getByText('第 1 道/共 9 道工序')).toBeVisible();
  await goBack(page);

  await button(page, plan.product.name).tap();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  // Deleting the whole takes its parts along. The store changes only when the request arrives,
  // hence the poll.
  await expect.poll(() => plans.filter((one) => one === plan || one.parent === plan).length).toBe(0);
  await expect(cards(page)).toHaveCount(0);
});

test('a step whose tasks could not be read does not count as one without tasks', async ({ page, factory }) => {
  const { plan } = factory.store.plants.CNC.tasks.find(({ state }) => state === '2')!;
  // Only the first read is refused, so loading again can succeed. Until then the step's own card
  // stands alone.
  factory.answer('GET/getAllMacTaskListDynamic', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await page.goto(`/#/CncAllotListPage?planId=${plan.id}`);
  await expect(cards(page)).toHaveCount(1);
  await button(page, '重新加载').tap();
  await expect(cards(page).nth(1)).toContainText('生产中');
});

test('a step that could not be read anew is not given away twice', async ({ page, factory }) => {
  // The page works out the end of the task from its own clock. Fixed to the factory's time, it can
  // be compared to the minute.
  await page.clock.setFixedTime(factory.clock.now());
  const { plans, machines } = factory.store.plants.CNC;
  const plan = plans.find(({ no }) => no === 'JH07002')!;
  // Without a limit this refusal lasts for the whole test, so the machine never says when it is
  // free.
  factory.answer('GET/calculatePlanStartTime', { code: '0', msg: '设备离线' });
  await page.goto(`/#/CncAllotListPage?planId=${plan.id}`);
  await button(page, '排产').tap();
  await choose(page, '任务设备', machines[0]!.name);
  const end = factory.clock.now() + workFor(plan.product, plan.quantity);
  await expect(row(page, '任务完工时间')).toContainText(toMinute(end)); // the machine is needed that long, whenever it is free
  // The allocation itself goes through; it is the reading afterwards that fails. The card still
  // says 待排产, though the step has been given away.
  factory.answer('GET/plannedDistribution', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '提交').tap();
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await expect(cards(page)).toContainText('待排产');
  // The tap reads the step again and finds it allocated, so no form with a submit button opens.
  await button(page, '排产').tap();
  await expect(cards(page).first()).toContainText('已排产');
  await expect(button(page, '提交')).toHaveCount(0);
});
