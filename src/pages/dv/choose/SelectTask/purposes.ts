import { daysAgo } from '@/core_kit/dates';
import { DvToast } from '@/core_kit/DvToast';
import type { TaskModel } from '@/entity/task/TaskModel';
import { TaskStatus } from '@/page_kit/task/TaskStatus';
import { S } from '@/resources/S';
import { OfferedTasks, PushType } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

const { all, waiting, inProduction, produced } = OfferedTasks;

/** What the user sees of the tasks, and what he may choose. */
export interface Purpose {
  /** The lists, and the one that shows first if it is not the first one. */
  lists: number[];
  first?: number;
  /** The tasks can be looked for by the day. */
  hasTime?: boolean;
  /** A task leads to its page. */
  hasDetail?: boolean;
  /** Material is fetched "1" as planned or "2" beyond that, or returned "3". */
  receiveType?: string;
  showsReason?: boolean;
  /** Only how far a task has come counts, not whether it is suspended. */
  ignoresSuspension?: boolean;
  /** Says why a task can't be chosen, if so. */
  refuses?: (task: TaskModel) => boolean;
}

function isNotPacked({ isDefaultBoxing }: TaskModel) {
  if (isDefaultBoxing !== 0) return false;
  void DvDialog.showMsgDialog(S.loaded.no_process_msg);
  return true;
}
function isLongAgo({ taskStatus, actTaskCompTime }: TaskModel) {
  if (taskStatus !== TaskStatus.PRODUCED || !actTaskCompTime || new Date(actTaskCompTime) >= daysAgo(30)) return false;
  DvToast.showNormal(S.loaded.add_defective_record_chosen_task_hint);
  return true;
}

const anyState = [all, waiting, inProduction, produced];

export const purposes: Record<PushType, Purpose> = {
  [PushType.rework]: { lists: anyState, ignoresSuspension: true },
  [PushType.boxing]: { lists: anyState, ignoresSuspension: true, refuses: isNotPacked },
  [PushType.other]: { lists: anyState, ignoresSuspension: true },
  [PushType.defective]: { lists: [all, inProduction], hasTime: true, hasDetail: true, showsReason: true },
  [PushType.material]: { lists: [waiting, inProduction], hasTime: true, receiveType: '1' },
  [PushType.materialReturn]: { lists: [waiting, inProduction, produced], first: produced, hasTime: true, receiveType: '3' },
  [PushType.excessMaterial]: { lists: [waiting, inProduction], hasTime: true, receiveType: '2' },
  [PushType.materialBinding]: { lists: anyState, hasTime: true, hasDetail: true, showsReason: true },
  [PushType.recentDefective]: { lists: [all, inProduction], hasTime: true, hasDetail: true, refuses: isLongAgo },
};
