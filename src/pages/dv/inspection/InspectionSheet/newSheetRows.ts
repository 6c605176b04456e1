/*
 * Builds the three rows that say what a new sheet is for: its kind, its machine and its task. The
 * kind is only shown, while a tap on the machine or the task first asks to leave the current sheet
 * and then opens the chooser with what is to be kept. The sheet made there comes back as `made`,
 * and its own page is opened from it.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { goChooseDeviceAndTaskPage, goQualityCheckAddPage, type QualityCheckAddArgs } from '@/router/InspectionRoute';
import { detail, select } from '@/ui_kit/DvForm/DvFormEntity';
import { kindOfTab } from '../inspectionKinds';

/** What a new sheet is for. Another choice makes another sheet, which takes the place of this one. */
export function newSheetRows(page: DvPageController) {
  const { machineId, machineName, taskNo, productName, taskName, isOpenFromScanTask, ...args } = page.route
    .args as QualityCheckAddArgs;
  const { checkStatus } = args;
  const chooseAgain = async (machine: { machineId?: string | null; machineName?: string | null }) => {
    if (!(await page.onBack())) return undefined; // whoever stays for what is not saved makes no other sheet
    // After a scan the machine and task go along with the other arguments; otherwise only
    // `machine` does, so `{}` asks for the machine again and a given machine leaves the task to
    // choose.
    const scanned = isOpenFromScanTask ? { ...args, machineId, machineName, taskNo, productName } : {};
    const made = await goChooseDeviceAndTaskPage({
      ...scanned,
      ...machine,
      checkStatus,
      isOpenFromScanTask,
      isChosenMode: true,
    });
    if (!made) return undefined;
    page.route.outcome = true;
    // `true` carries no sheet data, so there is nothing to open from here.
    if (made === true) return undefined;
    // Plan 'P1' and product 'Cap' give 'P1 | Cap'; without a product it is just 'P1', with no
    // stray bar.
    const name = [made.planNo, made.productName].filter(Boolean).join(' | ');
    void goQualityCheckAddPage({ ...args, ...made, isOpenFromScanTask, checkId: made.recordId, taskName: name });
    return undefined;
  };
  const { check_type, device, remake_taskNo } = S.loaded;
  return {
    kind: detail(check_type, kindOfTab(checkStatus).name),
    machine: select(device, () => chooseAgain({}), { value: { id: machineId ?? null, name: machineName ?? null } }),
    task: select(remake_taskNo, () => chooseAgain({ machineId, machineName }), {
      value: { id: taskNo ?? null, name: taskName ?? productName ?? null },
    }),
  };
}
