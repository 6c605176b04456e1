import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { Navigator } from '@/core_kit/pages/Navigator';
import { S } from '@/resources/S';
import { DvHeadButton } from '../DvHeadButton/DvHeadButton';
import { textWidth } from '../textWidth';
import style from './DvHeadBar.module.css';

interface Props {
  title?: string;
  /** The buttons on the right. */
  actions?: ComponentChildren;
  /** In place of closing the page. */
  onBack?: () => void;
  /** In place of the back button. */
  back?: ComponentChildren;
  /** The title is a button; a menu can open under it. */
  onTapTitle?: (title: HTMLElement) => void;
  /** Says that a tap on the title opens a menu. */
  showDropIcon?: boolean;
}

export const DvHeadBar = ({ title = '', actions, onBack = () => Navigator.leave(), back, onTapTitle, showDropIcon }: Props) => (
  <header class={style.bar}>
    <div class={style.side}>
      {back ?? (
        <DvHeadButton tooltip={S.loaded.back} onTap={onBack}>
          <i class={style.back} />
        </DvHeadButton>
      )}
    </div>
    <h1 class={`${style.title} ${textWidth(title, 18) > 288 ? style.long : ''}`}>
      {onTapTitle ? (
        <DvInkWell
          guarded={showDropIcon} // where no menu opens, quick taps may count
          class={style.button}
          aria-haspopup={showDropIcon ? 'menu' : undefined}
          onTap={({ currentTarget }) => onTapTitle(currentTarget)}
        >
          <span class={style.text}>{title}</span>
          {showDropIcon && <i class={style.drop} />}
        </DvInkWell>
      ) : (
        <span class={style.text}>{title}</span>
      )}
    </h1>
    <div class={`${style.side} ${style.actions}`}>{actions}</div>
  </header>
);
