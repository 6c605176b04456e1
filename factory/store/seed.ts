import { accounts } from '../accounts';
import type { Names } from '../names/Names';
import { firstGroupOf } from './catalogue';
import { type Clock, day, hour } from './Clock';
import { dice } from './dice';
import { Ledger } from './Ledger';
import { Machine } from './Machine';
import type { Mould, Person, Plan, Plant, PlantType, ProcessTask, Product, Route, WorkCentre } from './Plant';

export const padded = (n: number, length: number) => String(n).padStart(length, '0');

/** Nobody orders 1,037 pieces. */
export const rounded = (n: number) => {
  const step = 10 ** Math.max(1, Math.floor(Math.log10(n)) - 1);
  return Math.ceil(n / step) * step || Math.ceil(n);
};

export function makePeople(factoryId: string, names: Names): Person[] {
  const { pick, chance } = dice(factoryId, 'people');
  const users = accounts.filter(({ factories }) => factories.includes(factoryId));
  const taken = new Set(users.map(names.user));
  const workers = Object.values(names.departments).flatMap(({ name: department, jobs, people }) =>
    Array.from({ length: people }, (_, n) => ({ department, job: jobs[n % jobs.length]! })),
  );
  return [...users, ...workers].map((known, n) => {
    const gender = chance(0.45) ? '0' : '1';
    const draw = (from: typeof pick) => names.person(from(names.surnames), from(gender === '0' ? names.women : names.men));
    let name = draw(pick);
    // Nobody could tell two people of one name apart.
    for (const again = dice(factoryId, 'person', n); taken.has(name);) name = draw(again.pick);
    taken.add(name);
    const person: Person = {
      // Too long for a number that JavaScript reads exactly, like those of a real server.
      id: `17890${factoryId}00000${padded(n + 1, 3)}`,
      name,
      phone: `1380000${factoryId.slice(-1)}${padded(n + 1, 3)}`,
      ...names.head,
      gender,
      picture: '',
    };
    if ('phone' in known) Object.assign(person, { phone: known.phone, name: names.user(known), gender: known.gender });
    else Object.assign(person, known);
    person.picture = `drawn/person-${person.gender}/${(n * 47 + 210) % 360}.png`;
    return person;
  });
}

export function makePlant(factoryId: string, type: PlantType, clock: Clock, names: Names) {
  const machines: Machine[] = [];
  const plant: Plant = {
    names,
    groups: names.groups[type].map(([name], n) => ({ id: `${factoryId}${n + 1}`, name })),
    products: makeProducts(factoryId, type, names),
    moulds: [],
    routes: [],
    machines,
    otherGroups: names.otherGroups.map((name, n) => ({ id: `${factoryId}${n + 8}`, name })),
    otherMachines: [],
    plans: [],
    tasks: [],
    ledger: new Ledger(clock, machines, clock.today - days().before * day),
  };
  if (type === 'IMM') plant.moulds = plant.products.flatMap((product, n) => makeMoulds(product, n));
  plant.routes = makeRoutes(type, plant.products, names);
  machines.push(...makeMachines(factoryId, type, plant));
  plant.otherMachines = names.otherMachines[type].map(([name, model, icon, kind], n) => ({
    // Moulding plants came first.
    id: `O${type === 'IMM' ? '' : type[0]}${n + 1}`,
    no: `FZ-${padded(n + 1, 3)}`,
    name,
    model,
    group: plant.otherGroups[n < 2 ? 0 : 1]!,
    picture: `drawn/${icon}/${(n * 53 + 200) % 360}.png`,
    kind,
  }));
  return plant;
}

function makeProducts(factoryId: string, type: PlantType, names: Names): Product[] {
  const { whole } = dice(factoryId, type, 'products');
  const made = names.products[type].map(([name, icon, material, cycle, pieces, weight], n): Product => {
    const hue = type === 'CNC' ? 212 : n * 53 + 200; // metal has few colours
    return {
      id: `${type[0]}${201 + n}`,
      type,
      no: `${type[0]}P-${1001 + n}`,
      name,
      material,
      color: type === 'CNC' ? names.colors.at(-1)! : dice(factoryId, type, material, cycle).pick(names.colors),
      cycle,
      pieces,
      weight,
      perBox: boxSizeFor(weight),
      pictures: Array.from({ length: whole(1, 3) }, (_, view) => `drawn/${icon}/${(hue + view * 24) % 360}.png`),
      groupId: firstGroupOf(type, n, names),
      parts: [],
      bought: [],
      names,
    };
  });
  for (const product of made) {
    const listed = names.partsLists[product.name] ?? [];
    if (type === 'ASSEMBLY') product.bought = listed;
    else product.parts = listed.map(([name, each]) => ({ part: made.find((one) => one.name === name)!, each }));
  }
  return made;
}

/** Pieces in a box that somebody can lift. */
const boxSizeFor = (weight: number) => [2, 5, 10, 20, 50, 100, 200, 500].findLast((pieces) => pieces * weight <= 12_000) ?? 1;

/** So many that every machine finds one, and some can be repaired. */
const makeMoulds = (product: Product, n: number) =>
  [...'ABCDE'].map((letter, c): Mould => {
    const { mouldTools, place } = product.names;
    const { pick, whole } = dice(product.id, letter);
    const life = pick([300_000, 500_000, 1_000_000]) * (product.cycle < 20 ? 3 : 1); // quick ones are built for more shots
    return {
      id: `${301 + n}${letter}`,
      no: `MJ-${1001 + n}${letter}`,
      product,
      copy: c + 1,
      picture: `drawn/mould/${(n * 53) % 360}.png`,
      shotsBefore: whole(0, life * 0.4),
      life,
      tools: mouldTools.slice(0, whole(2, mouldTools.length)),
      position: place('ABCD'[n % 4]!, padded(1 + (n >> 2), 2), c + 1),
      status: '0',
      written: {},
    };
  });

function makeMachines(factoryId: string, type: PlantType, { names, groups, ledger }: Plant) {
  const { pick, chance } = dice(factoryId, type, 'machines');
  return names.groups[type].flatMap(([, letter, machines, models], g) =>
    Array.from({ length: machines }, (_, i) => {
      const n = i + 1;
      const model = pick(models);
      const name = type === 'ASSEMBLY' ? names.line(letter, n) : `${letter}${padded(n, 2)}-${model}`;
      const picture = n % 9 ? `drawn/machine-${type}/${[210, 150, 30, 260][n % 4]}.png` : undefined;
      return new Machine(
        ledger,
        `${type[0]}${factoryId}${g + 1}${padded(n, 2)}`,
        name,
        model,
        type,
        groups[g]!,
        picture,
        chance(0.1),
      );
    }),
  );
}

/** Half of the products can be made in two ways, of which the second leaves out the last step but one. */
const makeRoutes = (type: PlantType, made: Product[], { route, workCentres }: Names): Route[] =>
  type === 'IMM'
    ? []
    : made.flatMap((product, n) =>
        Array.from({ length: 1 + (n % 2) }, (_, way) => ({
          id: `${product.id}-${way + 1}`,
          name: route(product.name, way > 0),
          product,
          workCentres: workCentres[type]
            .map(([name, kind, steps], c) => ({
              id: `${type[0]}W${c + 1}`,
              name,
              procedures: steps.map((step, s) => ({
                id: `${type[0]}G${c + 1}${s + 1}`,
                no: `GX-${c + 1}${s + 1}`,
                name: step,
                kind,
              })),
            }))
            .filter((_centre, c, all) => !way || c !== all.length - 2),
        })),
      );

/** How many plans there have been: some may have been deleted. */
export const countOfPlans = ({ plans }: Plant) => Number(plans.at(-1)?.id.slice(-5) ?? 0);

/** A plan without a number and a quantity. */
export function newPlan(plant: Plant, product: Product, start: number) {
  const route = plant.routes.find((one) => one.product === product);
  const id = `${product.id}${padded(countOfPlans(plant) + 1, 5)}`;
  const createdAt = Math.min(start - (days().ahead - 0.5) * day, plant.ledger.clock.now());
  return { id, product, route, processTasks: [], urgent: false, createdAt, start, written: {} };
}

/** An order that nobody has given to machines yet, or not as a whole: there were n before. It begins in the week from a day on. */
export function openPlan(plant: Plant, n: number, createdAt: number, from: number) {
  const product = plant.products[n % plant.products.length]!;
  const { between, chance, pick, whole } = dice('open plans', product.id, n);
  const start = from + whole(1, 6) * day + 8 * hour;
  const plan: Plan = {
    ...newPlan(plant, product, start),
    no: `JH${padded(7001 + n, 5)}`,
    orderNo: `DD${padded(3301 + n, 6)}`,
    customer: pick(plant.names.customers),
    quantity: rounded((between(8, 40) * 3600 * product.pieces) / product.cycle),
    due: start + whole(3, 12) * day,
    urgent: chance(0.15),
    createdAt,
  };
  plant.plans.push(plan);
  layOut(plant, plan);
  return plan;
}

/** What one work centre does of a plan. */
export const shareOf = ({ id, no, quantity }: Plan, workCentre: WorkCentre, n = 0): ProcessTask => ({
  id: `${id}-${n + 1}`,
  no: `${no}-${n + 1}`,
  workCentre,
  quantity,
  written: {},
});

/** Divides a plan into those of its parts, or among the work centres of its route. */
export function layOut(plant: Plant, plan: Plan, parts = plan.product.parts) {
  const workCentres = parts.length ? [] : (plan.route?.workCentres ?? []);
  plan.processTasks = workCentres.map((workCentre, n) => shareOf(plan, workCentre, n));
  for (const [n, { part, each }] of parts.entries()) {
    const own = { ...newPlan(plant, part, plan.start), no: `${plan.no}-${n + 1}`, quantity: plan.quantity * each };
    const child: Plan = { ...plan, ...own, parent: plan };
    plant.plans.push(child);
    layOut(plant, child, []);
  }
}

/**
 * For how many days the machines have had work, and will have. Tests need a week, and a new plant each; `main.ts` asks for more, so that reports
 * fill a month. With 60 days ahead, the plant has lists of thousands.
 */
export const days = () => ({ before: Number(process.env.DAYS_BEFORE ?? 6), ahead: Number(process.env.DAYS_AHEAD ?? 7) });
