import { Navigator } from '@/core_kit/pages/Navigator';
import type { MaintenancePlanEntity } from '@/entity/maintenance/MaintenancePlanEntity';
import type { Target } from '@/entity/Target';

export interface MacMaintainHomeArgs {
  fromHome: '0' | '1';
  isScan: '0' | '1';
  /** The plant type that the scanned code names. */
  scanSystemType?: string | null;
  machineId?: string | null;
  machineName?: string | null;
}
export const goMacMaintainHomePage = ({ isScan = '0', ...machine }: Partial<Omit<MacMaintainHomeArgs, 'fromHome'>> = {}) =>
  Navigator.push('/MacMaintainHome', { ...machine, isScan, fromHome: '0' } satisfies MacMaintainHomeArgs);

// The pages of machines and of moulds are the same, under two names.

export interface MaintenanceArgs {
  maintenanceId: string | null;
  /** 0 waits, 1 has begun, 2 has ended: then it only shows. */
  checkStatus: number;
  /** It is shown where all that was done to a machine or mould is. */
  readOnly?: boolean;
  /** The machine or mould has been scanned already. */
  isScanned?: boolean;
}
const recordPage = { device: '/MacMaintainDetailsPage', mold: '/MoldMaintainDetailsPage' };
/** Closed with true when the maintenance has changed. */
export const goMaintenancePage = (target: Target, args: MaintenanceArgs) =>
  Navigator.push(recordPage[target], args) as Promise<true | undefined>;
/** The same in place of the form that has started it. */
export const showNewMaintenance = (target: Target, args: MaintenanceArgs) => Navigator.replace(recordPage[target], args);

export interface AddMaintenanceArgs {
  /** The plant type of the machine. */
  workshopId?: string;
  /** The machine or mould that the list is about. */
  chosen?: { id: string | null; name: string | null };
}
/** Starts a maintenance beside those that are planned. */
export const goAddMaintenancePage = (target: Target, args: AddMaintenanceArgs) =>
  Navigator.push(target === 'device' ? '/MacMaintainAddPage' : '/MoldMaintainAddPage', args) as Promise<true | undefined>;

export interface ChoosePlanArgs {
  data: MaintenancePlanEntity[];
  /** Said when the page opens. */
  openHint: string | null;
}
export const goChoosePlanPage = (args: ChoosePlanArgs) =>
  Navigator.push('/ChoosePlanPage', args) as Promise<MaintenancePlanEntity | undefined>;
