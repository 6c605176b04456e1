import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A time in which a machine stood still, by itself or because somebody said so. */
export const StopRecordListEntity = entity({
  stopId: named('downtimeId', text),
  machineName: named('deviceName', text),
  starttime: text,
  endtime: text,
  stopDuration: text,
  reason: text,
  comments: text,
  status: text,
  statusId: text,
});
export type StopRecordListEntity = RecordOf<typeof StopRecordListEntity>;
