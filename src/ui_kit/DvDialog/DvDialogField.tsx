import { DvTextFiled, type TextFieldProps } from '../DvTextFiled/DvTextFiled';
import style from './DvDialogField.module.css';

/** A text to fill in, in a dialog. Its label, if it has one, stands above it. */
export const DvDialogField = ({ label, ...field }: TextFieldProps) => (
  <div class={style.entry}>
    {label && <span aria-hidden="true">{label}</span>}
    <DvTextFiled {...field} label={label} class={style.field} />
  </div>
);
