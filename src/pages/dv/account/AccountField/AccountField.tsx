import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvTextFiled, type TextFieldProps } from '@/ui_kit/DvTextFiled/DvTextFiled';
import style from './AccountField.module.css';

interface Props extends TextFieldProps {
  icon: string;
  before?: ComponentChildren;
  after?: ComponentChildren;
}

/** A line of the forms that lead into the app: a picture, the field, and what stands beside it. */
export const AccountField = ({ icon, before, after, ...field }: Props) => (
  <div class={style.row}>
    <DvIcon of={icon} />
    {before}
    <DvTextFiled {...field} class={style.field} />
    {after}
  </div>
);
