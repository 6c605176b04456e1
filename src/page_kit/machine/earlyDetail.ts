import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import { MacDetailApi } from '@/network/api/MacDetailApi';
import { DataCacheUtilsEx } from '../phone/DataCacheUtilsEx';

/** How long after the finger has left a machine the tap that opens its page may come. */
const tapMs = 500;

function ask(macId: string | null) {
  const life = new AbortController();
  return { macId, life, answer: MacDetailApi.getHomeMacDetail(macId).send({ cancelToken: life.signal }) };
}
let early: ReturnType<typeof ask> | undefined;

/** Under which the phone keeps what a machine's detail showed last. */
export const detailKeyOf = (macId: string | null) => DataCacheUtilsEx.newCacheKey('HomeMacDetailController', macId, 'V1');

/** Asks for the detail of a machine whose page is about to open; when none does, after a long press for instance, the request ends. */
export function askEarly(macId: string | null) {
  // What was seen within the last hour shows at once, and is asked for later.
  if (DataCacheUtils.recall(detailKeyOf(macId))) return;
  early?.life.abort();
  const asked = ask(macId);
  early = asked;
  setTimeout(() => {
    if (early !== asked) return;
    early = undefined;
    asked.life.abort();
  }, tapMs);
}

/** The detail of this machine, if it was asked for: the request now ends with the page. */
export function takeEarly(macId: string | null, page: AbortSignal) {
  if (early?.macId !== macId) return undefined;
  const { answer, life } = early!;
  early = undefined;
  page.addEventListener('abort', () => life.abort());
  return answer;
}
