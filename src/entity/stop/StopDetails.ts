import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** All about one stop. */
export const StopDetails = entity({
  deviceName: text,
  downtimeStart: text,
  downtimeEnd: text,
  stopDuration: text,
  stopReason: text,
  workerName: text,
  endOperatorName: text,
  note: text,
});
export type StopDetails = RecordOf<typeof StopDetails>;
