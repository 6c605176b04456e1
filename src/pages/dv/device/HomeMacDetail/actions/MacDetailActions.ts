import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { MachineTab } from '@/entity/home/functionIds';
import { MacActionApi } from '@/network/api/MacActionApi';
import { TaskApi } from '@/network/api/TaskApi';
import { type Action, perform } from '@/page_kit/action/Action';
import type { Right } from '@/page_kit/action/permissions/definitions';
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

type Deed = Pick<Action<string>, 'run' | 'open' | 'done'>;
/** Changes something. Unless `done` is given, it says by itself how that went. */
async function change(detail: HomeMacDetailController, right: Right, deed: Deed) {
  const { subject } = detail;
  if (await detail.may(right)) perform(detail, { text: '', done: '', ...deed }, subject);
}

/**
 * With several tasks in production, the user says on a page of their own which are meant. Else it is the one that shows when he taps: the page
 * goes on changing meanwhile.
 */
function changeTasks(
  detail: HomeMacDetailController,
  right: Right,
  actionType: TaskActionType,
  one: (taskNo: string | null) => ReturnType<NonNullable<Deed['run']>>,
) {
  const { tasks, tempState, machineId } = detail;
  const taskNo = tempState.currentTask?.taskNo ?? null;
  const taskIds = tasks.map((task) => task.taskNo ?? '');
  const choose = () => goTaskActionPage({ machineId: machineId ?? '', taskIds, actionType });
  return change(detail, right, taskIds.length < 2 ? { run: () => one(taskNo) } : { open: choose });
}

async function suspend(detail: HomeMacDetailController, taskNo: string | null) {
  const last = await untilBack(detail.send(TaskApi.findStopReason(taskNo)));
  return last && TaskActions.suspend(taskNo, last.code === '1' ? last.data : null);
}

async function endStep(detail: HomeMacDetailController, isDebug: boolean) {
  const { machineId } = detail;
  const { die_change_end_hint, end_of_debugging_hint, end_debug_or_change_mold_hint } = S.loaded;
  const flow = await untilBack(detail.send(MacActionApi.checkInspectionFlow(machineId, isDebug ? '1' : '0')));
  if (!flow) return undefined;
  const plainQuestion = isDebug ? end_of_debugging_hint : die_change_end_hint;
  const stop = flow.data?.stopReasonName;
  if (!(await DvDialog.showConfirmDialog(stop ? end_debug_or_change_mold_hint(stop) : plainQuestion))) return undefined;
  return detail.send(MacActionApi[isDebug ? 'endDebugging' : 'endChangeMold'](machineId));
}

/** What the user can do with the machine that shows, and with its tasks in production. */
export const MacDetailActions = {
  endTask: (detail: HomeMacDetailController) => changeTasks(detail, 'end', 'end', (taskNo) => TaskActions.end(taskNo)),
  suspendTask: (detail: HomeMacDetailController) => changeTasks(detail, 'hangup', 'handle', (taskNo) => suspend(detail, taskNo)),

  /** Ends changing the mould, or debugging. */
  endStep: (detail: HomeMacDetailController, step: keyof typeof rightTo) =>
    change(detail, rightTo[step], { done: S.loaded.do_ok, run: () => endStep(detail, step === 'debug') }),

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
