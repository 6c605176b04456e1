/*
 * Turns the forms for planned work into a plan with its tasks, and applies later edits to one of
 * those tasks. Both requests end in `take`, which sets the times through `schedule`, writes the
 * other fields under the names in `recordNames` and then looks up the program's name. The numbers
 * of plan and order live on the plan, so both handlers part them from the fields they pass to
 * `take`.
 */
import { type Call, post } from '../area';
import { schedule } from '../store/dispatch';
import type { Plant } from '../store/Plant';
import type { Task } from '../store/Task';
import { programsOf } from './chooseProcess';
import { addPlan } from './plans';
import { taskOf } from './task';
import { edit, write } from './taskForms';
import { addFromForm } from './taskOperations';

/** What the record of a task calls the fields of its forms. */
const recordNames: Record<string, string> = {
  specModel: 'specificationModel',
  specifications: 'specificationModel',
  materialNo: 'materialId',
  materialsNo: 'materialId',
  materialsName: 'materialName',
  planNote: 'planComments',
  productProgram: 'programId',
};

type Form = Record<string, string | undefined>;

/** The times of a task, in its form and in that of the plan; they are kept as the task's own. */
export function take(task: Task, { taskStartTime, taskEndTime, taskFinishTime, taskCompTime, ...form }: Form, plant: Plant) {
  schedule(task, taskStartTime, taskEndTime ?? taskFinishTime ?? taskCompTime);
  write(task, form, recordNames);
  // Has to follow `write`, since the form may just have set `programId`, for instance through
  // `productProgram`. If no program matches, the written name stays as it is.
  const program = programsOf(plant).find(({ programId }) => programId === task.written.programId);
  if (program) task.written.programName = program.name;
}

/** A plan, with a task for each of its steps. */
function addPlanAndTasks(call: Call) {
  const { params, plant, need } = call;
  const { workOrderData, processList, planCount, workRouterId, ...whole } = params;
  const { planNo: _number, orderNo: _order, ...described } = whole;
  // `whole` is spread last, so a `qty` or `processRouteId` sent under its own name wins over
  // `planCount` and `workRouterId`.
  const plan = addPlan({ ...call, params: { qty: planCount, processRouteId: workRouterId, ...whole } }, []);
  for (const step of JSON.parse(workOrderData ?? processList ?? need('processList')) as Form[]) {
    const { workOrderId, workCenterMergeId, deviceId, allocCount, ...rest } = step;
    // An `allocCount` that is missing, zero or not a number is passed on as undefined, not as 0 or
    // NaN.
    const task = addFromForm(call, plan, { machineId: deviceId, ...rest }, Number(allocCount) || undefined);
    task.processTask = plan.processTasks.find(
      ({ workCentre: { id, procedures } }) => id === workCenterMergeId || procedures.some((one) => one.id === workOrderId),
    );
    task.urgent = plan.urgent;
    // The step's own fields come after those of the plan and override them.
    take(task, { ...described, ...rest }, plant);
  }
  return { planId: plan.id };
}

/** The numbers of plan and order are the plan's. */
function editTask(call: Call) {
  const task = taskOf(call);
  const { planNo, processTaskNo, orderNo, taskStartTime, taskFinishTime, taskCompTime, ...form } = call.params;
  edit({ ...call, params: form }, recordNames);
  take(task, { taskStartTime, taskFinishTime, taskCompTime }, call.plant);
  // The plan is shared, so a new number shows on its other tasks too; without one the old number
  // stays.
  task.plan.no = planNo ?? processTaskNo ?? task.plan.no;
  task.plan.orderNo = orderNo ?? task.plan.orderNo;
}

export default [
  post('nimbra_cnc_produce_task/{v1/cnc/POST/addTask,v2/assembly/POST/addProducePlanAndTask}', addPlanAndTasks),
  post('nimbra_cnc_produce_task/{v1/cnc/POST/editTaskDetails,v2/assembly/POST/editProduceTask}', editTask),
];
