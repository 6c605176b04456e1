/*
 * Scans a mould's code and checks the page that opens: its data, the operations it offers and the
 * moves into and out of the store. Tests usually change a free mould in the factory's store or
 * prepare an answer, then call `scanMould` and compare the row of buttons. Several tests hold,
 * delay or refuse the reading that follows a move, because a move offered on outdated data could
 * be made twice.
 */
import type { Page } from '@playwright/test';
import { stateOf } from '../factory/areas/moulds';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { mouldName, writeShots } from '../factory/store/catalogue';
import { endsWith, gate, holdAnswers } from './gate';
import { button, field, title } from './locators';
import { openHome, scan } from './scanner';
import { expect, test } from './test';

/** A mould that nobody needs now. */
const freeMould = ({ store }: Factory) => store.plants.IMM.moulds.find((mould) => stateOf(store, mould) === '0')!;

/**
 * Opens the home page first, as the scan starts from there, and then hands over the text that a
 * mould's code contains.
 */
const scanMould = async (page: Page, { id }: { id: string }) => {
  await openHome(page);
  await scan(page, `quorvanta:{"type":"mold","moldId":"${id}"}`);
};
/**
 * Takes the page on top and leaves out buttons without text, such as the mould's picture.
 */
const buttons = (page: Page) => page.getByRole('main').last().getByRole('button').filter({ hasText: /./ });
/**
 * Compared as a list, so the order and the number of buttons matter as well as their names.
 */
const operations = ['模具详情', '装模用具', '查看履历', '点检', '保养', '维修', '试模'];

test('shows a scanned mould and its tools', async ({ page, factory }) => {
  const mould = freeMould(factory);
  // With 1200 shots against a life of 1000 the count is shown in the warning colour. State '5'
  // offers no move, so the list below has nothing but the operations.
  Object.assign(mould, { status: '5', life: 1000 });
  writeShots(factory.store.plants.IMM, mould, 1200);
  await scanMould(page, mould);
  for (const seen of [mouldName(mould), '已报废', mould.no, mould.position]) {
    await expect(page.getByText(seen, { exact: true })).toBeVisible();
  }
  await expect(page.getByText('1200')).toHaveCSS('color', 'rgb(236, 64, 59)');
  await expect(buttons(page)).toHaveText(operations);

  await button(page, '装模用具').click();
  await expect(page.getByRole('heading', { name: /^用具\d$/ })).toHaveCount(mould.tools.length);
  await expect(page.getByRole('definition').first()).toHaveText(mould.tools[0]!.name);
});

test('moves a mould out of the store and back', async ({ page, factory }) => {
  // Triples the time limit, as the test goes through two moves and a refused attempt.
  test.slow();
  const mould = freeMould(factory);
  const movements = () => factory.received('POST/moldInStockAndOutStock').map(({ form }) => form);
  await scanMould(page, mould);
  await expect(buttons(page)).toHaveText(['出库', ...operations]);

  await button(page, '出库').tap();
  await expect(field(page, '输入备注')).toBeFocused();
  await button(page, '确认').click();
  await expect(page.getByText('模具出库成功')).toBeVisible();
  await expect(buttons(page)).toHaveText(['入库', ...operations]);
  expect(movements()[0]).toMatchObject({ moldId: mould.id, stockType: '1', remark: '' });

  // The refusal leaves the dialog open with the typed position, so the second 确认 sends the same
  // again. In `movements()`, index 0 is the way out, 1 the refused return and 2 the accepted one.
  factory.answer('POST/moldInStockAndOutStock', { code: '0', msg: '库位已被占用' }, { times: 1 });
  await button(page, '入库').tap();
  await field(page, '库位').fill('B区-7');
  for (const outcome of ['库位已被占用', '模具入库成功']) {
    await button(page, '确认').click();
    await expect(page.getByText(outcome)).toBeVisible();
  }
  await expect(page.getByText('B区-7')).toBeVisible();
  expect(movements()[2]).toMatchObject({ moldId: mould.id, stockType: '0', position: 'B区-7' });
  expect(movements()[2]).not.toHaveProperty('remark');
});

test('a mould that was moved is not moved again while its page is still read anew', async ({ page, factory }) => {
  await scanMould(page, freeMould(factory));
  await expect(buttons(page)).toHaveText(['出库', ...operations]);
  // Holding starts after the first reading, so what waits is the one that follows the move.
  const answer = await holdAnswers(page, 'GET/scanCodeGetMold');
  await button(page, '出库').tap();
  await button(page, '确认').click();
  await expect(page.getByText('模具出库成功')).toBeVisible();
  await expect(page.getByText('请稍后')).toBeVisible();
  // Back ends the wait but not the uncertainty: until the new reading arrives, the page offers
  // neither 出库 nor 入库.
  await page.goBack();
  await expect(buttons(page)).toHaveText(operations);
  answer();
  await expect(buttons(page)).toHaveText(['入库', ...operations]);
});

test('a mould that was moved is not moved again when an older answer comes late', async ({ page, factory }) => {
  await scanMould(page, freeMould(factory));
  // A detour to another page, because coming back from it reads the mould anew. That reading is
  // the older of the two, and the one after the move is the newer.
  await button(page, '维修').tap();
  await title(page, '模具维修').waitFor();
  const [older, newer] = [gate(), gate()];
  const turns = [older, newer];
  await page.route(endsWith('GET/scanCodeGetMold'), async (route) => {
    const turn = turns.shift();
    // The answer is fetched before its gate is awaited. The older one thus still describes the
    // mould as it was before the move, however late it is delivered.
    const response = await route.fetch();
    await turn!.opened;
    await route.fulfill({ response });
  });
  await page.goBack();
  await button(page, '出库').tap();
  await button(page, '确认').click();
  await expect(page.getByText('模具出库成功')).toBeVisible();
  const answered = page.waitForResponse(/scanCodeGetMold/);
  older.open();
  await answered;
  await page.waitForTimeout(300); // for what must not show
  // The older answer would bring 出库 back. It must be ignored, and no move is offered until the
  // newer one is in.
  await expect(buttons(page)).toHaveText(operations);
  newer.open();
  await expect(buttons(page)).toHaveText(['入库', ...operations]);
});

test('a mould that was moved is not moved again when its page cannot be read anew', async ({ page, factory }) => {
  const mould = freeMould(factory);
  await scanMould(page, mould);
  await button(page, '出库').tap();
  // Set after the scan, so the refusal meets the reading that follows the move and not the first
  // one.
  factory.answer('GET/scanCodeGetMold', { code: '0', msg: '服务繁忙' }, { times: 1 });
  await button(page, '确认').click();
  await expect(page.getByText('模具出库成功')).toBeVisible();
  await expect(page.getByText('服务繁忙')).toBeVisible();
  // The move itself succeeded, so the button for it must not stay just because the page could not
  // be refreshed.
  await expect(button(page, '出库')).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(buttons(page)).toHaveText(['入库', ...operations]);
});

// A hint means that 入库 is shown but answers with the reason why it is not possible yet. Without
// one, as in state '6', the tap opens the dialog.
for (const [status, moves, hint] of [
  ['2', ['入库'], '模具在保养中，请保养结束后入库'],
  ['4', ['入库'], '模具在维修中，请维修结束后入库'],
  ['6', ['出库', '入库'], undefined],
] as const) {
  test(`knows whether a mould in state ${status} can go into the store`, async ({ page, factory }) => {
    const mould = freeMould(factory);
    mould.status = status;
    await scanMould(page, mould);
    await expect(buttons(page)).toHaveText([...moves, ...operations]);
    await button(page, '入库').click();
    await expect(hint ? page.getByText(hint) : page.getByRole('dialog', { name: '入库' })).toBeVisible();
  });
}

test('sees that a mould has been repaired meanwhile', async ({ page, factory }) => {
  const mould = freeMould(factory);
  mould.status = '4';
  await scanMould(page, mould);
  await button(page, '维修').tap();
  await title(page, '模具维修').waitFor();
  // Changes the mould in the store while another page covers its own. Only a new reading on return
  // can replace the hint of state '4' by the dialog.
  mould.status = '6';
  await page.goBack();
  await expect(buttons(page)).toHaveText(['出库', '入库', ...operations]);
  await button(page, '入库').tap();
  await expect(page.getByRole('dialog', { name: '入库' })).toBeVisible();
});

test('offers what the user may do', async ({ page, factory }) => {
  const mould = freeMould(factory);
  // Four limits are set before the scan: a state without moves, no tools, a forbidden operation
  // and a short list of apps. Together they leave two buttons.
  Object.assign(mould, { status: '5', tools: [] });
  forbidden(factory.store).add('v1/GET/getMoldDetailedList');
  factory.answer('GET/getTableAppSort', { code: '1', data: { workAppIdSort: '13,12', manageAppIdSort: null } });
  await scanMould(page, mould);
  await expect(buttons(page)).toHaveText(['保养', '维修']);
});

test('shows the only picture of a mould of which nothing else is known', async ({ page, factory }) => {
  factory.answer('GET/scanCodeGetMold', { code: '1', data: { pic: 'drawn/mould/5.png' } });
  await scanMould(page, freeMould(factory));
  await expect(button(page, '模具详情')).toBeVisible();
  // The picture is a button without text, which `buttons` would leave out, so it is taken by its
  // place.
  await page.getByRole('main').last().getByRole('button').first().click();
  await expect(title(page, '1/1')).toBeVisible();
});

test('closes when the mould is no longer valid', async ({ page, factory }) => {
  factory.answer('GET/scanCodeGetMold', { code: '1', data: { isInvalid: true } });
  await scanMould(page, freeMould(factory));
  await expect(page.getByText('模具已失效')).toBeVisible();
  await expect(page.getByRole('heading', { name: '模具' })).toHaveCount(0);
});

test('offers another try when the mould could not be read', async ({ page, factory }) => {
  // Refuses once, so the reload gets the factory's normal answer.
  factory.answer('GET/scanCodeGetMold', { code: '0', msg: '稍后再试' }, { times: 1 });
  await scanMould(page, freeMould(factory));
  await button(page, '重新加载').tap();
  await expect(button(page, '模具详情')).toBeVisible();
});
