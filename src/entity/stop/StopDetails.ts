import { entity, listOf, named, text, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';

/** All about one stop. */
export const StopDetails = entity({
  machineName: named('deviceName', text),
  downtimeStart: text,
  downtimeEnd: text,
  stopDuration: text,
  stopReason: text,
  workerName: text,
  endOperatorName: text,
  note: text,
  customs: listOf(CustomEntity),
});
export type StopDetails = RecordOf<typeof StopDetails>;
