import { DvIcon } from '@/core_kit/DvIcon';
import style from './DvIconTagView.module.css';

interface Props {
  icon: string;
  text: string | number | null | undefined;
  class?: string;
}

/** A fact of a record on one line: what it is as an icon, then its value. */
export const DvIconTagView = ({ icon, text, class: own = '' }: Props) => (
  <span class={`${style.tag} ${own}`}>
    <DvIcon of={icon} class={style.icon} />
    <span class={style.text}>{text}</span>
  </span>
);
