import type { ComponentChildren } from 'preact';
import style from './Caption.module.css';

interface Props {
  text: string | null;
  /** What can be done with what follows. */
  children?: ComponentChildren;
}

/** The bar above a group of information. */
export const Caption = ({ text, children }: Props) => (
  <header class={style.caption}>
    <h3 class={style.text}>{text}</h3>
    {children}
  </header>
);
