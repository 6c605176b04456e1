import { expect, type Page } from '@playwright/test';
import { button, dialog } from './locators';

// What tests of many areas do on their way.

/** Taps this entry of the page's menu: of a new one, if the first opened before the page had read anew what was done. */
export async function fromMenu(page: Page, entry: string) {
  const item = page.getByRole('menuitem', { name: entry, exact: true });
  await expect(async () => {
    await button(page, '更多').tap();
    try {
      await expect(item).toBeVisible({ timeout: 1000 });
    } catch (error) {
      await page.goBack();
      throw error;
    }
  }).toPass();
  await item.tap();
}

/** Says yes to the question that shows. */
export const agree = (page: Page) => dialog(page).getByRole('button', { name: '确认' }).tap();

/** The smallest PNG. */
export const dot = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
);

/** Takes pictures of these names from the phone's gallery, once the sheet that offers it has been opened. */
export async function fromGallery(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, '相册选图').tap();
  await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'image/png', buffer: dot })));
}

/** The app goes to the background, or comes back. */
export const setHidden = (page: Page, hidden: boolean) =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'hidden', { configurable: true, value });
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  }, hidden);
