import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvSelectableGridView.module.css';

interface Props {
  options: { title: string; disabled?: boolean }[];
  /** The title of the chosen one. */
  value: string | null;
  /** A tap on the chosen option gives null. */
  onChange: (value: string | null) => void;
  label: string;
}

/** Options as tiles, two in a row, to choose one from. */
export const DvSelectableGridView = ({ options, value, onChange, label }: Props) => (
  <div role="radiogroup" aria-label={label} class={style.grid}>
    {options.map(({ title, disabled }) => (
      <DvInkWell
        key={title}
        role="radio"
        aria-checked={title === value}
        disabled={disabled}
        class={style.tile}
        onTap={() => onChange(title === value ? null : title)}
      >
        <span>{title}</span>
      </DvInkWell>
    ))}
  </div>
);
