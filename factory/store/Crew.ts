import { areLinePacked, pack } from './boxes';
import { defectReasons, madeWith } from './catalogue';
import { day, hour, second } from './Clock';
import { dice } from './dice';
import { openStopOf, runningOn } from './dispatch';
import type { Defect, Report } from './Ledger';
import { controlSteps, State } from './Machine';
import { shiftAt } from './periods';
import { firstOf, type Place, Planner } from './Planner';
import type { Mould, Person, Plan, Plant } from './Plant';
import type { repairing } from './reworks';
import { newPlan } from './seed';
import type { supply } from './seedMaterial';
import { sum } from './sum';
import { Task } from './Task';

/** Whatever somebody has had in his hands, he has so long to go on with, before others do it for him. */
const patience = hour / 2;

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
 * What the people of a plant do day by day: they plan tasks, begin and end them, and report on them. The plant's history is their work. In a
 * factory that runs they go on with it, so that who comes back the next morning, or after a week, finds a plant at work.
 */
export class Crew {
  /** Who brings the machines their material. */
  supplier?: ReturnType<typeof supply>;
  /** Who repairs what assembly lines send back. */
  repairers?: ReturnType<typeof repairing>;
  readonly #planner: Planner;
  /** The pieces that the user, or somebody else, has entered or reported himself. */
  #others: { task: Task; time: number; pieces: number }[] = [];
  /** Bad pieces that are still to be reported: the next report also speaks of them. */
  #noted: Defect[] = [];
  #nextPlanning: number;

  constructor(
    readonly plant: Plant,
    operators: Person[],
    readonly head: Person,
  ) {
    const { clock } = plant.ledger;
    this.#planner = new Planner(plant, operators);
    this.#endDay();
    this.#nextPlanning = clock.today + 16 * hour;
    if (this.#nextPlanning <= clock.now()) this.#nextPlanning += day;
  }

  /** They do all that there has been to do since the last time. */
  goOn() {
    const { clock } = this.plant.ledger;
    for (; this.#nextPlanning <= clock.now(); this.#nextPlanning += day) {
      clock.during(this.#nextPlanning, () => this.#endDay());
    }
    this.#work();
    this.supplier?.takeBack();
    this.repairers?.goOn();
  }

  #endDay() {
    this.#work();
    this.#checkReports();
    this.#planner.plan();
    this.supplier?.askAhead();
  }

  /** Ends what is done, begins what comes next, and reports: one after the other, as time goes on. */
  #work() {
    const { tasks, ledger } = this.plant;
    const { places, isOperator } = this.#planner;
    const now = ledger.clock.now();
    this.#others = [
      ...ledger.reports
        .filter((one) => !isOperator(one.reporterId))
        .map(({ task, time, good }) => ({ task, time, pieces: good })),
      ...ledger.defects.filter(
        ({ by, report }) =>
          !(report && isOperator(report.reporterId)) && !this.#planner.operators.some(({ name }) => name === by),
      ),
    ];
    this.#noted = ledger.defects.filter(({ report }) => !report);
    for (const place of places) this.#look(place);
    for (let next = firstOf(places); next.time <= now; next = firstOf(places)) {
      this.#changeOver(next);
      this.#look(next);
    }
    for (const { running } of places) for (const { task } of running) this.#report(task);
    // What others have ended they may want to report themselves.
    for (const task of tasks) if (task.endedAt !== undefined && task.endedAt + patience <= now) this.#report(task);
  }

  /** What a machine works on, and when that has to change. */
  #look(place: Place) {
    const { machine } = place;
    if (!machine.tasks.length) return; // its first one comes when its time has
    place.running = runningOn(machine).map((task) => ({ task, due: this.#dueOf(task) }));
    if (place.running.length) place.time = Math.min(...place.running.map(({ due }) => due));
    else if (machine.rests || openStopOf(machine)) place.time = Infinity;
    else place.time = Math.max(machine.setAt ?? 0, ...machine.tasks.map(({ deeds }) => deeds[0]!.time)) + patience;
  }

  /** When its operator ends a task: a little late, as some pieces are no good. A later step has no more to go on with than it was given. */
  #dueOf(task: Task) {
    const { ledger } = this.plant;
    const isLater = task.plan.processTasks.indexOf(task.processTask!) > 0;
    const done = ledger.madeAt(task, Math.ceil(task.quantity * (isLater ? 1 : 1.015))) ?? Infinity;
    const touched = Math.max(task.deeds[0]!.time, ...ledger.in(this.#others, { task }).map(({ time }) => time));
    return Math.max(done + second, touched + patience);
  }

  #changeOver(place: Place) {
    const { machine, time } = place;
    const done = place.running.filter(({ due }) => due <= time);
    for (const { task } of done) this.#end(task, time);
    if (done.length < place.running.length) return;
    place.running = [];
    machine.letGo(time);
    if (!machine.rests) this.#begin(this.#nextFor(place), time);
  }

  /** What waits for the machine, or else something new. A mould is on one machine at a time: if it is taken, another one like it will do. */
  #nextFor(place: Place) {
    const { machine, time } = place;
    const taken = new Set<Mould | undefined>();
    for (const { running } of this.#planner.places) for (const { task } of running) taken.add(task.mould);
    const isFree = (mould: Mould) => mould.status === '0' && !taken.has(mould);
    const waiting = machine.tasks // whoever has suspended one has a day to begin it again
      .filter(({ state, suspended, deeds }) => state === '1' && (!suspended || deeds[0]!.time < time - day))
      .sort((a, b) => a.plannedStart - b.plannedStart);
    for (const task of waiting) {
      const { mould } = task;
      if (!mould || isFree(mould)) return task;
      const other = this.plant.moulds.find((one) => one.product === mould.product && isFree(one));
      if (!other) continue;
      task.mould = other;
      return task;
    }
    return this.#planner.order(place, this.plant.moulds.filter(isFree));
  }

  #begin(task: Task, time: number) {
    const { machine, operator } = task;
    machine.ledger.begin(task, time);
    task.suspended = false;
    task.deeds.unshift({ time, what: '切单', by: this.#planner.operatorOf(task).name });
    this.supplier?.bring(task);
    for (const [n, step] of controlSteps.entries()) machine.controls.set(step, time + (n + 1) * (hour / 2));
    if (!this.#planner.isOperator(operator.id)) {
      task.bringForward(time); // else it stays as the user has planned it
      return;
    }
    // Plans leave time for stops, but not always enough; and a machine is not always free when it should be.
    const { between, chance } = dice(machine.id, 'plan', machine.tasks.indexOf(task));
    task.plannedEnd = time + task.workTime * between(1.1, 1.5);
    task.plannedStart = time - (chance(0.1) ? between(1, 4) * hour : 0);
    if (task.mould && this.#dueOf(task) === Infinity) this.#addCompanions(task);
  }

  /** Some moulds make several products at once: there is a task for each. */
  #addCompanions(first: Task) {
    const { plant } = this;
    const { machine, mould, operator, plannedStart } = first;
    for (const [n, product] of madeWith(plant, mould!).entries()) {
      const no = `${first.no}-${n + 2}`;
      const { createdAt } = first.plan;
      const own = { ...newPlan(plant, product, plannedStart), createdAt, no: `P${no}`, quantity: first.quantity };
      const plan: Plan = { ...first.plan, ...own, parent: undefined };
      const task = new Task(no, plan, machine, mould, operator, plannedStart);
      task.together = first.together;
      first.together.push(task);
      machine.ledger.begin(task, first.startedAt);
      task.plannedEnd = first.plannedEnd;
      task.checked = true;
      task.deeds.push(...first.deeds);
      plant.plans.push(plan);
      plant.tasks.push(task);
      machine.tasks.push(task);
      this.supplier?.bring(task);
    }
  }

  #end(task: Task, time: number) {
    const { machine } = task;
    const { ledger } = machine;
    const by = this.#planner.operatorOf(task);
    ledger.end(task, time);
    task.endedAt = time;
    task.deeds.unshift({ time, what: '结束', by: by.name });
    this.#report(task);
    if (this.plant.machines.indexOf(machine) % 4) return;
    // Machines record their stops by themselves; some operators also enter one.
    const { pick } = dice(machine.id, 'stop', machine.tasks.indexOf(task));
    const stops = ledger.stops({ machine, from: Math.max(task.startedAt!, time - day), to: time });
    const stop = pick(stops.filter(({ state, reasonId, to }) => state === State.idle && reasonId && to));
    if (stop) ledger.say(stop, { by, endedBy: pick(this.#planner.operators) });
  }

  /** What its operator says of a task: every few hours that some pieces were no good, and at the end of the shift how many were good. */
  #report(task: Task) {
    const { endedAt, machine, product } = task;
    const { ledger, clock } = machine;
    const end = endedAt ?? clock.now();
    let from = task.reportedUntil ?? task.startedAt ?? end;
    const { between, pick } = dice(machine.id, 'report', from - clock.firstDay);
    const { id, name } = this.#planner.operatorOf(task);
    // Lines pack by themselves; at some machines, people do.
    const packs = machine.type !== 'ASSEMBLY' && dice(machine.id, 'packs').chance(0.3);
    while (from < end) {
      const shift = shiftAt(product.names, from);
      const isOver = endedAt !== undefined || shift.to <= end;
      const to = isOver ? Math.min(shift.to, end) : from + Math.max(between(0.5, 2) * hour, from - shift.from);
      if (to > end) break;
      const made = ledger.made({ task, from, to });
      // What comes to be packed has been tested.
      const pieces = made < 25 || areLinePacked(task.plan, task.processTask) ? 0 : Math.ceil(made * between(0.002, 0.012));
      // Whoever has ended a task may speak of it only then.
      const others = ledger.in(this.#others, { task, from, to: to === endedAt ? Infinity : to });
      task.unreported += made - pieces - sum(others.map((one) => one.pieces));
      const [time, written] = [to - 1, { shiftId: shift.id }];
      let report: Report | undefined;
      if (isOver && task.unreported > 0) {
        report = {
          id: ledger.newId('RP'),
          task,
          mode: '0',
          good: task.unreported,
          personIds: id,
          personNames: name,
          reporter: name,
          reporterId: id,
          time,
          check: '0',
          checker: undefined,
          checkedAt: undefined,
          written,
        };
        if (packs) reportBoxes(report);
        ledger.reports.push(report);
        task.unreported = 0;
        for (const defect of this.#noted) if (defect.task === task) defect.report ??= report;
      }
      const reasonId = pick(defectReasons(product.names, product.type)).id;
      if (pieces) {
        const defect: Defect = { id: ledger.newId('CP'), task, reasonId, pieces, time, by: name, report, written };
        ledger.defects.push(defect);
        if (!report) this.#noted.push(defect);
      }
      from = to;
    }
    task.reportedUntil = from;
  }

  /** Once a day, somebody checks what was reported of tasks that have ended. */
  #checkReports() {
    const { reports, clock } = this.plant.ledger;
    for (const [n, report] of reports.entries()) {
      if (report.check !== '0' || report.task.state !== '3' || !this.#planner.isOperator(report.reporterId)) continue;
      report.check = '1';
      report.checker = this.head.name;
      report.checkedAt = Math.min(clock.now(), report.time + (1 + (n % 9)) * hour);
    }
  }
}
