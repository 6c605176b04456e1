import { S } from '@/resources/S';
import { TaskStatus } from './TaskStatus';

const orange = '#faad14';

/** How far a task has come, where it is not about a list of them. */
export function progressTag(state: string | null | undefined) {
  const { wait_check_label, check_done_label, in_product, completed } = S.loaded;
  switch (TaskStatus.fromValue(state)) {
    case TaskStatus.CHECK_DONE:
      return { text: check_done_label, color: orange };
    case TaskStatus.IN_PRODUCTION:
      return { text: in_product, color: '#73d13d' };
    case TaskStatus.PRODUCED:
      return { text: completed, color: '#bfbfbf' };
    default:
      return { text: wait_check_label, color: orange, dashed: true };
  }
}
