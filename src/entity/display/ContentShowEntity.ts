import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** A field that a machine's card can show. */
export const ContentEntity = entity({
  name: text,
  itemId: text,
  /** "1" when it is chosen. */
  isSelected: text,
  /** Its place among the chosen ones, from "1". */
  sort: text,
});
export type ContentEntity = RecordOf<typeof ContentEntity>;

/** The fields to choose from, for each place on the card; the middle one holds several. */
export const ContentShowEntity = entity({
  T1: listOf(ContentEntity),
  T2: listOf(ContentEntity),
  T3: listOf(ContentEntity),
});
