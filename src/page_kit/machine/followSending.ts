import { AccountUtils } from '@/account/AccountUtils';
import type { ApiRequest } from '@/network/Api';
import type { Sending } from './whileSending';

/** So many lost answers in a row count as a failure: a weak network loses one now and then, and that says nothing of what was sent. */
const tries = 5;
const pause = 1000;
/** How often the server is asked once nobody waits any more. It can lose what it likes then. */
const calmPause = 5000;

interface Options<T> {
  isUnderWay: (progress: T | null) => boolean;
  /** Between two questions, in milliseconds. */
  period?: number;
  onProgress?: (progress: T) => void;
}

/**
 * Asks how far something has come on its way to a machine until that has ended, also when the user has left, and holds the last answer. The
 * caller speaks of a failure. Holds nothing when the user has gone to another factory.
 */
export async function followSending<T>(sending: Sending, request: ApiRequest<T>, options: Options<T>) {
  const { isUnderWay, period = 0, onProgress } = options;
  const place = AccountUtils.getPlace();
  let lost = 0;
  for (;;) {
    const time = sending.isLeft ? calmPause : lost ? pause : period;
    await new Promise((done) => setTimeout(done, time));
    if (place !== AccountUtils.getPlace()) return undefined;
    const answer = await request.send({ showErrorMsg: false });
    lost = answer.isUnanswered ? lost + 1 : 0;
    if (lost && (lost < tries || sending.isLeft)) continue;
    if (answer.code !== '1' || !isUnderWay(answer.data)) return answer;
    if (answer.data) onProgress?.(answer.data);
  }
}
