import type { ComponentChildren } from 'preact';
import style from './DvScaffold.module.css';

interface Props {
  head?: ComponentChildren;
  /** Stays at the lower edge: buttons, a tab bar. */
  foot?: ComponentChildren;
  children?: ComponentChildren;
}

/** The frame of a page. What lies between head and foot scrolls; a child that is to scroll by itself takes `flex: 1`. */
export const DvScaffold = ({ head, foot, children }: Props) => (
  <div class={style.scaffold}>
    {head}
    <main class={style.body}>{children}</main>
    {foot}
  </div>
);
