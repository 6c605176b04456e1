import { Navigator } from '@/core_kit/pages/Navigator';

export interface HomeQualityArgs {
  machineId?: string | null;
  machineName?: string | null;
  taskNo?: string | null;
  pushType?: string;
  /** The task that the defects belong to. */
  qualityTaskData?: { machineId: string | null; taskNo: string | null; planNo: string | null; productName: string | null };
}
export const goHomeQualityPage = (args: HomeQualityArgs = {}) => Navigator.push('/HomeQualityPage', args);

export interface AddDefectiveArgs {
  machineId: string;
  /** The tasks that have the defects, as far as they are known. */
  taskJson: { taskNo: string | null; planNo: string | null; productName: string | null }[];
}
/** Whether something was entered. */
const goAddDefective = (name: string) => (args: AddDefectiveArgs) => Navigator.push(name, args) as Promise<boolean | undefined>;
export const goAddDefectiveWeightPage = goAddDefective('/AddDefectiveWeightPage');
export const goAddDefectiveNumberPage = goAddDefective('/AddDefectiveNumberPage');

export const goAssemblyAddDefectivePage = goAddDefective('/AssemblyAddDefectivePage');

export interface DefectiveDetailArgs {
  rejectsId: string | null;
  /** The plant counts its defective products; else it weighs them. */
  isNumber: boolean;
}
/** Whether something has changed. */
export const goDefectiveDetailViewPage = (args: DefectiveDetailArgs) =>
  Navigator.push('/DefectiveDetailViewPage', args) as Promise<boolean | undefined>;

export interface CncDysDetailsArgs {
  rejectsId: string | null;
  /** It can only be read. */
  isDeleteAndEdit?: boolean;
}
/** What was entered about defective pieces. */
export const goCncDysDetailsPage = ({ rejectsId, isDeleteAndEdit = true }: CncDysDetailsArgs) =>
  Navigator.push('/CncDysDetailsPage', { rejectsId, isDeleteAndEdit }) as Promise<boolean | undefined>;
