import { AccountUtils } from '@/account/AccountUtils';
import type { GetTaskAssociatedDeviceMoldStatusEntity as Status } from '@/entity/task/GetTaskAssociatedDeviceMoldStatusEntity';
import type { TaskModel } from '@/entity/task/TaskModel';
import { S } from '@/resources/S';
import { haveOneMould } from './chosenTasks';
import { machineWarnings } from './warnings';

/** Where moulds are scanned, they are scanned for one machine at a time: says why the tasks cannot begin together, if they cannot. */
export function cutRefusal(tasks: TaskModel[]) {
  const placed = tasks.filter(({ machineId }) => machineId);
  if (new Set(placed.map(({ machineId }) => machineId)).size !== 1) return S.loaded.open_scan_check_just_one_device_can_cut_hint;
  return haveOneMould(placed) ? undefined : S.loaded.the_same_device_task_mold_different_can_not_cut_hint;
}

/** What is asked before tasks begin, with what there is to say of their moulds and machines. */
export function cutQuestion(machines: Status[], moulds: string[] = []) {
  const { if_cut_order_label, if_cut_order_production } = S.loaded;
  const lines = machines.flatMap(machineWarnings);
  const warnings = AccountUtils.isImmMode() ? [...moulds, ...lines] : [...new Set(lines)];
  if (!machines.length || !warnings.length) return if_cut_order_label;
  return [...warnings, `${if_cut_order_production}?`].join('\n');
}
