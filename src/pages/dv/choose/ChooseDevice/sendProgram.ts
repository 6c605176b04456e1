/*
 * Hands a program over in two steps: one request starts the distribution, then the server is asked
 * for its result until the state is no longer 'continue'. The second step begins only after the
 * first was answered with code '1'.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DeviceEntity } from '@/entity/choose/DeviceListEntity';
import { ChooseDeviceApi } from '@/network/api/ChooseDeviceApi';
import { sendOnce } from '@/page_kit/action/Action';
import { followSending } from '@/page_kit/machine/followSending';
import { whileSending } from '@/page_kit/machine/whileSending';
import { S } from '@/resources/S';

/** Sends a program to a machine, and waits until it has arrived there. Says whether it has. */
export async function sendProgram(page: DvPageController, programId: string, { id, name }: DeviceEntity) {
  const begun = await sendOnce(`program ${programId} to ${id}`, () =>
    page.send(ChooseDeviceApi.distributeProgram({ programId, machineId: id! })),
  );
  // A missing answer and any other code both end here, before the waiting text is shown.
  if (begun?.code !== '1') return false;
  const { please_wait, invalid_response_exception, response_error_hint } = S.loaded;
  return whileSending(please_wait, name, async (sending) => {
    const answer = await followSending(sending, ChooseDeviceApi.getDistributeResult(id!), {
      isUnderWay: (progress) => progress?.state === 'continue',
      period: 500,
    });
    if (!answer) return undefined;
    const { code, msg, data } = answer;
    if (code !== '1') return { isDone: false, text: msg || response_error_hint };
    // An answer with code '1' may still lack data. It then counts as not done, with the text for
    // an invalid response.
    return { isDone: data?.state === 'success', text: data ? data.message : invalid_response_exception };
  });
}
