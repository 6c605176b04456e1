import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { LinkFileEntity } from '@/entity/LinkFileEntity';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { DvAttachmentView } from '@/ui_kit/DvAttachmentView/DvAttachmentView';
import { own } from '@/ui_kit/DvForm/DvFormEntity';

type File = Pick<LinkFileEntity, 'fileName' | 'attachFileId' | 'imgKey'> & Partial<LinkFileEntity>;

/** The files of a record. Pictures lie in the object store, or as attachments on the factory's server, whatever they are called. */
export function filesRow(title: string, files: File[] | null | undefined) {
  const attachments = (files ?? []).map(({ fileName, fileType, attachFileId, imgKey }) => {
    const address = () => AttachmentApi.downloadTdDocAttachment(attachFileId);
    const showPicture = () =>
      FilePreviewUtil.previewSingleImg(
        attachFileId ? { type: 'http', imgKey: address() } : { type: 'oss', imgKey: imgKey ?? '' },
      );
    return { fileName, address, open: fileType === '0' || !attachFileId ? showPicture : undefined };
  });
  return own(() => <DvAttachmentView title={title} files={attachments} />);
}
