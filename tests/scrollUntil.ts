import { expect, type Locator, type Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { rows } from './locators';

/** Turns the wheel towards the end of the list under the mouse until the check passes: the end moves while rows are drawn. */
export const scrollUntil = (page: Page, check: () => unknown) =>
  expect(async () => {
    await page.mouse.wheel(0, 9999);
    await check();
  }).toPass({ timeout: 10_000 });

/** Scrolls down to a row that is far from the screen: till then, it does not exist. A wheel could turn past it while rows are drawn. */
export const scrollTo = (page: Page, row: Locator) =>
  expect(async () => {
    const last = (await rows(page).elementHandles()).at(-1); // first: those that come meanwhile may hold the row
    if (!(await row.count())) await last?.scrollIntoViewIfNeeded({ timeout: 1000 });
    await expect(row).not.toHaveCount(0, { timeout: 300 });
  }).toPass({ timeout: 20_000 });

/** Scrolls a list whose server gives one page at a time until its second page has been asked for. */
export const scrollToSecondPage = (page: Page, factory: Factory, path: string) =>
  scrollUntil(page, () => {
    const pages = factory.received(path).map(({ query }) => query.pageIndex ?? query.page);
    return expect(pages.slice(0, 2)).toEqual(['1', '2']);
  });
