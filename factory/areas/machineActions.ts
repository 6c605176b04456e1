import { type Call, get, post, refuse } from '../area';
import { type Machine, State } from '../store/Machine';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { flowOf, followed, runningTasks } from './machineDetail';
import { stopReasons } from './task';

/** The stops that people have entered, by machine. */
export const enteredStops = kept(() => new Map<Machine, string>());

/** "1": defective products are weighed, not counted. */
export const defectiveEntry = kept(() => ({ mode: '0' }));

const machineOf = ({ plant, need }: Call, field: string) =>
  plant.machines.find(({ id }) => id === need(field)) ?? refuse('设备不存在');

/** The tasks of an operation, which must be in production. */
const tasksOf = ({ plant, need }: Call) =>
  need('taskNo')
    .split(',')
    .map((no) => plant.tasks.find((task) => task.no === no && task.state === '2') ?? refuse(`任务单 ${no} 不在生产中`));

/** A machine whose last task has gone stands idle. */
function rest(call: Call, tasks: Task[]) {
  for (const { machine } of tasks) if (!runningTasks(call, machine).length) machine.state = State.idle;
}

export default [
  post('v2/POST/deviceSpecialAttention', (call) => {
    const { store, user, need } = call;
    const key = `${user.id} ${machineOf(call, 'macId').id}`;
    if (need('isCancel') === '1') followed(store).delete(key);
    else followed(store).add(key);
  }),

  post('changeMold/v2/POST/checkInspectionFlow', (call) => {
    call.need('mode');
    return { stopReasonName: enteredStops(call.store).get(machineOf(call, 'deviceId')) };
  }),
  post('changeMold/v1/POST/endChangeMold', (call) => {
    flowOf(call.store).get(machineOf(call, 'deviceId'))!.add('changeMoldStatus');
  }),
  post('changeMold/v1/POST/endDebugging', (call) => {
    const done = flowOf(call.store).get(machineOf(call, 'deviceId'))!;
    if (!done.has('changeMoldStatus')) refuse('请先结束换模');
    done.add('debugStatus');
  }),

  get('v1/GET/getProduceDefectiveEntryMode', ({ store }) => defectiveEntry(store)),

  get('{v1/imm,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/findStopReason', (call) =>
    tasksOf(call)
      .map((task) => stopReasons(call.store).get(task))
      .find(Boolean),
  ),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/hangUpTask', (call) => {
    const tasks = tasksOf(call);
    for (const task of tasks) {
      task.suspended = true;
      stopReasons(call.store).set(task, call.need('reason'));
    }
    rest(call, tasks);
  }),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/endTask', (call) => {
    const tasks = tasksOf(call);
    for (const task of tasks) task.endedAt = task.machine.clock.now();
    rest(call, tasks);
  }),
];
