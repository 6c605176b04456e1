import { AccountUtils } from '@/account/AccountUtils';
import { DataCacheUtils } from '@/core_kit/DataCacheUtils';

const day = 86_400_000;
const keyOf = (offerId: string | null) => DataCacheUtils.createCacheKey('purchase', AccountUtils.getPhone(), offerId);

/** Offers of which the user may have bought, and nobody knows: he is asked before he buys again, whatever page or app he has closed meanwhile. */
export const unsurePurchases = {
  has: async (offerId: string | null) => Boolean(await DataCacheUtils.get(keyOf(offerId))),
  add: (offerId: string | null) => DataCacheUtils.save(keyOf(offerId), 'sent', day),
  delete: (offerId: string | null) => DataCacheUtils.save(keyOf(offerId), '', day),
};
