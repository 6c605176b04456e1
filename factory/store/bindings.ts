import { hour, minute } from './Clock';
import { dice } from './dice';
import { type Label, labels, type Material, materialsOf } from './materials';
import { type Person, type PlantType, plantTypes } from './Plant';
import { kept, type Store } from './Store';
import type { Task } from './Task';

/** Where material stands beside the machines. */
export interface Bucket {
  id: string;
  no: string;
  name: string;
}
export const buckets = kept(({ names }) =>
  Array.from({ length: 12 }, (_, n): Bucket => ({ id: `BK${101 + n}`, no: `LT-${101 + n}`, name: names.bucket(n + 1) })),
);

/** Material that was put into a bucket, or taken for a task: so much of each of its labels. */
export interface Binding {
  sign: string;
  type: PlantType;
  task?: Task;
  /** In assembly plants, the step of the task that takes it. */
  procedureId?: string;
  bucket?: Bucket;
  by: Person;
  at: number;
  parts: { label: Label; amount: string }[];
}

const sum = (amounts: string[]) => String(Number(amounts.reduce((total, amount) => total + Number(amount), 0).toFixed(4)));

function makeBindings(store: Store): Binding[] {
  const { plants, people, clock, names } = store;
  let last = 0;
  /** A label of its own, which is used up. */
  const usedUp = (material: Material, planNo?: string): Binding['parts'][number] => {
    const id = `U${++last}`;
    const amount = material.id.startsWith('M') ? '25' : '0.5';
    const label: Label = {
      id,
      page: 1,
      pages: 1,
      code: `${material.no}-${id}`,
      material,
      spec: material.spec,
      unit: 'kg',
      batch: '20240226',
      supplier: names.suppliers[0],
      amount,
      remark: '',
      planNo,
    };
    labels(store).push(label);
    return { label, amount };
  };
  const head = (type: PlantType, n: number) => {
    const { pick, whole } = dice(type, 'binding', n);
    return { sign: `BD${type[0]}${1000 - n}`, type, by: pick(people), at: clock.now() - n * 2 * hour - whole(5, 50) * minute };
  };
  const ofTasks = plantTypes.flatMap((type) =>
    plants[type].tasks
      .filter(({ state }) => state > '1')
      .slice(0, 32)
      .map((task, n) => ({
        ...head(type, n),
        task,
        procedureId: type === 'ASSEMBLY' ? task.processTask?.workCentre.procedures[0]?.id : undefined,
        parts: materialsOf(task.product).map((material) => usedUp(material, task.plan.no)),
      })),
  );
  const ofBuckets = buckets(store)
    .slice(0, 8)
    .map((bucket, n) => {
      const [material] = materialsOf(plants.IMM.products[n % plants.IMM.products.length]!);
      return { ...head('IMM', 100 + n), bucket, parts: [usedUp(material!), usedUp(material!)] };
    });
  return [...ofTasks, ...ofBuckets];
}

/** The latest first. */
export const bindings = kept(makeBindings);

/** How much of a label is bound already, and to what. */
export function boundOf(store: Store, label: Label) {
  const found = bindings(store).filter(({ parts }) => parts.some((part) => part.label === label));
  const amounts = found.flatMap(({ parts }) => parts.filter((part) => part.label === label).map(({ amount }) => amount));
  return { amount: sum(amounts), planNo: found[0]?.task?.plan.no };
}

/** What was fetched for some tasks is bound as it is, once somebody has verified each label. */
export const receivedFor = kept(({ plants }) => {
  const tasks = plantTypes.flatMap((type) =>
    plants[type].tasks.filter(({ state }) => state === '1').filter((_, n) => n % 4 === 1),
  );
  return new Map(
    tasks.map((task) => [
      task,
      materialsOf(task.product).map((material, n) => ({ material, id: `F${task.no}${n}`, isVerified: false })),
    ]),
  );
});
