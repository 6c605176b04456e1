/*
 * Takes single rights away from the user in the factory's store, before the page is opened, and
 * checks that just the buttons depending on them turn pale.
 */
import { forbidden } from '../factory/areas/permissions';
import { expect, test } from './test';

test('a button that the user has no right to is pale, and a tap says why', async ({ page, factory }) => {
  forbidden(factory.store).add('moldFix/v2/POST/acceptOrRefuseFixByAccept');
  await page.goto('/#/FixListPage?fixType=0');
  const button = (name: string) => page.getByRole('listitem').getByRole('button', { name, exact: true }).first();
  // A button whose right remains serves as the comparison.
  await expect(button('撤销')).toBeEnabled();
  await expect(button('认领')).toBeDisabled();
  // A normal tap would wait for the button to become enabled; `force` skips that check.
  await button('认领').tap({ force: true });
  await expect(page.getByText('没有功能权限，请联系管理员')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('the plus in the head bar is as pale as any other button without its right', async ({ page, factory }) => {
  forbidden(factory.store).add('v2/POST/newPlan');
  await page.goto('/#/PlanListPage');
  await expect(page.getByRole('listitem').getByRole('button', { name: '排产' }).first()).toBeEnabled(); // the rights are known
  await expect(page.getByRole('button', { name: '新增计划' })).toBeDisabled();
});
