import { Navigator } from '@/core_kit/pages/Navigator';

export const pushMacSpotCheckList = (macId?: string | null, macName?: string | null) =>
  Navigator.push('/MacSpotCheckTaskListPage', { macId, macName });
