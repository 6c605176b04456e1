import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './DvDatePicker.module.css';

interface Props {
  title: string;
  /** On the left button, in place of "cancel". */
  leftBtnText?: string;
  onLeftTap: () => void;
  onConfirm: () => void;
  children: ComponentChildren;
}

/** What all sheets with wheels look like: a title between two buttons, and the wheels below. */
export const DvPickerSheet = ({ title, leftBtnText, onLeftTap, onConfirm, children }: Props) => (
  <>
    <header class={style.title}>
      <DvInkWell class={style.button} onTap={onLeftTap}>
        {leftBtnText ?? S.loaded.cancel}
      </DvInkWell>
      <h2>{title}</h2>
      <DvInkWell class={`${style.button} ${style.confirm}`} onTap={onConfirm}>
        {S.loaded.confirm2}
      </DvInkWell>
    </header>
    {children}
  </>
);
