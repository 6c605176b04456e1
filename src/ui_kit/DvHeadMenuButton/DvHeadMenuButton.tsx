/*
 * Joins a head button to a popup menu: a tap opens the menu at the button, and the chosen item
 * goes to `onSelected`.
 */
import type { ComponentChildren } from 'preact';
import { DvHeadButton } from '../DvHeadButton/DvHeadButton';
import { showMenu, type DvPopMenuItemData } from '../DvPopupMenu/DvPopupMenu';

interface Props<T> {
  tooltip?: string;
  icon?: string;
  items: T[];
  onSelected: (item: T) => void;
  children?: ComponentChildren;
}

/** A head button that opens a menu. */
export function DvHeadMenuButton<T extends DvPopMenuItemData>({ items, onSelected, ...look }: Props<T>) {
  const choose = async (button: Element) => {
    const item = await showMenu(button, items);
    // Without a chosen item `onSelected` isn't called.
    if (item) onSelected(item);
  };
  // `currentTarget` is read during the tap, since a DOM event loses it afterwards.
  return <DvHeadButton {...look} onTap={({ currentTarget }) => void choose(currentTarget)} />;
}
