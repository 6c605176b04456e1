/*
 * Lists and counts the repair orders of each stage and moves an order from one stage to another. A
 * list takes the orders that asked lets through, keeps those of one state and gives the rows from
 * rowOf to Page. A step gets its order from orderIn, which refuses one in the wrong state, sets
 * the fields that go with the step and hands the new state, the deed and the user to lead.
 * Deleting is the exception: it takes the order off the shared list.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, Page, post, refuse } from '../area';
import { toMinute } from '../store/Clock';
import type { Person } from '../store/Plant';
import { entryNames, lead, type RepairOrder, type RepairProcess, repairs, type RepairState, turnOf } from '../store/repairs';
import type { Store } from '../store/Store';

// The lists of repair orders, and what is done with an order from its card.

/** Machines of one workshop, as the lists ask for them; all for "0". */
const workshops: Record<string, string> = { '1': 'IMM', '2': 'CNC', '3': 'ASSEMBLY' };

/** Whether an order waits for this person, or has ended after he had it in hand. */
const handles = (store: Store, order: RepairOrder, person: Person) =>
  order.state === 'ended'
    ? order.repairer === person || order.deeds.slice(0, -1).some(({ by }) => by === person.name)
    : turnOf(store, order).includes(person);

/** Those that the filters of a request let through. */
function asked({ store, user, params }: Call, target: Target) {
  // An empty id counts as none, so || is used and not ??.
  const objId = params.deviceId || params.moldId;
  // '2' keeps objects of type 'CNC'. '0', an unknown value or none gives undefined, which switches
  // this filter off; moulds are not filtered by workshop at all.
  const workshop = workshops[params.searchType ?? ''];
  // The filters add up. dataType '1' leaves what this user has to handle or has handled, '2' what
  // he applied for, and other values restrict nothing. The applicant is compared as an object, not
  // by id.
  return repairs(store).orders.filter(
    (order) =>
      order.target === target &&
      (!objId || order.object.id === objId) &&
      (target === 'mold' || !workshop || order.object.type === workshop) &&
      (params.dataType !== '1' || handles(store, order, user)) &&
      (params.dataType !== '2' || order.applicant === user),
  );
}

/**
 * One row for both targets, also reused for finished mould repairs and a machine's history.
 * couldCancel is '1' in the two states that the cancel request accepts, and also for an order
 * already cancelled, which isCnacel tells apart.
 */
function rowOf({ store }: Call, order: RepairOrder) {
  const { names } = store;
  const { target, object, state, written, applicant } = order;
  return {
    recordId: order.id,
    number: order.no,
    [`${target}Id`]: object.id,
    [`${target}Name`]: object.name,
    picUrl: object.pictures[0],
    allMoldPic: target === 'mold' ? object.pictures.join() : undefined,
    systemType: object.type,
    faultObject: entryNames(names, target, '0', written.fixObjId),
    questionType: entryNames(names, target, '1', written.questionTypeId),
    faultPhenomenon: written.faultPhenomenon,
    applyPerson: applicant.name,
    applyTime: toMinute(order.appliedAt),
    emergencyLevel: names.urgencies[order.isUrgent ? 1 : 0],
    isEmergencyLevelHighlight: order.isUrgent ? '1' : '0',
    isHang: order.isSuspended ? '1' : '0',
    couldCancel: state === 'checking' || state === 'waiting' || order.isCancelled ? '1' : '0',
    isCnacel: order.isCancelled ? '1' : '0',
    processAtCreationTime: order.process,
    recommendFixMan: store.people.find(({ id }) => id === written.recommendFixManId)?.name,
    expectRepairEndTime: written.expectRepairEndTime,
    fixPerson: order.repairer?.name,
    fixStartTime: toMinute(order.startedAt),
    fixEndTime: toMinute(order.endedAt),
  };
}

/**
 * Paths have to begin with the target: 'moldFix/...' gives 'mold', anything else 'device'.
 */
const kindOf = (path: string): Target => (path.startsWith('mold') ? 'mold' : 'device');

const list = (path: string, state: RepairState) =>
  get(path, (call) => {
    checkProcess(call, kindOf(path));
    // The state is applied after the request's own filters, so with the same parameters a list has
    // as many orders as getFixProcess counts for it.
    const rows = asked(call, kindOf(path)).filter((order) => order.state === state);
    return new Page(
      rows.map((order) => rowOf(call, order)),
      call.params.pageIndex,
    );
  });

/** An app that still works by an older process is told so. */
function checkProcess({ store, params }: Call, target: Target) {
  const { processType } = params;
  // A request that names no process passes; only a different one is refused, with '4'.
  if (processType && processType !== repairs(store).process[target]) refuse('', '4');
}

/** An order that is led on from one of these states. */
function orderIn(call: Call, ...states: RepairState[]) {
  // Compares the process with the target's present one, not with the one the order was created
  // under.
  const { store, need } = call;
  const order = repairs(store).orders.find(({ id }) => id === need('recordId')) ?? refuse('维修单不存在');
  checkProcess(call, order.target);
  // Protects against a card that is out of date: if two people accept the same waiting order, the
  // first moves it to 'fixing' and the second is refused.
  return states.includes(order.state) ? order : refuse('维修单状态已变化，请刷新');
}

const listsOf = (target: Target, name: 'Device' | 'Mold') => [
  list(`${target}Fix/v2/GET/getBackAssign${name}FixList`, 'returned'),
  list(`${target}Fix/v2/GET/getPreCheck${name}FixList`, 'checking'),
  list(`${target}Fix/v2/GET/getPreAssign${name}FixList`, 'assigning'),
  list(`${target}Fix/v2/GET/getPre${name}FixList`, 'waiting'),
  list(`${target}Fix/v2/GET/getIng${name}FixList`, 'fixing'),
  list(`${target}Fix/v2/GET/getCheck${name}FixList`, 'confirming'),
  list(`${target}Fix/v2/GET/getEnd${name}FixList`, 'ended'),
  get(`${target}Fix/v2/GET/getFixProcess`, (call) => {
    // With the states waiting, fixing, waiting, count('waiting') gives '2'. The process is not
    // checked here, so an app with an older one can still learn the present one from processType.
    const states = asked(call, target).map(({ state }) => state);
    const count = (state: RepairState) => String(states.filter((other) => other === state).length);
    return {
      processType: repairs(call.store).process[target],
      fixTotalCount: {
        totalBack: count('returned'),
        totalCheck: count('checking'),
        totalAllocation: count('assigning'),
        totalWaitFix: count('waiting'),
        totalFixIng: count('fixing'),
        totalCheckFix: count('confirming'),
      },
    };
  }),
];

/** In the simple process nobody assigns orders: what is sent back waits for another repairer. */
const beforeRepair = ({ process }: { process: RepairProcess }) => (process === '2' ? 'assigning' : 'waiting');

export default [
  ...listsOf('device', 'Device'),
  ...listsOf('mold', 'Mold'),

  // The repairs after which a mould can be tried out.
  get('moldFix/v2/GET/getMoldFixRecords', (call) => {
    const { searchTxt = '', pageIndex } = call.params;
    // A cancelled order is 'ended' as well, so the state alone would let in moulds that were not
    // repaired.
    const rows = repairs(call.store)
      .orders.filter(({ target, state, isCancelled }) => target === 'mold' && state === 'ended' && !isCancelled)
      .map((order) => rowOf(call, order));
    // The text may be in any one of the four fields; an empty search lets every row through.
    const found = ({ moldName, number, applyPerson, fixPerson }: Record<string, unknown>) =>
      [moldName, number, applyPerson, fixPerson].some((text) => String(text).includes(searchTxt));
    return new Page(rows.filter(found), pageIndex);
  }),

  // What the history of a machine shows, under names of its own.
  get('v1/GET/getMachineEndDeviceList', (call) => {
    const machineId = call.need('machineId');
    // Cancelled orders are not left out here; their rows carry isCnacel '1'.
    const rows = repairs(call.store)
      .orders.filter(({ object, state }) => object.id === machineId && state === 'ended')
      .map((order) => {
        // Takes three fields out of the row so that they appear only under their new names; the
        // rest goes through as it is.
        const { applyPerson, applyTime, fixPerson, ...row } = rowOf(call, order);
        return { ...row, applyMan: applyPerson, reportRepairTime: applyTime, repairMan: fixPerson };
      });
    return new Page(rows, call.need('pageIndex'));
  }),

  post('{deviceFix/v2/POST/deleteDeviceFix,moldFix/v2/POST/deleteMoldFix}', (call) => {
    const { orders } = repairs(call.store);
    // orderIn runs before splice and refuses an unknown order or one still in progress. This
    // matters because an index of -1 would remove the last order of the list.
    orders.splice(orders.indexOf(orderIn(call, 'returned', 'ended')), 1);
  }),
  post('{deviceFix/v2/POST/checkDeviceRepair,moldFix/v2/POST/checkMoldRepair}', (call) => {
    const order = orderIn(call, 'checking');
    // Only a refusal needs a note, which becomes the remark of the deed. It is read before lead is
    // called, so without it the order stays in 'checking'.
    if (call.need('isPass') === '1') lead(call.store, order, 'assigning', '审核通过', call.user);
    else lead(call.store, order, 'returned', '审核不通过', call.user, call.need('note'));
  }),
  post('{deviceFix/v2/POST/cancelDeviceFix,moldFix/v2/POST/cancelMoldFix}', (call) => {
    const order = orderIn(call, 'checking', 'waiting');
    // There is no state for cancelled orders: they go to 'ended', and this mark alone sets them
    // apart from finished repairs.
    order.isCancelled = true;
    lead(call.store, order, 'ended', '撤销维修单', call.user);
  }),
  post('{deviceFix/v2/POST/assignDeviceFix,moldFix/v2/POST/assignMoldFix}', (call) => {
    const { store, params } = call;
    const order = orderIn(call, 'assigning');
    // This only proposes a repairer: the order goes to 'waiting', and whoever accepts it there
    // takes his place.
    order.repairer = store.people.find(({ id }) => id === params.assignId);
    // An assignment without a time keeps the estimate made before.
    if (params.estimatedRepairEndTime) order.written.estimateTime = params.estimatedRepairEndTime;
    lead(store, order, 'waiting', '分配维修人员', call.user);
  }),
  post('{device,mold}Fix/v2/POST/refundToRepair', (call) =>
    lead(call.store, orderIn(call, 'assigning'), 'returned', '退回维修申请', call.user, call.need('backReason')),
  ),
  post('{device,mold}Fix/v2/POST/acceptOrRefuseFixByAccept', (call) => {
    const order = orderIn(call, 'waiting');
    // Whoever accepts becomes the repairer, even if somebody else or nobody was assigned.
    order.repairer = call.user;
    const { estimateTime } = call.params;
    // The plus turns the Date into the milliseconds that toMinute takes.
    if (estimateTime) order.written.estimateTime = toMinute(+new Date(estimateTime));
    lead(call.store, order, 'fixing', '认领维修单', call.user);
  }),
  post('{device,mold}Fix/v2/POST/acceptOrRefuseFixByRefuse', (call) => {
    const order = orderIn(call, 'waiting');
    // The order no longer belongs to the person who declined. His note goes into the deed '退回分配',
    // from which the detail view reads the refusal and its reason.
    order.repairer = undefined;
    lead(call.store, order, 'assigning', '退回分配', call.user, call.need('note'));
  }),
  post('{device,mold}Fix/v2/POST/goBackFixing', (call) => {
    const order = orderIn(call, 'fixing');
    // The next repairer must not inherit a pause or a start time; a startedAt left here would make
    // the order look taken in the detail view.
    Object.assign(order, { repairer: undefined, isSuspended: false, startedAt: undefined });
    // The repairer's form lets these two override order.repairer, so the former name would go on
    // showing.
    for (const name of ['mainFixManId', 'mainFixMan']) delete order.written[name]; // whoever takes it next repairs it
    // Goes by the process the order was created under: '2' leads to 'assigning', any other to
    // 'waiting'.
    lead(call.store, order, beforeRepair(order), '退回维修单', call.user, call.need('backReason'));
  }),
  post('{deviceFix/v2/POST/deviceFixPass,moldFix/v2/POST/moldFixPass}', (call) =>
    lead(call.store, orderIn(call, 'confirming'), 'ended', '确认维修结果', call.user),
  ),
  post('{deviceFix/v2/POST/deviceFixNotPass,moldFix/v2/POST/moldFixNotPass}', (call) => {
    const order = orderIn(call, 'confirming');
    // The repair goes on, so its earlier end no longer holds; the finishing form can bring a new
    // one.
    order.endedAt = undefined;
    lead(call.store, order, 'fixing', '退回维修', call.user, call.need('returnReason'));
  }),
];
