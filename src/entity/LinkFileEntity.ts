import { entity, int, text, type RecordOf } from '@/core_kit/json/entity';

/** A file of a record. Pictures have the type "0", and lie in the object store under their `imgKey`. */
export const LinkFileEntity = entity({ fileType: text, attachFileId: text, fileName: text, imgKey: text, fileSize: int });
export type LinkFileEntity = RecordOf<typeof LinkFileEntity>;
