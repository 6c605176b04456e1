/*
 * Scans codes from the home page and checks where each one leads: to a message, to a page that
 * shows the raw text, or to the confirmation of a login on the web. `openHome` has to run first,
 * as it installs the scanner before the page loads; each `scan` then lays one answer and taps the
 * button. Faulty server replies are set before the scan that needs them.
 */
import type { Page } from '@playwright/test';
import { button, field, title } from './locators';
import { openHome, scan } from './scanner';
import { expect, test } from './test';

/**
 * The id is percent-encoded on purpose: `u%261` has to reach the server decoded, as `u&1`.
 */
const webLogin = 'https://web.example/scanLoginCode.html?uuid=u%261';
/**
 * Ends with an open parameter; the tests append the company number, 1001 or 1002.
 */
const order = 'http://10.0.0.2/v1/GET/getPrintInformation?objectType=taskNo&objectId=T1&companyId=';

test('says what a code is for that opens no page', async ({ page, factory }) => {
  // Nine scans run one after another in this test, so it gets three times the usual time.
  test.slow();
  await openHome(page);
  for (const [code, seen] of [
    ['SOFTWARE:_M_S SN:1', '请到主站管理中添加D-AVU'],
    ['SOFTWARE:_S SN:1', '请到设备档案中添加设备'],
    [factory.store.plants.CNC.machines[0]!.name, '请切换到机加工车间进行操作'], // the plant's own label
    ['quorvanta:{"type":"machine","machineId":"1"}', '二维码无法识别'],
    ['type=materialInfo&id=7', '详情请到WEB-物料标签查看'],
    [`${order}1002`, '二维码无法识别'],
    ['nimbra_single_mac-login:7', '登录成功!'],
    ['type=materialInfo', '二维码无法识别'],
    [{ code: 0, msg: 'no camera' }, '扫码失败'],
  ] as const) {
    await scan(page, code);
    // The code serves as the message of the check, so that a failure tells which round it was.
    await expect(page.getByText(seen), JSON.stringify(code)).toBeVisible();
  }
  expect(factory.received('POST/onepieceSweeperLoginOrAuthorization')[0]!.form.content).toBe('nimbra_single_mac-login:7');
});

test.describe('in a plant that does not mould', () => {
  test.use({ login: { systemType: 'CNC' } });
  // Each code gets a test of its own, all under the plant type set above, and each must end in the
  // same advice to change the plant.
  for (const [what, code] of [
    ['mould', 'quorvanta:{"type":"mold","moldId":"301A"}'],
    ['machine', 'quorvanta:{"type":"machine","machineId":"I1","macType":"0","systemType":"IMM"}'],
    ['task', `${order}1001`],
  ] as const) {
    test(`says where to go with the code of a moulding ${what}`, async ({ page }) => {
      await openHome(page);
      await scan(page, code);
      await expect(page.getByText('请切换到注塑车间进行操作')).toBeVisible();
    });
  }
});

test('shows an unknown code as it is, whatever it holds', async ({ page, factory }) => {
  // Holds characters with a meaning in paths, queries, fragments, percent-encoding and HTML,
  // besides a line break and two spaces in a row. They must neither alter the request nor the
  // display.
  const code = '../x?key=1&language=zz#%00\n"<b>A  1</b>';
  await openHome(page);
  await scan(page, { code: 2 }); // the user left the scanner
  // The failure counts for one lookup only. The first scan must therefore report the error and not
  // call the code unknown; the second gets a real answer.
  factory.answer('GET/findByQR', { status: 500 }, { times: 1 });
  await scan(page, code);
  await expect(page.getByText('服务器请求异常')).toBeVisible(); // it may be known
  await scan(page, code);
  await expect(title(page, '扫码结果')).toBeVisible();
  // `innerText` gives the text as rendered, so it fails if the spaces are merged, the line break
  // is lost or the tag is taken as markup.
  expect(await page.getByRole('main').last().innerText()).toBe(code);
  expect(factory.received('GET/findByQR').at(-1)!.query).toMatchObject({ QRCodeReplacement: code, language: 'ch' });

  await button(page, '返回').click();
  await expect(title(page, '扫码结果')).toBeHidden();
});

test('asks to sign in when the login turns out to have expired', async ({ page, factory }) => {
  // This reply must lead to the sign-in page, and not be taken for an unknown code.
  factory.answer('GET/findByQR', { code: '2', msg: '登录已过期' });
  await openHome(page);
  await scan(page, 'unknown');
  await expect(field(page, '请输入手机号')).toBeVisible();
  await expect(title(page, '扫码结果')).toBeHidden();
});

test.describe('the login on a web page', () => {
  const question = '是否登录Lumetra网页版？';
  const withdrawn = 'POST/deleteWebLoginCodeStatus';

  test('is confirmed, at the second try if need be', async ({ page, factory }) => {
    // One refusal only: the question has to stay open so that the same button can be used again.
    factory.answer('POST/webLoginByCode', { code: '0', msg: '稍后再试' }, { times: 1 });
    await openHome(page);
    await scan(page, webLogin);
    const login = button(page, '登录');
    await login.tap();
    await expect(page.getByText('稍后再试')).toBeVisible();
    await login.click();
    await expect(page.getByText('登录成功!')).toBeVisible();
    await expect(page.getByText(question)).toBeHidden();
    expect(factory.received('POST/webLoginByCode').map(({ form }) => form.uuid)).toEqual(['u&1', 'u&1']);
    // A login that was confirmed must not be withdrawn when its page closes.
    expect(factory.received(withdrawn)).toEqual([]);
  });

  for (const [way, leave] of [
    ['the link', (page: Page) => button(page, '取消登录').click()],
    ['the arrow', (page: Page) => button(page, '返回').click()],
    ['the back key', (page: Page) => page.goBack()],
  ] as const) {
    test(`is withdrawn by ${way}`, async ({ page, factory }) => {
      await openHome(page);
      await scan(page, webLogin);
      await expect(page.getByText(question)).toBeVisible();
      await leave(page);
      await expect(page.getByText(question)).toBeHidden();
      // The withdrawal may go out after the page has closed, hence the polling. The list must hold
      // exactly one entry, so withdrawing twice would fail.
      await expect.poll(() => factory.received(withdrawn).map(({ form }) => form.uuid)).toEqual(['u&1']);
    });
  }

  test('ends without a withdrawal when the back key comes before the question', async ({ page, factory }) => {
    // Without this answer the question can't appear, and the page is left while it still waits.
    factory.answer('POST/setWebLoginCodeStatus', { never: true });
    await openHome(page);
    await scan(page, webLogin);
    await expect(title(page, '扫码登录')).toBeVisible();
    await page.goBack();
    await expect(title(page, '扫码登录')).toBeHidden();
    expect(factory.received(withdrawn)).toEqual([]);
  });

  test('ends when its code has expired, and the user has read so', async ({ page, factory }) => {
    factory.answer('POST/webLoginByCode', { code: '901' });
    await openHome(page);
    await scan(page, webLogin);
    await button(page, '登录').click();
    await expect(page.getByText('二维码已失效，请刷新二维码重新扫码')).toBeVisible();
    // The question stays until the notice is acknowledged; only then does the page close.
    await expect(page.getByText(question)).toBeVisible();
    await button(page, '我知道了').click();
    await expect(page.getByText(question)).toBeHidden();
  });

  test('does not begin when the server refuses the code', async ({ page, factory }) => {
    // Here the refusal comes at the first step, before there is anything to confirm, so the page
    // must not remain open.
    factory.answer('POST/setWebLoginCodeStatus', { code: '0' });
    await openHome(page);
    await scan(page, webLogin);
    await expect(page.getByText('服务器请求异常')).toBeVisible();
    await expect(title(page, '扫码登录')).toBeHidden();
  });
});
