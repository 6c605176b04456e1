/*
 * Takes repair orders for machines and moulds through the stages of their process and checks the
 * tabs, the cards and the orders in the store against each other. Which stages exist depends on
 * the process the plant has set, and that may change while the page is open. A test picks an order
 * by target and state, finds its card by the order's number and follows it from tab to tab. The
 * remaining tests cover the filters above the list, permissions, a scanned machine and the choice
 * of broken parts.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import { type RepairOrder, repairs, type RepairState } from '../factory/store/repairs';
import { button, dialog, front, tab } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

/**
 * Other tabs and pages may keep their lists in the document, so only the visible items count.
 */
const cards = (page: Page) => front(page).getByRole('listitem').filter({ visible: true });

test('an order is claimed far down the list, and the list stays there', async ({ page, factory }) => {
  const { orders } = repairs(factory.store);
  const isWaiting = ({ target, state }: RepairOrder) => target === 'mold' && state === 'waiting';
  const first = orders.find(isWaiting)!;
  // Twenty copies make the list long enough to scroll. Each gets its own id, number and array of
  // deeds, so that what happens to one order is not written into the others.
  for (let n = 0; n < 20; n++) orders.push({ ...first, id: `6300${n}`, no: `WX${7100 + n}`, deeds: [...first.deeds] });
  const waiting = orders.filter(isWaiting);
  await page.goto('/#/FixListPage?fixType=0');
  // The element around the list is the one that scrolls, so that is what gets moved.
  const list = front(page).getByRole('list').filter({ visible: true }).locator('..');
  await expect(cards(page).first()).toBeVisible();
  // The copies were added at the end, so these are the last two: WX7118 stays and WX7119 is
  // claimed.
  const [neighbourOrder, order] = waiting.slice(-2) as [RepairOrder, RepairOrder];
  // One jump to the end is not enough, as the end moves away when more orders arrive. The jump is
  // repeated until the last order is in view.
  await expect(async () => {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight)); // it grows with each page
    await expect(page.getByText(order.no)).toBeInViewport({ timeout: 500 });
  }).toPass();
  const card = cards(page).filter({ hasText: order.no });
  await card.getByRole('button', { name: '认领' }).tap();
  const neighbour = page.getByText(neighbourOrder.no);
  // The claimed card will disappear, so the one above it is measured, before the claim is
  // completed. Had the list jumped back to its top, this card would have moved much further than
  // the limit below.
  const place = (await neighbour.boundingBox())!.y;
  await button(page, '不指定').tap();
  await expect(page.getByText('已接受维修')).toBeVisible();
  await expect(card).toHaveCount(0);
  // Counted after the claim, so the order itself is included. The number on the tab covers only
  // orders of the same repairer.
  const inHand = orders.filter((one) => one.target === 'mold' && one.state === 'fixing' && one.repairer === order.repairer);
  await expect(tab(page, '维修中')).toHaveText(`维修中${inHand.length}`);
  expect(order.state).toBe('fixing');
  expect(Math.abs((await neighbour.boundingBox())!.y - place)).toBeLessThan(200); // the height of a card
});

/**
 * The attribute tells buttons that open a menu from others of the same name. A filter bears the
 * name of its present choice: after 我的申请 is chosen, it is found only under that name.
 */
const filter = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).and(page.locator('[aria-haspopup]'));
/**
 * The column is the text the filter shows now, not a fixed title.
 */
const choose = async (page: Page, column: string, option: string) => {
  await filter(page, column).tap();
  await page.getByRole('menuitem', { name: option }).tap();
};

test('an order goes through the full process, there and back', async ({ page, factory }) => {
  const { orders } = repairs(factory.store);
  const order = orders.find(({ target, state }) => target === 'device' && state === 'checking')!;
  // Looked up anew at each use, so it finds the order's card under whichever tab is open.
  const card = cards(page).filter({ hasText: order.no });
  // An exact name is needed because some contain others: 通过 is part of 不通过, and 编辑 part of 重新编辑.
  const tap = (name: string) => card.getByRole('button', { name, exact: true }).tap();
  /** Each tab says how many orders its stage has, and the order lies in this one. */
  const isIn = async (state: RepairState, name: string) => {
    // Wait for the store first. Counted earlier, the orders would still include this one in its
    // old stage.
    await expect.poll(() => order.state).toBe(state);
    const count = orders.filter((other) => other.target === 'device' && other.state === state).length;
    // The ended orders are the exception: their tab has no number.
    await expect(tab(page, name)).toHaveText(state === 'ended' ? name : `${name}${count}`);
    await tab(page, name).tap();
    await expect(card).toBeVisible();
  };
  // The dialog is agreed to twice, once before the reason is written and once with it.
  const giveReason = async (reason: string) => {
    await agree(page);
    await dialog(page).getByRole('textbox').fill(reason);
    await agree(page);
  };
  // Used twice below, as an order that is given back at the confirmation has to be finished all
  // over again.
  const finish = async () => {
    await tap('编辑');
    await page.getByRole('button', { name: '维修结果' }).tap();
    await dialog(page).getByText('已修复').tap();
    await button(page, '维修完成').tap();
    await dialog(page).getByRole('button', { name: '是' }).tap();
    await page.getByRole('checkbox').first().tap();
    await button(page, '确定').tap();
  };

  await page.goto('/#/FixListPage');
  // The tabs are compared with all orders for machines, so the filter must not limit them to the
  // user's own.
  await choose(page, '我的处理', '全部维修');
  await isIn('checking', '待审核');
  await tap('不通过');
  await giveReason('请补充故障照片');
  await isIn('returned', '被退回');

  await tap('重新编辑');
  await button(page, '提交').tap();
  // Nobody tapped this tab: submitting again leads the page there by itself.
  await expect(tab(page, '待审核')).toHaveAttribute('aria-selected', 'true');
  await tap('通过');
  await isIn('assigning', '待分配');

  await tap('分配');
  const repairer = factory.store.people.find(({ department }) => department === '设备部')!;
  await page.getByText(repairer.name).first().tap();
  await dialog(page).getByRole('button', { name: '不指定' }).tap();
  await isIn('waiting', '待维修');
  // Assigning names the repairer but does not start the work. The order waits until it is claimed.
  expect(order.repairer).toBe(repairer);
  // A repairer who gives the order back returns it to 待分配, so it has to be assigned a second time.
  await tap('退回');
  await giveReason('今天不在厂里');
  await isIn('assigning', '待分配');
  await tap('分配');
  await page.getByText(repairer.name).first().tap();
  await dialog(page).getByRole('button', { name: '不指定' }).tap();
  await isIn('waiting', '待维修');

  await tap('认领');
  await isIn('fixing', '维修中');
  await tap('编辑');
  // Suspending leaves the order in its stage: the card stays under 维修中 and only gains a mark. It
  // is checked on the order's page and, after going back, in the list.
  await button(page, '挂起').tap();
  await agree(page);
  await expect(button(page, '取消挂起')).toBeVisible();
  await page.goBack();
  await expect(card).toContainText('已挂起');
  await tap('编辑');
  await button(page, '取消挂起').tap();
  await expect(button(page, '挂起')).toBeVisible();
  await page.goBack();
  await expect(card).not.toContainText('已挂起');

  await finish();
  await isIn('confirming', '待确认');
  // Refusing the result sends the order back to 维修中, not to the beginning of the process.
  await tap('退回');
  await giveReason('仍然漏油');
  await isIn('fixing', '维修中');
  await finish();
  await isIn('confirming', '待确认');
  await tap('确认');
  await isIn('ended', '已结束');
  await expect(card).toContainText(`${order.repairer!.name} 20`);
  // An ended order can't be moved on or back any more.
  await expect(card.getByRole('button', { name: /退回|确认|编辑/ })).toHaveCount(0);
});

test('in the simple process a repairer takes an order of his own accord, says until when, and can give it back', async ({
  page,
  factory,
}) => {
  const { orders } = repairs(factory.store);
  const order = orders.find(({ target, state }) => target === 'mold' && state === 'waiting')!;
  const card = cards(page).filter({ hasText: order.no });
  await page.goto('/#/FixListPage?fixType=0');
  await expect(page.getByRole('tab')).toHaveCount(4);
  await expect(card.getByRole('button', { name: '退回' })).toHaveCount(0); // there is nobody to give it back to
  await card.getByRole('button', { name: '认领' }).tap();
  await agree(page);
  // The card leaves this tab, as the order is now being repaired.
  await expect(card).toHaveCount(0);
  const [claim] = factory.received('POST/acceptOrRefuseFixByAccept');
  // The parts of the time have no leading zeros: 2024-3-7 8:5 fits, 2024-03-07 08:05 does not.
  expect(claim!.form.estimateTime).toMatch(/^\d{4}-[1-9]\d?-[1-9]\d? (0|[1-9]\d?):(0|[1-9]\d?)$/);

  await tab(page, '维修中').tap();
  await card.getByRole('button', { name: '退回' }).tap();
  // Agreed to without a reason at first, so the order must not be given back yet; the page asks
  // for one.
  await agree(page);
  await expect(page.getByText('请输入退回原因')).toBeVisible();
  await dialog(page).getByRole('textbox').fill('缺少备件');
  await agree(page);
  await expect(card).toHaveCount(0);

  // With nobody to assign it, the order given back waits for any repairer again. From there it can
  // be withdrawn, and it ends among the ended ones with a mark that says so.
  await tab(page, '待维修').tap();
  await card.getByRole('button', { name: '撤销' }).tap();
  await agree(page);
  await expect(card).toHaveCount(0);
  await tab(page, '已结束').tap();
  await expect(card.getByRole('img', { name: '撤销' })).toBeVisible();
});

test('the page follows the plant when it begins to repair in another way', async ({ page, factory }) => {
  const { process, orders } = repairs(factory.store);
  // Needed at the end of the test: an ended order that was entered under process 0.
  const entered = orders.find((order) => order.target === 'device' && order.state === 'ended' && order.process === '0')!;
  await page.goto('/#/FixListPage');
  await tab(page, '待审核').tap();
  await expect(button(page, '通过').first()).toBeVisible();
  // Changed while the page still shows the tabs of the full process. The page learns of it through
  // the next action and lays itself out anew after the dialog.
  process.device = '1';
  await button(page, '通过').first().tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  // Numbers may follow the first three names, so those are matched by their beginning. The last
  // must be exact, as ended orders are not counted.
  await expect(page.getByRole('tab')).toHaveText([/^待维修/, /^维修中/, /^待确认/, '已结束']);
  await expect(button(page, '退回')).toHaveCount(0); // nobody assigns orders

  process.device = '0';
  await tab(page, '已结束').tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await expect(cards(page).first()).toBeVisible();
  // Process 0 has no stages, hence no tabs: the orders stand in one list.
  await expect(page.getByRole('tab')).toHaveCount(0);

  // Lasts beyond the reload, until the answer is replaced below. Without knowing the process the
  // page can't tell which tabs to show, so it shows the message alone.
  factory.answer('GET/getFixProcess', { code: '0', msg: '服务器忙' });
  await page.reload();
  await expect(page.getByRole('paragraph')).toHaveText('服务器忙');
  factory.answer('GET/getFixProcess', {});
  await button(page, '重新加载').tap();
  await choose(page, '我的处理', '全部维修');
  await cards(page).filter({ hasText: entered.no }).getByRole('button', { name: entered.object.name }).first().tap();
  await expect.poll(() => factory.received('GET/getDeviceFixRecordDetails').length).toBe(1); // it was entered in one step
});

test('who may not do something is told so, and nothing is asked', async ({ page, factory }) => {
  // Set before the page is opened, which then shows both buttons as disabled from the start.
  for (const step of ['cancelMoldFix', 'addFixApply']) forbidden(factory.store).add(`moldFix/v2/POST/${step}`);
  await page.goto('/#/FixListPage?fixType=0');
  for (const name of ['撤销', '新增']) {
    await expect(button(page, name).first()).toHaveAttribute('aria-disabled', 'true');
    // Playwright takes aria-disabled for disabled and would wait; force lets the tap through, so
    // the page can explain itself.
    await button(page, name).first().tap({ force: true });
    await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
    // Otherwise the message of the first button would still be there and satisfy the check for the
    // second.
    await page.getByText('没有功能权限，请联系管理员').waitFor({ state: 'hidden' });
  }
  await expect(dialog(page)).toHaveCount(0);
});

test('the phone remembers whose orders the user wants to see, for machines and for moulds', async ({ page, factory }) => {
  // The filter as it was sent with the latest request, so the page must really ask for what it
  // shows.
  const asked = () => factory.received('GET/getFixProcess').at(-1)!.query.dataType;
  await page.goto('/#/FixListPage');
  await choose(page, '我的处理', '我的申请');
  // A reload discards all that the page holds in memory, so the choice can only come from what the
  // phone has stored.
  await page.reload();
  await expect(filter(page, '我的申请')).toBeVisible();
  expect(asked()).toBe('2');
  const { factoryId, userId } = factory.signIn();
  // The key holds the factory, the user and the kind of order, so neither another user nor the
  // moulds share this choice.
  expect(await page.evaluate((key) => localStorage.getItem(key), `${factoryId}${userId}devicefix`)).toBe('2');
  await page.goto('/#/FixListPage?fixType=0');
  // Only the part after # has changed, which does not load the document again; the reload does.
  // The moulds still have the first choice.
  await page.reload();
  await expect(filter(page, '我的处理')).toBeVisible();
});

test('a workshop has its own machines, whose repairs alone show', async ({ page, factory }) => {
  const machine = factory.store.plants.CNC.machines[0]!;
  const count = repairs(factory.store).orders.filter(({ object, state }) => object.id === machine.id && state === 'ended').length;
  await page.goto('/#/FixListPage');
  await choose(page, '我的处理', '全部维修');
  // The workshop comes before the machine, which is one of its own.
  await choose(page, '全部车间', 'CNC车间');
  await choose(page, '全部设备', machine.name);
  await tab(page, '已结束').tap();
  await expect(cards(page)).toHaveCount(count);
  // The chosen machine does not belong to the other workshop, so its filter must fall back to all
  // machines.
  await choose(page, 'CNC车间', '注塑车间');
  await expect(filter(page, '全部设备')).toBeVisible();
});

test('a machine’s page has its repairs, and those of its mould', async ({ page, factory }) => {
  const { store } = factory;
  const machine = store.plants.IMM.machines.find(({ task }) => task?.mould)!;
  const mould = machine.task!.mould!;
  const [ofMachine, ofMould] = (['device', 'mold'] as const).map((kind) =>
    repairs(store).orders.find(({ target, state }) => target === kind && state === 'waiting')!,
  );
  // The two orders are made to concern this machine and its mould. Each gets a new object, so
  // other orders that share the old one stay as they are.
  ofMachine!.object = { ...ofMachine!.object, id: machine.id, name: machine.name };
  ofMould!.object = { ...ofMould!.object, id: mould.id, name: '在机模具' };
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}&macName=${machine.name}`);
  // The repairs are not among the tabs at first and have to be switched on here.
  await button(page, '导航排序').tap();
  await dialog(page).getByRole('checkbox', { name: '维修' }).tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await page.getByRole('tab', { name: '维修', exact: true }).tap();
  await choose(page, '我的处理', '全部维修');
  await tab(page, '待维修').tap();
  await expect(cards(page).filter({ hasText: ofMachine!.no })).toBeVisible();
  // Fails once, so the page can't find out which mould is on the machine. It must offer to load
  // again, and not show the moulds of others or an empty list.
  factory.answer('GET/getMoldListForDeivce', { status: 500 }, { times: 1 });
  await choose(page, '设备维修', '模具维修');
  await button(page, '重新加载').tap(); // nobody knew which mould that is
  await expect(cards(page)).toContainText(['在机模具']);
});

test('a scanned machine is the only one that the list is about', async ({ page, factory }) => {
  const { object } = repairs(factory.store).orders.find(({ target, state }) => target === 'device' && state === 'returned')!;
  // The name in the address is wrong on purpose: the filter and the new order must show the
  // object's own name and not X.
  await page.goto(`/#/FixListPage?fromScan=1&objId=${object.id}&objName=X`);
  await expect(cards(page)).toHaveCount(1);
  // The filter is fixed to the scanned machine and can't be changed.
  await expect(filter(page, object.name)).toBeDisabled();
  await button(page, '新增').tap();
  await expect(page.getByRole('button', { name: '故障设备' })).toContainText(object.name);

  // Without an id nobody knows which machine is meant. The page then shows no orders at all,
  // rather than those of all machines.
  await page.goto('/#/FixListPage?fromScan=1');
  await page.reload();
  await expect(page.getByText('暂无数据')).toBeVisible();
  await expect(page.getByRole('tab')).toHaveCount(0);
});

test('up to five broken parts are named, in the order of choosing', async ({ page, factory }) => {
  const names = ['主机', '电路', '液压', '气路', '水路', '护罩'];
  // Six parts, one more than may be chosen.
  factory.answer('GET/getDictionaryData', { data: names.map((dicName, n) => ({ dicId: String(n), dicName })) });
  await page.goto('/#/FixMacComplexAddPage?processType=2');
  const row = page.getByRole('button', { name: '故障部位' });
  await row.tap();
  // Tapped from last to first, so 主机 is the sixth and is refused. The five before it stay chosen.
  for (const name of names.toReversed()) await page.getByRole('checkbox', { name }).tap();
  await expect(page.getByText('故障部位最多选5项')).toBeVisible();
  await expect(page.getByRole('checkbox', { name: '主机' })).not.toBeChecked();
  await button(page, '确定').tap();
  // The order of tapping, not that of the list: 护罩 was first.
  await expect(row).toContainText('护罩,水路,气路,液压,电路');
});
