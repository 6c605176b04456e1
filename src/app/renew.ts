import { browserTransport } from '@/core_kit/http/Http';
import { Navigator } from '@/core_kit/pages/Navigator';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

let running = false;

/** Whether the server has another version of the app by now: the files of this one, by their names, are then gone. */
async function isReplaced() {
  const own = document.querySelector('script[src]')!.getAttribute('src')!;
  const { status, body } = await browserTransport({ method: 'GET', url: '', cache: 'no-cache' });
  const [current] = /[^"]+\bstart-[^"]+\.js/.exec(body) ?? [];
  return status === 200 && current !== undefined && current !== own;
}

/** A reload would lose what the user has begun. */
const isInUse = () =>
  Navigator.canGoBack() || [...document.querySelectorAll<HTMLInputElement>('input, textarea')].some(({ value }) => value);

/** It has just been started anew, which has not helped: an app that begins with a link would go on so forever. */
function isNewlyRenewed() {
  const [start] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return start!.type === 'reload' && performance.now() < 60_000;
}

/** A script that the browser could not have once it refuses from then on, and with it all pages that share it (core_kit/http/files.ts). */
const isRefused = (error: unknown) => error instanceof TypeError && error.message.includes('dynamically imported');

/**
 * Starts the app anew where that alone opens a page again: there is a new version on the server, or the browser refuses a script. Whoever is just
 * working on something is asked in the first case, and goes on with it in the second.
 */
export async function renew(error: unknown) {
  if (running || isNewlyRenewed()) return;
  running = true;
  try {
    const isNew = await isReplaced();
    if (!isNew && (!isRefused(error) || isInUse())) return;
    const { app_update, app_was_updated_hint, update } = S.loaded;
    const options = { title: app_update, rightBtnText: update };
    const agreed = !isInUse() || (await DvDialog.showConfirmDialog(app_was_updated_hint, options));
    if (agreed) location.reload();
  } finally {
    running = false;
  }
}
