/*
 * Checks the page that tells the history of a product, found by its code, by its task or by the
 * box it lies in. The tests take suitable tasks from the factory's store, enter a code through
 * find, and compare the rows with what the store knows. Where the page alone does not show what
 * was asked, the last request that the factory received is read. The store is also changed
 * directly, as when a task ends and its last box is closed.
 */
import type { Page } from '@playwright/test';
import { reasonOf } from '../factory/areas/defects';
import { reworks } from '../factory/areas/rework';
import type { Factory } from '../factory/Factory';
import { areLinePacked, boxOf } from '../factory/store/boxes';
import { end } from '../factory/store/dispatch';
import { codeOf } from '../factory/store/pieces';
import { button, dialog, front, rows, tab } from './locators';
import { addScanner, lay } from './scanner';
import { expect, test } from './test';

test.use({ login: { systemType: 'ASSEMBLY' } });

/** One that was repaired has the most to tell. */
const repaired = ({ store }: Factory) => reworks(store).find(({ code, ended }) => code && ended?.written.returnProcessId)!;
/**
 * The button that opens the dialog for the code and then shows what was entered.
 */
const bar = (page: Page) => page.getByRole('search').getByRole('button').first();
/**
 * Enters a code the way a user does. An empty code is allowed and clears the result.
 */
async function find(page: Page, code: string) {
  await bar(page).tap();
  await dialog(page).getByRole('textbox').fill(code);
  await button(page, '确认').tap();
}

test('a single product tells what it has gone through', async ({ page, factory }) => {
  const { task, code, returned } = repaired(factory);
  // The record holds only the id of the reason; the page shows its text, so it is looked up here.
  const reason = reasonOf({ task, reasonId: returned[0]!.reasonId })!;
  await page.goto('/#/DateBack');
  await find(page, code!);
  await expect(rows(page).first()).toContainText(task.operator.name);
  await expect(rows(page).first().getByAltText('已返修')).toBeVisible();
  await expect(rows(page).nth(1)).toContainText(code!);
  await tab(page, '绑定记录').tap();
  // The row has to be unfolded before the number of the process step shows.
  await rows(page).first().getByRole('button').tap();
  await expect(rows(page).first().getByText('工序编号')).toBeVisible();
  await tab(page, '返修').tap();
  await expect(rows(page)).toContainText(reason);

  // Clearing the code must also remove the rows of the product shown before.
  await find(page, '');
  await expect(rows(page)).toHaveCount(0);
});

test('of several products the user says which one; till then, the one before shows with its code', async ({ page, factory }) => {
  const { task, code } = repaired(factory);
  await page.goto('/#/DateBack');
  await find(page, code!);
  await expect(rows(page).nth(1)).toContainText(code!);

  // One refusal, after which the same question is answered with the pieces of the task.
  factory.answer('GET/listRetrospect', { code: '0', msg: '服务器忙' }, { times: 1 });
  await find(page, task.no);
  await expect(page.getByText('服务器忙')).toBeVisible();
  await button(page, '确认').tap(); // the code still stands there
  await expect(dialog(page).getByText(codeOf(task, 1))).toBeVisible();
  // Leaves the choice open. The bar must go back to the code whose history is still on the page,
  // not to the task number just typed.
  await page.goBack();
  await expect(bar(page)).toHaveText(code!);

  await button(page, '确认').tap();
  await dialog(page)
    .getByRole('button', { name: codeOf(task, 2) })
    .tap();
  // The bar keeps what the user typed, while the request carries the code of the chosen piece.
  await expect(bar(page)).toHaveText(task.no);
  await expect.poll(() => factory.received('GET/productRetrospect').at(-1)!.query.productCode).toBe(codeOf(task, 2));
});

test('a piece lies in a box once it has been packed, and a scan of the box says the same', async ({ page, factory }) => {
  // At least one box must be full and the next one begun with two pieces or more. With 10 to a
  // box, 23 finished pieces fit: piece 1 lies in a full box, piece 23 in one that holds 3.
  const task = factory.store.plants.ASSEMBLY.tasks.find(
    ({ state, plan, processTask, finished, perBox }) =>
      state === '2' && areLinePacked(plan, processTask) && finished % perBox > 1 && finished > perBox,
  )!;
  const { finished, perBox, operator, no } = task;
  await addScanner(page);
  await page.goto('/#/DateBack');
  await tab(page, '装箱').tap();
  const lastPiece = codeOf(task, finished);
  await find(page, lastPiece);
  await expect(bar(page)).toHaveText(lastPiece);
  await expect(front(page).getByText('暂无数据').filter({ visible: true })).toBeVisible(); // its box is not full yet

  // Ending the task closes the box that was only partly filled. It is done in the store, so the
  // page learns of it by asking again.
  end(task, factory.store.people[0]!);
  await find(page, lastPiece);
  const box = boxOf(task, finished)!;
  const said = [`箱码${box.code}`, `装箱人${operator.name}`, `装箱件数${finished % perBox}`, lastPiece];
  for (const text of said) await expect(rows(page)).toContainText(text);
  // The first piece lies in a full box, so the number is perBox and not the remainder.
  await find(page, codeOf(task, 1));
  await expect(rows(page)).toContainText(`装箱件数${perBox}`);

  // The scanner reads a whole link, from which the app has to take the code of the box.
  await lay(page, `https://example.com/box?packCode=${box.code}`);
  await button(page, '扫码').tap();
  for (const text of said) await expect(rows(page)).toContainText(text);
  // A box is asked for by packingCode, and productCode has to be empty then.
  expect(factory.received('GET/productRetrospect').at(-1)!.query).toMatchObject({ productCode: '', packingCode: box.code });
  await tab(page, '绑定记录').tap();
  // The other tab sends a request of its own, which is awaited before its parameters are checked;
  // the code of the box must not go along.
  await expect.poll(() => factory.received('GET/productRetrospect').at(-1)!.query.retrospectType).toBe('1');
  expect(factory.received('GET/productRetrospect').at(-1)!.query).not.toHaveProperty('packingCode');

  // The packing records of the task have to name the same box.
  await page.goto(`/#/TaskPackingRecordPage?taskNo=${no}&procedureId=${task.processTask!.workCentre.id}`);
  await expect(front(page).getByText(box.code).filter({ visible: true })).toBeVisible();
});
