import { type Call, get, Page, post, refuse } from '../area';
import { mouldName } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { shiftAt } from '../store/periods';
import { linksOf } from '../store/sentForms';
import { furtherConclusions, note, unqualified, type Unqualified } from '../store/unqualified';
import { deedIn, inLanguage } from '../words';
import { keyOf } from './attachments';
import { addDefect } from './defects';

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

export const rowOf = (record: Unqualified, call: Call) => {
  const { id, no, task, written, applicant, executors } = record;
  return {
    unqualifiedId: id,
    unqualifiedNo: no,
    unqualifiedType: written.unqualifiedType,
    unqualifiedTypeDesc: inLanguage(call, types[Number(written.unqualifiedType)]),
    machineId: task.machine.id,
    machineName: task.machine.name,
    productId: task.product.id,
    productNum: task.product.no,
    productName: task.product.name,
    productPic: task.product.pictures[0],
    allProductPic: task.product.pictures.join(),
    defectiveDetail: record.defects.map(({ defectiveId, defective, defectiveNum }) => ({ defectiveId, defective, defectiveNum })),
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

const checkInfo = ({ id, verdict, further }: Unqualified, call: Call) => ({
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
      : call.store.names.unqualified.steps.map((name) => ({ conclusionId: name, conclusionName: name })),
    isMust: n ? '0' : '1',
    isCanChange: 1,
  })),
});

function details(call: Call) {
  const record = recordOf(call);
  const { task, written, defects, reason, measures, confirmedBy, confirmedAt } = record;
  const { plan, product, mould, machine, quantity } = task;
  const shift = shiftAt(call.store.names, record.time);
  return {
    ...rowOf(record, call),
    planNo: plan.no,
    orderNo: task.no,
    orderNum: quantity,
    spec: product.material,
    materialNo: `CL-${product.no}`,
    materialName: product.material,
    machineName: machine.name,
    moldId: mould?.id,
    moldNum: mould?.no,
    moldName: mould && mouldName(mould),
    customerName: plan.customer,
    produceDate: toMinute(shift.date).slice(0, 10),
    tourId: shift.id,
    tour: shift.name,
    linkFile: linksOf(written.imgs),
    customs: JSON.parse(record.customs ?? '[]'),
    ...written,
    isApplyUser: isInCharge(record, call) ? '1' : '0',
    defectiveDetail: defects,
    checkInfo: { ...checkInfo(record, call), unqualifiedDefectiveDetailModels: defects },
    analyseInfo: { reason, measures },
    confirmInfo: confirmedBy && {
      confirmUserId: confirmedBy.id,
      confirmUserName: confirmedBy.name,
      confirmResult: inLanguage(call, '已通过'),
      confirmTime: confirmedAt && toMinute(confirmedAt),
    },
  };
}

/** What a form says of a record. */
function write(record: Unqualified, { params }: Call) {
  const { key: _key, systemType: _type, language: _language, type: _app, defectiveDetail, customs, ...sent } = params;
  Object.assign(record.written, sent);
  record.customs = customs ?? record.customs;
  record.no = sent.unqualifiedNo ?? record.no;
  record.defects = (JSON.parse(defectiveDetail ?? '[]') as Record<string, string>[]).map((line, n) => ({
    id: `${record.id}-D${n + 1}`,
    defectiveId: line.defectiveId!,
    defective: line.defective!,
    defectiveNum: Number(line.defectiveNum),
    standNum: 0,
    recordFlag: '0',
  }));
}

function addRecord(call: Call) {
  const { store, plant, params, need, user } = call;
  const ofProduct = plant.tasks.filter(({ product }) => product.id === need('productId'));
  const task = ofProduct.find(({ no }) => no === params.orderNo) ?? ofProduct[0] ?? refuse('产品没有任务单');
  const id = `UQ${unqualified(store).length + 1}`;
  const record: Unqualified = {
    id,
    no: id,
    state: '0',
    isReturn: false,
    isRevoke: false,
    applicant: user,
    time: task.machine.clock.now(),
    task,
    defects: [],
    executors: { ids: '', names: '' },
    verdict: { id: '', name: '', remark: '', pictures: '' },
    further: furtherConclusions(call.store.names, id),
    reason: '',
    measures: '',
    written: {},
    log: [],
  };
  write(record, call);
  note(record, '新增不合格品处理', user);
  unqualified(store).unshift(record);
  if (params.isRecord !== '1') return;
  for (const { defectiveId, defectiveNum } of record.defects) {
    addDefect(task, call, { reasonId: defectiveId, pieces: defectiveNum, written: { note: params.remark } });
  }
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
  const { params, need } = call;
  const [{ conclusionContent = '', remark = '' } = {}] = JSON.parse(need('conclusions')) as Record<string, string>[];
  record.verdict = {
    id: conclusionContent,
    name: conclusionContent,
    remark,
    pictures: params.pics ?? record.verdict.pictures,
  };
  for (const line of JSON.parse(params.defectiveDetail ?? '[]') as Record<string, string>[]) {
    const defect = record.defects.find(({ id }) => id === line.id)!;
    const all = defect.defectiveNum + defect.standNum;
    const passed = conclusionContent === '让步' ? all : conclusionContent === '报废' ? 0 : Number(line.standNum || 0);
    Object.assign(defect, { standNum: passed, defectiveNum: all - passed, recordFlag: line.recordFlag ?? '0' });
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
  get('v1/GET/autoProductDefectiveNo', ({ store }) => ({ unqualifiedNo: `BHG${2001 + unqualified(store).length}` })),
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
      unqualifiedDefectiveDetailModels: record.defects,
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
