import { Navigator } from '@/core_kit/pages/Navigator';
import type { GroupEntity } from '@/entity/choose/GroupEntity';
import type { ModelEntry, OpcMacTypeEntity } from '@/entity/equipment/MachineArchiveEntities';

export const goDeviceHomePage = () => Navigator.push('/DeviceHomePage');
export const goEquipmentResumePage = (isOther: boolean, machineId: string | null) =>
  Navigator.push('/EquipmentResumePage', { machineId, isOther });

export interface DeviceDetailArgs {
  isAdd: boolean;
  machineId: string | null;
  onlyRead?: boolean;
}
type PageNames = Record<string, string>;

const monitored: PageNames = {
  IMM: '/ImmMonitorDeviceAddAndDetailPage',
  CNC: '/CncMonitorDeviceAddAndDetailPage',
  ASSEMBLY: '/AssyProductionLineAddAndDetailPage',
};
const others: PageNames = {
  IMM: '/ImmOtherDeviceAddAndDetailPage',
  CNC: '/CncOtherDeviceAddAndDetailPage',
  ASSEMBLY: '/AssyOtherDeviceAddAndDetailPage',
};
const open = async (pages: PageNames, systemType: string | null, { onlyRead = false, ...device }: DeviceDetailArgs) => {
  const name = pages[systemType ?? ''];
  return name && Navigator.push(name, { ...device, onlyRead });
};
/** A machine that is connected to the data collection; in an assembly plant, a production line. */
export const goMonitorDeviceAddAndDetailPage = (systemType: string | null, machine: DeviceDetailArgs) =>
  open(monitored, systemType, machine);
export const goOtherDeviceAddAndDetailPage = (systemType: string | null, machine: DeviceDetailArgs) =>
  open(others, systemType, machine);

export interface ChooseGroupArgs {
  /** The groups of devices that are not monitored. */
  isOther: boolean;
  /** They are called production lines. */
  isLine: boolean;
}
/** A group of machines; the one for all has no id. */
export const goDeviceClassificationPage = (args: ChooseGroupArgs) =>
  Navigator.push('/DeviceClassificationPage', args) as Promise<GroupEntity | undefined>;

export interface ChooseModelArgs {
  /** The kind of machine or the brand that was chosen, and what it offers. */
  from: ModelEntry;
}
/** The name of a model, which is chosen by the kind of machine and by its brand. */
export const goModelSelectionPage = () => Navigator.push('/ModelSelectionPage') as Promise<string | undefined>;
export const goDeviceBrandPage = (args: ChooseModelArgs) =>
  Navigator.push('/DeviceBrandPage', args) as Promise<string | undefined>;
export const goDeviceModelPage = (args: ChooseModelArgs) =>
  Navigator.push('/DeviceModelPage', args) as Promise<string | undefined>;
/** The same for machines whose data come by OPC. */
export const goOpcSelectMacTypePage = () => Navigator.push('/OpcSelectMacTypePage') as Promise<OpcMacTypeEntity | undefined>;
