import type { Names } from '../names/Names';
import { second } from './Clock';
import type { Ledger, Report, Stop } from './Ledger';
import { type Machine, State } from './Machine';
import type { Group, Mould, Plan, Plant, PlantType, Procedure, Product } from './Plant';

// What stands in the plant's lists beside its machines and people: derived from the records, so that all pages say the same.

const groupIdAt = (type: PlantType, n: number) => `${type[0]}PG${n + 1}`;
/** Where a new plant puts a product. */
export const firstGroupOf = (type: PlantType, place: number, names: Names) =>
  groupIdAt(type, place % names.productGroups[type].length);
/** Products come in groups, and their moulds with them. */
export const productGroups = (type: PlantType, { products, names }: Plant) =>
  names.productGroups[type].map((name, n) => {
    const id = groupIdAt(type, n);
    return { id, name, products: products.filter(({ groupId }) => groupId === id) };
  });

export const mouldName = ({ product, copy, written }: Mould) => written.moldName ?? product.names.mould(product.name, copy);
/** The first one stands for the mould. */
export const mouldPictures = ({ picture, product, written }: Mould) =>
  written.images === undefined ? [picture, ...product.pictures] : written.images.split(',').filter(Boolean);
/** Every other mould has two, and can make another product with the second. */
export const coresOf = ({ no, written }: Mould) => written.mouren ?? (no.endsWith('A') ? 'A' : 'A,B');
export const mouldGroup = (plant: Plant, { product, written }: Mould) =>
  productGroups('IMM', plant).find(({ id, products }) =>
    written.groupId === undefined ? products.includes(product) : id === written.groupId,
  );
/** How often a mould has closed, up to a time. */
export const shotsOf = ({ ledger }: { ledger: Ledger }, mould: Mould, to?: number) => mould.shotsBefore + ledger.shots(mould, to);
/** What comes out of a mould beside its product: the last copies also make others of the same material and colour, in the same cycle. */
export const madeWith = ({ products }: Plant, { product, copy }: Mould) =>
  products
    .filter((one) => one !== product && one.material === product.material && one.cycle === product.cycle)
    .slice(0, Math.max(0, copy - 3));
/** From now on, it has closed so many times. */
export const writeShots = (plant: { ledger: Ledger }, mould: Mould, shots: number) => {
  mould.shotsBefore += shots - shotsOf(plant, mould);
};
/** The machine that a mould is on. */
export const machineWith = ({ ledger }: { ledger: Ledger }, mould: Mould) =>
  ledger.runs({ mould }).find(({ to }) => !to)?.machine;
/** One of each product, then the next copies: so a list that begins with them shows several products. */
export const mixedMoulds = ({ moulds }: Plant) => moulds.toSorted((a, b) => a.copy - b.copy);
/** A press closes with enough tons for what a mould makes at once, and not with many more. */
export function canHold({ type, model }: Machine, { weight, pieces }: Product) {
  const [tons, shot] = [parseInt(model, 10), weight * pieces];
  return type !== 'IMM' || (tons >= shot && tons <= Math.max(120, shot * 3));
}
/** Some moulds that are on no machine, others for each kind of work. */
export const freeFor = (work: 'repair' | 'maintenance' | 'trial', plant: Plant) =>
  mixedMoulds(plant).filter(
    (mould, n) => n % 3 === ['repair', 'maintenance', 'trial'].indexOf(work) && !machineWith(plant, mould),
  );
/** The machines that have worked with a mould, or are going to. */
export const machinesFor = ({ tasks }: Plant, mouldId: string) =>
  new Set<Machine>(tasks.filter(({ mould }) => mould?.id === mouldId).map(({ machine }) => machine));

/** What the planner has added: moulding plants have a field of their own for it. */
export const planNoteOf = ({ written }: Plan) => written.remarks ?? written.comments ?? '';

/** How long it takes to make so many pieces by the standard cycle. */
export const workFor = ({ cycle, pieces }: Product, quantity: number) => (quantity / pieces) * cycle * second;

/** What whoever made a good piece gets for it: more where a cycle gives few, until the product's form says otherwise. */
export const pieceRateOf = ({ cycle, pieces, written }: Product) =>
  Number(written?.pieceRate ?? ((cycle / pieces) * 0.004).toFixed(4));

/** The same for what was made by a report, which can give another price. */
export const pieceWageOf = ({ task, written }: Report) => Number(written.pieceWage || pieceRateOf(task.product));

const listed = (letters: string, names: string[]) => names.map((name, n): Group => ({ id: `${letters}${n + 1}`, name }));
/** What can be wrong with a product. */
export const defectReasons = (names: Names, type: PlantType) => listed('DR', names.defectReasons[type]);
/** Why machines stand still. */
export const stopReasons = (names: Names, type: PlantType) => listed('R', names.stopReasons(...names.tools[type]));
const stopStates: Partial<Record<State, Group>> = {
  [State.idle]: { id: '0', name: '空闲' },
  [State.offline]: { id: '1', name: '未连接' },
  [State.fault]: { id: '3', name: '故障' },
};
/** What a machine was while it stood still, or that somebody has said so. */
export const stopStateOf = ({ by, state }: Stop) => (by ? { id: '2', name: '手动' } : stopStates[state]!);

export const colorsOf = ({ color, names }: Product) =>
  color
    .split(',')
    .filter(Boolean)
    .map((name) => listed('C', names.colors).find((one) => one.name === name) ?? { id: name, name });
/** All colours that the plant knows: its products can bring new ones. */
export const colorEntries = ({ products, names }: Plant) => {
  const all = [...listed('C', names.colors), ...products.flatMap(colorsOf)];
  return all.filter(({ id }, n) => all.findIndex((other) => other.id === id) === n);
};
export const colorIdOf = (product: Product) => colorsOf(product)[0]?.id;

/** Every step that some route has, once. */
export const proceduresOf = ({ routes }: Plant): Procedure[] => [
  ...new Map(
    routes.flatMap(({ workCentres }) => workCentres.flatMap((one) => one.procedures)).map((one) => [one.id, one]),
  ).values(),
];
