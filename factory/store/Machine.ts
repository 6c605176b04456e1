import { day, minute } from './Clock';
import { dice } from './dice';
import type { Ledger } from './Ledger';
import type { Group, PlantType } from './Plant';
import type { Task } from './Task';

/** The codes that the app reads. */
export const State = { offline: '0', idle: '1', working: '2', fault: '3' } as const;
export type State = (typeof State)[keyof typeof State];

/** What a moulding machine has to pass once it has another mould, one after the other, by the names that the app reads. */
export const controlSteps = ['changeMoldStatus', 'debugStatus', 'firstCheckStatus', 'inspectionCheckStatus'] as const;

/** A time in which the machine did not change its state. */
export interface Stretch {
  state: State;
  from: number;
  to: number;
  /** Why it stands still, if it has said so by itself: an entry of the plant's reasons. */
  reasonId?: string;
}

/** How long a stretch of each state lasts, in minutes. */
const lengths: Record<State, [number, number]> = {
  [State.working]: [40, 200],
  [State.idle]: [3, 25],
  [State.fault]: [4, 30],
  [State.offline]: [5, 20],
};

/** Why machines stand still, of the plant's reasons. */
const reasons: Partial<Record<State, string[]>> = {
  [State.idle]: ['R1', 'R1', 'R2', 'R2', 'R5', 'R6', 'R8', 'R11'],
  [State.fault]: ['R3', 'R3', 'R4'],
  [State.offline]: ['R7', 'R9', 'R10'],
};

/**
 * What machines do by themselves on a day, by the machine and the day. It is the same in every store, and each test has a new one: so it is kept
 * from one to the next.
 */
const days = new Map<string, Stretch[]>();

const cut = (stretches: Stretch[], start: number, end: number) =>
  stretches
    .filter(({ from, to }) => Math.max(from, start) < Math.min(to, end))
    .map((stretch) =>
      stretch.from >= start && stretch.to <= end
        ? stretch
        : { ...stretch, from: Math.max(stretch.from, start), to: Math.min(stretch.to, end) },
    );

export class Machine {
  /** Done, in work and planned. */
  readonly tasks: Task[] = [];
  /** States set by hand, … */
  readonly #set: Stretch[] = [];
  /** … and the times in which the machine does what it does by itself. */
  readonly #own = [{ from: -Infinity, to: Infinity }];
  /** When each of its steps was done, or will be. */
  readonly controls = new Map<(typeof controlSteps)[number], number>();
  /** In the archive. */
  no: string;
  /** What the archive's form has written down beside that, under the names that it sends; none until it was changed. */
  written?: Record<string, string>;

  constructor(
    readonly ledger: Ledger,
    readonly id: string,
    public name: string,
    public model: string,
    readonly type: PlantType,
    public group: Group,
    public picture: string | undefined,
    /** Stands idle or switched off, for there is no work for it. */
    readonly rests: boolean,
  ) {
    this.no = `SB-${id}`;
  }

  get clock() {
    return this.ledger.clock;
  }

  /** What it is for: the last group of an assembly plant's lines packs what the others have made. */
  get kind(): PlantType | 'packing' {
    return this.type === 'ASSEMBLY' && this.group === this.ledger.machines.at(-1)?.group ? 'packing' : this.type;
  }

  /** Percent of the speeds in its programs with which a CNC machine runs them. */
  get override() {
    return dice(this.id, 'override').whole(8, 10) * 10;
  }

  /** What is on the machine now. */
  get task() {
    return this.tasks.find(({ state }) => state === '2');
  }

  get state() {
    const now = this.clock.now();
    return this.stretches(now, now + 1)[0]!.state;
  }

  /** The machine stays so until it is set again, or let go. */
  set state(state: State) {
    const from = this.clock.now();
    if (this.setAt === from) this.#set.pop();
    for (const last of [this.#set.at(-1), this.#own.at(-1)!]) if (last) last.to = Math.min(last.to, from);
    this.#set.push({ state, from, to: Infinity });
  }

  /** When that was done last. */
  get setAt() {
    return this.#set.at(-1)?.from;
  }

  /** From then on, the machine again does what it does by itself. */
  letGo(from: number) {
    const last = this.#set.at(-1);
    if (last?.to !== Infinity) return;
    last.to = from;
    this.#own.push({ from, to: Infinity });
  }

  /** What the machine did in a time: from this come its output, its stops and its rates. */
  stretches(from: number, to: number) {
    return cut(this.wholeStretches(from, to), from, to);
  }

  /** The same, with their beginning before that time and their end after it. */
  wholeStretches(from: number, to: number): Stretch[] {
    const all = [...this.#set];
    for (const own of this.#own) {
      const [start, end] = [Math.max(from, own.from), Math.min(to, own.to)];
      all.push(...cut(this.#byItself(start, end), own.from, own.to));
    }
    return all.filter((stretch) => stretch.from < to && stretch.to > from).sort((a, b) => a.from - b.from);
  }

  /** Milliseconds of work in a time. */
  worked(from: number, to: number) {
    let work = 0;
    const add = (one: Stretch, start: number, end: number) => {
      if (one.state === State.working) work += Math.max(0, Math.min(one.to, end) - Math.max(one.from, start));
    };
    for (const own of this.#own) {
      const [start, end] = [Math.max(from, own.from), Math.min(to, own.to)];
      for (const stretch of this.#byItself(start, end)) add(stretch, start, end);
    }
    for (const stretch of this.#set) add(stretch, from, to);
    return work;
  }

  /** When a machine that started then had worked so many milliseconds; nothing if it has not yet. */
  doneAt(start: number, work: number) {
    const now = this.clock.now();
    for (let date = this.#dateOf(start); date < now; date += day) {
      for (const { state, from, to } of this.stretches(Math.max(date, start), Math.min(date + day, now))) {
        if (state !== State.working) continue;
        if (to - from >= work) return from + work;
        work -= to - from;
      }
    }
    return undefined;
  }

  #dateOf(time: number) {
    const { firstDay } = this.clock;
    return firstDay + Math.floor((time - firstDay) / day) * day;
  }

  /** What it does if nobody sets it, on all days of a time. */
  #byItself(start: number, end: number) {
    if (this.rests) {
      const state = dice(this.id, 'rest').chance(0.5) ? State.offline : State.idle;
      return [{ state, from: this.ledger.since, to: Infinity }];
    }
    const stretches = [];
    for (let date = this.#dateOf(start); date < end; date += day) stretches.push(...this.#day(date));
    return stretches;
  }

  #day(date: number) {
    const key = `${this.id} ${date}`;
    let stretches = days.get(key);
    if (!stretches) {
      stretches = this.#newDay(date);
      days.set(key, stretches);
    }
    return stretches;
  }

  #newDay(date: number) {
    const { whole, pick } = dice(this.id, (date - this.clock.firstDay) / day);
    const why = dice(this.id, (date - this.clock.firstDay) / day, 'why');
    const stretches: Stretch[] = [];
    let working = true;
    for (let from = date; from < date + day; working = !working) {
      const next = working ? State.working : pick([State.idle, State.idle, State.fault, State.offline]);
      const end = from + whole(...lengths[next]) * minute + whole(0, 59) * 1000;
      // No stop begins or ends because a day does.
      const [state, to] = end < date + day ? [next, end] : [State.working, date + day];
      const known = reasons[state];
      const reasonId = known && why.chance(0.6) ? why.pick(known) : undefined;
      stretches.push({ state, from, to, reasonId });
      from = to;
    }
    return stretches;
  }
}
