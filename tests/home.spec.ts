import type { Page } from '@playwright/test';
import { expect, test } from './test';

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).tap();
const button = (page: Page, name: string) => page.getByRole('button', { name });

test('tabs go on in another language, and ask no more than before', async ({ page, factory }) => {
  const asked = () => factory.received('GET/getPersonDetail').length;
  await page.goto('/');
  await tab(page, '工作台');
  await expect(button(page, '编辑').first()).toBeVisible();
  await tab(page, '我的');
  await button(page, '语言').tap();
  await page.getByRole('dialog').getByText('English').tap();
  await expect(button(page, 'Settings')).toBeVisible();
  const before = asked();
  await button(page, 'Settings').tap();
  await expect(page.getByText('Log out')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Settings')).toBeVisible();
  await expect.poll(asked).toBe(before + 1);

  await tab(page, '工作台');
  await button(page, 'Edit').first().tap();
  await expect(button(page, '完成')).toBeVisible();
});

test('starts by itself once the network lets the whole app through', async ({ page }) => {
  await page.route('**/assets/start-*.js', (route) => route.abort(), { times: 1 });
  await page.goto('/');
  await expect(page.getByRole('listitem').first()).toBeVisible();
});
