/*
 * Turns the flags of machine and mould statuses into warning lines and, before a swap, puts them
 * to the user in one dialog. For each status the machine's lines come before the mould's, and with
 * no line at all the swap is agreed to without a question.
 */
import type { GetTaskAssociatedDeviceMoldStatusEntity as Status } from '@/entity/task/GetTaskAssociatedDeviceMoldStatusEntity';
import { TaskApi } from '@/network/api/TaskApi';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { HomeTaskController } from '../HomeTask/HomeTaskController';

/**
 * Gives one copy of the line per true reason: isDeviceFix and isDeviceMaintenance both true yield
 * the same line twice, both false yield none.
 */
const repeat = (line: string, ...reasons: boolean[]) => reasons.filter(Boolean).map(() => line);

/** A line each for a repair and for maintenance. */
export function machineWarnings({ isDeviceFix, isDeviceMaintenance, machineName }: Status) {
  const { device, under_repair } = S.loaded;
  return repeat(`${device} ${machineName} ${under_repair}`, isDeviceFix, isDeviceMaintenance);
}

function mouldWarnings({ isMoldFix, isMoldMaintenance, isMoldProduce, mouldName }: Status) {
  const { mold, under_repair, under_produce } = S.loaded;
  return [
    ...repeat(`${mold} ${mouldName} ${under_repair}`, isMoldFix, isMoldMaintenance),
    ...repeat(`${mold} ${mouldName} ${under_produce}`, isMoldProduce),
  ];
}

/** Whether tasks may be swapped; asks the user when their machines or moulds are not free. */
export async function agreesToSwap(tab: HomeTaskController, taskNos: string) {
  const data = (await lookUp(tab, TaskApi.getTaskAssociatedDeviceMoldStatus(taskNos)))?.data;
  // A lookup without data counts as a no, while an empty list goes on and ends in true.
  if (!data) return false;
  const warnings = data.flatMap((status) => [...machineWarnings(status), ...mouldWarnings(status)]);
  if (!warnings.length) return true;
  return Boolean(await DvDialog.showConfirmDialog([...warnings, `${S.loaded.if_continue_swap}?`].join('\n')));
}
