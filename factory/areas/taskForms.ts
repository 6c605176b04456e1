import { type Call, post, refuse } from '../area';
import { note } from '../store/dispatch';
import { addPlan } from './plans';
import { taskOf } from './task';
import { addFromForm } from './taskOperations';

/** What a form says of a task; what it leaves out stays. */
function edit(call: Call) {
  const { plant, params } = call;
  const task = taskOf(call);
  const { key: _key, systemType: _type, language: _language, taskNo: _no, ...sent } = params;
  const quantity = Number(sent.planQuantity ?? sent.shotNum ?? sent.qty);
  const machineId = sent.macId ?? sent.machineId;
  const machine = plant.machines.find(({ id }) => id === machineId);
  if (machineId && !machine) refuse('设备不存在');
  if (machine && machine !== task.machine) {
    task.machine.tasks.splice(task.machine.tasks.indexOf(task), 1);
    machine.tasks.push(task);
    task.machine = machine;
  }
  task.mould = plant.moulds.find(({ id, no }) => id === sent.moldId || no === sent.moldNo) ?? task.mould;
  if (quantity) task.quantity = quantity;
  if (sent.urgent) task.urgent = sent.urgent === '1' || sent.urgent === 'true';
  Object.assign(task.written, sent);
  note(task, '编辑任务单', call.user);
}

export default [
  post('v2/POST/addTask', (call) => {
    const plan = addPlan(call);
    const task = addFromForm(call, plan, call.params, Number(call.params.taskQty) || undefined);
    plan.quantity ||= task.quantity;
    return task.no;
  }),
  // These make the plan together with a task for each step that has a machine.
  post('nimbra_cnc_produce_task/{v1/cnc/POST/addTask,v2/assembly/POST/addProducePlanAndTask}', (call) => {
    const plan = addPlan(call);
    const steps = JSON.parse(call.params.workOrderData ?? call.need('processList')) as Record<string, string>[];
    for (const [n, step] of steps.entries()) {
      if (step.machineId || step.macId)
        addFromForm(call, plan, step, Number(step.qty) || undefined).processTask = plan.processTasks[n];
    }
    return { planId: plan.id };
  }),
  post('{v3/POST/editTaskDetails,nimbra_cnc_produce_task/{v1/cnc/POST/editTaskDetails,v2/assembly/POST/editProduceTask}}', edit),
  post('v1/POST/batchEditTaskDetails', (call) => {
    for (const no of call.need('taskNo').split(',')) edit({ ...call, need: () => no });
  }),
];
