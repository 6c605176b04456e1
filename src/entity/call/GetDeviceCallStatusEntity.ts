import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A kind of help that can be called to a machine. */
export const GetDeviceCallStatusEntity = entity({
  callTypeId: text,
  callTypeName: text,
  /** "2": it has been called already. */
  macStatus: text,
  callDuration: text,
  fixDuration: text,
  callNotes: text,
});
export type GetDeviceCallStatusEntity = RecordOf<typeof GetDeviceCallStatusEntity>;
