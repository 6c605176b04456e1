import { refuse } from '../area';
import { kept, type Store } from './Store';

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
/** What a repair or a maintenance has taken from the store. */
export interface UsedPart {
  spareId: string;
  spareName: string;
  useQuantity: number;
  unit: string;
  objectState: string;
}
const code = (...places: number[]) => places.map((place) => place + 1).join('');

const makeParts = ({ names }: Store, target: 'machine' | 'mould') =>
  names.spareParts[target].map(([name, parts], c) => ({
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
/** The spare parts of all machines and of all moulds, by category. */
export const spareParts = kept((store) => ({ device: makeParts(store, 'machine'), mold: makeParts(store, 'mould') }));

const allParts = (store: Store) =>
  Object.values(spareParts(store))
    .flat()
    .flatMap(({ parts }) => parts);
const partOf = (store: Store, id: string) => allParts(store).find((part) => part.id === id) ?? refuse('备件不存在');
export const partNamed = (store: Store, name: string) => allParts(store).find((part) => part.name === name)!;

export function usedPart(store: Store, spareId: string, useQuantity: number, objectState: string): UsedPart {
  const { name: spareName, unit } = partOf(store, spareId);
  return { spareId, spareName, useQuantity, unit, objectState };
}

/** Takes parts from the store in place of those that were taken before. */
export function exchange(store: Store, before: UsedPart[], after: UsedPart[]) {
  const changes = new Map<SparePart, number>();
  const add = ({ spareId }: UsedPart, quantity: number) => {
    const part = partOf(store, spareId);
    changes.set(part, (changes.get(part) ?? 0) + quantity);
  };
  for (const used of before) add(used, used.useQuantity);
  for (const used of after) add(used, -used.useQuantity);
  for (const [part, change] of changes) if (part.quantity + change < 0) refuse(`${part.name}库存不足`);
  for (const [part, change] of changes) part.quantity += change;
}
