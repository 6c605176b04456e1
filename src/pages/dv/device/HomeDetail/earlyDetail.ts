import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { DataCacheUtilsEx } from '@/page_kit/phone/DataCacheUtilsEx';

/** How long after the finger has left a machine the tap that opens its page may come. */
const tapMs = 500;

function ask(macId: string | null) {
  const life = new AbortController();
  const answer = MacDetailApi.getHomeMacDetail(macId).send({ cancelToken: life.signal });
  return { macId, life, answer, time: performance.now() };
}
let early: ReturnType<typeof ask> | undefined;

/** Under which the phone keeps what a machine's detail showed last. */
export const detailKeyOf = (macId: string | null) => DataCacheUtilsEx.newCacheKey('HomeMacDetailController', macId, 'V1');

/** Asks for the detail of a machine whose page is about to open. What was seen within the last hour shows at once, and is asked for later. */
export function askEarly(macId: string | null) {
  early = DataCacheUtils.recall(detailKeyOf(macId)) ? undefined : ask(macId);
}

/** The detail of this machine, if it was asked for: the request now ends with the page. */
export function takeEarly(macId: string | null, page: AbortSignal) {
  const asked = early;
  early = undefined;
  if (asked?.macId !== macId || performance.now() - asked.time > tapMs) return undefined;
  page.addEventListener('abort', () => asked.life.abort());
  return asked.answer;
}
