import { hour } from './Clock';
import type { Movement } from './Ledger';
import { type PlantType, plantTypes, type Product } from './Plant';
import type { Store } from './Store';
import { sum } from './sum';
import type { Task } from './Task';

export type MaterialKind = 'resin' | 'pigment' | 'metal' | 'part';
export interface Material {
  kind: MaterialKind;
  id: string;
  name: string;
  no: string;
  spec: string;
  unit: string;
  /** How much of it is needed for one unit of the first material. */
  share: number;
}

/** What a product is made of: plastic, and a little that colours it; a metal; or the parts that an assembly line buys. */
export function materialsOf({ id, type, material, no, color, bought, names }: Product): Material[] {
  const { pigment, packages, castings, pieceUnit } = names;
  const main = { id: `M${id}`, no: `CL-${no}`, share: 1 };
  if (type === 'ASSEMBLY') {
    const part = { kind: 'part', spec: packages.box, unit: pieceUnit } as const;
    return bought.map(([name, share], n) => ({
      ...part,
      ...(n ? { id: `S${n}${id}`, no: `${main.no}-${n + 1}` } : main),
      name,
      share,
    }));
  }
  if (!material) return [];
  if (type === 'CNC') {
    const spec = castings.materials.includes(material) ? castings.spec : packages.bar;
    return [{ ...main, kind: 'metal', name: material, spec, unit: 'kg' }];
  }
  return [
    { ...main, kind: 'resin', name: material, spec: packages.bag, unit: 'kg' },
    { kind: 'pigment', id: `S${id}`, no: `SF-${no}`, name: pigment(color), spec: packages.pack, unit: 'kg', share: 1 / 50 },
  ];
}

/** What colours it; nothing outside moulding plants. */
export const pigmentOf = (product: Product) => materialsOf(product).find(({ kind }) => kind === 'pigment');

/** The forms of products that are cut have kilograms, all others grams. */
export const formUnits = { IMM: 1, CNC: 1000, ASSEMBLY: 1 };
/** Grams of a piece, and of its share of the sprue, as the product's form has them. */
export const weightsOf = ({ type, weight, written }: Product) => ({
  piece: written?.weight === undefined ? weight : Number(written.weight) * formUnits[type],
  sprue: Number(written?.headWeight ?? (weight / 5).toFixed(2)),
});
/** How much of the first material so many pieces take: parts, or kilograms with what is cut off. */
export function materialFor(product: Product, quantity: number) {
  const { piece, sprue } = weightsOf(product);
  return product.type === 'ASSEMBLY' ? quantity : (quantity * (piece + sprue)) / 1000;
}
/** How much of that is gone: sprues are ground, and used again, but nobody wants chips back. */
const usedUpBy = (product: Product, quantity: number) =>
  product.type === 'IMM' ? (quantity * weightsOf(product).piece) / 1000 : materialFor(product, quantity);
/** How much of each material a task needs, as its form has it or else for its quantity. */
export function needsOf({ product, quantity, written }: Task) {
  const whole = Number(written.taskSingleAccessVolume) || materialFor(product, quantity);
  return materialsOf(product).map((material) => ({ material, share: material.share, needed: whole * material.share }));
}

export const rounded = (amount: number) => String(Number(amount.toFixed(2)));

/** A label on some material: printed by the system, several at a time, or brought by a supplier. */
export interface Label {
  /** Of all that were printed together. */
  id?: string;
  page?: number;
  pages?: number;
  /** Of a supplier's label, all that a scan gives. */
  code: string;
  material: Pick<Material, 'id' | 'name' | 'no'>;
  spec: string;
  unit: string;
  batch: string;
  supplier: string;
  amount: string;
  remark: string;
  /** Somebody has seen that what was fetched for a task has come. */
  isVerified?: boolean;
}

/** All labels that the plants know: scanners can't tell whose they see. */
export const labels = ({ plants }: Store) => plantTypes.flatMap((type) => plants[type].ledger.labels);

/** What a printed label says to a scanner. */
export const codeOf = ({ id, page }: Label, type = 'IMM') => `type=materialInfo&id=${id}&systemType=${type}&page=${page}`;

/** One material of a task: how much it needs, and what has become of that. */
export interface Supply {
  material: Material;
  needed: number;
  /** From the store, and from other tasks. */
  received: number;
  /** To other tasks, and back to the store. */
  transferred: number;
  returned: number;
  /** What has come to stay, … */
  prepared: number;
  /** … and what has still to be fetched. */
  missing: number;
  /** Neither used up nor anywhere else. */
  left: number;
}

/** The materials of a task, those included that others have left to it. */
export function suppliesOf(task: Task): Supply[] {
  const movements = task.machine.ledger.movements.filter((one) => one.task === task);
  const needs = needsOf(task);
  const others = movements.filter(({ material }) => needs.every((one) => one.material.id !== material.id));
  for (const [, material] of new Map(others.map(({ material }) => [material.id, material]))) {
    needs.push({ material, share: 0, needed: 0 });
  }
  const used = usedUpBy(task.product, task.finished);
  return needs.map(({ material, share, needed }) => {
    const moved = movements.filter((one) => one.material.id === material.id);
    const total = (some: Movement[]) => Math.abs(sum(some.map(({ quantity }) => quantity)));
    const received = total(moved.filter(({ quantity }) => quantity > 0));
    const transferred = total(moved.filter(({ how, quantity }) => how === 'transferred' && quantity < 0));
    const returned = total(moved.filter(({ how }) => how === 'returned'));
    const prepared = received - transferred;
    const missing = Number(rounded(Math.max(0, needed - prepared)));
    const left = Math.max(0, prepared - returned - used * share);
    return { material, needed, received, transferred, returned, prepared, missing, left };
  });
}

/** How far the material of a task has been fetched. */
export function readinessOf(task: Task): 'none' | 'some' | 'all' {
  const supplies = suppliesOf(task);
  if (supplies.every(({ missing }) => !missing)) return 'all';
  return supplies.some(({ received }) => received) ? 'some' : 'none';
}

/** Suppliers bring a plant's materials by turns, the nth one so many times seven hours before the factory was opened. */
export function arrivalOf({ names, openedAt }: Pick<Store, 'names' | 'openedAt'>, { kind }: Material, n: number) {
  const at = openedAt - n * 7 * hour;
  const date = new Date(at);
  const batch = [date.getFullYear() % 100, date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0'));
  const suppliers = names.suppliers[kind];
  return { at, batch: `P${batch.join('')}`, supplier: suppliers[(n >> 1) % suppliers.length]! }; // resins and pigments come by turns
}

/** What people call the nth order of its kind. */
export const orderNumber = (letters: string, type: PlantType, n: number) => `${letters}${type[0]}${String(n).padStart(5, '0')}`;
