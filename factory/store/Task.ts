import { workFor } from './catalogue';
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

/** What one machine makes of a plan. When it begins and ends, people decide: `dispatch.ts` does it for them. */
export class Task {
  urgent: boolean;
  suspended = false;
  /** Somebody has checked it, so that it may begin. */
  checked = false;
  /** When somebody ended it. */
  endedAt?: number;
  /** Up to then its operator has looked at what came of it, and so many good pieces of that he has still to report. */
  reportedUntil?: number;
  unreported = 0;
  /** Why it was suspended last. */
  hangUpReason = '';
  /** What comes out of the machine at the same time, this product included. */
  together: Task[] = [this];
  /** The part of its plan that it does, in CNC and assembly plants. */
  processTask?: ProcessTask;
  /** What forms have written down of it, under the names that they send. */
  readonly written: Record<string, string> = {};
  /** The latest first. */
  readonly deeds: Deed[] = [];
  /** How many pieces a box holds. */
  readonly perBox: number;
  /** How fast this machine is against the standard cycle. */
  readonly #pace: number;
  readonly #seed: string;
  #plannedEnd?: number;

  constructor(
    readonly no: string,
    readonly plan: Plan,
    public machine: Machine,
    public mould: Mould | undefined,
    readonly operator: Person,
    public plannedStart: number,
    public quantity = plan.quantity,
  ) {
    // Not the number, which holds a date.
    this.#seed = `${machine.id} ${machine.tasks.length}`;
    const { between, chance } = dice(this.#seed);
    this.urgent = chance(0.1);
    this.#pace = between(0.96, 1.06);
    this.perBox = plan.product.perBox;
  }

  get product() {
    return this.plan.product;
  }

  /** "0" waits to be checked, "1" checked, "2" in production, "3" produced */
  get state() {
    if (this.endedAt !== undefined) return '3';
    if (this.runs.some(({ to }) => to === undefined)) return '2';
    return this.checked ? '1' : '0';
  }

  get runs() {
    return this.machine.ledger.runs({ task: this });
  }

  get startedAt() {
    return this.runs[0]?.from;
  }

  /** As somebody has written it down, or else as quantity and cycle have it. */
  get plannedEnd(): number {
    return this.#plannedEnd ?? this.plannedStart + this.workTime;
  }

  set plannedEnd(time: number | undefined) {
    this.#plannedEnd = time;
  }

  /** Whoever begins it before its time has planned it anew. */
  bringForward(time: number) {
    this.#planFrom(Math.min(this.plannedStart, time));
  }

  /** It can't begin before that time. */
  putOff(time: number) {
    this.#planFrom(Math.max(this.plannedStart, time));
  }

  #planFrom(start: number) {
    if (this.#plannedEnd) this.#plannedEnd += start - this.plannedStart;
    this.plannedStart = start;
  }

  /** How long it should take to make the whole quantity. */
  get workTime() {
    return workFor(this.product, this.quantity);
  }

  /** When it will be done if the machine works on. */
  get expectedEnd() {
    if (this.state !== '2') return this.endedAt ?? this.plannedEnd;
    return this.machine.clock.now() + Math.max(0, this.quantity - this.finished) * this.perPiece;
  }

  /** Seconds that a cycle takes on this machine: it is as fast with all that comes out of it together. */
  get usualCycle() {
    return this.product.cycle * this.together[0]!.#pace;
  }

  /** The last one: a little off, each in its own way. */
  get cycle() {
    return this.usualCycle * dice(this.#seed, this.finished).between(0.98, 1.03);
  }

  /** Milliseconds of work on this machine. */
  get perPiece() {
    return (this.usualCycle * 1000) / this.product.pieces;
  }

  get finished() {
    return this.machine.ledger.made({ task: this });
  }

  /** What was made of it, and what people have said of that. */
  get totals() {
    return this.machine.ledger.totals({ task: this });
  }

  /** What it has done of its quantity: a production line counts what was collected, all others what is good. */
  get done() {
    const { made, good } = this.totals;
    return this.machine.type === 'ASSEMBLY' ? made : good;
  }

  get defects() {
    return this.machine.ledger.in(this.machine.ledger.defects, { task: this });
  }

  /** Percent of the planned quantity. */
  get rate() {
    return (this.finished / (this.quantity || 1)) * 100;
  }
}
