import { Navigator } from '@/core_kit/pages/Navigator';
import type { ListProductDefectiveEntity, OtherConclusionEntity } from '@/entity/unqualified/UnqualifiedEntities';

export const goUnqualifiedHomePage = () => Navigator.push('/UnqualifiedHomePage');

/** Whether something was recorded. */
type Changed = Promise<boolean | undefined>;
export const goAddUnqualifiedPage = () => Navigator.push('/AddUnqualifiedPage') as Changed;
export const goEditUnqualifiedPage = (unqualifiedId: string) =>
  Navigator.push('/EditUnqualifiedPage', { unqualifiedId, returnFlag: '0' }) as Changed;
/** Hands in again what had been taken back. */
export const goAgainEditUnqualifiedPage = (unqualifiedId: string) =>
  Navigator.replace('/EditUnqualifiedPage', { unqualifiedId, returnFlag: '1' }) as Changed;

export interface UnqualifiedArgs {
  unqualifiedId: string | null;
  /** The products, as their list shows them. */
  headerData?: ListProductDefectiveEntity;
}
/** What is to be done with them. */
export const goUnqualifiedVerdictPage = (args: UnqualifiedArgs) => Navigator.push('/UnqualifiedVerdictPage', args) as Changed;
/** What has caused them, and what will prevent more. */
export const goAnalyzeSolutionPage = (args: UnqualifiedArgs) => Navigator.push('/AnalyzeSolutionPage', args) as Changed;

export interface VerdictDetailArgs {
  conclusionId: string | null;
  /** All further conclusions of the review. */
  itemList: OtherConclusionEntity[];
  isCanEdit: boolean;
}
export const goUnqualifiedVerdictDetailPage = (args: VerdictDetailArgs) =>
  Navigator.push('/UnqualifiedVerdictDetailPage', args) as Changed;

export interface UnqualifiedDetailArgs {
  unqualifiedId: string;
  handleType: string;
  /** Its applicant has taken it back. */
  isRevoke: boolean;
}
export const goUnqualifiedDetailPage = (args: UnqualifiedDetailArgs) => Navigator.push('/UnqualifiedDetailPage', args) as Changed;
