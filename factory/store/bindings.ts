import type { Label } from './materials';
import { type Person, plantTypes } from './Plant';
import type { Store } from './Store';
import { sum } from './sum';
import type { Task } from './Task';

/** Where material stands beside the machines. */
export interface Bucket {
  id: string;
  no: string;
  name: string;
}
export const buckets = ({ names }: Store) =>
  Array.from({ length: 12 }, (_, n): Bucket => ({ id: `BK${101 + n}`, no: `LT-${101 + n}`, name: names.bucket(n + 1) }));

/** Material that was put into a bucket, or taken for a task: so much of each of its labels. */
export interface Binding {
  sign: string;
  task?: Task;
  /** In assembly plants, the step of the task that takes it. */
  procedureId?: string;
  bucket?: Bucket;
  by: Person;
  at: number;
  parts: { label: Label; amount: string }[];
}

/** Those of all plants, which share their buckets. */
export const bindingsIn = ({ plants }: Store) => plantTypes.flatMap((type) => plants[type].ledger.bindings);

/** How much of a label is bound already, and to what. */
export function boundOf(store: Store, label: Label) {
  const found = bindingsIn(store).filter(({ parts }) => parts.some((part) => part.label === label));
  const amounts = found.flatMap(({ parts }) => parts.filter((part) => part.label === label).map(({ amount }) => Number(amount)));
  return { amount: String(Number(sum(amounts).toFixed(4))), planNo: found[0]?.task?.plan.no };
}

/** What was fetched for a task is bound as it is, once somebody has verified each label. */
export function fetchedFor(task: Task) {
  const { movements, bindings } = task.machine.ledger;
  const bound = new Set(bindings.flatMap(({ parts }) => parts.map(({ label }) => label)));
  return movements.filter((one) => one.task === task).flatMap(({ labels }) => labels.filter((label) => !bound.has(label)));
}
