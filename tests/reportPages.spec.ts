/*
 * Opens the report pages against a simulated factory and compares what they show with the answers
 * given and the queries received. The tests cover figures, rankings, charts, tables and web
 * reports, and many of them turn on timing: an answer is held back or made to fail, the user
 * chooses on, and the page must end up with what belongs to the last choice. Queries are read from
 * the factory's log, where the latest request stands last. Pages below the top one may stay in the
 * DOM, so the helpers look at the front page or at what is visible.
 */
import type { Page } from '@playwright/test';
import { holdAnswers } from './gate';
import { button, dialog, field, front, rows, tab, title } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

async function back(page: Page) {
  // Waits until one back button is left within reach. During a change of pages there may be two,
  // and the tap would be ambiguous.
  await expect(button(page, '返回'), 'the page below is covered').toHaveCount(1);
  await button(page, '返回').tap();
}
/**
 * `exact` applies to strings; a pattern is matched as it is written.
 */
const shown = (page: Page, text: string | RegExp) => front(page).getByText(text, { exact: true }).filter({ visible: true });
const tag = (page: Page, name: string) => front(page).getByRole('radio', { name, exact: true }).filter({ visible: true });
const choice = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true });

/**
 * Makes texts comparable whatever stands around their numbers: '1,234.5 h 20%' gives [1234.5, 20].
 * A minus sign is dropped, and a text without digits gives an empty list.
 */
const numbersIn = (text: string) => (text.match(/\d[\d,.]*/g) ?? []).map((number) => Number(number.replaceAll(',', '')));

for (const systemType of ['IMM', 'CNC', 'ASSEMBLY'] as const) {
  test.describe(systemType, () => {
    // Logs in with this kind of workshop for the tests of this group.
    test.use({ login: { systemType } });
    test('every tile has the figure with which its report begins', async ({ page }) => {
      // Triples the time limit, as the test opens one report after another.
      test.slow();
      await page.goto('/');
      await tab(page, '报表').tap();
      // The dot demands a character before the word, so a button named just '报表' is not taken for
      // a tile.
      const tiles = button(page, /.(报表|报告)|OEE/);
      await expect(tiles.first()).toBeVisible();
      // Names and figures are read in one go before the first tile is tapped. `evaluateAll` does
      // not wait for elements, which is why the first tile is awaited above.
      const texts = await tiles.evaluateAll((all) =>
        all.map((tile) => {
          const name = tile.querySelector('b')!;
          return { name: name.textContent, figure: name.nextElementSibling!.textContent };
        }),
      );
      // Guards against a loop that passes because hardly a tile was found.
      expect(texts.length).toBeGreaterThan(9);
      for (const { name, figure } of texts) {
        await tiles.filter({ hasText: name }).first().tap();
        await expect(button(page, '返回')).toBeVisible();
        // The page opened last comes last in the DOM; the list of tiles stays below it.
        const report = page.locator('main').last();
        await expect(report.locator('[role=listitem], b, iframe, svg[role=img]').first(), name).toBeVisible();
        // A report on the web is checked for its frame alone. For the others the tile's first
        // number has to appear among the report's numbers, so '1,234' and '1234' count as equal.
        if (/报告/.test(name)) await expect(report.locator('iframe')).toBeVisible();
        else if (name === '计划报表') await expect(report).toContainText('生产中'); // it divides that number among the states
        else await expect.poll(async () => numbersIn(await report.innerText()), name).toContain(numbersIn(figure)[0]);
        await back(page);
      }
    });
  });
}

test('the use of machines is ranked by days, and yesterday by shifts', async ({ page, factory }) => {
  // Read anew at each poll. Before the first request it gives undefined, so the poll goes on
  // instead of failing.
  const asked = () => factory.received('GET/listMachineUseRateByDays').at(-1)?.query;
  await page.goto('/#/UseRateReportPage');
  await expect(shown(page, /^\d+\.\d%$/).first()).toBeVisible();
  await tab(page, '班次利用率排行').tap();
  await expect(rows(page).filter({ hasText: /夜班\s+\d/ })).not.toHaveCount(0);

  // Thirty days have no ranking by shifts. The tab that is open disappears, and the page has to
  // fall back to the ranking by days.
  await tag(page, '近30天').tap();
  await expect(tab(page, '班次利用率排行')).toHaveCount(0);
  await expect.poll(asked).toMatchObject({ dayCount: '30', selectType: '0', sort: '1' });
  // Gives a superfluous request time to show up. The two expected are that of the opening and that
  // of the thirty days.
  await page.waitForLoadState('networkidle');
  expect(factory.received('GET/listMachineUseRateByDays'), 'once for each choice').toHaveLength(2);
  // Leaving the dialog without choosing days must put the mark back on the choice whose figures
  // are on the screen.
  await tag(page, '自定义').tap();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await expect(tag(page, '近30天'), 'the figures are still those').toBeChecked();

  await button(page, '设备利用率').tap();
  await choice(page, '开机利用率').tap();
  await expect.poll(asked).toMatchObject({ dayCount: '30', selectType: '1' });

  // The list and the figures above it come from two requests, and both fail once. The two dashes
  // stand for the missing figures, and a single '重新加载' has to fetch both parts.
  factory.answer('GET/listMachineUseRateByDays', { code: '0', msg: '报表服务繁忙' }, { times: 1 });
  factory.answer('GET/getReportHeader', { code: '0' }, { times: 1 });
  await tag(page, '近7天').tap();
  await expect(shown(page, '-')).toHaveCount(2);
  await button(page, '重新加载').tap();
  await expect(rows(page)).not.toHaveCount(0);
  await expect(shown(page, '-'), 'the figures above the list have come, too').toHaveCount(0);
});

test('a bound that is typed pushes the other along, but not on the way to its last digit', async ({ page, factory }) => {
  await page.goto('/#/UseRateReportPage');
  await button(page, '规则设置').tap();
  // Field 1 is the lower bound, field 2 the upper.
  const [low, high] = [1, 2].map((end) => field(page, `统计图比例显示调整 ${end}`));
  await expect(low!).toHaveValue('60');
  await high!.clear();
  // Key by key the value is 9 before it is 90. If 9 took effect at once, it would pull the lower
  // bound down from 60.
  await high!.pressSequentially('90');
  await expect(low!).toHaveValue('60');
  // 97 is above the upper bound of 90, which has to move up with it.
  await low!.fill('97');
  await expect(high!).toHaveValue('97');
  // The field keeps the focus while a thumb is dragged.
  await page
    .getByRole('slider')
    .last()
    .evaluate((thumb: HTMLInputElement) => {
      // Sets the upper thumb as a drag would, without taking the focus from the field. From 97
      // down to 95 it draws the lower bound along.
      thumb.value = '95';
      thumb.dispatchEvent(new Event('input'));
    });
  await expect(low!).toHaveValue('95');
  await high!.fill('95');
  await button(page, '保存').tap();
  await expect(shown(page, '保存成功')).toBeVisible();
  // With both bounds at 95 the range between them is empty and is left out, so two ranges remain
  // that meet at 95. The numbers travel as text with one decimal.
  expect(JSON.parse(factory.received('POST/machineUseRateSetting')[0]!.form.valueColors!)).toEqual([
    { min: '0.0', max: '95.0', color: '#ff34c759' },
    { min: '95.0', max: '100.0', color: '#ffff9f0a' },
  ]);
  await expect.poll(() => factory.received('GET/listMachineUseRateByDays').length, 'the bars have other colours').toBe(2);
});

test('settings that could not be read are not saved over', async ({ page, factory }) => {
  // Reading fails once. Saving stays out of reach until the settings have arrived, as it would
  // replace the stored ones with values that the user has not seen.
  factory.answer('GET/getCompletionRateRuleSettings', { status: 500 }, { times: 1 });
  await page.goto('/#/taskReportSettingsPage');
  await expect(button(page, '重新加载')).toBeVisible();
  await expect(button(page, '保存')).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(button(page, '保存')).toBeVisible();
});

test('a table is sorted by its titles, and says how it really stands', async ({ page, factory }) => {
  // Lists the column and direction of each request so far. Comparing the whole list also reveals a
  // request too many.
  const sorts = () => factory.received('GET/listMachineUseRateByYearOfMonth').map(({ query }) => [query.titleId, query.sort]);
  await page.goto('/#/UseRateYearCountReportPage?selectType=1');
  await expect(rows(page).last()).toContainText('%');
  const month = button(page, '1月');
  await month.tap();
  await expect.poll(sorts).toEqual([
    [undefined, '1'],
    ['0', '0'],
  ]);
  await expect(month.locator('img, i, svg').first()).toBeVisible();
  // The refused request asked for direction '1', but the table still stands in '0'. The next tap
  // must therefore ask for '1' again; a page that had turned its direction round too early would
  // ask for '0'. `slice(2)` leaves out the two requests before the failure.
  factory.answer('GET/listMachineUseRateByYearOfMonth', { code: '0', msg: '报表服务繁忙' }, { times: 1 });
  await month.tap();
  await expect(shown(page, '报表服务繁忙')).toBeVisible();
  await month.tap(); // it still stands as the first tap has sorted it
  await expect
    .poll(() => sorts().slice(2))
    .toEqual([
      ['0', '1'],
      ['0', '1'],
    ]);
});

test('the effectiveness leads from a year to its months, their shifts and their days', async ({ page, factory }) => {
  // Last year has all its months whatever today's date is. The pages open with the current year,
  // which is why the button to tap is named `year + 1`.
  const year = new Date().getFullYear() - 1;
  await page.goto('/#/OeeHomeReportPage');
  await button(page, String(year + 1)).tap();
  await choice(page, String(year)).tap();
  const chart = button(page, /^设备综合效率/);
  await expect(chart).toContainText('12月');
  expect(factory.received('GET/countOEEReportData')[0]!.query, 'the type under which the figures stand').toMatchObject({
    oeeType: '1',
  });

  const { x, y, width, height } = (await chart.locator('svg').boundingBox())!;
  // Playwright's touchscreen only taps, so the finger is moved through the DevTools protocol,
  // which ties this test to Chromium.
  const finger = await page.context().newCDPSession(page);
  // Places are distances from the chart's left edge, at half its height. 'touchEnd' is sent
  // without places, since no finger is left on the screen.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((place) => ({ x: x + place, y: y + height / 2 })) });
  await touch('touchStart', width / 2);
  // Goes in steps from the middle to 20 pixels before the right edge, where the last month lies.
  for (const place of [width / 2 + 40, width / 2 + 80, width / 2 + 120, width - 20]) await touch('touchMove', place);
  await expect(chart.getByText('12月', { exact: true }), 'below the chart, and beside the finger').toHaveCount(2);
  await page.waitForTimeout(100); // a finger that lifts at once flings, and the browser takes its next tap for a stop
  await touch('touchEnd');
  await expect(title(page, 'OEE（计划时间）'), 'reading a chart opens nothing').toBeVisible();

  await chart.tap();
  await expect(title(page, '设备综合效率')).toBeVisible();
  // The page of months begins with the current year again, so last year is chosen once more.
  await button(page, String(year + 1)).tap();
  await choice(page, String(year)).tap();
  await button(page, '3月').tap();
  await expect(dialog(page)).toContainText('夜班');
  // Closes the dialog with the shifts; the page of months stays open.
  await page.goBack();
  // The third percentage belongs to March. Its last day need only be attached, as it may lie below
  // the visible part.
  await button(page, /%$/).nth(2).tap();
  await expect(button(page, '3-31')).toBeAttached();
  expect(factory.received('GET/countOEEReportMonthDataDetail')[0]!.query).toMatchObject({
    dataType: '0',
    year: String(year),
    month: '3月',
    oeeType: '1',
  });
  await back(page);
  await back(page);
  await button(page, '换模').tap();
  await expect(title(page, '换模时长占比')).toBeVisible();
});

test('charts are loaded with the first page that draws one', async ({ page }) => {
  const charts: string[] = [];
  // Listens before the page is opened, so that a chart file loaded at the very start would be
  // noticed too.
  page.on('request', (request) => /\/charts-[^/]+\.js$/.test(request.url()) && charts.push(request.url()));
  await page.goto('/#/ProduceQtyReportPage');
  await expect(rows(page)).not.toHaveCount(0);
  expect(charts).toEqual([]);
  await button(page, '产品统计').tap();
  await expect(page.getByRole('img', { name: '产品产量报表' })).toBeVisible();
  expect(charts).not.toEqual([]);
});

test('a late answer never shows under other days', async ({ page }) => {
  await page.goto('/#/TaskReportPage');
  await expect(page.getByRole('img', { name: '准时完工率' })).toBeVisible();
  // Both choices are made while the answers are held, so they arrive after the second one. Seven
  // rows must appear; the answer for thirty days would bring more.
  const letThrough = await holdAnswers(page, 'GET/getTaskReportTaskSheetQuantityData');
  await tag(page, '近30天').tap();
  await expect(page.getByRole('img', { name: '准时完工率' })).toHaveCount(0);
  await tag(page, '近7天').tap();
  letThrough();
  await expect(page.locator('main li').filter({ hasText: '%' })).toHaveCount(7);
  await tab(page, '准时开工率').tap();
  await expect(page.getByRole('img', { name: '准时开工率' })).toBeVisible();
});

test('own days last until their end, and their figures are rounded', async ({ page, factory }) => {
  await page.goto('/#/TaskReportPage');
  // 100 / 3 is 33.333… and has to appear as 33.3%. The page reads the figures under this key
  // although the days are the user's own.
  const statistics_30day = { averageCompletionRate: 100 / 3 };
  factory.answer('GET/getTaskReportTaskSheetQuantityData', { data: { statistics_30day } });
  await tag(page, '自定义').tap();
  await agree(page);
  await expect(shown(page, '33.3%')).toBeVisible();
  const { startTime, endTime } = factory.received('GET/getTaskReportTaskSheetQuantityData').at(-1)!.query;
  // The last day counts to its final minute. An end at 00:00 would leave that day out.
  expect([startTime, endTime]).toEqual([expect.stringMatching(/ 00:00$/), expect.stringMatching(/ 23:59$/)]);
});

test('seven days of repairs begin six days before today', async ({ page, factory }) => {
  // Set before the page is opened, as the days are reckoned from it. Both ends count: 2 May to 8
  // May makes seven days, whereas going back seven would make eight.
  await page.clock.setFixedTime('2024-05-08T17:30');
  await page.goto('/#/DeviceFixReportPage');
  await tag(page, '近7天').tap();
  await button(page, '维修次数统计').tap();
  const asked = () => factory.received('GET/getDeviceFixReportList').at(-1)?.query;
  await expect.poll(asked).toMatchObject({ startTime: '2024-05-02', endTime: '2024-05-08' });
});

test('a ranking is turned round below its figures, and no tab moves meanwhile', async ({ page, factory }) => {
  const result = [{ name: 'A01', fixNum: '2' }];
  // Without a limit on `times` this answer serves both directions, so what changes between them is
  // the query.
  factory.answer('GET/getDeviceFixReport', { data: { repairCount: 2, repairTotalTime: '4.5', maxNum: '2', result } });
  await page.goto('/#/DeviceFixReportPage');
  await expect(shown(page, '4.5h')).toBeVisible();
  // A list of one pattern demands exactly one row.
  await expect(rows(page), 'the figures are none of them').toHaveText([/^A01/]);
  // Measured while the figures are there and again while they are missing. The place has to be the
  // same, or a tap on a tab could land beside it.
  const place = await tab(page, '维修时长').boundingBox();
  const letThrough = await holdAnswers(page, 'GET/getDeviceFixReport');
  await button(page, '排序方式 从高到低').tap();
  await expect(shown(page, '4.5h')).toHaveCount(0);
  expect(await tab(page, '维修时长').boundingBox()).toEqual(place);
  letThrough();
  await expect(shown(page, '4.5h')).toBeVisible();
  expect(factory.received('GET/getDeviceFixReport').map(({ query }) => query.sort)).toEqual(['1', '0']);
});

test('the first figure says which days it is about', async ({ page }) => {
  await page.goto('/#/StopReportPage');
  await expect(rows(page).first()).toContainText('今日');
  // Neither choice has its answer before the next one is made. The label of the first row has to
  // follow the last choice, whichever answer arrives last.
  const letThrough = await holdAnswers(page, 'GET/getMachineStopReport');
  await tag(page, '近7天').tap();
  await tag(page, '近30天').tap();
  letThrough();
  await expect(rows(page).first()).toContainText('近30天');
});

test('production records are those of all machines, of one, or of a product', async ({ page, factory }) => {
  // Needs at least one earlier request, which the wait for the rows below ensures.
  const asked = () => factory.received('GET/getProductionRecords').at(-1)!.query;
  const machine = factory.store.plants.IMM.machines[0]!;
  await page.goto('/');
  await tab(page, '工作台').tap();
  await button(page, '生产记录').tap();
  await expect(rows(page)).not.toHaveCount(0);
  // For all machines the parameter is left out, not sent empty. The search word is treated the
  // same way once it is cancelled.
  expect(asked()).not.toHaveProperty('machineId');
  await expect(button(page, /^时间.*\d ~ \d/)).toBeVisible();
  await button(page, '全部设备').tap();
  await choice(page, machine.name).tap();
  await expect.poll(asked).toMatchObject({ machineId: machine.id });
  const search = front(page).getByRole('search').filter({ visible: true });
  await search.getByRole('textbox').fill('灯 '); // as keyboards write a word that they propose
  await search.getByRole('textbox').press('Enter');
  await expect.poll(asked).toMatchObject({ productNameOrNoOrSpec: '灯' });
  await button(page, '取消').tap();
  await expect.poll(asked).not.toHaveProperty('productNameOrNoOrSpec');
});

test('the columns of the records can be arranged, even if they could not be read at first', async ({ page, factory }) => {
  // The rows come without the order of the columns. Opening the dialog has to obtain it after the
  // first request failed.
  factory.answer('GET/getProductionReportSort', { code: '0', msg: '服务繁忙' }, { times: 1 });
  await page.goto('/#/ProductionRecord');
  await expect(rows(page)).not.toHaveCount(0);
  await button(page, '视图筛选/排序').tap();
  await expect(dialog(page).getByText('合格数', { exact: true })).toBeVisible();
});

test('a report on the web keeps its former ones behind it, and a link names no address', async ({ page }) => {
  // The locator is resolved anew at each use, so it follows whichever report lies on top.
  const frame = page.frameLocator('iframe').last();
  // The link brings an address of its own, which the page must ignore: the heading is that of the
  // factory's report.
  await page.goto('/#/BusinessOperationsPage?url=https://elsewhere.example/');
  await expect(frame.getByRole('heading')).toHaveText('企业运营分析报告');
  await button(page, '更多').tap();
  await choice(page, '历史报告').tap();
  await expect(frame.getByRole('heading')).toHaveText('历史报告');
  await expect(button(page, '更多')).toHaveCount(0);
  // The report opened from the list has the same heading as the first one. The two steps back tell
  // them apart: first to the former reports, then to the page that offers '更多'.
  await frame.getByRole('link').click();
  await expect(frame.getByRole('heading')).toHaveText('企业运营分析报告');
  await back(page);
  await expect(frame.getByRole('heading')).toHaveText('历史报告');
  await back(page);
  await expect(button(page, '更多')).toBeVisible();
});

test('a row that lacks its last cells moves those of no other', async ({ page, factory }) => {
  const row = (...values: string[]) => ({ data: values.map((value) => ({ value })) });
  const reportCate = ['产品名称', '合格数'].map((title) => ({ title }));
  // The first row lacks its second cell and the next one has both. If widths were worked out row
  // by row, 75 would slip away from its title.
  factory.answer('GET/getProductionRecords', { code: '1', data: { reportCate, reportData: [row('齿轮'), row('瓶盖', '75')] } });
  await page.goto('/#/ProductionRecord');
  await expect(shown(page, '75').first()).toBeVisible();
  const middle = async (text: string) => {
    const { x, width } = (await shown(page, text).first().boundingBox())!;
    return x + width / 2;
  };
  // A precision of -1 allows the centres to differ by less than 5 pixels.
  expect(await middle('75')).toBeCloseTo(await middle('合格数'), -1);
});

test('thousands of rows fly past with their names, and show their figures where they come to rest', async ({ page, factory }) => {
  // The first column holds the name, the other 19 hold cells named after row and column: row 1370
  // runs from '1370-1' to '1370-19'.
  const columns = Array.from({ length: 20 }, (_, i) => ({ title: `第${i}列` }));
  const reportData = Array.from({ length: 2000 }, (_, row) => ({
    name: `设备 ${row}`,
    data: columns.slice(1).map((_, i) => ({ value: `${row}-${i + 1}` })),
  }));
  factory.answer('GET/getMachineStopReportDetails', { data: { reportCate: columns, reportData } });
  await page.goto('/#/DayStatPage');
  // The name '设备 0' and the cell '0-1' follow each other without a space, which gives '设备 00-1'.
  await expect(rows(page).first()).toHaveText(/^设备 00-1/);
  const table = page.getByRole('list').locator('..');
  // Row 1370 is in view at 60,000 pixels, which comes to about 44 pixels a row. With another row
  // height this number has to change.
  await table.evaluate((list) => list.scrollTo(0, 60_000));
  await expect(shown(page, '1370-1')).toBeInViewport();
  // Of the 2000 rows, only those near the visible part may be in the DOM.
  expect(await rows(page).count()).toBeLessThan(100);
  // The browser cuts 9999 down to the furthest position to the right. The height is passed on
  // unchanged, so row 1370 stays in view.
  await table.evaluate((list) => list.scrollTo(9999, list.scrollTop));
  await expect(shown(page, '1370-19')).toBeInViewport();
  await expect(page.getByText('设备 1370', { exact: true }).last(), 'the first column stays').toBeInViewport();
});
