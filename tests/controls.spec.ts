/*
 * Tries single controls by touch, mouse and keyboard on a gallery page, which a development server
 * delivers for as long as the worker lives. The `gallery` fixture starts that server and hands out
 * the address; each test adds the name of a control after `#`. The `page` fixture puts
 * `calmFinger` into the browser before any script of the page runs.
 */
import { test as base, expect } from '@playwright/test';
import { createServer } from 'vite';
import { calmFinger } from './calmFinger';

/** The gallery of controls, as developers see it. */
const test = base.extend<object, { gallery: string }>({
  gallery: [
    async ({}, use) => {
      // Port 0 takes whichever port is free. Without hot reload and file watching, a source saved
      // meanwhile cannot reload a page in the middle of a test.
      const server = await createServer({ server: { port: 0, hmr: false, watch: null }, logLevel: 'error' });
      await server.listen();
      await use(`${server.resolvedUrls!.local[0]}controls`);
      await server.close();
    },
    { scope: 'worker', timeout: 60_000 },
  ],
  page: async ({ page }, use) => {
    await page.addInitScript(calmFinger);
    await use(page);
  },
});
test.describe.configure({ mode: 'default' }); // in one worker: each other would read all sources anew

test('a choice of several counts only once it is confirmed', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvDialog`);
  const open = page.getByRole('button', { name: '次品详情' });
  const dialog = page.getByRole('dialog', { name: '次品详情' });
  const chosen = dialog.getByRole('button', { pressed: true });

  await open.tap();
  await dialog.getByRole('button', { name: '黑点' }).tap();
  await dialog.getByRole('button', { name: '缩水' }).tap();
  // 飞边 was chosen from the start. The order is that of the buttons, not of the taps: 黑点 was tapped
  // first and still comes last.
  await expect(chosen).toHaveText(['缩水', '飞边', '黑点']);
  await dialog.getByRole('button', { name: '取消' }).tap();

  await open.tap();
  await expect(chosen).toHaveText(['飞边']);
  await dialog.getByRole('button', { name: '黑点' }).tap();
  await dialog.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByText('[{"title":"飞边"},{"title":"黑点"}]')).toBeVisible();
});

test('one of thousands is found by its name', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvDialog`);
  await page.getByRole('button', { name: '5000' }).tap();
  await page.getByRole('searchbox').or(page.getByRole('textbox')).fill('4321');
  await page.getByRole('button', { name: '澄湖电器 4321' }).tap();
  // The index counts within what the search has left, so 4321 comes back as 0.
  await expect(page.getByText('{"index":0,"item":"澄湖电器 4321"}')).toBeVisible();
});

test('the second wheel offers what goes with the first', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvDatePicker`);
  await page.getByRole('button', { name: '选择控制器厂家及型号' }).tap();
  const [maker, type] = [0, 1].map((place) => page.getByRole('dialog').getByRole('spinbutton').nth(place));
  await type!.getByText('NH-900 Pro').tap();
  await expect(type!).toHaveAttribute('aria-valuetext', 'NH-900 Pro');
  await maker!.getByText('Tekumi').tap();
  await expect(type!).toHaveAttribute('aria-valuetext', 'T31i');
  // The next maker has no types, so the result is one entry instead of a pair.
  await maker!.press('ArrowDown');
  await page.getByRole('button', { name: '确认' }).tap();
  await expect(page.getByText('[{"title":"Oval","children":[]}]')).toBeVisible();
});

test('the tab that a page opens on is in sight', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvTabBar`);
  // A ratio of 1 asks for the whole tab; one cut off at the edge would fail.
  await expect(page.getByRole('tab', { name: 'Chờ xác nhận' })).toBeInViewport({ ratio: 1 });
});

test('a list under letters shows what is searched for in one list', async ({ page, gallery }) => {
  await page.goto(`${gallery}#ListView`);
  const archive = page.getByRole('figure').filter({ hasText: 'under letters' });
  const letters = archive.getByRole('heading', { level: 2 });
  await expect(letters).toHaveText(['C', 'L', 'P', 'S', 'Y']);
  await archive.getByRole('textbox').fill('盖');
  await expect(archive.getByRole('listitem')).toHaveText(['遥控器上盖', '瓶盖', '收纳箱盖']);
  await expect(letters).toHaveCount(0);
  await archive.getByRole('textbox').fill('');
  await expect(letters).toHaveCount(5);
});

test('one line joins all that has happened, and the latest is marked', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DateLine`);
  const entries = page.getByRole('figure').first().getByRole('listitem');
  await expect(entries).toHaveCount(4);
  const drawn = await entries.evaluateAll((all) =>
    all.map((entry) => {
      // Line and dot are pseudo-elements, which no locator reaches, so their computed styles are
      // read in the page. A line of height 0 would count as not joined.
      const [line, node] = ['::before', '::after'].map((part) => getComputedStyle(entry.querySelector('div + div')!, part));
      return { color: node!.backgroundColor, isJoined: parseFloat(line!.height) > 0 };
    }),
  );
  const grey = { color: 'rgb(216, 216, 216)', isJoined: true };
  expect(drawn).toEqual([{ color: 'rgb(64, 169, 255)', isJoined: true }, grey, grey, grey]);
});

test('the keyboard reaches each share of a ring', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvPieChart`);
  const [heating, drive] = [0, 1].map((place) => page.getByRole('figure').first().getByRole('button').nth(place));
  await heating!.press('Enter');
  await expect(heating!).toHaveAttribute('aria-pressed', 'true');
  await page.keyboard.press('Tab');
  await expect(drive!).toBeFocused();
  await page.keyboard.press('Space');
  await expect(drive!).toHaveAttribute('aria-pressed', 'true');
});

test('a number gets another first digit, and keeps the others', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvTextFiled`);
  const field = page.locator('input[inputmode=decimal]');
  const typed: string[] = [];
  // The field is between two values for a moment and must leave the text alone: 1050 without its
  // first digit is 050, and with an 8 before it 8050. Tidied to 50 on the way, it would end as
  // 850.
  for (const text of ['9.5', '1050', '100.5']) {
    await field.fill(text);
    await field.press('Home');
    await field.press('Delete');
    await field.press('8');
    typed.push(await field.inputValue());
  }
  expect(typed).toEqual(['8.5', '8050', '800.5']);
});

test('a long press on a title makes its column wider', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvTable`);
  const title = page.getByRole('figure').nth(1).getByRole('button', { name: '产品名称' });
  const { x, y, width } = (await title.boundingBox())!;
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.down();
  // The colour tells that the long press has begun to count, so the move comes only after it.
  await expect(title).toHaveCSS('background-color', 'rgb(224, 224, 224)');
  await page.mouse.move(x + 60, y + 20);
  await page.mouse.up();
  // The pointer went from 20 to 60, so the column gains 40. One press of the left arrow then takes
  // back 8, which leaves 32.
  expect((await title.boundingBox())!.width).toBeCloseTo(width + 40, 0);
  await title.press('ArrowLeft');
  expect((await title.boundingBox())!.width).toBeCloseTo(width + 32, 0);
});

test('a form in a sheet keeps what was typed until it is sent, or left by Back', async ({ page, gallery }) => {
  await page.goto(`${gallery}#showFormSheet`);
  const sheet = page.getByRole('dialog', { name: '商品买入' });
  const price = sheet.getByRole('textbox', { name: '买入价格' });
  const buy = sheet.getByRole('button', { name: '确定买入' });
  const open = () => page.getByRole('main').getByRole('button', { name: '买入' }).tap();

  await open();
  await buy.tap();
  await expect(page.getByText('请输入买入价格')).toBeVisible();
  await price.fill('6000');
  await sheet.getByRole('button', { name: '交货地点' }).tap();
  await buy.tap();
  await expect(page.getByText('报价过低')).toBeVisible();
  // A tap near the top of the screen does not cost the typed price. Back does: the next opening
  // begins empty.
  await page.touchscreen.tap(200, 20);
  await expect(price).toHaveValue('6000');
  await page.goBack();
  await expect(page.getByText('left')).toBeVisible();

  await open();
  await expect(price).toHaveValue('');
  await price.fill('7350');
  await sheet.getByRole('button', { name: '交货地点' }).tap();
  await buy.tap();
  await expect(sheet).toBeHidden();
  await expect(page.getByText('true')).toBeVisible();
});

test('a swipe opens a row, keys do as well, and a vertical one scrolls on', async ({ page, gallery }) => {
  await page.goto(`${gallery}#DvSwipeRow`);
  const remove = page.getByRole('button', { name: '删除' });
  // Playwright's touchscreen can only tap, so the swipe goes to the browser as raw touch events,
  // which works in Chromium alone.
  const finger = await page.context().newCDPSession(page);
  const swipe = async (dx: number, dy: number) => {
    // Measured anew for each swipe, since the vertical one may have scrolled the row away from its
    // place.
    const { y } = (await page.getByRole('button', { name: '班组长' }).boundingBox())!;
    // `part` runs from 0 to 1 along the way: with a `dx` of -100, part 0.4 touches at x = 160.
    const points = (part: number) => [{ x: 200 + dx * part, y: y + 20 + dy * part }];
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: points(0) });
    for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
      await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: points(part) });
    }
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  await swipe(10, -100);
  await expect(remove.nth(1)).not.toBeInViewport();
  await swipe(-100, 10);
  await expect(remove.nth(1)).toBeInViewport({ ratio: 1 });
  // With the second row gone, `nth(1)` means the one that followed it, which must not inherit the
  // open state.
  await remove.nth(1).tap();
  await expect(page.getByText('班组长')).toHaveCount(0);
  await expect(remove.nth(1)).not.toBeInViewport();
  await remove.nth(1).focus();
  await expect(remove.nth(1)).toBeInViewport({ ratio: 1 });
});

test('an archive begins with the copy of the last visit, and moves nothing when the server has answered', async ({
  page,
  gallery,
}) => {
  const [archive, offline] = ['which begin with the copy', 'could not renew'].map((title) =>
    page.getByRole('figure').filter({ hasText: title }),
  );
  await page.goto(`${gallery}#ListView`);
  await expect(archive!.getByText('车灯支架 1005')).toBeVisible();
  // A reload may come before the copy has been stored, so the whole visit is repeated until it
  // succeeds. The short timeout inside lets a try without a copy fail quickly.
  await expect(async () => {
    await page.reload(); // the copy is kept when there is nothing else to do
    await expect(offline!.getByText('网络连接超时')).toBeVisible();
    await expect(offline!.getByText('车灯支架 1005')).toBeVisible({ timeout: 1000 });
  }).toPass();

  await archive!.getByRole('button', { name: 'P', exact: true }).tap();
  const row = archive!.getByRole('button', { name: '瓶盖 1000' });
  const spinner = archive!.locator('[aria-busy]');
  await expect(spinner).toBeVisible();
  await expect(row).toBeVisible();
  // Taken while the server's answer is still awaited; afterwards the same row must be within half
  // a pixel of it.
  const { y } = (await row.boundingBox())!;
  await expect(spinner).toBeHidden();
  expect((await row.boundingBox())!.y).toBeCloseTo(y, 0);
});
