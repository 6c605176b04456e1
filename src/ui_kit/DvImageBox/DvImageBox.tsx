import removeIcon from 'assets/images/common/removePicture.svg';
import addIcon from 'assets/images/common/uploadPhoto.svg';
import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import { usePictures } from './usePictures';
import style from './DvImageBox.module.css';

export interface ImageBoxProps {
  value: ImageUrl[];
  onChange?: (pictures: ImageUrl[]) => void;
  /** Sends again what has not arrived, at a tap on it. Unless given, it opens like all others, and the form sends it. */
  onRetry?: () => void;
  /** 0 for as many as the user likes. */
  maxCount?: number;
  /** How many pictures stand side by side. */
  columns?: number;
  readOnly?: boolean;
}

export const maxPictures = 8;

/** Pictures in a grid: each opens in full; unless it is read-only, more can be taken or chosen, and each can go again. */
export const DvImageBox = ({ value, onChange, onRetry, maxCount = maxPictures, columns = 4, readOnly }: ImageBoxProps) => {
  const texts = S.loaded;
  const { isFull, add, remove } = usePictures(value, onChange, maxCount);
  return (
    <div class={style.box} style={{ '--columns': columns }}>
      {value.map((picture, index) => (
        <div key={index} class={`${style.tile} ${picture.uploaded === false ? style.failed : ''}`}>
          <DvImage
            imgKey={picture.imgKey}
            type={picture.type}
            alt={picture.uploaded === false ? texts.image_upload_failed_please_try_again : `${texts.picture} ${index + 1}`}
            class={style.picture}
            onTap={() => (onRetry && picture.uploaded === false ? onRetry() : void FilePreviewUtil.previewImg(value, index))}
          />
          {!readOnly && (
            <DvInkWell guarded class={style.remove} aria-label="×" onTap={() => remove(picture)}>
              <img src={removeIcon} alt="" />
            </DvInkWell>
          )}
        </div>
      ))}
      {!readOnly && !isFull && (
        <DvInkWell guarded class={style.tile} aria-label={texts.public_tap_upload_label} onTap={() => void add()}>
          <img class={style.picture} src={addIcon} alt="" />
        </DvInkWell>
      )}
    </div>
  );
};
