/*
 * Opens the tab of reports as a user would and compares the tiles on it with what the factory was
 * told to answer. A test sets the answer about which reports there are, opens the tab, waits for a
 * tile and then reads them all in order. The user's own arrangement lives in localStorage and
 * outlasts a reload, while going to another tab and back makes the page ask again; several tests
 * lean on that difference.
 */
import type { Page } from '@playwright/test';
import { holdAnswers } from './gate';
import { button, tab, title } from './locators';
import { expect, test } from './test';

const sort = 'GET/getReportAppSort';
const reports = (...details: object[]) => ({ data: { details } });
const monthly = (appId: string) => ({ appId, reportDate: '2024-05-31', hasHistoryReport: '1' });

/**
 * The dot wants a character before 报表, so a button that reads just 报表 is no tile. The texts are
 * read once, without waiting, so a caller first has to wait for a tile or for 重新加载.
 */
const tiles = async (page: Page) =>
  (await button(page, /.(报表|报告)|OEE/).allInnerTexts()).map((text) => text.replace(/\s+/g, ' ').trim());

async function open(page: Page) {
  await page.goto('/');
  await tab(page, '报表').tap();
}

async function press(page: Page, name: string) {
  await page.getByRole('button', { name }).tap();
}

for (const systemType of ['IMM', 'CNC', 'ASSEMBLY'] as const) {
  test.describe(systemType, () => {
    test.use({ login: { systemType } });
    test('shows yesterday and the reports', async ({ page }) => {
      await open(page);
      await expect(page.getByText(/超过 \d+% 的企业/)).toBeVisible();
      await expect(button(page, /利用率报表 \d+\.\d%/)).toBeVisible();
    });
  });
}

test('says how the plant did', async ({ page, factory }) => {
  factory.answer('GET/getReportTotalData', {
    data: {
      healthRate: 71.5,
      level: 0,
      yesterdayMacRate: '20h',
      macRateBeyond: '64%',
      yesterdayGoalRate: '93%',
      yesterdayGoalRateDiff: '2%',
      yesterdayGoalRateVary: '1',
      yesterdayNonDefectiveRateDiff: '0.3%',
    },
  });
  await open(page);
  for (const text of ['良', '71.5', '20 h', '超过 64% 的企业', '93 %', '比上一日下降 2%', '比上一日增长 0.3%']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }
});

test('offers the monthly reports that exist, above the others', async ({ page, factory }) => {
  // Of these five, three are shown: 212 has no history report yet and 999 is unknown to the page.
  // The monthly 210 goes on top, and 201 comes before 204 although the answer has them the other
  // way round.
  factory.answer(
    sort,
    reports({ appId: '204', value: 7, level: 1 }, { appId: '212' }, { appId: '999' }, { appId: '201' }, monthly('210')),
  );
  await open(page);
  await expect(button(page, /利用率报表/)).toBeVisible();
  expect(await tiles(page)).toEqual(['企业运营分析报告 5月报告已生成 去查看', '利用率报表', '设备维修报表 7']);

  factory.answer(sort, reports(monthly('212'), monthly('210')));
  await tab(page, '首页').tap();
  await tab(page, '报表').tap();
  await expect(button(page, /系统使用报告/)).toBeVisible();
  const path = 'GET/getEnterpriseReportAccessPath';
  factory.answer(path, { code: '0', msg: '报告生成中' });
  await press(page, '系统使用报告');
  await expect(page.getByText('报告生成中')).toBeVisible();
  await press(page, '企业运营分析报告');
  await expect.poll(() => factory.received(path).map(({ query }) => query.reportType)).toEqual(['customReport', undefined]);
});

test('opens no monthly report that the user no longer waits for', async ({ page }) => {
  const letThrough = await holdAnswers(page, 'GET/getEnterpriseReportAccessPath');
  await open(page);
  await press(page, '企业运营分析报告');
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('请稍后')).toBeHidden();
  letThrough();
  await press(page, '利用率报表');
  await expect(title(page, '设备利用率')).toBeVisible();
  // The answer let through above needs time to arrive; counting frames at once would pass even if
  // the report were still to open.
  await page.waitForLoadState('networkidle');
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('keeps what the user has arranged, and adds the reports of a new version to it', async ({ page, factory }) => {
  factory.answer(sort, reports({ appId: '201' }, { appId: '213' }, { appId: '207' }, { appId: '206' }));
  await open(page);
  await button(page, '编辑').tap();
  await page.getByRole('switch', { name: '质量报表' }).tap();
  // Moves the tile one place on, past 质检报表. As 质量报表 has been switched off, three of the four are
  // left.
  await page.getByRole('switch', { name: '利用率报表' }).press('Control+ArrowRight');
  await press(page, '完成');
  expect(await tiles(page)).toEqual(['质检报表', '利用率报表', 'OEE']);

  await press(page, '编辑');
  await page.getByRole('switch', { name: 'OEE' }).tap();
  await press(page, '取消');
  expect(await tiles(page)).toEqual(['质检报表', '利用率报表', 'OEE']);

  // Makes the storage look as an older version would have left it: no entry for 206, which is OEE,
  // and a lower version number. After the reload OEE has to come back at the end, while the order
  // stays and 质量报表 remains off.
  await page.evaluate(() => {
    const keys = Object.keys(localStorage);
    const order = keys.find((key) => key.startsWith('report_IMM_'))!;
    const entries = JSON.parse(localStorage.getItem(order)!) as { appId: string }[];
    localStorage.setItem(order, JSON.stringify(entries.filter(({ appId }) => appId !== '206')));
    localStorage.setItem(
      keys.find((key) => key.startsWith('report_version_IMM_'))!,
      '0.9.0',
    );
  });
  await page.reload();
  await tab(page, '报表').tap();
  await expect(button(page, 'OEE')).toBeVisible();
  expect(await tiles(page)).toEqual(['质检报表', '利用率报表', 'OEE']);
});

test('an edit without reports on the screen changes nothing', async ({ page, factory }) => {
  const all = reports({ appId: '201' }, { appId: '213' });
  factory.answer(sort, all);
  await open(page);
  await button(page, '编辑').tap();
  await page.getByRole('switch', { name: '利用率报表' }).tap();
  await press(page, '完成');

  factory.answer(sort, { status: 500 });
  await page.reload();
  await tab(page, '报表').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  // Nothing is listed now, so finishing the edit must not store an empty arrangement over the real
  // one. 利用率报表 has to be still switched off when the answers come back.
  await press(page, '编辑');
  await press(page, '完成');

  factory.answer(sort, all);
  await tab(page, '首页').tap();
  await tab(page, '报表').tap();
  await expect(button(page, /质检报表/)).toBeVisible();
  expect(await tiles(page)).toEqual(['质检报表']);
});

test('shows no reports of the plant that the user has left', async ({ page, factory }) => {
  await open(page);
  await expect(button(page, /利用率报表/)).toBeVisible();
  await tab(page, '首页').tap();
  // The plant changes while another tab is shown. As the next request fails, no new tiles can
  // cover up old ones: those of IMM would be seen if the page had kept them.
  await page.evaluate(() => localStorage.setItem('systemType', 'CNC'));
  factory.answer(sort, { status: 500 });
  await tab(page, '报表').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  expect(await tiles(page)).toEqual([]);
});

test('offers another try when nobody knows which reports there are', async ({ page, factory }) => {
  factory.answer('GET/getReportAppSort', { status: 500 }, { times: 1 });
  await open(page);
  await press(page, '重新加载');
  await expect(button(page, /质量报表/)).toBeVisible();
});
