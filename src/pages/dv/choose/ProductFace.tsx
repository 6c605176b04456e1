/*
 * Maps a product to the picker's common face: pictures with a default, name, number as second
 * text, and associatedMold as the mark of being related.
 */
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { ChoiceFace, picturesOf } from '@/page_kit/picker/ChoiceFace';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';

export const ProductFace = ({ row: product }: { row: ProductEntity }) => (
  <ChoiceFace
    pictures={picturesOf(product.picUrl, product.allProductPic)}
    noPicture={DefaultPicUtil.getDefaultProductPic()}
    name={product.name}
    text={product.no}
    isRelated={product.associatedMold}
  />
);
