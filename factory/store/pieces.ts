import { second } from './Clock';
import { spindleSpeed } from './cncPrograms';
import { dice } from './dice';
import type { Label } from './materials';
import type { Procedure } from './Plant';
import type { Task } from './Task';

/** A code names the task that the piece was made for, then the piece. */
export const codeOf = (task: Task, n: number) => `${task.no}-${String(n).padStart(4, '0')}`;
/** Which piece of the task a code names; nothing for one that has not been made yet. */
export function pieceOf(task: Task, code: string) {
  const n = Number(code.slice(task.no.length + 1));
  return n > 0 && n <= task.finished && codeOf(task, n) === code ? n : undefined;
}

export const stepsOf = (task: Task): Procedure[] => task.processTask?.workCentre.procedures ?? [];

type Measured = [name: string, unit: string, low: number, high: number][];
/** What machines measure of each piece when they cut it. */
function cutting(task: Task): Measured {
  const speed = spindleSpeed(task);
  return [
    ['主轴转速', 'rpm', speed - 9, speed + 9],
    ['主轴负载', '%', 32, 41],
  ];
}
/** By the step of an assembly line; nothing is measured when it packs. */
const measured: Record<string, Measured | undefined> = {
  AG11: [
    ['锁付扭矩', 'N·m', 0.82, 0.88],
    ['锁付角度', '°', 700, 740],
  ],
  AG12: [
    ['压装压力', 'kN', 1.9, 2.2],
    ['压装位移', 'mm', 12.1, 12.4],
  ],
  AG13: [['焊接温度', '℃', 345, 355]],
  AG21: [['测试电流', 'A', 0.18, 0.21]],
  AG22: [['测试电压', 'V', 219, 222]],
};
/** A step that a piece has passed, and whether it had to do so again. */
interface Passage {
  procedure: Procedure;
  time: number;
  values: { name: string; value: string }[];
  isVoid: boolean;
}
function pass(task: Task, n: number, procedure: Procedure, time: number, ...again: number[]): Passage {
  const values = (task.machine.type === 'CNC' ? cutting(task) : (measured[procedure.id] ?? [])).map(([name, unit, low, high]) => {
    const value = dice(codeOf(task, n), name, ...again).between(low, high);
    return { name, value: `${value.toFixed(high > 99 ? 0 : 2)} ${unit}` };
  });
  return { procedure, time, values, isVoid: false };
}
/** The steps that a piece has passed, the last one when it was done; and once more those that it went back to when it had been repaired. */
export function passagesOf(task: Task, n: number): Passage[] {
  const { ledger, clock } = task.machine;
  const steps = stepsOf(task);
  const cycle = task.usualCycle * second;
  const done = ledger.madeAt(task, n)!;
  const passages = steps.map((procedure, step) => pass(task, n, procedure, done - (steps.length - 1 - step) * cycle));
  const reworks = ledger.reworks.filter(({ code }) => code === codeOf(task, n)).toReversed();
  for (const [again, { ended }] of reworks.entries()) {
    const first = steps.findIndex(({ id }) => id === ended?.written.returnProcessId);
    if (first < 0) continue;
    for (const one of passages) one.isVoid ||= steps.indexOf(one.procedure) >= first;
    const left = steps.slice(first);
    const times = left.map((_, step) => ended!.at + ((step + 1) / left.length) * cycle);
    passages.push(...left.flatMap((one, step) => (times[step]! <= clock.now() ? pass(task, n, one, times[step]!, again) : [])));
  }
  return passages;
}

/** Material that was bound to the task when a piece was made. */
export interface Built {
  procedure?: Procedure;
  label: Label;
  by: string;
  time: number;
}
export function builtInto(task: Task, n: number): Built[] {
  const done = task.machine.ledger.madeAt(task, n)!;
  const steps = stepsOf(task);
  return task.machine.ledger.bindings
    .filter((binding) => binding.task === task && binding.at <= done)
    .flatMap(({ procedureId, parts, by, at }) => {
      const procedure = steps.find(({ id }) => id === procedureId) ?? steps[0];
      return parts.map(({ label }) => ({ procedure, label, by: by.name, time: at }));
    });
}
