/*
 * Follows inspection sheets through the browser, from a task at a machine to filling in,
 * finishing, review and repetition, and checks the outcome in the factory's store. A sheet there
 * holds pieces, each with its own items, and the tests keep the live objects so that they see each
 * save. Many tests set up a race: an answer is replaced, held back or lost, the user goes on
 * working, and then both the screen and the store must still have what he said last. Listeners and
 * replaced answers therefore come before the tap that needs them, and the first reading of a sheet
 * is awaited before later ones are held. The tests use IMM sheets, except for a group that logs in
 * to a CNC plant and works with several pieces on a sheet.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { findFine } from '../factory/store/checkItems';
import { suspend } from '../factory/store/dispatch';
import { defectsOf, type Inspection, inspections, newPiece } from '../factory/store/inspections';
import type { PlantType } from '../factory/store/Plant';
import { gate, holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, front, row, tab } from './locators';
import { fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Without exact, a name also matches as part of a longer one, so 合格 could find more than one radio
 * and the tap would fail.
 */
const choose = (page: Page, group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name, exact: true }).tap();
/**
 * The caller's condition picks the sheet, and the first that fits is taken. If none fits,
 * undefined gets past the exclamation mark and the test fails only where the sheet is used.
 */
const sheetOf = (factory: Factory, type: PlantType, fits: (sheet: Inspection) => boolean) =>
  inspections(factory.store).find((sheet) => sheet.type === type && fits(sheet))!;
/**
 * Opens the sheet by its address, with no list visited before. Tests that go back to the list and
 * look for its tabs use fill instead.
 */
const open = (page: Page, { id }: Inspection) => page.goto(`/#/QualityCheckDetailPage?checkId=${id}&checkStatus=0`);
const fill = async (page: Page, { task }: Inspection) => {
  await page.goto('/#/QualityCheckHomePage');
  // The card is found by the number of its plan. The tap needs exactly one match, so a plan with
  // two open cards would make it fail.
  await page.getByRole('listitem').filter({ hasText: task.plan.no }).getByRole('button', { name: '填写' }).tap();
};
/**
 * Looks only at the first piece of a sheet. What is typed on a second piece can't be checked with
 * it.
 */
const itemOf = (sheet: Inspection, content: string) => sheet.pieces[0]!.items.find((item) => item.content === content)!;

test('an inspection is begun at a machine, filled in, ended, reviewed and repeated', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '质检').tap();
  await button(page, '立即添加').tap();
  await page.getByRole('button', { name: machine.task!.plan.no }).first().tap();
  await button(page, /标准检验/).tap();
  await expect(button(page, /标准检验/).locator('i')).toBeVisible(); // it is marked
  await button(page, '立即生成检验任务').tap();
  await expect(page.getByRole('radiogroup', { name: '结论' })).toBeVisible();
  // The newest sheet stands first in the store. It is read only after the radios of the verdict
  // show, because the sheet does not exist before that.
  const sheet = inspections(factory.store)[0]!;
  expect(sheet).toMatchObject({ checkType: '0', isManual: true, state: '0' });

  // Without a verdict the sheet refuses at once, so no confirmation is tapped here; later attempts
  // go through finish, which expects one.
  await button(page, '完成检验').tap();
  await expect(page.getByText('结论不能为空')).toBeVisible();
  await button(page, '自动获取').tap();
  await expect(field(page, '检验单号')).toHaveValue(`JY${sheet.id}`);
  await choose(page, '结论', '合格');
  await field(page, '合格数量').fill('8');
  // 10 - 8 = 2: the defective pieces follow from the size of the sample and the good ones.
  await expect(field(page, '次品数量')).toHaveValue('2');
  await choose(page, '外观无飞边', '正常');
  // A number left unfinished on purpose. It is stored as '0' without the point, which is checked
  // below after the first attempt to finish.
  await field(page, '浇口残留').fill('0.');
  const finish = async () => {
    await button(page, '完成检验').tap();
    await button(page, '确认').tap();
  };
  await finish();
  await expect(page.getByText('请上传图片：外观无飞边')).toBeVisible();
  expect(itemOf(sheet, '浇口残留').conclusion).toBe('0');
  // Fills in what is still open, the demanded picture among it, directly in the store, so that the
  // second attempt to finish goes through.
  findFine(sheet.pieces[0]!.items, 'IMM', factory.store.names);
  await finish();
  await expect.poll(() => sheet.state).toBe('2');
  expect(sheet).toMatchObject({ verdict: '1', head: { standardNum: '8', defectiveNum: '2' } });

  await tab(page, '已检').tap();
  // Lists of other tabs may stay in the document while they are hidden, so only visible cards
  // count.
  await front(page).getByRole('article').filter({ visible: true }).first().getByRole('button').first().tap();
  const menu = async (name: string) => {
    await fromMenu(page, name);
  };
  // Only the first review fails. Its dialog stays open, so 通过 can be tapped again without another
  // way through the menu.
  factory.answer('POST/qualityFirstInspectionAudit', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await menu('审核');
  await button(page, '通过').tap();
  await expect(page.getByText('审核失败')).toBeVisible();
  await expect(page.getByText('服务器繁忙')).toBeHidden(); // one message is enough
  await button(page, '通过').tap();
  await expect.poll(() => sheet.review).toBe('1');
  await menu('反审核');
  await button(page, '确认').tap();
  // The review is '1' once it is passed and '2' once it is withdrawn. The poll matters, because
  // the next step relies on the sheet being free again.
  await expect.poll(() => sheet.review).toBe('2');
  await menu('再检');
  await button(page, '确认').tap();
  await expect(page.getByRole('radiogroup', { name: '结论' })).toBeVisible();
  // The repeated inspection is a sheet of its own at the head of the list, open and of the same
  // checkType.
  expect(inspections(factory.store)[0]).toMatchObject({ checkType: '0', state: '0' });
});

test('a new inspection whose answer was lost is made once more only if the user says so', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const before = inspections(factory.store).length;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '质检').tap();
  await button(page, '立即添加').tap();
  await page.getByRole('button', { name: machine.task!.plan.no }).first().tap();
  await button(page, /标准检验/).tap();
  await loseAnswer(page, 'POST/addInspectionOrFirstInspection');
  await button(page, '立即生成检验任务').tap();
  await expect(page.getByText('网络中断，数据可能已提交')).toBeVisible();
  await button(page, '立即生成检验任务').tap();
  await expect(dialog(page)).toContainText('上次的内容可能已提交，确定再次提交吗？');
  await button(page, '取消').tap();
  // Waiting starts before the step back, since the request may leave at once. The page was never
  // told of a success, yet it has to read its lists anew.
  const lists = page.waitForRequest(/getInspectionTaskQty/);
  await button(page, '返回').last().tap();
  await lists; // the sheet is among them
  // Exactly one more: the first request did its work although its answer was lost, and the
  // cancelled question made no second sheet.
  expect(inspections(factory.store)).toHaveLength(before + 1);
});

test('whoever stays with a new sheet that could not be saved makes no other one', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
  await tab(page, '质检').tap();
  await button(page, '立即添加').tap();
  await page.getByRole('button', { name: machine.task!.plan.no }).first().tap();
  await button(page, /标准检验/).tap();
  await button(page, '立即生成检验任务').tap();
  // Set only after the sheet has been asked for, and without a number of times, so that no later
  // attempt to save gets through either.
  factory.answer('POST/justSaveInspectionItemConclusion', { code: '0', msg: '网络繁忙' });
  await field(page, '浇口残留').fill('0.11');
  await expect(page.getByText('网络繁忙')).toBeVisible();
  await row(page, '任务单').tap();
  await expect(dialog(page)).toContainText('部分结论未保存成功');
  // Back closes only the question. The user stays on the sheet with the 0.11 that was never saved.
  await page.goBack();
  await expect(dialog(page)).toBeHidden();
  await expect(field(page, '浇口残留')).toHaveValue('0.11');
});

test('nothing that was typed is lost by a weak network or by going back', async ({ page, factory }) => {
  // Both values are single characters, so joining them tests two things at once: '00' fits, while
  // a checkType of '1' would give '01'. A guarded sheet would ask for the right first and mix
  // another request into the test.
  const sheet = sheetOf(factory, 'IMM', ({ state, checkType, isGuarded }) => state + checkType === '00' && !isGuarded);
  await fill(page, sheet);
  await field(page, '浇口残留').waitFor();
  // Ends only when the store has the new size, so the steps after it can rely on the change having
  // been saved.
  const changeQuantity = async (quantity: string) => {
    await button(page, '修改数量').tap();
    await dialog(page).getByRole('textbox').fill(quantity);
    await button(page, '确认').tap();
    await expect.poll(() => sheet.head.inspectionNum).toBe(quantity);
  };
  // A reading that fails is forgotten; what was typed after it outlives the next one.
  factory.answer('GET/getInspectionDetails', { code: '0', msg: '请稍后再试' }, { times: 1 });
  await changeQuantity('11');
  await expect(page.getByText('请稍后再试')).toBeVisible();
  factory.answer('POST/justSaveInspectionItemConclusion', { code: '0', msg: '网络繁忙' }, { times: 1 });
  await field(page, '浇口残留').fill('0.11');
  await expect(page.getByText('网络繁忙')).toBeVisible();
  // Waits for the items that are read after the change of size, not for an earlier reading, so it
  // must be set up before the change.
  const items = page.waitForResponse(/getQualityInspectionListItems/);
  await changeQuantity('12');
  await items;
  // The 12 shows that the new reading has reached the page. Only then does the 0.11 in its field
  // prove that the reading has not replaced it.
  await expect(page.getByText('0/12')).toBeVisible();
  await expect(field(page, '浇口残留')).toHaveValue('0.11');

  await field(page, '浇口残留').fill('0.12');
  await field(page, '备注').fill('左侧有划痕');
  await button(page, '返回').last().tap();
  await expect(tab(page, '已检')).toBeVisible();
  // Checked without polling: the list may show only after the item has been saved. The remark gets
  // a poll, as it may arrive a little later.
  expect(itemOf(sheet, '浇口残留').conclusion).toBe('0.12');
  await expect.poll(() => sheet.head.remarks).toBe('左侧有划痕');
});

test('nothing is due for a task that waits', async ({ page, factory }) => {
  const { task } = sheetOf(factory, 'IMM', ({ state, checkType }) => state + checkType === '00');
  await page.goto(`/#/HomeDetailPage?macId=${task.machine.id}`);
  await tab(page, '质检').tap();
  const due = front(page).getByRole('listitem').filter({ visible: true, hasText: task.plan.no });
  // The task must be in the list first, or its absence at the end would prove nothing.
  await expect(due).toHaveCount(1);
  suspend(task, factory.store.people[0]!, '待料');
  await page.reload();
  await tab(page, '质检').tap();
  // The text for an empty list is awaited before the count. A count of 0 would also be true while
  // the list is still loading.
  await expect(front(page).getByText('暂无数据').filter({ visible: true })).toBeVisible();
  await expect(due).toHaveCount(0);
});

/** Holds back what the server says of a sheet from now on, until the test lets it through. */
async function holdSheet(page: Page) {
  // One gate serves all the readings held here. Each is fetched from the server at once and
  // delivered later, so it tells of the sheet as it was when the page asked.
  const { opened, open: letThrough } = gate();
  await page.route('**/getInspectionDetails?*', async (route) => {
    const response = await route.fetch();
    await opened;
    await route.fulfill({ response });
  });
  return async () => {
    // The wait is set up before the gate opens. Whoever calls the function goes on only when an
    // answer has arrived in the browser.
    const answer = page.waitForResponse(/getInspectionDetails/);
    letThrough();
    await answer;
  };
}

test('an answer that comes late undoes nothing that was said since', async ({ page, factory }) => {
  const sheet = sheetOf(factory, 'IMM', ({ state, isGuarded }) => state === '0' && !isGuarded);
  await open(page, sheet);
  // The first reading must be through before readings are held, or there would be no form to fill
  // in.
  await expect(page.getByRole('radiogroup', { name: '结论' })).toBeVisible();
  const letThrough = await holdSheet(page);
  await field(page, '车间湿度').fill('-3');
  await expect.poll(() => sheet.customs[0]!.conclusion).toBe('-3');
  await choose(page, '结论', '合格');
  await expect.poll(() => sheet.verdict).toBe('1');
  const defects = page.getByRole('group', { name: '次品原因', exact: true });
  // The tap requires a single button in the group, so it works only while the sheet has no defect
  // yet.
  await defects.getByRole('button').tap();
  await defects.getByRole('button', { name: '请选择' }).tap();
  await dialog(page).getByText(factory.store.names.defectReasons.IMM[0]!).tap();
  await expect.poll(() => defectsOf(sheet).length).toBe(1);
  // The reading that arrives now can date from the first save, of -3, before the verdict and the
  // defect were given. Neither may vanish from the page.
  await letThrough();
  // One more save after the late answer: if the page had taken over the old state, this could
  // write it back to the server. That is why the verdict is checked in the store once more.
  await field(page, '备注').fill('已复测');
  await expect.poll(() => sheet.head.remarks).toBe('已复测');
  expect(sheet.verdict).toBe('1');
  await expect(defects).toContainText(factory.store.names.defectReasons.IMM[0]!);

  // The function returned is not used, so these readings stay held until the test ends. The remark
  // is thus saved before the page has read back the size of 20, and must not undo it.
  await holdSheet(page);
  await button(page, '修改数量').tap();
  await dialog(page).getByRole('textbox').fill('20');
  await button(page, '确认').tap();
  await expect.poll(() => sheet.head.inspectionNum).toBe('20');
  await field(page, '备注').fill('加检');
  await expect.poll(() => sheet.head.remarks).toBe('加检');
  expect(sheet.head.inspectionNum).toBe('20');
});

test('where not everybody may change an item, the server is asked first', async ({ page, factory }) => {
  const sheet = sheetOf(factory, 'IMM', ({ state, isGuarded }) => state === '0' && isGuarded);
  await open(page, sheet);
  // Refuses once. The same choice succeeds at the second tap, so the refusal must not be
  // remembered for good.
  factory.answer('POST/validInspectionItemPermission', { data: { hasPermission: '0' } }, { times: 1 });
  await choose(page, '外观无飞边', '正常');
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  expect(itemOf(sheet, '外观无飞边').conclusion).toBe('');
  await choose(page, '外观无飞边', '正常');
  await expect.poll(() => itemOf(sheet, '外观无飞边').conclusion).toBe('1');

  // On a guarded sheet the count is first a button. The tap asks for the right, and only then a
  // field appears, which has the focus already.
  await button(page, /^划伤/).tap();
  await expect(field(page, '划伤')).toBeFocused();
  await field(page, '划伤').fill('2');
  // The first result of this item is the good pieces and the second 划伤, hence index 1.
  await expect.poll(() => itemOf(sheet, '外观抽检').results![1]!.value).toBe('2');

  // The page of an item asks once, for all that it holds.
  factory.answer('POST/validInspectionItemPermission', { data: { hasPermission: '0' } }, { times: 1 });
  await button(page, /浇口残留/).tap();
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  await expect(button(page, '下一项')).toBeVisible();
  // A refusal turns the whole page of the item to reading: it still leads to the next item, but
  // has nothing to save and no field for a remark.
  await expect(button(page, '保存')).toBeHidden();
  await expect(field(page, '备注')).toBeHidden();
});

test('several results of an item are noted on its own page', async ({ page, factory }) => {
  const sheet = sheetOf(factory, 'IMM', ({ state, isGuarded }) => state === '0' && !isGuarded);
  await open(page, sheet);
  await button(page, /三点壁厚/).tap();
  await expect(page.getByText('0~0.1mm')).toBeVisible();
  for (const place of ['上', '中', '下']) await page.getByRole('textbox', { name: place, exact: true }).fill('0.05');
  await button(page, '保存').tap();
  await expect(page.getByText('3/3')).toBeVisible();
  const { results } = itemOf(sheet, '三点壁厚偏差');
  expect(results!.map(({ value }) => value)).toEqual(['0.05', '0.05', '0.05']);
  // Changed in the store, past the form. The limits are 0 to 0.1, so 0.15 is too much and must
  // stand out in colour when the sheet is opened again for reading.
  results![2]!.value = '0.15';
  await page.goto(`/#/QualityCheckDetailPage?checkId=${sheet.id}&checkStatus=3`);
  await expect(page.getByText('0.15 mm')).toHaveCSS('color', 'rgb(236, 64, 59)');
});

test('a count that could not be saved does not replace what is said later on the page of its item', async ({ page, factory }) => {
  const sheet = sheetOf(factory, 'IMM', ({ state, checkType, isGuarded }) => state + checkType === '00' && !isGuarded);
  await fill(page, sheet);
  // Fails until it is replaced, so the 3 typed next stays unsaved on the sheet, and so does the 9
  // given later on the item's own page.
  factory.answer('POST/saveInspectionItemConclusion', { status: 502 });
  await field(page, '合格').fill('3');
  await button(page, /外观抽检/).tap();
  await expect(page.getByText('检验项详情')).toBeVisible();
  // The sheet beneath has a field of the same name, so the search is limited to the last main
  // element.
  await page.getByRole('main').last().getByRole('textbox', { name: '合格', exact: true }).fill('9');
  await button(page, '保存').tap();
  // The item's page closes although the save was refused; the 9 is carried back to the sheet and
  // waits there.
  await expect(page.getByText('检验项详情')).toBeHidden();
  factory.answer('POST/saveInspectionItemConclusion', {});
  await button(page, '返回').last().tap();
  await expect(tab(page, '已检')).toBeVisible();
  // Going back saves what was left over. The older 3 must not be sent after the 9 or instead of
  // it.
  expect(itemOf(sheet, '外观抽检').results![0]!.value).toBe('9');
});

test('a defect goes from its sheet though the answer to its deletion was lost', async ({ page, factory }) => {
  const sheet = sheetOf(factory, 'IMM', ({ state, isGuarded }) => state === '0' && !isGuarded);
  await open(page, sheet);
  const defects = page.getByRole('group', { name: '次品原因', exact: true });
  await defects.getByRole('button').tap();
  await defects.getByRole('button', { name: '请选择' }).tap();
  await dialog(page).getByText(factory.store.names.defectReasons.IMM[0]!).tap();
  await expect.poll(() => defectsOf(sheet).length).toBe(1);
  await loseAnswer(page, 'POST/delInspectionProduceDefective');
  await defects.getByRole('button', { name: '×' }).tap();
  // A defect brings a button × of its own. With one button left, the one for adding, the defect is
  // gone from the page, although the answer to its deletion never came.
  await expect(defects.getByRole('button')).toHaveCount(1);
});

test('a defect counts once where nobody has said how often it was found', async ({ page, factory }) => {
  // The number is empty, not '0': a defect that is on the list was found at least once, so the
  // page shows 1.
  const defect = { defectiveReasonId: '1', defectiveReasonName: '飞边', defectiveNum: '' };
  factory.answer('GET/getInspectionDetails', { data: { defectiveRecordList: [defect] } });
  await page.goto('/#/QualityCheckDetailPage?checkId=5&checkStatus=0');
  await expect(field(page, '次品原因 飞边')).toHaveValue('1');
});

test.describe('in a plant that machines its products', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('pieces are inspected one by one, and samples are counted', async ({ page, factory }) => {
    const sheet = sheetOf(factory, 'CNC', ({ state, checkType }) => state === '0' && checkType === '0');
    await open(page, sheet);
    await field(page, '合格').fill('7');
    await field(page, '划伤').fill('1');
    // The rest of the sample goes to the last kind of defect: 10 - 7 - 1 = 2.
    await expect(field(page, '刀纹')).toHaveValue('2');
    await expect.poll(() => itemOf(sheet, '外观抽检').results!.map(({ value }) => value)).toEqual(['7', '1', '2']);
    await button(page, '立即添加').tap();
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    await expect(field(page, '划伤')).toHaveValue('');
    await button(page, '删除').tap();
    await button(page, '确认').tap();
    await expect(page.getByText('第1件 / 共送检1件')).toBeVisible();
    // Deleting the second piece leads back to the first, whose count must have been kept. The new
    // piece had started empty.
    await expect(field(page, '划伤')).toHaveValue('1');
  });

  test('a piece is added once though the answer was lost, and Back gives up the wait for another one', async ({
    page,
    factory,
  }) => {
    const sheet = sheetOf(factory, 'CNC', ({ state, checkType }) => state === '0' && checkType === '0');
    await open(page, sheet);
    await field(page, '划伤').fill('1');
    // One reading on opening and one after the save. By waiting for both, the test makes sure that
    // what follows belongs to the new piece.
    await expect.poll(() => factory.received('GET/getInspectionDetails')).toHaveLength(2); // it is saved
    await loseAnswer(page, 'POST/addOrDeleteCheckRecord');
    const looked = page.waitForResponse('**/getQualityInspectionListItems*');
    await button(page, '立即添加').tap();
    await looked;
    // The page stays on the first piece but counts two: after the lost answer it has looked at the
    // sheet again and has not asked for another piece.
    await expect(page.getByText('第1件 / 共送检2件')).toBeVisible();
    expect(sheet.pieces).toHaveLength(2);

    const answer = await holdAnswers(page, 'GET/getQualityInspectionListItems');
    await button(page, '›').tap();
    await expect(page.getByText('请稍后')).toBeVisible();
    await page.goBack();
    await expect(page.getByText('请稍后')).toBeHidden();
    // The answer for the second piece comes after the user has given up waiting. It must not turn
    // the page, so the field still shows the 1 of the first.
    answer();
    await expect(field(page, '划伤')).toHaveValue('1');
    await button(page, '›').tap();
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    await expect(field(page, '划伤')).toHaveValue('');
  });

  test('pieces are added and deleted once, also when the sheet cannot be read anew', async ({ page, factory }) => {
    const sheet = sheetOf(factory, 'CNC', ({ state, checkType }) => state === '0' && checkType === '0');
    const [first] = sheet.pieces;
    await open(page, sheet);
    // Lasts until well is called. Adding and deleting still work in the meantime; only the reading
    // of the items afterwards fails.
    const busy = () => factory.answer('GET/getQualityInspectionListItems', { code: '0', msg: '服务繁忙' });
    const well = () => factory.answer('GET/getQualityInspectionListItems', {});
    await expect(field(page, '划伤')).toBeVisible();

    busy();
    const add = button(page, '立即添加');
    await add.tap();
    await expect(page.getByText('操作成功\n页面未能更新')).toBeVisible();
    await expect(field(page, '划伤')).toBeHidden(); // nobody writes on the one piece what he finds on the other
    well();
    await add.tap(); // the old sheet is read anew, and no more
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    // The page is up to date again, so this tap does add a piece. The tap before it only caught up
    // with the one already added.
    await add.tap();
    await expect(page.getByText('第3件 / 共送检3件')).toBeVisible();

    busy();
    const remove = button(page, '删除');
    await remove.tap();
    await button(page, '确认').tap();
    await expect(page.getByText('操作成功\n页面未能更新')).toBeVisible();
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    await expect(field(page, '划伤')).toBeHidden();
    well();
    // As with adding, the first tap after a failed reading only reads the sheet. No question
    // appears and nothing more is deleted: 3 - 1 = 2 pieces are left.
    await remove.tap();
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    await expect(dialog(page)).toHaveCount(0);
    expect(sheet.pieces).toHaveLength(2);
    // toBe asks for the very same object, so the first piece was neither deleted nor replaced by
    // another one.
    expect(sheet.pieces[0]).toBe(first);
  });

  test('a piece is deleted that the user has seen, though a colleague deletes another while he is asked', async ({
    page,
    factory,
  }) => {
    const sheet = sheetOf(factory, 'CNC', ({ state, checkType }) => state === '0' && checkType === '0');
    // Takes the first three of the pieces at hand and two new ones, so the sheet has exactly
    // three, whatever it had before.
    const [first, second, third] = [...sheet.pieces, newPiece(sheet.task), newPiece(sheet.task)];
    sheet.pieces = [first!, second!, third!];
    await open(page, sheet);
    await button(page, '›').tap();
    await expect(page.getByText('第2件 / 共送检3件')).toBeVisible();
    await field(page, '说明').fill('刀纹偏深');
    await button(page, '删除').tap();
    // The colleague's deletion takes place in the store while the question is open. The piece on
    // the screen moves from second to first place.
    sheet.pieces = [second!, third!];
    const reads = factory.received('GET/getInspectionDetails').length;
    // Waits until the page has asked for the sheet again, since the danger arises only when it has
    // learned of the new order.
    await expect.poll(() => factory.received('GET/getInspectionDetails').length).toBeGreaterThan(reads);
    await expect(page.getByText('共送检2件')).toBeAttached();
    await button(page, '确认').tap();
    // The piece must be deleted by what it is and not by its place: the second place now belongs
    // to the third piece, which has to remain.
    await expect.poll(() => sheet.pieces).toEqual([third]);
  });

  test('what could not be saved of one piece is still there after a look at another', async ({ page, factory }) => {
    const sheet = sheetOf(factory, 'CNC', ({ state, checkType }) => state === '0' && checkType === '0');
    sheet.pieces.push(newPiece(sheet.task));
    await open(page, sheet);
    const remark = field(page, '说明');
    factory.answer('POST/justSaveInspectionItemConclusion', { status: 502 });
    await remark.fill('刀纹偏深');
    // The first attempt to turn the page fails and the user stays on the first piece; the second
    // attempt gets through. The saving of remarks is refused all the while.
    factory.answer('GET/getQualityInspectionListItems', { status: 502 }, { times: 1 });
    const next = button(page, '›');
    await next.tap();
    await expect(page.getByText('第1件 / 共送检2件')).toBeVisible();
    await next.tap();
    await expect(page.getByText('第2件 / 共送检2件')).toBeVisible();
    await expect(remark).toHaveValue('');
    await button(page, '‹').tap();
    // The unsaved text belongs to its piece: it did not show on the second one, and it is back on
    // return to the first.
    await expect(remark).toHaveValue('刀纹偏深');
    factory.answer('POST/justSaveInspectionItemConclusion', {});
    // Saving works again, and leaving the sheet sends the text that was kept.
    await button(page, '返回').last().tap();
    await expect.poll(() => itemOf(sheet, '说明').conclusion).toBe('刀纹偏深');
  });

  test('who may not fill in sheets only reads them', async ({ page, factory }) => {
    // Must be in the store before the page is opened. Without this right the sheet can be read but
    // offers no button to finish it.
    forbidden(factory.store).add('dv_cnc_product_inspection/v1/cnc/POST/submitQualityInspectionResult');
    await page.goto('/#/QualityCheckHomePage');
    await page.getByRole('article').first().getByRole('button').first().tap();
    await expect(page.getByText('检验单号')).toBeVisible();
    await expect(button(page, '完成检验')).toBeHidden();
  });
});

test('an inspection is not reviewed once more before the page knows of it', async ({ page, factory }) => {
  // A finished sheet whose review was withdrawn can be reviewed again, which a void one is left
  // out of here.
  const sheet = sheetOf(factory, 'IMM', ({ state, review, isVoid }) => state === '2' && review === '2' && !isVoid);
  await page.goto(`/#/QualityCheckDetailPage?checkId=${sheet.id}&checkStatus=3`);
  const review = async () => {
    await fromMenu(page, '审核');
  };
  await review();
  // Held only now, when the page has read the sheet. The server will have the review while the
  // page still believes that there is none.
  const answer = await holdAnswers(page, 'GET/getInspectionDetails');
  await button(page, '通过').tap();
  await expect.poll(() => sheet.review).toBe('1');
  await review();
  // The menu still offers the review, but the page waits for the reading before it opens a dialog.
  // Once it learns that the sheet is reviewed, no dialog comes.
  await expect(page.getByText('请稍后')).toBeVisible();
  answer();
  await expect(page.getByText('请稍后')).toBeHidden();
  await expect(dialog(page)).toBeHidden();
});
