import { Navigator } from '@/core_kit/pages/Navigator';

export const goStopRecord = () => Navigator.push('/StopRecord');

export interface AddStopRecordArgs {
  /** The machine is given, and cannot be changed. */
  isHome: boolean;
  machineId?: string | null;
  machineName?: string | null;
}
/** Holds true once a stop has been entered. */
export const goAddStopRecord = ({ isHome = false, machineId, machineName }: Partial<AddStopRecordArgs> = {}) =>
  Navigator.push('/AddStopRecord', { isHome, machineId, machineName } satisfies AddStopRecordArgs);

export interface StopDetailArgs {
  stopId: string;
  /** Somebody has entered it. */
  isHandStop: boolean;
}
export const goStopDetail = (stopId: string, isHandStop: boolean) =>
  Navigator.push('/StopDetail', { stopId, isHandStop } satisfies StopDetailArgs);

export interface HandStopRecordListArgs {
  machineId?: string | null;
}
/** The stops that people have entered, of one machine or of all. */
export const goHandStopRecordList = (machineId?: string | null) =>
  Navigator.push('/HandStopRecordList', { machineId } satisfies HandStopRecordListArgs);
