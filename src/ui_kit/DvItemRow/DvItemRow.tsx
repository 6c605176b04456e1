import type { ButtonHTMLAttributes, ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvItemRow.module.css';

interface Props extends Omit<ButtonHTMLAttributes, 'title' | 'onClick'> {
  title: string;
  required?: boolean;
  onTap: () => void;
  /** At the right end. */
  children?: ComponentChildren;
}

/** The frame of the form rows that are tapped as a whole. */
export const DvItemRow = ({ title, required, children, ...rest }: Props) => (
  <DvInkWell {...rest} class={style.row}>
    <span class={style.title}>
      {required && <i class={style.required}>*</i>}
      {title}
    </span>
    {children}
  </DvInkWell>
);
