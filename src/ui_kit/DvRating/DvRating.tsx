/*
 * Draws five stars as a radio group. The value belongs to the parent: a tap only reports a number,
 * and the stars change when the new value comes back. At 3, the first three are full but only the
 * third is checked.
 */
import full from 'assets/images/home/favourite.svg';
import empty from 'assets/images/partner/favourites.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvRating.module.css';

interface Props {
  /** What is rated. */
  label: string;
  /** From 1 to 5. */
  value: number;
  /**
   * A tap on the present star reports the same number again; no star gives 0.
   */
  onChange: (value: number) => void;
}

/** Stars, of which the user gives one to five. */
export const DvRating = ({ label, value, onChange }: Props) => (
  <div role="radiogroup" aria-label={label} class={style.stars}>
    {[1, 2, 3, 4, 5].map((star) => (
      <DvInkWell
        large
        key={star}
        role="radio"
        aria-checked={star === value}
        aria-label={String(star)}
        class={style.star}
        onTap={() => onChange(star)}
      >
        <DvIcon src={star <= value ? full : empty} class={style.icon} />
      </DvInkWell>
    ))}
  </div>
);
