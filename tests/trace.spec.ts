import type { Page } from '@playwright/test';
import { reworks } from '../factory/areas/rework';
import type { Factory } from '../factory/Factory';
import { boxOf, codeOf } from '../factory/store/pieces';
import { button, dialog, rows, tab } from './locators';
import { addScanner, lay } from './scanner';
import { expect, test } from './test';

test.use({ login: { systemType: 'ASSEMBLY' } });

/** One that was repaired has the most to tell. */
const repaired = ({ store }: Factory) => reworks(store).find(({ code, state }) => code && state === '2')!;
const bar = (page: Page) => page.getByRole('search').getByRole('button').first();
async function find(page: Page, code: string) {
  await bar(page).tap();
  await dialog(page).getByRole('textbox').fill(code);
  await button(page, '确认').tap();
}

test('a single product tells what it has gone through', async ({ page, factory }) => {
  const { task, code, returned } = repaired(factory);
  await page.goto('/#/DateBack');
  await find(page, code!);
  await expect(rows(page).first()).toContainText(task.operator.name);
  await expect(rows(page).first().getByAltText('已返修')).toBeVisible();
  await expect(rows(page).nth(1)).toContainText(code!);
  await tab(page, '绑定记录').tap();
  await rows(page).first().getByRole('button').tap();
  await expect(rows(page).first().getByText('工序编号')).toBeVisible();
  await tab(page, '返修').tap();
  await expect(rows(page)).toContainText(returned[0]!.reason);

  await find(page, '');
  await expect(rows(page)).toHaveCount(0);
});

test('of several products the user says which one; till then, the one before shows with its code', async ({ page, factory }) => {
  const { task, code } = repaired(factory);
  await addScanner(page);
  await page.goto('/#/DateBack');
  await find(page, code!);
  await tab(page, '装箱').tap();
  await expect(rows(page)).toContainText(code!);

  factory.answer('GET/listRetrospect', { code: '0', msg: '服务器忙' }, { times: 1 });
  await find(page, task.no);
  await expect(page.getByText('服务器忙')).toBeVisible();
  await button(page, '确认').tap(); // the code still stands there
  await expect(dialog(page).getByText(codeOf(task, 1))).toBeVisible();
  await page.goBack();
  await expect(bar(page)).toHaveText(code!);

  await button(page, '确认').tap();
  await dialog(page)
    .getByRole('button', { name: codeOf(task, 2) })
    .tap();
  await expect(bar(page)).toHaveText(task.no);
  await expect.poll(() => factory.received('GET/productRetrospect').at(-1)!.query.productCode).toBe(codeOf(task, 2));

  const box = boxOf(task, 25);
  await lay(page, `https://example.com/box?packCode=${box}`);
  await button(page, '扫码').tap();
  await expect(page.getByText(codeOf(task, 25))).toBeVisible();
  expect(factory.received('GET/productRetrospect').at(-1)!.query).toMatchObject({ productCode: '', packingCode: box });
  await tab(page, '绑定记录').tap();
  await expect.poll(() => factory.received('GET/productRetrospect').at(-1)!.query.retrospectType).toBe('1');
  expect(factory.received('GET/productRetrospect').at(-1)!.query).not.toHaveProperty('packingCode');
});
