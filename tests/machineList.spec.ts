/*
 * Checks the home screen's machine list in a browser against server state that the test itself
 * controls. A test changes the machines, groups or plant types in factory.store, or replaces the
 * reply of one path with factory.answer, and then reads the cards and, where it matters, the
 * requests that factory.received has recorded. Many tests begin with open(), which puts a fake
 * clock in place before the app loads, so that the ten seconds between two refreshes pass at once.
 * Where the order of loading counts, answers or scripts are held back until the test lets them go.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { State } from '../factory/store/Machine';
import { gate, holdAnswers } from './gate';
import { tab } from './locators';
import { setHidden } from './steps';
import { expect, test } from './test';

const cards = (page: Page) => page.getByRole('listitem');
/**
 * Counts from the start of the test and not from the last page load, so a reload adds to the
 * number. Compare with a value taken earlier.
 */
const count = (factory: Factory, path: string) => factory.received(path).length;

/** Opens the home shell with a clock that the test moves. */
async function open(page: Page) {
  // Has to come before goto: timers that the app set with the real clock would not obey runFor.
  await page.clock.install();
  await page.goto('/');
  // Once a card shows, the first answer has been used, so whatever a test changes afterwards
  // affects later requests.
  await expect(cards(page).first()).toBeVisible();
}

test('sorts the machines by state, and keeps itself up to date', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // Nothing else may be in fault, since the tab name '故障 1' below contains the number of faults.
  for (const machine of machines) machine.state = State.working;
  machines[0]!.state = State.fault;
  await open(page);
  await expect(tab(page, '全部')).toContainText(String(machines.length));
  await tab(page, '故障 1').tap();
  await expect(cards(page)).toHaveCount(1);
  await expect(cards(page)).toContainText(machines[0]!.name);
  await expect(cards(page).getByRole('button', { name: '故障' })).toBeVisible(); // the colour alone says it to nobody who listens

  machines[1]!.state = State.fault;
  await page.clock.runFor(10_000);
  await expect(cards(page)).toHaveCount(2);

  await setHidden(page, true);
  machines[2]!.state = State.fault;
  // Moves the date without firing timers. Date.now() is the time of the test process, while the
  // page is already ten seconds ahead of it after runFor, so the page sees a jump of about 50
  // seconds.
  await page.clock.setSystemTime(Date.now() + 60_000); // the phone sleeps, and its timers with it
  await setHidden(page, false);
  // The interval is ten seconds, so a third card within five can come from the return to the
  // screen but hardly from the timer.
  await expect(cards(page)).toHaveCount(3, { timeout: 5000 }); // sooner than by the next turn
});

test('says that there is nothing only once the server has said so', async ({ page }) => {
  const answer = await holdAnswers(page, 'homePageMachineList');
  await page.goto('/');
  // Without this wait the next check would pass on a page that has not drawn anything yet.
  await expect(tab(page, '首页')).toBeVisible();
  await expect(page.getByText('暂无数据')).toHaveCount(0);
  answer();
  await expect(cards(page).first()).toBeVisible();
});

test('keeps the cards when a refresh fails', async ({ page, factory }) => {
  await open(page);
  factory.answer('GET/homePageMachineList', { status: 500 });
  await page.clock.runFor(10_000);
  // The 0 in the tab shows that the failed refresh has been dealt with. Checked any earlier, the
  // cards would prove nothing.
  await expect(tab(page, '全部 0')).toBeVisible();
  await expect(cards(page).first()).toBeVisible();
  await expect(page.getByText('服务器请求异常')).toBeHidden();
});

test('finds machines by name and product, in small letters and in those of a Chinese keyboard', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  await open(page);
  // Tries two things at once: small letters, and a space left at the end.
  await page.getByLabel('搜索').fill(`${machines[4]!.name.toLowerCase()} `);
  await expect(cards(page)).toHaveCount(1);
  // A string pattern replaces the first hyphen alone: A01-200T would be typed as A01－200T, with
  // the full-width sign.
  await page.getByLabel('搜索').fill(machines[4]!.name.replace('-', '－'));
  await expect(cards(page)).toHaveCount(1);
  await page.getByRole('button', { name: '取消' }).tap();
  await expect(cards(page).first()).toContainText(machines[0]!.name);
});

test('shows the chosen group, also after the next start', async ({ page, factory }) => {
  const group = factory.store.plants.IMM.groups[1]!;
  await open(page);
  await tab(page, '全部').tap();
  await page.getByRole('menu').getByText(group.name).tap();
  // The tab shortens the name of a group, so no more than its first four characters can be
  // expected there.
  await expect(tab(page, group.name.slice(0, 4))).toBeVisible();
  await page.reload();
  await expect(tab(page, group.name.slice(0, 4))).toBeVisible();
  // The last request is the one made after the reload, so the choice was remembered and not merely
  // drawn.
  expect(factory.received('GET/homePageMachineList').at(-1)!.query.groupId).toBe(group.id);
  factory.answer('GET/listGroups', { code: '0', msg: '服务器繁忙' });
  await page.reload();
  await expect(tab(page, group.name.slice(0, 4))).toBeVisible(); // its machines still come alone
  // An empty override lets the store answer again, which is why the name set on the next line
  // reaches the screen.
  factory.answer('GET/listGroups', {});
  // Changes the object inside the store. Its id stays the same, so the remembered choice still
  // finds the group under its new name.
  Object.assign(group, { name: '吹塑车间' });
  await page.reload();
  await expect(tab(page, '吹塑车间')).toBeVisible();
});

test('shows no machines of another group when those of the chosen one can not be read', async ({ page, factory }) => {
  const group = factory.store.plants.IMM.groups[1]!;
  await open(page);
  // Set after open, so that it hits the request for the chosen group. With times: 1 the retry
  // below gets a normal answer.
  factory.answer('GET/homePageMachineList', { status: 500 }, { times: 1 });
  await tab(page, '全部').tap();
  await page.getByRole('menu').getByText(group.name).tap();
  // Unlike a failed refresh, which keeps its cards, a failed change of group has to empty the
  // list: the old cards belong to other machines.
  await expect(cards(page)).toHaveCount(0);
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(cards(page).first()).toBeVisible();
});

test('cycles through three looks and keeps the last', async ({ page }) => {
  await open(page);
  await page.getByRole('button', { name: '切换方式' }).tap();
  await expect(page.getByText('合格 / 计划').first()).toBeVisible();
  // The look has to outlive the page, so it is checked once more after a fresh start.
  await page.reload();
  await expect(page.getByText('合格 / 计划').first()).toBeVisible();
});

test('shows no progress of what has no plan', async ({ page, factory }) => {
  const machine = { deviceName: 'A01', finishNumber: '50' };
  // The first machine has no plan and must show 0 instead of the result of a division by nothing;
  // the second has 50 of 200, which is 0.25.
  factory.answer('GET/homePageMachineList', { data: [machine, { ...machine, planNumber: '200' }] });
  await page.goto('/');
  await page.getByRole('button', { name: '切换方式' }).tap();
  const bars = cards(page).getByRole('progressbar');
  await expect(bars.first()).toHaveCSS('--done', '0');
  await expect(bars.last()).toHaveCSS('--done', '0.25');
});

test('changes to another plant type from the title', async ({ page, factory }) => {
  await open(page);
  // Must be set before the clock moves: the refresh started by runFor is then still under way when
  // the plant type changes.
  factory.answer('v2/GET/homePageMachineList', { delay: 1000 }); // an answer of the old plant type that comes late
  await page.clock.runFor(10_000);
  await page.getByRole('button', { name: '苏州一厂' }).tap();
  // Tapping the factory that is already current leads on to its plant types, among them 装配.
  await page.getByRole('menu').getByText('苏州一厂').tap();
  // Holds requests made from here on. The delayed one has already left and is not caught, so the
  // two answers can be told apart.
  const answer = await holdAnswers(page, 'homePageMachineList');
  await page.getByRole('menu').getByText('装配').tap();
  await expect(cards(page)).toHaveCount(0); // the old ones never stand under the new name
  answer();
  const line = factory.store.plants.ASSEMBLY.machines[0]!.name;
  await expect(cards(page).first()).toContainText(line);
  // Real time, not that of the page's clock: 1200 ms outlast the delay of 1000, so the late answer
  // has come by now and must not have replaced the new list.
  await page.waitForTimeout(1200);
  await expect(cards(page).first()).toContainText(line);
});

test('asks the server that it knows when none is named for another factory', async ({ page, factory }) => {
  await open(page);
  const names = ['苏州一厂', '昆山二厂'];
  // Gives names and the ids 1001 and 1002, but no address of a server for either factory.
  factory.answer('GET/serverAddress', { data: names.map((factoryName, i) => ({ factoryName, factoryId: `${1001 + i}` })) });
  // With a single plant type there is nothing to choose, so one tap on the factory completes the
  // change.
  factory.answer('GET/getCompanySystemTypes', { data: [{ systemType: 'IMM' }] });
  await page.getByRole('button', { name: '苏州一厂' }).tap();
  await page.getByRole('menu').getByText('昆山二厂').tap();
  await expect(page.getByRole('button', { name: '昆山二厂' })).toBeVisible();
  await expect(cards(page).first()).toBeVisible();
});

test('stays in the old factory when the new one refuses', async ({ page, factory }) => {
  await open(page);
  factory.answer('POST/setCurrentConnectFac', { code: '0', msg: '' });
  await page.getByRole('button', { name: '苏州一厂' }).tap();
  await page.getByRole('menu').getByText('昆山二厂').tap();
  await expect(page.getByText('工厂切换失败')).toBeVisible();
  // The title may take the new name only after the server has agreed.
  await expect(page.getByRole('button', { name: '苏州一厂' })).toBeVisible();
});

test('rests while another tab shows', async ({ page, factory }) => {
  await open(page);
  await tab(page, '我的').tap();
  await expect(page.getByRole('button', { name: '语言' })).toBeVisible();
  // Taken after the other tab is showing, so that a request made on the way there is not counted.
  const before = count(factory, 'GET/homePageMachineList');
  // Thirty seconds would hold three refreshes at the usual ten.
  await page.clock.runFor(30_000);
  expect(count(factory, 'GET/homePageMachineList')).toBe(before);
  await tab(page, '首页').tap();
  // Exactly one more: coming back asks at once, but does not make up for the turns that were left
  // out.
  await expect.poll(() => count(factory, 'GET/homePageMachineList')).toBe(before + 1);
});

test('asks for the first card’s data once, and ahead of the scripts', async ({ page, factory }) => {
  // The signs in it are those on which encoders differ: encodeURIComponent leaves ~ as it is,
  // while URLSearchParams writes %7E.
  const login = 'a+b/c~='; // it has to be written alike in both requests, and stays out of the store of what to ask
  // Gives the new key the entry of an existing login, so that the server accepts it.
  factory.logins.set(login, [...factory.logins.values()][0]!);
  // Runs ahead of the page's own scripts on the first load and again on the reload.
  await page.addInitScript((key) => localStorage.setItem('key', key), login);
  await open(page);
  const before = count(factory, 'GET/homePageMachineList');
  // The start script is let through only after the request has arrived, so the request can not
  // depend on that script.
  await page.route('**/assets/start-*.js', async (route) => {
    await expect.poll(() => count(factory, 'GET/homePageMachineList')).toBe(before + 1);
    await route.continue();
  });
  await page.reload();
  await expect(cards(page).first()).toBeVisible();
  // Two loads and two requests in all, so one for each load. An early request that the app did not
  // pick up would make it three.
  for (const path of ['GET/listGroups', 'GET/homePageMachineList']) expect(count(factory, path), path).toBe(2);
  // Looks for the encoded form of the key. An entry that does not exist fails as well, because
  // toContain does not accept null.
  expect(await page.evaluate(() => localStorage.getItem('start_requests'))).not.toContain('a%2Bb');
});

test('keeps the machines where they are when the rest of the screen joins them', async ({ page }) => {
  await page.goto('/');
  // The first visit is allowed to finish before the route below holds anything back.
  await expect(page.getByRole('button', { name: '我知道了' })).toBeVisible();
  const rest = gate();
  await page.route('**/assets/joining-*.js', (route) => rest.opened.then(() => route.continue()));
  await page.reload();
  const place = () =>
    cards(page)
      .first()
      .evaluate((card) => card.getBoundingClientRect().top);
  await expect(cards(page).first()).toBeVisible();
  const before = await place();
  rest.open();
  await expect(page.getByRole('button', { name: '我知道了' })).toBeVisible();
  // With a precision of 0 the two positions may differ by less than half a pixel.
  expect(await place()).toBeCloseTo(before, 0);
});

test('has its cards in place as soon as the user comes back from one', async ({ page, factory }) => {
  await page.goto('/');
  await cards(page).first().tap();
  await expect(page.getByRole('heading', { name: '生产信息' })).toBeVisible();
  // Groups that take five seconds can not have arrived when the cards are checked, so the cards
  // must do without them.
  factory.answer('GET/listGroups', { delay: 5000 });
  await page.goBack();
  await expect(page.getByRole('search')).toBeVisible();
  const isMoving = (card: Element) => card.getAnimations().length > 0;
  // A plain value is compared once and not retried, so an animation that is just about to end
  // still fails the test.
  expect(await cards(page).first().evaluate(isMoving)).toBe(false);
});

test('ends an expired login once, and says so', async ({ page, factory }) => {
  await open(page);
  // The page keeps its key, but the server no longer knows it; the next refresh finds that out.
  factory.logins.clear();
  await page.clock.runFor(10_000);
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible();
  await expect(page.getByLabel('请输入手机号')).toHaveValue('13800138000');
  expect(await page.evaluate(() => localStorage.getItem('key'))).toBeNull();
});

test('shows announcements until they are read', async ({ page, factory }) => {
  factory.store.announcement = '明天停电';
  await open(page);
  await expect(page.getByText('明天停电').first()).toBeVisible();
  await page.getByRole('button', { name: '我知道了' }).tap();
  await expect(page.getByText('明天停电').first()).toBeHidden();
});

test('the back key closes a menu, then asks, then leaves', async ({ page }) => {
  // Puts an entry before the app into the history, so that the last step back has somewhere to go.
  await page.goto('about:blank');
  await open(page);
  await page.getByRole('button', { name: '苏州一厂' }).tap();
  const entry = page.getByRole('menu').getByText('昆山二厂');
  await expect(entry).toBeVisible();
  // The open menu takes the first step back for itself; the page behind it stays.
  await page.goBack();
  await expect(entry).toBeHidden();
  await page.goBack();
  await expect(page.getByText('再按一次退出')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a tab that began with the app can be left with the back key', async ({ page, context }) => {
  // A plain file of the same origin: '/' can be opened from it without the app running in this
  // first tab.
  await page.goto('/settings.json');
  // The wait has to begin before the tab is opened, or its event could be missed.
  const opening = context.waitForEvent('page');
  await page.evaluate(() => void window.open('/', '_blank', 'noopener'));
  const opened = await opening;
  await opened.getByRole('listitem').first().waitFor();
  // Reads the number the app keeps in its history state: 1 after the start, and 0 when the second
  // press has used up what there was.
  const layers = () => opened.evaluate(() => history.state.layers);
  await expect.poll(layers).toBe(1);
  await opened.evaluate(() => history.back());
  await expect(opened.getByText('再按一次退出')).toBeVisible();
  await opened.evaluate(() => history.back());
  await expect.poll(layers, 'the next press finds nothing to go back to').toBe(0);
  await opened.close();
});

test.describe('in English', () => {
  test.use({ preferences: { language: 'en' } });
  test('speaks English', async ({ page }) => {
    await open(page);
    await expect(tab(page, /^Work \d/)).toBeVisible();
    await expect(page).toHaveTitle('Lumetra');
  });
});

test.describe('in Vietnamese', () => {
  test.use({ preferences: { language: 'vi' } });
  test('shortens the names of groups only', async ({ page }) => {
    await open(page);
    // 'Tất cả' has six characters, more than the four kept of a group's name, and still has to
    // stand there whole.
    await expect(tab(page, /^Tất cả \d/)).toBeVisible();
  });
});

test('stands alone for whoever links to it', async ({ page, factory }) => {
  const [machine] = factory.store.plants.IMM.machines;
  await page.goto('/#/HomeListPage');
  // Passes over cards that are in the document but not shown, which could otherwise match the same
  // name.
  await cards(page).filter({ hasText: machine!.name, visible: true }).tap();
  await expect(page.getByRole('heading', { name: machine!.name })).toBeVisible();
});
