import type { ComponentChildren } from 'preact';
import { pictureClass } from '@/core_kit/pictureClass';
import style from './DvIconTagView.module.css';

interface Props {
  icon: string;
  text: ComponentChildren;
  /** Of the text, where it is to be noticed. */
  color?: string;
  /** Can give it other sizes: `--icon`, and `--icon-gap` between the icon and the text. */
  class?: string;
}

/** A fact of a record on one line: what it is as an icon, then its value. */
export const DvIconTagView = ({ icon, text, color, class: own = '' }: Props) => (
  <span class={`${style.tag} ${icon && pictureClass(icon)} ${own}`} style={{ color }}>
    {text}
  </span>
);
