import { Navigator } from '@/core_kit/pages/Navigator';
import type { MoldInstallToolsEntity } from '@/entity/scan/MoldInstallToolsEntity';
import type { TransferOrderEntity } from '@/entity/scan/TransferOrderEntity';

// What the scan button opens
export const goShowScanResultPage = (text: string) => Navigator.push('/ShowScanResultPage', { text });
export const goWebLoginPage = (uuid: string) => Navigator.push('/WebLoginPage', { uuid });
export const goMoldOperationPage = (mouldId: string) => Navigator.push('/MoldOperationPage', { mouldId });
export const goMoldInstallToolsPage = (data: MoldInstallToolsEntity[] | null) =>
  Navigator.push('/MoldInstallToolsPage', { data });
export interface DeviceOperationArgs {
  machineId: string | null;
  machineType: string | null;
  systemType: string | null;
}
export const goDeviceOperationPage = (machineId: string | null, machineType: string | null, systemType: string | null) =>
  Navigator.push('/DeviceOperationPage', { machineId, machineType, systemType } satisfies DeviceOperationArgs);
export const goTaskOperationPage = (data: TransferOrderEntity) => Navigator.push('/TaskOperationPage', { data });
