import type { Run, Scope } from './Ledger';
import type { Machine } from './Machine';
import { type Shift, shiftAt } from './periods';
import type { Plant } from './Plant';
import type { Task } from './Task';

/** What a machine has made of a task in one shift. */
export interface ProductionRecord {
  id: string;
  task: Task;
  machine: Machine;
  shift: Shift;
  from: number;
  /** None as long as it goes on. */
  to?: number;
}

/** Of all the times that machines have worked in a shift, those that one of them has spent on one task belong together. */
function recordsIn(shift: Shift, runs: Run[]): ProductionRecord[] {
  const last = new Map(runs.map((run) => [`${run.task.no} ${run.machine.id}`, run]));
  return [...last.values()].map(({ task, machine, to: end = Infinity }) => {
    const first = runs.find((run) => run.task === task && run.machine === machine)!;
    const from = Math.max(shift.from, first.from);
    const to = Math.min(shift.to, end);
    return { id: `R${task.no}-${from}`, task, machine, shift, from, to: to <= machine.clock.now() ? to : undefined };
  });
}

/** One for each shift that has worked on a task, the latest first. */
export function productionRecords({ ledger, names }: Pick<Plant, 'ledger' | 'names'>, scope: Scope = {}) {
  const { from = ledger.runs(scope)[0]?.from ?? Infinity, to = Infinity } = scope;
  const records: ProductionRecord[] = [];
  let shift = shiftAt(names, Math.min(to - 1, ledger.clock.now()));
  for (; shift.to > from; shift = shiftAt(names, shift.from - 1)) {
    const runs = ledger.runs({ ...scope, from: shift.from, to: shift.to }).filter((run) => run.from !== run.to);
    records.push(...recordsIn(shift, runs).sort((a, b) => b.from - a.from));
  }
  return records;
}

export function recordNamed({ tasks, ...plant }: Plant, id: string) {
  const task = tasks.find(({ no }) => no === id.slice(1, id.lastIndexOf('-')));
  return task && productionRecords(plant, { task }).find((record) => record.id === id);
}

/** What was made in it, and what people have said of that. */
export const totalsOf = ({ task, machine, shift: { from, to } }: ProductionRecord) =>
  machine.ledger.totals({ task, machine, from, to });
