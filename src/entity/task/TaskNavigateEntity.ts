import { entity, named, orNull, raw, text, type RecordOf } from '@/core_kit/json/entity';

/** Where a task stands on its machine. */
export const TaskNavigateEntity = entity({
  produceNum: text,
  /** "0" has not started. */
  taskState: text,
  /** What the machine has recorded of the task; whole, for the pages that it is passed on to. */
  productionRecord: orNull(raw),
  /** The shift, by its id and its name. */
  tourId: text,
  tour: text,
  machineId: named('macId', text),
  machineName: named('macName', text),
  machineType: named('macType', text),
});
export type TaskNavigateEntity = RecordOf<typeof TaskNavigateEntity>;
