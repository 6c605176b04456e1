import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { trueIfMissing, unsent } from '../fields';

/** Where the user wants a row of production information, and whether at all. */
export const ProductionInfoSortEntity = entity({
  /** The id of the `ChildEntity`. */
  id: text,
  visible: trueIfMissing,
  name: unsent<string | null>(() => null),
});
export type ProductionInfoSortEntity = RecordOf<typeof ProductionInfoSortEntity>;
