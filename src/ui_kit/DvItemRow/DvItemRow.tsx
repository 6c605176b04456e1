import type { ButtonHTMLAttributes, ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCaption } from './DvCaption';
import style from './DvItemRow.module.css';

interface Props extends Omit<ButtonHTMLAttributes, 'title' | 'value' | 'onClick'> {
  title: string;
  required?: boolean;
  /** Beside the title, over as many lines as it needs. */
  value?: ComponentChildren;
  onTap: () => void;
  /** At the right end. */
  children?: ComponentChildren;
}

/** The frame of the rows that are tapped as a whole. */
export const DvItemRow = ({ title, required, value, children, ...rest }: Props) => (
  <DvInkWell {...rest} class={style.row}>
    <DvCaption title={title} required={required} wide={!value} />
    {value && <span class={style.value}>{value}</span>}
    {children}
  </DvInkWell>
);
