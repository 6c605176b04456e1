import { entity, flagOrFalse, named, text, type RecordOf } from '@/core_kit/json/entity';

/** The process parameters of a machine as they were at some time. */
export const RecentUploadEntity = entity({
  backupPerson: text,
  isSigmatek: flagOrFalse,
  fileName: text,
  backupId: text,
  backupDate: text,
  /** There are pictures with them. */
  isImg: flagOrFalse,
  /** Says which page shows them. */
  machineType: named('macType', text),
  fileType: text,
  productName: text,
  /** The system recommends them, for this time. */
  isSystem: flagOrFalse,
  paramTime: text,
});
export type RecentUploadEntity = RecordOf<typeof RecentUploadEntity>;
