import { type Machine, State } from './Machine';
import type { Mould, Person, Plan, Plant, ProcessTask } from './Plant';
import { Task } from './Task';

// Which machine works on what, and when. Whoever changes that does it here, so that all pages say the same.

/** What a machine works on now. */
export const runningOn = (machine: Machine) => machine.tasks.filter(({ state }) => state === '2');

const places: Record<string, number> = { 2: 0, 0: 1, 1: 1, 3: 2 };
/** As lists have them: what runs comes first, then what waits, and then what has ended, the latest first. */
export const inOrder = (a: Task, b: Task) =>
  places[a.state]! - places[b.state]! || (b.endedAt ?? 0) - (a.endedAt ?? 0) || a.plannedStart - b.plannedStart;

/** What of a plan nobody has been told to make yet, or what one of its work centres has still to be told. */
export const openQuantity = (plant: Plant, plan: Plan) =>
  plan.processTasks.length
    ? Math.max(...plan.processTasks.map((share) => openQuantityOf(plant, share)))
    : Math.max(0, plan.quantity - sumOf(plant.tasks.filter((task) => task.plan === plan)));
export const openQuantityOf = ({ tasks }: Plant, share: ProcessTask) =>
  Math.max(0, share.quantity - sumOf(tasks.filter(({ processTask }) => processTask === share)));
/** What one machine can be given of a plan. */
export interface OpenPart {
  plan: Plan;
  share?: ProcessTask;
  quantity: number;
}
/** All that nobody has been told to make yet: of the plans of its parts, if it has any, and of each of their work centres. */
export function openPartsOf(plant: Plant, whole: Plan): OpenPart[] {
  const parts = plant.plans.filter(({ parent }) => parent === whole);
  const plans = parts.length ? parts : plant.plans.filter((plan) => plan === whole); // it may have been deleted
  return plans
    .flatMap((plan): OpenPart[] =>
      plan.processTasks.length
        ? plan.processTasks.map((share) => ({ plan, share, quantity: openQuantityOf(plant, share) }))
        : [{ plan, quantity: openQuantity(plant, plan) }],
    )
    .filter(({ quantity }) => quantity);
}
const sumOf = (tasks: Task[]) => tasks.reduce((sum, { quantity }) => sum + quantity, 0);

/** When a machine will have done all that it has been given. */
export const freeFrom = ({ clock, tasks }: Machine) =>
  Math.max(clock.now(), ...tasks.filter(({ state }) => state !== '3').map(({ expectedEnd }) => expectedEnd));

/** Writes down what was done with a task. */
export const note = (task: Task, what: string, by: Person, remark?: string) =>
  task.deeds.unshift({ time: task.machine.clock.now(), what, by: by.name, remark });

interface NewTask {
  plan: Plan;
  machine: Machine;
  mould?: Mould;
  by: Person;
  quantity?: number;
  processTask?: ProcessTask;
}

/** Gives a machine something to make; it waits to be checked. */
export function addTask(plant: Plant, { plan, machine, mould, by, quantity, processTask }: NewTask) {
  const no = plant.ledger.newTaskNo(machine, plant.ledger.clock.now());
  const task = new Task(no, plan, machine, mould, by, freeFrom(machine), quantity);
  task.processTask = processTask;
  note(task, '新增任务单', by);
  plant.tasks.push(task);
  machine.tasks.push(task);
  return task;
}

/** When a task is to be made, as a form says. */
export function schedule(task: Task, start?: string, end?: string) {
  task.plannedStart = Date.parse(start ?? '') || task.plannedStart;
  if (end) task.plannedEnd = Date.parse(end);
}

/** The stop that somebody has entered for a machine, and that goes on. */
export const openStopOf = (machine: Machine) =>
  machine.ledger.stops({ machine, from: machine.clock.now() }).find(({ by, to }) => by && !to);

/** Somebody says that a machine stands still. The stop before ends with that: a machine has one reason at a time. */
export function stop(machine: Machine, said: { by: Person; reasonId: string; note?: string; customs?: string }) {
  if (openStopOf(machine)) endStop(machine, said.by);
  machine.state = machine.state === State.working ? State.idle : machine.state;
  const [begun] = machine.ledger.stops({ machine, from: machine.clock.now() });
  machine.ledger.say(begun!, said);
}

/** A machine works again, or waits for the next task. */
export function endStop(machine: Machine, by: Person) {
  const open = openStopOf(machine);
  if (open) machine.ledger.say(open, { endedBy: by });
  machine.state = runningOn(machine).length ? State.working : State.idle;
}

/** A machine whose last task has gone stands idle. */
const rest = (machine: Machine) => {
  if (!runningOn(machine).length && !openStopOf(machine)) machine.state = State.idle;
};

/** A mould is on one machine at a time: what another one makes with it has to wait. */
export function fetchMould(mould: Mould, machine: Machine, by: Person) {
  const others = machine.ledger.runs({ mould }).filter((run) => !run.to && run.machine !== machine);
  for (const { task } of others) suspend(task, by, task.product.names.mouldTaken(machine.name));
}

function run(task: Task, by: Person) {
  const { machine, mould } = task;
  if (mould) fetchMould(mould, machine, by);
  if (machine.ledger.runs({ machine }).at(-1)?.mould !== mould) machine.controls.clear();
  machine.ledger.begin(task);
}

export function begin(task: Task, by: Person) {
  const { machine } = task;
  run(task, by);
  task.bringForward(machine.clock.now());
  task.suspended = false;
  if (machine.state !== State.working) endStop(machine, by);
  note(task, '切单', by);
}

/** Lets a task wait until somebody begins it again. */
export function suspend(task: Task, by: Person, reason: string) {
  task.machine.ledger.end(task);
  task.suspended = true;
  task.hangUpReason = reason;
  rest(task.machine);
  note(task, '挂起', by, reason);
}

export function end(task: Task, by: Person) {
  task.machine.ledger.end(task);
  task.endedAt = task.machine.clock.now();
  task.suspended = false;
  rest(task.machine);
  note(task, '结束', by);
}

/** A task that had ended waits again. */
export function reopen(task: Task, by: Person) {
  task.endedAt = undefined;
  task.suspended = true;
  task.checked = true;
  note(task, '重新打开', by);
}

/** Begins tasks in place of others, at one moment: no machine has stood still between them. */
export function replace(running: Iterable<Task>, next: Task[], by: Person) {
  const { clock } = next[0]!.machine;
  clock.during(clock.now(), () => {
    for (const task of running) suspend(task, by, task.product.names.replaced);
    for (const task of next) begin(task, by);
  });
}
/** The same with all that their machines work on. */
export const beginAtOnce = (tasks: Task[], by: Person) =>
  replace(new Set(tasks.flatMap(({ machine }) => runningOn(machine))), tasks, by);

/** Gives a task to another machine, or another mould: if it runs, it goes on there. */
export function moveTo(task: Task, machine: Machine, mould: Mould | undefined, by: Person) {
  const before = task.machine;
  if (machine === before && mould === task.mould) return;
  const runs = task.state === '2';
  if (runs) machine.ledger.end(task);
  if (machine !== before) {
    drop(before.tasks, task);
    machine.tasks.push(task);
  }
  Object.assign(task, { machine, mould });
  if (!runs) return;
  run(task, by);
  rest(before);
}

/** Ends a task, and gives what it has not made to another machine. */
export function transfer(
  plant: Plant,
  task: Task,
  { quantity = Math.max(0, task.quantity - task.done), ...to }: Omit<NewTask, 'plan' | 'processTask'>,
) {
  end(task, to.by);
  note(task, '转单', to.by, to.machine.name);
  task.quantity -= quantity;
  const { plan, processTask } = task;
  const next = addTask(plant, { ...to, plan, processTask, quantity });
  next.checked = task.checked;
  return next;
}

const drop = <T>(list: T[], item: T) => void (list.includes(item) && list.splice(list.indexOf(item), 1));

/** The plan gets back what the task was to make of it. */
export function removeTask(plant: Plant, task: Task) {
  drop(plant.tasks, task);
  drop(task.machine.tasks, task);
  plant.ledger.forget(task);
  rest(task.machine);
}

/** With all that was made of it, plans of its parts included. */
export function removePlan(plant: Plant, plan: Plan) {
  for (const task of plant.tasks.filter((task) => task.plan === plan)) removeTask(plant, task);
  for (const part of plant.plans.filter(({ parent }) => parent === plan)) removePlan(plant, part);
  drop(plant.plans, plan);
}
