/*
 * Sends commands to the auxiliary machines beside a machine and checks that the page shows the
 * state the factory reports, not the one that was asked for. Most tests open the settings of one
 * machine, tap a command, confirm it and compare the card with the commands received. Answers are
 * held, lost or refused to part three cases: a command that failed, one that worked, and one of
 * which nobody knows. The last test moves the page's clock by hand to set off the regular reading
 * of the list.
 */
import type { Page } from '@playwright/test';
import { auxiliaries } from '../factory/areas/auxiliaries';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { holdAnswers, loseAnswer } from './gate';
import { button, dialog, front, tab, title } from './locators';
import { expect, test } from './test';

const sent = (factory: Factory) =>
  factory.received('POST/remoteControl').map(({ form }) => [form.equipmentId, form.paramsKey, form.paramsValue]);

/** Opens the settings of one that works beside a machine. */
async function openSettings(page: Page, factory: Factory, code: string, kind: string) {
  // Inside the callback, kind is the machine's own kind and hides the parameter of that name,
  // which is the label of the tab.
  const one = auxiliaries(factory.store).find(({ kind, condition }) => kind.code === code && condition === '1')!;
  await page.goto(`/#/AuxiliaryMacPage?macId=${one.machine.id}`);
  await tab(page, kind).tap();
  await card(page, one.id).getByRole('button', { name: '设置' }).tap();
  await expect(title(page, '辅机设置')).toBeVisible();
  return one;
}
/**
 * Finds a card by the last piece of the id: one that ends in -3 is looked up as -3号. The hyphen
 * keeps 13号 from matching.
 */
const card = (page: Page, id: string) =>
  front(page)
    .getByRole('article')
    .filter({ visible: true, hasText: `-${id.split('-').at(-1)}号` });

test('a machine shows what it does once it was told, not what it was told', async ({ page, factory }) => {
  const heater = await openSettings(page, factory, '4', '模温机');
  await button(page, '关机').tap();
  await expect(dialog(page)).toContainText(/^确定要将".*"关机吗/);
  await button(page, '取消').tap();
  expect(sent(factory)).toEqual([]);

  // Holds back the answers while the commands themselves go out, so a second one can be given
  // before the first is answered.
  const answer = await holdAnswers(page, 'POST/remoteControl');
  await button(page, '开机').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('命令已下发')).toBeVisible();
  await button(page, '关机').tap(); // nobody waits for the first command
  await button(page, '确认').tap();
  // 关机 is confirmed but not answered, so the card still shows the machine at work.
  await expect(page.getByRole('article').last()).toContainText('工作');
  answer();
  await expect(page.getByText('设置成功')).toBeVisible();
  await expect(page.getByRole('article').last()).toContainText('关机');

  await button(page, '设置温度').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('请输入设置温度')).toBeVisible();
  // One decimal is kept: 66.55 becomes 66.5 in the command and on the card.
  await dialog(page).getByRole('textbox').fill('66.55');
  await button(page, '确认').tap();
  await expect(page.getByRole('article').last()).toContainText('66.5°C');
  // The cancelled 关机 is not among them, and the other commands stand in the order of tapping.
  expect(sent(factory)).toEqual([
    [heater.id, 'WorkSta', '1'],
    [heater.id, 'WorkSta', '0'],
    [heater.id, 'SetTemp', '66.5'],
  ]);
  await page.goBack();
  await expect(card(page, heater.id)).toHaveText([/66\.5°C/]);
});

test('a command that may have arrived is not sent twice, and one that was refused says why', async ({ page, factory }) => {
  const dryer = await openSettings(page, factory, '6', '干燥机');
  // The command reaches the factory and only its answer is lost. This button switches to and fro,
  // so sending it again would undo it.
  await loseAnswer(page, 'POST/remoteControl');
  await button(page, '开机/关机').tap();
  await button(page, '确认').tap();
  await expect(page.getByRole('article').last()).toContainText('关机'); // it has arrived
  expect(dryer.isOn).toBe(false);
  factory.answer('POST/remoteControl', { code: '0', msg: '辅机离线，命令未执行' }, { times: 1 });
  await button(page, '开机/关机').tap();
  await button(page, '确认').tap();
  await expect(page.getByText('辅机离线，命令未执行')).toBeVisible();

  // Here the command succeeds and the reading after it fails. Both messages have to show, or the
  // user would take the command for refused.
  factory.answer('GET/getAuxiliaryMachineList', { code: '0', msg: '采集服务未启动' }, { times: 1 });
  await button(page, '开机/关机').tap();
  await button(page, '确认').tap();
  await expect(page.getByRole('status')).toHaveText('设置成功 采集服务未启动'); // done, though the page can't show it yet
  // The lost, the refused and the successful command, each received once.
  expect(sent(factory)).toHaveLength(3);

  await loseAnswer(page, 'POST/remoteControl');
  // Without a limit, so after the lost answer the page can't read the state either. It does not
  // know whether the command worked, and the next attempt must bring a warning.
  factory.answer('GET/getAuxiliaryMachineList', { code: '0', msg: '采集服务未启动' });
  await button(page, '开机/关机').tap();
  await button(page, '确认').tap();
  await expect(page.getByRole('status')).toContainText('采集服务未启动');
  await button(page, '开机/关机').tap();
  await button(page, '确认').tap();
  await expect(dialog(page)).toContainText('上次的内容可能已提交'); // it would be switched back
});

test('who may not set auxiliary machines still sees them, as they are now', async ({ page, factory }) => {
  forbidden(factory.store).add('v1/POST/remoteControl');
  const heater = auxiliaries(factory.store).find(({ kind, condition }) => kind.code === '4' && condition === '1')!;
  // Before the page is opened, so that its timers run on this clock and move only with runFor.
  await page.clock.install();
  await page.goto(`/#/AuxiliaryMacPage?macId=${heater.machine.id}`);
  await expect(page.getByRole('article').first()).toBeVisible();
  factory.answer('GET/getAuxiliaryMachineList', { data: [] }, { times: 1 });
  // The list is read again within these 15 seconds and comes back empty. The next round brings the
  // machines back, which the tab below needs.
  await page.clock.runFor(15_000);
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.clock.runFor(15_000);
  await tab(page, '模温机').tap();
  // Without force Playwright would wait for the button to become enabled, and the tap that brings
  // the message would never happen.
  await button(page, '设置').tap({ force: true });
  await expect(page.getByText('没有功能权限')).toBeVisible();
  // Changed in the store behind the page's back. The next reading is refused, so only the one
  // after it can show 91°C.
  heater.set = 91;
  factory.answer('GET/getAuxiliaryMachineList', { code: '0', msg: '采集服务未启动' }, { times: 1 });
  await page.clock.runFor(15_000);
  await expect(page.getByText('采集服务未启动')).toBeVisible(); // what shows is old
  await page.clock.runFor(15_000);
  await expect(card(page, heater.id)).toContainText('91°C');
});
