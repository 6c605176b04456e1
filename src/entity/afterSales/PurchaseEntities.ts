import { entity, listOf, named, raw, text, type RecordOf } from '@/core_kit/json/entity';

/** Spare parts that the user has asked the partner's service for. */
export const RepairBuyListEntity = entity({
  id: named('ID', text),
  processNo: named('LCBH', text),
  partsDemand: named('GZMS', text),
  date: named('APPDATE', text),
  /** "0" when the user has agreed to the price. */
  decision: named('ZT', text),
});
export type RepairBuyListEntity = RecordOf<typeof RepairBuyListEntity>;

/** What they would cost. */
export const QuotationEntity = entity({
  processNo: named('LCBH', text),
  date: named('APPDATE', text),
  customerName: named('CUSTOMERNAME', text),
  customerAddress: named('BUYERADDR', text),
  contactName: named('contactname', text),
  contactPhone: named('BUYERPHONE', text),
  offeror: named('bjr', text),
  offerorPhone: named('bjrdh', text),
  offerorEmail: named('bjremail', text),
  quotationNo: named('PRICENO', text),
  total: named('TOTALFEE', text),
  installation: named('MANFEE', text),
  packaging: named('TRAVELFEE', text),
  logistics: named('TRANPORTFEE', text),
  /** The parts as a table: its columns, and what stands in each row under the key of a column. */
  columns: named('tempFrontList', listOf(entity({ title: text, key: text }))),
  parts: named('dt1', listOf(raw)),
  expiration: named('EXPIRATION', text),
  payment: named('PAYTYPE', text),
  sellerName: named('SELLERNAME', text),
  bank: named('BANK', text),
  bankAccount: named('BANKACCOUNT', text),
  invoiceAddress: named('INVOICEADDR', text),
});
export type QuotationEntity = RecordOf<typeof QuotationEntity>;
