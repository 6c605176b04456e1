/*
 * Finds tasks by number and lists them for the app, filtered, grouped and cut into pages. A list
 * request runs from `tasksFor`, which filters and sorts, through `listOf`, which cuts the page, to
 * `arranged`, which groups that page and makes the rows with `taskRow`. The requests about a
 * single task start from `taskOf` or from a production record. The lookup, the row and the card
 * are exported so that other areas show a task in the same way.
 */
import { type Call, get, Page, refuse } from '../area';
import { mouldName } from '../store/catalogue';
import { day, toMinute } from '../store/Clock';
import { sheetTypeOf } from '../store/craftSheets';
import { inOrder } from '../store/dispatch';
import { readinessOf, suppliesOf } from '../store/materials';
import { lately, shiftAt } from '../store/periods';
import { productionRecords, recordNamed } from '../store/productionRecords';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';

/** The path of an operation in moulding plants, and in the others. */
export const ofTasks = (operation: string, version = 'v2') =>
  `{${version},nimbra_cnc_produce_task/v1/{cnc,assembly}}/${operation}`;

const deleted = () => refuse('任务单不存在', '6');
/**
 * A number that matches no task of the plant is refused, so callers can use the result without a
 * check. `field` is for requests that send the number under another name.
 */
export const taskOf = ({ plant, need }: Call, field = 'taskNo') => plant.tasks.find(({ no }) => no === need(field)) ?? deleted();

/** What a card says of a task. */
export const details = ({ quantity, plan, product, mould, machine, operator, plannedStart, processTask }: Task) => [
  { title: '任务数量', content: String(quantity), iconType: 'taskQty' },
  { title: '计划单号', content: plan.no, iconType: 'planNo' },
  { title: '机台名称', content: machine.name, iconType: 'macName' },
  ...(mould ? [{ title: '模具编号', content: mould.no, iconType: 'moldNo' }] : []),
  ...(processTask ? [{ title: '工序', content: processTask.workCentre.name, iconType: 'workOrderType' }] : []),
  { title: '材料名称', content: product.material, iconType: 'matName' },
  { title: '客户名称', content: plan.customer, iconType: 'customerName' },
  { title: '操作员', content: operator.name, iconType: 'cutMan' },
  { title: '开始时间', content: toMinute(plannedStart), iconType: 'taskStartTime' },
];

/** A task as lists have it: the plant types have names of their own for some things, and the app reads either. */
export function taskRow(task: Task, call: Pick<Call, 'type' | 'params'>) {
  const { no, state, suspended, urgent, plan, product, mould, machine, quantity, processTask } = task;
  const { made, bad, reported } = task.totals;
  const isSuspended = suspended ? '1' : '0';
  // The two fields made from this differ for a task that has part of its material:
  // `materialReceiveStatus` is then '0', as if there were none, while `materialReceiveState` is
  // '1'. With 'all' they are '1' and '2'.
  const readiness = readinessOf(task);
  return {
    taskNo: no,
    name: product.name,
    productName: product.name,
    productNo: product.no,
    productId: product.id,
    productPic: product.pictures[0],
    allProductPic: product.pictures.join(),
    planNo: plan.no,
    planId: plan.id,
    orderNo: plan.orderNo,
    customerName: plan.customer,
    color: product.color,
    spec: product.material,
    taskStatus: state,
    taskState: state,
    whetherToSuspend: isSuspended,
    ...(call.type === 'IMM'
      ? { macId: machine.id, macName: machine.name }
      : {
          statusCode: state,
          stoped: isSuspended,
          machineId: machine.id,
          machineName: machine.name,
          shotNum: quantity,
          defectiveNumShow: bad,
          processId: processTask?.workCentre.id,
          processName: processTask?.workCentre.name,
          processType: processTask?.workCentre.procedures[0]?.kind,
          processTaskId: processTask?.id,
        }),
    hangUpReason: suspended ? task.hangUpReason : null,
    urgent: urgent ? '1' : '0',
    materialReceiveStatus: readiness === 'all' ? '1' : '0',
    materialReceiveState: { none: '0', some: '1', all: '2' }[readiness],
    actTaskCompTime: toMinute(task.endedAt) || null,
    isDefaultBoxing: 1,
    moldId: mould?.id,
    moldNo: mould?.no,
    moldName: mould && mouldName(mould),
    output: String(product.pieces),
    planQty: quantity,
    finishQty: made,
    defectiveQty: bad,
    actInstockNum: reported,
    taskStartTime: toMinute(task.plannedStart),
    taskCompTime: toMinute(task.plannedEnd),
    taskListContent: inLanguage(call, details(task)),
  };
}

/** What a list can be arranged by, by the code that the app sends. */
const groupNames: Record<string, (task: Task) => string> = {
  // Tasks without a mould share one group, whose label says that no mould is assigned.
  0: ({ mould }) => mould?.no ?? '未分配模具',
  1: ({ product }) => product.name,
  // The step's work centre names the group; a task without a step goes by the group of its
  // machine.
  3: ({ machine, processTask }) => processTask?.workCentre.name ?? machine.group.name,
};

/** The tasks of a page, in their groups. */
function arranged(tasks: Task[], call: Call) {
  // A `showType` without an entry above, such as '2', gives a flat list of rows instead of groups.
  const nameOf = groupNames[call.need('showType')];
  if (!nameOf) return tasks.map((task) => taskRow(task, call));
  // A Set keeps the order of first appearance, so the groups follow the sorting of the tasks.
  // Tasks with moulds B, A, B give group B with two rows and then group A with one.
  return [...new Set(tasks.map(nameOf))].map((name) => ({
    name,
    children: tasks.filter((task) => nameOf(task) === name).map((task) => taskRow(task, call)),
  }));
}

/** The time that a list is limited to. */
export const periodOf = ({ params, store }: Call): [number, number] | undefined =>
  params.timeType === '4'
    ? [Date.parse(params.startTime ?? ''), Date.parse(params.endTime ?? '') + day] // the last day is meant as a whole
    : lately(params.timeType, store);

/** The tasks that a list asks for. */
function tasksFor(call: Call) {
  const { plant, params } = call;
  const machineId = params.machineID;
  // Without a `machineID` the tasks of the whole plant are searched; an id that matches no machine
  // is refused rather than answered with an empty list.
  const machine = plant.machines.find(({ id }) => id === machineId);
  if (machineId && !machine) refuse('设备不存在');
  const { taskType, searchContent, processTypeId, processTaskId, productId, productIds, taskNo } = params;
  // '4' asks for states '0' and '1' together, and another value for that state alone. With no type
  // the list has '1', '2' and '3', so tasks in state '0' are left out.
  const wanted = taskType === '4' ? ['0', '1'] : taskType ? [taskType] : ['1', '2', '3'];
  // State '0' joins only a list that already has '1': type '1' becomes '1' and '0', while type '2'
  // stays as it is.
  if (params.includeWaitCheck === '1' && wanted.includes('1')) wanted.push('0');
  // Undefined means no limit in time. Otherwise a task counts if it overlaps the period at all:
  // one that runs from the 10th to the 12th at noon is in a list that begins on the 12th. The real
  // start is used once there is one, the planned start until then.
  const period = periodOf(call);
  // Splitting an empty text gives one empty id; `filter(Boolean)` removes it, so that no products
  // named means no limit instead of no match.
  const products = (productIds ?? productId ?? '').split(',').filter(Boolean);
  // The conditions must all hold, and one whose field is absent or empty lets every task pass. A
  // search text may occur anywhere in the card, the task number or the product name. Note that
  // `taskNo` leaves out the task it names instead of selecting it.
  const tasks = (machine ?? plant).tasks.filter(
    (task) =>
      wanted.includes(task.state) &&
      (!period || ((task.startedAt ?? task.plannedStart) < period[1] && task.expectedEnd > period[0])) &&
      (!searchContent ||
        [JSON.stringify(details(task)), task.no, task.product.name].some((text) => text.includes(searchContent))) &&
      (!processTypeId || task.processTask?.workCentre.procedures.some(({ kind }) => kind === processTypeId)) &&
      (!processTaskId || task.processTask?.id === processTaskId) &&
      (!products.length || products.includes(task.product.id)) &&
      (!taskNo || task.no !== taskNo),
  );
  // Sorting works in place, but on the new array that `filter` made, so the order of the plant's
  // or machine's own tasks is not disturbed.
  return tasks.sort(inOrder);
}

function listOf(call: Call, tasks = tasksFor(call)) {
  // With `pageEnable` '0' the page is as long as the list, so everything fits on it; `|| 1` keeps
  // the page size from being 0 when the list is empty. Otherwise a page has 20 tasks.
  const page = new Page(tasks, call.params.pageIndex, call.params.pageEnable === '0' ? tasks.length || 1 : 20);
  // Grouping comes after the page is cut, so a group can go on under the same name on the next
  // page.
  return Object.assign(page, { data: { groups: arranged(page.data as Task[], call) } });
}

/** Whether there is material to fetch for a task, or to bring back from it. More than was planned can be fetched for any. */
const wantsMaterial: Record<string, (task: Task) => boolean> = {
  1: (task) => suppliesOf(task).some(({ missing }) => missing),
  2: () => true,
  3: (task) => suppliesOf(task).some(({ left }) => left),
};

export default [
  // What the code on a transfer order stands for: a task, or one of its production records.
  get('v1/GET/scanCodeGetTaskNo', ({ plant, need }) => {
    const { task } = recordNamed(plant, need('recordId')) ?? deleted();
    return { taskNo: task.no };
  }),
  get('v2/GET/scanCodeGetTask', (call) => {
    const task = taskOf(call);
    return { ...taskRow(task, call), isPurge: task.urgent ? '1' : '0' };
  }),

  get('v1/GET/taskNavigateDynamic', (call) => {
    const task = taskOf(call);
    // The shift is that of the present moment, not the one in which the task started.
    const shift = shiftAt(call.store.names, call.store.clock.now());
    const { machine, product, finished, state } = task;
    // States are single digits kept as text, so comparing them as text works: '2' and '3' are
    // passed on, while '0' and '1' are both sent as '0'.
    const hasBegun = state > '1';
    // Takes the first record of the task; without any, `productionRecord` is null.
    const [record] = productionRecords(call.plant, { task });
    return {
      macId: machine.id,
      macName: machine.name,
      macType: sheetTypeOf(machine),
      produceNum: finished,
      taskState: hasBegun ? state : '0',
      tourId: shift.id,
      tour: shift.name,
      productionRecord: record
        ? { recordId: record.id, productName: product.name, contentList: inLanguage(call, details(task)) }
        : null,
    };
  }),

  get(ofTasks('GET/getAllMacTaskListDynamic'), listOf),
  get(ofTasks('GET/getAllMacTaskListDynamicForMaterial', 'v2/imm'), (call) =>
    listOf(call, tasksFor(call).filter(wantsMaterial[call.need('receiveType')]!)),
  ),

  get(ofTasks('GET/getAutoAuditStatus'), () => ({ isHaveParams: '0' })),
];
