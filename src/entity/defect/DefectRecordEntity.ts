import { entity, intOrZero, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** Defective products that somebody has entered, as lists show them. */
export const DefectRecordEntity = entity({
  rejectsId: text,
  productName: text,
  rejectsReason: text,
  rejectsNumber: text,
  entryPerson: text,
  entryTime: text,
  remarks: text,
  /** Keys of pictures, with commas between. */
  images: text,
  machineName: text,
  processType: text,
  uniqueProductCode: text,
});
export type DefectRecordEntity = RecordOf<typeof DefectRecordEntity>;

/** A page of them. */
export const DefectRecordsEntity = entity({
  generalPage: intOrZero,
  dataArray: listOf(DefectRecordEntity),
  rejectsList: listOf(entity({ rejectsReason: text, rejectsNumber: text })),
});
export type DefectRecordsEntity = RecordOf<typeof DefectRecordsEntity>;
