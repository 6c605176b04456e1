import { type Call, get, post, refuse } from '../area';
import { day, hour } from '../store/Clock';
import { State } from '../store/Machine';
import type { Mould } from '../store/Plant';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { runningTasks } from './machineDetail';
import { stopReasons } from './task';

/** "1": who begins a task scans its mould. */
export const mouldScan = kept(() => ({ isOn: '0' }));

/** The tasks whose numbers a field holds, joined by commas; they must be in one of these states. */
const tasksOf = ({ plant, need }: Call, states: string, field = 'taskNo') => findTasks(plant.tasks, need(field), states);
const findTasks = (tasks: Task[], numbers: string, states: string) =>
  numbers.split(',').map((no) => {
    const task = tasks.find((task) => task.no === no) ?? refuse(`任务单 ${no} 不存在`);
    return states.includes(task.state) ? task : refuse(`任务单 ${no} 的状态已改变`);
  });

/** Moves a task in time, with what has been made of it. */
function move(task: Task, startedAt: number) {
  const { finished } = task;
  task.endedAt = startedAt + Math.max(hour, task.endedAt - task.startedAt);
  task.startedAt = startedAt;
  task.finished = finished;
}

function begin(task: Task) {
  const { machine } = task;
  move(task, machine.clock.now());
  task.suspended = false;
  if (machine.state !== State.working) machine.state = State.working;
}

/** Lets tasks wait for another day. */
function putOff(tasks: Task[]) {
  for (const task of tasks) move(task, task.machine.clock.now() + day);
}

/** A machine whose last task has gone stands idle. */
function rest(call: Call, tasks: Task[]) {
  for (const { machine } of tasks) if (!runningTasks(call, machine).length) machine.state = State.idle;
}

const runsElsewhere = ({ plant }: Call, mould: Mould | undefined, here: Task) =>
  Boolean(mould) && plant.machines.some(({ task }) => task?.mould === mould && task?.machine !== here.machine);

/** Moulds in need of care, by the codes that the app reads. */
const repair = ['3', '4'];
const maintenance = '2';

export default [
  get('{v1/imm,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/findStopReason', (call) =>
    tasksOf(call, '012')
      .map((task) => stopReasons(call.store).get(task))
      .find(Boolean),
  ),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/hangUpTask', (call) => {
    const tasks = tasksOf(call, '2');
    for (const task of tasks) {
      task.suspended = true;
      stopReasons(call.store).set(task, call.need('reason'));
    }
    putOff(tasks);
    rest(call, tasks);
  }),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/endTask', (call) => {
    const tasks = tasksOf(call, '012');
    for (const task of tasks) task.endedAt = task.machine.clock.now();
    rest(call, tasks);
  }),
  post('v2/POST/reOpenTask', (call) => {
    const tasks = tasksOf(call, '3');
    for (const task of tasks) task.suspended = true;
    putOff(tasks);
  }),

  // What runs on the machine ends, and the tasks begin.
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/taskSingleCut', (call) => {
    const data = JSON.parse(call.need('data')) as Record<string, string>;
    for (const [id, numbers] of Object.entries(data)) {
      const machine = call.plant.machines.find((machine) => machine.id === id) ?? refuse('设备不存在');
      const tasks = findTasks(machine.tasks, numbers, '01');
      for (const task of runningTasks(call, machine)) task.endedAt = machine.clock.now();
      tasks.forEach(begin);
    }
  }),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/swopTask', (call) => {
    const running = tasksOf(call, '2', 'oldTaskNo');
    const next = tasksOf(call, '01', 'newTaskNo');
    putOff(running);
    next.forEach(begin);
  }),

  get(
    '{v2/GET/getTaskAssociatedDeviceMoldStatus,nimbra_cnc_produce_task/v1/{cnc,assembly}/GET/getTaskAssociatedDeviceStatus}',
    (call) =>
      tasksOf(call, '0123').map((task) => {
        const { machine, mould } = task;
        return {
          macId: machine.id,
          macName: machine.name,
          isDeviceFix: machine.state === State.fault ? 1 : 0,
          isDeviceMaintenance: 0,
          moldId: mould?.id,
          moldName: mould && `${mould.product.name}模`,
          isMoldFix: mould && repair.includes(mould.status) ? 1 : 0,
          isMoldMaintenance: mould?.status === maintenance ? 1 : 0,
          isMoldProduce: runsElsewhere(call, mould, task) ? 1 : 0,
        };
      }),
  ),
  get('v2/GET/checkMoldStatus', ({ plant, need }) => {
    const moulds = plant.moulds.filter(({ id }) => need('moldIds').split(',').includes(id));
    return moulds.filter(({ shots, life }) => shots > life).map(({ no }) => ({ msg: `模具 ${no} 已超过使用寿命` }));
  }),
  get('v1/GET/getCheckScanCode', ({ store, need }) => need('scanCode') && mouldScan(store).isOn),
  get('v2/GET/exitNotChoseTask', (call) => {
    const chosen = tasksOf(call, '01', 'taskNos');
    const isForgotten = (task: Task) =>
      task.state === '1' &&
      !chosen.includes(task) &&
      chosen.some(({ plan, mould }) => plan.orderNo === task.plan.orderNo && mould === task.mould);
    return { exitNotChoseTaskFlag: call.plant.tasks.some(isForgotten) ? '0' : '1' };
  }),

  get('v1/GET/hasCoproductionTask', (call) => {
    const [task] = tasksOf(call, '0123');
    const others = task!.machine.tasks.filter(({ startedAt, no }) => startedAt === task!.startedAt && no !== task!.no);
    return { hasCoproductionTask: others.length ? '1' : '0' };
  }),
  get('v1/{imm,cnc,assembly}/GET/getTaskDetails', (call) => void tasksOf(call, '0123')),
  get('v1/GET/getBatchTaskDetails', (call) => void tasksOf(call, '0123', 'taskNos')),
  get('nimbra_cnc_produce_task/v3/assembly/GET/taskDetailsDetails', (call) => {
    const [task] = tasksOf(call, '0123');
    return { taskNo: task!.no, isreOnlyOneWorkCenter: Number(task!.no.at(-1)) % 3 ? 1 : 0 };
  }),
];
