import type { Target } from '../../src/entity/Target';
import type { Names } from '../names/Names';
import { freeFor, mixedMoulds, shotsOf } from './catalogue';
import { doneOf, type CheckItem, type Draft as ItemDraft, findFine, makeItems } from './checkItems';
import { day, hour, minute, toMinute } from './Clock';
import { dice } from './dice';
import { type Person, type PlantType, plantTypes } from './Plant';
import { partNamed, type UsedPart, usedPart } from './spareParts';
import { type Checked, machineChecked, mouldChecked } from './spotChecks';
import { kept, type Store } from './Store';

/** What is done to a machine or a mould again and again. */
export interface CarePlan {
  id: string;
  /** Whose machines or moulds it is for. */
  type: PlantType;
  target: Target;
  name: string;
  /** In days; for moulds also in shots. */
  every: number;
  shots?: number;
  items?: ItemDraft[];
}
export const carePlans = kept(({ names: { checks, carePlans: names, machineKinds } }): CarePlan[] => {
  const ofMachines = plantTypes.flatMap((type, place) => {
    const [quarterly, yearly, energy] = names.machine(machineKinds[type]);
    const common = { type, target: 'device' } as const;
    return [
      { ...common, id: `8${place}1`, name: quarterly, every: 90, items: checks.machineCare[type] },
      { ...common, id: `8${place}2`, name: yearly, every: 365, items: checks.machineCare[type] },
      { ...common, id: `8${place}3`, name: energy, every: 180 },
    ];
  });
  const [service, storage] = names.mould;
  return [
    ...ofMachines,
    { id: '831', type: 'IMM', target: 'mold', name: service, every: 60, shots: 50_000, items: checks.mouldCare },
    { id: '832', type: 'IMM', target: 'mold', name: storage, every: 180, shots: 200_000, items: checks.mouldCare },
  ];
});

export interface CarePart extends UsedPart {
  id: string;
}
export interface Maintenance {
  id: string;
  type: PlantType;
  target: Target;
  object: Checked;
  plan: CarePlan;
  /** The day by which it should be done. */
  due: number;
  /** How many shots the mould will have made when it should be done, if it comes before that day. */
  dueShots?: number;
  items: CheckItem[];
  /** "0" waits, "1" has begun, "2" has ended. */
  state: '0' | '1' | '2';
  people: Person[];
  /** What forms have written down of it, under the names that they send. */
  written: { protectStartTime: string; protectEndTime: string; protectNote: string };
  spareParts: CarePart[];
  isManual: boolean;
  needsScan: boolean;
  isApproved: boolean;
  isVoid: boolean;
}

let lastId = 0;
export const nextId = () => String(880_000 + ++lastId);

type Draft = Pick<Maintenance, 'type' | 'target' | 'object' | 'plan' | 'due'> & Partial<Maintenance>;
export function newMaintenance(names: Names, draft: Draft): Maintenance {
  const id = draft.id ?? nextId();
  return {
    id,
    items: makeItems(names, draft.plan.items ?? [], id),
    state: '0',
    people: [],
    written: { protectStartTime: '', protectEndTime: '', protectNote: '' },
    spareParts: [],
    isManual: false,
    needsScan: false,
    isApproved: false,
    isVoid: false,
    ...draft,
  };
}

/** Fills in what was found and used by somebody who has begun, or has ended. */
function carryOut(store: Store, task: Maintenance, share: number, start: number) {
  const { whole } = dice(task.id, 'found');
  findFine(task.items.slice(0, Math.ceil(task.items.length * share)), task.type, store.names);
  const part = partNamed(store, store.names.careParts[task.target === 'mold' ? 'mould' : task.type]);
  task.spareParts = [{ id: nextId(), ...usedPart(store, part.id, whole(1, 4), 'uncommitted') }];
  task.written.protectStartTime = toMinute(start);
}

/** By the interval of its plan; a mould that is little beyond that has waited for it. */
const nextShots = (shots: number, every: number) => Math.max(1, Math.ceil(shots / every - 0.1)) * every;

/** Those of one plant and one kind: what is due, what somebody works on, and what was done. */
function makeTasks(store: Store, type: PlantType, target: Target) {
  const { plants, clock, names } = store;
  const plant = plants[type];
  const plans = carePlans(store).filter((plan) => plan.target === target && plan.type === type);
  const { today } = clock;
  const overdue = target === 'device' ? 4 : 2;
  const staff = store.staff(target === 'device' ? 'machines' : 'moulds');
  const count = Math.min(48, (target === 'device' ? plant.machines : plant.moulds).length);
  const firstBegun = Math.ceil(count * 0.54);
  const firstEnded = Math.ceil(count * 0.64);
  const [moulds, free] = [mixedMoulds(plant), freeFor('maintenance', plant)];
  // What somebody works on stands still, if there are enough of them.
  const working = plant.machines.filter(({ rests }) => !rests);
  const resting = plant.machines.filter(({ rests }) => rests);
  const machines = [...working.slice(0, firstBegun), ...resting, ...working.slice(firstBegun)];
  return Array.from({ length: count }, (_, n) => {
    const state = n < firstBegun ? '0' : n < firstEnded ? '1' : '2';
    const plan = plans[n % 4 === 3 ? 1 : 0]!;
    const mould = target === 'mold' ? (state === '1' ? free[n % free.length]! : moulds[n]!) : undefined;
    /** How many have ended since. */
    const later = n - firstEnded;
    const task = newMaintenance(names, {
      id: `${target === 'device' ? 81 : 82}${plantTypes.indexOf(type)}${String(n + 1).padStart(3, '0')}`,
      type,
      target,
      object: mould ? mouldChecked(plant, mould) : machineChecked(machines[n]!),
      plan,
      due: today + (state === '0' ? n - overdue : -1 - later) * day,
      dueShots: mould && nextShots(shotsOf(plant, mould), plan.shots!),
      state,
      people: [staff[n % staff.length]!],
      needsScan: n === 1,
    });
    if (state === '0') return task;
    const begun = clock.now() - ((firstEnded - n) * hour) / 4;
    const start = state === '1' ? begun : today - (later + 1) * day + 8 * hour + n * minute;
    carryOut(store, task, state === '2' ? 1 : 0.5, start);
    if (state === '1') return task;
    task.written.protectEndTime = toMinute(start + 90 * minute);
    task.isApproved = later % 3 === 2;
    task.isVoid = later === 1;
    if (later === 0) task.items[0]!.conclusion = '2';
    return task;
  });
}

/** As they were when the plant was opened, whenever somebody looks at them first. */
const records = kept((store) =>
  store.clock.during(store.openedAt, () => [
    ...plantTypes.flatMap((type) => makeTasks(store, type, 'device')),
    ...makeTasks(store, 'IMM', 'mold'),
  ]),
);

/** In a factory that runs, people do by the evening what is due, and end what they have begun; the user does what he has in hand. */
function goOn(store: Store, all: Maintenance[]) {
  const { clock, openedAt } = store;
  const staff = [...store.staff('machines'), ...store.staff('moulds')];
  for (const task of all) {
    const { id, state, due, written, people } = task;
    if (state === '2' || !people.every((one) => staff.includes(one))) continue;
    const end = Math.max(state === '0' ? due + 14 * hour : 0, openedAt + 4 * hour) + (Number(id) % 9) * 20 * minute;
    if (end > clock.now()) continue;
    carryOut(store, task, 1, state === '0' ? end - 90 * minute : Date.parse(written.protectStartTime));
    written.protectEndTime = toMinute(end);
    task.state = '2';
  }
}

export function maintenances(store: Store) {
  const all = records(store);
  if (store.clock.runs) goOn(store, all);
  return all;
}

/** Somebody has found something: the maintenance has begun. */
export function hasBegun(task: Maintenance, by: Person, at: number) {
  if (!task.people.includes(by)) task.people.push(by);
  task.written.protectStartTime ||= toMinute(at);
  if (task.state === '0' && doneOf(task.items).length) task.state = '1';
}
