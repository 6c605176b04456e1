// A gloved finger that trembles taps twice at one place. What has appeared there between the two taps, nobody has meant.
let changedAt = -Infinity;
let lastTap = { timeStamp: -Infinity, x: 0, y: 0, target: undefined as WeakRef<Node> | undefined };

/** Hears of every tap before all others do. */
export function dropTremble(event: MouseEvent) {
  const { timeStamp, x, y, target } = event;
  const isTremble = timeStamp - lastTap.timeStamp < 500 && Math.hypot(x - lastTap.x, y - lastTap.y) < 30;
  const isGone = lastTap.target?.deref()?.isConnected === false; // the next row has moved up, for instance
  if (isTremble && (isGone || changedAt >= lastTap.timeStamp)) event.stopImmediatePropagation();
  else lastTap = { timeStamp, x, y, target: new WeakRef(target as Node) };
}

/** Something else lies under the finger now. */
export const dropTrembleFromNow = () => (changedAt = performance.now());
