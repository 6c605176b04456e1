/*
 * Chooses the people who handle a call or confirm its end. The tests change the factory's store
 * directly, open the choice from the list of calls, and compare what is saved with the same
 * objects in the store. Whoever is already chosen plays a part throughout: they stand above the
 * others, stay visible under a filter and survive a search or a failed request.
 */
import type { Page } from '@playwright/test';
import { calls } from '../factory/areas/call';
import type { Factory } from '../factory/Factory';
import { organisation } from '../factory/store/organisation';
import { button, front } from './locators';
import { expect, test } from './test';

const people = (page: Page) => front(page).getByRole('listitem').filter({ visible: true });
const person = (page: Page, name: string) => people(page).filter({ hasText: name });
/**
 * The choice shows only as a picture of a tick in the row, so its alternative text tells who is
 * chosen.
 */
const chosen = (page: Page) => people(page).filter({ has: page.getByAltText('✓') });

/** Says who handles a record, and changes it. */
const executors = (page: Page) => button(page, /执行人/);

/** A call that nobody has come for yet, with these executors; the page on which others can be chosen is open. */
async function changeExecutors(page: Page, { store }: Factory, names: number) {
  // This is the store's own object: changes made here reach the page, and what the page saves can
  // be read from it later. It has to be changed before the page is opened.
  const call = calls(store)[0]!;
  call.executors = store.people.filter(({ department }) => department === '设备部').slice(0, names);
  await page.goto('/#/Call');
  await executors(page).first().tap();
  await expect(page.getByRole('heading', { name: '选择执行人' })).toBeVisible();
  // Waits until the list of calls, with its buttons for executors, is out of the way.
  await expect(executors(page)).toHaveCount(0);
  return call;
}

test('changes those who are chosen', async ({ page, factory }) => {
  const call = await changeExecutors(page, factory, 2);
  const [first, second] = call.executors;
  await expect(chosen(page)).toHaveCount(2);
  await expect(people(page).nth(0)).toContainText(first!.name);
  await expect(people(page).nth(1)).toContainText(second!.name);

  const other = factory.store.people.find(({ name }) => name.startsWith('周'))!;
  // Takes the first one out. The second stays chosen and is not touched again.
  await people(page).nth(0).tap();
  // Latin capitals have to find a Chinese name by its sound: ZHOU for 周.
  await page.getByRole('search').getByRole('textbox').fill('ZHOU');
  await person(page, other.name).tap();
  await page.getByRole('search').getByRole('textbox').fill('没有这个人');
  await expect(page.getByText('暂无数据')).toBeVisible();
  // Confirming while the search finds nobody must save the whole choice, not just the visible part
  // of it.
  await button(page, '确定').tap();
  // The store holds them in the order of their ids, whereas the form below lists them in the order
  // in which they were chosen.
  await expect.poll(() => call.executors).toEqual([second, other].sort((a, b) => a!.id.localeCompare(b!.id)));
  expect(factory.received('POST/saveExecutorForClDeal')[0]!.form).toMatchObject({
    executorId: `${second!.id},${other.id}`,
    executorName: `${second!.name},${other.name}`,
  });
});

test('filters by department and role, and remembers it', async ({ page, factory }) => {
  const [executor] = (await changeExecutors(page, factory, 1)).executors;
  await button(page, '全部部门').tap();
  await page.getByRole('menuitem', { name: '品质部' }).tap();
  const { length } = factory.store.people.filter(({ department }) => department === '品质部');
  // The department's own people and one more, the executor from 设备部.
  await expect(people(page)).toHaveCount(length + 1);
  await expect(chosen(page)).toHaveCount(1); // he works elsewhere, and stands above the others
  await expect(people(page).first()).toContainText(executor!.name);

  await button(page, '返回').tap();
  await executors(page).first().tap();
  await expect(button(page, '品质部')).toBeVisible();
  await expect(people(page)).toHaveCount(length + 1);
  // Going back has kept the filter but must not have saved any executors.
  expect(factory.received('POST/saveExecutorForClDeal')).toEqual([]);
});

test('lets go of a department that is gone since', async ({ page, factory }) => {
  await changeExecutors(page, factory, 2);
  await button(page, '全部部门').tap();
  await page.getByRole('menuitem', { name: '品质部' }).tap();
  await expect(button(page, '品质部')).toBeVisible();
  await button(page, '返回').tap();

  const { departments } = organisation(factory.store);
  // Removes it from the factory's own array, so the next answer lists the departments without it,
  // while the page still remembers its name.
  departments.splice(
    departments.findIndex(({ name }) => name === '品质部'),
    1,
  );
  // Answers only the first request that way. The one for all departments then gets the real
  // people.
  factory.answer('GET/getAllExecutorWithLink', { data: {} }, { times: 1 }); // nobody belongs to it
  await executors(page).first().tap();
  await expect(button(page, '全部部门')).toBeVisible();
  // Exactly two would mean that only the chosen ones are listed, as if the old filter were still
  // at work.
  await expect(people(page)).not.toHaveCount(2); // who is chosen shows in any case
  await expect(chosen(page)).toHaveCount(2);
});

test('shows nobody of another department when the server refuses those of the chosen one, and keeps who was chosen', async ({
  page,
  factory,
}) => {
  const [executor] = (await changeExecutors(page, factory, 1)).executors;
  await expect(chosen(page)).toContainText(executor!.name);
  factory.answer('GET/getAllExecutorWithLink', { code: '0', msg: '服务器繁忙' }, { times: 1 });
  await button(page, '全部部门').tap();
  await page.getByRole('menuitem', { name: '品质部' }).tap();
  await expect(button(page, '重新加载')).toBeVisible();
  // Even the chosen person leaves the list when it fails, so the line of chosen names is what
  // shows that the choice was kept.
  await expect(people(page)).toHaveCount(0);
  await expect(front(page).locator('output')).toContainText(executor!.name);
  await button(page, '重新加载').tap();
  await expect(people(page).first()).toBeVisible();
});

test('proposes who has called to confirm the end of a call', async ({ page, factory }) => {
  const call = calls(factory.store).find(({ dealt, ended }) => dealt && !ended)!;
  // Spreading makes a new type for this call alone; renaming the old object would also change
  // other calls that share it.
  call.type = { ...call.type, name: '品质异常' }; // needs confirmation
  await page.goto('/#/Call');
  await page.getByRole('tab', { name: '处理中' }).tap();
  await button(page, '结束处理').first().tap();
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap();
  await expect(button(page, '结束处理')).toHaveCount(0); // the calls are covered, which name the same person
  await expect(chosen(page)).toHaveCount(1);
  await expect(people(page).first()).toContainText(call.made.by.name);

  // The caller was ticked beforehand, so this tap leaves nobody chosen, and confirming is refused
  // until they are ticked again.
  await people(page).first().tap();
  await button(page, '确定').tap();
  await expect(page.getByText('请选择确认人')).toBeVisible();
  await people(page).first().tap();
  await button(page, '确定').tap();
  await expect.poll(() => call.confirmers).toEqual([call.made.by]);
});
