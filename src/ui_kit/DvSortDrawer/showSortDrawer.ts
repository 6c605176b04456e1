import { openLater } from '../openLater';
import type { SortDrawerProps, SortItem } from './DvSortDrawer';

/** Lets the user arrange things in a drawer, and switch them on and off. Holds them, or nothing when he has left it. */
export const showSortDrawer = <T extends SortItem>(props: SortDrawerProps<T>) =>
  openLater(
    () => import('./DvSortDrawer'),
    (drawer) => drawer.openSortDrawer(props),
  );
