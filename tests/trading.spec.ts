/*
 * Plays through the trade in raw material: prices that move, buying at a fixed price, orders at a
 * price of the user, favourites and delivery addresses. The page gets its prices through a web
 * socket and the rest through requests, and the tests hold back, lose or refuse either of them at
 * a chosen moment. What the user sees is then compared with the trades, offers and addresses in
 * the factory's store and with the requests received. Much depends on the order of steps: a hold
 * or a faulty answer has to be set up before the tap that sends the request.
 */
import type { Page, Route } from '@playwright/test';
import { favourites, offers, pendingOrders, trades } from '../factory/areas/trading';
import { addresses } from '../factory/areas/tradingAddresses';
import type { Factory } from '../factory/Factory';
import { endsWith, gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { setHidden } from './steps';
import { expect, test } from './test';

// With this preference the user has already agreed to trade, so the tests can open the trading
// pages at once. The first group clears it to see the question itself.
test.use({ preferences: { rawMaterialLogin: 'true' } });

/**
 * Sends one quotation to the connected pages. The types are left open so that a test can also
 * leave out the price or give the direction as text.
 */
const quote = (factory: Factory, instrumentID: string, askPrice1: unknown, upDown: unknown = 0) =>
  factory.prices.tell({ data: { quotationInList: [{ instrumentID, askPrice1, upDown }] } });
const openOffer = (page: Page, id: string) => page.goto(`/#/raw_material/GoodsDetailPage?orderId=${id}`);
/**
 * Ticks that the details of the order have been checked. Until then the confirming button sends
 * nothing.
 */
const agree = (page: Page) => page.getByRole('checkbox', { name: '请确定核对挂单信息' }).tap();
const facts = (page: Page) => page.getByRole('main').last();

test.describe('for who has not traded yet', () => {
  test.use({ preferences: {} });

  test('prices move, and the user is asked once whether he wants to trade', async ({ page, factory }) => {
    await page.goto('/');
    await tab(page, '发现').tap();
    await button(page, /^原料交易/).tap();
    const [first, second] = [rows(page).first(), rows(page).nth(1)];
    await expect(first).toContainText('7350.0');
    // A quotation sent before the page has connected is lost, so it is sent again until the price
    // shows. The short timeout inside keeps the rounds quick. The row shows 50 more than was
    // quoted: 7320 becomes 7370.0.
    await expect(async () => {
      quote(factory, 'pp2709', '7320', '1');
      await expect(first).toContainText('7370.0↑', { timeout: 200 });
    }).toPass();
    // Without a price the last one stays, and only the arrow turns.
    quote(factory, 'pp2709', undefined, -1); // nobody sells now
    await expect(first).toContainText('7370.0↓');
    await expect(second).toContainText('8162.5'); // a fixed price

    await tab(page, '自选').tap();
    // Refusing leads back to the prices and is not remembered: the next tap on the tab asks again.
    await button(page, '取消').tap();
    await expect(title(page, '原料报价')).toBeVisible();
    await tab(page, '自选').tap();
    await button(page, '确认').tap();
    await expect(title(page, '自选商品')).toBeVisible();
    await tab(page, '我的').tap();
    expect(factory.received('GET/login')).toHaveLength(1);
    // Logging out takes the consent with it, so the question has to come back.
    await button(page, '退出登录').tap();
    await button(page, /^原料交易/).tap();
    await tab(page, '自选').tap();
    await expect(dialog(page)).toContainText('原料交易');
  });
});

test('offers are found by text, kind, variety and brands', async ({ page, factory }) => {
  await page.goto('/#/RawMaterialPage');
  await expect(rows(page).first()).toBeVisible();
  // The body of the latest request for offers. It is a function, so each call reads the newest
  // one.
  const asked = () => factory.received('getProductList').at(-1)!.json;
  await field(page, '搜索').fill('1200');
  await field(page, '搜索').press('Enter');
  await expect(rows(page)).toHaveCount(1);
  expect(asked()).toMatchObject({ currentPage: '1', keywords: '1200' });
  // Clearing the text may be offered under either name; the first one found is used.
  await button(page, '清除')
    .or(page.getByRole('button', { name: '取消' }))
    .first()
    .tap();

  await button(page, '筛选').tap();
  const sheet = dialog(page);
  await sheet.getByRole('radio', { name: '一口价' }).tap();
  await sheet.getByRole('radio', { name: 'LLDPE' }).tap();
  // The brands depend on the variety. Waiting for both of them makes sure that the list for LLDPE
  // has arrived before one is ticked.
  await expect(sheet.getByRole('checkbox')).toHaveCount(2);
  await sheet.getByRole('checkbox', { name: '北岭炼化' }).tap();
  await sheet.getByRole('checkbox', { name: '东海石化' }).tap();
  await button(page, '确认').tap();
  await expect(rows(page).first()).toContainText('LLDPE');
  // The two brands are sent as one text, joined by a comma.
  expect(asked()).toMatchObject({ priceType: '1', categoryId: '11', brandId: '21,23' });
  expect(asked()).not.toHaveProperty('keywords');

  // What was not confirmed counts from the next pull on.
  await button(page, '筛选').tap();
  await dialog(page).getByRole('button', { name: '重置' }).tap();
  // A tap near the upper edge, outside the sheet, closes it without confirming.
  await page.mouse.click(200, 20);
  await expect(dialog(page)).toHaveCount(0);
  await expect(rows(page).first()).toContainText('LLDPE');
  // Leaving the tab and coming back loads the list again, now without the filters that were reset.
  await tab(page, '报价').tap();
  await tab(page, '自选').tap();
  await tab(page, '报价').tap();
  await expect(rows(page).first()).toContainText('PP');
  expect(asked()).not.toHaveProperty('categoryId');
});

test('an offer is bought once, at the price that was confirmed', async ({ page, factory }) => {
  // The offer is the store's own object, so offer.left tells the current rest, also after the
  // purchase.
  const offer = offers(factory.store)[1]!;
  const before = trades(factory.store).length;
  await page.goto('/#/RawMaterialPage');
  await rows(page).nth(1).getByRole('button').tap();
  await button(page, '买入').tap();
  await expect(row(page, '交货地点')).toContainText('北官渡路');
  await expect(dialog(page)).toContainText('600'); // 120 for each ton
  // Neither 2 nor 7 is a multiple of the smallest quantity, 5. The number stays as typed so that
  // the user can correct it. The message must be gone before the next round, which would otherwise
  // find the old one.
  for (const wrong of ['2', '7']) {
    await field(page, '买入数量').fill(wrong);
    await button(page, '确定买入').tap();
    await expect(page.getByText('买入数量必须为最小起订量整数倍')).toBeVisible();
    await expect(field(page, '买入数量')).toHaveValue(wrong);
    await expect(page.getByText('买入数量必须为最小起订量整数倍')).toBeHidden();
  }
  await field(page, '买入数量').fill('99'); // more than there is
  // A number above the rest is lowered to the rest.
  await expect(field(page, '买入数量')).toHaveValue(String(offer.left));
  await field(page, '买入数量').fill('15');
  await button(page, '确定买入').tap();

  // 15 tons at 8162.5 make 122437.5, and the freight of 15 times 120 adds 1800, which gives
  // 124237.5.
  await expect(facts(page)).toContainText('124237.5');
  await expect(facts(page)).toContainText('点击查看');
  // With force, the tap is made without waiting for the button to become ready. Since the box is
  // not ticked, nothing may be sent.
  await button(page, '确定').tap({ force: true });
  expect(factory.received('confirmBuy')).toHaveLength(0);
  await agree(page);
  // The answer is held back from here until open is called, which leaves time to go back and to
  // tap a second time.
  const open = await holdAnswers(page, 'confirmBuy');
  await button(page, '确定').tap();
  await page.goBack(); // till the answer is there, nothing else happens
  await button(page, '确定').tap({ force: true });
  open();
  await expect(title(page, '交易成功 !')).toBeVisible();
  // The expected list has one entry, so a second request would fail the test as well.
  expect(factory.received('confirmBuy').map(({ json }) => json)).toMatchObject([
    {
      orderId: offer.id,
      price: '8162.5',
      quantity: '15',
      addressId: '301',
      freight: 1800,
      amount: '122437.5',
      totalAmount: '124237.5',
    },
  ]);
  expect(trades(factory.store)).toHaveLength(before + 1);

  await button(page, '查看订单').tap();
  await expect(title(page, '成交详情')).toBeVisible();
  // Going back from the finished trade leads to the prices, not through the pages of the purchase
  // again.
  await page.goBack();
  await expect(title(page, '原料报价')).toBeVisible();
  await expect(rows(page).nth(1)).toContainText(String(offer.left));
});

/** The browser begins to write, and fails. */
function storeNothing() {
  // The function runs inside the page as an init script, so it may use nothing from this module.
  // The original put is kept in order to call it.
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (entry) {
    const request = put.call(this, entry);
    // Aborting the transaction undoes the write that has just been requested, as happens when
    // there is no room.
    this.transaction.abort();
    return request;
  };
}

/** It can't, and what it has noted of an earlier purchase stays. */
function storeOnlyOldNotes() {
  const { put } = IDBObjectStore.prototype;
  IDBObjectStore.prototype.put = function (entry) {
    // Each entry is written without its content and with the oldest possible time, so reading
    // finds a note, but not the one of this purchase.
    return put.call(this, { ...entry, content: '', updateTime: 0 });
  };
}

/**
 * What is done to the store of the phone before the page starts; undefined leaves it as it is.
 */
const phones = { 'has room': undefined, 'is full': storeNothing, 'is full of old notes': storeOnlyOldNotes };
for (const [phone, store] of Object.entries(phones)) {
  test(`a purchase whose answer was lost is made again only if the user says so, where the phone ${phone}`, async ({
    page,
    factory,
  }) => {
    const before = trades(factory.store).length;
    if (store) await page.addInitScript(store);
    await openOffer(page, '5002');
    await button(page, '买入').tap();
    await expect(row(page, '交货地点')).toContainText('北官渡路');
    await button(page, '确定买入').tap();
    await agree(page);
    // The purchase reaches the factory and only the answer is lost. That is why the count of
    // trades at the end is higher by one.
    await loseAnswer(page, 'confirmBuy');
    await button(page, '确定').tap();
    await expect(page.getByText('网络中断，数据可能已提交')).toBeVisible();
    // The same purchase again: the app has to ask first, and the refusal below must not send
    // anything.
    await button(page, '确定').tap();
    await expect(dialog(page)).toContainText('确定再次提交吗？');
    await button(page, '取消').tap();
    await page.goBack();
    // The page has asked anew and shows the rest after the purchase that went through.
    await expect(facts(page)).toContainText(`可订数量${offers(factory.store)[1]!.left}`);
    // Reloading is tried only where the phone can store. In the other two cases the note lives in
    // the open page alone and would be gone.
    if (!store) await page.reload(); // whatever the user has closed meanwhile
    await button(page, '买入').tap();
    // The warning comes up even when the purchase is started again from the offer, not just on the
    // page where the answer was lost.
    await expect(dialog(page)).toContainText('确定再次提交吗？');
    await button(page, '取消').tap();
    expect(trades(factory.store)).toHaveLength(before + 1);
  });
}

test('whoever has bought hears it, also when the page that says so does not come', async ({ page }) => {
  // The code of the page that reports success cannot be loaded.
  await page.route(/SuccessPage/, (route) => route.abort());
  await openOffer(page, '5002');
  await button(page, '买入').tap();
  await expect(row(page, '交货地点')).toContainText('北官渡路');
  await button(page, '确定买入').tap();
  await agree(page);
  // The wait begins before the tap, so a quick answer is not missed.
  const answer = page.waitForResponse(/confirmBuy/);
  await button(page, '确定').tap();
  await answer;
  await page.goBack(); // he does not wait for it
  // The message takes the place of the page that did not come, and it appears although the user
  // has already left.
  await expect(page.getByText('交易成功')).toBeVisible();
  await page.goBack();
  await expect(button(page, '买入')).toBeVisible();
});

test('who is refused because others were faster sees what is left', async ({ page, factory }) => {
  await openOffer(page, '5002');
  // The addresses are held back, so the form opens without one.
  const places = await holdAnswers(page, 'getAddressList');
  await button(page, '买入').tap();
  // This tap must not lead on: the address that arrives a moment later has not been seen by the
  // user yet. The same tap is repeated below.
  await button(page, '确定买入').tap(); // the usual address is still on its way
  places();
  await expect(row(page, '交货地点')).toContainText('北官渡路'); // which the user has to see first
  await button(page, '确定买入').tap();
  await agree(page);
  // Somebody else buys in the meantime: 3 are left, fewer than the 5 that are being ordered.
  offers(factory.store)[1]!.left = 3;
  await button(page, '确定').tap();
  await expect(page.getByText('可订数量不足')).toBeVisible();
  // The fresh details of the offer are held back, so the tap on buying falls into the time when
  // the page still knows the old rest.
  const letThrough = await holdAnswers(page, 'getProductDetail');
  await page.goBack();
  await button(page, '买入').tap(); // at once, and not by what was left before
  letThrough();
  await expect(facts(page)).toContainText('可订数量3');
  await expect(page.getByText('可订数量不足')).toBeVisible();
  // After the new rest has arrived, the form for buying must not open.
  await expect(dialog(page)).toHaveCount(0);
});

test('nothing is bought without a price, and the usual address shows also where the freight is free', async ({
  page,
  factory,
}) => {
  // An offer in which the price is missing. It serves twice, first with a fixed price and then, as
  // priceType 2, for an order.
  const offer = { priceType: '1', leftQuantity: 20, minShippingQuantity: 5, isFreightIncluded: true };
  factory.answer('getProductDetail', { data: offer }, { times: 1 });
  await openOffer(page, '5002');
  await button(page, '买入').tap();
  await expect(page.getByText('单位价格不能为空')).toBeVisible();
  factory.answer('getProductDetail', { data: { ...offer, priceType: '2' } }, { times: 1 });
  // The reload fetches the details again and so gets the second answer.
  await page.reload();
  await button(page, '挂单').tap();
  await expect(row(page, '交货地点')).toContainText('北官渡路');
});

test('an order waits for a price of the user, with the freight to his address', async ({ page, factory }) => {
  const { opened, open } = gate();
  // Holds the request until open is called, then lets it go on to the factory.
  const holdOne = async (route: Route) => {
    await opened;
    await route.continue();
  };
  // Only the first request for the freight is held, the one for the usual address. The one for the
  // other address passes it.
  await page.route(endsWith('calculateFreight'), holdOne, { times: 1 });
  await openOffer(page, '5001');
  await button(page, '挂单').tap();
  await button(page, '确定挂单').tap();
  await expect(page.getByText('请输入买入价格')).toBeVisible();
  // Zero counts as no price. Typing hides the message, so its return after the next tap is a new
  // refusal.
  await field(page, '买入价格').fill('0');
  await expect(page.getByText('请输入买入价格')).toBeHidden();
  await button(page, '确定挂单').tap();
  await expect(page.getByText('请输入买入价格')).toBeVisible();
  // The field takes whole numbers only and drops the point, so 7350.5 turns into 73505.
  await field(page, '买入价格').fill('7350.5');
  await expect(field(page, '买入价格')).toHaveValue('73505');
  await field(page, '买入价格').fill('7350');

  await row(page, '交货地点').tap();
  await button(page, /冯大勇/).tap();
  await expect(dialog(page)).toContainText('177.5');
  const late = page.waitForResponse(/calculateFreight/);
  // The held answer now arrives after the newer one. The freight must stay at 177.5, which belongs
  // to the address chosen last.
  open();
  await late; // the freight to the first address counts no more
  await expect(dialog(page)).toContainText('177.5');

  // Two failures: the first meets the choice of the address, the second the attempt to confirm.
  // The next attempt gets its freight and leads on.
  factory.answer('calculateFreight', { code: '0', msg: '线路维护中' }, { times: 2 });
  await row(page, '交货地点').tap();
  await button(page, /冯大勇/).tap();
  // Without a freight the sheet says that it is still to be worked out, and shows no old amount.
  await expect(dialog(page)).toContainText('根据订单信息计算');
  await button(page, '确定挂单').tap();
  await expect(page.getByText('运费异常,请稍后再试')).toBeVisible();
  await button(page, '确定挂单').tap();

  await expect(facts(page)).toContainText('宁波市');
  await agree(page);
  // The market is closed for one attempt. The user stays on the page and can confirm again.
  factory.answer('confirmOrder', { code: '0', msg: '非期货交易时间' }, { times: 1 });
  await button(page, '确定').tap();
  await expect(dialog(page)).toContainText('当前时间市场休市');
  await button(page, '我知道了').tap();
  await button(page, '确定').tap();
  await expect(title(page, '挂单成功')).toBeVisible();
  // 5 tons at 7350 make 36750, and with the freight of 177.5 the total is 36927.5. The last
  // request is read, since the first one was refused.
  expect(factory.received('confirmOrder').at(-1)!.json).toMatchObject({
    price: '7350',
    quantity: '5',
    addressId: '303',
    freight: 177.5,
    amount: '36750',
    totalAmount: '36927.5',
  });

  await button(page, '查看挂单').tap();
  await expect(facts(page)).toContainText('未成交');
  await button(page, '取消挂单').tap();
  await button(page, '是').tap();
  // The page may be ahead of the factory, so the state in the store is polled.
  await expect.poll(() => pendingOrders(factory.store)[0]!.state).toBe('6');
});

test('prices are there again after a night without a network', async ({ page, factory }) => {
  let isDown = false;
  let tries = 0;
  // Counts the attempts to connect, and turns them away while isDown is set.
  await page.routeWebSocket(/webSocket/, (socket) => {
    tries++;
    if (isDown) void socket.close();
    else socket.connectToServer();
  });
  await page.goto('/#/RawMaterialPage');
  await rows(page).first().getByRole('button').tap();
  await expect(button(page, '挂单')).toBeVisible();
  // The app goes to the background before the connection breaks, as it does on a phone laid aside.
  await setHidden(page, true);
  isDown = true;
  factory.prices.cut();
  // The first connection and four more attempts in vain. The network comes back only after that,
  // so it is the return to the foreground that has to connect again.
  await expect.poll(() => tries).toBe(5);
  isDown = false;
  await setHidden(page, false);
  // The quotation is repeated until the new connection carries it.
  await expect(async () => {
    quote(factory, 'pp2709', 7320);
    await expect(facts(page)).toContainText('7370', { timeout: 200 });
  }).toPass();
  expect(factory.received('getAccessToken')).toHaveLength(2); // the first one may have expired
});

test('prices go on for who slept beside the open offer, though the access has expired', async ({ page, factory }) => {
  factory.answer('getAccessToken', { data: 'yesterday' }, { times: 1 });
  let isMorning = false;
  await page.routeWebSocket(/webSocket/, (socket) => {
    // Once it is morning, connections that still bear the old access are closed, while one with a
    // new access gets through.
    if (isMorning && socket.url().includes('yesterday')) void socket.close();
    else socket.connectToServer();
  });
  await page.goto('/#/RawMaterialPage');
  await rows(page).first().getByRole('button').tap();
  await button(page, '挂单').tap();
  await field(page, '买入价格').fill('7350');
  isMorning = true;
  factory.answer('getCategoryList', { code: '0', msg: '维护中' }, { times: 2 }); // the first tries fail as well
  factory.prices.cut();
  // A second access has to be fetched without any action of the user. The longer timeout leaves
  // room for the pauses between the attempts.
  await expect.poll(() => factory.received('getAccessToken').length, { timeout: 20_000 }).toBe(2);
  // Fetching the access again must not close the form or empty it.
  await expect(field(page, '买入价格')).toHaveValue('7350');
  await page.goBack();
  await expect(async () => {
    quote(factory, 'pp2709', 7320);
    await expect(facts(page)).toContainText('7370', { timeout: 200 });
  }).toPass();
});

test('without prices nobody trades, and a purchase on its way still comes to its end', async ({ page, factory }) => {
  let isDown = true;
  // The clock has to be installed before the page opens, so that its timers can be moved forward
  // below.
  await page.clock.install();
  await page.routeWebSocket(/webSocket/, (socket) => void (isDown ? socket.close() : socket.connectToServer()));
  await page.goto('/#/RawMaterialPage');
  await expect(page.getByText('数据请求异常')).toBeVisible();
  await expect(title(page, '同料报价')).toBeVisible();
  isDown = false;
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toContainText('7350.0'); // though nobody trades now, and no price moves

  await rows(page).nth(1).getByRole('button').tap();
  await button(page, '买入').tap();
  await expect(row(page, '交货地点')).toContainText('北官渡路');
  await button(page, '确定买入').tap();
  await agree(page);
  // The connection breaks while the purchase stands ready to be confirmed.
  isDown = true;
  factory.prices.cut();
  await expect.poll(() => factory.received('getAccessToken').length).toBe(3); // which does not help, either
  await page.clock.fastForward(15_000);
  // The answer is held while the time runs on, so the page without prices appears during the
  // purchase.
  const open = await holdAnswers(page, 'confirmBuy');
  await button(page, '确定').tap();
  await page.clock.fastForward(15_000);
  await expect(page.getByText('数据请求异常')).toBeVisible();
  // The late answer still has to lead to the page that reports success, in spite of the error on
  // the screen.
  open();
  await expect(title(page, '交易成功 !')).toBeVisible();
  await button(page, '继续浏览').tap();
  // After the purchase the lack of prices counts again.
  await expect(page.getByText('数据请求异常')).toBeVisible();
});

test('an order that is being filled in outlasts a gap in the network', async ({ page, factory, context }) => {
  let tries = 0;
  let isDown = false;
  await page.routeWebSocket(/webSocket/, (socket) => {
    tries++;
    if (isDown) void socket.close();
    else socket.connectToServer();
  });
  await page.goto('/#/RawMaterialPage');
  await rows(page).first().getByRole('button').tap();
  await button(page, '挂单').tap();
  await field(page, '买入价格').fill('7350');
  await context.setOffline(true);
  // The sockets are turned away by the test as well, so that the attempts can be counted while the
  // network is off.
  isDown = true;
  factory.prices.cut();
  await expect.poll(() => tries).toBe(5);
  isDown = false;
  await context.setOffline(false);
  // The return of the network alone brings the sixth attempt; the page is neither reloaded nor
  // hidden in between.
  await expect.poll(() => tries).toBe(6);
  await expect(field(page, '买入价格')).toHaveValue('7350');
  // If the app fetched the code of the next page only now, the request would be aborted and the
  // title below would not appear.
  await page.route(/ConfirmOrder/, (route) => route.abort()); // the next page has come before the gap
  await button(page, '确定挂单').tap();
  await expect(title(page, '挂单确认')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(rows(page).first()).toContainText('PP');
});

test('favourites are kept, ticked and removed', async ({ page, factory }) => {
  await openOffer(page, '5003');
  await button(page, '加入自选').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The new favourite stands in front of the earlier ones.
  expect(favourites(factory.store)).toEqual(['5003', '5001', '5004', '5002', '5006']);
  await page.goto('/#/RawMaterialPage');
  await tab(page, '自选').tap();
  await expect(rows(page)).toHaveCount(5);
  await button(page, '管理').tap();
  // Rows 3 and 0 are 5002 and 5003. They are ticked in this order but sent in the order of the
  // list, as 5003,5002.
  await rows(page).nth(3).getByRole('checkbox').tap();
  await rows(page).nth(0).getByRole('checkbox').tap();
  await button(page, '删除').tap();
  await expect(rows(page)).toHaveCount(3);
  expect(factory.received('deleteFavorite')[0]!.json).toMatchObject({ deleteFlag: '0', orderId: '5003,5002' });
  await button(page, '管理').tap();
  await button(page, '全部删除').tap();
  await expect(page.getByText('暂无数据')).toBeVisible();
  // Deleting all of them is asked for by leaving out orderId, not by listing the ids.
  expect(factory.received('deleteFavorite')[1]!.json).not.toHaveProperty('orderId');
});

test('delivery addresses are added, changed, made the usual one and deleted', async ({ page, factory }) => {
  // Reads the store anew at each call, because the addresses change during the test.
  const all = () => addresses(factory.store);
  await page.goto('/#/RawAddressManagePage');
  await button(page, '新增').tap();
  await field(page, '收货人').fill('周静');
  // The form names one missing entry at a time: first the phone number, then the region.
  await button(page, '确定').tap();
  await expect(page.getByText('请输入手机号码')).toBeVisible();
  await field(page, '手机号码').fill('13800138003');
  await button(page, '确定').tap();
  await expect(page.getByText('请选择选择地区')).toBeVisible();
  await row(page, '选择地区').tap();
  await field(page, '搜索').fill('浙');
  await button(page, '浙江省').tap();
  await button(page, '杭州市').tap();
  await expect(button(page, '西湖区')).toBeVisible();
  // Going back from the districts leads to the cities of the same province, so another city can be
  // chosen without starting over.
  await page.goBack();
  await button(page, '宁波市').tap();
  await button(page, '北仑区').tap();
  await expect(row(page, '选择地区')).toContainText('浙江省 宁波市 北仑区');
  await field(page, '详细地址').fill('大港二路 18 号');
  await page.getByRole('checkbox', { name: '作为默认交货地点' }).tap();
  await button(page, '确定').tap();
  await expect(rows(page)).toHaveCount(4);
  // The codes stand for province, city and district, from the largest to the smallest.
  expect(all()[3]).toMatchObject({ codes: ['330000', '330200', '330206'], isDefault: true });

  await expect(rows(page).nth(3)).toContainText('已设默认');
  // When the factory refuses, the mark of the usual address must not move. The second tap succeeds
  // and moves it.
  factory.answer('updateAddress', { code: '0', msg: '请稍后再试' }, { times: 1 });
  await rows(page).nth(0).getByRole('checkbox').tap();
  await expect(page.getByText('请稍后再试')).toBeVisible();
  await expect(rows(page).nth(0)).toContainText('设为默认');
  await rows(page).nth(0).getByRole('checkbox').tap();
  await expect(rows(page).nth(0)).toContainText('已设默认');

  await rows(page).nth(3).getByRole('button', { name: '编辑' }).tap();
  // A region without cities: the choice ends with the province, and a single code is stored in
  // place of the earlier three.
  factory.answer('getCityList', { data: [] }, { times: 1 });
  await row(page, '选择地区').tap();
  await button(page, '澳门特别行政区').tap();
  await expect(row(page, '选择地区')).toContainText('澳门特别行政区');
  await button(page, '确定').tap();
  await expect(rows(page).nth(3)).toContainText('澳门特别行政区 大港二路 18 号');
  expect(all()[3]).toMatchObject({ codes: ['820000'] });

  await rows(page).nth(3).getByRole('button', { name: '删除' }).tap();
  await button(page, '确认').tap();
  await expect(rows(page)).toHaveCount(3);
});

test('an address that has gone is not delivered to; others stay chosen, also when they are corrected', async ({ page }) => {
  await openOffer(page, '5002');
  await button(page, '买入').tap();
  await row(page, '交货地点').tap();
  // An address other than the usual one is chosen, so that it can be told apart from a mere
  // default.
  await button(page, /何玉珍/).tap();
  await row(page, '交货地点').tap();
  await rows(page).filter({ hasText: '何玉珍' }).getByRole('button', { name: '编辑' }).tap();
  await field(page, '详细地址').fill('城北中路 7 号');
  await button(page, '确定').tap();
  await expect(rows(page).filter({ hasText: '城北中路 7 号' })).toBeVisible();
  // The corrected address is still the chosen one, and the form shows its new text without another
  // choice.
  await page.goBack();
  await expect(row(page, '交货地点')).toContainText('城北中路 7 号');
  // Deletes the first address in the list and returns to the form; left is how many must remain.
  const removeFirst = async (left: number) => {
    await row(page, '交货地点').tap();
    await rows(page).first().getByRole('button', { name: '删除' }).tap();
    await button(page, '确认').tap();
    await expect(rows(page)).toHaveCount(left);
    await page.goBack();
  };
  // The first address is not the chosen one, so the choice stays. The second call removes the
  // chosen one itself.
  await removeFirst(2);
  await expect(row(page, '交货地点')).toContainText('城北中路');
  await removeFirst(1);
  await expect(row(page, '交货地点')).not.toContainText('城北中路');
  // One address is still there, but it is not taken in place of the deleted one: the user has to
  // choose again.
  await button(page, '确定买入').tap();
  await expect(page.getByText('请选择交货地点')).toBeVisible();
});

test('an address that has just been corrected is not chosen as it was before', async ({ page }) => {
  await openOffer(page, '5002');
  await button(page, '买入').tap();
  await row(page, '交货地点').tap();
  const card = rows(page).first();
  await card.getByRole('button', { name: '编辑' }).tap();
  await field(page, '详细地址').fill('城北中路 7 号');
  // The list that follows the correction is held back, so the card still shows the old text when
  // it is tapped.
  const open = await holdAnswers(page, 'getAddressList');
  await button(page, '确定').tap();
  // This tap falls on the outdated card and must not choose it. The page stays on the list, where
  // the card then gets its new text and can be tapped again.
  await button(page, /陈志远/).tap();
  open();
  await expect(card).toContainText('城北中路 7 号');
  await button(page, /陈志远/).tap();
  await expect(row(page, '交货地点')).toContainText('城北中路 7 号');
});
