import type { ComponentProps } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSmallButton.module.css';

/** A small filled button; a class can give it other colours. */
export const DvSmallButton = ({ class: own = '', ...rest }: ComponentProps<typeof DvInkWell>) => (
  <DvInkWell guarded {...rest} class={`${style.button} ${own}`} />
);
