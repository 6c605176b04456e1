/*
 * Opens the pages of the equipment archive. For a single machine, the plant type picks the page
 * from one of two tables with the same keys, and the machine's arguments go along to it.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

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
  // "CNC" in `others` gives '/CncOtherDeviceAddAndDetailPage'. Null looks up the empty key, which
  // neither table has: then nothing opens and the promise gives undefined, as for an unknown type.
  const name = pages[systemType ?? ''];
  return name && Navigator.push(name, { ...device, onlyRead });
};
/** A machine that is connected to the data collection; in an assembly plant, a production line. */
export const goMonitorDeviceAddAndDetailPage = (systemType: string | null, machine: DeviceDetailArgs) =>
  open(monitored, systemType, machine);
export const goOtherDeviceAddAndDetailPage = (systemType: string | null, machine: DeviceDetailArgs) =>
  open(others, systemType, machine);
