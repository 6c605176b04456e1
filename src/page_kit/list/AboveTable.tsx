import type { ComponentChildren } from 'preact';
import style from './AboveTable.module.css';

/** What a table is about, or what is asked of it. On a phone that lies on its side, the table takes all the room. */
export const AboveTable = ({ children }: { children: ComponentChildren }) => <div class={style.above}>{children}</div>;
