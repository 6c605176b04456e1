/*
 * Carries tasks through their states: checking, suspending, ending, reopening, deleting, and
 * putting them in place of others on a machine. Most requests first collect their tasks with
 * `tasksOf` or `findTasks`, which refuse unless each number exists and its task is in a permitted
 * state, and then pass them to the dispatch functions of the store. `changeOver` serves both ways
 * of replacing running tasks and reports moulds that were fetched from elsewhere. `machineOf` and
 * `addFromForm` are shared with the other task areas.
 */
import { Answer, type Call, get, post, refuse } from '../area';
import { machineWith, mouldName, shotsOf } from '../store/catalogue';
import { addTask, end, note, removePlan, removeTask, reopen, replace, runningOn, schedule, suspend } from '../store/dispatch';
import { isUnderRepair } from '../store/repairs';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';
import { stateOf } from './moulds';
import { ofTasks, taskOf } from './task';

/** "1": who begins a task scans its mould. */
export const mouldScan = kept(() => ({ isOn: '0' }));

/** The tasks whose numbers a field holds, joined by commas; they must be in one of these states. */
const tasksOf = ({ plant, need }: Call, states: string, field = 'taskNo') => findTasks(plant.tasks, need(field), states);
/**
 * `states` lists the permitted states as single digits: '0' awaits its check, '1' is checked, '2'
 * runs and '3' has ended, so '01' means not yet begun. The whole list is resolved before the
 * caller gets it, so one bad number is refused before any task is changed.
 */
const findTasks = (tasks: Task[], numbers: string, states: string) =>
  numbers.split(',').map((no) => {
    const task = tasks.find((task) => task.no === no) ?? refuse(`任务单 ${no} 不存在`);
    return states.includes(task.state) ? task : refuse(`任务单 ${no} 的状态已改变`);
  });

/** What somebody has checked stays, until he takes that back. */
export const isDeletable = ({ state }: Task) => state === '0';

/**
 * An undefined id matches no machine and is refused like an unknown one.
 */
export const machineOf = ({ plant }: Call, id: string | undefined) =>
  plant.machines.find((machine) => machine.id === id) ?? refuse('设备不存在');

/** Tasks begin on a machine in place of others. Says which moulds other machines had. */
function changeOver(call: Call, running: Task[], next: Task[]) {
  const { user, plant } = call;
  // Asks where the moulds are before `replace` begins the new tasks, while they are still on their
  // old machines. A task without a mould, or whose mould is on its own machine already, adds an
  // empty list, which `flatMap` drops.
  const taken = next.flatMap(({ mould, machine }) => {
    const from = mould && machineWith(plant, mould);
    return from && from !== machine ? inLanguage(call, `模具 ${mould.no} 从 ${from.name} 调来，那里的任务已挂起`) : [];
  });
  replace(running, next, user);
  // Two tasks that share a mould would give the same sentence twice; the set keeps one.
  return [...new Set(taken)];
}

export default [
  post(ofTasks('POST/taskCheck'), (call) => {
    for (const task of tasksOf(call, '0')) {
      task.checked = true;
      note(task, '审核', call.user);
    }
  }),
  post(ofTasks('POST/taskAgainstCheck'), (call) => {
    for (const task of tasksOf(call, '1')) {
      task.checked = false;
      note(task, '反审核', call.user);
    }
  }),
  get(ofTasks('GET/findStopReason', 'v1/imm'), (call) =>
    tasksOf(call, '012')
      .map(({ hangUpReason }) => hangUpReason)
      .find(Boolean),
  ),
  post(ofTasks('POST/hangUpTask'), (call) => {
    for (const task of tasksOf(call, '2')) suspend(task, call.user, call.need('reason'));
  }),
  post(ofTasks('POST/endTask'), (call) => {
    // Anything that has not ended yet can be ended, whether it was begun or not.
    for (const task of tasksOf(call, '012')) end(task, call.user);
  }),
  post('v2/POST/reOpenTask', (call) => {
    for (const task of tasksOf(call, '3')) reopen(task, call.user);
  }),
  post(ofTasks('POST/deleteTask'), (call) => {
    const task = taskOf(call);
    // A checked task has to lose its check through `taskAgainstCheck` before it can be deleted.
    if (!isDeletable(task)) refuse(`任务单 ${task.no} 的状态已改变`);
    // '1' removes the plan the task belongs to; any other value removes just the task.
    if (call.need('deletePlan') === '1') removePlan(call.plant, task.plan);
    else removeTask(call.plant, task);
  }),

  // What runs on the machine gives way, and the tasks begin.
  post(ofTasks('POST/taskSingleCut'), (call) => {
    // Maps machine ids to task numbers, as in {"7": "T1,T2"}.
    const data = JSON.parse(call.need('data')) as Record<string, string>;
    const taken = Object.entries(data).flatMap(([id, numbers]) => {
      const machine = machineOf(call, id);
      // Whatever runs on the machine gives way. The numbers are looked up among this machine's own
      // tasks, so one that belongs to another machine counts as not existing.
      return changeOver(call, runningOn(machine), findTasks(machine.tasks, numbers, '01'));
    });
    return new Answer({ msg: taken.join('\n') });
  }),
  post(ofTasks('POST/swopTask'), (call) => {
    // Unlike `taskSingleCut`, this request names the tasks that give way, and they must be
    // running.
    const running = tasksOf(call, '2', 'oldTaskNo');
    const next = tasksOf(call, '01', 'newTaskNo');
    return new Answer({ msg: changeOver(call, running, next).join('\n') });
  }),

  get(
    '{v2/GET/getTaskAssociatedDeviceMoldStatus,nimbra_cnc_produce_task/v1/{cnc,assembly}/GET/getTaskAssociatedDeviceStatus}',
    (call) =>
      tasksOf(call, '0123').map((task) => {
        const { machine, mould } = task;
        // Undefined without a mould, which turns the three mould flags below to 0. A mould in
        // state '1' is reported as producing only if it is on another machine than the task's,
        // since its own machine is no obstacle.
        const state = mould && stateOf(call.store, mould);
        return {
          macId: machine.id,
          macName: machine.name,
          isDeviceFix: isUnderRepair(call.store, machine) ? 1 : 0,
          isDeviceMaintenance: 0,
          moldId: mould?.id,
          moldName: mould && mouldName(mould),
          isMoldFix: state === '3' || state === '4' ? 1 : 0,
          isMoldMaintenance: state === '2' ? 1 : 0,
          isMoldProduce: state === '1' && machineWith(call.plant, mould!) !== machine ? 1 : 0,
        };
      }),
  ),
  get('v2/GET/checkMoldStatus', (call) => {
    const { plant, need } = call;
    // Ids that match no mould are passed over without a refusal.
    const moulds = plant.moulds.filter(({ id }) => need('moldIds').split(',').includes(id));
    // A mould can give two warnings, one for being in use and one for its age. A mould with
    // exactly `life` shots gives none for age yet.
    const warnings = moulds.flatMap((mould) => {
      const machine = machineWith(plant, mould);
      return [
        ...(machine ? [`模具 ${mould.no} 正在 ${machine.name} 上生产`] : []),
        ...(shotsOf(plant, mould) > mould.life ? [`模具 ${mould.no} 已超过使用寿命`] : []),
      ];
    });
    return inLanguage(
      call,
      warnings.map((msg) => ({ msg })),
    );
  }),
  get('v1/GET/getCheckScanCode', ({ store, need }) => need('scanCode') && mouldScan(store).isOn),
  get('v2/GET/exitNotChoseTask', (call) => {
    const chosen = tasksOf(call, '01', 'taskNos');
    // Finds checked tasks left out of the choice that share both order number and mould with a
    // chosen one. Two tasks without a mould count as sharing it. The answer is '0' when there is
    // such a task and '1' when there is none.
    const isForgotten = (task: Task) =>
      task.state === '1' &&
      !chosen.includes(task) &&
      chosen.some(({ plan, mould }) => plan.orderNo === task.plan.orderNo && mould === task.mould);
    return { exitNotChoseTaskFlag: call.plant.tasks.some(isForgotten) ? '0' : '1' };
  }),
];

/** Gives the plan's product to the machine that a form names. */
export function addFromForm(call: Call, plan: Task['plan'], form: Record<string, string | undefined>, quantity?: number) {
  // The machine is looked up while the arguments are built, so an unknown one is refused before a
  // task exists. An unknown `moldId` is no error: the task is then added without a mould.
  const task = addTask(call.plant, {
    plan,
    machine: machineOf(call, form.machineId ?? form.macId),
    mould: call.plant.moulds.find(({ id }) => id === form.moldId),
    by: call.user,
    quantity,
  });
  // Takes the first of four names for the start and sets no end; `addTo` in the task forms
  // schedules again with both.
  schedule(task, form.taskStartDate ?? form.taskStartTime ?? form.startTime ?? form.planStartTime);
  return task;
}
