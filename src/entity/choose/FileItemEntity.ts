import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';
import { renamed } from '../fields';

/** A folder (`type` "1") or a program on the plant's program disk. */
export const FileItemEntity = renamed(
  entity({
    id: named('programId', text),
    type: text,
    name: text,
    createUseName: text,
    createUserId: text,
    lastUpdateTime: text,
  }),
  { name: ['programName'] },
);
export type FileItemEntity = RecordOf<typeof FileItemEntity>;
