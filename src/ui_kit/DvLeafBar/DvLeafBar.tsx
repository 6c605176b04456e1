import forth from 'assets/images/common/next.svg';
import noForth from 'assets/images/common/nextDisabled.svg';
import back from 'assets/images/common/previous.svg';
import noBack from 'assets/images/common/previousDisabled.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvLeafBar.module.css';

interface Props {
  /** How many parts there are, and the place of the one that shows. */
  count: number;
  value: number;
  onChange: (place: number) => void;
  /** Between the arrows: says which part shows. */
  children: ComponentChildren;
}

/** Leads from one part of something to the next, where one shows at a time. */
export function DvLeafBar({ count, value, onChange, children }: Props) {
  const arrow = (name: string, place: number, [icon, noIcon]: [string, string]) => {
    if (count < 2) return null;
    const leads = place >= 0 && place < count;
    return (
      <DvInkWell aria-label={name} disabled={!leads} onTap={() => onChange(place)}>
        <DvIcon src={leads ? icon : noIcon} />
      </DvInkWell>
    );
  };
  return (
    <div class={style.bar}>
      {arrow('‹', value - 1, [back, noBack])}
      {children}
      {arrow('›', value + 1, [forth, noForth])}
    </div>
  );
}
