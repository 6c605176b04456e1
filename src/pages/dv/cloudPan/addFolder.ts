import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { sendText } from '@/page_kit/action/sendAnswer';
import { S } from '@/resources/S';

/** Asks for the name of a new folder, and puts it into this one. Nothing when the user has left the question. */
export function addFolder(page: DvPageController, pid: string) {
  const { input_folder_name, folder_name_not_empty } = S.loaded;
  return sendText(input_folder_name, { emptyHint: folder_name_not_empty }, (name) => page.send(CloudPanApi.addFolder(pid, name)));
}

/** The disk as a whole. */
export const rootFolder = () => ({ id: '0', name: S.loaded.work_art_cloud_pan });
