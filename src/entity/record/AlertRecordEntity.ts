import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** An alarm of a machine, in the server's words. */
export const AlertRecordEntity = entity({
  name: text,
  alarmStartTime: text,
  alarmEndTime: text,
  alarmContent: text,
  timeOfUse: text,
});
export type AlertRecordEntity = RecordOf<typeof AlertRecordEntity>;
