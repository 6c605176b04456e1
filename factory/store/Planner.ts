import { canHold, workFor } from './catalogue';
import { day, hour, minute } from './Clock';
import { dice } from './dice';
import { inOrder, type OpenPart, openPartsOf, openQuantityOf } from './dispatch';
import type { Machine } from './Machine';
import type { Mould, Person, Plan, Plant, ProcessTask, Product } from './Plant';
import { days, newPlan, openPlan, padded, rounded, shareOf } from './seed';
import { sum } from './sum';
import { Task } from './Task';

/** A machine, and when it needs somebody next, be it to change its task or to plan another one. */
export interface Place {
  machine: Machine;
  luck: ReturnType<typeof dice>;
  /** What it works on, and when its operators have to end that. */
  running: { task: Task; due: number }[];
  time: number;
}
export const firstOf = (places: Place[]) => places.reduce((first, one) => (one.time < first.time ? one : first));

/** So many are made in a time. */
const piecesIn = (time: number, product: Product) => time / workFor(product, 1);

/** Those that fit, or else all. */
function fitting<T>(all: T[], fits: (one: T) => boolean) {
  const some = all.filter(fits);
  return some.length ? some : all;
}

/** In an assembly plant, products are packed last, on lines of their own. */
const canDo = ({ type, kind }: Machine, { route }: Plan, share?: ProcessTask) =>
  type !== 'ASSEMBLY' || !share || (share.workCentre === route?.workCentres.at(-1)) === (kind === 'packing');

/** Takes what customers order, and gives it to the machines. */
export class Planner {
  readonly places: Place[];
  /** Orders that still lie here: until the eve of their start, the user has time to allot them himself. */
  readonly #openPlans: Plan[] = [];
  readonly #operatorIds: Set<string>;
  #openedPlans = 0;

  constructor(
    readonly plant: Plant,
    readonly operators: Person[],
  ) {
    this.#operatorIds = new Set(operators.map(({ id }) => id));
    this.places = plant.machines.map((machine) => {
      const luck = dice(machine.id, 'work');
      const begin = plant.ledger.since - luck.whole(0, 2 * day) + luck.whole(0, 59) * minute;
      return { machine, luck, running: [], time: machine.rests ? Infinity : begin };
    });
  }

  isOperator = (id: string) => this.#operatorIds.has(id);

  /** Who works on a task: nobody speaks for the user. */
  operatorOf = ({ operator, machine }: Task) =>
    this.isOperator(operator.id) ? operator : dice(machine.id, 'operator').pick(this.operators);

  /** Gives every machine work for the coming days. */
  plan() {
    const { places } = this;
    const { moulds, ledger } = this.plant;
    const { clock } = ledger;
    const now = clock.now();
    const takenUntil = new Map<Mould | undefined, number>();
    const take = (place: Place, { mould, expectedEnd }: Task) => {
      place.time = Math.max(place.time, expectedEnd);
      takenUntil.set(mould, Math.max(takenUntil.get(mould) ?? 0, expectedEnd));
    };
    const freeMoulds = ({ time }: Place) =>
      moulds.filter((mould) => mould.status === '0' && (takenUntil.get(mould) ?? 0) <= time);

    for (const place of places) {
      const { machine } = place;
      place.time = machine.rests ? Infinity : now;
      for (const task of machine.tasks.filter(({ state }) => state !== '3').sort(inOrder)) {
        // What can't begin in time is put off, unless the user has planned it.
        if (task.state !== '2' && this.isOperator(task.operator.id)) task.putOff(place.time);
        take(place, task);
        if (task.state === '0' && task.deeds[0]!.time < now - day) this.#check(task, now);
      }
    }
    for (const plan of this.#openPlans.filter(({ start }) => start < now + day)) {
      const parts = openPartsOf(this.plant, plan);
      if (!parts.length) this.#openPlans.splice(this.#openPlans.indexOf(plan), 1);
      for (const part of parts) {
        const ready = this.#readyOf(part);
        if (!ready) continue;
        const { product } = part.plan;
        const able = places.filter(({ machine }) => canDo(machine, part.plan, part.share));
        const place = firstOf(fitting(able, ({ machine }) => canHold(machine, product)));
        const isIts = (mould: Mould) => mould.product === product;
        const mould = freeMoulds(place).find(isIts) ?? moulds.find(isIts);
        const quantity = Math.min(ready, rounded(piecesIn(60 * hour, product))); // the rest tomorrow
        take(place, this.#give(place, { ...part, quantity }, mould, place.luck.pick(this.operators)));
      }
    }
    for (let next = firstOf(places); next.time < clock.today + days().ahead * day; next = firstOf(places)) {
      take(next, this.order(next, freeMoulds(next)));
    }
    const from = clock.today + (this.#openedPlans ? 7 * day : 0); // the first ones were ordered a week ago
    const waiting = this.#openPlans.filter(({ start }) => start >= now + day).length;
    for (let n = 0; n < 30 - waiting; n++) {
      this.#openPlans.push(openPlan(this.plant, this.#openedPlans++, clock.today - n * 5 * hour, from));
    }
  }

  /** How much of a part can be given to a machine. A step goes on with what is good of the one before it, once that is done. */
  #readyOf({ plan, share, quantity }: OpenPart) {
    const before = share && plan.processTasks[plan.processTasks.indexOf(share) - 1];
    if (!before) return quantity;
    const tasks = this.plant.tasks.filter(({ processTask }) => processTask === before);
    if (openQuantityOf(this.plant, before) || tasks.some(({ state }) => state !== '3')) return 0;
    share.quantity = Math.min(share.quantity, sum(tasks.map(({ totals }) => totals.good)));
    return openQuantityOf(this.plant, share);
  }

  /** A customer orders something, and the machine is to make it next. */
  order(place: Place, moulds: Mould[]) {
    const { plant, operators } = this;
    const { luck, machine, time } = place;
    const { between, pick, whole } = luck;
    const mould = moulds.length ? pick(fitting(moulds, (one) => canHold(machine, one.product))) : undefined;
    const product = mould?.product ?? pick(plant.products);
    const no = plant.ledger.newTaskNo(machine, time);
    const plan: Plan = {
      ...newPlan(plant, product, time),
      no: `P${no}`,
      orderNo: `DD${no.slice(1, 7)}${padded(whole(1, 60), 2)}`,
      customer: pick(plant.names.customers),
      quantity: rounded(piecesIn(between(8, 60) * hour, product)),
      due: time + whole(3, 9) * day,
      written: plant.plans.length % 2 ? { [machine.type === 'IMM' ? 'remarks' : 'comments']: plant.names.planNote } : {},
    };
    const shares = plan.route?.workCentres.map((centre) => shareOf(plan, centre)).filter((one) => canDo(machine, plan, one));
    const share = shares && pick(shares);
    if (share) plan.processTasks = [share];
    plant.plans.push(plan);
    return this.#give(place, { plan, share, quantity: plan.quantity }, mould, pick(operators), no);
  }

  #give(place: Place, { plan, share, quantity }: OpenPart, mould: Mould | undefined, by: Person, no?: string) {
    const { plant } = this;
    const { machine, time } = place;
    const task = new Task(no ?? plant.ledger.newTaskNo(machine, time), plan, machine, mould, by, time, quantity);
    task.processTask = share;
    const now = plant.ledger.clock.now();
    const at = Math.max(plan.createdAt, Math.min(time, now) - day);
    task.deeds.push({ time: at, what: '新增任务单', by: by.name });
    this.#check(task, Math.min(at + hour, now));
    plant.tasks.push(task);
    machine.tasks.push(task);
    return task;
  }

  /** What begins later is left to the user. */
  #check(task: Task, time: number) {
    if (task.plannedStart >= this.plant.ledger.clock.today + 3 * day) return;
    task.checked = true;
    task.deeds.unshift({ time, what: '审核', by: this.operatorOf(task).name });
  }
}
