import type { Clock } from './Clock';
import type { Person, Plant, PlantType } from './Plant';
import { makePeople, makePlant } from './seed';

/** The records of one factory, made from its id: the same on every machine. */
export class Store {
  announcement = '本周六 08:00–12:00 一车间停电检修，请各班组提前安排生产。';
  /** When the service term ends: "0" not soon, "1" in so many days, "2" so many days ago. */
  reminder = { type: '0', data: { macNum: '3', days: '7' } };
  readonly people: Person[];
  readonly plants: Record<PlantType, Plant>;

  constructor(
    factoryId: string,
    readonly clock: Clock,
  ) {
    this.people = makePeople(factoryId);
    const plant = (type: PlantType, department: string) =>
      makePlant(
        factoryId,
        type,
        clock,
        this.people.filter((person) => person.department === department),
      );
    this.plants = { IMM: plant('IMM', '生产一部'), CNC: plant('CNC', '生产二部'), ASSEMBLY: plant('ASSEMBLY', '装配车间') };
  }
}

/**
 * What one area keeps beside the shared records, its own tables included: made when first asked for, and gone with the store.
 *
 *     const calls = kept((store) => [{ id: '1', machine: store.plants.IMM.machines[0]! }]);
 *     get('v2/GET/getCalls', ({ store }) => calls(store));
 */
export function kept<T>(make: (store: Store) => T) {
  const all = new WeakMap<Store, T>();
  return (store: Store) => {
    if (!all.has(store)) all.set(store, make(store));
    return all.get(store)!;
  };
}
