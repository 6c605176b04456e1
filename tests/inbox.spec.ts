/*
 * Tests the inbox in which repairs, mould trials and calls for help wait for the user, with its
 * tabs for what waits, what has been handled and what the user began. Most tests first strip the
 * store down to one record, so that counts are exact and a button such as 通过 can belong to one
 * card alone. They then answer it through dialogs, forms or pickers and follow it both on the page
 * and in the store. The later tests disturb this path with refused, held or lost answers, to show
 * that input survives and nothing is sent twice.
 */
import type { Page } from '@playwright/test';
import { calls } from '../factory/areas/call';
import type { Factory } from '../factory/Factory';
import { day, toMinute } from '../factory/store/Clock';
import { mouldTrials, type TrialStage } from '../factory/store/mouldTrials';
import { repairs, type RepairState } from '../factory/store/repairs';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, field, row, rows, tab, title } from './locators';
import { agree, fromGallery } from './steps';
import { expect, test } from './test';

/**
 * pageIndex chooses the tab: 0 is what waits and 2 what the user began. Without it the page opens
 * on what has been handled, as the test of the tabs expects.
 */
const toHandle = '/#/ProcessHandleHomePage?pageIndex=0';
const initiated = '/#/ProcessHandleHomePage?pageIndex=2';

/** All that goes on in the plant. */
const recordsOf = ({ store }: Factory) => ({
  orders: repairs(store).orders,
  trials: mouldTrials(store).all,
  helpCalls: calls(store),
});
/** One record, and nothing else that could wait for anybody. */
function alone<T>(factory: Factory, find: (records: ReturnType<typeof recordsOf>) => T[]) {
  // The record is looked up before anything is removed. The arrays are then emptied in place,
  // since the store would not notice if they were merely replaced by new ones. The search must
  // match something: without a match all three lists end up empty and the caller gets undefined.
  const records = recordsOf(factory);
  const [one] = find(records);
  for (const all of Object.values(records))
    all.splice(0, all.length, ...((all as unknown[]).filter((other) => other === one) as []));
  return one!;
}
/**
 * Takes the first repair of an IMM machine or mould in this state; any others in the same state
 * are removed along with the rest.
 */
const repairIn = (factory: Factory, state: RepairState) =>
  alone(factory, ({ orders }) => orders.filter(({ object, ...order }) => object.type === 'IMM' && order.state === state));
const trialIn = (factory: Factory, stage: TrialStage) =>
  alone(factory, ({ trials }) => trials.filter((trial) => trial.stage === stage));

/**
 * The popup attribute tells a filter from other buttons with the same label. The label is the
 * filter's current value, so the name to pass changes with each choice.
 */
const filter = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).and(page.locator('[aria-haspopup]'));
/**
 * Some buttons load their options from the same address by another method, and those requests are
 * not answers by the user.
 */
const answers = (factory: Factory) => factory.received('dealByButton').filter(({ method }) => method === 'POST');

test('what waits is answered on the list, and has then been handled', async ({ page, factory }) => {
  const order = repairIn(factory, 'checking');
  await page.goto('/');
  await tab(page, '工作台').tap();
  await button(page, '待处理 1').tap();
  await expect(tab(page, '待处理')).toHaveText('待处理(1)');
  await expect(rows(page)).toContainText(order.object.name);

  await button(page, '不通过').tap();
  // Agreeing with an empty box shows that a refusal needs a reason, whereas the approval further
  // down goes out with an empty opinion.
  await agree(page);
  await expect(page.getByText('请输入不通过原因(必填项)')).toBeVisible();
  await dialog(page).getByRole('textbox').fill('先检查油管');
  factory.answer('dealByButton', { code: '0', msg: '服务器忙' }, { times: 1 });
  await agree(page);
  await expect(page.getByText('服务器忙')).toBeVisible();
  // Read after the error is on screen, when the failed attempt is over; the order must not have
  // moved.
  expect(order.state).toBe('checking');
  await expect(dialog(page).getByRole('textbox')).toHaveValue('先检查油管'); // the user can try again
  await dialog(page).getByRole('button', { name: '取消' }).tap();

  await button(page, '通过').tap();
  await agree(page); // an opinion may be left out
  await expect(page.getByText('操作成功')).toBeVisible();
  // Passing the check does not take the order off the user's list: the same card now offers the
  // next step.
  await button(page, '分配').tap();
  // Tapping 分配 has opened a page but answered nothing yet, so the last answer is still the
  // approval.
  expect(answers(factory).at(-1)!.form).toMatchObject({ id: order.id, buttonId: 'pass', opinion: '' });

  // This one leads to those who repair.
  await expect(title(page, '选择被分配人员')).toBeVisible();
  const repairer = factory.store.people.find(({ department }) => department === '设备部')!;
  await rows(page).filter({ hasText: repairer.name }).tap();
  await dialog(page).getByRole('button', { name: '不指定' }).tap();
  await expect(page.getByText('分配成功')).toBeVisible();
  expect(order).toMatchObject({ state: 'waiting', repairer });
  // Once a repairer is named the order waits for somebody else, so it leaves this list, the count
  // falls to 0, and the handled tab names the step just taken.
  await expect(rows(page)).toHaveCount(0);
  await expect(tab(page, '待处理')).toHaveText('待处理(0)');
  await tab(page, '已处理').tap();
  await expect(rows(page)).toContainText('分配维修人员');
});

test('a form asks for all that the server has described', async ({ page, factory }) => {
  const order = repairIn(factory, 'checking');
  await page.goto(toHandle);
  await button(page, '审核并安排').tap();
  await button(page, '保存').tap();
  await expect(page.getByText('请选择维修人员')).toBeVisible();

  // Options are tapped in turn within one dialog, so a multiple choice ends with 确认, while a
  // single choice such as the repairer closes with its one tap.
  const choose = async (name: string, ...options: string[]) => {
    await row(page, name).tap();
    for (const option of options) await dialog(page).getByRole('button', { name: option }).tap();
  };
  const repairer = factory.store.people.find(({ department }) => department === '设备部')!;
  await choose('维修人员', repairer.name);
  await choose('检查部位', '电气系统', '确认'); // the server's own proposal is one of them
  // Tapping an option that is already marked takes it off again, so these two rounds leave a
  // single code, the '02' expected below.
  await choose('检查部位', '液压系统', '确认');
  for (const name of ['维修日期', '开始时间', '停机时间']) await choose(name, '确认');
  // Confirmed a moment ago and now withdrawn, which is why the form must carry no start at all
  // instead of an empty one.
  await choose('开始时间', '不指定');
  await field(page, '维修人数').fill('2人');
  // Extra decimals are cut, not rounded: 1.255555 is sent as 1.2555, where rounding would give
  // 1.2556. The unit in 2人 is likewise dropped and leaves 2.
  await field(page, '预计工时').fill('1.255555');
  await page.getByRole('region', { name: '现场照片' }).getByRole('button').last().tap();
  await fromGallery(page, 'oil.png');

  // The first save is refused and the second sends the form without any field being filled in
  // again, so the check of the last answer also proves that nothing was lost.
  factory.answer('dealByButton', { code: '0', msg: '服务器忙' }, { times: 1 });
  await button(page, '保存').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  await button(page, '保存').tap();
  await expect(tab(page, '待处理')).toHaveText('待处理(0)'); // it is the repairer's turn
  expect(order).toMatchObject({ state: 'waiting', repairer });
  // The pictures travel as JSON text within the form, so they are taken out and parsed separately.
  const { pictures, ...form } = answers(factory).at(-1)!.form;
  expect(form).toMatchObject({
    id: order.id,
    processId: `P${order.id}`,
    buttonId: 'plan',
    people: '2',
    hours: '1.2555',
    repairer: repairer.id,
    parts: '02',
    day: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    stop: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
  });
  expect(form).not.toHaveProperty('start');
  expect(JSON.parse(pictures!)).toEqual([expect.objectContaining({ ossKey: expect.stringContaining('unknown') })]);

  await page.goto(`/#/FixMacComplexDetailPage?fixRecordId=${order.id}&processType=2`);
  // The address changed only after the hash, which does not load the document again; the reload
  // makes the app start afresh on this page.
  await page.reload();
  for (const text of [`审核人${factory.store.people[0]!.name}`, '审核结果已通过'])
    await expect(page.getByText(text)).toBeVisible();
});

test('asks nothing of another server, whatever an answer names', async ({ page, factory }) => {
  repairIn(factory, 'checking');
  // The server describes a button by the address to call and the fields to ask for. Here that
  // address is a full one on another host.
  const data = {
    btnId: 'pass',
    title: '意见',
    url: 'https://other.example/pass',
    reqParams: [{ paramType: 0, paramName: 'opinion' }],
  };
  factory.answer('GET/getActionInfoForButton', { data });
  const strangers: string[] = [];
  // Listening starts before the page opens, so no request can slip by unrecorded.
  page.on('request', (request) => request.url().includes('other.example') && strangers.push(request.url()));
  await page.goto(toHandle);
  await button(page, '通过').tap();
  await agree(page);
  // Waiting for the message means the attempt has ended, and the empty list below then counts for
  // something.
  await expect(page.getByText('服务器请求异常')).toBeVisible();
  expect(strangers).toEqual([]);
});

test('ends a call for help, which somebody may have to confirm', async ({ page, factory }) => {
  // A call that somebody is dealing with and nobody has ended, the state in which 结束处理 is on
  // offer.
  const call = alone(factory, ({ helpCalls }) =>
    helpCalls.filter(({ machine, dealt, ended }) => machine.type === 'IMM' && dealt && !ended),
  );
  await page.goto(toHandle);
  await button(page, '结束处理').tap();
  await dialog(page).getByRole('textbox').fill('已更换');
  await dialog(page).getByRole('button', { name: '结束并确认' }).tap();
  await expect(title(page, '选择确认人')).toBeVisible();
  // Going back from the choice of a confirmer returns to the dialog with its remark. The same step
  // further down, with the answer still on its way, must leave the dialog standing.
  await page.goBack();
  await expect(dialog(page).getByRole('textbox')).toHaveValue('已更换');
  await dialog(page).getByRole('button', { name: '结束并确认' }).tap();
  // Held before the confirmation is sent, so that there is time to go back while the request is
  // under way.
  const answer = await holdAnswers(page, 'callEndAndConfirm');
  await button(page, '确定').tap(); // somebody is proposed
  await expect(title(page, '选择确认人')).toBeHidden();
  await page.goBack(); // nobody leaves what is on its way
  await expect(dialog(page)).toBeVisible();
  answer();
  await expect(rows(page)).toHaveCount(0);
  expect(call).toMatchObject({ ended: { remark: '已更换' }, confirmers: [expect.anything()] });

  const user = factory.store.people[0]!;
  // The user becomes the one who must confirm. The store was changed behind the page's back, so
  // the reload is needed to fetch the call again.
  call.confirmers = [user];
  await page.reload();
  await button(page, '确认').tap();
  await dialog(page).getByRole('textbox').fill('正常');
  await agree(page);
  await expect(rows(page)).toHaveCount(0);
  expect(call.confirmed).toMatchObject({ by: user, remark: '正常' });
});

test('what one has begun says how far it is, and what is new until one has looked', async ({ page, factory }) => {
  const order = alone(factory, ({ orders }) =>
    orders.filter(({ object, applicant, state }) => object.type === 'IMM' && applicant.name === '陈志远' && state === 'returned'),
  );
  // Two more deeds at the front of the order's history, copied from the newest so that the other
  // details stay valid, give the card something unseen.
  order.deeds.unshift({ ...order.deeds[0]!, what: '补充说明' }, { ...order.deeds[0]!, what: '再次提醒' });
  await page.goto(initiated);
  await expect(rows(page)).toContainText('被退回');
  // Matches an element whose whole text is a single digit, so the badge is found whatever its
  // number.
  const news = rows(page).getByText(/^\d$/);
  await expect(news).toBeVisible();

  factory.answer('GET/getFixDataCreationProcess', { code: '0', msg: '服务器忙' }, { times: 1 });
  await rows(page).getByRole('button').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  // The details failed to load, so the user has seen nothing and the news must not be marked as
  // read.
  expect(factory.received('POST/removeProcessChangeNum')).toHaveLength(0);
  await rows(page).getByRole('button').tap();
  await expect(title(page, '设备维修详情')).toBeVisible();
  // Polled, because the page's title can appear before this request has gone out.
  await expect.poll(() => factory.received('POST/removeProcessChangeNum')).toHaveLength(1);
  await page.goBack();
  await expect(rows(page)).toContainText('被退回');
  await expect(news).toHaveCount(0);
});

test('each tab has days and types of its own', async ({ page, factory }) => {
  // The first ten characters are the date; the time after them is cut off.
  const today = toMinute(factory.clock.now()).slice(0, 10);
  const daysBefore = (count: number) => toMinute(factory.clock.now() - count * day).slice(0, 10);
  // Looks at the latest request for a list and picks out what the filters decide. A parameter that
  // was not sent comes back as undefined, as allSign does for the list of what the user began.
  const asked = (path: string) => {
    const { processTypeId, startTime, endTime, pageIndex, allSign } = factory.received(`GET/${path}`).at(-1)!.query;
    return [processTypeId, startTime, endTime, pageIndex, allSign];
  };
  // The filter's button carries the chosen tag as its label, so the caller names the label before
  // and the tag after.
  const chooseDays = async (before: string, tag: string) => {
    await filter(page, before).tap();
    await page.getByRole('radio', { name: tag }).tap();
    await expect(filter(page, tag)).toBeVisible();
  };
  await page.goto('/#/ProcessHandleHomePage');
  await expect(tab(page, '已处理')).toHaveAttribute('aria-selected', 'true');
  await expect(rows(page).first()).toBeVisible();
  expect(asked('getProcessedProcess')).toEqual(['', '', '', '1', '0']);
  await chooseDays('时间', '1天');
  await expect.poll(() => asked('getProcessedProcess')).toEqual(['', today, today, '1', '0']);
  await filter(page, '我的').tap();
  await page.getByRole('menuitem', { name: '全部' }).tap();
  await expect.poll(() => asked('getProcessedProcess')).toEqual(['', today, today, '1', '1']);

  await tab(page, '已发起').tap();
  await expect(rows(page).first()).toBeVisible();
  expect(asked('getUserProcessToProcess')).toEqual(['', '', '', '1', undefined]);
  await chooseDays('时间', '1天');
  // The same tag means different days on the two tabs: 1天 runs from today to today on the handled
  // one, but from yesterday to today here.
  await expect.poll(() => asked('getUserProcessToProcess')).toEqual(['', daysBefore(1), today, '1', undefined]);
  await chooseDays('1天', '自定义');
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  // Cancelling changes the label to 自定义 but not the days asked for. Agreeing without touching the
  // dates then asks for the last 30 days.
  expect(asked('getUserProcessToProcess')).toEqual(['', daysBefore(1), today, '1', undefined]);
  await chooseDays('自定义', '自定义');
  await agree(page);
  await expect.poll(() => asked('getUserProcessToProcess')).toEqual(['', daysBefore(30), today, '1', undefined]);

  await tab(page, '已处理').tap();
  // The label is still the one chosen here before, untouched by the 自定义 of the other tab.
  await expect(filter(page, '1天')).toBeVisible();
});

test.describe('a mould trial', () => {
  test('is assigned, begun and concluded', async ({ page, factory }) => {
    const trial = trialIn(factory, 'toAssign');
    await page.goto(toHandle);
    await button(page, '分配').tap();
    await expect(title(page, '选择被分配人员')).toBeVisible();
    await rows(page).filter({ hasText: '13800138000' }).tap();
    // Each finished step puts the next button on the same card, so the whole course can be
    // followed without leaving the list.
    await button(page, '开始试模').tap();
    await agree(page);
    await button(page, '结束试模').tap();
    await agree(page);
    await button(page, '填写结论').tap();
    await expect(title(page, '试模结论')).toBeVisible();
    // Opening the conclusion writes nothing; the trial stays in this stage until one is handed in.
    expect(trial.stage).toBe('toConclude');
    await page.goBack();

    // An exact name is needed because 试模 is also part of longer labels such as 结束试模.
    await rows(page).getByRole('button', { name: '试模', exact: true }).tap();
    await expect(title(page, '试模详情')).toBeVisible();
  });

  test('passes by a form that asks for nothing', async ({ page, factory }) => {
    const trial = trialIn(factory, 'toReview');
    await page.goto(toHandle);
    await button(page, '通过').tap();
    // The form has no fields to fill in, yet it still has to be saved before the trial moves on to
    // scheduling.
    await button(page, '保存').tap();
    await button(page, '排期').tap();
    await expect(title(page, '排期')).toBeVisible();
    expect(trial.stage).toBe('toSchedule');
  });
});

test('what was chosen for a button stays until the server has taken it', async ({ page, factory }) => {
  const order = repairIn(factory, 'checking');
  const url = 'processHandle/v2/dealByButton';
  // Describes a button with one required field. Type 61 brings up a date that can be agreed to as
  // it stands, type 3 a list of choices loaded from the same address.
  const ask = (paramType: string) =>
    factory.answer('GET/getActionInfoForButton', {
      data: { btnId: 'plan', url, reqParams: [{ paramType, paramName: 'value', paramDescription: '日期', isMust: '1' }] },
    });
  const refuse = () => factory.answer('dealByButton', { code: '0', msg: '服务器忙' }, { times: 1 });
  await page.goto(toHandle);

  ask('61');
  await button(page, '审核并安排').tap();
  refuse();
  await agree(page);
  await expect(page.getByText('服务器忙')).toBeVisible();
  // A scripted success leaves the store alone, so the order remains in checking and its button can
  // be used again for the second kind of field.
  factory.answer('dealByButton', { code: '1' }, { times: 1 });
  await agree(page);
  await expect(dialog(page)).toHaveCount(0);

  ask('3');
  factory.answer('dealByButton', { data: [{ itemId: 'A', itemName: '甲班' }] }, { times: 1 });
  await button(page, '审核并安排').tap();
  await expect(button(page, '甲班')).toBeVisible();
  // Set after the choices are on screen; any earlier, and the request that loads them would use up
  // the refusal.
  refuse();
  await button(page, '甲班').tap();
  await expect(page.getByText('服务器忙')).toBeVisible();
  order.state = 'ended'; // a colleague has handled it meanwhile
  await button(page, '甲班').tap();
  await expect(page.getByText('该流程已被处理')).toBeVisible();
  await page.goBack();
  await expect(rows(page)).toHaveCount(0);
  // Four answers for two choices: each was sent once and refused, then sent again with the same
  // value, the last time to learn that the order was already handled.
  expect(answers(factory).map(({ form }) => form.value)).toEqual([
    expect.stringMatching(/^\d{4}-/),
    expect.stringMatching(/^\d{4}-/),
    'A',
    'A',
  ]);
});

test('on a weak network nothing is handled twice', async ({ page, factory }) => {
  const order = repairIn(factory, 'checking');
  await page.goto(toHandle);
  // While the description of the first button is held, a second button is tapped by force. One
  // dialog may open, and it must belong to the first tap.
  const describe = await holdAnswers(page, 'GET/getActionInfoForButton');
  await button(page, '通过').tap();
  await button(page, '不通过').tap({ force: true }); // nobody waits for it
  describe();
  await expect(dialog(page)).toHaveCount(1);
  await expect(dialog(page)).toContainText('审核意见');

  // The answer is lost after the server has acted: the order moves to assigning although the page
  // gets no reply. The list is held as well, so the old card with its old button stays in view.
  await loseAnswer(page, 'dealByButton');
  const list = await holdAnswers(page, 'GET/getProcessToProcess');
  await agree(page);
  await expect.poll(() => order.state).toBe('assigning');
  await button(page, '通过').tap({ force: true }); // the list is still the old one
  list();
  await expect(button(page, '分配')).toBeVisible();
  await expect(dialog(page)).toHaveCount(0);
  // The forced tap on the outdated card must send nothing, so the approval has reached the server
  // exactly once.
  expect(answers(factory)).toHaveLength(1);
});
