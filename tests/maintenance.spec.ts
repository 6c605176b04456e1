/*
 * Takes maintenance of machines and moulds through its whole course: planning, recording results
 * and spare parts, finishing, approving or voiding, and also free maintenance and the search for
 * spare parts. The tests act on the screen and then read the task objects in the store, so they
 * see what the server has kept and not just what the page shows. Many of them are about bad
 * timing: answers that are refused, lost, late or out of order. For these a route or an override
 * has to be in place before the tap that sends the request.
 */
import type { Page, Route } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import { maintenances } from '../factory/store/maintenances';
import { answersFrom, gate, loseAnswer } from './gate';
import { button, dialog, front, row, rows, tab, title } from './locators';
import { agree, fromGallery, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Restricted to the front page and to visible boxes, since pages further back may hold fields of
 * the same name.
 */
const field = (page: Page, name: string) => front(page).getByRole('textbox', { name }).filter({ visible: true });
/**
 * Finds the choice by its item first, because the same answers, such as 正常, are offered for many
 * items.
 */
const option = (page: Page, item: string, name: string) =>
  front(page).getByRole('radiogroup', { name: item }).filter({ visible: true }).getByRole('radio', { name });

test('starts a maintenance, carries it out with a spare part, finishes it and has it approved', async ({ page, factory }) => {
  await page.goto('/#/MacMaintainHome');
  await button(page, '新增').tap();
  await row(page, '保养计划').tap();
  await expect(page.getByText('请先选择设备')).toBeVisible();
  await row(page, '保养设备').tap();
  await row(page, 'A02-160T SB-').tap();
  // There are several plans: he is asked at once. One of them has nothing to do.
  await row(page, '注塑机节能改造').tap();
  await expect(page.getByText('注塑机节能改造 未添加保养项')).toBeVisible();
  await row(page, '注塑机年度保养').tap();
  await button(page, '保存').tap();

  await button(page, '* 更换液压油滤芯').tap();
  await option(page, '结论', '正常').tap();
  await button(page, '点击上传图片').tap();
  await fromGallery(page, 'filter.png');
  await button(page, '保存').tap();
  await option(page, '清洁冷却器水垢', '正常').tap();
  // The unfinished number is stored as 6, without its point.
  await field(page, '哥林柱受力偏差').fill('6.');
  await button(page, '电气柜 0/3').tap();
  await option(page, '紧固接线端子', '正常').tap();
  await option(page, '清洁散热风扇', '正常').tap();
  await page.goBack();
  // Two of the three items inside have an answer, and the count outside has followed.
  await expect(button(page, '电气柜 2/3')).toBeVisible();
  await field(page, '保养备注').fill('油温偏高');

  await button(page, '+ 备件使用').tap();
  // A line for a part was added but no part chosen, so finishing has to be refused even after it
  // is confirmed.
  await button(page, '完成保养').tap();
  await agree(page);
  await expect(page.getByText('请先选择备件后再提交')).toBeVisible();
  await button(page, '请选择').last().tap();
  await row(page, '液压油滤芯 | SB').tap();
  // The last button of the group raises the quantity: one tap takes it from 1 to the 2 expected
  // below.
  await page.getByRole('group', { name: '备件使用 液压油滤芯' }).getByRole('button').last().tap();
  await button(page, '完成保养').tap();
  await agree(page);
  await expect(tab(page, '待保养')).toBeVisible();

  // The new task stands first in the store's list.
  const [task] = maintenances(factory.store);
  expect(task).toMatchObject({ state: '2', isManual: true, written: { protectNote: '油温偏高' } });
  // 正常 is stored as '1', while a measured item keeps its value, here '6'.
  expect(task!.items.map(({ conclusion }) => conclusion)).toEqual(['1', '1', '6', '', '', '']);
  expect(task!.spareParts).toMatchObject([{ spareName: '液压油滤芯', useQuantity: 2 }]);

  await tab(page, '已保养').tap();
  await rows(page).first().getByRole('button', { name: 'A02-160T' }).tap();
  await expect(page.getByText('液压油滤芯 2个')).toBeVisible();
  await fromMenu(page, '审核');
  await agree(page);
  await expect(rows(page).first()).toContainText('通过');
  expect(task!.isApproved).toBe(true);
});

test("shows the maintenance of a machine, and of its mould, on the machine's page", async ({ page, factory }) => {
  // Needs a machine whose present task has a mould, as the last line compares with the id of that
  // mould.
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task?.mould)!;
  factory.answer('GET/getTableAppSort', { data: { workAppIdSort: '14,12' } });
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}&macName=${machine.name}`);
  await button(page, '导航排序').tap();
  await dialog(page).getByRole('checkbox', { name: '保养' }).tap();
  await dialog(page).getByRole('button', { name: '确定' }).tap();
  await tab(page, '保养').first().tap();
  await expect(rows(page)).toHaveCount(1);
  // The mould has to be known before its maintenance can be asked for, so this failure stops the
  // page one step earlier.
  factory.answer('GET/getMoldListForDeivce', { status: 500 }, { times: 1 });
  await button(page, '设备保养').tap();
  await page.getByRole('menuitem', { name: '模具保养' }).tap();
  await button(page, '重新加载').tap(); // nobody knew which mould that is
  // Looks at the first such request of all: had the page asked without knowing the mould, that
  // request would stand here and fail.
  await expect.poll(() => factory.received('GET/getPreMoldProtectList')[0]?.query.moldId).toBe(machine.task!.mould!.id);
});

test('loses nothing that was noted when the server fails', async ({ page, factory }) => {
  const [task] = maintenances(factory.store);
  await page.goto('/#/MacMaintainHome');
  await button(page, task!.object.name).tap();
  await option(page, '清洁冷却器水垢', '正常').waitFor();

  // A choice that was refused is taken back: the next change does not send it again.
  const [person] = task!.people;
  const refused = { code: '0', msg: '人员已离职' };
  factory.answer('POST/updateDeviceProtect', refused, { times: 1 });
  await row(page, '保养人员').tap();
  // Ticks a second person beside the one already chosen; the refusal has to bring back that one
  // alone.
  await front(page).getByRole('checkbox').filter({ visible: true }).nth(1).tap();
  await button(page, '确定').tap();
  await expect(page.getByText('人员已离职')).toBeVisible();
  await expect(row(page, '保养人员')).toHaveText(`保养人员${person!.name}`);

  // A remark, a part and a value wait until the network is back.
  const saves = ['updateDeviceProtect', 'justSaveDeviceProtectItemConclusion'].map((one) => `POST/${one}`);
  // Without times these failures last until the empty overrides further down lift them, so
  // repeated attempts fail as well.
  for (const save of saves) factory.answer(save, { status: 500 });
  // The part is booked, but the answer is lost: it must not be booked again.
  const losing = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/saveSparePartRecord', losing, { times: 1 });
  await field(page, '保养备注').fill('下次更换油管');
  await field(page, '遗留问题').fill('油管老化');
  await button(page, '+ 备件使用').tap();
  await button(page, '请选择').last().tap();
  await row(page, '高压油管 | SB').tap();
  await expect(button(page, '高压油管')).toBeVisible();
  // Leaving is where unsaved notes would be lost, so the page asks instead of going back.
  await page.goBack();
  await expect(dialog(page)).toContainText('部分结论未保存成功');
  // The server works again before 继续保存 is tapped, so that this attempt can get through.
  for (const save of saves) factory.answer(save, {});
  await dialog(page).getByRole('button', { name: '继续保存' }).tap();
  await expect(tab(page, '待保养')).toBeVisible();
  // toMatchObject wants arrays of equal length, so a part booked twice or an added person would
  // fail here.
  expect(task).toMatchObject({
    people: [person],
    written: { protectNote: '下次更换油管' },
    spareParts: [{ spareName: '高压油管' }],
  });
  // The remark under 遗留问题 is no field of the task but the conclusion of its last item.
  expect(task!.items.at(-1)!.conclusion).toBe('油管老化');
});

test('a part is gone once it was taken away, though the answer was lost', async ({ page, factory }) => {
  const [task] = maintenances(factory.store);
  await page.goto('/#/MacMaintainHome');
  await button(page, task!.object.name).tap();
  await button(page, '+ 备件使用').tap();
  await button(page, '请选择').last().tap();
  await row(page, '高压油管 | SB').tap();
  // The part has to be booked at the server before there is anything to delete.
  await expect.poll(() => task!.spareParts).toHaveLength(1);
  await loseAnswer(page, 'POST/deleteSparePartRecord');
  await button(page, '×').tap();
  await expect(button(page, '高压油管')).toHaveCount(0);
  // One request is enough: the page finds out that the part is gone and does not ask for the
  // deletion again.
  expect(factory.received('POST/deleteSparePartRecord')).toHaveLength(1);
});

test('shows another workshop without what was chosen for the last, and begins a maintenance there', async ({ page, factory }) => {
  const choose = async (column: string, ...options: string[]) => {
    await button(page, column).tap();
    // An option may have the same text as the button that opened the list, so the last visible
    // match is taken.
    for (const option of options) await front(page).getByText(option, { exact: true }).filter({ visible: true }).last().tap();
  };
  // The form of the latest request, read again at each call, which is what lets expect.poll wait
  // for a new one.
  const asked = () => factory.received('GET/getPreDeviceProtectList').at(-1)!.form;
  await page.goto('/#/MacMaintainHome');
  await choose('全部方案', '注塑机年度保养', '确定');
  await expect.poll(asked).toMatchObject({ searchType: '0', planId: '802' });
  await choose('全部车间', 'CNC车间');
  await expect.poll(asked).toMatchObject({ searchType: '2' });
  // The plan was chosen for the other workshop and must not narrow the list of this one.
  expect(asked()).not.toHaveProperty('planId');

  const [machine] = factory.store.plants.CNC.machines;
  await choose('全部设备', `${machine!.name} | ${machine!.no}`);
  await expect(rows(page)).toHaveCount(1);
  await button(page, '新增').tap();
  await expect(title(page, '保养计划')).toBeVisible(); // it has several, and asks for one at once
  // Closes the choice of plans; the form beneath has already taken over workshop and machine from
  // the filter.
  await page.goBack();
  await expect(row(page, '设备属性')).toContainText('CNC车间');
  await expect(row(page, '保养设备')).toContainText(machine!.name);
});

test('the plan of another machine stays when an answer for the one before comes late', async ({ page, factory }) => {
  // Both machines get a plan of the same name and id, so neither tells the page which machine an
  // answer was for.
  const only = { planId: '802', planName: '注塑机年度保养', planItemFlag: '1' }; // the same for both
  factory.answer('GET/getDeviceProtectPlan', { data: { hasTemplate: '1', templateList: [only] } });
  // One gate per request, taken in the order of asking. A third request would find no gate and
  // fail.
  const answers = [gate(), gate()];
  let asked = 0;
  await page.route('**/GET/getPlanProtectNode*', async (route) => {
    await answers[asked++]!.opened;
    await route.continue();
  });
  await page.goto('/#/MacMaintainAddPage');
  for (const machine of ['A01-200T', 'A02-160T']) {
    await row(page, '保养设备').tap();
    await row(page, `${machine} SB-`).tap();
    await expect(row(page, '保养计划')).toContainText(only.planName);
  }
  await expect.poll(() => asked).toBe(2);
  answers[0]!.open();
  // Makes sure that the page has received the first answer before the second is released;
  // otherwise they might arrive together.
  await expect.poll(() => answersFrom(page, /getPlanProtectNode/)).toBe(1);
  answers[1]!.open();
  await button(page, '保存').tap();
  await expect.poll(() => factory.received('POST/addDeviceProtect')[0]?.form.protectNodeId).toBe('N802');
});

test('a maintenance ends no sooner than it began', async ({ page, factory }) => {
  // A machine's maintenance that is still to be done, in keeping with checkStatus=1 in the
  // address.
  const task = maintenances(factory.store).find((one) => one.target === 'device' && one.state === '1')!;
  await page.goto(`/#/MacMaintainDetailsPage?maintenanceId=${task.id}&checkStatus=1`);
  await row(page, '保养结束时间').tap();
  await page.getByRole('spinbutton').first().press('ArrowUp'); // a year earlier
  await agree(page);
  await expect.poll(() => task.written.protectEndTime).not.toBe('');
  // Compares text, which follows time only while both values are written alike and begin with the
  // year.
  expect(task.written.protectEndTime >= task.written.protectStartTime).toBe(true);
});

test('names a spare part that was used, and no number where nobody has said how many', async ({ page, factory }) => {
  const task = maintenances(factory.store).find(({ target, state }) => target === 'device' && state === '2')!;
  // The record says nothing about a quantity, so name and unit have to stand alone, unlike 液压油滤芯
  // 2个 in the first test.
  factory.answer('GET/getSparePartRecordList', { data: [{ spareName: '润滑脂', unit: '桶' }] });
  await page.goto(`/#/MacMaintainDetailsPage?maintenanceId=${task.id}&checkStatus=2`);
  await expect(page.getByText('润滑脂 桶', { exact: true })).toBeVisible();
});

test('lets those who may declare the maintenance of a mould void', async ({ page, factory }) => {
  const task = maintenances(factory.store).find((one) => one.target === 'mold' && one.state === '2' && !one.isApproved)!;
  // The same path serves twice, to forbid the call and to find it among the requests received.
  const voids = 'moldProtect/v1/POST/invalidMoldMaintain';
  forbidden(factory.store).add(voids);
  const open = async () => {
    // Going to an address that differs in nothing, or just after the #, does not load the page
    // again. The detour makes the second visit start afresh and read the changed permissions.
    await page.goto('about:blank');
    await page.goto(`/#/MoldMaintainDetailsPage?maintenanceId=${task.id}&checkStatus=2`);
    await fromMenu(page, '作废');
  };
  await open();
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  forbidden(factory.store).clear();
  await open();
  // The spaces around the reason are removed before it is sent.
  await dialog(page).getByRole('textbox').fill(' 重复 ');
  await agree(page);
  await expect.poll(() => task.isVoid).toBe(true);
  expect(factory.received(voids)[0]!.form).toMatchObject({ protectRecordId: task.id, reason: '重复' });
});

test('asks for free maintenance in the name of the customer whose machine it is', async ({ page, factory }) => {
  const answered = gate();
  await page.goto('/#/FreeMaintenancePage');
  await button(page, '保养申请').tap();
  await field(page, '设备编号').fill('BR-77');
  // Has to be in place before the lookup of the number leaves, or the answer could fill in the
  // form before the user has typed the rest.
  await page.route('**/getDeviceScanInfo*', async (route) => {
    await answered.opened;
    await route.continue();
  });
  await field(page, '备注').fill('每月例行');
  await field(page, '详细地址').fill('三号厂房'); // the answer is to spare it
  // The first tap sends nothing yet: when the answer has filled in fields, the user is told and
  // has to confirm with a second tap.
  await button(page, '确定').tap(); // before anybody knows whose machine it is
  answered.open();
  await expect(page.getByText('刚刚自动填入了内容')).toBeVisible();
  await button(page, '确定').tap();
  await expect(rows(page).first()).toContainText('BR-77');
  const [request] = factory.received('POST/caseSubmit');
  // The region comes from the answer and 三号厂房 from the user; the address that is sent joins the
  // two.
  expect(request!.form).toMatchObject({
    machineId: 'MBR-77',
    customerId: 'HY0032',
    repairAddress: '广东省东莞市三号厂房',
    faultDescription: '每月例行',
  });
  // No picture was chosen, so the field is left out altogether.
  expect(request!.form).not.toHaveProperty('file');
});

test('shows only the machine that was scanned, and wants no second scan of it', async ({ page, factory }) => {
  const task = maintenances(factory.store).find(({ needsScan }) => needsScan)!;
  const { id, name } = task.object;
  // The name given in the address is X, while the checks below expect the machine's name from the
  // store.
  await page.goto(`/#/MacMaintainHome?isScan=1&scanSystemType=IMM&macId=${id}&macName=X`);
  await expect(rows(page)).toHaveCount(1);
  // The first button with this name is the filter, locked to the scanned machine; the one inside
  // the row opens the task.
  await expect(button(page, name).first()).toBeDisabled();
  await rows(page).getByRole('button', { name }).tap();
  await option(page, '清洁冷却器水垢', '异常').tap();
  // The second item of the task, where 异常 is stored as '2'.
  await expect.poll(() => task.items[1]!.conclusion).toBe('2');
});

test('finds a spare part by its name, or among those of its kind', async ({ page }) => {
  await page.goto('/#/SparePartsRecordPage');
  await expect(row(page, '高压油管 | SB-0011')).toBeVisible();
  await field(page, '搜索').fill('热电偶');
  // Typing alone does not search; the key starts it.
  await page.keyboard.press('Enter');
  await expect(row(page, '高压油管')).toHaveCount(0);
  await row(page, 'K 型热电偶').tap();
  await expect(page.getByText('备件库 22 号架')).toBeVisible();
  await page.goBack();
  await field(page, '搜索').focus();
  // Takes the search text away, so that the kind chosen next is the only filter.
  await button(page, '取消').tap();
  await button(page, '全部备件').tap();
  await front(page).getByText('机械件').filter({ visible: true }).tap();
  await expect(rows(page)).toHaveCount(2);
  // Typed without Enter and with a space at the end; the change of kind below has to apply it
  // nevertheless.
  await field(page, '搜索').fill('高压油管 '); // the filter does what the search key would
  await button(page, '机械件').tap();
  await page.getByRole('menuitem', { name: '全部备件' }).tap();
  // An array of one pattern also demands exactly one row.
  await expect(rows(page)).toHaveText([/高压油管/]);
});
