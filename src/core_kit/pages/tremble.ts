// A gloved finger that trembles taps several times at one place, and so does an impatient one. What has appeared there since the first
// tap, nobody has meant.
let changedAt = -Infinity;
/** The last tap that counted, and when the finger came down last, whether that counted or not. */
let last: Pick<MouseEvent, 'timeStamp' | 'x' | 'y' | 'target'> | undefined;
let touchedAt = -Infinity;

/** Hears of every tap before all others do. */
export function dropTremble(tap: MouseEvent) {
  const { timeStamp, x, y, target } = tap;
  const touchedBefore = touchedAt;
  touchedAt = timeStamp;
  if (last && Math.hypot(x - last.x, y - last.y) < 30) {
    // What was tapped may have gone by itself: the next row has moved up, for instance.
    const hasChanged = changedAt >= last.timeStamp || !(last.target as Node).isConnected;
    const isTrembling = timeStamp < Math.min(touchedBefore + 500, last.timeStamp + 1000); // whoever goes on after that means it
    const isUnseen = timeStamp < changedAt + 300;
    if (hasChanged && (isTrembling || isUnseen)) return tap.stopImmediatePropagation();
  }
  last = { timeStamp, x, y, target };
}

/** Something else lies under the finger now. */
export const dropTrembleFromNow = () => (changedAt = performance.now());
/** Whoever has pressed Back since his last tap means the next one. */
export const endTremble = () => (last = undefined);
