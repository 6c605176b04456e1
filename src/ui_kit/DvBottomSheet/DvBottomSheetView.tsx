import close from 'assets/images/common/closeSmall.svg';
import type { ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './DvBottomSheetView.module.css';

export interface SheetButton {
  text: string;
  onTap: () => void;
}

interface Props {
  title: string;
  /** From left to right; the last one is what the sheet is there for. */
  buttons?: SheetButton[];
  onClose: () => void;
  children: ComponentChildren;
}

/** A sheet with a title, a button that closes it, and others below if there is something to decide. */
export const DvBottomSheetView = ({ title, buttons = [], onClose, children }: Props) => (
  <>
    <header class={style.head}>
      <h2>{title}</h2>
      <DvInkWell class={style.close} aria-label={S.loaded.cancel} onTap={onClose}>
        <DvIcon src={close} />
      </DvInkWell>
    </header>
    <div class={style.content}>{children}</div>
    {buttons.length > 0 && (
      <footer class={style.buttons}>
        {buttons.map(({ text, onTap }) => (
          <DvInkWell key={text} class={style.button} onTap={onTap}>
            {text}
          </DvInkWell>
        ))}
      </footer>
    )}
  </>
);
