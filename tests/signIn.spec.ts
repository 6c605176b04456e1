/*
 * Goes through signing in, from the form over the choice of factory and plant type to the list of
 * machines, whose first row is the sign of success. The phone number decides what the simulated
 * server offers: a choice, just one factory, many, or none. Failures are set up for a single
 * request, so the same test can go on to show that the next try succeeds.
 */
import type { Page } from '@playwright/test';
import { holdAnswers } from './gate';
import { button, dialog, rows } from './locators';
import { expect, test } from './test';

// Starts these tests signed out, as they have to get in by themselves.
test.use({ login: null });

/**
 * Only fills in the form and taps; it doesn't wait for a result, so callers can check errors,
 * dialogs or hanging requests themselves.
 */
async function signIn(page: Page, phone: string, password = '123456') {
  await page.getByLabel('请输入手机号').fill(phone);
  await page.getByLabel('请输入密码').fill(password);
  await button(page, '登录').tap();
}

test('asks for the factory and the plant type, and shows the machines there', async ({ page, factory }) => {
  await page.goto('/');
  // The spaces around the number must not keep the user out.
  await signIn(page, ' 13800138000 ');
  await dialog(page).getByText('苏州一厂').tap();
  await dialog(page).getByText('机加工').tap();
  await expect(button(page, '苏州一厂')).toBeVisible();
  await expect(rows(page).first()).toContainText(factory.store.plants.CNC.machines[0]!.name);

  // The login and the choices must have been kept, since nothing is entered after the reload.
  await page.reload();
  await expect(rows(page).first()).toBeVisible();
});

test('asks nothing when there is no choice', async ({ page }) => {
  await page.goto('/');
  await signIn(page, '13800138001');
  await expect(rows(page).first()).toBeVisible();
});

test('a phone whose store is full lets the user in, until the app closes', async ({ page }) => {
  await page.addInitScript(() => {
    // Replaced on the prototype, so that writing to `localStorage` and to `sessionStorage` fails
    // alike. It has to happen before the app's own scripts run.
    Storage.prototype.setItem = function () {
      throw new DOMException('It is full', 'QuotaExceededError');
    };
  });
  await page.goto('/');
  await signIn(page, '13800138001');
  // Opening a machine shows that the login also works for later pages although it couldn't be
  // stored.
  await rows(page).first().tap();
  await expect(page.getByRole('heading', { name: '生产信息' })).toBeVisible();
  await expect(page.getByText('服务器请求异常')).toBeHidden();
});

test('signs in once, however often the form is sent', async ({ page, factory }) => {
  // Keeps the first sign-in waiting at this request, so that the second form is sent while it is
  // still under way.
  const answer = await holdAnswers(page, 'GET/serverAddress');
  await page.goto('/');
  await page.getByLabel('请输入手机号').fill('13800138001');
  await page.getByLabel('请输入密码').fill('123456');
  // Sends the form without the button, so the guard against a second sign-in can't rest on the
  // button alone. Unlike `submit()`, `requestSubmit()` fires the submit event that the page
  // listens to.
  const send = () => page.locator('form').evaluate((form: HTMLFormElement) => form.requestSubmit());
  await send();
  // Leaves a gap between the two, so that a guard which merely swallows quick double taps would
  // not be enough.
  await page.waitForTimeout(600);
  await send();
  answer();
  await expect(rows(page).first()).toBeVisible();
  expect(factory.received('POST/Login')).toHaveLength(1);
});

test('finds one of many factories', async ({ page }) => {
  await page.goto('/');
  await signIn(page, '13800138002');
  // The space at the end must not spoil the search.
  await dialog(page).getByLabel('搜索').fill('青岛 ');
  await expect(page.getByText('宁波工厂')).toBeHidden();
  await page.getByText('青岛工厂').tap();
  await dialog(page).getByText('注塑').tap();
  await expect(rows(page).first()).toBeVisible();
});

test('sends nothing without a phone number and a password', async ({ page, factory }) => {
  await page.goto('/');
  await signIn(page, '', '');
  await expect(page.getByRole('status')).toHaveText('请输入手机号');
  // A password of nothing but spaces counts as missing. The last check shows that neither try got
  // as far as the first request.
  await signIn(page, '13800138001', ' ');
  await expect(page.getByRole('status')).toHaveText('请输入密码');
  expect(factory.received('GET/serverAddress')).toEqual([]);
});

// Each row names the case, the request that goes wrong, its faulty reply and the message expected.
// The first row needs no fault, as it signs in with a wrong password.
for (const [what, path, fault, seen] of [
  ['a wrong password', '', {}, '密码错误'],
  ['a server that is down', 'GET/serverAddress', { status: 500 }, '服务器请求异常'],
  ['a reply that is no JSON', 'GET/getCompanySystemTypes', { text: '<html>' }, '服务器请求异常'],
  ['a missing one-time code', 'GET/RandomCode', { data: [] }, '登录失败'],
  ['a login without a token', 'POST/Login', { data: [{ phone: '13800138001' }] }, '登录失败'],
  ['a factory that refuses', 'POST/setCurrentConnectFac', { code: '0', msg: '您不属于该工厂' }, '您不属于该工厂'],
] as const) {
  test(`says so after ${what}, and lets the user try again`, async ({ page, factory }) => {
    // Limited to one reply, so that the second sign-in gets through on the same page.
    if (path) factory.answer(path, fault, { times: 1 });
    await page.goto('/');
    await signIn(page, '13800138001', path ? undefined : 'wrong');
    await expect(page.getByRole('status').filter({ hasText: seen })).toBeVisible();
    await signIn(page, '13800138001');
    await expect(rows(page).first()).toBeVisible();
  });
}

test('Back gives up a sign-in that takes too long, at whichever step', async ({ page, factory }) => {
  await page.goto('/');
  // The steps are in the order in which they are requested. Each round stops at its own step, so a
  // later path has not been received before its turn, and a count above zero proves that this step
  // was reached.
  for (const path of ['GET/serverAddress', 'POST/Login', 'POST/setCurrentConnectFac']) {
    factory.answer(path, { never: true }, { times: 1 });
    await signIn(page, '13800138001');
    await expect.poll(() => factory.received(path).length).toBeGreaterThan(0);
    await page.goBack();
    await expect(page.getByText('请稍后')).toBeHidden();
  }
  await signIn(page, '13800138001');
  await expect(rows(page).first()).toBeVisible();
});

test('says that the user belongs to no factory', async ({ page }) => {
  await page.goto('/');
  await signIn(page, '13800138003');
  await expect(page.getByText('暂无可选工厂')).toBeVisible();
});

test('comes back to the sign-in page after a reload in the middle', async ({ page, factory }) => {
  factory.answer('POST/setCurrentConnectFac', { never: true }, { times: 1 });
  await page.goto('/');
  await signIn(page, '13800138001');
  // Reloads only once the request has arrived, so that the sign-in is really cut off in the
  // middle.
  await expect.poll(() => factory.received('POST/setCurrentConnectFac').length).toBe(1);
  await page.reload();
  // The number is remembered, but the user is not half signed in.
  await expect(page.getByLabel('请输入手机号')).toHaveValue('13800138001');
  await signIn(page, '13800138001');
  await expect(rows(page).first()).toBeVisible();
});

test('signs in with the phone’s WeChat account', async ({ page }) => {
  await page.addInitScript(() => {
    window.hostShell = {
      postMessage(message) {
        const { id, method } = JSON.parse(message);
        // Only the request for the account gets a code; other calls to the shell are answered with
        // `null`. The `id` is sent back so that the app can match the reply to its call.
        const result = method === 'wxAuth' ? { code: '0', authCode: 'wechat-1' } : null;
        this.onmessage?.({ data: JSON.stringify({ id, result }) });
      },
    };
  });
  await page.goto('/');
  await button(page, '微信登录').tap();
  await page.getByText('昆山二厂').tap();
  await expect(rows(page).first()).toBeVisible();
});

test('six quick taps on the welcome open the choice of servers', async ({ page }) => {
  // The clock must be replaced before the page loads, or the app would take its times from the
  // real one.
  await page.clock.install();
  await page.goto('/');
  const welcome = page.getByText('Welcome！');
  await expect(welcome).toBeVisible();
  // Jumps ahead and stops there, so no time passes for the page between the taps. The target has
  // to lie in the future, because this clock can't be turned back.
  await page.clock.pauseAt(Date.now() + 60_000); // however long the taps take
  // Five taps must not be enough; the sixth below makes the difference.
  for (let i = 0; i < 5; i++) await welcome.tap();
  await expect(page.getByText('切换服务器')).toBeHidden();
  await welcome.tap();
  // Lets time run again, so that whatever waits for timers in the following dialog can go on.
  await page.clock.resume();
  await page.getByText('切换服务器：正式环境').tap();
  await dialog(page).getByText('测试环境').tap();
  await expect(page.getByText('切换服务器：测试环境')).toBeVisible();
});
