import type { Page } from '@playwright/test';

/** A finger pulls what shows down, to see it anew. */
export async function pullDown(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: ys.map((y) => ({ x: 200, y })) });
  await touch('touchStart', 200);
  for (const y of [250, 300, 350, 400]) await touch('touchMove', y);
  await touch('touchEnd');
}
