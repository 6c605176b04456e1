/*
 * Tests the task lists by comparing what the user picks with what the page asks of the server. The
 * store tells which machines and tasks to expect, and factory.received gives the logged requests,
 * whose queries and number are checked. Further tests tick waiting tasks, begin them with 切单 and
 * follow the result in the store or in the form that was posted. CNC has its own block, since its
 * list is narrowed by process type and not by machine.
 */
import { button, dialog, rows, tab, title } from './locators';
import { scrollTo } from './scrollUntil';
import { agree } from './steps';
import { expect, test } from './test';

const path = 'GET/getAllMacTaskListDynamic';

test('finds tasks of the whole plant by machine, time and text', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  const machine = machines[2]!;
  // Reads the log afresh on each call and takes the newest entry. It throws while the log is
  // empty, hence the wait for rows before its first use.
  const asked = () => factory.received(path).at(-1)!.query;
  await page.goto('/#/ImmListTaskPage');
  await expect(rows(page)).not.toHaveCount(0);
  // Filters that are not set go out as empty strings, but timeType is left out until a time is
  // chosen.
  expect(asked()).toMatchObject({ taskType: '', machineID: '', includeWaitCheck: '1' });
  expect(asked()).not.toHaveProperty('timeType');

  await button(page, '全部设备').tap();
  await page.getByRole('menuitem', { name: machine.name }).tap();
  await button(page, '时间').tap();
  await page.getByRole('menuitem', { name: '自定义' }).tap();
  await dialog(page).getByRole('radio', { name: '夜班' }).tap();
  await agree(page);
  // The function itself is handed to poll, so each attempt looks at the latest request.
  await expect.poll(asked).toMatchObject({ machineID: machine.id, timeType: '4', shift: '夜班' });
  await expect(rows(page).first()).toContainText(machine.name);

  const names = machine.tasks.map(({ product }) => product.name);
  // The row's title is a button named after a product. The anchors keep out buttons that merely
  // contain such a name.
  await rows(page)
    .first()
    .getByRole('button', { name: new RegExp(`^(${names.join('|')})$`) })
    .tap(); // on its title
  await expect(title(page, '任务单明细')).toBeVisible();
});

test('a question that the user leaves changes nothing, and an emptied search asks for everything', async ({ page, factory }) => {
  // Returns every query so far, not just the last, because this test counts them.
  const asked = () => factory.received(path).map(({ query }) => query);
  await page.goto('/#/ImmListTaskPage');
  await expect(rows(page)).not.toHaveCount(0);
  const before = asked().length;
  await button(page, '时间').tap();
  await page.getByRole('menuitem', { name: '自定义' }).tap();
  await dialog(page).getByRole('button', { name: '取消' }).tap();
  await expect(dialog(page)).toBeHidden();
  // The button keeps the label 自定义 after the dialog is left, and the next request carries timeType
  // '4', yet leaving must not send a request of its own.
  await expect(button(page, '自定义')).toBeVisible();
  const search = page.getByRole('search').getByRole('textbox');
  await search.fill('外壳');
  await expect.poll(() => asked().at(-1)).toMatchObject({ searchContent: '外壳', timeType: '4' });
  await search.fill('');
  await expect.poll(() => asked().at(-1)).toMatchObject({ searchContent: '' });
  // One request for the filled search and one for the emptied one. A third would mean that the
  // cancelled dialog had asked as well.
  expect(asked()).toHaveLength(before + 2);
  expect(asked()[before - 1]).not.toHaveProperty('searchContent');
});

test('tasks that wait are begun on their machines, several at once', async ({ page, factory }) => {
  const { machines } = factory.store.plants.IMM;
  // At most one task from each machine, so the two begun together stand on different machines. A
  // machine with none waiting yields an empty array, which flatMap drops.
  const next = machines.flatMap(({ tasks }) => tasks.find(({ state }) => state === '1') ?? []);
  const waiting = next.sort((a, b) => a.plannedStart - b.plannedStart).slice(0, 2);
  await page.goto('/#/ImmListTaskPage');
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await tab(page, '待生产').tap();
  // Whoever looks at what was produced finds the others as they are by then.
  await tab(page, '已生产').tap();
  await expect(rows(page)).not.toHaveCount(0);
  // Counted before going back to the tab, to prove that the list is fetched again and not shown
  // from memory.
  const askedBefore = factory.received(path).length;
  await tab(page, '待生产').tap();
  await expect.poll(() => factory.received(path).length).toBeGreaterThan(askedBefore);
  for (const { plan } of waiting) await rows(page).filter({ hasText: plan.no }).getByRole('checkbox').tap();
  await button(page, '切单').tap();
  await button(page, '确认').tap();
  await expect.poll(() => waiting.map(({ state }) => state)).toEqual(['2', '2']);
});

test('a task that a colleague has moved on to the next page is begun once', async ({ page, factory }) => {
  // Takes states '0' and '1', since unchecked tasks fill places in the waiting list too.
  const next = factory.store.plants.IMM.machines.flatMap(({ tasks }) => tasks.filter(({ state }) => '01'.includes(state)));
  const waiting = next.sort((a, b) => a.plannedStart - b.plannedStart);
  await page.goto('/#/ImmListTaskPage');
  await tab(page, '待生产').tap();
  await expect(rows(page)).not.toHaveCount(0);
  // Done after the first page has loaded. The last task becomes the earliest, so each of the
  // others moves down one place and waiting[19] goes from 20th to 21st. The array is not sorted
  // again, so the index still means the same task.
  waiting.at(-1)!.plannedStart = waiting[0]!.plannedStart - 1;
  const moved = rows(page).filter({ hasText: waiting[19]!.plan.no });
  // Scrolls until the task's second row is there, once from each page.
  await scrollTo(page, moved.nth(1));
  await moved.first().getByRole('checkbox').tap();
  await button(page, '切单').tap();
  await button(page, '确认').tap();
  // The quotes enclose the number, so a value that joined it twice would not match.
  await expect.poll(() => factory.received('POST/taskSingleCut')[0]?.form.data).toContain(`:"${waiting[19]!.no}"`);
});

test.describe('CNC', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('one task at a time is ticked; a process type narrows the list', async ({ page, factory }) => {
    const asked = () => factory.received(path).at(-1)!.query;
    await page.goto('/#/CncListTaskPage');
    await expect(rows(page)).not.toHaveCount(0);
    expect(asked()).toMatchObject({ processTypeId: '' });
    expect(asked()).not.toHaveProperty('machineID');
    await button(page, '全部工序类型').tap();
    // The second entry is taken, and poll waits until its id, which is not empty, reaches the
    // query.
    await page.getByRole('menuitem').nth(1).tap();
    await expect.poll(() => asked().processTypeId).toBeTruthy();
    await tab(page, '待生产').tap();
    await page.getByRole('checkbox').nth(0).tap();
    // The second tick must take the first away, leaving one box checked.
    await page.getByRole('checkbox').nth(1).tap();
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
  });
});
