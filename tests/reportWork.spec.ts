/*
 * Plays a user who reports work in the browser, then looks into the factory's store to see what
 * came of it. A test picks a machine, task or report from the store, opens a page by address or
 * scan, fills in fields by their labels and checks what the page or the ledger shows. Where the
 * server has to fail, refuse or say little, factory.answer sets the reply beforehand;
 * factory.received tells what was asked. Reports arrive in their own time, so outcomes are polled
 * for, often against a count taken before.
 */
import type { Factory } from '../factory/Factory';
import type { PlantType } from '../factory/store/Plant';
import { answersFrom, gate, holdAnswers } from './gate';
import { button, dialog, field, row, rows, tab } from './locators';
import { pullDown } from './pullDown';
import { openHome, scan } from './scanner';
import { fromMenu, setHidden } from './steps';
import { expect, test } from './test';

/**
 * Read afresh at each call, so that a poll sees the reports that have come in since. Without a
 * type it is the ledger of the IMM plant, which the tests without a login of their own use.
 */
const reports = ({ store }: Factory, type: PlantType = 'IMM') => store.plants[type].ledger.reports;
/** Those that the last report holds, reason by reason. */
const badPieces = ({ store }: Factory) => {
  const { reports, defects } = store.plants.IMM.ledger;
  // In an empty ledger reports.at(-1) is undefined, and a defect without a report would equal it.
  // Asking for a report first keeps such defects out.
  return defects.filter(({ report }) => report && report === reports.at(-1)).map(({ pieces }) => pieces);
};

// The sums below rest on 12.5 g a piece: 1.5 kg is 1500 / 12.5 = 120 pieces, and 0.1 kg is 8. It
// has to be set before a page loads a task.
test.beforeEach(({ factory }) => {
  for (const product of factory.store.plants.IMM.products) product.weight = 12.5;
});

for (const systemType of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(systemType, () => {
    test.use({ login: { systemType } });

    test('a machine is reported on with a number and a tap, and the history tells it', async ({ page, factory }) => {
      const machine = factory.store.plants[systemType].machines.find(({ task }) => task?.together.length === 1)!;
      const before = reports(factory, systemType).length;
      await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
      await tab(page, '报工').tap();
      await expect(page.getByText(machine.task!.product.name).last()).toBeVisible();
      await button(page, '提交').tap();
      await expect(page.getByText('合格数、次品数至少填写一项')).toBeVisible();
      await field(page, '合格数').fill('7');
      await button(page, '提交').tap();
      await expect.poll(() => reports(factory, systemType).length).toBe(before + 1);
      expect(reports(factory, systemType).at(-1)).toMatchObject({ task: machine.task, good: 7, check: '0' });
      await expect(field(page, '合格数')).toHaveValue('');
      const quoted = { name: '客户料号', value: `ZC-${machine.task!.no}` };
      expect(reports(factory, systemType).at(-1)!.customs).toMatchObject([quoted]);
      await page.goto('/#/ReportWorkHistoryPage');
      await expect(rows(page).first()).toContainText(machine.task!.no);
      await expect(rows(page).first()).toContainText('7合格数');
    });
  });
}

test('a list that stays open overnight holds the reports of today', async ({ page, factory }) => {
  const asked = () => factory.received('GET/getEmploymentRecords').at(-1)?.query;
  // The clock is set before the page loads, so that the first question already goes by it. At
  // 23:50 the list asks for yesterday and today; after midnight a pull has to move both ends on by
  // a day instead of sending the old range again.
  await page.clock.setFixedTime('2024-05-03T23:50');
  await page.goto('/#/ReportRecordPage');
  await expect.poll(asked).toMatchObject({ startTime: '2024-05-02', endTime: '2024-05-03' });
  await page.clock.setFixedTime('2024-05-04T07:30');
  await pullDown(page);
  await expect.poll(asked).toMatchObject({ startTime: '2024-05-03', endTime: '2024-05-04' });
});

test('a report is checked, taken back and corrected', async ({ page, factory }) => {
  const report = reports(factory).find(({ check }) => check === '0')!;
  const tap = (name: string) => button(page, name).tap();
  const open = async () => {
    await expect(page).toHaveURL('/'); // the page has closed, and the browser has gone back
    await page.goto(`/#/ReportWorkDetailPageImm?recordId=${report.id}&mode=0`);
  };
  // Home comes first to give the history an entry to go back to. The wait in open() is for that
  // address, and would fail if the detail page had nothing before it.
  await openHome(page);
  await open();
  await tap('审核');
  await tap('通过');
  await expect.poll(() => report.check).toBe('1');
  await open();
  await tap('反审核');
  await tap('确认');
  await expect.poll(() => report.check).toBe('0');
  await open();
  await tap('编辑');
  await field(page, '合格数').fill('88');
  await tap('保存');
  await expect.poll(() => report.good).toBe(88);
  // Saving a correction leaves the page open, unlike the two steps before it, so the button can be
  // looked for without opening the report again.
  await expect(button(page, '编辑')).toBeVisible();
});

test.describe('where a report lies open', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('what was corrected in it is what is checked', async ({ page, factory }) => {
    const report = reports(factory, 'CNC').find(({ check }) => check === '0')!;
    await page.goto(`/#/ReportWorkDetailPage?recordId=${report.id}&mode=0`);
    // Nothing is saved between typing and checking. The 90 has to be stored by the time the check
    // is, as report.good is read just once, without a poll.
    await field(page, '合格数').fill('90');
    await button(page, '审核').tap();
    await dialog(page).getByRole('button', { name: '通过', exact: true }).tap();
    await expect.poll(() => report.check).toBe('1');
    expect(report.good).toBe(90);
  });

  test('a refusal to take its check back leaves it open', async ({ page, factory }) => {
    const report = reports(factory, 'CNC').find(({ check }) => check === '1')!;
    factory.answer('POST/ReportToWorkCounterAudit', { code: '0', msg: '工资已结算' });
    await openHome(page);
    await page.goto(`/#/ReportWorkDetailPage?recordId=${report.id}&mode=0`);
    await button(page, '反审核').tap();
    await button(page, '确认').tap();
    await expect(page.getByText('工资已结算')).toBeVisible();
    await button(page, '取消').tap();
    // The details are fetched on opening and once more after the refusal. Waiting for the second
    // answer makes sure that the button found next is not merely left over from the first.
    await expect.poll(() => answersFrom(page, /getEmploymentRecordsDetails/)).toBe(2);
    await expect(button(page, '反审核')).toBeVisible();
  });
});

test.describe('on an assembly line', () => {
  test.use({ login: { systemType: 'ASSEMBLY' } });

  test('each step has its own reasons for what is no good', async ({ page, factory }) => {
    const task = factory.store.plants.ASSEMBLY.tasks.find((one) => one.processTask!.workCentre.procedures.length > 1)!;
    const [first, second] = task.processTask!.workCentre.procedures;
    const chooseStep = async (name: string) => {
      await row(page, '工序名称').tap();
      await dialog(page).getByText(name, { exact: true }).tap();
    };
    await page.goto(`/#/ReportWorkNoRecordPage?mode=0&taskNo=${task.no}&productName=${task.product.name}`);
    await chooseStep(first!.name);
    await button(page, '+ 次品明细').tap();
    await button(page, '请选择').tap();
    await dialog(page).getByRole('button', { name: '划伤' }).tap();
    // 划伤 was picked for the first step. Going over to the second has to drop it, so that saving
    // stops at the missing reason and sends no report.
    await chooseStep(second!.name);
    await button(page, '保存').tap();
    await expect(page.getByText('请选择次品原因')).toBeVisible();
    expect(factory.received('POST/addNoRecordReportWork')).toEqual([]);
  });
});

test('a scanned task is reported on by weight, with the total of its defects', async ({ page, factory }) => {
  const { task } = factory.store.plants.IMM.machines.find((one) => one.task?.together.length === 1)!;
  const before = reports(factory).length;
  await openHome(page);
  const order = new URLSearchParams({ objectType: 'taskNo', objectId: task!.no, companyId: '1001' });
  await scan(page, `http://10.0.0.2/v1/GET/getPrintInformation?${order}`);
  await page.getByRole('main').last().getByRole('button', { name: '生产报工' }).tap();
  await page.getByRole('radio', { name: '重量模式' }).tap();
  await field(page, '合格重量').fill('1.5');
  await expect(field(page, '合格数')).toHaveValue('120');
  await field(page, '次品数量').fill('1');
  await button(page, '+ 次品明细').tap();
  await button(page, '请选择').tap();
  await dialog(page).getByRole('button', { name: '划伤' }).tap();
  // 0.1 kg at 12.5 g is 8 pieces, more than the total of 1 typed above, so the report is refused.
  // With the total emptied there is nothing to exceed, and the ledger gets one defect of 8 pieces.
  await page.getByRole('textbox', { name: /次品明细.*kg/ }).fill('0.1');
  await button(page, '提交').tap();
  await expect(page.getByText('报工明细(1)中报次品明细数量超过了报次品总数')).toBeVisible();
  await field(page, '次品数量').fill('');
  await button(page, '提交').tap();
  await expect.poll(() => reports(factory).length).toBe(before + 1);
  expect(reports(factory).at(-1)).toMatchObject({ task, mode: '1', good: 120 });
  expect(badPieces(factory)).toEqual([8]);
});

test('a report goes out in the way of the plant, though that could not be asked for at first', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  // The answer given last goes first, but for a single request: the first question about the mode
  // fails, and later ones get '1', which is by weight.
  factory.answer('GET/getProduceReportEntryMode', { data: ['1'] });
  factory.answer('GET/getProduceReportEntryMode', { status: 500 }, { times: 1 });
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await field(page, '合格数').fill('7');
  // The mode is still unknown at this tap. Asked for again, it turns out to be by weight, so the
  // form now has a field for 合格重量, and 1.5 kg makes 120 pieces out of the 7.
  await button(page, '提交').tap();
  await field(page, '合格重量').fill('1.5');
  await button(page, '提交').tap();
  const last = () => {
    const { task, mode, good } = reports(factory).at(-1)!;
    return { task: task.no, mode, good }; // a task holds half the factory, which takes long to compare
  };
  await expect.poll(last).toEqual({ task: machine.task!.no, mode: '1', good: 120 });
});

test('a report goes out though nothing is said of how many are wanted, nor of how the plant counts', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const before = reports(factory).length;
  factory.answer('POST/checkReportNum', { data: '' });
  factory.answer('GET/getProduceReportEntryMode', { data: [] });
  // Held from before the page opens, so the 7 is typed while the mode is still unknown. The reply
  // is let in just before the tap; coming late and with nothing in it, it may neither wipe the
  // count nor stop the report.
  const answer = await holdAnswers(page, 'getProduceReportEntryMode');
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await field(page, '合格数').fill('7');
  answer();
  await button(page, '提交').tap();
  await expect.poll(() => reports(factory).length).toBe(before + 1);
});

test('a report that was begun is not lost by a look at another tab', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await field(page, '合格数').fill('7');
  await tab(page, '任务').tap();
  // Going back with a count typed brings up a question, and 取消 stays on the machine with the 7
  // kept. Once the report is sent and the field empty, the second goBack leaves without asking.
  await page.goBack();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await tab(page, '报工').tap();
  await expect(field(page, '合格数')).toHaveValue('7');
  await button(page, '提交').tap();
  await expect(field(page, '合格数')).toHaveValue('');
  await page.goBack();
  await expect(field(page, '合格数')).toBeHidden();
});

test('a report asks for what the plant wants to know', async ({ page, factory }) => {
  factory.answer('GET/getProduceReportEntryCustom', { data: [{ key: 'custom8', type: '0', name: '模温', isRequired: '1' }] });
  await page.goto('/#/ReportWorkNoRecordPage?mode=0');
  await row(page, '任务单').tap();
  await rows(page).first().tap();
  await field(page, '合格数').fill('7');
  await button(page, '保存').tap();
  await expect(page.getByText('请填写模温')).toBeVisible();
});

test('what was typed of a report stays while another one is made elsewhere', async ({ page, factory }) => {
  const { task } = factory.store.plants.IMM.machines.find((one) => one.task?.together.length === 1)!;
  const before = reports(factory).length;
  await openHome(page);
  const order = new URLSearchParams({ objectType: 'taskNo', objectId: task!.no, companyId: '1001' });
  await scan(page, `http://10.0.0.2/v1/GET/getPrintInformation?${order}`);
  await page.getByRole('main').last().getByRole('button', { name: '生产报工' }).tap();
  await field(page, '合格数').fill('90');
  await fromMenu(page, '无记录报工');
  // Both forms have a 合格数. Without this wait the 7 could land in the field that holds 90; the wait
  // for 保存 to go does the same on the way back.
  await expect(button(page, '提交')).toBeHidden();
  await field(page, '合格数').fill('7');
  await button(page, '保存').tap();
  await expect.poll(() => reports(factory).length).toBe(before + 1);
  await button(page, '返回').tap();
  await expect(button(page, '保存')).toBeHidden();
  await expect(field(page, '合格数')).toHaveValue('90');
});

test('defects whose weights add up are accepted, though each line is rounded by itself', async ({ page, factory }) => {
  const { task } = factory.store.plants.IMM.machines.find((one) => one.task)!;
  await page.goto(`/#/ReportWorkNoRecordPage?mode=1&taskNo=${task!.no}&productName=X`);
  // The address says X, so the name from the store shows that the task has loaded. The 20 is typed
  // only after its weight of 12.5 has come in, which could otherwise overwrite it.
  await expect(row(page, '任务单')).toContainText(task!.product.name);
  await expect(field(page, '产品重量')).toHaveValue('12.5');
  await field(page, '产品重量').fill('20');
  await field(page, '次品重量').fill('0.1');
  // At 20 g a piece, 0.1 kg is 5 pieces, but each 0.05 kg is 2.5. Rounding both lines up to 3
  // would make 6, more than the total, so the second line has to get the 2 that the first leaves
  // over.
  for (const [place, reason] of ['划伤', '缩水'].entries()) {
    await button(page, '+ 次品明细').tap();
    await button(page, '请选择').tap();
    await dialog(page).getByRole('button', { name: reason }).tap();
    await page
      .getByRole('textbox', { name: /次品明细.*kg/ })
      .nth(place)
      .fill('0.05');
  }
  await button(page, '保存').tap();
  await expect.poll(() => badPieces(factory)).toEqual([3, 2]);
});

test('a weight that was typed in the wrong field leaves no pieces behind', async ({ page, factory }) => {
  const { task } = factory.store.plants.IMM.machines.find((one) => one.task)!;
  await page.goto(`/#/ReportWorkNoRecordPage?mode=1&taskNo=${task!.no}&productName=X`);
  await expect(field(page, '产品重量')).toHaveValue('12.5');
  // The third entry is what the count goes back to once its weight is emptied: blank for good
  // pieces, '0' for bad ones.
  for (const [weight, pieces, none] of [
    ['合格重量', '合格数', ''],
    ['次品重量', '次品数量', '0'],
  ] as const) {
    await field(page, weight).fill('1.5');
    await expect(field(page, pieces)).toHaveValue('120');
    await field(page, weight).fill('');
    await expect(field(page, pieces)).toHaveValue(none);
  }
});

test('what a piece of one task weighs counts no piece of another, and none that was counted by hand', async ({ page }) => {
  const chooseTask = async (place: number) => {
    await row(page, '任务单').tap();
    await rows(page).nth(place).tap();
  };
  await page.goto('/#/ReportWorkNoRecordPage?mode=1');
  await chooseTask(0);
  await expect(field(page, '产品重量')).toHaveValue('12.5');
  await field(page, '合格重量').fill('1.5');
  await expect(field(page, '合格数')).toHaveValue('120');

  // The route is added after the first task has its details, so only those of the second are held
  // back. Meanwhile the weight of the first has to be gone, and with it the 120 pieces counted
  // from it.
  const answered = gate();
  await page.route('**/getTaskDetailInfo*', async (route) => {
    await answered.opened;
    await route.continue();
  });
  await chooseTask(1);
  await expect(field(page, '产品重量')).toHaveValue('');
  await expect(field(page, '合格数')).toHaveValue('');
  // Typed by hand while nobody knows what a piece weighs. When 12.5 arrives, counting 1.5 kg again
  // would give 120, but the 118 has to stay.
  await field(page, '合格数').fill('118');
  answered.open();
  await expect(field(page, '产品重量')).toHaveValue('12.5');
  await expect(field(page, '合格数')).toHaveValue('118');
});

test('what is known of a task goes when another one is reported on with it', async ({ page }) => {
  await page.goto('/#/ReportWorkListPage');
  await page.getByRole('radio', { name: '重量模式' }).tap();
  // One record fills in a weight and a ZC- number. When two are chosen next, both have to go
  // again: the $ in the second pattern lets nothing follow the label.
  for (const [count, weight, quoted] of [
    [1, '12.5', /客户料号ZC-/],
    [2, '', /客户料号$/],
  ] as const) {
    await row(page, '生产记录').tap();
    for (let place = 0; place < count; place++) await rows(page).nth(place).tap();
    await button(page, '确定').tap();
    await expect(field(page, '产品重量')).toHaveValue(weight);
    await expect(page.getByText('客户料号').locator('..')).toHaveText(quoted);
  }
});

test('a machine is reported on in the shift that is on, unless the user has begun', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  // A new call replaces the reply of the one before, so the shift on the screen tells which
  // request the page last went by. The clock is installed before the page loads, as runFor can
  // only hurry timers that it controls.
  const begin = (shift: string) =>
    factory.answer('GET/getReportProductionRecords', {
      data: { records: [{ recordId: shift, macName: machine.name, shift, productionFinishTime: '2027-01-01 20:00' }] },
    });
  await page.clock.install();
  begin('白班');
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await expect(page.getByText('白班 2027-01-01 20:00')).toBeVisible();
  begin('夜班');
  await page.clock.runFor(60_000);
  await expect(page.getByText('夜班 2027-01-01 20:00')).toBeVisible();
  begin('中班');
  // The shift changes while the page is out of sight. On its return it has to show the new one
  // without another minute being played.
  await setHidden(page, true);
  await page.clock.runFor(60_000);
  await setHidden(page, false);
  await expect(page.getByText('中班 2027-01-01 20:00')).toBeVisible();
  begin('早班');
  await field(page, '合格数').fill('7');
  await page.clock.runFor(60_000);
  // Four requests: on opening, after the first minute, for the hidden spell, and after the 7 was
  // typed. Waiting for the fourth matters, since it brings 早班 and the page has to keep 中班 in spite
  // of it.
  await expect.poll(() => factory.received('GET/getReportProductionRecords').length).toBe(4);
  await expect(page.getByText('中班 2027-01-01 20:00')).toBeVisible();
});

test('several records are reported on at once, without the one that was taken out', async ({ page, factory }) => {
  const before = reports(factory).length;
  await page.goto('/#/ReportWorkBatchPage');
  await button(page, /生产记录/).tap();
  for (const place of [0, 1, 2])
    await page
      .getByRole('checkbox')
      .nth(place)
      .tap({ position: { x: 200, y: 20 } });
  await button(page, '确定').tap();
  const counts = field(page, '合格数');
  // The first record gets 3, the second 4 and the third 5, which makes 12. Taking out the first
  // leaves 9, and slice(before) then shows just the new reports, 4 and 5.
  for (const [place, count] of ['3', '4', '5'].entries()) await counts.nth(place).fill(count);
  const total = page.getByRole('textbox', { name: /合格总数/ });
  await expect(total).toHaveValue('12');
  await button(page, /生产记录/).tap();
  for (const place of [0, 1, 2])
    await page
      .getByRole('checkbox')
      .nth(place)
      .tap({ position: { x: 200, y: 20 } });
  await button(page, '确定').tap();
  await expect(total, 'what was typed for a record stays with it').toHaveValue('12');
  await button(page, /^删除/).first().tap();
  await expect(total).toHaveValue('9');
  await button(page, '保存').tap();
  await expect
    .poll(() =>
      reports(factory)
        .slice(before)
        .map(({ good }) => good),
    )
    .toEqual([4, 5]);
});

test('records that another filter has taken away are not reported on', async ({ page, factory }) => {
  const [one, other] = factory.store.plants.IMM.machines.map(({ name }) => name);
  // What the filter button reads at the moment goes in as before: 全部设备 at first, then the machine
  // chosen last. The wait for the first row keeps the tick from landing in the list of the old
  // filter.
  const tickFirstOf = async (machine: string, before: string) => {
    await button(page, before).tap();
    await page.getByRole('menuitem', { name: machine }).tap();
    await expect(rows(page).first()).toContainText(machine);
    await page
      .getByRole('checkbox')
      .first()
      .tap({ position: { x: 200, y: 20 } });
  };
  await page.goto('/#/ReportWorkBatchPage');
  await button(page, /生产记录/).tap();
  await tickFirstOf(one!, '全部设备');
  await tickFirstOf(other!, one!);
  await button(page, '确定').tap();
  await expect(button(page, /生产记录/)).toContainText('共1条');
});

test('the records to report on are those of the machine, though nobody can name the others', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '报工').tap();
  await expect(page.getByText(machine.task!.product.name).last()).toBeVisible();
  // Set only after the product is on the screen, so that the page itself loads undisturbed. From
  // here on the names cannot be had, and the records still have to be asked for by machine.id.
  factory.answer('GET/getNormalDropdownOption', { status: 500 });
  await row(page, '生产记录').tap();
  const asked = () => factory.received('GET/getReportProductionRecords').at(-1)?.query;
  await expect.poll(asked).toMatchObject({ isReport: '2', machineId: machine.id });
});
