import { entity, flag, text, type RecordOf } from '@/core_kit/json/entity';

/** The steps of quality control that the plant has switched on. */
export const DeviceFlowEntity = entity({
  openChangeMoldFlow: flag,
  openFirstCheckFlow: flag,
  openInspectionCheckFlow: flag,
  openEndInspectionFlow: flag,
});
export type DeviceFlowEntity = RecordOf<typeof DeviceFlowEntity>;

/** How far a machine's tasks have come. The server says "1" of a step that is done; `flowSteps` makes of it what the screen shows. */
export const DeviceFlowStatusEntity = entity({
  changeMoldStatus: text,
  firstCheckStatus: text,
  inspectionCheckStatus: text,
  debugStatus: text,
});
export type DeviceFlowStatusEntity = RecordOf<typeof DeviceFlowStatusEntity>;
