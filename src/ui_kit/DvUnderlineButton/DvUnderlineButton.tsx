import type { ComponentProps } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvUnderlineButton.module.css';

/** A text that opens something: the name of a file, for instance. */
export const DvUnderlineButton = ({ class: own = '', ...rest }: ComponentProps<typeof DvInkWell>) => (
  <DvInkWell guarded {...rest} class={`${style.button} ${own}`} />
);
