import { Navigator } from '@/core_kit/pages/Navigator';

export const goMoldManageListPage = (title?: string) => Navigator.push('/MoldManageListPage', { title });

export interface MoldEditArgs {
  mouldId: string;
  /** The mould can be edited, but not deleted, and its history stays away. */
  onlyEdit?: boolean;
  /** Called after the mould was changed or deleted. */
  refreshBack?: () => void;
}
export const goMoldEditManagePage = (args: MoldEditArgs) => Navigator.push('/MoldEditManagePage', args);
export const goMoldResumeManagePage = (mouldId: string) => Navigator.push('/MoldResumeManagePage', { mouldId });
