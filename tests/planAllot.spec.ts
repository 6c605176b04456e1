/*
 * Follows plans from the list through form, details and allotment to a machine, and back to
 * deletion. The app keeps earlier pages in the document below the front one, so the helpers look
 * at the front page and at visible elements, and a test waits for the title of a page before it
 * touches it. Results are checked on the cards, in the requests received and in the factory's
 * store. Other tests hold back, lose or refuse answers, to see that the pages neither show wrong
 * data nor send twice.
 */
import type { Page } from '@playwright/test';
import { mouldsFor } from '../factory/areas/moulds';
import { mouldScan } from '../factory/areas/taskOperations';
import { openQuantity } from '../factory/store/dispatch';
import { gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row } from './locators';
import { addScanner, lay } from './scanner';
import { scrollTo } from './scrollUntil';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Meant to be combined with other locators through and(), which narrows them to what can be seen.
 */
const seen = (page: Page) => page.locator(':visible');
const cards = (page: Page) => front(page).getByRole('article').and(seen(page));
/** The page with this title has slid in, and hides those below, which may hold the same names. */
const arrive = (page: Page, title: string) =>
  expect(front(page).getByRole('heading', { level: 1 }).and(seen(page))).toHaveText([title]);
/**
 * The row disappears once the list of entries has covered the form. Searching before that could
 * find a list item of the form itself.
 */
const choose = async (page: Page, name: string, entry: string) => {
  await row(page, name).tap();
  await expect(row(page, name)).toBeHidden();
  const found = front(page).getByRole('listitem').filter({ hasText: entry, visible: true }).first();
  await scrollTo(page, found);
  await found.tap();
};
const chooseGrade = async (page: Page) => {
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();
};

test('a plan is edited at once, though the server is slow to say what its product is made of', async ({ page, factory }) => {
  const plan = factory.store.plants.IMM.plans[0]!;
  // The details of the product are held back, so the form has to be usable with what the plan
  // alone provides.
  await holdAnswers(page, 'GET/productDetails');
  await page.goto(`/#/IMMPlanDetailPage?planId=${plan.id}`);
  await fromMenu(page, '编辑');
  await field(page, '计划备注').fill('加急');
  await chooseGrade(page);
  await button(page, '保存').tap();
  // The request goes out some time after the tap, hence the poll. The list of one also proves that
  // the plan was saved once.
  await expect.poll(() => factory.received('POST/editPlan').map(({ form }) => form.remarks)).toEqual(['加急']);
});

test('a plan is made, found, edited, given to a machine and deleted', async ({ page, factory }) => {
  const { products, machines, plans, tasks } = factory.store.plants.IMM;
  const machine = machines.find(({ task }) => task)!;
  // Changed in the store before the first page opens, so that the form already reckons with this
  // weight.
  products[1]!.weight = 12.5;
  await page.goto('/#/PlanListPage');
  await button(page, '新增计划').tap();
  await field(page, '计划单号').fill('MY-8');
  await choose(page, '产品名称', products[1]!.name);
  await field(page, '数量').fill('120');
  await field(page, '订单编号').fill('DD-8');
  await page.getByRole('switch').tap();
  await chooseGrade(page);
  await button(page, '提交').tap();
  await arrive(page, '计划单');
  await page.getByRole('search').getByRole('textbox').fill('MY-8');
  await expect(cards(page)).toHaveCount(1);
  await expect(cards(page)).toContainText('待排产');
  // The plan exists in the store once the form has been sent. The card above proves that, so the
  // search cannot come back empty.
  const plan = plans.find(({ no }) => no === 'MY-8')!;

  await cards(page).getByRole('button').first().tap();
  await arrive(page, '计划单详情');
  await expect(page.getByText('产品编号')).toBeVisible();
  await fromMenu(page, '编辑');
  // Details and form have the same fields in part. The product number exists in the details alone,
  // so its absence shows that the form has taken over.
  await expect(page.getByText('产品编号')).toBeHidden();
  await expect(front(page).getByRole('switch').and(seen(page))).toBeChecked();
  await expect(row(page, '客户等级')).toContainText('B');
  // Emptied fields must be sent as empty, as checked below. If they were left out, the server
  // could not tell that they were cleared.
  await field(page, '订单编号').fill('');
  await field(page, '材料名称').fill('');
  await field(page, '数量').fill('150');
  await expect(field(page, '领料量')).toHaveValue('2.25');
  await button(page, '保存').tap();
  await arrive(page, '计划单');
  await expect(cards(page)).toContainText('150');
  const sent = factory.received('POST/editPlan')[0]!.form;
  expect(sent).toMatchObject({ planId: plan.id, planQty: '150', orderNo: '', materialName: '', urgent: '1' });

  await button(page, '排产').tap();
  await arrive(page, '计划排产');
  await button(page, '排产').tap();
  await expect(page.getByText('(待排产: 150)')).toBeVisible();
  await field(page, '任务数量').fill('999');
  // No more can be given out than the plan has left: 999 is brought down to 150.
  await expect(field(page, '任务数量')).toHaveValue('150');
  await field(page, '任务数量').fill('100');
  await choose(page, '任务设备', machine.name);
  await expect(field(page, '单模产量')).toHaveValue(String(products[1]!.pieces));
  await button(page, '提交').tap();
  await arrive(page, '计划排产');
  // One card for the plan and one for the task just made from it.
  await expect(cards(page)).toHaveCount(2);
  await expect(cards(page).first()).toContainText('排产中');
  await expect(cards(page).last()).toContainText('待审核');
  const task = tasks.at(-1)!;
  expect(task).toMatchObject({ plan, machine, quantity: 100, state: '0' });
  // 100 of the 150 are given out, so 50 stay open, and the form opened next must propose these 50.
  expect(openQuantity(factory.store.plants.IMM, plan)).toBe(50);
  await cards(page).last().getByRole('button').tap();
  await arrive(page, '任务单明细');
  await expect(front(page).getByText(machine.name).and(seen(page))).toBeVisible();
  await page.goBack();
  await arrive(page, '计划排产');
  await button(page, '排产').tap();
  await expect(field(page, '任务数量')).toHaveValue('50');
  await page.goBack();
  await arrive(page, '计划排产');

  // What the plan's page has deleted leaves nothing to show in the pages below it either.
  await cards(page).first().getByRole('button').first().tap();
  await arrive(page, '计划单详情');
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  // The way back skips the allotment page, which belonged to the deleted plan, and ends at the
  // list.
  await arrive(page, '计划单');
  await expect(cards(page)).toHaveCount(0);
  // Deleting the plan has to take its task off the machine as well.
  expect(machine.tasks).not.toContain(task);
});

test('a plan for several parts has a plan for each, which are given to machines and deleted by themselves', async ({
  page,
  factory,
}) => {
  const { products, plans } = factory.store.plants.IMM;
  // In binary fractions 0.1 times 3 gives 0.30000000000000004. With this ratio the form has to
  // show a clean 0.3.
  products[0]!.parts[1]!.each = 3;
  await page.goto('/#/PlanListPage');
  await button(page, '新增计划').tap();
  await field(page, '计划单号').fill('MY-9');
  await choose(page, '产品名称', products[0]!.name);
  await field(page, '数量').first().fill('0.1');
  await button(page, '›').tap();
  await expect(field(page, '数量').last()).toHaveValue('0.3');
  await field(page, '数量').first().fill('10');
  await chooseGrade(page);
  await button(page, '提交并排产').tap();
  await arrive(page, '计划排产');
  await expect(cards(page)).toContainText('MY-9-1');
  // Two requests are made to overtake each other. The one for the second part is stopped at the
  // gate, the one for the first part goes through, as the route works once. Then the gate opens
  // and the older answer arrives last. It must not replace the cards of the part now chosen.
  const { opened, open } = gate();
  await page.route('**/plannedDistribution?*', (route) => opened.then(() => route.continue()), { times: 1 });
  const answer = () => page.waitForResponse('**/plannedDistribution?*');
  await button(page, '›').tap();
  // A response is noticed from the moment of waiting on, so the wait has to begin before the tap
  // that causes it.
  const second = answer();
  await button(page, '‹').tap();
  await second;
  const first = answer();
  open();
  await first;
  await expect(cards(page)).toContainText('MY-9-1');
  await page.goBack();
  await arrive(page, '计划单');

  const parent = cards(page).filter({ hasText: 'MY-9' });
  await parent.getByRole('button').first().tap();
  await arrive(page, '计划单详情');
  await fromMenu(page, '编辑');
  await expect(page.getByText('该计划为母计划，无法编辑')).toBeVisible();
  // A plan with parts is not deleted on the spot: a page opens on which its parts are chosen.
  await fromMenu(page, '删除');
  await arrive(page, '删除子计划单');
  await cards(page).first().getByRole('checkbox').tap();
  await button(page, '删除').tap();
  await agree(page);
  await arrive(page, '计划单详情');
  // The parent stays as long as one of its parts is left.
  expect(plans.filter(({ no }) => no.startsWith('MY-9')).map(({ no }) => no)).toEqual(['MY-9', 'MY-9-2']);

  await fromMenu(page, '删除');
  // With the last part the parent goes too, and the list no longer shows it.
  await page.getByRole('checkbox', { name: '全部选择' }).tap();
  await button(page, '删除').tap();
  await agree(page);
  await arrive(page, '计划单');
  await expect(parent).toHaveCount(0);
});

test('plans that went while the answer was lost are gone, and not deleted once more', async ({ page, factory }) => {
  const { plans } = factory.store.plants.IMM;
  // A parent is recognised by its number: another plan has the same one with -1 added.
  const whole = plans.find(({ no }) => plans.some((part) => part.no === `${no}-1`))!;
  await page.goto(`/#/DeleteBomPlanOrderPage?planId=${whole.id}`);
  await expect(cards(page)).toHaveCount(2);
  await cards(page).first().getByRole('checkbox').tap();
  // The deletion is carried out, but the page does not hear of it and has to read the list again
  // to learn what is left.
  await loseAnswer(page, 'POST/deleteSubPlan');
  await button(page, '删除').tap();
  await agree(page);
  await expect(cards(page)).toHaveCount(1);
  // The choice must go with the deleted plan. If it stayed, the button would offer to delete it a
  // second time.
  await expect(button(page, '删除')).toBeDisabled();
});

for (const [name, shown] of [
  ['IMMPlanDetailPage', '产品编号'],
  ['AllotTaskPage', '任务设备'],
]) {
  test(`${name} offers no form for a plan that could not be read`, async ({ page, factory }) => {
    // Refused once, so that the button tapped below can succeed.
    factory.answer('GET/getPlanDetails', { code: '0', msg: '服务器繁忙' }, { times: 1 });
    await page.goto(`/#/${name}?planId=${factory.store.plants.IMM.plans.at(-1)!.id}`);
    await expect(page.getByRole('main').getByText('服务器繁忙')).toBeVisible();
    // Neither the menu of the details nor the button of the form may be there, since both would
    // act on a plan that is not known. The message is awaited first, as a page still loading has
    // no buttons either.
    await expect(button(page, '更多').or(button(page, '提交'))).toHaveCount(0);
    await page.getByRole('main').getByRole('button').tap();
    await expect(page.getByText(shown!)).toBeVisible();
  });
}

test('a task that is to begin at once has its mould scanned, and its machine looked at', async ({ page, factory }) => {
  const { plans, machines } = factory.store.plants.IMM;
  const plan = plans.find(({ no }) => no === 'JH07002')!;
  const mould = mouldsFor(factory.store, plan.product)[0]!;
  // With a life of 1 the mould counts as worn out, which brings up the question in the dialog
  // below.
  mould.life = 1;
  // The scan belongs to a setting of the factory, which has to be on before the page opens.
  mouldScan(factory.store).isOn = '1';
  await addScanner(page);
  await page.goto(`/#/AllotTaskPage?planId=${plan.id}&distributableQuantity=10`);
  // The missing machine is reported first. The scan has its turn when the form is complete.
  await button(page, '提交并切单').tap();
  await expect(page.getByText('任务设备不能为空')).toBeVisible();
  await choose(page, '任务设备', machines.find(({ task }) => task)!.name);
  await chooseGrade(page);
  await lay(page, 'no mould');
  await button(page, '提交并切单').tap();
  await expect(page.getByText('二维码无法识别')).toBeVisible();

  // The code is laid before the scanner before the tap, because submitting is what starts the
  // scan. It is laid down anew for each try.
  const submit = async () => {
    await lay(page, `quorvanta:{"type":"mold","moldId":"${mould.id}"}`);
    await button(page, '提交并切单').tap();
    await expect(dialog(page)).toContainText(`模具 ${mould.no} 已超过使用寿命是否继续下单?`);
  };
  await submit();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  // Declining the question ends the attempt without anything being sent.
  expect(factory.received('POST/planAllocation')).toHaveLength(0);
  factory.answer('POST/planAllocation', { code: '9', msg: '设备未就绪' });
  await submit();
  await agree(page);
  await expect(page.getByText('设备未就绪')).toBeVisible();
  // The refusal is shown and not followed by another try: one request in all, although the form
  // was submitted several times.
  expect(factory.received('POST/planAllocation')).toHaveLength(1);
  // Three sources meet in this request: needCut from the button used, moldId from the scanned code
  // and custom1 from the chosen grade.
  const { needCut, moldId, custom1 } = factory.received('POST/planAllocation')[0]!.form;
  expect({ needCut, moldId, custom1 }).toEqual({ needCut: '1', moldId: mould.id, custom1: 'B' });
});

test('a task without a mould ends when it begins, and shows what is known of its product', async ({ page, factory }) => {
  const { plans, machines } = factory.store.plants.IMM;
  const { id: machineId, name: machineName } = machines[0]!;
  const plan = plans.find(({ no }) => no === 'JH07002')!;
  const grade = { key: 'custom2', name: '材料等级', type: '1' };
  // The first answer names the custom field and the second gives its value for the product. Both
  // have to be there before the page opens.
  factory.answer('GET/getCustomViewSettingsItemTitle', { data: [grade] });
  factory.answer('GET/getCustomValueContent', { data: [{ ...grade, value: '食品级' }] });
  factory.answer('GET/getMoldListOfProduct', { data: [] });
  factory.answer('GET/getDeviceListChoose', { data: { monitor: [{ machineId, machineName, connectWay: '3' }] } });
  // Without a mould there is no output per shot to work out a duration from, so the time given as
  // start also becomes the end, here 2020-01-02 08:00.
  factory.answer('GET/calculatePlanStartTime', { data: { startTime: '2020-01-02 08:00' } });
  await page.goto(`/#/AllotTaskPage?planId=${plan.id}&distributableQuantity=10`);
  await expect(page.getByText('食品级')).toBeVisible();
  await choose(page, '任务设备', machineName);
  await expect(row(page, '任务完工时间')).toContainText('2020-01-02 08:00');
  await button(page, '提交').tap();
  await expect.poll(() => factory.received('POST/planAllocation').length).toBe(1);
  const { form } = factory.received('POST/planAllocation')[0]!;
  expect(form).toMatchObject({ machineId, taskQty: '10', taskEndDate: '2020-01-02 08:00' });
  // What is not known is left out of the request altogether, not sent empty.
  for (const name of ['moldId', 'output']) expect(form).not.toHaveProperty(name);
});

test('lists plans by state and days, in the order that the user likes', async ({ page, factory }) => {
  // Looks at the latest request, and fails if there is none yet, so it is first used when cards
  // are on the page.
  const asked = () => factory.received('GET/planList').at(-1)!.query;
  await page.goto('/#/PlanListPage');
  await expect(cards(page)).not.toHaveCount(0);
  expect(asked()).toMatchObject({ pageIndex: '1', state: '1' });
  // A filter that nobody has set is not sent at all.
  for (const name of ['mode', 'startDate', 'searchContent']) expect(asked()).not.toHaveProperty(name);
  await button(page, '待排产').tap();
  await page.getByRole('menuitem', { name: '全部状态' }).tap();
  await expect.poll(asked).toMatchObject({ state: '0' });
  await button(page, '时间').tap();
  await agree(page);
  await expect.poll(asked).toHaveProperty('endDate');
  // The days proposed span exactly 30 times 24 hours, or 2,592,000,000 ms.
  expect(Date.parse(asked().endDate!) - Date.parse(asked().startDate!)).toBe(30 * 24 * 3_600_000);
  // The label tells the order in force and turns with it: after the tap the list is asked for with
  // mode 1.
  await button(page, '提示：按计划开工时间排序 按计划开工时间显示').tap();
  await expect.poll(asked).toMatchObject({ mode: '1' });
  // The chosen order has to outlast a reload, and the label shows that it did.
  await page.reload();
  await expect(page.getByText('按创建时间显示')).toBeVisible();
});

test('a plan without parts has nothing to show, and one whose parts could not be read says so', async ({ page, factory }) => {
  const [plan] = factory.store.plants.IMM.plans;
  // Given without a limit, this refusal holds until the answer below takes its place.
  factory.answer('GET/subPlanList', { code: '0', msg: '服务器繁忙' });
  await page.goto(`/#/PlanAllotListIMMPage?planId=${plan!.id}&isHasBOM=1`);
  await expect(button(page, '重新加载')).toBeVisible();
  // A null in place of the list means that there are no parts. The page has to tell this from a
  // failure, and offers no reload.
  factory.answer('GET/subPlanList', { data: null });
  await button(page, '重新加载').tap();
  await expect(page.getByText('暂无数据')).toBeVisible();
});
