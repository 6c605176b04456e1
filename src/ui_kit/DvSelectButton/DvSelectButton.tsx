import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSelectButton.module.css';

interface Props {
  title: string;
  /** Whether it is the chosen one. */
  value: boolean;
  disabled?: boolean;
  /** Others can be chosen beside it. */
  several?: boolean;
  /** A class can give it other colours. */
  class?: string;
  onTap: () => void;
}

/** One of several tiles to choose from. What lies around them is a `radiogroup`, or a `group` where several can be chosen. */
export const DvSelectButton = ({ title, value, disabled, several, class: own = '', onTap }: Props) => (
  <DvInkWell
    role={several ? 'checkbox' : 'radio'}
    aria-checked={value}
    disabled={disabled}
    class={`${style.button} ${own}`}
    onTap={onTap}
  >
    <span>{title}</span>
  </DvInkWell>
);
