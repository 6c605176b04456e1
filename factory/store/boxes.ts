import { pieceOf } from './pieces';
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
  pieces: number[];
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

/** One box after the other, from this number on. */
const fill = (task: Task, perBox: number, pieces: number[], by: string, at: (last: number) => number, from = 1) =>
  Array.from({ length: Math.ceil(pieces.length / perBox) }, (_, n): Box => {
    const inside = pieces.slice(n * perBox, (n + 1) * perBox);
    return { code: `${task.no}-X${String(from + n).padStart(3, '0')}`, pieces: inside, by, at: () => at(Math.max(...inside)) };
  });
const range = (first: number, length: number) => Array.from({ length }, (_, n) => first + n);

/** The pieces that a line can pack, as they come: one that was found bad comes when it has been repaired. */
function piecesToPack(task: Task) {
  const { finished, perBox, defects, machine, endedAt } = task;
  const { ledger } = machine;
  const pieces = range(1, finished);
  for (const defect of defects) {
    const piece = pieceOf(task, defect.written.uniqueProductCode ?? '');
    if (!piece || ledger.made({ task, to: defect.time }) >= Math.ceil(piece / perBox) * perBox) continue; // it was in its box by then
    const rework = ledger.reworks.find((one) => one.defects.includes(defect));
    const mended = defect.pieces ? undefined : rework?.ended?.at;
    const place = pieces.indexOf(piece);
    if (place < 0 || !(defect.pieces || mended)) continue; // or somebody had been wrong
    pieces.splice(place, 1);
    if (!mended) continue;
    const next = pieces.indexOf(ledger.made({ task, to: mended }) + 2); // it has to pass the line once more
    if (next >= 0) pieces.splice(next + 1, 0, piece);
    else if (endedAt && mended <= endedAt) pieces.push(piece);
  }
  return pieces;
}

/** Those that a line has filled, and at the end of the task what was left; or else those that people have reported. */
export function boxesOf(task: Task): Box[] {
  const { plan, processTask, endedAt, perBox, operator, machine } = task;
  if (areLinePacked(plan, processTask)) {
    const pieces = piecesToPack(task);
    const full = pieces.length - (pieces.length % perBox);
    const boxes = fill(task, perBox, pieces.slice(0, full), operator.name, (last) => machine.ledger.madeAt(task, last)!);
    const rest = endedAt === undefined ? [] : pieces.slice(full);
    return [...boxes, ...fill(task, perBox, rest, operator.name, () => endedAt!, boxes.length + 1)];
  }
  return machine.ledger
    .in(machine.ledger.reports, { task })
    .flatMap(({ packing, personNames, time }) =>
      packing ? fill(task, packing.perBox, range(packing.first, packing.pieces), personNames, () => time, packing.box) : [],
    );
}

/** Where a piece lies; nowhere as long as nobody has packed it. */
export const boxOf = (task: Task, piece: number) => boxesOf(task).find(({ pieces }) => pieces.includes(piece));
