import type { Ledger } from './Ledger';
import { type Label, type Material, rounded, suppliesOf } from './materials';
import type { Person } from './Plant';
import type { Deed, Task } from './Task';

/** Of one material, what one task of a requisition gets. */
export interface Share {
  task: Task;
  material: Material;
  /** Kilograms that the task still needs, and those that were asked for; of these, so many are recycled. */
  open: string;
  wanted: string;
  recycled: string;
  /** What was prepared of it, and how that was decided: "0" as asked for, "1" by hand. */
  prepared?: string;
  preparedRecycled?: string;
  way?: string;
  labels: Label[];
}

/** Somebody who has done something with an order. */
interface Step {
  by: Person;
  at: number;
}

/** An order to bring material from the store to some tasks. */
export interface Requisition {
  id: string;
  no: string;
  /** "1" as planned, "2" beyond that. */
  kind: string;
  /** "0" to submit, "1" to review, "2" to prepare, "4" to fetch, "5" ended */
  state: string;
  isBack: boolean;
  isRevoked: boolean;
  /** It is prepared by scanning the labels of the material. */
  isScanned: boolean;
  department: string;
  departmentId: string;
  remark: string;
  /** How the user arranges what it is about: "0" by tasks, "1" by materials. */
  showType: string;
  applied: Step;
  prepared?: Step;
  received?: Step;
  shares: Share[];
  /** Where the material lies, by its id. */
  places: Record<string, string>;
  /** The latest first. */
  deeds: Deed[];
}

type NewRequisition = Pick<Requisition, 'id' | 'applied'> & Partial<Requisition>;
export const newRequisition = (draft: NewRequisition): Requisition => ({
  no: '',
  kind: '1',
  state: '2',
  isBack: false,
  isRevoked: false,
  isScanned: false,
  department: draft.applied.by.department,
  departmentId: '',
  remark: '',
  showType: '0',
  shares: [],
  places: {},
  deeds: [{ time: draft.applied.at, what: '提交领料单', by: draft.applied.by.name }],
  ...draft,
});

/** What of a resin does not stay in the products is ground, and used again: a tenth may be recycled. */
export function shareOf(task: Task, material: Material, amount: number): Share {
  const open = rounded(material.unit === 'kg' ? amount : Math.ceil(amount));
  return { task, material, open, wanted: open, recycled: material.kind === 'resin' ? rounded(amount / 10) : '', labels: [] };
}
/** All that tasks still need. */
export const sharesOf = (tasks: Task[]) =>
  tasks.flatMap((task) => suppliesOf(task).map(({ material, missing }) => shareOf(task, material, missing)));

/** The tasks of an order have got their material. */
export function receive(ledger: Ledger, order: Requisition, by: Person, at: number) {
  Object.assign(order, { state: '5', received: { by, at } });
  for (const { task, material, labels, prepared, preparedRecycled } of order.shares) {
    const [quantity, recycled] = [Number(prepared || 0), Number(preparedRecycled || 0)];
    if (quantity) ledger.movements.push({ task, material, how: 'fetched', quantity, recycled, labels, by, time: at });
  }
  order.deeds.unshift({ time: at, what: '确认领用', by: by.name });
}
