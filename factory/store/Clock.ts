export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;

/** As the app shows and takes it: 2024-03-05 08:30, and nothing for a time that has not come. */
export const toMinute = (time?: number) => (time === undefined ? '' : new Date(time).toLocaleString('sv').slice(0, 16));

/** The factory's time. It stands at ten in the morning until it is moved or told to run, so that a test sees the same at any hour. */
export class Clock {
  readonly today = new Date().setHours(0, 0, 0, 0);
  #held: number | undefined = this.today + 10 * hour;

  now = () => this.#held ?? Date.now();

  hold(at: Date | number = this.now()) {
    this.#held = +at;
  }

  pass(time: number) {
    this.hold(this.now() + time);
  }

  /** From here on it is the real time. */
  run() {
    this.#held = undefined;
  }
}
