import { DvSelectButton } from '../DvSelectButton/DvSelectButton';
import style from './DvSelectableGridView.module.css';

interface Props {
  options: { title: string; disabled?: boolean }[];
  /** The title of the chosen one. */
  value: string | null;
  /** A tap on the chosen option gives null. */
  onChange: (value: string | null) => void;
  label: string;
}

/** Options as tiles, to choose one from. */
export const DvSelectableGridView = ({ options, value, onChange, label }: Props) => (
  <div role="radiogroup" aria-label={label} class={style.grid}>
    {options.map(({ title, disabled }) => (
      <DvSelectButton
        key={title}
        title={title}
        value={title === value}
        disabled={disabled}
        onTap={() => onChange(title === value ? null : title)}
      />
    ))}
  </div>
);
