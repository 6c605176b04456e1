import type { ImageUrl } from '@/core_kit/DvImage';
import { PartnerFileApi } from '@/network/api/PartnerFileApi';
import { uploadBy } from '@/page_kit/form/uploadBy';
import { type ImageBoxRow, pictures } from '@/ui_kit/DvForm/DvFormEntity';

const upload = uploadBy(async (filePath) => (await PartnerFileApi.bring(filePath).send()).data?.resultForSF?.path);

/** Sends them while the user goes on; the form sends again what has not arrived. */
export const bringAhead = (all: ImageUrl[]) => void upload(all, true);

/** Pictures for the partner firm, which has a file service of its own. */
export const partnerPictures = (title: string, rest: Partial<ImageBoxRow> = {}) => pictures(title, '', { upload, ...rest });
