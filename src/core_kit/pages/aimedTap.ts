// What shows may move while a finger rests on it: a list fills, and the round button rises out of its way. The browser would then tap
// whatever has come to lie there.
let touched: Element | null = null;

/** Where the finger comes down. */
export const aimTap = ({ target }: Event) => (touched = (target as Element).closest('button:enabled'));

/** Taps the button on which the finger came down. */
export function keepAim(tap: MouseEvent) {
  const aim = touched;
  const isTouch = (tap as PointerEvent).pointerType === 'touch'; // with a mouse, one slides off a button to spare it
  if (!isTouch || !aim?.isConnected || aim.contains(tap.target as Node) || aim.closest('[inert]')) return;
  tap.preventDefault();
  tap.stopImmediatePropagation();
  aim.dispatchEvent(new MouseEvent('click', tap));
}
