import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvCaption } from '@/ui_kit/DvItemRow/DvCaption';
import { DvSmallButton } from '@/ui_kit/DvSmallButton/DvSmallButton';
import style from './ConclusionRow.module.css';

interface Props {
  title: string | null;
  required?: boolean;
  /** All is there that has to be. */
  isDone: boolean;
  /** At the right: how much there is, and of how much. */
  children: ComponentChildren;
  onOpen?: () => void;
  /** Offers to fill in what is missing. */
  onFill?: () => void;
}

/** An item that asks for several conclusions: how far they have come. */
export const ConclusionHead = ({ title, required, isDone, children, onOpen, onFill }: Props) => (
  <div class={style.row}>
    <DvInkWell class={style.title} disabled={!onOpen} onTap={onOpen}>
      <i class={`${style.dot} ${isDone ? style.done : ''}`} />
      <DvCaption wide title={title} required={required} />
    </DvInkWell>
    <span>{children}</span>
    {onFill && <DvSmallButton onTap={onFill}>{S.loaded.fill}</DvSmallButton>}
  </div>
);
