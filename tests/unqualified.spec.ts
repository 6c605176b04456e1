/*
 * Takes products that failed inspection through the app's pages, from recording through review and
 * analysis to confirmation, and compares the screen with the factory's store. Most tests pick a
 * record by its state, open a page on its id, and poll that same object, which requests change in
 * place. The state goes from '0' to '1' when the review starts, to '2' when the verdict is handed
 * in, and from '3' to '4' on confirmation. `factory.answer` replaces a reply and
 * `factory.received` lists the requests, while held answers decide what arrives late.
 */
import type { Page } from '@playwright/test';
import { type DefectLine, unqualified } from '../factory/store/unqualified';
import { gate, holdAnswers } from './gate';
import { button, dialog, field, front, row, rows, tab, title } from './locators';
import { scrollTo } from './scrollUntil';
import { fromGallery } from './steps';
import { expect, test } from './test';

/**
 * `hasText` matches any part of a card's text, so several cards can fit; callers narrow the result
 * with a further filter or `first()`.
 */
const card = (page: Page, text: string) => front(page).getByRole('listitem').filter({ visible: true, hasText: text });

test('what one writes is saved by itself, at the latest when one leaves', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '2')!;
  // Both fields start out filled, so the page has a reason to show and a measure that can be
  // emptied.
  Object.assign(record, { reason: '嵌件偏位', measures: '加装导向块' });
  await page.goto('/#/SettingPage');
  await page.evaluate((id) => (location.hash = `/AnalyzeSolutionPage?unqualifiedId=${id}`), record.id);
  // Set before the reload, so the page's first question fails. It holds for one request only, and
  // 重新加载 then gets the real record.
  factory.answer('GET/conclusionsDetail', { code: '0', msg: '服务器忙' }, { times: 1 });
  await page.reload();
  await button(page, '重新加载').tap();
  await expect(field(page, '原因分析')).toHaveValue(record.reason);
  // An emptied 预防措施 brings up the message and must not be saved. The message is awaited first, so
  // the count of requests is taken after the page has reacted.
  await field(page, '预防措施').fill('');
  await expect(page.getByText('请输入预防措施')).toBeVisible();
  expect(factory.received('POST/saveMeasure')).toHaveLength(0);
  await field(page, '原因分析').fill('模具老化');
  await button(page, '返回').tap();
  await button(page, '继续保存').tap();
  // No button follows: the poll passes only if the page saves by itself.
  await field(page, '预防措施').fill('每天检查');
  await expect.poll(() => record.measures).toBe('每天检查');

  // Without `times` the refusal lasts until the next `answer` for this operation, so leaving fails
  // and the question with 继续保存 appears.
  factory.answer('POST/saveMeasure', { code: '0', msg: '保存失败' });
  await field(page, '预防措施').fill('每班检查');
  await button(page, '返回').tap();
  await expect(button(page, '继续保存')).toBeVisible();
  // Lifts the refusal, so the same button now brings the text into the record.
  factory.answer('POST/saveMeasure', {});
  await button(page, '继续保存').tap();
  await expect.poll(() => record.measures).toBe('每班检查');
});

test('products are reviewed, sorted and analysed', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state, task }) => state === '0' && task.machine.type === 'IMM')!;
  // Kept as a number before sorting, because `defect.pieces` changes with it: of 20 pieces with 1
  // bad, 19 pass and `defect.pieces` ends at 1.
  const all = record.defects[0]!.defect.pieces;
  await page.goto('/#/UnqualifiedHomePage');
  // A locator searches anew at each use, so `own` also finds the card under the next tab.
  const own = card(page, record.task.machine.name).filter({ hasText: record.task.product.name }).first();
  await own.getByRole('button', { name: '开始评审' }).tap();
  await expect.poll(() => record.state).toBe('1');

  await tab(page, '评审中').tap();
  await own.getByRole('button', { name: '结论填写' }).tap();
  await page.getByRole('radio', { name: '挑选' }).waitFor();
  // Holds back every answer to this question from here on. The radio was awaited first, so the
  // page's own loading is not caught by it.
  const { opened, open } = gate();
  await page.route('**/conclusionsDetail*', async (route) => {
    await opened;
    await route.continue();
  });
  await page.getByRole('radio', { name: '挑选' }).tap();
  await expect.poll(() => record.verdict.name).toBe('挑选');
  await page.getByRole('textbox', { name: /不合格/ }).fill('1');
  // Listening starts before the gate opens; afterwards the answer could already have gone by.
  const renewed = page.waitForResponse('**/conclusionsDetail*');
  open(); // what the server knew before he typed comes late
  await renewed;
  // The space before 合格 keeps the field for 不合格 out of the match.
  await expect(page.getByRole('textbox', { name: / 合格/ })).toHaveValue(String(all - 1));
  await field(page, '备注').fill('逐件检查');
  // The first attempt is turned down for want of a 责任工序; once 注塑 is chosen, the same button hands
  // the record on.
  await button(page, '提交').tap();
  await expect(page.getByText('请填写责任工序')).toBeVisible();
  await page.getByRole('radio', { name: '注塑' }).tap();
  await button(page, '提交').tap();
  await expect.poll(() => record.state).toBe('2');
  const [{ passed, defect }] = record.defects as [DefectLine];
  expect([passed, defect.pieces]).toEqual([all - 1, 1]);
  expect(record.verdict.remark).toBe('逐件检查');
});

test('who was chosen to confirm an analysis may do so', async ({ page, factory }) => {
  const [user, other] = factory.store.people;
  const [first, second] = unqualified(factory.store).filter(({ state, task }) => state === '3' && task.machine.type === 'IMM');
  // `applicant` is someone else in both records, so the two differ only in whether `user` is among
  // the executors.
  Object.assign(first!, { applicant: other, executors: { ids: user!.id, names: user!.name } });
  Object.assign(second!, { applicant: other, executors: { ids: other!.id, names: other!.name } });
  await page.goto('/#/UnqualifiedHomePage');
  await tab(page, /待确认/).tap();
  const pass = (record: typeof first) =>
    card(page, record!.task.product.name).filter({ hasText: record!.task.machine.name }).getByRole('button', { name: '通过' });
  // `force` skips Playwright's wait for a button that is ready to be tapped, so the touch is sent
  // even if it counts as disabled.
  await pass(second).tap({ force: true });
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  await pass(first).tap();
  await expect.poll(() => first!.state).toBe('4');
  expect([first!.confirmedBy, second!.state]).toEqual([user, '3']);
});

// Each row gives a state, the page for it, a field to write in, the button that sends, and the
// operation that must not be called.
for (const [what, state, name, note, send, operation] of [
  ['a verdict', '1', 'UnqualifiedVerdictPage', '备注', '提交', 'saveConclusion'],
  ['an analysis', '2', 'AnalyzeSolutionPage', '预防措施', '保存', 'saveMeasure'],
] as const) {
  test(`${what} goes out whole, or not at all`, async ({ page, factory }) => {
    const record = unqualified(factory.store).find((one) => one.state === state)!;
    // A verdict and a reason are there beforehand, so that the picture is what stands in the way.
    Object.assign(record.verdict, { id: '返工', name: '返工' });
    record.reason ||= '嵌件偏位';
    factory.answer('GET/getCustomViewSettingsItemTitle', {
      data: [{ key: 'custom1', name: '现场照片', type: '4', enabled: '1' }],
    });
    await page.goto(`/#/${name}?unqualifiedId=${record.id}`);
    await expect(page.getByText(record.task.product.name, { exact: true }), 'a link hands on no name').toBeVisible();
    // Only the upload itself is cut off; other requests to this path go on to whichever handler
    // would have had them.
    await page.route('**/oss/**', (route) => (route.request().method() === 'PUT' ? route.abort() : route.fallback()));
    await page.getByRole('region', { name: '现场照片' }).getByRole('button').last().tap();
    await fromGallery(page, 'a.png');
    await field(page, note).fill('逐件检查');
    await button(page, send).tap();
    await expect(button(page, '图片上传失败，请重试')).toBeVisible();
    await button(page, '返回').tap();
    await expect(dialog(page)).toContainText('部分结论未保存成功');
    // Neither sending nor leaving may pass on the note without its picture.
    expect(factory.received(`POST/${operation}`)).toEqual([]);
  });
}

test('nothing is handed on without a verdict', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '1')!;
  await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
  await button(page, '提交').tap();
  await expect(page.getByText('请选择最终结论')).toBeVisible();
  expect(record.state).toBe('1');
});

test('a picture that did not arrive stays, and goes out as soon as the network is back', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '1')!;
  await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
  // Only the first attempt is refused, so a second one can succeed.
  factory.answer('POST/saveAttachment', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '点击上传图片').first().tap();
  await fromGallery(page, 'a.png');
  const failed = button(page, '图片上传失败，请重试');
  await expect(failed).toBeVisible();
  expect(record.verdict.pictures).toBe('');
  // The network was never gone; the event alone must make the page try again, with no tap on the
  // failed picture.
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(failed).toBeHidden();
  // Exactly one id: '901' fits, while an empty text or two ids with a comma between them do not.
  await expect.poll(() => record.verdict.pictures).toMatch(/^9\d+$/);
});

test('a picture that Back has not waited for goes out with the verdict', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '1')!;
  await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
  await page.getByRole('radio', { name: '让步' }).tap();
  // The upload stays unanswered until `letThrough` is called, so Back meets it halfway.
  const letThrough = await holdAnswers(page, 'POST/saveAttachment');
  const underway = page.waitForRequest('**/POST/saveAttachment');
  await button(page, '点击上传图片').first().tap();
  // A space and a # have a meaning of their own in addresses; the name must still come out
  // unchanged on the detail page.
  await fromGallery(page, '现场 #1.png');
  // Going back before the request has left would test a picture that was never on its way.
  await underway;
  await page.goBack();
  letThrough();
  await button(page, '保存').tap();
  await expect.poll(() => record.verdict.pictures).toMatch(/^9\d+$/);
  // Saving waits for the upload already begun and does not start another.
  expect(factory.received('POST/saveAttachment')).toHaveLength(1);
  await expect(button(page, '保存')).toBeHidden();
  await page.goto(`/#/UnqualifiedDetailPage?unqualifiedId=${record.id}`);
  await expect(button(page, '现场 #1.png')).toBeVisible();
});

test('a further conclusion shows what the server makes of it, and undoes nothing that was sorted just before', async ({
  page,
  factory,
}) => {
  const record = unqualified(factory.store).find(({ state }) => state === '1')!;
  await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
  await page.getByRole('radio', { name: '挑选' }).tap();
  // Opening the page asks once and choosing 挑选 asks again. Both must be out before typing, or
  // `renewed` could catch the second instead of the one that 注塑 causes.
  await expect.poll(() => factory.received('GET/conclusionsDetail')).toHaveLength(2);
  const bad = page.getByRole('textbox', { name: /不合格/ }).first();
  await bad.fill('1');
  const renewed = page.waitForResponse('**/conclusionsDetail*');
  // Chosen straight after typing, so the answer it brings may come from before the 1 was stored;
  // the field and the record must both keep it.
  await page.getByRole('radio', { name: '注塑' }).tap();
  await renewed;
  await expect.poll(() => record.defects[0]!.defect.pieces).toBe(1);
  await expect(bad).toHaveValue('1');
});

test('products are recorded, taken back and handed in again', async ({ page, factory }) => {
  // This is the store's own list, which grows when the page hands something in; `before` keeps the
  // old length.
  const records = unqualified(factory.store);
  const before = records.length;
  await page.goto('/#/UnqualifiedHomePage');
  await button(page, '新增不合格品处理').tap();
  await button(page, /不合格类型/).tap();
  await dialog(page).getByText('制程检验').tap();
  await button(page, /产品名称/).tap();
  await expect(title(page, '选择产品')).toBeVisible();
  await page.getByRole('main').last().getByText('耳机头梁').tap();
  await page.getByRole('radio', { name: '否' }).tap();
  await button(page, '请选择').tap();
  await dialog(page).getByRole('button').first().tap();
  await button(page, '提交').tap();
  await expect.poll(() => records.length).toBe(before + 1);
  // The newest record stands first.
  const [record] = records;
  await button(page, '撤销').first().tap();
  await button(page, '是').tap();
  await expect.poll(() => record!.isRevoke).toBe(true);
  // What was taken back is found under 已结束, and handing it in again returns the same record to '0'
  // instead of adding one.
  await tab(page, '已结束').tap();
  await card(page, record!.task.product.name).first().tap();
  await button(page, '重新提交').tap();
  await button(page, '提交').tap();
  await expect.poll(() => record!.state).toBe('0');
});

test('all files of a record keep their names when it is corrected', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '0')!;
  // The first key ends in 20.png but the file is called 飞边.jpg, so a name rebuilt from the key
  // would show.
  const files = { 'drawn/mould/20.png': '飞边.jpg', 'report.pdf': '检验报告.pdf' };
  const imgs = JSON.stringify(
    Object.entries(files).map(([key, fileName]) => ({ objectKey: key, ossKey: key, fileName, fileSize: 2048 })),
  );
  record.written.imgs = imgs;
  await page.goto(`/#/EditUnqualifiedPage?unqualifiedId=${record.id}`);
  // Submitting before the files have loaded could send the form without them.
  await expect(button(page, '图片 1')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // Compared as text, so even a changed order of the properties would fail.
  expect(factory.received('POST/editProductDefective')[0]!.form.imgs).toBe(imgs);
});

test('a product that is only chosen once more leaves the task that goes with it', async ({ page, factory }) => {
  const { id, task } = unqualified(factory.store).find(({ state }) => state === '0')!;
  await page.goto(`/#/EditUnqualifiedPage?unqualifiedId=${id}`);
  await button(page, /产品名称/).tap();
  const product = front(page)
    .getByRole('button', { name: new RegExp(`^${task.product.name}`) })
    .filter({ visible: true });
  await scrollTo(page, product);
  await product.tap();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // Choosing the same product again must not clear the task; other fields of the form are not
  // compared.
  expect(factory.received('POST/editProductDefective')[0]!.form).toMatchObject({ productId: task.product.id, orderNo: task.no });
});

test('a shift is chosen as soon as the server has named them', async ({ page, factory }) => {
  const { id } = unqualified(factory.store).find(({ state }) => state === '0')!;
  // While the shifts are held back, the first tap can only show 请稍后, and Back takes that away. The
  // second tap is still waiting when `answer` lets them through, and the choice must open without
  // a third.
  const answer = await holdAnswers(page, 'GET/getNormalDropdownOption');
  await page.goto(`/#/EditUnqualifiedPage?unqualifiedId=${id}`);
  await button(page, /班次/).tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack();
  await button(page, /班次/).tap();
  answer();
  await dialog(page).getByText('夜班').tap();
  await expect(button(page, /班次/)).toContainText('夜班');
});

test('Back drops nothing unasked that was noted beside a further conclusion', async ({ page, factory }) => {
  const record = unqualified(factory.store).find(({ state }) => state === '1')!;
  await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
  await page.getByText('责任工序').tap();
  await expect(title(page, '结论详情')).toBeVisible();
  await field(page, '备注').fill('两班都有');
  // Back has to ask before it drops the note, and 取消 leaves the page with the text as typed.
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await button(page, '取消').tap();
  await expect(field(page, '备注')).toHaveValue('两班都有');
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('a product that is not as it should be keeps the machine of its task', async ({ page, factory }) => {
    const machine = factory.store.plants.CNC.machines.find(({ task }) => task)!;
    const { product, plan } = machine.task!;
    await page.goto('/#/AddUnqualifiedPage');
    await row(page, '产品名称').tap();
    // `exact` avoids a product whose longer name contains this one.
    await page.getByRole('main').last().getByText(product.name, { exact: true }).tap();
    await row(page, '任务单').tap();
    // The machine is never chosen here; its name has to come with the task.
    await rows(page).filter({ hasText: plan.no }).first().tap();
    await button(page, '产品信息').tap();
    await expect(front(page).getByText(machine.name, { exact: true }).filter({ visible: true })).toBeVisible();
  });
});

test.describe('with a quick finger', () => {
  test.use({ trembles: true });

  test('a further conclusion that is still on its way is not saved without its content', async ({ page, factory }) => {
    const record = unqualified(factory.store).find(({ state }) => state === '1')!;
    await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
    await page.getByText('责任工序').tap();
    await button(page, /结论/).last().tap();
    await dialog(page).getByRole('button').first().tap();
    await expect(dialog(page)).toBeHidden();
    // Measured now because the later tap goes to the bare spot, 9 pixels in from the corner,
    // without waiting for the button to be ready.
    const save = (await button(page, '保存').boundingBox())!;
    // The next conclusion stays without content for the rest of the test.
    await holdAnswers(page, 'GET/conclusionDetail');
    const asked = page.waitForRequest('**/conclusionDetail*');
    await button(page, '下一项').tap();
    await asked;
    await page.touchscreen.tap(save.x + 9, save.y + 9);
    await expect(page.getByText('请稍后')).toBeVisible();
    // One request was made for the first conclusion; the tap on 保存 must not add one for the next.
    expect(factory.received('POST/saveConclusionDetail')).toHaveLength(1);
    await page.goBack();
    await expect(title(page, '评审结论')).toBeVisible();
  });
});

test.describe('in English', () => {
  test.use({ preferences: { language: 'en' } });

  test('the defects of a product are counted in words that go together', async ({ page, factory }) => {
    const record = unqualified(factory.store).find(({ defects }) => defects.length === 1)!;
    await page.goto(`/#/UnqualifiedDetailPage?unqualifiedId=${record.id}`);
    await expect(page.getByText('Total 1 items')).toBeVisible();
  });

  test('a verdict counts for all pieces whatever it is called', async ({ page, factory }) => {
    const record = unqualified(factory.store).find(({ state }) => state === '1')!;
    // `defect` is the live object and `pieces` the number before any verdict. With 20 pieces,
    // concession shows 20 qualified and leaves 0 defective, and Scrap makes it 20 again.
    const { defect } = record.defects[0]!;
    const { pieces } = defect;
    await page.goto(`/#/UnqualifiedVerdictPage?unqualifiedId=${record.id}`);
    await page.getByRole('radio', { name: 'concession' }).tap();
    await expect(page.getByText(`Qualified:${pieces}`, { exact: true })).toBeVisible();
    await expect.poll(() => defect.pieces).toBe(0);
    await page.getByRole('radio', { name: 'Scrap' }).tap();
    await expect.poll(() => defect.pieces).toBe(pieces);
  });
});
