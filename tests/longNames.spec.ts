/*
 * Puts a name of about forty letters without a blank into several pages and measures in the
 * browser that it neither leaves its box nor is cut off. The first test runs for four pages and
 * lengthens the answers on their way to the page; the other two type the name into a field or
 * write it into the store before the page opens.
 */
import type { PlantType } from '../factory/store/Plant';
import { field, front } from './locators';
import { expect, test } from './test';

// Plants name things by numbers of forty letters without a blank.

const pages: [name: string, type: PlantType][] = [
  ['EnergyReportPage', 'CNC'],
  ['MaterialReceiveRecord', 'ASSEMBLY'],
  ['ProductionRecord', 'IMM'],
  ['ReportRecordPage', 'IMM'],
];
for (const [name, type] of pages) {
  test.describe(name, () => {
    test.use({ login: { systemType: type } });

    test('no long name leaves its place', async ({ page, factory }) => {
      const long = '_PA66_GF30_HSL_BK_23215_HOUSING_COVER_LH';
      // The route stands before the page opens, so that its first answers are lengthened too.
      await page.route(/GET/, async (route) => {
        const response = await route.fetch();
        // A quoted text that ends in a Chinese character gets the name appended, so "外壳" becomes
        // "外壳_PA66_…_LH"; texts that end in a digit or a Latin letter, such as numbers, stay as
        // they are.
        const body = (await response.text()).replaceAll(/(?<=[一-龥])"/g, `${long}"`);
        await route.fulfill({ response, body });
      });
      const task = factory.store.plants[type].tasks.find(({ state }) => state === '2')!;
      await page.goto(`/#/${name}?taskNo=${task.no}`);
      await expect(front(page).getByText(long).first()).toBeVisible();
      const places = front(page).locator('main *');
      // Inline elements have a clientWidth of 0 and drop out, as do those that clip or scroll. A
      // box 100 wide may hold 104 but not 105.
      const tooFull = await places.evaluateAll((all) =>
        all
          .filter((one) => one.clientWidth && getComputedStyle(one).overflow === 'visible')
          // what can be tapped reaches beyond what one sees of it, above and below
          .filter(
            (one) => one.scrollWidth > one.clientWidth + 4 || (!one.closest('button') && one.scrollHeight > one.clientHeight + 8),
          )
          .map((one) => one.textContent),
      );
      // Comparing the texts, not their count, makes a failure name the places.
      expect(tooFull).toEqual([]);
    });
  });
}

test('all of a long name shows while it is filled in, and Enter ends it', async ({ page }) => {
  await page.goto('/#/AddProductPage');
  const name = field(page, '材料名称');
  await name.fill('PA66_GF30_HSL_BK_23215_HOUSING_COVER_LH');
  await name.press('Enter');
  await expect(name).not.toBeFocused();
  await expect(name).toHaveValue('PA66_GF30_HSL_BK_23215_HOUSING_COVER_LH');
  const unseen = (all: HTMLElement) => [all.scrollWidth - all.clientWidth, all.scrollHeight - all.clientHeight];
  expect(await name.evaluate(unseen)).toEqual([0, 0]);
});

test('all of a long name shows in the title of a page', async ({ page, factory }) => {
  const [machine] = factory.store.plants.IMM.machines;
  machine!.name = 'PA66_GF30_HSL_BK_23215_HOUSING_COVER_LH';
  await page.goto(`/#/HomeDetailPage?machineId=${machine!.id}`);
  // A range measures the text itself, whose right edge may lie beyond that of its heading.
  const beyond = (title: HTMLElement) => {
    const text = document.createRange();
    text.selectNodeContents(title);
    return text.getBoundingClientRect().right - title.getBoundingClientRect().right;
  };
  expect(await page.getByRole('heading', { name: machine!.name }).evaluate(beyond)).toBeLessThanOrEqual(0);
});
