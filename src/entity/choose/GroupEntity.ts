import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** A group of moulds or of products. */
export const GroupEntity = entity({ id: text, name: named('groupName', text) });
export type GroupEntity = RecordOf<typeof GroupEntity>;
