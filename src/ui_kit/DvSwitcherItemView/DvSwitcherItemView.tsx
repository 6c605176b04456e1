/*
 * A row whose tap reports the opposite of `value`. It keeps no state, so the switch turns only
 * when the caller passes the new value.
 */
import { DvItemRow } from '../DvItemRow/DvItemRow';
import { DvSwitchButton } from '../DvSwitchButton/DvSwitchButton';

interface Props {
  title: string;
  value: boolean;
  onChange: (value: boolean) => void;
}

/** A row to switch something on or off. */
export const DvSwitcherItemView = ({ title, value, onChange }: Props) => (
  <DvItemRow role="switch" aria-checked={value} title={title} onTap={() => onChange(!value)}>
    <DvSwitchButton value={value} />
  </DvItemRow>
);
