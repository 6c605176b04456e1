/*
 * Carries a task, a material, bad pieces, a spare part and a stop through the app's pages and
 * checks the figures shown there, largely against the factory's store. A test picks its subject
 * from the store, acts by tapping, waits until the act has arrived, and then opens further pages.
 * The store's objects are live and change with each act and with the clock, so it matters when a
 * figure is read: a number taken out beforehand stays as it was, while one read through its object
 * follows.
 */
import type { Page } from '@playwright/test';
import { boundOf } from '../factory/store/bindings';
import { boxesOf } from '../factory/store/boxes';
import { mouldName, pieceRateOf } from '../factory/store/catalogue';
import { hour, toMinute } from '../factory/store/Clock';
import type { Scope } from '../factory/store/Ledger';
import { State } from '../factory/store/Machine';
import { codeOf as codeOfLabel, materialFor, materialsOf, rounded } from '../factory/store/materials';
import { codeOf } from '../factory/store/pieces';
import type { PlantType } from '../factory/store/Plant';
import { repairs } from '../factory/store/repairs';
import { button, dialog, field, front, row, rows, tab } from './locators';
import { addScanner, lay } from './scanner';
import { scrollTo } from './scrollUntil';
import { agree } from './steps';
import { expect, test } from './test';

/**
 * Several elements may bear the same text; the first visible one will do, where a plain locator
 * would fail for finding more than one. For a regular expression `exact` has no effect, so it
 * needs its own anchors.
 */
const shown = (page: Page, text: string | RegExp) =>
  front(page).getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * Addresses that differ only after the # do not make the browser load anything anew. The blank
 * page in between does, so that nothing the app held in memory from before can pass for a fresh
 * answer.
 */
const open = async (page: Page, address: string) => {
  await page.goto('about:blank');
  await page.goto(`/#/${address}`);
};

test('a task says the same on every page, from its plan to the trace of its pieces', async ({ page, factory }) => {
  test.slow();
  const { plans, machines, tasks, ledger } = factory.store.plants.IMM;
  const plan = plans.find(({ no }) => no === 'JH07002')!;
  // A machine without a task drops out here as well, since undefined is not 1.
  const machine = machines.find(({ task }) => task?.together.length === 1)!;
  await open(page, `AllotTaskPage?planId=${plan.id}&distributableQuantity=${plan.quantity}`);
  await row(page, '任务设备').tap();
  const entry = rows(page).filter({ hasText: machine.name }).first();
  await scrollTo(page, entry);
  await entry.tap();
  await row(page, '客户等级').tap();
  await dialog(page).getByText('B').tap();
  await button(page, '提交并切单').tap();
  // The tap returns before the factory has dealt with it. Read any sooner, the last of the tasks
  // below could still be an older one.
  await expect.poll(() => machine.task?.plan.no).toBe(plan.no);
  const task = tasks.at(-1)!;
  expect(task.totals).toMatchObject({ made: 0, bad: 0, reported: 0 });
  expect(task.plannedStart).toBe(factory.clock.now()); // not when the machine would have been free
  // The pieces of this hour have to cover the 12 bad and the 30 reported ones that follow.
  factory.clock.pass(hour);

  const machinePage = `HomeDetailPage?macId=${machine.id}`;
  await open(page, machinePage);
  await tab(page, '次品').tap();
  await button(page, '次品录入').tap();
  await button(page, '请选择').last().tap();
  await dialog(page).getByRole('button', { name: '划伤' }).tap();
  await page.getByRole('textbox', { name: /次品明细/ }).fill('12');
  await button(page, '保存').tap();
  await expect(rows(page).filter({ hasText: '划伤' }).first()).toContainText('12');
  await tab(page, '报工').tap();
  await page.getByRole('radio', { name: '装箱模式' }).tap();
  // One full box of 20 and a last one of 10 make the 30 pieces reported.
  await field(page, '每箱数量').fill('20');
  await field(page, '合格整箱数').fill('1');
  await field(page, '合格尾箱数量').fill('10');
  await button(page, '提交').tap();
  await expect.poll(() => task.totals).toMatchObject({ bad: 12, reported: 30 });

  // Taken out as plain numbers, after the hour and the bad pieces. The pages opened after the task
  // has ended must still show these, although the clock goes on by another hour.
  const { made, good } = task.totals;
  expect(good).toBe(made - 12);
  await open(page, machinePage);
  await expect(shown(page, `${made}/${task.quantity}`)).toBeVisible();
  await expect(page.getByText(`${good}/12/30`)).toHaveCount(2); // in this shift, and in all
  // Anchored, so that a tab whose name merely contains these two characters is not meant.
  await tab(page, /^任务$/).tap();
  await tab(page, '生产中').tap();
  await button(page, '结束').tap();
  await agree(page);
  await expect.poll(() => task.state).toBe('3');
  factory.clock.pass(hour); // nothing comes of it any more

  await open(page, `ImmTaskDetailPage?taskNo=${task.no}`);
  await expect(page.getByText(`${good} / ${task.quantity}`)).toBeVisible();
  await open(page, 'ProduceQtyReportPage');
  // The report counts by product, and other tasks may have made the same one today, so the
  // ledger's sum is asked for and not the task's own. The page groups thousands: 1234 shows as
  // 1,234.
  const today = ledger.made({ product: task.product, from: factory.clock.today });
  await expect(rows(page).filter({ hasText: task.product.name })).toContainText(today.toLocaleString('en'));

  await open(page, 'DateBack');
  await tab(page, '装箱').tap();
  // The first box holds pieces 1 to 20, the second 21 to 30; only the second is looked for.
  const [, rest] = boxesOf(task);
  // Each code with what its search must bring: a piece never made finds nothing, piece 30 finds
  // the second box, piece 31 was made but not boxed, and the box leads back to piece 30.
  for (const [code, found] of [
    [codeOf(task, made + 1), '暂无数据'],
    [codeOf(task, 30), rest!.code],
    [codeOf(task, 31), '暂无数据'],
    [rest!.code, codeOf(task, 30)],
  ] as const) {
    await page.getByRole('search').getByRole('button').first().tap();
    await dialog(page).getByRole('textbox').fill(code);
    await button(page, '确认').tap();
    await expect(button(page, code)).toBeVisible(); // it has been looked for
    await expect(front(page).getByText(found).filter({ visible: true }).first()).toBeVisible();
  }
});

test('a day’s output is the same on every page that shows it', async ({ page, factory }) => {
  test.slow();
  const { ledger, products, moulds, machines } = factory.store.plants.IMM;
  // `from` stands after the spread, so it holds whatever the scope says: everything here is
  // counted from the start of today.
  const made = (scope: Scope) => ledger.made({ ...scope, from: factory.clock.today });
  // Zero is falsy, so what made nothing today is passed over, here and in the next two lines. A 0
  // would prove little, as it is found inside many other numbers.
  const product = products.find((product) => made({ product }))!;
  const mould = moulds.find((mould) => made({ mould }))!;
  const machine = machines.find((machine) => made({ machine }))!;
  const total = made({}).toLocaleString('en');
  await open(page, '');
  await tab(page, '报表').tap();
  await expect(button(page, /产量报表/)).toContainText(total);
  const ofProduct = made({ product });
  // An address, then any number of lines to look for there. The first two pages group thousands
  // and the others do not, so 1234 pieces are sought as 1,234 or as 1234.
  const pages: [address: string, ...lines: [name: string, pieces: string][]][] = [
    ['ProduceQtyReportPage', ['总产量', total], [product.name, ofProduct.toLocaleString('en')]],
    ['QualityReportPage', ['生产总数', total], [product.name, ofProduct.toLocaleString('en')]],
    ['PlanReportSheetPage?mode=accomplishedQty', [product.name, String(ofProduct)]],
    ['DeviceOutputReportPage?mode=byProduct', [product.name, String(ofProduct)]],
    ['DeviceOutputReportPage?mode=byMold', [mouldName(mould), String(made({ mould }))]],
    ['DeviceOutputReportPage?mode=byDevice', [machine.name, String(made({ machine }))]],
  ];
  for (const [address, ...lines] of pages) {
    await open(page, address);
    for (const [name, pieces] of lines) {
      // Both filters apply to the same row, so a name in one and its number in another do not
      // count. A row need only exist, even if it is scrolled out of sight; the message tells which
      // page and name failed.
      await expect(rows(page).filter({ hasText: name }).filter({ hasText: pieces }).first(), `${address} ${name}`).toBeAttached();
    }
  }
});

test('material says the same on every page, from the store into a piece and back', async ({ page, factory }) => {
  test.slow();
  await addScanner(page);
  const { tasks, ledger } = factory.store.plants.IMM;
  // The one that stands first where tasks are chosen.
  const [task] = tasks.filter(({ state }) => state === '2').toSorted((a, b) => a.plannedStart - b.plannedStart);
  const [material] = materialsOf(task!.product);
  // Must be worked out before the quantity is doubled: it is what the task has got, and twice as
  // much is what it will need. With 40 in hand, the page has to show 40 and 80.
  const had = Number(rounded(materialFor(task!.product, task!.quantity)));
  task!.quantity *= 2; // its material no longer suffices
  // Loads the task's page anew and looks at its first material. The amounts are sought anywhere in
  // that row, in no order; without any, the state alone is checked.
  const seeMaterial = async (state: string, ...amounts: number[]) => {
    await open(page, `ImmTaskDetailPage?taskNo=${task!.no}`);
    await tab(page, '物料信息').tap();
    await expect(rows(page).first()).toContainText(state);
    for (const amount of amounts) await expect(rows(page).first()).toContainText(String(amount));
  };
  await seeMaterial('备料中', had, 2 * had);

  await open(page, 'MaterialReceiveAddAndModify');
  const chooseTask = async () => {
    await row(page, '* 任务单').tap();
    await tab(page, '生产中').tap();
    await rows(page).filter({ hasText: task!.plan.no }).first().getByRole('checkbox').tap();
    await button(page, '确定').tap();
  };
  await chooseTask();
  // The form proposes what is lacking: twice the amount less what is there, which is the first
  // amount again.
  await expect(page.getByRole('textbox', { name: /^领料 / }).first()).toHaveValue(String(had));
  await button(page, '提交').tap();
  // The newest requisition stands first. Its number is read only once it is known to belong to
  // this task, else the row below could be that of an older one.
  await expect.poll(() => ledger.requisitions[0]!.shares[0]!.task.no).toBe(task!.no);
  await open(page, 'MaterialReceive');
  // A locator looks for its row at each use, so this one still finds the order after it has moved
  // to another tab.
  const order = rows(page).filter({ hasText: ledger.requisitions[0]!.no });
  await order.getByRole('button', { name: '备料' }).tap();
  await button(page, '保存').tap();
  await tab(page, '待使用').tap();
  await order.getByRole('button', { name: '确认使用' }).tap();
  await button(page, '确认').tap();
  await expect.poll(() => ledger.requisitions[0]!.state).toBe('5');
  await seeMaterial('已齐套', 2 * had);

  // The number of the last piece finished without the bag. It has to be kept now, as the count
  // rises once the clock is passed on.
  const before = task!.finished;
  // A bag of the right material that is not yet bound to a plan, so that its trace can only come
  // from the binding made here.
  const bag = ledger.labels.find((label) => label.material.id === material!.id && !boundOf(factory.store, label).planNo)!;
  await open(page, 'AddMaterialBindingPage');
  // Two codes in the order in which they are scanned: the task's for the first button, the bag's
  // label for the second.
  await lay(
    page,
    `http://10.0.0.8/v1/GET/getPrintInformation?objectType=taskNo&companyId=1001&objectId=${task!.no}`,
    codeOfLabel(bag),
  );
  await button(page, '扫码').first().tap();
  await expect(row(page, '任务单')).toContainText(task!.plan.no);
  await page.getByRole('button', { name: /物料标签$/ }).tap();
  await expect(page.getByText('已选择 1 条')).toBeVisible();
  await button(page, '确定').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  factory.clock.pass(3 * hour);
  // The piece finished last before the binding must not name the bag, the one finished last after
  // three more hours must. If 500 were finished before and 560 now, pieces 500 and 560 are looked
  // up.
  for (const [n, count] of [
    [before, 0],
    [task!.finished, 1],
  ] as const) {
    await open(page, 'DateBack');
    await page.getByRole('search').getByRole('button').first().tap();
    await dialog(page).getByRole('textbox').fill(codeOf(task!, n));
    await button(page, '确认').tap();
    await tab(page, '绑定记录').tap();
    // Besides checking the material, this waits for the records to be there. A count of 0 on the
    // next line would otherwise be met by a list still empty.
    await expect(rows(page).first()).toContainText(material!.name);
    await expect(rows(page).filter({ hasText: bag.code })).toHaveCount(count);
  }

  await open(page, 'MaterialReturnAddAndModify');
  await row(page, '退料原因').tap();
  await dialog(page).getByText('用料剩余').tap();
  await chooseTask();
  await page
    .getByRole('textbox', { name: /^退料 / })
    .first()
    .fill('1.5');
  await button(page, '提交').tap();
  // Only after this message is the first of the returns sure to be the new one.
  await expect(page.getByText('新增退料单成功')).toBeVisible();
  // Set in the store directly, before the page is opened, so that the return is already listed
  // under 待入库.
  ledger.returns[0]!.state = '3'; // reviewed and inspected
  await open(page, 'MaterialReturn');
  await tab(page, '待入库').tap();
  await rows(page).filter({ hasText: ledger.returns[0]!.no }).getByRole('button', { name: '入库' }).tap();
  await button(page, '确定').tap();
  await expect.poll(() => ledger.returns[0]!.state).toBe('4');
  await seeMaterial('已齐套', 2 * had, 1.5);
});

test('bad pieces say the same on every page, from their record to the verdict', async ({ page, factory }) => {
  test.slow();
  const { machines } = factory.store.plants.IMM;
  const machine = machines.find(({ task }) => task?.together.length === 1)!;
  const task = machine.task!;
  // The figures before the record, as plain numbers; everything below is reckoned from them. The
  // clock is not passed on in this test, so no new pieces blur the sums.
  const { good, bad, reported } = task.totals;
  await open(page, 'AddUnqualifiedPage');
  await row(page, '不合格类型').tap();
  await dialog(page).getByText('制程检验').tap();
  await row(page, '产品名称').tap();
  const product = page.getByRole('main').last().getByText(task.product.name, { exact: true });
  await scrollTo(page, product);
  await product.tap();
  await button(page, '请选择').first().tap();
  await dialog(page).getByRole('button', { name: '划伤' }).tap();
  await page.getByRole('textbox', { name: /次品明细/ }).fill('12');
  await row(page, '任务单').tap();
  await rows(page).filter({ hasText: task.plan.no }).first().tap();
  await button(page, '提交').tap();
  await expect.poll(() => task.totals.bad).toBe(bad + 12);

  // Bad pieces are taken from the good ones and reported ones stay. From 100/3/30, 12 bad pieces
  // must give 88/15/30, and after the verdict 5 must give 95/8/30.
  const see = async (isBad: number) => {
    await open(page, `HomeDetailPage?macId=${machine.id}`);
    await expect(shown(page, `${good - isBad}/${bad + isBad}/${reported}`)).toBeVisible();
    await tab(page, '次品').tap();
    await expect(rows(page).first()).toContainText(`划伤`);
    await expect(rows(page).first()).toContainText(String(isBad));
  };
  await see(12);
  await open(page, 'UnqualifiedHomePage');
  // Found anew under each tab. The record keeps its 12 while it is being judged, so the same text
  // serves for both buttons.
  const record = rows(page).filter({ hasText: machine.name }).filter({ hasText: '划伤:12' });
  await record.getByRole('button', { name: '开始评审' }).tap();
  await tab(page, '评审中').tap();
  await record.getByRole('button', { name: '结论填写' }).tap();
  await page.getByRole('radio', { name: '挑选' }).tap();
  // Of the 12 sorted pieces 5 stay bad, and the other 7 count as good again.
  await page.getByRole('textbox', { name: /不合格/ }).fill('5');
  await page.getByRole('radio', { name: '注塑' }).tap();
  await button(page, '提交').tap();
  await expect.poll(() => task.totals.bad).toBe(bad + 5);
  await see(5);
});

test('a spare part that a repair has used has left the store', async ({ page, factory }) => {
  const { orders } = repairs(factory.store);
  // An order without spare parts, so that the one chosen below must bring their number to exactly
  // 1.
  const order = orders.find(({ target, state, spareParts }) => target === 'device' && state === 'fixing' && !spareParts.length)!;
  await open(page, `FixMacComplexEditPage?recordId=${order.id}&processType=2`);
  await row(page, '维修结果').tap();
  await dialog(page).getByText('已修复', { exact: true }).tap();
  await button(page, '+ 备件使用').tap();
  await page.getByRole('group', { name: '备件使用' }).getByText('请选择').tap();
  await page.getByText('液压油滤芯').tap();
  await button(page, '暂存').tap();
  await expect.poll(() => order.spareParts).toHaveLength(1);
  await open(page, 'SparePartsRecordPage');
  await expect(rows(page).filter({ hasText: '液压油滤芯' })).toContainText(/11 ?个/);
});

for (const type of ['CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    // Holds for its own describe block only, so each type of plant gets its own login.
    test.use({ login: { systemType: type } });

    test('what was made, bad and reported is that of its own plant on every page', async ({ page, factory }) => {
      const { people, plants, clock } = factory.store;
      const { ledger } = plants[type];
      // The latest report of today whose task is still running. Yesterday's would not count
      // towards today's wages.
      const report = ledger.reports.findLast(({ task, time }) => task.state === '2' && time > clock.today)!;
      const { task, good } = report;
      // Changes the report in the store, before the page is opened, so that its pieces count for
      // this person: 100 good ones at a rate of 0.05 would show as 5.00.
      report.personIds = people[0]!.id;
      await open(page, 'PieceRatePage');
      await expect(shown(page, (good * pieceRateOf(task.product)).toFixed(2))).toBeVisible();
      await open(page, `${type === 'CNC' ? 'Cnc' : 'Assy'}TaskDetailPage?taskNo=${task.no}`);
      // The two pages count differently: for CNC the bad pieces are taken off, for ASSEMBLY they
      // are not.
      const { made, bad } = task.totals;
      await expect(page.getByText(`${type === 'CNC' ? made - bad : made} / ${task.quantity}`)).toBeVisible();
      await open(page, 'ProductionRecord');
      // Cuts month and day out of a time such as 2024-05-17 08:00, which leaves 05-17.
      const today = toMinute(clock.today).slice(5, 10);
      await expect(shown(page, `${today} 白班`)).toBeVisible();
      await expect(shown(page, `${today} 夜班`)).toHaveCount(0); // it has not begun yet
      await open(page, 'MaterialReceive');
      await expect(rows(page).first()).toContainText(type === 'CNC' ? /领 ?[\d.]+ ?kg/ : /领 ?\d+ ?件/);
    });
  });
}

test('a stop says the same on every page, from its entry to the report', async ({ page, factory }) => {
  test.slow();
  const { machines, ledger } = factory.store.plants.IMM;
  const machine = machines.find(({ task, state }) => task?.together.length === 1 && state === State.working)!;
  // Kept from before the stop, to be compared once the two hours of standing still are over.
  const { made } = machine.task!.totals;
  const stops = async () => {
    await open(page, `HomeDetailPage?macId=${machine.id}`);
    await tab(page, '停机').tap();
  };
  await stops();
  await button(page, '停机录入').tap();
  await button(page, '待料').tap();
  await button(page, '提交').tap();
  await expect(page.getByText('已停机')).toBeVisible();
  factory.clock.pass(2 * hour);

  await open(page, '');
  await expect(rows(page).filter({ hasText: machine.name }).getByRole('img', { name: '空闲' })).toHaveCount(1);
  await stops();
  await expect(rows(page).first()).toContainText('2小时0分钟');
  // The position counts from the upper left corner of the picture and has to hit the stop's own
  // stretch. In the pattern below, the s flag lets the dots run across line breaks.
  await page.getByRole('img', { name: '->' }).tap({ position: { x: 300, y: 9 } });
  await expect(page.getByRole('tooltip')).toContainText(/空闲.* 10:00 -> .* 12:00/s);
  await button(page, '停机结束').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('已停机')).toBeHidden();
  expect([machine.state, machine.task!.totals.made]).toEqual([State.working, made]);

  await open(page, 'StopRecord');
  await button(page, '全部设备').tap();
  await page.getByRole('menuitemcheckbox', { name: machine.name }).tap();
  await button(page, '确定').tap();
  await expect(rows(page).filter({ hasText: '手动' }).first()).toContainText('待料2小时0分钟');
  await open(page, 'HandStopRecordList');
  await expect(rows(page).first()).toContainText('2小时0分钟');
  await open(page, 'StopReportPage');
  // The report adds up all of today's stops for this reason, on whatever machine, so the expected
  // sum does too. Stops of 2 hours and of 30 minutes would give 2.5h.
  const missing = ledger.stops({ from: factory.clock.today }).filter(({ reasonId }) => reasonId === 'R1');
  const hours = missing.reduce((sum, { time }) => sum + time, 0) / hour;
  await expect(page.getByRole('main')).toContainText(`待料${hours.toFixed(1)}h`);
});
