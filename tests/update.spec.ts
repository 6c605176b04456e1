/*
 * Checks how the app, on starting, treats the answer about a newer version: it offers a download
 * if the address is usable and otherwise stays silent. Each table row becomes a test, which sets
 * its answer before opening the page, because the question goes out at once.
 */
import { expect, test } from './test';

const check = 'GET/checkAppUpdate';
const version = { versionName: 'V9.0', versionNote: '列表更快' };

// `opened` is a function because the server's address is known only once the page runs; that
// address must end in a slash. Where both addresses are given, `presignedUrl` wins.
for (const [what, data, opened] of [
  ['the factory', { apkUrl: '/app/9.apk' }, (server: string) => `${server}app/9.apk`],
  [
    'another server',
    { apkUrl: '/app/9.apk', presignedUrl: 'https://files.example/9.apk?sign=1' },
    () => 'https://files.example/9.apk?sign=1',
  ],
] as const) {
  test(`offers a newer version from ${what}`, async ({ page, context, factory }) => {
    await context.route(/9\.apk/, (route) => route.fulfill({ body: 'package' }));
    factory.answer(check, { code: '1', data: { ...version, ...data } });
    await page.goto('/');
    const dialog = page.getByRole('dialog', { name: 'V9.0' });
    await expect(dialog).toContainText('列表更快');
    // Listens on the context, so a request from a newly opened page counts too.
    const download = context.waitForEvent('request', (request) => request.url().includes('9.apk'));
    await dialog.getByRole('button', { name: '立即下载' }).click();
    const server = await page.evaluate(() => localStorage.getItem('serverIp')!);
    expect((await download).url()).toBe(opened(server));
    expect(factory.received(check)[0]!.query.versionNo).toMatch(/^\d{5,}$/);
  });
}

for (const [what, answer] of [
  ['there is none', { code: '1', data: {} }],
  ['the check fails', { code: '0', msg: '稍后再试' }],
  ['the address is no web address', { code: '1', data: { ...version, apkUrl: 'javascript:alert(1)' } }],
] as const) {
  test(`says nothing at the start when ${what}`, async ({ page, factory }) => {
    factory.answer(check, answer);
    const answered = page.waitForResponse((response) => response.url().includes(check));
    await page.goto('/');
    await answered;
    // Leaves a wrongly shown dialog time to appear.
    await page.waitForTimeout(300);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByText('稍后再试')).toBeHidden();
  });
}
