import { entity, text, type RecordOf } from '@/core_kit/json/entity';

/** A file that the factory's server keeps. */
export const SaveAttachmentEntity = entity({
  attachmentID: text,
  attachmentName: text,
  attachmentType: text,
  attachmentAddress: text,
  addressType: text,
  fileSize: text,
  type: text,
  relativeId: text,
});
export type SaveAttachmentEntity = RecordOf<typeof SaveAttachmentEntity>;
