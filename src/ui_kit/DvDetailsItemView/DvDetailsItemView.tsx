import style from './DvDetailsItemView.module.css';

interface Props {
  title: string | null | undefined;
  value: string | null | undefined;
}

/** A name and its value, to read. */
export const DvDetailsItemView = ({ title, value }: Props) => (
  <div class={style.row}>
    <span>{title}</span>
    <span class={style.value}>{value}</span>
  </div>
);
