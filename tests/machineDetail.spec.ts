/*
 * Checks how the page of a machine keeps up with the server: when it asks, what it shows while an
 * answer is due, and what it does when one fails. The tests let time pass in two separate clocks,
 * that of the factory, which makes the machine produce, and that of the browser, which sets off
 * the next request. Requests to one path are counted, replaced or left unanswered to tell fresh
 * data from remembered data.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { hour } from '../factory/store/Clock';
import { State } from '../factory/store/Machine';
import { button, rows, title } from './locators';
import { scrollTo } from './scrollUntil';
import { expect, test } from './test';

const path = 'GET/getHomePageDetails';
const working = (factory: Factory) => factory.store.plants.IMM.machines.find(({ task }) => task)!;
const finished = (page: Page, count: number) => page.getByText(`${count}/`).first();
/** What to do next comes last; then the page begins to follow the machine. */
const nextStep = (page: Page) => page.getByRole('button', { name: '报工' }).or(page.getByRole('button', { name: '换模结束' }));

/** Opens the machine from the list, with a clock that the test moves. */
async function open(page: Page, name: string) {
  // Installed before the page loads, so that the page's timers are set on this clock from the
  // beginning.
  await page.clock.install();
  await page.goto('/');
  await page.getByRole('listitem').filter({ hasText: name }).tap();
  await expect(page.getByRole('heading', { name })).toBeVisible();
}

test('follows a machine as long as it shows', async ({ page, factory }) => {
  const machine = working(factory);
  machine.state = State.working;
  // A function, because the number is read from the store each time: after an hour it looks for
  // the new count, which the page does not show yet.
  const made = () => finished(page, machine.task!.finished);
  await open(page, machine.name);
  await expect(made()).toBeVisible();
  await expect(nextStep(page)).toBeVisible();

  factory.clock.pass(hour);
  await expect(made()).toBeHidden();
  // Ten seconds are enough for the next request to go out.
  await page.clock.runFor(10_000);
  await expect(made()).toBeVisible();

  await page.getByRole('tab', { name: '任务', exact: true }).tap();
  await expect(made()).toBeHidden();
  // While another tab shows, thirty seconds must add no request; returning to the tab brings the
  // new count.
  const asked = factory.received(path).length;
  factory.clock.pass(hour);
  await page.clock.runFor(30_000);
  expect(factory.received(path)).toHaveLength(asked);
  await page.getByRole('tab', { name: '详情', exact: true }).tap();
  await expect(made()).toBeVisible();
});

test('asks once for a machine far down the list, and for no other', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.at(-1)!;
  // The wait starts together with the navigation, or the script could arrive unnoticed.
  await Promise.all([page.waitForResponse('**/askOnTouch-*.js'), page.goto('/')]);
  await button(page, /消息中心/).tap();
  await rows(page).filter({ hasText: '设备告警' }).tap(); // where a machine stands in the list below
  await expect(title(page, '设备告警')).toBeVisible();
  // Two steps lead back over the alarms and the message centre to the list.
  for (let step = 0; step < 2; step++) await page.goBack();
  const card = page.getByRole('listitem').filter({ hasText: machine.name });
  await scrollTo(page, card);
  await card.tap();
  await expect(page.getByRole('heading', { name: machine.name })).toBeVisible();
  // Comparing the whole list of ids covers both claims: one request, and none for a machine
  // touched on the way.
  expect(factory.received(path).map(({ query }) => query.macId)).toEqual([machine.id]);
});

test('shows a machine that was seen lately before the server answers', async ({ page, factory }) => {
  const machine = working(factory);
  await open(page, machine.name);
  await expect(nextStep(page)).toBeVisible();
  await page.goBack();
  // The server stays silent from here on, so the count can only come from the earlier visit.
  factory.answer(path, { never: true });
  await page.getByRole('listitem').filter({ hasText: machine.name }).tap();
  await expect(finished(page, machine.task!.finished)).toBeVisible();
});

test('shows no task any more whose end it has seen', async ({ page, factory }) => {
  const machine = working(factory);
  await open(page, machine.name);
  await expect(nextStep(page)).toBeVisible();
  // An empty answer means that the machine has no task any more, and it must also replace what the
  // page remembers.
  factory.answer(path, { data: [] });
  await page.clock.runFor(10_000);
  await expect(nextStep(page)).toBeHidden();
  await page.goBack();
  factory.answer(path, { never: true });
  await page.getByRole('listitem').filter({ hasText: machine.name }).tap();
  await expect(page.getByRole('heading', { name: machine.name })).toBeVisible();
  // Gives a remembered task time to appear before its absence is checked.
  await page.clock.runFor(1000);
  await expect(nextStep(page)).toBeHidden();
});

test('tears none of several large numbers in two', async ({ page, factory }) => {
  const texts = ['7200451', '7100222', '7000333'].map((text) => ({ text, bold: 1 }));
  const row = { title: 'Counted/defective/reported (total)', richText: { separator: '/', texts } };
  const { id, task } = working(factory);
  factory.answer(path, { data: [{ tasks: [{ taskNo: task!.no, groups: [{ title: '', childs: [row] }] }] }] });
  await page.goto(`/#/HomeDetailPage?machineId=${id}`);
  for (const { text } of texts) {
    // An inline element has one rectangle for each line it runs over, so 1 means the number is
    // unbroken.
    const lines = page.getByText(text, { exact: true }).evaluate((number) => number.getClientRects().length);
    expect(await lines, text).toBe(1);
  }
});

test('offers another try when the first answer fails, and tries again by itself', async ({ page, factory }) => {
  const machine = working(factory);
  // Two failures are used up by opening the page and by the tap; the third request, set off by the
  // clock, succeeds.
  factory.answer(path, { code: '0', msg: '设备数据暂不可用' }, { times: 2 });
  await open(page, machine.name);
  const reload = page.getByRole('button', { name: '重新加载' });
  await reload.tap();
  await expect.poll(() => factory.received(path).length).toBe(2);
  await expect(reload).toBeVisible();
  await page.clock.runFor(10_000);
  await expect(page.getByText(machine.task!.product.name).last()).toBeVisible();
});
