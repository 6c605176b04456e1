import { AccountUtils } from '@/account/AccountUtils';
import { choose } from '@/page_kit/form/choose';
import type { AskingPage } from '@/page_kit/Questions';
import { taskTimes } from '@/page_kit/task/taskTimes';
import { marks } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { ChosenDevice, ChosenMold } from '@/router/ChooseRoute';
import { goFollowUpTaskPage } from '@/router/TaskRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { SelectRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Made {
  planned: number | null;
  finished: number | null;
}
/** What a task has still to make. */
export const leftOf = ({ planned, finished }: Made) => String((planned ?? 0) - (finished ?? 0));

/** When the machine is to make it, to the hour: the user need not know more, and the server does. */
export function transferTimes(page: AskingPage, { start, end, reckonedFrom }: Omit<Parameters<typeof taskTimes>[1], 'onChange'>) {
  const byHour = { choose: choose.hour() };
  const times = taskTimes(page, {
    start: { ...start, ...byHour },
    end: { ...end, ...byHour, onChange: (): void => times.keepOrder() },
    reckonedFrom,
    alwaysReckons: true,
  });
  return times;
}

/** Makes a row one for the machine that gets the task: what that machine has to do already helps to choose. */
export const asTarget = (row: SelectRow<ChosenDevice>) =>
  Object.assign(row, {
    title: AccountUtils.isAssembleMode() ? S.loaded.transfer_order_line : S.loaded.transfer_order_mac,
    required: true,
    missing: S.loaded.opt_transfer_mac,
    buttons: [
      {
        text: S.loaded.follow_up_task_label,
        disabled: () => !row.value,
        onTap: () => goFollowUpTaskPage(row.value?.id ?? ''),
      },
    ],
  });

/** Asks the user whether a machine and a mould will do that are under repair or in maintenance. */
export async function agreesToTransfer(machine: ChosenDevice | null, mould?: ChosenMold | null) {
  const { device, mold, under_repair, if_continue_transfer_order } = S.loaded;
  const { comma, question } = marks();
  const machineLine = `${device} ${machine?.name} ${under_repair}`;
  const mouldLine = `${mold} ${mould?.name} ${under_repair}${comma}`;
  const warnings = [
    machine?.underRepair && machineLine + (AccountUtils.isAssembleMode() ? '' : comma),
    machine?.underMaintain && machineLine + comma,
    mould?.underRepair && mouldLine,
    mould?.underMaintain && mouldLine,
  ].filter(Boolean);
  return !warnings.length || DvDialog.showConfirmDialog([...warnings, if_continue_transfer_order + question].join('\n'));
}
