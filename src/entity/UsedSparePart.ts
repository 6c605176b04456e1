import { entity, int, text, type RecordOf } from '@/core_kit/json/entity';

/** A spare part that a repair or a maintenance has used. */
export const UsedSparePart = entity({
  id: text,
  spareId: text,
  spareName: text,
  useQuantity: int,
  unit: text,
  objectState: text,
});
export type UsedSparePart = RecordOf<typeof UsedSparePart>;
