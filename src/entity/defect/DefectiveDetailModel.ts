import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/** All that is known of some defective products. */
export const DefectiveDetailModel = entity({
  personInCharge: text,
  productName: text,
  rejectsReason: text,
  rejectsReasonId: text,
  /** Pieces. */
  rejectsNumber: text,
  shift: text,
  shiftId: text,
  entryTime: text,
  /** Keys of pictures, with commas between. */
  rejectsImgs: text,
  remarks: text,
  productDate: text,
  planNo: text,
  machineName: named('macName', text),
  /** In kilograms. */
  defectiveWeight: text,
  /** Of one piece, in grams. */
  productWeight: text,
  processType: text,
  procedureName: named('processName', text),
  uniqueProductCode: text,
  taskNo: text,
  customs: listOf(CustomEntity),
});
export type DefectiveDetailModel = RecordOf<typeof DefectiveDetailModel>;
