/**
 * Runs in the page. The app takes a tap that follows another at once for a tremble. A test taps faster than any user, so half a second
 * passes on the page's clock before each of its taps, and nobody waits for it.
 */
export function calmFinger() {
  let ahead = 0;
  const now = performance.now.bind(performance);
  const timeStamp = Object.getOwnPropertyDescriptor(Event.prototype, 'timeStamp')!.get!;
  performance.now = () => now() + ahead;
  Object.defineProperty(Event.prototype, 'timeStamp', {
    configurable: true,
    get(this: Event) {
      return timeStamp.call(this) + ahead;
    },
  });
  addEventListener('pointerdown', () => (ahead += 501), true);
}
