/*
 * Binds labelled material to the place that uses it, a task or a bucket, and tells what is bound
 * there and what may be. Bindings lie in the ledger of the plant, new ones in front; the presence
 * of a bucket decides which of the two kinds of list shows them. A scanned label is first checked
 * against the materials of its place, and a later request saves the binding with the labels and
 * amounts it names. Labels fetched for a task go another way: they are verified by scanning and
 * then bound together.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { type Binding, bindingsIn, boundOf, buckets, fetchedFor } from '../store/bindings';
import { mouldName, proceduresOf } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { labels, type Material, materialsOf } from '../store/materials';
import { pieceOf } from '../store/pieces';
import type { Store } from '../store/Store';
import type { Task } from '../store/Task';
import { labelRow, scanned } from './materialLabels';
import { periodOf, taskOf } from './task';

const paths = 'v1/{imm,cnc,assembly}';
const bucketPaths = 'v2/{imm,cnc,assembly}';

/**
 * Takes the store once and returns the function that maps a material, so units are read a single
 * time for a whole list. The dosage unit goes by kind: resin and pigment share one, metal and
 * parts have their own.
 */
const materialRow = ({ names }: Store) => {
  const { packUnit, barUnit, boxUnit } = names.packages;
  const units = { resin: packUnit, pigment: packUnit, metal: barUnit, part: boxUnit };
  return ({ kind, id, name, no, spec, unit }: Material) => ({
    materialId: id,
    materialName: name,
    materialNo: no,
    spec,
    unit,
    dosageUnit: units[kind],
    supplier: names.suppliers[kind][0],
    seatNum: names.place('A', '01'),
  });
};
const bucketOf = ({ store, need }: Call) =>
  buckets(store).find(({ id }) => id === need('bucketId')) ?? refuse('料筒不存在，请确认二维码');
const bucketRow = ({ id, no, name }: ReturnType<typeof bucketOf>) => ({ bucketId: id, bucketNo: no, bucketName: name });

/** The materials that a task takes, or a bucket: what lies in it, or any while it is empty. */
const materialsFor = (call: Call) => {
  // A task takes precedence when both a task and a bucket are sent.
  if (call.params.taskNo) return materialsOf(taskOf(call).product);
  const { id: bucketId } = bucketOf(call);
  // The first label of the first binding found for the bucket stands for all that lies in it.
  const inside = bindingsIn(call.store).find(({ bucket }) => bucket?.id === bucketId)?.parts[0]?.label.material.id;
  const all = call.store.plants.IMM.products.flatMap(materialsOf);
  // A filled bucket stays with the material inside it. An empty one can take any resin, but no
  // pigment, metal or part.
  return inside ? all.filter(({ id }) => id === inside) : all.filter(({ kind }) => kind === 'resin');
};

function listed(call: Call, isOfBuckets: boolean) {
  const { plant, params, need } = call;
  const period = periodOf(call);
  // Filters that are not sent let everything pass. The period includes its start but not its end,
  // so a binding made exactly at the boundary falls into the later of two adjoining periods.
  const found = plant.ledger.bindings.filter(
    ({ task, bucket, at }) =>
      Boolean(bucket) === isOfBuckets &&
      (!params.machineID || task?.machine.id === params.machineID) &&
      (!params.bucketId || bucket?.id === params.bucketId) &&
      (!period || (at >= period[0] && at < period[1])),
  );
  // The page holds bindings at first. The callers turn its data into rows and put them back into
  // the same object, which keeps its other fields.
  return new Page(found, need('pageIndex'));
}
const head = ({ sign, at, parts }: Binding) => ({
  bucketBindingSign: sign,
  bindingDate: toMinute(at),
  count: parts.length,
});
/**
 * Searches the ledger of the request's own plant; a sign from another plant's ledger is refused as
 * unknown.
 */
const bindingOf = ({ plant, need }: Call) =>
  plant.ledger.bindings.find(({ sign }) => sign === need('bucketBindingSign')) ?? refuse('绑定记录不存在');

const procedureOf = ({ plant }: Call, id?: string) => proceduresOf(plant).find((one) => one.id === id);
const headOfTask = ({ no, plan, product }: Task) => ({
  taskNo: no,
  planNo: plan.no,
  productNo: product.no,
  productName: product.name,
});

/**
 * The amount taken by this binding stands beside the label's own fields, as a label can be bound
 * in part.
 */
const boundLabel = ({ store }: Call, { label, amount }: Binding['parts'][number]) => ({
  ...labelRow(store, label),
  bindedAmount: amount,
});
const detail = (call: Call, { by, at, parts }: Binding) => ({
  bindingUserName: by.name,
  bindingDate: toMinute(at),
  labelList: parts.map((part) => boundLabel(call, part)),
});

interface SentLabel {
  labelCode: string;
  bindedAmount: string;
}
function sentParts(call: Call) {
  // The labels arrive as JSON text. A single unknown code refuses the whole request, and since the
  // list is built before anything is saved, no part of it gets into the ledger. Amounts are turned
  // into numbers and back into text, the form in which a binding keeps them.
  const sent = JSON.parse(call.need('materialBinds')) as SentLabel[];
  return sent.map(({ labelCode, bindedAmount }) => ({
    label: labels(call.store).find(({ code }) => code === labelCode) ?? refuse(`标签 ${labelCode} 不存在`),
    amount: String(amountOf(bindedAmount)),
  }));
}
/**
 * Without `parts` the labels come from the request; saveReceiveBinding hands in the fetched ones
 * instead. The default is worked out before the body runs, so a bad label is refused ahead of any
 * change.
 */
function bind(call: Call, place: Pick<Binding, 'task' | 'procedureId' | 'bucket'>, parts = sentParts(call)) {
  const { ledger } = call.plant;
  // The bucket list reads the first part of a binding without asking whether there is one, so an
  // empty binding must not be added here.
  if (!parts.length) refuse('请扫描物料标签');
  ledger.bindings.unshift({ ...place, sign: ledger.newId('BD'), by: call.user, at: call.store.clock.now(), parts });
}
function remove(call: Call) {
  const { bindings } = call.plant.ledger;
  // bindingOf refuses an unknown sign, which keeps an index of -1, and with it the loss of the
  // last binding, away from splice.
  bindings.splice(bindings.indexOf(bindingOf(call)), 1);
}

/** Whether a label can be bound, and to what it is. */
function check(call: Call) {
  const label = scanned(call);
  // Content that belongs to no label passes this test and is answered below with "0" and the
  // scanned text itself.
  const fits = !label || materialsFor(call).some(({ id }) => id === label.material.id);
  if (!fits) refuse(`${label.material.name} 不是此处所需的物料`);
  if (!label) return { contentType: '0', labelCode: call.need('scanningContent') };
  const { amount, planNo } = boundOf(call.store, label);
  // "0" means nothing bound, "1" a part and "2" the whole: a label of 25 gives "0" at 0, "1" at 10
  // and "2" at 25. The amounts are texts and must be compared as numbers, since "9" would sort
  // after "25".
  const contentType = amount === '0' ? '0' : Number(amount) < Number(label.amount) ? '1' : '2';
  return { contentType, labelCode: label.code, planNo };
}

/** Where a task is chosen; a bucket has nothing fetched for it. */
const fetched = (call: Call) => (call.params.taskNo ? fetchedFor(taskOf(call)) : []);

export default [
  get(`${paths}/GET/getAllMaterialBinds2`, (call) => {
    const page = listed(call, false);
    // The `!` on task rests on listed(call, false), which leaves out bindings with a bucket;
    // `bind` is given a task for the others.
    const rows = (page.data as Binding[]).map((binding) => ({
      ...head(binding),
      ...headOfTask(binding.task!),
      productPic: binding.task!.product.pictures[0],
      allProductPic: binding.task!.product.pictures.join(),
      taskStatus: binding.task!.state,
      macId: binding.task!.machine.id,
      macName: binding.task!.machine.name,
      procedureId: binding.procedureId,
    }));
    return Object.assign(page, { data: rows });
  }),
  get(`${bucketPaths}/GET/getAllMaterialBinds2`, (call) => {
    const page = listed(call, true);
    const rows = (page.data as Binding[]).map((binding) => {
      // One row names one material, taken from the first label bound.
      const { name, no, id } = binding.parts[0]!.label.material;
      return { ...head(binding), ...bucketRow(binding.bucket!), materialId: id, materialName: name, materialNo: no };
    });
    return Object.assign(page, { data: rows });
  }),

  get(`${paths}/GET/getMaterialBindDetail2`, (call) => {
    const binding = bindingOf(call);
    const task = binding.task!;
    const procedure = procedureOf(call, binding.procedureId);
    // Without a procedure or a mould the fields concerned are undefined; the rest of the answer is
    // not affected.
    return {
      ...detail(call, binding),
      ...headOfTask(task),
      orderNo: task.plan.orderNo,
      moldNo: task.mould?.no,
      moldName: task.mould && mouldName(task.mould),
      planQty: task.quantity,
      finishQty: task.finished,
      planStartTime: toMinute(task.plannedStart),
      procedureId: procedure?.id,
      procedureNo: procedure?.no,
      procedureName: procedure?.name,
    };
  }),
  get(`${bucketPaths}/GET/getMaterialBindDetail2`, (call) => {
    const binding = bindingOf(call);
    return { ...detail(call, binding), ...bucketRow(binding.bucket!) };
  }),
  post(`${paths}/POST/deleteBinding`, remove),
  post(`${bucketPaths}/POST/deleteBinding2`, remove),

  post(`${paths}/POST/checkTask`, (call) => void (taskOf(call).suspended && refuse('任务单已暂停，无法绑定物料'))),
  get('{v2,nimbra_cnc_produce_task/v1/assembly}/GET/getTaskDetailInfoByPartCode', ({ plant, need }) => {
    const code = need('partCode');
    // Asks the tasks in state "2" one after another whether the code is a piece of theirs, and
    // takes the first that says so.
    const task = plant.tasks.find((one) => one.state === '2' && pieceOf(one, code)) ?? refuse('未找到该产品条码的任务单');
    return headOfTask(task);
  }),
  get(`${paths}/GET/findProduceList`, (call) =>
    taskOf(call).processTask?.workCentre.procedures.map(({ id, name, no }) => ({
      produceId: id,
      produceName: name,
      produceNo: no,
      isBindProductCode: name === '贴标' ? '1' : '0',
    })),
  ),
  get('v2/imm/GET/findBucketList', ({ store }) => buckets(store).map(bucketRow)),
  post('v2/imm/POST/checkBucket', (call) => bucketRow(bucketOf(call))),

  post(`${paths}/POST/getMaterialRole`, ({ need }) => need('objectId') && need('bindingType') === '1'),
  get(`${paths}/GET/getLabelByReceive`, (call) => {
    const { bucketBindingSign } = call.params;
    const binding = bucketBindingSign ? bindingOf(call) : undefined;
    // Fills one of the two lists. With a sign it is the labels of that binding, without one those
    // fetched for the task, each with its mark of verification.
    return {
      materialLabelTaskBindingModels: binding?.parts.map((part) => boundLabel(call, part)) ?? [],
      materialReceiveTaskBindingModels: binding
        ? []
        : fetched(call).map((label) => ({ ...labelRow(call.store, label), verificationStats: label.isVerified ? '1' : '0' })),
    };
  }),
  post('{v2/imm,v1/{cnc,assembly}}/POST/materialBandingCheckoutLabel', (call) => call.need('taskNo') && check(call)),
  post('v2/imm/POST/bucketBandingCheckoutLabel', (call) => call.need('bucketId') && check(call)),
  post(`${paths}/POST/checkoutLabelForMaterialReceive`, (call) => {
    const label = scanned(call);
    // `includes` compares objects, so the scanned label must be the very one among those fetched,
    // not merely one of the same material.
    if (!label || !fetched(call).includes(label)) refuse('该标签不在领料记录中');
    // The mark stays on the label itself, where saveReceiveBinding looks for it in a later
    // request.
    label.isVerified = true;
  }),
  post(`${paths}/POST/saveReceiveBinding`, (call) => {
    // Fetched labels are bound with their full amount.
    const parts = fetched(call).map((label) => ({ label, amount: label.amount }));
    // All or none: the first label without a mark stops the saving and is named in the refusal. If
    // nothing was fetched, this finds nothing and `bind` refuses the empty list.
    const open = parts.find(({ label }) => !label.isVerified);
    if (open) refuse(`${open.label.material.name} 未验证，无法保存`);
    bind(call, { task: taskOf(call), procedureId: call.params.produceId }, parts);
  }),

  get(`${paths}/GET/findMaterialList`, ({ store, plant, params: { keyword = '' } }) => {
    const materials = plant.products.flatMap(materialsOf);
    // Capitals matter in this search, and without a keyword all materials of the plant's products
    // are listed.
    return materials.filter(({ name, no }) => name.includes(keyword) || no.includes(keyword)).map(materialRow(store));
  }),
  get(`${paths}/GET/findMaterialByProduce`, (call) => call.need('taskNo') && materialsFor(call).map(materialRow(call.store))),
  get('v2/{imm,assembly}/GET/findMaterialByBucket', (call) => materialsFor(call).map(materialRow(call.store))),
  get('{v2/imm,v1/{cnc,assembly}}/GET/checkMaterial', ({ need }) => void need('materialId')),
  post('v1/POST/judgeMaterial', ({ need }) => void need('materialId')),
  post(`${paths}/POST/checkMaterialRole`, ({ store, plant, need }) => {
    const scanContent = need('materialCode');
    // An unknown code is not refused, unlike an unknown material.
    const known = labels(store).find(({ code }) => code === scanContent);
    const material = plant.products.flatMap(materialsOf).find(({ id }) => id === need('materialId')) ?? refuse('物料不存在');
    // If the label is known, its fields are laid over those of the material; otherwise the spread
    // adds nothing. The scanned text goes back in either case.
    return { ...materialRow(store)(material), ...(known && labelRow(store, known)), scanContent };
  }),
  get(`${paths}/GET/getReBindingSet`, () => '0'),

  post('{v1,v2}/{imm,cnc,assembly}/POST/addMaterialBinds', (call) => {
    const { bucketId, produceId } = call.params;
    if (call.type === 'ASSEMBLY' && !bucketId) call.need('produceId'); // a line binds it to one of its steps
    // The bucketId decides the place: with one the binding belongs to the bucket and carries no
    // task, without one it belongs to the task and perhaps one of its steps.
    bind(call, bucketId ? { bucket: bucketOf(call) } : { task: taskOf(call), procedureId: produceId });
  }),
  post('{v1,v2}/{imm,cnc,assembly}/POST/editMaterialBinds', (call) => {
    // Replaces the labels and takes over the user and time of the change, while the sign, the
    // place and the position in the ledger stay. The new parts are worked out before Object.assign
    // writes, so an unknown label leaves the old binding whole.
    Object.assign(bindingOf(call), { parts: sentParts(call), by: call.user, at: call.store.clock.now() });
  }),
];
