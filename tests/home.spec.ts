/*
 * Tests the start page and the ways out of it when the network is slow, loses an answer or
 * delivers it too late. Most cases follow one pattern: a route holds a request at a gate, the user
 * taps or goes back meanwhile, then the gate opens and the page must not be changed by what
 * arrives. The factory's list of received requests shows what really reached the server. Where
 * nothing visible should happen, a fixed pause gives a wrong reaction time to appear.
 */
import { gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, tab } from './locators';
import { expect, test } from './test';

test('tabs go on in another language, and ask no more than before', async ({ page, factory }) => {
  const asked = () => factory.received('GET/getPersonDetail');
  await page.goto('/');
  await tab(page, '工作台').tap();
  await expect(button(page, '编辑').first()).toBeVisible();
  await tab(page, '我的').tap();
  await button(page, '语言').tap();
  await dialog(page).getByText('English').tap();
  await expect(button(page, 'Settings')).toBeVisible();
  // The reading in the new language must have begun before the requests are counted, or it would
  // be taken for the one that coming back from the settings causes.
  await expect.poll(() => asked().at(-1)!.query.language).toBe('en');
  const before = asked().length;
  await button(page, 'Settings').tap();
  await expect(page.getByText('Log out')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Settings')).toBeVisible();
  await expect.poll(() => asked().length).toBe(before + 1);

  await tab(page, 'Workbench').tap();
  await button(page, 'Edit').first().tap();
  await expect(button(page, 'Done')).toBeVisible();
});

test('starts by itself once the network lets the whole app through', async ({ page }) => {
  // Only the first request for the script fails. The test neither reloads nor taps, so the page
  // has to try again unaided.
  await page.route('**/assets/start-*.js', (route) => route.abort(), { times: 1 });
  await page.goto('/');
  await expect(page.getByRole('listitem').first()).toBeVisible();
});

test('an expired login leaves the sign-in page free, whatever the old page still waits for', async ({ page, factory }) => {
  factory.answer('GET/listGroups', { delay: 5000 });
  factory.answer('v1/GET/serverAddress', { code: '2', msg: '登录已过期' }, { times: 1 });
  await page.goto('/');
  await expect(page.getByLabel('请输入密码')).toBeVisible();
  // The limit is far shorter than the 5000 ms of the slow answer, so the notice has to go without
  // waiting for it.
  await expect(page.getByText('请稍后')).toBeHidden({ timeout: 1000 });
});

test('a second tap waits while a slow network brings what the first one opens', async ({ page }) => {
  const slow = gate();
  await page.route('**/assets/switchFactory-*.js', (route) => slow.opened.then(() => route.continue()));
  await page.goto('/');
  const title = button(page, '苏州一厂');
  await title.tap();
  // force skips the checks for a free target, so this tap is made even if something lies over the
  // button.
  await title.tap({ force: true });
  slow.open();
  await expect(page.getByRole('menu').getByText('昆山二厂')).toBeVisible();
  // One menu is there already. The pause gives a second one time to open before they are counted.
  await page.waitForTimeout(1000);
  await expect(page.getByRole('menu')).toHaveCount(1);
});

test('Back gives up the wait for another factory, and the app stays', async ({ page, factory }) => {
  const giveUp = async () => {
    await expect(page.getByText('请稍后')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('请稍后')).toBeHidden();
  };
  await page.goto('/');
  await expect(page.getByRole('listitem').first()).toBeVisible();
  const answer = await holdAnswers(page, 'GET/serverAddress');
  const title = button(page, '苏州一厂');
  await title.tap();
  await giveUp();
  // The gate stays open from here on, so the next tap on the title gets its address at once.
  answer();
  factory.answer('POST/setCurrentConnectFac', { never: true }, { times: 1 });
  const another = page.getByRole('menu').getByText('昆山二厂');
  await title.tap();
  await another.tap();
  // Back must come after the request has reached the factory; otherwise the single answer that
  // never comes would still be waiting for the second attempt.
  await expect.poll(() => factory.received('POST/setCurrentConnectFac').length).toBe(1);
  await giveUp();
  await title.tap();
  await another.tap();
  await expect(button(page, '昆山二厂')).toBeVisible();
});

test('phone and server are in the same factory, whatever became of a change, and so is the count of messages', async ({
  page,
  factory,
}) => {
  const unread = (unReadQty: number) => factory.answer('getQtyUnreadMsg', { data: { unReadQty } });
  unread(7);
  await page.goto('/');
  await expect(button(page, '消息中心 7')).toBeVisible();
  const change = async () => {
    await button(page, '苏州一厂').tap();
    await page.getByRole('menu').getByText('昆山二厂').tap();
  };
  await loseAnswer(page, 'POST/setCurrentConnectFac');
  await change();
  await expect(page.getByText('工厂切换失败')).toBeVisible();
  const connected = () => factory.received('POST/setCurrentConnectFac').map(({ path }) => path.split('/')[1]);
  // The server did change to plant-b, but the phone never heard of it and stays with the old
  // factory. So it has to send the server back to plant-a.
  await expect.poll(connected).toEqual(['plant-b', 'plant-a']);

  // A number other than 7 shows that the messages were counted anew. The second change also starts
  // from 苏州一厂, which proves that the phone had stayed there.
  unread(3);
  await change();
  await expect(button(page, '消息中心 3')).toBeVisible();
});

test('what the old factory answers late does not count for the new one', async ({ page }) => {
  const slow = gate();
  // Holds the first request only, that of the old factory; the one for the new factory passes and
  // is answered earlier.
  await page.route('**/getCompanySystemTypes*', (route) => slow.opened.then(() => route.continue()), { times: 1 });
  // Set up before the page opens, since a request made earlier than this call would be missed.
  const asked = page.waitForRequest('**/getCompanySystemTypes*');
  await page.goto('/');
  const late = (await asked).response();
  await button(page, '苏州一厂').tap();
  await page.getByRole('menu').getByText('昆山二厂').tap();
  await expect(button(page, '昆山二厂')).toBeVisible();
  slow.open();
  await late;
  // Gives the page time to deal with the late answer, which must not replace what was stored for
  // the new factory.
  await page.waitForTimeout(200);
  expect(await page.evaluate(() => localStorage.getItem('allSystemTypes'))).toBe('IMM');
});

test('a page that comes after the user has given it up opens no more', async ({ page }) => {
  const slow = gate();
  await page.route('**/assets/MsgListPage-*.js', (route) => slow.opened.then(() => route.continue()));
  await page.goto('/');
  await button(page, /消息中心/).tap();
  // Waiting starts before the tap that loads the page's script. Its response is then awaited after
  // Back, so the script surely arrives too late.
  const asked = page.waitForRequest('**/assets/MsgListPage-*.js');
  await page.getByText('设备告警').tap();
  const late = (await asked).response();
  await page.goBack();
  slow.open();
  await late;
  await page.waitForTimeout(500);
  await expect(page.getByText('设备告警')).toBeVisible();
});

test('a menu can be left with a key, which then acts where it did before', async ({ page }) => {
  await page.goto('/');
  const title = button(page, '苏州一厂');
  const entry = page.getByRole('menu').getByText('昆山二厂');
  await title.focus();
  await page.keyboard.press('Enter');
  await expect(entry).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(entry).toBeHidden();
  // Focus has to return to the button that opened the menu, so that the next key acts there.
  await expect(title).toBeFocused();
});

test('an announcement is closed once, however often one taps on a slow network', async ({ page, factory }) => {
  factory.store.announcement = '明天停电';
  const slow = gate();
  await page.route('**/readAnnouncementInfo*', (route) => slow.opened.then(() => route.continue()));
  await page.goto('/');
  const close = button(page, '我知道了');
  await close.tap();
  await close.tap();
  slow.open();
  await expect(close).toBeHidden();
  // A second request would have been held at the same gate and let through with the first, so it
  // would count here.
  expect(factory.received('readAnnouncementInfo')).toHaveLength(1);
});
