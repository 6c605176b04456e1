/*
 * Drives the pages for defective products in a browser and checks the outcome on both sides: what
 * the page shows, and what has reached the factory, either in its store or among the requests it
 * received. A test picks a machine or task from the store, opens a page by its hash route or by a
 * scan, and fills in the form. The store's objects are live, so a figure is noted before the first
 * save and polled afterwards. Canned answers replace the factory's own wherever a test needs a
 * refusal or an unusual record.
 */
import type { Page } from '@playwright/test';
import { defectiveEntry } from '../factory/areas/machineActions';
import type { PlantType } from '../factory/store/Plant';
import { button, dialog, field, front, row, rows, tab } from './locators';
import { openHome, scan } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

const save = (page: Page) => button(page, '保存').tap();
/**
 * Takes the last picker that still says 请选择, so the reason has to be the lowest one not yet
 * chosen. A chosen picker no longer matches, which is why the same helper also serves a second
 * line of defects.
 */
const chooseReason = async (page: Page, name: string) => {
  await button(page, '请选择').last().tap();
  await dialog(page).getByRole('button', { name }).tap();
};

test('defects of a machine are counted, corrected and deleted', async ({ page, factory }) => {
  // A task that runs alone, so that the form has a single task to show and to count for.
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task && task.together.length === 1)!;
  const task = machine.task!;
  const before = task.totals.bad;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '次品').tap();
  await button(page, '次品录入').tap();
  await expect(page.getByText(`${task.plan.no} | ${task.product.name}`)).toBeVisible();
  // Saving without a reason must be refused and must leave the form open, as the next steps go on
  // in it.
  await save(page);
  await expect(page.getByText('请选择次品原因')).toBeVisible();
  await chooseReason(page, '划伤');
  // The count may be a spinbutton or a named text box. first() is needed because fill() rejects a
  // locator that matches several elements.
  await page
    .getByRole('spinbutton')
    .or(page.getByRole('textbox', { name: /次品明细/ }))
    .first()
    .fill('12');
  await save(page);
  await expect.poll(() => task.totals.bad).toBe(before + 12);

  // Hidden items are left out, since first() could otherwise settle on one that cannot be tapped.
  const entered = front(page).getByRole('listitem').filter({ visible: true }).first();
  await expect(entered).toContainText('划伤');
  await entered.tap();
  await fromMenu(page, '编辑');
  await field(page, '次品数量').fill('5');
  await save(page);
  // The edit replaces the count and does not add to it: with 3 bad pieces before, the total goes
  // 3, 15, 8 and back to 3 after the deletion.
  await expect.poll(() => task.totals.bad).toBe(before + 5);
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect.poll(() => task.totals.bad).toBe(before);
});

test('a machine without a task has no defects of current ones', async ({ page, factory }) => {
  await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines.find(({ task }) => task)!.id}`);
  await tab(page, '次品').tap();
  await expect(rows(page).first()).toBeVisible();
  // Set only once the list has appeared, so that the first load still gets real tasks and only the
  // switch back to the current ones meets a task without a number.
  factory.answer('GET/getHomePageDetails', { data: [{ tasks: [{ taskNo: null }] }] });
  await button(page, '全部任务单').tap();
  await page.getByText('当前任务单').tap();
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test('defects are entered at a machine that has nothing to do, too', async ({ page, factory }) => {
  // The answer is an empty string where a list would be expected. The form must still open and
  // leave the task to be chosen.
  factory.answer('GET/getAListTasksOnMac', { data: '' });
  await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines[0]!.id}`);
  await tab(page, '次品').tap();
  await button(page, '次品录入').tap();
  await expect(row(page, '任务单')).toContainText('请选择');
});

test('defects of several tasks are entered at once, though what the plant quotes of a task stays empty', async ({
  page,
  factory,
}) => {
  const { tasks } = factory.store.plants.IMM;
  await page.goto('/#/AddDefectiveNumberPage');
  await row(page, '任务单').tap();
  // The locator is evaluated anew for each tap, so nth(1) is the second box only as long as a
  // ticked one keeps its place in the list.
  const offered = front(page).getByRole('checkbox').filter({ visible: true });
  for (const place of [0, 1]) await offered.nth(place).tap();
  await button(page, '确定').tap();
  await expect(row(page, '任务单')).toContainText('共2条');
  await chooseReason(page, '划伤');
  await save(page);
  await expect.poll(() => factory.received('POST/qualityTypeIn')).toHaveLength(1);
  const { taskNo, customs } = factory.received('POST/qualityTypeIn')[0]!.form;
  // The numbers arrive joined by commas. Comparing with two trues checks at once that there are
  // exactly two and that each belongs to a task of the plant.
  expect(taskNo!.split(',').map((no) => tasks.some((task) => task.no === no))).toEqual([true, true]);
  // The custom fields travel as a JSON string. toMatchObject also compares the length of an array,
  // so this one field must be the only one, and its value must be empty.
  expect(JSON.parse(customs!)).toMatchObject([{ name: '客户料号', value: '' }]);
});

test.describe('in America', () => {
  // West of Greenwich a date read as midnight UTC falls on the day before: 2024-05-03T00:00Z is
  // still 2 May, 20:00, in New York.
  test.use({ timezoneId: 'America/New_York' });

  test('a day that is confirmed stays the same', async ({ page }) => {
    await page.goto('/#/AddDefectiveNumberPage');
    const day = row(page, '生产日期');
    const before = await day.textContent();
    await day.tap();
    await button(page, '确认').tap();
    // Waits until the dialog is gone. The text is the same before and after, so comparing it
    // sooner would pass before the confirmation had any effect.
    await expect(dialog(page)).toHaveCount(0);
    await expect(day).toHaveText(before!);
  });
});

test('the user’s own days are those of any shift, and end after they have begun', async ({ page, factory }) => {
  await page.goto('/#/HomeQualityPage');
  await page.getByRole('radio', { name: '自定义' }).tap();
  const years = dialog(page).getByRole('spinbutton').first();
  // One step of the year puts the beginning after the end. The refusal leaves the dialog open, so
  // the opposite key can undo the step there.
  await years.press('ArrowDown');
  await button(page, '确认').tap();
  await expect(page.getByText('开始时间不能大于结束时间,请重新选择')).toBeVisible();
  await years.press('ArrowUp');
  await button(page, '确认').tap();
  // Looks at the latest request only, as the list may have been asked for with other periods
  // before.
  await expect.poll(() => factory.received('GET/getQualityList').at(-1)!.query).toMatchObject({ timeType: '4', shift: '' });
});

test('where they are weighed, pieces and weight follow one another', async ({ page, factory }) => {
  // Has to be set before the page opens, as do the 12.5 grams a piece weighs below.
  defectiveEntry(factory.store).mode = '1';
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task && task.together.length === 1)!;
  machine.task!.product.weight = 12.5;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '次品').tap();
  await button(page, '次品录入').tap();
  await expect(field(page, '产品重量')).toHaveValue('12.5');
  const weight = page.getByRole('textbox', { name: /次品明细.*kg/ });
  const pieces = page.getByRole('textbox', { name: /次品明细.*个/ });
  await weight.fill('1.5');
  // 1.5 kg are 1500 g, and 1500 / 12.5 = 120 pieces. The other way round, 7 × 12.5 = 87.5 g, which
  // is 0.0875 kg.
  await expect(pieces).toHaveValue('120');
  await pieces.fill('7');
  await expect(weight).toHaveValue('0.0875');
});

for (const systemType of ['CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(systemType, () => {
    test.use({ login: { systemType } });

    test('defects are entered in the way of the plant', async ({ page, factory }) => {
      const machine = factory.store.plants[systemType].machines.find(({ task }) => task && task.together.length === 1)!;
      const before = machine.task!.defects.length;
      await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
      await tab(page, '次品').tap();
      await button(page, '次品录入').tap();
      if (systemType === 'ASSEMBLY') {
        const step = button(page, /工序名称/);
        // The step may already be filled in. If it is not, it must be chosen before the reason.
        if ((await step.textContent())?.includes('请选择')) {
          await step.tap();
          await dialog(page).getByRole('button').first().tap();
        }
        await page.getByPlaceholder('产品条码').fill('SN-1');
      }
      await chooseReason(page, '划伤');
      // The same barcode with the same reason may not be entered twice. The second line is taken
      // away again after the refusal, so only one defect is added in the end.
      if (systemType === 'ASSEMBLY') {
        await button(page, '+ 次品明细').tap();
        await page.getByPlaceholder('产品条码').last().fill('SN-1');
        await chooseReason(page, '划伤');
        await button(page, '提交').tap();
        await expect(page.getByText('已存在相同的次品原因')).toBeVisible();
        await button(page, '×').last().tap();
      }
      await page.getByRole('button', { name: systemType === 'CNC' ? '保存' : '提交', exact: true }).tap();
      await expect.poll(() => machine.task!.defects.length).toBe(before + 1);
    });
  });
}

test.describe('where defects are stepped', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('a record of no pieces stays one when it is saved', async ({ page, factory }) => {
    // The count of 0 is falsy in JavaScript, so a default applied with || would replace it. The
    // form sends it as the string '0'.
    const none = { rejectsReasonId: '4', rejectsReason: '划伤', rejectsNumber: 0, productDate: '2024-05-03' };
    factory.answer('GET/qualityDetails', { data: none });
    await page.goto('/#/CncDysDetailsPage?rejectsId=1');
    await fromMenu(page, '编辑');
    await save(page);
    await expect.poll(() => factory.received('POST/editBadProductDetail')[0]?.form.badNumber).toBe('0');
  });
});

test('defects of a scanned task begin with it, among those of its machine', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find((one) => one.task?.together.length === 1)!;
  const task = machine.task!;
  const before = task.defects.length;
  await openHome(page);
  const order = new URLSearchParams({ objectType: 'taskNo', objectId: task.no, companyId: '1001' });
  await scan(page, `http://10.0.0.2/v1/GET/getPrintInformation?${order}`);
  await page.getByRole('main').last().getByRole('button', { name: '次品记录' }).tap();
  await expect(page.getByRole('button', { name: machine.name }).last()).toBeDisabled();
  await button(page, '次品录入').tap();
  await expect(page.getByText(`${task.plan.no} | ${task.product.name}`)).toBeVisible();
  await chooseReason(page, '划伤');
  // Only the first save is refused; the second reaches the factory itself. The count therefore
  // grows by one, which also shows that the form kept its entries.
  factory.answer('POST/qualityTypeIn', { code: '0', msg: '保存失败' }, { times: 1 });
  await save(page);
  await expect(page.getByText('保存失败')).toBeVisible();
  await save(page);
  await expect.poll(() => task.defects.length).toBe(before + 1);
  // Although the task was scanned, the list is asked for by the machine.
  expect(factory.received('GET/getQualityList').at(-1)!.query).toMatchObject({ macId: machine.id });
});
