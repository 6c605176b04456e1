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

const types = ['来料检验', '制程检验', '成品检验', '客户投诉', '其它'];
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

const recordOf = ({ store, need }: Call) =>
  unqualified(store).find(({ id }) => id === need('unqualifiedId')) ?? refuse('记录不存在');

function wanted({ store, plant, user, params }: Call) {
  const { unqualifiedType, myFlag } = params;
  const ofUser = ({ applicant, executors }: Unqualified) =>
    myFlag === '1' ? applicant === user : myFlag === '2' ? executors.ids.split(',').includes(user.id) : true;
  return unqualified(store)
    .filter(({ task }) => plant.tasks.includes(task))
    .filter((record) => (!unqualifiedType || record.written.unqualifiedType === unqualifiedType) && ofUser(record));
}

/** Who can take it back, send it back or confirm it: the applicant, and from the analysis on those who were chosen to go on with it. */
const isInCharge = ({ state, applicant, executors }: Unqualified, { user }: Call) =>
  applicant === user || ('23'.includes(state) && executors.ids.split(',').includes(user.id));

const lineOf = ({ id, defect, passed, isSplit }: DefectLine) => ({
  id,
  defectiveId: defect.reasonId,
  defective: reasonOf(defect),
  defectiveNum: defect.pieces,
  standNum: passed,
  recordFlag: isSplit ? '1' : '0',
});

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
    isMust: n ? '0' : '1',
    isCanChange: 1,
  })),
});

function details(call: Call) {
  const record = recordOf(call);
  const { task, written, defects, reason, measures, confirmedBy, confirmedAt } = record;
  const { plan, product, mould, quantity } = task;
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
  return ofProduct.find(({ no }) => no === params.orderNo) ?? ofProduct[0] ?? refuse('产品没有任务单');
}

/** What a form says of a record. The task has these bad pieces, too, if it says so. */
function write(record: Unqualified, call: Call) {
  const { key: _key, systemType: _type, language: _language, type: _app, defectiveDetail, customs, ...sent } = call.params;
  const { ledger } = call.plant;
  const task = taskFor(call);
  const isRecorded = sent.isRecord === '1';
  const before = record.defects.map(({ defect }) => defect);
  for (const defect of before) ledger.correct(defect, 0);
  const areSame = task === record.task && isRecorded === (record.written.isRecord === '1');
  const basis = { task, pieces: 0, time: record.time, by: record.applicant.name };
  const written = { note: sent.remark, images: keysOf(sent.imgs), shiftId: sent.tourId, productDate: sent.produceDate };
  const lines = JSON.parse(defectiveDetail ?? '[]') as { defectiveId: string; defectiveNum: string }[];
  record.defects = lines.map(({ defectiveId: reasonId, defectiveNum }, n) => {
    const defect: Defect = (areSame && before[n]) || { ...basis, id: ledger.newId('CP'), reasonId, written };
    Object.assign(defect, { reasonId, written });
    if (isRecorded && !ledger.defects.includes(defect)) ledger.defects.push(defect);
    ledger.correct(defect, Number(defectiveNum));
    return { id: `${record.id}-D${n + 1}`, defect, passed: 0, isSplit: false };
  });
  Object.assign(record.written, sent);
  Object.assign(record, { task, customs: customs ?? record.customs, no: sent.unqualifiedNo ?? record.no });
}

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
  unqualified(store).unshift(record);
}

/** Moves a record to another state. */
const move =
  (state: string, event: string, more: Partial<Unqualified> = {}) =>
  (call: Call) => {
    const record = recordOf(call);
    Object.assign(record, { state, isReturn: false }, more);
    note(record, event, call.user);
  };

function saveConclusion(call: Call) {
  const record = recordOf(call);
  const { params, need, plant } = call;
  const [{ conclusionContent = '', remark = '' } = {}] = JSON.parse(need('conclusions')) as Record<string, string>[];
  // The app sends what the user has read.
  const verdict =
    verdicts.find(({ conclusionName }) => inLanguage(call, conclusionName) === conclusionContent)?.conclusionId ?? '';
  record.verdict = { id: verdict, name: verdict, remark, pictures: params.pics ?? record.verdict.pictures };
  for (const sent of JSON.parse(params.defectiveDetail ?? '[]') as Record<string, string>[]) {
    const line = record.defects.find(({ id }) => id === sent.id)!;
    const all = line.defect.pieces + line.passed;
    line.passed = verdict === '让步' ? all : verdict === '报废' ? 0 : Math.min(all, Number(sent.standNum || 0));
    line.isSplit = sent.recordFlag === '1';
    plant.ledger.correct(line.defect, all - line.passed);
  }
  Object.assign(record, {
    reason: params.reason ?? '',
    measures: params.measures ?? '',
    customs: params.customs ?? record.customs,
  });
  if (params.onlySave === '0') move('2', '评审完成')(call);
}
const furtherOf = ({ store, need }: Call) =>
  unqualified(store)
    .flatMap(({ further }) => further)
    .find(({ conclusionId }) => conclusionId === need('conclusionId')) ?? refuse('结论不存在');

export default [
  get('v1/GET/productDefectiveNum', (call) => {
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
    write(recordOf(call), call);
    if (call.need('returnFlag') === '1') move('0', '重新提交', { isRevoke: false })(call);
  }),
  post('v1/POST/deleteProductDefective', (call) => {
    const all = unqualified(call.store);
    all.splice(all.indexOf(recordOf(call)), 1);
  }),
  post('v1/POST/startReview', move('1', '开始评审')),
  post('v1/POST/revokeProductDefective', move('4', '撤销', { isRevoke: true })),
  post('{v1,/v1}/POST/returnProductDefective', move('1', '退回评审', { isReturn: true })),
  post('v1/POST/confirmProductDefective', (call) => {
    if (!isInCharge(recordOf(call), call)) refuse('没有功能权限，请联系管理员');
    if (call.need('status') === '1') move('4', '确认通过', { confirmedBy: call.user, confirmedAt: call.store.clock.now() })(call);
    else move('2', '退回分析', { isReturn: true })(call);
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
    const content = call.params.conclusionContent ?? '';
    Object.assign(furtherOf(call), { conclusionContent: content, conclusionContentId: content });
  }),
  get('v1/GET/conclusionDetail', (call) => {
    const { by, time, imgs, ...one } = furtherOf(call);
    return { ...one, createUserName: by, createTime: time && toMinute(time), linkFile: linksOf(imgs) };
  }),
  post('v1/POST/saveConclusionDetail', (call) => {
    const { conclusionContent = '', remark = '', imgs = '' } = call.params;
    const own = {
      conclusionContent,
      conclusionContentId: conclusionContent,
      remark,
      imgs,
      by: call.user.name,
      time: call.store.clock.now(),
    };
    return Object.assign(furtherOf(call), own);
  }),
  post('v1/POST/saveMeasure', (call) => {
    const record = recordOf(call);
    Object.assign(record, { reason: call.need('reason'), measures: call.need('measures'), customs: call.params.customs });
    if (call.params.onlySave !== '0') return;
    move('3', '提交措施')(call);
    record.executors = { ids: call.params.confirmUserId ?? '', names: call.params.confirmUserName ?? '' };
  }),
];
