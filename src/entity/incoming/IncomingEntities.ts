import { entity, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CheckItemEntity } from '../check/CheckItemEntity';
import { judgedSheet } from '../check/JudgedSheet';

/** What a supplier has brought, and how far its inspection has come. */
const delivery = {
  checkoutNo: text,
  checkoutTime: text,
  materialId: text,
  materialNo: text,
  materialName: text,
  quantity: text,
  batchNo: text,
  supplier: text,
  /** Its place in the store. */
  storageNo: text,
  remark: text,
  /** Who has inspected it. */
  person: text,
  qtyInspected: intOrZero,
  totalQtyTestItems: intOrZero,
};

/** The inspection of a delivery, as lists have it. */
export const IncomingEntity = entity({
  ...delivery,
  id: text,
  /** "1" */
  invalid: text,
  /** The name of the verdict. */
  result: text,
  /** Those who are to inspect it, joined by commas. */
  executorId: text,
  executorName: named('executors', text),
});
export type IncomingEntity = RecordOf<typeof IncomingEntity>;

/** The same with all that was found. */
export const IncomingDetailEntity = entity({
  ...delivery,
  ...judgedSheet,
  remarks: named('note', text),
  /** What the pieces of the sample are counted in. */
  inspectionUnit: text,
  items: named('checkItem', listOf(CheckItemEntity)),
});
export type IncomingDetailEntity = RecordOf<typeof IncomingDetailEntity>;

/** How many deliveries wait, and are being inspected. */
export const CheckMaterialNumEntity = entity({ waitCheckNum: intOrZero, underCheckNum: intOrZero });
export type CheckMaterialNumEntity = RecordOf<typeof CheckMaterialNumEntity>;
