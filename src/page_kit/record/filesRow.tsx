import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { LinkFileEntity } from '@/entity/LinkFileEntity';
import { AttachmentApi } from '@/network/api/AttachmentApi';
import { DvAttachmentView } from '@/ui_kit/DvAttachmentView/DvAttachmentView';
import { own } from '@/ui_kit/DvForm/DvFormEntity';

/** The files of a record. Pictures lie in the object store, or as attachments on the factory's server. */
export function filesRow(title: string, files: Pick<LinkFileEntity, 'fileName' | 'attachFileId' | 'imgKey'>[] | null) {
  const attachments = (files ?? []).map(({ fileName, attachFileId, imgKey }) => ({
    fileName,
    address: () => AttachmentApi.downloadTdDocAttachment(attachFileId),
    open: attachFileId ? undefined : () => FilePreviewUtil.previewSingleImg({ type: 'oss', imgKey: imgKey ?? '' }),
  }));
  return own(() => <DvAttachmentView title={title} files={attachments} />);
}
