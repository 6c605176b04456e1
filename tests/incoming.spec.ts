/*
 * Drives the pages for incoming deliveries in a browser while holding the factory's own store in
 * hand, so that a test can compare what the screen shows with what the server has kept. A test
 * usually picks a delivery from the store, opens its sheet, fills in fields by their labels, and
 * then looks at that same object, which the server changes in place. Saves run in the background,
 * so the store is polled wherever the screen gives no sign that one has ended. Answers can be
 * replaced, held back or lost, and these must be arranged before the tap that sends the request.
 * The tests run on IMM deliveries until the last group, which logs in to a CNC plant.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { findFine } from '../factory/store/checkItems';
import { type Delivery, deliveries } from '../factory/store/deliveries';
import type { PlantType } from '../factory/store/Plant';
import { endsWith, gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { fromGallery, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * The name must be exact, because a role's name otherwise matches in part: 合格 would also find 不合格,
 * and a tap on two radios fails.
 */
const choose = (page: Page, group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name, exact: true }).tap();
/**
 * Takes the first match in the order of the store and returns the live object, not a copy, so
 * later polls on it see what the server has saved. The exclamation mark hides a miss: without a
 * fitting delivery the test breaks at the first use of undefined.
 */
const deliveryOf = (factory: Factory, type: PlantType, state: string) =>
  deliveries(factory.store).find((delivery) => delivery.type === type && delivery.state === state)!;
/**
 * The state goes into the address as it is at this moment. A later reload opens the same address,
 * even if the delivery has moved on since.
 */
const open = (page: Page, { id, state }: Delivery) => page.goto(`/#/IncomingDetailPage?checkId=${id}&checkStatus=${state}`);
/** The star tells the row from the filter of the list, which still shows while the form slides in. */
async function chooseMaterial(page: Page, no: string) {
  // The title is awaited before a material is tapped, and last() takes the main element that comes
  // latest in the document, since the form may still be there beneath the list of materials.
  await row(page, '* 物料').tap();
  await title(page, '选择物料').waitFor();
  await page.getByRole('main').last().getByRole('button').filter({ hasText: no }).tap();
}
const itemOf = ({ items }: Delivery, content: string) => items.find((item) => item.content === content)!;

test('a delivery is registered, inspected, and inspected once more', async ({ page, factory }) => {
  await page.goto('/#/InComingHomePage');
  await expect(rows(page)).toHaveCount(9);
  await button(page, '新增来料检验').tap();
  await button(page, '自动生成').tap();
  await expect(field(page, '检验单号')).toHaveValue(/^LL\d+$/);
  await chooseMaterial(page, 'CL-IP-1001');
  await expect(field(page, '供应商')).toHaveValue('华塑新材');
  // Zero is refused with a message and the form stays open, so the same form then takes 62.5. That
  // also shows that fractions are allowed and are kept as the text '62.5'.
  await field(page, '来料数量').fill('0');
  await button(page, '提交').tap();
  await expect(page.getByText('来料数量必须大于0')).toBeVisible();
  await field(page, '来料数量').fill('62.5');
  await button(page, '提交').tap();
  await expect(page.getByRole('radiogroup', { name: '结论' })).toBeVisible();
  // New deliveries stand at the head of the store's list. It may be read only now, when the
  // verdict's radios show that the form has been saved and its sheet opened.
  const delivery = deliveries(factory.store)[0]!;
  expect(delivery).toMatchObject({ quantity: '62.5', supplier: '华塑新材', state: '0' });

  await choose(page, '结论', '合格');
  // Says nothing of the outcome, because the three calls end differently: the first lacks the
  // count, the second an answer to 包装与标识, and the third goes through.
  const finish = async () => {
    await button(page, '完成检验').tap();
    await button(page, '确认').tap();
  };
  await finish();
  await expect(page.getByText('请输入合格数量')).toBeVisible();
  // The sample is of ten, so 9 good pieces leave 10 - 9 = 1 defective, which the page fills in by
  // itself.
  await field(page, '合格数量').fill('9');
  await expect(field(page, '次品数量')).toHaveValue('1');
  await finish();
  await expect(page.getByText('请填写包装与标识')).toBeVisible();
  // Answers the items in the store, past the form. The page has not been told of it, and still the
  // next attempt to finish must succeed.
  findFine(delivery.items, 'IMM', factory.store.names);
  await finish();
  await expect(page.getByText('本次来料检验已完成')).toBeVisible();
  expect(delivery).toMatchObject({ state: '2', verdict: '合格', head: { standardNum: '9', defectiveNum: '1' } });

  // The form has closed with the sheet that it has made.
  await expect(rows(page)).toHaveCount(9);
  await tab(page, '已检验').tap();
  await rows(page).first().getByRole('button').first().tap();
  await fromMenu(page, '再检');
  await button(page, '确认').tap();
  await expect(button(page, '完成检验')).toBeVisible();
  // A repeated inspection is a new entry at the head of the list. It carries the number of the old
  // delivery but starts open, with no verdict.
  expect(deliveries(factory.store)[0]).toMatchObject({ no: delivery.no, state: '0', verdict: '' });
});

test('a picture that did not arrive stays on the sheet, and goes out at a tap', async ({ page, factory }) => {
  const delivery = deliveryOf(factory, 'IMM', '0');
  // The entry is held as a live object: its conclusion stays empty until a picture has been saved,
  // and then becomes a 9 with more digits behind it.
  const note = delivery.customs.find(({ kind }) => kind === '6')!;
  await open(page, delivery);
  // Only the first upload fails; the ones after it get the usual answer. A code of '0' is how the
  // server refuses here, and msg is its reason.
  factory.answer('POST/saveAttachment', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '点击上传图片').tap();
  await fromGallery(page, 'note.png');
  const failed = button(page, '图片上传失败，请重试');
  await expect(failed).toBeVisible();
  expect(note.conclusion).toBe('');
  // Keeps the second upload waiting, so that the user can turn away from it with Back while it is
  // still under way.
  const letThrough = await holdAnswers(page, 'POST/saveAttachment');
  await failed.tap();
  await expect(page.getByText('请稍后...')).toBeVisible();
  await page.goBack();
  // The listener is set up before the answer is let go. The other way round, the answer could pass
  // before anybody waits for it, and the test would hang.
  const arrival = page.waitForResponse('**/POST/saveAttachment');
  letThrough();
  await arrival;
  await failed.tap();
  await expect(failed).toBeHidden();
  await expect.poll(() => note.conclusion).toMatch(/^9\d+$/);
  // The picture was chosen once and its failed button tapped twice, yet only two uploads were
  // sent. One of the two taps therefore found its work already done and did not send the picture
  // again.
  expect(factory.received('POST/saveAttachment')).toHaveLength(2);
});

test('nobody leaves a sheet without a picture that did not arrive, unless he says so', async ({ page, factory }) => {
  const delivery = deliveryOf(factory, 'IMM', '0');
  const note = delivery.customs.find(({ kind }) => kind === '6')!;
  await open(page, delivery);
  // Without a number of times the refusal lasts until another answer replaces it, so neither
  // finishing nor leaving can save the picture in the meantime.
  factory.answer('POST/saveAttachment', { code: '0', msg: '服务器忙' });
  await button(page, '点击上传图片').tap();
  await fromGallery(page, 'note.png');
  await expect(button(page, '图片上传失败，请重试')).toBeVisible();
  await choose(page, '结论', '合格');
  await field(page, '合格数量').fill('9');
  await button(page, '完成检验').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('质检结论项保存失败')).toBeVisible();
  await page.goBack();
  await expect(dialog(page)).toContainText('部分结论未保存成功');
  // An empty object brings back the usual answer. It must be set before 继续保存 is tapped, which
  // tries the upload again.
  factory.answer('POST/saveAttachment', {});
  await button(page, '继续保存').tap();
  await expect(button(page, '完成检验')).toBeHidden();
  // Read without polling: the sheet may close only after the picture is saved, so the conclusion
  // has to be there by now.
  expect(note.conclusion).toMatch(/^9\d+$/);
});

test('a delivery whose answer was lost is registered once more only if the user says so', async ({ page, factory }) => {
  const before = deliveries(factory.store).length;
  await page.goto('/#/AddIncomingInspectionPage');
  await field(page, '检验单号').fill('LL-7');
  await chooseMaterial(page, 'CL-IP-1002');
  await field(page, '来料数量').fill('50');
  await chooseMaterial(page, 'CL-IP-1003');
  await expect(field(page, '来料数量')).toHaveValue(''); // so much of another material says nothing of this one
  await field(page, '来料数量').fill('75');
  // The request still reaches the server and only its answer is lost. That is why the count at the
  // end is before + 1 although the page never heard of a success.
  await loseAnswer(page, 'POST/addMaterialCheck');
  await button(page, '提交').tap();
  await expect(page.getByText('网络中断，数据可能已提交')).toBeVisible();
  await button(page, '提交').tap();
  await expect(dialog(page)).toContainText('上次的内容可能已提交，确定再次提交吗？');
  await button(page, '取消').tap();
  await expect(field(page, '检验单号')).toHaveValue('LL-7');
  // One more than before, not two: the first submission got through, and cancelling the question
  // sent no second one.
  expect(deliveries(factory.store)).toHaveLength(before + 1);
});

test('a tap reads a delivery, and who fills it in is asked for his right', async ({ page, factory }) => {
  const delivery = deliveryOf(factory, 'IMM', '0');
  await page.goto('/#/InComingHomePage');
  // A locator is looked up anew at each use, so the same card can be tapped again after the way
  // through the detail page and back.
  const card = rows(page).first();
  await card.getByRole('button').first().tap();
  await expect(page.getByText('来料检验详情')).toBeVisible();
  await expect(button(page, /随货资料/)).toBeVisible();
  // A tap on the card itself opens the sheet for reading: the items can be read, but there are no
  // radios and no button to finish. The button 填写 further down opens it for writing.
  await expect(page.getByRole('radiogroup', { name: '包装与标识' })).toBeHidden();
  await expect(button(page, '完成检验')).toBeHidden();
  await button(page, /随货资料/).tap();
  await expect(page.getByText('环保检测报告')).toBeVisible();
  await expect(page.getByRole('radiogroup', { name: '环保检测报告' })).toBeHidden();
  await button(page, '返回').last().tap();
  await button(page, '返回').last().tap();

  await card.getByRole('button', { name: '填写' }).tap();
  // One call refuses one question about the right, so it has to be repeated before each choice
  // that shall fail.
  const refuse = () => factory.answer('POST/validMaterialItemPermission', { data: { hasPermission: '0' } }, { times: 1 });
  refuse();
  await choose(page, '结论', '合格');
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  refuse();
  await choose(page, '包装与标识', '正常');
  // The second refusal must have been asked for before the store is looked at. Otherwise the
  // unchanged delivery would prove only that nothing had happened yet.
  await expect.poll(() => factory.received('POST/validMaterialItemPermission')).toHaveLength(2);
  expect(delivery).toMatchObject({ state: '0', verdict: '' });
  // Both refusals are used up, so the same tap is now allowed, and 正常 is stored as '1'.
  await choose(page, '包装与标识', '正常');
  await expect.poll(() => itemOf(delivery, '包装与标识').conclusion).toBe('1');

  await button(page, /含水率/)
    .first()
    .tap();
  await field(page, '结论').fill('0.15');
  // Going on to the next item is what saves this one; no other button is tapped before the store
  // is polled for 0.15.
  await button(page, '下一项').tap();
  await expect.poll(() => itemOf(delivery, '含水率').conclusion).toBe('0.15');
  await button(page, '返回').last().tap();

  await button(page, '作废').tap();
  await dialog(page).getByRole('textbox').fill('供应商已换货');
  await button(page, '确认').tap();
  await expect(page.getByRole('img', { name: '作废' })).toBeVisible();
  await expect(button(page, '完成检验')).toBeHidden();
  expect(factory.received('POST/invalidMaterialCheck')[0]!.form).toMatchObject({ reason: '供应商已换货' });
  expect(delivery.isVoid).toBe(true);
});

test('of a single piece the verdict says whether it was good', async ({ page, factory }) => {
  const delivery = deliveryOf(factory, 'IMM', '0');
  await open(page, delivery);
  await choose(page, '结论', '不合格');
  await field(page, '合格数量').fill('7');
  // 10 - 7 = 3. The poll also makes sure that this save is over, so that it can't use up the
  // single refusal set below, which is meant for the change of size.
  await expect.poll(() => delivery.head).toMatchObject({ standardNum: '7', defectiveNum: '3' });
  await button(page, '修改数量').tap();
  await field(page, '检验数量').last().fill('1');
  factory.answer('POST/saveMaterialCheckConclusions', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '确认').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('1'); // for another try
  expect(delivery.head.inspectionNum).toBe('10');
  await button(page, '确认').tap();
  await expect(dialog(page)).toBeHidden();
  // With one piece the verdict decides: 不合格 makes it 0 good and 1 defective, and the 7 and 3
  // counted before give way. Changing the verdict to 合格 below turns this into 1 and 0.
  expect(delivery.head).toMatchObject({ inspectionNum: '1', standardNum: '0', defectiveNum: '1' });
  await expect(field(page, '合格数量')).toBeHidden();
  await choose(page, '结论', '合格');
  await expect.poll(() => delivery.head).toMatchObject({ standardNum: '1', defectiveNum: '0' });

  // After the reload the page knows only what the server has kept. The 1 good piece there came
  // from the verdict and not from a count, so it must not be offered as the count for a sample of
  // ten.
  await page.reload();
  await button(page, '修改数量').tap();
  await field(page, '检验数量').last().fill('10');
  await button(page, '确认').tap();
  await expect(field(page, '合格数量'), 'nobody has counted ten').toHaveValue('');
});

test("a delivery that was declared void can't be filled in any more, though it has not been read anew", async ({
  page,
  factory,
}) => {
  await open(page, deliveryOf(factory, 'IMM', '0'));
  // The first reading has to be over before readings are held back, or the sheet itself would
  // never appear.
  await expect(field(page, '备注')).toBeVisible();
  const answer = await holdAnswers(page, 'GET/getMaterialCheckDetails');
  await button(page, '作废').tap();
  await button(page, '确认').tap();
  // The new reading is still held back here, so the page must close its fields from its own
  // knowledge that the delivery was declared void.
  await expect(field(page, '备注')).toBeHidden();
  answer();
});

test.describe('with a choice of before', () => {
  test.use({ preferences: { incoming_data: '1' } });

  test('the phone keeps whose deliveries show', async ({ page, factory }) => {
    await page.goto('/#/InComingHomePage');
    await button(page, '我的申请').tap();
    // Looks at the first request for the list: the stored choice must be in force from the start
    // and not only after a second reading. The question mark covers the time before any request
    // has come.
    await expect.poll(() => factory.received('GET/getMaterialCheckRecords')[0]?.query.myFlag).toBe('1');
    await page.getByRole('menuitem', { name: '全部数据' }).tap();
    await expect(rows(page)).toHaveCount(9);
    expect(await page.evaluate(() => localStorage.getItem('incoming_data'))).toBe('0');
  });
});

test.describe('in a plant that machines its products', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('a new size of the sample holds at once, and leaves what was counted', async ({ page, factory }) => {
    const delivery = deliveryOf(factory, 'CNC', '0');
    await open(page, delivery);
    await choose(page, '结论', '合格');
    await field(page, '合格数量').fill('7');
    const size = field(page, '检验数量');
    await size.fill('1'); // on the way to another number
    await expect(field(page, '合格数量')).toHaveValue('1');
    // With a single piece and 合格 the field shows 1, but the 7 that was counted is kept aside and
    // returns as soon as the sample is larger again.
    await size.fill('12');
    await expect(field(page, '合格数量')).toHaveValue('7');
    // The button 全部 writes the whole sample, now 12, into the field that has the focus, so the
    // focus must come first.
    await field(page, '锈蚀').focus();
    await button(page, '全部').tap();
    await expect(field(page, '锈蚀')).toHaveValue('12');
  });

  test('a verdict on a single piece counts, though an answer from before comes while it is saved', async ({ page, factory }) => {
    const delivery = deliveryOf(factory, 'CNC', '0');
    await open(page, delivery);
    await field(page, '合格数量').fill('7');
    await expect.poll(() => delivery.head.defectiveNum).toBe('3');
    // The gate old opens when the server has given its answer, and late when the page may have it.
    // Between the two the test gives the verdict, so the answer is certain to know nothing of it.
    const [old, late] = [gate(), gate()];
    await page.route(endsWith('getMaterialCheckDetails'), async (route) => {
      const response = await route.fetch();
      old.open();
      await late.opened;
      await route.fulfill({ response });
    });
    await field(page, '检验数量').fill('1');
    await old.opened;
    // The save is held back as well, so that the outdated reading arrives while the verdict is
    // still on its way. The reading is let go first, then the save, and the verdict must survive
    // both.
    const letSave = await holdAnswers(page, 'saveMaterialCheckConclusions');
    await choose(page, '结论', '不合格');
    const answer = page.waitForResponse(/getMaterialCheckDetails/);
    late.open();
    await answer;
    letSave();
    await expect.poll(() => delivery.verdict).toBe('不合格');
    await expect(field(page, '次品数量')).toHaveValue('1');
  });

  test('the pieces of a sample are counted, and what is missing of it is said', async ({ page, factory }) => {
    const delivery = deliveryOf(factory, 'CNC', '0');
    await open(page, delivery);
    await expect(row(page, '检验单位')).toContainText('根');
    await field(page, '合格').fill('7');
    await field(page, '锈蚀').fill('1');
    // The last kind of defect takes what is left of the sample: 10 - 7 - 1 = 2. The results are
    // stored in the order of the fields, the good ones first.
    await expect(field(page, '裂纹')).toHaveValue('2');
    await expect.poll(() => itemOf(delivery, '外观抽检').results!.map(({ value }) => value)).toEqual(['7', '1', '2']);

    const finish = async () => {
      await button(page, '完成检验').tap();
      await button(page, '确认').tap();
    };
    await field(page, '合格数量').fill('7');
    await expect(field(page, '次品数量')).toHaveValue('3');
    await field(page, '合格数量').fill(''); // on the way to another number
    // An empty count is not read as 0. That would make it 10 - 0 = 10 defective while the user is
    // only about to type another number.
    await expect(field(page, '次品数量')).toHaveValue('3');
    await field(page, '检验数量').fill('');
    await finish();
    await expect(page.getByText('请输入检验数量')).toBeVisible();
    // The verdict on a single piece says how many were good.
    await field(page, '检验数量').fill('0');
    // A sample has at least one piece, so 0 becomes 1, and from then on the verdict alone decides
    // between good and defective.
    await expect(field(page, '检验数量')).toHaveValue('1');
    await choose(page, '结论', '不合格');
    await expect(field(page, '次品数量')).toHaveValue('1');
    await row(page, '检验单位').tap();
    await dialog(page).getByText('kg').tap();
    await expect
      .poll(() => delivery.head)
      .toMatchObject({ inspectionNum: '1', standardNum: '0', defectiveNum: '1', inspectionUnit: 'kg' });
    findFine(delivery.items, 'CNC', factory.store.names);
    await finish();
    await expect.poll(() => delivery.state).toBe('2');
  });

  test('Back gives up the wait before an inspection ends, and nothing is void without a question', async ({ page, factory }) => {
    const delivery = deliveryOf(factory, 'CNC', '0');
    await open(page, delivery);
    await field(page, '合格数量').fill('9');
    factory.answer('POST/saveMaterialCheckConclusions', { never: true });
    await button(page, '完成检验').tap();
    await button(page, '确认').tap();
    // Waits until the save has really gone out. It will never be answered, so the page is sure to
    // be waiting when Back is pressed.
    await expect.poll(() => factory.received('POST/saveMaterialCheckConclusions')).not.toHaveLength(0);
    await expect(page.getByText('请稍后')).toBeVisible();
    await page.goBack(); // gives up the wait
    await expect(page.getByText('请稍后')).toBeHidden();
    await button(page, '作废').tap();
    await expect(dialog(page)).toContainText('确定要作废吗？');
    // The first tap only opens the question. The dialog is already on the screen here, so an empty
    // list means that nothing was sent ahead of the user's consent.
    expect(factory.received('POST/invalidMaterialCheck')).toEqual([]);
    await button(page, '确认').tap();
    await expect(page.getByRole('img', { name: '作废' })).toBeVisible();
    expect(delivery.isVoid).toBe(true);
    await page.goBack(); // what was never saved is of no use any more
    await expect(page.getByRole('img', { name: '作废' })).toBeHidden();
  });

  test('Back leaves an item though the next one has not come', async ({ page, factory }) => {
    await open(page, deliveryOf(factory, 'CNC', '0'));
    await button(page, /硬度/).first().tap();
    await field(page, '结论').waitFor();
    await holdAnswers(page, 'GET/getMaterialCheckItemsDetails');
    await button(page, '下一项').tap();
    await expect(page.getByText('请稍后')).toBeVisible();
    // One step back ends the wait and leaves the item too; the page of the whole sheet shows at
    // once.
    await page.goBack();
    await expect(title(page, '来料检验详情')).toBeVisible();
  });

  test('what was typed outlives a reading that knows nothing of it', async ({ page, factory }) => {
    const delivery = deliveryOf(factory, 'CNC', '0');
    await open(page, delivery);
    await field(page, '仓库温度').waitFor();
    const letThrough = await holdAnswers(page, 'GET/getMaterialCheckDetails');
    await field(page, '检验数量').fill('12');
    // The new size is saved before the remarks are typed, so a reading that follows it is held
    // back and knows neither of the two texts. Let through later, it must not empty their fields.
    await expect.poll(() => delivery.head.inspectionNum).toBe('12');
    await field(page, '说明').fill('两根弯曲');
    await field(page, '备注').fill('已通知供应商');
    letThrough();
    await expect.poll(() => delivery.head.remarks).toBe('已通知供应商');
    await expect.poll(() => itemOf(delivery, '说明').conclusion).toBe('两根弯曲');
    await expect(field(page, '检验数量')).toHaveValue('12');
    await expect(field(page, '备注')).toHaveValue('已通知供应商');
  });

  test('who may not fill in sheets only reads the one that he has made', async ({ page, factory }) => {
    // The right is taken away in the store before the page opens. The address is written by hand
    // because it needs isAdd=1, the mark of a sheet just made.
    forbidden(factory.store).add('v1/cnc/POST/saveMaterialCheckConclusions');
    const { id } = deliveryOf(factory, 'CNC', '0');
    await page.goto(`/#/IncomingDetailPage?checkId=${id}&checkStatus=0&isAdd=1`);
    await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
    await expect(page.getByText('包装与标识')).toBeVisible();
    await expect(button(page, '完成检验')).toBeHidden();
    await expect(field(page, '备注')).toBeHidden();
  });
});
