import { entity, orNull, text, type RecordOf } from '@/core_kit/json/entity';

/** What follows a stop that was entered: `repairStatus` is "1" for a repair of the mould, "2" for one of the machine. */
export const StopStartRecordEntity = entity({
  repairStatus: text,
  mold: orNull(entity({ moldId: text, moldName: text, moldNo: text })),
});
export type StopStartRecordEntity = RecordOf<typeof StopStartRecordEntity>;
