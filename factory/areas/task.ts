import { type Call, get, Page, refuse } from '../area';
import { toMinute } from '../store/Clock';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';

const deleted = () => refuse('任务单不存在', '6');
const taskOf = ({ plant, need }: Call) => plant.tasks.find(({ no }) => no === need('taskNo')) ?? deleted();

/** A task's production record, once it has begun. */
const recordIdOf = ({ no }: Task) => `R${no}`;

/** What a card says of a task. */
export const details = ({ quantity, plan, product, mould, machine, operator, startedAt }: Task) => [
  { title: '任务数量', content: String(quantity), iconType: 'taskQty' },
  { title: '计划单号', content: plan.no, iconType: 'planNo' },
  { title: '机台名称', content: machine.name, iconType: 'macName' },
  ...(mould ? [{ title: '模具编号', content: mould.no, iconType: 'moldNo' }] : []),
  { title: '材料名称', content: product.material, iconType: 'matName' },
  { title: '客户名称', content: plan.customer, iconType: 'customerName' },
  { title: '操作员', content: operator.name, iconType: 'cutMan' },
  { title: '开始时间', content: toMinute(startedAt), iconType: 'taskStartTime' },
];

/** Why tasks were suspended last. */
export const stopReasons = kept(() => new Map<Task, string>());

function taskRow(task: Task, { type, store }: Call) {
  const { no, state, suspended, urgent, plan, product, mould, machine, quantity, finished } = task;
  const isSuspended = suspended ? '1' : '0';
  const defective = Math.round(finished * 0.008);
  return {
    taskNo: no,
    name: product.name,
    productName: product.name,
    productPic: product.pictures[0],
    allProductPic: product.pictures.join(),
    planNo: plan.no,
    taskStatus: state,
    whetherToSuspend: isSuspended,
    ...(type !== 'IMM' && {
      statusCode: state,
      stoped: isSuspended,
      machineId: machine.id,
      shotNum: quantity,
      defectiveNumShow: defective,
    }),
    hangUpReason: suspended ? stopReasons(store).get(task) : null,
    urgent: urgent ? '1' : '0',
    materialReceiveStatus: state < '2' ? '0' : '1',
    macId: machine.id,
    macName: machine.name,
    moldId: mould?.id,
    moldNo: mould?.no,
    planQty: quantity,
    finishQty: finished,
    defectiveQty: defective,
    actInstockNum: Math.round(finished * 0.9),
    taskListContent: details(task),
  };
}

/** What a list can be arranged by, by the code that the app sends. */
const groupNames: Record<string, (task: Task) => string> = {
  0: ({ mould }) => mould?.no ?? '未分配模具',
  1: ({ product }) => product.name,
  3: ({ machine }) => machine.group.name,
};

/** The tasks of a page, in their groups. */
function arranged(tasks: Task[], call: Call) {
  const nameOf = groupNames[call.need('showType')];
  if (!nameOf) return tasks.map((task) => taskRow(task, call));
  return [...new Set(tasks.map(nameOf))].map((name) => ({
    name,
    children: tasks.filter((task) => nameOf(task) === name).map((task) => taskRow(task, call)),
  }));
}

export default [
  // What the code on a transfer order stands for: a task, or one of its production records.
  get('v1/GET/scanCodeGetTaskNo', ({ plant, need }) => {
    const task = plant.tasks.find((task) => recordIdOf(task) === need('recordId')) ?? deleted();
    return { taskNo: task.no };
  }),
  get('v2/GET/scanCodeGetTask', (call) => {
    const task = taskOf(call);
    const { no, plan, product, machine } = task;
    return {
      taskNo: no,
      taskStatus: task.state,
      isPurge: task.urgent ? '1' : '0',
      whetherToSuspend: task.suspended ? '1' : '0',
      planNo: plan.no,
      productName: product.name,
      productPic: product.pictures[0],
      allProductPic: product.pictures.join(),
      macId: machine.id,
      macName: machine.name,
      taskListContent: details(task),
    };
  }),

  get('v1/GET/taskNavigateDynamic', (call) => {
    const task = taskOf(call);
    const { machine, product, finished, state } = task;
    const hasBegun = state > '1';
    return {
      macId: machine.id,
      macName: machine.name,
      macType: '0',
      produceNum: finished,
      taskState: hasBegun ? state : '0',
      tourId: '1',
      tour: '白班',
      productionRecord: hasBegun ? { recordId: recordIdOf(task), productName: product.name, contentList: details(task) } : null,
    };
  }),

  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProduceReportEntryMode', () => ['0', '1', '2']),

  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getAllMacTaskListDynamic', (call) => {
    const { plant, params, need } = call;
    const machine = plant.machines.find(({ id }) => id === need('machineID')) ?? refuse('设备不存在');
    const states = need('taskType') ? [need('taskType')] : ['1', '2', '3'];
    if (need('includeWaitCheck') === '1' && states.includes('1')) states.push('0');
    const page = new Page(
      machine.tasks.filter(({ state }) => states.includes(state)),
      params.pageIndex,
    );
    return Object.assign(page, { data: { groups: arranged(page.data as Task[], call) } });
  }),
  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getAutoAuditStatus', () => ({ isHaveParams: '0' })),
];
