import { type Clock, day, minute } from './Clock';
import { dice } from './dice';
import type { Group, PlantType } from './Plant';
import type { Task } from './Task';

/** The codes that the app reads. */
export const State = { offline: '0', idle: '1', working: '2', fault: '3' } as const;
export type State = (typeof State)[keyof typeof State];

/** A time in which the machine did not change its state. */
export interface Stretch {
  state: State;
  from: number;
  to: number;
}

/** How long a stretch of each state lasts, in minutes. */
const lengths: Record<State, [number, number]> = {
  [State.working]: [40, 200],
  [State.idle]: [3, 25],
  [State.fault]: [4, 30],
  [State.offline]: [5, 20],
};

const cut = (stretches: Stretch[], from: number, to: number) =>
  stretches
    .map((stretch) => ({ ...stretch, from: Math.max(stretch.from, from), to: Math.min(stretch.to, to) }))
    .filter((stretch) => stretch.from < stretch.to);

export class Machine {
  /** Done, in work and planned. */
  readonly tasks: Task[] = [];
  readonly #days = new Map<number, Stretch[]>();
  /** States set by hand; from the first of them on, the machine does nothing by itself. */
  readonly #set: Stretch[] = [];
  /** In the archive. */
  no: string;
  /** What the archive's form has written down beside that, under the names that it sends; none until it was changed. */
  written?: Record<string, string>;

  constructor(
    readonly clock: Clock,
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

  /** What is on the machine now. */
  get task() {
    const now = this.clock.now();
    return this.tasks.find(({ startedAt, endedAt }) => startedAt <= now && now < endedAt);
  }

  get state() {
    const now = this.clock.now();
    return this.stretches(now, now + 1)[0]!.state;
  }

  /** The machine stays so until it is set again. */
  set state(state: State) {
    const from = this.clock.now();
    const last = this.#set.at(-1);
    if (last) last.to = from;
    this.#set.push({ state, from, to: Infinity });
  }

  /** What the machine did in a time: from this come its output, its stops and its rates. */
  stretches(from: number, to: number): Stretch[] {
    const free = Math.min(to, this.#set[0]?.from ?? to);
    const stretches = [];
    for (let date = this.#dateOf(from); date < free; date += day) stretches.push(...cut(this.#day(date), from, free));
    return [...stretches, ...cut(this.#set, from, to)];
  }

  /** Milliseconds of work in a time. */
  worked(from: number, to: number) {
    return this.stretches(from, to).reduce((sum, { state, from, to }) => sum + (state === State.working ? to - from : 0), 0);
  }

  /** When a machine that starts now has worked so many milliseconds. */
  doneAt(start: number, work: number) {
    if (this.rests) return start + work; // nobody knows yet how it will run
    for (let date = this.#dateOf(start); ; date += day) {
      for (const { state, from, to } of cut(this.#day(date), start, Infinity)) {
        if (state !== State.working) continue;
        if (to - from >= work) return from + work;
        work -= to - from;
      }
    }
  }

  #dateOf(time: number) {
    const { today } = this.clock;
    return today + Math.floor((time - today) / day) * day;
  }

  #day(date: number) {
    let stretches = this.#days.get(date);
    if (!stretches) {
      const { whole, chance, pick } = dice(this.id, (date - this.clock.today) / day);
      const end = date + day;
      stretches = [];
      if (this.rests) stretches.push({ state: chance(0.5) ? State.offline : State.idle, from: date, to: end });
      else {
        let working = chance(0.85);
        for (let from = date; from < end; working = !working) {
          const state = working ? State.working : pick([State.idle, State.idle, State.fault, State.offline]);
          const to = Math.min(end, from + whole(...lengths[state]) * minute + whole(0, 59) * 1000);
          stretches.push({ state, from, to });
          from = to;
        }
      }
      this.#days.set(date, stretches);
    }
    return stretches;
  }
}
