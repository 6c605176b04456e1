import { UserChoices, type FunctionEntity } from '@/account/UserChoices';
import { KeyValueNativeUtil } from '@/core_kit/host/KeyValueNativeUtil';
import { PackageInfo } from '@/core_kit/PackageInfo';
import { MachineTab, WorkFunction } from '@/entity/home/functionIds';
import { S } from '@/resources/S';

interface HomeFunction {
  id: string;
  name: () => string;
  /** The functions of the workbench that grant it. */
  workIds: string[];
  startsOff?: true;
}

/** In the order that a user starts with. */
const homeFunctions: HomeFunction[] = [
  { id: MachineTab.tasks, name: () => S.loaded.task_label, workIds: [WorkFunction.tasks] },
  { id: MachineTab.stops, name: () => S.loaded.stop_label, workIds: [WorkFunction.stops] },
  { id: MachineTab.defects, name: () => S.loaded.bad_goods, workIds: [WorkFunction.defects] },
  { id: MachineTab.inspections, name: () => S.loaded.quality_check_short, workIds: [WorkFunction.inspections] },
  { id: MachineTab.workReports, name: () => S.loaded.report_work, workIds: [WorkFunction.workReports] },
  {
    id: MachineTab.spotChecks,
    name: () => S.loaded.point_check,
    workIds: [WorkFunction.machineChecks, WorkFunction.mouldChecks],
    startsOff: true,
  },
  {
    id: MachineTab.maintenance,
    name: () => S.loaded.maintenance_label,
    workIds: [WorkFunction.machineMaintenance, WorkFunction.mouldMaintenance],
    startsOff: true,
  },
  {
    id: MachineTab.repairs,
    name: () => S.loaded.fix_label,
    workIds: [WorkFunction.machineRepairs, WorkFunction.mouldRepairs],
    startsOff: true,
  },
  { id: MachineTab.calls, name: () => S.loaded.call_service_now, workIds: [WorkFunction.calls], startsOff: true },
  { id: MachineTab.records, name: () => S.loaded.product_label, workIds: [WorkFunction.productionRecords], startsOff: true },
];

/** The host keeps it for all users of the phone. */
const ARRANGED_BEFORE = 'isFirstChangeHomeFunctions';

/** Adds the functions that an order lacks, switched on, each beside its neighbour in the usual order. */
export function completeOrder(order: FunctionEntity[]): FunctionEntity[] {
  const ids = homeFunctions.map(({ id }) => id);
  const complete = order.filter(({ id }) => ids.includes(id));
  ids.forEach((id, i) => {
    const places = ids.map((other) => complete.findIndex((entry) => entry.id === other));
    if (places[i] !== -1) return;
    const isThere = (place: number) => place !== -1;
    const before = places.slice(0, i).findLast(isThere);
    const after = places.slice(i).find(isThere);
    complete.splice(before === undefined ? (after ?? complete.length) : before + 1, 0, { id, enable: true });
  });
  return complete;
}

/** Which tabs a machine's page has beside the detail, and in which order. The server grants them, the user arranges them. */
export const HomeFunctions = {
  nameOf: (id: string) =>
    id === MachineTab.detail ? S.loaded.detail_label : (homeFunctions.find((one) => one.id === id)?.name() ?? ''),

  /** The granted functions as a user finds them who has not arranged them. `workIds` are the server's. */
  defaults: (workIds: string[], allOn = false): FunctionEntity[] =>
    homeFunctions
      .filter((one) => one.workIds.some((id) => workIds.includes(id)))
      .map(({ id, startsOff }) => ({ id, enable: allOn || !startsOff })),

  /** The granted functions in the user's order. */
  async load(workIds: string[]) {
    const stored = UserChoices.getFunctions();
    if (!stored?.length) {
      const allOn = (await KeyValueNativeUtil.getString(ARRANGED_BEFORE)) === '1';
      return HomeFunctions.defaults(workIds, allOn);
    }
    const order = completeOrder(stored); // this version of the app may have more functions
    UserChoices.setFunctions(order, PackageInfo.version);
    const granted = HomeFunctions.defaults(workIds).map(({ id }) => id);
    return order.filter(({ id }) => granted.includes(id));
  },

  /** Keeps the order in which the user has put what the server grants. */
  save(order: FunctionEntity[]) {
    void KeyValueNativeUtil.setString(ARRANGED_BEFORE, '1');
    UserChoices.setFunctions(completeOrder(order), PackageInfo.version);
  },
};
