/*
 * Opens the parameter pages of a machine or a production line, and the instructions.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goCncParamDetailPage = (machineId: string | null) => Navigator.push('/CncParamDetailPage', { machineId });

export interface AssemblyParamArgs {
  productLineId: string | null;
  taskNo: string | null;
  dataId: string | null;
}
export const goAssemblyParamDetailPage = (args: AssemblyParamArgs) => Navigator.push('/AssemblyParamDetailPage', args);
/**
 * Both are nullable strings, so the compiler does not notice when they are swapped.
 */
export const goDeviceInstructionsPage = (title: string | null, dataId: string | null) =>
  Navigator.push('/DeviceInstructionsPage', { title, dataId });
