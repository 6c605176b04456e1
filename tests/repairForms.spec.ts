/*
 * Drives the repair pages in a browser against a simulated factory: applying for a repair, filling
 * it in, suspending, completing, revoking and correcting it. The helpers work the form's rows by
 * their visible names. A typical test brings an order of the store into the wanted state, opens
 * its page by link, acts, and compares the screen with the order and with the requests that the
 * factory received. Test and factory share the order objects, so a change on either side shows on
 * the other. Prepared failures, held answers and clock times have to be in place before the step
 * that meets them.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { hour, toMinute } from '../factory/store/Clock';
import { lead, type RepairProcess, repairs, type RepairState } from '../factory/store/repairs';
import type { Target } from '../src/entity/Target';
import { holdAnswers, loseAnswer } from './gate';
import { dialog, front, tab } from './locators';
import { agree, fromGallery } from './steps';
import { expect, test } from './test';

/**
 * Names match as substrings unless `exact` is set: '提交' alone also finds '重新提交'. Hidden matches
 * are filtered out, so a count of 0 means that none can be seen, not that none is in the DOM.
 */
const button = (page: Page, name: string, exact = false) =>
  front(page).getByRole('button', { name, exact }).filter({ visible: true });
const field = (page: Page, name: string) => front(page).getByRole('textbox', { name });

/**
 * Takes the first match and hands out the order itself, which tests change before the page loads
 * and poll afterwards. If the store has no order in that state, the result is undefined despite
 * its type, and the test fails at its first use.
 */
const orderIn = ({ store }: Factory, state: RepairState, target: Target = 'device') =>
  repairs(store).orders.find((order) => order.target === target && order.state === state)!;
/**
 * Machines and moulds have separate processes. Call it before the page is opened, so that the page
 * starts out with the new setting.
 */
function setProcess({ store }: Factory, target: Target, process: RepairProcess) {
  repairs(store).process[target] = process;
}

/**
 * The row is found by part of its name, since its button also contains the value chosen so far.
 * The entry has to match in full, so a longer entry that contains the same words is not taken.
 */
async function choose(page: Page, row: string, entry: string) {
  await button(page, row).tap();
  await dialog(page).getByText(entry, { exact: true }).tap();
}
/** From the plant's own lists, which have a page of their own. */
async function tick(page: Page, row: string, ...entries: string[]) {
  await button(page, row).tap();
  // A tap toggles the box, so an entry that is already ticked would be cleared. The choice is
  // confirmed once, after the last entry.
  for (const entry of entries) await page.getByRole('checkbox', { name: entry }).tap();
  await button(page, '确定').tap();
}
/**
 * The last button of the region is the one that adds; buttons of pictures already there come
 * before it.
 */
async function addPicture(page: Page, row: string, name: string) {
  await page.getByRole('region', { name: row }).getByRole('button').last().tap();
  await fromGallery(page, name);
}

test('a stop asks for a repair with pictures, and nothing is lost while the server fails', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[2]!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}&macName=${machine.name}`);
  await tab(page, '停机').tap();
  await button(page, '停机录入').tap();
  await button(page, '设备故障').tap();
  await field(page, '备注').fill('合模时有异响');
  await button(page, '提交').tap();

  // Handing in the stop has led on to the repair form, which takes over the machine and the note.
  // The note later arrives as `applyNote`, apart from the description, which becomes
  // `faultPhenomenon`.
  await expect(button(page, '故障设备')).toContainText(machine.name);
  await expect(button(page, '紧急程度')).toContainText('一般');
  await expect(field(page, '备注')).toHaveValue('合模时有异响');
  await tick(page, '故障部位', '液压系统', '传动部件');
  await tick(page, '问题类型', '异响');
  await field(page, '故障描述').fill('每次合模都响');
  await addPicture(page, '图片', 'clamp.png');

  // One upload is cut off, and the next goes through. Pictures are uploaded before the application
  // is sent, so after this failure the factory must not have received an application.
  await page.route('**/oss/**', (route) => route.abort(), { times: 1 });
  await button(page, '提交').tap();
  await expect(page.getByText('图片上传失败，请重试')).toBeVisible();
  expect(factory.received('POST/addFixApply')).toEqual([]);
  // This time the upload works and the server refuses the application itself. The form must keep
  // its entries, because the third tap sends them without filling in anything again.
  factory.answer('POST/addFixApply', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '提交').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await expect(field(page, '故障描述')).toHaveValue('每次合模都响');
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();

  // A new order stands at the front of the list.
  const [order] = repairs(factory.store).orders;
  expect(order).toMatchObject({ object: { id: machine.id }, state: 'checking' });
  expect(order!.written).toMatchObject({ fixObjId: '00,03', faultPhenomenon: '每次合模都响', applyNote: '合模时有异响' });
  // The images are kept as JSON text. `toMatchObject` also compares the length of arrays, so the
  // repeated attempts must not have left the picture in the list twice.
  expect(JSON.parse(order!.written.applyImages!)).toMatchObject([{ ossKey: expect.stringMatching(/\/AddMacFix\/.+\.png$/) }]);
});

test('a machine’s page leads to its application; another workshop begins it anew', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[2]!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}&macName=${machine.name}`);
  await button(page, '导航排序').tap();
  await dialog(page).getByRole('checkbox', { name: '维修' }).tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await page.getByRole('tab', { name: '维修', exact: true }).tap();
  await button(page, '新增').tap();
  await expect(button(page, '故障设备')).toContainText(machine.name);
  await expect(page.getByText(`ZC-${machine.id}`)).toBeVisible();
  // A number typed by hand comes first, so that the check shows the generated one replacing it:
  // 'A-1' turns into 'WX' and digits.
  await field(page, '维修单号').fill('A-1');
  await button(page, '自动生成').tap();
  await expect(field(page, '维修单号')).toHaveValue(/^WX\d+$/);

  // Another workshop has other machines and lists, so the machine is dropped, the urgency returns
  // to its default and the dictionary is asked for anew with the new type.
  await choose(page, '车间属性', '机加工');
  await expect(button(page, '故障设备')).toContainText('请选择');
  await expect(button(page, '紧急程度')).toContainText('一般');
  await expect(page.getByText(`ZC-${machine.id}`)).toBeHidden(); // what the plant's fields said of the machine before
  expect(factory.received('deviceFix/v2/GET/getDictionaryData').at(-1)!.query.sysType).toBe('CNC');
  await button(page, '提交').tap();
  await expect(page.getByText('请选择故障设备')).toBeVisible();
});

test('the result of a repair is one of the workshop that it was done in', async ({ page }) => {
  await page.goto('/#/FixMacSimplePage?processType=0');
  // The result is chosen before the workshop, because it is the change of workshop that has to
  // clear it.
  await choose(page, '维修结果', '已修复');
  await choose(page, '车间属性', '机加工');
  await expect(button(page, '维修结果')).toContainText('请选择');
});

// Each row gives the name for the title, the kind of order, the answer tapped in the closing
// dialog and the fields which that answer must add to the order. Only the mould's answer asks for
// a trial as well.
for (const [name, target, way, sent] of [
  ['machine', 'device', '否', { fixCompleteCheck: '0' }],
  ['mould', 'mold', '结束并申请试模', { fixCompleteCheck: '0', trial: '3' }],
] as const) {
  test(`a ${name}'s repair is filled in, suspended and completed once, however often one taps`, async ({ page, factory }) => {
    const order = orderIn(factory, 'fixing', target);
    order.isSuspended = false;
    // Both failures last for one request, so the form first comes up without its order and '重新加载'
    // can then fetch it.
    factory.answer('GET/getFixRecordDetails', { code: '0', msg: '服务器忙' }, { times: 1 });
    factory.answer('GET/getFixHangUpCategory', { code: '0', msg: '服务器忙' }, { times: 1 });
    // 'device' gives FixMacComplexEditPage, 'mold' gives FixMoldComplexEditPage.
    await page.goto(`/#/FixM${target === 'device' ? 'ac' : 'old'}ComplexEditPage?recordId=${order.id}&processType=1`);
    await expect(button(page, '挂起')).toBeVisible();
    await expect(button(page, '暂存')).toBeHidden(); // an empty form would take the place of the order
    await button(page, '重新加载').tap();

    await button(page, '挂起').tap();
    await dialog(page).getByRole('button', { name: '等待备件' }).tap();
    await page.getByRole('menuitem', { name: '等待厂家' }).tap();
    await dialog(page).getByRole('textbox').fill('周五到场');
    await agree(page);
    await expect(button(page, '取消挂起')).toBeVisible();
    // The latest deed stands first. Its remark has to be the text typed into the dialog.
    expect(order.deeds[0]).toMatchObject({ what: '挂起维修', remark: '周五到场' });

    // The cost is typed while the repair is suspended and has to outlast the resumption: it is
    // checked as '80' in the completed order.
    await field(page, '维修费用').fill('80');
    await button(page, '取消挂起').tap();
    await button(page, '维修完成').tap();
    await expect(page.getByText('请选择维修结果')).toBeVisible();
    await choose(page, '维修结果', '已修复');

    const completion = `finish${target === 'mold' ? 'Mold' : 'Device'}FixProcess`;
    // The slow answer keeps the completion under way for half a second, time enough for a second
    // request to slip out if nothing held it back.
    factory.answer(completion, { delay: 500 });
    // Two taps by Playwright would leave the page time to react in between. Both clicks here run
    // in one script call, before promise callbacks or timers of the first get their turn.
    await button(page, '维修完成').evaluate((element: HTMLElement) => [element.click(), element.click()]);
    await dialog(page).getByText(way, { exact: true }).tap();
    await expect.poll(() => order.state).toBe('ended');
    expect(order.written).toMatchObject({ ...sent, fixResultName: '已修复', cost: '80', pid: order.applicant.id });
    expect(factory.received(completion)).toHaveLength(1);
  });
}

test('a repair counts as suspended though the answer was lost, and what was written down stays', async ({ page, factory }) => {
  const order = orderIn(factory, 'fixing');
  order.isSuspended = false;
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}&processType=2`);
  // Typed before the suspension, so that a form filled afresh from the server afterwards would be
  // noticed.
  await field(page, '维修费用').fill('80');
  // The factory carries out the suspension, but the page does not hear of it. It has to find out
  // how the order stands instead of reporting a failure.
  await loseAnswer(page, 'POST/suspendFixing');
  await button(page, '挂起').tap();
  await agree(page);
  await expect(button(page, '取消挂起')).toBeVisible();
  await expect(field(page, '维修费用')).toHaveValue('80');
  await button(page, '取消挂起').tap(); // nobody asks whether it is to be sent once more
  await expect.poll(() => order.isSuspended).toBe(false);
});

test('a repair ends no sooner than it began, though the phone keeps the time of another zone', async ({ page, factory }) => {
  const order = orderIn(factory, 'fixing');
  // By the phone's clock the repair begins eight hours from now. The present would be an end
  // before the start, so the form has to offer the start itself.
  order.startedAt = Date.now() + 8 * hour;
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}&processType=2`);
  await expect(button(page, '维修结束时间')).toContainText(toMinute(order.startedAt));
});

test('a repair lasts until it is completed, whoever has kept it before, and however long its form was open', async ({
  page,
  factory,
}) => {
  const order = orderIn(factory, 'fixing');
  order.isSuspended = false;
  // Fixes the time that the page reads, while its timers run on. The test process, and with it
  // `Date.now()` here, is not affected.
  await page.clock.setFixedTime(order.startedAt! + hour);
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}&processType=1`);
  await choose(page, '维修结果', '已修复');
  await button(page, '暂存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  await page.clock.setFixedTime(order.startedAt! + 2 * hour);
  // Going to the same address with a hash would stay within the loaded document. The blank page in
  // between forces a fresh start.
  await page.goto('about:blank');
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}&processType=1`);
  // The end was not chosen by hand, so it follows the clock although the form was kept: two hours
  // after the start now, and three at completion, not the one hour of the first visit.
  await expect(button(page, '维修结束时间')).toContainText(toMinute(order.startedAt! + 2 * hour));
  await page.clock.setFixedTime(order.startedAt! + 3 * hour);
  await button(page, '维修完成').tap();
  await dialog(page).getByText('否', { exact: true }).tap();
  await expect.poll(() => order.state).toBe('ended');
  expect(order.written.repairEndTime).toBe(toMinute(order.startedAt! + 3 * hour));
});

test('an end that was chosen and kept holds until the repair is sent back, and goes on', async ({ page, factory }) => {
  const { store } = factory;
  const order = orderIn(factory, 'fixing');
  const after = (hours: number) => order.startedAt! + hours * hour;
  order.isSuspended = false;
  // This end is one hour after the start, while the phone's clock says four. Keeping the form must
  // leave it at one hour.
  order.written.repairEndTime = toMinute(after(1));
  await page.clock.setFixedTime(after(4));
  await page.goto(`/#/FixMacComplexEditPage?recordId=${order.id}&processType=2`);
  await choose(page, '维修结果', '已修复');
  await button(page, '暂存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  expect(order.written.repairEndTime).toBe(toMinute(after(1)));

  // The phone that said when it had ended was three minutes fast.
  store.clock.during(after(0.95), () => lead(store, order, 'confirming', '完成维修', order.applicant));
  // The return at two hours is later than the kept end of one hour, which therefore no longer
  // holds. From here on the end follows the clock again.
  store.clock.during(after(2), () => lead(store, order, 'fixing', '退回维修', order.applicant));
  const answer = await holdAnswers(page, 'getFixRecordTimeLine');
  await page.reload();
  // Tapped while the timeline is still held back, when the page cannot yet know that the repair
  // was returned. The old end must not be sent on the strength of this tap.
  await button(page, '维修完成').tap();
  await page.clock.setFixedTime(after(5));
  await page.waitForTimeout(1500); // for what is not needed, nobody waits that long
  answer();
  // The clock moved from four to five hours during the wait, and the end shown is the later one.
  await expect(button(page, '维修结束时间')).toContainText(toMinute(after(5)));
  await button(page, '维修完成').tap();
  await dialog(page).getByText('否', { exact: true }).tap();
  await expect.poll(() => order.state).toBe('ended');
  expect(order.written.repairEndTime).toBe(toMinute(after(5)));
});

test('what a repairer has kept stands in his form again and in the detail, pictures in the plant’s own fields included', async ({
  page,
  factory,
}) => {
  const order = orderIn(factory, 'fixing');
  const form = `/#/FixMacComplexEditPage?recordId=${order.id}&processType=2`;
  order.spareParts = [];
  order.startedAt = NaN; // a text that is no time does not bound the end
  // While the parts already recorded are unknown, none can be added, so the button stays away
  // until this answer is let through.
  const answer = await holdAnswers(page, 'GET/getSparePartRecordList');
  await page.goto(form);
  await choose(page, '维修结果', '已修复');
  await button(page, '维修结束时间').tap();
  await agree(page);
  await field(page, '维修内容').fill('更换油封');
  await expect(button(page, '+ 备件使用')).toBeHidden();
  answer();
  await button(page, '+ 备件使用').tap();
  // A row without a chosen part blocks the form from being kept.
  await button(page, '暂存').tap();
  await expect(page.getByText('请先选择备件后再提交')).toBeVisible();
  await page.getByRole('group', { name: '备件使用' }).getByText('请选择').tap();
  await page.getByText('液压油滤芯').tap();
  await addPicture(page, '现场照片', 'seal.png');
  await button(page, '暂存').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // No quantity was typed: a new row counts one piece.
  expect(order.spareParts).toMatchObject([{ spareName: '液压油滤芯', useQuantity: 1 }]);
  expect(order.written.repairEndTime).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d$/);
  // The plant's own fields are stored as a JSON list in their order. The gap in the pattern skips
  // the second; the third holds the picture's key.
  const [no, , picture] = JSON.parse(order.written.customs!) as { value: string }[];
  expect(no!.value).toBe(`ZC-${order.object.id}`);
  expect(picture!.value).toMatch(/^.+\/custom\/.+\.png$/);

  await page.reload();
  await expect(field(page, '维修内容')).toHaveValue('更换油封');
  await page.goto(`/#/FixMacComplexDetailPage?fixRecordId=${order.id}&processType=2`);
  // The step before changed only the hash, so the reload makes the detail start from what the
  // server has kept.
  await page.reload();
  await expect(front(page).getByText('更换油封').filter({ visible: true })).toBeVisible();
  await expect(page.getByText('液压油滤芯 1个')).toBeVisible();
  await expect(page.getByText('审核信息')).toBeVisible();
  await expect(button(page, '重新提交')).toHaveCount(0);
  await tab(page, '时间轴').tap();
  await expect(front(page).getByRole('listitem').filter({ visible: true }).first()).toContainText('认领维修单');
});

test('a revoked order is handed in again under its own number, or deleted', async ({ page, factory }) => {
  const order = orderIn(factory, 'ended');
  order.isCancelled = true;
  await page.goto(`/#/FixMacComplexDetailPage?fixRecordId=${order.id}&processType=2&couldCancel=1&isCancel=1`);
  await button(page, '重新提交').tap();
  await expect(field(page, '维修单号')).toHaveValue(order.no);
  // Exact, because '重新提交' contains the same word.
  await button(page, '提交', true).tap();
  await expect.poll(() => order.state).toBe('checking');
  // The order keeps its number, so no new one may be asked for.
  expect(factory.received('generateEquipmentRepairNo')).toEqual([]);
  await expect(field(page, '维修单号')).toBeHidden();
  for (const name of ['重新提交', '删除']) await expect(button(page, name)).toHaveCount(0); // it is on its way again

  // Set back by hand, so that deletion can be tried on the same order.
  order.state = 'ended';
  await page.reload();
  await button(page, '删除').tap();
  await button(page, '确认').tap();
  // `includes` compares by identity: this very object has to leave the list.
  await expect.poll(() => repairs(factory.store).orders.includes(order)).toBe(false);
});

test('a plant without a process enters repairs in one step, and corrects them later', async ({ page, factory }) => {
  setProcess(factory, 'mold', '0');
  const mould = factory.store.plants.IMM.moulds[1]!;
  await page.goto(`/#/FixMoldSimplePage?processType=0&objId=${mould.id}`);
  await tick(page, '故障部位', '滑块');
  await tick(page, '问题类型', '卡滞');
  await button(page, '保存').tap();
  await expect(page.getByText('请选择维修开始时间')).toBeVisible();
  // Each picker is confirmed with the time it proposes. Its button may read 确定 or 确认, and the
  // pattern takes both.
  for (const time of ['维修开始时间', '维修结束时间']) {
    await button(page, time).tap();
    await dialog(page)
      .getByRole('button', { name: /^确[定认]$/ })
      .tap();
  }
  await choose(page, '维修结果', '已修复');
  await button(page, '+ 备件使用').tap();
  await page.getByRole('group', { name: '备件使用' }).getByText('请选择').tap();
  await page.getByText('顶针').tap();
  await addPicture(page, '维修后照片', 'slide.png');
  await button(page, '保存').tap();
  // Without a process there is nothing to check or confirm, so the new record is 'ended' at once.
  await expect.poll(() => repairs(factory.store).orders[0]).toMatchObject({ object: { id: mould.id }, state: 'ended' });

  const [order] = repairs(factory.store).orders;
  await expect(page).toHaveURL('/'); // the form has closed, and the list of machines has forgotten the link
  order!.written.customs = '[]'; // as in a record from before the plant has added its fields
  await page.goto(`/#/FixMoldSimplePage?processType=0&recordId=${order!.id}`);
  await page.reload();
  await expect(page.getByText('顶针 1支')).toBeVisible();
  // A stored record opens for reading; saving is offered after '编辑'.
  await expect(button(page, '保存')).toHaveCount(0);
  await button(page, '编辑').tap();
  await field(page, '维修费用').fill('35');
  await expect(page.getByText(`ZC-${mould.id}`)).toBeVisible();
  await button(page, '保存').tap();
  await expect(button(page, '编辑')).toBeVisible();
  // The record had lost its own fields above. Editing offers them again, and saving writes them
  // into it.
  expect(JSON.parse(order!.written.customs!)).toMatchObject([{ value: `ZC-${mould.id}` }]);
  expect(order).toMatchObject({ written: { cost: '35' }, spareParts: [{ spareName: '顶针' }] });

  await button(page, '编辑').tap();
  // Emptied entries have to be sent as empty, '' for the cost and '[]' for the pictures. If they
  // were left out, the old values would remain.
  await field(page, '维修费用').fill('');
  await page.getByRole('region', { name: '维修后照片' }).getByRole('button', { name: '×' }).tap();
  await page.getByRole('group', { name: '备件使用' }).getByRole('button', { name: '×' }).tap();
  await button(page, '保存').tap();
  await expect(button(page, '编辑')).toBeVisible();
  expect(order).toMatchObject({ written: { cost: '', fixEndImages: '[]' }, spareParts: [] });

  await button(page, '编辑').tap();
  // Start and end were confirmed moments apart, so an end one year earlier lies well before the
  // start and saving is refused.
  await button(page, '维修结束时间').tap();
  await page.getByRole('spinbutton').first().press('ArrowUp'); // a year earlier
  await agree(page);
  await button(page, '保存').tap();
  await expect(page.getByText('结束时间不能早于开始时间')).toBeVisible();
});

test('an application by an older process is refused, and the page closes once the user knows', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[0]!;
  // The link brings a process of its own and a false name. The name shown comes from the factory's
  // machine, and the process is turned down when the application is handed in.
  await page.goto(`/#/FixMacComplexAddPage?processType=1&objId=${machine.id}&objName=X`);
  await expect(button(page, '故障设备'), 'whatever the link calls it').toContainText(machine.name);
  await expect(button(page, '紧急程度')).toContainText('一般');
  await button(page, '提交').tap();
  await expect(dialog(page)).toContainText('维修流程');
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await expect(button(page, '故障设备')).toHaveCount(0);
});
