import { entity, flag, text, type RecordOf } from '@/core_kit/json/entity';

export const ScanDeviceDetailEntity = entity({
  machineId: text,
  machineNo: text,
  machineName: text,
  machineType: text,
  /** Its state in words, … */
  status: text,
  /** … and as a code. */
  statusInt: text,
  connectWay: text,
  pic: text,
  isInvalid: flag,
});
export type ScanDeviceDetailEntity = RecordOf<typeof ScanDeviceDetailEntity>;
