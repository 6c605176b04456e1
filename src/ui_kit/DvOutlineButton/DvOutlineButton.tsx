import type { ComponentProps } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvOutlineButton.module.css';

/** A button with an outline in the colour of its text; a class can give it other colours. */
export const DvOutlineButton = ({ class: own = '', ...rest }: ComponentProps<typeof DvInkWell>) => (
  <DvInkWell guarded {...rest} class={`${style.button} ${own}`} />
);
