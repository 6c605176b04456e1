import type { PlantType } from '../factory/store/Plant';
import { expect, test } from './test';

test('a moulding machine has the parameters of its task, and the documents of all that takes part', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const { no, product } = machine.task!;
  await page.goto(`/#/HomeCloudPanPage?taskNo=${no}&macId=${machine.id}&productId=${product.id}`);
  await expect(page.getByRole('heading', { name: '系统推荐' })).toBeVisible();
  await expect(page.getByRole('heading', { name: '工艺备份' })).toBeVisible();
  await page.getByRole('tab', { name: '文件管理' }).tap();
  await expect(page.getByText('作业指导书').first()).toBeVisible();
  expect(factory.received('v2/GET/getModuleProcessDataList')[0]!.query).toMatchObject({
    moduleCode: 'Task',
    macId: machine.id,
    partId: product.id,
  });
});

for (const type of ['CNC', 'ASSEMBLY'] satisfies PlantType[]) {
  test.describe(type, () => {
    test.use({ login: { systemType: type } });

    test('the documents of a task stand below its head, and open', async ({ page, factory }) => {
      const task = factory.store.plants[type].tasks.find(({ state }) => state === '2')!;
      await page.goto(`/#/CraftDataPage?moduleCode=Task&taskNo=${task.no}`);
      await expect(page.getByRole('heading', { name: task.product.name })).toBeVisible();
      await page.getByRole('button', { name: '作业指导书.pdf' }).tap();
      await expect(page.getByRole('heading', { name: '作业指导书.pdf' })).toBeVisible();
    });
  });
}
