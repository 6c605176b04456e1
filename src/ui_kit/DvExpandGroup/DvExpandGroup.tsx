import down from 'assets/images/common/down.svg';
import type { ComponentChildren } from 'preact';
import { useEffect, useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvExpandGroup.module.css';

interface Props {
  header: ComponentChildren;
  /** Whether it is open: at first, and whenever the page says something else. */
  expanded?: boolean;
  onChange?: (expanded: boolean) => void;
  /** The side of the arrow. On the left it belongs to a small grey caption. */
  arrow?: 'left' | 'right';
  children: ComponentChildren;
}

/** Something to fold away under its header. */
export function DvExpandGroup({ header, expanded = false, onChange, arrow = 'right', children }: Props) {
  const [isOpen, setOpen] = useState(expanded);
  const [wasOpen, setWasOpen] = useState(expanded);
  const open = (next: boolean) => {
    setOpen(next);
    if (next) setWasOpen(true);
  };
  useEffect(() => open(expanded), [expanded]);
  const toggle = () => {
    open(!isOpen);
    onChange?.(!isOpen);
  };
  return (
    <section>
      <DvInkWell aria-expanded={isOpen} class={`${style.header} ${style[arrow]}`} onTap={toggle}>
        <span class={style.title}>{header}</span>
        <DvIcon src={down} class={style.arrow} />
      </DvInkWell>
      <div class={style.body} inert={!isOpen}>
        <div class={style.clip}>{wasOpen && children}</div>
      </div>
    </section>
  );
}
