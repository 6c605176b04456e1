import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvHeadButton.module.css';

interface Props {
  /** What the button does, for one that shows no text. Readers hear it in place of a badge, so it also says what the badge does. */
  tooltip?: string;
  /** The URL of a picture. */
  icon?: string;
  /** It is pale; a tap still counts, and may say why. */
  disabled?: boolean;
  onTap?: (event: { currentTarget: HTMLElement }) => void;
  /** A text, or an icon of its own; beside a picture: a badge at its upper right corner. */
  children?: ComponentChildren;
}

/** A button of the head bar. */
export const DvHeadButton = ({ tooltip, icon, disabled, onTap, children }: Props) => (
  <DvInkWell
    guarded
    class={`${style.button} ${tooltip ? style.round : ''}`}
    title={tooltip}
    aria-label={tooltip}
    aria-disabled={disabled}
    onTap={onTap}
  >
    {icon && <DvIcon src={icon} />}
    {icon ? <span class={style.badge}>{children}</span> : children}
  </DvInkWell>
);
