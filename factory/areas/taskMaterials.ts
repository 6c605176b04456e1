import { type Call, get, post } from '../area';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { taskOf, taskRow } from './task';

/** What has been handed from one task to another: pieces of a material by task. */
const handedOn = kept(() => new Map<Task, number>());

/** The material that a task needs, and how much of it is there. */
function materialOf(task: Task, { store }: Call) {
  const needed = Math.ceil((task.quantity * 12.5) / 1000);
  const received = task.state > '1' ? needed : Math.round(needed / 2);
  return {
    materialId: `M${task.product.id}`,
    materialName: task.product.material,
    materialNo: `CL-${task.product.no}`,
    spec: '25kg/袋',
    unit: 'kg',
    status: received < needed ? '0' : '1',
    shouldPrepareNum: String(needed),
    preparedNum: String(received),
    returnNum: '0',
    actualReceiveNum: String(received),
    actualTransferNum: String(handedOn(store).get(task) ?? 0),
    actualReturnNum: '0',
    ifOpt: 1,
  };
}

export default [
  get('v1/{imm,cnc,assembly}/GET/getMaterialInfo', (call) => [materialOf(taskOf(call), call)]),
  get('v1/{imm,cnc,assembly}/GET/findTaskMaterialInfo', (call) => [materialOf(taskOf(call), call)]),
  get('v1/{imm,cnc,assembly}/GET/getTaskDetails', (call) => {
    const task = taskOf(call);
    return { ...taskRow(task, call), shotQty: task.quantity, taskComments: task.written.taskComments ?? '' };
  }),
  post('v1/{imm,cnc,assembly}/POST/addTransferRecord', (call) => {
    const task = taskOf(call, 'transferOutTaskNo');
    taskOf(call, 'transferInTaskNo');
    const materials = JSON.parse(call.need('materialTransferJson')) as { transferNum: string }[];
    const before = handedOn(call.store).get(task) ?? 0;
    handedOn(call.store).set(
      task,
      materials.reduce((sum, { transferNum }) => sum + Number(transferNum), before),
    );
  }),
];
