import { expect, type Page } from '@playwright/test';

/** Gives the phone a scanner, … */
export const addScanner = (page: Page) =>
  page.addInitScript(() => {
    window.hostShell = {
      postMessage(message) {
        const { id, method } = JSON.parse(message);
        const { dataset } = document.body;
        const [result, ...rest] = method === 'startScan' ? JSON.parse(dataset.scanned ?? '[{ "code": 2 }]') : [null];
        if (result) delete dataset.scanned;
        if (rest.length) dataset.scanned = JSON.stringify(rest);
        if (!result?.never) this.onmessage?.({ data: JSON.stringify({ id, result }) });
      },
    };
  });

/** … which reads these codes next, one each time, or answers otherwise, or `never`. After the last one, the user leaves it. */
export function lay(page: Page, ...answers: (string | object)[]) {
  const replies = answers.map((answer) => (typeof answer === 'string' ? { code: 1, data: answer } : answer));
  return page.evaluate((json) => (document.body.dataset.scanned = json), JSON.stringify(replies));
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
