/*
 * Answers what the app asks about one task: its details, its log, the steps of its plan and what
 * has passed each step. The requests find the task with `taskOf` and then shape it, either as
 * titled rows for display or as named fields for forms. The tables of passed pieces and packed
 * boxes first find the task that does the step, then list its output as functions, and `tableOf`
 * calls only those on the page asked for.
 */
import { Answer, type Call, get, Page } from '../area';
import { areLinePacked, boxesOf } from '../store/boxes';
import { colorIdOf, mouldName, planNoteOf } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { openQuantity } from '../store/dispatch';
import { materialsOf, pigmentOf, weightsOf } from '../store/materials';
import { shiftAt } from '../store/periods';
import { codeOf } from '../store/pieces';
import type { Procedure } from '../store/Plant';
import type { Task } from '../store/Task';
import { deedIn, inLanguage, wordsFor } from '../words';
import { programsOf } from './chooseProcess';
import { ofTasks, taskOf, taskRow } from './task';
import { isDeletable } from './taskOperations';

/**
 * Shared by the detail routes of moulding and of the other plants, so a change here reaches both.
 * The mould's fields are undefined for a task without one.
 */
const headOf = (task: Task) => ({
  taskNo: task.no,
  taskNumber: task.no,
  urgent: task.urgent ? 1 : 0,
  productId: task.product.id,
  productName: task.product.name,
  productPic: task.product.pictures[0],
  allProductPic: task.product.pictures.join(),
  orderState: task.state,
  stoped: task.suspended ? 1 : 0,
  moldId: task.mould?.id,
  moldName: task.mould && mouldName(task.mould),
  planQty: String(task.quantity),
  completeQty: String(task.done),
  haveBom: 1,
});

/** What the first tab of a task says, as the server words it. */
const rowsOf = (task: Task, call: Call) => {
  const { plan, product, mould, machine, operator } = task;
  const t = wordsFor(call);
  // `isLink` depends on `linkType` not being empty. The text '0' is not empty, so the row of the
  // product, with type '0', is a link just as those with '1' and '2' are; a row that gives no type
  // gets 0.
  const row = (title: string, value: string | number, linkType = '', relativeId = '') => ({
    title,
    value: String(value),
    isLink: linkType ? 1 : 0,
    linkType,
    relativeId,
  });
  // The order here is the order in the answer. Rows about the mould are present only if the task
  // has one. The note falls back to an empty text, since `String` would otherwise print the word
  // "undefined".
  return [
    row(t.task_no, task.no),
    row(t.plan_no, plan.no, '2', plan.id),
    row(t.order_number, plan.orderNo),
    row(t.product_name, product.name, '0', product.id),
    row(t.product_no, product.no),
    ...(mould ? [row(t.mold_no, mould.no, '1', mould.id), row(t.one_mold_output_label, product.pieces)] : []),
    row(machine.type === 'ASSEMBLY' ? t.task_production_line_label : t.task_device_label, machine.name),
    row(t.task_start_time, toMinute(task.plannedStart)),
    row(t.task_end_time_label, toMinute(task.plannedEnd)),
    row(t.material_name, product.material),
    row(t.product_color, product.color),
    row(t.customer, plan.customer),
    row(t.task_note_label, task.written.taskComments ?? task.written.taskDescription ?? ''),
    row(t.enteredBy, operator.name),
  ];
};

const procedureRow = ({ id, no, name }: Procedure) => ({ procedureId: id, procedureNo: no, procedureName: name });

/** What a CNC machine runs for the task's step: as its form says, or else as the disk of programs has it. */
export const programFor = ({ plant }: Pick<Call, 'plant'>, { product, processTask, machine, written }: Task) =>
  machine.type === 'CNC'
    ? programsOf(plant).find(({ parent, procedureId, programId }) =>
        written.programId
          ? programId === written.programId
          : parent === product.id && procedureId === processTask?.workCentre.procedures[0]?.id,
      )
    : undefined;

/** All that is known of a task, under the names that its forms read; what they have sent comes last and wins. */
function taskDetail(task: Task, call: Call) {
  const { no, plan, product, mould, machine, operator } = task;
  const program = programFor(call, task);
  // The shift in which the task really started or, until it has, the one in which it is planned to
  // start.
  const shift = shiftAt(product.names, task.startedAt ?? task.plannedStart);
  // Only the first material of the product fills the fields for id and number; they are undefined
  // if it has none.
  const [material] = materialsOf(product);
  const pigment = pigmentOf(product);
  const weights = weightsOf(product);
  // The order of the spreads matters. The fields below replace those of `taskRow` that have the
  // same name, so `finishQty` is here `task.done` and not the count made. `task.written` has to
  // stay last for the values sent in forms to win. `customVo` is read from the written `customs`,
  // and becomes an empty list when nothing was written.
  return {
    ...taskRow(task, call),
    taskNumber: no,
    orderState: task.state,
    planNumber: plan.no,
    orderNumber: plan.orderNo,
    productNumber: product.no,
    partnum: product.no,
    partNum: product.no,
    mouldName: mould && mouldName(mould),
    mouldNumber: mould?.no,
    singleMoldNo: String(product.pieces),
    taskMachine: machine.name,
    shift: shift.name,
    shiftId: shift.id,
    taskEndTime: toMinute(task.plannedEnd),
    materialId: material?.id,
    materialNumber: material?.no,
    materialName: product.material,
    specificationModel: product.material,
    colorPowderNumber: pigment?.no,
    colorPowderName: pigment?.name,
    colorId: '1',
    productColorId: colorIdOf(product),
    productColorName: product.color,
    productColor: product.color,
    taskListCreator: operator.name,
    taskChangePerson: operator.name,
    planQuantity: task.quantity,
    finishQuantity: task.done,
    finishQty: task.done,
    qty: task.quantity,
    partId: product.id,
    noAssignPlanQty: String(openQuantity(call.plant, plan)),
    planPlanQty: String(plan.quantity),
    productWeight: String(weights.piece),
    unitPackage: String(task.perBox),
    headWeight: String(weights.sprue),
    moldPosition: mould?.position,
    machineType: machine.model,
    connectWay: machine.type === 'IMM' ? '1' : null,
    isTestMold: 0,
    haveBom: 1,
    realPlanNote: planNoteOf(plan),
    planComments: planNoteOf(plan),
    processRouteId: plan.route?.id,
    processRouteName: plan.route?.name,
    workCenterId: task.processTask?.workCentre.id,
    workCenterName: task.processTask?.workCentre.name,
    processTaskNo: plan.no,
    processNo: task.processTask?.workCentre.procedures[0]?.no,
    procedureList: task.processTask && task.processTask.workCentre.procedures.map(procedureRow),
    isOnlyOneWorkCenter: plan.processTasks.length < 2 ? 1 : 0,
    programId: program?.programId,
    programName: program?.name,
    customVo: JSON.parse(task.written.customs || '[]') as unknown,
    ...task.written,
  };
}

/** What the state of a task makes of the step that it does: "3" goes on, "4" is done. */
const stepStates: Record<string, string> = { 2: '3', 3: '4' };
/**
 * Also takes no task at all, for a step that nobody does yet: the state is then '0', the
 * percentage '0.0' and the counts '0'. A task in state '2' with a rate of 33.333 gives '3' and
 * '33.3'; states '0' and '1' give '0'.
 */
const progressOf = (task?: Task) => ({
  processState: stepStates[task?.state ?? ''] ?? '0',
  finishPercent: (task?.rate ?? 0).toFixed(1),
  finishQty: String(task?.totals.made ?? 0),
  actInstockNum: String(task?.totals.reported ?? 0),
  defectiveNum: String(task?.totals.bad ?? 0),
});

/** The task that does a step of the plan, if there is one: not the one that is asked about, where another work centre does it. */
function tasksOfStep(call: Call) {
  const task = taskOf(call);
  // Steps are compared by the work centre's id, which the app sends as `processId`.
  const share = task.plan.processTasks.find(({ workCentre }) => workCentre.id === call.need('processId'));
  // The task asked about stands first in the search, so it is preferred if it does the step
  // itself; otherwise the first task of the plant with that step is taken. The result has at most
  // one task, and none if nobody does the step, which leaves the table empty. If the plan has no
  // step at that work centre, the task asked about is used.
  return share ? [task, ...call.plant.tasks].filter(({ processTask }) => processTask === share).slice(0, 1) : [task];
}

/** One page of a table that the server lays out; only its rows are made. */
function tableOf(call: Call, titles: string[], rows: (() => string[])[]) {
  // Each row is a function, so the page can be cut by counting alone. Only the rows on it are
  // worked out on the next line, which spares looking up the code and time of every piece made.
  const page = new Page(rows, call.params.pageIndex);
  const reportData = (page.data as typeof rows).map((row) => ({ data: row().map((value) => ({ value })) }));
  // The rows of the page are replaced by the table, while what else the page holds, such as its
  // numbering, is kept. This has to come after `page.data` has been read.
  return Object.assign(page, { data: { reportCate: titles.map((title) => ({ title: inLanguage(call, title) })), reportData } });
}

export default [
  get(ofTasks('GET/isOnlyOneTaskOfPlan'), (call) => {
    const { plan } = taskOf(call);
    // Plans are compared as objects, not by number, so two plans with the same number are not
    // mixed up.
    return { isOnlyOne: call.plant.tasks.filter((task) => task.plan === plan).length === 1 ? '1' : '0' };
  }),
  get(ofTasks('GET/judgeWhetherTaskListCanBeDeleted'), (call) => ({ canIDeleteIt: isDeletable(taskOf(call)) ? '1' : '0' })),

  get(ofTasks('GET/taskSingleOperationRecord'), (call) =>
    taskOf(call).deeds.map(({ time, what, by, remark }) => ({
      timeYM: toMinute(time).slice(0, 10),
      timeHM: toMinute(time).slice(11),
      operationContent: deedIn(call, { what }),
      operationPerson: by,
      remark: remark ?? '',
    })),
  ),

  get(ofTasks('GET/getTaskDetailInfo'), (call) => taskDetail(taskOf(call), call)),
  get('nimbra_cnc_produce_task/v2/assembly/GET/getProduceTaskById', (call) => taskDetail(taskOf(call), call)),
  // In moulding plants the head of a task stands beside `data`, which holds its rows; no code says that all went well.
  get('v2/GET/taskDetailsDetails', (call) => {
    const task = taskOf(call);
    return new Answer({ ...headOf(task), data: rowsOf(task, call), code: undefined });
  }),
  get('nimbra_cnc_produce_task/{v1/cnc,v3/assembly}/GET/taskDetailsDetails', (call) => {
    const task = taskOf(call);
    // A task that is not tied to a step has no centre; its `workCenterName` and `processList` are
    // then undefined.
    const centre = task.processTask?.workCentre;
    // The steps keep the order of the plan and are numbered from '1'. For the progress of a step
    // the task asked about is tried first, then the others of the plant, so with several tasks on
    // one step the one being viewed is shown.
    return {
      ...headOf(task),
      workCenterName: centre?.name,
      isreOnlyOneWorkCenter: task.plan.processTasks.length < 2 ? 1 : 0,
      taskListContent: rowsOf(task, call),
      processList: centre?.procedures.map(procedureRow),
      taskProcessList: task.plan.processTasks.map((step, sort) => ({
        ...progressOf([task, ...call.plant.tasks].find(({ processTask }) => processTask === step)),
        processId: step.workCentre.id,
        // The app knows by this that a step packs.
        processNo: areLinePacked(task.plan, step) ? '系统' : step.workCentre.procedures[0]!.no,
        processName: step.workCentre.name,
        sort: String(sort + 1),
      })),
    };
  }),

  // What has passed a step, the latest first: the pieces, or the boxes that they were packed into.
  get('nimbra_cnc_info_manage/v3/GET/getProPassRecords', (call) => {
    const rows = tasksOfStep(call).flatMap((task) => {
      const { finished, machine, defects } = task;
      // Holds the codes of the pieces reported as defective. A defect without pieces adds only an
      // empty value, which equals no code and so marks nothing.
      const bad = new Set(defects.map(({ pieces, written }) => pieces && written.uniqueProductCode));
      // Pieces are counted from 1, and `finished - n` runs backwards: with 3 finished, n is 0, 1,
      // 2 and the pieces are 3, 2, 1. The inner function puts off the lookups until the row is
      // needed.
      return Array.from({ length: finished }, (_, n) => () => {
        const code = codeOf(task, finished - n);
        return [code, toMinute(machine.ledger.madeAt(task, finished - n)), bad.has(code) ? 'NG' : 'OK'];
      });
    });
    return tableOf(call, ['产品条码', '过站时间', '结果'], rows);
  }),
  get('nimbra_cnc_info_manage/v1/assembly/GET/getPackRecords', (call) => {
    // `reverse` changes the array in place, which is harmless to the task because `flatMap` has
    // just made a new one.
    const boxes = tasksOfStep(call).flatMap(boxesOf).reverse();
    // The cells match the titles below by position, so a new column needs its title in the same
    // place.
    const rows = boxes.map((box) => () => [box.code, toMinute(box.at()), String(box.pieces.length), box.by]);
    return tableOf(call, ['箱码', '装箱时间', '装箱件数', '装箱人'], rows);
  }),
];
