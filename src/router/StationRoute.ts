import { Navigator } from '@/core_kit/pages/Navigator';
import type { MainStationListEntity } from '@/entity/station/MainStationEntities';

export interface MainStationArgs {
  isChoosing?: boolean;
}
export const pushMainStationManage = () => Navigator.push('/MainStationManage');
/** One that the box of a machine reports to: its code is its id. */
export const goChooseMainStation = () =>
  Navigator.push('/MainStationManage', { isChoosing: true }) as Promise<{ id: string | null; name: string | null } | undefined>;

/** True when it was changed. */
export const pushMainStationDetail = ({ stationId, stationCode }: MainStationListEntity) =>
  Navigator.push('/MainStationDetail', { stationId, stationCode }) as Promise<true | undefined>;
/** True when one was added. */
export const pushAddMainStation = () => Navigator.push('/AddMainStation') as Promise<true | undefined>;
/** The boxes that report by 4G. */
export const pushVisualMainStation = () => Navigator.push('/VisualMainStationDetail');
