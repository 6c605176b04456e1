import type { Target } from '../../src/entity/Target';
import type { Names } from '../names/Names';
import { machineWith, mixedMoulds, mouldName, mouldPictures } from './catalogue';
import { type CheckItem, doneOf, type Draft as ItemDraft, findFine, makeItems } from './checkItems';
import { day, hour, minute } from './Clock';
import { dice } from './dice';
import type { Machine } from './Machine';
import { type Mould, type OtherMachine, type Person, type Plant, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';

export interface CheckTemplate {
  id: string;
  /** Whose machines or moulds it is for. */
  type: PlantType;
  target: Target;
  name: string;
  /** When it is done. */
  shift: string;
  items?: ItemDraft[];
}
export const checkTemplates = kept(({ names }): CheckTemplate[] => {
  const { checks, spotChecks, machineKinds, shifts, always } = names;
  const ofMachines = plantTypes.flatMap((type, place) => {
    const [daily, handover, yearly, energy] = spotChecks.machine(machineKinds[type]);
    const common = { type, target: 'device' } as const;
    return [
      { ...common, id: `5${place}1`, name: daily, shift: shifts[0], items: checks.machine[type] },
      { ...common, id: `5${place}2`, name: handover, shift: shifts[1], items: checks.machine[type] },
      { ...common, id: `5${place}3`, name: yearly, shift: always, items: checks.whole },
      { ...common, id: `5${place}4`, name: energy, shift: always },
    ];
  });
  const [before, monthly] = spotChecks.mould;
  return [
    ...ofMachines,
    { id: '531', type: 'IMM', target: 'mold', name: before, shift: shifts[0], items: checks.mould },
    { id: '532', type: 'IMM', target: 'mold', name: monthly, shift: always, items: checks.mould },
  ];
});

/** A machine or a mould, as checks name it. */
export interface Checked {
  id: string;
  name: string;
  number: string;
  picture: string;
  pictures: string;
  /** The machine that the mould is on. */
  machineName: string;
}
export interface SpotCheck {
  id: string;
  type: PlantType;
  target: Target;
  template: CheckTemplate;
  objects: Checked[];
  /** Midnight of the day that it belongs to. */
  date: number;
  items: CheckItem[];
  /** "0" waits, "1" has begun, "2" has ended. */
  state: '0' | '1' | '2';
  by?: Person;
  at: number;
  isManual: boolean;
  needsScan: boolean;
  /** "1" approved, "2" waits for that. */
  review: '' | '1' | '2';
  isVoid: boolean;
  /** What it was merged from: these do not show by themselves. */
  parts: SpotCheck[];
}

export const machineChecked = ({ id, no, name, picture = '' }: Machine | OtherMachine): Checked => ({
  id,
  name,
  number: no,
  picture,
  pictures: picture,
  machineName: '',
});
export function mouldChecked(plant: Plant, mould: Mould): Checked {
  const pictures = mouldPictures(mould).join();
  return {
    id: mould.id,
    name: mouldName(mould),
    number: mould.no,
    picture: mould.picture,
    pictures,
    get machineName() {
      return machineWith(plant, mould)?.name ?? '';
    },
  };
}

let lastId = 0;
type Draft = Pick<SpotCheck, 'type' | 'target' | 'template' | 'objects' | 'date'> & Partial<SpotCheck>;
export function newSpotCheck(names: Names, draft: Draft): SpotCheck {
  const id = draft.id ?? String(730_000 + ++lastId);
  return {
    id,
    items: makeItems(names, draft.template.items ?? [], id),
    state: '0',
    at: draft.date + 8 * hour,
    isManual: false,
    needsScan: false,
    review: '',
    isVoid: false,
    parts: [],
    ...draft,
  };
}

/** When the shift begins that it is for. */
const beginOf = ({ date, template }: SpotCheck, { shifts }: Names) => date + (template.shift === shifts[1] ? 20 : 8) * hour;

/** Fills in what a check of yesterday, or of an hour ago, has found. */
function conclude(check: SpotCheck, share: number, by: Person, names: Names) {
  const { whole } = dice(check.id, 'found');
  findFine(check.items.slice(0, Math.ceil(check.items.length * share)), check.type, names);
  Object.assign(check, { by, at: beginOf(check, names) + whole(5, 110) * minute });
}

/** All that somebody can choose to check or to maintain. */
export const checkables = (plant: Plant, target: Target) =>
  target === 'device'
    ? [...plant.machines, ...plant.otherMachines].map(machineChecked)
    : plant.moulds.map((mould) => mouldChecked(plant, mould));

/** The checks of one plant and one kind: those of today in all states, and what was done on the days before. */
function makeChecks(store: Store, type: PlantType, target: Target) {
  const { plants, clock, names } = store;
  const plant = plants[type];
  const objects =
    target === 'device' ? plant.machines.map(machineChecked) : mixedMoulds(plant).map((mould) => mouldChecked(plant, mould));
  const [daily, shift, whole] = checkTemplates(store).filter((one) => one.target === target && one.type === type);
  const { today } = clock;
  const now = clock.now();
  const staff = store.staff(target === 'device' ? 'machines' : 'moulds');
  // A plant with few lines has some in each state, too.
  const firstBegun = Math.min(8, objects.length / 2);
  const firstEnded = Math.min(12, objects.length * 0.75);
  return objects.slice(0, 40).map((object, n) => {
    const ago = n < 20 ? 0 : Math.ceil((n - 19) / 5);
    // Those of today's night shift are still to come.
    const template = n === 6 && whole ? whole : n % 5 === 4 && (ago || n < firstBegun) ? shift! : daily!;
    const id = `${target === 'device' ? 71 : 72}${plantTypes.indexOf(type)}${String(n + 1).padStart(3, '0')}`;
    const check = newSpotCheck(names, {
      id,
      type,
      target,
      template,
      objects: [object],
      date: today - ago * day,
      needsScan: n === 1,
    });
    if (n < firstBegun || (!ago && now < today + 10 * hour)) return check; // those of the morning are done by ten
    const hasEnded = n >= firstEnded;
    conclude(check, hasEnded ? 1 : 0.5, staff[n % staff.length]!, names);
    if (n === 13) check.items[0]!.conclusion = '2';
    check.isVoid = n === 15;
    check.state = hasEnded ? '2' : '1';
    if (hasEnded) check.review = n % 3 ? '1' : '2';
    return check;
  });
}

const records = kept((store) => ({
  all: [...plantTypes.flatMap((type) => makeChecks(store, type, 'device')), ...makeChecks(store, 'IMM', 'mold')],
  lastDay: store.clock.today,
}));

/** In a factory that runs, each day brings its checks, and in its course people do what the user has not begun. */
function goOn(store: Store) {
  const record = records(store);
  const { all } = record;
  const { clock, openedAt, names } = store;
  while (record.lastDay < clock.today) {
    const before = all.filter(({ date, isManual, parts }) => date === record.lastDay && !isManual && !parts.length);
    record.lastDay += day;
    const date = record.lastDay;
    const daily = before.filter(({ template }) => template.shift !== names.always);
    all.unshift(
      ...daily.map(({ type, target, template, objects }) => newSpotCheck(names, { type, target, template, objects, date })),
    );
  }
  const staffs = { device: store.staff('machines'), mold: store.staff('moulds') };
  for (const check of all) {
    if (check.state === '2') continue;
    const staff = staffs[check.target];
    const { whole, pick } = dice(check.id, 'done');
    const at = Math.max(beginOf(check, names), openedAt + 2 * hour) + whole(10, 480) * minute;
    const by = check.by ?? pick(staff);
    if (at > clock.now() || !staff.includes(by)) continue;
    findFine(check.items, check.type, names);
    Object.assign(check, { by, at, state: '2', review: '2' });
  }
}

export function spotChecks(store: Store) {
  if (store.clock.runs) goOn(store);
  return records(store).all;
}

/** Somebody has found something: the check has begun. */
export function hasFound(check: SpotCheck, by: Person, at: number) {
  Object.assign(check, { by, at });
  if (check.state === '0' && doneOf(check.items).length) check.state = '1';
}
