import { accounts } from '../accounts';
import type { Names } from '../names/Names';
import { pack } from './boxes';
import { defectReasons, firstGroupOf } from './catalogue';
import { type Clock, day, hour, minute } from './Clock';
import { dice } from './dice';
import { type Defect, Ledger, type Report } from './Ledger';
import { Machine, State } from './Machine';
import { shiftAt } from './periods';
import type { Mould, Person, Plan, Plant, PlantType, ProcessTask, Product, Route, WorkCentre } from './Plant';
import { Task } from './Task';

const padded = (n: number, length: number) => String(n).padStart(length, '0');

/** Nobody orders 1,037 pieces. */
const rounded = (n: number) => {
  const step = 10 ** Math.max(1, Math.floor(Math.log10(n)) - 1);
  return Math.ceil(n / step) * step;
};

export function makePeople(factoryId: string, names: Names): Person[] {
  const { pick, chance } = dice(factoryId, 'people');
  const users = accounts.filter(({ factories }) => factories.includes(factoryId));
  const workers = Object.values(names.departments).flatMap(({ name: department, jobs, people }) =>
    Array.from({ length: people }, (_, n) => ({ department, job: jobs[n % jobs.length]! })),
  );
  return [...users, ...workers].map((known, n) => {
    const gender = chance(0.45) ? '0' : '1';
    const person: Person = {
      // Too long for a number that JavaScript reads exactly, like those of a real server.
      id: `17890${factoryId}00000${padded(n + 1, 3)}`,
      name: names.person(pick(names.surnames), pick(gender === '0' ? names.women : names.men)),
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

export function makePlant(factoryId: string, type: PlantType, clock: Clock, names: Names, operators: Person[], head: Person) {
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
  planWork(plant, operators);
  addCompanions(plant);
  for (const [n, task] of plant.tasks.entries()) writeReports(task, n % 3 > 0, head);
  enterStops(plant, operators);
  makeOpenPlans(plant, clock);
  return plant;
}

function makeProducts(factoryId: string, type: PlantType, names: Names): Product[] {
  const { pick, whole } = dice(factoryId, type, 'products');
  const made = names.products[type].map(([name, icon, material, cycle, pieces, weight], n): Product => {
    const hue = type === 'CNC' ? 212 : n * 53 + 200; // metal has few colours
    return {
      id: `${type[0]}${201 + n}`,
      type,
      no: `${type[0]}P-${1001 + n}`,
      name,
      material,
      color: type === 'CNC' ? names.colors.at(-1)! : pick(names.colors),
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

/** Some machines make several products at once, in one mould where they have any: they have a task for each. */
function addCompanions(plant: Plant) {
  for (const machine of plant.machines.filter(({ id, task }) => task && /[46]$/.test(id))) {
    const first = machine.task!;
    const isAlike = ({ material }: Product) => Number(material === first.product.material);
    const others = plant.products.filter((product) => product !== first.product).sort((a, b) => isAlike(b) - isAlike(a));
    for (const [n, product] of others.slice(0, machine.id.endsWith('4') ? 1 : 5).entries()) {
      const speed = (product.pieces / product.cycle / first.product.pieces) * first.product.cycle;
      const no = `${first.no}-${n + 2}`;
      const quantity = Math.floor((first.quantity * speed) / 100) * 100; // done no later than the first
      const plan: Plan = { ...first.plan, ...newPlan(plant, product, first.plannedStart), no: `P${no}`, quantity };
      const task = new Task(no, plan, machine, first.mould, first.operator, first.plannedStart);
      const step = plan.route?.workCentres.find(({ id }) => id === first.processTask?.workCentre.id);
      if (step) plan.processTasks = [(task.processTask = shareOf(plan, step))];
      task.together = first.together;
      first.together.push(task);
      plant.ledger.begin(task, first.startedAt);
      task.plannedEnd = first.plannedEnd;
      task.checked = true;
      task.deeds.push(...first.deeds);
      plant.plans.push(plan);
      plant.tasks.push(task);
      machine.tasks.push(task);
    }
  }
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
  return { id, product, route, processTasks: [], urgent: false, createdAt: start - 2 * day, start, written: {} };
}

/** Orders that nobody has given to machines yet, or not as a whole. */
function makeOpenPlans(plant: Plant, clock: Clock) {
  for (let n = 0; n < 30; n++) {
    const product = plant.products[n % plant.products.length]!;
    const { between, chance, pick, whole } = dice('open plans', product.id, n);
    const start = clock.today + whole(1, 6) * day + 8 * hour;
    const plan: Plan = {
      ...newPlan(plant, product, start),
      no: `JH${padded(7001 + n, 5)}`,
      orderNo: `DD${padded(3301 + n, 6)}`,
      customer: pick(plant.names.customers),
      quantity: rounded((between(8, 40) * 3600 * product.pieces) / product.cycle),
      due: start + whole(3, 12) * day,
      urgent: chance(0.15),
      createdAt: clock.today - n * 5 * hour,
    };
    plant.plans.push(plan);
    layOut(plant, plan);
  }
}

/** What one work centre does of a plan. */
const shareOf = ({ id, no, quantity }: Plan, workCentre: WorkCentre, n = 0): ProcessTask => ({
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

/** Lets a report count boxes, as its form would. */
function reportBoxes(report: Report) {
  const { task, good } = report;
  const { perBox } = task;
  const [full, rest] = [Math.floor(good / perBox), good % perBox];
  report.mode = '2';
  report.packing = pack(task, perBox, good, Infinity);
  Object.assign(report.written, {
    unitPackage: String(perBox),
    standardPackage: String(full),
    mantissaPackage: String(rest),
  });
}

/**
 * What people have said of a task: at the end of every shift what was made in it, unless nobody reports on that task before it ends; and of the
 * shift that is on only that a few pieces were no good.
 */
function writeReports(task: Task, isReported: boolean, head: Person) {
  const { no, startedAt, endedAt, machine, operator, product } = task;
  const { ledger, clock } = machine;
  if (startedAt === undefined) return;
  const { between, pick, whole } = dice(no, 'reports');
  // Lines pack by themselves; at some machines, people do.
  const packs = machine.type !== 'ASSEMBLY' && dice(machine.id, 'packs').chance(0.3);
  const end = endedAt ?? clock.now();
  let from = startedAt;
  while (from < end) {
    const shift = shiftAt(product.names, from);
    const isOver = endedAt !== undefined || shift.to <= end;
    const to = Math.min(shift.to, isOver ? end : from + (end - from) * between(0.5, 0.95));
    const time = to - 1;
    const made = ledger.made({ task, from, to });
    const written = { shiftId: shift.id };
    const isChecked = endedAt !== undefined;
    const pieces = made < 25 ? 0 : Math.ceil(made * between(0.002, 0.012));
    const report: Report | undefined =
      made && isOver && (isChecked || isReported)
        ? {
            id: ledger.newId('RP'),
            task,
            mode: '0',
            good: made - pieces,
            personIds: operator.id,
            personNames: operator.name,
            reporter: operator.name,
            reporterId: operator.id,
            time,
            check: isChecked ? '1' : '0',
            checker: isChecked ? head.name : undefined,
            checkedAt: isChecked ? Math.min(clock.now(), time + whole(1, 9) * hour) : undefined,
            written,
          }
        : undefined;
    if (report && packs) reportBoxes(report);
    if (report) ledger.reports.push(report);
    const reasonId = pick(defectReasons(product.names, product.type)).id;
    const defect: Defect = { id: ledger.newId('CP'), task, reasonId, pieces, time, by: operator.name, report, written };
    if (pieces) ledger.defects.push(defect);
    from = isOver ? to : end;
  }
}

/** Of every fourth machine, somebody has entered a stop of the last days. */
function enterStops({ machines, ledger }: Plant, operators: Person[]) {
  for (const machine of machines.filter(({ rests }, n) => !rests && n % 4 === 0)) {
    const { pick } = dice(machine.id, 'stop');
    const stops = ledger.stops({ machine, from: machine.clock.now() - 3 * day });
    const stop = pick(stops.filter(({ state, reasonId, to }) => state === State.idle && reasonId && to));
    if (stop) ledger.say(stop, { by: pick(operators), endedBy: pick(operators) });
  }
}

/**
 * For how many days the machines have had work, and will have. Tests need a week, and a new plant each; `main.ts` asks for more, so that reports
 * fill a month. With 60 days ahead, the plant has lists of thousands.
 */
const days = () => ({ before: Number(process.env.DAYS_BEFORE ?? 6), ahead: Number(process.env.DAYS_AHEAD ?? 7) });

/** Fills the machines' last weeks and the next days with one task after the other, as time goes on: so that each finds a mould that is free. */
function planWork(plant: Plant, operators: Person[]) {
  const { clock } = plant.ledger;
  const now = clock.now();
  const { before, ahead } = days();
  const machines = plant.machines.filter(({ rests }) => !rests);
  const free = machines.map((machine) => {
    const luck = dice(machine.id, 'work');
    return { machine, luck, time: clock.today - before * day - luck.whole(0, 2 * day) + luck.whole(0, 59) * minute };
  });
  const nextFree = () => free.reduce((first, one) => (one.time < first.time ? one : first));
  const takenUntil = new Map<Mould, number>();
  for (let next = nextFree(); next.time < clock.today + ahead * day; next = nextFree()) {
    const { machine, time } = next;
    const { type } = machine;
    const { between, chance, pick, whole } = next.luck;
    const mould = plant.moulds.length ? pick(plant.moulds.filter((one) => (takenUntil.get(one) ?? 0) <= time)) : undefined;
    const product = mould?.product ?? pick(plant.products);
    const date = new Date(time);
    const stamp = `${date.getFullYear() % 100}${padded(date.getMonth() + 1, 2)}${padded(date.getDate(), 2)}`;
    const no = `${type[0]}${stamp}-${padded(plant.tasks.length + 1, 3)}`;
    const plan: Plan = {
      ...newPlan(plant, product, time),
      no: `P${no}`,
      orderNo: `DD${stamp}${padded(whole(1, 60), 2)}`,
      customer: pick(plant.names.customers),
      product,
      quantity: rounded((between(8, 60) * 3600 * product.pieces) / product.cycle),
      due: time + whole(3, 9) * day,
      written: plant.plans.length % 2 ? { [type === 'IMM' ? 'remarks' : 'comments']: plant.names.planNote } : {},
    };
    const task = new Task(no, plan, machine, mould, pick(operators), time);
    if (plan.route) {
      task.processTask = shareOf(plan, pick(plan.route.workCentres));
      plan.processTasks = [task.processTask];
    }
    // Some machines run on for a while after the last piece that was planned; a line has no parts for that.
    const work = task.quantity * task.perPiece * (chance(0.3) && type !== 'ASSEMBLY' ? between(1.02, 1.1) : 1);
    task.checked = time < clock.today + 3 * day;
    task.endedAt = time < now ? machine.doneAt(time, work) : undefined;
    if (time < now) {
      plant.ledger.begin(task, time);
      // Plans leave time for stops, but not always enough; and a machine is not always free when it should be.
      const { between, chance } = dice(machine.id, 'plan', machine.tasks.length);
      task.plannedEnd = time + task.workTime * between(1.1, 1.5);
      if (chance(0.1)) task.plannedStart -= between(1, 4) * hour;
    }
    if (task.endedAt) plant.ledger.end(task, task.endedAt);
    const made = Math.min(time, now) - day;
    const deeds: [number | undefined, string][] = [
      [task.endedAt, '结束'],
      [task.startedAt, '切单'],
      [task.checked ? made + hour : undefined, '审核'],
      [made, '新增任务单'],
    ];
    for (const [time, what] of deeds) if (time) task.deeds.push({ time, what, by: task.operator.name });
    plant.plans.push(plan);
    plant.tasks.push(task);
    machine.tasks.push(task);
    next.time = task.expectedEnd;
    if (mould) takenUntil.set(mould, next.time);
  }
}
