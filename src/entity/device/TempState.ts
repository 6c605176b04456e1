import { entity, named, orNull, text, type Field, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../fields';
import { DeviceFlowEntity, DeviceFlowStatusEntity } from './DeviceFlowEntity';
import { HomeMacDetailEntity, type TaskEntity } from './HomeMacDetailEntity';

const yesOrNo: Field<boolean | null> = { read: (value) => (typeof value === 'boolean' ? value : null), write: (value) => value };
const flowStatus: Field<DeviceFlowStatusEntity> = {
  read: (value) => DeviceFlowStatusEntity.read(value ?? {}),
  write: DeviceFlowStatusEntity.write,
};

/** What the screen of a machine shows; it is kept for the next time that the machine is opened. */
export const TempState = entity({
  detail: orNull(HomeMacDetailEntity),
  /** The mould in production. */
  mouldId: named('moldId', text),
  mouldName: named('moldName', text),
  /** Which lights the machine has. */
  showHotStatus: yesOrNo,
  showMotorStatus: yesOrNo,
  showMoldAdjustStatus: yesOrNo,
  /** The picture of its run mode, or none. */
  runPicture: named('deviceRunType', text),
  deviceFlow: orNull(DeviceFlowEntity),
  /** Of each step: "-1" not shown, "0" not yet reachable, "1" done, "2" the current one. */
  deviceFlowStatus: flowStatus,
  /** The task whose page shows. */
  currentTask: unsent<TaskEntity | null>(() => null),
  /** The product in production. */
  productId: unsent<string | null>(() => null),
});
export type TempState = RecordOf<typeof TempState>;

/** A machine without a task has none, or a single one without a number. */
export function isNoWorkTask({ detail }: TempState) {
  const tasks = detail?.tasks ?? [];
  return tasks.length < 2 && !tasks[0]?.taskNo;
}
