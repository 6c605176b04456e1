/*
 * Checks that what a user taps or types into stays in sight on a low screen. The tests start on
 * the landscape viewport set below, and some change it before they open a page. The keyboard is
 * imitated by lowering the viewport after a tap has given a field the focus, so the tap has to
 * come first.
 */
import { inspections } from '../factory/store/inspections';
import { button, dialog, field } from './locators';
import { expect, test } from './test';

// A phone that lies on its side
test.use({ viewport: { width: 640, height: 340 } });

test('wheels show the day that is chosen', async ({ page }) => {
  await page.goto('/#/SelectTaskPage?pushType=7');
  await page.getByText('自定义').tap();
  const days = dialog(page).getByRole('spinbutton').last();
  await expect(days.locator('[class*=chosen]')).toBeInViewport({ ratio: 1 });
});

test('the scanner’s button leaves the line below its frame free', async ({ page }) => {
  await page.goto('/');
  await button(page, '扫码').tap();
  const album = (await dialog(page).getByRole('button', { name: '从相册选择' }).boundingBox())!;
  // A paragraph's box can be wider than its words, so a range around its contents measures where
  // the text itself ends. That edge must lie left of the album button.
  const lineEnd = await dialog(page)
    .getByRole('paragraph')
    .evaluate((line) => {
      const text = document.createRange();
      text.selectNodeContents(line);
      return text.getBoundingClientRect().right;
    });
  expect(lineEnd).toBeLessThan(album.x);
});

for (const [name, text, link] of [
  ['an inspection', '备注', (id: string) => `/#/QualityCheckDetailPage?checkId=${id}&checkStatus=0`],
  ['feedback to the service', '描述', () => '/#/RepairFeedbackPage'],
] as const)
  test(`the keyboard leaves in sight what is typed into ${name}`, async ({ page, factory }) => {
    await page.goto(link(inspections(factory.store)[0]!.id));
    await field(page, text).tap();
    await page.setViewportSize({ width: 640, height: 170 });
    await expect(field(page, text)).toBeFocused();
    await expect(field(page, text)).toBeInViewport({ ratio: 0.5 });
  });

test('the keyboard leaves the search above a table, and only a phone that lies on its side hides it', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/#/ProductionRecord');
  const search = page.getByRole('search').getByRole('textbox');
  await search.tap();
  // At 360 by 340 the page is already wider than it is high, though the phone stands upright with
  // its keyboard open. Comparing width with height would hide the search here; at 640 by 360 it
  // has to go.
  await page.setViewportSize({ width: 360, height: 340 });
  await expect(search).toBeFocused();
  await expect(search).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 640, height: 360 });
  await expect(search).toBeHidden();
});

test('the keyboard leaves the button below options that are searched', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/#/QualityCheckHomePage');
  await button(page, '全部设备').tap();
  await page.getByRole('menu').getByRole('textbox').tap();
  await page.setViewportSize({ width: 360, height: 340 });
  await expect(page.getByRole('menu').getByRole('button', { name: '确定' })).toBeInViewport({ ratio: 1 });
});
