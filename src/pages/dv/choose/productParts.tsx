import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import type { PickerController } from '@/page_kit/picker/PickerController';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';

interface Props {
  row: ProductEntity;
  controller: PickerController<ProductEntity>;
}

/** What a row says of a product, with its pictures. */
export const productParts = {
  Picture: ({ row: { picUrl, allProductPic } }: Props) => (
    <ChoicePicture imgKey={picUrl} pictures={allProductPic} noPicture={DefaultPicUtil.getDefaultProductPic()} />
  ),
  /** Among what a search has found, nothing tells which products go with the mould. */
  Face: ({ row: { name, no, associatedMold }, controller }: Props) => (
    <ChoiceFace name={name} text={no} isRelated={associatedMold && !controller.lists[0]!.searchText} />
  ),
};
