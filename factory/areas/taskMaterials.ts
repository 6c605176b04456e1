/*
 * Shows what materials a task needs and has received, and moves materials from one task to
 * another. The figures come from `suppliesOf`, rounded for display. A transfer changes no supply
 * directly: it adds movements to the plant's ledger.
 */
import { amountOf, get, post, refuse } from '../area';
import { rounded, suppliesOf } from '../store/materials';
import type { Task } from '../store/Task';
import { taskOf, taskRow } from './task';

/**
 * Status '2' means nothing is missing, '1' that some is prepared but not enough, '0' that none is.
 * With 10 needed, 4 prepared and 6 missing it is '1'.
 */
const materialsOf = (task: Task) =>
  suppliesOf(task).map(({ material, needed, received, transferred, returned, prepared, missing }) => ({
    materialId: material.id,
    materialName: material.name,
    materialNo: material.no,
    spec: material.spec,
    unit: material.unit,
    status: !missing ? '2' : prepared ? '1' : '0',
    shouldPrepareNum: rounded(needed),
    preparedNum: rounded(prepared),
    returnNum: rounded(returned),
    actualReceiveNum: rounded(received),
    actualTransferNum: rounded(transferred),
    actualReturnNum: rounded(returned),
    ifOpt: '0',
  }));

export default [
  get('v1/{imm,cnc,assembly}/GET/getMaterialInfo', (call) => materialsOf(taskOf(call))),
  get('v1/{imm,cnc,assembly}/GET/findTaskMaterialInfo', (call) => materialsOf(taskOf(call))),
  get('v1/{imm,cnc,assembly}/GET/getTaskDetails', (call) => {
    const task = taskOf(call);
    return { ...taskRow(task, call), shotQty: task.quantity, taskComments: task.written.taskComments ?? '' };
  }),
  post('v1/{imm,cnc,assembly}/POST/addTransferRecord', (call) => {
    // The request names two tasks, so `taskOf` is told which field to read.
    const from = taskOf(call, 'transferOutTaskNo');
    const to = taskOf(call, 'transferInTaskNo');
    if (from === to) refuse('转入任务单不能是原任务单');
    const { ledger } = call.plant;
    const materials = JSON.parse(call.need('materialTransferJson')) as { materialId: string; transferNum: string }[];
    // Builds the complete list before anything is booked, so a material that the giving task does
    // not have is refused while the ledger is still untouched.
    const moved = materials.map(({ materialId, transferNum }) => ({
      material: suppliesOf(from).find(({ material }) => material.id === materialId)?.material ?? refuse('物料不存在'),
      quantity: amountOf(transferNum),
    }));
    for (const { material, quantity } of moved) {
      // The two movements share material, user and time, and cancel out: moving 5 books -5 for the
      // giver and 5 for the taker. Each gets a `labels` array of its own.
      const both = { material, how: 'transferred', recycled: 0, by: call.user, time: call.store.clock.now() } as const;
      ledger.movements.push(
        { ...both, labels: [], task: from, quantity: -quantity },
        { ...both, labels: [], task: to, quantity },
      );
    }
  }),
];
