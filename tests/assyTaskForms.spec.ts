/*
 * Fills in the forms that add and edit assembly tasks, and checks what the factory is sent and
 * what its store holds afterwards. A new task is entered once for the whole route: the form walks
 * through the work centres, and each of them needs a production line before it is sent. The tests
 * set the answers about lines, routes and work centres in advance, because the order of those
 * answers decides what the form fills in by itself. All of them run with the page's date fixed to
 * the factory's clock, so that finish times agree to the minute.
 */
import type { Page } from '@playwright/test';
import { workFor } from '../factory/store/catalogue';
import { toMinute } from '../factory/store/Clock';
import { button, field, front } from './locators';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

test.use({ login: { systemType: 'ASSEMBLY' } });
test.beforeEach(({ page, factory }) => page.clock.setFixedTime(factory.clock.now()));

/**
 * The name may be a part of the button's full name, which is why a row is still found when it also
 * shows its value.
 */
const row = (page: Page, name: string) => front(page).getByRole('button', { name }).filter({ visible: true }).last();
/**
 * A picker is the last `main` of the page. The text must match exactly, so a name that is part of
 * a longer one does not hit the wrong item.
 */
const entry = (page: Page, name: string) => page.getByRole('main').last().getByRole('listitem').getByText(name, { exact: true });

test('each work centre of a route gets a line, and its task is changed later', async ({ page, factory }) => {
  const { products, machines, tasks } = factory.store.plants.ASSEMBLY;
  const [first, second] = machines.map(({ id, name }) => ({ machineId: id, machineName: name }));
  // Only the first of the two lines carries the mark, and it is the one that the form fills in for
  // a work centre without a tap.
  const lines = [{ ...first, relevanceTdDocRoute: 1 }, second];
  factory.answer('GET/getProductionLineByQuery', { data: lines }, { times: 2 }); // then all lines again, for the picker
  await page.goto('/#/AssemblyListTaskPage');
  await button(page, '新增任务').tap();
  await field(page, '计划单号').fill('JH-2');
  await row(page, '产品名称').tap();
  await entry(page, products[0]!.name).tap();
  await field(page, '数量').fill('300');
  await expect(page.getByText('第 1 个/共 3 个工作中心')).toBeVisible();
  await expect(row(page, '任务产线')).toContainText(machines[0]!.name);
  await expect(row(page, '任务完工时间')).toContainText(toMinute(factory.clock.now() + workFor(products[0]!, 300)));
  await field(page, '备注').fill('先装样机');
  await button(page, '›').tap();
  await expect(row(page, '任务产线')).toContainText(machines[0]!.name);
  // The remark belongs to one work centre, so that of the first must not turn up at the second.
  await expect(field(page, '备注')).toHaveValue('');

  // What the user has chosen stays when he comes back to it.
  await button(page, '‹').tap();
  await row(page, '任务产线').tap();
  await entry(page, machines[1]!.name).tap();
  // The same suggestion is ready again. If the form asks anew while the user steps to and fro, the
  // first machine must not replace the second one, which he has chosen.
  factory.answer('GET/getProductionLineByQuery', { data: lines }, { times: 2 });
  await button(page, '›').tap();
  await button(page, '‹').tap();
  await expect(row(page, '任务产线')).toContainText(machines[1]!.name);

  await button(page, '提交').tap();
  await expect(page.getByText('请选择任务产线')).toBeVisible();
  // 提交 was tapped at the first work centre. The form goes by itself to the one that still lacks a
  // line, the third.
  await expect(page.getByText('第 3 个/共 3 个工作中心')).toBeVisible();
  await row(page, '任务产线').tap();
  await entry(page, machines[2]!.name).tap();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const added = tasks.filter(({ plan }) => plan.no === 'JH-2');
  // The tasks come in the order of the work centres: the machine chosen by hand, the one filled in
  // by the form, and the one chosen after the refusal.
  expect(added.map(({ machine }) => machine.name)).toEqual([machines[1]!.name, machines[0]!.name, machines[2]!.name]);
  expect(added[0]).toMatchObject({ quantity: 300, written: { taskComments: '先装样机' } });

  await page.getByPlaceholder('搜索').fill('JH-2');
  const cards = front(page).getByRole('listitem').filter({ visible: true, hasText: 'JH-2' });
  await expect(cards).toHaveCount(3);
  await cards.filter({ hasText: machines[2]!.name }).tap();
  await fromMenu(page, '编辑');
  await expect(field(page, '备注')).toHaveValue('');
  await expect(field(page, '订单编号')).toBeHidden(); // it is that of three tasks
  await field(page, '数量').fill('100');
  // When a task is edited, its end is counted from its own planned start and not from the present
  // time, here with the work for 100 pieces instead of 300.
  await expect(row(page, '任务完工时间')).toContainText(toMinute(added[2]!.plannedStart + workFor(products[0]!, 100)));
  await row(page, '任务产线').tap();
  await entry(page, machines[3]!.name).tap();
  await button(page, '保存').tap();
  await expect(page.getByRole('heading', { name: products[0]!.name })).toBeVisible();
  // `added` holds the store's own objects, so the change shows here without looking the task up
  // again.
  expect(added[2]).toMatchObject({ quantity: 100, machine: { name: machines[3]!.name } });
});

test('nothing of the product before stays when the server is silent about the next one', async ({ page, factory }) => {
  const { products } = factory.store.plants.ASSEMBLY;
  const [machine] = factory.store.plants.ASSEMBLY.machines;
  await page.goto('/#/AssyAddTaskPage');
  await row(page, '产品名称').tap();
  await entry(page, products[0]!.name).tap();
  await field(page, '数量').fill('300');
  await expect(page.getByText('第 1 个/共 3 个工作中心')).toBeVisible();
  factory.answer('v1/assembly/GET/getTddocRouteList', { status: 500 });
  await row(page, '产品名称').tap();
  await entry(page, products[2]!.name).tap();
  // The routes of the new product cannot be read. The work centres of the product before must go
  // nevertheless, or tasks would be made for a route that is not the product's.
  await expect(page.getByText('工作中心')).toBeHidden();
  const refusal = page.getByText('请选择工艺路线');
  await button(page, '提交').tap();
  await expect(refusal).toBeVisible();
  await expect(refusal).toBeHidden(); // the next one says the same

  const chooseRoute = async () => {
    await row(page, '工艺路线').tap();
    await page.getByRole('main').last().getByRole('listitem').first().tap();
  };
  // Now a route can be chosen, but its work centres fail to come. A route without them must not be
  // sent, and the form asks for a route again.
  factory.answer('GET/getWorkCenterByTdDocId', { status: 500 });
  await chooseRoute();
  await button(page, '提交').tap();
  await expect(refusal).toBeVisible();

  // A route with one work centre; its line is under repair.
  const { id, name } = machine!;
  const line = { machineId: id, machineName: name, relevanceTdDocRoute: 1, underRepair: 1 };
  factory.answer('GET/getProductionLineByQuery', { data: [line] });
  factory.answer('GET/getWorkCenterByTdDocId', { data: [{ workCenterMergeId: 'AW1', workCenterName: '前段装配' }] });
  await chooseRoute();
  await expect(row(page, '任务产线')).toContainText(name);
  await expect(button(page, '›')).toBeHidden();
  // The factory refuses once. The user must keep what he has entered, so the quantity is still 300
  // after the message.
  factory.answer('POST/addProducePlanAndTask', { code: '0', msg: '计划单号已存在' }, { times: 1 });
  await button(page, '提交').tap();
  await expect(page.getByRole('dialog')).toContainText(`产线${name}正在维修中，`);
  await agree(page);
  await expect(page.getByText('计划单号已存在')).toBeVisible();
  await expect(field(page, '数量')).toHaveValue('300');
  const { form } = factory.received('POST/addProducePlanAndTask')[0]!;
  expect(form).toMatchObject({ partId: products[2]!.id, productName: products[2]!.name, qty: '300', urgent: '0' });
  // The work centres travel as JSON text within one form field. A remark that was never entered is
  // sent as null.
  expect(JSON.parse(form.processList!)).toMatchObject([{ workCenterMergeId: 'AW1', machineId: id, taskComments: null }]);
});

test('a quantity that is no whole number is asked for, and never saved as 0', async ({ page, factory }) => {
  factory.answer('GET/getProduceTaskById', { data: { processTaskNo: 'JH', qty: '12.5', machineId: '1', machineName: 'A' } });
  await page.goto('/#/AssyEditTaskPage?taskNo=1');
  // Waits until the task has arrived. The quantity is empty before that too, and the next check
  // would pass without having seen 12.5.
  await expect(field(page, '计划单号')).toHaveValue('JH');
  await expect(field(page, '数量')).toHaveValue('');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入数量')).toBeVisible();
});
