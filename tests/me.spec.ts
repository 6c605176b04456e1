/*
 * Drives the profile page and its settings in a browser against `factory`, which supplies the
 * server's answers and records the requests it receives. `openMe` and `openSettings` lead to the
 * place under test; from there a test acts as the user would and judges by what is visible, what
 * was requested or what is left in storage. Where Back must fall into a wait, a gate or an answer
 * that never comes keeps the request pending meanwhile.
 */
import type { Page } from '@playwright/test';
import { gate } from './gate';
import { button, dialog, tab } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

// `isSignedOut` later looks for this preference to be gone. Were it not set beforehand, that check
// would hold without any sign-out.
test.use({ preferences: { rawMaterialLogin: 'true' } });

async function openMe(page: Page) {
  await page.goto('/');
  await tab(page, '我的').tap();
}
async function openSettings(page: Page) {
  await openMe(page);
  await button(page, '设置').tap();
}

test('shows what the profile says, also on the next sign-in page', async ({ page, factory }) => {
  const picUrl = `${factory.url}/oss/quorvanta/drawn/person-0/30.png`;
  factory.answer('GET/getPersonDetail', { data: { baseInfo: { name: '陈远', gender: 0, picUrl } } });
  await openMe(page);
  await expect(page.getByText('陈远')).toBeVisible();
  await expect(page.locator(`img[src="${picUrl}"]`)).toBeVisible();
  // Once the factory has forgotten its logins, the reloaded app asks for a password. The browser's
  // storage is left alone, so the form can still show the picture.
  factory.logins.clear();
  await page.reload();
  await expect(page.getByLabel('请输入密码')).toBeVisible();
  await expect(page.locator(`form img[src="${picUrl}"]`)).toBeVisible();
});

test('speaks another language at once, and after the next start', async ({ page, factory }) => {
  await openMe(page);
  await button(page, '语言').tap();
  await dialog(page).getByText('English').tap();
  await expect(button(page, 'Feedback')).toBeVisible();
  await expect(tab(page, /^Me$/)).toBeVisible();
  // Only the latest request counts, since earlier ones went out in the former language.
  await expect.poll(() => factory.received('GET/homePageMachineList').at(-1)!.query.language).toBe('en');
  await tab(page, 'Home').tap();
  await expect(tab(page, 'All 60')).toBeVisible();

  await page.reload();
  await expect(tab(page, 'All 60')).toBeVisible();
  await tab(page, /^Me$/).tap();
  await button(page, 'Settings').tap();
  await expect(page.getByText('Log out')).toBeVisible();
});

test('Back gives up the wait for a language that a weak network keeps away', async ({ page }) => {
  await openMe(page);
  const texts = gate();
  // The route has to stand before the language is chosen, or the texts could arrive before Back is
  // pressed.
  await page.route('**/assets/texts-*/**/en.json', (route) => texts.opened.then(() => route.continue()));
  await button(page, '语言').tap();
  await dialog(page).getByText('English').tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('请稍后')).toBeHidden();
  // The texts arrive only now, after the wait was given up. The pause gives them time to take
  // effect wrongly; the button must keep its Chinese name.
  texts.open();
  await page.waitForTimeout(500);
  await expect(button(page, '语言')).toBeVisible();
});

/**
 * The storage is read once, without retries, so the wait for the filled-in phone number has to
 * come first.
 */
const isSignedOut = async (page: Page) => {
  await expect(page.getByLabel('请输入手机号')).toHaveValue('13800138000');
  expect(await page.evaluate(() => [localStorage.getItem('key'), localStorage.getItem('rawMaterialLogin')])).toEqual([
    null,
    null,
  ]);
};

test('logs out also when the server fails', async ({ page, factory }) => {
  factory.answer('POST/exitLogin', { status: 500 });
  await openSettings(page);
  await button(page, '退出当前帐号').tap();
  await button(page, '确认').tap();
  await isSignedOut(page);
});

test('logs out also when the user wants to go back meanwhile', async ({ page }) => {
  const slow = gate();
  await page.route('**/exitLogin*', (route) => slow.opened.then(() => route.continue()));
  await openSettings(page);
  await button(page, '退出当前帐号').tap();
  // Listening starts before the tap, so a quick request is not missed. Awaiting it afterwards
  // makes Back fall while the sign-out is under way.
  const asked = page.waitForRequest('**/exitLogin*');
  await button(page, '确认').tap();
  await asked;
  await page.goBack();
  slow.open();
  await isSignedOut(page);
});

test('the switch ends the refresh of the machine list', async ({ page, factory }) => {
  // The fake clock must be there before the app loads, or the app's timers would run on real time
  // and `runFor` could not advance them.
  await page.clock.install();
  await openSettings(page);
  await page.getByRole('switch', { name: '数据自动刷新' }).tap();
  await expect(page.getByRole('switch', { name: '数据自动刷新' })).not.toBeChecked();
  await page.goBack();
  const before = factory.received('GET/homePageMachineList').length;
  await tab(page, '首页').tap();
  // Coming back to the list asks once. With 4 requests before, this waits for 5, and after 30
  // simulated seconds there must still be 5.
  await expect.poll(() => factory.received('GET/homePageMachineList').length).toBe(before + 1);
  await page.clock.runFor(30_000);
  expect(factory.received('GET/homePageMachineList')).toHaveLength(before + 1);
});

test('Back gives up the search for an update, and the page stays', async ({ page, factory }) => {
  await page.goto('/');
  await openSettings(page);
  // The silent answer below serves a single request. Waiting for the app's own one first leaves it
  // for the button.
  await expect.poll(() => factory.received('GET/checkAppUpdate').length, 'the app asks by itself, too').toBe(1);
  factory.answer('GET/checkAppUpdate', { never: true }, { times: 1 });
  await button(page, '检查更新').tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('请稍后')).toBeHidden();
  await button(page, '检查更新').tap();
  await expect(page.getByText('已经是最新版本了')).toBeVisible();
});

test('clears what the app keeps, and nothing of others at its address', async ({ page }) => {
  await openSettings(page);
  await expect(button(page, /清理缓存/)).toBeVisible();
  // Plants a cache that must survive and a single entry of known size. The store is emptied first,
  // so 1.25 × 1024 × 1024 characters show up as 1.25MB.
  await page.evaluate(async () => {
    await caches.open('another app');
    const request = indexedDB.open('data-cache');
    await new Promise((done) => (request.onsuccess = done));
    const entries = request.result.transaction('entries', 'readwrite').objectStore('entries');
    entries.clear();
    entries.put({ key: 'a', content: 'a'.repeat(1.25 * 1024 * 1024), expires: -1, lastAccess: 0, updateTime: 0 });
  });
  // Leaving the settings and opening them again makes the page show the new size.
  await page.goBack();
  await button(page, '设置').tap();
  await button(page, '清理缓存 1.25MB').tap();
  await expect(page.getByText('清理成功')).toBeVisible();
  await expect(button(page, '清理缓存 0KB')).toBeVisible();
  expect(await page.evaluate(() => caches.keys())).toEqual(['another app']);
});

test('the phone forgets at once who has signed out, even if it answers nothing', async ({ page }) => {
  // This shell never replies. It notes the arguments of a call in a data attribute named after the
  // method, so `removeAlias` becomes `data-remove-alias`.
  await page.addInitScript(() => {
    window.hostShell = {
      postMessage(message) {
        const { method, arguments: args } = JSON.parse(message);
        document.documentElement.dataset[method] = JSON.stringify(args);
      },
    };
  });
  await openSettings(page);
  await button(page, '退出当前帐号').tap();
  await agree(page);
  await expect(page.locator('html')).toHaveAttribute('data-remove-alias', '{"alias":"13800138000"}');
  await expect(page.locator('html')).toHaveAttribute('data-turn-off-push-channel', '{}');
});

test.describe('with a WeChat account that another user has', () => {
  test.use({ login: { phone: '13800138002' } });
  test('binds it only when the user agrees', async ({ page, factory }) => {
    await page.addInitScript(() => {
      window.hostShell = {
        postMessage(message) {
          const { id, method } = JSON.parse(message);
          const result = method === 'wxAuth' ? { code: '0', authCode: 'wechat-1' } : null;
          // The reply carries the id of its message, so that the caller can match the two.
          this.onmessage?.({ data: JSON.stringify({ id, result }) });
        },
      };
    });
    await openSettings(page);
    await button(page, '微信绑定 未绑定').tap();
    await button(page, '取消').tap();
    await button(page, '微信绑定 未绑定').tap();
    // By now the question was declined once and is open again, and still nothing may have been
    // sent.
    expect(factory.received('POST/bindWx')).toEqual([]);
    await button(page, '确认').tap();
    await expect(button(page, '微信绑定 已绑定')).toBeDisabled();
    expect(factory.received('POST/bindWx')[0]!.form.wxId).toBe('wechat-1');
  });
});
