import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A spare part in the plant's store. */
export const SparePartStockEntity = entity({
  spareId: text,
  spareNo: text,
  spareName: text,
  spec: text,
  quantity: text,
  unit: text,
});
export type SparePartStockEntity = RecordOf<typeof SparePartStockEntity>;

/** All that the plant knows of it. */
export const SparePartDetailEntity = entity({
  spareName: text,
  spareNo: text,
  parentName: text,
  quantity: text,
  spec: text,
  safeQuantity: text,
  suitMold: text,
  suitEquipment: text,
  position: text,
  comment: text,
});
