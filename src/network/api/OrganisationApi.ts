import { raw } from '@/core_kit/json/entity';
import { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { listOrNone } from '@/entity/fields';
import {
  AppPermitResult,
  ModulePermitResult,
  OrgProductEntity,
  OrgSearchEntity,
  PersonEntity,
} from '@/entity/organisation/OrganisationEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';

/** What people belong to: a department or a role. */
export type OrganizeType = 'branch' | 'role';

/** What is switched: a group of rights, a module, or a single right. */
export const PermitCategory = { group: '0', module: '1', right: '2' } as const;
/** Whose rights they are: those of a person. */
const pType = '1';

const post = (path: string, form: Values) => Api.post(path, undefined, { form, ...atOnce });
/** For a record as it is to be from now on: sent twice, it does no harm. */
const change = (path: string, form: Values) => Api.post(path, undefined, { form, ...atOnce, isRepeatable: true });

/** Departments, roles and people. Several ids go out with commas between. */
export const OrganisationApi = {
  getAllPeoples: () => Api.get('v2/GET/getAllPeoples', OrganizeEntity.list),
  searchOrgManage: (searchContent: string) =>
    Api.get({ imm: 'v3/GET/searchOrgManage', other: 'v2/GET/searchOrgManage' }, OrgSearchEntity, {
      query: { searchContent },
      showLoading: true,
    }),
  /** The people of a department or a role. */
  getSubBranchData: (organizeType: OrganizeType, pid: string | null) =>
    Api.get('v2/GET/getSubBranchData', listOrNone(OrganizeEntity), { query: { pid, organizeType } }),

  /** Makes a department or a role, directly below the company. */
  addSubSection: (organizeType: OrganizeType, pid: string | null, name: string | null) =>
    post('v2/POST/addSubSection', { pid, name, organizeType }),
  deleteOrganizeMember: (organizeType: OrganizeType, pid: string | null) =>
    post('v2/POST/deleteOrganizeMember', { pid, organizeType }),
  /** Moves people from one department or role into another; from none, it adds them to a role. */
  batchMobile: (organizeType: OrganizeType, pidList: string, pid: string | null, locPid: string | null) =>
    post('v2/POST/batchMobile', { pid, pidList, organizeType, locPid }),
  /** Takes people out of a role. */
  leaveRole: (pid: string | null, pidList: string) => post('v2/POST/batchDelete', { pid, pidList, organizeType: 'role' }),
  /** From now on the person has these roles and no others. */
  resetRoles: (personId: string | null, roleIds: (string | null)[]) =>
    post('v2/POST/resetRoles', { pid: roleIds, pidList: personId }),

  getPersonDetail: (pid: string | null) => Api.get('v3/GET/getPersonDetail', PersonEntity, { query: { pid } }),
  addPerson: (form: Values) => Api.post('v2/POST/addPerson', raw, { form, ...atOnce }),
  updatePersonInfo: (pid: string | null, form: Values) => change('v2/POST/updatePersonInfo', { ...form, pid }),
  deletePerson: (pidList: string | null) => post('v2/POST/batchDelete', { pidList }),

  getAppPermit: (pid: string | null) => Api.get('v3/GET/getAppPermit', AppPermitResult.list, { query: { pid, pType } }),
  getModulePermit: (pid: string | null, moduleId: string | null) =>
    Api.get('v2/GET/getModulePermit', ModulePermitResult, { query: { pid, moduleId, pType } }),
  openOrClosePermission: (pid: string | null, category: string, permitId: string | null, isOn: boolean) =>
    post('v2/POST/openOrClosePermission', { permitId, on: isOn ? '1' : '0', category, pid, pType }),

  getProductionUserList: () => Api.get('v1/GET/getProductionUserList', OrgProductEntity.list),
  /** As a JSON text, like those that are changed. */
  addProductionUser: (userData: string | null) => post('v1/POST/addProductionUser', { userData }),
  editProductionUser: (userData: string | null) => change('v1/POST/editProductionUser', { userData }),
  delProductionUser: (ids: string | null) => post('v1/POST/delProductionUser', { ids }),
};
