import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { FileItemEntity } from '@/entity/choose/FileItemEntity';
import type { TaskMaterialEntity } from '@/entity/task/TaskMaterialEntities';
import type { planDeleted } from './PlanRoute';

const listPages = { IMM: '/ImmListTaskPage', CNC: '/CncListTaskPage', ASSEMBLY: '/AssemblyListTaskPage' };
const detailPages = { IMM: '/ImmTaskDetailPage', CNC: '/CncTaskDetailPage', ASSEMBLY: '/AssyTaskDetailPage' };

const addPages = { IMM: '/ImmAddTaskPage', CNC: '/CncAddTaskPage', ASSEMBLY: '/AssyAddTaskPage' };
const editPages = { IMM: '/ImmEditTaskPage', CNC: '/CncEditTaskPage', ASSEMBLY: '/AssyEditTaskPage' };
const transferPages = { IMM: '/TaskTransferPage', CNC: '/CncTaskTransferPage', ASSEMBLY: '/AssyTaskTransferPage' };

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
/** Whether something has changed; the task's plan may have been deleted with it. */
export function goTaskDetailPage(taskNo: string | null, isHome: boolean, taskStatus = 0, isShowHistoryQuestion = false) {
  const args: TaskDetailArgs = { taskNo, isHome };
  const immArgs: ImmTaskDetailArgs = { ...args, taskStatus, isShowHistoryQuestion };
  const name = detailPages[AccountUtils.getSystemType()];
  return Navigator.push(name, AccountUtils.isImmMode() ? immArgs : args) as Promise<boolean | typeof planDeleted | undefined>;
}

/** What went through a step of a product's way in an assembly plant. */
export const goTaskPackingRecordPage = (taskNo: string | null, procedureId: string | null) =>
  Navigator.push('/TaskPackingRecordPage', { taskNo, procedureId });
export const goTaskCrossStationRecordPage = (taskNo: string | null, procedureId: string | null) =>
  Navigator.push('/TaskCrossStationRecordPage', { taskNo, procedureId });

// What these are closed with says whether something has changed.
type Changed = Promise<boolean | undefined>;

export interface CncEditTaskArgs {
  taskNo: string;
  canChangeMachine: boolean;
}
export const goAddTaskPage = () => Navigator.push(addPages[AccountUtils.getSystemType()]) as Changed;
export const goEditTaskPage = (taskNo: string) => Navigator.push(editPages[AccountUtils.getSystemType()], { taskNo }) as Changed;
export const goCncEditTaskPage = (args: CncEditTaskArgs) => Navigator.push('/CncEditTaskPage', args) as Changed;
/** Edits several tasks of one mould; their numbers are joined by commas. */
export const goImmBulkEditPage = (taskNo: string) => Navigator.push('/ImmBulkEditPage', { taskNo, taskType: '' }) as Changed;

/** Hands what is left of a task to another machine. */
export const goTaskTransferPage = (taskNo: string) =>
  Navigator.push(transferPages[AccountUtils.getSystemType()], { taskNo }) as Changed;
/** The same, together with the other products of the mould. */
export const goImmTaskSpecialTransferPage = (taskNo: string) => Navigator.push('/TaskSpecialTransferPage', { taskNo }) as Changed;
export const goTaskTransferMaterialPage = (taskNo: string) => Navigator.push('/TaskTransferMaterialPage', { taskNo }) as Changed;
/** Some of the materials that a task has received. */
export const goTaskOptMaterialPage = (taskNo: string) =>
  Navigator.push('/TaskOptMaterialPage', { taskNo }) as Promise<TaskMaterialEntity[] | undefined>;

export interface ChooseProgramArgs {
  // Only programs for these:
  productId?: string | null;
  machineId?: string | null;
  procedureId?: string | null;
}
/** A program from the plant's program disk. */
export const goChooseProgramPage = (args: ChooseProgramArgs = {}) =>
  Navigator.push('/ChooseProgramPage', args) as Promise<FileItemEntity | undefined>;

/** What a machine has still to do, beside what would be handed to it. */
export const goFollowUpTaskPage = (machineId: string) => Navigator.push('/FollowUpTaskPage', { machineId });
