import type { PlantType } from '../factory/store/Plant';
import { reports } from '../factory/store/reports';
import { expect, test } from './test';

for (const systemType of ['IMM', 'CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(systemType, () => {
    test.use({ login: { systemType } });

    test('a machine is reported on with a number and a tap', async ({ page, factory }) => {
      const machine = factory.store.plants[systemType].machines.find(({ task }) => task?.together.length === 1)!;
      const before = reports(factory.store).length;
      await page.goto(`/#/HomeDetailPage?macId=${machine.id}`);
      await page.getByRole('tab', { name: '报工' }).tap();
      await expect(page.getByText(machine.task!.product.name).last()).toBeVisible();
      await page.getByRole('button', { name: '提交' }).tap();
      await expect(page.getByText('合格数、次品数至少填写一项')).toBeVisible();
      await page.getByRole('textbox', { name: '合格数' }).fill('7');
      await page.getByRole('button', { name: '提交' }).tap();
      await expect.poll(() => reports(factory.store).length).toBe(before + 1);
      expect(reports(factory.store).at(-1)).toMatchObject({ task: machine.task, qualified: 7, check: '0' });
      await expect(page.getByRole('textbox', { name: '合格数' })).toHaveValue('');
    });
  });
}

test('a report is checked, taken back and corrected', async ({ page, factory }) => {
  const report = reports(factory.store).find(({ check }) => check === '0')!;
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap();
  const open = async () => {
    await page.goto('about:blank');
    await page.goto(`/#/ReportWorkDetailPageImm?recordId=${report.id}&mode=0`);
  };
  await open();
  await tap('审核');
  await tap('通过');
  await expect.poll(() => report.check).toBe('1');
  await open();
  await tap('反审核');
  await tap('确认');
  await expect.poll(() => report.check).toBe('0');
  await open();
  await tap('编辑');
  await page.getByRole('textbox', { name: '合格数' }).fill('88');
  await tap('保存');
  await expect.poll(() => report.qualified).toBe(88);
  await expect(page.getByRole('button', { name: '编辑' })).toBeVisible();
});
