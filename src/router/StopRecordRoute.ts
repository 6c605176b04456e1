import { Navigator } from '@/core_kit/pages/Navigator';

export const goStopRecord = () => Navigator.push('/StopRecord');

export interface AddStopRecordArgs {
  /** The machine is given, and cannot be changed. */
  isHome: boolean;
  macId?: string | null;
  macName?: string | null;
}
/** Holds true once a stop has been entered. */
export const goAddStopRecord = ({ isHome = false, macId, macName }: Partial<AddStopRecordArgs> = {}) =>
  Navigator.push('/AddStopRecord', { isHome, macId, macName } satisfies AddStopRecordArgs);

export interface StopDetailArgs {
  downtimeId: string;
  /** Somebody has entered it. */
  isHandStop: boolean;
}
export const goStopDetail = (downtimeId: string, isHandStop: boolean) =>
  Navigator.push('/StopDetail', { downtimeId, isHandStop } satisfies StopDetailArgs);

export interface HandStopRecordListArgs {
  macId?: string | null;
}
/** The stops that people have entered, of one machine or of all. */
export const goHandStopRecordList = (macId?: string | null) =>
  Navigator.push('/HandStopRecordList', { macId } satisfies HandStopRecordListArgs);
