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

export interface AddDefectiveArgs extends Pick<HomeQualityArgs, 'pushType' | 'qualityTaskData'> {
  macId: string;
  /** The tasks that may have the defects. */
  taskJson: { taskNo: string | null; planNo: string | null; productName: string | null }[];
}
/** Whether something was entered. */
const goAddDefective = (name: string) => (args: AddDefectiveArgs) => Navigator.push(name, args) as Promise<boolean | undefined>;
export const goAddDefectiveWeightPage = goAddDefective('/AddDefectiveWeightPage');
export const goAddDefectiveNumberPage = goAddDefective('/AddDefectiveNumberPage');

export interface CncDysDetailsArgs {
  rejectsId: string | null;
  /** It was found by its code. */
  isScan?: boolean;
  isDeleteAndEdit?: boolean;
}
/** What was entered about defective pieces. */
export const goCncDysDetailsPage = ({ rejectsId, isScan = false, isDeleteAndEdit = true }: CncDysDetailsArgs) =>
  Navigator.push('/CncDysDetailsPage', { rejectsId, isScan, isDeleteAndEdit });
