import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** What the user wants to buy at a price of his own, in the list of them. */
export const PendingOrderEntity = entity({
  orderId: text,
  productName: text,
  model: text,
  brandName: text,
  price: named('orderPrice', text),
  quantity: named('orderQuantity', text),
  status: named('orderStatus', text),
});
export type PendingOrderEntity = RecordOf<typeof PendingOrderEntity>;

/** A part of an order, or all of it, that was dealt. */
export const TradeListVoEntity = entity({ index: text, tradeTime: text, quantity: text, contractFile: text });

/** The same order in full. */
export const OrderDetailEntity = entity({
  orderNo: text,
  productName: text,
  model: text,
  brandName: text,
  price: text,
  unitName: text,
  freight: text,
  quantity: text,
  totalAmount: text,
  tradeQuantity: text,
  status: named('orderStatus', text),
  orderTime: text,
  address: text,
  trades: named('tradeList', listOf(TradeListVoEntity)),
});
export type OrderDetailEntity = RecordOf<typeof OrderDetailEntity>;

/** What the user has bought. The list of them leaves out the last lines. */
export const RawDealEntity = entity({
  tradeId: text,
  productName: text,
  model: text,
  brandName: text,
  price: text,
  quantity: text,
  totalAmount: text,
  tradeNo: text,
  unitName: text,
  freight: text,
  contractFile: text,
  address: text,
});
export type RawDealEntity = RecordOf<typeof RawDealEntity>;
