import { factories } from '../accounts';
import { en } from '../names/en';
import type { Department, Names } from '../names/Names';
import { zh } from '../names/zh';
import { type Clock, minute } from './Clock';
import { Crew } from './Crew';
import type { Person, Plant, PlantType } from './Plant';
import { repairing } from './reworks';
import { makePeople, makePlant } from './seed';
import { supply } from './seedMaterial';

/** An object whose properties are made when they are first read. */
function madeWhenAsked<T extends object>(makers: { [K in keyof T]: () => T[K] }) {
  const all = {} as T;
  for (const key of Object.keys(makers) as (keyof T)[]) {
    const get = () => {
      const value = makers[key]();
      Object.defineProperty(all, key, { value, enumerable: true });
      return value;
    };
    Object.defineProperty(all, key, { get, enumerable: true, configurable: true });
  }
  return all;
}

/** The records of one factory, made from its id: the same on every machine. */
export class Store {
  readonly names: Names;
  announcement: string;
  /** When the service term ends: "0" not soon, "1" in so many days, "2" so many days ago. */
  reminder = { type: '0', data: { macNum: '3', days: '7' } };
  readonly people: Person[];
  readonly plants: Record<PlantType, Plant>;
  /** What is older was made up; since then, nothing happens that nobody does. */
  readonly openedAt: number;
  readonly #crews: Crew[] = [];
  #seen = 0;

  constructor(
    factoryId: string,
    readonly clock: Clock,
  ) {
    this.openedAt = clock.now();
    this.names = factories.find(({ id }) => id === factoryId)?.isAbroad ? en : zh;
    this.announcement = this.names.announcement;
    this.people = makePeople(factoryId, this.names);
    const plant = (type: PlantType, department: Department) => {
      const crew = clock.during(this.openedAt, () => {
        const made = makePlant(factoryId, type, clock, this.names);
        const crew = new Crew(made, this.staff(department), this.people[0]!);
        crew.supplier = supply(this, type, made);
        if (type === 'ASSEMBLY') crew.repairers = repairing(this, made);
        return crew;
      });
      this.#crews.push(crew);
      if (clock.runs) crew.goOn(); // the factory may have been opened days ago
      return crew.plant;
    };
    // Most tests look at one of them.
    this.plants = madeWhenAsked({
      IMM: () => plant('IMM', 'moulding'),
      CNC: () => plant('CNC', 'machining'),
      ASSEMBLY: () => plant('ASSEMBLY', 'assembly'),
    });
  }

  /** Lets the people of the plants do what they have had to do since the last time. Without that, only the user does anything. */
  goOn() {
    if (this.clock.now() < this.#seen + minute) return;
    this.#seen = this.clock.now();
    for (const crew of this.#crews) crew.goOn();
  }

  staff(department: Department) {
    return this.people.filter((person) => person.department === this.names.departments[department].name);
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
