/*
 * Opens lists of the app while the factory's answers are held back, replaced or cut off, and
 * checks what the user sees and what the app asks for. Answers are replaced before the page that
 * needs them is loaded, and the factory keeps the requests it received, so that a test can compare
 * their whole sequence and notice one too many. The other tests press, scroll, go back and type as
 * a user would.
 */
import type { Locator, Page } from '@playwright/test';
import { calls } from '../factory/areas/call';
import { minute } from '../factory/store/Clock';
import { holdAnswers } from './gate';
import { button, dialog, front, rows, tab, title } from './locators';
import { scrollTo, scrollUntil } from './scrollUntil';
import { agree } from './steps';
import { expect, test } from './test';

// What all lists have in common, on a network that is slow or gone, and under all kinds of fingers.

/** A finger rests on it for a while. */
async function hold(page: Page, control: Locator) {
  await control.tap({ trial: true }); // till then, its page may slide in
  const { x, y, width, height } = (await control.boundingBox())!;
  // Playwright's own tap lifts the finger at once, so the touch is sent through the DevTools
  // protocol, which only Chromium offers. The finger stays down until a checkbox shows, however
  // long that takes, and touchEnd must name no points.
  const touch = await page.context().newCDPSession(page);
  await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + width / 2, y: y + height / 2 }] });
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a list opened without a network says so, and is read once there is one again', async ({ page, context }) => {
  await page.goto('/#/Call');
  // The app has to be loaded in full before the network goes, or the page itself would be missing.
  await expect(rows(page)).toHaveCount(6);
  await context.setOffline(true);
  await tab(page, '处理中').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  await context.setOffline(false);
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toBeVisible();
});

test('a server that says all it knows of its own fault leaves room for another try', async ({ page, factory }) => {
  // Thirty long lines, more than a message has room for. It must still lie wholly within the
  // screen, and leave the button below it free to be tapped.
  const msg = '### Cause: java.sql.SQLSyntaxErrorException in /usr/local/app/classes/mapper/ProduceTaskInfoMapper.xml\n'.repeat(
    30,
  );
  factory.answer('GET/getCallPending', { code: '500', msg }, { times: 1 });
  await page.goto('/#/Call');
  await expect(page.getByRole('status').filter({ hasText: 'Cause' })).toBeInViewport({ ratio: 1 });
  await button(page, '重新加载').tap();
  await expect(rows(page)).toHaveCount(6);
});

test('a filter that was opened before its options have come follows them, and keeps what was chosen', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines[1]!;
  const option = page.getByRole('menuitemcheckbox', { name: machine.name });
  await page.goto('/#/StopRecord');
  await button(page, '全部设备').tap();
  await option.tap();
  await button(page, '确定').tap();
  await expect(button(page, machine.name)).toBeVisible();

  // Set up before the reload, so that the request for the options is caught. Calling what it
  // returns lets the answer go.
  const answer = await holdAnswers(page, 'GET/getNormalDropdownOption');
  await page.reload();
  await button(page, machine.name).tap();
  await expect(page.getByRole('menu').getByRole('progressbar')).toBeVisible();
  answer();
  await expect(option).toBeChecked();
  await button(page, '确定').tap();
  await expect(button(page, machine.name)).toBeVisible();
});

test('a filter lets go of a machine that is gone since, but not while nobody knows which there are', async ({
  page,
  factory,
}) => {
  const { machines } = factory.store.plants.IMM;
  // The machine asked for in each request so far, undefined where the filter was open to all.
  const asked = () => factory.received('GET/downtimeRecord').map(({ query }) => query.macId);
  await page.goto('/#/StopRecord');
  await button(page, '全部设备').tap();
  await page.getByRole('menuitemcheckbox', { name: machines[1]!.name }).tap();
  await button(page, '确定').tap();
  const [gone] = machines.splice(1, 1);

  // Fails once only: the first reload learns nothing about the machines and must keep the choice,
  // the second gets the options and finds the machine missing.
  factory.answer('GET/getNormalDropdownOption', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await page.reload();
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
  await expect(button(page, gone!.name)).toBeVisible();

  await page.reload();
  await expect(button(page, '全部设备')).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
  // In turn: the page opened, the machine chosen, the first reload, the second reload before its
  // options are there, and the list read again once the choice has been dropped.
  expect(asked()).toEqual([undefined, gone!.id, gone!.id, gone!.id, undefined]);
});

test('a filter whose options do not come says so, and offers another try', async ({ page, factory }) => {
  const { name } = factory.store.plants.IMM.machines[0]!;
  // Without `times` it fails on every try, until the empty answer further down brings the
  // factory's own options back.
  factory.answer('GET/getNormalDropdownOption', { code: '0', msg: '服务器繁忙' });
  await page.goto('/#/FixListPage');
  await button(page, '全部设备').tap();
  const again = page.getByRole('menu').getByRole('button', { name: '重新加载' });
  await expect(again).toBeVisible();
  factory.answer('GET/getNormalDropdownOption', {});
  await again.tap();
  await page.getByRole('menuitem', { name }).first().tap();
  await expect(button(page, name).first()).toBeVisible();
});

test('a filter of hundreds of moulds leads to the last one, by finger and by search', async ({ page, factory }) => {
  const moulds = Array.from({ length: 350 }, (_, n) => ({ name: `模具 ${n}`, dropid: `${n}` }));
  factory.answer('GET/getNormalDropdownOption', { data: moulds });
  await page.goto('/#/FixListPage?fixType=0');
  await button(page, '全部模具').tap();
  const last = page.getByRole('menuitem', { name: '模具 349' });
  await page.getByRole('menuitem').nth(2).hover();
  await scrollUntil(page, () => expect(last).toBeInViewport({ timeout: 300 }));
  // Typed with full-width digits and a trailing space, it still has to find 34. Of the names 0 to
  // 349, that is 34, 134, 234 and 334 and the ten from 340 to 349, 14 in all.
  await page.getByRole('menu').getByRole('textbox').fill('３４ ');
  await expect(page.getByRole('menuitem')).toHaveCount(14);
  await last.tap();
  await expect(button(page, '模具 349')).toBeVisible();
});

for (const [route, operation, key] of [
  ['PlanListPage', 'planList', 'searchContent'],
  ['FixEndRecordPage', 'getMoldFixRecords', 'searchTxt'],
] as const) {
  test(`${route} searches as soon as the search key is tapped, and no more once the text is taken back`, async ({
    page,
    factory,
  }) => {
    const asked = () => factory.received(`GET/${operation}`).map(({ query }) => query[key]);
    await page.goto(`/#/${route}`);
    await expect(rows(page).first()).toBeVisible();
    await page.clock.install(); // the pause after which a list searches by itself never ends
    await page.getByRole('search').getByRole('textbox').fill('没有 ');
    await page.keyboard.press('Enter');
    // The space at the end of the text must not reach the server.
    await expect.poll(asked).toEqual([undefined, '没有']);
    await expect(rows(page)).toHaveCount(0);
    await button(page, '取消').tap();
    await expect(rows(page).first()).toBeVisible();
    // Lets the pause run out after all. Had the search it was to start not been dropped, one more
    // request would stand in the list below.
    await page.clock.runFor(1000);
    expect(asked()).toEqual([undefined, '没有', undefined]);
  });
}

test('a period that was chosen shows, and can be taken off again', async ({ page, factory }) => {
  // The query of the latest request only, as earlier ones may well lack or have the dates.
  const asked = () => factory.received('GET/planList').at(-1)?.query;
  await page.goto('/#/PlanListPage');
  await button(page, '时间').tap();
  await expect(dialog(page).getByRole('button', { name: '重置' })).toBeHidden();
  await agree(page);
  await expect.poll(asked).toHaveProperty('startDate');
  // Once a period is chosen, the button's name holds its two dates with a ~ between them.
  await button(page, /^时间.* ~ /).tap();
  await dialog(page).getByRole('button', { name: '重置' }).tap();
  await expect(button(page, '时间')).toBeVisible();
  await expect.poll(asked).not.toHaveProperty('startDate');
});

test('Back ends the ticking that a long press has begun, and only then leaves the page', async ({ page }) => {
  const boxes = front(page).getByRole('checkbox').filter({ visible: true });
  // Visited first, so that the second Back has a page to return to.
  await page.goto('/#/Call');
  await expect(rows(page).first()).toBeVisible();
  await page.goto('/#/MacSpotCheckTaskListPage');
  await hold(page, button(page, 'A02-160T'));
  await expect(page.getByRole('checkbox', { name: 'A02-160T' })).toBeChecked();
  await page.goBack();
  await expect(boxes).toHaveCount(0);
  await expect(title(page, '设备点检')).toBeVisible();
  await page.goBack();
  await expect(title(page, '全场呼叫')).toBeVisible();
});

test('what colleagues add above moves no row under the finger', async ({ page, factory }) => {
  const all = calls(factory.store);
  const [call] = all;
  // Copies the first call under new names and puts them on top in the order given. The machine is
  // copied too, since renaming it in place would rename it for the whole store; without `dealt` a
  // copy counts as pending.
  const add = (names: string[]) =>
    all.unshift(...names.map((name) => ({ ...call!, id: name, machine: { ...call!.machine, name }, dealt: undefined })));
  // The full stop ends the name, so that a search for M2. does not also find M20.
  add(Array.from({ length: 40 }, (_, n) => `M${n + 1}.`));
  await page.goto('/#/Call');
  await expect(rows(page).first()).toBeVisible();
  const answer = await holdAnswers(page, 'GET/getCallPending');
  // Moves the time that the page reads by five minutes, while its timers run on.
  await page.clock.setFixedTime(Date.now() + 5 * minute);
  // Three calls on top push M18. to M20. out of the first twenty and into the next.
  add(['new 1', 'new 2', 'new 3']);
  await scrollTo(page, rows(page).filter({ hasText: 'M20.' }));
  await page.getByRole('status').filter({ visible: true }).scrollIntoViewIfNeeded();
  await expect(page.getByText('正在加载')).toBeInViewport({ ratio: 1 });
  const read = rows(page).filter({ hasText: 'M17.' });
  const { y } = (await read.boundingBox())!;
  answer();
  // The second page is read first, then the first one again, which brings the new calls in above
  // the row being read.
  await expect.poll(() => factory.received('GET/getCallPending').map(({ query }) => query.page)).toEqual(['1', '2', '1']);
  await expect(rows(page).filter({ hasText: 'M21.' })).toHaveCount(1);
  await expect(rows(page).filter({ hasText: 'M20.' })).toHaveCount(1); // for a moment, it stands on both pages
  await expect.poll(async () => (await read.boundingBox())?.y).toBeCloseTo(y, 0); // while it is measured, it may be drawn elsewhere
});

test('the round button leaves while one reads on, and comes back on the way up and at the end', async ({ page }) => {
  const add = button(page, '发起呼叫');
  await page.goto('/#/Call');
  await rows(page).first().hover();
  const scroll = async (way: number) => {
    // Two turns of the wheel, so that the list sees a movement and not one jump; a negative way
    // leads up.
    for (const part of [0.5, 0.5]) await page.mouse.wheel(0, part * way);
  };
  await scroll(160);
  await expect(add).not.toBeInViewport();
  await scroll(-40);
  await expect(add).toBeInViewport({ ratio: 1 });
  await scroll(80);
  await expect(add).not.toBeInViewport();
  // Far more than is left, so the list stops at its end, where the button has to be back although
  // the way led down.
  await scroll(5000);
  await expect(add).toBeInViewport({ ratio: 1 });
});

test('the round button is tapped also where it rises from under the finger', async ({ page }) => {
  await page.goto('/#/Remake');
  await expect(rows(page).first()).toBeVisible();
  // Lifts the button by 100 pixels as soon as it is touched, so the finger leaves the screen where
  // the button no longer is.
  await button(page, '新增返修').evaluate((round) =>
    round.addEventListener('pointerdown', () => (round.style.translate = '0 -100px')),
  );
  await button(page, '新增返修').tap();
  await expect(title(page, '新增返修')).toBeVisible();
});

test('keys and readers begin at the title of a new page, and after Back go on where they were', async ({ page }) => {
  await page.goto('/#/Call');
  // Looked up anew after Back, so it is the button now in that place that must have the focus.
  const call = rows(page).first().getByRole('button').first();
  await call.tap();
  await expect(title(page, '呼叫详情')).toBeFocused();
  await page.goBack();
  await expect(call).toBeFocused();
});
