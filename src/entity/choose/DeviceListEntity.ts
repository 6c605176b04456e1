import { entity, flag, listOf, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable, unsent } from '../fields';

/** A machine, another device or an assembly line that can be chosen. What does not belong to its kind is null. */
export const DeviceEntity = entity({
  ...choosable('machineId', 'machineName'),
  machineSN: text,
  picUrl: text,
  underRepair: flag,
  underMaintain: flag,
  // Whether it goes with what it is chosen for:
  associatedMold: flag,
  associatedProcedure: flag,
  associateProgram: flag,
  relevanceTdDocRoute: flag,
  /** Who made the controller. */
  ctrlManuf: text,
  connectWay: text,
  /** What is left for programs: kilobytes, and entries of the directory. */
  unusedCapacity: text,
  unusedCatalogue: text,
  /** Data is collected from it. */
  isMonitor: unsent(() => false),
});
export type DeviceEntity = RecordOf<typeof DeviceEntity>;

export const DeviceListEntity = entity({
  /** The machines whose data is collected. */
  monitor: listOf(DeviceEntity),
  other: listOf(DeviceEntity),
});
export type DeviceListEntity = RecordOf<typeof DeviceListEntity>;
