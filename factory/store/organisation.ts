import { WorkFunction } from '../../src/entity/home/functionIds';
import { dice } from './dice';
import type { Group, Person } from './Plant';
import { kept, type Store } from './Store';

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
const companyId = '1';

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

/** A right of a person: whether he sees a tile of the workbench, or which buttons he may use, by their names in the app. */
interface Right extends Group {
  opens: string[];
}

/** What each person can be allowed to do in the app: areas, their modules, and what one does there. */
const rights: Record<string, Record<string, Record<string, string>>> = {
  生产管理: {
    任务单: { 查看: WorkFunction.tasks, 新增: 'taskOrder.add', 编辑: 'taskOrder.edit', 结束: 'taskOrder.end' },
    计划单: { 查看: WorkFunction.plans, 新增: 'planOrder.add', 排产: 'planOrder.assign' },
    生产报工: { 查看: WorkFunction.workReports, 报工: 'reportWork.add reportWork.addNoRecord', 审核: 'reportWork.check' },
  },
  质量管理: {
    质检: { 查看: WorkFunction.inspections, 检验: 'qualityCheck.add qualityCheck.edit', 判定: 'qualityCheck.check' },
    不合格品: { 查看: WorkFunction.unqualified, 登记: 'unqualified.add', 审核: 'unqualified.confirm' },
  },
  设备管理: {
    设备维修: {
      查看: WorkFunction.machineRepairs,
      报修: 'deviceFix.add',
      维修: 'deviceFix.accept deviceFix.edit deviceFix.finishFix',
      验收: 'deviceFix.pass deviceFix.notPass',
    },
    设备保养: { 查看: WorkFunction.machineMaintenance, 保养: 'deviceProtect.add' },
    设备点检: { 查看: WorkFunction.machineChecks, 点检: 'pointCheckDevice.add' },
  },
  物料管理: {
    领料: { 查看: WorkFunction.requisitions, 申请: 'materialReceive.add', 备料: 'materialReceive.prepare' },
    退料: { 查看: WorkFunction.returns, 申请: 'materialReturn.add' },
  },
};
export const appRights = Object.entries(rights).map(([name, modules], n) => ({
  id: `G${n + 1}`,
  name,
  modules: Object.entries(modules).map(([module, rights], m) => ({
    id: `G${n + 1}M${m + 1}`,
    name: module,
    rights: Object.entries(rights).map(([right, opens], r): Right => ({
      id: `G${n + 1}M${m + 1}R${r + 1}`,
      name: right,
      opens: opens.split(' '),
    })),
  })),
}));

/** The rights that were taken from somebody. */
export const takenRights = kept(() => new Map<Person, Set<string>>());

/** Tiles and buttons that somebody has lost with his rights. */
export function closedTo(store: Store, person: Person) {
  const taken = takenRights(store).get(person);
  if (!taken) return [];
  const all = appRights.flatMap(({ modules }) => modules.flatMap((module) => module.rights));
  return all.filter(({ id }) => taken.has(id)).flatMap(({ opens }) => opens);
}
