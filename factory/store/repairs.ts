import type { Target } from '../../src/entity/Target';
import type { Fault, Names } from '../names/Names';
import { freeFor, machineWith, mixedMoulds, mouldName, mouldPictures } from './catalogue';
import { hour, minute } from './Clock';
import { dice } from './dice';
import { type Machine, State } from './Machine';
import { nextAfter } from './numbers';
import { type Mould, type Person, type PlantType, plantTypes } from './Plant';
import { exchange, partNamed, type UsedPart, usedPart } from './spareParts';
import { kept, type Store } from './Store';
import type { Deed } from './Task';

/** How the plant repairs, as the app reads it: in one step, or through a simple or a full process. */
export type RepairProcess = '0' | '1' | '2';
export type RepairState = 'returned' | 'checking' | 'assigning' | 'waiting' | 'fixing' | 'confirming' | 'ended';

/** An order to repair something. */
export interface RepairOrder {
  id: string;
  no: string;
  target: Target;
  object: { id: string; no: string; name: string; pictures: string[]; type: PlantType };
  state: RepairState;
  /** How the plant repaired when it was asked for. */
  process: RepairProcess;
  isCancelled: boolean;
  isSuspended: boolean;
  isUrgent: boolean;
  applicant: Person;
  appliedAt: number;
  /** Who is to repair it, or does. */
  repairer?: Person;
  startedAt?: number;
  endedAt?: number;
  /** Who is to confirm the repair; anybody, unless named. */
  confirmers: Person[];
  /** What forms have written down of it, under the names that they send. */
  written: Record<string, string>;
  spareParts: UsedPart[];
  /** The latest first. */
  deeds: Deed[];
}

/** What can go wrong with moulds, or with the machines of one plant, or of all, and what stands beside them. */
function faultsOf({ faults }: Names, target: Target, type?: string) {
  if (target === 'mold') return faults.mould;
  const types = plantTypes.filter((one) => !type || one === type);
  return [...types.flatMap((one) => faults[one]), ...faults.other];
}
/** What a repair can be described with, by the `dataType` under which forms ask for it; of one plant or of all. */
export function repairEntries(names: Names, target: Target, dataType: string, type?: string) {
  const namesIn = (faults: Fault[]) => {
    const entries: Record<string, string[]> = {
      '0': faults.map(([part]) => part),
      '1': faults.map(([, problem]) => problem),
      '2': names.urgencies,
      '3': names.repairResults,
    };
    return entries[dataType]!;
  };
  const fitting = namesIn(faultsOf(names, target, type));
  return [...new Set(namesIn(faultsOf(names, target)))]
    .map((name, n) => ({ id: dataType + n, name }))
    .filter(({ name }) => fitting.includes(name));
}
export const entryNames = (names: Names, target: Target, dataType: string, ids = '') =>
  repairEntries(names, target, dataType)
    .filter(({ id }) => ids.split(',').includes(id))
    .map(({ name }) => name)
    .join();

/** The way of an order, and what is written down when it comes to each state. */
const ways: Record<RepairProcess, [state: RepairState, deed: string][]> = {
  '0': [['ended', '登记维修记录']],
  '1': [
    ['waiting', '提交维修申请'],
    ['fixing', '认领维修单'],
    ['confirming', '完成维修'],
    ['ended', '确认维修结果'],
  ],
  '2': [
    ['checking', '提交维修申请'],
    ['assigning', '审核通过'],
    ['waiting', '分配维修人员'],
    ['fixing', '认领维修单'],
    ['confirming', '完成维修'],
    ['ended', '确认维修结果'],
  ],
};
/** Where an order begins. */
export const firstState = (process: RepairProcess) => ways[process][0]![0];

/** Somebody asks for one so often. */
const pause = 3 * hour;
/** How long repairers leave an order to the user before they take its next step themselves. */
const patience = 8 * hour;

/** How many orders there are in each state at first. */
const amounts: Record<RepairProcess, [RepairState, number][]> = {
  '0': [],
  '1': [
    ['waiting', 5],
    ['fixing', 6],
    ['confirming', 3],
    ['ended', 60],
  ],
  '2': [
    ['returned', 2],
    ['checking', 4],
    ['assigning', 3],
    ['waiting', 9],
    ['fixing', 7],
    ['confirming', 3],
    ['ended', 58],
  ],
};

const mouldObject = (mould: Mould): RepairOrder['object'] => ({
  id: mould.id,
  no: mould.no,
  name: mouldName(mould),
  pictures: mouldPictures(mould),
  type: 'IMM',
});

/** What can break: the machines and other devices of all plants, or the moulds. */
export function repairObjects({ plants }: Store, target: Target): RepairOrder['object'][] {
  if (target === 'mold') return plants.IMM.moulds.map(mouldObject);
  return plantTypes.flatMap((type) =>
    [...plants[type].machines, ...plants[type].otherMachines].map(({ id, no, name, picture }) => ({
      id,
      no,
      name,
      pictures: picture ? [picture] : [],
      type,
    })),
  );
}

/** What has been done with an order that has come to a state. */
function stepsTo(state: RepairState, process: RepairProcess, isCancelled: boolean): [RepairState, string][] {
  const way = ways[process];
  if (isCancelled) return [way[0]!, ['ended', '撤销维修单']];
  if (state === 'returned') return [way[0]!, ['returned', '审核不通过']];
  return way.slice(0, way.findIndex(([one]) => one === state) + 1);
}

/** What is written down of a repair that has succeeded. */
function resultOf({ names }: Store, target: Target, fixCase: string) {
  const { id: fixResultId, name: fixResultName } = repairEntries(names, target, '3')[0]!;
  return { fixResultId, fixResultName, fixCase };
}

/** The nth order before the plant was opened, or after that where n is negative. */
function makeOrder(
  store: Store,
  target: Target,
  usual: RepairProcess,
  n: number,
  state: RepairState,
  object: RepairOrder['object'],
): RepairOrder {
  const { names, people, openedAt } = store;
  const { pick, chance, whole } = dice(target, 'repair', n);
  const isMachine = store.plants[object.type].machines.some(({ id }) => id === object.id);
  const kind = target === 'mold' ? 'mould' : isMachine ? object.type : 'other';
  const [part, problem, words, cure, sparePart] = pick(names.faults[kind]);
  const head = people[0]!;
  const isEntered = state === 'ended' && n % 9 === 0; // from before there was a process
  const isCancelled = state === 'ended' && !isEntered && n % 7 === 0;
  const process = isEntered ? '0' : usual;
  const applicant = state === 'returned' ? head : pick(people);
  // The first user has some in hand himself; the others he has only confirmed.
  const repairers = store.staff(target === 'device' ? 'machines' : 'moulds');
  const repairer = n % 3 === 1 && state !== 'ended' ? head : dice(target, 'repairer', n).pick(repairers);
  const appliedAt = openedAt - n * pause - whole(2, 150) * minute;

  const steps = stepsTo(state, process, isCancelled).map(([reached, what], step) => {
    const time = step ? Math.min(openedAt, appliedAt + step * 25 * minute) : appliedAt;
    const isRepair = reached === 'fixing' || reached === 'confirming';
    return { reached, what, by: (isRepair ? repairer : step ? head : applicant).name, time };
  });
  const timeOf = (wanted: RepairState) => steps.find(({ reached }) => reached === wanted)?.time;
  const startedAt = isEntered ? appliedAt - hour : timeOf('fixing');
  const endedAt = isEntered ? appliedAt : timeOf('confirming');
  const isAssigned = startedAt !== undefined || (process === '2' && state === 'waiting');
  const idOf = (dataType: string, wanted: string) =>
    repairEntries(names, target, dataType).find(({ name }) => name === wanted)!.id;
  return {
    id: `${(target === 'device' ? 61000 : 62000) + n}`,
    no: `WX${9000 - 2 * n - Number(target === 'mold')}`, // they share their numbers
    target,
    object,
    state,
    process,
    isCancelled,
    isSuspended: state === 'fixing' && n % 4 === 0,
    isUrgent: chance(0.2),
    applicant,
    appliedAt,
    repairer: isAssigned ? repairer : undefined,
    startedAt,
    endedAt,
    confirmers: state === 'confirming' ? [head] : [],
    written: {
      fixObjId: idOf('0', part),
      questionTypeId: idOf('1', problem),
      faultPhenomenon: words,
      ...(endedAt && resultOf(store, target, cure)),
    },
    spareParts: sparePart && startedAt ? [usedPart(store, partNamed(store, sparePart).id, 1, 'committed')] : [],
    deeds: steps.map(({ time, what, by }) => ({ time, what, by })).toReversed(),
  };
}

function makeOrders(store: Store, target: Target, usual: RepairProcess): RepairOrder[] {
  const objects = repairObjects(store, target);
  const { IMM } = store.plants;
  const works = ({ id, type }: RepairOrder['object']) =>
    store.plants[type].machines.some((machine) => machine.id === id && !machine.rests);
  // Nobody repairs a machine that works, or a mould that is on one: it waits until it comes off.
  const objectsIn: Partial<Record<RepairState, RepairOrder['object'][]>> =
    target === 'device'
      ? { fixing: objects.filter((one) => !works(one)) }
      : {
          waiting: mixedMoulds(IMM)
            .filter((mould) => machineWith(IMM, mould))
            .map(mouldObject),
          fixing: freeFor('repair', IMM).map(mouldObject),
        };
  const states = amounts[usual].flatMap(([state, count]) => Array.from({ length: count }, () => state));
  return states.map((state, n) => {
    const fitting = objectsIn[state];
    if (!fitting) return makeOrder(store, target, usual, n, state, objects[(n * 7) % objects.length]!);
    const first = states.indexOf(state);
    const share = fitting.length / (states.lastIndexOf(state) + 1 - first);
    const place = Math.floor((n - first) * share) + dice(target, 'place', n).whole(0, Math.max(0, Math.floor(share) - 1));
    return makeOrder(store, target, usual, n, state, fitting[place]!);
  });
}

const records = kept((store) => {
  const process: Record<Target, RepairProcess> = { device: '2', mold: '1' };
  return {
    process,
    orders: [...makeOrders(store, 'device', process.device), ...makeOrders(store, 'mold', process.mold)],
    since: 0,
  };
});

/** People go on asking for repairs. */
function askAnew(store: Store, record: ReturnType<typeof records>) {
  const { orders, process } = record;
  for (; store.openedAt + (record.since + 1) * pause < store.clock.now(); record.since++) {
    const n = record.since + 1;
    for (const target of ['device', 'mold'] as const) {
      const objects = repairObjects(store, target);
      const order = makeOrder(
        store,
        target,
        process[target],
        -n,
        firstState(process[target]),
        objects[(n * 11) % objects.length]!,
      );
      orders.unshift(Object.assign(order, { id: nextAfter('', orders, 'id'), no: nextAfter('WX', orders, 'no') }));
    }
  }
}

/** Writes down what a repairer has done, as the plant repairs such a fault. */
function mend(store: Store, order: RepairOrder) {
  const { target, written, spareParts } = order;
  const faults = Object.values(store.names.faults).flat();
  const [, , , cure = '', partName = ''] = faults.find(([, , words]) => words === written.faultPhenomenon) ?? [];
  Object.assign(written, resultOf(store, target, cure));
  order.isSuspended = false;
  const part = partName && partNamed(store, partName);
  if (spareParts.length || !part || part.quantity <= part.safe) return;
  order.spareParts = [usedPart(store, part.id, 1, 'committed')];
  exchange(store, [], order.spareParts);
}

/** Repairers do what has waited long enough, step by step. What the user has in hand he also ends. */
function carryOn(store: Store, order: RepairOrder) {
  const { clock, names } = store;
  const way = ways[order.process];
  const staff = store.staff(order.target === 'device' ? 'machines' : 'moulds');
  const somebody = staff[Number(order.id) % staff.length]!;
  const since = Math.max(order.deeds[0]!.time, store.openedAt);
  for (let time = since + patience; order.state !== 'ended' && time < clock.now(); time += patience) {
    const isApplicants = order.state === 'returned' || order.state === 'confirming';
    const by = isApplicants ? turnOf(store, order)[0]! : (order.repairer ?? somebody);
    if (by.department === names.head.department) return;
    const leadOn = (at: number) => {
      const [state, what] = way[way.findIndex(([one]) => one === order.state) + 1]!;
      clock.during(at, () => lead(store, order, state, what, by));
    };
    if (order.state === 'waiting') leadOn(time - hour);
    leadOn(time);
    if (order.state === 'waiting' || order.state === 'confirming') order.repairer = by;
    if (order.state === 'confirming') mend(store, order);
  }
}

/** How the plant repairs machines and moulds, and all orders, the latest first. */
export function repairs(store: Store) {
  const record = records(store);
  if (!store.clock.runs) return record;
  askAnew(store, record);
  for (const order of record.orders) if (order.state !== 'ended') carryOn(store, order);
  return record;
}

/** Whose turn it is; nobody's where it has ended. */
export function turnOf(store: Store, { target, state, applicant, repairer, confirmers }: RepairOrder) {
  if (state === 'ended') return [];
  if (state === 'returned') return [applicant];
  if (state === 'confirming') return confirmers.length ? confirmers : [applicant];
  const [head] = store.people;
  if (state === 'checking' || state === 'assigning') return [head!];
  return repairer ? [repairer] : [head!, ...store.staff(target === 'device' ? 'machines' : 'moulds')];
}

/** Whoever gives a machine something to make is warned of that. */
export const isUnderRepair = (store: Store, { id, state }: Machine) =>
  state === State.fault || repairs(store).orders.some((order) => order.object.id === id && order.state === 'fixing');

/** Leads an order into a state, and writes down what was done with it. */
export function lead(store: Store, order: RepairOrder, state: RepairState, what: string, by: Person, remark?: string) {
  const time = store.clock.now();
  if (state === 'fixing') order.startedAt ??= time;
  if (state === 'confirming' || (state === 'ended' && !order.isCancelled)) order.endedAt ??= time;
  order.state = state;
  order.deeds.unshift({ time, what, by: by.name, remark });
}
