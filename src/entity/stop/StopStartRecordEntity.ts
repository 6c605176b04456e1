import { entity, named, orNull, text, type RecordOf } from '@/core_kit/json/entity';

/** What follows a stop that was entered: `repairStatus` is "1" for a repair of the mould, "2" for one of the machine. */
export const StopStartRecordEntity = entity({
  repairStatus: text,
  mold: orNull(entity({ mouldId: named('moldId', text), mouldName: named('moldName', text), mouldNo: named('moldNo', text) })),
});
export type StopStartRecordEntity = RecordOf<typeof StopStartRecordEntity>;
