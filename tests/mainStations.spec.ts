/*
 * Checks the administration of stations, from the scan of a label to the stored record. The tests
 * work through the list and the form, then compare either the form that was sent or the station
 * object in the store, which the requests change in place. Refusals and lost answers are set up
 * just before the step they are meant for, so their order among the taps matters.
 */
import { forbidden } from '../factory/areas/permissions';
import { mainStations } from '../factory/store/mainStations';
import { loseAnswer } from './gate';
import { button, field, row, rows, title } from './locators';
import { addScanner, lay } from './scanner';
import { fromMenu } from './steps';
import { expect, test } from './test';

test('a new station is known by its label', async ({ page, factory }) => {
  await addScanner(page);
  await page.goto('/#/MainStationManage');
  await button(page, '新增D-Avu').tap();
  await field(page, 'D-Avu名称').fill('四号主站');
  // Letters are dropped, so 43a4 is sent as 434; the comma in the next field is sent as a dot.
  await field(page, '频率').fill('43a4');
  await field(page, 'IP地址').fill('10.0.0,7');
  await button(page, '提交').tap();
  await expect(page.getByText('请输入D-Avu编号')).toBeVisible();
  // The results of three scans in turn: a label of the wrong kind, a scan that never ends, and the
  // right label. That one has two serial numbers, 1 and DA-004, and the second is the code of the
  // station.
  await lay(page, 'SOFTWARE V2_S SN:ZA77', { never: true }, 'SOFTWARE V2_M SN:1 SN: DA-004');
  await row(page, 'D-Avu编号').tap();
  await expect(page.getByText('非主站二维码')).toBeVisible();
  await row(page, 'D-Avu编号').tap();
  // Repeated as a whole, because a step back may come too early to end the hanging scan; each
  // round then starts another one.
  await expect(async () => {
    await page.goBack(); // ends a scan that the phone never does
    await row(page, 'D-Avu编号').tap();
    await expect(row(page, 'D-Avu编号')).toContainText('DA-004', { timeout: 2000 });
  }).toPass();
  await button(page, '提交').tap();
  await expect(button(page, /^DA-004 四号主站/)).toBeVisible();
  const { form } = factory.received('POST/addMainStation')[0]!;
  expect(form).toMatchObject({ stationCode: 'DA-004', frequence: '434', ip: '10.0.0.7' });
  expect(form).not.toHaveProperty('ipType');
});

test('a station keeps its pictures when its name changes, which the list then knows', async ({ page, factory }) => {
  const [station] = mainStations(factory.store);
  // Fails once, so that 重新加载 succeeds. Until then there must be nothing to edit, as no data has
  // been read that could be saved.
  factory.answer('GET/getMainStationDetail', { code: '0', msg: '主站未响应' }, { times: 1 });
  await page.goto('/#/MainStationManage');
  await button(page, /^DA-001/).tap();
  await expect(page.getByRole('main').last()).toContainText('主站未响应');
  await expect(button(page, '编辑')).toHaveCount(0);
  await button(page, '重新加载').tap();
  await expect(page.getByText('A03-120T')).toBeVisible(); // its box reports to this station
  await button(page, '编辑').tap();
  await field(page, 'D-Avu名称').fill('一车间主站');
  await field(page, '备注').fill('');
  // The change may reach the server although the page never hears of it, so saving a second time
  // has to lead to the same result.
  await loseAnswer(page, 'POST/updateMainStationDetail');
  await button(page, '保存').tap();
  await button(page, '保存').tap(); // if it has arrived, once more does no harm
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(button(page, /^DA-001 一车间主站/)).toBeVisible();
  // The emptied note was stored as such, while the pictures and the address, which nobody touched,
  // are still there.
  expect(station).toMatchObject({ pictures: 'drawn/gauge/210.png', form: { note: '', ip: '192.168.10.2' } });
});

test('a swipe deletes a station, for whoever may', async ({ page, factory }) => {
  await page.goto('/#/MainStationManage');
  // Looked up anew at each use: it means DA-002 at first and, once that is gone, the station that
  // moves up to second place.
  const remove = rows(page).nth(1).getByRole('button', { name: '删除' });
  factory.answer('POST/deleteMainStation', { code: '0', msg: '仍有采集卡接入' }, { times: 1 });
  await remove.tap();
  await expect(page.getByText('仍有采集卡接入')).toBeVisible();
  await remove.tap();
  await expect(button(page, /^DA-002/)).toHaveCount(0);
  // The permission is withdrawn in the store, and the reload lets the page start out with it.
  forbidden(factory.store).add('v3/POST/deleteMainStation');
  await page.reload();
  // force skips the checks whether the button can be tapped, so the tap also goes to one that
  // looks disabled.
  await remove.tap({ force: true });
  await expect(page.getByText('没有功能权限')).toBeVisible();
  // One of three was deleted, and the forbidden attempt took no other.
  expect(mainStations(factory.store)).toHaveLength(2);

  await button(page, '虚拟D-Avu').tap(); // the boxes that need none
  await expect(page.getByText('A01-200T').first()).toBeVisible();
});

test('the archive of machines chooses a station', async ({ page, factory }) => {
  const machine = factory.store.plants.IMM.machines[1]!;
  await page.goto(`/#/ImmMonitorDeviceAddAndDetailPage?deviceId=${machine.id}`);
  await fromMenu(page, '编辑');
  await row(page, 'D-Avu').tap();
  await expect(title(page, '主站管理')).toBeVisible();
  // The list is open to choose from here, and the entry for boxes without a station is left out.
  await expect(button(page, '虚拟D-Avu')).toHaveCount(0);
  await button(page, /^DA-003/).tap();
  await expect(button(page, 'D-Avu 三号主站')).toBeVisible();
  await button(page, '提交').tap();
  await expect(page.getByText('操作成功')).toBeVisible();
  // The row shows the name of the station, but its code is what gets sent.
  expect(factory.received('POST/updateMonitorDevice')[0]!.form.stationCode).toBe('DA-003');
});

test.describe('in a CNC plant', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('stations are there as well', async ({ page }) => {
    await page.goto('/#/MainStationManage');
    await button(page, /^DA-003/).tap();
    await expect(title(page, 'D-Avu详情')).toBeVisible();
    await expect(page.getByText('192.168.10.4')).toBeVisible();
  });
});
