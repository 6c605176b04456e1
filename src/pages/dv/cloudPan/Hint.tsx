import icon from 'assets/images/cloudPan/attention.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import style from './Hint.module.css';

/** Says at the head of a page what is to be known of it. */
export const Hint = ({ text }: { text: string }) => (
  <p class={style.hint}>
    <DvIcon src={icon} class={style.icon} />
    {text}
  </p>
);
