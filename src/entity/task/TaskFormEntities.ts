import { entity, flag, flagOrFalse, named, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

// What the server works out while a task or a plan is filled in.

export const GetAutomaticPlanNumberEntity = entity({
  PlanNumber: text,
  /** CNC plants: "3" lets each step begin when the one before it ends. */
  taskTimeSet: text,
});
export type GetAutomaticPlanNumberEntity = RecordOf<typeof GetAutomaticPlanNumberEntity>;

/** When a task would end; it counts only with `onOff`, of which assembly plants say nothing. */
export const CalculationTaskDateEntity = renamed(entity({ endTime: text, onOff: flag }), {
  endTime: ['planFinishDate'],
});
export type CalculationTaskDateEntity = RecordOf<typeof CalculationTaskDateEntity>;

/** What a product is made of. */
export const ProductDetailEntity = entity({
  spec: text,
  materialNo: named('materialId', text),
  materialName: text,
  tonerNo: named('tonerId', text),
  tonerName: text,
  /** In grams: a piece, and its share of the runner. */
  weight: text,
  headWeight: text,
  productColor: text,
  productColorId: text,
  remarks: text,
});
export type ProductDetailEntity = RecordOf<typeof ProductDetailEntity>;

export const MoldDetailEntity = entity({
  location: text,
  /** How many pieces it gives at a time. */
  output: text,
  /** Its cores, joined by commas. */
  cores: named('mouren', text),
  applicableModel: text,
});

/** A machine that a mould runs on. */
export const MoldDeviceEntity = entity({
  id: named('deviceId', text),
  name: named('deviceName', text),
  underRepair: flagOrFalse,
  underMaintain: flagOrFalse,
});
export type MoldDeviceEntity = RecordOf<typeof MoldDeviceEntity>;

/** A mould that makes a product. */
export const ProductMoldEntity = entity({
  id: named('moldId', text),
  name: named('moldName', text),
  output: named('moldQty', text),
});
