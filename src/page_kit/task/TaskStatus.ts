import { AccountUtils } from '@/account/AccountUtils';
import type { TaskModel } from '@/entity/task/TaskModel';

const all = ['0', '1', '2', '3'] as const;

/** How far a production task has come, as the server writes it. */
export const TaskStatus = {
  WAIT_CHECK: '0',
  CHECK_DONE: '1',
  IN_PRODUCTION: '2',
  PRODUCED: '3',
  /** Whatever is none of these waits to be checked. */
  fromValue: (value: string | null | undefined): TaskStatus => all.find((one) => one === value) ?? '0',
} as const;
export type TaskStatus = (typeof all)[number];

// Moulding plants keep both in other fields than the others.
export const stateOf = ({ taskStatus, statusCode }: TaskModel) => (AccountUtils.isImmMode() ? taskStatus : statusCode);
export const isSuspended = ({ whetherToSuspend, stoped }: TaskModel) => whetherToSuspend === '1' || stoped === '1';
