import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMoldSpotCheckList = (moldId?: string | null, moldName?: string | null) =>
  Navigator.push('/MoldSpotCheckTaskListPage', { moldId, moldName });
