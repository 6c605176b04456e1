import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';

interface Props {
  row: ProductEntity;
}

/** What a row says of a product, with its pictures. */
export const productParts = {
  Picture: ({ row: { picUrl, allProductPic } }: Props) => (
    <ChoicePicture imgKey={picUrl} pictures={allProductPic} noPicture={DefaultPicUtil.getDefaultProductPic()} />
  ),
  Face: ({ row: { name, no, associatedMold } }: Props) => <ChoiceFace name={name} text={no} isRelated={associatedMold} />,
};
