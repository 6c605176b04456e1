/*
 * Goes down from country to district, back up again, and then searches for a name that two cities
 * share.
 */
import { expect, test } from './test';

test('an address is chosen step by step, and Back undoes a step', async ({ page }) => {
  await page.goto('/#/AddressPick');
  const area = (name: string) => page.getByRole('listitem').filter({ hasText: name });
  await page.getByRole('button', { name: '中国' }).tap();
  await page.getByRole('button', { name: 'J', exact: true }).tap();
  await area('江苏省').tap();
  await area('南京市').tap();
  await expect(area('玄武区')).toBeVisible();
  await page.goBack();
  await expect(area('苏州市')).toBeVisible();
  await page.goBack();

  await page.getByPlaceholder('搜索').fill('朝阳区');
  // The list checks number and order as well: exactly these two, each with its city.
  await expect(page.getByRole('listitem')).toHaveText(['朝阳区北京市 北京市', '朝阳区吉林省 长春市']);
});
