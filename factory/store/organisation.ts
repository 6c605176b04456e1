import { dice } from './dice';
import type { Group, Person } from './Plant';
import { kept } from './Store';

export interface Role extends Group {
  people: Set<Person>;
  /** It is there from the start: nobody can move into it, or delete it. */
  isSystem: boolean;
}
/** Somebody without a login, whom the plant only knows by name and number. */
export interface ProductionUser extends Group {
  no: string;
}

const idsOf = (names: string[]) => [...new Set(names)].map((name, n): Group => ({ id: String(n + 1), name }));
/** Above all departments. */
export const companyId = '1';

/** How the firm is made up. A person names his one department himself; he can have several roles. */
export const organisation = kept(({ people, names }) => {
  const { pick } = dice('production users');
  const roleOf = (role: Group, n: number): Role => {
    const holders = people.filter(({ job }) => job === role.name);
    return { ...role, people: new Set(holders), isSystem: n === 0 };
  };
  return {
    company: { pid: companyId, name: names.firm },
    departments: idsOf(people.map(({ department }) => department)),
    roles: idsOf(people.map(({ job }) => job)).map(roleOf),
    productionUsers: Array.from({ length: 24 }, (_, n): ProductionUser => {
      const name = names.person(pick(names.surnames), pick(n % 2 ? names.women : names.men));
      return { id: String(501 + n), name, no: `SC${String(n + 1).padStart(3, '0')}` };
    }),
  };
});

/** What each person can be allowed to do in the app: areas, their modules, and what one does there. */
export const appRights = (
  [
    ['生产管理', { 任务单: '查看 新增 编辑 结束', 计划单: '查看 新增 排产', 生产报工: '查看 报工 审核' }],
    ['质量管理', { 质检: '查看 检验 判定', 不合格品: '查看 登记 审核' }],
    ['设备管理', { 设备维修: '查看 报修 维修 验收', 设备保养: '查看 保养', 设备点检: '查看 点检' }],
    ['物料管理', { 领料: '查看 申请 备料', 退料: '查看 申请' }],
  ] as const
).map(([name, modules], n) => ({
  id: `G${n + 1}`,
  name,
  modules: Object.entries(modules).map(([module, rights], m) => ({
    id: `G${n + 1}M${m + 1}`,
    name: module,
    rights: rights.split(' ').map((right, r): Group => ({ id: `G${n + 1}M${m + 1}R${r + 1}`, name: right })),
  })),
}));

/** The rights that were taken from somebody. */
export const takenRights = kept(() => new Map<Person, Set<string>>());
