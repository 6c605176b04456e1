/*
 * Hands the rest of a task to another machine, alone or with the tasks produced together with it.
 * The three posting routes meet in `handOn`, which creates the new task and fills in times,
 * urgency and written fields from the request. The group route calls it for each part and
 * afterwards links the new tasks with each other.
 */
import { amountOf, type Call, get, post, refuse } from '../area';
import { schedule, transfer } from '../store/dispatch';
import type { Machine } from '../store/Machine';
import type { Task } from '../store/Task';
import { taskOf, taskRow } from './task';
import { machineOf } from './taskOperations';

/** What is left of a task goes to another machine, as the form has it. The plant types have names of their own for the times. */
function handOn(call: Call, task: Task, machine: Machine, own: { quantity?: number; note?: string } = {}) {
  const { plant, params, user } = call;
  // A running task has to be suspended first.
  if (task.state === '2') refuse('请先挂起任务单');
  // Called for its check alone, as the result is dropped, and before `transfer` creates anything.
  // Without a quantity of its own, a task of 100 with 40 done is checked for 60.
  amountOf(own.quantity ?? task.quantity - task.done);
  const mould = plant.moulds.find(({ id }) => id === params.moldId) ?? task.mould;
  const next = transfer(plant, task, { machine, mould, by: user, quantity: own.quantity });
  schedule(
    next,
    params.planStartTime ?? params.taskStartTime ?? params.startTime,
    params.plaFinishTime ?? params.taskCompTime ?? params.endTime,
  );
  // Urgency is not inherited: if the request leaves it out, the new task is not urgent.
  next.urgent = ['1', 'true'].includes(params.urgent ?? '');
  const { moldInsert = '', programId = '', programName = '', customs = '[]' } = params;
  // Fields missing from the request are written as empty here, while the program is touched only
  // if one was sent.
  Object.assign(next.written, { taskComments: own.note ?? params.taskComments ?? '', moldInsert, customs });
  if (programId) Object.assign(next.written, { programId, programName });
  return next;
}

/** Those that still have something to make. */
const openTogether = (task: Task) => task.together.filter(({ quantity, finished }) => finished < quantity);

/**
 * One task of a group as the request lists it; `forwardNum` is text and goes through `amountOf`.
 */
interface Part {
  taskNo: string;
  forwardNum: string;
  taskComments: string | null;
}

export default [
  post('{v2,nimbra_cnc_produce_task/v1/cnc}/POST/taskForwarding', (call) => {
    handOn(call, taskOf(call), machineOf(call, call.need('targetMacId')));
  }),
  post('nimbra_cnc_produce_task/v2/assembly/POST/transferProduceTask', (call) => {
    handOn(call, taskOf(call), machineOf(call, call.need('machineId')));
  }),

  get('v1/GET/hasCoproductionTask', (call) => ({ hasCoproductionTask: openTogether(taskOf(call)).length > 1 ? '1' : '0' })),
  // The task itself is one of them: what is sent names no other.
  get('v1/GET/listCoproductionTask', (call) => {
    const task = taskOf(call);
    // Puts the task first even if it is finished, and filters it from the others so that it does
    // not appear twice.
    return [task, ...openTogether(task).filter((other) => other !== task)].map((one) => taskRow(one, call));
  }),
  post('v1/POST/relayTaskCoproduction', (call) => {
    const machine = machineOf(call, call.need('machineId'));
    const parts = JSON.parse(call.need('coproductionTasks')) as Part[];
    const handed = parts.map(({ taskNo, forwardNum, taskComments }) => {
      const task = taskOf({ ...call, need: () => taskNo });
      // The comment becomes '' and not undefined, because `handOn` would otherwise fall back to
      // the `taskComments` of the whole request.
      return handOn(call, task, machine, { quantity: amountOf(forwardNum), note: taskComments ?? '' });
    });
    // Runs once all have been handed on. The new tasks share one array, which includes the task
    // itself.
    for (const task of handed) task.together = handed;
  }),
];
