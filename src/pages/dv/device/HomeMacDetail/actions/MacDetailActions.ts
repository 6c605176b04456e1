import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { MachineTab } from '@/entity/home/functionIds';
import { MacActionApi } from '@/network/api/MacActionApi';
import { TaskApi } from '@/network/api/TaskApi';
import { lookUp } from '@/page_kit/lookUp';
import { TaskActions } from '@/page_kit/task/TaskActions';
import { S } from '@/resources/S';
import { goAddDefectiveNumberPage, goAddDefectiveWeightPage } from '@/router/DefectRoute';
import { inspectionTabs } from '@/router/InspectionRoute';
import { goTaskActionPage, type TaskActionType } from '@/router/MachineRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeMacDetailController } from '../HomeMacDetailController';

/** What the user needs to end a step. */
export const rightTo = { debug: 'moldDebugEnd', changeMold: 'changeMoldEnd' } as const;

/** With several tasks in production, the user says on a page of their own which are meant. */
const chooseTasks = ({ tasks, machineId }: HomeMacDetailController, actionType: TaskActionType) =>
  goTaskActionPage({ machineId: machineId ?? '', taskIds: tasks.map(({ taskNo }) => taskNo ?? ''), actionType });

// The number of the task that shows is taken before the user is asked: the page goes on changing meanwhile.
const shownTask = ({ tempState }: HomeMacDetailController) => tempState.currentTask?.taskNo ?? null;

async function suspendShown(detail: HomeMacDetailController) {
  const taskNo = shownTask(detail);
  const last = await untilBack(detail.send(TaskApi.findStopReason(taskNo)));
  return last && TaskActions.suspend(taskNo, last.code === '1' ? last.data : null);
}

/**
 * Changes something. Nothing else begins before the page shows that, or what somebody else has done when the server refuses; nothing has
 * changed when `work` holds nothing.
 */
const change = (detail: HomeMacDetailController, work: () => Promise<unknown>) =>
  detail.once(async () => {
    if ((await work()) !== undefined) await untilBack(detail.refreshData());
  });

async function endStep(detail: HomeMacDetailController, step: keyof typeof rightTo) {
  const { machineId } = detail;
  const { die_change_end_hint, end_of_debugging_hint, end_debug_or_change_mold_hint } = S.loaded;
  const isDebug = step === 'debug';
  if (!(await detail.may(rightTo[step]))) return undefined;

  const flow = await untilBack(detail.send(MacActionApi.checkInspectionFlow(machineId, isDebug ? '1' : '0')));
  if (!flow) return undefined;
  const plainQuestion = isDebug ? end_of_debugging_hint : die_change_end_hint;
  const stop = flow.data?.stopReasonName;
  if (!(await DvDialog.showConfirmDialog(stop ? end_debug_or_change_mold_hint(stop) : plainQuestion))) return undefined;

  const response = await detail.send(MacActionApi[isDebug ? 'endDebugging' : 'endChangeMold'](machineId));
  if (response.code === '1') DvToast.showSuccess(S.loaded.do_ok);
  return response;
}

/** What the user can do with the machine that shows, and with its tasks in production. */
export const MacDetailActions = {
  endTask: (detail: HomeMacDetailController) =>
    change(detail, async () => {
      if (!(await detail.may('end'))) return undefined;
      return detail.tasks.length < 2 ? TaskActions.end(shownTask(detail)) : chooseTasks(detail, 'end');
    }),

  suspendTask: (detail: HomeMacDetailController) =>
    change(detail, async () => {
      if (!(await detail.may('hangup'))) return undefined;
      return detail.tasks.length < 2 ? suspendShown(detail) : chooseTasks(detail, 'handle');
    }),

  /** Ends changing the mould, or debugging. */
  endStep: (detail: HomeMacDetailController, step: keyof typeof rightTo) => change(detail, () => endStep(detail, step)),

  /** Shows the machine's first inspections that wait, or those on the way. */
  openInspection(this: void, { outer }: HomeMacDetailController, isFirst = false) {
    if (!outer.jumpFunction(MachineTab.inspections, isFirst ? inspectionTabs.first : inspectionTabs.patrol))
      DvToast.showNormal(S.loaded.home_inspection_not_open_hint);
  },

  openReport({ outer }: HomeMacDetailController) {
    if (!outer.jumpFunction(MachineTab.workReports)) DvToast.showNormal(S.loaded.home_report_not_open_hint);
  },

  /** Enters defective products, the way the plant counts them. */
  async addDefective(detail: HomeMacDetailController) {
    const { tasks, machineId } = detail;
    const mode = (await detail.once(() => lookUp(detail, MacActionApi.getProduceDefectiveEntryMode())))?.data?.mode;
    if (!mode) return;
    const goAddDefectivePage = mode === '1' ? goAddDefectiveWeightPage : goAddDefectiveNumberPage;
    const taskJson = tasks.map(({ taskNo, planNo, productName }) => ({ taskNo, planNo, productName }));
    void goAddDefectivePage({ machineId: machineId ?? '', taskJson });
  },

  async follow(detail: HomeMacDetailController, follow: boolean) {
    const release = Loading.hold();
    try {
      const { code } = await detail.send(MacActionApi.deviceSpecialAttention(detail.machineId, follow));
      if (code === '1') await detail.getAttentionInfo();
    } finally {
      release();
    }
  },
};
