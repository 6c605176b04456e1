import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMoldSpotCheckList = (mouldId?: string | null, mouldName?: string | null) =>
  Navigator.push('/MoldSpotCheckTaskListPage', { mouldId, mouldName });
/** Says which mould checks the lists show. Closed with true when that has changed. */
export const goMoldSpotCheckSettingPage = () => Navigator.push('/MoldSpotCheckSettingPage') as Promise<true | undefined>;
