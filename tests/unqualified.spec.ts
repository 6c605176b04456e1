import { measures } from '../factory/areas/unqualified';
import { expect, test } from './test';

test('what one writes is saved by itself, at the latest when one leaves', async ({ page, factory }) => {
  await page.goto('/#/SettingPage');
  await page.evaluate(() => (location.hash = '/AnalyzeSolutionPage?unqualifiedId=1'));
  await page.reload();
  const field = (name: string) => page.getByRole('textbox', { name });
  await expect(field('原因分析')).toHaveValue('模具磨损');
  await field('原因分析').fill('顶针磨损');
  await expect(page.getByText('请输入预防措施')).toBeVisible();
  expect(factory.received('POST/saveMeasure')).toHaveLength(0);
  await field('预防措施').fill('每周检查');
  await expect.poll(() => measures(factory.store).measures).toBe('每周检查');

  factory.answer('POST/saveMeasure', { code: '0', msg: '保存失败' }, { times: 1 });
  await field('预防措施').fill('每天检查');
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: '继续保存' }).tap();
  await expect.poll(() => measures(factory.store).measures).toBe('每天检查');
});
