import type { ButtonHTMLAttributes, TargetedMouseEvent } from 'preact';
import style from './DvInkWell.module.css';

let accepted = -Infinity;

export const DvMultiClickUtil = {
  /** Whether this tap comes within 500 ms of the last accepted one, of any control: a gloved finger that trembles taps once. */
  isMultiClick() {
    const now = performance.now();
    if (now - accepted <= 500) return true;
    accepted = now;
    return false;
  },
};

interface Props extends Omit<ButtonHTMLAttributes, 'onClick'> {
  onTap?: (event: TargetedMouseEvent<HTMLButtonElement>) => void;
  /** Ignores a tap that follows another guarded one within 500 ms: for what must not happen twice. */
  guarded?: boolean;
  /** It is higher than 44 pixels, and needs no wider tap area: a long list then scrolls more lightly. */
  large?: boolean;
}

/** A surface to tap: a button without a look of its own. */
export const DvInkWell = ({ onTap, guarded, large, class: own = '', ...rest }: Props) => (
  <button
    type="button"
    {...rest}
    class={`${style.inkWell} ${large ? '' : style.reach} ${own}`}
    onClick={(event) => {
      if (!guarded || !DvMultiClickUtil.isMultiClick()) onTap?.(event);
    }}
  />
);
