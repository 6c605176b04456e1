import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvIconButton.module.css';

interface Props {
  icon: string;
  /** What the button does. */
  label: string;
  /** For another size. */
  class?: string;
  onTap: () => void;
}

/** A picture to tap, with a round ground. */
export const DvIconButton = ({ icon, label, class: own = '', onTap }: Props) => (
  <DvInkWell guarded title={label} aria-label={label} class={`${style.button} ${own}`} onTap={onTap}>
    <DvIcon src={icon} />
  </DvInkWell>
);
