/*
 * Enlarges the letters in two ways, on the body alone and on the root element, and measures
 * whether what is shown still fits.
 */
import { field, rows } from './locators';
import { expect, test } from './test';

// Phones let their users have larger letters: in some only those grow, in others all sizes.

test.use({ preferences: { language: 'en' } });

test('the number of a record shows whole beside its button', async ({ page }) => {
  await page.goto('/#/AddUnqualifiedPage');
  await page.evaluate(() => (document.body.style.fontSize = '18px'));
  const number = field(page, 'Unqualified Document No');
  await expect(number).not.toHaveValue('');
  // Text wider than its input makes scrollWidth the larger; an empty input would pass too, hence
  // the wait above.
  expect(await number.evaluate((input) => input.scrollWidth - input.clientWidth)).toBe(0);
});

test('a time stays on one line, below the person', async ({ page }) => {
  await page.goto('/#/MaterialReceive');
  await page.evaluate(() => (document.documentElement.style.fontSize = '130px'));
  const time = rows(page)
    .first()
    .getByText(/^\d{4}-\d\d-\d\d \d\d:\d\d$/);
  const { x, height } = (await time.boundingBox())!;
  expect(height).toBeLessThan(30);
  // A precision of -1 allows just under 5 pixels either way.
  expect(x).toBeCloseTo((await time.locator('..').boundingBox())!.x + 30, -1);
});
