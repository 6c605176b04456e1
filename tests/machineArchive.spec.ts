/*
 * Fills in, changes, searches and deletes the archive entries of machines, lines and other
 * devices, in a moulding plant by default and in CNC and assembly plants by another login. The
 * tests work through the form by its visible titles and then compare the form that the factory
 * received, in which choices appear as codes. Many of them first submit too early or change an
 * earlier choice, to see that what depended on it is asked for again or no longer sent. Some hold
 * back or lose an answer to see that the page keeps what was typed.
 */
import type { Page } from '@playwright/test';
import { formOf } from '../factory/areas/machineArchive';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { repairs } from '../factory/store/repairs';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

/**
 * The forms come in the order of their arrival, refused attempts included, so a test that was
 * refused once looks at the second or the last.
 */
const sent = (factory: Factory, operation: string) => factory.received(`POST/${operation}`).map(({ form }) => form);
/**
 * The entry has to match exactly, as one entry may be contained in another.
 */
const choose = async (page: Page, name: string, entry: string) => {
  await row(page, name).first().tap(); // some rows explain themselves beside it
  await dialog(page).getByText(entry, { exact: true }).tap();
};
/**
 * Goes from the text of the group up to its parent and looks for the answer there, because several
 * groups may offer the same 是 and 否.
 */
const pick = (page: Page, group: string, entry: string) =>
  page
    .getByText(group, { exact: true })
    .filter({ visible: true })
    .locator('..')
    .getByRole('radio', { name: entry, exact: true })
    .tap();
/**
 * The kind is the beginning of the page's name: 'CncMonitorDevice' opens
 * CncMonitorDeviceAddAndDetailPage.
 */
const open = (page: Page, kind: string, { id }: { id: string }) => page.goto(`/#/${kind}AddAndDetailPage?deviceId=${id}`);

test('a new moulding machine takes the model and the controller that go with its connection', async ({ page, factory }) => {
  await page.goto('/#/DeviceHomePage');
  await button(page, '新增设备').tap();
  await field(page, '设备名称').fill('D01-250T');
  // Typed with a dash and a blank, the number goes out without them, as ZA1234.
  await field(page, '采集卡ID').fill('ZA-12 34');
  await choose(page, '联网方式', 'OPC');
  await row(page, '机型').tap();
  await button(page, 'OPC-250T').tap();
  // With OPC an address is required, and the form is stopped before anything is sent.
  await button(page, '提交').tap();
  await expect(page.getByText('请输入IP地址')).toBeVisible();

  // The new connection takes away the address and also the model chosen for OPC, so the next
  // attempt is stopped at the model.
  await choose(page, '联网方式', '网口'); // these have other models
  await expect(field(page, 'IP地址')).toHaveCount(0);
  await button(page, '提交').tap();
  await expect(page.getByText('请选择机型')).toBeVisible();
  await row(page, '机型').tap();
  // The model is found in three steps, of which the last, 250T, is what goes out as machineType.
  for (const step of ['卧式注塑机', '澄海', '250T']) await button(page, step).tap();
  await row(page, '控制器厂家').tap();
  // Confirming without a choice takes what the dialog offers first, here the maker K1 with the
  // controller SG-200.
  await button(page, '确认').tap();
  await row(page, '设备分类').tap();
  await button(page, '二车间').tap();
  await field(page, '资产编号').fill('ZC-1');

  // The server refuses once. The form must keep its values, since the second tap sends it without
  // any further input.
  factory.answer('POST/addMonitorDevice', { code: '0', msg: '设备名称已存在' }, { times: 1 });
  await button(page, '提交').tap();
  await expect(page.getByText('设备名称已存在')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The first form is the refused one and is skipped.
  const [, form] = sent(factory, 'addMonitorDevice');
  const { groups } = factory.store.plants.IMM;
  expect(form).toMatchObject({
    machineName: 'D01-250T',
    acquisitionCode: 'ZA1234',
    connectWay: '0',
    machineType: '250T',
    controllerVendor: 'K1',
    controllerType: 'SG-200',
    groupId: groups[1]!.id,
    isFourG: '0',
    stopSign: '1',
  });
  expect(form).not.toHaveProperty('typeId');
  // The list that shows after saving has to contain the new machine without being reloaded.
  await field(page, '搜索').fill('D01');
  await expect(rows(page)).toHaveText([/D01-250T/]);
});

test('a maker without controllers of his own takes those of the one before away', async ({ page, factory }) => {
  // The second maker has an empty list of controllers, so choosing him leaves nothing that could
  // stand in the second row.
  const makers = [
    {
      controllerVendorId: 'K1',
      controllerVendor: '宝捷信',
      controllerTypeData: [{ controllerTypeId: 'T1', controllerType: 'PS860' }],
    },
    { controllerVendorId: 'K9', controllerVendor: '弘讯', controllerTypeData: [] },
  ];
  factory.answer('GET/getController', { data: makers });
  await open(page, 'ImmMonitorDevice', factory.store.plants.IMM.machines[1]!);
  await fromMenu(page, '编辑');
  await row(page, '控制器厂家').tap();
  // Sets maker and controller together, so that there is a PS860 to take away.
  await button(page, '确认').tap();
  await expect(row(page, '控制器型号')).toContainText('PS860');
  await row(page, '控制器型号').tap();
  await dialog(page).getByText('弘讯').tap();
  await button(page, '确认').tap();
  await expect(row(page, '控制器厂家')).toContainText('弘讯');
  // PS860 belongs to K1 and may not stay beside the maker K9; the row is empty again and the form
  // is stopped until a controller is chosen.
  await expect(row(page, '控制器型号')).toContainText('请选择');
  await button(page, '提交').tap();
  await expect(page.getByText('请选择控制器型号')).toBeVisible();
});

test('a machine that is not connected any more loses its connection', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[1]!;
  await open(page, 'ImmMonitorDevice', machine);
  await fromMenu(page, '编辑');
  await choose(page, '联网方式', '不联网');
  // All that belongs to a connection disappears from the form as soon as there is none.
  for (const name of ['采集卡ID', '机型', '控制器厂家', 'D-Avu'])
    await expect(page.getByText(name, { exact: true })).toBeHidden();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const [form] = sent(factory, 'updateMonitorDevice');
  expect(form).toMatchObject({ machineId: machine.id, connectWay: '3', isFourG: '0', machineSN: machine.no });
  // These go out as empty texts instead of being left out, although their rows are hidden.
  for (const key of ['acquisitionCode', 'machineType', 'controllerVendor', 'controllerType', 'stationCode']) {
    expect(form).toHaveProperty(key, '');
  }
});

test('the label of a box says whether it needs a main station', async ({ page, factory }) => {
  await addScanner(page);
  await open(page, 'ImmMonitorDevice', factory.store.plants.IMM.machines[1]!);
  await fromMenu(page, '编辑');
  await expect(row(page, 'D-Avu')).toContainText('主站');
  const scan = front(page).getByRole('button', { name: '扫码' }).filter({ visible: true }).first();
  // Two codes lie ready, one for each tap on the scan button. The first is refused as that of a
  // D-Avu; from the second the part after SN: is taken as the number of the box.
  await lay(page, 'SOFTWARE V1_M SN:9', 'SOFTWARE V2_S BOX-4G SN:ZA77');
  await scan.tap();
  await expect(page.getByText('该二维码为D-Avu二维码')).toBeVisible();
  await scan.tap();
  await expect(field(page, '采集卡ID')).toHaveValue('ZA77');
  // The label says BOX-4G, so the main station shown before gives way to a virtual one: isFourG
  // goes out as '1' and stationCode empty.
  await expect(page.getByText('虚拟D-Avu')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const [form] = sent(factory, 'updateMonitorDevice');
  expect(form).toMatchObject({ acquisitionCode: 'ZA77', isFourG: '1', stationCode: '' });
});

test('a scanned code stands in the search, also after a text that was taken back while it was composed', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines[3]!;
  await addScanner(page);
  await page.goto('/#/DeviceHomePage');
  await field(page, '搜索').tap();
  // Filling a field does not compose a text, so the input method is driven through the DevTools
  // protocol: 'zhu' stands in the field with the caret behind it, but is not yet committed.
  const keyboard = await page.context().newCDPSession(page);
  await keyboard.send('Input.imeSetComposition', { text: 'zhu', selectionStart: 3, selectionEnd: 3 });
  // Clears the field in the middle of the composition. What is left of that must not keep the
  // scanned number from appearing in the field or from being searched for.
  await button(page, '×').tap();
  await lay(page, machine.no);
  await button(page, '扫码').tap();
  await expect(rows(page)).toHaveText([new RegExp(machine.name)]);
  await expect(field(page, '搜索')).toHaveValue(machine.no);
});

test('who connects a configured machine in another way is told what that costs', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[0]!; // by OPC
  await open(page, 'ImmMonitorDevice', machine);
  await fromMenu(page, '编辑');
  await choose(page, '联网方式', 'PLC');
  // The new connection needs a model of its own before the form can be submitted at all.
  await row(page, '机型').tap();
  for (const step of ['立式注塑机', '青山', '50T']) await button(page, step).tap();
  await button(page, '提交').tap();
  await expect(dialog(page)).toContainText('对应的设备参数将全部重置');
  await button(page, '取消').tap();
  // Taking the question back sends nothing, and the form stays open for the second attempt.
  expect(sent(factory, 'updateMonitorDevice')).toEqual([]);
  await button(page, '提交').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // An array has to match in length too, so exactly one form has gone out.
  expect(sent(factory, 'updateMonitorDevice')).toMatchObject([{ connectWay: '4', machineType: '50T' }]);
  // In the store the parameters now count as not set, while the machine still has its address.
  expect(formOf(factory.store, machine)).toMatchObject({ hasSetParam: '0', ip: expect.stringMatching(/^192/) });
});

test('nothing is typed into a machine that could not be read, and what is typed outlasts a lost answer', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines[1]!;
  // Only the first reading fails, so that the button for another try succeeds.
  factory.answer('GET/getMonitorDeviceDetail', { code: '0', msg: '稍后再试' }, { times: 1 });
  await open(page, 'ImmMonitorDevice', machine);
  await expect(page.getByRole('main').getByText('稍后再试')).toBeVisible();
  await expect(button(page, '更多')).toHaveCount(0); // nothing can be changed or deleted unseen
  await button(page, '重新加载').tap();
  // The titles of further fields are held back until something has been typed. When they arrive
  // the form grows by 额定功率, and this must not reset the note.
  const answer = await holdAnswers(page, 'GET/getCustomViewSettingsItemTitle');
  await fromMenu(page, '编辑');
  await field(page, '备注').fill('已改造');
  answer();
  await expect(field(page, '额定功率')).toBeVisible();
  await expect(field(page, '备注')).toHaveValue('已改造');
  // The page cannot know whether its form arrived, so it reports an error and keeps the input for
  // a second attempt.
  await loseAnswer(page, 'POST/updateMonitorDevice');
  await button(page, '提交').tap();
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The last form counts, as the one whose answer was lost may have reached the factory as well.
  expect(sent(factory, 'updateMonitorDevice').at(-1)).toMatchObject({ comments: '已改造' });
});

test('who may change a machine need not wait until the server says who may add one', async ({ page, factory }) => {
  // The answer is never let go in this test, so the menu with 编辑 has to appear without it.
  await holdAnswers(page, 'GET/getAddDevicePermission');
  await open(page, 'ImmMonitorDevice', factory.store.plants.IMM.machines[1]!);
  await fromMenu(page, '编辑');
  await expect(field(page, '备注')).toBeEditable();
});

test('only those who may add machines can delete them or switch them off', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ tasks }) => !tasks.length)!;
  factory.answer('GET/getAddDevicePermission', { data: { havePermission: '0' } });
  await page.goto('/#/DeviceHomePage');
  await button(page, new RegExp(machine.name)).tap();
  await button(page, '更多').tap();
  // The list of texts is compared as a whole, so a third entry such as 删除 would fail here.
  await expect(page.getByRole('menuitem')).toHaveText(['查看履历', '编辑']);
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  // Waits for the form first: a count of 0 for 停用 would also hold while nothing shows yet.
  await expect(page.getByText('启用', { exact: true })).toBeVisible();
  await expect(page.getByRole('radio', { name: '停用', exact: true })).toHaveCount(0);
  // Editing happens on the page of the machine itself, so a single step back leads to the list.
  await page.goBack();
  await expect(title(page, '设备档案')).toBeVisible();
  await expect(button(page, '新增设备')).toHaveCount(0);

  // The permission changes while the app stays open, and opening the machine again is enough for
  // 删除 to appear.
  factory.answer('GET/getAddDevicePermission', { data: { havePermission: '1' } });
  await button(page, new RegExp(machine.name)).tap();
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(title(page, '设备档案')).toBeVisible();
  await expect(button(page, new RegExp(machine.name))).toHaveCount(0);
});

test('other devices of a moulding plant stand under their letters; some have a box and a machine that they serve', async ({
  page,
  factory,
}) => {
  // The operation is forbidden from the start but matters only at the end, where 删除 is still in
  // the menu and answers with a refusal.
  forbidden(factory.store).add('v2/POST/deleteOtherDevice');
  await page.goto('/#/DeviceHomePage');
  await tab(page, '其它设备').tap();
  await expect(page.getByText('8台设备')).toBeAttached();
  await button(page, '新增设备').tap();
  await field(page, '设备名称').fill('冰水机');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入设备编号')).toBeVisible();
  await field(page, '设备编号').fill('FZ-020');
  await choose(page, '设备类型', '冷水机');
  // Being online makes the number of the box a required field, which the next attempt shows.
  await pick(page, '是否联网', '是');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入采集卡ID')).toBeVisible();
  await field(page, '采集卡ID').fill('ZA5');
  await row(page, '关联设备').tap();
  await button(page, /^A02/).tap();
  // This type has no box. The values entered for the former type must not go out: isOnline becomes
  // '0' although 是 was picked, and pickCardId is left out.
  await choose(page, '设备类型', '其它');
  await expect(field(page, '采集卡ID')).toHaveCount(0);
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  const [form] = sent(factory, 'addOtherDevices');
  expect(form).toMatchObject({ machineSN: 'FZ-020', otherEqType: '2', isOnline: '0' });
  expect(form).not.toHaveProperty('pickCardId');

  await button(page, /冰水机/).tap();
  await fromMenu(page, '删除');
  await expect(page.getByText('没有功能权限')).toBeVisible();
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('a machine with two workbenches counts at an address', async ({ page, factory }) => {
    const { machines } = factory.store.plants.CNC;
    await page.goto('/#/DeviceHomePage');
    await field(page, '搜索').fill(machines[0]!.no);
    await expect(rows(page)).toHaveText([new RegExp(machines[0]!.name)]);
    // The search also looks at the model and ignores case, as h630 finds the machines of model
    // H630; their number is taken from the store.
    await field(page, '搜索').fill('h630');
    const shown = machines.filter(({ model }) => model === 'H630');
    await expect(page.getByText(`${shown.length}台设备`)).toBeAttached();
    await rows(page).first().getByRole('button').last().tap();
    await fromMenu(page, '编辑');
    await choose(page, '工作台类型', '双工作台');
    // The entry is shown as program and address but goes out as a code, here A2.
    await choose(page, '计数程序地址', 'O9002 | #501');
    await choose(page, '联网方式', 'PLC');
    // Over PLC no maker of the controller is asked for, and the field goes out empty.
    await expect(page.getByText('控制器厂家', { exact: true })).toBeHidden();
    await button(page, '提交').tap();
    await expect(page.getByText('操作成功')).toBeVisible();
    const [form] = sent(factory, 'updateMonitorDevice');
    expect(form).toMatchObject({
      staging: '2',
      processRecordType: 'A2',
      connectWay: '4',
      controllerVendor: '',
      systemType: 'CNC',
    });
  });

  test('a controller goes out by its name, and who only looks at the choice keeps it', async ({ page, factory }) => {
    const machine = factory.store.plants.CNC.machines[0]!;
    // The machine holds the maker by his id K2, while the form has to send his name, 北辰控制.
    machine.written = { controllerVendor: 'K2', controllerType: 'BC-668' };
    await open(page, 'CncMonitorDevice', machine);
    await fromMenu(page, '编辑');
    await row(page, '控制器型号').tap();
    // Confirms without touching the choice, so the dialog must have opened on the stored pair and
    // not on its first entry.
    await button(page, '确认').tap();
    await button(page, '提交').tap();
    await expect(page.getByText('操作成功')).toBeVisible();
    expect(sent(factory, 'updateMonitorDevice')).toMatchObject([{ controllerVendor: '北辰控制', controllerType: 'BC-668' }]);
  });
});

test.describe('in an assembly plant', () => {
  test.use({ login: { systemType: 'ASSEMBLY' } });

  test('a line says where its state comes from', async ({ page, factory }) => {
    await page.goto('/#/DeviceHomePage');
    await expect(title(page, '产线档案')).toBeVisible();
    await button(page, '新增产线').tap();
    await field(page, '产线名称').fill('装配8线');
    // The question mark beside the row opens an explanation and does not open the choice.
    await button(page, '产线状态来源 ?').tap();
    await expect(dialog(page)).toContainText('非数采设备');
    await button(page, '我知道了').tap();
    await choose(page, '产线状态来源', '状态设备');
    await button(page, '提交').tap();
    await expect(page.getByText('请输入状态关联硬件')).toBeVisible();
    await row(page, '状态关联硬件').tap();
    await button(page, /气密检测仪/).tap();
    // The source changes after a piece of hardware was linked, so statusMachineId must disappear
    // from the form and the interval takes its place.
    await choose(page, '产线状态来源', '数采设备');
    await field(page, '工作状态判断间隔').fill('8');
    await button(page, '提交').tap();
    await expect(page.getByText('操作成功')).toBeVisible();
    const [form] = sent(factory, 'addMonitorDevice');
    expect(form).toMatchObject({ machineName: '装配8线', stateFountain: '1', workJudgeInterval: '8' });
    expect(form).not.toHaveProperty('statusMachineId');
    await expect(button(page, /装配8线/)).toBeAttached();
  });

  test('a device that collects data has a box, unless it is a scanner', async ({ page, factory }) => {
    const device = factory.store.plants.ASSEMBLY.otherMachines[3]!;
    await open(page, 'AssyOtherDevice', device);
    await fromMenu(page, '编辑');
    await pick(page, '数采设备', '是');
    await choose(page, '采集方式', 'PLC');
    await field(page, '采集卡ID').fill('ZA9');
    await button(page, '提交').tap();
    // A device that collects data by PLC needs a D-Avu besides the number of its box; with a 4G
    // box, picked next, that demand falls away.
    await expect(page.getByText('请选择D-Avu')).toBeVisible();
    await pick(page, 'BOX类型', '4G');
    await row(page, '适用产线').tap();
    for (const place of [0, 1]) await rows(page).nth(place).getByRole('checkbox').tap();
    await button(page, '确定').tap();
    await button(page, '提交').tap();
    await expect(page.getByText('操作成功')).toBeVisible();
    const [first, second] = factory.store.plants.ASSEMBLY.machines;
    // The ticked lines go out in one text, their ids joined by a comma in the order of the list.
    const values = { online: '1', connectWay: '4', pickCardId: 'ZA9', isFourG: '1', pLineId: `${first!.id},${second!.id}` };
    expect(sent(factory, 'updateAssemblyOtherDevice')).toMatchObject([values]);
  });

  test('a new device stands among the others of the plant until it is deleted', async ({ page }) => {
    await page.goto('/#/DeviceHomePage');
    await tab(page, '其它设备').tap();
    await button(page, '新增设备').tap();
    await field(page, '设备名称').fill('激光打标机');
    await field(page, '设备编号').fill('FZ-900');
    await pick(page, '数采设备', '否');
    await button(page, '提交').tap();
    // The device can be opened from the list straight after saving, without a reload.
    await button(page, /激光打标机/).tap();
    await fromMenu(page, '删除');
    await button(page, '确认').tap();
    await expect(page.getByText('5台设备')).toBeVisible();
    await expect(button(page, /激光打标机/)).toHaveCount(0);
  });
});

test('the history of a machine opens from its page, and each repair from there', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // Orders may also concern other objects, so one is sought that has ended and whose object is a
  // moulding machine; its history is then sure to hold a repair.
  const { object } = repairs(factory.store).orders.find(
    ({ state, object }) => state === 'ended' && machines.some(({ id }) => id === object.id),
  )!;
  await open(page, 'ImmMonitorDevice', object);
  await fromMenu(page, '查看履历');
  await expect(page.getByText(/上机生产/).first()).toBeVisible();
  await page.getByRole('radio', { name: '维修记录' }).tap();
  await rows(page).first().tap();
  await expect(title(page, '设备维修详情')).toBeVisible();
  await page.goBack();
  await page.getByRole('radio', { name: '保养记录' }).tap();
  // The machine may have no maintenance at all, so either a record or the notice of an empty list
  // will do. Both locators together can match several elements, and the first is taken because the
  // check accepts only one.
  await expect(
    rows(page)
      .or(front(page).getByText('暂无数据').filter({ visible: true }))
      .first(),
  ).toBeVisible();
  expect(factory.received('GET/getEndDeviceProtectList')[0]!.form).toMatchObject({ deviceId: object.id, ifWasted: '1' });
});

test('a scanned machine of another workshop opens its archive, where nothing can be changed', async ({ page, factory }) => {
  const machine = factory.store.plants.CNC.machines[0]!;
  // The address names the plant CNC, while the test is logged in as usual.
  await page.goto(`/#/DeviceOperationPage?macId=${machine.id}&macType=0&systemType=CNC`);
  await button(page, '设备详情').tap();
  // The archive has to show before the absence of 更多 says anything.
  await expect(page.getByText('工作台类型')).toBeVisible();
  await expect(button(page, '更多')).toHaveCount(0);
});
