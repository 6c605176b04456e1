import { hour, minute } from './Clock';
import { dice } from './dice';
import { type Material, needsOf, rounded } from './materials';
import { type Person, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';
import type { Deed, Task } from './Task';

/** What a task gives back of one material. */
export interface Returned {
  task: Task;
  material: Material;
  /** Kilograms that it has left, and those that it returns. */
  left: string;
  quantity: string;
  batch: string;
}

interface Step {
  by: Person;
  at: number;
}

/** An order to bring material back to the store. */
export interface MaterialReturn {
  id: string;
  no: string;
  type: PlantType;
  /** "0" to submit, "1" to review, "2" to inspect, "3" to put into the store, "4" ended */
  state: string;
  isBack: boolean;
  isRevoked: boolean;
  /** "0" the plan has changed, "1" it was left, "2" it is no good */
  reason: string;
  remark: string;
  applied: Step;
  /** "0" qualified, "1" not, "2" accepted by concession */
  inspected?: Step & { result: string; remark: string; pictures: string };
  stored?: Step;
  parts: Returned[];
  /** What the store has taken in of each material, by its id. */
  places: Record<string, { quantity: string; seat: string; remark: string }>;
  /** The latest first. */
  deeds: Deed[];
}

export const leftOf = (tasks: Task[]): Returned[] =>
  tasks.flatMap((task) =>
    needsOf(task).map(({ needed, ...material }) => {
      const left = rounded(needed / 8);
      return { task, material, left, quantity: left, batch: '20240301' };
    }),
  );

function makeReturns(store: Store): MaterialReturn[] {
  const { plants, people, clock, names } = store;
  const [keepers, inspectors] = [store.staff('store'), store.staff('quality')];
  return plantTypes.flatMap((type) => {
    const tasks = plants[type].tasks.filter(({ state }) => state > '1');
    return Array.from({ length: 40 }, (_, n): MaterialReturn => {
      const { pick, whole } = dice(type, 'return', n);
      const state = String((n + 1) % 5);
      const isRevoked = state === '4' && n % 10 === 3;
      const applied = { by: n % 2 ? pick(people) : people[0]!, at: clock.now() - n * 5 * hour - whole(5, 50) * minute };
      const first = (n * 7) % Math.max(1, tasks.length - 3);
      const parts = leftOf(tasks.slice(first, first + whole(1, 2)));
      const order: MaterialReturn = {
        id: `${type[0]}R${n + 1}`,
        no: `TL${type[0]}${1001 + n}`,
        type,
        state,
        isBack: state === '0',
        isRevoked,
        reason: String(n % 3),
        remark: n % 4 ? '' : names.returnNotes.sealed,
        applied,
        parts,
        places: {},
        deeds: [{ time: applied.at, what: '提交退料单', by: applied.by.name }],
      };
      if (isRevoked || state < '3') return order;
      order.inspected = {
        by: pick(inspectors),
        at: applied.at + hour,
        result: String(n % 3),
        remark: names.returnNotes.fine,
        pictures: '',
      };
      if (state < '4') return order;
      order.stored = { by: pick(keepers), at: applied.at + 2 * hour };
      order.places = Object.fromEntries(
        parts.map(({ material, quantity }) => [material.id, { quantity, seat: `B-${whole(10, 40)}`, remark: '' }]),
      );
      return order;
    });
  });
}

/** The latest first. */
export const materialReturns = kept(makeReturns);
