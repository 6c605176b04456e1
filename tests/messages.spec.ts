/*
 * Follows messages from the bell on the home page through their kinds and lists to a single
 * message, and checks reading, deleting and loading further pages. Tests look at the page on top
 * through `row` and go back with `leave`. What the app sent is read from the requests that
 * `factory` has recorded, while single failing answers show that a selection or a page survives an
 * error.
 */
import type { Page } from '@playwright/test';
import { accounts } from '../factory/accounts';
import { button, dialog, title } from './locators';
import { scrollUntil } from './scrollUntil';
import { fromMenu } from './steps';
import { expect, test } from './test';

const bell = (page: Page) => button(page, /消息中心/);
/** The first one of the page on top. */
const row = (page: Page, text: string) => page.getByRole('main').last().getByRole('listitem').filter({ hasText: text }).first();

/**
 * Waits until the page is gone, so that the next Back or tap meets the page below and not one that
 * is still closing.
 */
async function leave(page: Page, name: string) {
  await page.goBack();
  await expect(title(page, name)).toBeHidden();
}

test('counts on the bell what nobody has read', async ({ page, factory }) => {
  await page.goto('/');
  await expect(bell(page)).toHaveText('7');
  await bell(page).click();
  await row(page, '设备告警').click();
  await expect(title(page, '设备告警')).toBeVisible();
  await row(page, '报警停机').click();
  await expect(title(page, '消息详情')).toBeVisible();
  await expect(page.getByRole('article')).toContainText('故障停机');
  await leave(page, '消息详情');
  await leave(page, '设备告警');
  await leave(page, '消息中心');
  // One message was opened, so 7 has become 6.
  await expect(bell(page)).toHaveText('6');

  await bell(page).click();
  await expect(row(page, '设备告警')).toBeVisible();
  const readAnew = page.waitForResponse('**/getPushMsgGroup*'); // Back waits for it
  await fromMenu(page, '全部置为已读');
  await readAnew;
  expect(factory.received('POST/setMsgToReadOfType').map(({ form }) => form.msgTypeId)).toEqual(['11,12,13,14']);
  await leave(page, '消息中心');
  await expect(bell(page)).toHaveText('');

  // Signs in a second account at the factory and writes its login over the stored one. The reload
  // then starts the app as that colleague.
  const colleague = factory.signIn({ phone: accounts[2]!.phone });
  await page.evaluate((login) => Object.entries(login).forEach((entry) => localStorage.setItem(...entry)), colleague);
  await page.reload();
  await expect(bell(page)).toHaveText('7'); // he has read none of them
});

test('deletes the chosen kinds of messages once that is confirmed', async ({ page, factory }) => {
  await page.goto('/');
  await bell(page).click();
  await row(page, '任务提醒').waitFor();
  await fromMenu(page, '多选');
  await row(page, '任务提醒').click();
  await row(page, '系统通知').click();
  await button(page, '删除').click();
  await dialog(page).getByRole('button', { name: '取消' }).click();
  await expect(row(page, '任务提醒').getByAltText('✓')).toBeVisible();
  // The first confirmed deletion is refused. The choice must survive that, so the second attempt
  // sends the same kinds, and `12,16` is recorded twice.
  factory.answer('POST/deleteMsgWithCategary', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '删除').click();
  await dialog(page).getByRole('button', { name: '确认' }).click();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await expect(row(page, '任务提醒').getByAltText('✓')).toBeVisible();
  await button(page, '删除').click();
  await dialog(page).getByRole('button', { name: '确认' }).click();
  await expect(row(page, '任务提醒')).toBeHidden();
  await expect(row(page, '系统通知')).toBeHidden();
  await expect(row(page, '设备告警')).toBeVisible();
  await expect(button(page, '删除')).toBeHidden();
  expect(factory.received('POST/deleteMsgWithCategary').map(({ form }) => form.msgTypeIds)).toEqual(['12,16', '12,16']);
});

test('marks only those of the chosen messages that are unread', async ({ page, factory }) => {
  const sent = () => factory.received('POST/setAMessageToRead').map(({ form }) => form.msgId);
  await page.goto('/#/MsgListPage?msgTypeId=13&title=品质异常');
  await expect(title(page, '品质异常')).toBeVisible();
  const messages = page.getByRole('main').last().getByRole('listitem');
  // The recorded requests add up over both rounds. Choosing the second message sends nothing;
  // choosing the first two sends one id. A request sent wrongly in the first round would therefore
  // still show in the second.
  for (const [chosen, expected] of [
    [[1], []],
    [[0, 1], [expect.stringMatching(/^5213\d+$/)]], // only the latest is unread
  ] as const) {
    await messages.first().waitFor();
    await fromMenu(page, '多选');
    for (const place of chosen) await messages.nth(place).click();
    await button(page, '置为已读').click();
    await expect(button(page, '置为已读')).toBeHidden();
    await expect.poll(sent).toEqual(expected);
  }
});

test('asks again for a page that failed', async ({ page, factory }) => {
  const pages = () => factory.received('GET/getPushMsgUnderGroup').map(({ query }) => query.pageIndex);
  await page.goto('/#/MsgListPage?msgTypeId=11&title=设备告警');
  await page.getByText('上拉开始加载').waitFor({ state: 'attached' });
  // Set only after the first page has loaded, so the failure hits page 2.
  factory.answer('GET/getPushMsgUnderGroup', { status: 500 }, { times: 1 });
  await page.mouse.move(200, 400);
  // Page 2 has to be requested twice, not skipped in favour of page 3. Scrolling may load more
  // after that, so only the first three requests are compared.
  await scrollUntil(page, () => expect(pages().slice(0, 3)).toEqual(['1', '2', '2']));
});
