import { expect, type Page } from '@playwright/test';

/** Turns the wheel towards the end of the list under the mouse until the check passes: the end moves while rows are drawn. */
export const scrollUntil = (page: Page, check: () => unknown) =>
  expect(async () => {
    await page.mouse.wheel(0, 9999);
    await check();
  }).toPass({ timeout: 10_000 });
