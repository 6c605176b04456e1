/*
 * Takes a delivery of material through its inspection. It is added in state "0", the first result
 * or verdict moves it to "1", and ending or voiding it sets "2", after which results are refused.
 * Every handler that writes results finds its delivery, calls `begin` and only then changes
 * anything, so a refusal leaves the results as they were. Lists and counts share one filter.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { detailOf, doneOf, findItem, leavesOf, refuseOpen, rowOf, writeDown, writeResults } from '../store/checkItems';
import { type Delivery, deliveries, newDelivery, verdicts } from '../store/deliveries';
import { materialsOf } from '../store/materials';
import { inLanguage } from '../words';

const paths = 'v1/{imm,cnc,assembly}';
const newerPaths = '{v2/imm,v1/{cnc,assembly}}';

/**
 * `name` is the parameter that holds the id, since not all requests call it `checkId`.
 */
function deliveryOf(call: Call, name = 'checkId') {
  const id = call.need(name);
  return deliveries(call.store).find((delivery) => delivery.id === id) ?? refuse('来料检验单不存在');
}
/** Somebody has found something: the inspection has begun. */
function begin(delivery: Delivery, { user }: Call) {
  if (delivery.state === '2') refuse('检验已结束，不能修改');
  // Runs at every write, not just the first, so `by` is whoever wrote last.
  Object.assign(delivery, { state: '1', by: user });
}
/**
 * Requests about an item name no delivery; it is found by its id, with which the ids of its items
 * begin. This holds only while no delivery's id is the beginning of another's: "1000" would also
 * match an item of "10000".
 */
function itemOf(call: Call) {
  const id = call.need('itemId');
  const delivery = deliveries(call.store).find((one) => id.startsWith(one.id));
  // The plant's own items lie in a list apart, so both are searched.
  const item = delivery && findItem([...delivery.items, ...delivery.customs], id);
  return item ? { delivery, item } : refuse('检验项不存在');
}

function wanted({ type, store, user, params }: Call) {
  // Days are compared as text: a missing start is "", which is before everything, and a missing
  // end is "9", which is after any year beginning with 2.
  const { materialId, startTime = '', endTime = '9', myFlag } = params;
  // A `myFlag` of "1" keeps what the user has asked for, "2" what the user is to inspect; any
  // other value keeps both and the rest.
  return deliveries(store).filter(
    (delivery) =>
      delivery.type === type &&
      (!materialId || delivery.material.id === materialId) &&
      delivery.at.slice(0, 10) >= startTime &&
      delivery.at.slice(0, 10) <= endTime &&
      (myFlag !== '1' || delivery.askedBy === user) &&
      (myFlag !== '2' || delivery.executors.includes(user.id)),
  );
}

/**
 * Shared by the list and the details. Progress counts the leaves of the tree of items, not the
 * groups above them, and leaves out the custom items.
 */
const headOf = ({ no, at, material, quantity, batch, supplier, place, remark, by, items }: Delivery) => ({
  checkoutNo: no,
  checkoutTime: at,
  materialId: material.id,
  materialNo: material.no,
  materialName: material.name,
  quantity,
  batchNo: batch,
  supplier,
  storageNo: place,
  remark,
  person: by?.name,
  qtyInspected: doneOf(items).length,
  totalQtyTestItems: leavesOf(items).length,
});

function listRow(delivery: Delivery, call: Call) {
  // Ids and names are both taken from this list, so they stay in step, in the order of the store's
  // people.
  const staff = call.store.people.filter(({ id }) => delivery.executors.includes(id));
  return {
    ...headOf(delivery),
    id: delivery.id,
    checkoutState: delivery.state,
    invalid: delivery.isVoid ? '1' : '0',
    result: delivery.verdict, // the app reads it in Chinese, and shows a stamp
    executorId: staff.map(({ id }) => id).join(),
    executors: staff.map(({ name }) => name).join(),
  };
}

/** What a form says was brought; or the same once more. */
function broughtIn(call: Call) {
  const { type, plant, params, need } = call;
  // Another inspection of an earlier delivery takes over all it says, its number included; the
  // other fields of the form are then not read.
  if (params.lastCheckId) {
    const { no, material, quantity, batch, supplier, place, remark } = deliveryOf(call, 'lastCheckId');
    return { no, type, material, quantity, batch, supplier, place, remark };
  }
  const { batchNo = '', supplier = '', storageNo = '', remark = '' } = params;
  // Only materials used by some product of this plant are accepted.
  const material = plant.products.flatMap(materialsOf).find(({ id }) => id === need('materialId')) ?? refuse('物料不存在');
  return {
    no: need('checkoutNo'),
    type,
    material,
    quantity: String(amountOf(need('quantity'))),
    batch: batchNo,
    supplier,
    place: storageNo,
    remark,
  };
}

export default [
  get(`${paths}/GET/countMaterialCheckRecords`, (call) => {
    const countOf = (state: string) => wanted(call).filter((delivery) => delivery.state === state).length;
    return { waitCheckNum: countOf('0'), underCheckNum: countOf('1'), alreadyCheckNum: countOf('2') };
  }),
  get(`${paths}/GET/getMaterialCheckRecords`, (call) => {
    // `wanted` leaves the state open, so that the counts and the rows of each state come from the
    // same choice.
    const rows = wanted(call).filter(({ state }) => state === call.need('checkoutState'));
    return new Page(
      rows.map((delivery) => listRow(delivery, call)),
      call.need('pageIndex'),
    );
  }),
  post('v2/POST/setMaterialInspectionExecutor', (call) => {
    // Replaces all executors; a missing or empty list leaves nobody.
    deliveryOf(call, 'id').executors = (call.params.executorUserId ?? '').split(',').filter(Boolean);
  }),

  get(`${paths}/GET/generateMaterialCheckoutNo`, ({ store }) => {
    // The Swedish locale writes dates as year-month-day, so cutting and removing the dashes gives
    // eight digits. On 7 May 2024 with 12 deliveries the number is LL20240507212.
    const day = new Date(store.clock.now()).toLocaleString('sv').slice(0, 10).replaceAll('-', '');
    return `LL${day}${200 + deliveries(store).length}`;
  }),
  post(`${newerPaths}/POST/addMaterialCheck`, (call) => {
    const all = deliveries(call.store);
    // Numbered before it is added: with 12 deliveries it gets 1012. Voided ones stay in the list,
    // so the count doesn't fall back to a number already given.
    const delivery = newDelivery(call.store.names, 1000 + all.length, {
      ...broughtIn(call),
      at: call.need('checkoutTime'),
      askedBy: call.user,
    });
    // Keeps the latest in front.
    all.unshift(delivery);
    return { checkId: delivery.id };
  }),

  get(`${newerPaths}/GET/getMaterialCheckDetails`, (call) => {
    const delivery = deliveryOf(call);
    // Renamed because `headOf` already sends a `remark`, that of the delivery; this one belongs to
    // the inspection.
    const { remarks: note, ...head } = delivery.head;
    const { type, verdict, items, customs } = delivery;
    return {
      ...headOf(delivery),
      ...head,
      note,
      conclusionId: verdict,
      conclusionName: inLanguage(call, verdict),
      optionalConclusion: inLanguage(call, verdicts),
      spotCheck: type === 'CNC' ? '1' : '0',
      checkItem: items.map(rowOf),
      custom: customs.map((item) => ({ ...rowOf(item), customName: item.content, checkContent: '' })),
    };
  }),
  get(`${newerPaths}/GET/getMaterialCheckListItems`, (call) =>
    findItem(deliveryOf(call).items, call.need('pid'))?.items.map(rowOf),
  ),
  get(`${newerPaths}/GET/getMaterialCheckItemsDetails`, (call) => {
    // The app expects two of the fields under other names here; the rest passes unchanged.
    const { pointConclusionId: conclusionId, describe: standard, ...detail } = detailOf(itemOf(call).item);
    return { ...detail, conclusionId, standard };
  }),
  post('v2/POST/validMaterialItemPermission', () => ({ hasPermission: '1' })),

  post(`{${paths}/POST/justSaveMaterialCheckItemConclusion,v2/POST/saveMaterialCustomResult}`, (call) => {
    const { delivery, item } = itemOf(call);
    begin(delivery, call);
    // A missing conclusion is stored as an empty one, which takes back an earlier choice.
    item.conclusion = call.params.conclusionId ?? '';
  }),
  post(`${newerPaths}/POST/saveMaterialCheckItemConclusion`, (call) => {
    const { delivery, item } = itemOf(call);
    begin(delivery, call);
    writeResults(item, JSON.parse(call.need('conclusionJson')));
  }),
  post(`${newerPaths}/POST/submitMaterialCheckResult`, (call) => {
    const { delivery, item } = itemOf(call);
    begin(delivery, call);
    writeDown(item, call.params, call.params.conclusionId);
  }),
  post(`${newerPaths}/POST/saveMaterialCheckConclusions`, (call) => {
    const delivery = deliveryOf(call);
    begin(delivery, call);
    const { conclusionId = '', remarks, checkNumber, inspectionNum, standardNum, defectiveNum, inspectionUnit } = call.params;
    // Can be changed until the inspection ends; an empty one is stored, but then ending is
    // refused.
    delivery.verdict = conclusionId;
    // Replaced as a whole: a field left out of the request becomes undefined and doesn't keep its
    // earlier value.
    delivery.head = { remarks, checkNumber, inspectionNum, standardNum, defectiveNum, inspectionUnit };
  }),

  post('{v3/imm,v2/cnc,v1/assembly}/POST/endThisMaterialCheck', (call) => {
    const delivery = deliveryOf(call);
    if (delivery.state === '2') refuse('检验已结束，不能修改');
    if (!delivery.verdict) refuse('请填写结论');
    // The custom items must pass this check as well, and it comes before the state is set, so a
    // refusal leaves the inspection open.
    refuseOpen([...delivery.items, ...delivery.customs]);
    Object.assign(delivery, { state: '2', by: call.user });
  }),
  post(`${paths}/POST/invalidMaterialCheck`, (call) => {
    const delivery = deliveryOf(call);
    if (delivery.isVoid) refuse('检验已作废');
    // Allowed in any state, even after the end. State "2" makes `begin` refuse further results,
    // and `isVoid` tells it apart from a regular end.
    Object.assign(delivery, { state: '2', isVoid: true });
  }),
];
