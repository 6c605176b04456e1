/*
 * Splits a plan among work centres and turns each share into tasks for machines. Routes find a
 * share by its id with shareOf, which also gives the plan it belongs to. Tasks point back to their
 * share through processTask, and shareRow uses that link to work out how much is allotted, what is
 * open and how far the work has come.
 */
import { amountOf, type Call, get, post, refuse } from '../area';
import { toMinute } from '../store/Clock';
import { beginAtOnce, openQuantityOf, removeTask } from '../store/dispatch';
import type { Plan, ProcessTask } from '../store/Plant';
import { namedIn } from '../store/sentForms';
import { inUsersLanguage } from '../words';
import { planOf, planRow } from './plans';
import { take } from './stepForms';
import { taskRow } from './task';
import { addFromForm } from './taskOperations';

/** The share that is asked for of one work centre in a plan. */
const shareOf = ({ plant, need }: Call) =>
  plant.plans
    .flatMap((plan) => plan.processTasks.map((share) => ({ plan, share })))
    .find(({ share }) => share.id === need('processTaskId')) ?? refuse('工序任务不存在');

export function shareRow(share: ProcessTask, plan: Plan, call: Call) {
  const { workCentre, quantity, no } = share;
  const tasks = call.plant.tasks.filter(({ processTask }) => processTask === share);
  const open = openQuantityOf(call.plant, share);
  // While something is open, '3' means partly allotted and '0' that there is no task yet. With
  // nothing open, '2' means that every task has state '3', and '1' that some have not. For a
  // quantity of 100 with 40 open and one task, the row says 60 allotted, 40 still to allot and
  // status '3'.
  const allotStatus = open ? (tasks.length ? '3' : '0') : tasks.every(({ state }) => state === '3') ? '2' : '1';
  const { planId: _, ...whole } = planRow(plan, call);
  // Later entries win: the plan's row comes first, then what was written for this share, then the
  // values worked out here. A start date written for the share thus replaces the one of the plan.
  return {
    ...whole,
    ...share.written,
    processTaskId: share.id,
    processTaskNo: no,
    name: call.type === 'CNC' ? `${plan.product.name} · ${workCentre.name}` : workCentre.name,
    workCenterId: workCentre.id,
    workCenterName: workCentre.name,
    workCenterMergeId: workCentre.id,
    // In CNC plants each is a single step.
    processId: workCentre.procedures[0]?.id,
    processName: workCentre.procedures[0]?.name,
    processType: workCentre.procedures[0]?.kind,
    qty: String(quantity),
    allotQty: String(quantity - open),
    canAllotQty: String(open),
    allotStatus,
    allowEdit: allotStatus === '2' ? '0' : '1',
    contentList: [
      { title: '计划单号', content: no, iconType: 'planNo' },
      { title: '计划数量', content: String(quantity), iconType: 'taskQty' },
      { title: '已分配', content: String(quantity - open), iconType: 'allot' },
      { title: '未分配', content: String(open), iconType: 'qty' },
      { title: '计划开始时间', content: share.written.planStartDate ?? toMinute(plan.start), iconType: 'taskStartTime' },
    ],
    procedureList: workCentre.procedures.map((procedure) => ({
      procedureId: procedure.id,
      processNo: procedure.no,
      processName: procedure.name,
      procedureType: procedure.kind,
    })),
    ...(call.type === 'ASSEMBLY' && { taskList: tasks.map((task) => taskRow(task, call)) }), // CNC plants list them by themselves
  };
}

/** In place of what runs there, if the form says so. */
function giveToMachine(call: Call) {
  // Looked up first, so that an unknown share is refused before a task is added.
  const { share, plan } = shareOf(call);
  const { qty, taskStartTime, taskCompTime, taskComments, programId, urgent, needCut } = call.params;
  const task = addFromForm(call, plan, call.params, amountOf(qty));
  // This link makes the task count as one of the share's; without it shareRow would not list it
  // and deleting the share would leave it behind.
  task.processTask = share;
  task.urgent = urgent === '1';
  take(task, { taskStartTime, taskCompTime, taskComments, programId }, call.plant);
  if (needCut === '1') beginAtOnce([task], call.user);
  return task.no;
}

/** What each work centre does of a plan, in CNC and assembly plants. */
export default inUsersLanguage([
  get('nimbra_cnc_produce_task/{v1/cnc/GET/plannedDistribution,v2/assembly/GET/getProcessTaskByPlanId}', (call) => {
    const plan = planOf(call);
    return plan.processTasks.map((share) => shareRow(share, plan, call));
  }),
  get('nimbra_cnc_produce_task/{v1/cnc/GET/getProcessTaskDetails,v2/assembly/GET/getProcessTaskById}', (call) => {
    const { share, plan } = shareOf(call);
    return shareRow(share, plan, call);
  }),
  post('nimbra_cnc_produce_task/{v1/cnc/POST/planAllocation,v2/assembly/POST/allotTask}', giveToMachine),
  post('nimbra_cnc_produce_task/{v1/cnc,v2/assembly}/POST/editProcessTask', (call) => {
    const { share } = shareOf(call);
    const { processTaskNo, qty, planStartDate, planFinishDate, urgent, comments } = call.params;
    share.no = processTaskNo ?? share.no;
    // A quantity that is missing, empty, zero or not a number keeps the old one, so a share cannot
    // be set to 0 here.
    share.quantity = Number(qty) || share.quantity;
    // These four stay with the share, in written, and leave the plan itself unchanged.
    const sent = { planStartDate, planFinishDate, urgent, comments };
    Object.assign(share.written, namedIn(sent, Object.keys(sent)));
  }),
  post('nimbra_cnc_produce_task/v1/{cnc,assembly}/POST/deleteProcessTask', (call) => {
    const { share, plan } = shareOf(call);
    // The tasks go before their share, so none is left pointing to a share that no plan has. The
    // filter makes its own array, so the loop does not depend on plant.tasks while tasks are being
    // removed from it.
    for (const task of call.plant.tasks.filter(({ processTask }) => processTask === share)) removeTask(call.plant, task);
    plan.processTasks.splice(plan.processTasks.indexOf(share), 1);
  }),
]);
