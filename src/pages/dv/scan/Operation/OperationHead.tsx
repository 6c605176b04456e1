import type { ComponentChildren } from 'preact';
import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import style from './Operation.module.css';

interface Props {
  /** The first one shows; a tap opens them all. */
  pictures: ImageUrl[];
  /** For want of another. */
  defaultPicture: string;
  name: string | null;
  /** Behind the name: `DvTagView`s and marks. */
  tags?: ComponentChildren;
  /** `DvIconTagView`s, side by side as far as they fit. */
  details?: ComponentChildren;
  /** What else belongs to the thing itself, below the details. */
  children?: ComponentChildren;
}

/** Shows the scanned thing. */
export const OperationHead = ({ pictures, defaultPicture, name, tags, details, children }: Props) => (
  <>
    <DvImage
      imgKey={pictures[0]?.imgKey}
      alt={name || S.loaded.picture}
      placeholder={defaultPicture}
      fit="contain"
      class={style.picture}
      onTap={pictures.length ? () => FilePreviewUtil.previewImg(pictures) : undefined}
    />
    <section class={style.head}>
      <div class={style.title}>
        <h2 class={style.name}>{name}</h2>
        {tags}
      </div>
      <div class={style.details}>{details}</div>
      {children}
    </section>
  </>
);
