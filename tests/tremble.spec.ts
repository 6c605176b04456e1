/*
 * Plays a finger that touches one spot several times in quick succession, and checks that the
 * touches after the first set off nothing of their own. The tests bring a page into position,
 * pause, tremble on one control, and then judge by what is on the screen or by the requests
 * `factory` has received. The pauses matter: a tremble goes to bare coordinates, which a moving
 * page would falsify.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './test';

test.use({ trembles: true });

/**
 * The box is measured once, so later taps hit the same point even if the first removed the button
 * or put something else there. With x 10 and width 80 that is 50 across. Nothing is scrolled, and
 * a hidden button has no box, so it must be visible and inside the screen.
 */
async function tremble(button: Locator, count = 2) {
  const { x, y, width, height } = (await button.boundingBox())!;
  for (let taps = 0; taps < count; taps++) await button.page().touchscreen.tap(x + width / 2, y + height / 2);
}

test('a tremble on a question’s 取消 taps nothing beneath it', async ({ page }) => {
  await page.goto('/#/SettingPage');
  await page.getByRole('button', { name: '退出当前帐号' }).tap();
  await tremble(page.getByRole('button', { name: '取消' }));
  // Nothing happening cannot be waited for, so a stray tap gets half a second to show its effect.
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: '设置' })).toBeVisible();
});

test('a tremble does not end a stop without a question', async ({ page, factory }) => {
  const { key } = factory.signIn();
  const { data } = await (await page.request.get(`/plant-a/v2/GET/getAllTheReasonsForDowntime?key=${key}`)).json();
  for (const { id: machineId } of factory.store.plants.IMM.machines.slice(0, 8))
    await page.request.post('/plant-a/v3/POST/stopStartRecord', {
      form: { key, machineId, stopReasonId: data[0].stopReasonId, remark: '', customs: '[]' },
    });
  await page.goto('/#/AddStopRecord');
  await page.getByText('停机结束').tap();
  const end = page.getByRole('button', { name: '停机结束' }).nth(3);
  // Without scrolling first, the coordinates of the fourth match could lie outside the screen.
  await end.evaluate((button) => button.scrollIntoView({ block: 'center' }));
  await page.waitForTimeout(500);
  await tremble(end);
  await page.waitForTimeout(500);
  // Zero, not one: the first touch may only raise the question, and the second must not answer it.
  expect(factory.received('POST/stopEndRecord')).toHaveLength(0);
});

test('what a sheet sends goes out once', async ({ page, factory }) => {
  // The slow answer keeps the first request open while the second touch lands, when a sheet could
  // send again.
  factory.answer('POST/shutdownScreening', { delay: 500 });
  await page.goto('/#/StopRecord');
  await page.getByRole('button', { name: '筛选设置' }).tap();
  await page.waitForTimeout(500);
  await tremble(page.getByRole('dialog').getByRole('button', { name: '确定' }));
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(factory.received('POST/shutdownScreening')).toHaveLength(1);
});

test('a remote control sends a command once', async ({ page, factory }) => {
  await page.goto(`/#/AuxiliaryMacPage?macId=${factory.store.plants.IMM.machines[0]!.id}`);
  await page.getByRole('tab', { name: '模温机' }).tap();
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: '设置' }).tap();
  await page.waitForTimeout(500);
  await tremble(page.getByRole('button', { name: '关机' }));
  await page.waitForTimeout(500);
  await tremble(page.getByRole('button', { name: '确认' }));
  await expect(page.getByText('设置成功')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Four touches, two on 关机 and two on 确认, come to a single request.
  expect(factory.received('POST/remoteControl')).toHaveLength(1);
});

test('a tremble on a province chooses no city in it', async ({ page }) => {
  await page.goto('/#/AddressPick');
  await page.getByRole('button', { name: '中国' }).tap();
  await page.waitForTimeout(500);
  await tremble(page.getByRole('listitem').filter({ hasText: '安徽省' }));
  await expect(page.getByRole('listitem').filter({ hasText: '合肥市' })).toBeVisible();
});

test('a tremble opens the scanner and leaves it open, and another closes it and opens nothing', async ({ page }) => {
  await page.goto('/');
  // Of three touches one opens the scanner, and the two left over could close it and open it
  // again.
  await tremble(page.getByRole('button', { name: '扫码' }), 3);
  await page.waitForTimeout(1000);
  await tremble(page.getByRole('dialog', { name: '扫码' }).getByRole('button', { name: '关闭' }), 3);
  await page.waitForTimeout(500);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a tremble takes one of several things away, not the next one with it', async ({ page }) => {
  await page.goto('/#/MoldAddManagePage');
  const cores = page.getByRole('group', { name: '模仁' });
  for (const name of ['A1', 'A2', 'A3']) {
    await page.waitForTimeout(500);
    await cores.getByRole('button', { name: '请添加' }).tap();
    await page.getByRole('dialog').getByRole('textbox').fill(name);
    await page.getByRole('dialog').getByRole('textbox').press('Enter');
    await expect(cores.getByText(name)).toBeVisible();
  }
  await page.waitForTimeout(500);
  // Once A1 is gone, A2 may move up under the finger before the second touch.
  await tremble(cores.getByText('A1'));
  await expect(cores.getByText('A1')).toBeHidden();
  await expect(cores.getByText('A2')).toBeVisible();
});
