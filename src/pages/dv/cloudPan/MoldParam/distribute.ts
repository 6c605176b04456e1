/*
 * Takes a file of mould parameters through its whole way to a machine: it looks at the box, asks
 * before overwriting, starts the sending and follows it to the end. Each step can end the way
 * early, and nothing is sent before the first two have passed.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { MoldParamApi } from '@/network/api/MoldParamApi';
import { sendOnce } from '@/page_kit/action/Action';
import { lookUp } from '@/page_kit/lookUp';
import { followSending } from '@/page_kit/machine/followSending';
import { whileSending } from '@/page_kit/machine/whileSending';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The box beside a machine still holds a file that the machine has not taken. */
const full = new Set<string | null>(['1', '2']);
/**
 * Any other state, even a missing one, counts as still under way; a missing progress record does
 * not.
 */
const ended = new Set<string | null>(['success', 'error']);
/**
 * '45%' gives 45. Null, an empty text or one that is no number gives 0.
 */
const percentOf = (process: string | null) => Number((process ?? '').replaceAll('%', '')) || 0;

interface Machine {
  machineId: string | null;
  machineName: string | null;
}

/** Sends all parameters of a mould to a machine, and says how that ends. Holds an answer only when it has not begun. */
export async function distribute(page: DvPageController, mdParamId: string | null, { machineId, machineName }: Machine) {
  const { distribute_failed, distribute_failed_format, distribute_success, distribute_progress, confirm_file_overwrite } =
    S.loaded;
  const box = await lookUp(page, MoldParamApi.getBoxStatus(machineId, distribute_failed));
  if (!box) return undefined;
  if (!box.data) return void DvToast.showError(distribute_failed);
  // The question comes up only for a box that is still full; refusing leaves the file in it alone.
  if (full.has(box.data.status) && !(await DvDialog.showConfirmDialog(confirm_file_overwrite))) return undefined;
  // The key names both file and machine, so the same file for another machine is a sending of its
  // own.
  const begun = await sendOnce(`parameters ${mdParamId} to ${machineId}`, () =>
    page.send(MoldParamApi.distribute(mdParamId, machineId, distribute_failed)),
  );
  // Code '1' means that the sending has begun. Any other answer goes back to the caller, and no
  // progress is shown.
  if (begun?.code !== '1') return begun;

  await whileSending(
    distribute_progress,
    machineName,
    async (sending) => {
      const answer = await followSending(sending, MoldParamApi.getResult(machineId), {
        isUnderWay: (progress) => progress !== null && !ended.has(progress.state),
        onProgress({ process }) {
          sending.percent = percentOf(process);
          sending.draw();
        },
      });
      if (!answer) return undefined;
      if (answer.data?.state === 'success') return { isDone: true, text: distribute_success };
      // The reason is looked for from the most exact to the most general: the message in the
      // result, then that of the answer, then a fixed text.
      const { message } = answer.data ?? {};
      return { isDone: false, text: message ? distribute_failed_format(message) : answer.msg || distribute_failed };
    },
    0,
  );
  // The end has been told in the progress display, so the caller gets no answer to report again.
  return undefined;
}
