/*
 * Browser tests that bind scanned material labels to a task or a bucket, played against a
 * simulated server whose store is open to them. A test arranges records in that store, lays codes
 * for the scanner, taps through the pages and then compares the store or the received requests
 * with what was done. The store objects are shared with that server, so a record changed
 * beforehand is what a page reads, and an object kept from the start shows later what was saved.
 * Codes are laid before the button that opens the scanner is tapped, and failing, lost or withheld
 * answers are arranged before the tap that asks for them.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { boundOf, fetchedFor } from '../factory/store/bindings';
import { codeOf, type Label, labels, type Material, materialsOf } from '../factory/store/materials';
import { codeOf as pieceCode } from '../factory/store/pieces';
import type { Task } from '../factory/store/Task';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { addScanner, lay } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

/** The row that scans labels, and says how many there are. */
const scanner = (page: Page) => page.getByRole('button', { name: /物料标签( 已.*)?$/ });
const quantity = (page: Page) => page.getByRole('textbox', { name: /^加料数量/ });
/**
 * The text is checked before the dialog is closed, so calls in a row also prove the order of the
 * refusals: one that is missing or out of turn fails here.
 */
const told = async (page: Page, text: string) => {
  await expect(dialog(page)).toContainText(text);
  await button(page, '我知道了').tap();
};

/** Free labels on a material, none printed together with another. */
function freeLabels({ store }: Factory, material: Material, count: number) {
  // An existing label serves as the pattern, so the copies carry its amount; a count of 2 gives T0
  // and T1 with the codes T-0 and T-1. The objects returned are the very ones pushed into the
  // ledger, so changing one afterwards changes what the store holds. A second call starts at T0
  // again, which a test with two materials has to undo.
  const one = labels(store).find((label) => label.material.id === material.id)!;
  const all = Array.from({ length: count }, (_, n): Label => ({ ...one, id: `T${n}`, code: `T-${n}`, page: 1, pages: 1 }));
  store.plants.IMM.ledger.labels.push(...all);
  return all;
}
/**
 * The stored object itself, not a copy. The ! checks nothing: without a task in state 2, a test
 * fails at its first use of the result.
 */
const runningTask = ({ store }: Factory) => store.plants.IMM.tasks.find(({ state }) => state === '2')!;
/**
 * With 1002 as the company the link is just as well formed and names the same task, yet the form
 * has to refuse it.
 */
const printedLink = ({ no }: Task, company = '1001') =>
  `http://10.0.0.8/v1/GET/getPrintInformation?objectType=taskNo&companyId=${company}&objectId=${no}`;
async function scanTask(page: Page, code: string) {
  await lay(page, code);
  await button(page, '扫码').first().tap();
}

test.beforeEach(({ page }) => addScanner(page));

test('labels are scanned one after the other, and bound once though the answer is lost', async ({ page, factory }) => {
  // The one that stands first where tasks are chosen.
  const [task] = factory.store.plants.IMM.tasks
    .filter(({ state }) => state === '2')
    .toSorted((a, b) => a.plannedStart - b.plannedStart);
  const [a, b, used, late] = freeLabels(factory, materialsOf(task!.product)[0]!, 4) as [Label, Label, Label, Label];
  // Both sheets now share one id and are told apart by page and code. The second must still count
  // as a label of its own, with its own amount.
  Object.assign(b, { id: a.id, page: 2, pages: 2 }); // printed together
  const { bindings } = factory.store.plants.IMM.ledger;
  // Part of this label is bound before the page opens, which is why scanning it brings up a
  // question instead of plain acceptance.
  bindings.push({ ...bindings[0]!, parts: [{ label: used, amount: '20' }] });
  await page.goto('/#/MaterialBindingHomePage');
  await button(page, '物料绑定').tap();
  await scanner(page).tap();
  await expect(page.getByText('请选择任务单')).toBeVisible();
  await row(page, '任务单').tap();
  await title(page, '选择任务单').waitFor();
  await rows(page).getByRole('button', { name: task!.product.name }).first().tap();
  await expect(row(page, '任务单')).toContainText(task!.plan.no);

  // The phone still points at the first one when the scanner is there again, and at what was refused.
  const others = codeOf(b, 'CNC');
  const unreadable = ['type=materialInfo&page=x', task!.machine.name, printedLink(task!)];
  // Twelve codes are laid, but the server is asked about eight: a run of the same code counts
  // once. The first two, the three from CNC and the last two shrink to one each, which makes 3; b,
  // the later a and the three unreadable ones add 5. The later a follows b, so it is no run and is
  // refused as already added.
  await lay(page, codeOf(a), codeOf(a), others, others, others, codeOf(b), codeOf(a), ...unreadable, codeOf(used), codeOf(used));
  await scanner(page).tap();
  await told(page, '无法绑定CNC车间物料');
  await told(page, '该物料标签已添加');
  for (const _code of unreadable) await told(page, '未能识别该二维码');
  await expect(dialog(page)).toContainText('是否重复加料');
  await button(page, '确认').tap();
  // The three are a, b and used. What was refused leaves no trace in the count.
  await expect(page.getByText('已选择 3 条')).toBeVisible();
  expect(factory.received('GET/findByQR')).toHaveLength(8);

  await button(page, '编辑 T-1').tap();
  await quantity(page).fill('0');
  await button(page, '保存').tap();
  await expect(page.getByText('请输入正数')).toBeVisible();
  await quantity(page).fill('0.7');
  await button(page, '保存').tap();
  // The server carries out the request and just the answer goes missing, so the page cannot tell
  // whether these three labels are bound.
  await loseAnswer(page, 'POST/addMaterialBinds');
  await button(page, '确定').tap();
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  await lay(page, codeOf(late));
  await scanner(page).tap();
  await expect(page.getByText('已选择 4 条')).toBeVisible();
  await loseAnswer(page, 'POST/addMaterialBinds');
  await button(page, '确定').tap();
  await expect.poll(() => factory.received('POST/addMaterialBinds')).toHaveLength(2);
  await button(page, '编辑 T-3').tap(); // it has arrived: nothing is left to change here
  // The newest binding comes first. The second submission held late alone, because a, b and used
  // had already arrived with the first. Sending the four together again would show 4 here and bind
  // three labels twice.
  await expect(rows(page).first()).toContainText('已绑定 1 个物料条码');
  await expect(rows(page).nth(1)).toContainText('已绑定 3 个物料条码');
  expect(factory.received('POST/addMaterialBinds')).toHaveLength(2);
  // The label called used had 20 bound beforehand and ends at 25, not at 45, while b keeps the
  // corrected 0.7 instead of its full amount.
  expect([a, b, used, late].map((label) => boundOf(factory.store, label).amount)).toEqual(['25', '0.7', '25', '25']);
});

test('a weak network costs none of the labels that were scanned', async ({ page, factory }) => {
  const task = runningTask(factory);
  const [a, b, c] = freeLabels(factory, materialsOf(task.product)[0]!, 3) as [Label, Label, Label];
  const check = 'POST/materialBandingCheckoutLabel';
  await page.goto('/#/AddMaterialBindingPage');
  // This goes unanswered once, so a later scan of the same sheet gets through to the store again.
  factory.answer('POST/checkTask', { never: true }, { times: 1 });
  await scanTask(page, printedLink(task));
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack(); // whoever does not want to wait goes on with his form
  await expect(page.getByText('请稍后')).toBeHidden();
  factory.answer('GET/getLabelByReceive', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await scanTask(page, printedLink(task));
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await expect(row(page, '任务单')).toContainText('请选择'); // what can be bound to it, nobody knows
  await scanTask(page, printedLink(task));
  await expect(row(page, '任务单')).toContainText(task.plan.no);
  await lay(page, codeOf(a));
  await scanner(page).tap();
  await expect(page.getByText('已选择 1 条')).toBeVisible();

  factory.answer(check, { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await lay(page, codeOf(b));
  await scanner(page).tap();
  await told(page, '服务器繁忙');
  // The failed check above did not keep b, so it has to be laid again. From here on the answers to
  // the check wait until open() is called.
  const open = await holdAnswers(page, check);
  await lay(page, codeOf(b));
  await scanner(page).tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack(); // gives up the wait
  await expect(page.getByText('请稍后')).toBeHidden();
  // The first step back closed the waiting mask. This one is meant for the form, which already
  // holds a label and therefore asks before it is left.
  await page.goBack();
  await expect(dialog(page)).toContainText('是否放弃编辑内容');
  await button(page, '取消').tap();
  // The answer to the abandoned check is let go before b is scanned anew. The form must end up
  // with two labels, a and b: three attempts at b count as one.
  open();
  await lay(page, codeOf(b));
  await scanner(page).tap();
  await expect(page.getByText('已选择 2 条')).toBeVisible();

  // The scanner does not come again over the sign-in page.
  factory.answer(check, { code: '2', msg: '登录已过期' });
  // The answer above has no limit on its use, so later checks would find the session expired too.
  // Two codes are laid so that one is left over once c has led to the sign-in page.
  await lay(page, codeOf(c), codeOf(c, 'CNC'));
  await scanner(page).tap();
  await expect(field(page, '请输入手机号')).toBeVisible();
  // The second code is still waiting to be read, which shows that the scanner was not opened
  // another time.
  await expect(page.locator('body')).toHaveAttribute('data-scanned', /CNC/);
});

test('a label from elsewhere is described by hand, and nothing of it is lost when the server refuses', async ({
  page,
  factory,
}) => {
  const task = runningTask(factory);
  const [material, other] = materialsOf(task.product);
  await page.goto('/#/AddMaterialBindingPage');
  await scanTask(page, printedLink(task, '1002')); // the sheet of another factory, where a task may have the same number
  await expect(page.getByText('二维码无法识别')).toBeVisible();
  await expect(row(page, '任务单')).toContainText('请选择');
  await scanTask(page, printedLink(task));
  await expect(row(page, '任务单')).toContainText(`${task.plan.no} | ${task.product.name}`);
  await lay(page, 'HS-2024-77');
  await scanner(page).tap();
  await page.getByText(material!.name, { exact: true }).tap();
  await page.getByRole('button', { name: `物料 ${material!.name}` }).tap();
  factory.answer('POST/judgeMaterial', { code: '0', msg: '该物料已停用' }, { times: 1 });
  // The search has to find the number in lower case and leave a single row, since a tap on a
  // locator with several matches fails in Playwright.
  await page.getByRole('textbox', { name: '搜索' }).fill(other!.no.toLowerCase());
  await rows(page).getByRole('button').tap();
  await expect(page.getByText('该物料已停用')).toBeVisible();
  await rows(page).getByRole('button').tap();
  const total = page.getByRole('textbox', { name: '标签数量' });
  await total.fill('12.5');
  // The bound quantity follows the size of the label as long as nobody has typed into it, so 12.5
  // appears in both fields.
  await expect(quantity(page)).toHaveValue('12.5');
  await quantity(page).fill('0.1');
  await expect(total).toHaveValue('12.5'); // each is its own now
  // After this refusal just the batch number is typed again. The 0.1 found later, on reopening the
  // label, shows that the other entries survived.
  factory.answer('POST/addMaterialLabelForNotSystem', { code: '0', msg: '批次号重复' }, { times: 1 });
  await button(page, '保存').tap();
  await expect(page.getByText('批次号重复')).toBeVisible();
  await page.getByRole('textbox', { name: '批次号' }).fill('H77');
  await button(page, '保存').tap();
  await button(page, '编辑 HS-2024-77').tap();
  await expect(quantity(page)).toHaveValue('0.1');
  await page.goBack();
  await button(page, '确定').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  // New bindings stand at the front. The label keeps its full size of 12.5, while the part records
  // the 0.1 that was taken from it.
  const [bound] = factory.store.plants.IMM.ledger.bindings;
  expect(bound).toMatchObject({
    task,
    parts: [{ amount: '0.1', label: { code: 'HS-2024-77', material: { id: other!.id }, amount: '12.5', batch: 'H77' } }],
  });

  await page.goto(`/#/MaterialTaskDetailPage?taskNo=${task.no}&bucketBindingSign=${bound!.sign}`);
  await fromMenu(page, '编辑');
  await button(page, '编辑 HS-2024-77').tap();
  await quantity(page).fill('0.2');
  await button(page, '保存').tap();
  await button(page, '确定').tap();
  await expect(page.getByText('0.2 kg')).toBeVisible();
  // The labels travel as JSON text inside a form field, so they have to be parsed before they can
  // be compared.
  const [label] = JSON.parse(factory.received('POST/editMaterialBinds')[0]!.form.materialBinds!);
  expect(label).toMatchObject({ scanContent: 'HS-2024-77', bindedAmount: '0.2' });
});

test('what was fetched for a task is verified label by label', async ({ page, factory }) => {
  const { tasks, ledger } = factory.store.plants.IMM;
  const task = tasks.find((one) => fetchedFor(one).length)!;
  const fetched = fetchedFor(task);
  const codes = fetched.map((label) => codeOf(label));
  await page.goto('/#/AddMaterialBindingPage');
  await scanTask(page, printedLink(task));
  await expect(page.getByText('已验证/未验证: 0/3')).toBeVisible();
  // The first code belongs to the three fetched labels, the second to a label that was not fetched
  // for this task. One is verified after that, so saving is refused with the name of the next.
  await lay(page, codes[0]!, codeOf(ledger.labels[0]!));
  await scanner(page).tap();
  await told(page, '该标签不在领料记录中');
  await button(page, '确定').tap();
  await expect(page.getByText(`${fetched[1]!.material.name}未验证，无法保存`)).toBeVisible();
  await lay(page, codes[1]!, codes[2]!);
  await scanner(page).tap();
  await expect(page.getByText('已验证/未验证: 3/0')).toBeVisible();
  await loseAnswer(page, 'POST/saveReceiveBinding');
  await button(page, '确定').tap();
  await expect(page.getByText('数据可能已提交')).toBeVisible();
  // The second tap reports success without sending again: the binding is found to have arrived,
  // and the server has received a single request.
  await button(page, '确定').tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  expect(factory.received('POST/saveReceiveBinding')).toHaveLength(1);
  expect(ledger.bindings[0]).toMatchObject({ task, parts: fetched.map((label) => ({ label, amount: label.amount })) });
});

test.describe('in assembly plants', () => {
  test.use({ login: { systemType: 'ASSEMBLY' } });
  test('a procedure takes the material', async ({ page, factory }) => {
    const { store } = factory;
    const task = store.plants.ASSEMBLY.tasks.find(
      ({ state, processTask }) => state === '2' && processTask?.workCentre.name === '包装',
    )!;
    const [material] = materialsOf(task.product);
    const [label, used] = freeLabels(factory, material!, 2) as [Label, Label];
    const { bindings } = store.plants.ASSEMBLY.ledger;
    // The whole amount of this label is already bound to the task. That ends in a refusal here,
    // not in a question as with the partly bound label of the first test.
    bindings.push({ ...bindings[0]!, task, parts: [{ label: used, amount: used.amount }] });
    await page.goto('/#/AddMaterialBindingPage');
    factory.answer('GET/getTaskDetailInfoByPartCode', { data: null }, { times: 1 });
    await scanTask(page, 'HS-0');
    await expect(page.getByText('未能识别该二维码')).toBeVisible();
    await scanTask(page, pieceCode(task, 1));
    await expect(row(page, '任务单')).toContainText(task.plan.no);
    await scanner(page).tap();
    await expect(page.getByText('请选择工序')).toBeVisible();
    await row(page, '工序').tap();
    await page.getByText('贴标 | ').tap();
    await expect(page.getByText('该工序不支持该功能')).toBeVisible();
    await row(page, '工序').tap();
    await page.getByText('装箱 | ').tap();
    await expect(row(page, '工序')).toContainText('装箱');
    await lay(page, codeOf(label, 'ASSEMBLY'), codeOf(used, 'ASSEMBLY'));
    await scanner(page).tap();
    await told(page, `该物料已被${task.plan.no}绑定, 无法重复绑定`);
    await lay(page, 'HS-1');
    await scanner(page).tap();
    await page.getByText(material!.name, { exact: true }).tap();
    await field(page, '数量').fill('3');
    await field(page, '备注').fill('开封');
    await field(page, '数量').fill('4'); // here all of a label is bound, also when it is corrected
    await button(page, '保存').tap();
    await button(page, '确定').tap();
    await expect(page.getByText('保存成功')).toBeVisible();
    // Array lengths are compared too, so the refused label cannot be among the parts. AG32 is
    // stored for the chosen 装箱, and the amount is the corrected 4, not the 3 typed first.
    expect(bindings[0]).toMatchObject({ task, procedureId: 'AG32', parts: [{ label }, { amount: '4' }] });

    // The procedure has lost its name since.
    factory.answer('GET/getMaterialBindDetail2', { data: { taskNo: task.no, procedureId: 'AG32' } });
    await page.goto('/#/MaterialBindingTaskPage');
    await rows(page).first().getByRole('button', { name: task.product.name }).first().tap();
    await fromMenu(page, '编辑');
    await button(page, '确定').tap();
    // The id has to go back as it came, although the answer carried no name to show for it. The
    // array with one entry also rules out a second request.
    await expect.poll(() => factory.received('POST/editMaterialBinds')).toMatchObject([{ form: { produceId: 'AG32' } }]);
  });
});

test('a bucket takes one material, and its binding can be changed and deleted', async ({ page, factory }) => {
  const { store } = factory;
  const [first, second] = store.plants.IMM.products.map((product) => materialsOf(product)[0]!);
  // Both calls number from T0, so the second label is copied under the name X to keep the two
  // apart. The copy is a new object that the store does not know yet, hence the push that follows.
  const [label, other] = [freeLabels(factory, first!, 1)[0]!, { ...freeLabels(factory, second!, 1)[0]!, id: 'X', code: 'X' }];
  store.plants.IMM.ledger.labels.push(other);
  await page.goto('/#/MaterialBindingHomePage');
  await tab(page, '料筒').tap();
  await button(page, '物料绑定').tap();
  await lay(page, 'LT-112');
  await button(page, '扫码').tap();
  await expect(row(page, '料筒')).toContainText('12号料筒');
  await lay(page, codeOf(label), codeOf(other));
  await scanner(page).tap();
  await told(page, '无法扫入，只能绑定同一种物料');

  // Another bucket, and the labels are gone: he is asked first.
  await row(page, '料筒').tap();
  await page.getByRole('button', { name: '11号料筒' }).tap();
  await expect(dialog(page)).toContainText('该物料标签已添加，确定替换吗？');
  // Declining must keep the old bucket along with its label; the submission below then goes to
  // LT-112 with the full 25.
  await button(page, '取消').tap();
  await expect(row(page, '料筒')).toContainText('12号料筒');
  await button(page, '提交').tap();
  await expect(rows(page).first()).toContainText('12号料筒');
  const { bindings } = store.plants.IMM.ledger;
  // The object is kept because the edit has to change this same binding to 2.5, and the deletion
  // has to take it out of the array.
  const [binding] = bindings;
  expect(binding).toMatchObject({ bucket: { no: 'LT-112' }, parts: [{ amount: '25' }] });

  await rows(page).first().getByRole('button', { name: '12号料筒' }).tap();
  const menu = async (name: string) => {
    await fromMenu(page, name);
  };
  await expect(page.getByText('25 kg')).toBeVisible();
  // The first read for the edit form fails, and the reload button has to bring the binding in
  // without a new start from the menu.
  factory.answer('v2/imm/GET/getMaterialBindDetail2', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await menu('编辑');
  await button(page, '重新加载').tap();
  await button(page, '删除 T-0').tap();
  await lay(page, codeOf(label));
  await scanner(page).tap(); // it was a mistake, and all of it is bound: to this bucket
  await button(page, '编辑 T-0').tap();
  await quantity(page).fill('2.5');
  await button(page, '保存').tap();
  await button(page, '提交').tap();
  await expect(page.getByText('2.5 kg')).toBeVisible();
  expect(binding!.parts).toMatchObject([{ amount: '2.5' }]);
  await menu('删除');
  await button(page, '确认').tap();
  await expect(rows(page).first()).not.toContainText('12号料筒');
  await expect.poll(() => bindings.includes(binding!)).toBe(false);
});
