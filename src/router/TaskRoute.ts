import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';

const listPages = { IMM: '/ImmListTaskPage', CNC: '/CncListTaskPage', ASSEMBLY: '/AssemblyListTaskPage' };
const detailPages = { IMM: '/ImmTaskDetailPage', CNC: '/CncTaskDetailPage', ASSEMBLY: '/AssyTaskDetailPage' };

export const goListTaskPage = () => Navigator.push(listPages[AccountUtils.getSystemType()]);

export interface TaskDetailArgs {
  taskNo: string | null;
  isHome: boolean;
}
export interface ImmTaskDetailArgs extends TaskDetailArgs {
  /** The list from which the page was opened: 0 all tasks, 1 waiting, 2 in production, 3 produced */
  taskStatus: number;
  isShowHistoryQuestion: boolean;
}
/** Whether something has changed. */
export function goTaskDetailPage(taskNo: string | null, isHome: boolean, taskStatus: number, isShowHistoryQuestion = false) {
  const args: TaskDetailArgs = { taskNo, isHome };
  const immArgs: ImmTaskDetailArgs = { ...args, taskStatus, isShowHistoryQuestion };
  const name = detailPages[AccountUtils.getSystemType()];
  return Navigator.push(name, AccountUtils.isImmMode() ? immArgs : args) as Promise<boolean | undefined>;
}

/** What went through a step of a product's way in an assembly plant. */
export const goTaskPackingRecordPage = (taskNo: string | null, processId: string | null) =>
  Navigator.push('/TaskPackingRecordPage', { taskNo, processId });
export const goTaskCrossStationRecordPage = (taskNo: string | null, processId: string | null) =>
  Navigator.push('/TaskCrossStationRecordPage', { taskNo, processId });
