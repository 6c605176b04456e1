import type { ComponentChildren } from 'preact';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import style from './MsgRow.module.css';

interface Props {
  isBatchMode: boolean;
  isChosen: boolean;
  isUnread: boolean;
  icon?: ComponentChildren;
  title: string | null;
  time: string | null;
  text: string | null;
  /** How much of the text shows. */
  lines: number;
}

export const MsgRow = ({ isBatchMode, isChosen, isUnread, icon, title, time, text, lines }: Props) => (
  <div class={style.row}>
    {isBatchMode && <DvCheckBox value={isChosen} />}
    <div class={`${style.mark} ${icon ? style.icon : ''}`}>
      {icon}
      {isUnread && <i class={style.unread} />}
    </div>
    <div class={style.message}>
      <span class={style.title}>{title}</span>
      <time class={style.time}>{time}</time>
      <p class={style.text} style={{ WebkitLineClamp: lines }}>
        {text}
      </p>
    </div>
  </div>
);
