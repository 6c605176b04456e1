import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { askForProgress } from '@/page_kit/machine/askForProgress';
import { whileSending } from '@/page_kit/machine/whileSending';
import { S } from '@/resources/S';

const period = 500;
const pause = () => new Promise((done) => setTimeout(done, period));

/** Sends a program to a machine, and waits until it has arrived there. Says whether it has. */
export const sendProgram = (page: DvPageController, programId: string, machineId: string) =>
  whileSending(S.loaded.please_wait, async (sending) => {
    const begun = await page.send(ChooseDeviceApi.distributeProgram({ programId, machineId }));
    if (begun.code !== '1') return false;
    for (;;) {
      await pause();
      if (sending.isLeft) return false;
      const { code, data } = await askForProgress(page, sending, ChooseDeviceApi.getDistributeResult(machineId));
      if (sending.isLeft || code !== '1') return false;
      if (data?.state === 'continue') continue;
      DvToast.showNormal(data ? data.message : S.loaded.invalid_response_exception);
      return data?.state === 'success';
    }
  });
