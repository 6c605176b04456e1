import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import style from './DvCheckedButton.module.css';

interface Props {
  value: boolean;
  onChange: (value: boolean) => void;
  shape?: 'round' | 'square';
  /** Some of what it stands for is chosen, but not all. */
  indeterminate?: boolean;
  disabled?: boolean;
  class?: string;
  children: ComponentChildren;
}

/** A check box with its text: the one above a list that chooses all, for instance. */
export const DvCheckedButton = ({ value, onChange, indeterminate, children, class: own = '', ...rest }: Props) => (
  <DvInkWell
    role="checkbox"
    aria-checked={indeterminate ? 'mixed' : value}
    disabled={rest.disabled}
    class={`${style.button} ${own}`}
    onTap={() => onChange(!value)}
  >
    <DvCheckBox {...rest} value={value} indeterminate={indeterminate} />
    {children}
  </DvInkWell>
);
