/** So long a finger rests on something before that is more than a tap, in milliseconds. */
const holdMs = 500;
const tremble = 10;
/** Within so long, the browser may say of the same press that it asks for a menu. */
const echoMs = 300;

let heldAt = -Infinity;

/** What is let go now was not tapped, though the browser says so a moment later. */
export function dropTap() {
  const end = new AbortController();
  addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: end.signal });
  addEventListener('pointerdown', () => end.abort(), { signal: end.signal });
  setTimeout(() => end.abort(), 100);
}

/** Makes a control one that can be held: `<DvInkWell {...held(work)} />`. A mouse or a keyboard asks for its menu in place of that. */
export function held(onHold: () => unknown) {
  const hold = () => {
    if (performance.now() - heldAt < echoMs) return;
    heldAt = performance.now();
    onHold();
  };
  return {
    onPointerDown({ pointerType, clientX: x, clientY: y }: PointerEvent) {
      if (pointerType === 'mouse') return;
      const pressedAt = performance.now();
      const timer = setTimeout(hold, holdMs);
      const end = new AbortController();
      const letGo = ({ type }: Event) => {
        clearTimeout(timer);
        end.abort();
        if (type === 'pointerup' && heldAt > pressedAt) dropTap();
      };
      const move = ({ clientX, clientY }: PointerEvent) => {
        if (Math.hypot(clientX - x, clientY - y) > tremble) clearTimeout(timer);
      };
      addEventListener('pointermove', move, { signal: end.signal });
      for (const type of ['pointerup', 'pointercancel']) addEventListener(type, letGo, { signal: end.signal });
    },
    onContextMenu(event: Event) {
      event.preventDefault();
      hold();
    },
  };
}
