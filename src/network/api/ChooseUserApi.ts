import { UserGroupEntity } from '@/entity/choose/UserEntity';
import { Api } from '../Api';

/** Who is asked for; each list heeds the department, the role and some of the rest. */
interface UserQuery {
  departmentId: string | null;
  roleId: string | null;
  sysType?: string;
  processType?: string;
  /** What the people are linked to, and the record that it is about. */
  linkType: string;
  id?: string | null;
}

const listOf =
  (path: string, names: (keyof UserQuery)[], showLoadingDelay = 0) =>
  (query: UserQuery) =>
    Api.get(path, UserGroupEntity, {
      query: Object.fromEntries(['departmentId' as const, 'roleId' as const, ...names].map((name) => [name, query[name]])),
      showLoadingDelay,
    });

/** The people that can be chosen for a purpose. */
export const ChooseUserApi = {
  getMoldMaintenanceStaff: listOf('moldFix/v3/GET/getMaintenanceStaff', ['processType']),
  getMaintenanceStaff: listOf('deviceFix/v3/GET/getMaintenanceStaff', ['processType', 'sysType']),
  getAllExecutorWithLink: listOf('v1/GET/getAllExecutorWithLink', ['linkType', 'sysType', 'id'], 300),
  getAllPersonWithLink: listOf('v2/GET/getAllPersonWithLink', ['linkType', 'sysType', 'id']),
};
