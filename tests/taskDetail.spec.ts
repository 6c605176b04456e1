/*
 * Drives the task detail pages in a browser while a factory store in the test process stands
 * behind the server's answers. The tests take a task object out of the store, open its page by
 * number or by way of the plan list, act through the menu, and then check both the screen and that
 * same object. The states seen here run from '0' (to be checked) over '1' (checked) and '2' (in
 * production) to '3' (ended). Deleting gets tests of its own, because a plan can go with its last
 * task.
 */
import type { Page } from '@playwright/test';
import { addTask, beginAtOnce } from '../factory/store/dispatch';
import type { PlantType } from '../factory/store/Plant';
import { button, front, title } from './locators';
import { agree } from './steps';
import { expect, test } from './test';

const menu = (page: Page) => page.getByRole('menuitem');
/**
 * The names cannot be built from the type, since ASSEMBLY has a page that begins with Assy.
 */
const routes = { IMM: 'ImmTaskDetailPage', CNC: 'CncTaskDetailPage', ASSEMBLY: 'AssyTaskDetailPage' };

/**
 * Opens the 更多 menu and taps one entry. The match is exact because 审核 is also part of 反审核, and a
 * loose match for one could find the other.
 */
const choose = async (page: Page, name: string) => {
  await button(page, '更多').tap();
  await menu(page).getByText(name, { exact: true }).tap();
};

// With satisfies the entries are checked against PlantType and still keep their literal types, so
// that routes[type] compiles.
for (const type of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('a task is checked, begun, suspended and ended on its page', async ({ page, factory }) => {
      // The store must hold a task in state '0'; without one, task is undefined and the next line
      // throws.
      const task = factory.store.plants[type].tasks.find(({ state }) => state === '0')!;
      await page.goto(`/#/${routes[type]}?taskNo=${task.no}`);
      await expect(page.getByRole('heading', { name: task.product.name })).toBeVisible();
      // An array makes toHaveText check the number and order of the tabs as well as their words.
      await expect(page.getByRole('tab')).toHaveText(['基本信息', '时间轴']);
      // The time line is opened before the check on purpose: 物料信息 then slips in ahead of it and
      // moves it from second to third place, which would show if the selection were kept by
      // position.
      await page.getByRole('tab', { name: '时间轴' }).tap();
      await button(page, '更多').tap();
      await expect(menu(page)).toHaveText(['编辑', '审核', '删除', '结束']);
      await menu(page).getByText('审核').tap();
      await agree(page);
      await expect(page.getByRole('tab')).toHaveText(['基本信息', '物料信息', '时间轴']);
      // A single read is enough, as the wait for the third tab has already shown that the check
      // went through.
      expect(task.state).toBe('1');

      await expect(page.getByRole('tab', { selected: true })).toHaveText('时间轴'); // though another tab has joined it
      await expect(front(page).getByRole('listitem').filter({ visible: true }).first()).toContainText('审核');
      await choose(page, '编辑');
      await expect(page.getByText('请先反审核后再编辑')).toBeVisible();

      // This changes the store behind the open page, so the reload is needed before the menu is
      // asked for 挂起.
      beginAtOnce([task], factory.store.people[0]!);
      await page.reload();
      await choose(page, '挂起');
      await page.getByRole('dialog').getByRole('textbox').fill('等模具');
      await agree(page);
      await expect(page.getByText('已挂起')).toBeVisible();
      expect(task).toMatchObject({ suspended: true, hangUpReason: '等模具' });
      await choose(page, '结束');
      await agree(page);
      // Nothing on the screen is waited for after the task is ended, so the store is polled
      // instead.
      await expect.poll(() => task.state).toBe('3');
    });
  });
}

test('the last task of a plan is deleted with its plan, and not while it is checked', async ({ page, factory }) => {
  const { tasks, plans } = factory.store.plants.IMM;
  // The task has to be the only one of its plan, or the plan would outlive it and the last
  // expectation would fail.
  const task = tasks.find(({ state }) => state === '1')!;
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${task.no}`);
  await choose(page, '删除');
  await expect(page.getByText('请先反审核后再删除')).toBeVisible();
  await choose(page, '反审核');
  await agree(page);
  await expect(page.getByText('待审核')).toBeVisible();
  await choose(page, '删除');
  await expect(page.getByRole('dialog')).toContainText('计划单');
  await agree(page);
  await expect.poll(() => tasks.includes(task)).toBe(false);
  // Read once, without polling: the plan must be gone by the time its task is.
  expect(plans).not.toContain(task.plan);
});

test('a plan outlives a task that was its only one when the page was opened', async ({ page, factory }) => {
  const plant = factory.store.plants.IMM;
  const { tasks, plans } = plant;
  // Tasks are counted by the identity of their plan object, and a count of 1 is the task itself.
  const task = tasks.find(({ state, plan }) => state === '0' && tasks.filter((one) => one.plan === plan).length === 1)!;
  const { plan, machine } = task;
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${task.no}`);
  await choose(page, '删除');
  await expect(page.getByRole('dialog')).toContainText('计划单');
  // Added while the dialog is open, after the page has asked about the plan and before the user
  // agrees. The plan now has two tasks, so deleting one must leave it, whatever the dialog said.
  const next = addTask(plant, { plan, machine, by: factory.store.people[1]! });
  await agree(page);
  await expect.poll(() => tasks.includes(task)).toBe(false);
  expect(plans).toContain(plan);
  expect(tasks).toContain(next);
});

test('nothing is asked about a plan that went with its last task', async ({ page, factory }) => {
  const { tasks } = factory.store.plants.IMM;
  const task = tasks.find(({ state, plan }) => state === '0' && tasks.filter((one) => one.plan === plan).length === 1)!;
  await page.goto('/#/PlanListPage');
  await button(page, '待排产').first().tap();
  await menu(page).getByText('全部状态').tap();
  await page.getByRole('search').getByRole('textbox').fill(task.plan.no);
  // A locator is evaluated anew at each use, so the same one finds one card, then two after 排产,
  // and none at the end.
  const cards = front(page).getByRole('article').filter({ hasText: task.plan.no, visible: true });
  await expect(cards).toHaveCount(1);
  await button(page, '排产').tap();
  await expect(cards).toHaveCount(2);
  await cards.last().getByRole('button').tap();
  await choose(page, '删除');
  await agree(page);
  await expect(front(page).getByRole('heading', { level: 1 }).filter({ visible: true })).toHaveText(['计划单']);
  await expect(cards).toHaveCount(0);
  // An absent text passes at once, so this comes last, after the heading and the empty list have
  // been waited for.
  await expect(page.getByText('计划单不存在')).toHaveCount(0);
});

test.describe('where machines run programs', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('the program of a task is shown', async ({ page, factory }) => {
    const task = factory.store.plants.CNC.tasks.find(({ state }) => state === '2')!;
    await page.goto(`/#/CncTaskDetailPage?taskNo=${task.no}`);
    await button(page, '加工程序').tap();
    await expect(page.getByText(`${task.processTask!.workCentre.name}.NC`)).toBeVisible();
    // Attached asks only for presence in the document; the end of a program may lie outside the
    // visible part.
    await expect(page.getByText('M30')).toBeAttached();
  });
});

test('a task is edited though the server knows nothing of its plan', async ({ page, factory }) => {
  const task = factory.store.plants.IMM.tasks.find(({ state }) => state === '0')!;
  // The refusal stands for the whole test, and the form must open in spite of it.
  factory.answer('GET/isOnlyOneTaskOfPlan', { code: '0', msg: '计划单不存在' });
  await page.goto(`/#/ImmTaskDetailPage?taskNo=${task.no}`);
  await choose(page, '编辑');
  await expect(title(page, '编辑任务')).toBeVisible();
});

test('a task that could not be read is read again', async ({ page, factory }) => {
  const task = factory.store.plants.IMM.tasks[0]!;
  // Only one request fails, so the reload button gets the regular answer.
  factory.answer('GET/getTaskDetailInfo', { status: 500 }, { times: 1 });
  await page.goto(`/#/${routes.IMM}?taskNo=${task.no}`);
  await button(page, '重新加载').tap();
  await expect(page.getByRole('heading', { name: task.product.name })).toBeVisible();
});
