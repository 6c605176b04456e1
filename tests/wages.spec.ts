import type { Page } from '@playwright/test';
import type { Report } from '../factory/store/Ledger';
import { organisation } from '../factory/store/organisation';
import { holdAnswers } from './gate';
import { button, rows } from './locators';
import { pullDown } from './pullDown';
import { expect, test } from './test';

/**
 * The anchor ties the date to the start of the row's text, so an amount or product further on
 * can't match.
 */
const dayRow = (page: Page, date: string) => rows(page).filter({ hasText: new RegExp(`^${date}`) });

test.beforeEach(({ page }) => page.clock.setFixedTime('2024-05-03T17:30'));

test('a manager sees what each worker has earned, and for which products', async ({ page, factory }) => {
  // Month 3 is April, and day 31 of it rolls over to the 1st of May, so the rows fall on 04-29,
  // 04-30 and 05-01. One amount is a string on purpose: the sum must still add up, not join texts.
  const pays = [12.345, 0, '20.005'].map((piecePay, n) => ({ statisticDate: new Date(2024, 3, 29 + n).getTime(), piecePay }));
  factory.answer('pieceWage/showPersonalSalaryStatistic', { code: '1', data: { rows: pays } });
  // As a binary number 1.005 lies just below its written value, so `toFixed(2)` would give 1.00
  // where 1.01 is expected further down.
  const made = (name: string) => ({ code: '1', data: [{ productName: name, piecePay: '1.005', standardNum: 30 }] });
  await page.goto('/#/PieceRatePage');
  // 12.345 + 0 + 20.005 = 32.35. Adding amounts already rounded, 12.35 + 20.01, would give 32.36.
  await expect(rows(page).first()).toContainText('合计32.35');
  await expect(rows(page).nth(1)).toHaveText('05-0120.01'); // the latest comes first
  // A day that earned nothing has no products to unfold.
  await expect(dayRow(page, '04-30').getByRole('button')).toHaveCount(0);

  const answer = await holdAnswers(page, 'pieceWage/showProductStatisticData');
  // Holds for one request, so that the reload below gets the products.
  factory.answer('pieceWage/showProductStatisticData', { code: '0', msg: '服务器忙' }, { times: 1 });
  await dayRow(page, '04-29').getByRole('button').tap();
  answer();
  await expect(dayRow(page, '04-29')).toContainText('服务器忙');
  factory.answer('pieceWage/showProductStatisticData', made('齿轮'));
  await button(page, '重新加载').tap();
  await expect(dayRow(page, '04-29')).toContainText('齿轮1.01元');
  factory.answer('pieceWage/showProductStatisticData', made('灯罩'));
  await pullDown(page);
  await expect(dayRow(page, '04-29'), 'it stays open, and says what has been made since').toContainText('灯罩1.01元');

  const worker = factory.store.people.find(({ job }) => job === '操作员')!;
  await button(page, factory.store.people[0]!.name).tap();
  await page.getByRole('menuitem', { name: worker.name, exact: true }).tap();
  const days = { startDate: '2024-04-26', endDate: '2024-05-03' };
  // Polled because the request follows the tap with some delay; the last one counts, since the
  // page has already asked for the first person's wages.
  await expect
    .poll(() => factory.received('pieceWage/showPersonalSalaryStatistic').at(-1)!.query)
    .toMatchObject({ userId: worker.id, ...days });
  await dayRow(page, '05-01').getByRole('button').tap();
  await expect
    .poll(() => factory.received('pieceWage/showProductStatisticData').at(-1)!.query)
    .toMatchObject({ userId: worker.id, workTime: '2024-05-01' });
});

test('others see their own wages, of at most 31 days', async ({ page, factory }) => {
  // Without people in any role the user is no manager, yet remains the first person in the store.
  for (const { people } of organisation(factory.store).roles) people.clear();
  await page.goto('/#/PieceRatePage');
  await expect(page.getByText('合计')).toBeVisible();
  // Looked for after the total is visible; on a page still loading, a missing button would prove
  // nothing.
  await expect(button(page, factory.store.people[0]!.name)).toHaveCount(0);
  await button(page, /2024-05-03/).tap();
  const month = page.getByRole('spinbutton').nth(1);
  // Up goes to the earlier month: the start moves from 04-26 to 03-26, 38 days before the end.
  await month.press('ArrowUp');
  await button(page, '确认').tap();
  await expect(page.getByText('最多可选31天')).toBeVisible();
  await page.getByRole('spinbutton').nth(2).press('ArrowDown'); // the 27th of March is still 37 days away
  await month.press('ArrowDown');
  await button(page, '确认').tap();
  await expect
    .poll(() => factory.received('pieceWage/showPersonalSalaryStatistic').at(-1)!.query)
    .toMatchObject({ userId: factory.store.people[0]!.id, startDate: '2024-04-27' });
  expect(factory.received('pieceWage/showOperator')).toEqual([]);
});

test('a report pays those who have made the pieces together, and nobody once it was refused', async ({ page, factory }) => {
  const { people, plants } = factory.store;
  const { tasks, ledger } = plants.IMM;
  const two = people.slice(0, 2).map(({ id }) => id);
  const report: Report = {
    id: 'X1',
    task: tasks[0]!,
    mode: '0',
    good: 100,
    personIds: two.join(),
    personNames: '',
    reporter: '',
    reporterId: two[0]!,
    time: +new Date('2024-05-03T10:00'),
    check: '0',
    written: { pieceWage: '0.5' },
  };
  // The copy differs in nothing but `id` and `check`. The first report pays 100 × 0.5 = 50, shared
  // by two: 25.00. Were the refused one paid too, the total would be 50.00.
  ledger.reports.push(report, { ...report, id: 'X2', check: '2' });
  await page.goto('/#/PieceRatePage');
  await expect(rows(page).first()).toContainText('合计25.00');
});
