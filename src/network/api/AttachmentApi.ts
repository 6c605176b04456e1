import { SaveAttachmentEntity } from '@/entity/SaveAttachmentEntity';
import { addressOf, parameters } from '../Api';
import { fileAt, multipart } from '../bodies';
import { upload } from '../upload';
import { infoPath } from './infoPath';

/** Files that the factory's server keeps, unlike the pictures of the object store. */
export const AttachmentApi = {
  /** Brings a picked file there; `moduleName` says what it belongs to, "unqualified" for instance. */
  saveAttachmentSync: (filePath: string, moduleName: string) =>
    upload(
      'v1/POST/saveAttachment',
      fileAt(filePath).then((file) => multipart({ moduleName }, { file })),
      SaveAttachmentEntity,
    ),

  /** The address of a file that belongs to a document. It holds the login: it is for the app alone, and not to be shared. */
  downloadTdDocAttachment: (attachFileId: string | null, docId?: string | null) => {
    const address = addressOf(infoPath('GET/downloadTdDocAttachment'));
    return `${address}?${parameters({ attachFileId, docId })}`;
  },
};
