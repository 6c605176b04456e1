import { Navigator } from '@/core_kit/pages/Navigator';
import type { GroupEntity } from '@/entity/choose/GroupEntity';
import type { MoldInstallToolsEntity } from '@/entity/scan/MoldInstallToolsEntity';
import type { ChosenMold } from './ChooseRoute';

export const goMoldManageListPage = (title?: string) => Navigator.push('/MoldManageListPage', { title });
export interface SelectMoldArgs {
  title?: string;
  /** What makes it comes first. */
  productId?: string | null;
  /** Asks how many pieces the mould is to give at a time, unless it is scanned; true unless said otherwise. */
  isPerMold?: boolean;
  /** The mould can be scanned. */
  isScan?: boolean;
}
export const goSelectMoldListPage = (args: SelectMoldArgs = {}) =>
  Navigator.push('/SelectMoldListPage', args) as Promise<ChosenMold | undefined>;
/** Closed with true when a mould was added. */
export const goMoldAddManagePage = () => Navigator.push('/MoldAddManagePage');

export interface MoldEditArgs {
  mouldId: string | null;
  /** The mould can be edited, but not deleted, and its history stays away. */
  onlyEdit?: boolean;
}
/** Closed with true when the mould was changed or deleted. */
export const goMoldEditManagePage = (args: MoldEditArgs) => Navigator.push('/MoldEditManagePage', args);
export const goMoldResumeManagePage = (mouldId: string | null) => Navigator.push('/MoldResumeManagePage', { mouldId });
/** What state a mould is in now, if the user has changed that; true when only the server knows. */
export const goMoldStatusManagePage = (mouldId: string | null) =>
  Navigator.push('/MoldStatusManagePage', { mouldId }) as Promise<{ id: string | null; name: string | null } | true | undefined>;
/** A class of moulds, or of products. */
export const goClassManagePage = (of: 'mould' | 'product') =>
  Navigator.push('/ClassManagePage', { type: of === 'mould' ? 1 : 0 }) as Promise<GroupEntity | undefined>;
export const goMoldFixtureManagePage = (data: MoldInstallToolsEntity[] | null) =>
  Navigator.push('/MoldFixtureManagePage', { data });
