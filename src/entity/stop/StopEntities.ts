import { entity, intOrZero, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A time in which a machine stood still, by itself or because somebody said so. */
export const StopRecordListEntity = entity({
  stopId: named('downtimeId', text),
  machineName: named('deviceName', text),
  startTime: named('starttime', text),
  endTime: named('endtime', text),
  stopDuration: text,
  reason: text,
  comments: text,
  status: text,
  statusId: text,
});
export type StopRecordListEntity = RecordOf<typeof StopRecordListEntity>;

/** A stop that somebody has entered, and that goes on. */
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

/** A stop that somebody has entered, whether or not it has ended. */
const EnteredStop = entity({
  stopId: named('stopRecordId', text),
  machineName: text,
  startTime: named('recordTime', text),
  stopDuration: named('stopTime', text),
  stopReason: text,
  stopPerson: named('recordUserName', text),
});
export type EnteredStop = RecordOf<typeof EnteredStop>;

/** A page of them. */
export const GetMachineStopRecordEntity = entity({ pageCount: intOrZero, data: listOf(EnteredStop) });
