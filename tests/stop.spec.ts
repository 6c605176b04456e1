/*
 * Enters, ends, lists and filters the stops of machines in the app, against a simulated factory.
 * Tests open the stop tab of one machine or the page of all stops, and compare what is shown with
 * the store and with the requests received. Some put a stop into the store or end it there, which
 * plays a colleague whose act the page has not read yet. Others hold back an answer or a script,
 * so that the user acts while the page still waits; the release must come after that act.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { hour, minute } from '../factory/store/Clock';
import { endStop, openStopOf, stop } from '../factory/store/dispatch';
import type { Machine } from '../factory/store/Machine';
import { answersFrom, gate, holdAnswers } from './gate';
import { button, field, rows, title } from './locators';
import { expect, test } from './test';

/** A machine that has stood still a few times in this shift. */
const machineOf = ({ store }: Factory) =>
  store.plants.IMM.machines.find((one) => one.stretches(one.clock.today + 8 * hour, one.clock.now()).length > 3)!;

/**
 * Waits for the button that enters a stop, so callers can use the tab at once. A stop put into the
 * store before this call is there when the page first reads it.
 */
async function openStops(page: Page, { id, name }: Machine) {
  await page.goto(`/#/HomeDetailPage?macId=${id}&macName=${name}`);
  await page.getByRole('tab', { name: '停机' }).tap();
  await expect(button(page, '停机录入')).toBeVisible();
}

test('a stop is entered for a machine, stands in its list and is ended', async ({ page, factory }) => {
  const machine = machineOf(factory);
  await openStops(page, machine);
  await button(page, '停机录入').tap();
  await expect(page.getByText(`${machine.name}(共1个)`)).toBeVisible();
  // The form was opened from the machine's own page, so the machine is fixed and there is nothing
  // to choose it with. From the list of all stops the same form does offer 停机设备.
  await expect(page.getByRole('button', { name: '停机设备' })).toHaveCount(0);
  await expect(page.getByText(`ZC-${machine.id}`)).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('请选择停机原因')).toBeVisible();

  await page.getByPlaceholder('搜索').fill('人员');
  // Typing 人员 narrows the reasons to those that contain it, so 待料 has to go while 人员不足 stays.
  await expect(button(page, '待料')).toBeHidden();
  await button(page, '人员不足').tap();
  await page.getByLabel('备注').fill('夜班缺两人');
  await page.getByLabel('影响产量').fill('120');
  // The first entry is refused by the server. The form must keep the reason, the note and the
  // number, because the second tap on 提交 fills in nothing again.
  factory.answer('POST/stopStartRecord', { code: '0', msg: '该原因已停用' }, { times: 1 });
  await button(page, '提交').tap();
  const refusal = page.getByRole('status').filter({ hasText: '录入失败' });
  await expect(refusal).toHaveText('该原因已停用 录入失败'); // he also reads why
  await button(page, '提交').tap();
  await expect(page.getByText('录入成功')).toBeVisible();
  await expect(page.getByText('已停机')).toBeVisible();
  await expect(rows(page).first()).toContainText('人员不足');
  expect(openStopOf(machine)).toMatchObject({ machine, note: '夜班缺两人' });
  const { customs } = factory.received('POST/stopStartRecord')[0]!.form;
  // The plant's own fields travel as one JSON string. Matching against an array also checks its
  // length, so exactly these two are sent: the one filled in beforehand and the typed 120.
  expect(JSON.parse(customs!)).toMatchObject([{ value: `ZC-${machine.id}` }, { value: '120' }]);

  // The factory's clock is moved, not the test's: the stop gets a length of 20 minutes without any
  // waiting, and the row shows it after the end.
  factory.clock.pass(20 * minute);
  await button(page, '停机结束').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  await expect(page.getByText('已停机')).toBeHidden();
  await expect(rows(page).first()).toContainText('20分钟');
  expect(openStopOf(machine)).toBeUndefined();
});

test('a stop that a colleague has ended goes from the tab, and none ends before its steps are known', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const by = factory.store.people[1]!;
  // The stop is placed in the store before the page opens, under another person's name, so the tab
  // shows it as going on.
  stop(machine, { by, reasonId: 'R1' });
  await openStops(page, machine);
  // Ending a stop needs two readings first. Here the steps fail, and further down the details of
  // the machine do. Neither time may the question appear, because it would let the stop end on
  // unknown grounds.
  factory.answer('GET/getDeviceFlowStatus', { status: 500 }, { times: 1 });
  await button(page, '停机结束').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  factory.answer('GET/getHomePageDetails', { code: '0', msg: '稍后再试' }, { times: 1 });
  await button(page, '停机结束').tap();
  await expect(page.getByText('稍后再试')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  // The colleague ends the stop while the page still shows it as going on. The confirmation then
  // comes too late, and the page must say so and drop the stop.
  endStop(machine, by);
  await button(page, '停机结束').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('停机已结束')).toBeVisible();
  await expect(page.getByText('已停机')).toBeHidden();
});

test('the timeline says what the machine did, and a period is asked for by its code', async ({ page, factory }) => {
  await openStops(page, machineOf(factory));
  // Two pixels from the left edge lies the start of the timeline, so the tooltip tells of the
  // stretch that begins at 08:00. The s flag lets the pattern run across line breaks.
  await page.getByRole('img', { name: '->' }).tap({ position: { x: 2, y: 9 } });
  await expect(page.getByRole('tooltip')).toContainText(/工作.* 08:00 -> /s);

  // A function, because the last request changes with each choice of a period. Without a choice
  // the page sends no `timeType` at all.
  const asked = () => factory.received('GET/downtimeRecord').at(-1)!.query;
  expect(asked().timeType).toBeUndefined();
  await page.getByRole('radio', { name: '7天' }).tap();
  await expect.poll(() => asked().timeType).toBe('3');

  await page.getByRole('radio', { name: '自定义' }).tap();
  // Cancelling leaves a custom period without a start or an end, so the list is emptied and not
  // left with the rows of the 7 days.
  await button(page, '取消').tap();
  await expect(page.getByText('请选择开始和结束时间')).toBeVisible();
  await expect(rows(page)).toHaveCount(0);
  await page.getByRole('radio', { name: '自定义' }).tap();
  await button(page, /^确[定认]$/).tap();
  await expect.poll(() => asked()).toMatchObject({ timeType: '4', startTime: expect.stringMatching(/^\d{4}-\d\d-\d\d 00:00$/) });
});

test('the timeline of a period that was given up shows no more', async ({ page, factory }) => {
  await openStops(page, machineOf(factory));
  const { opened, open } = gate();
  // The pattern holds back just the bar of the 7 days. That of the shift chosen next gets through,
  // so the older answer arrives last.
  await page.route(/stopRainbowBarData.*timeType=3/, async (route) => {
    await opened;
    await route.continue();
  });
  const timeline = page.getByRole('img', { name: '->' });
  await page.getByRole('radio', { name: '7天' }).tap();
  await page.getByRole('radio', { name: '上一班' }).tap();
  await expect(timeline).toHaveAccessibleName(/20:00 -> .* 08:00/);
  open();
  // The late answer has to have arrived before the name is checked again. Otherwise the second
  // check could pass while nothing had happened yet.
  await expect.poll(() => answersFrom(page, /stopRainbowBarData.*timeType=3/)).toBe(1);
  await expect(timeline).toHaveAccessibleName(/20:00 -> .* 08:00/);
});

test('only the stops that the user wants to see are listed', async ({ page, factory }) => {
  await page.goto('/#/StopRecord');
  await button(page, '筛选设置').tap();
  const sheet = page.getByRole('dialog');
  // The letter is dropped, so the lower limit becomes 10. With an upper limit of 5 the page
  // refuses; an empty upper limit means none.
  await sheet.getByRole('textbox').first().fill('1x0');
  await sheet.getByRole('textbox').last().fill('5');
  await button(page, '确定').tap();
  await expect(page.getByText('时长下限应小于等于上限')).toBeVisible();
  await sheet.getByRole('textbox').last().fill('');
  await page.getByRole('checkbox', { name: '全不选' }).tap();
  await button(page, '未填写').tap();
  await button(page, '确定').tap();
  await expect(page.getByText('显示规则：停机时长 大于10分钟 | 停机原因 填写+未填写')).toBeVisible();
  // One request is expected, so the attempt with 10 above 5 was stopped on the page. No reason is
  // chosen, and `isItNecessary` carries the wish for stops without one.
  expect(factory.received('POST/shutdownScreening').map(({ form }) => form)).toMatchObject([
    { isItNecessary: '1', stopReasonIds: '', lowerStopTime: '10', upperStopTime: '', isSelectAll: '0' },
  ]);
  await expect(rows(page).filter({ hasNotText: '原因未填写' })).toHaveCount(0);
  // An empty list would satisfy the line above as well, so at least one row is asked for.
  await expect(rows(page).first()).toBeVisible();
});

test('a shift without stops shows none, whatever the server sends in their place', async ({ page, factory }) => {
  // An empty string comes where the page expects a list. It must read this as no stops and not
  // fail on it.
  factory.answer('GET/downtimeRecord', { data: '' });
  await page.goto('/#/StopRecord');
  await expect(page.getByText('暂无数据')).toBeVisible();
});

test('a reason is filled in where the machine knew none', async ({ page }) => {
  await page.goto('/#/StopRecord');
  const missing = rows(page).filter({ hasText: '原因未填写' }).first();
  // The row is found by the text that is about to vanish, so `missing` would slip to the next such
  // row once the reason is filled in. Its position is kept instead, to look at the same row
  // afterwards.
  const place = await missing.evaluate((row) => [...document.querySelectorAll('[role=listitem]')].indexOf(row));
  await missing.getByRole('button', { name: '原因填写' }).tap();
  await button(page, '确定').tap();
  await expect(page.getByText('请选择停机原因')).toBeVisible();
  await expect(page.getByText('请选择停机原因')).toBeHidden();
  await button(page, '停电').tap();
  await button(page, '确定').tap();
  await expect(rows(page).nth(place)).toContainText('停电');
});

test('the machines are chosen, and remembered', async ({ page, factory }) => {
  const [first, second] = factory.store.plants.IMM.machines;
  await page.goto('/#/StopRecord');
  await button(page, '全部设备').tap();
  for (const { name } of [first!, second!]) await page.getByRole('menuitemcheckbox', { name }).tap();
  await button(page, '确定').tap();
  // The ids go out in one value, joined by a comma in the order of the taps. The poll waits for
  // the list to be asked for anew.
  await expect.poll(() => factory.received('GET/downtimeRecord').at(-1)!.query.macId).toBe(`${first!.id},${second!.id}`);
  // A reload clears what the page holds in memory, so the names can only come back from something
  // that outlasts it.
  await page.reload();
  await expect(button(page, `${first!.name},${second!.name}`)).toBeVisible();
});

test('a stop that goes on is asked about, or refused for the same reason', async ({ page, factory }) => {
  const machine = machineOf(factory);
  const stopFor = async (reason: string) => {
    await button(page, '停机录入').tap();
    await button(page, reason).tap();
    await button(page, '提交').tap();
  };
  await openStops(page, machine);
  await stopFor('待料');
  await expect(page.getByText('已停机')).toBeVisible();
  // The same reason is refused while the stop goes on, and the form stays open for another one. A
  // different reason leads to a question instead.
  await stopFor('待料');
  await expect(page.getByText('该设备已录入待料停机原因，请选择其它停机原因')).toBeVisible();
  await button(page, '设备故障').tap();
  await button(page, '提交').tap();
  await expect(page.getByRole('dialog')).toContainText('当前设备已录待料停机，是否继续?');
  await page.getByRole('dialog').getByRole('button').last().tap();
  await expect(title(page, '设备维修申请')).toBeVisible();
  // Back leads from the repair straight to the machine, so the form of the stop must have been
  // taken out of the history.
  await page.goBack(); // the form that led there has gone
  await expect(page.getByText('已停机')).toBeVisible();
  // Two requests for three attempts: the repeated 待料 was stopped before it was sent, and the other
  // two went through.
  expect(factory.received('POST/stopStartRecord')).toHaveLength(2);
  expect(factory.received('GET/hasInterfacePermission').at(-1)!.query.paths).toBe('deviceFix/v2/POST/addFixApply');
});

test('a stop is entered once, and its form can be left, though the repair that it calls for does not come', async ({
  page,
  factory,
}) => {
  const machine = machineOf(factory);
  const enterStop = async () => {
    await button(page, '停机录入').tap();
    await button(page, '设备故障').tap();
    await button(page, '提交').tap();
    await expect(page.getByText('录入成功')).toBeVisible();
    await expect(page.getByText('请稍后')).toBeVisible();
    await page.goBack();
  };
  await openStops(page, machine);
  // The stop is stored, but the answer that tells how the repair goes on is held back. Back must
  // work during this wait, and the release comes after the user has left.
  const answer = await holdAnswers(page, 'GET/getFixProcess');
  await enterStop();
  await expect(page.getByText('已停机')).toBeVisible();
  answer();

  // The first stop is ended in the store so that the second entry meets a machine that runs. With
  // an open stop the page would ask whether to go on.
  endStop(machine, factory.store.people[1]!);
  const { opened, open } = gate();
  // This time the script of the repair page is held back, so the wait comes at a later point than
  // before.
  await page.route(/FixApplyPage.*\.js/, (route) => opened.then(() => route.continue()));
  await enterStop();
  open();
  await button(page, '提交').tap();
  await expect(title(page, '设备维修申请')).toBeVisible();
  // One request for each of the two entries. The further tap on 提交 leads to the repair without
  // entering the stop again.
  expect(factory.received('POST/stopStartRecord')).toHaveLength(2);
});

test('Back asks nothing once a stop has been entered, though nobody knows what follows', async ({ page, factory }) => {
  await openStops(page, machineOf(factory));
  await button(page, '停机录入').tap();
  await button(page, '待料').tap();
  await field(page, '备注').fill('等颗粒料');
  // The entry is accepted with a `repairStatus` that leads the page nowhere. The typed note would
  // otherwise make Back ask, but it has been sent, so Back must lead straight to the tab.
  factory.answer('POST/stopStartRecord', { data: { repairStatus: '3' } });
  await button(page, '提交').tap();
  await expect(page.getByText('录入成功')).toBeVisible();
  await page.goBack();
  await expect(button(page, '停机录入')).toBeVisible();
});

test('a stop of several machines is entered at once', async ({ page, factory }) => {
  const machines = factory.store.plants.IMM.machines.slice(0, 2);
  await page.goto('/#/StopRecord');
  await button(page, '停机录入').tap();
  await page.getByRole('button', { name: '停机设备' }).tap();
  // The name of a machine can stand on the page below as well, so the last exact match is taken,
  // which is the one in the list that was opened last.
  for (const { name } of machines) await page.getByText(name, { exact: true }).last().tap();
  await button(page, '确定').tap();
  await expect(page.getByText('(共2个)')).toBeVisible();
  await button(page, '停电').tap();
  await button(page, '提交').tap();
  await expect(page.getByText('录入成功')).toBeVisible();
  // One entry has to give a stop for each machine, so both names are looked up in the list.
  for (const { name } of machines) await expect(rows(page).filter({ hasText: name }).first()).toContainText('停电');
});

test('all stops that go on can be ended in one place', async ({ page, factory }) => {
  const machine = machineOf(factory);
  stop(machine, { by: factory.store.people[1]!, reasonId: 'R1' });
  await page.goto('/#/StopRecord');
  await button(page, '停机录入').tap();
  await page.getByRole('tab', { name: '停机结束' }).tap();
  await rows(page).filter({ hasText: machine.name }).getByRole('button', { name: '停机结束' }).tap();
  await expect(page.getByRole('dialog')).toContainText(`确认要让设备${machine.name}结束停机吗?`);
  await page.getByRole('dialog').getByRole('button').last().tap();
  // The empty list shows that this was the one stop going on, and that its row went without a
  // reload.
  await expect(page.getByText('暂无数据')).toBeVisible();
  expect(openStopOf(machine)).toBeUndefined();
});

test('who may not enter stops is told so', async ({ page, factory }) => {
  forbidden(factory.store).add('v3/POST/stopStartRecord').add('v2/GET/getMachineStopRecordList');
  await page.goto('/#/StopRecord');
  for (const name of ['停机录入', '手动停机记录']) {
    // `force` skips the wait until the button can be tapped, so the tap is made even if the page
    // marks it as out of use. The page must then answer with the reason.
    await button(page, name).tap({ force: true });
    await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
    // The message has to be gone before the next round, or the one from the first button would
    // pass for that of the second.
    await expect(page.getByText('没有功能权限，请联系管理员')).toBeHidden();
  }
});

test('the stops that people have entered are listed, each with its details', async ({ page, factory }) => {
  const { ledger } = factory.store.plants.IMM;
  // A stop with `by` was entered by a person, while those that the machine reported itself have
  // none. The custom value is added to it before the page reads the details.
  const entered = ledger.stops().find(({ by }) => by)!;
  ledger.say(entered, { customs: JSON.stringify([{ key: 'custom2', name: '影响产量', type: '2', value: '120' }]) });
  await openStops(page, entered.machine);
  await button(page, '手动停机记录').tap();
  await expect(title(page, '手动停机记录')).toBeVisible();
  await rows(page).filter({ hasText: entered.by!.name }).first().getByRole('button').tap(); // the page below names nobody
  await expect(page.getByText('停机结束人')).toBeVisible();
  // The page below is still in the document, so the last main part is the one with the details.
  // The person who ended the stop is looked for there.
  await expect(page.getByRole('main').last()).toContainText(entered.endedBy!.name);
  await expect(page.getByText('影响产量120')).toBeVisible();
  expect(factory.received('GET/handStopDetails')[0]!.query.downtimeId).toBe(entered.id);
});

test('the head bar can be used while a menu is open, which then closes', async ({ page }) => {
  await page.goto('/#/StopRecord');
  await button(page, '全部设备').tap();
  await expect(page.getByRole('menuitemcheckbox').first()).toBeVisible();
  // The tap must reach the head bar although the menu is open. A layer over the whole page would
  // catch it and merely close the menu.
  await button(page, '手动停机记录').tap();
  await expect(page.getByRole('heading', { name: '手动停机记录' })).toBeVisible();
  await expect(page.getByRole('menu')).toHaveCount(0);
  // The list of stops is still in the document with a button of the same name, so the last one
  // belongs to the page on top.
  await button(page, '返回').last().tap();
  await expect(page.getByRole('heading', { name: '停机记录', exact: true })).toBeVisible();
});
