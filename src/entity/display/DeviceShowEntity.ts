import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** Whether the user wants a machine in the list: "1" shows it. */
export const DeviceShowEntity = entity({
  machineId: named('deviceId', text),
  machineName: named('deviceName', text),
  show: text,
});
export type DeviceShowEntity = RecordOf<typeof DeviceShowEntity>;
