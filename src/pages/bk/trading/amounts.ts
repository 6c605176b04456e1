import { inOneLine } from '@/entity/inOneLine';
import type { OfferEntity } from '@/entity/trading/OfferEntity';
import type { RawAddressEntity } from '@/entity/trading/RawAddressEntity';
import { exactly, inFull, one, sumOf } from '@/page_kit/amount/decimals';
import type { Purchase } from '@/router/TradingRoute';

/** Whether the price follows that of an instrument. */
export const isFloating = ({ priceType }: OfferEntity) => priceType === '2';

/** Of one unit; null where nobody has said what it costs. */
export function priceOf(offer: OfferEntity) {
  const parts = [offer.mainPrice, isFloating(offer) ? offer.premium : null].filter((part) => part !== null);
  return parts.length ? inFull(parts.reduce((sum, part) => sum + exactly(part), 0n)) : null;
}

/** To four places at most; nothing where it is no number. */
export const figure = (text: string | null) => (Number.isNaN(Number(text)) ? null : text && sumOf([text]));

/** Whether so much can be bought. */
export const isMultiple = (quantity: number, least: string | null) =>
  quantity > 0 && exactly(String(quantity)) % exactly(least) === 0n;

export const placeOf = ({ provinceName, cityName, districtName, address }: RawAddressEntity) =>
  inOneLine([provinceName, cityName, districtName, address]);

interface Choices {
  quantity: number;
  /** A whole number, where the user names the price. */
  ownPrice?: string;
  unitFreight: string | null;
  address: RawAddressEntity;
}

/**
 * What is to be paid. The partner's service writes what comes of whole numbers alone without a point, as 73500, and with one where a price or a
 * freight of its own took part, as 710.0.
 */
export function purchaseOf(offer: OfferEntity, { quantity, ownPrice, unitFreight, address }: Choices): Purchase {
  const unitPrice = priceOf(offer);
  const price = exactly(ownPrice ?? unitPrice);
  const amount = price * BigInt(quantity);
  const freight = offer.isFreightIncluded ? 0n : exactly(unitFreight) * BigInt(quantity);
  const write = ownPrice === undefined ? inFull : (value: bigint) => String(value / one);
  return {
    offer,
    unitPrice,
    price: write(price),
    quantity: String(quantity),
    freight: offer.isFreightIncluded ? null : inFull(freight),
    amount: write(amount),
    totalAmount: (offer.isFreightIncluded ? write : inFull)(amount + freight),
    addressId: address.addressId,
    place: placeOf(address),
  };
}
