import { DvItemRow } from '../DvItemRow/DvItemRow';
import { DvSwitchButton } from '../DvSwitchButton/DvSwitchButton';

interface Props {
  title: string;
  value: boolean;
  disabled?: boolean;
  onChange: (value: boolean) => void;
}

/** A row to switch something on or off. */
export const DvSwitcherItemView = ({ title, value, disabled, onChange }: Props) => (
  <DvItemRow role="switch" aria-checked={value} disabled={disabled} title={title} onTap={() => onChange(!value)}>
    <DvSwitchButton value={value} />
  </DvItemRow>
);
