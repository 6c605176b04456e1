import arrow from 'assets/images/common/right.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import style from './DvSelectItemView.module.css';

interface Props {
  title: string;
  /** Before the title. */
  icon?: string;
  value?: ComponentChildren;
  /** Stands there until there is a value. */
  hint?: string;
  /** After the value: how many were chosen, for instance. */
  unit?: string | null;
  required?: boolean;
  onTap: () => void;
}

/** A row that leads on: to another page, or to a choice whose result it shows. */
export const DvSelectItemView = ({ icon, hint, unit, ...row }: Props) => (
  <DvItemRow {...row}>
    {icon && <DvIcon src={icon} class={style.icon} />}
    {!row.value && hint && <span class={style.hint}>{hint}</span>}
    {row.value && unit && <span class={style.unit}>{unit}</span>}
    <DvIcon src={arrow} class={style.arrow} />
  </DvItemRow>
);
