import { accounts } from '../accounts';
import { type Clock, day, hour, minute } from './Clock';
import { dice } from './dice';
import { Machine } from './Machine';
import { colours, customers, departments, groups, men, products, surnames, women } from './names';
import type { Mould, Person, Plan, Plant, PlantType } from './Plant';
import { Task } from './Task';

const two = (n: number) => String(n).padStart(2, '0');
/** Nobody orders 1,037 pieces. */
const rounded = (n: number) => {
  const step = 10 ** Math.max(1, Math.floor(Math.log10(n)) - 1);
  return Math.ceil(n / step) * step;
};
const three = (n: number) => String(n).padStart(3, '0');

/** The records of one factory, made from its id: the same on every machine. */
export class Store {
  announcement = '本周六 08:00–12:00 一车间停电检修，请各班组提前安排生产。';
  /** When the service term ends: "0" not soon, "1" in so many days, "2" so many days ago. */
  reminder = { type: '0', data: { macNum: '3', days: '7' } };
  readonly people: Person[];
  readonly plants: Record<PlantType, Plant>;

  constructor(
    readonly factoryId: string,
    readonly clock: Clock,
  ) {
    this.people = makePeople(factoryId);
    this.plants = {
      IMM: makePlant(this, 'IMM', '生产一部'),
      CNC: makePlant(this, 'CNC', '生产二部'),
      ASSEMBLY: makePlant(this, 'ASSEMBLY', '装配车间'),
    };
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

function makePeople(factoryId: string): Person[] {
  const { pick, chance } = dice(factoryId, 'people');
  const person = (n: number, known: Partial<Person>): Person => {
    const gender = known.gender ?? (chance(0.45) ? '0' : '1');
    return {
      // Too long for a number that JavaScript reads exactly, like those of a real server.
      id: `17890${factoryId}00000${three(n)}`,
      name: pick(surnames) + pick(gender === '0' ? women : men),
      phone: `1380000${factoryId.slice(-1)}${three(n)}`,
      department: '综合管理部',
      job: '厂长',
      gender,
      picture: `drawn/person-${gender}/${(n * 47) % 360}.svg`,
      ...known,
    };
  };
  const users = accounts.filter(({ factories }) => factories.includes(factoryId));
  const workers = departments.flatMap(([department, jobs, people]) =>
    Array.from({ length: people }, (_, n) => ({ department, job: jobs[n % jobs.length]! })),
  );
  return [...users.map(({ phone, name, gender }) => ({ phone, name, gender })), ...workers].map((known, n) =>
    person(n + 1, known),
  );
}

function makePlant({ factoryId, clock, people }: Store, type: PlantType, department: string): Plant {
  const { between, chance, pick, whole } = dice(factoryId, type);
  const operators = people.filter((person) => person.department === department);
  const date = new Date(clock.today);
  const stamp = `${date.getFullYear()}${two(date.getMonth() + 1)}${two(date.getDate())}`;
  const prefix = type[0];

  const plant: Plant = {
    groups: groups[type].map(([name], n) => ({ id: `${factoryId}${n + 1}`, name })),
    machines: [],
    products: products[type].map(([name, icon, material], n) => ({
      id: `${prefix}${200 + n}`,
      no: `${prefix}P-${1001 + n}`,
      name,
      material,
      colour: pick(colours),
      pictures: [0, 1, 2].slice(0, whole(1, 3)).map((view) => `drawn/${icon}/${(n * 53 + view * 24 + 200) % 360}.svg`),
    })),
    moulds: [],
    plans: [],
    tasks: [],
  };
  if (type === 'IMM') {
    plant.moulds = products.IMM.flatMap(([, , , , cavities], n) =>
      ['A', 'B'].map((copy): Mould => ({
        id: `${300 + n}${copy}`,
        no: `MJ-${1001 + n}${copy}`,
        product: plant.products[n]!,
        cavities,
        picture: `drawn/mould/${(n * 53) % 360}.svg`,
      })),
    );
  }

  groups[type].forEach(([, letter, machines, models], g) => {
    for (let n = 1; n <= machines; n++) {
      const model = pick(models);
      const name = type === 'ASSEMBLY' ? `${letter}${n}线` : `${letter}${two(n)}-${model}`;
      const id = `${prefix}${factoryId}${g + 1}${two(n)}`;
      const picture = n % 9 ? `drawn/machine-${type}/${[210, 150, 30, 260][n % 4]}.svg` : undefined;
      plant.machines.push(new Machine(clock, id, name, model, type, plant.groups[g]!, picture));
    }
  });

  const addTask = (machine: Machine) => {
    const n = whole(0, plant.products.length - 1);
    const [, , , cycle, pieces] = products[type][n]!;
    const plan: Plan = {
      no: `JH${stamp}${three(plant.plans.length + 1)}`,
      orderNo: `DD${stamp}${three(whole(1, 60))}`,
      customer: pick(customers),
      product: plant.products[n]!,
      quantity: 0,
      due: clock.today + whole(1, 9) * day,
    };
    const mould = plant.moulds[n * 2 + whole(0, 1)];
    const task = new Task(
      clock,
      `RW${stamp}${three(plant.tasks.length + 1)}`,
      plan,
      machine,
      pick(operators),
      mould,
      cycle,
      pieces,
    );
    task.urgent = chance(0.1);
    plan.quantity = task.quantity = rounded((between(12, 60) * 3600 * pieces) / cycle);
    plant.plans.push(plan);
    plant.tasks.push(task);
    return task;
  };

  for (const machine of plant.machines) {
    if (chance(0.1)) continue; // stands without a task
    const task = (machine.task = addTask(machine));
    task.startedAt = clock.today - whole(30, 30 * 60) * minute;
    // Planned so that at ten in the morning some have hardly begun, and a few have made more than was planned.
    const made = task.machine.worked(task.startedAt, clock.today + 10 * hour) / 1000 / task.standardCycle;
    task.quantity = task.plan.quantity = rounded((made * task.pieces) / between(0.15, 1.06));
  }
  for (const machine of plant.machines) for (let more = whole(0, 2); more > 0; more--) addTask(machine); // waiting
  return plant;
}
