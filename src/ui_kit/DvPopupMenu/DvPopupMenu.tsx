import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import type { DvTabButton } from '../DvTabView/DvTabView';
import style from './DvPopupMenu.module.css';

export interface DvPopMenuItemData {
  title: string;
  /** The URL of a picture. */
  icon?: string;
  /** Draws the picture in the colour of the titles. */
  tintIcon?: boolean;
  /** An entry that is not enabled is drawn faintly; it can still be chosen, so that the page can say why it does nothing. */
  enabled?: boolean;
  isChosen?: boolean;
  /** Drawn in blue. */
  standsOut?: boolean;
}

interface MenuOptions {
  /** Rows across the whole screen, with their titles in the middle. */
  fullWidth?: boolean;
  /** Moves the menu to the right, in design pixels. */
  dx?: number;
}

/** The arrow keys lead from entry to entry. */
function moveFocus({ key, target }: KeyboardEvent) {
  const entry = target as HTMLElement;
  const next = { ArrowUp: entry.previousElementSibling, ArrowDown: entry.nextElementSibling }[key];
  if (next instanceof HTMLElement) next.focus();
}

/** Keys start at the present choice; the menu itself has the focus until it stands. */
const focusChoice = (menu: HTMLElement | null) =>
  setTimeout(() =>
    (menu?.querySelector<HTMLElement>('[aria-current="true"]') ?? (menu?.firstElementChild as HTMLElement))?.focus(),
  );

/** Opens a menu below `anchor`, or as near as it fits on the screen. Gives the chosen entry. */
export async function showMenu<T extends DvPopMenuItemData>(
  anchor: Element,
  entries: T[],
  { fullWidth, dx = 0 }: MenuOptions = {},
) {
  if (!entries.length) return undefined;
  const { left, right, bottom } = anchor.getBoundingClientRect();
  const toEnd = innerWidth - right;
  const fromEnd = left > toEnd;
  const aside = fromEnd ? `calc(${toEnd}px - ${dx / 100}rem)` : `calc(${left}px + ${dx / 100}rem)`;
  return showOverlay<T>(
    (close) => (
      <div class={`${style.screen} ${fullWidth ? style.fullWidth : style.card}`}>
        <i style={{ flexBasis: `${bottom}px` }} />
        <div class={`${style.line} ${fromEnd ? style.fromEnd : ''}`}>
          <i style={{ flexBasis: aside }} />
          <div ref={(menu) => void focusChoice(menu)} class={style.menu} onKeyDown={moveFocus}>
            {entries.map((entry, index) => (
              <DvInkWell
                key={index}
                role="menuitem"
                aria-current={entry.isChosen}
                class={`${style.item} ${entry.enabled === false ? style.faint : ''} ${entry.standsOut ? style.blue : ''}`}
                onTap={() => close(entry)}
              >
                {entry.icon && <img class={entry.tintIcon ? style.tinted : ''} src={entry.icon} alt="" />}
                <span>{entry.title}</span>
              </DvInkWell>
            ))}
          </div>
        </div>
      </div>
    ),
    { role: 'menu', label: anchor.ariaLabel ?? anchor.textContent },
  );
}

/** Shows buttons as a menu, where there is no room for them, and does what the chosen one does. */
export async function showButtons(anchor: Element, buttons: DvTabButton[]) {
  const entryOf = ({ text, color, disabled, onTap }: DvTabButton) => ({
    title: text,
    enabled: !disabled,
    standsOut: color === 'lineBlue',
    onTap,
  });
  (await showMenu(anchor, buttons.map(entryOf)))?.onTap();
}
