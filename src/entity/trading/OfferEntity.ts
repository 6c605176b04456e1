import { entity, flag, int, named, text, type RecordOf } from '@/core_kit/json/entity';
import { decimal, listOrNone, renamed } from '../fields';

/** Raw material that the partner firm offers. A list says less of it than the offer's own page. */
export const OfferEntity = renamed(
  entity({
    offerId: named('orderId', text),
    productId: text,
    productName: text,
    model: text,
    brandName: text,
    /** "2": the price floats with that of the instrument; otherwise it is fixed. */
    priceType: text,
    priceTypeName: text,
    mainPrice: decimal,
    /** What a floating price is higher than that of the instrument. */
    premium: decimal,
    instrumentId: named('instrumentID', text),
    /** 1 when the price has risen last, -1 when it has fallen. */
    trend: named('upDown', int),
    leftQuantity: text,
    /** Only multiples of it can be bought. */
    leastQuantity: named('minShippingQuantity', text),
    unitName: text,
    isFreightIncluded: flag,
    /** Where it is delivered from. */
    cityCode: text,
  }),
  { instrumentID: ['instrumentId'] },
);
export type OfferEntity = RecordOf<typeof OfferEntity>;

/** What an instrument is dealt at now. */
export const QuotesRealTimeInfoEntity = entity({
  instrumentId: named('instrumentID', text),
  askPrice: named('askPrice1', decimal),
  trend: named('upDown', int),
});
export type QuotesRealTimeInfoEntity = RecordOf<typeof QuotesRealTimeInfoEntity>;

/** A message of the price feed. */
export const RawMaterialEvent = entity({ quotations: named('quotationInList', listOrNone(QuotesRealTimeInfoEntity)) });

/** A variety of raw material, and the instruments that its price follows. */
export const CategoryEntity = entity({
  id: named('categoryId', text),
  name: named('categoryName', text),
  code: named('categoryCode', text),
  instrumentIds: text,
});
export type CategoryEntity = RecordOf<typeof CategoryEntity>;
