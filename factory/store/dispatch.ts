import { day, hour } from './Clock';
import { type Machine, State } from './Machine';
import type { Mould, Person, Plan, Plant, ProcessTask } from './Plant';
import { Task } from './Task';

// Which machine works on what, and when. Whoever changes that does it here, so that all pages say the same.

/** What a machine works on now. */
export const runningOn = (machine: Machine) => machine.tasks.filter(({ state }) => state === '2');

/** What of a plan nobody has been told to make yet, or what one of its work centres has still to be told. */
export const openQuantity = (plant: Plant, plan: Plan) =>
  plan.processTasks.length
    ? Math.max(...plan.processTasks.map((share) => openQuantityOf(plant, share)))
    : Math.max(0, plan.quantity - sumOf(plant.tasks.filter((task) => task.plan === plan)));
export const openQuantityOf = ({ tasks }: Plant, share: ProcessTask) =>
  Math.max(0, share.quantity - sumOf(tasks.filter(({ processTask }) => processTask === share)));
const sumOf = (tasks: Task[]) => tasks.reduce((sum, { quantity }) => sum + quantity, 0);

/** When a machine has done what it has been given. */
export const freeFrom = ({ tasks, clock }: Machine) =>
  Math.max(clock.now(), ...tasks.filter(({ state }) => state === '2').map(({ endedAt }) => endedAt));

/** Writes down what was done with a task. */
export const note = (task: Task, what: string, by: Person, remark?: string) =>
  task.deeds.unshift({ time: task.machine.clock.now(), what, by: by.name, remark });

interface NewTask {
  plan: Plan;
  machine: Machine;
  mould?: Mould;
  by: Person;
  quantity?: number;
  startedAt?: number;
  processTask?: ProcessTask;
}

/** Gives a machine something to make; it waits to be checked. */
export function addTask(plant: Plant, { plan, machine, mould, by, quantity, startedAt, processTask }: NewTask) {
  const { clock, type } = machine;
  const count = Math.max(plant.tasks.length, ...plant.tasks.map(({ no }) => Number(no.slice(1)) || 0)); // some may be deleted
  const no = `${type[0]}${String(count + 1).padStart(6, '0')}`;
  const task = new Task(no, plan, machine, mould, by, Math.max(startedAt ?? freeFrom(machine), clock.now() + hour), quantity);
  task.checked = false;
  task.processTask = processTask;
  task.deeds.length = 0;
  note(task, '新增任务单', by);
  plant.tasks.push(task);
  machine.tasks.push(task);
  return task;
}

/** Moves a task in time, with what has been made of it. */
function move(task: Task, startedAt: number) {
  const { finished } = task;
  task.endedAt = startedAt + Math.max(hour, task.endedAt - task.startedAt);
  task.startedAt = startedAt;
  task.finished = finished;
}

/** A machine whose last task has gone stands idle. */
const rest = (machine: Machine) => {
  if (!runningOn(machine).length) machine.state = State.idle;
};

/** Makes a task that waits when a form says. */
export function schedule(task: Task, startedAt: number, endedAt: number) {
  if (task.state > '1') return;
  task.startedAt = Math.max(startedAt, task.machine.clock.now() + hour);
  task.endedAt = Math.max(endedAt, task.startedAt + hour);
}

/** Lets a task wait for another day. */
export function putOff(task: Task, isSuspended: boolean) {
  move(task, task.machine.clock.now() + day);
  task.suspended = isSuspended;
  task.checked = true;
  rest(task.machine);
}

export function begin(task: Task) {
  const { machine } = task;
  move(task, machine.clock.now());
  task.suspended = false;
  if (machine.state !== State.working) machine.state = State.working;
}

/** Begins tasks in place of others, which then wait until somebody begins them again. */
export function replace(running: Iterable<Task>, next: Task[], by: Person) {
  for (const task of running) {
    task.hangUpReason = '切单';
    putOff(task, true);
    note(task, '挂起', by, task.hangUpReason);
  }
  next.forEach(begin);
}
/** The same with all that their machines work on. */
export const beginAtOnce = (tasks: Task[], by: Person) =>
  replace(new Set(tasks.flatMap(({ machine }) => runningOn(machine))), tasks, by);

export function end(task: Task) {
  task.endedAt = task.machine.clock.now();
  task.startedAt = Math.min(task.startedAt, task.endedAt);
  task.suspended = false;
  rest(task.machine);
}

/** Ends a task, and gives what it has not made to another machine. */
export function transfer(
  plant: Plant,
  task: Task,
  { quantity = Math.max(0, task.quantity - task.finished), ...to }: Omit<NewTask, 'plan' | 'processTask'>,
) {
  end(task);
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
  rest(task.machine);
}

/** With all that was made of it, plans of its parts included. */
export function removePlan(plant: Plant, plan: Plan) {
  for (const task of plant.tasks.filter((task) => task.plan === plan)) removeTask(plant, task);
  for (const part of plant.plans.filter(({ parent }) => parent === plan)) removePlan(plant, part);
  drop(plant.plans, plan);
}
