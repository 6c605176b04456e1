// A gloved finger that trembles taps twice at one place. What has appeared there between the two taps, nobody has meant.
let changedAt = -Infinity;
let last: Pick<MouseEvent, 'timeStamp' | 'x' | 'y' | 'target'> | undefined;

/** Hears of every tap before all others do. */
export function dropTremble(tap: MouseEvent) {
  const { timeStamp, x, y, target } = tap;
  const isTremble = last && timeStamp - last.timeStamp < 500 && Math.hypot(x - last.x, y - last.y) < 30;
  // What was tapped may have gone by itself: the next row has moved up, for instance.
  if (isTremble && (changedAt >= last!.timeStamp || !(last!.target as Node).isConnected)) tap.stopImmediatePropagation();
  else last = { timeStamp, x, y, target };
}

/** Something else lies under the finger now. */
export const dropTrembleFromNow = () => (changedAt = performance.now());
