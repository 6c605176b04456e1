import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCaption } from '../DvItemRow/DvCaption';
import { inWholes } from '../inWholes';
import style from './DvDetailsItemView.module.css';

interface Props {
  title: string | null | undefined;
  value: string | null | undefined;
  /** For a figure that is not as it should be. */
  red?: boolean;
  /** The value is a link. */
  onTap?: () => void;
  /** At the right end: a picture, a tag. */
  children?: ComponentChildren;
}

/** A name and its value, to read. The value takes as many lines as it needs. */
export const DvDetailsItemView = ({ title, value, red, onTap, children }: Props) => {
  const look = `${style.value} ${red ? style.red : ''}`;
  return (
    <div class={style.row}>
      <DvCaption title={title} />
      {onTap && value ? (
        <DvInkWell guarded class={`${look} ${style.link}`} onTap={onTap}>
          {value}
        </DvInkWell>
      ) : (
        <span class={look}>{inWholes(value)}</span>
      )}
      {children}
    </div>
  );
};
