import type { Ledger } from './Ledger';
import { type Material, rounded, suppliesOf } from './materials';
import type { Person } from './Plant';
import { sum } from './sum';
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

type NewReturn = Pick<MaterialReturn, 'id' | 'applied'> & Partial<MaterialReturn>;
export const newReturn = (draft: NewReturn): MaterialReturn => ({
  no: '',
  state: '1',
  isBack: false,
  isRevoked: false,
  reason: '',
  remark: '',
  parts: [],
  places: {},
  deeds: [{ time: draft.applied.at, what: '提交退料单', by: draft.applied.by.name }],
  ...draft,
});

/** What tasks can give back: all that has not become a product, and is not in another order on its way to the store. */
export const leftOf = (tasks: Task[], order?: MaterialReturn): Returned[] =>
  tasks.flatMap((task) => {
    const { movements, returns } = task.machine.ledger;
    const others = returns.filter((one) => one !== order && one.state !== '4').flatMap(({ parts }) => parts);
    return suppliesOf(task).map(({ material, left }) => {
      const isSame = (one: Pick<Returned, 'task' | 'material'>) => one.task === task && one.material.id === material.id;
      const free = rounded(Math.max(0, left - sum(others.filter(isSame).map(({ quantity }) => Number(quantity)))));
      return { task, material, left: free, quantity: free, batch: movements.find(isSame)?.labels[0]?.batch ?? '' };
    });
  });

/** The store has taken in what the tasks gave back; where it found another quantity, each has its share of that. */
export function putAway(ledger: Ledger, order: MaterialReturn, by: Person, at: number) {
  Object.assign(order, { state: '4', stored: { by, at } });
  for (const { task, material, quantity } of order.parts) {
    const same = order.parts.filter((part) => part.material.id === material.id);
    const whole = sum(same.map((part) => Number(part.quantity)));
    const taken = (Number(order.places[material.id]?.quantity ?? whole) * Number(quantity)) / (whole || 1);
    if (taken)
      ledger.movements.push({ task, material, how: 'returned', quantity: -taken, recycled: 0, labels: [], by, time: at });
  }
  order.deeds.unshift({ time: at, what: '入库', by: by.name });
}
