/*
 * Sends the user from a machine's task details to other pages and holds no state of its own. Links
 * are resolved through a table keyed by their type; the plan entry goes on through a second table
 * keyed by the plant's system type, and the task entry shares its function with direct taps. What
 * the page functions return is dropped with void, so a caller cannot wait for a page to close.
 */
import { AccountUtils, type SystemType } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { ProcessEntity } from '@/entity/device/HomeMacDetailEntity';
import { MachineTab } from '@/entity/home/functionIds';
import { S } from '@/resources/S';
import { goProcessPage } from '@/router/CloudPanRoute';
import { goMonitorDeviceAddAndDetailPage } from '@/router/EquipmentRoute';
import { goAssemblyParamDetailPage, goDeviceInstructionsPage } from '@/router/MacParamRoute';
import { goMoldEditManagePage } from '@/router/MouldRoute';
import { goIMMPlanDetailPage, goPlanDetailAssemblyPage, goPushCncPlanDetailPage } from '@/router/PlanRoute';
import { goProductDetailPage } from '@/router/ProductRoute';
import { goTaskCrossStationRecordPage, goTaskDetailPage, goTaskPackingRecordPage } from '@/router/TaskRoute';
import type { HomeMacDetailController } from '../HomeMacDetailController';

/**
 * Both fields may be null. A null or unknown type opens nothing, while a null id is still passed
 * on, as an empty string where the page wants one.
 */
export interface Link {
  linkType: string | null;
  relativeId: string | null;
}

/**
 * Passed along with each task opened from here, since neither way of opening one supplies a state.
 */
const inProduction = 2;

/**
 * The pages state the same wish in opposite terms: two take true to forbid editing, the assembly
 * page takes false to not allow it.
 */
const planPages: Record<SystemType, (planId: string | null) => unknown> = {
  IMM: (planId) => goIMMPlanDetailPage({ planId, isHasBOM: false, isChangeProduct: false, isNoEditItem: true }),
  CNC: (planId) => goPushCncPlanDetailPage({ planId, isNoEdit: true }),
  ASSEMBLY: (planId) => goPlanDetailAssemblyPage({ planId: planId ?? '', isCanEdit: false }),
};

/** Where a link leads, by its type. */
const pages: Record<string, (id: string | null, machineId: string | null, taskNo: string | null) => unknown> = {
  '0': (id) => goProductDetailPage({ productId: id ?? '', canEdit: true, onlyEdit: true }),
  '1': (id) => goMoldEditManagePage({ mouldId: id ?? '', onlyEdit: true }),
  '2': (id) => planPages[AccountUtils.getSystemType()](id),
  '3': (id) => onTapSeeDetail(id),
  '4': (id) => goDeviceInstructionsPage(id, id),
  '5': (id, machineId, taskNo) => goAssemblyParamDetailPage({ productLineId: machineId, taskNo, dataId: id }),
  '6': (_, machineId) =>
    goMonitorDeviceAddAndDetailPage(AccountUtils.getSystemType(), { isAdd: false, machineId, onlyRead: true }),
};

/** Opens what a piece of information about a task leads to. */
export const onTapLink = ({ linkType, relativeId }: Link, machineId: string | null, taskNo: string | null) =>
  void pages[linkType ?? '']?.(relativeId, machineId, taskNo);

/**
 * Declared below the table that uses it, which works because the entry calls it only on a tap,
 * when the module has long been evaluated.
 */
export const onTapSeeDetail = (taskNo: string | null) => void goTaskDetailPage(taskNo, true, inProduction, true);

/** Opens what has gone through a step of the task. */
export function onTapSeeStationCrossRecord({ isPacking, procedureId }: ProcessEntity, taskNo: string | null) {
  // Both pages take the same arguments, so only the function has to be chosen.
  const open = isPacking ? goTaskPackingRecordPage : goTaskCrossStationRecordPage;
  void open(taskNo, procedureId);
}

/** Opens the machine's process parameters. */
export const onTapSeeWorkArt = ({ machineType, machineId, outer: { machineName } }: HomeMacDetailController) =>
  void goProcessPage(machineType, { dataId: machineId, title: machineName });

/** Shows the machine's tasks, where the user chooses the next one. */
export function jumpCutOrderPage({ outer }: HomeMacDetailController) {
  // The hint appears only if jumpFunction returns something falsy.
  if (!outer.jumpFunction(MachineTab.tasks)) DvToast.showNormal(S.loaded.home_task_not_open_hint);
}
