import { entity, flag, text, type Field, type RecordOf } from '@/core_kit/json/entity';
import { unsent } from '../unsent';

const visible: Field<boolean> = { read: (value) => flag.read(value) ?? true, write: (value) => value };

/** Where the user wants a row of production information, and whether at all. */
export const ProductionInfoSortEntity = entity({
  /** The id of the `ChildEntity`. */
  id: text,
  visible,
  name: unsent<string | null>(() => null),
});
export type ProductionInfoSortEntity = RecordOf<typeof ProductionInfoSortEntity>;
