/*
 * Tests the tabs of a machine's page: which ones appear, in what order, and which is selected. The
 * granted functions come from one request, which grant() answers before the page asks; the user's
 * own arrangement and the stored answer then have to survive a reload. Most tests grant, go to the
 * start page and open the first machine, while those about links go straight to the route. Tests
 * of retries and expiry move the browser's clock instead of waiting.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { expect, test } from './test';

const machineOf = (factory: Factory) => factory.store.plants.IMM.machines[0]!.name;
const tabs = (page: Page) => page.getByRole('tablist').first().getByRole('tab');
const expectSelected = (page: Page, name: string) =>
  expect(tabs(page).filter({ hasText: name })).toHaveAttribute('aria-selected', 'true');
const drawer = (page: Page) => page.getByRole('dialog', { name: '导航排序' });
const rows = (page: Page) => drawer(page).getByRole('checkbox');
/**
 * Takes the ids joined by commas and holds until the next call, so a later call changes what a
 * retry of the page will get.
 */
const grant = (factory: Factory, workAppIdSort: string) => factory.answer('GET/getTableAppSort', { data: { workAppIdSort } });

async function open(page: Page, factory: Factory) {
  await page.getByText(machineOf(factory), { exact: true }).first().tap();
  await expect(page.getByRole('heading', { name: machineOf(factory) })).toBeVisible();
}

async function arrange(page: Page) {
  await page.getByRole('button', { name: '导航排序' }).tap();
  await expect(rows(page).first()).toBeVisible();
}

/** Drags the row by its handle onto the place of another. */
async function drag(page: Page, name: string, onto: string) {
  await rows(page).filter({ hasText: name }).hover(); // once the drawer has slid in
  // Gives the vertical centre of a row: at y 100 with a height of 40 it is 120.
  const middle = async (text: string) => {
    const { y, height } = (await rows(page).filter({ hasText: text }).boundingBox())!;
    return y + height / 2;
  };
  // Both centres are measured before the button goes down, because rows may shift while one is
  // dragged.
  const [from, to] = [await middle(name), await middle(onto)];
  // The handle is found by its x position alone, so 390 has to match the width of the screen and
  // the layout of the drawer.
  await page.mouse.move(390, from);
  await page.mouse.down();
  // The pauses give the page time to take up the drag and to settle on the new place before the
  // release.
  await page.waitForTimeout(50);
  // Four steps send four moves: from 500 to 300 they are 450, 400, 350 and 300.
  await page.mouse.move(390, to, { steps: 4 });
  await page.waitForTimeout(100);
  await page.mouse.up();
}

test('shows the granted functions as the user arranges them', async ({ page, factory }) => {
  grant(factory, '16,1,4,3');
  await page.goto('/');
  await open(page, factory);
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机', '质检']);

  await arrange(page);
  // Four functions are granted but only three have a tab. 生产 stands last in the drawer and stays
  // without one until it is ticked.
  await expect(rows(page)).toHaveText(['任务', '停机', '质检', '生产']);
  await rows(page).filter({ hasText: '停机' }).tap();
  await page.goBack(); // leaves it all as it was
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机', '质检']);

  await arrange(page);
  // Dropped onto 任务, 质检 takes its place and pushes it down. With 停机 unticked, 质检 and 任务 remain
  // after 详情.
  await drag(page, '质检', '任务');
  await rows(page).filter({ hasText: '停机' }).tap();
  await drawer(page).getByRole('button', { name: '确定' }).tap();
  await expect(tabs(page)).toHaveText(['详情', '质检', '任务']);

  await page.reload();
  await open(page, factory);
  await expect(tabs(page)).toHaveText(['详情', '质检', '任务']);
  await arrange(page);
  // The reset is confirmed like any other change, and brings back both the order and the tab that
  // was switched off.
  await drawer(page).getByRole('button', { name: '重置' }).tap();
  await drawer(page).getByRole('button', { name: '确定' }).tap();
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机', '质检']);
});

test('leads from tab to tab by a tap and by a swipe', async ({ page, factory }) => {
  grant(factory, '1,4,2');
  await page.goto('/');
  await open(page, factory);
  await expect(page.getByText('生产信息')).toBeVisible();
  // The swipes count on all four tabs, 详情, 任务, 停机 and 次品, so they must be there first.
  await expect(tabs(page)).toHaveCount(4);
  // Playwright's own touchscreen can only tap, so the swipe goes through the DevTools protocol,
  // which ties this test to Chromium.
  const finger = await page.context().newCDPSession(page);
  const swipe = (xDistance: number) =>
    finger.send('Input.synthesizeScrollGesture', { x: 200, y: 500, xDistance, yDistance: 0, speed: 1200 });
  // A negative distance moves the finger to the left and leads to the next tab, a positive one to
  // the tab before.
  await swipe(-250);
  await expectSelected(page, '任务');
  await tabs(page).filter({ hasText: '次品' }).tap();
  await expectSelected(page, '次品');
  await swipe(250);
  await expectSelected(page, '停机');
});

test('stays at the tab that was tapped, when the browser goes back to the one before as its content comes', async ({
  page,
  factory,
}) => {
  grant(factory, '1,4,2');
  await page.goto('/');
  await open(page, factory);
  await tabs(page).filter({ hasText: '任务' }).tap();
  const list = page.getByRole('tab', { name: '待生产' });
  await expect(list).toBeInViewport();
  await page.evaluate(() => {
    // Imitates the browser by scrolling every container that has moved sideways back to its
    // beginning, where the first tab lies. The page has to return to 任务 by itself.
    for (const view of document.querySelectorAll('div')) if (view.scrollLeft) view.scrollLeft = 0;
  });
  await expect(list).toBeInViewport();
  await expectSelected(page, '任务');
});

/** The phone's store works off one transaction after the other: with this one, all that was to be kept is kept. */
const cacheWritten = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((done) => {
        // Opened without a version, the database is taken as it is, so the page must already have
        // created it with its store 'entries'. The transaction does nothing, yet it waits its turn
        // behind earlier writes.
        const request = indexedDB.open('data-cache');
        request.onsuccess = () => (request.result.transaction('entries', 'readwrite').oncomplete = () => done());
      }),
  );

test('shows the functions of the last hour while the server is silent', async ({ page, factory }) => {
  grant(factory, '1,4');
  await page.goto('/');
  await open(page, factory);
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机']);
  await cacheWritten(page);
  // From here on the tabs can only come from what the phone has kept.
  factory.answer('GET/getTableAppSort', { never: true });
  await page.reload();
  await open(page, factory);
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机']);

  // 3,610,000 ms are one hour and ten seconds, just past the hour for which the kept answer
  // counts.
  await page.clock.setSystemTime(Date.now() + 3_610_000);
  await page.reload();
  await open(page, factory);
  await expect(page.getByRole('status')).toBeVisible();
  await expect(tabs(page)).toHaveText(['详情']);
});

// The place in the list does not matter: '4,1' still opens on 任务, though 1 comes last. Without 1
// there is no such tab, and 详情 is selected.
for (const [granted, tab] of [
  ['4,1', '任务'],
  ['4', '详情'],
] as const) {
  test(`opens for a scanned task on ${tab} when the server grants ${granted}`, async ({ page, factory }) => {
    grant(factory, granted);
    await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines[0]!.id}&isTaskScan=1`);
    await expectSelected(page, tab);
    await expect(page.getByRole('heading', { name: machineOf(factory) })).toBeVisible();
  });
}

test('learns the name of a machine from the server, whatever a link says', async ({ page, factory }) => {
  await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines[0]!.id}&macName=X`);
  await expect(page.getByRole('heading', { name: machineOf(factory) })).toBeVisible();
  await tabs(page).getByText('停机').tap();
  await page.getByRole('button', { name: '停机录入' }).tap();
  // The name from the link must not turn up on the next page either.
  await expect(page.getByText(`${machineOf(factory)}(共1个)`)).toBeVisible();
});

test('shows the detail alone until the server says what it grants', async ({ page, factory }) => {
  // Installed before the page loads, so that the timer of its retry already runs on this clock.
  await page.clock.install();
  factory.answer('GET/getTableAppSort', { code: '0', msg: '稍后再试' });
  await page.goto('/');
  await open(page, factory);
  await expect(page.getByText('稍后再试')).toBeVisible();
  await expect(tabs(page)).toHaveText(['详情']);
  // The new answer must be in place before the ten seconds pass, for the retry falls within them.
  grant(factory, '1,4');
  await page.clock.runFor(10_000);
  await expect(tabs(page)).toHaveText(['详情', '任务', '停机']);
});
