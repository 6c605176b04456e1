import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { DataCacheUtilsEx } from '../phone/DataCacheUtilsEx';

/** How long after the finger has left a machine the tap that opens its page may come. */
const tapMs = 500;

function ask(machineId: string | null) {
  const life = new AbortController();
  return { machineId, life, answer: MacDetailApi.getHomeMacDetail(machineId).send({ cancelToken: life.signal }) };
}
let early: ReturnType<typeof ask> | undefined;

/** Under which the phone keeps what a machine's detail showed last. */
export const detailKeyOf = (machineId: string | null) => DataCacheUtilsEx.newCacheKey('HomeMacDetailController', machineId, 'V1');

/** Asks for the detail of a machine whose page is about to open; when none does, after a long press for instance, the request ends. */
export function askEarly(machineId: string | null) {
  // What was seen within the last hour shows at once, and is asked for later.
  if (DataCacheUtils.recall(detailKeyOf(machineId))) return;
  early?.life.abort();
  const asked = ask(machineId);
  early = asked;
  setTimeout(() => {
    if (early !== asked) return;
    early = undefined;
    asked.life.abort();
  }, tapMs);
}

/** The detail of this machine, if it was asked for: the request now ends with the page. */
export function takeEarly(machineId: string | null, page: AbortSignal) {
  if (early?.machineId !== machineId) return undefined;
  const { answer, life } = early!;
  early = undefined;
  page.addEventListener('abort', () => life.abort());
  return answer;
}
