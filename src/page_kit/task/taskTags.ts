/*
 * Turns a task's record into short coloured labels. Material comes first if anything is known of
 * it, then either the suspension or the state. Only a suspended task that still waits for its
 * check shows suspension and state together, and then its material is left out.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { TaskModel } from '@/entity/task/TaskModel';
import { S } from '@/resources/S';
import { stateOf, TaskStatus } from './TaskStatus';

export interface Tag {
  text: string;
  color: string;
  filled?: boolean;
  dashed?: boolean;
}

const orange = '#faad14';
const grey = '#bfbfbf';
const red = '#ec403b';

/**
 * Whatever is none of the three states asked for counts as produced, an unknown code too.
 */
export function stateTag(state: string): Tag {
  const { wait_check_label, check_done_label, in_product, produced } = S.loaded;
  if (state === TaskStatus.WAIT_CHECK) return { text: wait_check_label, color: orange };
  if (state === TaskStatus.CHECK_DONE) return { text: check_done_label, color: orange };
  if (state === TaskStatus.IN_PRODUCTION) return { text: in_product, color: '#65c351' };
  return { text: produced, color: grey };
}

/** Whether its material is ready; nothing where nobody has said so. */
export function materialTag({ isFinish, materialReceiveStatus }: TaskModel): Tag | undefined {
  // `isFinish` goes first: with '0' the tag says uncompleted even if the receive status is '1'.
  const { insufficient, all_are_ready, uncompleted } = S.loaded;
  if (isFinish === '0') return { text: uncompleted, color: red };
  if (materialReceiveStatus === '0') return { text: insufficient, color: orange, filled: true };
  if (materialReceiveStatus === '1') return { text: all_are_ready, color: grey, filled: true };
  if (materialReceiveStatus === '2') return { text: uncompleted, color: red };
  return materialReceiveStatus ? { text: '', color: red } : undefined;
}

/** What a list says of a task's material and state. */
export function taskTags(task: TaskModel): Tag[] {
  const state = stateOf(task);
  const isSuspended = (AccountUtils.isImmMode() ? task.whetherToSuspend : task.stoped) === '1';
  // Taken from the task's own code, not from what `stateOf` makes of it, so the two can differ.
  const dashed = task.statusCode === TaskStatus.WAIT_CHECK;
  const suspended: Tag = { text: S.loaded.suspended, color: orange, filled: true, dashed };
  if (isSuspended && state === TaskStatus.WAIT_CHECK)
    return [
      { ...suspended, dashed: true },
      { ...stateTag(state), dashed },
    ];
  const material = materialTag(task);
  // Here a suspension takes the place of the state; without either, the task is shown as waiting
  // for its check.
  return [...(material ? [material] : []), isSuspended ? suspended : { ...stateTag(state ?? TaskStatus.WAIT_CHECK), dashed }];
}
