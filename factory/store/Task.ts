import { day, minute } from './Clock';
import { dice } from './dice';
import type { Machine } from './Machine';
import type { Mould, Person, Plan } from './Plant';

/** What one machine makes of a plan. */
export class Task {
  quantity: number;
  endedAt: number;
  urgent: boolean;
  suspended = false;
  /** How fast this machine is against the standard cycle. */
  readonly #pace: number;
  readonly #seed: string;
  #corrected = 0;

  constructor(
    readonly no: string,
    readonly plan: Plan,
    readonly machine: Machine,
    readonly mould: Mould | undefined,
    readonly operator: Person,
    public startedAt: number,
  ) {
    // Not the number, which holds a date.
    this.#seed = `${machine.id} ${machine.tasks.length}`;
    const { between, chance } = dice(this.#seed);
    this.quantity = plan.quantity;
    this.urgent = chance(0.1);
    this.#pace = between(0.96, 1.06);
    // Some machines run on for a while after the last piece that was planned.
    const pieces = this.quantity * (chance(0.3) ? between(1.02, 1.1) : 1);
    this.endedAt = machine.doneAt(startedAt, pieces * this.#timePerPiece);
  }

  get product() {
    return this.plan.product;
  }

  /** "0" waits to be checked, "1" checked, "2" in production, "3" produced */
  get state() {
    const { clock } = this.machine;
    if (this.endedAt <= clock.now()) return '3';
    if (this.startedAt <= clock.now()) return '2';
    return this.startedAt < clock.today + 3 * day ? '1' : '0';
  }

  /** The last cycle, in seconds: a little off the standard, and new every minute. */
  get cycle() {
    const { clock } = this.machine;
    const { between } = dice(this.#seed, Math.floor((clock.now() - clock.today) / minute));
    return this.product.cycle * this.#pace * between(0.98, 1.03);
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

  get #timePerPiece() {
    return (this.product.cycle * this.#pace * 1000) / this.product.pieces;
  }

  get #made() {
    const time = this.machine.worked(this.startedAt, Math.min(this.endedAt, this.machine.clock.now()));
    return Math.round(time / this.#timePerPiece);
  }
}
