import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvDialogCard.module.css';

interface Props {
  title?: string;
  children?: ComponentChildren;
  /** From left to right; the last one is what the dialog is there for. None where a tap on the content decides. */
  buttons?: { text: string; onTap: () => void }[];
}

/** The card of all dialogs that ask or tell something. */
export const DvDialogCard = ({ title, children, buttons = [] }: Props) => (
  <div class={style.card}>
    {title && <h2 class={style.title}>{title}</h2>}
    {children}
    {buttons.length > 0 && (
      <div class={style.buttons}>
        {buttons.map(({ text, onTap }, index) => (
          <DvInkWell key={index} class={style.button} onTap={onTap}>
            {text}
          </DvInkWell>
        ))}
      </div>
    )}
  </div>
);
