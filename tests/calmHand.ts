import type { Page } from '@playwright/test';

/** Runs in the page: `historyRests` ends once the app has gone back from all that has closed. */
function watchHistory() {
  const go = history.go.bind(history);
  const wait = setTimeout; // also where a test holds the clock
  let isTravelling = false;
  history.go = (steps) => {
    isTravelling = true;
    go(steps);
  };
  addEventListener('popstate', () => (isTravelling = false));
  const historyRests = async () => {
    do
      await new Promise((done) => wait(done, 10)); // the app sets out a moment after something has closed
    while (isTravelling);
  };
  Object.assign(window, { historyRests });
}

/**
 * When a menu closes, the app takes the browser back by one entry. No hand reaches the browser's buttons before that is done. A test does,
 * and the browser then follows only one of the two.
 */
export async function calmHand(page: Page) {
  await page.addInitScript(watchHistory);
  const { goBack, goto, reload } = page;
  const historyRests = () => page.evaluate('window.historyRests?.()').catch(() => {}); // the page has gone: there is no other way any more
  page.goBack = (...how) => historyRests().then(() => goBack.apply(page, how));
  page.goto = (...how) => historyRests().then(() => goto.apply(page, how));
  page.reload = (...how) => historyRests().then(() => reload.apply(page, how));
}
