/*
 * Walks through the machines, the workbench, the tasks and one machine of the English plant, and
 * looks for Chinese characters at each stop. Pictures are a by-product: without a folder, `keep`
 * returns at once and the test runs without its pauses.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { rows, tab, title } from './locators';
import { expect, test } from './test';

// The plant abroad, as somebody sees it who reads no Chinese. With PICTURES=<folder>, `npm run pictures` keeps what it looks like.

const folder = process.env.PICTURES;

async function keep(page: Page, name: string) {
  if (!folder) return;
  await page.waitForTimeout(1500); // lists come in from the side
  // The browser's own protocol is used because it can give WebP; such a session exists only in
  // Chromium.
  const session = await page.context().newCDPSession(page);
  const { data } = await session.send('Page.captureScreenshot', { format: 'webp', quality: 80 });
  await mkdir(folder, { recursive: true });
  await writeFile(`${folder}/${name}.webp`, data, 'base64');
}

/**
 * An empty page would pass, so each call comes after something of the page has been seen.
 */
const expectNoChinese = (page: Page) => expect(page.locator('body')).not.toContainText(/\p{Script=Han}/u);

test.use({ login: null, deviceScaleFactor: 2 });

test('the plant abroad shows no Chinese', async ({ page }) => {
  await page.goto('/english');
  await expect(rows(page).first()).toContainText('%');
  await expectNoChinese(page);
  await keep(page, 'machines');

  await tab(page, 'Workbench').tap();
  await expect(page.getByRole('button', { name: 'Task list' })).toBeVisible();
  await expectNoChinese(page);
  await page.getByRole('button', { name: 'Task list' }).tap();
  await expect(rows(page).first()).toBeVisible();
  await expectNoChinese(page);
  await keep(page, 'tasks');

  await page.goto('/');
  await rows(page).nth(1).tap();
  await expect(title(page, 'A02-200T')).toBeVisible();
  await expect(page.getByText('Production information')).toBeVisible();
  await expectNoChinese(page);
  await keep(page, 'machine');
});
