import { entity, listOf, type RecordOf } from '@/core_kit/json/entity';
import { choosable, unsent } from '../fields';

export const ProductColorEntity = entity({
  ...choosable('colorId', 'colorName'),
  /** A user has made it up while he was choosing; the server learns of it with the form. */
  isAdded: unsent(() => false),
  isSelect: unsent(() => false),
});
export type ProductColorEntity = RecordOf<typeof ProductColorEntity>;

/** The colours of a product, and the others that the factory knows. */
export const ProductColorsEntity = entity({ productColors: listOf(ProductColorEntity), otherColors: listOf(ProductColorEntity) });
