/*
 * Draws a record's pictures as a swiper with page dots over one piece of state, the index last
 * swiped to. The swiper reports a new index, and the dots and the main tag follow from it on the
 * next render. Without pictures a framed icon takes the place of all this.
 */
import { useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import { S } from '@/resources/S';
import { DvPageIndicator } from '../DvPageIndicator/DvPageIndicator';
import { DvSwiper } from '../DvSwiper/DvSwiper';
import style from './DvRollSwipe.module.css';

interface Props {
  pictures: ImageUrl[];
  /** Shown when there are none. */
  noPicture: string;
  /** Says which picture is the main one. */
  showMainTag?: boolean;
}

/** The pictures of a record across the screen, to swipe through. A tap shows one in full. */
export function DvRollSwipe({ pictures, noPicture, showMainTag }: Props) {
  const [shown, setShown] = useState(0);
  // The list may shrink while a late picture shows: with `shown` at 4 and two pictures left, this
  // gives 1. An empty list gives -1, which the return below keeps from being used.
  const current = Math.min(shown, pictures.length - 1);
  if (!pictures.length) {
    return (
      <div class={style.frame}>
        <DvIcon src={noPicture} class={style.none} />
      </div>
    );
  }
  return (
    <div class={style.frame}>
      <DvSwiper
        count={pictures.length}
        value={current}
        onChange={setShown}
        renderPlace={(index) => (
          <DvImage
            {...pictures[index]!}
            fit="contain"
            placeholder={noPicture}
            alt={`${S.loaded.picture} ${index + 1}`}
            class={style.picture}
            onTap={() => void FilePreviewUtil.previewImg(pictures, index)}
          />
        )}
      />
      <div class={style.dots}>
        <DvPageIndicator currentIndex={current} count={pictures.length} />
      </div>
      {showMainTag && pictures.length > 1 && current === 0 && <span class={style.main}>{S.loaded.theme_label}</span>}
    </div>
  );
}
