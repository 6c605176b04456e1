/*
 * Follows one order through its whole life in each type of plant. begin holds the part that
 * differs, from planning a product to giving it to a machine, and the shared test then checks,
 * starts, edits, suspends, transfers and ends the task. The plan number MY-8, typed in
 * describePlan, is the thread by which its card is found on every list. After the main steps the
 * store is compared with the screen, and a few branches on the type cover dialogs and labels that
 * are not the same everywhere.
 */
import type { Page } from '@playwright/test';
import { mouldsFor } from '../factory/areas/moulds';
import type { Factory } from '../factory/Factory';
import { machinesFor } from '../factory/store/catalogue';
import { hour } from '../factory/store/Clock';
import { type Machine, State } from '../factory/store/Machine';
import type { PlantType } from '../factory/store/Plant';
import { button, field, front } from './locators';
import { agree, fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Meant for and(), where it narrows another locator to what is visible and so leaves out hidden
 * pages.
 */
const seen = (page: Page) => page.locator(':visible');
const dialog = (page: Page) => page.getByRole('dialog').last();
/**
 * The array with one title also demands that exactly one such heading is visible.
 */
const arrive = (page: Page, title: string) =>
  expect(front(page).getByRole('heading', { level: 1 }).and(seen(page))).toHaveText([title]);
/**
 * Opens the list behind a form row and picks the first visible entry that contains the text.
 */
const choose = async (page: Page, name: string, entry: string) => {
  const row = front(page).getByRole('button', { name }).and(seen(page));
  await row.tap();
  await expect(row).toBeHidden(); // a list below the form may hold the same names
  await front(page).getByRole('listitem').filter({ hasText: entry, visible: true }).first().tap();
};

/** Whoever types a specification before he chooses the product does not lose it. */
async function describePlan(page: Page, product: string) {
  await field(page, '计划单号').fill('MY-8');
  await field(page, '型号规格').fill('V2');
  await choose(page, '产品名称', product);
  // More than one field may match 数量, so the first is taken.
  await field(page, '数量').first().fill('22000');
  await expect(field(page, '型号规格')).toHaveValue('V2');
}

/** A product is planned, and a machine is given it. */
const begin: Record<PlantType, (page: Page, factory: Factory, machine: Machine) => Promise<void>> = {
  // Uses products[1], the same product whose moulds decide below which machines can be chosen.
  async IMM(page, { store }, machine) {
    await page.goto('/#/PlanListPage');
    await button(page, '新增计划').tap();
    await describePlan(page, store.plants.IMM.products[1]!.name);
    await page.getByRole('button', { name: '客户等级' }).tap();
    await dialog(page).getByText('B').tap();
    await button(page, '提交并排产').tap();
    await arrive(page, '排产');
    await choose(page, '任务设备', machine.name);
    await button(page, '提交').tap();
    await arrive(page, '计划单');
  },
  async CNC(page, { store }, machine) {
    const { products, routes } = store.plants.CNC;
    const { workCentres } = routes.find(({ product }) => product === products[0])!;
    // Sets both lengths to 1, which cuts the arrays in the store itself: a route of three work
    // centres keeps its first, and that one its first procedure. It has to happen before the page
    // reads the route.
    workCentres.length = workCentres[0]!.procedures.length = 1;
    await page.goto('/#/CncListTaskPage');
    await button(page, '新增任务').tap();
    await describePlan(page, products[0]!.name);
    await choose(page, '任务设备', machine.name);
    await button(page, '提交').tap();
    await arrive(page, '任务单');
  },
  async ASSEMBLY(page, { store }, machine) {
    const { products, routes } = store.plants.ASSEMBLY;
    routes.find(({ product }) => product === products[0])!.workCentres.length = 1; // else the task stays on its line
    await page.goto('/#/PlanListPage');
    await button(page, '新增计划').tap();
    await describePlan(page, products[0]!.name);
    await button(page, '提交并排产').tap();
    // Assembly has a stop in between: the submitted plan appears under 计划排产 and is given its line
    // from there.
    await arrive(page, '计划排产');
    await button(page, '排产').tap();
    await choose(page, '任务产线', machine.name);
    await button(page, '提交').tap();
    await arrive(page, '计划排产');
  },
};
const lists = { IMM: 'ImmListTaskPage', CNC: 'CncListTaskPage', ASSEMBLY: 'AssemblyListTaskPage' };

for (const type of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('what was planned is checked, begun, changed, suspended, handed on and ended', async ({ page, factory }) => {
      // Triples the time limit, as one test goes through all the stages.
      test.slow();
      const plant = factory.store.plants[type];
      const { tasks } = plant;
      // If there is a mould, only machines that can take it will do; otherwise any machine of the
      // plant is considered.
      const [mould] = mouldsFor(factory.store, plant.products[1]!);
      const machines = mould ? [...machinesFor(plant, mould.id)] : plant.machines;
      // Both machines must have a task at present. The first gets the new order and the second
      // takes it over later.
      const [first, second] = machines.filter(({ task }) => task);
      second!.state = State.working; // one under repair would be asked about
      const card = front(page).getByRole('listitem').filter({ hasText: 'MY-8', visible: true });
      const tick = () => card.getByRole('checkbox').check();
      const openTasks = async ({ id }: Machine) => {
        // A change of the part after # alone does not load the document again, so the blank page
        // in between forces a fresh start.
        await page.goto('about:blank');
        await page.goto(`/#/HomeDetailPage?macId=${id}`);
        await page.getByRole('tab', { name: '任务', exact: true }).tap();
      };
      await begin[type](page, factory, first!);
      // A new task is added at the end of the array, so the last one is the task just planned.
      const task = tasks.at(-1)!;
      expect(task).toMatchObject({ machine: first, quantity: 22000 });

      await page.goto('about:blank');
      await page.goto(`/#/${lists[type]}`);
      await page.getByRole('search').getByRole('textbox').fill('MY-8');
      await expect(card).toContainText('待审核');
      await card.getByText('22000').tap();
      await fromMenu(page, '审核');
      await agree(page);
      await expect(front(page).getByText('已审核').and(seen(page))).toBeVisible();

      await openTasks(first!);
      await tick();
      await button(page, '切单').tap();
      await agree(page);
      await expect.poll(() => task.state).toBe('2');
      // Gives the running task an hour of factory time in which pieces can be finished, which
      // matters for the quantity handed on.
      factory.clock.pass(hour);
      await page.getByRole('tab', { name: '生产中' }).tap();
      await tick();
      await fromMenu(page, '编辑');
      await field(page, '数量').fill('21000');
      await button(page, '保存').tap();
      // Only here does saving ask whether the plan should change as well.
      if (type === 'IMM') await dialog(page).getByRole('button', { name: '否' }).tap(); // the plan stays as it is
      await expect(card).toContainText('21000');
      await tick();
      if (type === 'IMM') await button(page, '挂起').tap();
      else await fromMenu(page, '挂起');
      await dialog(page).getByRole('textbox').fill('机台故障');
      await agree(page);

      await page.getByRole('tab', { name: '待生产' }).tap();
      await expect(card).toContainText('机台故障');
      await tick();
      await fromMenu(page, '转单');
      await agree(page);
      await choose(page, type === 'ASSEMBLY' ? '转单产线' : '转单设备', second!.name);
      await button(page, '保存').tap();
      await expect(page.getByRole('heading', { name: '转单' })).toHaveCount(0);
      // The task must have left the first machine's list before the new one is looked for.
      await expect(card).toHaveCount(0);
      const next = tasks.at(-1)!;
      // Handing on creates a second task on the same plan for what is left: with 400 pieces
      // finished it would be 21000 - 400 = 20600.
      expect(next).toMatchObject({ machine: second, quantity: 21000 - task.finished, plan: task.plan });

      await openTasks(second!);
      await expect(card).toContainText(String(next.quantity));
      await tick();
      // The new task is ended straight from the list that opens, without having been begun on this
      // machine.
      await fromMenu(page, '结束');
      await agree(page);
      await expect(card).toHaveCount(0);
      await page.getByRole('tab', { name: '已生产' }).tap();
      await expect(card).toContainText(String(next.quantity));
    });
  });
}
