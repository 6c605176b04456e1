import { Navigator } from '@/core_kit/pages/Navigator';
import type { OrganizeEntity, SystemTypeEntity } from '@/entity/choose/OrganizeEntity';
import type { OrgAreaEntity } from '@/entity/orgManage/OrgAreaEntity';

/** Lets the user choose a dialling code; nothing when he leaves without one. */
export const goUserAreaPage = (title?: string) =>
  Navigator.push('/UserAreaPage', { title }) as Promise<OrgAreaEntity | undefined>;
export const goOrgManageHome = () => Navigator.push('/OrgManageHome');

/** The business types that a person works in; those that are chosen already are joined by commas. */
export const goSelectSystemType = (initStr: string | null) =>
  Navigator.push('/selectSystemType', { initStr }) as Promise<SystemTypeEntity[] | undefined>;

export interface SelectDepartmentArgs {
  isMultiChoose?: boolean;
  /** Joined by commas. */
  chosenIds?: string | null;
  /** In place of a choice, these people move into the department that is tapped. */
  moved?: { ids: string[]; from: string | null };
}
export const goSelectDepartment = async () => {
  const chosen = (await Navigator.push('/selectDept')) as OrganizeEntity[] | undefined;
  return chosen?.[0];
};
export const goSelectDepartments = (chosenIds?: string | null) =>
  Navigator.push('/selectDept', { isMultiChoose: true, chosenIds }) as Promise<OrganizeEntity[] | undefined>;
/** Moves people out of a department into another one. True when that is done. */
export const goMoveToDepartment = (ids: string[], from: string | null) =>
  Navigator.push('/selectDept', { moved: { ids, from } }) as Promise<true | undefined>;
/** Anything but nothing says that there is a new department. */
export const goAddDepartment = () => Navigator.push('/addDept');
