import { AccountUtils } from '@/account/AccountUtils';
import type { TaskModel } from '@/entity/task/TaskModel';
import { S } from '@/resources/S';

export interface Tag {
  text: string;
  color: string;
  filled?: boolean;
  dashed?: boolean;
}

const orange = '#faad14';
const grey = '#bfbfbf';
const red = '#ec403b';

export function stateTag(state: string): Tag {
  const { wait_check_label, check_done_label, in_product, produced } = S.loaded;
  if (state === '0') return { text: wait_check_label, color: orange };
  if (state === '1') return { text: check_done_label, color: orange };
  if (state === '2') return { text: in_product, color: '#65c351' };
  return { text: produced, color: grey };
}

/** Whether its material is ready; nothing where nobody has said so. */
export function materialTag({ isFinish, materialReceiveStatus }: TaskModel): Tag | undefined {
  const { insufficient, all_are_ready, uncompleted } = S.loaded;
  if (isFinish === '0') return { text: uncompleted, color: red };
  if (materialReceiveStatus === '0') return { text: insufficient, color: orange, filled: true };
  if (materialReceiveStatus === '1') return { text: all_are_ready, color: grey, filled: true };
  if (materialReceiveStatus === '2') return { text: uncompleted, color: red };
  return materialReceiveStatus ? { text: '', color: red } : undefined;
}

/** What a list says of a task's material and state. Plants that mould keep the state in other fields than the others. */
export function taskTags(task: TaskModel): Tag[] {
  const isImm = AccountUtils.isImmMode();
  const state = isImm ? task.taskStatus : task.statusCode;
  const isSuspended = (isImm ? task.whetherToSuspend : task.stoped) === '1';
  const dashed = task.statusCode === '0';
  const suspended: Tag = { text: S.loaded.suspended, color: orange, filled: true, dashed };
  if (isSuspended && state === '0')
    return [
      { ...suspended, dashed: true },
      { ...stateTag('0'), dashed },
    ];
  const material = materialTag(task);
  return [...(material ? [material] : []), isSuspended ? suspended : { ...stateTag(state ?? '0'), dashed }];
}
