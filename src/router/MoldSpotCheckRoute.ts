import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMoldSpotCheckList = (moldId?: string | null, moldName?: string | null) =>
  Navigator.push('/MoldSpotCheckTaskListPage', { moldId, moldName });
/** Says which mould checks the lists show. Closed with true when that has changed. */
export const goMoldSpotCheckSettingPage = () => Navigator.push('/MoldSpotCheckSettingPage') as Promise<true | undefined>;
