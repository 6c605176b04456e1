import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvCircleView.module.css';

interface Props {
  /** Of the text, and faintly of what lies behind it. */
  color: string;
  icon?: string;
  /** Draws a line around it. */
  outlined?: boolean;
  onTap?: () => void;
  children?: ComponentChildren;
}

/** A round tag in a tint of its colour: a state, or a small button. Without content it is a dot. */
export function DvCircleView({ color, icon, outlined, onTap, children }: Props) {
  const hasContent = Boolean(icon ?? children);
  const looks = {
    class: hasContent ? style.tag : style.dot,
    style: hasContent ? { color, '--tint': color, borderColor: outlined ? color : 'transparent' } : { background: color },
  };
  const content = (
    <>
      {icon && <DvIcon src={icon} class={style.icon} />}
      {children}
    </>
  );
  return onTap ? (
    <DvInkWell {...looks} onTap={onTap}>
      {content}
    </DvInkWell>
  ) : (
    <span {...looks}>{content}</span>
  );
}
