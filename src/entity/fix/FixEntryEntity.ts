import { entity, named, text, type RecordOf } from '@/core_kit/json/entity';

/** An entry of the plant's own lists about repairs; `showType` "1" is pinned to the top. */
export const FixEntryEntity = entity({ id: named('dicId', text), name: named('dicName', text), showType: text });
export type FixEntryEntity = RecordOf<typeof FixEntryEntity>;
