/*
 * Scans a printed code and checks the task page that it opens. The scan loads the page, so each
 * test first shapes the store or sets the server's answers, then calls scanOrder, and after that
 * reads the text and the buttons. The buttons offered depend on the task's state, the user's
 * rights and the configured sorting, and the tests vary these in turn.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { productionRecords } from '../factory/store/productionRecords';
import { openHome, scan } from './scanner';
import { expect, test } from './test';

/**
 * The first IMM task in that state; the store has to hold one.
 */
const taskIn = (factory: Factory, state: string) => factory.store.plants.IMM.tasks.find((task) => task.state === state)!;

/**
 * The code holds a URL whose objectType says what the id belongs to: a task with taskNo, a
 * production record with recordId. Waiting for the heading keeps later steps off the home page.
 */
async function scanOrder(page: Page, objectId: string, objectType = 'taskNo') {
  await openHome(page);
  const query = new URLSearchParams({ objectType, objectId, companyId: '1001' });
  await scan(page, `http://10.0.0.2/v1/GET/getPrintInformation?${query}`);
  await expect(page.getByRole('heading', { name: '任务', exact: true })).toBeVisible();
}

/**
 * Takes the last main, so that an earlier page still in the document is not matched.
 */
const main = (page: Page) => page.getByRole('main').last();
const operation = (page: Page, name: string) => main(page).getByRole('button', { name });
/**
 * The pattern needs at least one character, which drops buttons without text from the compared
 * lists.
 */
const operations = (page: Page) => main(page).getByRole('button').filter({ hasText: /./ });

test('shows the task of a scanned production record', async ({ page, factory }) => {
  const task = taskIn(factory, '2');
  task.urgent = task.suspended = true;
  const [record] = productionRecords(factory.store.plants.IMM, { task });
  await scanOrder(page, record!.id, 'recordId');
  // Neighbouring elements run together in the text content, so this one string also checks their
  // order.
  await expect(main(page)).toContainText(`${task.product.name}已挂起生产中${task.quantity}${task.plan.no}${task.machine.name}`);
  // 切单 is missing because the task is already in production.
  await expect(operations(page)).toHaveText(['详情', '生产报工', '次品记录', '质量检验']);
});

test('says of a task that has not begun what must wait', async ({ page, factory }) => {
  await scanOrder(page, taskIn(factory, '1').no);
  await expect(main(page)).toContainText('已审核');
  await expect(operations(page)).toHaveText(['详情', '切单', '生产报工', '次品记录', '质量检验']);
  for (const name of ['次品记录', '生产报工']) {
    await operation(page, name).tap();
    await expect(page.getByText('任务单未开工')).toBeVisible();
    // The message must go before the next round, or the second button could pass on the first
    // one's message.
    await expect(page.getByText('任务单未开工')).toBeHidden();
  }
});

test('offers what the user may do', async ({ page, factory }) => {
  // The missing right and the sorting below leave two of the five buttons.
  forbidden(factory.store).add('v2/GET/getTaskDetailInfo');
  factory.answer('GET/getTableAppSort', { code: '1', data: { workAppIdSort: '10,12' } });
  await scanOrder(page, taskIn(factory, '0').no);
  await expect(operations(page)).toHaveText(['切单', '生产报工']);

  await operation(page, '切单').tap();
  await expect(page.getByText('请开启首页-任务页面后再使用此功能')).toBeVisible();
  // The tap must stop at the hint and send nothing.
  expect(factory.received('GET/taskNavigateDynamic')).toEqual([]);
});

test('offers what takes a right once the server has answered, and the rest before', async ({ page, factory }) => {
  // The fake clock has to be installed before the page sets its timers; otherwise runFor could not
  // bring the next attempt forward.
  await page.clock.install();
  factory.answer('GET/hasInterfacePermission', { status: 500 });
  await scanOrder(page, taskIn(factory, '1').no);
  // 详情 and 切单 stay away while the question about rights fails; the other three do not wait for it.
  await expect(operations(page)).toHaveText(['生产报工', '次品记录', '质量检验']);
  factory.answer('GET/hasInterfacePermission', {});
  await page.clock.runFor(20_000);
  await expect(operations(page)).toHaveText(['详情', '切单', '生产报工', '次品记录', '质量检验']);
});

// An answer without a task counts as deleted, while a failed request gives the general server
// message.
for (const [what, objectType, path, fault, seen] of [
  ['deleted record', 'recordId', 'GET/scanCodeGetTaskNo', {}, '任务单已被删除'],
  ['record without a task', 'recordId', 'GET/scanCodeGetTaskNo', { code: '1', data: {} }, '任务单已被删除'],
  ['deleted task', 'taskNo', 'GET/scanCodeGetTask', {}, '任务单已被删除'],
  ['task that does not load', 'taskNo', 'GET/scanCodeGetTask', { status: 500 }, '服务器请求异常'],
] as const) {
  test(`says why there is nothing to show of a ${what}`, async ({ page, factory }) => {
    factory.answer(path, fault);
    await scanOrder(page, 'gone', objectType);
    await expect(page.getByRole('status').filter({ hasText: seen })).toBeVisible();
    // The message also stays in the page itself, next to the button for loading again.
    await expect(main(page)).toHaveText(`${seen}重新加载`);
  });
}
