import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { MoldParamApi } from '@/network/api/MoldParamApi';
import { lookUp } from '@/page_kit/lookUp';
import { askForProgress } from '@/page_kit/machine/askForProgress';
import { whileSending } from '@/page_kit/machine/whileSending';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The box beside a machine still holds a file that the machine has not taken. */
const full = new Set<string | null>(['1', '2']);
const percentOf = (process: string | null) => Number((process ?? '').replaceAll('%', '')) || 0;

/** Sends all parameters of a mould to a machine, and says how that ends. Holds an answer only when it has not begun. */
export async function distribute(page: DvPageController, mdParamId: string | null, machineId: string | null) {
  const { distribute_failed, distribute_failed_format, distribute_success, distribute_progress, confirm_file_overwrite } =
    S.loaded;
  const box = await lookUp(page, MoldParamApi.getBoxStatus(machineId, distribute_failed));
  if (!box) return undefined;
  if (!box.data) return void DvToast.showError(distribute_failed);
  if (full.has(box.data.status) && !(await DvDialog.showConfirmDialog(confirm_file_overwrite))) return undefined;
  const begun = await page.send(MoldParamApi.distribute(mdParamId, machineId, distribute_failed));
  if (begun.code !== '1') return begun;

  await whileSending(
    distribute_progress,
    async (sending) => {
      for (;;) {
        const { code, data } = await askForProgress(page, sending, MoldParamApi.getResult(machineId, distribute_failed));
        if (sending.isLeft || code !== '1') return;
        if (data?.state === 'success') return DvToast.showSuccess(distribute_success);
        if (!data || data.state === 'error') {
          return DvToast.showError(data?.message ? distribute_failed_format(data.message) : distribute_failed);
        }
        sending.percent = percentOf(data.process);
        sending.draw();
      }
    },
    0,
  );
  return undefined;
}
