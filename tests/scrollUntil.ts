import { expect, type Locator, type Page } from '@playwright/test';
import { rows } from './locators';

/** Turns the wheel towards the end of the list under the mouse until the check passes: the end moves while rows are drawn. */
export const scrollUntil = (page: Page, check: () => unknown) =>
  expect(async () => {
    await page.mouse.wheel(0, 9999);
    await check();
  }).toPass({ timeout: 10_000 });

/** Scrolls down to a row that is far from the screen: till then, it does not exist. */
export async function scrollTo(page: Page, row: Locator) {
  await page.mouse.move(200, 500);
  await expect(async () => {
    const hasCome = await rows(page).count(); // before that, the wheel would turn past what stands first
    if (hasCome && !(await row.count())) await page.mouse.wheel(0, 600);
    await expect(row).not.toHaveCount(0, { timeout: 300 });
  }).toPass({ timeout: 10_000 });
}
