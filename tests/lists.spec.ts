import { button, rows, tab } from './locators';
import { expect, test } from './test';

// What all lists have in common, on a network that is slow or gone.

test('a list opened without a network says so, and is read once there is one again', async ({ page, context }) => {
  await page.goto('/#/Call');
  await expect(rows(page)).toHaveCount(6);
  await context.setOffline(true);
  await tab(page, '处理中').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  await context.setOffline(false);
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toBeVisible();
});
