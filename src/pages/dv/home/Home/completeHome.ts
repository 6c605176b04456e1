import { Navigator } from '@/core_kit/pages/Navigator';
import { whenIdle } from '@/core_kit/whenIdle';
import { forgetLink } from '@/router/HomeRoute';
import type { HomeController } from './HomeController';
import { registerPhone } from './registerPhone';

/** Nobody has asked for it, so a failure goes without a word. */
async function checkUpdate(home: HomeController) {
  const file = await import('@/page_kit/phone/AndroidUpdateUtil').catch(() => {});
  await file?.AndroidUpdateUtil.checkUpdate(home);
}

/** Does what the home shell can do without while it starts, and when the machines are there, what pages to come can do without. */
export async function completeHome(home: HomeController, machines: Promise<void>) {
  forgetLink();
  // The entry in the browser's history with which the app began still names the link, and Back leads there, though the app stays.
  addEventListener('popstate', ({ state }) => state?.layers === 0 && forgetLink(), { signal: home.cancelToken });
  void registerPhone();
  void home.loadUnreadCount();
  void home.checkFactories();
  await machines;
  await new Promise((done) => whenIdle(() => done(undefined))); // the notices come first: they move the machines down
  void import('@/pages/dv/device/HomeDetail/HomeDetailPage').catch(() => {}); // side by side with the table of all pages
  await Navigator.prepare('/HomeDetailPage');
  void import('../HomeList/askOnTouch').then((file) => file.askOnTouch(home)).catch(() => {});
  await new Promise((done) => setTimeout(done, 3000)); // whoever has come for a machine opens it now
  void checkUpdate(home);
}
