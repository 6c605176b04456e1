export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;

/** As the app shows and takes it: 2024-03-05 08:30, and nothing for a time that has not come. */
export const toMinute = (time?: number) => (time === undefined ? '' : new Date(time).toLocaleString('sv').slice(0, 16));

const midnightOf = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/** The factory's time. It stands at ten in the morning until it is moved or told to run, so that a test sees the same at any hour. */
export class Clock {
  /** What looks like chance hangs on the distance from here: so it is the same whenever the factory starts, and stays so overnight. */
  readonly firstDay = midnightOf(Date.now());
  #held: number | undefined = this.firstDay + 10 * hour;

  now = () => this.#held ?? Date.now();

  /** When the day began. */
  get today() {
    return midnightOf(this.now());
  }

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

  get runs() {
    return this.#held === undefined;
  }

  /** What is done meanwhile is done at that time. */
  during<T>(time: number, act: () => T): T {
    const held = this.#held;
    this.#held = time;
    try {
      return act();
    } finally {
      this.#held = held;
    }
  }
}
