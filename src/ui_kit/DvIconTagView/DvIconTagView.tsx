import { DvIcon } from '@/core_kit/DvIcon';
import style from './DvIconTagView.module.css';

interface Props {
  icon: string;
  text: string | number | null | undefined;
  /** Of the text, where it is to be noticed. */
  color?: string;
  class?: string;
}

/** A fact of a record on one line: what it is as an icon, then its value. */
export const DvIconTagView = ({ icon, text, color, class: own = '' }: Props) => (
  <span class={`${style.tag} ${own}`}>
    <DvIcon of={icon} class={style.icon} />
    <span class={style.text} style={{ color }}>
      {text}
    </span>
  </span>
);
