/*
 * Opens pages of the app, lets hours go by while it is hidden, and checks which dates and shifts
 * move on. Two clocks are involved, the factory's and the browser's, and they have to show the
 * same time whenever the app looks. An untouched form and a list that is pulled down follow the
 * new day, while a form that somebody has begun, or opened in the earlier shift, keeps its own.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { hour, minute, toMinute } from '../factory/store/Clock';
import { field, row, rows } from './locators';
import { pullDown } from './pullDown';
import { setHidden } from './steps';
import { expect, test } from './test';

// The app stays open in a pocket, and is taken out again in the next day's shift.

const today = ({ clock }: Factory) => toMinute(clock.now()).slice(0, 10);

// Without this the browser would go by the real time, and its dates would differ from those of the
// factory.
test.beforeEach(({ page, factory }) => page.clock.setSystemTime(factory.clock.now()));

/**
 * The time moves while the page is hidden, so that the app finds the new time as soon as it is
 * shown again. The usual 23 hours lead from 08:00 to 07:00 of the next day.
 */
async function sleep(page: Page, factory: Factory, time = 23 * hour) {
  await setHidden(page, true);
  factory.clock.pass(time);
  await page.clock.setSystemTime(factory.clock.now());
  await setHidden(page, false);
}

for (const [form, name] of [
  ['AddIncomingInspectionPage', '检验日期'],
  ['MacMaintainAddPage', '保养开始时间'],
  ['ReportWorkNoRecordPage?mode=0', '时间'],
  ['AddDefectiveNumberPage', '生产日期'],
  ['AddUnqualifiedPage', '生产日期'],
  ['MoldTrialManagePage', '计划试模时间'],
  ['ImmAddTaskPage', '任务完工时间'],
  ['IMMPlanAddPage', '计划开工时间'],
] as const) {
  test(`${form} proposes the day on which somebody begins to fill it in`, async ({ page, factory }) => {
    await page.goto(`/#/${form}`);
    await expect(row(page, name)).toContainText(today(factory));
    await sleep(page, factory);
    // The expected day is worked out anew here, after the sleep, so it is no longer the one
    // compared above.
    await expect(row(page, name)).toContainText(today(factory));
  });
}

test('what was found in one shift stays in it, whenever it is sent', async ({ page, factory }) => {
  await page.goto('/#/AddDefectiveNumberPage');
  const day = row(page, '生产日期');
  const shown = await day.textContent();
  await field(page, '备注').fill('毛边');
  await sleep(page, factory);
  // The old text is there from the start, so the check would pass at once. Waiting until the
  // network is quiet gives a late answer the chance to change it.
  await page.waitForLoadState('networkidle');
  await expect(day).toHaveText(shown!);
});

test('what a shift has made can be written down while the next one begins', async ({ page, factory }) => {
  // Ten minutes short of ten hours, so that the 20 minutes of sleep below cross the ten-hour mark.
  factory.clock.pass(10 * hour - 10 * minute);
  await page.clock.setSystemTime(factory.clock.now());
  await page.goto('/#/AddDefectiveNumberPage');
  await expect(row(page, '班次')).toContainText('白班');
  await sleep(page, factory, 20 * minute);
  await page.waitForLoadState('networkidle');
  await expect(row(page, '班次')).toContainText('白班');
});

test('the list of a day is that of the new one once it is read anew', async ({ page, factory }) => {
  await page.goto('/#/MacSpotCheckTaskListPage');
  await expect(rows(page).first()).toBeVisible();
  await sleep(page, factory);
  await pullDown(page);
  const asked = () => factory.received('GET/getListPointCheckTasks').at(-1)?.query.pointCheckTime;
  await expect.poll(asked).toBe(today(factory));
});
