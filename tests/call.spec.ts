/*
 * Follows calls for help through their states: waiting, being dealt with, awaiting confirmation
 * and done. The tests work on the list, the detail page and the form for a new call, and compare
 * the number of rows and the numbers on the tabs before and after a step. The calls come from the
 * factory's store, where a test picks or changes one before it opens the page. Refusals and slow
 * answers are set up in front of that store, to see that the lists and forms survive them.
 */
import type { Page } from '@playwright/test';
import { calls } from '../factory/areas/call';
import { forbidden } from '../factory/areas/permissions';
import { holdAnswers } from './gate';
import { button, dialog, field, rows, tab } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

/**
 * Finds the buttons that open a menu. The attribute keeps them apart from other buttons of the
 * same name.
 */
const filter = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).and(page.locator('[aria-haspopup]'));

test('leads a call from one state to the next', async ({ page, factory }) => {
  const call = calls(factory.store)[0]!;
  // The call gets a copy of its type with the new name. Changing the type itself would rename it
  // for whatever else holds the same object.
  call.type = { ...call.type, name: '缺料' }; // needs no confirmation
  await page.goto('/#/Call');
  await expect(rows(page)).toHaveCount(6);
  await expect(tab(page, '处理中')).toHaveText('处理中4');

  await button(page, '开始处理').first().tap();
  await dialog(page).getByRole('textbox').fill('马上到');
  await agree(page);
  await expect(rows(page)).toHaveCount(5);
  // One call has moved: 6 waiting and 4 in hand have become 5 and 5. When it is ended further
  // down, 4 in hand are left.
  await expect(tab(page, '处理中')).toHaveText('处理中5');
  expect(call.dealt?.remark).toBe('马上到');

  await tab(page, '处理中').tap();
  await expect(tab(page, '待处理')).toHaveText('待处理5');
  await button(page, '结束处理').first().tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await expect(rows(page)).toHaveCount(4);
  await tab(page, '已处理').tap();
  await expect(rows(page).first()).toContainText(call.machine.name);
  await expect(button(page, '结束处理')).toHaveCount(0);
});

test('tells the history of a call, as far as it has come', async ({ page, factory }) => {
  const call = calls(factory.store).find(({ dealt, ended }) => dealt && !ended)!;
  await page.goto(`/#/CallDetail?callId=${call.id}`);
  // A list of texts demands exactly these headings in this order. The call has not been ended, so
  // a section about its end would fail the test.
  await expect(page.getByRole('heading')).toHaveText(['呼叫详情', '发起信息', '开始处理信息']);
  await expect(page.getByText(call.dealt!.remark)).toBeVisible();

  factory.answer('GET/getCallDetailInfo', { code: '0', msg: '呼叫不存在' });
  await page.reload();
  await expect(page.getByRole('main').getByText('呼叫不存在')).toBeVisible();
  // An empty answer replaces nothing, and the call's own data come through again for the next try.
  factory.answer('GET/getCallDetailInfo', {});
  await button(page, '重新加载').tap();
  await expect(page.getByText(call.dealt!.remark)).toBeVisible();
});

test('sends a call back for a reason, or confirms it', async ({ page, factory }) => {
  await page.goto('/#/Call');
  await tab(page, '待确认').tap();
  await button(page, '退回').first().tap();
  await agree(page);
  await expect(page.getByText('请输入退回原因')).toBeVisible();
  await dialog(page).getByRole('textbox').fill('仍有异响');
  await page.touchscreen.tap(200, 20); // puts the keyboard away, and not the text
  await expect(dialog(page).getByRole('textbox')).not.toBeFocused();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('仍有异响');
  await agree(page);
  await expect(rows(page)).toHaveCount(2);
  expect(factory.received('POST/callBackConfirm')[0]!.form).toMatchObject({ remarks: '仍有异响' });

  // Another user was quicker, for one request. The refused call has to stay in the list, 2 rows,
  // and goes only when the second try succeeds, 1 row.
  factory.answer('POST/callConfirm', { code: '0', msg: '呼叫已被他人确认' }, { times: 1 });
  await button(page, '确认').first().tap();
  await expect(page.getByText('呼叫已被他人确认')).toBeVisible();
  await expect(rows(page)).toHaveCount(2);
  await button(page, '确认').first().tap();
  await expect(rows(page)).toHaveCount(1);
});

test('filters the calls, and remembers the kinds', async ({ page, factory }) => {
  await page.goto('/#/Call');
  await tab(page, '已处理').tap();
  await expect(rows(page)).not.toHaveCount(0);
  await filter(page, '全部分类').tap();
  for (const name of ['缺料', '设备故障']) await page.getByRole('menuitemcheckbox', { name }).tap();
  await page.getByRole('menu').getByRole('button', { name: '确定' }).tap();
  await expect(rows(page).filter({ hasText: '品质异常' })).toHaveCount(0);
  await expect(rows(page).filter({ hasText: '缺料' })).not.toHaveCount(0);
  const { callTypeId, callType, machineId } = factory.received('GET/getCallQty').at(-1)!.query;
  // 缺料 was ticked first, yet 设备故障 is sent first: the order does not depend on that of the taps. No
  // machine was chosen, so none is sent.
  expect({ callTypeId, callType, machineId }).toEqual({ callTypeId: '1,3', callType: '设备故障,缺料', machineId: undefined });

  await page.reload();
  // The button bears the names of the chosen kinds. That it is found under them after the reload
  // shows that they were remembered.
  await filter(page, '设备故障,缺料').tap();
  await page.getByRole('menuitemcheckbox', { name: '全部分类' }).tap();
  await page.getByRole('menu').getByRole('button', { name: '确定' }).tap();
  await filter(page, '全部分类').waitFor();
  const { machine } = calls(factory.store)[0]!;
  await filter(page, '全部设备').tap();
  await page.getByRole('menuitem', { name: machine.name }).tap();
  await expect(rows(page)).toHaveCount(1);
  await expect(rows(page)).toContainText(machine.name);
});

test("calls for help from a machine's page", async ({ page, factory }) => {
  const { machine, type } = calls(factory.store)[0]!;
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '9' } });
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}&macName=${machine.name}`);
  await button(page, '导航排序').tap();
  await dialog(page).getByRole('checkbox', { name: '呼叫' }).tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await tab(page, '呼叫').tap();
  await expect(rows(page)).toHaveCount(1);
  await tab(page, '处理中').tap();

  await button(page, '发起呼叫').tap();
  const kind = (name: string) => page.getByRole('radio', { name });
  await expect(page.getByRole('button', { name: '设备名称' })).toContainText(machine.name);
  // The machine already has a waiting call of this kind, and a second one cannot be made. `other`
  // is therefore picked so that it differs from it in any case.
  await expect(kind(type.name)).toBeDisabled();
  const other = type.name === '缺料' ? '设备故障' : '缺料';
  await kind(other).tap();
  await kind(other).tap(); // takes it back
  await button(page, '提交').tap();
  await expect(page.getByText('请选择呼叫分类')).toBeVisible();
  await kind(other).tap();
  await button(page, '提交').tap();
  // 处理中 was open before the form. The list has to change to the waiting calls, or the user would
  // not see the one just made.
  await expect(tab(page, '待处理')).toHaveAttribute('aria-selected', 'true');
  await expect(rows(page)).toHaveCount(2);
  await expect(rows(page).first()).toContainText(other);
  // A remark that was left empty is not sent at all, not even as an empty text.
  expect(factory.received('POST/callMaintenance')[0]!.form).not.toHaveProperty('remarks');
});

test('asks again which calls there are, while the user goes on', async ({ page, factory }) => {
  const asked = () => factory.received('GET/getDeviceCallStatus');
  // With the page's clock in hand, `runFor` lets its timers run through 25 seconds without the
  // test waiting for them.
  await page.clock.install();
  factory.answer('GET/getDeviceCallStatus', { status: 500 }, { times: 1 });
  await page.goto(`/#/AddCall?id=${calls(factory.store)[0]!.machine.id}`);
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  // From here on the answers are held back until `answer` is called, so the second request stays
  // open while the clock runs.
  const answer = await holdAnswers(page, 'getDeviceCallStatus');
  await page.clock.runFor(25_000);
  await field(page, '呼叫备注').tap(); // nothing lies over the form
  answer();
  await expect(page.getByRole('radio')).not.toHaveCount(0);
  // One request failed and one was held back. However often the timer came round in those 25
  // seconds, no third may have been sent while the second was open.
  expect(asked()).toHaveLength(2); // a slow answer counts
});

test('sends no call to a machine that the user cannot see', async ({ page, factory }) => {
  // No machine has this id, so the form has none to send the call to and must ask for one rather
  // than pass the id on.
  await page.goto('/#/AddCall?id=unknown');
  await page.getByRole('radio').first().tap();
  await button(page, '提交').tap();
  await expect(page.getByText('请选择设备')).toBeVisible();
  expect(factory.received('POST/callMaintenance')).toHaveLength(0);
});

test('says why a step cannot be taken', async ({ page, factory }) => {
  // Takes the right to two steps away before the page asks for it, so the buttons are disabled
  // from the start.
  for (const step of ['callMaintenance', 'callToStartMaintenance']) forbidden(factory.store).add(`v2/POST/${step}`);
  await page.goto('/#/Call');
  const refusal = page.getByText('没有功能权限');
  await expect(button(page, '开始处理').first()).toBeDisabled();
  // Playwright would wait for the button to be enabled, hence `force`. A disabled button still has
  // to say why.
  await button(page, '开始处理').first().tap({ force: true });
  await expect(refusal).toBeVisible();
  // Both buttons give the same message. The first must have gone, or the last expectation would be
  // met by it.
  await expect(refusal).toBeHidden();
  await button(page, '发起呼叫').tap({ force: true });
  await expect(refusal).toBeVisible();
});

test('a tap on another column opens that one, and a second tap closes it', async ({ page }) => {
  await page.goto('/#/Call');
  await filter(page, '全部设备').tap();
  await filter(page, '全部数据').tap();
  // The first menu must have closed when the second opened, and the next line shows that the one
  // left is that of the column tapped last.
  await expect(page.getByRole('menu')).toHaveCount(1);
  await expect(page.getByRole('menuitem', { name: '我的处理' })).toBeVisible();
  await filter(page, '全部数据').tap();
  await expect(page.getByRole('menu')).toHaveCount(0);
});
