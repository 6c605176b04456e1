/*
 * Drives the alarm list, the alarm details, the shot list and the tutorial film in a browser, and
 * judges them by the text on the page and by the queries the app sends. The `factory` fixture
 * plays the server: `answer` sets a reply, `received` gives the requests to a path, and `store`
 * holds the machines whose names and ids are expected. A reply has to be set before the step that
 * makes the app ask for it. A query may follow its click with some delay, so the latest one is
 * polled instead of read once.
 */
import type { Page } from '@playwright/test';
import { button, dialog, rows, title } from './locators';
import { scrollUntil } from './scrollUntil';
import { expect, test } from './test';

/** Turns a wheel of the date sheet: year, month, day, hour, minute. */
const turn = (page: Page, wheel: number, key: 'ArrowUp' | 'ArrowDown') => page.getByRole('spinbutton').nth(wheel).press(key);

test.describe('on the third of May', () => {
  // Set before a page is opened, because the default periods are counted back from now: 17:30 on 3
  // May gives a week that starts on 26 April at 17:30.
  test.beforeEach(({ page }) => page.clock.setFixedTime('2024-05-03T17:30'));

  test('lists the alarms of all machines or of one, in a period', async ({ page, factory }) => {
    const asked = () => factory.received('GET/listMachineAlert').map(({ query }) => query);
    const { id, no, name } = factory.store.plants.IMM.machines[1]!;
    const alarms = (generalPage: number, ...names: string[]) => ({
      generalPage,
      data: names.map((machine) => ({ name: machine, alarmStartTime: '2024-05-03 08:10' })),
    });
    factory.answer('GET/listMachineAlert', alarms(2, name, ...Array<string>(19).fill('A09')));
    await page.goto('/#/AlertRecord');
    await rows(page).first().hover();
    await scrollUntil(page, () => expect(asked()).toHaveLength(2));
    const week = { startTime: '2024-04-26 17:30', endTime: '2024-05-03 17:30' };
    expect(asked()).toMatchObject([week, week]);
    expect(asked().map((query) => query.page)).toEqual(['1', '2']);
    expect(asked()[0]).not.toHaveProperty('machineId');

    factory.answer('GET/listMachineAlert', alarms(1, name));
    await button(page, '全部设备').click();
    await page.getByPlaceholder('搜索').fill(id.toLowerCase());
    await page.getByRole('menuitem', { name: `${name} | ${no}` }).click();
    // The list had got to page 2 before, so `page: '1'` shows that choosing a machine starts it
    // afresh.
    await expect.poll(() => asked().at(-1)).toMatchObject({ ...week, machineId: id, page: '1' });
    await expect(rows(page)).toHaveText([new RegExp(name)]);

    await button(page, /2024-05-03 17:30/).click();
    // One step up on the month wheel goes back from May to April; the end, 3 April, then lies
    // before the start, 26 April, and is refused.
    await turn(page, 1, 'ArrowUp');
    await button(page, '确认').click();
    await expect(page.getByText('结束时间不能早于开始时间')).toBeVisible();
    // The sheet stays open after the refusal. Moving the start back a month as well, to 26 March,
    // puts it before the end again.
    await dialog(page).getByRole('button', { name: '2024-04-26' }).click();
    await turn(page, 1, 'ArrowUp');
    await button(page, '确认').click();
    await expect(page.getByRole('main').getByRole('button', { name: '2024-03-26 17:30' })).toBeVisible();
    await expect
      .poll(() => asked().at(-1))
      .toMatchObject({ machineId: id, startTime: '2024-03-26 17:30', endTime: '2024-04-03 17:30', page: '1' });
  });

  test('shows the shots of at most thirty days', async ({ page, factory }) => {
    const asked = () => factory.received('GET/monitorDataInfo').map(({ query }) => query);
    await page.goto('/#/InfoModuleHomePage');
    await expect.poll(asked).toMatchObject([{ startTime: '2024-4-3 17:00', endTime: '2024-5-3 17:59', pageIndex: '1' }]);

    await button(page, /^时间/).click();
    // Moving the start from 3 to 2 April makes the span 31 days, which is refused. The next try
    // restores the day and goes back an hour instead: 30 days and 1:59 hours pass, so the hours
    // beyond the thirtieth day do not count.
    await turn(page, 2, 'ArrowUp');
    await button(page, '确认').click();
    await expect(page.getByText('操作失败，时间间隔不能大于30天')).toBeVisible();
    await turn(page, 2, 'ArrowDown');
    await turn(page, 3, 'ArrowUp');
    await button(page, '确认').click();
    await expect.poll(() => asked().at(-1)).toMatchObject({ startTime: '2024-4-3 16:00', endTime: '2024-5-3 17:59' });
  });
});

test('shows all that is known of an alarm', async ({ page, factory }) => {
  // No end time is given, so in the text expected below its label is followed directly by the next
  // label.
  const alarm = { name: 'A01', alarmStartTime: '05-03 08:10', alarmContent: '安全门未关闭', timeOfUse: '12分钟' };
  factory.answer('GET/listMachineAlert', { data: [alarm] });
  await page.goto('/#/AlertRecord');
  await rows(page).click();
  await expect(title(page, '警报详情')).toBeVisible();
  await expect(page.getByRole('main').last()).toHaveText('设备A01开始时间05-03 08:10结束时间用时12分钟警报内容安全门未关闭');
});

test('shows of every shot what the user has switched on', async ({ page, factory }) => {
  const cushion = page.getByRole('main').getByText('残量(mm)');
  const filter = button(page, '视图筛选/排序');
  factory.answer('GET/getMonitorDataSort', { code: '0', msg: '服务繁忙' }, { times: 1 });
  await page.goto('/#/InfoModuleHomePage');
  await expect(cushion).toBeVisible();
  const pages = () => factory.received('GET/monitorDataInfo').map(({ query }) => query.pageIndex);
  await rows(page).first().hover();
  // Scrolling may already have asked for a third page, so just the first two are compared.
  await scrollUntil(page, () => expect(pages().slice(0, 2)).toEqual(['1', '2']));

  await filter.click();
  await page.getByRole('checkbox', { name: '残量(mm)' }).click();
  await button(page, '确定').click();
  await expect(page.getByText('操作成功')).toBeVisible();
  await expect(cushion).toBeHidden();
  const sort = JSON.parse(factory.received('POST/saveMonitorDataTitleSort')[0]!.form.sort!);
  expect(sort).toContainEqual({ titleId: 'cushion', enable: '0' });

  await filter.click();
  await button(page, '重置').click();
  await expect(cushion).toBeVisible();

  const opc = factory.store.plants.IMM.machines[4]!.name;
  await button(page, factory.store.plants.IMM.machines[0]!.name).click();
  await page.getByRole('menuitem', { name: opc }).click();
  await expect(button(page, opc)).toBeVisible();
  await expect(filter).toBeHidden();
});

const install = async (page: Page) => {
  await page.goto('/#/UseTutorialPage');
  await button(page, /硬件使用教程/).click();
  await expect(title(page, '硬件安装教程')).toBeVisible();
};

test('plays the film that shows how to install the hardware', async ({ page }) => {
  await install(page);
  // A position beyond zero proves that the film runs; a visible player would not.
  const time = () => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime);
  await expect.poll(time).toBeGreaterThan(0);
});

test('says that a film cannot be played', async ({ page, factory }) => {
  factory.answer('videos/installdemo.mp4', { status: 404 });
  await install(page);
  await expect(page.getByText('文件加载失败')).toBeVisible();
});
