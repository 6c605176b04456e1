import { expect, type Page } from '@playwright/test';

/** Gives the phone a scanner, … */
export const addScanner = (page: Page) =>
  page.addInitScript(() => {
    window.hostShell = {
      postMessage(message) {
        const { id, method } = JSON.parse(message);
        const { dataset } = document.body;
        const result = method === 'startScan' ? JSON.parse(dataset.scanned!) : null;
        if (result) delete dataset.scanned;
        this.onmessage?.({ data: JSON.stringify({ id, result }) });
      },
    };
  });

/** … which reads this code next, or answers otherwise. */
export function lay(page: Page, answer: string | object) {
  const reply = typeof answer === 'string' ? { code: 1, data: answer } : answer;
  return page.evaluate((json) => (document.body.dataset.scanned = json), JSON.stringify(reply));
}

/** Opens the home shell on a phone with a scanner, … */
export async function openHome(page: Page) {
  await addScanner(page);
  await page.goto('/');
}

/** … and taps the scan button; the scanner reads this code, or answers otherwise. */
export async function scan(page: Page, answer: string | object) {
  await lay(page, answer);
  await page.getByRole('button', { name: '扫码' }).tap();
  await expect(page.locator('body')).not.toHaveAttribute('data-scanned'); // it has been read
}
