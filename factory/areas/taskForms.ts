/*
 * Makes and edits tasks from what forms send, and answers what those forms ask about moulds,
 * machines and products. New tasks go through `addTo`, which creates the task, keeps the remaining
 * fields, then sets urgency and times; `cut` may begin them afterwards. Changes to an existing
 * task go through `edit`. Quantity, machine, mould and urgency act on the task itself, while
 * `write` stores the fields that `known` does not match as text in `task.written`, under the names
 * a task's record uses.
 */
import { type Call, get, post, refuse } from '../area';
import { coresOf, machinesFor, mouldName } from '../store/catalogue';
import { beginAtOnce, moveTo, note, schedule } from '../store/dispatch';
import type { Plan } from '../store/Plant';
import { isUnderRepair } from '../store/repairs';
import type { Task } from '../store/Task';
import { mouldsFor } from './moulds';
import { addPlan, planOf } from './plans';
import { taskOf } from './task';
import { addFromForm, machineOf } from './taskOperations';

/** What a task's record calls the fields of its forms, where they have names of their own. */
const recordNames: Record<string, string> = {
  specifications: 'specificationModel',
  materialsNo: 'materialNumber',
  materialsName: 'materialName',
  tonerNumber: 'colorPowderNumber',
  tonerName: 'colorPowderName',
  colorPowderNo: 'colorPowderNumber',
  output: 'singleMoldNo',
  planSingleNumber: 'planNumber',
  planNo: 'planNumber',
  orderNo: 'orderNumber',
  planComments: 'realPlanNote',
  productColorName: 'color',
  materialQuantity: 'taskSingleAccessVolume',
  planStartTime: 'taskStartTime',
  planFinishTime: 'taskEndTime',
};
/** What the store keeps by itself, or what is said of the request. */
const known =
  /^(key|type|language|systemType|taskNos?|productId|childData|urgent|mac(hine)?Id|moldId|moldNo|taskQty|planQuantity|shotNum|qty)$/;
/**
 * Tests the sent name against `known`, not the name it is stored under. So `materialsNo` ends up
 * in `written.materialNumber`, a name without an entry in the table keeps its own, and `taskQty`
 * is passed over. An undefined value leaves the old one, but an empty string replaces it. Where
 * two sent names share a target, as `planNo` and `orderNo` do not but `planNo` and
 * `planSingleNumber` do, the later one wins.
 */
export function write(task: Task, sent: Record<string, string | undefined>, names = recordNames) {
  for (const [name, value] of Object.entries(sent)) {
    if (value !== undefined && !known.test(name)) task.written[names[name] ?? name] = value;
  }
}

/** What a form says of a task; what it leaves out stays. */
export function edit(call: Call, names = recordNames) {
  const { plant, params: sent } = call;
  const task = taskOf(call);
  // Comes before the first change, so a task in state '3' is left exactly as it was.
  if (task.state === '3') refuse(`任务单 ${task.no} 的状态已改变`);
  // Must be read before the quantity is set, because the plan grows or shrinks by the difference.
  const before = task.quantity;
  // The first field that is present counts, even an empty one. Missing, empty, zero or non-numeric
  // input gives NaN or 0, both of which leave the quantity alone below.
  const quantity = Number(sent.planQuantity ?? sent.shotNum ?? sent.qty);
  const machineId = sent.macId ?? sent.machineId;
  const machine = machineId ? machineOf(call, machineId) : task.machine;
  // Either the id or the number is enough, and the first mould in the plant's order that fits is
  // taken.
  const chosen = plant.moulds.find(({ id, no }) => id === sent.moldId || no === sent.moldNo);
  // An empty `moldNo` takes the mould away, whatever `moldId` says. A mould that is not found
  // leaves the task with the one it has.
  const mould = sent.moldNo === '' ? undefined : (chosen ?? task.mould);
  moveTo(task, machine, mould, call.user);
  if (quantity) task.quantity = quantity;
  if (sent.urgent) task.urgent = sent.urgent === '1' || sent.urgent === 'true';
  // Only on request does the plan follow its task: a task raised from 100 to 130 lifts a plan of
  // 500 to 530, and one lowered to 80 brings it down to 480.
  if (sent.isPlanChange === '1') task.plan.quantity += task.quantity - before;
  write(task, sent, names);
  note(task, '编辑任务单', call.user);
}

/**
 * The task's own dates go before the plan's times when a form sends both.
 */
const keepTimes = (task: Task, { params: sent }: Call) =>
  schedule(task, sent.taskStartDate ?? sent.planStartTime, sent.taskEndDate ?? sent.planFinishTime);

/** A new task of a plan, or of one of its parts. */
function addTo(call: Call, plan: Plan, form: Record<string, string | undefined>, names = recordNames) {
  // An empty or zero `taskQty` becomes undefined, so `addTask` is left to settle the quantity.
  const task = addFromForm(call, plan, form, Number(form.taskQty) || undefined);
  write(task, form, names);
  // Urgency and times come from the request and not from the part's form, so the tasks made by one
  // request share them.
  task.urgent = call.params.urgent === '1';
  keepTimes(task, call);
  return task;
}
/** What the form calls otherwise that gives some of a plan to a machine. */
const allotted = { ...recordNames, planComments: 'planNotes', mouren: 'moldInsert' };

/** The user may want new tasks to begin at once, in place of what their machines work on. */
function cut({ params, user }: Call, tasks: Task[]) {
  // Takes the whole list at once, so the caller must have created its tasks before calling this.
  if (params.needCut === '1') beginAtOnce(tasks, user);
}

const mouldOf = ({ plant, need }: Call) => plant.moulds.find(({ id }) => id === need('moldId')) ?? refuse('模具不存在');

export default [
  // A product of several parts gets a task for each of them.
  post('v2/POST/addTask', (call) => {
    // Has to come first: the search below finds the parts' plans by their `parent`, which is this
    // very object.
    const plan = addPlan(call);
    const forms = JSON.parse(call.params.childData ?? '[]') as Record<string, string>[];
    // Without `childData` the request itself serves as the single form. A form whose product
    // matches none of the part plans gets its task from the main plan.
    const tasks = (forms.length ? forms : [call.params]).map((form) => {
      const part = call.plant.plans.find(({ parent, product }) => parent === plan && product.id === form.productId);
      return addTo(call, part ?? plan, form);
    });
    // Fills in a plan that has no quantity yet from its first task; a quantity other than zero
    // stays.
    plan.quantity ||= tasks[0]!.quantity;
    cut(call, tasks);
    return tasks.map(({ no }) => no).join();
  }),
  post('v2/POST/planAllocation', (call) => {
    // Here the plan exists already, and `allotted` stores `planComments` as `planNotes` instead of
    // `realPlanNote`.
    const task = addTo(call, planOf(call), call.params, allotted);
    cut(call, [task]);
    return task.no;
  }),
  post('v3/POST/editTaskDetails', (call) => {
    edit(call);
    keepTimes(taskOf(call), call);
  }),
  post('v1/POST/batchEditTaskDetails', (call) => {
    // `taskOf` asks `need` for the number, so a `need` that answers with this one makes `edit`
    // work on each task in turn. The params are shared, so the same changes reach all of them.
    for (const no of call.need('taskNos').split(',')) edit({ ...call, need: () => no });
  }),

  get('v1/GET/getBatchTaskDetails', (call) => {
    const tasks = call
      .need('taskNos')
      .split(',')
      .map((no) => taskOf({ ...call, need: () => no }));
    // The first task stands for the batch in product, mould and machine, and the parts are
    // reckoned from its quantity: 100 with 2 of a part in each gives '200'.
    const { product, quantity, mould, machine } = tasks[0]!;
    return {
      productName: product.name,
      workNum: tasks.every((task) => task.quantity === quantity) ? quantity : '', // or else one would be taken for all
      moldId: mould?.id,
      moldName: mould && mouldName(mould),
      macId: machine.id,
      macName: machine.name,
      subProducts: product.parts.map(({ part, each }) => ({
        subProductName: part.name,
        bomNum: String(each),
        tasksNo: String(quantity * each),
        output: String(part.pieces),
      })),
    };
  }),

  // What forms ask about moulds and what they make.
  get('v2/GET/getMoldListOfProduct', ({ store, plant, need }) => {
    const product = plant.products.find(({ id }) => id === need('productId')) ?? refuse('产品不存在');
    // `moldQty` comes from the product, so the moulds in this list show the same number.
    return mouldsFor(store, product).map((mould) => ({
      moldId: mould.id,
      moldName: mouldName(mould),
      moldQty: String(product.pieces),
    }));
  }),
  get('v3/GET/getProductListOfMold', (call) => {
    // A list of one, since a mould holds a single product.
    const { product } = mouldOf(call);
    return [{ productId: product.id, productName: product.name, productNo: product.no }];
  }),
  get('v2/GET/getDeviceListOfMold', (call) =>
    [...machinesFor(call.plant, mouldOf(call).id)].map((machine) => ({
      deviceId: machine.id,
      deviceName: machine.name,
      underRepair: isUnderRepair(call.store, machine) ? '1' : '0',
      underMaintain: '0',
    })),
  ),
  get('v1/GET/getMoldProductOutput', (call) => call.need('partId') && String(mouldOf(call).product.pieces)),
  get('v1/GET/isSameMoldTask', (call) => ({
    isSameMoldTask: coresOf(mouldOf(call)).includes(',') && Boolean(call.need('output')),
  })),
];
