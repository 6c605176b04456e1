import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** An entry of the plant's own lists about repairs; `showType` "1" is pinned to the top. */
export const FixEntryEntity = entity({ ...choosable('dicId', 'dicName'), showType: text });
export type FixEntryEntity = RecordOf<typeof FixEntryEntity>;
