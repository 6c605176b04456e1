import { Navigator } from '@/core_kit/pages/Navigator';

export const goUnqualifiedHomePage = () => Navigator.push('/UnqualifiedHomePage');

/** The products, as their list shows them. */
export interface UnqualifiedHead {
  productName: string | null;
  productNum: string | null;
  productPic: string | null;
  machineName: string | null;
  createUserId: string | null;
  createUserName: string | null;
  createTime: string | null;
}
export interface AnalyzeSolutionArgs {
  unqualifiedId: string | null;
  headerData?: UnqualifiedHead;
}
/** What has caused them, and what will prevent more. */
export const goAnalyzeSolutionPage = (args: AnalyzeSolutionArgs) => Navigator.push('/AnalyzeSolutionPage', args);

export interface UnqualifiedDetailArgs {
  unqualifiedId: string;
  handleType: string;
  /** Its applicant has taken it back. */
  isRevoke: boolean;
}
export const goUnqualifiedDetailPage = (args: UnqualifiedDetailArgs) => Navigator.push('/UnqualifiedDetailPage', args);
