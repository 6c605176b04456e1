import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import style from './DvImagePreviewPic.module.css';

interface Props {
  /** Its key in the object store. */
  imgKey: string | null | undefined;
  /** What a tap shows, if not only this one: keys with commas between. */
  pictures?: string | null;
  /** In place of a missing one. */
  noPicture: string;
  /** For another size. */
  class?: string;
}

/** A small picture. A tap shows it in full, and the others of its record a swipe away. */
export const DvImagePreviewPic = ({ imgKey, pictures, noPicture, class: own = '' }: Props) => {
  const all = pictures?.split(',').filter(Boolean) ?? [];
  const keys = imgKey && all.length < 2 ? [imgKey] : all;
  const preview = () =>
    void FilePreviewUtil.previewImg(
      keys.map((key): ImageUrl => ({ type: 'oss', imgKey: key })),
      Math.max(keys.indexOf(imgKey ?? ''), 0),
    );
  return (
    <DvImage
      imgKey={imgKey}
      placeholder={noPicture}
      alt={S.loaded.picture}
      class={`${style.picture} ${own}`}
      onTap={keys.length ? preview : undefined}
    />
  );
};
