/*
 * Answers the requests by which material is applied for, reviewed, prepared and received for the
 * tasks of a plant. An order sits in the plant's ledger and moves through states kept as strings:
 * 0 to be submitted, 1 to be reviewed, 2 to be prepared, 4 to be received, 5 ended. Operations
 * that change an existing order fetch it through orderOf with the states they accept, which is
 * what keeps the steps in sequence. An order consists of shares, what one task is to get of one
 * material, and the pages come from grouping these by task or material and adding up their
 * figures.
 */
import { amountOf, Answer, type Call, get, Page, post, refuse } from '../area';
import { boundOf } from '../store/bindings';
import { toMinute } from '../store/Clock';
import type { Movement } from '../store/Ledger';
import { type Label, labels, rounded, suppliesOf } from '../store/materials';
import { nextAfter } from '../store/numbers';
import { newRequisition, receive, type Requisition, type Share, sharesOf } from '../store/requisitions';
import { sum } from '../store/sum';
import type { Deed, Task } from '../store/Task';
import { deedIn } from '../words';
import { scanned } from './materialLabels';
import { departmentsOf } from './users';

/**
 * Shared by the operations at v1; saving, editing and the record of a task are at v2 and spell out
 * their own path.
 */
const paths = 'v1/{imm,cnc,assembly}';

/**
 * Amounts are kept as strings, and one that is undefined or empty counts as 0: "2", "", undefined
 * and "3" add up to 5. The sum passes through rounded, so callers get a string again.
 */
export const totalOf = (figures: (string | undefined)[]) => rounded(sum(figures.map((figure) => Number(figure || 0))));

/** What has happened to an order, as its page shows it. */
export const eventsOf = (call: Call, deeds: Deed[]) =>
  deeds.map(({ time, what, by, remark }) => {
    // The text has the day and the time with a space between them, and the page wants them apart.
    const [day, timePoint] = toMinute(time).split(' ');
    return { day, timePoint, event: deedIn(call, { what, remark }), operator: by };
  });

const headOf = ({ no, plan, product, machine }: Task) => ({
  taskNo: no,
  planNo: plan.no,
  partNum: product.no,
  productNo: product.no,
  productName: product.name,
  machineName: machine.name,
});
/**
 * Asks for no more than a material, so that movements and supplies can be passed as well as
 * shares.
 */
const materialOf = ({ material: { id, name, no, unit } }: Pick<Share, 'material'>) => ({
  materialId: id,
  materialName: name,
  materialNo: no,
  unit,
});

/** What shares have in common, by the tasks or the materials that they are about. */
const groupsOf = <Key>(shares: Share[], keyOf: (share: Share) => Key) =>
  [...new Set(shares.map(keyOf))].map((key) => shares.filter((share) => keyOf(share) === key));
/**
 * Groups come in the order in which their keys first appear, and none is empty, which is why
 * callers may take the first share of a group without a check. Tasks are told apart as objects,
 * materials by id.
 */
const byTask = (shares: Share[]) => groupsOf(shares, ({ task }) => task);
const byMaterial = (shares: Share[]) => groupsOf(shares, ({ material }) => material.id);

/**
 * Adds up one share or a whole group, so a row for a material and a row for a single task have the
 * same fields.
 */
const figuresOf = (shares: Share[]) => {
  // One share without a prepared amount is enough to make both actual figures null: a partial sum
  // would look like a finished one. A prepared "0" does count as prepared.
  const isPrepared = shares.every(({ prepared }) => prepared !== undefined);
  // Compared as text below, after rounding. A total of "0" gives recycleStat "0" and a null
  // amount, anything else "1" and the amount itself.
  const recycled = totalOf(shares.map((share) => share.recycled));
  return {
    notReceiveNum: totalOf(shares.map(({ open }) => open)),
    applyReceiveNum: totalOf(shares.map(({ wanted }) => wanted)),
    recycleStat: recycled === '0' ? '0' : '1',
    recycleNum: recycled === '0' ? null : recycled,
    actualReceiveNum: isPrepared ? totalOf(shares.map(({ prepared }) => prepared)) : null,
    actualRecycleNum: isPrepared ? totalOf(shares.map(({ preparedRecycled }) => preparedRecycled)) : null,
  };
};

/** The tasks with what each is to get. */
const tasksOf = (shares: Share[]) =>
  byTask(shares).map((ofTask) => ({
    ...headOf(ofTask[0]!.task),
    materialInfoVOS: ofTask.map((share) => ({ ...materialOf(share), ...figuresOf([share]) })),
  }));

/**
 * Whether a label has an id decides two fields: with one, isSystem is "0" and scanningContent is
 * null; without one, isSystem is "1" and the code itself is given as the scanned content.
 */
const labelOf = ({ id, page, pages, code, material, spec, unit, batch, supplier, amount, remark }: Label) => ({
  materialNum: material.no,
  materialName: material.name,
  materialId: material.id,
  batchNo: batch,
  remark,
  spec,
  scanningContent: id ? null : code,
  materialLabelCode: code,
  page,
  allPage: pages,
  isSystem: id ? '0' : '1',
  unit,
  supplier,
  amount,
  pageAmount: amount,
});

const sharePart = (order: Requisition, share: Share) => {
  // A share for which no way has been saved shows null here; proposalFor puts "0" in its place
  // where a proposal is wanted.
  const { labels: bound, way = null } = share;
  return {
    ...materialOf(share),
    receiveId: order.id,
    ...headOf(share.task),
    ...figuresOf([share]),
    receiveWay: way,
    bindingNum: bound.length,
    materialLabelList: bound.map(labelOf),
  };
};

/** Until somebody says otherwise, a task gets what it has asked for. */
const proposalFor = ({ wanted, recycled, prepared = wanted, preparedRecycled = recycled, way = '0' }: Share) => ({
  actualReceiveNum: prepared,
  actualRecycleNum: preparedRecycled,
  receiveWay: way,
});

/**
 * Finds the order that the request names. Called without states it takes the order in any state,
 * as for reading; called with some, it refuses an order that has meanwhile moved on, for instance
 * because somebody else has already passed it.
 */
function orderOf({ plant, need }: Call, ...states: string[]) {
  const order = plant.ledger.requisitions.find(({ id }) => id === need('receiveId')) ?? refuse('领料单不存在');
  return !states.length || states.includes(order.state) ? order : refuse('单据状态已变化，请刷新');
}
/**
 * Several tasks may need the same material, so this can give several shares, or none if the order
 * does not contain the material.
 */
const sharesFor = (call: Call, order = orderOf(call)) => {
  const materialId = call.need('materialId');
  return order.shares.filter(({ material }) => material.id === materialId);
};

/**
 * With applyType "0" the orders of everybody are let through, with any other value just those that
 * the user has applied for. States are left to the callers, which count or filter by them.
 */
function asked({ plant, user, need }: Call) {
  const [kind, whose] = [need('receiveType'), need('applyType')];
  return plant.ledger.requisitions.filter((order) => order.kind === kind && (whose === '0' || order.applied.by === user));
}

/**
 * Flags are numbers or strings as the page expects them, so keep their types. An order counts as
 * partially picked once some share has got less than it wanted, say 8 of 10; a share not yet
 * prepared gives NaN in that comparison and so does not count.
 */
const rowOf = (order: Requisition, { user }: Call) => {
  const { id, no, kind, state, applied, prepared, received, shares } = order;
  return {
    id,
    receiveNo: no,
    receiveType: kind,
    receiveState: state,
    isRevocation: order.isRevoked ? 1 : 0,
    isBack: order.isBack ? 1 : 0,
    receiveDepartment: order.department,
    taskNum: byTask(shares).length,
    applyUserName: applied.by.name,
    applyTime: toMinute(applied.at),
    prepareName: prepared?.by.name,
    prepareTime: toMinute(prepared?.at),
    receiveName: received?.by.name,
    receiveTime: toMinute(received?.at),
    remark: order.remark,
    materialItems: byMaterial(shares).map((ofMaterial) => ({ ...materialOf(ofMaterial[0]!), ...figuresOf(ofMaterial) })),
    isCanRevocation: applied.by === user ? 1 : 0,
    isCanDelete: applied.by === user ? 1 : 0,
    materialReceiveScanStats: order.isScanned ? '1' : '0',
    isPartialPicking: shares.some(({ wanted, prepared: given }) => Number(given) < Number(wanted)) ? 1 : 0,
  };
};

/** Only who has written an order can take it back, or delete it. */
export const refuseOthers = ({ applied }: Pick<Requisition, 'applied'>, { user }: Call) =>
  void (applied.by === user || refuse('没有功能权限，请联系管理员'));
/**
 * Puts the newest deed in front, so the history of an order is read from the latest back. The
 * remark is the one sent with the request.
 */
const done = (order: Requisition, what: string, { store, user, params }: Call) =>
  order.deeds.unshift({ time: store.clock.now(), what, by: user.name, remark: params.operationRemark });
/**
 * Who did something and when, in the form in which an order keeps its application and its
 * preparation.
 */
const step = ({ store, user }: Call) => ({ by: user, at: store.clock.now() });

interface SentTask {
  taskNo: string;
  materialInfoVOS: { materialId: string; applyReceiveNum: string | null; recycleNum: string | null }[];
}
/** What the form says of an order. One as planned needs no review. */
function write(order: Requisition, call: Call) {
  // Serves new and edited orders alike: shares are built afresh from the form, so a line that is
  // missing from it is gone from the order.
  const { need, params, plant } = call;
  const sent = JSON.parse(need('taskInfoJson')) as SentTask[] | null;
  // Works out the shares of the named tasks from the plant itself. A form without tasks sends
  // null, which selects no task and leaves the order without shares.
  const all = sharesOf(plant.tasks.filter(({ no }) => sent?.some(({ taskNo }) => taskNo === no)));
  order.shares = (sent ?? []).flatMap(({ taskNo, materialInfoVOS }) =>
    materialInfoVOS.map(({ materialId, applyReceiveNum, recycleNum }) => {
      // The form is matched by task number and material id, and a pair that the plant does not
      // know is refused. Everything but the two amounts thus comes from the plant, not from the
      // form.
      const share = all.find(({ task, material }) => task.no === taskNo && material.id === materialId) ?? refuse('物料不存在');
      return { ...share, wanted: applyReceiveNum ?? '', recycled: recycleNum ?? '' };
    }),
  );
  // What goes through amountOf is the total of the order, not the single lines, in which an empty
  // amount counts as 0. The value it returns is not kept.
  amountOf(totalOf(order.shares.map(({ wanted }) => wanted)));
  // Department and remark stay as they were if the request leaves them out, while an empty text
  // does replace them. Kind "1" goes straight to state 2, to be prepared; other kinds start at 1,
  // to be reviewed. Being sent back is forgotten with the new submission.
  Object.assign(order, {
    no: need('receiveNo'),
    kind: need('receiveType'),
    department: params.receiveDepartment ?? order.department,
    departmentId: params.departmentId ?? order.departmentId,
    remark: params.remark ?? order.remark,
    showType: need('showType'),
    state: need('receiveType') === '1' ? '2' : '1',
    isBack: false,
  });
}

function add(call: Call) {
  const { ledger } = call.plant;
  // The order enters the ledger after write has accepted the form, so a refused form leaves no
  // half-filled order in the lists.
  const order = newRequisition({ id: ledger.newId('LL'), applied: step(call) });
  write(order, call);
  ledger.requisitions.unshift(order);
  return { receiveId: order.id };
}

/** Passes an order, sends it back, or takes it back. */
function update(call: Call) {
  const operation = call.need('operationType');
  // Sending back is possible from review, preparation or receipt, whereas passing and taking back
  // need an order that still waits for review.
  const order = orderOf(call, ...(operation === '1' ? ['1', '2', '4'] : ['1']));
  // Has to come before the changes below, or a stranger's request would have altered the order by
  // the time it is refused.
  if (operation === '0') refuseOthers(order, call);
  if (operation === '2') Object.assign(order, { state: '2' });
  if (operation === '0') Object.assign(order, { state: '5', isRevoked: true });
  // Goes back one stage from receipt but all the way from elsewhere: state 4 becomes 2, to be
  // prepared again, while 1 and 2 become 0, to be submitted again by way of an edit.
  if (operation === '1') Object.assign(order, { state: order.state === '4' ? '2' : '0', isBack: true });
  done(order, { '0': '撤销', '1': '退回', '2': '审核通过' }[operation]!, call);
}

interface SentShare {
  taskNo: string;
  actualReceiveNum: string;
  actualRecycleNum: string | null;
  receiveWay: string;
}
function savePreparation(call: Call) {
  // Records what has been laid out of one material for its tasks. The order stays in state 2, so
  // this can be repeated until saveReceiveResult closes the preparation.
  const order = orderOf(call, '2');
  const shares = sharesFor(call, order);
  // The search is among the shares of the requested material, so a task number alone identifies
  // the share. An empty amount is refused, but "0" is a text that is not empty and passes.
  for (const sent of JSON.parse(call.need('materialPrepareJson')) as SentShare[]) {
    const share = shares.find(({ task }) => task.no === sent.taskNo) ?? refuse('任务单不存在');
    Object.assign(share, {
      prepared: sent.actualReceiveNum || refuse('请输入备料数量'),
      preparedRecycled: sent.actualRecycleNum ?? '',
      way: sent.receiveWay,
    });
  }
  // The place belongs to the material within this order, not to a task, and saving again replaces
  // it, with an empty text if none is sent.
  order.places[call.need('materialId')] = call.params.location ?? '';
}

interface SentLabel {
  labelCode: string;
  isSystem: string;
}
function saveLabels(call: Call) {
  // Both a task and a material are needed to find one share, and the order must be waiting for
  // preparation.
  const share = sharesFor(call, orderOf(call, '2')).find(({ task }) => task.no === call.need('taskNo')) ?? refuse('任务单不存在');
  // The list sent replaces the labels bound before. A code that no label has refuses the whole
  // list, and as the assignment comes last, the earlier labels then remain.
  share.labels = (JSON.parse(call.need('materialLabelJson')) as SentLabel[]).map(
    ({ labelCode }) => labels(call.store).find(({ code }) => code === labelCode) ?? refuse(`标签 ${labelCode} 不存在`),
  );
  // The labels settle the prepared amount: two of 25 and 10 make it 35, whatever was entered
  // before.
  share.prepared = totalOf(share.labels.map(({ amount }) => amount));
}

const taskOf = ({ plant, need }: Call) => plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
/** By what lists of receipts tell them apart. */
function kindOf({ how, quantity }: Movement) {
  // Transfers have two codes, by direction: a positive quantity gives 2, any other 3. Of the rest,
  // returns give 1 and everything else 0.
  if (how === 'transferred') return quantity > 0 ? 2 : 3;
  return how === 'returned' ? 1 : 0;
}
/** The latest first. */
const movementsOf = (task: Task) => task.machine.ledger.movements.filter((one) => one.task === task).toReversed();

/**
 * Shows a task's materials with what is missing and prepared, and below them its movements in both
 * directions. Quantities there lose their sign, since operateType already tells the direction.
 */
function recordOfTask(call: Call) {
  const task = taskOf(call);
  return {
    ...headOf(task),
    productPic: task.product.pictures[0],
    allProductPic: task.product.pictures.join(),
    materialInfoVOS: suppliesOf(task).map(({ material, missing, prepared }) => ({
      ...materialOf({ material }),
      notReceiveNum: rounded(missing),
      alreadyNum: rounded(prepared),
    })),
    materialRecordVOS: movementsOf(task).map((movement) => ({
      ...materialOf(movement),
      operateUserName: movement.by.name,
      operateTime: toMinute(movement.time),
      operateType: kindOf(movement),
      operateNum: rounded(Math.abs(movement.quantity)),
      recycleNum: movement.recycled ? rounded(movement.recycled) : '',
    })),
  };
}

/**
 * Narrows the record of a task to one material, and to movements with a positive quantity. Its
 * type field has a coding of its own, 1 for transfers and 0 for the rest, not that of kindOf.
 */
function recordOfMaterial(call: Call) {
  const task = taskOf(call);
  const id = call.need('materialId');
  const supply = suppliesOf(task).find(({ material }) => material.id === id) ?? refuse('物料不存在');
  const came = movementsOf(task).filter(({ material, quantity }) => material.id === id && quantity > 0);
  const recycled = sum(came.map((movement) => movement.recycled));
  return {
    ...headOf(task),
    ...materialOf(supply),
    productPic: task.product.pictures[0],
    notReceiveNum: rounded(supply.missing),
    receivedNum: rounded(supply.prepared),
    recycleStat: recycled ? '1' : '0',
    recycleNum: rounded(recycled),
    materialGetRecord: came.map((movement) => ({
      receiveTime: toMinute(movement.time),
      applyUserName: movement.by.name,
      preparedNum: rounded(movement.quantity),
      recycleNum: movement.recycled ? rounded(movement.recycled) : '',
      type: movement.how === 'transferred' ? 1 : 0,
    })),
  };
}

export default [
  get(`${paths}/GET/countMaterialReceiveRecords`, (call) => {
    // Orders taken back count as finished too, since update gives them state 5.
    const count = (wanted: string) => asked(call).filter(({ state }) => state === wanted).length;
    return {
      waitSubmitNum: count('0'),
      waitAuditNum: count('1'),
      waitPrepareNum: count('2'),
      waitReceiveNum: count('4'),
      finishNum: count('5'),
    };
  }),
  get(`${paths}/GET/findMaterialReceiveRecords`, (call) => {
    const rows = asked(call).filter(({ state }) => state === call.need('receiveState'));
    return new Page(
      rows.map((order) => rowOf(order, call)),
      call.need('pageIndex'),
    );
  }),
  get(`${paths}/GET/getMaterialReceiveDetails`, (call) => {
    const order = orderOf(call);
    const { departmentId, showType, shares } = order;
    return {
      ...rowOf(order, call),
      isDelete: order.applied.by === call.user ? 1 : 0,
      departmentId,
      showType,
      taskInfo: tasksOf(shares),
    };
  }),
  get(`${paths}/GET/getPrepareReceiveDetails`, (call) => {
    const order = orderOf(call);
    // Takes the id and the materials out of the common row, because this page wants them under
    // other names and each material with its place.
    const { materialItems, id, ...row } = rowOf(order, call);
    const placed = materialItems.map((item) => ({ ...item, location: order.places[item.materialId] }));
    return { receiveId: id, ...row, isDelete: order.applied.by === call.user ? 1 : 0, materialInfoVOS: placed };
  }),
  get(`${paths}/GET/receiveOperationRecord`, (call) => eventsOf(call, orderOf(call).deeds)),

  get(`${paths}/GET/findDepartmentByUserId`, ({ store, user }) => ({
    departmentId: departmentsOf(store).find(({ name }) => name === user.department)?.dropid,
    fullName: user.department,
  })),
  get(`${paths}/GET/getReceiveNo`, ({ plant, type }) => ({
    receiveNo: nextAfter(`LL${type[0]}`, plant.ledger.requisitions, 'no'),
  })),
  get(`${paths}/GET/getTaskOfMaterialInfo`, (call) => {
    const { plant, need } = call;
    need('receiveType');
    const numbers = need('taskNos').split(',');
    // A task appears here if it has at least one share, so both unknown numbers and tasks that
    // need no material drop out.
    const data = tasksOf(sharesOf(plant.tasks.filter(({ no }) => numbers.includes(no))));
    // The message carries how many numbers led to nothing: three asked for and two found give "1".
    return new Answer({ data, msg: String(numbers.length - data.length) });
  }),
  post('v2/{imm,cnc,assembly}/POST/saveMaterialReceive', add),
  post('v2/{imm,cnc,assembly}/POST/editMaterialReceive', (call) => {
    // An order can be edited in state 0, that is, after it has been sent back. Writing it moves it
    // on to review or preparation, and the deed is noted once that has worked.
    const order = orderOf(call, '0');
    write(order, call);
    done(order, '重新提交', call);
  }),
  post(`${paths}/POST/deleteMaterialReceive`, (call) => {
    const { requisitions } = call.plant.ledger;
    // Orders still under way cannot be deleted, just those to be submitted and those that have
    // ended, and then by their applicant alone.
    const order = orderOf(call, '0', '5');
    refuseOthers(order, call);
    requisitions.splice(requisitions.indexOf(order), 1);
  }),
  post(`${paths}/POST/updateMaterialReceiveState`, update),

  get(`${paths}/GET/getReceiveInfoByReceiveId`, (call) =>
    byMaterial(orderOf(call).shares).map((ofMaterial) => ({
      ...materialOf(ofMaterial[0]!),
      ...figuresOf(ofMaterial),
      receiveWay: ofMaterial[0]!.way,
    })),
  ),
  get(`${paths}/GET/getReceiveInfoByTaskNo`, (call) => {
    const order = orderOf(call);
    // If the order lacks the material, the refusal below comes before any figures are added up.
    // For orders that are not scanned, the proposal is spread last and so replaces the null
    // figures of shares that nobody has prepared yet.
    const shares = sharesFor(call, order);
    return {
      ...materialOf(shares[0] ?? refuse('物料不存在')),
      ...figuresOf(shares),
      location: order.places[call.need('materialId')],
      taskInfoForMaterialVOS: shares.map((share) => ({
        ...sharePart(order, share),
        ...(!order.isScanned && proposalFor(share)),
      })),
    };
  }),
  get(`${paths}/GET/getMaterialPrepareDetails`, (call) => {
    const order = orderOf(call);
    return sharesFor(call, order).map((share) => sharePart(order, share));
  }),
  post(`${paths}/POST/saveMaterialPrepareDetails`, savePreparation),
  post(`${paths}/POST/saveReceiveResult`, (call) => {
    const order = orderOf(call, '2');
    // Fills in what nobody has entered and leaves saved amounts alone. Without scanning, a share
    // is taken to get what it wanted; with scanning, no label means nothing was laid out, hence
    // "0".
    for (const share of order.shares) {
      share.prepared ??= order.isScanned ? '0' : share.wanted;
      share.preparedRecycled ??= order.isScanned ? '' : share.recycled;
    }
    // Here prepared means who finished the preparation and when, unlike the field of that name in
    // a share, which is an amount.
    Object.assign(order, { state: '4', isBack: false, prepared: step(call) });
    done(order, '备料完成', call);
  }),
  post(`${paths}/POST/finishReceive`, (call) =>
    receive(call.plant.ledger, orderOf(call, '4'), call.user, call.store.clock.now()),
  ),

  post(`${paths}/POST/checkoutLabel`, (call) => {
    const materialId = call.need('materialId');
    // If the scan leads to no label, the material is not compared, and the scanned content goes
    // back as the code with no plan number.
    const label = scanned(call);
    if (label && label.material.id !== materialId) refuse(`标签物料为 ${label.material.name}，与备料物料不符`);
    return { labelCode: label?.code ?? call.need('scanningContent'), planNo: label && boundOf(call.store, label).planNo };
  }),
  post(`${paths}/POST/saveMaterialLabel`, saveLabels),

  get('v2/{imm,cnc,assembly}/GET/getReceiveRecordByTaskNo', recordOfTask),
  get(`${paths}/GET/findMaterialGetRecord`, recordOfMaterial),
];
