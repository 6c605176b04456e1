import { type Call, get, post, refuse } from '../area';
import { needsOf, rounded } from '../store/materials';
import { receiptsOf } from '../store/requisitions';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { taskOf, taskRow } from './task';

/** Material that has gone from one task to another. */
interface Transfer {
  from: Task;
  to: Task;
  materialId: string;
  quantity: number;
}
const transfers = kept<Transfer[]>(() => []);

/** What a task needs, and what other tasks have left to it. */
function materialsFor(task: Task, { store }: Call) {
  const own = needsOf(task);
  const came = transfers(store).filter(({ to, materialId }) => to === task && own.every(({ id }) => id !== materialId));
  const others = came.flatMap(({ from, materialId }) => needsOf(from).filter(({ id }) => id === materialId));
  return [...own, ...new Map(others.map((material) => [material.id, { ...material, needed: 0 }])).values()];
}

function materialsOf(task: Task, call: Call) {
  const { store } = call;
  const sum = (found: { quantity: number | string }[]) => found.reduce((total, { quantity }) => total + Number(quantity), 0);
  return materialsFor(task, call).map(({ id, name, no, spec, needed }) => {
    const moved = transfers(store).filter(({ materialId }) => materialId === id);
    const fetched = receiptsOf(store, task).filter(({ material }) => material.id === id);
    const received = sum([...fetched, ...moved.filter(({ to }) => to === task)]);
    return {
      materialId: id,
      materialName: name,
      materialNo: no,
      spec,
      unit: 'kg',
      status: received < Number(rounded(needed)) ? '1' : '2',
      shouldPrepareNum: rounded(needed),
      preparedNum: rounded(received),
      returnNum: '0',
      actualReceiveNum: rounded(received),
      actualTransferNum: rounded(sum(moved.filter(({ from }) => from === task))),
      actualReturnNum: '0',
      ifOpt: '0',
    };
  });
}

export default [
  get('v1/{imm,cnc,assembly}/GET/getMaterialInfo', (call) => materialsOf(taskOf(call), call)),
  get('v1/{imm,cnc,assembly}/GET/findTaskMaterialInfo', (call) => materialsOf(taskOf(call), call)),
  get('v1/{imm,cnc,assembly}/GET/getTaskDetails', (call) => {
    const task = taskOf(call);
    return { ...taskRow(task, call), shotQty: task.quantity, taskComments: task.written.taskComments ?? '' };
  }),
  post('v1/{imm,cnc,assembly}/POST/addTransferRecord', (call) => {
    const from = taskOf(call, 'transferOutTaskNo');
    const to = taskOf(call, 'transferInTaskNo');
    if (from === to) refuse('转入任务单不能是原任务单');
    const materials = JSON.parse(call.need('materialTransferJson')) as { materialId: string; transferNum: string }[];
    for (const { materialId, transferNum } of materials) {
      const quantity = Number(transferNum) || refuse('请输入物料数量');
      transfers(call.store).push({ from, to, materialId, quantity });
    }
  }),
];
