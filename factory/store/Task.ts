import { type Clock, minute } from './Clock';
import { dice } from './dice';
import type { Machine } from './Machine';
import type { Mould, Person, Plan, Product } from './Plant';

/** A planned quantity of one product on one machine. */
export class Task {
  startedAt: number | undefined;
  endedAt: number | undefined;
  urgent = false;
  #corrected = 0;
  readonly #clock: Clock;

  constructor(
    clock: Clock,
    readonly no: string,
    readonly plan: Plan,
    readonly machine: Machine,
    readonly operator: Person,
    readonly mould: Mould | undefined,
    /** Seconds for one cycle, and the pieces it gives. */
    readonly standardCycle: number,
    readonly pieces: number,
    public quantity = 0,
  ) {
    this.#clock = clock;
  }

  get product(): Product {
    return this.plan.product;
  }

  /** The last cycle, in seconds: a little off the standard, and new every minute. */
  get cycle() {
    const { between } = dice(this.no, Math.floor(this.#clock.now() / minute));
    return this.standardCycle * this.#pace * between(0.98, 1.03);
  }

  get finished() {
    return this.#made + this.#corrected;
  }

  /** Sets the count; from there it goes on growing while the machine works. */
  set finished(count: number) {
    this.#corrected = count - this.#made;
  }

  /** Percent of the planned quantity. */
  get rate() {
    return (this.finished / this.quantity) * 100;
  }

  get #pace() {
    return dice(this.no).between(0.96, 1.06);
  }

  get #made() {
    if (!this.startedAt) return 0;
    const seconds = this.machine.worked(this.startedAt, this.endedAt ?? this.#clock.now()) / 1000;
    return Math.floor(seconds / (this.standardCycle * this.#pace)) * this.pieces;
  }
}
