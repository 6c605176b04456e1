/*
 * Hands a mould's own picture key and its further pictures to the picker's picture, with the
 * default mould picture as stand-by.
 */
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';

export const MouldPicture = ({ row: { picUrl, allMoldPic } }: { row: MoldEntity }) => (
  <ChoicePicture imgKey={picUrl} pictures={allMoldPic} noPicture={DefaultPicUtil.getDefaultMoldPic()} />
);
