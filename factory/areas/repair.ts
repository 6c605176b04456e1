/*
 * Serves the form in which a repairer fills in an order: its choices, its stored contents,
 * pausing, saving and finishing. The changing requests find the order with orderOf and alter it in
 * place. What the form sends is kept in order.written, and getFixRecordDetails spreads it back
 * with names looked up for the ids. Saving leaves the state alone, while finishing moves the order
 * on through lead.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, post, refuse } from '../area';
import { toMinute } from '../store/Clock';
import { maintenances } from '../store/maintenances';
import { requestTrial } from '../store/mouldTrials';
import { entryNames, lead, repairEntries, type RepairOrder, repairs } from '../store/repairs';
import { bookParts, customsOf, keysOf, peopleOf } from '../store/sentForms';

// What a repairer's form reads and writes of an order.

const orderOf = ({ store, need }: Call) =>
  repairs(store).orders.find(({ id }) => id === need('recordId')) ?? refuse('维修单不存在');

/**
 * Makes the same request for either target. Only the first entry, where n is 0, gets showType '1'.
 */
const dictionary = (target: Target) =>
  get(`${target}Fix/v2/GET/getDictionaryData`, ({ store, need, params }) =>
    repairEntries(store.names, target, need('dataType'), params.sysType).map(({ id, name }, n) => ({
      dicId: id,
      dicName: name,
      showType: n ? '0' : '1',
    })),
  );

function write({ store, need }: Call, order: RepairOrder, sent: Call['params']) {
  // Called only for the check, and ahead of the lines below, so that an incomplete form books no
  // parts.
  for (const name of ['mainFixManId', 'fixObjId', 'questionTypeId', 'fixResultId']) need(name);
  // The form can be saved more than once, so the parts already on the order are handed over
  // together with the new ones.
  order.spareParts = bookParts(store, order.spareParts, sent.sparePartJson);
  // Merges key by key: what this form does not send keeps its earlier value, such as the
  // applicant's entries.
  Object.assign(order.written, sent);
}

export default [
  dictionary('device'),
  dictionary('mold'),
  get('{device,mold}Fix/v2/GET/getFixRecordDetails', (call) => {
    // Until work has started, the application time stands in for the start. The order of the reply
    // counts: written comes after the repairer's id and name and so overrides them, but before the
    // looked-up names, which override it.
    const { target, object, applicant, repairer, startedAt, appliedAt, isSuspended, written } = orderOf(call);
    const key = target === 'device' ? 'fixDevice' : 'fixMold';
    return {
      mainFixManId: repairer?.id,
      mainFixMan: repairer?.name,
      ...written,
      applyId: applicant.id,
      isSuspend: isSuspended ? '1' : '0',
      systemType: object.type,
      fixStartTime: toMinute(startedAt ?? appliedAt),
      fixEndTime: written.repairEndTime,
      [`${key}Id`]: object.id,
      [`${key}Name`]: object.name,
      fixObj: entryNames(call.store.names, target, '0', written.fixObjId),
      questionType: entryNames(call.store.names, target, '1', written.questionTypeId),
      helpFixMan: peopleOf(call.store, written.helpFixManId).map(({ id, name }) => ({ fixManId: id, fixManName: name })),
      fixImg: keysOf(written.images),
      customs: customsOf(written.customs),
    };
  }),
  get('{device,mold}Fix/v2/GET/getFixHangUpCategory', ({ store }) =>
    store.names.repairPauses.map(([categoryName, desc], n) => ({ categoryId: String(n + 1), categoryName, desc })),
  ),
  get('v1/GET/getSparePartRecordList', ({ store, need }) => {
    // An id may belong to a repair or a maintenance, with repairs searched first; an unknown id
    // gives an empty list.
    const all = [...repairs(store).orders, ...maintenances(store)];
    return all.find(({ id }) => id === need('objectId'))?.spareParts ?? [];
  }),
  post('{device,mold}Fix/v2/POST/suspendFixing', (call) => {
    const order = orderOf(call);
    order.isSuspended = call.need('isSuspend') === '1';
    // Passing the state the order already has records the pause or its end without moving the
    // order to another stage.
    lead(call.store, order, order.state, order.isSuspended ? '挂起维修' : '继续维修', call.user, call.params.reason);
  }),
  post('{device,mold}Fix/v2/POST/submitFixRecordProcess', (call) => {
    write(call, orderOf(call), call.params);
  }),
  post('{deviceFix/v2/POST/finishDeviceFixProcess,moldFix/v2/POST/finishMoldFixProcess}', (call) => {
    const { store, params, need, user } = call;
    const order = orderOf(call);
    // '1' sends the order to be confirmed by the people in pid; any other value ends it at once
    // and empties the confirmers.
    const isToConfirm = need('fixCompleteCheck') === '1';
    write(call, order, params);
    if (params.repairEndTime) order.endedAt = Date.parse(params.repairEndTime);
    // With pid '3,7' the people whose ids are '3' and '7' are kept, in the order of store.people.
    // Without pid nobody matches.
    order.confirmers = isToConfirm ? store.people.filter(({ id }) => params.pid?.split(',').includes(id)) : [];
    lead(store, order, isToConfirm ? 'confirming' : 'ended', '完成维修', user);
    if (params.trial === '3') requestTrial(store, order, user);
  }),
];
