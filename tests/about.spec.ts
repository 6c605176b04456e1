/*
 * Drives the discovery, about, password, agreement, support and guide pages in a browser. The
 * `factory` fixture plays the server: a test tells it what to answer, mostly before the page asks,
 * and can look afterwards at what it received. Checks on the page wait until they hold, so an
 * absence is checked only after something else shows that the page has got far enough.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from '@playwright/test';
import { button, dialog, field, tab, title } from './locators';
import { expect, test } from './test';

const said = (page: Page, text: string) => expect(page.getByRole('status').filter({ hasText: text })).toBeVisible();

test('gives the login to the phone’s own school, and to no address', async ({ page, factory }) => {
  // Runs before the page's own scripts, so the app finds the shell when it starts. The stub
  // answers each message under its own id, with null as the result.
  await page.addInitScript(() => {
    window.hostShell = {
      postMessage(message) {
        const { id, method, arguments: args } = JSON.parse(message);
        // The title carries the arguments out of the browser, to be polled below.
        if (method === 'open') document.title = JSON.stringify(args);
        this.onmessage?.({ data: JSON.stringify({ id, result: null }) });
      },
    };
  });
  await page.goto('/');
  await tab(page, '发现').click();
  await button(page, 'CloudSchool').click();
  const [key] = factory.logins.keys();
  await expect
    .poll(async () => JSON.parse(await page.title()))
    .toEqual({ pageName: 'CloudSchool', params: { key, language: 'ch', ip: `${factory.url}/plant-a/` } });
});

// The number is how many buttons are expected, and as 1 or 0 it also picks the verb in the test's
// name.
for (const [sort, shown] of [
  ['material_trade', 1],
  ['material_trade,1', 0],
] as const) {
  test(`${shown ? 'offers' : 'hides'} the raw materials for "${sort}"`, async ({ page, factory }) => {
    factory.answer('GET/getDiscoveryAppSort', { data: { discoveryAppIdSort: sort } });
    await page.goto('/');
    await tab(page, '发现').click();
    await expect(button(page, /使用教程/)).toBeVisible();
    // A count of 0 would hold at once on a page still being filled, so another entry and a quiet
    // network come first.
    await page.waitForLoadState('networkidle');
    await expect(button(page, /原料交易/)).toHaveCount(shown);
  });
}

test('offers the raw materials, too, when that could not be asked at first', async ({ page, factory }) => {
  // Only the first request fails; coming back to the tab has to ask again for the button to
  // appear.
  factory.answer('GET/getDiscoveryAppSort', { status: 500 }, { times: 1 });
  await page.goto('/');
  await tab(page, '发现').click();
  // Leaving the tab before the request has arrived would not test a failed first attempt.
  await expect.poll(() => factory.received('GET/getDiscoveryAppSort')).toHaveLength(1);
  await tab(page, '首页').click();
  await tab(page, '发现').click();
  await expect(button(page, /原料交易/)).toBeVisible();
});

for (const [place, name, key] of [
  [/版本号/, 'the version turn the test mode on', 'testMode'],
  ['关于我们', 'the title turn the notices of requests on', 'sp_key_of_api_notice_debug_enable'],
] as const) {
  test(`six quick taps on ${name}`, async ({ page }) => {
    // The clock is replaced before the page loads, so that the page measures its pauses by it.
    await page.clock.install();
    await page.goto('/#/AboutUsPage');
    await expect(title(page, '关于我们')).toBeVisible();
    const tap = async (pause: number) => {
      await button(page, place).click();
      await page.clock.fastForward(pause);
    };
    // From here time moves only by the pauses given to `tap`, however slow the browser is.
    await page.clock.pauseAt(Date.now() + 60_000);
    const isOn = () => page.evaluate((stored) => localStorage.getItem(stored), key);
    // The 400 ms come after the fifth tap, so the sixth begins a new series. After these ten taps
    // only five belong together, and the one below is the sixth in a row.
    for (const pause of [300, 300, 300, 300, 400, 300, 300, 300, 300, 300]) await tap(pause);
    expect(await isOn(), 'one pause was too long').toBeNull();
    await tap(300);
    await expect.poll(isOn).toBe('true');
    await page.clock.resume(); // else the browser does so in the next test
  });
}

test('shows what the server said last when it does not answer', async ({ page, factory }) => {
  factory.answer('GET/getAppSynopsis', { data: { content: '车间在手中' } }, { times: 1 });
  await page.goto('/#/AboutUsPage');
  await expect(page.getByText('车间在手中')).toBeVisible();
  // The server now fails each time, so the text after the reload can only be what the page has
  // kept.
  factory.answer('GET/getAppSynopsis', { status: 500 });
  await page.reload();
  await expect(page.getByText('车间在手中')).toBeVisible();
});

test('the new password takes the place of the old one', async ({ page, factory }) => {
  await page.goto('/#/ChangePasswordPage');
  const fill = (name: string, text: string) => field(page, name).fill(text);
  const save = () => button(page, '保存').click();
  await save();
  await said(page, '请输入旧密码');
  // Old password, new one, its repetition and the message. The space in "abc 1234" is refused
  // before the missing repetition is noticed, and a wrong old password is found out last, by the
  // server.
  for (const [old, next, again, answer] of [
    ['wrong', 'abc 1234', '', '密码为6~16位字母数字组合'],
    ['wrong', 'abcd1234', 'abcd123', '两次新密码输入不一致'],
    ['wrong', 'abcd1234', 'abcd1234', '旧密码错误'],
  ] as const) {
    await fill('输入旧密码', old);
    await fill('输入新密码', next);
    await fill('再次输入新密码', again);
    await save();
    await said(page, answer);
  }
  // The other two fields still hold "abcd1234" from the last round.
  await fill('输入旧密码', '123456');
  await save();
  await expect(dialog(page)).toContainText('密码修改成功');
  // One request with the wrong old password and one with the right one: the empty form and the
  // first two rounds were stopped in the page.
  expect(factory.received('POST/onlyModifyPassword')).toHaveLength(2);
  await dialog(page).getByRole('button').click();
  await expect(title(page, '修改密码')).toBeHidden();
});

test.describe('an agreement', () => {
  // Each path gives a page that shows the path and links to the same path with an x behind it: /a
  // leads to /ax, and that to /axx. The heading thus tells how far the reader has gone.
  const document = createServer((request, response) => {
    response.setHeader('content-type', 'text/html');
    response.end(`<h1>${request.url}</h1><a href="${request.url}x">on</a>`);
  });
  // Port 0 lets the system choose a free one, which `open` reads once the server listens.
  test.beforeAll(() => new Promise<void>((done) => document.listen(0, done)));
  test.afterAll(() => document.close());

  /** As the settings do. */
  async function open(page: Page) {
    const { port } = document.address() as AddressInfo;
    await page.route('**/dv_nimbra2_static_web/**', (route) =>
      route.fulfill({ status: 302, headers: { location: `http://127.0.0.1:${port}/a` } }),
    );
    await page.goto('/');
    await tab(page, '我的').click();
    await button(page, '设置').last().click();
    await button(page, '服务协议').click();
    await expect(read(page)).toHaveText('/a');
  }
  const read = (page: Page) => page.frameLocator('iframe').getByRole('heading');
  const follow = (page: Page) => page.frameLocator('iframe').getByRole('link').click();

  test('leads back through what was read', async ({ page }) => {
    await open(page);
    await follow(page);
    await expect(read(page)).toHaveText('/ax');
    // The first tap goes back inside the frame, the second leaves the agreement.
    await button(page, '返回').last().click();
    await expect(read(page)).toHaveText('/a');
    await button(page, '返回').last().click();
    await expect(title(page, '设置')).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
  });

  test('closes at once, however much was read, and the back key still works', async ({ page }) => {
    // A page of the same origin, where the history can be filled before the app itself starts.
    await page.goto('/settings.json');
    await page.evaluate(() => {
      for (let i = 0; i < 50; i++) history.pushState(null, ''); // a tab long in use: its history no longer grows
    });
    await open(page);
    await follow(page);
    await expect(read(page)).toHaveText('/ax');
    await follow(page);
    await expect(read(page)).toHaveText('/axx');
    // The browser's own Back, too, takes one step inside the frame.
    await page.evaluate(() => history.back());
    await expect(read(page)).toHaveText('/ax');
    await button(page, '关闭').click();
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(title(page, '设置')).toBeVisible();
    // Had closing left entries of the frame behind, this step would land on one of them instead of
    // leaving the settings.
    await page.goBack();
    await expect(title(page, '设置')).toBeHidden();
    await expect(tab(page, '我的')).toBeVisible();
  });
});

test('tells the support everything but the whole login', async ({ page, factory }) => {
  await page.goto('/#/DebugInfoPage');
  const facts = page.getByRole('main');
  await expect(facts).toContainText('登录账号：13800138000');
  await expect(facts).toContainText('推送设备Id：null');
  const [key] = factory.logins.keys();
  // Even the first eight characters must not show, so a shortened login has to be shorter than
  // that.
  await expect(facts).not.toContainText(key!.slice(0, 8));
});

test('the guide leads into the app, and not back', async ({ page }) => {
  await page.goto('/#/UserGuidePage');
  await button(page, 'Lumetra').waitFor();
  // A click at this height leaves the guide where it is; the lower one leads on.
  await page.mouse.click(207, 300);
  await expect(button(page, 'Lumetra')).toBeVisible();
  await page.mouse.click(207, 700);
  await expect(tab(page, '首页')).toBeVisible();
  await expect(button(page, 'Lumetra')).toHaveCount(0);
});
