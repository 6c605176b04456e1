import type { Machine } from './Machine';
import { colors } from './names';
import type { Mould, Plant, PlantType, Procedure, Product } from './Plant';

// What stands in the plant's lists beside its machines and people: derived from the records, so that all pages say the same.

const groupNames: Record<PlantType, string[]> = {
  IMM: ['外壳件', '结构件', '日用品'],
  CNC: ['轴盘类', '箱体类'],
  ASSEMBLY: ['小家电', '数码产品'],
};

const groupIdAt = (type: PlantType, n: number) => `${type[0]}PG${n + 1}`;
/** Where a new plant puts a product. */
export const firstGroupOf = (type: PlantType, place: number) => groupIdAt(type, place % groupNames[type].length);
/** Products come in groups, and their moulds with them. */
export const productGroups = (type: PlantType, { products }: Plant) =>
  groupNames[type].map((name, n) => {
    const id = groupIdAt(type, n);
    return { id, name, products: products.filter(({ groupId }) => groupId === id) };
  });

export const mouldName = ({ product, written }: Mould) => written.moldName ?? `${product.name}模具`;
/** The first one stands for the mould. */
export const mouldPictures = ({ picture, product, written }: Mould) =>
  written.images === undefined ? [picture, ...product.pictures] : written.images.split(',').filter(Boolean);
/** Every other mould has two, and can make another product with the second. */
export const coresOf = ({ no, written }: Mould) => written.mouren ?? (no.endsWith('A') ? 'A' : 'A,B');
export const mouldGroup = (plant: Plant, { product, written }: Mould) =>
  productGroups('IMM', plant).find(({ id, products }) =>
    written.groupId === undefined ? products.includes(product) : id === written.groupId,
  );
/** The machines that have worked with a mould, or are going to. */
export const machinesFor = ({ tasks }: Plant, mouldId: string) =>
  new Set<Machine>(tasks.filter(({ mould }) => mould?.id === mouldId).map(({ machine }) => machine));

const usualColors = colors.map((name, n) => ({ id: `C${n + 1}`, name }));
export const colorsOf = ({ color }: Product) =>
  color
    .split(',')
    .filter(Boolean)
    .map((name) => usualColors.find((one) => one.name === name) ?? { id: name, name });
/** All colours that the plant knows: its products can bring new ones. */
export const colorEntries = ({ products }: Plant) => {
  const all = [...usualColors, ...products.flatMap(colorsOf)];
  return all.filter(({ id }, n) => all.findIndex((other) => other.id === id) === n);
};
export const colorIdOf = (product: Product) => colorsOf(product)[0]?.id;

/** Every step that some route has, once. */
export const proceduresOf = ({ routes }: Plant): Procedure[] => [
  ...new Map(
    routes.flatMap(({ workCentres }) => workCentres.flatMap((one) => one.procedures)).map((one) => [one.id, one]),
  ).values(),
];

export interface SparePart {
  id: string;
  no: string;
  name: string;
  spec: string;
  unit: string;
  /** In the store, and how many there should at least be. */
  quantity: number;
  safe: number;
}
type Line = [name: string, spec: string, unit: string, quantity: number];
const partLines: Record<'machine' | 'mould', [category: string, parts: Line[]][]> = {
  machine: [
    [
      '液压件',
      [
        ['高压油管', 'DN16×1200', '根', 24],
        ['液压油滤芯', 'HX-250×10', '个', 12],
        ['比例换向阀', '4WRA10', '个', 3],
      ],
    ],
    [
      '电气件',
      [
        ['加热圈', 'φ120×60 220V', '个', 40],
        ['K 型热电偶', 'M8×1.5', '支', 56],
        ['接近开关', 'NPN M12', '个', 18],
      ],
    ],
    [
      '机械件',
      [
        ['射嘴', 'SR10 φ3', '个', 9],
        ['止逆环', 'φ45', '个', 6],
      ],
    ],
  ],
  mould: [
    [
      '顶出件',
      [
        ['顶针', 'φ6×200', '支', 120],
        ['司筒', 'φ8×φ4×150', '支', 36],
      ],
    ],
    [
      '导向件',
      [
        ['导柱', 'φ30×160', '支', 16],
        ['导套', 'φ30×60', '个', 16],
      ],
    ],
    [
      '冷却件',
      [
        ['快插接头', 'G1/4', '个', 80],
        ['O 形密封圈', 'φ16×2.4', '个', 300],
      ],
    ],
  ],
};
const code = (...places: number[]) => places.map((place) => place + 1).join('');

/** The spare parts of all machines or of all moulds, by category. */
export const spareParts = (target: keyof typeof partLines) =>
  partLines[target].map(([name, parts], c) => ({
    id: `${target}${code(c)}`,
    name,
    parts: parts.map(([part, spec, unit, quantity], p): SparePart => ({
      id: `${target}${code(c, p)}`,
      no: `${target === 'mould' ? 'MB' : 'SB'}-${code(c, p).padStart(4, '0')}`,
      name: part,
      spec,
      unit,
      quantity,
      safe: Math.ceil(quantity / 4),
    })),
  }));
