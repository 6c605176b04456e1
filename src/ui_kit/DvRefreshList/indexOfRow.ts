import { branchSize } from './RowBlock';

const placeOf = (element: Element) => [...element.parentElement!.children].indexOf(element);

/** Which record of a list this element shows, or a part of it; -1 if none. */
export function indexOfRow(element: Element) {
  const block = element.closest('[role=listitem]')?.parentElement;
  return block ? placeOf(block.parentElement!) * branchSize + placeOf(block) : -1;
}

/** The other way round: what shows this record, once it is near the screen. */
export const rowAt = (list: Element, index: number) =>
  list.querySelector('[role=list]')?.children[Math.floor(index / branchSize)]?.children[index % branchSize];
