/*
 * Opens pages about a machine or an assembly task, wrapping the ids in the argument object pushed
 * with the path. Null ids are passed on as they are.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goCncParamDetailPage = (deviceId: string | null) => Navigator.push('/CncParamDetailPage', { deviceId });

export interface AssemblyParamDetailArgs {
  productLineId: string | null;
  taskNo: string | null;
  /** The station that shows first. */
  dataId: string | null;
}
/**
 * `satisfies` makes the compiler check the keys against the interface, without changing the object
 * that is pushed.
 */
export const goAssemblyParamDetailPage = (productLineId: string | null, taskNo: string | null, dataId: string | null) =>
  Navigator.push('/AssemblyParamDetailPage', { productLineId, taskNo, dataId } satisfies AssemblyParamDetailArgs);

/** The manual of the machine with this number. */
export const goDeviceInstructionsPage = (title: string | null, dataId: string | null) =>
  Navigator.push('/DeviceInstructionsPage', { title, dataId });
