import { entity, flagOrFalse, named, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';

/** What may keep a task's machine and mould from being used. */
export const GetTaskAssociatedDeviceMoldStatusEntity = entity({
  /** Under repair, under maintenance. */
  isDeviceFix: flagOrFalse,
  isDeviceMaintenance: flagOrFalse,
  isMoldFix: flagOrFalse,
  isMoldMaintenance: flagOrFalse,
  isMoldProduce: flagOrFalse,
  machineName: named('macName', textOrEmpty),
  mouldName: named('moldName', textOrEmpty),
});
export type GetTaskAssociatedDeviceMoldStatusEntity = RecordOf<typeof GetTaskAssociatedDeviceMoldStatusEntity>;
