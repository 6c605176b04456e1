import { orNull } from '@/core_kit/json/entity';
import { parseJson } from '@/core_kit/json/parseJson';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { type OfferEntity, type QuotesRealTimeInfoEntity, RawMaterialEvent } from '@/entity/trading/OfferEntity';
import { isFloating } from './amounts';

type Listener = (quotations: QuotesRealTimeInfoEntity[]) => void;
const listeners = new Set<Listener>();

/** What a message of the price feed says, if it is about prices. */
function quotationsIn(message: string) {
  try {
    const { data } = parseJson(message) as { data?: unknown };
    return orNull(RawMaterialEvent).read(data)?.quotations ?? [];
  } catch {
    return [];
  }
}

/** Hands a message of the price feed to all pages that show prices. */
export function tellPrices(message: string) {
  const quotations = quotationsIn(message);
  for (const listener of listeners) listener(quotations);
}

/** Keeps the prices of these offers up to date as long as the page is open. `draw` shows them. */
export function followPrices(page: DvPageController, offers: () => OfferEntity[], draw = () => page.update()) {
  const follow: Listener = (quotations) => {
    for (const offer of offers().filter(isFloating)) {
      const found = quotations.find(({ instrumentId }) => instrumentId && instrumentId === offer.instrumentId);
      if (found) Object.assign(offer, { mainPrice: found.askPrice ?? offer.mainPrice, trend: found.trend });
    }
    draw();
  };
  listeners.add(follow);
  page.cancelToken.addEventListener('abort', () => listeners.delete(follow), { once: true });
}
