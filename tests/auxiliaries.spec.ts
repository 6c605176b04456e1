/*
 * Opens the page of the auxiliary machines that belong to one injection machine and checks its
 * overview, its tabs and its lists of records. The first test uses the data of the store, while
 * the others put prepared answers in front of it for a sparse chart and for failures. Such answers
 * are set before the request that is to get them.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { button, tab, title } from './locators';
import { scrollToSecondPage } from './scrollUntil';
import { expect, test } from './test';

const open = (page: Page, factory: Factory) =>
  page.goto(`/#/HelpMacDetailPage?macId=${factory.store.plants.IMM.machines[1]!.id}`);

test('leads from the overview to all records of one auxiliary machine', async ({ page, factory }) => {
  await open(page, factory);
  await expect(page.getByRole('article')).toHaveCount(3);
  await expect(page.getByRole('article').first()).toContainText('设定温度');

  await tab(page, '模温机').click();
  await expect(page.getByRole('img', { name: '温度记录' })).toContainText('10:00  (近1h)');
  await expect(page.getByText('单位:°C')).toBeVisible();
  await expect(page.getByText('28 L/min')).toBeVisible();
  await page.getByText('循环水').click();
  await expect(page.getByText('28 L/min')).toBeHidden();

  for (const [name, operation] of [
    ['修改记录', 'GET/getModifyRecordAuxiliaryMacParameter'],
    ['警报记录', 'GET/getAlarmRecordAuxiliaryMac'],
  ] as const) {
    await page.getByRole('button', { name }).click();
    await expect(title(page, name)).toBeVisible();
    const main = page.getByRole('main').last();
    await expect(main.getByRole('listitem').first()).toContainText(':');
    await main.hover();
    await scrollToSecondPage(page, factory, operation);
    // The list must be gone before the next round, which looks for its button on the page
    // underneath.
    await page.goBack();
    await expect(title(page, name)).toBeHidden();
  }
});

test('keeps the colour of a line that is alone, and shows what is unknown as out of reach', async ({ page, factory }) => {
  await open(page, factory);
  const setTemperature = [
    { time: '09:00', temperatureValue: '35' },
    { time: '10:00', temperatureValue: null },
  ];
  // Nothing but the switch for the temperature line is known here, and the page has to show the
  // rest as 失联.
  const info = { showTemperatureLine: 1 };
  factory.answer('GET/getDetailsTheAuxiliaries', {
    data: { auxiliaryEngineRecentInfo: info, temperatureLineChartData: { setTemperature } },
  });
  await tab(page, '模温机').click();
  const chart = page.getByRole('img', { name: '温度记录' });
  await expect(chart.locator('circle')).toHaveCount(2);
  await expect(chart.locator('circle').first()).toHaveCSS('fill', 'rgb(10, 132, 255)');
  await expect(page.getByText('失联')).toBeVisible();
});

test('offers another try wherever something could not be read', async ({ page, factory }) => {
  const failure = { code: '0', msg: '采集服务未启动' };
  factory.answer('GET/getAuxiliariesAndStatus', failure, { times: 1 });
  // Both requests fail once, and each needs its own new try. The first tap brings the four tabs,
  // the overview then fails in its turn, and the second tap brings its three articles.
  factory.answer('GET/getAnOverviewAuxiliaries', failure, { times: 1 });
  await open(page, factory);
  const again = button(page, '重新加载');
  await expect(page.getByRole('main').last()).toContainText('采集服务未启动');
  await again.tap();
  await expect(page.getByRole('tab')).toHaveCount(4);
  await again.tap();
  await expect(page.getByRole('article')).toHaveCount(3);
});
