import { hour, minute } from './Clock';
import { dice } from './dice';
import { type Label, type Material, needsOf, rounded } from './materials';
import { type Person, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';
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
  type: PlantType;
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

export const sharesOf = (tasks: Task[]): Share[] =>
  tasks.flatMap((task) =>
    needsOf(task).map(({ needed, ...material }, n) => ({
      task,
      material,
      open: rounded(needed),
      wanted: rounded(needed),
      recycled: n ? '' : rounded(needed / 10),
      labels: [],
    })),
  );

const states: Record<string, string[]> = {
  '1': ['2', '2', '4', '5', '2', '0', '4', '5'],
  '2': ['1', '2', '1', '4', '5', '0', '1', '5'],
};

function makeRequisitions(store: Store): Requisition[] {
  const { plants, people, clock, names } = store;
  const keepers = store.staff('store');
  const remarks = ['', '', ...names.requisitionNotes];
  return plantTypes.flatMap((type) => {
    const tasks = plants[type].tasks.filter(({ state }) => state === '1' || state === '2');
    return ['1', '2'].flatMap((kind) =>
      Array.from({ length: 32 }, (_, n): Requisition => {
        const { pick, whole } = dice(type, 'requisition', kind, n);
        const state = states[kind]![n % 8]!;
        const isRevoked = state === '5' && n % 16 === 7;
        const applied = { by: n % 2 ? pick(people) : people[0]!, at: clock.now() - n * 3 * hour - whole(5, 50) * minute };
        const prepared = state > '2' && !isRevoked ? { by: pick(keepers), at: applied.at + 40 * minute } : undefined;
        const received = state === '5' && prepared ? { by: applied.by, at: applied.at + 55 * minute } : undefined;
        const first = (n * 5) % Math.max(1, tasks.length - 3);
        const shares = sharesOf(tasks.slice(first, first + whole(1, 3)));
        if (prepared) {
          for (const share of shares)
            Object.assign(share, { prepared: share.wanted, preparedRecycled: share.recycled, way: '0' });
          if (n % 3 === 0) shares[0]!.prepared = rounded(Number(shares[0]!.wanted) / 2);
        }
        const no = `LL${type[0]}${kind}${String(1001 + n)}`;
        return {
          id: no.slice(2),
          no,
          type,
          kind,
          state,
          isBack: state === '0',
          isRevoked,
          isScanned: n % 4 === 1,
          department: applied.by.department,
          departmentId: '',
          remark: pick(remarks),
          showType: '0',
          applied,
          prepared,
          received,
          shares,
          places: {},
          deeds: [{ time: applied.at, what: '提交领料单', by: applied.by.name }],
        };
      }),
    );
  });
}

/** The latest first. */
export const requisitions = kept(makeRequisitions);

/** Material that somebody has fetched for a task. */
export interface Receipt extends Step {
  task: Task;
  material: Material;
  quantity: string;
  recycled: string;
}
/** What has come with orders that ended since the factory was opened. */
export const fetched = kept<Receipt[]>(() => []);

/** All that has come for a task, the latest first: half of its material lies there before it begins, and the rest then. */
export function receiptsOf(store: Store, task: Task): Receipt[] {
  const part = task.state < '2' ? 0.5 : 1;
  const at = Math.min(task.startedAt ?? task.plannedStart, store.clock.now()) - hour;
  const first = sharesOf([task]).map(({ material, wanted, recycled }) => ({
    task,
    material,
    by: task.operator,
    at,
    quantity: rounded(Number(wanted) * part),
    recycled: recycled && rounded(Number(recycled) * part),
  }));
  return [...fetched(store).filter((receipt) => receipt.task === task), ...first];
}
