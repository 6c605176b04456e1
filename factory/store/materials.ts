import type { Plant, Product } from './Plant';
import { kept, type Store } from './Store';
import type { Task } from './Task';

export interface Material {
  id: string;
  name: string;
  no: string;
  spec: string;
}

/** What a product is made of: its material, and what colours it; or the parts that an assembly line buys. */
export function materialsOf({ id, material, no, color, names }: Product): Material[] {
  if (!material) return [];
  const { assembled, board, housing, pigment, packages } = names;
  const isAssembled = material === assembled;
  return [
    { id: `M${id}`, name: isAssembled ? board : material, no: `CL-${no}`, spec: isAssembled ? packages.box : packages.bag },
    { id: `S${id}`, name: isAssembled ? housing(color) : pigment(color), no: `SF-${no}`, spec: packages.pack },
  ];
}

/** The kilograms of each that a task needs. */
export function needsOf({ product, quantity }: Task) {
  const kilograms = Math.ceil((quantity * 12.5) / 1000);
  return materialsOf(product).map((material, n) => ({ ...material, needed: n ? kilograms / 50 : kilograms }));
}
export const rounded = (kilograms: number) => String(Number(kilograms.toFixed(2)));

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
  /** The plan that it is bound to. */
  planNo?: string;
}

const printed = (plant: Plant): Label[] =>
  plant.products.flatMap(materialsOf).flatMap((material) =>
    Array.from({ length: 6 }, (_, n) => ({
      id: `L${material.id}`,
      page: n + 1,
      pages: 6,
      code: `${material.no}-0${n + 1}`,
      material,
      spec: material.spec,
      unit: 'kg',
      batch: '20240301',
      supplier: plant.names.suppliers[0],
      amount: material.id.startsWith('M') ? '25' : '0.5',
      remark: '',
      planNo: n === 5 ? plant.plans[0]!.no : undefined,
    })),
  );

/** All labels that the plants know. */
export const labels = kept(({ plants }: Store) => Object.values(plants).flatMap(printed));

/** What a printed label says to a scanner. */
export const codeOf = ({ id, page }: Label, type = 'IMM') => `type=materialInfo&id=${id}&systemType=${type}&page=${page}`;
