import type { Plan, ProcessTask } from './Plant';
import type { Task } from './Task';

/** Pieces that were put into boxes one after the other: the last box may not be full. */
export interface Packing {
  /** Numbers of the first piece and of the first box. */
  first: number;
  box: number;
  pieces: number;
  perBox: number;
}

/** A box with the numbers of the pieces that lie in it. */
export interface Box {
  code: string;
  first: number;
  last: number;
  at: () => number;
  by: string;
}

/** Production lines pack by themselves, in the last work centre of a route. */
export const areLinePacked = ({ product, route }: Plan, share?: ProcessTask) =>
  product.type === 'ASSEMBLY' && share !== undefined && share.workCentre.id === route?.workCentres.at(-1)?.id;

/** What somebody says he has packed are the next pieces, as far as they have been made. */
export function pack(task: Task, perBox: number, pieces: number, made: number): Packing {
  const { reports } = task.machine.ledger;
  const before = reports.findLast((report) => report.task === task && report.packing);
  const last = before?.packing ?? { first: 1, box: 1, pieces: 0, perBox };
  const first = last.first + last.pieces;
  const box = last.box + Math.ceil(last.pieces / last.perBox);
  return { first, box, pieces: Math.max(0, Math.min(pieces, made - first + 1)), perBox };
}

const boxesIn = (task: Task, { first, box, pieces, perBox }: Packing, by: string, at: (last: number) => number) =>
  Array.from({ length: Math.ceil(pieces / perBox) }, (_, n): Box => {
    const last = first + Math.min(pieces, (n + 1) * perBox) - 1;
    return { code: `${task.no}-X${String(box + n).padStart(3, '0')}`, first: first + n * perBox, last, by, at: () => at(last) };
  });

/** Those that a line has filled, and at the end of the task what was left; or else those that people have reported. */
export function boxesOf(task: Task): Box[] {
  const { plan, processTask, endedAt, finished, perBox, operator, machine } = task;
  if (areLinePacked(plan, processTask)) {
    const pieces = endedAt === undefined ? finished - (finished % perBox) : finished;
    const packedAt = (last: number) => (last % perBox ? endedAt! : machine.ledger.madeAt(task, last)!);
    return boxesIn(task, { first: 1, box: 1, pieces, perBox }, operator.name, packedAt);
  }
  return machine.ledger
    .in(machine.ledger.reports, { task })
    .flatMap(({ packing, personNames, time }) => (packing ? boxesIn(task, packing, personNames, () => time) : []));
}

/** Where a piece lies; nowhere as long as nobody has packed it. */
export const boxOf = (task: Task, piece: number) => boxesOf(task).find(({ first, last }) => piece >= first && piece <= last);
export const piecesIn = ({ first, last }: Box) => Array.from({ length: last - first + 1 }, (_, n) => first + n);
