/*
 * Takes in applications for a repair and repairs entered complete in one step, and tells what is
 * known of an order. Both ways in use begin for a new order, then write for the form's fields and
 * lead for the state and the deed. The three readers show an order under different reply names and
 * turn the ids in order.written into names. The detail view also works out from the deeds who
 * checked, assigned or sent back the order.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, post, refuse } from '../area';
import { toMinute } from '../store/Clock';
import { nextAfter } from '../store/numbers';
import type { Person } from '../store/Plant';
import { entryNames, firstState, lead, type RepairOrder, type RepairProcess, repairs, repairObjects } from '../store/repairs';
import { bookParts, customsOf, keysOf, peopleOf } from '../store/sentForms';
import { deedIn, inLanguage } from '../words';

// Applications for a repair, repairs that were entered in one step, and all that is known of either.

const kinds = { device: 'Device', mold: 'Mold' } as const;
/**
 * The id is an argument because requests carry it under two names, recordId and fixRecordId.
 */
const orderOf = ({ store }: Call, id: string) => repairs(store).orders.find((order) => order.id === id) ?? refuse('维修单不存在');
const namesOf = (people: Person[]) => people.map(({ name }) => name).join();

/**
 * Used both as a request handler and as the default in begin, so the number a form is offered
 * follows the same rule as the one an order gets without it.
 */
const nextNo = (call: Call) => nextAfter('WX', repairs(call.store).orders, 'no');

/** A new order, the latest of all; its number is the server's unless the user has given it another one. */
function begin(call: Call, target: Target, process: RepairProcess, objectId: string): RepairOrder {
  const { store, params, user } = call;
  const { orders } = repairs(store);
  // The object is looked up while the order is being built, so an unknown one is refused before
  // anything enters the list.
  const order: RepairOrder = {
    id: nextAfter('', orders, 'id'),
    no: params.fixNum || nextNo(call),
    target,
    object: repairObjects(store, target).find(({ id }) => id === objectId) ?? refuse('维修对象不存在'),
    state: firstState(process),
    process,
    isCancelled: false,
    isSuspended: false,
    isUrgent: false,
    applicant: user,
    appliedAt: store.clock.now(),
    confirmers: [],
    written: {},
    spareParts: [],
    deeds: [],
  };
  // The lists of orders filter without sorting, so placing the new order at the head is what makes
  // the latest come first.
  orders.unshift(order);
  return order;
}

/** A form leaves out what is empty: that stays as it was. */
function write(order: RepairOrder, { emergencyDegreeId, fixNum, ...sent }: Record<string, string | undefined>) {
  // The urgency and the number are left out of sent because they live in isUrgent and no, not in
  // written.
  Object.assign(order.written, sent);
  // Unlike the other fields this one is set every time: without '21' the order becomes not urgent.
  // Callers therefore check for emergencyDegreeId first.
  order.isUrgent = emergencyDegreeId === '21';
  order.no = fixNum || order.no;
}

/**
 * The reverse of what write does: '21' for urgent, '20' otherwise, with the matching name at index
 * 1 or 0.
 */
const urgencyOf = ({ store }: Call, { isUrgent }: RepairOrder) => ({
  emergencyDegreeId: isUrgent ? '21' : '20',
  emergencyDegree: store.names.urgencies[isUrgent ? 1 : 0],
});

/**
 * Gives back ids next to their names. The note and the pictures come from applyNote and
 * applyImages, where applyFor has put them.
 */
function applicationOf(call: Call) {
  const order = orderOf(call, call.need('recordId'));
  const { target, object, written, applicant } = order;
  // Forms the keys of the reply: a device gives errorDeviceId and errorDevice, a mould errorMoldId
  // and errorMold.
  const thing = target === 'device' ? 'errorDevice' : 'errorMold';
  return {
    recordId: order.id,
    systemType: object.type,
    [`${thing}Id`]: object.id,
    [thing]: object.name,
    ...urgencyOf(call, order),
    failureObjectId: written.fixObjId,
    failureObject: entryNames(call.store.names, target, '0', written.fixObjId),
    questionTypeId: written.questionTypeId,
    questionType: entryNames(call.store.names, target, '1', written.questionTypeId),
    recommendedRepairmanId: written.recommendFixManId,
    recommendedRepairman: namesOf(peopleOf(call.store, written.recommendFixManId)),
    applyName: applicant.name,
    faultDescription: written.faultPhenomenon,
    note: written.applyNote,
    imgNote: keysOf(written.applyImages),
    fixNum: order.no,
    badStartTime: written.badStartTime,
    expectRepairEndTime: written.expectRepairEndTime,
    customs: customsOf(written.customs),
    productId: written.productId,
    productNum: written.productNum,
  };
}

const applyFor = (target: Target) =>
  post(`${target}Fix/v2/POST/addFixApply`, (call) => {
    const { store, params, need, user } = call;
    const process = repairs(store).process[target];
    // Here the process must be named and must be the present one; otherwise the request is refused
    // with '4' before any change.
    if (need('processType') !== process) refuse('', '4');
    // Both fields are asked for before begin runs, so that an incomplete application leaves no
    // order behind.
    const objectId = need(`${target}Id`);
    need('emergencyDegreeId');
    // With a recordId an existing order is filled in again instead of a new one being made.
    const order = params.recordId ? orderOf(call, params.recordId) : begin(call, target, process, objectId);
    // Renamed because the repairer's form stores its own note and images in the same written
    // object. The empty defaults make a second submission without them clear the old ones, where
    // other fields left out would stay.
    const { note = '', images = '', ...sent } = params;
    write(order, { ...sent, applyNote: note, applyImages: images });
    // A cancelled order that is submitted again counts as a live one, so the mark has to go.
    order.isCancelled = false;
    lead(store, order, firstState(process), params.recordId ? '重新提交维修申请' : '提交维修申请', user);
  });

function detailOf(call: Call) {
  const order = orderOf(call, call.need('fixRecordId'));
  const { target, object, written, state, deeds, applicant, repairer } = order;
  // Gives the first deed in the list that bears one of these names, or undefined if there is none.
  const deedOf = (...names: string[]) => deeds.find(({ what }) => names.includes(what));
  // '审核并安排' is a check and an assignment in one deed, so it is looked for under all three. The
  // answer is whichever deed of assigning or sending back is found first.
  const [check, assigned, answer] = [
    deedOf('审核通过', '审核不通过', '审核并安排'),
    deedOf('分配维修人员', '审核并安排'),
    deedOf('分配维修人员', '审核并安排', '退回维修申请', '退回分配'),
  ];
  // One answer can match only one of the two names, so both are never true. With '退回分配' the remark
  // goes to refuseReason, and backReason stays empty.
  const [isSentBack, isRefused] = ['退回维修申请', '退回分配'].map((what) => answer?.what === what);
  const confirmed = deedOf('确认维修结果');
  // States without an entry, such as 'checking' or 'waiting', are shown as '待维修'.
  const states: Partial<Record<typeof state, string>> = { fixing: '维修中', confirming: '待确认', ended: '已结束' };
  // The repairer's form writes to the same fixObjId and questionTypeId as the application, so both
  // halves of the reply show the latest choice.
  const part = entryNames(call.store.names, target, '0', written.fixObjId);
  const problem = entryNames(call.store.names, target, '1', written.questionTypeId);
  // Sending a repair back clears startedAt, after which the part and the kind of problem under
  // repair are blank again.
  const isTaken = order.startedAt !== undefined;
  return {
    [`${target}Id`]: object.id,
    [`${target}Name`]: object.name,
    number: object.no,
    picUrl: object.pictures[0],
    allMoldPic: target === 'mold' ? object.pictures.join() : undefined,
    systemType: object.type,

    applyMan: applicant.name,
    applyTime: toMinute(order.appliedAt),
    recommendFixMan: namesOf(peopleOf(call.store, written.recommendFixManId)),
    applyErrorObj: part,
    questionType: problem,
    applyErrorView: written.faultPhenomenon,
    applyFixImg: keysOf(written.applyImages),

    checkMan: check?.by,
    checkResult: check && inLanguage(call, check.what === '审核不通过' ? '未通过' : '已通过'),
    checkNote: check?.remark,

    assignMan: assigned?.by,
    isExit: inLanguage(call, isSentBack ? '是' : assigned && '否'),
    backReason: isSentBack ? answer?.remark : '',
    assignFixMan: assigned && repairer?.name,
    isAcceptAssign: inLanguage(call, isTaken ? '是' : isRefused ? '否' : ''),
    refuseReason: isRefused ? answer?.remark : '',

    fixStatus: inLanguage(call, states[state] ?? '待维修'),
    mainFixMan: written.mainFixMan ?? (isTaken ? repairer?.name : ''),
    helpFixMan: peopleOf(call.store, written.helpFixManId).map(({ id, name }) => ({ fixManId: id, fixManName: name })),
    fixObj: isTaken ? part : '',
    fixQuestionType: isTaken ? problem : '',
    badStartTime: written.badStartTime,
    completionTime: written.expectRepairEndTime,
    estimateTime: written.estimateTime,
    fixStartTime: toMinute(order.startedAt),
    fixEndTime: toMinute(order.endedAt),
    fixResult: written.fixResultName,
    fixProcessDesc: written.fixCase,
    fixNum: order.no,
    cost: written.cost,
    sparePartInformation: partsText(call, order),
    note: written.note,
    imgNote: keysOf(written.images),
    productNum: written.productNum,
    customs: customsOf(written.customs),

    checkPerson: confirmed?.by,
    checkTime: toMinute(confirmed?.time),
  };
}

const partsText = ({ params: { language = 'ch' } }: Call, { spareParts }: RepairOrder) => {
  // Only 'ch', also the default, sets no space before the unit. Two of 'Seal' in 'pcs' read 'Seal
  // 2pcs' there and 'Seal 2 pcs' in other languages.
  const [blank, comma] = language === 'ch' ? ['', '，'] : [' ', ', '];
  return spareParts.map(({ spareName, useQuantity, unit }) => `${spareName} ${useQuantity}${blank}${unit}`).join(comma);
};

/** The record of a repair that was entered in one step, under the names that its own form knows. */
function recordOf(call: Call) {
  // The fields written by the form are spread first, so the order's own values override them: the
  // times come from startedAt and endedAt, not from the text that was sent. An order without
  // faultDescription shows the applicant's faultPhenomenon instead.
  const order = orderOf(call, call.need('fixRecordId'));
  const { target, object, written, repairer } = order;
  const thing = target === 'device' ? 'fixDevice' : 'fixMold';
  return {
    ...written,
    systemType: object.type,
    mainFixManId: repairer?.id,
    mainFixMan: repairer?.name,
    [`${thing}Id`]: object.id,
    [`${thing}Name`]: object.name,
    ...urgencyOf(call, order),
    fixObj: entryNames(call.store.names, target, '0', written.fixObjId),
    questionType: entryNames(call.store.names, target, '1', written.questionTypeId),
    fixStartTime: toMinute(order.startedAt),
    fixEndTime: toMinute(order.endedAt),
    fixResult: entryNames(call.store.names, target, '3', written.fixResultId),
    fixNum: order.no,
    helpFixMan: peopleOf(call.store, written.helpFixPersonId).map(({ id, name }) => ({ personId: id, personName: name })),
    faultDescription: written.faultDescription ?? written.faultPhenomenon,
    sparePartInformation: partsText(call, order),
    fixImg: keysOf(written.fixImages),
    fixEndImg: keysOf(written.fixEndImages),
    customs: customsOf(written.customs),
  };
}

const enter = (target: Target) =>
  post(`${target}Fix/v2/POST/submitFixRecords`, (call) => {
    const { store, params, need, user } = call;
    // What the form lacks or names wrongly has to come out before bookParts and begin, which
    // change the store.
    for (const name of ['emergencyDegreeId', 'fixObjId', 'questionTypeId', 'fixResultId']) need(name);
    const [repairer] = peopleOf(store, need('mainFixPersonId'));
    // The order keeps its times as milliseconds, so the text of the form is parsed here.
    const [startedAt, endedAt] = [need('fixStartTime'), need('fixEndTime')].map((time) => Date.parse(time));
    const objectId = need(`fix${kinds[target]}Id`);
    // Looked up here although begin does it too: a correction may name another object and does not
    // pass through begin.
    const object = repairObjects(store, target).find(({ id }) => id === objectId) ?? refuse('维修对象不存在');
    // An unknown recordId is refused here, before any parts are booked.
    const known = params.recordId ? orderOf(call, params.recordId) : undefined;
    // A correction hands over the parts booked earlier; a new record starts from an empty list.
    const spareParts = bookParts(store, known?.spareParts ?? [], params.sparePartJson);
    // A new record gets process '0', whatever the target's own process is; a corrected one keeps
    // the process it had.
    const order = known ?? begin(call, target, '0', objectId);
    write(order, params);
    // Replaces the empty values from begin for a new record and the old ones for a correction.
    Object.assign(order, { object, repairer, startedAt, endedAt, spareParts });
    // Leads straight to 'ended', past the stages of checking, assigning and confirming.
    lead(store, order, 'ended', params.recordId ? '修改维修记录' : '登记维修记录', user);
  });

export default [
  get('{deviceFix/v1/GET/generateEquipmentRepairNo,moldFix/v1/GET/generateMoldRepairNo}', nextNo),
  get('{device,mold}Fix/v2/GET/getFixApplyDetails', applicationOf),
  applyFor('device'),
  applyFor('mold'),
  get('{device,mold}Fix/v2/GET/getFixRecordBaseInfo', detailOf),
  get('{device,mold}Fix/v2/GET/getFixRecordTimeLine', (call) =>
    orderOf(call, call.need('fixRecordId')).deeds.map((deed) => {
      // Relies on toMinute putting one space between the day and the time.
      const [day, timePoint] = toMinute(deed.time).split(' ');
      return { day, timePoint, event: deedIn(call, deed) };
    }),
  ),
  get('{deviceFix/v2/GET/getDeviceFixRecordDetails,moldFix/v2/GET/getMoldFixRecordDetails}', recordOf),
  enter('device'),
  enter('mold'),
];
