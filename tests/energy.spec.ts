/*
 * Works through the energy pages in a browser against a simulated factory, and compares what the
 * page shows with the forms that the factory received. Expected ids come from the factory's store,
 * and the forms from its log of requests, so a test can follow one value from tap to post to list.
 * Answers set with factory.answer stand in front of the factory's own, for one request or for
 * good. The helpers find things by their visible Chinese text, so a changed label breaks them.
 */
import type { Page } from '@playwright/test';
import { forbidden } from '../factory/areas/permissions';
import type { Factory } from '../factory/Factory';
import { energyNodes } from '../factory/store/energy';
import { holdAnswers } from './gate';
import { button, dialog, field, row, rows, title } from './locators';
import { addScanner, lay } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

/**
 * Refused requests count too: a form that was turned down once and sent again is at index 1.
 */
const sent = (factory: Factory, operation: string) => factory.received(`POST/${operation}`).map(({ form }) => form);
/**
 * Searches the store at the moment of the call, by exact name. Call it before a test renames the
 * node, as the old name finds nothing afterwards.
 */
const nodeOf = (factory: Factory, name: string) => energyNodes(factory.store).find(({ form }) => form.organizationName === name)!;
/**
 * The label's parent also holds the number, which is what the tests look for.
 */
const meters = (page: Page) => page.getByText('电表总数').locator('..');

/** A group has an arrow that unfolds it, beside what opens its page. */
const unfold = (page: Page, name: RegExp) => button(page, name).and(page.locator('[aria-expanded]')).tap();
/**
 * Arrow and opener can share a name, and Playwright refuses to tap when two elements match. The
 * arrow has aria-expanded, so leaving that out gives the opener.
 */
const open = (page: Page, name: RegExp) => button(page, name).and(page.locator(':not([aria-expanded])')).tap();
/**
 * Finds the menu by a button reading 智能电表, so call it while the page still has one.
 */
async function showKind(page: Page, kind: string) {
  await button(page, '智能电表').tap();
  await page.getByRole('menu').getByText(kind).tap();
}
async function add(page: Page, kind: string) {
  await button(page, '新增设备').tap();
  await dialog(page).getByText(kind).tap();
}

test('a new meter stands below an area, and takes a machine from its old meter', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[0]!;
  await addScanner(page);
  await page.goto('/#/EnergyManagerPage');
  await expect(meters(page)).toContainText('9');
  await add(page, '智能电表');
  await expect(field(page, '设备名称')).toHaveValue(/智能电表/);
  // Sent too early on purpose: the page must ask for the card and keep the form open for the steps
  // below.
  await button(page, '确定').tap();
  await expect(page.getByText('请输入采集卡ID')).toBeVisible();
  // Two codes for two scans. The first is refused, and from the second just the part after SN:
  // reaches the field, ZA77.
  await lay(page, 'SOFTWARE V1_M SN:9', 'SOFTWARE V2_S SN:ZA77');
  await button(page, '扫码').tap();
  await expect(page.getByText('二维码无法识别')).toBeVisible();
  await button(page, '扫码').tap();
  await expect(field(page, '采集卡ID')).toHaveValue('ZA77');
  await field(page, '电表地址').fill('12');

  // Chooses a data address first, so that there is something to drop. Once ruv4g is picked, the
  // choice must leave the page, and typeId must be missing from the form.
  await row(page, '数据地址').tap();
  await button(page, '三相电能').tap();
  await expect(page.getByText('有功电能')).toBeVisible();
  await row(page, '4G设备').tap();
  await dialog(page).getByText('ruv4g').tap();
  await expect(page.getByText('有功电能')).toBeHidden(); // such a meter says itself what it reports
  await row(page, '上级目录').tap();
  await field(page, '搜索').fill('一车间');
  await expect(button(page, '澄湖工厂')).toBeVisible(); // it stands above
  await expect(button(page, '二车间')).toHaveCount(0);
  await button(page, '一车间').tap();
  await row(page, '设备绑定').tap();
  await button(page, new RegExp(machine.id)).tap();
  // 确认 closes the choice of machine, and 确定 then sends the whole form.
  await button(page, '确认').tap();
  await button(page, '确定').tap();
  await expect(page.getByText('提交成功')).toBeVisible();

  // The first form received is already the full one, so the early tap without a card ID sent
  // nothing.
  const [form] = sent(factory, 'insertEnergyOrganization');
  expect(form).toMatchObject({
    auxiliaryType: 'EM',
    stationCode: 'ZA77',
    ipAddress: '12',
    accessType: '1',
    parentId: nodeOf(factory, '一车间').id,
    relativeEquipmentId: machine.id,
    mutualInductanceRatio: '1',
  });
  expect(form).not.toHaveProperty('typeId');
  // Nine meters before, and one added.
  await expect(meters(page)).toContainText('10');
  await unfold(page, /^一车间/);
  // Nobody typed a name in this test, so the one the page suggested is read back from the form.
  await expect(button(page, new RegExp(form!.organizationName!))).toBeVisible();
  // A machine belongs to one meter at a time, so binding it to the new one empties the field of
  // the old one.
  expect(nodeOf(factory, 'A01电表').form.relativeEquipmentId).toBe('');
});

test('compressed air that a PLC reports has an address, and keeps the name that was typed', async ({ page, factory }) => {
  await page.goto('/#/EnergyManagerPage');
  await add(page, '供气系统');
  await expect(field(page, '设备名称')).toHaveValue(/^供气系统/);
  // This address is picked before the switch to PLC, which must forget it: the first 确定 below asks
  // for an address again.
  await row(page, '数据地址').tap();
  await rows(page).first().tap();
  await expect(row(page, '数据地址')).not.toContainText('请选择');
  // Has to be in place before the tap on PLC asks for a name. The suggestion then arrives after
  // 三期供气 was typed, the order in which it could overwrite it.
  const answer = await holdAnswers(page, 'GET/getEquipmentNameByAuxiliaryType');
  await page.getByRole('radio', { name: 'PLC' }).tap();
  await field(page, '设备名称').fill('三期供气');
  answer();
  await expect(field(page, 'IP地址')).toHaveValue('192.168.1.10:502');
  await field(page, '采集卡ID').fill('ZA5');
  await button(page, '确定').tap();
  await expect(page.getByText('请选择数据地址')).toBeVisible();
  await row(page, '数据地址').tap();
  await button(page, 'PLC供气数据').tap();
  factory.answer('POST/insertEnergyOrganization', { code: '0', msg: '采集卡已被占用' }, { times: 1 });
  await button(page, '确定').tap();
  await expect(page.getByText('采集卡已被占用')).toBeVisible();
  // Nothing is filled in again, so the form must have survived the refusal.
  await button(page, '确定').tap();
  await expect(page.getByText('提交成功')).toBeVisible();
  // Index 0 is the refused attempt. No parent was chosen here, which goes out as parentId '0'.
  expect(sent(factory, 'insertEnergyOrganization')[1]).toMatchObject({
    organizationName: '三期供气',
    auxiliaryType: 'AC',
    collectWay: '2',
    ipAddress: '192.168.1.10:502',
    typeId: 'D4',
    energyType: '压缩空气',
    parentId: '0',
  });
  await showKind(page, '供气系统');
  await expect(button(page, /^三期供气 压力/)).toBeVisible();
});

test('units stand below their system, are changed there, and go with it', async ({ page, factory }) => {
  // Looked up now because the test renames it, while its id stays the same for the check of the
  // edit.
  const chiller = nodeOf(factory, '冷水机组');
  await page.goto('/#/EnergyManagerPage');
  await showKind(page, '水电系统');
  await unfold(page, /^一号水电系统/);
  await unfold(page, /^电表\(2\)/);
  await expect(button(page, /^循环泵电表 读数:[\d.]+kW·h$/)).toBeVisible();
  await open(page, /^冷水机组 水温/);
  await expect(page.getByText(/当前压力:0\.\d+/)).toBeVisible();
  await fromMenu(page, '编辑');
  await expect(field(page, '采集卡ID')).toHaveCount(0); // that is the system's
  await field(page, '设备名称').fill('一期冷水机');
  // An emptied field must go out as an empty string. If it were left out, the form would not match
  // below.
  await field(page, '供应商').fill('');
  await button(page, '确定').tap();
  await expect(button(page, /^一期冷水机 水温/)).toBeVisible(); // the system is still open
  // An array has to match in length as well, so this also proves that one edit was sent and no
  // more.
  expect(sent(factory, 'editEnergyOrganization')).toMatchObject([
    {
      organId: chiller.id,
      organizationName: '一期冷水机',
      supplier: '',
      auxiliaryType: 'WEM',
      hydroCode: '1',
      energyType: 'coldWater',
    },
  ]);

  await open(page, /^一号水电系统/);
  await fromMenu(page, '删除');
  await button(page, '确认').tap();
  await expect(page.getByText('删除成功')).toBeVisible();
  await expect(button(page, /^一号水电系统/)).toHaveCount(0);
  expect(energyNodes(factory.store)).not.toContain(chiller);
});

test('an area gets another name and another summary meter, from whoever may change it', async ({ page, factory }) => {
  // Takes away the right to add, but not the right to edit, which the rest of the test needs.
  forbidden(factory.store).add('nimbra_equ_rinfo/v1/POST/insertEnergyOrganization');
  await page.goto('/#/EnergyManagerPage');
  // With force, Playwright does not wait for the button to be enabled. The tap must still bring up
  // the reason.
  await button(page, '新增设备').tap({ force: true });
  await expect(page.getByText('没有功能权限')).toBeVisible();
  await open(page, /^一车间\(A01电表\)/);
  await button(page, '编辑').tap();
  await field(page, '区域名称').fill('');
  await button(page, '保存').tap();
  await expect(page.getByText('请填写完整后再提交')).toBeVisible();
  await field(page, '区域名称').fill('注塑车间');
  await row(page, '区域总表').tap();
  // Small letters must find A02电表 as well.
  await field(page, '搜索').fill('a02');
  await button(page, 'A02电表').tap();
  await button(page, '保存').tap();
  // Arrow and opener may both bear the new name, so the first will do.
  await expect(button(page, /^注塑车间\(A02电表\)/).first()).toBeVisible();
});

test('shows what a machine uses its energy for, also when not all of it is known', async ({ page, factory }) => {
  const { id } = factory.store.plants.IMM.machines[0]!;
  // Holds for one request, so 重新加载 gets the factory's own figures.
  factory.answer('GET/getStatMachineEnergy', { code: '0', msg: '采集服务未启动' }, { times: 1 });
  await page.goto(`/#/EnergyConsumptionMacPage?machineId=${id}`);
  await expect(title(page, '设备能耗')).toBeVisible();
  await expect(page.getByRole('main')).toContainText('采集服务未启动');
  await button(page, '重新加载').tap();
  await expect(page.getByRole('img', { name: '近 7 日能耗(kW·h)' })).toBeVisible();
  // Holds for every later request. Ratios come as a number or as text, and 约 12 is no number at
  // all: each must show as it came, and the two ratios left out count as 0%. Without daily figures
  // there is no chart.
  factory.answer('GET/getStatMachineEnergy', { data: { heatEnergyRatio: 30, driveEnergyRatio: '70.0', driveEnergy: '约 12' } });
  await page.reload();
  await expect(button(page, '电热 30%')).toBeVisible();
  await expect(page.getByText('70.0%')).toBeVisible();
  await expect(page.getByText('约 12')).toBeVisible();
  await expect(page.getByText(/自动0%$/)).toHaveCount(2);
  await expect(page.getByRole('img', { name: '近 7 日能耗(kW·h)' })).toHaveCount(0);
});
