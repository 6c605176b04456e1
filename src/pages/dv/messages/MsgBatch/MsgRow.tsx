/*
 * Draws one message with its mark, title, time and text. A tap means one of two things: in the
 * batch mode it toggles the row's tick, otherwise it performs the controller's open action with
 * the row. Ticks live in the controller, not here.
 */
import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { perform } from '@/page_kit/action/Action';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import type { ListedMessage, MsgBatchController } from './MsgBatchController';
import style from './MsgRow.module.css';

interface Props<Row extends ListedMessage> {
  controller: MsgBatchController<Row, any>;
  row: Row;
  isUnread: boolean;
  /**
   * Without an icon the mark still holds its place and can carry the unread sign.
   */
  icon?: ComponentChildren;
  title: string | null;
  time: string | null;
  text: string | null;
  /** How much of the text shows. */
  lines: number;
}

/**
 * The checkbox role and its state are set only in the batch mode, since spreading false adds no
 * attributes.
 */
export function MsgRow<Row extends ListedMessage>({ controller, row, isUnread, icon, title, time, text, lines }: Props<Row>) {
  const { isBatchMode, ticks, open } = controller;
  const isTicked = ticks.has(row);
  return (
    <DvInkWell
      class={style.row}
      {...(isBatchMode && { role: 'checkbox', 'aria-checked': isTicked })}
      onTap={() => (isBatchMode ? ticks.toggle(row) : perform(controller, open, row))}
    >
      {isBatchMode && <DvCheckBox value={isTicked} />}
      <span class={`${style.mark} ${icon ? style.icon : ''}`}>
        {icon}
        {isUnread && <i class={style.unread} />}
      </span>
      <span class={style.message}>
        <span class={style.title}>{title}</span>
        <time class={style.time}>{time}</time>
        <span class={style.text} style={{ WebkitLineClamp: lines }}>
          {text}
        </span>
      </span>
    </DvInkWell>
  );
}
