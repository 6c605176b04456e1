import { entity, flagOrFalse, text, type RecordOf } from '@/core_kit/json/entity';

/** All parameters of a mould in one file, and the machine that has uploaded it. */
export const MoldParamDetailEntity = entity({
  mdParamId: text,
  mdParamName: text,
  fileName: text,
  fileId: text,
  fileSize: text,
  uploadUserName: text,
  uploadTime: text,
  remark: text,
  machineName: text,
  machineId: text,
  machineType: text,
});
export type MoldParamDetailEntity = RecordOf<typeof MoldParamDetailEntity>;

/** A machine that such a file can be sent to. */
export const DistributeMacEntity = entity({
  machineId: text,
  machineName: text,
  machineType: text,
  /** The file comes from it. */
  status: flagOrFalse,
});
export type DistributeMacEntity = RecordOf<typeof DistributeMacEntity>;
