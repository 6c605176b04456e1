import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import { detail } from '@/ui_kit/DvForm/DvFormEntity';

export const showContract = (address: string | null) =>
  FilePreviewUtil.previewFile((address ?? '').split('/').at(-1)!, address ?? '');

/** Opens the contract that the service has written for a trade. */
export const contractRow = (address: string | null) =>
  detail(S.loaded.contract_file, S.loaded.press_to_view, { onTap: () => showContract(address) });
