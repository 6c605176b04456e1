/*
 * Checks what the forms send, what they keep and what they refuse. The first tests compare the
 * page with the store and with the requests the factory received, since a message on the screen
 * alone does not prove that something was stored. Two tests make the window lower in place of a
 * keyboard. A table at the end yields one test for each form, which answers one refusal after
 * another.
 */
import { calls } from '../factory/areas/call';
import { repairs } from '../factory/store/repairs';
import { button, dialog, field, row, title } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

test('a form is sent once, however slow the server and often the taps, and keeps what was typed if that fails', async ({
  page,
  factory,
}) => {
  const machine = factory.store.plants.IMM.machines.at(-1)!;
  const before = calls(factory.store).length;
  const submit = page.getByRole('button', { name: '提交' });
  // Clicks inside the page, without the checks that make Playwright's own tap wait for a free
  // button. So the click comes even while something covers it.
  const tapAgain = () => submit.evaluate((button) => (button as HTMLElement).click());
  await page.goto(`/#/AddCall?id=${machine.id}&name=X`);
  await expect(page.getByRole('button', { name: '设备名称' }), 'whatever the link calls it').toContainText(machine.name);
  await page.getByRole('radio', { name: '缺料' }).tap();
  await page.getByLabel('呼叫备注').fill('原料只够半小时');

  // Refuses the first sending only. The text must outlive the refusal, because the second sending
  // goes out without typing it again.
  factory.answer('POST/callMaintenance', { code: '0', msg: '服务器忙' }, { times: 1 });
  await submit.tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await expect(page.getByLabel('呼叫备注')).toHaveValue('原料只够半小时');

  factory.answer('POST/callMaintenance', { delay: 2000 });
  await submit.tap();
  // The extra taps come about 100 and 800 ms after the sending, both well within the 2000 ms that
  // the answer takes.
  for (const pause of [100, 700]) {
    await page.waitForTimeout(pause);
    await tapAgain();
  }
  await expect(page.getByText('操作成功')).toBeVisible();
  // One request was refused and one accepted; had the two extra taps been sent, there would be
  // four. Only the accepted one leaves a call in the store.
  expect(factory.received('POST/callMaintenance')).toHaveLength(2);
  expect(calls(factory.store)).toHaveLength(before + 1);
  expect(calls(factory.store)[0]).toMatchObject({ machine, made: { remark: '原料只够半小时' } });
});

test('what was filled in is not left unasked, and what was not, or has been sent, without a question', async ({
  page,
  factory,
}) => {
  const order = repairs(factory.store).orders.find(({ target, state }) => target === 'device' && state === 'fixing')!;
  const isList = () => expect(title(page, '设备维修')).toBeVisible();
  await page.goto('/#/FixListPage');
  await isList();
  const cost = field(page, '维修费用');
  const open = async () => {
    // A change of the hash keeps the app running and adds an entry to the history, from which
    // goBack returns to the list.
    await page.evaluate((id) => (location.hash = `/FixMacComplexEditPage?recordId=${id}&processType=2`), order.id);
    await expect(cost).toBeVisible();
  };
  await open();
  await page.goBack();
  await isList();

  await open();
  await cost.fill('80');
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await page.goBack(); // once more is no yes
  await expect(dialog(page)).toHaveCount(0);
  await expect(cost).toHaveValue('80');

  await row(page, '维修结果').tap();
  await dialog(page).getByText('已修复').tap();
  await button(page, '暂存').tap();
  // What is stored becomes the new starting point: going back after this asks nothing, though the
  // field was changed.
  await expect.poll(() => order.written.cost).toBe('80');
  await expect(page.getByText('操作成功')).toBeVisible();
  await page.goBack();
  await isList();

  await open();
  await cost.fill('90');
  await page.goBack();
  await agree(page);
  await isList();
  // The 90 was given up, so the store still has the 80 of the earlier save.
  expect(order.written.cost).toBe('80');
});

test('the keyboard changes no size, and lies over no field that is typed into', async ({ page }) => {
  await page.goto('/#/IMMPlanAddPage');
  const field = page.getByRole('textbox', { name: '计划备注' });
  await field.tap();
  const { height } = (await field.boundingBox())!;
  await page.setViewportSize({ width: 414, height: 300 });
  await expect(field).toBeInViewport({ ratio: 0.9 });
  // With 0 digits the two heights may differ by less than half a pixel.
  expect((await field.boundingBox())!.height).toBeCloseTo(height, 0);
});

test('what a search finds shows above the keyboard', async ({ page }) => {
  await page.goto('/#/AddStopRecord');
  const search = page.getByRole('textbox', { name: '搜索' });
  const reason = page.getByText('模具故障');
  await expect(reason).toBeVisible();
  await search.tap();
  await page.setViewportSize({ width: 414, height: 420 });
  await expect(page.getByRole('button', { name: '提交' })).toBeHidden(); // it makes room for the keyboard
  await search.pressSequentially('模具');
  await expect(reason).toBeInViewport({ ratio: 1 });
});

// Each refusal names what is missing first on the screen, and the text that is then filled in there.
for (const { plant, form, operation, refusals } of [
  {
    plant: 'CNC',
    form: 'CncMonitorDeviceAddAndDetailPage?isAdd=1&machineId=new',
    operation: 'POST/addMonitorDevice',
    refusals: [['请输入设备名称', 'M99'], ['请输入采集卡ID', 'ZA1'], ['请选择联网方式']],
  },
  {
    plant: 'ASSEMBLY',
    form: 'AssyOtherDeviceAddAndDetailPage?isAdd=1&machineId=new',
    operation: 'POST/addAssemblyOtherDevices',
    refusals: [['请输入设备名称', '扫码枪'], ['请输入设备编号', 'S1'], ['请选择数采设备']],
  },
  {
    plant: 'IMM',
    form: 'MoldAddManagePage',
    operation: 'POST/addMold',
    refusals: [['请输入模具编号', 'MJ-1'], ['请输入模具名称', '上盖模具'], ['请输入模具穴数', '2'], ['请输入资产编号']],
  },
  {
    plant: 'IMM',
    form: 'UserAddManagePage',
    operation: 'POST/addPerson',
    refusals: [
      ['请输入姓名', '王小明'],
      ['请输入工号', '0815'],
      ['请输入登录手机', '13800000001'],
      ['请输入登录密码', 'abc123'],
      ['请选择部门'],
    ],
  },
  {
    plant: 'IMM',
    form: 'FreeMaintenance',
    operation: 'POST/caseSubmit',
    refusals: [['请输入设备编号', 'A1'], ['请输入企业名称', '宏远'], ['请选择企业地址']],
  },
] as const) {
  // test.use holds for a whole describe block, so each form gets its own, with the login of its
  // plant.
  test.describe(() => {
    test.use({ login: { systemType: plant } });
    test(`${form.split('?')[0]} is not sent without what it must say`, async ({ page, factory }) => {
      await page.goto(`/#/${form}`);
      // Each round fills in what the refusal named, so the next one must name a later field:
      // 请输入设备名称 leads to the field 设备名称, M99 goes in, and 请输入采集卡ID follows. The last refusal comes
      // without a text, so the form stays incomplete and nothing may be sent.
      for (const [refusal, text] of refusals) {
        await button(page, /^(提交|保存|确定)$/).tap();
        await expect(page.getByText(refusal, { exact: true }).last()).toBeVisible();
        if (text) await field(page, refusal.replace('请输入', '')).fill(text);
      }
      expect(factory.received(operation)).toEqual([]);
    });
  });
}
