import down from 'assets/images/common/ic_xia.png';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import style from './DvExpandGroup.module.css';

interface Props {
  header: ComponentChildren;
  /** Whether it is open at first. */
  expanded?: boolean;
  children: ComponentChildren;
}

/** Something to fold away under its header. */
export const DvExpandGroup = ({ header, expanded = false, children }: Props) => (
  <details open={expanded}>
    <summary class={style.header}>
      <DvIcon of={down} class={style.arrow} />
      {header}
    </summary>
    {children}
  </details>
);
