import { showMenu } from '../DvPopupMenu/DvPopupMenu';

export interface DvDropMenuData {
  title: string;
  titleId: string;
  /** Shown as the present choice. */
  isChosen?: boolean;
}

/** Lists to choose one entry from. The promise holds the chosen one, or nothing when the menu was left. */
export const DvDropDownMenu = {
  /** Across the whole screen, below the head bar for instance. */
  showFullWidthMenu: <T extends DvDropMenuData>(anchor: Element, entries: T[]) => showMenu(anchor, entries, { fullWidth: true }),
  /** A card below `anchor`, moved to the right by `dx` design pixels. */
  showPopMenu: <T extends DvDropMenuData>(anchor: Element, entries: T[], dx?: number) => showMenu(anchor, entries, { dx }),
};
