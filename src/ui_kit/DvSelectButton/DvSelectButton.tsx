import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSelectButton.module.css';

interface Props {
  title: string;
  /** Whether it is the chosen one. */
  value: boolean;
  disabled?: boolean;
  /** A class can give it other colours. */
  class?: string;
  onTap: () => void;
}

/** One of several tiles to choose from. What lies around them is a `radiogroup`. */
export const DvSelectButton = ({ title, value, disabled, class: own = '', onTap }: Props) => (
  <DvInkWell role="radio" aria-checked={value} disabled={disabled} class={`${style.button} ${own}`} onTap={onTap}>
    <span>{title}</span>
  </DvInkWell>
);
