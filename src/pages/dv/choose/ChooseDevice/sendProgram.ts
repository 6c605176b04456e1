import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

const period = 500;
const pause = () => new Promise((done) => setTimeout(done, period));

/** Sends a program to a machine, and waits until it has arrived there. Says whether it has. */
export async function sendProgram(page: DvPageController, programId: string, machineId: string) {
  const release = DvDialog.showLoading(S.loaded.please_wait);
  try {
    const begun = await page.send(ChooseDeviceApi.distributeProgram({ programId, machineId }));
    if (begun.code !== '1') return false;
    for (;;) {
      await pause();
      const { code, data } = await page.send(ChooseDeviceApi.getDistributeResult(machineId));
      if (code !== '1') return false;
      if (data?.state === 'continue') continue;
      DvToast.showNormal(data ? data.message : S.loaded.invalid_response_exception);
      return data?.state === 'success';
    }
  } finally {
    release();
  }
}
