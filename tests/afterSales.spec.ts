/*
 * Tests the after-sales pages: repairs, feedback, contacts, certification, ratings, spare parts
 * and quotations. Each test works the pages by what the user sees, then compares the requests that
 * the factory received, or its store, with what was entered. Failures are mostly answers with
 * `times: 1`, so that a second try gets through. Requests and store are read without waiting in
 * many places, which is sound only after the page has shown that the answer is there.
 */
import type { Page } from '@playwright/test';
import { companies, feedbacks, serviceOrders } from '../factory/areas/afterSales';
import { purchases } from '../factory/areas/partPurchases';
import { gate, holdAnswers } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { agree, fromGallery, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * The number a user types: id 5 gives BR-2023-5. Requests name the same machine otherwise, with M
 * before this code, or CC or WC before the bare id.
 */
const codeOf = (machine: { id: string }) => `BR-2023-${machine.id}`;

async function addPictures(page: Page, ...names: string[]) {
  await button(page, '点击上传图片').last().tap();
  await fromGallery(page, ...names);
}

async function chooseContact(page: Page, caption: string, name: string) {
  await row(page, caption).first().tap();
  await button(page, name).tap();
}

test('asks for a repair, with pictures of which one arrives only later', async ({ page, factory }) => {
  const [machine] = factory.store.plants.IMM.machines;
  await page.goto('/#/BkRepairPage');
  await expect(page.getByText('宏远精密塑胶有限公司')).toBeVisible();
  await button(page, '报修').tap();
  await button(page, '确定').tap();
  await expect(page.getByText('请输入或者扫码获取设备编码!')).toBeVisible();
  await field(page, '设备编码').fill(codeOf(machine!));
  await field(page, '故障描述').fill('合模有异响');
  // The model shows that the code has been looked up. The form needs this, as it sends a machine
  // number other than the one typed.
  await expect(page.getByText('BR-200T')).toBeVisible();
  await chooseContact(page, '现场联系人', '何玉珍');
  await expect(page.getByText('中国广东省东莞市虎门镇连升北路 12 号 3 栋')).toBeVisible();
  await addPictures(page, 'a.png', 'b.png');

  // One of the two pictures is refused, and the case must not be sent without it.
  factory.answer('fileForSF/uploadLayUiFile', { code: '1', msg: '空间不足' }, { times: 1 });
  await button(page, '确定').tap();
  await expect(button(page, '图片上传失败，请重试')).toBeVisible();
  expect(factory.received('case/caseSubmit')).toEqual([]);
  await button(page, '确定').tap();
  await expect(title(page, 'Brennik塑机售后')).toBeVisible();

  const uploads = factory.received('fileForSF/uploadLayUiFile');
  // One refused upload and one success for each of the two pictures: whatever got through was not
  // sent a second time.
  expect(uploads).toHaveLength(3);
  expect(uploads[0]!.form).toMatchObject({ workSpace: 'Bkcontract', personCase: 'DomesticTrade', serviceOrder: '8801' });
  const { json } = factory.received('case/caseSubmit')[0]!;
  expect(json).toMatchObject({
    caseStatus: '未派工',
    caseSource: '8',
    caseType: '0',
    salesOrgID: 'XS44',
    accId: 'HY0032',
    corporateName: '宏远精密塑胶有限公司',
    registeredAddress: '广东省东莞市长安镇振安东路 88 号',
    machineID: `M${codeOf(machine!)}`,
    serviceAgenciesID: 'FW0769',
    contactID: '902',
    caseCreateConId: '902',
    OtherTel: '13900139002',
    wdfwqdz: [{ path: expect.stringContaining('.png') }, { path: expect.stringContaining('.png') }],
  });
  await button(page, '服务记录').tap();
  await expect(rows(page).first()).toContainText('合模有异响');
  await expect(rows(page).first()).not.toContainText('服务人员'); // nobody is on his way yet
  await button(page, codeOf(machine!)).first().tap();
  await expect(button(page, /^图片 /)).toHaveCount(2);
});

test('tells the service of one machine only, whatever the code was before', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // A machine of another company than the user's: its model is shown all the same, along with the
  // warning.
  const others = machines.find(({ group }) => group.name === '二车间')!;
  await page.goto('/#/RepairOperateManagePage?type=1');
  const code = field(page, '设备编码');
  await code.fill(codeOf(others));
  await code.press('Enter');
  await expect(page.getByText('报修公司与认证公司不一致')).toBeVisible();
  await expect(page.getByText('设备型号')).toBeVisible();
  await code.fill('BR-7');
  // As soon as the code changes, what was found for the one before has to go.
  await expect(page.getByText('设备型号')).toBeHidden();
  await code.press('Enter');
  // An unknown code is no obstacle: the form can still be sent, with the code as it was typed.
  await expect(page.getByText('未找到该设备')).toBeVisible();

  // The kind of service may be a row or a radio button, and `first` keeps the tap unambiguous if
  // both are found.
  await row(page, '保养')
    .or(page.getByRole('radio', { name: '保养' }))
    .first()
    .tap();
  await expect(title(page, '保养')).toBeVisible();
  await chooseContact(page, '现场联系人', '陈志远');
  await field(page, '故障描述').fill('例行保养');
  factory.answer('case/caseSubmit', { code: '0', msg: '服务站休息' }, { times: 1 });
  await button(page, '确定').tap();
  await expect(page.getByText('服务站休息')).toBeVisible();
  await button(page, '确定').tap();
  // The refused attempt counts, too; the second request is the one examined.
  await expect.poll(() => factory.received('case/caseSubmit').length).toBe(2);
  const json = factory.received('case/caseSubmit')[1]!.json as object;
  expect(json).toMatchObject({ caseType: '2', machineID: 'BR-7' });
  // Company and agency were known from the first machine. Sent along with BR-7, they would give
  // the case to the wrong ones.
  expect(json).not.toHaveProperty('accId');
  expect(json).not.toHaveProperty('serviceAgenciesID');
});

test('a scanned machine stays, though the service and the plant call it otherwise', async ({ page, factory }) => {
  await addScanner(page);
  // The plant calls the scanned machine I1, while the service has a number and a code of its own
  // for it.
  factory.answer('GET/findByQR', { data: { resultId: 'I1', resultType: 1, macType: 0, systemType: 'IMM' } });
  factory.answer('deviceScanInfo/QR77', { data: { machineID: 'M77', machineNumber: 'BR-77', machineModel: 'BR-200T' } });
  await page.goto('/#/RepairOperateManagePage?type=0');
  await lay(page, 'QR77');
  await button(page, '扫码').tap();
  await expect(field(page, '设备编码')).toHaveValue('BR-77');
  // The field is touched but not changed, which must not make the form forget the scanned machine.
  await field(page, '设备编码').tap();
  await chooseContact(page, '现场联系人', '陈志远');
  await field(page, '故障描述').fill('漏油');
  await button(page, '确定').tap();
  // The field shows BR-77, but the service is told its own number, M77.
  await expect.poll(() => factory.received('case/caseSubmit')[0]?.json).toMatchObject({ machineID: 'M77' });
});

test('of a contact without an address, the user says where to come', async ({ page, factory }) => {
  await page.goto('/#/RepairOperateManagePage?type=0');
  await field(page, '设备编码').fill('BR-77');
  // The first contact brings an address along. Once the second is chosen, it must not remain, or
  // the form would be sent without asking where to come.
  await chooseContact(page, '现场联系人', '陈志远');
  await chooseContact(page, '现场联系人', '冯大勇');
  await field(page, '故障描述').fill('漏油');
  await button(page, '确定').tap();
  await expect(page.getByText('请输入报修地址')).toBeVisible();
  await field(page, '报修地址').fill('二号门卫');
  await button(page, '确定').tap();
  const sent = { contactID: '903', repairAddress: '二号门卫' };
  await expect.poll(() => factory.received('case/caseSubmit')[0]?.json).toMatchObject(sent);
});

test('suggests and complains, and keeps what was written meanwhile', async ({ page, factory }) => {
  const [machine] = factory.store.plants.IMM.machines;
  await page.goto('/#/BkRepairPage');
  await button(page, '信息反馈').tap();
  await field(page, '设备编码').fill(codeOf(machine!));
  await field(page, '描述').fill('按键太小');
  // The date appears when the machine has been found; the number beginning with CC that is sent
  // below comes from there.
  await expect(page.getByText('2023-06-18')).toBeVisible();
  await addPictures(page, 'a.png');
  // Both forms are begun before either is sent, to see that changing tabs loses nothing.
  await tab(page, '投诉').tap();
  await field(page, '故障描述').fill('没有人来');
  await tab(page, '意见和建议').tap();
  await expect(field(page, '描述')).toHaveValue('按键太小');
  await button(page, '确定').tap();
  // This button is on the first page, so tapping it waits until the form has been sent and closed.
  // Only then is the store read.
  await button(page, '信息反馈').tap();
  expect(feedbacks(factory.store)[0]!.text).toBe('按键太小');
  const suggestion = factory.received('feedbackInfo/submit')[0]!.json as Record<string, string>;
  expect(suggestion).toMatchObject({ source: '3', fwjg: 'FW0769', khmc: 'HY0032', ccbm: `CC${machine!.id}` });
  // The pictures travel as JSON within a string, so they are parsed once more before they are
  // counted.
  expect(JSON.parse(suggestion.scwdfwq!)).toHaveLength(1);

  await tab(page, '投诉').tap();
  // The page was opened anew after the suggestion, and the complaint begun earlier is written
  // again.
  await field(page, '设备编码').fill(codeOf(machine!));
  await chooseContact(page, '现场联系人', '陈志远');
  await field(page, '故障描述').fill('没有人来');
  await button(page, '确定').tap();
  await button(page, '信息反馈').tap();
  expect(serviceOrders(factory.store)[0]!.kind).toBe('4');
  const complaint = factory.received('feedbackInfo/complain')[0]!.json;
  // `phone` is the user's own number and `OtherTel` the contact's. They agree here because the
  // contact chosen has the number the user logs in with; the repair above sends another one.
  expect(complaint).toMatchObject({ phone: '13800138000', OtherTel: '13800138000', caseType: '4', contactID: '901' });
  expect(complaint).not.toHaveProperty('repairAddress');

  await button(page, '历史反馈记录').tap();
  await expect(rows(page).first()).toContainText('没有人来');
  // The pictures fail once while the text of the feedback is shown, and loading again brings all
  // three.
  factory.answer('fileForSF/preViewForSF', { code: '2', msg: '文件服务忙' }, { times: 1 });
  await rows(page).nth(2).getByRole('button').tap();
  await expect(page.getByText('感谢您的建议')).toBeVisible();
  await button(page, '重新加载').tap();
  await expect(button(page, /^图片 /)).toHaveCount(3);
});

test('changes a contact, adds one, and turns to another company', async ({ page, factory }) => {
  await page.goto('/#/BkRepairPage');
  await tab(page, '我的').tap();
  await expect(page.getByText('13800138000')).toBeVisible();
  await button(page, '企业及联系人管理').tap();
  const contact = (name: string) => page.getByRole('radio', { name });
  const add = button(page, '添加').last(); // the first one adds a company
  await contact('何玉珍').tap();
  await button(page, '编辑').tap();
  await expect(contact('陈志远')).toBeDisabled(); // what is being typed is about somebody else
  await expect(add).toBeDisabled();
  await field(page, '担任职责').fill('厂长');
  factory.answer('account/operationContactInfo', { code: '0', msg: '请稍后再试' }, { times: 1 });
  await button(page, '完成').tap();
  await expect(page.getByText('请稍后再试')).toBeVisible();
  // The refusal has left the form open with what was typed, so the same button is enough.
  await button(page, '完成').tap();
  await expect(contact('何玉珍')).not.toBeChecked();
  // Only the duty was changed: phone and address must come through the saving as they were.
  expect(companies(factory.store)[0]!.contacts[1]).toMatchObject({
    duty: '厂长',
    phone: '13900139002',
    addresses: [{ country: '中国', district: '虎门镇', address: '连升北路 12 号 3 栋' }],
  });

  await add.tap();
  await button(page, '确定').tap();
  await expect(page.getByText('联系人姓名不能为空')).toBeVisible();
  await field(page, '联系人姓名').fill('周静');
  await field(page, '联系方式').fill('13500135000');
  await row(page, '省市区').tap();
  // Province, city and district are tapped one after the other, as each choice offers the next.
  for (const name of ['广东省', '深圳市', '南山区']) await button(page, name).tap();
  await button(page, '确定').tap();
  await contact('周静').tap();
  await expect(page.getByText('广东省深圳市南山区').first()).toBeVisible();

  await fromMenu(page, '切换');
  await button(page, '南溪玩具（苏州）有限公司')
    .or(page.getByRole('checkbox', { name: '南溪玩具' }))
    .first()
    .tap();
  await expect(page.getByText('待认证')).toBeVisible();
  // The contacts belong to the company before and must not show under the new one.
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(page.getByText('13500135000')).toBeHidden();
  // Holds back the account's data before the first page asks for it, so that the tap on
  // maintenance comes while the new company is still on its way.
  const letThrough = await holdAnswers(page, 'accountInfo');
  await page.goBack();
  await tab(page, '售后中心').tap();
  await button(page, '保养').tap(); // at once, and not for the company before
  letThrough();
  await expect(title(page, '保养')).toBeVisible();
  await expect(page.getByRole('main').last()).toContainText('南溪玩具（苏州）有限公司');
});

test('certifies the user for the company of a machine, whose name may be wrong', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // The first answer knows no company. The next one is the usual one, so the address at the end
  // proves that the page has asked again.
  factory.answer('account/accountInfo', { data: null }, { times: 1 });
  await addScanner(page);
  await page.goto('/#/BkRepairPage');
  await button(page, '新增绑定').tap();
  // There is nothing to apply for until a machine has told the company.
  await expect(button(page, '提交认证申请')).toHaveCount(0);
  await lay(page, codeOf(machines[0]!));
  await button(page, '扫码').tap();
  await expect(page.getByText('宏远精密塑胶有限公司')).toBeVisible();
  // Saying that the company's name is wrong makes the user's own version of it compulsory.
  await page.getByRole('radio', { name: '否' }).tap();
  await field(page, '联系人').fill('陈志远');
  await row(page, '联系人地址').tap();
  for (const name of ['广东省', '深圳市', '南山区']) await button(page, name).tap();
  // There are two such fields: the first belongs to the contact, the last to the company.
  await field(page, '详细地址').first().fill('科技路 1 号');
  await button(page, '提交认证申请').tap();
  await expect(page.getByText('请输入客户名称')).toBeVisible();
  await field(page, '客户名称').fill('宏远精密');
  await field(page, '详细地址').last().fill('科技路 1 号');
  await button(page, '提交认证申请').tap();
  await expect(page.getByText('广东省东莞市长安镇')).toBeVisible(); // the first page has asked anew
  // Both names are sent: `customerName` as the machine has it, `customerwrite` as the user wrote
  // it. The three steps of the area are joined by hyphens.
  expect(factory.received('account/contactAuthentication')[0]!.json).toMatchObject({
    customerName: '宏远精密塑胶有限公司',
    machineID: `CC${machines[0]!.id}`,
    wccode: `WC${machines[0]!.id}`,
    isagreement: '否',
    contactarea: '广东省-深圳市-南山区',
    customerwrite: '宏远精密',
  });
});

test('rates a service: somebody comes again only where it was bad', async ({ page, factory }) => {
  // Taken before anything is rated, since a rating changes the status. Three orders wait: the list
  // below shrinks to two, and then to one.
  const waiting = serviceOrders(factory.store).filter(({ status }) => status === '已完成-未评价');
  const star = (point: string, stars: number) =>
    page.getByRole('radiogroup', { name: point }).getByRole('radio', { name: String(stars) });
  const again = page.getByRole('switch', { name: '是否需要二次派工' });
  await page.goto('/#/RepairServiceRecordPage');
  await tab(page, '待评价').tap();
  await button(page, '去评价').first().tap();
  // Two stars are few enough to bring up the field for an explanation and the switch for a second
  // visit.
  await star('响应速度', 2).tap();
  await page.goBack();
  await button(page, '取消').tap(); // the stars would be gone
  await field(page, '请补充说明').fill('等了三天');
  await again.tap();
  // Five stars take the switch away again. Though it was turned on before, "0" must be sent for
  // it, while the explanation stays.
  await star('响应速度', 5).tap();
  await expect(again).toBeHidden();
  await button(page, '确定').tap();
  await expect(rows(page)).toHaveCount(2);
  // The attitude was never touched, so its 4 is what the form begins with.
  expect(factory.received('case/servicePoReviewInfo')[0]!.json).toMatchObject({
    id: waiting[0]!.id,
    serviceAttitudeStar: '4',
    responseSpeedStar: '5',
    responseSpeedEvaluation: '等了三天',
    isDispatchTwice: '0',
  });
  await button(page, '去评价').last().tap(); // a complaint
  // Three stars still count as bad, so the switch is offered here as well.
  await star('处理结果', 3).tap();
  await again.tap();
  await button(page, '确定').tap();
  await expect(rows(page)).toHaveCount(1);
  await tab(page, '服务中').tap();
  // With a second visit wanted, the order goes back among those being served.
  await expect(rows(page).filter({ hasText: '二次派工-不满意' })).toHaveCount(1);
});

test('asks for spare parts, whose pictures go ahead', async ({ page, factory }) => {
  await page.goto('/#/RepairBuyPage');
  await expect(rows(page)).toHaveCount(2);
  await button(page, '新增').tap();
  await chooseContact(page, '联系人', '陈志远');
  await field(page, '配件需求').fill('油封');
  await button(page, '提交').tap();
  await expect(page.getByText('配件明细不能为空')).toBeVisible();
  await button(page, '+ 配件').tap();
  await field(page, '配件明细').fill('油封 120×150');
  const { opened, open } = gate();
  // Uploads wait at the gate until `open` is called, which keeps the picture on its way while the
  // rest of the form is filled in.
  await page.route('**/uploadLayUiFile', async (route) => {
    await opened;
    await route.continue();
  });
  await addPictures(page, 'a.png');
  await button(page, '+ 配件').tap();
  await field(page, '配件明细').last().fill('加热圈');
  await page.getByRole('group', { name: '数量' }).last().getByRole('textbox').fill('25');
  // Submitted while the upload still hangs: the form has to wait for it, not fail or send the part
  // without its picture.
  await button(page, '提交').tap();
  open();
  await expect(rows(page)).toHaveCount(3);
  // The upload begun when the picture was chosen is used; submitting does not start another.
  expect(factory.received('fileForSF/uploadLayUiFile')).toHaveLength(1);
  // The quantity of the first part was left alone and goes out as "1"; only the last one was set
  // to 25.
  expect(factory.received('partsPurchase/partsPurchaseSubmit')[0]!.json).toMatchObject({
    client: '宏远精密塑胶有限公司',
    contactPerson: '陈志远',
    contactTelphone: '13800138000',
    wdfwqdz: [
      { description: '油封 120×150', num: '1', fileList: [{ path: expect.stringContaining('.png') }] },
      { description: '加热圈', num: '25' },
    ],
  });
});

test('decides on a price once it has been seen', async ({ page, factory }) => {
  const [first, second] = purchases(factory.store).filter(({ state }) => state === '0');
  // Only the first quotation is held back, so that its page can be seen without a price.
  const letThrough = await holdAnswers(page, `quotationDetail/${first!.id}`);
  await page.goto('/#/RepairBuyPage');
  await tab(page, '报价确认').tap();
  await button(page, '查看报价').first().tap();
  await expect(title(page, '报价单详情')).toBeVisible();
  // Before the price is there, nothing can be agreed to.
  await expect(button(page, '同意')).toHaveCount(0);
  letThrough();
  await expect(page.getByText('933.00')).toBeVisible();
  await button(page, '同意').tap();
  await expect(rows(page)).toHaveCount(2);

  await button(page, '查看报价').first().tap();
  await button(page, '不同意').tap();
  // Confirming without a reason is refused and leaves the dialog open, so the reason can be added
  // and confirmed again.
  await agree(page);
  await expect(page.getByText('请输入不同意原因')).toBeVisible();
  await dialog(page).getByRole('textbox').fill('太贵');
  await agree(page);
  await expect(rows(page)).toHaveCount(1);
  // "0" stands for agreed and "1" for refused. Both objects were taken from the store at the start
  // and show what the requests have changed in it.
  expect([first, second]).toMatchObject([{ decision: '0' }, { decision: '1', reason: '太贵' }]);
  await tab(page, '已确认').tap();
  await expect(rows(page).first()).toContainText('同意');
});
