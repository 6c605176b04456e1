import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** Which stops the user wants to see; the server keeps it, and lists no others. */
export const GetShutdownScreeningEntity = entity({
  /** "0" stops with one of the reasons, "1" those without any, "2" both, "3" nothing was chosen. */
  isItNecessary: text,
  /** Minutes. */
  lowerStopTime: text,
  upperStopTime: text,
  isSelectAll: text,
  stopReasonList: listOf(entity({ stopReasonId: text, stopReasonName: text })),
});
export type GetShutdownScreeningEntity = RecordOf<typeof GetShutdownScreeningEntity>;
