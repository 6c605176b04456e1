/*
 * Tests the task tab of a machine's page: which tasks each state shows, which are ticked, how they
 * are grouped and what happens when reading or ending them fails. The tests take a machine from
 * the factory's store, change its tasks where they need a known set, and open the page only then.
 * Later they look at the state of the same task objects, where '1' waits, '2' runs and '3' has
 * ended. Whether a box starts ticked depends on the state and the kind of plant, and several tests
 * rest on that.
 */
import type { Page } from '@playwright/test';
import type { Factory } from '../factory/Factory';
import { minute } from '../factory/store/Clock';
import { runningOn } from '../factory/store/dispatch';
import type { Machine } from '../factory/store/Machine';
import type { PlantType } from '../factory/store/Plant';
import { Task } from '../factory/store/Task';
import { holdAnswers } from './gate';
import { button, tab } from './locators';
import { scrollToSecondPage, scrollUntil } from './scrollUntil';
import { agree } from './steps';
import { expect, test } from './test';

const path = 'GET/getAllMacTaskListDynamic';
const boxes = (page: Page) => page.getByRole('checkbox');
/**
 * The plan number picks the row, as the product alone would not do: giveTasks gives all its tasks
 * the same one.
 */
const task = (page: Page, { product, plan }: Task) =>
  page.getByRole('listitem').filter({ hasText: plan.no }).getByRole('checkbox', { name: product.name });
const arrangement = (page: Page) => button(page, /提示：按任务单计划开工时间排序/);
const showTasks = (page: Page) => tab(page, /^任务$/).tap();

/**
 * Needs a running task, from which giveTasks copies, and at least three that wait. If no machine
 * has both, the result is undefined in spite of the type.
 */
const busyMachine = ({ store }: Factory, type: PlantType) =>
  store.plants[type].machines.find(({ task, tasks }) => task && tasks.filter(({ state }) => state === '1').length > 2)!;

/** A machine of moulding plants with so many tasks that wait, all of one product but with moulds in turn. */
function giveTasks(machine: Machine, count: number, moulds = [machine.tasks[0]!.mould]) {
  // Read before the list is emptied, like the default for the moulds, which comes from the first
  // task.
  const { plan, operator, expectedEnd } = machine.task!;
  // Empties the array in place, so whoever holds it sees the new tasks. The running tasks go as
  // well.
  machine.tasks.length = 0;
  for (let n = 1; n <= count; n++) {
    // A copy, so that the number changes for this task only and the plan it came from keeps its
    // own.
    const own = { ...plan, no: `P-${100 + n}` };
    // The moulds take turns by remainder. With two of them, n = 1 and 3 get the second and n = 2
    // and 4 the first, so tasks[0] and tasks[2] belong together.
    const task = new Task(`T-${n}`, own, machine, moulds[n % moulds.length], operator, expectedEnd + n * minute);
    task.checked = true;
    machine.tasks.push(task);
  }
  return machine.tasks;
}

async function openTasks(page: Page, { id }: Machine) {
  await page.goto(`/#/HomeDetailPage?macId=${id}`);
  await showTasks(page);
}

test('lists the tasks of a machine by their state', async ({ page, factory }) => {
  const machine = busyMachine(factory, 'IMM');
  const withState = (wanted: string) => machine.tasks.filter(({ state }) => state === wanted);
  await openTasks(page, machine);
  await expect(boxes(page)).toHaveCount(withState('1').length);
  // Waiting tasks start without a tick, unlike the running ones below.
  await expect(task(page, withState('1')[0]!)).not.toBeChecked();

  await tab(page, '生产中').tap();
  await expect(boxes(page)).toHaveCount(withState('2').length);
  await expect(task(page, machine.task!)).toBeChecked(); // ends or suspends all of them with one tap
  await tab(page, '已生产').tap();
  await expect(task(page, withState('3').at(-1)!)).not.toBeChecked();
});

test('what the user ticks among running tasks, while these are read anew, is all that ends', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find((one) => runningOn(one).length > 1)!;
  const [first, second] = runningOn(machine);
  await openTasks(page, machine);
  await tab(page, '生产中').tap();
  await expect(task(page, second!)).toBeChecked();
  await tab(page, '待生产').tap();
  // The running tasks have been read once already. From here a new reading is held back, so the
  // page shows them while its answer is still under way.
  const answer = await holdAnswers(page, path);
  await tab(page, '生产中').tap(); // others change its tasks as well: they are read whenever they show
  // No task is ticked until the answer comes, so this tap chooses the first alone. The answer must
  // then not tick the second, which would end with it.
  await task(page, first!).tap();
  // Waiting starts before the gate opens, or the response could slip by.
  const answered = page.waitForResponse((response) => response.url().includes('taskType=2'));
  answer();
  await answered;
  await button(page, '结束').tap();
  await agree(page);
  await expect.poll(() => first!.state).toBe('3');
  expect(second!.state).toBe('2');
});

test('a running task that was left out stays out when the server refuses to end the others', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find((one) => runningOn(one).length > 1)!;
  const [first, second] = runningOn(machine);
  await openTasks(page, machine);
  await tab(page, '生产中').tap();
  // Here the tasks have been read and are all ticked, so the tap takes the first one out.
  await task(page, first!).tap();
  factory.answer('POST/endTask', { code: '0', msg: '稍后再试' }, { times: 1 });
  await button(page, '结束').tap();
  // Set up before the agreement, because the refusal makes the page read the tasks again. That
  // reading must not tick the first one anew, or the second attempt would end it too.
  const renewed = page.waitForResponse((response) => response.url().includes(path));
  await agree(page);
  await renewed;
  await button(page, '结束').tap();
  await agree(page);
  await expect.poll(() => second!.state).toBe('3');
  expect(first!.state).toBe('2');
});

test('arranges the tasks in groups, which are chosen and folded as a whole', async ({ page, factory }) => {
  const [first, second] = factory.store.plants.IMM.moulds;
  const machine = busyMachine(factory, 'IMM');
  const tasks = giveTasks(machine, 4, [first, second]);
  await openTasks(page, machine);
  await expect(arrangement(page)).toContainText('按任务单显示');
  await arrangement(page).tap();
  await expect(arrangement(page)).toContainText('按模具显示');
  const head = (name: string) => page.getByRole('listitem').filter({ has: page.getByRole('button', { name, exact: true }) });
  // The group of the second mould, which holds tasks[0] and tasks[2].
  const all = head(second!.no).getByRole('checkbox', { name: '全选' });

  // The group's box follows its tasks: one of two leaves it empty, both tick it.
  await task(page, tasks[0]!).tap();
  await expect(all).not.toBeChecked();
  await task(page, tasks[2]!).tap();
  await expect(all).toBeChecked();
  await all.tap();
  await expect(task(page, tasks[0]!)).not.toBeChecked();
  // With only one of the two ticked, a tap on the group's box adds the other instead of clearing
  // both.
  await task(page, tasks[2]!).tap();
  await all.tap();
  await expect(task(page, tasks[0]!)).toBeChecked();
  await expect(task(page, tasks[1]!)).not.toBeChecked(); // of the other group

  await head(second!.no).getByRole('button').first().tap();
  await expect(task(page, tasks[0]!)).toBeHidden();
  // Folding hides the tasks but does not undo the choice.
  await expect(all).toBeChecked();

  await arrangement(page).tap();
  await expect(arrangement(page)).toContainText('按产品显示');
  // The arrangement is remembered per kind of plant, here as '1' for products.
  expect(await page.evaluate(() => localStorage.taskShowType_IMM)).toBe('1');
  await arrangement(page).tap();
  await expect(arrangement(page)).toContainText('按任务单显示');
});

test.describe('where machines take one task at a time', () => {
  // The stored '0' stands for an arrangement this plant lacks, so the page opens by product and
  // one tap leads on to single tasks.
  test.use({ preferences: { systemType: 'CNC', taskShowType_CNC: '0' } });

  test('chooses a single task', async ({ page, factory }) => {
    await openTasks(page, busyMachine(factory, 'CNC'));
    await expect(arrangement(page)).toContainText('按产品显示'); // there are no moulds
    await arrangement(page).tap();
    await expect(arrangement(page)).toContainText('按任务单显示');
    await boxes(page).first().tap();
    await boxes(page).nth(1).tap();
    // Tapping the chosen task once more keeps it chosen; only another task takes its place.
    await boxes(page).nth(1).tap();
    await expect(boxes(page).nth(1)).toBeChecked();
    await expect(boxes(page).first()).not.toBeChecked();
    await tab(page, '生产中').tap();
    await expect(boxes(page)).toHaveCount(1);
    // Even the only running task starts without a tick here, unlike in a moulding plant.
    await expect(boxes(page)).not.toBeChecked();
  });
});

test('reads further tasks at the end of the list', async ({ page, factory }) => {
  const machine = busyMachine(factory, 'IMM');
  // More tasks than the first reading brings, so the last of them, tasks[24], shows only after a
  // second one.
  const tasks = giveTasks(machine, 25);
  await openTasks(page, machine);
  await task(page, tasks[0]!).hover();
  await scrollToSecondPage(page, factory, path);
  await scrollUntil(page, () => expect(task(page, tasks[24]!)).toBeInViewport({ timeout: 500 }));
});

test('says why the tasks cannot be read, and tries again', async ({ page, factory }) => {
  const machine = busyMachine(factory, 'IMM');
  await openTasks(page, machine);
  await expect(boxes(page).first()).toBeVisible();
  // Set once the first list is there, so that the failure meets the reading for the next tab.
  factory.answer(path, { code: '0', msg: '任务服务繁忙' }, { times: 1 });
  await tab(page, '已生产').tap();
  await expect(boxes(page)).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(boxes(page).first()).toBeVisible();
});

test('shows the tasks that wait when a machine without one asks for the next', async ({ page, factory }) => {
  const machine = busyMachine(factory, 'IMM');
  // Leaves a single waiting task and none that runs.
  const [next] = giveTasks(machine, 1);
  await openTasks(page, machine);
  // Leaves the tab of waiting tasks first. Otherwise finding it selected at the end would not show
  // that 切单 led there.
  await tab(page, '已生产').tap();
  await tab(page, /^详情$/).tap();
  await button(page, '切单').first().tap();
  await expect(tab(page, '待生产')).toHaveAttribute('aria-selected', 'true');
  await expect(task(page, next!)).toBeVisible();
});
