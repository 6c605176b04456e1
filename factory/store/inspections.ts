import { type CheckItem, doneOf, findFine, leavesOf, makeItems } from './checkItems';
import { hour, minute } from './Clock';
import { dice } from './dice';
import { type Person, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';
import type { Task } from './Task';

/** The kinds by the names that sheets, requests to make one, and the filter of ended ones have for them. */
export const inspectionKinds = [
  { checkType: '0', inspectionType: '0', inspectType: '1', name: '首检' },
  { checkType: '1', inspectionType: '1', inspectType: '2', name: '巡检' },
  { checkType: '3', inspectionType: '2', inspectType: '4', name: '末检' },
  { checkType: '5', inspectionType: '5', inspectType: '5', name: '工艺检验' },
  { checkType: '2', inspectionType: '3', inspectType: '3', name: '其它检验' },
] as const;
type CheckType = (typeof inspectionKinds)[number]['checkType'];

export interface Inspection {
  id: string;
  type: PlantType;
  task: Task;
  checkType: CheckType;
  templateId: string;
  processId?: string;
  /** "0" waits, "1" has begun, "2" has ended */
  state: '0' | '1' | '2';
  plannedAt: number;
  by?: Person;
  at: number;
  executors: string[];
  isManual: boolean;
  /** Who may change an item has to be asked. */
  isGuarded: boolean;
  isVoid: boolean;
  /** "0" has not passed, "1" has, "2" waits for that. */
  review: '' | '0' | '1' | '2';
  note: string;
  /** "1" as it should be, "0" not, "2" accepted all the same. */
  verdict: string;
  /** What is said of the whole sheet, under the names that the app sends. */
  head: Record<'remarks' | 'checkNumber' | 'standardNum' | 'defectiveNum' | 'inspectionNum', string>;
  /** Items that the plant has added to the sheet itself. */
  customs: CheckItem[];
  /** The pieces that are inspected, each with items of its own. */
  pieces: { id: string; items: CheckItem[] }[];
}

let lastId = 0;
export function newPiece({ product: { names, type } }: Task, checkType?: CheckType) {
  const id = String(910_000 + ++lastId);
  const { product, craft } = names.checks;
  return {
    id,
    items: [...makeItems(names, product[type], id), ...(checkType === '5' ? makeItems(names, craft, `${id}9`) : [])],
  };
}
type Draft = Pick<Inspection, 'type' | 'task' | 'checkType'> & Partial<Inspection>;
export const newInspection = (draft: Draft, id = String(880_000 + ++lastId)): Inspection => ({
  id,
  templateId: '601',
  state: '0',
  plannedAt: draft.task.machine.clock.now(),
  at: 0,
  executors: [],
  isManual: false,
  isGuarded: false,
  isVoid: false,
  review: '',
  note: '',
  verdict: '',
  head: { remarks: '', checkNumber: '', standardNum: '', defectiveNum: '', inspectionNum: '10' },
  customs: makeItems(draft.task.product.names, draft.task.product.names.checks.sheet, id),
  pieces: [newPiece(draft.task, draft.checkType)],
  ...draft,
});

/** Fills in what somebody has found. */
function conclude({ pieces, type, task, verdict }: Inspection, share: number) {
  for (const { items } of pieces) {
    findFine(items.slice(0, Math.ceil(items.length * share)), type, task.product.names);
    if (verdict !== '0') continue;
    // What has failed looks bad.
    const [appearance] = items;
    appearance!.conclusion = '2';
    appearance!.results?.forEach((result, n) => (result.value = n ? '1' : '9'));
  }
}

/** What is still to be inspected of the tasks in production, and what was: of them in the last hours, of others at their end. */
function makeInspections(store: Store, type: PlantType) {
  const { tasks } = store.plants[type];
  const now = store.openedAt;
  const inspectors = store.staff('quality');
  // By now, they may have ended, and others begun.
  const running = tasks.filter(({ runs }) => runs.some(({ from, to = Infinity }) => from <= now && to > now));
  const done = tasks.filter(({ endedAt = Infinity }) => endedAt <= now).sort((a, b) => b.endedAt! - a.endedAt!);

  const rest = running.toSorted((a, b) => a.startedAt! - b.startedAt!).slice(-36);
  const ending = rest.toSorted((a, b) => b.expectedEnd - a.expectedEnd);
  const take = (task: Task) => {
    for (const all of [rest, ending]) all.splice(all.indexOf(task), 1);
    return task;
  };
  const open = Array.from({ length: rest.length }, (_, n) => {
    const { checkType } = inspectionKinds[n % inspectionKinds.length]!;
    // The first piece of those that have just begun, the last one of those that will end next.
    const task = take(checkType === '0' ? rest.at(-1)! : checkType === '3' ? ending.at(-1)! : rest[0]!);
    const by = inspectors[n % inspectors.length]!;
    const plannedAt = checkType === '0' ? now - (n % 4) * 10 * minute : now + (n % 9) * hour - 40 * minute;
    const inspection = newInspection({ type, task, checkType, plannedAt, executors: [by.id], isGuarded: n % 3 === 1 });
    if (n % 4 === 3) {
      conclude(inspection, 0.4);
      Object.assign(inspection, { state: '1', by, at: Math.min(plannedAt, now) });
    }
    return inspection;
  });

  const { whole } = dice(type, 'inspected');
  const inspected = [
    // By then, a machine has passed all that its quality control asks for after a change of mould.
    ...running
      .filter(({ startedAt }) => startedAt! < now - 2 * hour)
      .slice(0, 24)
      .map((task, n) => ({ task, checkType: n % 4 ? ('1' as const) : ('5' as const), at: now - whole(5, 110) * minute })),
    ...done.slice(0, 20).map((task) => ({ task, checkType: '3' as const, at: task.endedAt! })),
  ].sort((a, b) => b.at - a.at);
  const ended = inspected.map(({ at, ...about }, n) => {
    const by = inspectors[n % inspectors.length]!;
    const inspection = newInspection({
      type,
      ...about,
      state: '2',
      plannedAt: at - 20 * minute,
      executors: [by.id],
      by,
      at,
      verdict: n % 7 ? '1' : '0',
      review: n % 2 || n % 7 === 0 ? '2' : '1', // nobody passes what has failed
      isVoid: n === 2,
      isManual: n % 5 === 0,
    });
    conclude(inspection, 1);
    return inspection;
  });
  return [...open, ...ended];
}

const planned = kept((store) => plantTypes.flatMap((type) => makeInspections(store, type)));

/** How long inspectors leave an inspection to the user before they begin it, and how long it takes them. */
const patience = hour;
/** When they look at a task again. */
const interval = 8 * hour;

/** In a factory that runs, inspectors begin what is overdue, and end what they have begun. */
function goOn(store: Store, all: Inspection[]) {
  const now = store.clock.now();
  const inspectors = store.staff('quality');
  for (const sheet of all.filter(({ state, isManual }) => state !== '2' && !isManual)) {
    const { type, task, checkType, executors } = sheet;
    if (isDue(sheet) && sheet.plannedAt + patience < now) {
      conclude(sheet, 0.4);
      const by = inspectors.find(({ id }) => id === executors[0]) ?? inspectors[0]!;
      Object.assign(sheet, { state: '1', by, at: sheet.plannedAt + patience });
    }
    if (sheet.state !== '1' || !inspectors.includes(sheet.by!) || sheet.at + patience > now) continue;
    conclude(sheet, 1);
    Object.assign(sheet, { state: '2', at: sheet.at + patience, verdict: '1', review: '2' });
    if (checkType === '3' || task.state !== '2') continue;
    const missed = Math.floor((now - sheet.plannedAt) / interval);
    const next = sheet.plannedAt + (missed + 1) * interval;
    const isLast = task.expectedEnd < next;
    const later = isLast ? '3' : checkType === '0' ? '1' : checkType;
    all.unshift(newInspection({ type, task, checkType: later, executors, plannedAt: isLast ? task.expectedEnd : next }));
  }
}

/** All of them, the latest first. The first pieces of what has begun since the start are to be inspected, too. */
export function inspections(store: Store) {
  const all = planned(store);
  const { openedAt, clock } = store;
  const inspected = new Set(all.filter(({ checkType }) => checkType === '0').map(({ task }) => task));
  for (const type of plantTypes) {
    for (const { task, from } of store.plants[type].ledger.runs({ from: clock.now() })) {
      if (from < openedAt || inspected.has(task)) continue;
      inspected.add(task);
      const executors = [store.staff('quality')[inspected.size % 3]!.id];
      all.unshift(newInspection({ type, task, checkType: '0', plannedAt: from + 20 * minute, executors }));
    }
  }
  if (clock.runs) goOn(store, all);
  return all;
}

/** Nobody has begun it yet. What the plant plans by itself waits as long as its task does, and falls away when that ends. */
export const isDue = ({ state, isManual, task }: Inspection) => state === '0' && (isManual || task.state === '2');

/** The bad pieces that it has found. */
export const defectsOf = ({ id, task }: Inspection) => task.defects.filter(({ inspectionId }) => inspectionId === id);

/** How many items of all pieces there are, and how many of them are concluded. */
export const progressOf = ({ pieces }: Inspection) => ({
  done: pieces.flatMap(({ items }) => doneOf(items)).length,
  all: pieces.flatMap(({ items }) => leavesOf(items)).length,
});
