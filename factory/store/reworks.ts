import { defectReasons } from './catalogue';
import { hour } from './Clock';
import { dice } from './dice';
import type { Defect, Ledger } from './Ledger';
import { builtInto, codeOf, pieceOf, stepsOf } from './pieces';
import type { Person, Plant, Procedure } from './Plant';
import type { Store } from './Store';
import { sum } from './sum';
import type { Task } from './Task';

/** What can come of a rework. */
export const outcomes = ['合格', '无法返修', '无需返修', '降级使用'];
const isLost = ({ repairResult }: Result) => repairResult === '无法返修';

interface Step {
  by: Person;
  at: number;
}
/** So many pieces have ended so, under the names that the app sends; without a number it is one. */
interface Result {
  repairResult: string;
  resultNum?: string;
}
type Written = Record<string, string | undefined>;

/** Material that was put into a product in one step, by the codes of its labels. */
export interface BuiltIn {
  id: string;
  procedure: Procedure;
  material: string;
  codes: { code: string; replaced?: Step }[];
}

/** Products of an assembly line that go back to be repaired. */
export interface Rework {
  id: string;
  /** "0" waits, "1" is being repaired, "2" has been. */
  state: string;
  task: Task;
  /** Of the one product that it is about; without a code it is about a number of them. */
  code?: string;
  returned: { reasonId: string; quantity: number }[];
  /** What somebody had noted of these pieces: those that are mended count as good. */
  defects: Defect[];
  by: Person;
  at: number;
  remark: string;
  bindings: BuiltIn[];
  begun?: Step;
  /** What forms have written down is under the names that they send. */
  ended?: Step & { results: Result[]; written: Written };
}

/** The material that is in a piece, with the codes of its labels. */
function bindingsOf(task: Task, code: string | undefined, id: string): BuiltIn[] {
  const n = code && pieceOf(task, code);
  if (!n) return [];
  const built = builtInto(task, n).filter(({ procedure }) => procedure);
  return [...new Set(built.map(({ label }) => label.material.id))].map((materialId, m) => {
    const same = built.filter(({ label }) => label.material.id === materialId);
    const [{ procedure, label }] = same as [(typeof same)[0]];
    const codes = same.map((one) => ({ code: one.label.code }));
    return { id: `${id}-${m + 1}`, procedure: procedure!, material: label.material.name, codes };
  });
}

/** A piece that waits for its repair, or is being repaired. */
export const isSentBack = ({ reworks }: Ledger, code?: string) =>
  reworks.some((one) => code && one.code === code && one.state !== '2');

type Sent = Pick<Rework, 'task' | 'code' | 'returned' | 'by' | 'remark'> & Partial<Rework>;

/** Sends products back; those with a code are told apart by what is bound in them. */
export function sendBack(ledger: Ledger, sent: Sent) {
  const { task, code, returned } = sent;
  const id = ledger.newId('RW');
  // What a repair has replaced stays in the piece.
  const last = code && ledger.reworks.find((one) => one.code === code);
  const bindings = last ? last.bindings.map((one, n) => ({ ...one, id: `${id}-${n + 1}` })) : bindingsOf(task, code, id);
  const noted = ledger.defects.filter(
    ({ task: of, reasonId, written }) =>
      of === task && written.uniqueProductCode === code && (code || returned.some((one) => one.reasonId === reasonId)),
  );
  const rework = { id, state: '0', bindings, at: ledger.clock.now(), defects: noted.toReversed(), ...sent };
  ledger.reworks.unshift(rework);
  return rework;
}

export function beginRework(rework: Rework, by: Person) {
  Object.assign(rework, { state: '1', begun: { by, at: rework.task.machine.clock.now() } });
}

/** What is good again counts as good. What can't be repaired is bad, also where nobody had noted that. */
export function endRework(rework: Rework, by: Person, results: Result[], written: Written) {
  const { task, code, returned, defects } = rework;
  const { ledger, clock } = task.machine;
  const count = (some: Result[]) => sum(some.map(({ resultNum = 1 }) => Number(resultNum)));
  const lost = count(results.filter(isLost));
  let mended = count(results) - lost;
  for (const defect of defects) {
    const good = Math.min(mended, defect.pieces);
    ledger.correct(defect, defect.pieces - good);
    mended -= good;
  }
  const pieces = lost - sum(defects.map((defect) => defect.pieces));
  const at = clock.now();
  if (pieces > 0) {
    const said = { uniqueProductCode: code, processId: written.happenProcessId };
    const { reasonId } = returned[0]!;
    // Where they have been reported, they counted as good.
    const report = ledger.reports.findLast((one) => one.task === task && one.good >= pieces);
    if (report) report.good -= pieces;
    ledger.defects.push({ id: ledger.newId('CP'), task, reasonId, pieces, time: at, by: by.name, report, written: said });
  }
  Object.assign(rework, { state: '2', ended: { by, at, results, written } });
}

/** Every few hours products are sent back. They wait for a day, and are repaired by the next shift. */
const pause = 3 * hour;
const patience = 25 * hour;
const repairTime = 6 * hour;

/** How products were repaired before the plant was opened, and how its people go on with that. */
export function repairing(store: Store, plant: Plant) {
  const { openedAt, people, names } = store;
  const { ledger, tasks } = plant;
  const { clock, reworks } = ledger;
  const repairers = store.staff('assembly');
  /** What somebody else has begun he also ends. */
  const own = new Set<Rework>();
  /** So many times more that was before the plant was opened; since then, it is less than nothing. */
  let before = 36;

  /** The latest bad pieces that nobody has sent back yet. */
  function noted() {
    const known = new Set(reworks.flatMap(({ defects }) => defects));
    const free = ledger.defects.filter((one) => one.pieces > 1 && one.time <= clock.now() && !known.has(one));
    return free.reduce((last, one) => (last && last.time >= one.time ? last : one), free[0]);
  }

  function send(n: number) {
    const { pick, whole } = dice('rework', n);
    const remark = n % 5 ? '' : names.reworkNote;
    const by = (task: Task) => (n > 0 && [1, 2].includes(n % 4) ? people[0]! : task.operator);
    const defect = n % 2 ? undefined : noted();
    if (defect) {
      const { task, reasonId, pieces: quantity } = defect;
      sendBack(ledger, { task, returned: [{ reasonId, quantity }], defects: [defect], by: by(task), remark });
      return;
    }
    // By now, it has made a hundred.
    const begun = tasks.filter(({ startedAt }) => startedAt! < clock.now() - 6 * hour);
    const task = begun.sort((a, b) => b.startedAt! - a.startedAt!)[Math.abs(n) % 5]!;
    const returned = [{ reasonId: pick(defectReasons(names, 'ASSEMBLY')).id, quantity: 1 }];
    sendBack(ledger, { task, code: codeOf(task, whole(1, 99)), returned, by: by(task), remark });
  }

  function end(rework: Rework) {
    const { task, code, returned, begun } = rework;
    const { chance, whole } = dice(rework.id, 'end');
    const { quantity } = returned[0]!;
    const lost = code ? Number(chance(0.3)) : whole(0, quantity / 3);
    const [step] = stepsOf(task);
    const happened = { happenProcessId: step?.id, happenProcessName: step?.name };
    const back = lost < quantity && { returnProcessId: step?.id, returnProcessName: step?.name };
    const numbers = [quantity - lost, lost];
    const results = outcomes.map((repairResult, n) => ({ repairResult, resultNum: String(numbers[n] ?? 0) }));
    endRework(rework, begun!.by, code ? [{ repairResult: outcomes[lost]! }] : results, { ...happened, ...back });
  }

  function work() {
    const now = clock.now();
    for (const rework of reworks.toReversed()) {
      if (rework.state === '0' && rework.at + patience <= now) {
        clock.during(rework.at + patience, () => beginRework(rework, dice(rework.id).pick(repairers)));
        own.add(rework);
      }
      if (rework.state === '1' && own.has(rework) && rework.begun!.at + repairTime <= now) {
        clock.during(rework.begun!.at + repairTime, () => end(rework));
      }
    }
  }

  function goOn() {
    for (; openedAt - before * pause < clock.now(); before--) {
      clock.during(openedAt - before * pause, () => {
        work();
        send(before);
      });
    }
    work();
  }
  goOn();
  return { goOn };
}
