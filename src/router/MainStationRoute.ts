import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMainStationManage = () => Navigator.push('/MainStationManage');
/** One that the box of a machine reports to: its code is its id. */
export const goChooseMainStation = () =>
  Navigator.push('/MainStationManage', { isChoosing: true }) as Promise<{ id: string | null; name: string | null } | undefined>;
