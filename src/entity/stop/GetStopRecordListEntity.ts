import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A stop that somebody has entered, and that has not ended. */
export const GetStopRecordListEntity = entity({
  stopId: text,
  machineId: text,
  machineName: text,
  startTime: text,
  stopReason: text,
  stopDuration: text,
  specialStopDuration: text,
  stopPerson: text,
});
export type GetStopRecordListEntity = RecordOf<typeof GetStopRecordListEntity>;
