import { processChange } from '@/network/api/RepairApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** Tells the user when the plant has begun to repair in another way, and then does what brings the page in line with it. */
export async function followProcess<T>(response: ApiResponse<T>, follow: () => unknown) {
  if (response.code !== processChange) return response;
  const { fix_process_change, confirm: btnText } = S.loaded;
  if (await DvDialog.showMsgDialog(response.msg || fix_process_change, { btnText })) await follow();
  return response;
}
