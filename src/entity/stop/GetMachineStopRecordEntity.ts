import { entity, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A stop that somebody has entered. */
export const DataEntity = entity({
  stopRecordId: text,
  machineName: text,
  startTime: named('recordTime', text),
  stopDuration: named('stopTime', text),
  stopReason: text,
  stopPerson: named('recordUserName', text),
});
export type DataEntity = RecordOf<typeof DataEntity>;

/** A page of them. */
export const GetMachineStopRecordEntity = entity({ pageIndex: intOrZero, pageCount: intOrZero, data: listOf(DataEntity) });
