import type { ImageUrl } from '@/core_kit/DvImage';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { uploadBy } from '../form/uploadBy';

/** Pictures that the factory's server keeps, which a record names by their ids with commas between. */
export const attached = (ids: string | null | undefined): ImageUrl[] =>
  (ids?.split(',') ?? [])
    .filter(Boolean)
    .map((id) => ({ type: 'http', imgKey: AttachmentApi.downloadTdDocAttachment(id), ossKey: id, uploaded: true }));

/** Brings new ones there. `moduleName` says what they belong to. */
export const attachTo = (moduleName: string) =>
  uploadBy(async (filePath) => {
    const { data } = await AttachmentApi.saveAttachmentSync(filePath, moduleName).send({ showErrorMsg: false });
    return data?.attachmentID;
  });
