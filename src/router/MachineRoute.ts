import { Navigator } from '@/core_kit/pages/Navigator';
import type { AuxiliaryEntity } from '@/entity/auxiliary/AuxiliaryEntity';

/** `handle` suspends. */
export type TaskActionType = 'end' | 'handle';

export interface TaskActionArgs {
  machineId: string;
  taskIds: string[];
  actionType: TaskActionType;
}
/** True when tasks were ended or suspended. */
export const goTaskActionPage = (args: TaskActionArgs) => Navigator.push('/TaskActionPage', args) as Promise<true | undefined>;

export interface HomeCloudPanArgs {
  taskNo?: string | null;
  machineId: string | null;
  productId: string | null;
  mouldId: string | null;
}
/** What is known of how a machine makes its task: process parameters and documents. */
export const goHomeCloudPanPage = (args: HomeCloudPanArgs) => Navigator.push('/HomeCloudPanPage', args);

export const goAuxiliaryMacPage = (machineId: string) => Navigator.push('/AuxiliaryMacPage', { machineId });

export interface AuxiliaryArgs {
  auxiliary: AuxiliaryEntity;
}
export const goAuxiliarySetPage = (auxiliary: AuxiliaryEntity) => Navigator.push('/AuxiliarySetPage', { auxiliary });

export const goEnergyConsumptionMacPage = (machineId: string) => Navigator.push('/EnergyConsumptionMacPage', { machineId });
