import { entity, flag, listOf, named, text, type Field, type RecordOf } from '@/core_kit/json/entity';
import { choosable } from '../fields';

/** A product in a list. */
export const ProductEntity = entity({
  ...choosable('productId', 'productName'),
  no: named('productNo', text),
  picUrl: text,
  /** The keys of all its pictures, joined by commas. */
  allProductPic: text,
  materialName: text,
  materialNo: text,
  spec: text,
  /** The mould that it is chosen for makes it. */
  associatedMold: flag,
});
export type ProductEntity = RecordOf<typeof ProductEntity>;

const Choice = entity({ relativeData: listOf(ProductEntity), otherData: listOf(ProductEntity) });

/** The products that can be chosen: moulding plants give those that belong to a mould apart, the others give one list. */
export const ProductChoiceEntity: Field<ProductEntity[]> = {
  read(json) {
    if (Array.isArray(json)) return ProductEntity.list.read(json);
    const { relativeData, otherData } = Choice.read(json);
    return [...(relativeData ?? []).map((product) => ({ ...product, associatedMold: true })), ...(otherData ?? [])];
  },
  write: ProductEntity.list.write,
};
