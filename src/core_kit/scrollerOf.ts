/** The element in which this one scrolls up and down. */
export function scrollerOf(element: HTMLElement): HTMLElement {
  const parent = element.parentElement;
  return !parent || /auto|scroll/.test(getComputedStyle(parent).overflowY) ? (parent ?? element) : scrollerOf(parent);
}
