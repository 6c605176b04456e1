import arrow from 'assets/images/common/ic_jiantou_right_16.png';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import style from './DvSelectItemView.module.css';

interface Props {
  title: string;
  value?: string | null;
  required?: boolean;
  onTap: () => void;
}

/** A row that leads on: to another page, or to a choice whose result it shows. */
export const DvSelectItemView = ({ value, ...row }: Props) => (
  <DvItemRow {...row}>
    {value && <span class={style.value}>{value}</span>}
    <img class={style.arrow} src={arrow} alt="" />
  </DvItemRow>
);
