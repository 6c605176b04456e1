import { Navigator } from '@/core_kit/pages/Navigator';
import type { OrganizeEntity, SystemTypeEntity } from '@/entity/choose/OrganizeEntity';
import type { OrgAreaEntity } from '@/entity/organisation/OrgAreaEntity';

/** Lets the user choose a dialling code; nothing when he leaves without one. */
export const goUserAreaPage = (title?: string) =>
  Navigator.push('/UserAreaPage', { title }) as Promise<OrgAreaEntity | undefined>;
export const goOrgManageHome = () => Navigator.push('/OrgManageHome');
/** Closed with true when something was changed on the way. */
export const goOrgSearchList = () => Navigator.push('/OrgSearchList');

/** The business types that a person works in; those that are chosen already are joined by commas. */
export const goSelectSystemType = (initStr: string | null) =>
  Navigator.push('/selectSystemType', { initStr }) as Promise<SystemTypeEntity[] | undefined>;

export interface MoveArgs {
  /** People, and the department or role that they leave. */
  moved: { ids: string[]; from: string | null };
}
export interface SelectDepartmentArgs extends Partial<MoveArgs> {
  isMultiChoose?: boolean;
  /** Joined by commas. */
  chosenIds?: string | null;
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

export interface MembersArgs {
  /** Of the department or role. */
  pid: string | null;
  name: string | null;
}
export const goDepartManageDetail = (args: MembersArgs) => Navigator.push('/DepartManageDetail', args);
export const goRoleManageDetail = (args: MembersArgs) => Navigator.push('/RoleManageDetail', args);
/** Adds people to a role. True when that is done. */
export const goRoleAddPage = (roleId: string | null) =>
  Navigator.push('/RoleAddPage', { sectionId: roleId }) as Promise<true | undefined>;
/** Moves people out of a role into another one. True when that is done. */
export const goRoleMobileRolePage = (ids: string[], from: string | null) =>
  Navigator.push('/RoleMobileRole', { moved: { ids, from } }) as Promise<true | undefined>;

/** The pages of people are closed with true when something was changed. */
export const goUserAddManagePage = () => Navigator.push('/UserAddManagePage');
export const goUserEditManagePage = (personId: string | null) => Navigator.push('/UserEditManagePage', { recordId: personId });
export interface RolesOfPersonArgs {
  personId: string | null;
  /** Of those that he has, joined by commas. */
  roleIds: string;
}
/** The roles that a person has from now on; true when nobody knows whether he has them. */
export const goRoleOfUserManage = (args: RolesOfPersonArgs) =>
  Navigator.push('/RoleOfUserManage', args) as Promise<OrganizeEntity[] | true | undefined>;
export interface AppRightsArgs {
  /** Of the person. */
  pid: string | null;
  moduleId?: string | null;
}
/** What a person may do in the app. True when that was changed. */
export const goAppPermissionsList = (personId: string | null) => Navigator.push('/AppPermissionsList', { pid: personId });
/** The same in one module. */
export const goAppPermissionsSetting = (personId: string | null, moduleId: string | null) =>
  Navigator.push('/AppPermissionsSetting', { pid: personId, moduleId });

export const goOrgProductAddMorePage = () => Navigator.push('/OrgProductAddMorePage');
export interface ProductionUserArgs {
  userId: string | null;
  userName: string | null;
  jobNum: string | null;
}
export const goOrgProductAddEditSinglePage = (user: ProductionUserArgs) => Navigator.push('/OrgProductAddEditSinglePage', user);
