import './pressed.css';

// What `:active` would say, but a little later: a slow phone draws the pressed look before it hears of the tap, and a quick tap would wait
// a hundredth of a second for it.
const restMs = 40;
const name = 'data-pressed';
let control: Element | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;

function release() {
  const released = control;
  control = null;
  clearTimeout(timer);
  setTimeout(() => released === control || released?.removeAttribute(name), 100); // whoever taps sees it, too
}

/** Buttons on which a finger rests look pressed. */
export function showPressed() {
  addEventListener('pointerdown', ({ target }) => {
    release();
    const pressed = (target as Element).closest('button');
    control = pressed;
    timer = setTimeout(() => pressed?.toggleAttribute(name, true), restMs);
  });
  addEventListener('pointerup', release);
  addEventListener('pointercancel', release);
}
