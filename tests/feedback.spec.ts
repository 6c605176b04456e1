/*
 * Checks the feedback form: choosing pictures, uploading them to the store under /oss/, and then
 * posting the text with a list of what was stored. Pictures go up by PUT before the form is
 * posted, so the tests intercept those requests to slow them down, break them or leave them
 * without an answer. Other requests to the store fall through to the factory. The last tests look
 * at the sheet that offers camera or album, and at the room left for a keyboard.
 */
import type { Page } from '@playwright/test';
import { button } from './locators';
import { dot } from './steps';
import { expect, test } from './test';

const sheet = (page: Page) => page.getByRole('dialog');
/**
 * The name is also written into the file as a comment, so that an upload can be recognised by its
 * content.
 */
const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="8" height="8"><!-- ${name} --></svg>`),
});

async function open(page: Page) {
  await page.goto('/#/FeedBackPage');
  await page.getByRole('textbox').fill('看板慢 2 秒');
}

async function choose(page: Page, way: '相机拍照' | '相册选图') {
  await button(page, '点击上传图片').click();
  // Starts listening before the tap, without await. The chooser may open during the click, and a
  // listener added later would miss it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, way).last().click(); // the sheet before may still slide away
  return chooser;
}
async function add(page: Page, way: '相机拍照' | '相册选图', ...names: string[]) {
  const chooser = await choose(page, way);
  await chooser.setFiles(names.map(picture));
  // Tells whether the page allowed several files: not for the camera, but for the album.
  return chooser.isMultiple();
}

test('sends the text with the pictures that are left', async ({ page, factory }) => {
  await open(page);
  expect(await add(page, '相机拍照', 'a.svg')).toBe(false);
  expect(await add(page, '相册选图', 'b.svg', 'c.svg')).toBe(true);
  // Counts from 0, so this removes b.svg, and a.svg and c.svg are left.
  await button(page, '×').nth(1).click();
  await expect(button(page, '×')).toHaveCount(2);
  await button(page, '提交').click();
  await expect(page.getByText('感谢您的反馈')).toBeVisible();
  await expect(page.getByRole('heading', { name: '意见反馈' })).toBeHidden();

  const { form } = factory.received('POST/feedback')[0]!;
  expect(form.contentsViews).toBe('看板慢 2 秒');
  const images = JSON.parse(form.images!) as { objectKey: string; ossKey: string; fileName: string; fileSize: number }[];
  expect(images.map(({ fileName }) => fileName)).toEqual(['a.svg', 'c.svg']);
  for (const { objectKey, ossKey, fileSize } of images) {
    expect(objectKey).toMatch(/^1001\/feedback\/[\da-f-]{36}&\d+\.\d+\.\d+\.\w+$/);
    expect(ossKey).toBe(objectKey);
    // The key contains an &, which must be escaped, but its slashes must stay slashes for the path
    // to match. So everything is encoded, and %2F is turned back.
    const stored = await page.request.get(`/oss/quorvanta/${encodeURIComponent(objectKey).replaceAll('%2F', '/')}`);
    expect((await stored.body()).length).toBe(fileSize);
  }
});

test('keeps both of two photos that take their time', async ({ page }) => {
  await open(page);
  // Both choosers are open before either gets its file. Each photo must be added to the list as it
  // is by then, or the second would replace the first.
  const photos = [await choose(page, '相机拍照'), await choose(page, '相机拍照')];
  for (const [n, photo] of photos.entries()) await photo.setFiles(picture(`${n}.svg`));
  await expect(button(page, '×')).toHaveCount(2);
});

test('lets nobody send a form whose photo a slow phone still reads, and takes none that cannot be shown', async ({ page }) => {
  // Makes decoding wait for a "read" event that the test sends itself. It has to be added before
  // the page opens, because such scripts run while a page loads.
  await page.addInitScript(() => {
    const { decode } = HTMLImageElement.prototype;
    const isRead = new Promise((done) => addEventListener('read', done));
    HTMLImageElement.prototype.decode = async function () {
      await isRead;
      return decode.call(this);
    };
  });
  await open(page);
  // All three claim to be PNG, but the bytes of b.heic are no picture, so it fails to decode and
  // two are left.
  const photos = ['a.jpg', 'b.heic', 'c.jpg'].map((name) => ({
    name,
    mimeType: 'image/png',
    buffer: name === 'b.heic' ? Buffer.from('ftypheic') : dot,
  }));
  await (await choose(page, '相册选图')).setFiles(photos);
  await expect(page.getByText('请稍后...')).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('read')));
  await expect(page.getByText('图片无法显示，未添加')).toBeVisible();
  await expect(button(page, '×')).toHaveCount(2);
});

test('takes as many pictures as there is room for, and leaves the app connections to the server while they go up', async ({
  page,
  factory,
}) => {
  let running = 0;
  let most = 0;
  await page.route('**/oss/**', async (route, request) => {
    if (request.method() !== 'PUT') return route.fallback();
    // Counts a request when it comes in, and the 50 ms pause lets others overlap with it. With
    // three at once, running goes 1, 2, 3 and most stays at 3, as long as a fourth waits for one
    // to end.
    most = Math.max(most, ++running);
    await new Promise((done) => setTimeout(done, 50));
    running--;
    return route.fallback();
  });
  await open(page);
  // Spreading the text gives ten names of one letter each, two more than the form takes.
  await add(page, '相册选图', ...'abcdefghij');
  await expect(page.getByText('数量已达上限，只添加了前 8 个')).toBeVisible();
  await button(page, '提交').click();
  await expect(page.getByText('感谢您的反馈')).toBeVisible();
  expect(JSON.parse(factory.received('POST/feedback')[0]!.form.images!)).toHaveLength(8);
  // Browsers open at most six connections to a host over HTTP/1.1, so three stay free for other
  // calls.
  expect(most).toBe(3); // of six
});

test('shows the photos of a phone that serves its files to a page from the web', async ({ page }) => {
  await page.route('**/settings.json', (route) => route.fulfill({ json: { hostFiles: '/phone' } }));
  await page.route('**/phone/**', (route) => route.fulfill({ body: picture('a.svg').buffer, contentType: 'image/svg+xml' }));
  await page.addInitScript(() => {
    // Plays the app around the page: it answers each message under the same id, with a file path
    // for takePhoto and null for the rest.
    window.hostShell = {
      postMessage(message) {
        const { id, method } = JSON.parse(message);
        const result = method === 'takePhoto' ? { code: 1, data: { filePath: '/data/photo 1.jpg' } } : null;
        this.onmessage?.({ data: JSON.stringify({ id, result }) });
      },
    };
  });
  await open(page);
  await button(page, '点击上传图片').tap();
  await button(page, '相机拍照').tap();
  // The path from the phone is put behind hostFiles, with its space escaped as %20.
  await expect(page.locator('img[src$="/phone/data/photo%201.jpg"]')).toBeVisible();
});

test('sends again only what did not arrive', async ({ page, factory }) => {
  const sent: string[] = [];
  let isDown = true;
  await page.route('**/oss/**', (route, request) => {
    if (request.method() !== 'PUT') return route.fallback();
    // Takes the name from the comment inside the picture: "a.svg -->" gives a.
    const name = /a|b/.exec(request.postData()!.split('<!-- ')[1]!)![0];
    sent.push(name);
    return isDown && name === 'b' ? route.abort() : route.fallback();
  });
  await open(page);
  await add(page, '相册选图', 'a.svg', 'b.svg');
  await button(page, '提交').click();
  const failed = button(page, '图片上传失败，请重试');
  await expect(failed).toHaveCount(1);
  // One missing picture holds back the whole form.
  expect(factory.received('POST/feedback')).toEqual([]);
  // Leaving asks first, and 取消 stays on the page with text and pictures intact.
  await page.goBack();
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click();

  isDown = false;
  await button(page, '提交').click();
  await expect(page.getByText('感谢您的反馈')).toBeVisible();
  // a went up once, b twice. Sorted, because uploads run side by side and may arrive in either
  // order.
  expect(sent.toSorted()).toEqual(['a', 'b', 'b']);
  expect(JSON.parse(factory.received('POST/feedback')[0]!.form.images!)).toHaveLength(2);
});

test('a store that takes a picture and never answers loses no text', async ({ page, factory }) => {
  // Installed before the page opens, so that the page's timers run on this clock and 20 seconds
  // pass at once.
  await page.clock.install();
  let isSilent = true;
  // Returning without an answer leaves the upload hanging. The flag is read at each request, so
  // clearing it later is enough to let uploads through.
  await page.route('**/oss/**', (route, request) => (isSilent && request.method() === 'PUT' ? undefined : route.fallback()));
  await open(page);
  await add(page, '相册选图', 'a.svg', 'b.svg');
  const mask = page.getByText('图片上传', { exact: true });
  const failed = button(page, '图片上传失败，请重试');

  await button(page, '提交').click();
  await expect(mask).toBeVisible();
  await page.clock.runFor(1000);
  // Back during an upload gives up the wait, not the form, and marks no picture as failed.
  await page.goBack();
  await expect(mask).toBeHidden();
  await expect(failed).toHaveCount(0);

  await button(page, '提交').click();
  await expect(mask).toBeVisible();
  // This time nobody steps in: the page must give up by itself within 20 seconds and offer both
  // pictures again.
  await page.clock.runFor(20_000);
  await expect(failed).toHaveCount(2);
  await expect(mask).toBeHidden();

  isSilent = false;
  await button(page, '提交').click();
  await expect(page.getByText('感谢您的反馈')).toBeVisible();
  expect(factory.received('POST/feedback')[0]!.form.contentsViews).toBe('看板慢 2 秒');
});

test('asks for a text, and needs no pictures', async ({ page, factory }) => {
  await page.goto('/#/FeedBackPage');
  await button(page, '提交').click();
  await expect(page.getByRole('status')).toHaveText('输入遇到的问题或建议');
  // One space is enough to be sent. Without pictures the form has no images field at all, not an
  // empty list.
  await page.getByRole('textbox').fill(' ');
  await button(page, '提交').click();
  await expect.poll(() => factory.received('POST/feedback').length).toBe(1);
  expect(factory.received('POST/feedback')[0]!.form).not.toHaveProperty('images');
});

test('a sheet follows the finger, and goes when it is pulled or thrown down', async ({ page }) => {
  await open(page);
  // Raw touch events go through the DevTools protocol because it lets each one carry its own
  // timestamp. Speed then depends on those, not on how fast the test runs.
  const touch = await page.context().newCDPSession(page);
  /** Ten moves, so many seconds apart by the clock of the events. */
  const drag = async (distance: number, pause: number) => {
    const { x, y, width } = (await sheet(page).getByRole('button').first().boundingBox())!;
    const start = Date.now() / 1000;
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', step: number) =>
      touch.send('Input.dispatchTouchEvent', {
        type,
        timestamp: start + step * pause,
        touchPoints: type === 'touchEnd' ? [] : [{ x: x + width / 2, y: y + 10 + (distance * step) / 10 }],
      });
    await send('touchStart', 0);
    for (let step = 1; step <= 10; step++) await send('touchMove', step);
    await send('touchEnd', 10);
  };
  // Distance, seconds between moves, and sheets left. 60 pixels in 0.5 s is 120 a second, and the
  // sheet stays. 110 pixels at that pace is far enough to close it. 60 pixels in 0.05 s is 1200 a
  // second, a throw, which closes it too.
  for (const [distance, pause, left] of [
    [60, 0.05, 1],
    [110, 0.05, 0],
    [60, 0.005, 0],
  ] as const) {
    // After the first round the sheet is still open, and is used again.
    if (!(await sheet(page).count())) await button(page, '点击上传图片').click();
    await sheet(page).getByRole('button').first().tap({ trial: true }); // it has slid in
    await drag(distance, pause);
    // A sheet on its way out still counts as one, so without this pause the first round could pass
    // too early.
    await page.waitForTimeout(300);
    await expect(sheet(page), `${distance} pixels`).toHaveCount(left);
  }
});

test('the buttons make room for the keyboard', async ({ page }) => {
  await open(page);
  await expect(button(page, '提交')).toBeVisible();
  // Takes 300 pixels off the height, as a keyboard would.
  await page.setViewportSize({ width: 414, height: 436 });
  await expect(button(page, '提交')).toBeHidden();
  await page.setViewportSize({ width: 414, height: 736 });
  await expect(button(page, '提交')).toBeVisible();
});
