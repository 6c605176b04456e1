/*
 * Keeps the records of unqualified goods and takes them from report to closing. A record goes from
 * state '0' (reported) through '1' (review), '2' (analysis) and '3' (confirmation) to '4' (ended);
 * it can be sent back from '2' and '3', and revoked from '0' straight to '4'. Handlers fetch it
 * with recordOf, which checks the state, and change the state through move, which also logs the
 * event. The bad pieces themselves are defects of the plant's ledger, so write and saveConclusion
 * correct the ledger along with the record.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { mouldName } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import type { Defect } from '../store/Ledger';
import { nextAfter } from '../store/numbers';
import { shiftAt } from '../store/periods';
import { keysOf, linksOf } from '../store/sentForms';
import { type DefectLine, furtherConclusions, note, stepsToBlame, unqualified, type Unqualified } from '../store/unqualified';
import { deedIn, inLanguage } from '../words';
import { keyOf } from './attachments';
import { reasonOf } from './defects';

/**
 * The position is the number that a form sends as unqualifiedType, so '1' is 制程检验. Reordering
 * would rename the type of existing records.
 */
const types = ['来料检验', '制程检验', '成品检验', '客户投诉', '其它'];
/**
 * The id is the untranslated name. saveConclusion compares it with 让步 and 报废 literally, so a
 * renamed verdict has to be changed there as well.
 */
const verdicts = [
  { conclusionId: '让步', conclusionName: '让步', conclusionColor: '#52c41a' },
  { conclusionId: '返工', conclusionName: '返工', conclusionColor: '#faad14' },
  { conclusionId: '挑选', conclusionName: '挑选', conclusionColor: '#1890ff' },
  { conclusionId: '报废', conclusionName: '报废', conclusionColor: '#ec403b' },
];
/** A verdict has pictures, which the server keeps as attachments. */
const filesOf = (ids: string, { cloud }: Call) =>
  ids
    .split(',')
    .filter(Boolean)
    .map((attachFileId) => ({ fileType: '0', attachFileId, fileName: cloud.objects.get(keyOf(attachFileId))?.name }));

/** The record that a request is about, which must be in one of these states, if any are given. */
function recordOf({ store, need }: Call, ...states: string[]) {
  const record = unqualified(store).find(({ id }) => id === need('unqualifiedId')) ?? refuse('记录不存在');
  // Guards against acting twice: if two people start the same review, the second finds the record
  // in '1' instead of '0' and is told to refresh.
  return !states.length || states.includes(record.state) ? record : refuse('单据状态已变化，请刷新');
}

function wanted({ store, plant, user, params }: Call) {
  const { unqualifiedType, myFlag } = params;
  // The ids are split before comparing, so user 1 doesn't match an executor 12. Any other flag, or
  // none, lets all records through.
  const ofUser = ({ applicant, executors }: Unqualified) =>
    myFlag === '1' ? applicant === user : myFlag === '2' ? executors.ids.split(',').includes(user.id) : true;
  return unqualified(store)
    .filter(({ task }) => plant.tasks.includes(task))
    .filter((record) => (!unqualifiedType || record.written.unqualifiedType === unqualifiedType) && ofUser(record));
}

/** Who can take it back, send it back or confirm it: the applicant, and from the analysis on those who were chosen to go on with it. */
const isInCharge = ({ state, applicant, executors }: Unqualified, { user }: Call) =>
  applicant === user || ('23'.includes(state) && executors.ids.split(',').includes(user.id));

const forbidden = '没有功能权限，请联系管理员';

/**
 * Shows the pieces as they stand after the verdict: of 10 found with 4 passed, defectiveNum is 6
 * and standNum 4. The two add up to what was found, which is what rowOf shows.
 */
const lineOf = ({ id, defect, passed, isSplit }: DefectLine) => ({
  id,
  defectiveId: defect.reasonId,
  defective: reasonOf(defect),
  defectiveNum: defect.pieces,
  standNum: passed,
  recordFlag: isSplit ? '1' : '0',
});

/**
 * Gives the fields that the list and the details have in common. isApplyUser means being in charge
 * as isInCharge defines it, so an executor can have it too.
 */
export const rowOf = (record: Unqualified, call: Call) => {
  const { id, no, task, written, applicant, executors } = record;
  // Without a task, nobody knows the machine.
  const machine = written.orderNo ? task.machine : undefined;
  return {
    unqualifiedId: id,
    unqualifiedNo: no,
    unqualifiedType: written.unqualifiedType,
    unqualifiedTypeDesc: inLanguage(call, types[Number(written.unqualifiedType)]),
    machineId: machine?.id,
    machineName: machine?.name,
    productId: task.product.id,
    productNum: task.product.no,
    productName: task.product.name,
    productPic: task.product.pictures[0],
    allProductPic: task.product.pictures.join(),
    // As they were found, whatever has been decided since.
    defectiveDetail: record.defects.map((line) => ({ ...lineOf(line), defectiveNum: line.defect.pieces + line.passed })),
    createUserId: applicant.id,
    createUserName: applicant.name,
    createTime: toMinute(record.time),
    isReturn: record.isReturn ? 1 : 0,
    isRevoke: record.isRevoke ? 1 : 0,
    isApplyUser: isInCharge(record, call) ? 1 : 0,
    executorId: executors.ids,
    executorName: executors.names,
    hasPermission: '1',
  };
};

/**
 * The first further question is answered by choosing one of the steps to blame for this type of
 * product. The others take a number and so come without choices.
 */
const checkInfo = ({ id, task, verdict, further }: Unqualified, call: Call) => ({
  resultId: `${id}-R`,
  resultName: inLanguage(call, '最终结论'),
  resultContentId: verdict.id,
  resultContent: inLanguage(call, verdict.name),
  resultRemark: verdict.remark,
  resultChooseValue: inLanguage(call, verdicts),
  linkFile: filesOf(verdict.pictures, call),
  isCanChange: 1,
  otherConclusion: further.map((one, n) => ({
    ...one,
    conclusionChooseValueType: n ? 'intType' : 'selectType',
    conclusionChooseValue: n
      ? []
      : stepsToBlame(call.store.names, task.product.type).map((name) => ({ conclusionId: name, conclusionName: name })),
    isMust: isMust(n) ? '1' : '0',
    isCanChange: 1,
  })),
});

/**
 * The order of the spreads decides: what the form said in written replaces the values worked out
 * above it, while isApplyUser and the three info blocks come after it and can't be replaced by it.
 * If orderNo is empty, spreading it adds nothing, and the plan and mould are left out.
 */
function details(call: Call) {
  const record = recordOf(call);
  const { task, written, defects, reason, measures, confirmedBy, confirmedAt } = record;
  const { plan, product, mould, quantity } = task;
  // The shift in which the record was made; a produceDate and tourId from the form take its place.
  const shift = shiftAt(call.store.names, record.time);
  return {
    ...rowOf(record, call),
    ...(written.orderNo && {
      planNo: plan.no,
      orderNum: quantity,
      moldId: mould?.id,
      moldNum: mould?.no,
      moldName: mould && mouldName(mould),
      customerName: plan.customer,
    }),
    spec: product.material,
    materialNo: `CL-${product.no}`,
    materialName: product.material,
    produceDate: toMinute(shift.date).slice(0, 10),
    tourId: shift.id,
    tour: shift.name,
    linkFile: linksOf(written.imgs),
    customs: JSON.parse(record.customs ?? '[]'),
    ...written,
    isApplyUser: isInCharge(record, call) ? '1' : '0',
    checkInfo: { ...checkInfo(record, call), unqualifiedDefectiveDetailModels: defects.map(lineOf) },
    analyseInfo: { reason, measures },
    confirmInfo: confirmedBy && {
      confirmUserId: confirmedBy.id,
      confirmUserName: confirmedBy.name,
      confirmResult: inLanguage(call, '已通过'),
      confirmTime: confirmedAt && toMinute(confirmedAt),
    },
  };
}

/** The task that a form names; if it names none, one that gives the plant and the product. */
function taskFor({ plant, params, need }: Call) {
  const ofProduct = plant.tasks.filter(({ product }) => product.id === need('productId'));
  // An order number counts only among the tasks of the product sent. If none of them has it, the
  // first task of the product is used.
  return ofProduct.find(({ no }) => no === params.orderNo) ?? ofProduct[0] ?? refuse('产品没有任务单');
}

/** What a form says of a record. The task has these bad pieces, too, if it says so. */
function write(record: Unqualified, call: Call) {
  // Takes out the fields about the request itself, so that they don't end up in written. The
  // defect lines and customs are kept on the record instead.
  const { key: _key, systemType: _type, language: _language, type: _app, defectiveDetail, customs, ...sent } = call.params;
  const { ledger } = call.plant;
  // Asked for before the ledger is touched, as is the task, so that a form lacking one of them
  // leaves the old figures standing.
  for (const name of ['unqualifiedNo', 'unqualifiedType', 'produceDate', 'tourId', 'isRecord', 'defectiveDetail'])
    call.need(name);
  if (sent.isRecord === '1') call.need('orderNo');
  const task = taskFor(call);
  const isRecorded = sent.isRecord === '1';
  const before = record.defects.map(({ defect }) => defect);
  // Old pieces go to zero before the new ones are entered. If lines of 5 and 3 become a single
  // line of 4, the first defect ends at 4 and the second stays at 0 rather than being counted
  // still.
  for (const defect of before) ledger.correct(defect, 0);
  // Ledger entries are reused only for the same task and the same choice of isRecord. Otherwise
  // new ones are made, and the old ones remain with no pieces. This needs the old written, so it
  // must come before the record is updated below.
  const areSame = task === record.task && isRecorded === (record.written.isRecord === '1');
  // The time is that of the record, not of the edit, so a later correction still counts in the
  // period when the pieces were found.
  const basis = { task, pieces: 0, time: record.time, by: record.applicant.name };
  const written = { note: sent.remark, images: keysOf(sent.imgs), shiftId: sent.tourId, productDate: sent.produceDate };
  const lines = JSON.parse(defectiveDetail ?? '[]') as { defectiveId: string; defectiveNum: string }[];
  record.defects = lines.map(({ defectiveId: reasonId, defectiveNum }, n) => {
    // Old and new lines are matched by position. A line beyond the old ones gets a new defect.
    const defect: Defect = (areSame && before[n]) || { ...basis, id: ledger.newId('CP'), reasonId, written };
    Object.assign(defect, { reasonId, written });
    // Without isRecord the defect belongs to the record alone and stays out of the ledger's list.
    // The check keeps an edited defect from being entered twice.
    if (isRecorded && !ledger.defects.includes(defect)) ledger.defects.push(defect);
    ledger.correct(defect, Number(defectiveNum));
    // Nothing can have been passed yet, because a form is written only in state '0' or after
    // revoking from it. saveConclusion finds the line by this id.
    return { id: `${record.id}-D${n + 1}`, defect, passed: 0, isSplit: false };
  });
  Object.assign(record.written, sent);
  Object.assign(record, { task, customs: customs ?? record.customs, no: sent.unqualifiedNo ?? record.no });
}

/**
 * Builds the record in full first, because write reads its defects, applicant, time and task.
 */
function addRecord(call: Call) {
  const { store, plant, user } = call;
  const id = plant.ledger.newId(`UQ${call.type[0]}`);
  const record: Unqualified = {
    id,
    no: id,
    state: '0',
    isReturn: false,
    isRevoke: false,
    applicant: user,
    time: store.clock.now(),
    task: taskFor(call),
    defects: [],
    executors: { ids: '', names: '' },
    verdict: { id: '', name: '', remark: '', pictures: '' },
    further: furtherConclusions(store.names, id),
    reason: '',
    measures: '',
    written: {},
    log: [],
  };
  write(record, call);
  note(record, '新增不合格品处理', user);
  // Put in only after the form has been accepted, and at the front, so the newest comes first.
  unqualified(store).unshift(record);
}

/** Moves a record to another state. */
function move(record: Unqualified, state: string, event: string, { user }: Call, more: Partial<Unqualified> = {}) {
  // The return mark is cleared by each move unless more sets it again, as sendBack does. The state
  // isn't checked here; callers do that when they fetch the record.
  Object.assign(record, { state, isReturn: false }, more);
  note(record, event, user);
}

/** Of the further questions, the first has to be answered. */
const isMust = (n: number) => n === 0;

function saveConclusion(call: Call) {
  const record = recordOf(call, '1');
  const { params, need, plant } = call;
  // Only the first conclusion sent is read. An empty list gives empty texts, which is enough for a
  // draft but not for handing on.
  const [{ conclusionContent = '', remark = '' } = {}] = JSON.parse(need('conclusions')) as Record<string, string>[];
  // The app sends what the user has read.
  const isHandedOn = need('onlySave') === '0';
  // Found by its name in the user's language but stored untranslated, so that it can be shown in
  // another language later. A text that matches no verdict becomes empty.
  const verdict =
    verdicts.find(({ conclusionName }) => inLanguage(call, conclusionName) === conclusionContent)?.conclusionId ?? '';
  const open = record.further.find((one, n) => isMust(n) && !one.conclusionContent);
  // Gaps are refused only when the review is handed on, and before anything is stored. A draft may
  // have them.
  if (isHandedOn && !verdict) refuse('请填写最终结论');
  if (isHandedOn && open) refuse(`请填写${open.conclusionName}`);
  record.verdict = { id: verdict, name: verdict, remark, pictures: params.pics ?? record.verdict.pictures };
  for (const sent of JSON.parse(params.defectiveDetail ?? '[]') as Record<string, string>[]) {
    const line = record.defects.find(({ id }) => id === sent.id)!;
    // Pieces and passed always add up to what was found, so saving again starts from the same
    // number. With 10 found and 4 passed, the ledger has 6; passing 1 the next time gives 10 - 1 =
    // 9.
    const all = line.defect.pieces + line.passed;
    // 让步 passes all and 报废 none, whatever number was sent. Otherwise the number counts up to what
    // was found: 12 of 10 passes 10, and a blank passes 0.
    line.passed = verdict === '让步' ? all : verdict === '报废' ? 0 : Math.min(all, Number(sent.standNum || 0));
    line.isSplit = sent.recordFlag === '1';
    plant.ledger.correct(line.defect, all - line.passed);
  }
  Object.assign(record, {
    reason: params.reason ?? '',
    measures: params.measures ?? '',
    customs: params.customs ?? record.customs,
  });
  // A draft stays in '1', so it can be saved any number of times.
  if (isHandedOn) move(record, '2', '评审完成', call);
}
function furtherOf({ store, need }: Call, ...states: string[]) {
  // The request names only the conclusion, so all records are searched for it. The first match
  // wins, which requires ids that differ between records.
  for (const { state, further } of unqualified(store)) {
    const found = further.find(({ conclusionId }) => conclusionId === need('conclusionId'));
    if (found) return !states.length || states.includes(state) ? found : refuse('单据状态已变化，请刷新');
  }
  return refuse('结论不存在');
}

function saveMeasure(call: Call) {
  const record = recordOf(call, '2');
  const [reason, measures] = [call.need('reason'), call.need('measures')];
  // Both texts are required for a draft as well; only the confirmer can wait until it is handed
  // on.
  if (!reason) refuse('请填写原因分析');
  if (!measures) refuse('请填写预防措施');
  Object.assign(record, { reason, measures, customs: call.params.customs });
  if (call.need('onlySave') === '1') return;
  // Whoever is chosen replaces the earlier executors, and is thereby in charge of the record in
  // state '3'.
  const executors = { ids: call.need('confirmUserId') || refuse('请选择确认人'), names: call.need('confirmUserName') };
  move(record, '3', '提交措施', call, { executors });
}

/** Who sends a record back says why. */
function sendBack(call: Call, from: string, to: string, event: string) {
  const record = recordOf(call, from);
  if (!isInCharge(record, call)) refuse(forbidden);
  if (!call.need('returnReason')) refuse('请填写退回原因');
  // The mark lasts until the record next moves, since move clears it by default.
  move(record, to, event, call, { isReturn: true });
}

export default [
  get('v1/GET/productDefectiveNum', (call) => {
    // Uses the same filters as the list, so each count agrees with what the list shows for that
    // state. Revoked records count as ended, as they are in '4' too.
    const count = (wantedState: string) => wanted(call).filter(({ state }) => state === wantedState).length;
    return { waitCheck: count('0'), checking: count('1'), waitAnalyse: count('2'), waitConfirm: count('3'), end: count('4') };
  }),
  get('v1/GET/listProductDefective', (call) => {
    const rows = wanted(call).filter(({ state }) => state === call.need('status'));
    return new Page(
      rows.map((record) => rowOf(record, call)),
      call.need('page'),
    );
  }),
  get('v1/GET/productDefectiveDetail', details),
  get('v1/GET/processInfo', (call) =>
    recordOf(call).log.map(({ time, event: what, by }) => {
      const [date, timePoint] = toMinute(time).split(' ');
      return { day: date, timePoint, event: deedIn(call, { what, by }) };
    }),
  ),
  get('v1/GET/autoProductDefectiveNo', ({ store }) => ({
    unqualifiedNo: nextAfter('BHG', unqualified(store), 'no'),
  })),
  post('v1/POST/addProductDefective', addRecord),
  post('v1/POST/editProductDefective', (call) => {
    const isHandedInAgain = call.need('returnFlag') === '1';
    const record = recordOf(call, isHandedInAgain ? '4' : '0');
    // State '4' holds both confirmed and revoked records. Only a revoked one may be handed in
    // again.
    if (isHandedInAgain && !record.isRevoke) refuse('单据状态已变化，请刷新');
    write(record, call);
    // Has to clear isRevoke explicitly, because move resets only the return mark.
    if (isHandedInAgain) move(record, '0', '重新提交', call, { isRevoke: false });
  }),
  post('v1/POST/deleteProductDefective', (call) => {
    const all = unqualified(call.store);
    const record = recordOf(call, '4');
    if (!record.isRevoke || record.applicant !== call.user) refuse(forbidden);
    all.splice(all.indexOf(record), 1);
  }),
  post('v1/POST/startReview', (call) => move(recordOf(call, '0'), '1', '开始评审', call)),
  post('v1/POST/revokeProductDefective', (call) => {
    const record = recordOf(call, '0');
    if (record.applicant !== call.user) refuse(forbidden);
    move(record, '4', '撤销', call, { isRevoke: true });
  }),
  post('{v1,/v1}/POST/returnProductDefective', (call) => sendBack(call, '2', '1', '退回评审')),
  post('v1/POST/confirmProductDefective', (call) => {
    // Any status but '1' is a rejection: the record goes back to analysis, and sendBack demands
    // the reason.
    if (call.need('status') !== '1') return sendBack(call, '3', '2', '退回分析');
    const record = recordOf(call, '3');
    if (!isInCharge(record, call)) refuse(forbidden);
    move(record, '4', '确认通过', call, { confirmedBy: call.user, confirmedAt: call.store.clock.now() });
  }),
  post('v1/POST/saveExecutorForUnqualified', (call) => {
    recordOf(call).executors = { ids: call.params.executorId ?? '', names: call.params.executorName ?? '' };
  }),

  get('v1/GET/conclusionsDetail', (call) => {
    const record = recordOf(call);
    return {
      checkInfo: checkInfo(record, call),
      analyseInfo: { reason: record.reason, measures: record.measures },
      unqualifiedDefectiveDetailModels: record.defects.map(lineOf),
      customs: JSON.parse(record.customs ?? '[]'),
    };
  }),
  post('v1/POST/saveConclusion', saveConclusion),
  post('v1/POST/saveOneConclusion', (call) => {
    // An empty answer is allowed and opens the question again, so a first question without one
    // holds up the handing on.
    const content = call.params.conclusionContent ?? '';
    Object.assign(furtherOf(call, '1'), { conclusionContent: content, conclusionContentId: content });
  }),
  get('v1/GET/conclusionDetail', (call) => {
    const { by, time, imgs, ...one } = furtherOf(call);
    return { ...one, createUserName: by, createTime: time && toMinute(time), linkFile: linksOf(imgs) };
  }),
  post('v1/POST/saveConclusionDetail', (call) => {
    const { conclusionContent = '', remark = '', imgs = '' } = call.params;
    if (!conclusionContent) refuse('请填写结论');
    const own = {
      conclusionContent,
      conclusionContentId: conclusionContent,
      remark,
      imgs,
      by: call.user.name,
      time: call.store.clock.now(),
    };
    return Object.assign(furtherOf(call, '1'), own);
  }),
  post('v1/POST/saveMeasure', saveMeasure),
];
