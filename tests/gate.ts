import type { Page } from '@playwright/test';

/** Holds something back until the test lets it through, however busy the machine is. */
export function gate() {
  let open = () => {};
  const opened = new Promise<void>((done) => (open = done));
  return { opened, open };
}

export const endsWith = (path: string) => (url: URL) => url.pathname.endsWith(path);

/** Answers come only once the test opens the gate. */
export async function holdAnswers(page: Page, path: string) {
  const { opened, open } = gate();
  await page.route(endsWith(path), async (route) => {
    await opened;
    await route.continue().catch(() => {}); // its page may have closed
  });
  return open;
}

/** The server does what it is asked next, and its answer is lost on the way back. */
export const loseAnswer = (page: Page, path: string) =>
  page.route(
    endsWith(path),
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/** How many whole answers from such addresses the phone has. */
export const answersFrom = (page: Page, address: RegExp) =>
  page.evaluate((own) => performance.getEntriesByType('resource').filter(({ name }) => own.test(name)).length, address);
