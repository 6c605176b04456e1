import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import type { Sending } from './whileSending';

const tries = 5;
const pause = 1000;
/** What an answer has that the network has kept away. */
const lost = '0';

/**
 * Asks how far something has come on its way to a machine. A weak network loses an answer now and then, and that says nothing of it: only
 * several in a row count as a failure.
 */
export async function askForProgress<T>(page: DvPageController, sending: Sending, request: ApiRequest<T>) {
  for (let left = tries - 1; ; left--) {
    const response = await page.send(request, { expected: left > 0 ? [lost] : [] });
    if (response.code !== lost || left === 0 || sending.isLeft) return response;
    await new Promise((done) => setTimeout(done, pause));
  }
}
