import { entity, flag, text, type RecordOf } from '@/core_kit/json/entity';

/** A call for help, as the lists show it. */
export const CallListEntity = entity({
  id: text,
  machineId: text,
  machineName: text,
  callTypeName: text,
  callNotes: text,
  operator: text,
  dateTime: text,
  /** It was sent back when it was to be confirmed. */
  isBack: flag,
  /** Those who are to handle it, joined by commas. */
  executorId: text,
  executorName: text,
  /** Whether the user may choose them. */
  hasPermission: flag,
  /** Somebody has to confirm that it has been handled. */
  needConfirm: flag,
});
export type CallListEntity = RecordOf<typeof CallListEntity>;
