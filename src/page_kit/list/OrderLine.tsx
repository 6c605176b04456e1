import shuffle from 'assets/images/records/shuffle.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './OrderLine.module.css';

interface Props {
  hint: string;
  /** The order in which they stand, or the one that a tap brings. */
  order: string | undefined;
  /** A tap offers several orders, not only another one. */
  hasMany?: boolean;
  onTap: () => void;
}

/** Says above a list in which order its records stand. A tap changes it. */
export const OrderLine = ({ hint, order, hasMany, onTap }: Props) => (
  <DvInkWell class={style.line} onTap={onTap}>
    <span>{hint}</span>
    <span class={`${style.order} ${hasMany ? style.many : ''}`}>
      {!hasMany && <DvIcon src={shuffle} class={style.icon} />}
      <span>{order}</span>
    </span>
  </DvInkWell>
);
