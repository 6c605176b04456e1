import type { Binding } from './bindings';
import type { Packing } from './boxes';
import { type Clock, toMinute } from './Clock';
import { type Machine, State } from './Machine';
import type { MaterialReturn } from './materialReturns';
import type { Label, Material } from './materials';
import type { Mould, Person, Product } from './Plant';
import type { Requisition } from './requisitions';
import type { Rework } from './reworks';
import { sum } from './sum';
import type { Task } from './Task';

/** A time that a machine has spent on a task. What it made comes from how it worked meanwhile. */
export interface Run {
  task: Task;
  machine: Machine;
  mould?: Mould;
  from: number;
  /** None as long as it goes on. */
  to?: number;
  /** Milliseconds of work. */
  perPiece: number;
}

/** Pieces that are no good, as somebody has entered them, by themselves or in a report of work. */
export interface Defect {
  id: string;
  task: Task;
  /** An entry of the plant's reasons. */
  reasonId: string;
  pieces: number;
  /** There were so many before some of them turned out to be good, or were repaired. */
  atFirst?: number;
  time: number;
  /** When they were made, if that is not the same: people can speak of what another shift has done. */
  madeAt?: number;
  by: string;
  report?: Report;
  /** Of the inspection that has found them. */
  inspectionId?: string;
  /** What forms have written down of it, under the names that they send. */
  written: Record<string, string | undefined>;
}

/** What somebody says that he has made: so many good pieces, and the defects that belong to it. */
export interface Report {
  id: string;
  task: Task;
  /** "0" by quantity, "1" by weight, "2" by package */
  mode: string;
  good: number;
  /** The boxes that were counted. */
  packing?: Packing;
  personIds: string;
  personNames: string;
  reporter: string;
  reporterId: string;
  time: number;
  /** As that of a defect. */
  madeAt?: number;
  /** "0" waits to be checked, "1" good, "2" refused */
  check: '0' | '1' | '2';
  checker?: string;
  checkedAt?: number;
  /** The plant's own fields. */
  customs?: unknown[];
  /** What forms have written down beside that, under the names that they send. */
  written: Record<string, string | undefined>;
}

/** What people have said of a stop. */
interface Said {
  /** An entry of the plant's reasons. */
  reasonId?: string;
  note?: string;
  /** Who has entered it, and who has ended it; machines record most stops by themselves. */
  by?: Person;
  endedBy?: Person;
  /** The values of the plant's own fields, as they were sent. */
  customs?: string;
}

/** A time in which a machine stood still. */
export interface Stop extends Said {
  id: string;
  machine: Machine;
  /** What the machine was meanwhile. */
  state: State;
  from: number;
  /** None as long as it goes on. */
  to?: number;
  /** So many milliseconds of it lie in the time that was asked for. */
  time: number;
}

/** Material that a task was given. What has left it again is less than nothing. */
export interface Movement {
  task: Task;
  material: Material;
  how: 'fetched' | 'transferred' | 'returned';
  /** Kilograms, and those of them that were recycled. */
  quantity: number;
  recycled: number;
  /** On the bags, if the store has scanned them. */
  labels: Label[];
  by: Person;
  time: number;
}

/** What a sum is about: what is not named does not limit it. */
export interface Scope {
  task?: Task;
  machine?: Machine;
  product?: Product;
  mould?: Mould;
  from?: number;
  to?: number;
}

const isAbout = (
  one: Task,
  on: Task | Run,
  { task = one, machine = on.machine, product = one.product, mould = on.mould }: Scope,
) => one === task && on.machine === machine && one.product === product && on.mould === mould;

/**
 * All that has happened in a plant, in the order in which it was written down. Before the start that was `seed.ts`; since then it is people's
 * deeds and the running machines. Every page reads it here, and none keeps a count of its own.
 *
 *     const { good, bad } = plant.ledger.totals({ machine, from: clock.today });
 */
export class Ledger {
  readonly #runs: Run[] = [];
  readonly #runsOf = new Map<Task, Run[]>();
  readonly defects: Defect[] = [];
  readonly reports: Report[] = [];
  readonly movements: Movement[] = [];
  readonly labels: Label[] = [];
  /** These have the latest first. */
  readonly bindings: Binding[] = [];
  readonly requisitions: Requisition[] = [];
  readonly returns: MaterialReturn[] = [];
  readonly reworks: Rework[] = [];

  /** By the id of the stop. */
  readonly #said = new Map<string, Said>();

  #lastId = 0;
  #lastTask = 0;

  constructor(
    readonly clock: Clock,
    readonly machines: readonly Machine[],
    /** What was before, nobody has written down. */
    readonly since: number,
  ) {}

  /** For an entry: none gets that of one that was deleted. */
  newId(letters: string) {
    return letters + ++this.#lastId;
  }

  /** For a task of that machine: with a day, mostly that on which it is to begin. */
  newTaskNo({ type }: Machine, time: number) {
    const stamp = toMinute(time).slice(2, 10).replaceAll('-', '');
    return `${type[0]}${stamp}-${String(++this.#lastTask).padStart(3, '0')}`;
  }

  /** Which machines have worked on what in a time. */
  runs(scope: Scope): Run[] {
    const { task, from = 0, to = Infinity } = scope;
    const runs = task ? (this.#runsOf.get(task) ?? []) : this.#runs;
    return runs.filter((run) => run.from < to && (run.to ?? Infinity) > from && isAbout(run.task, run, scope));
  }

  /** The pieces that have come out of the machines. */
  made(scope: Scope) {
    const { from = 0, to = Infinity } = scope;
    return sum(this.runs(scope).map((run) => this.#count(run, to) - (from > run.from ? this.#count(run, from) : 0)));
  }

  /** What a machine had made by then. */
  #count({ machine, from, to = Infinity, perPiece }: Run, time: number) {
    return Math.floor(machine.worked(from, Math.min(time, to, this.clock.now())) / perPiece);
  }

  /** How often a mould has closed, up to a time: once for all products that come out of it together. */
  shots(mould: Mould, to = Infinity) {
    let [shots, counted] = [0, 0];
    for (const run of this.runs({ mould, to })) {
      const end = Math.min(run.to ?? Infinity, to);
      if (end <= counted) continue;
      shots += Math.floor((this.#count(run, end) - this.#count(run, Math.max(run.from, counted))) / run.task.product.pieces);
      counted = end;
    }
    return shots;
  }

  /** When the nth piece of a task came out. */
  madeAt(task: Task, n: number) {
    let before = 0;
    for (const run of this.runs({ task })) {
      const at = run.machine.doneAt(run.from, (n - before) * run.perPiece);
      if (at !== undefined && at <= (run.to ?? at)) return at;
      before += this.#count(run, Infinity);
    }
    return undefined;
  }

  /** How many pieces were made, and what people have said of them. */
  totals(scope: Scope) {
    const made = this.made(scope);
    const defects = this.in(this.defects, scope);
    const bad = sum(defects.map(({ pieces }) => pieces));
    const reports = new Set(this.in(this.reports, scope));
    const reportedGood = sum([...reports].map(({ good }) => good));
    // Some were found before their report, some long after it.
    const reportedBad = sum(this.defects.map(({ report, pieces }) => (report && reports.has(report) ? pieces : 0)));
    return { made, good: Math.max(0, made - bad), bad, reportedGood, reportedBad, reported: reportedGood + reportedBad };
  }

  /** Only so many of some pieces are bad after all: the others are good, also in the report that spoke of them. */
  correct(defect: Defect, pieces: number) {
    if (defect.report) defect.report.good += defect.pieces - pieces;
    defect.atFirst = Math.max(defect.atFirst ?? 0, defect.pieces, pieces);
    defect.pieces = pieces;
  }

  /** Of some entries, those that a sum is about. */
  in<T extends { task: Task; time: number; madeAt?: number }>(entries: T[], scope: Scope): T[] {
    const { task: wanted, from = 0, to = Infinity } = scope;
    const own = wanted ? entries.filter(({ task }) => task === wanted) : entries; // by itself, as this is asked most
    return own.filter(({ task, time: written, madeAt: time = written }) => {
      if (time < from || time >= to) return false;
      // Where the task was made then: it can have another machine or mould by now.
      const run = this.#runsOf.get(task)?.findLast((one) => one.from <= time);
      return isAbout(task, run ?? task, scope);
    });
  }

  /** The times in which machines stood still, the last one first: a machine is always either at work or in one of them. */
  stops({ machine, from = 0, to = Infinity }: Pick<Scope, 'machine' | 'from' | 'to'> = {}) {
    const now = this.clock.now();
    const [begin, end] = [Math.max(from, this.since), Math.min(to, now)];
    return (machine ? [machine] : this.machines)
      .flatMap((machine) =>
        // What begins at this moment belongs to it.
        machine.wholeStretches(begin, to < now ? to : now + 1).flatMap((stretch): Stop[] => {
          if (stretch.state === State.working) return [];
          const id = `${machine.id}-${stretch.from}`;
          const time = Math.min(stretch.to, end) - Math.max(stretch.from, begin);
          return [{ ...stretch, id, machine, to: stretch.to > now ? undefined : stretch.to, time, ...this.#said.get(id) }];
        }),
      )
      .sort((a, b) => b.from - a.from);
  }

  /** Writes down what somebody says of a stop. */
  say({ id }: Stop, said: Said) {
    this.#said.set(id, { ...this.#said.get(id), ...said });
  }

  begin(task: Task, from = this.clock.now()) {
    const { machine, mould, perPiece } = task;
    const run: Run = { task, machine, mould, from, perPiece };
    this.#runs.push(run);
    this.#runsOf.set(task, [...(this.#runsOf.get(task) ?? []), run]);
  }

  end(task: Task, to = this.clock.now()) {
    const run = this.#runsOf.get(task)?.at(-1);
    if (run) run.to ??= to;
  }

  /** Takes out all that was written of a task. */
  forget(task: Task) {
    this.#runsOf.delete(task);
    for (const entries of [this.#runs, this.defects, this.reports, this.movements, this.bindings, this.reworks] as {
      task: Task;
    }[][]) {
      entries.splice(0, entries.length, ...entries.filter((entry) => entry.task !== task));
    }
  }
}
