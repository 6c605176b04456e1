import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A material to choose. */
export const SelectMaterialEntity = entity({
  ...choosable('materialId', 'materialName'),
  no: named('materialNo', text),
  spec: text,
  unit: text,
  /** What it is used in. */
  dosageUnit: text,
  supplier: text,
  /** Its place in the store. */
  seatNum: text,
});
export type SelectMaterialEntity = RecordOf<typeof SelectMaterialEntity>;
