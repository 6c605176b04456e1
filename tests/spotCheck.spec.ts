/*
 * Walks through spot checks of machines and moulds in the app and compares what the page shows
 * with what the simulated factory has stored and received. A test takes a check from the factory's
 * store, acts on the page, and reads the same object again to see what was saved. Planned answers
 * with `times: 1` make one request fail and let the next through, which shows what the page keeps
 * after a failure. Saving can lag behind typing, so values in the store are often polled.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import { findItem } from '../factory/store/checkItems';
import { day, toMinute } from '../factory/store/Clock';
import { spotChecks } from '../factory/store/spotChecks';
import { loseAnswer } from './gate';
import { button, dialog, front, rows, tab } from './locators';
import { addScanner, lay } from './scanner';
import { agree, fromGallery, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * A name given as a string matches any part of the accessible name, and the filter drops matches
 * that are in the document but not visible. Callers that can still hit several fields add
 * `first()`.
 */
const field = (page: Page, name: string) => front(page).getByRole('textbox', { name }).filter({ visible: true });
const option = (page: Page, item: string, name: string) =>
  front(page).getByRole('radiogroup', { name: item }).filter({ visible: true }).getByRole('radio', { name });
/** The name of an item, which begins with a star where it has to be judged. */
const item = (page: Page, name: string) =>
  front(page)
    .getByRole('button', { name: new RegExp(`^(\\* )?${name}$`) })
    .filter({ visible: true });

test('judges the items of a check, half today and half later, and hands it in', async ({ page, factory }) => {
  // The test holds on to the store's own object, so the expectations on `check` further down see
  // what the requests of the page have changed in it.
  const check = spotChecks(factory.store)[0]!;
  const [machine] = check.objects;
  await page.goto('/#/MacSpotCheckTaskListPage');
  await expect(rows(page)).toHaveCount(8);
  await button(page, machine!.name).tap();
  await option(page, '安全门联锁', '正常').tap();
  await field(page, '液压油温').fill('61.5');
  await expect(page.getByText('2/8')).toBeVisible();
  // 61.5 lies above the range of 30~55℃ that the page of this item shows, so the number turns red.
  // It still counts as judged, as 2/8 shows.
  await expect(field(page, '液压油温')).toHaveCSS('color', 'rgb(236, 64, 59)');

  // What fails is shown with a picture and a reason.
  await item(page, '急停按钮').tap();
  await option(page, '结论', '异常').tap();
  await field(page, '备注').fill('按下后未复位');
  await field(page, '复位人').fill('王伟');
  await button(page, '点击上传图片').tap();
  await fromGallery(page, 'stop.png');
  await button(page, '保存').tap();
  await expect(page.getByText('3/8')).toBeVisible();
  // The second item of the check is 急停按钮. Its conclusion '2' stands for 异常, where 正常 is stored as
  // '1'.
  const stop = check.items[1]!;
  expect(stop).toMatchObject({ conclusion: '2', note: '按下后未复位', customs: [{ title: '复位人', value: '王伟' }] });
  expect(stop.pictures).toHaveLength(1);

  // He leaves the rest for later, and has typed until the last moment.
  await field(page, '现场情况').fill('地面有油');
  // Back follows the typing at once, without a wait for the save. The 4/8 in the list then proves
  // that the last text was stored too: three items were judged before, and this is the fourth.
  await page.goBack();
  // A check that has been begun leaves the list of those to do, so eight rows become seven. It is
  // found again under 点检中.
  await expect(rows(page)).toHaveCount(7);
  await tab(page, '点检中').tap();
  await expect(rows(page).first()).toContainText('4/8');
  await button(page, machine!.name).tap();
  await expect(field(page, '现场情况')).toHaveValue('地面有油');
  await expect(option(page, '急停按钮', '异常')).toBeChecked();

  await button(page, '润滑 0/3').tap();
  await option(page, '导柱油膜', '正常').tap();
  await field(page, '油位').fill('50');
  await page.goBack();
  await expect(button(page, '润滑 2/3')).toBeVisible();
  // Two of the group's three items are answered, so finishing is refused and the message names the
  // item that lacks a conclusion. The check stays open, and the same button works once 油泵动作 is
  // judged.
  await button(page, '完成点检').tap();
  await agree(page);
  await expect(page.getByText('请填写油泵动作')).toBeVisible();
  await button(page, '润滑 2/3').tap();
  await option(page, '油泵动作', '正常').tap();
  await page.goBack();
  await expect(button(page, '润滑 3/3')).toBeVisible();
  // Seven items have been answered by now, though the counter speaks of eight. Finishing therefore
  // does not call for all of them, just for those that have to be judged.
  await button(page, '完成点检').tap();
  await agree(page);
  await expect(page.getByText('已完成本次点检')).toBeVisible();
  await tab(page, '已点检').tap();
  await expect(rows(page).filter({ hasText: machine!.name })).toHaveCount(1);
  expect(check).toMatchObject({ state: '2', review: '2' });
});

test('loses nothing that was typed or chosen on a weak network', async ({ page, factory, context }) => {
  const check = spotChecks(factory.store)[0]!;
  const save = 'POST/justSavePointCheckItemConclusion';
  await page.goto('/#/MacSpotCheckTaskListPage');
  await button(page, check.objects[0]!.name).tap();
  // The first save fails, and the choice must not stay on the page as if it were stored. The plan
  // is used up by that one request, so the next tap on an option is saved.
  factory.answer(save, { status: 500 }, { times: 1 });
  await option(page, '安全门联锁', '异常').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await expect(option(page, '安全门联锁', '异常')).not.toBeChecked();

  // The items are read anew after each answer, also while somebody types, and after a reading that has failed.
  factory.answer('GET/getPointCheckTaskDetail', { code: '0', msg: '请稍后再试' }, { times: 1 });
  // This save succeeds but the reading after it fails. The page has to recover from that, as the
  // next save must bring the counter to 2/8.
  await option(page, '安全门联锁', '正常').tap();
  await expect(page.getByText('请稍后再试')).toBeVisible();
  // The text is typed in two halves with a save and a new reading between them. 2/8 counts 安全门联锁
  // and the first half, 地面.
  await field(page, '现场情况').pressSequentially('地面');
  await expect(page.getByText('2/8')).toBeVisible();
  await expect(field(page, '现场情况')).toBeFocused();
  // These keys go to whatever has the focus. They complete the text only if the new reading has
  // neither replaced the field nor moved the cursor nor put an old value back.
  await page.keyboard.type('有油');
  await expect.poll(() => check.items[5]!.conclusion).toBe('地面有油');

  // Without a network all waits, and he who wants to leave may stay until it is back.
  const dot = rows(page).filter({ hasText: '液压油温' }).locator('i');
  await context.setOffline(true);
  // The number is left unfinished on purpose. The field must go on showing "48." after the save,
  // while the store gets "48".
  await field(page, '液压油温').fill('48.');
  await option(page, '急停按钮', '正常').tap();
  // The first Back asks whether to leave, since conclusions are still unsaved. The second one
  // closes that question and stays on the check, with the choice still marked.
  await page.goBack();
  await expect(dialog(page)).toContainText('部分结论未保存成功');
  await page.goBack();
  await expect(dialog(page)).toBeHidden();
  await expect(option(page, '急停按钮', '正常')).toBeChecked();
  // The dot is grey as long as the value waits, and turns green after the network is back. Nobody
  // taps anything in between, so the page has to send what waits by itself.
  await expect(dot).toHaveCSS('background-color', 'rgb(216, 216, 216)');
  await context.setOffline(false);
  await expect(dot).toHaveCSS('background-color', 'rgb(115, 209, 61)');
  await expect(field(page, '液压油温')).toHaveValue('48.');
  // The whole row of conclusions is compared, so a value saved to the wrong item would show as
  // well. The first is '1' because the refused 异常 left nothing behind, and the two empty ones were
  // not touched.
  await expect.poll(() => check.items.map(({ conclusion }) => conclusion)).toEqual(['1', '1', '48', '', '', '地面有油']);
});

test('a measured value keeps its sign', async ({ page, factory }) => {
  const check = spotChecks(factory.store)[0]!;
  // An item with limits is one that takes a measured number. The minus sign has to survive
  // whatever the field does to its input.
  const measured = check.items.find(({ limits }) => limits)!;
  await page.goto(`/#/MacSpotCheckTaskDetail?spotCheckId=${check.id}`);
  await field(page, measured.content).fill('-3.5');
  await expect.poll(() => measured.conclusion).toBe('-3.5');
});

test('wants the machine scanned before anything is noted of it', async ({ page, factory }) => {
  await addScanner(page);
  const check = spotChecks(factory.store).find(({ needsScan }) => needsScan)!;
  const codeOf = (machineId: string) => `quorvanta:${JSON.stringify({ type: 'machine', machineId, systemType: 'IMM' })}`;
  await page.goto(`/#/MacSpotCheckTaskDetail?spotCheckId=${check.id}`);
  await option(page, '安全门联锁', '正常').waitFor();
  // The code names machine '1', which is not the one of this check. The tap on an option is what
  // brings up the scan, so a code has to be laid down before the tap.
  await lay(page, codeOf('1'));
  await option(page, '安全门联锁', '正常').tap();
  await expect(page.getByText('二维码与设备不符')).toBeVisible();
  await expect(option(page, '安全门联锁', '正常')).not.toBeChecked();
  factory.answer('GET/findByQR', { status: 500 }, { times: 1 });
  // This label is a bare name and not the JSON of `codeOf`, so the server is asked which machine
  // it belongs to. That request fails once, and nothing may be noted.
  await lay(page, check.objects[0]!.name); // the plant's own label
  await option(page, '安全门联锁', '正常').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await lay(page, codeOf(check.objects[0]!.id));
  // Before the scan the place of the value is a button. A scan that fits turns it into a field
  // with the focus, so the user can type at once.
  await button(page, '请输入').first().tap();
  await expect(field(page, '液压油温')).toBeFocused();
  await option(page, '安全门联锁', '正常').tap();
  await expect(option(page, '安全门联锁', '正常')).toBeChecked();
  // One save for three taps on the option: the two that came with a wrong or unresolved code sent
  // nothing. The last tap needed no new scan.
  expect(factory.received('POST/justSavePointCheckItemConclusion')).toHaveLength(1);

  // Who has come to the list by scanning the machine need not do so again.
  const { id, name } = check.objects[0]!;
  // Going to an address that differs only after the # would keep the loaded app and its state. The
  // blank page between them forces a fresh start.
  await page.goto('about:blank');
  await page.goto(`/#/MacSpotCheckTaskListPage?macId=${id}&macName=X`);
  // The address calls the machine X, yet the button bears its real name. It is disabled, so the
  // list stays with the machine that was scanned.
  await expect(button(page, name).first()).toBeDisabled();
  await tab(page, '点检中').tap();
  await rows(page).getByRole('button', { name }).tap();
  // No code is laid down here, so the value can only be saved if arriving with `macId` counts as
  // the scan. It is the second of the eight, after the option chosen before.
  await field(page, '液压油温').fill('41');
  await expect(page.getByText('2/8')).toBeVisible();
});

test('makes one check of several, and takes one out again', async ({ page, factory }) => {
  await page.goto('/#/MacSpotCheckTaskListPage');
  await button(page, 'A01-200T').dispatchEvent('contextmenu'); // a long press
  // The list has eight rows, but six get a checkbox after the long press: not every check can be
  // joined with this one. The pressed one is already chosen, so merging at once finds one check
  // where two are needed.
  await expect(front(page).getByRole('checkbox').filter({ visible: true })).toHaveCount(6);
  await button(page, '合并点检').tap();
  await expect(page.getByText('请选择至少两个点检任务进行合并')).toBeVisible();
  await page.getByRole('checkbox', { name: 'A02' }).tap();
  await page.getByRole('checkbox', { name: 'A03' }).tap();
  await button(page, '合并点检').tap();
  await expect(page.getByText('A01-200T、A02-160T、A03-120T').last()).toBeVisible();
  await option(page, '安全门联锁', '正常').tap();
  await expect(page.getByText('1/8')).toBeVisible();

  await button(page, '全部').tap();
  // The chosen machines come up ticked, so this tap takes A02 out of the check.
  await page.getByRole('checkbox', { name: 'A02' }).tap();
  await button(page, '确定').tap();
  await agree(page);
  await expect(page.getByText('A01-200T、A03-120T').last()).toBeVisible();
  await expect(option(page, '安全门联锁', '正常')).toBeChecked();
  await page.goBack();
  // Of the eight rows three were merged, and the merged check has been begun and stands elsewhere.
  // A02 has come back as a check to do: 8 - 3 + 1 = 6.
  await expect(rows(page)).toHaveCount(6);
  await expect(rows(page).first()).toContainText('A02');
  // The attempt with a single check was stopped on the page and sent no request.
  expect(factory.received('POST/mergeTasksToBeChecked')).toHaveLength(1);
});

test('shows what has become of checks when the answer was lost', async ({ page, factory }) => {
  await page.goto('/#/MacSpotCheckTaskListPage');
  await button(page, 'A01-200T').dispatchEvent('contextmenu');
  for (const name of ['A02', 'A03']) await page.getByRole('checkbox', { name }).tap();
  const count = await rows(page).count();
  await loseAnswer(page, 'POST/mergeTasksToBeChecked');
  await button(page, '合并点检').tap();
  // Three rows have become one, hence two fewer. The page never learned that the merge succeeded,
  // so it has to read the list anew after the failure.
  await expect(rows(page)).toHaveCount(count - 2);

  await page.goBack(); // ends the choice
  // The pattern wants the list separator right after the first name, so it finds the merged check
  // and not one of A01-200T alone.
  await button(page, /^A01-200T、/).tap();
  await button(page, '全部').tap();
  await page.getByRole('checkbox', { name: 'A02' }).tap();
  await loseAnswer(page, 'POST/deleteCheckTaskFromConsolidatedTask');
  await button(page, '确定').tap();
  await agree(page);
  await expect(button(page, 'A02-160T')).toBeVisible();
  // The answer was lost but the work was done. Sending the request again would ask to take out a
  // machine that is no longer in the check.
  expect(factory.received('POST/deleteCheckTaskFromConsolidatedTask')).toHaveLength(1);
});

test('a check that a colleague has finished goes from the list, once the server has refused what was noted of it', async ({
  page,
  factory,
}) => {
  const check = spotChecks(factory.store).find(({ state }) => state === '0')!;
  const name = check.objects[0]!.name;
  await page.goto('/#/MacSpotCheckTaskListPage');
  await button(page, name).tap();
  await button(page, '润滑 0/3').tap();
  // Changing the store directly plays the colleague. It has to happen after the page has read the
  // check as open, or the option could not be tapped.
  check.state = '2';
  await option(page, '导柱油膜', '正常').tap();
  await expect(page.getByText('点检已完成，不能修改')).toBeVisible();
  await page.goBack();
  // Back from the group needs time to show the check again. Without this wait the second Back
  // could come before the first has taken effect.
  await button(page, '完成点检').waitFor();
  await page.goBack();
  await expect(tab(page, '待点检')).toBeVisible();
  await expect(button(page, name)).toHaveCount(0);
});

test('starts a check of a mould that nobody has planned', async ({ page, factory }) => {
  await page.goto('/#/MoldSpotCheckTaskListPage');
  await button(page, '临时点检').waitFor();
  // The page's clock is set back a day before the form opens and forward again while it is open.
  // The request must then carry the day on which the check starts, not the one on which the form
  // was opened.
  await page.clock.setFixedTime(Date.now() - day);
  await button(page, '临时点检').tap();
  const row = (name: string) => front(page).getByRole('button', { name }).filter({ visible: true });
  // The template is tried before a mould is chosen and has to be refused, so the same row is
  // tapped again further down.
  await row('点检模板').tap();
  await expect(page.getByText('请先选择模具')).toBeVisible();
  await page.clock.setFixedTime(Date.now()); // the form has been open since yesterday
  await row('点检模具').tap();
  await front(page).getByRole('checkbox').filter({ visible: true, hasText: 'MJ-' }).first().tap();
  await button(page, '确定').tap();
  await row('点检模板').tap();
  await row('模具产前点检').tap();
  await button(page, '开始点检').tap();
  await expect(button(page, '完成点检')).toBeVisible();
  await page.goBack();
  await tab(page, '点检中').tap();
  await expect(rows(page)).toHaveCount(5);
  expect(spotChecks(factory.store)[0]).toMatchObject({ target: 'mold', isManual: true });
  // The first ten characters of the minute are the date, which is what the form sends.
  expect(factory.received('POST/addMoldTemporaryCheck')[0]!.form.time).toBe(toMinute(Date.now()).slice(0, 10));
});

test('shows the mould checks of all days to a plant that wants it so', async ({ page, factory }) => {
  await page.goto('/#/MoldSpotCheckTaskListPage');
  await tab(page, '已点检').tap();
  await expect(rows(page)).toHaveCount(8);
  await button(page, '点检设置').tap();
  // The first save fails and the sheet has to stay open with the choice in it, as the second tap
  // on 保存 follows without choosing again.
  factory.answer('POST/setMoldPointCheckShowSet', { status: 500 }, { times: 1 });
  await page.getByRole('radio', { name: '全部任务' }).tap();
  await button(page, '保存').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await button(page, '保存').tap();
  await expect.poll(() => rows(page).count()).toBeGreaterThan(8);
});

test('saves what was typed though its row has scrolled away, among hundreds', async ({ page, factory }) => {
  const check = spotChecks(factory.store).find(({ template }) => template.name.includes('年度全面点检'))!;
  await page.goto(`/#/MacSpotCheckTaskDetail?spotCheckId=${check.id}`);
  // The name also fits 11 or 21 号轴承温度, so the first match is taken. Its row is at the top of the
  // list.
  await field(page, '1 号轴承温度').first().fill('99');
  const list = page.getByRole('list').locator('..');
  // Scrolling to the end takes the row away right after typing, which may remove its field before
  // the value was saved. 2/320 then counts the typed value and the last option.
  await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
  await option(page, '320 号紧固点', '正常').tap();
  await expect(page.getByText('2/320')).toBeVisible();
  await list.evaluate((element) => element.scrollTo(0, 0));
  await expect(field(page, '1 号轴承温度').first()).toHaveValue('99');
  expect(findItem(check.items, `${check.id}001`)!.conclusion).toBe('99');
});

test('goes from item to item, and saves what was noted on the way', async ({ page, factory }) => {
  const check = spotChecks(factory.store)[0]!;
  await page.goto(`/#/MacSpotCheckTaskDetail?spotCheckId=${check.id}`);
  await item(page, '液压油温').tap();
  await expect(page.getByText('30~55℃')).toBeVisible();
  await field(page, '结论').fill('40.');
  // Going on saves the item first. When that is refused the page must stay where it is with the
  // typed "40.", so that the same button can try again.
  factory.answer('POST/submitPointCheckResult', { code: '0', msg: '请稍后再试' }, { times: 1 });
  await button(page, '下一项').tap();
  await expect(page.getByText('请稍后再试')).toBeVisible();
  await expect(field(page, '结论')).toHaveValue('40.');
  await button(page, '下一项').tap();
  await expect(page.getByText('对照样品瓶')).toBeVisible();
  expect(check.items[2]!.conclusion).toBe('40');
  await button(page, '下一项').tap(); // to a group
  await option(page, '油泵动作', '正常').tap();
  await page.goBack();
  await expect(button(page, '润滑 1/3')).toBeVisible();
  await expect(field(page, '液压油温')).toHaveValue('40');
  await item(page, '现场情况').tap();
  await button(page, '下一项').tap();
  await expect(page.getByText('已经是最后一项了')).toBeVisible();
  await field(page, '备注').fill('已清理');
  // The note on the last item is not saved yet, so Back asks first. Cancelling keeps the text, and
  // agreeing throws it away and leaves.
  await page.goBack();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await expect(field(page, '备注')).toHaveValue('已清理');
  await page.goBack();
  await agree(page);
  await expect(button(page, '完成点检')).toBeVisible();
  // One request was refused and one succeeded, both for 液压油温. Passing items without a change and
  // giving up the note added none.
  expect(factory.received('POST/submitPointCheckResult')).toHaveLength(2);
});

test('lets those who may approve a check or declare it void', async ({ page, factory }) => {
  // Two finished checks are needed, neither approved nor void, since the first is used up by the
  // approval and the second is declared void.
  const ended = spotChecks(factory.store).filter(({ state, review, isVoid }) => state === '2' && review === '2' && !isVoid);
  const [first, second] = ended;
  const open = async (id: string) => {
    await page.goto('about:blank');
    await page.goto(`/#/MacSpotCheckTaskDetail?spotCheckId=${id}&checkStatus=2`);
  };
  // One right is withdrawn before the check opens, so 作废 is refused while 审核 on the same page
  // still works.
  forbidden(factory.store).add('deviceTally/v1/POST/invalidMacCheck');
  await open(first!.id);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(button(page, '完成点检')).toHaveCount(0);
  await fromMenu(page, '作废');
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  await fromMenu(page, '审核');
  await agree(page);
  await expect(page.getByText('审核成功')).toBeVisible();
  expect(first!.review).toBe('1');

  forbidden(factory.store).clear();
  await open(second!.id);
  await fromMenu(page, '作废');
  await dialog(page).getByRole('textbox').fill(' 重复 ');
  await agree(page);
  await expect.poll(() => second!.isVoid).toBe(true);
  // The reason arrives without the spaces around it. It is the first such request, so the refused
  // attempt never reached the server.
  expect(factory.received('POST/invalidMacCheck')[0]!.form).toMatchObject({ pointCheckId: second!.id, reason: '重复' });
});

test('says what was found also where the plant offers other conclusions by now', async ({ page, factory }) => {
  // The stored conclusion has the id '3', but the plant's options below list just '1'. The text
  // must come from the name saved with the item, as a lookup among the options would find nothing.
  const found = { itemId: '1', checkContent: '安全门联锁', conclusionType: '4', conclusionId: '3', conclusionName: '已拆除' };
  const checkItem = [{ ...found, optListConclusion: [{ conclusionId: '1', conclusionName: '正常' }] }];
  factory.answer('GET/getPointCheckTaskDetail', { data: { checkItem } });
  await page.goto('/#/MacSpotCheckTaskDetail?spotCheckId=5&checkStatus=2');
  await expect(page.getByText('已拆除')).toBeVisible();
});

test("shows the checks of a machine, and of its mould, on the machine's page", async ({ page, factory }) => {
  const check = spotChecks(factory.store)[0]!;
  const [machine] = check.objects;
  // This answer decides which tabs the machine's page shows and has to be planned before it opens.
  // 点检 is then added by way of the sorting dialog.
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '7,17' } });
  await page.goto(`/#/HomeDetailPage?macId=${machine!.id}&macName=${machine!.name}`);
  await button(page, '导航排序').tap();
  await dialog(page).getByRole('checkbox', { name: '点检' }).tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await tab(page, '点检').first().tap();
  await expect(rows(page)).toHaveCount(1);
  await rows(page).getByRole('button', { name: machine!.name }).dispatchEvent('contextmenu'); // a long press
  await expect(page.getByRole('checkbox', { name: machine!.name })).toBeChecked();
  // Back first ends the choice and takes the checkboxes away. The machine's page stays open, as
  // the next tap shows.
  await page.goBack();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await button(page, '设备点检').tap();
  await page.getByRole('menuitem', { name: '模具点检' }).tap();
  await expect.poll(() => factory.received('GET/getListMoldPointCheckTasks').length).toBe(1);
  const machineMould = factory.store.plants.IMM.machines.find(({ id }) => id === machine!.id)?.task?.mould;
  const asked = factory.received('GET/getListMoldPointCheckTasks')[0]!.query;
  // The list of mould checks is asked for by the mould in the machine's current task. The task may
  // be absent, and then '1' is expected.
  expect(asked.moldId).toBe(machineMould?.id ?? '1');
});
