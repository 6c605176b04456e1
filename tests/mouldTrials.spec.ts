/*
 * Takes mould trials from the request to the conclusion, and checks the forms on the way: what a
 * chosen mould fills in, what the user's own input outlives, and what happens when the server
 * fails, stays silent or changes its procedure. The tests act through the helpers below, which
 * open a page of choices, search it and pick a row. Results are read from the trial objects in the
 * factory's store, which the server's answers are built on, so a test can also change a trial
 * there and see the app follow.
 */
import type { Locator, Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { machinesFor, mouldName } from '../factory/store/catalogue';
import { mouldTrials, type TrialStage } from '../factory/store/mouldTrials';
import { repairs } from '../factory/store/repairs';
import { holdAnswers } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * A newly made trial comes first, which is why tests take index 0 after saving one.
 */
const trials = (factory: Factory) => mouldTrials(factory.store).all;
const trialIn = (factory: Factory, stage: TrialStage) => trials(factory).find((trial) => trial.stage === stage)!;
/**
 * The name has to match exactly, since 合格 is also part of 不合格. Groups on hidden parts of the page
 * are left out.
 */
const option = (page: Page, item: string, name: string) =>
  front(page).getByRole('radiogroup', { name: item }).filter({ visible: true }).getByRole('radio', { name, exact: true });
/** Opens a page to choose something. While it slides in, those below show, too. */
async function open(opener: Locator) {
  await opener.tap();
  await expect(opener).toBeHidden();
}
/**
 * The text must fit exactly one entry, such as a mould's number. Waiting for a single row keeps
 * the tap from hitting the list before it is filtered.
 */
async function find(page: Page, opener: Locator, text: string) {
  await open(opener);
  await front(page).getByRole('search').filter({ visible: true }).getByRole('textbox').fill(text);
  await expect(rows(page)).toHaveCount(1);
  await rows(page).tap();
}
async function choose(page: Page, name: string, entry: string) {
  await row(page, name).tap();
  await dialog(page).getByText(entry, { exact: true }).tap();
}
const chooseMould = (page: Page, { no }: { no: string }) => find(page, row(page, '模具名称'), no);

test('a mould is tried out, from the request to the conclusion', async ({ page, factory }) => {
  const { moulds, products } = factory.store.plants.IMM;
  // Its product differs from the first one of the plant, so adding that one below really makes
  // two.
  const mould = moulds.find(({ product }) => product !== products[0])!;
  await page.goto('/');
  await tab(page, '工作台').tap();
  await button(page, '模具试模').tap();
  await button(page, '新增试模').tap();

  // One choice brings the others, and a second choice the other consequences.
  await choose(page, '试模类型', '新模');
  await chooseMould(page, mould);
  await expect(row(page, '产品名称')).toContainText(mould.product.name);
  await expect(field(page, '材料名称')).toHaveValue(mould.product.material);
  await row(page, '产品名称').tap();
  await page.getByRole('checkbox', { name: products[0]!.name }).tap();
  await button(page, /^确定/).tap();
  await expect(row(page, '产品名称')).toContainText(`${mould.product.name},${products[0]!.name}`);
  // The material came with the single product. Now that there are two, it is emptied again.
  await expect(field(page, '材料名称')).toHaveValue('');
  await field(page, '备注').fill('加急');
  await button(page, '保存').tap();
  await expect(tab(page, '待审核')).toHaveAttribute('aria-selected', 'true');
  const trial = trials(factory)[0]!;
  // Several products are stored as one text, their ids joined by commas in the order of choice.
  expect(trial.written).toMatchObject({ moldId: mould.id, moldType: '0', productId: `${mould.product.id},${products[0]!.id}` });
  expect(trial.written.trialTime).toBeUndefined(); // that is decided later

  // A locator is looked up again at each use, so the same `card` follows the trial from tab to
  // tab.
  const card = rows(page).filter({ hasText: trial.written.trialNo });
  const act = (name: string) => card.getByRole('button', { name, exact: true }).tap();
  await act('通过');
  await agree(page);
  await tab(page, '待排期').tap();
  await act('排期');
  await page.getByRole('switch', { name: '是否生成任务单' }).tap();
  await field(page, '试模数量').fill('20');
  // Submitted without a machine on purpose: the form must name what is missing and keep the
  // quantity typed before.
  await button(page, '提交').tap();
  await expect(page.getByText('设备名称不能为空')).toBeVisible();
  await open(row(page, '设备名称'));
  await rows(page).first().tap(); // what the mould fits comes first
  await field(page, '单模产量').fill('4');
  await button(page, '提交').tap();
  await expect(page.getByText('提交成功')).toBeVisible();
  const fitting = [...machinesFor(factory.store.plants.IMM, mould.id)].map(({ id }) => id);
  expect(fitting).toContain(trial.written.deviceId);
  expect(trial.written).toMatchObject({ trialNum: '20', generateTaskList: '1', note: '加急' });

  await tab(page, '待分配').tap();
  // Tapped through `open` and not `act`, because a page of people slides in and its first row must
  // not be confused with one below.
  await open(card.getByRole('button', { name: '分配' }));
  await rows(page).first().tap();
  await button(page, /^确定/).tap();
  await tab(page, '待试模').tap();
  await act('开始试模');
  await agree(page);
  await expect(page.getByText('已开始试模，并生成任务单')).toBeVisible();
  const made = factory.store.plants.IMM.tasks.filter(({ plan }) => plan.no === trial.written.trialNo);
  // One task per product, each with the full quantity of 20 on the chosen machine, not 10 and 10.
  expect(made.map(({ machine, quantity }) => [machine.id, quantity])).toEqual(Array(2).fill([trial.written.deviceId, 20])); // of two products

  await tab(page, '试模中').tap();
  await act('更多');
  await page.getByRole('menuitem', { name: '挂起' }).tap();
  await dialog(page).getByRole('textbox').fill('等待材料');
  await agree(page);
  await expect(card.getByText('已挂起')).toBeVisible();
  // `force` skips Playwright's wait for an enabled button. The tap has to reach it, as it answers
  // with the reason why the trial can't end.
  await card.getByRole('button', { name: '结束试模' }).tap({ force: true }); // it is pale
  await expect(page.getByText('挂起状态无法结束试模')).toBeVisible();
  await act('更多');
  await page.getByRole('menuitem', { name: '取消挂起' }).tap();
  await expect(card.getByText('已挂起')).toBeHidden();
  await act('结束试模');
  await agree(page);

  await tab(page, '结论').tap();
  await act('填写结论');
  await expect(option(page, '脱模', '顺畅')).toBeChecked(); // unless somebody says otherwise
  await option(page, '最终结论', '合格').tap();
  // Only the final conclusion is chosen so far, and the form refuses until 产品外观 has a value too.
  await button(page, '提交').tap();
  await expect(page.getByText('请填写产品外观')).toBeVisible();
  await option(page, '产品外观', '合格').tap();
  await field(page, '备注').fill('可以量产');
  await button(page, '提交').tap();
  await tab(page, '已试模').tap();
  await expect(card.getByAltText('合格')).toBeVisible();
  expect(trial.verdict).toMatchObject({ conclusion: '1', note: '可以量产' });
  // Nobody touched this item, yet its preset choice is stored with the rest.
  expect(trial.items[1]).toMatchObject({ content: '脱模', conclusion: '1' });
});

test('another mould brings its own output, and no late answer replaces what was typed', async ({ page, factory }) => {
  // More than one piece per shot, so the mould's own output can be told from the typed 1.
  const [first, second] = factory.store.plants.IMM.moulds.filter(({ product }) => product.pieces > 1);
  // Keeps the product's details back until the user has typed a material name, so that the answer
  // comes too late for that field.
  const answer = await holdAnswers(page, 'GET/productDetails');
  await page.goto('/#/MoldTrialManagePage?moldTestMode=0');
  await field(page, '单模产量').fill('1');
  await chooseMould(page, first!);
  await expect(row(page, '产品名称')).toContainText(first!.product.name);
  await expect(row(page, '设备名称')).not.toContainText('请选择');
  // What was typed before a mould was chosen is not replaced by the mould's output.
  await expect(field(page, '单模产量')).toHaveValue('1');
  await field(page, '材料名称').fill('客供料');
  answer();
  // The late answer fills the number, which is still empty, but leaves the typed name alone.
  await expect(field(page, '材料编号')).not.toHaveValue('');
  await expect(field(page, '材料名称')).toHaveValue('客供料');

  // When the new mould's details can't be read, the output is emptied instead of keeping the value
  // that stood there for the first mould. Choosing the mould again asks anew and fills it.
  factory.answer('GET/getMoldDetails', { code: '0', msg: '服务器忙' }, { times: 1 });
  await chooseMould(page, second!);
  await expect(field(page, '单模产量')).toHaveValue('');
  await chooseMould(page, second!);
  await expect(field(page, '单模产量')).toHaveValue(String(second!.product.pieces));
  await expect(row(page, '产品名称')).toContainText(second!.product.name);
});

test('what one mould has brought does not go out with another; what the user has chosen does', async ({ page, factory }) => {
  // Keeps the first mould of each product. With products A, A, B, C the places 0, 2 and 3 remain.
  // Moulds that share a product would hide whether the form has changed.
  const [first, second, third] = factory.store.plants.IMM.moulds.filter(
    ({ product }, place, all) => all.findIndex((mould) => mould.product === product) === place,
  );
  await page.goto('/#/MoldTrialManagePage?moldTestMode=0');
  await chooseMould(page, first!);
  await expect(row(page, '产品名称')).toContainText(first!.product.name);
  await expect(field(page, '材料名称')).not.toHaveValue('');
  // The second mould's products can't be read. Those of the first must vanish all the same,
  // together with the material they brought.
  factory.answer('GET/getProductListOfMold', { code: '0' }, { times: 1 });
  await chooseMould(page, second!);
  await expect(row(page, '产品名称')).toContainText('请选择');
  await expect(field(page, '材料名称')).toHaveValue('');

  await open(row(page, '产品名称'));
  const [product] = factory.store.plants.IMM.products;
  await page.getByRole('checkbox', { name: product!.name }).tap();
  await button(page, /^确定/).tap();
  await chooseMould(page, third!);
  // This product was ticked by hand, so another mould does not replace it.
  await expect(row(page, '产品名称')).toContainText(product!.name);
});

test('once all products are taken out, another mould brings its own', async ({ page, factory }) => {
  const [first, second] = factory.store.plants.IMM.moulds;
  await page.goto('/#/MoldTrialManagePage?moldTestMode=1');
  await chooseMould(page, first!);
  await expect(row(page, '产品名称')).toContainText(first!.product.name);
  await open(row(page, '产品名称'));
  // Unticks the one product that the mould brought, which leaves the choice empty.
  await page.getByRole('checkbox', { name: first!.product.name }).tap();
  await button(page, /^确定/).tap();
  await expect(row(page, '产品名称')).toContainText('请选择');
  await chooseMould(page, second!);
  await expect(row(page, '产品名称')).toContainText(second!.product.name);
  // With no product left, there is nothing to ask about: neither operation may have been called
  // with an empty id.
  const asked = ['GET/getCustomValueContent', 'GET/getMoldListOfProduct'].flatMap((operation) => factory.received(operation));
  expect(asked.filter(({ query }) => query.productId === '')).toEqual([]);
});

test('a trial after a repair says which one, until another mould is chosen', async ({ page, factory }) => {
  const repair = repairs(factory.store).orders.find(
    ({ target, state, isCancelled }) => target === 'mold' && state === 'ended' && !isCancelled,
  )!;
  await page.goto('/#/MoldTrialManagePage?moldTestMode=1');
  await find(page, button(page, '维修记录'), repair.no);
  await expect(page.getByText('修模后试模')).toBeVisible();
  // The first Back asks whether to give up the input. The second one closes the question and stays
  // on the form.
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await page.goBack(); // once more is no yes
  await expect(dialog(page)).toHaveCount(0);
  await expect(row(page, '试模类型')).toHaveCount(0); // it can't be changed
  await expect(row(page, '产品名称')).not.toContainText('请选择');
  await button(page, '保存').tap();
  // Polled, since the tap returns before the server has stored the trial.
  await expect
    .poll(() => trials(factory)[0]!.written)
    .toMatchObject({ fixId: repair.id, moldType: '1', moldId: repair.object.id });

  await expect(title(page, '新增试模')).toBeHidden();

  const trial = trials(factory)[0]!;
  // Puts the saved trial back to a stage in which it can be edited, then opens it by its id.
  trial.stage = 'toSubmit';
  await page.goto(`/#/MoldTrialManagePage?moldTestMode=1&recordId=${trial.id}&type=0`);
  // A mould other than the repaired one cuts the tie to the repair, so the type can be chosen
  // again.
  await chooseMould(
    page,
    factory.store.plants.IMM.moulds.find(({ id }) => id !== repair.object.id)!,
  );
  await choose(page, '试模类型', '打样');
  await button(page, '保存').tap();
  // Waiting for the new type makes sure that the save has arrived before `fixId` is read, which
  // must then be empty.
  await expect.poll(() => trial.written.moldType).toBe('2');
  expect(trial.written.fixId).toBe('');
});

test('a form follows the plant when that tries its moulds in another way, and loses nothing', async ({ page, factory }) => {
  const [mould] = factory.store.plants.IMM.moulds;
  await page.goto('/#/MoldTrialHomePage');
  await expect(tab(page, /./)).toHaveCount(8);
  await tab(page, '待分配').tap();
  await button(page, '新增试模').tap();
  await choose(page, '试模类型', '新模');
  await chooseMould(page, mould!);
  await field(page, '备注').fill('加急');
  // The plant changes its procedure while the form is open. The form learns of it only when it is
  // saved.
  mouldTrials(factory.store).mode = '0';
  await button(page, '保存').tap();
  await expect(dialog(page)).toContainText('试模流程已变更');
  await agree(page);
  await expect(row(page, '计划试模时间')).toBeVisible();
  await expect(row(page, '设备名称')).toBeVisible();
  await expect(field(page, '备注')).toHaveValue('加急');
  await button(page, '保存').tap();
  // The other procedure asks for more, so the next attempt is refused until the quantity is there,
  // too.
  await expect(page.getByText('请输入试模数量')).toBeVisible();
  await field(page, '试模数量').fill('5');
  await button(page, '保存').tap();
  // The list has followed as well: 8 tabs before, 6 now.
  await expect(tab(page, /./)).toHaveCount(6);
  await expect(tab(page, '待审核')).toHaveAttribute('aria-selected', 'true');
  expect(trials(factory)[0]!.written).toMatchObject({ note: '加急', trialNum: '5', trialTime: expect.any(String) });
});

test('what came of a trial is kept item by item, and nothing is lost while the server fails', async ({ page, factory }) => {
  const trial = trialIn(factory, 'toConclude');
  trial.written.deviceId = ''; // none need be named
  const [look, release, weight] = trial.items;
  look!.kind = '9'; // one of the server's other names for a choice
  factory.answer('GET/getConclusionInfoForMoldTrial', { code: '0', msg: '服务器忙' }, { times: 1 });
  // The link carries a model with a wrong mould name. The page must go by the stored trial
  // instead.
  const lie = encodeURIComponent(JSON.stringify({ moldName: '别的模具' }));
  await page.goto(`/#/MoldConclusionWritePage?recordId=${trial.id}&type=4&modelJson=${lie}`);
  const mould = factory.store.plants.IMM.moulds.find(({ id }) => id === trial.written.moldId)!;
  await expect(page.getByText(mould.no), 'whatever the link says').toBeVisible();
  await expect(button(page, '提交')).toBeHidden(); // an empty conclusion would take the place of the stored one
  await button(page, '重新加载').tap();
  // Loading the conclusion is enough to store the preset choice of this item.
  await expect.poll(() => release!.conclusion).toBe('1');

  await option(page, '最终结论', '不合格').tap();
  await field(page, '备注').fill('有飞边');
  await field(page, weight!.content).fill('12.');
  // The input saves itself while the page stays open, and the unfinished `12.` is stored as `12`.
  await expect.poll(() => weight!.conclusion).toBe('12');

  // The page of an item has a remark and pictures; the next one is a tap away, but for the parameters of the machine.
  await button(page, new RegExp(`${look!.content}$`)).tap();
  await option(page, '结论', '飞边').tap();
  await field(page, '备注').fill('浇口侧');
  // The way to the next item saves the current one first. If that is refused, the page stays there
  // and keeps the remark.
  factory.answer('POST/saveMoldTrialResultInfo', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '下一项').tap();
  await expect(page.getByText('服务器忙').first()).toBeVisible();
  await expect(field(page, '备注')).toHaveValue('浇口侧');
  // The first tap in this loop repeats the save that was refused. Items of kind '100' are passed
  // over without a tap, because 下一项 skips them by itself.
  for (const item of trial.items.slice(1)) {
    if (item.kind === '100') continue;
    await button(page, '下一项').tap();
    await expect(front(page).getByText(item.content).filter({ visible: true }).last()).toBeVisible();
  }
  expect(look).toMatchObject({ conclusion: '2', note: '浇口侧' });
  await button(page, '下一项').tap();
  await expect(page.getByText('已经是最后一项')).toBeVisible();
  await button(page, '保存').tap();
  // Looking at an item without entering anything must not mark it as filled in.
  expect(trial.items.at(-1)!.by, 'nobody has filled it in').toBeUndefined();
  await expect(title(page, '结论详情')).toBeHidden();

  // The detour through the items has not cost the main form its input.
  await expect(option(page, '最终结论', '不合格')).toBeChecked();
  await expect(field(page, '备注')).toHaveValue('有飞边');
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await button(page, '提交').tap();
  await expect.poll(() => trial.stage).toBe('ended');
  expect(trial.verdict).toMatchObject({ conclusion: '2', note: '有飞边' });
});

test('who leaves the conclusion does not wait for a server that is silent', async ({ page, factory }) => {
  const trial = trialIn(factory, 'toConclude');
  await page.goto('/#/MoldTrialHomePage');
  await tab(page, '结论').tap();
  await button(page, '填写结论').first().tap();
  // From here on, saving an item gets no answer at all, so the value typed next stays unsaved.
  factory.answer('POST/saveMoldTrialItemResultInfo', { never: true });
  await field(page, trial.items[2]!.content).fill('12');
  await page.goBack();
  await expect(page.getByText('请稍后...')).toBeVisible();
  // The first Back waits for the pending save. The second one, during that wait, offers to leave
  // directly.
  await page.goBack();
  await button(page, '直接退出').tap();
  await expect(title(page, '模具试模')).toBeVisible();
});

test('the page of a trial says what can still be changed, and shows the repair that it follows', async ({ page, factory }) => {
  const trial = trialIn(factory, 'inTrial');
  const repair = repairs(factory.store).orders.find(
    ({ target, state, process }) => target === 'mold' && state === 'ended' && process === '1',
  )!;
  // Ties the trial to a repair that has ended and leaves it without a machine. Both must come
  // through the editing below unchanged.
  Object.assign(trial.written, { fixId: repair.id, moldType: '1', deviceId: '' });
  await page.goto('/#/MoldTrialHomePage');
  await tab(page, '试模中').tap();
  await rows(page).filter({ hasText: trial.written.trialNo }).getByRole('button').first().tap();
  await tab(page, '维修信息').tap();
  await expect(front(page).getByText(repair.written.faultPhenomenon!).filter({ visible: true })).toBeVisible();
  await tab(page, '时间轴').tap();
  await expect(front(page).getByText('开始试模').filter({ visible: true })).toBeVisible();
  // Checked while the timeline is showing: editing is not offered as a button there. After the
  // change of tab it is reached through the menu.
  await expect(button(page, '编辑')).toBeHidden();
  await tab(page, '试模信息').tap();

  await fromMenu(page, '编辑');
  // While the trial is running, its mould and output are no longer open to change, but the
  // quantity still is.
  await expect(row(page, '模具名称')).toHaveCount(0);
  await expect(field(page, '单模产量')).toHaveCount(0);
  await field(page, '试模数量').fill('77');
  await button(page, '保存').tap();
  // The page below shows the new quantity without being opened again.
  await expect(front(page).getByText('77', { exact: true }).filter({ visible: true })).toBeVisible();
  // Nobody can choose a machine any more.
  expect(trial.written).toMatchObject({ trialNum: '77', fixId: repair.id, deviceId: '' });
});

test('after the scan of a mould, the lists are about that alone', async ({ page, factory }) => {
  const [mould] = factory.store.plants.IMM.moulds;
  await page.goto(`/#/MoldOperationPage?moldId=${mould!.id}`);
  await button(page, '试模').tap();
  await tab(page, '已试模').tap();
  const ended = trials(factory).filter(({ stage, written }) => stage === 'ended' && written.moldId === mould!.id);
  await expect(rows(page)).toHaveCount(ended.length);
  // The two counts belong together: as many rows as the mould has ended trials, and just as many
  // that show its number, so no row is about another mould.
  await expect(rows(page).filter({ hasText: mould!.no })).toHaveCount(ended.length);
  await expect(button(page, mouldName(mould!)).first()).toBeDisabled();
});

test('a trial that was handed in again from its page is changed there as one that waits for its review', async ({
  page,
  factory,
}) => {
  const trial = trialIn(factory, 'toSubmit');
  await page.goto('/#/MoldTrialHomePage');
  await button(page, mouldName(factory.store.plants.IMM.moulds.find(({ id }) => id === trial.written.moldId)!))
    .first()
    .tap();
  // The first save hands the trial in, which changes its stage while its page stays open. The
  // second must then be sent as a change to a trial under review, not as another handing in.
  for (const quantity of ['31', '32']) {
    await fromMenu(page, '编辑');
    await field(page, '试模数量').fill(quantity);
    await button(page, '保存').tap();
    await expect.poll(() => trial.written.trialNum).toBe(quantity);
    // The form has to be closed before the next round opens the menu of the page below.
    await expect(button(page, '保存')).toBeHidden();
  }
  expect(trial.stage).toBe('toReview');
});

test('a plant whose way could not be read at first is asked again', async ({ page, factory }) => {
  factory.answer('GET/getMoldTestMode', { code: '0', msg: '服务器忙' }, { times: 1 });
  await page.goto('/#/MoldTrialHomePage');
  // Without an answer about the procedure, the page makes do with 6 tabs. Choosing another filter
  // asks again, and the 8 tabs of this plant appear.
  await expect(tab(page, /./)).toHaveCount(6);
  await button(page, '全部试模').tap();
  await page.getByRole('menuitem', { name: '我的申请' }).tap();
  await expect(tab(page, /./)).toHaveCount(8);
  await expect(page.getByText('试模流程已变更')).toBeHidden(); // nobody has changed it
});
