/*
 * Checks the pages that show what a machine reports: the values and program of a CNC machine, the
 * stations of a production line, and the manual of a device. Most answers are laid down in the
 * factory before the page opens, since the page asks as soon as it loads. What the factory
 * received then tells which requests were made, and so also that some were not. The manuals come
 * from a made-up host whose pages are served by routes in the browser.
 */
import type { Page } from '@playwright/test';
import { gate } from './gate';
import { expect, test } from './test';

test.describe('a CNC machine', () => {
  test.use({ login: { systemType: 'CNC' } });

  test('shows the values of its axes, X first', async ({ page, factory }) => {
    const { id } = factory.store.plants.CNC.machines[0]!;
    // Joins axis and kind into the names that the server uses: X with 轴坐标 becomes X轴坐标.
    const values = (kind: string, of: Record<string, string>) =>
      Object.entries(of).map(([axis, value]) => ({ name: axis + kind, value }));
    // X comes last among the coordinates, and remaining distances are mixed in, so the page has to
    // sort and pick by name and cannot rely on the order of the answer.
    factory.answer('GET/getMachineCncData', {
      data: {
        feedRate: '45.7',
        spindleRate: '45.7',
        spindlePower: '45.7',
        coordinate: [
          ...values('轴剩余距离', { X: '3', Y: '4' }),
          ...values('轴坐标', { Y: '90', Z: 'none', A: '7' }),
          ...values('轴坐标', { X: '12.3456' }),
        ],
        servoMotorTemperature: values('轴温度', { X: '' }),
        servoLoad: values('-axis load', { X: '120', Y: '-5' }), // as another language may call them
      },
    });
    await page.goto(`/#/CncParamDetailPage?deviceId=${id}`);
    const section = (name: string) => page.locator('section').filter({ has: page.getByRole('heading', { name }) });
    // The whole text is compared, so the remaining distances and the A axis must not show up.
    // 12.3456 is rounded to 12.346, and a value that is no number becomes 0.000.
    await expect(section('绝对坐标')).toHaveText('绝对坐标12.346X190.000Y0.000Z');
    await expect(section('伺机负载表')).toHaveText('伺机负载表X1120%Y-5%');
    // A count of zero would also hold on a page still loading, so this comes after sections filled
    // from the same answer.
    await expect(section('伺机电机温度')).toHaveCount(0);
    await expect(section('主轴信息')).toContainText('主轴电机温度 °C');
    // The same 45.7 is shown in three ways: cut to 45% for the feed, rounded to 46% for the
    // spindle, and as 45.0% for its load.
    for (const [name, text] of Object.entries({ 进给倍率: '45%', 主轴倍率: '46%', 主轴负载: '45.0%' })) {
      await expect(page.getByRole('meter', { name })).toContainText(text);
    }
    expect(factory.received('GET/getMachineCncData')[0]!.query.macid).toBe(id);
  });

  test('shows the program that it runs after a swipe', async ({ page, factory }) => {
    // Sixty numbered lines from N1 G1 X0. to N60 G1 X59., long enough that M30 at the end has to
    // be scrolled to.
    const content = ['%', ...Array.from({ length: 60 }, (_, n) => `N${n + 1} G1 X${n}.`), 'M30', ''].join('\n');
    factory.answer('GET/getProgramDetail', { data: { programFileName: 'O1002.nc', programContent: content } });
    await page.goto(`/#/CncParamDetailPage?deviceId=${factory.store.plants.CNC.machines[0]!.id}`);
    await expect(page.getByRole('heading', { name: '进给信息' })).toBeVisible();
    // The heading above proves that the first page is ready, so an empty list here means that the
    // program is not read before somebody swipes to it.
    expect(factory.received('GET/getProgramDetail')).toHaveLength(0);
    // Playwright's mouse cannot swipe, so the gesture goes through the DevTools protocol, which
    // ties this test to Chromium. The negative distance is a finger moving to the left.
    const finger = await page.context().newCDPSession(page);
    await finger.send('Input.synthesizeScrollGesture', { x: 200, y: 500, xDistance: -250, yDistance: 0, speed: 1200 });
    await expect(page.getByText('O1002.nc')).toBeInViewport();
    // The wheel acts on what lies under the pointer, so the pointer has to be over the program
    // first.
    await page.getByText('N20 G1').hover();
    await page.mouse.wheel(0, 5000);
    await expect(page.getByText('M30')).toBeInViewport();
    await expect(page.getByText('O1002.nc'), 'the head stays in sight').toBeInViewport();
  });

  test('offers another try when it cannot be read', async ({ page, factory }) => {
    // One request is refused. The next one, from the button, gets the factory's usual answer.
    factory.answer('GET/getMachineCncData', { code: '0', msg: '设备未联网' }, { times: 1 });
    await page.goto(`/#/CncParamDetailPage?deviceId=${factory.store.plants.CNC.machines[0]!.id}`);
    await expect(page.getByRole('main').last()).toContainText('设备未联网');
    await page.getByRole('button', { name: '重新加载' }).tap();
    await expect(page.getByRole('heading', { name: '进给信息' })).toBeVisible();
  });
});

test.describe('a production line', () => {
  test.use({ login: { systemType: 'ASSEMBLY' } });

  test('shows what the chosen station recorded', async ({ page, factory }) => {
    // The address needs the number of a task, so a line without one would not do.
    const line = factory.store.plants.ASSEMBLY.machines.find(({ task }) => task)!;
    await page.goto(`/#/AssemblyParamDetailPage?productLineId=${line.id}&taskNo=${line.task!.no}&dataId=${line.id}-3`);
    const choose = async (station: string) => {
      await page.getByRole('button', { name: /工位/ }).click();
      await page.getByRole('menuitem', { name: station }).click();
    };
    await expect(page.getByText('目标扭矩')).toBeVisible();
    // This station is already open by way of the address, and choosing it again sends no request,
    // as the list at the end shows.
    await choose('锁螺丝工位');
    await choose('压装工位');
    await expect(page.getByText('压装压力')).toBeVisible();
    await choose('包装工位');
    await expect(page.getByText('暂无数据')).toBeVisible();
    factory.answer('GET/getMachineAssyData', { status: 500 }, { times: 1 });
    await choose('锁螺丝工位');
    await page.getByRole('button', { name: '重新加载' }).tap();
    await expect(page.getByText('目标扭矩')).toBeVisible();
    const asked = factory.received('GET/getMachineAssyData').map(({ query }) => query.macid);
    // Station 3 from the address, 2 and 5 as chosen, then 3 twice: once for the request that
    // failed with 500 and once for the reload.
    expect(asked).toEqual([3, 2, 5, 3, 3].map((station) => `${line.id}-${station}`));
  });

  test('shows a station whose neighbours cannot be read', async ({ page, factory }) => {
    const line = factory.store.plants.ASSEMBLY.machines.find(({ task }) => task)!;
    // This refusal has no limit, so the list of stations stays unreadable for the whole test. The
    // values of the open station must show all the same, without the message.
    factory.answer('GET/getWorkMachineList', { code: '0', msg: '稍后再试' });
    await page.goto(`/#/AssemblyParamDetailPage?productLineId=${line.id}&taskNo=${line.task!.no}&dataId=${line.id}-3`);
    await expect(page.getByText('目标扭矩')).toBeVisible();
    await expect(page.getByText('稍后再试')).toBeHidden();
  });
});

test.describe('a manual', () => {
  const open = (page: Page) => page.goto('/#/DeviceInstructionsPage?title=M01&dataId=M01');

  test('leads back through what was read in it', async ({ page, factory }) => {
    // Every page of the manual shows its own address as heading and links to /2, so the heading
    // tells which page the frame is on.
    await page.route('http://manuals.test/*', (route) =>
      route.fulfill({ contentType: 'text/html', body: `<h1>${route.request().url()}</h1><a href="/2">on</a>` }),
    );
    factory.answer('GET/getManualLink', { data: { link: 'http://manuals.test/1' } });
    await open(page);
    const manual = page.frameLocator('iframe');
    await manual.getByRole('link').click();
    await expect(manual.getByRole('heading')).toHaveText('http://manuals.test/2');
    // The app's own back button goes back inside the frame first, and does not leave the manual.
    await page.getByRole('button', { name: '返回' }).click();
    await expect(manual.getByRole('heading')).toHaveText('http://manuals.test/1');
  });

  test('is not waited for without end, and can be read where only its picture does not come', async ({ page, factory }) => {
    await page.route('http://manuals.test/1', (route) =>
      route.fulfill({ contentType: 'text/html', body: '<h1>M01</h1><img src="/picture">' }),
    );
    // While this gate is shut the picture stays unanswered, and the frame cannot finish loading
    // although its heading is already there.
    const { opened, open: letThrough } = gate();
    await page.route('http://manuals.test/picture', async (route) => {
      await opened;
      await route.fulfill({ contentType: 'image/svg+xml', body: '<svg xmlns="http://www.w3.org/2000/svg"/>' });
    });
    factory.answer('GET/getManualLink', { data: { link: 'http://manuals.test/1' } });
    // The clock has to be installed before the page opens, or the app's timer would run on real
    // time and runFor could not bring it to its end.
    await page.clock.install();
    await open(page);
    // Once the progress bar shows, the waiting has begun. Moving the clock earlier could miss the
    // timer.
    await expect(page.getByRole('progressbar')).toBeVisible();
    await page.clock.runFor(20_000);
    await expect(page.getByText('加载失败')).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
    // The failure message does not take the frame away: what has arrived of the manual stays
    // readable.
    await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible();
    // The picture now comes late, the frame finishes, and the message must withdraw by itself.
    letThrough();
    await expect(page.getByText('加载失败')).toBeHidden();
  });

  // For these links the page behaves as if there were no manual. The message is awaited first,
  // because the absence of a frame would also hold before the answer arrives.
  for (const link of ['', 'javascript:parent.document.title="taken"', 'data:text/html,<h1>taken</h1>']) {
    test(`does not open "${link}"`, async ({ page, factory }) => {
      factory.answer('GET/getManualLink', { data: { link } });
      await open(page);
      await expect(page.getByText('暂无数据')).toBeVisible();
      await expect(page.locator('iframe')).toHaveCount(0);
    });
  }
});
