import arrow from 'assets/images/common/ic_jiantou_right_16.png';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import style from './DvSelectItemView.module.css';

interface Props {
  title: string;
  value?: string;
  onTap: () => void;
}

/** A row that leads on: to another page, or to a choice whose result it shows. */
export const DvSelectItemView = ({ title, value, onTap }: Props) => (
  <DvItemRow title={title} onTap={onTap}>
    {value && <span class={style.value}>{value}</span>}
    <img class={style.arrow} src={arrow} alt="" />
  </DvItemRow>
);
