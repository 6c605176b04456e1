import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvTabView.module.css';

export interface DvTabButton {
  text: string;
  /** The filled button is what the page is there for. */
  color?: 'fillBlue' | 'lineBlue' | 'lineGrey';
  /** Drawn faintly. It can still be tapped, so that the page can say why it does nothing. */
  disabled?: boolean;
  onTap: () => void;
}

/** The row of buttons at the lower edge of a page. What one has done may have put another in its place: a tremble taps only the first. */
export const DvTabView = ({ buttons }: { buttons: DvTabButton[] }) => (
  <footer class={style.bar}>
    {buttons.map(({ text, color = 'fillBlue', disabled, onTap }) => (
      <DvInkWell guarded key={text} aria-disabled={disabled} class={`${style.button} ${style[color]}`} onTap={onTap}>
        {text}
      </DvInkWell>
    ))}
  </footer>
);
