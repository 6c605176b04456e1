import type { Locator, Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { title } from './locators';
import { expect, test } from './test';

test.use({ preferences: { styleType: '3' } }); // the cards with a picture of the product

type Point = [x: number, y: number];

/** Waits until two frames show it at the same place: a finger that comes down before that only stops it. */
const atRest = async (element: Locator) => (await element.elementHandle())!.waitForElementState('stable');

/** Taps the picture on the first machine's card; the product has these. */
async function openPictures(page: Page, factory: Factory, pictures: string[]) {
  factory.store.plants.IMM.machines[0]!.task!.product.pictures = pictures;
  await Promise.all([page.waitForResponse('**/askOnTouch-*.js'), page.goto('/')]);
  await page.getByRole('listitem').first().locator('span[style*=contents] > *').first().click();
  await atRest(title(page, `1/${pictures.length}`));
  expect(factory.received('GET/getHomePageDetails')).toEqual([]); // nobody has opened the machine
}

/** Leads one finger or two over the screen. */
async function slide(page: Page, ...fingers: { from: Point; to: Point }[]) {
  const phone = await page.context().newCDPSession(page);
  const at = (part: number) =>
    fingers.map(({ from, to }, id) => ({
      id,
      x: from[0] + (to[0] - from[0]) * part,
      y: from[1] + (to[1] - from[1]) * part,
    }));
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
  for (let part = 0.1; part < 1.05; part += 0.1) {
    await phone.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(part) });
  }
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('pictures are swiped through, enlarged, and closed with a tap', async ({ page, factory }) => {
  await openPictures(page, factory, ['drawn/mould/10.png', 'drawn/machine-CNC/120.png', 'drawn/mould/90.png']);
  await slide(page, { from: [350, 400], to: [60, 400] });
  await expect(title(page, '2/3')).toBeVisible();

  const picture = page.locator('img[src*="machine-CNC"]');
  const box = async () => (await picture.boundingBox())!;
  await expect.poll(async () => (await box()).x).toBe(0);
  const { width } = await box();
  expect(width).toBe(414);

  await slide(page, { from: [280, 400], to: [180, 400] }, { from: [320, 400], to: [420, 400] });
  const large = await box();
  expect(large.width / width).toBeCloseTo(6, 0);
  expect((300 - large.x) / large.width, 'what lay between the fingers').toBeCloseTo(300 / width, 2);
  await slide(page, { from: [300, 400], to: [200, 400] });
  await expect.poll(async () => (await box()).x).toBeLessThan(large.x - 50);
  await expect(title(page, '2/3')).toBeVisible();

  const doubleTap = () => page.evaluate(() => [1, 2].forEach(() => (document.elementFromPoint(200, 400) as HTMLElement).click()));
  await doubleTap();
  expect((await box()).width).toBe(width);
  await doubleTap();
  expect((await box()).width).toBeGreaterThan(2 * width);

  // A tap on a picture that still moves only stops it, as on any page.
  await expect(async () => {
    await page.touchscreen.tap(200, 400);
    await expect(title(page, '2/3')).toBeHidden({ timeout: 1000 });
  }).toPass();
});

test('a picture that cannot be loaded says so, and the back key closes it', async ({ page, factory }) => {
  await openPictures(page, factory, ['gone.svg']);
  await expect(page.getByText('加载失败')).toBeVisible();
  await page.goBack();
  await expect(title(page, '1/1')).toBeHidden();
});
