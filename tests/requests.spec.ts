/*
 * Checks what the app sends with its requests, and what the user sees while one runs, fails or is
 * listed for testers. Slow or refusing replies are set up through `factory` before the page is
 * opened; afterwards the screen and the requests recorded by `factory.received` are compared with
 * what is expected.
 */
import { holdAnswers } from './gate';
import { expect, test } from './test';

// How requests behave on every screen, seen on the message pages.

test('tells the server who asks, and in which setting', async ({ page, factory }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '消息中心' }).click();
  await expect.poll(() => factory.received('GET/getPushMsgGroup').length).toBe(1);
  const login = await page.evaluate(() => localStorage.getItem('key'));
  // `toEqual` compares the whole query, so an additional parameter fails the test as well as a
  // missing one.
  expect(factory.received('GET/getPushMsgGroup')[0]!.query).toEqual({
    key: login,
    language: 'ch',
    type: 'Android',
    systemType: 'IMM',
  });
});

test('blocks touches while a slow request runs, and forgets it with its page', async ({ page, factory }) => {
  factory.answer('GET/getPushMsgDetail', { code: '0', msg: 'too late' });
  const answer = await holdAnswers(page, 'GET/getPushMsgDetail');
  await page.goto('/#/MsgDetailPage?msgId=1');
  const mask = page.getByRole('status').filter({ hasText: '请稍后' });
  await expect(mask).toBeVisible();
  await page.goBack();
  await expect(mask).toBeHidden();
  // Released only after the page has been left, so the refusal arrives when no screen waits for it
  // any more.
  answer();
  // `toBeHidden` passes at once when nothing is there, so a late message first gets half a second
  // to show up.
  await page.waitForTimeout(500);
  await expect(page.getByText('too late')).toBeHidden();
});

test('shows testers every request, but no secret', async ({ page, factory }) => {
  await page.addInitScript(() => localStorage.setItem('sp_key_of_api_notice_debug_enable', 'true'));
  await page.goto('/#/MsgCenterPage'); // which asks so little that the notice is not pushed away
  await expect(page.getByText('getPushMsgGroup').first()).toBeVisible();
  const login = await page.evaluate(() => localStorage.getItem('key'));
  expect(await page.locator('body').textContent()).not.toContain(login);
  expect(factory.received('GET/getPushMsgGroup').length).toBeGreaterThan(0);
});

test('says something also when the server fails without a word', async ({ page, factory }) => {
  factory.answer('GET/getPushMsgGroup', { code: '0', msg: '' });
  await page.goto('/#/MsgCenterPage');
  await expect(page.getByText('服务器请求异常')).toBeVisible();
});
