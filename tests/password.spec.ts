/*
 * Goes through the page for a forgotten password, starting from the sign-in page: asking for a
 * code by SMS, setting the new password and signing in with it. The factory keeps the code it
 * sent, from where the test reads it, and records the requests, so that the tests can count them.
 * One test stops the browser's clock to follow the countdown between two messages second by
 * second.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './test';

// These tests begin at the sign-in page, so nobody may be signed in beforehand.
test.use({ login: null });

const phone = '13800138001'; // of one factory with one plant type: no questions at the sign-in
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function forgetPassword(page: Page) {
  await page.goto('/');
  await field(page, '手机号').fill(phone);
  await button(page, '忘记密码').click();
  await expect(page.getByRole('heading', { name: '忘记密码' })).toBeVisible();
  // Both pages have a field of this name. If the lower one could still be found, filling it by
  // name would match two fields and fail.
  await expect(field(page, '手机号'), 'the sign-in page is covered').toHaveCount(1);
}

test('a password that was changed with a code from an SMS opens the app', async ({ page, factory }) => {
  await forgetPassword(page);
  await button(page, '获取验证码').click();
  await expect(page.getByText('验证码已发送')).toBeVisible();
  // The parameter named code carries the country prefix, not the code from the SMS. Comparing with
  // a list of one also proves that one request went out.
  expect(factory.received('GET/getVerificationCode')).toMatchObject([{ query: { phone, code: '+86' } }]);

  await field(page, '新密码').fill('machine7');
  await field(page, '验证码').fill('1');
  await button(page, '保存').click();
  await expect(page.getByText('验证码错误')).toBeVisible();
  await field(page, '验证码').fill(factory.smsCodes.get(phone)!);
  await button(page, '保存').click();
  await expect(page.getByText('密码修改成功')).toBeVisible();
  await page.mouse.click(5, 5); // beside the dialog

  await expect(page.getByRole('heading', { name: '忘记密码' })).toBeHidden();
  await expect(field(page, '手机号')).toHaveValue(phone);
  await field(page, '密码').fill('machine7');
  await button(page, '登录').first().click();
  await expect(page.getByText('登录成功')).toBeVisible();
});

test('a second SMS goes out after half a minute, and at once when the first did not', async ({ page, factory }) => {
  factory.answer('GET/getVerificationCode', { code: '0', msg: '发送失败' }, { times: 1 });
  await page.clock.install();
  await forgetPassword(page);
  // From here the page's time stands still and moves by the steps below, so the seconds on the
  // button are exact. The moment has to lie ahead of the page's clock.
  await page.clock.pauseAt(Date.now() + 60_000);
  const sent = () => factory.received('GET/getVerificationCode').length;
  await button(page, '获取验证码').click();
  await expect(page.getByText('发送失败')).toBeVisible();
  await button(page, '获取验证码').click();
  await expect(button(page, '重新发送(30s)')).toBeDisabled();
  await page.clock.runFor(1000);
  await expect(button(page, '重新发送(29s)')).toBeDisabled();
  // A fast-forward fires a due timer at most once, unlike runFor. From 29 the button must still
  // arrive at 1, so the countdown has to go by the time and not by its ticks.
  await page.clock.fastForward(28_000); // the phone showed the message, and the app rested
  await expect(button(page, '重新发送(1s)')).toBeDisabled();
  await page.clock.runFor(1000);
  // Two so far: the refused request and the one repeated at once.
  expect(sent()).toBe(2);
  await page.getByRole('button', { name: '重新发送', exact: true }).click();
  await expect.poll(sent).toBe(3);
  await page.clock.resume(); // else the browser does so in the next test
});

test('says what is missing, and asks nothing before all is there', async ({ page, factory }) => {
  await forgetPassword(page);
  // A blank counts as no number at all.
  await field(page, '手机号').fill(' ');
  await button(page, '获取验证码').click();
  const hint = page.getByRole('status');
  await expect(hint).toHaveText('请输入手机号');
  // The entries build on each other: every round fills in one thing, and the hint names the next
  // that is missing or wrong. Eight letters without a digit are refused, abcdef12 passes.
  for (const [name, text, seen] of [
    ['手机号', phone, '请输入新密码'],
    ['新密码', 'abcdefgh', '密码为6~16位字母数字组合'],
    ['新密码', 'abcdef12', '请输入验证码'],
  ] as const) {
    await field(page, name).fill(text);
    await button(page, '保存').click();
    await expect(hint).toHaveText(seen);
  }
  expect(factory.received('GET/getVerificationCode')).toEqual([]);
  expect(factory.received('POST/updatePassword')).toEqual([]);
});
