/*
 * Shows one picture of a list in large with all of them as thumbnails below, and lets the user
 * add, remove and reorder. The list belongs to the caller: `usePictures` works out each new list
 * and hands it to `onChange`, while this component remembers only which place is chosen. The main
 * picture has no flag of its own, it is simply the one at place 0. A read-only box becomes a swipe
 * view instead.
 */
import removeIcon from 'assets/images/common/removePicture.svg';
import addIcon from 'assets/images/common/uploadPhoto.svg';
import { useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage, type ImageUrl } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { maxPictures } from '../DvImageBox/DvImageBox';
import { usePictures } from '../DvImageBox/usePictures';
import { DvRollSwipe } from '../DvRollSwipe/DvRollSwipe';
import style from './DvHeadImageBox.module.css';

interface Props {
  /** The first one is the main picture. */
  value: ImageUrl[];
  onChange: (pictures: ImageUrl[]) => void;
  /** Shown when there are none. */
  noPicture: string;
  /**
   * 0 sets no limit; left out, it is `maxPictures`, which is 8.
   */
  maxCount?: number;
  readOnly?: boolean;
}

/** The pictures of a record at the top of its form: a large one, and below it all of them to choose from and to add to. */
export function DvHeadImageBox({ value, onChange, noPicture, maxCount = maxPictures, readOnly }: Props) {
  const [chosen, setChosen] = useState(0);
  const { isFull, add, remove, setMain } = usePictures(value, onChange, maxCount);
  // Stands after the hooks, which have to run in the same order at each render, even if `readOnly`
  // changes.
  if (readOnly) return <DvRollSwipe pictures={value} noPicture={noPicture} showMainTag />;

  const { public_tap_upload_label, theme_label, set_theme_label, image_upload_failed_please_try_again } = S.loaded;
  // The list can become shorter than `chosen` expects: with `chosen` 2 and two pictures left,
  // place 1 shows. An empty list gives -1, so `shown` is undefined.
  const place = Math.min(chosen, value.length - 1);
  const shown = value[place];
  // Leads to the last picture added: two more after three make `count` 5, so place 4 is chosen. If
  // the user picks nothing, `add` gives undefined and the choice stays.
  const choose = async () => {
    const count = await add();
    if (count) setChosen(count - 1);
  };
  // Moves to the picture before the removed one; at place 0 the next one slides into view.
  // Removing from place 2 of three shows place 1.
  const take = () => {
    setChosen(Math.max(place - 1, 0));
    remove(shown!);
  };
  // `setMain` moves the picture to the front, so choosing place 0 keeps the same one in view.
  const raise = () => {
    setChosen(0);
    setMain(shown!);
  };

  // Below this point `shown` is set; `take` and `raise` rely on that, being used only there.
  if (!shown) {
    return (
      <DvInkWell guarded class={`${style.large} ${style.none}`} onTap={choose}>
        <DvIcon src={noPicture} />
        {public_tap_upload_label}
      </DvInkWell>
    );
  }
  return (
    <div class={style.box}>
      <div class={style.large}>
        <DvImage {...shown} fit="contain" placeholder={noPicture} class={style.picture} />
        {place === 0 && value.length > 1 && <span class={style.badge}>{theme_label}</span>}
        <DvInkWell guarded class={style.remove} aria-label="×" onTap={take}>
          <img src={removeIcon} alt="" />
        </DvInkWell>
        {place > 0 && (
          <DvInkWell class={style.setMain} onTap={raise}>
            {set_theme_label}
          </DvInkWell>
        )}
      </div>
      <div class={style.thumbs}>
        {value.map((picture, i) => (
          <DvInkWell
            key={i}
            class={`${style.thumb} ${picture.uploaded === false ? style.failed : ''}`}
            aria-label={picture.uploaded === false ? image_upload_failed_please_try_again : `${i + 1}/${value.length}`}
            aria-current={i === place ? 'true' : undefined}
            onTap={() => setChosen(i)}
          >
            <DvImage {...picture} placeholder={noPicture} />
          </DvInkWell>
        ))}
        {!isFull && (
          <DvInkWell guarded class={style.thumb} aria-label={public_tap_upload_label} onTap={choose}>
            <img src={addIcon} alt="" />
          </DvInkWell>
        )}
      </div>
    </div>
  );
}
