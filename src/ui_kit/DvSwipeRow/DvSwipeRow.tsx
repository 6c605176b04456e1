import type { ComponentChildren, TargetedEvent } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { DvTabButton } from '../DvTabView/DvTabView';
import style from './DvSwipeRow.module.css';

interface Props {
  /** Of the record: when another one takes its place, the row is closed. */
  id: string | null;
  /** What a swipe is for: to delete the record. */
  action?: DvTabButton;
  children: ComponentChildren;
}

let open: Element | undefined;

function close() {
  open?.scrollTo({ left: 0, behavior: 'smooth' });
  open = undefined;
}

/** Only one row is open, until something is tapped. A row that closes still moves for a moment. */
function follow({ currentTarget: row }: TargetedEvent<HTMLElement>) {
  const isOpen = row.scrollLeft > 0 && row.scrollLeft + row.clientWidth > row.scrollWidth - 1;
  if (!isOpen || row === open) return;
  close();
  open = row;
  addEventListener('click', close, { capture: true, once: true });
}

/**
 * A row that a swipe to the left opens. The browser scrolls the button in, and so tells this swipe from others, and shows the button when
 * keys or a reader lead there.
 */
export const DvSwipeRow = ({ id, action, children }: Props) => (
  <div key={id} class={style.row} onScroll={follow}>
    <div class={style.content}>{children}</div>
    {action && (
      <DvInkWell guarded aria-disabled={action.disabled} class={style.action} onTap={action.onTap}>
        {action.text}
      </DvInkWell>
    )}
  </div>
);
