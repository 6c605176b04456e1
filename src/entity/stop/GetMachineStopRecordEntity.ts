import { entity, intOrZero, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** A stop that somebody has entered. */
export const DataEntity = entity({
  stopRecordId: text,
  machineName: text,
  recordTime: text,
  stopTime: text,
  stopReason: text,
  recordUserName: text,
});
export type DataEntity = RecordOf<typeof DataEntity>;

/** A page of them. */
export const GetMachineStopRecordEntity = entity({ pageIndex: intOrZero, pageCount: intOrZero, data: listOf(DataEntity) });
