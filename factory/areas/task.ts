import { type Call, get, refuse } from '../area';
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
  { title: '模具编号', content: mould?.no ?? null, iconType: 'moldNo' },
  { title: '材料名称', content: product.material, iconType: 'matName' },
  { title: '客户名称', content: plan.customer, iconType: 'customerName' },
  { title: '操作员', content: operator.name, iconType: 'cutMan' },
  { title: '开始时间', content: new Date(startedAt).toLocaleString('sv').slice(0, 16), iconType: 'taskStartTime' },
];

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
];
