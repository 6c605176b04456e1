import { Navigator } from '@/core_kit/pages/Navigator';

export interface HomeQualityArgs {
  macId?: string | null;
  macName?: string | null;
  taskNo?: string | null;
  pushType?: string;
  /** The task that the defects belong to. */
  qualityTaskData?: { macId: string | null; taskNo: string | null; planNo: string | null; productName: string | null };
}
export const goHomeQualityPage = (args: HomeQualityArgs = {}) => Navigator.push('/HomeQualityPage', args);
