/*
 * Puts the app through lost and hanging files, failing replies, updates, expired logins and links
 * at awkward moments, and checks that it ends up on a usable page. Trouble comes through
 * `page.route` for the app's own files, `factory.answer` for the server's replies, the offline
 * switch, or scripts that change storage, history or the host. Where files are fetched ahead,
 * `isReady` or `update` waits for them before the trouble starts. In tests that install the clock,
 * `runFor` moves the app's timers on, so long time limits pass quickly.
 */
import type { Page } from '@playwright/test';
import { gate, holdAnswers } from './gate';
import { button, dialog, field, rows, tab, title } from './locators';
import { agree, fromGallery } from './steps';
import { expect, test } from './test';

// The app says what is wrong and goes on, whatever the network, the server or another window does to it.

/** What the app gets ready for bad times has come. */
const isReady = (page: Page) =>
  page.waitForFunction(() => {
    const files = performance.getEntriesByType('resource').map(({ name }) => name);
    // The slash and the hyphen keep similar names apart: `/login-` does not match `/LoginPage-`.
    // All four files must have been fetched, or going offline would cut off something the test
    // still needs.
    return ['LoginPage', 'login', 'browserScanner', 'afterStart'].every((part) =>
      files.some((name) => name.includes(`/${part}-`)),
    );
  });

for (const network of ['stays', 'has gone']) {
  test(`a logout in another window ends this one too, where the network ${network}`, async ({ page, context }) => {
    await page.goto('/');
    await expect(rows(page).first()).toBeVisible();
    if (network === 'has gone') {
      await isReady(page);
      await context.setOffline(true);
    }
    // A storage event goes to the other windows, not to the one that made the change. This window
    // is therefore not told that its login is gone and has to find out when the tab is clicked.
    // Both steps run in one script, so nothing gets in between.
    await tab(page, '首页').evaluate((tab: HTMLElement) => {
      for (const name of ['key', 'serverIp']) localStorage.removeItem(name);
      tab.click();
    });
    await expect(page.getByLabel('请输入密码')).toBeVisible();
  });
}

test('a photo is chosen for a form where the network has gone', async ({ page, context }) => {
  await page.goto('/#/AddDefectiveNumberPage');
  await isReady(page);
  await context.setOffline(true);
  await button(page, '点击上传图片').tap();
  await fromGallery(page, 'crack.png');
  await expect(button(page, '图片 1')).toBeVisible();
});

test('what was begun for one factory ends when another tab goes to the next', async ({ page, context }) => {
  await page.goto('/#/AddCall');
  await field(page, '呼叫备注').fill('主轴异响');
  await isReady(page);
  const other = await context.newPage();
  await other.goto('/');
  // Written from the second tab on purpose: the storage event then reaches the first one, where
  // the form is open.
  await other.evaluate(() => localStorage.setItem('factoryId', 'next'));
  await expect(rows(page).first()).toBeVisible();
  // Hidden fields are counted too, so the form must really be gone and not just lie under the
  // machine list.
  await expect(page.getByRole('textbox', { name: '呼叫备注', includeHidden: true })).toHaveCount(0);
});

test('opens every page although the network loses each of its files once', async ({ page, factory }) => {
  // Holds the addresses that have failed once. The first request for a file is aborted and the
  // second goes through, so a page opens only if the app asks again. Files named `start-` or `zh-`
  // are spared by the pattern.
  const lost = new Set<string>();
  await page.route(/assets\/(?!start-|zh-)/, (route) => {
    const url = route.request().url();
    if (lost.has(url)) return route.continue();
    lost.add(url);
    return route.abort();
  });
  await page.goto('/');
  const { name } = factory.store.plants.IMM.machines[0]!;
  await rows(page).filter({ hasText: name }).tap();
  await expect(title(page, name)).toBeVisible();
  await tab(page, /^任务$/).tap();
  await expect(rows(page).first()).toBeVisible();
  await page.goBack();
  await button(page, /消息中心/).tap();
  await expect(page.getByText('设备告警')).toBeVisible();
  await page.goBack();
  await tab(page, '工作台').tap();
  await expect(button(page, '任务单')).toBeVisible();
});

test('a page that hangs on its way is given up by Back, or by itself with a word', async ({ page }) => {
  await page.clock.install();
  // A handler that neither answers nor aborts leaves the request hanging, which is different from
  // a failure the app would hear of.
  await page.route('**/assets/MsgCenterPage-*.js', () => {});
  await page.goto('/');
  const open = button(page, /消息中心/);
  const mask = page.getByText('请稍后');
  await open.tap();
  await expect(mask).toBeVisible();
  await page.goBack();
  await expect(mask).toBeHidden();
  // Back was used up by closing the mask; it must not also count as the first of the two presses
  // that leave the app.
  await expect(page.getByText('再按一次')).toBeHidden();
  await open.tap();
  await expect(mask).toBeVisible();
  // Each round moves the page's clock on by three seconds and then looks briefly for the message.
  // The test thus needs no knowledge of how long the app waits before it gives up.
  await expect(async () => {
    await page.clock.runFor(3000);
    await expect(page.getByText('服务器请求异常')).toBeVisible({ timeout: 100 });
  }).toPass();
  await expect(mask).toBeHidden();
  await expect(rows(page).first()).toBeVisible();
});

test('a drawer that hangs on its way is given up by Back, and a tab says when it did not come', async ({ page, factory }) => {
  await page.clock.install();
  const isHeld = /assets\/(DvSortDrawer|HomeStopPage)-.*\.js/;
  await page.route(isHeld, () => {});
  await page.goto(`/#/HomeDetailPage?macId=${factory.store.plants.IMM.machines[0]!.id}`);
  // The wait begins before the tap, or a quick request could be missed.
  const asked = page.waitForRequest(isHeld); // by then, all that it waits for before has come
  await button(page, '导航排序').tap();
  await asked;
  await expect(page.getByText('请稍后')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('请稍后')).toBeHidden();
  await tab(page, '停机').tap();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(async () => {
    await page.clock.runFor(3000);
    await expect(page.getByText('加载失败')).toBeVisible({ timeout: 100 });
  }).toPass();
  // Lets through what is requested from here on; the request that hangs gets no answer, so the
  // button has to ask again.
  await page.unroute(isHeld);
  await button(page, '重新加载').tap();
  await expect(page.getByText('筛选设置')).toBeVisible();
});

/** An update has taken a page away that this window has not loaded yet. */
async function update(page: Page, file: string) {
  // Waits until the loading has calmed down, so that the 404 meets the page when it is opened and
  // not while files are being fetched ahead.
  await page.waitForLoadState('networkidle');
  await page.route(`**/assets/${file}-*`, (route) => route.fulfill({ status: 404 }));
  const isStart = (url: URL) => url.pathname === '/';
  const html = '<script type="module" crossorigin src="./assets/start-newer.js"></script>';
  // The changed start page is given out a single time; the next request for `/` gets the real one
  // again.
  await page.route(isStart, (route) => route.fulfill({ contentType: 'text/html', body: html }), { times: 1 });
}

test('starts anew after an update, and then opens the page', async ({ page }) => {
  await page.goto('/');
  await update(page, 'MsgCenterPage');
  // `goto` has already waited for the first load, so this event can only come from the app loading
  // itself anew.
  const restarted = page.waitForEvent('load');
  await button(page, /消息中心/).tap();
  await restarted;
  // Without this the page's file would go on answering 404 after the restart.
  await page.unrouteAll();
  await expect(rows(page).first()).toBeVisible();
  await button(page, /消息中心/).tap();
  await expect(page.getByText('设备告警')).toBeVisible();
});

test('starts anew where the browser refuses a script that it could not have', async ({ page }) => {
  await page.goto('/');
  await expect(rows(page).first()).toBeVisible();
  // Tells the two ways of loading apart: a `fetch` of the file succeeds, but loading it as a
  // script fails. The app can thus see that the file exists and still cannot run it.
  await page.route('**/assets/shared-*.js', (route) =>
    route.request().resourceType() === 'fetch' ? route.continue() : route.abort(),
  );
  const restarted = page.waitForEvent('load');
  await button(page, /消息中心/).tap();
  await restarted;
  await page.unrouteAll();
  await button(page, /消息中心/).tap();
  await expect(page.getByText('设备告警')).toBeVisible();
});

test('does not start anew forever where the browser refuses the page of a link', async ({ page }) => {
  let starts = 0;
  // Counts from before `goto`, so the first load is 1 and the one restart makes 2. The count is
  // checked again once the network is quiet, because a loop would show as a third load.
  page.on('load', () => starts++);
  await page.route('**/assets/AboutUsPage-*.js', (route) =>
    route.request().resourceType() === 'fetch' ? route.continue() : route.abort(),
  );
  await page.goto('/#/AboutUsPage');
  await expect.poll(() => starts).toBe(2);
  await expect(rows(page).first()).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(starts).toBe(2);
});

test('asks before an update costs what was typed', async ({ page }) => {
  await page.goto('/#/ChangePasswordPage');
  const password = field(page, '输入旧密码');
  await password.fill('abc');
  await update(page, 'ForgetPwdPage');
  await button(page, /忘记密码/).tap();
  await expect(dialog(page)).toContainText('未保存的内容将会丢失');
  await button(page, '取消').tap();
  // A restart would have emptied the field, so the old text also proves that cancelling kept the
  // page as it was.
  await expect(password).toHaveValue('abc');
});

test('another factory shows neither the group nor the announcement of the old one', async ({ page, factory }) => {
  factory.answer('/plant-a/v3/GET/getLatestAnnouncementInfo', { data: '明天停电' });
  await page.goto('/');
  await expect(page.getByText('明天停电').first()).toBeVisible();
  await page.getByRole('tab', { name: /全部/ }).tap();
  await page.getByRole('menu').getByText(factory.store.plants.IMM.groups[0]!.name).tap();
  // Waits until the group is really in a query; otherwise the switch below would have no old group
  // to drop.
  await expect.poll(() => factory.received('GET/homePageMachineList').at(-1)!.query.groupId).toBeTruthy();

  factory.answer('/plant-b/v3/GET/listGroups', { data: [] });
  // The new factory's announcement is held back, so the old text has to go because of the switch
  // and not because a new one replaces it.
  factory.answer('/plant-b/v3/GET/getLatestAnnouncementInfo', { delay: 1000 });
  await button(page, '苏州一厂').tap();
  await page.getByRole('menu').getByText('昆山二厂').tap();
  await expect(button(page, '昆山二厂')).toBeVisible();
  await expect(page.getByText('明天停电')).toHaveCount(0);
  await expect.poll(() => factory.received('/plant-b/v2/GET/homePageMachineList').length).toBeGreaterThan(0);
  // Looks at the first request to the new factory, since a later correct one would hide a group
  // carried over. A missing group and an empty one both pass.
  expect(factory.received('/plant-b/v2/GET/homePageMachineList')[0]!.query.groupId ?? '').toBe('');
});

test('no tab shows anything of the old factory, though the new one does not answer', async ({ page, factory }) => {
  await page.goto('/');
  await tab(page, '我的').tap();
  await expect(page.getByText('苏州一厂').filter({ visible: true })).toBeVisible();
  await tab(page, '工作台').tap();
  await expect(button(page, '任务单')).toBeVisible();
  await expect(button(page, /^待处理 \d/)).toBeVisible();
  await tab(page, '发现').tap();
  await expect(button(page, /原料交易/)).toBeVisible();

  // The tabs have been opened for the old factory by now and hold its data. With these requests
  // failing, nothing new can cover what a tab forgot to clear.
  for (const path of ['getTableAppSort', 'getProcesseQty', 'getDiscoveryAppSort', 'getPersonDetail']) {
    factory.answer(`GET/${path}`, { status: 500 });
  }
  await tab(page, '首页').tap();
  await button(page, '苏州一厂').tap();
  await page.getByRole('menu').getByText('昆山二厂').tap();
  await expect(button(page, '昆山二厂')).toBeVisible();
  await tab(page, '我的').tap();
  await expect(page.getByText('昆山二厂').filter({ visible: true })).toBeVisible();
  await tab(page, '工作台').tap();
  await expect(button(page, '重新加载')).toBeVisible();
  await expect(button(page, '待处理')).toBeVisible();
  await tab(page, '发现').tap();
  await expect(button(page, /原料交易/)).toBeHidden();
});

test('says that the machines could not be read, and reads them again', async ({ page, factory }) => {
  factory.answer('GET/homePageMachineList', { status: 500 });
  await page.goto('/');
  await expect(page.getByText('加载失败')).toBeVisible();
  await expect(tab(page, /\d/)).toHaveCount(0); // nobody knows how many there are
  factory.answer('GET/homePageMachineList', {});
  await button(page, '重新加载').tap();
  await expect(rows(page).first()).toBeVisible();
});

test('the mask of a covered page stays below', async ({ page }) => {
  await page.goto('/');
  await expect(rows(page).first()).toBeVisible();
  await holdAnswers(page, 'getTableAppSort');
  await tab(page, '工作台').tap();
  await expect(page.getByText('请稍后')).toBeVisible();
  // A real tap would wait until the mask no longer covers the button; the event goes straight to
  // the element.
  await button(page, /消息中心/).dispatchEvent('click'); // as a tap that was quicker than the mask
  await expect(page.getByText('设备告警')).toBeVisible();
  await expect(page.getByText('请稍后')).toBeHidden();
});

test.describe('without a login', () => {
  test.use({ login: null });

  test('a link shows the guide, and a reload after it stays in the app', async ({ page }) => {
    await page.goto('/#/UserGuidePage');
    await button(page, 'Lumetra').waitFor();
    await page.mouse.click(207, 300);
    await page.mouse.click(207, 700);
    await expect(page.getByLabel('请输入密码')).toBeVisible();
  });

  test('the sign-in page comes, however long the network was away', async ({ page }) => {
    await page.clock.install();
    await page.route('**/assets/LoginPage-*.js', (route) => route.abort());
    await page.goto('/');
    await expect(page.getByText('请稍后')).toBeVisible();
    // Half a minute passes in steps of a second, with each attempt to load the sign-in page
    // aborted. The loop below then moves time on until the app tries again with the network back.
    for (let second = 0; second < 30; second++) await page.clock.runFor(1000);
    await page.unrouteAll();
    await expect(async () => {
      await page.clock.runFor(3000);
      await expect(page.getByLabel('请输入密码')).toBeVisible({ timeout: 300 });
    }).toPass();
  });

  test('a link that is opened on the sign-in page waits for the login', async ({ page }) => {
    await page.goto('/');
    await page.getByLabel('请输入手机号').fill('13800138001');
    // Changing the hash does not reload the page, so the phone number typed before must still be
    // there at the login. `void` keeps the script from returning the assigned text.
    await page.evaluate(() => void (location.hash = '/AboutUsPage'));
    await page.getByLabel('请输入密码').fill('123456');
    await button(page, '登录').tap();
    await expect(title(page, '关于我们')).toBeVisible();
  });
});

test('a link that is followed with an expired login opens after the next one, and keeps nobody out', async ({
  page,
  factory,
}) => {
  const signIn = async () => {
    await page.getByLabel('请输入手机号').fill('13800138001');
    await page.getByLabel('请输入密码').fill('123456');
    await button(page, '登录').tap();
  };
  const link = '/#/MsgDetailPage?msgId=521100';
  // Code `2` makes the app ask for a login. Here it comes once, so the link opens after signing
  // in.
  factory.answer('GET/getPushMsgDetail', { code: '2' }, { times: 1 });
  await page.goto(link);
  await signIn();
  await expect(title(page, '消息详情')).toBeVisible();

  factory.answer('GET/getPushMsgDetail', { code: '2' }); // whoever signs in
  // Going straight to the same address with a hash would not load the page again; the blank page
  // in between forces a real start.
  await page.goto('about:blank');
  await page.goto(link);
  await signIn();
  // The empty password field shows that the first login was turned down and the form is new. The
  // second login must end on the machine list, or the link would keep asking for another.
  await expect(page.getByLabel('请输入密码')).toHaveValue('');
  await signIn();
  await expect(rows(page).first()).toBeVisible();
});

test('who signs out is not led back by the link that he had followed, nor is the next user', async ({ page }) => {
  await page.goto('/#/SettingPage');
  await button(page, '退出当前帐号').tap();
  await agree(page);
  await page.getByLabel('请输入手机号').fill('13800138001');
  await page.getByLabel('请输入密码').fill('123456');
  await button(page, '登录').tap();
  await expect(rows(page).first()).toBeVisible();
});

test('a reload stays on the machine list, wherever a link had led before', async ({ page }) => {
  await page.goto('/#/AboutUsPage');
  await title(page, '关于我们').waitFor();
  await button(page, '返回').tap();
  await expect(rows(page).first()).toBeVisible();
  const link = () => new URL(page.url()).hash;
  // Polled because the address may be cleared a little after the list shows. A hash that stayed
  // would lead the reload at the end back to the linked page.
  await expect.poll(link).toBe('');
  await page.goBack();
  await expect(page.getByText('再按一次')).toBeVisible();
  await expect.poll(link).toBe('');
  await page.reload();
  await expect(rows(page).first()).toBeVisible();
});

test('registers a new push id at once, and asks for no picture before the host knows the store', async ({ page, factory }) => {
  // Runs before the page's own scripts, so the app finds the host and the stored style from its
  // first moment.
  await page.addInitScript(() => {
    localStorage.setItem('styleType', '1'); // machines with their pictures
    const heard: string[] = [];
    Object.assign(window, { heard });
    window.hostShell = {
      postMessage(message) {
        const { id, method } = JSON.parse(message);
        heard.push(method);
        if (method === 'initOSS') return; // a host need not answer that
        const result = method === 'getUserInfo' ? { pushDeviceId: 'push-1' } : null;
        // Answers after `postMessage` has returned, with the `id` of the question so that the two
        // can be matched. The arrow function keeps `this` on the host object, where `onmessage` is
        // looked up at the time of the answer.
        setTimeout(() => this.onmessage?.({ data: JSON.stringify({ id, result }) }));
      },
    };
  });
  await page.goto('/');
  // Compares the whole list, so registering the same id twice would fail as well.
  await expect.poll(() => factory.received('POST/registerPush').map(({ form }) => form.deviceId)).toEqual(['push-1']);
  const heard = await page.evaluate(() => (window as unknown as { heard: string[] }).heard);
  expect(heard.filter((method) => /oss/i.test(method))[0]).toBe('initOSS');
});

// `toString` is inherited by every plain object, so a careless lookup by name would find something
// for it. The others name an unknown page or carry too little data for theirs.
for (const link of ['toString', '/Nowhere', '/MsgDetailPage', '/TaskOperationPage?data=1', '/RoleAddPage?sectionId=1']) {
  test(`the link ${link} says too little, and shows the machines`, async ({ page }) => {
    await page.goto(`/#${link}`);
    await expect(page.getByText('暂不支持此功能')).toBeVisible();
    await expect(rows(page).first()).toBeVisible();
  });
}

for (const [outcome, status] of [
  ['late', 200],
  ['never', 404],
] as const) {
  test(`of two links that are followed while the app starts the newer one shows; the page of the other comes ${outcome}`, async ({
    page,
  }) => {
    const { opened, open } = gate();
    await page.route(/AboutUsPage/, async (route) => {
      await opened;
      await (status === 200 ? route.continue() : route.fulfill({ status }));
    });
    await page.goto('/#/AboutUsPage');
    await expect(page.getByText('请稍后')).toBeVisible();
    // The older link is still held at the gate here, so the newer one overtakes it. Only after its
    // form is filled in is the older page let through or refused.
    await page.evaluate(() => void (location.hash = '/ChangePasswordPage'));
    await field(page, '输入旧密码').fill('abc');
    await expect(page.getByText('请稍后')).toBeHidden();
    open();
    await page.waitForLoadState('networkidle');
    await expect(field(page, '输入旧密码')).toHaveValue('abc');
    // Reads the state once, because an expectation that retries would also pass after the message
    // had come and gone.
    expect(await page.getByText('服务器请求异常').isVisible(), 'a word about the page that nobody waits for').toBe(false);
  });
}

test('a page that is left the moment it has arrived leaves nothing of itself', async ({ page }) => {
  await page.goto('/');
  await tab(page, '我的').tap();
  await button(page, '设置').waitFor();
  const isLeft = page.evaluate(
    () =>
      new Promise<void>((done) => {
        const whenIdle = requestIdleCallback;
        const leaveAtOnce = () => {
          // From the end of the opening animation, each piece of idle work is followed at once by
          // a click on Back, which leaves the user no moment between the work and the leaving.
          window.requestIdleCallback = (work) =>
            whenIdle((time) => {
              work(time);
              document.querySelector<HTMLElement>('[aria-label=返回]')?.click();
              done();
            });
        };
        // Listening on the window in the capture phase comes before listeners on the elements, so
        // the replacement is in place when the app reacts to the same event.
        addEventListener('animationend', leaveAtOnce, { capture: true, once: true });
      }),
  );
  await button(page, '设置').tap();
  await isLeft;
  await expect(title(page, '设置')).toBeHidden();
});

test('a link that is opened while the app goes back from a menu shows its page', async ({ page }) => {
  await page.goto('/');
  await tab(page, '全部').tap();
  await page.evaluate(() => {
    const go = history.go.bind(history);
    // `history.go` returns before the step back has happened. Setting the hash right after it
    // makes the link arrive while that step is still under way.
    history.go = (steps) => {
      go(steps);
      location.hash = '/AboutUsPage';
    };
  });
  await page.getByRole('menuitem').first().tap();
  await expect(title(page, '关于我们')).toBeVisible();
  await page.waitForLoadState('networkidle');
  // Checked again once all is quiet, since a late step back could still take the page away.
  await expect(title(page, '关于我们')).toBeVisible();
});

test('a link that is opened while the app is open shows its page, from which Back leads on where one was', async ({ page }) => {
  const follow = (link: string) => page.evaluate((name) => void (location.hash = name), link);
  await page.goto('/');
  await tab(page, '我的').tap();
  await follow('/ChangePasswordPage');
  await field(page, '输入旧密码').fill('abc');
  await follow('/MsgDetailPage'); // says too little
  await expect(page.getByText('暂不支持此功能')).toBeVisible();
  await follow('/AboutUsPage');
  await expect(title(page, '关于我们')).toBeVisible();
  // Assigning the same address with its hash neither reloads nor adds a step to the history, so it
  // must not change how far Back leads.
  await page.evaluate(() => location.assign(location.href)); // as a bookmark that is tapped again
  await page.waitForLoadState('networkidle');
  await expect(title(page, '关于我们')).toBeVisible();
  await follow('/');
  await expect(rows(page).first()).toBeVisible();
  // The three steps back pass the about page, the password form with its text and the tab. The
  // refused link and the repeated one leave no step of their own.
  await page.goBack();
  await expect(title(page, '关于我们')).toBeVisible();
  await page.goBack();
  await expect(field(page, '输入旧密码')).toHaveValue('abc');
  await page.goBack();
  await expect(tab(page, '我的')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('再按一次')).toBeHidden();
});
