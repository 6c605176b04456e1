import { day, hour, minute } from './Clock';
import { dice } from './dice';
import type { Machine } from './Machine';
import type { Mould, Person, Plan, ProcessTask } from './Plant';

/** Something that was done with a task. */
export interface Deed {
  time: number;
  what: string;
  by: string;
  remark?: string;
}

/** Pieces that are no good, as somebody has entered them. */
export interface Defect {
  id: string;
  /** An entry of the plant's reasons. */
  reasonId: string;
  pieces: number;
  time: number;
  by: string;
  /** What forms have written down of it, under the names that they send. */
  written: Record<string, string | undefined>;
}

/** What one machine makes of a plan. */
export class Task {
  quantity: number;
  endedAt: number;
  urgent: boolean;
  suspended = false;
  /** Somebody has checked it, so that it may begin. */
  checked: boolean;
  /** Why it was suspended last. */
  hangUpReason = '';
  /** What comes out of the machine at the same time, this product included. */
  together: Task[] = [this];
  /** The part of its plan that it does, in CNC and assembly plants. */
  processTask?: ProcessTask;
  /** What forms have written down of it, under the names that they send. */
  readonly written: Record<string, string> = {};
  /** The latest first. */
  readonly deeds: Deed[];
  /** What was no good, the latest first. */
  readonly defects: Defect[] = [];
  /** How fast this machine is against the standard cycle. */
  readonly #pace: number;
  readonly #seed: string;
  #corrected = 0;

  constructor(
    readonly no: string,
    readonly plan: Plan,
    public machine: Machine,
    public mould: Mould | undefined,
    readonly operator: Person,
    public startedAt: number,
    quantity = plan.quantity,
  ) {
    // Not the number, which holds a date.
    this.#seed = `${machine.id} ${machine.tasks.length}`;
    const { between, chance } = dice(this.#seed);
    this.quantity = quantity;
    this.checked = startedAt < machine.clock.today + 3 * day;
    this.urgent = chance(0.1);
    this.#pace = between(0.96, 1.06);
    // Some machines run on for a while after the last piece that was planned.
    const pieces = this.quantity * (chance(0.3) ? between(1.02, 1.1) : 1);
    this.endedAt = machine.doneAt(startedAt, pieces * this.#timePerPiece);
    const now = machine.clock.now();
    const made = Math.min(startedAt, now) - day;
    const deeds: [number, string][] = [
      [this.endedAt, '结束'],
      [startedAt, '切单'],
      [this.checked ? made + hour : Infinity, '审核'],
      [made, '新增任务单'],
    ];
    this.deeds = deeds.filter(([time]) => time <= now).map(([time, what]) => ({ time, what, by: operator.name }));
  }

  get product() {
    return this.plan.product;
  }

  /** "0" waits to be checked, "1" checked, "2" in production, "3" produced */
  get state() {
    const { clock } = this.machine;
    if (this.endedAt <= clock.now()) return '3';
    if (this.startedAt <= clock.now()) return '2';
    return this.checked ? '1' : '0';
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

  get defective() {
    return this.defects.reduce((sum, { pieces }) => sum + pieces, 0);
  }

  /** Percent of the planned quantity. */
  get rate() {
    return (this.finished / (this.quantity || 1)) * 100;
  }

  get #timePerPiece() {
    return (this.product.cycle * this.#pace * 1000) / this.product.pieces;
  }

  get #made() {
    const time = this.machine.worked(this.startedAt, Math.min(this.endedAt, this.machine.clock.now()));
    return Math.round(time / this.#timePerPiece);
  }
}
