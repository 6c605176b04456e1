/*
 * Handles orders that give material back, from the form to the store. An order moves through
 * states: writing it makes it '1', a check makes it '2' or sends it back to '0', a conclusion
 * makes it '3', and only then can it be put away; withdrawing it gives '4'. Each handler fetches
 * the order through orderOf with the states it accepts, so a step out of turn is refused. The
 * order holds a flat list of parts, one per task and material, which is grouped by task or by
 * material for the answers.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { toMinute } from '../store/Clock';
import { leftOf, type MaterialReturn, newReturn, putAway, type Returned } from '../store/materialReturns';
import { nextAfter } from '../store/numbers';
import { keysOf } from '../store/sentForms';
import type { Task } from '../store/Task';
import { eventsOf, refuseOthers, totalOf } from './requisitions';

const headOf = ({ no, plan, product, machine }: Task) => ({
  taskNo: no,
  planNo: plan.no,
  productNo: product.no,
  productName: product.name,
  machineName: machine.name,
});
const partOf = ({ material, left, quantity, batch }: Returned) => ({
  materialId: material.id,
  materialName: material.name,
  materialNo: material.no,
  canReturnNum: left,
  actualReturnNum: quantity,
  batchNo: batch,
  unit: material.unit,
});
/**
 * The Set keeps each task once, in the order of its first part, and compares tasks as objects. Two
 * parts of one task therefore become one entry with two materials.
 */
const tasksOf = (parts: Returned[]) =>
  [...new Set(parts.map(({ task }) => task))].map((task) => ({
    ...headOf(task),
    materialInfo: parts.filter((part) => part.task === task).map(partOf),
  }));
/** Each material with the tasks that give it back, and where it lies now. */
const materialsOf = ({ parts, places }: MaterialReturn) =>
  [...new Set(parts.map(({ material }) => material.id))].map((id) => {
    // Every id comes from the parts themselves, so this list has at least one entry and same[0]
    // exists. That first part supplies the name, number, batch and returnable amount of the row,
    // while the returned quantity is summed over all tasks.
    const same = parts.filter(({ material }) => material.id === id);
    return {
      ...partOf(same[0]!),
      actualReturnNum: totalOf(same.map(({ quantity }) => quantity)),
      allStorageNum: places[id]?.quantity,
      seatNum: places[id]?.seat,
      storageRemark: places[id]?.remark,
      taskInfo: same.map((part) => ({ ...headOf(part.task), ...partOf(part) })),
    };
  });

/**
 * Without states any order will do; with them, one in another state is refused with a request to
 * refresh, as the caller's screen may be out of date.
 */
function orderOf({ plant, need }: Call, ...states: string[]) {
  const order = plant.ledger.returns.find(({ id }) => id === need('returnId')) ?? refuse('退料单不存在');
  return !states.length || states.includes(order.state) ? order : refuse('单据状态已变化，请刷新');
}

function asked({ plant, user, need, params }: Call) {
  const whose = need('applyType');
  // An applyType of '0' takes in everyone's orders, and any other value only the user's own. A
  // missing or empty returnReason does not filter.
  return plant.ledger.returns.filter(
    (order) => (whose === '0' || order.applied.by === user) && (!params.returnReason || order.reason === params.returnReason),
  );
}

const rowOf = (order: MaterialReturn, { user }: Call) => {
  const { id, no, state, applied, inspected, stored, parts } = order;
  return {
    returnId: id,
    returnNo: no,
    returnState: state,
    taskNum: tasksOf(parts).length,
    createUserName: applied.by.name,
    createDate: toMinute(applied.at),
    checkUserName: inspected?.by.name,
    checkDate: toMinute(inspected?.at),
    storageUserName: stored?.by.name,
    storageDate: toMinute(stored?.at),
    returnReason: order.reason,
    remark: order.remark,
    result: inspected?.result,
    isBack: order.isBack ? 1 : 0,
    isRevocation: order.isRevoked ? 1 : 0,
    isCanRevocation: applied.by === user ? 1 : 0,
    isCanDelete: applied.by === user ? 1 : 0,
    materialList: materialsOf(order),
  };
};

const step = ({ store, user }: Call) => ({ by: user, at: store.clock.now() });
/**
 * The newest deed goes to the front. Its remark is the backReason of the call, which stays
 * undefined for steps that send none.
 */
const done = (order: MaterialReturn, what: string, { store, user, params }: Call) =>
  order.deeds.unshift({ time: store.clock.now(), what, by: user.name, remark: params.backReason });

interface SentTask {
  taskNo: string;
  materialInfo: { materialId: string; actualReturnNum: string | null }[];
}
/**
 * Used for new orders and for those sent back. The sent amounts replace all earlier parts, and a
 * form without tasks leaves the order with none and skips the check of the total.
 */
function write(order: MaterialReturn, call: Call) {
  const { need, params, plant } = call;
  const sent = JSON.parse(params.taskInfo ?? '[]') as SentTask[];
  const all = leftOf(
    plant.tasks.filter(({ no }) => sent.some(({ taskNo }) => taskNo === no)),
    order,
  );
  order.parts = sent.flatMap(({ taskNo, materialInfo }) =>
    materialInfo.map(({ materialId, actualReturnNum }) => {
      const part = all.find(({ task, material }) => task.no === taskNo && material.id === materialId) ?? refuse('物料不存在');
      // An amount of null or an empty text counts as '0', so a material may be listed without
      // being returned.
      const quantity = actualReturnNum || '0';
      // Compared as numbers, since as text "9" would be greater than "10". With 10 left, 10 passes
      // and 10.5 is refused.
      if (Number(quantity) > Number(part.left)) refuse('退料数量不能大于可退量');
      return { ...part, quantity };
    }),
  );
  // Of some materials it may bring back nothing, but not of all.
  if (order.parts.length) amountOf(totalOf(order.parts.map(({ quantity }) => quantity)));
  // State '1' puts the order up for checking again, and isBack is cleared so that it no longer
  // shows as sent back. A remark that is not sent keeps its old text.
  Object.assign(order, {
    no: need('returnNo'),
    reason: need('returnReason'),
    remark: params.remark ?? order.remark,
    state: '1',
    isBack: false,
  });
}

/** Passes an order, sends it back, or takes it back. */
function change(call: Call) {
  const order = orderOf(call, '1');
  const how = call.need('changeType');
  // These checks come before any change, so a refused call leaves the state as it was. Sending an
  // order back needs a reason, which done then records.
  if (how === '0') refuseOthers(order, call);
  if (how === '1') call.need('backReason');
  if (how === '2') Object.assign(order, { state: '2' });
  if (how === '1') Object.assign(order, { state: '0', isBack: true });
  if (how === '0') Object.assign(order, { state: '4', isRevoked: true });
  done(order, { '0': '撤销', '1': '退回', '2': '审核通过' }[how]!, call);
}

interface Stored {
  materialId: string;
  storageNum: string;
  seatNo: string | null;
  storageNote: string | null;
}

const paths = 'v1/{imm,cnc,assembly}';

export default [
  get(`${paths}/GET/countReturnStateNum`, (call) => {
    // Counts go through the same filter as the list, so each number agrees with the rows listed
    // for that state.
    const count = (wanted: string) => asked(call).filter(({ state }) => state === wanted).length;
    return { submitNum: count('0'), auditNum: count('1'), checkNum: count('2'), storageNum: count('3'), finishNum: count('4') };
  }),
  get(`${paths}/GET/getReturnMaterialList`, (call) => {
    const rows = asked(call).filter(({ state }) => state === call.need('returnState'));
    return new Page(
      rows.map((order) => rowOf(order, call)),
      call.need('pageIndex'),
    );
  }),
  get(`${paths}/GET/getReturnDetailByReturnId`, (call) => {
    const order = orderOf(call);
    const { applied, inspected, parts } = order;
    return {
      ...rowOf(order, call),
      isDelete: applied.by === call.user ? 1 : 0,
      pics: inspected?.pictures.split(',').filter(Boolean),
      checkRemark: inspected?.remark,
      materialInfo: materialsOf(order),
      taskInfo: tasksOf(parts),
    };
  }),
  get(`${paths}/GET/returnOperationRecord`, (call) => eventsOf(call, orderOf(call).deeds)),

  get(`${paths}/GET/generateReturnNo`, ({ plant, type }) => ({
    receiveNo: nextAfter(`TL${type[0]}`, plant.ledger.returns, 'no'),
  })),
  get(`${paths}/GET/getDetailTaskId`, ({ plant, need }) => {
    const numbers = need('taskNos').split(',');
    return tasksOf(leftOf(plant.tasks.filter(({ no }) => numbers.includes(no))));
  }),
  post(`${paths}/POST/addNewReturnOrder`, (call) => {
    const { ledger } = call.plant;
    // The order joins the ledger only after write has accepted the form, so a refused form leaves
    // no order behind.
    const order = newReturn({ id: ledger.newId('TL'), applied: step(call) });
    write(order, call);
    ledger.returns.unshift(order);
  }),
  post(`${paths}/POST/updateReturnListByReturnId`, (call) => {
    const order = orderOf(call, '0');
    write(order, call);
    done(order, '重新提交', call);
  }),
  post(`${paths}/POST/deleteReturnByReturnId`, (call) => {
    const { returns } = call.plant.ledger;
    // Only an order that was sent back or has reached '4' can be deleted; one on its way through
    // '1' to '3' cannot.
    const order = orderOf(call, '0', '4');
    refuseOthers(order, call);
    returns.splice(returns.indexOf(order), 1);
  }),
  post(`${paths}/POST/changeReturnListStatusByReturnId`, change),
  post(`${paths}/POST/fillConclusionByReturnId`, (call) => {
    const order = orderOf(call, '2');
    const { remark = '', pics } = call.params;
    order.inspected = { ...step(call), result: call.need('result'), remark, pictures: keysOf(pics) };
    order.state = '3';
    done(order, '填写结论', call);
  }),
  post(`${paths}/POST/storageMaterialByReturnId`, (call) => {
    const order = orderOf(call, '3');
    for (const { materialId, storageNum, seatNo, storageNote } of JSON.parse(call.need('storageInfo')) as Stored[]) {
      // Places are kept by material id, so a material returned by several tasks has one place for
      // its whole quantity. Sending it twice keeps the last entry.
      order.places[materialId] = {
        quantity: storageNum || refuse('请输入入库数量'),
        seat: seatNo ?? '',
        remark: storageNote ?? '',
      };
    }
    // Comes after the loop, because putAway is given the order with its places filled in.
    putAway(call.plant.ledger, order, call.user, call.store.clock.now());
  }),
];
