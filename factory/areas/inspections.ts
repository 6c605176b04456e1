/*
 * Answers the requests about quality inspections: it lists and counts sheets, takes in findings,
 * and ends, voids or reviews a sheet. The routes at the bottom find the Inspection in the store
 * and change it in place. begin puts a sheet in state '1' with user and time and refuses one in
 * state '2', so findings have to come before the end. Ending sets review to '2', the audit
 * replaces that value and the reverse audit restores it.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { proceduresOf } from '../store/catalogue';
import { detailOf, findItem, refuseOpen, rowOf, writeDown, writeResults } from '../store/checkItems';
import { toMinute } from '../store/Clock';
import { sheetTypeOf } from '../store/craftSheets';
import { inOrder } from '../store/dispatch';
import {
  defectsOf,
  type Inspection,
  inspectionKinds,
  inspections,
  isDue,
  newInspection,
  newPiece,
  progressOf,
} from '../store/inspections';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';
import { addDefect, reasonOf } from './defects';

/** The kinds of inspections that the plant has beside the usual ones. */
const inspectionSettings = kept(() => ({ EndInspectionFlow: true, WorkmanshipInspection: true }));

/**
 * details looks up the name of sheet.verdict here by conclusionId, and also sends the whole list
 * as the choice.
 */
const verdicts = [
  { conclusionId: '1', conclusionName: '合格' },
  { conclusionId: '0', conclusionName: '不合格', bgType: 'hex', typeValue: '#ec403b' },
  { conclusionId: '2', conclusionName: '让步' },
];
/** As this list of tasks has them. */
const stateOf = ({ state }: Task) => (state === '3' ? '2' : state === '2' ? '1' : '0');
const now = ({ store }: Call) => store.clock.now();

/**
 * Only the first alternative uses `imm`: 'v1/imm' turns it into inspection/v1/imm, while the
 * dv_cnc_product_inspection paths stay at v1.
 */
const operation = (path: string, imm = 'v2') => `{inspection/${imm},dv_cnc_product_inspection/v1/{cnc,assembly}}/${path}`;
const base = (path: string) => `{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/${path}`;

/**
 * The first of `names` that has a value wins, so saveHead prefers recordId to templateId; if none
 * has one, the first name is asked for. The value is compared with the sheet's id, not with its
 * templateId field.
 */
function sheetOf(call: Call, ...names: string[]) {
  const id = names.map((name) => call.params[name]).find(Boolean) ?? call.need(names[0]!);
  return inspections(call.store).find((sheet) => sheet.id === id) ?? refuse('检验单不存在');
}
/** Somebody has found something: the inspection has begun. */
function begin(sheet: Inspection, call: Call) {
  // Comes before the assignment, which would set an ended or voided sheet back to '1'.
  if (sheet.state === '2') refuse('检验已结束，不能修改');
  Object.assign(sheet, { state: '1', by: call.user, at: now(call) });
}
/**
 * Finds an item by its id alone. The id starts with that of its piece, so findItem searches just
 * the first piece that fits; no piece id in a sheet may be the start of another. Custom items are
 * not searched, so saveInspectionCustomResult looks in sheet.customs itself.
 */
export function itemOf(call: Call) {
  const id = call.need('itemId');
  for (const sheet of inspections(call.store)) {
    const piece = sheet.pieces.find((one) => id.startsWith(one.id));
    const item = piece && findItem(piece.items, id);
    if (item) return { sheet, item };
  }
  return refuse('检验项不存在');
}

/**
 * templateIdId is the sheet's own id, which sheetOf looks for. processName is the procedure with
 * the sheet's processId, else the name of the work centre. Executors whose id is not in
 * store.people drop out, and the rest follow the order of people.
 */
function commonOf(sheet: Inspection, call: Call) {
  const { task, checkType, plannedAt, by, at, isManual, isVoid, review, processId } = sheet;
  const { plan, product, machine } = task;
  const staff = call.store.people.filter(({ id }) => sheet.executors.includes(id));
  const process = task.processTask?.workCentre.procedures.find(({ id }) => id === processId);
  return {
    templateIdId: sheet.id,
    checkType,
    deviceName: machine.name,
    taskNo: task.no,
    planNo: plan.no,
    productName: product.name,
    productNo: product.no,
    productColour: product.color,
    productPic: product.pictures[0],
    allProductPic: product.pictures.join(),
    processName: process?.name ?? task.processTask?.workCentre.name,
    planCheckTime: toMinute(plannedAt),
    endTime: toMinute(at),
    recentInspector: by?.name ?? '',
    addType: isManual ? 'Customer' : 'System',
    invalid: isVoid ? '1' : '0',
    reviewType: review,
    contentList: [{ title: inLanguage(call, '客户'), content: plan.customer }],
    executorId: staff.map(({ id }) => id).join(),
    executors: staff.map(({ name }) => name).join(),
  };
}
function rowsOf(sheets: Inspection[], call: Call) {
  return sheets.map((sheet) => {
    const { done, all } = progressOf(sheet);
    const { verdict: conclusionType, note } = sheet;
    return { ...commonOf(sheet, call), checkedInspection: done, totalInspection: all, checkCount: '1', conclusionType, note };
  });
}

/** Those that the filters of the home let through. */
function wanted(call: Call) {
  // macId is a comma list of which one id has to fit. myFlag '2' keeps sheets that name the user
  // as executor, '1' those marked as manual. searchContent has to occur in one of the three texts,
  // in the same case.
  const { macId, taskNo, myFlag, searchContent = '' } = call.params;
  // filter makes a new array, so waiting and ended can sort it without reordering the stored
  // sheets.
  return inspections(call.store).filter(
    ({ type, task, executors, isManual }) =>
      type === call.type &&
      (!macId || macId.split(',').includes(task.machine.id)) &&
      (!taskNo || task.no === taskNo) &&
      (myFlag !== '2' || executors.includes(call.user.id)) &&
      (myFlag !== '1' || isManual) &&
      [task.machine.name, task.product.name, task.plan.no].some((text) => text.includes(searchContent)),
  );
}
/** What is due first comes first. */
const waiting = (call: Call, checkType: string) =>
  wanted(call)
    .filter((sheet) => isDue(sheet) && sheet.checkType === checkType)
    .sort((a, b) => a.plannedAt - b.plannedAt);
const list = (path: string, find: (call: Call) => Inspection[]) =>
  get(operation(`GET/${path}`), (call) => new Page(rowsOf(find(call), call), call.params.pageIndex));

/**
 * An inspectType that no kind has leaves `kind` undefined and lets all check types through. `by`
 * can be missing because voiding ends a sheet without setting it.
 */
function ended(call: Call) {
  const { inspectType = '0', checkPid } = call.params;
  const kind = inspectionKinds.find((one) => one.inspectType === inspectType);
  return wanted(call)
    .filter(
      ({ state, checkType, by }) =>
        state === '2' && (!kind || kind.checkType === checkType) && (!checkPid || checkPid.split(',').includes(by?.id ?? '')),
    )
    .sort((a, b) => b.at - a.at);
}

/**
 * The order of the spreads decides: fields saved in head replace those of commonOf, and the ones
 * written out below replace both.
 */
function details(call: Call) {
  const sheet = sheetOf(call, 'templateId');
  const { task, head, verdict, pieces, isGuarded, processId, templateId, type } = sheet;
  const { planCheckTime: timeInspection, productPic: imgKey, ...common } = commonOf(sheet, call);
  const { done, all } = progressOf(sheet);
  return {
    ...common,
    ...head,
    timeInspection,
    imgKey,
    templateId,
    processId,
    macId: task.machine.id,
    moldId: task.mould?.id,
    productId: task.product.id,
    machineCtrlType: sheetTypeOf(task.machine),
    inspectionDoneCount: done,
    inspectionTotalCount: all,
    conclusionId: verdict,
    conclusionName: inLanguage(call, verdicts.find(({ conclusionId }) => conclusionId === verdict)?.conclusionName ?? ''),
    optionalConclusion: inLanguage(call, verdicts),
    defectiveRecordList: defectsOf(sheet).map((defect) => ({
      defectiveRecordId: defect.id,
      defectiveNum: String(defect.pieces),
      defectiveReasonId: defect.reasonId,
      defectiveReasonName: reasonOf(defect),
    })),
    spotCheck: type === 'CNC' ? '1' : '0',
    hasPermission: type === 'IMM' && isGuarded ? '1' : '0',
    rootNodeCheckItemGroup: pieces.map(({ id }) => ({ inspectionRecordId: id })),
    custom: sheet.customs.map((item) => ({ ...rowOf(item), customName: item.content, checkContent: '' })),
  };
}

/**
 * Gives one level of the tree of items. pid '0' means the top items of the chosen piece, or of the
 * first if the id fits none; another pid is looked for in all pieces, and the items below it are
 * given. An unknown pid gives undefined, not a refusal.
 */
function items(call: Call) {
  const sheet = sheetOf(call, 'templateId');
  const groupId = call.need('pid');
  const piece = sheet.pieces.find(({ id }) => id === call.params.inspectionRecordId) ?? sheet.pieces[0];
  const within = groupId === '0' ? piece?.items : sheet.pieces.map((one) => findItem(one.items, groupId)).find(Boolean)?.items;
  return within?.map(rowOf);
}

function submit(call: Call) {
  const { sheet, item } = itemOf(call);
  begin(sheet, call);
  writeDown(item, call.params, call.params.conclusionId);
}

function saveHead(call: Call) {
  const sheet = sheetOf(call, 'recordId', 'templateId');
  // checkNum must stand before inspectionNum, whose default reads it. With checkNum 5 alone
  // inspectionNum becomes 5; when both are sent, inspectionNum wins.
  const { conclusionId = '', checkNum, inspectionNum = checkNum, remarks, checkNumber, standardNum, defectiveNum } = call.params;
  begin(sheet, call);
  sheet.verdict = conclusionId;
  const sent = { remarks, checkNumber, standardNum, defectiveNum, inspectionNum };
  // Each of the five fields is overwritten: one that is not sent becomes blank and does not keep
  // its old value.
  for (const [name, value] of Object.entries(sent)) sheet.head[name as keyof typeof sent] = value ?? '';
}

/**
 * The check type is that of the sheet named by lastTemplateId, else that of the inspectionType
 * sent, else '2'.
 */
function add(call: Call) {
  const { need, params, plant, type, store } = call;
  const task = plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
  const before = inspections(store).find(({ id }) => id === params.lastTemplateId);
  const kind = inspectionKinds.find(({ inspectionType }) => inspectionType === need('inspectionType'));
  const { templateId, processId } = params;
  const checkType = before?.checkType ?? kind?.checkType ?? '2';
  const sheet = newInspection({ type, task, checkType, templateId, processId, isManual: true });
  // At the front, so the newest comes first in the list of running sheets, which is not sorted,
  // and among waiting ones with equal plannedAt, as sort is stable.
  inspections(store).unshift(sheet);
  return { recordId: sheet.id };
}

function changePieces(call: Call) {
  const sheet = sheetOf(call, 'recordId');
  begin(sheet, call);
  // An optType other than '1' adds a piece. Removing an id that no piece has leaves the pieces as
  // they were.
  if (call.need('optType') === '1') {
    sheet.pieces = sheet.pieces.filter(({ id }) => id !== call.need('inspectionRecordId'));
    return undefined;
  }
  const piece = newPiece(sheet.task);
  sheet.pieces.push(piece);
  return { inspectionRecordId: piece.id };
}

/** A sheet that has ended, and waits for its review, or has had it. */
function reviewed(call: Call, waits: boolean) {
  const sheet = sheetOf(call, 'templateIdId');
  // With `waits` true the review has to be '2', with false something else, so an audit that stored
  // another reviewType cannot be repeated before the reverse audit. Void and unfinished sheets are
  // refused both ways.
  const fits = sheet.state === '2' && !sheet.isVoid && (sheet.review === '2') === waits;
  return fits ? sheet : refuse('单据状态已变化，请刷新');
}

function defectOf(call: Call) {
  const id = call.need('defectiveRecordId');
  return call.plant.ledger.defects.find((defect) => defect.id === id) ?? refuse('次品不存在');
}

export default [
  get('{inspection/v2,dv_cnc_product_inspection/{v1/cnc,v2}}/GET/gainInspectionSettingsInfo', ({ store }) =>
    Object.entries(inspectionSettings(store)).map(([dictCode, enabled]) => ({ dictCode, enabled })),
  ),
  get(operation('GET/getInspectionTaskQty'), (call) => ({
    preFirstCheckQty: waiting(call, '0').length,
    preCheckQty: waiting(call, '1').length,
    endCheckQty: waiting(call, '3').length,
    workmanshipCheckQty: waiting(call, '5').length,
    otherCheckQty: waiting(call, '2').length,
    checkingQty: wanted(call).filter(({ state }) => state === '1').length,
  })),
  list('getQualityFirstInspectionListPre', (call) => waiting(call, '0')),
  list('getQualityInspectionListPre', (call) => waiting(call, '1')),
  list('getEndInspectionList', (call) => waiting(call, '3')),
  list('getWorkmanshipInspectionList', (call) => waiting(call, '5')),
  list('getQualityInspectionListIng', (call) => wanted(call).filter(({ state }) => state === '1')),
  list('getQualityInspectionListEnd', ended),
  get(operation('GET/getQualityOtherInspectionList'), (call) => rowsOf(waiting(call, '2'), call)),
  get(operation('GET/getInspectPersons'), ({ store }) => store.people.slice(0, 12).map(({ id: pid, name }) => ({ pid, name }))),
  post('inspection/v2/POST/setInspectionExecutor', (call) => {
    // Replaces the former executors; blank parts are dropped, so sending no ids clears the list.
    sheetOf(call, 'id').executors = (call.params.executorUserId ?? '').split(',').filter(Boolean);
  }),

  get(base('GET/getDeviceSimpleInfo'), ({ plant }) =>
    plant.machines.map(({ id, name, picture }) => ({ deviceId: id, deviceName: name, devicePic: picture })),
  ),
  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getTasksOnMac', ({ need, plant }) => {
    const states = need('taskStatus').split(',');
    const tasks = plant.machines.filter(({ id }) => need('macId').split(',').includes(id)).flatMap(({ tasks }) => tasks);
    // taskStatus speaks the values of stateOf: '1' finds tasks whose own state is '2', '2' those
    // in '3', '0' the rest. flatMap made a new array, so sorting does not touch the machines'
    // lists.
    return tasks
      .filter((task) => states.includes(stateOf(task)))
      .sort(inOrder)
      .map((task) => ({
        taskNo: task.no,
        planNo: task.plan.no,
        productName: task.product.name,
        productPic: task.product.pictures[0],
        allProductPic: task.product.pictures.join(),
        taskStatus: stateOf(task),
      }));
  }),
  get('dv_cnc_product_inspection/v2/assembly/GET/listProcessByTaskNo', ({ need, plant }) => {
    const task = plant.tasks.find(({ no }) => no === need('taskNo'));
    // A task that is unknown or has no processTask gets the first three procedures of the
    // catalogue. The first one listed is marked as own.
    return (task?.processTask?.workCentre.procedures ?? proceduresOf(plant).slice(0, 3)).map(({ id, no, name, kind }, n) => ({
      processId: id,
      processNo: no,
      processName: name,
      processType: kind,
      workCenterName: task?.processTask?.workCentre.name,
      isOwn: n ? '0' : '1',
    }));
  }),
  get(operation('GET/getInspectionTemplateList', 'v1'), ({ store }) =>
    store.names.inspectionTemplates.map((templateName, n) => ({
      templateId: String(601 + n),
      templateName,
      owner: n ? '0' : '1',
    })),
  ),
  post('{inspection/v4,dv_cnc_product_inspection/v2/{cnc,assembly}}/POST/addInspectionOrFirstInspection', add),

  get(operation('GET/getInspectionDetails', 'v3'), details),
  get(operation('GET/getQualityInspectionListItems', 'v3'), items),
  get(operation('GET/getQualityInspectionListDetails', 'v3'), (call) => {
    const { pointConclusionId: conclusionId, ...detail } = detailOf(itemOf(call).item);
    return { ...detail, conclusionId };
  }),
  post('inspection/v2/POST/validInspectionItemPermission', () => ({ hasPermission: '1' })),
  post(operation('POST/justSaveInspectionItemConclusion'), (call) => {
    const { sheet, item } = itemOf(call);
    begin(sheet, call);
    item.conclusion = call.params.conclusionId ?? '';
  }),
  post(operation('POST/saveInspectionCustomResult'), (call) => {
    const sheet = sheetOf(call, 'recordId');
    begin(sheet, call);
    const item = findItem(sheet.customs, call.need('itemId')) ?? refuse('检验项不存在');
    item.conclusion = call.params.conclusionId ?? '';
  }),
  post('inspection/v2/POST/saveInspectionItemConclusion', (call) => {
    const { sheet, item } = itemOf(call);
    begin(sheet, call);
    writeResults(item, JSON.parse(call.need('conclusionJson')));
  }),
  post(operation('POST/submitQualityInspectionResult', 'v3'), submit),
  post('inspection/v2/POST/modifyInspectionCheckNum', saveHead),
  post('dv_cnc_product_inspection/v1/{cnc,assembly}/POST/saveInspectionConclusions', saveHead),
  get(operation('GET/getCheckNumber', 'v1/imm'), (call) => `JY${sheetOf(call, 'templateId').id}`),
  post(operation('POST/addOrDeleteCheckRecord'), changePieces),

  post('inspection/v2/POST/addInspectionProduceDefective', (call) => {
    // No begin here: recording a defect leaves the sheet's state, by and at as they are.
    const { id: inspectionId, task } = sheetOf(call, 'recordId');
    const [reasonId, pieces] = [call.need('defectiveReasonId'), amountOf(call.need('defectiveNum'))];
    return { defectiveRecordId: addDefect(task, call, { reasonId, pieces, inspectionId, written: {} }).id };
  }),
  post('inspection/v2/POST/updateInspectionProduceDefective', (call) => {
    Object.assign(defectOf(call), { reasonId: call.need('defectiveReasonId'), pieces: amountOf(call.need('defectiveNum')) });
  }),
  post('inspection/v2/POST/delInspectionProduceDefective', (call) => {
    const { defects } = call.plant.ledger;
    // defectOf either returns an entry of this same array or refuses, so indexOf cannot give -1,
    // with which splice would remove the last defect.
    defects.splice(defects.indexOf(defectOf(call)), 1);
  }),

  post(operation('POST/endThisInspection', 'v3'), (call) => {
    const sheet = sheetOf(call, 'templateId');
    if (sheet.state === '2') refuse('检验已结束，不能修改');
    if (!sheet.verdict) refuse('请填写结论');
    // The checks precede the assignment, so a refused sheet stays open. Custom items have to pass
    // refuseOpen like those of the pieces.
    refuseOpen([...sheet.pieces.flatMap((piece) => piece.items), ...sheet.customs]);
    Object.assign(sheet, { state: '2', review: '2', by: call.user, at: now(call) });
  }),
  post(operation('POST/invalidInspection'), (call) => {
    const sheet = sheetOf(call, 'templateId');
    if (sheet.isVoid) refuse('检验已作废');
    // State '2' makes begin refuse further findings, and isVoid makes reviewed refuse the sheet.
    // This works on ended sheets as well, and `by` stays.
    Object.assign(sheet, { state: '2', isVoid: true, at: now(call) });
  }),
  post(operation('POST/qualityFirstInspectionAudit'), (call) => {
    Object.assign(reviewed(call, true), { review: call.need('reviewType'), note: call.params.note ?? '' });
  }),
  post(operation('POST/qualityFirstInspectionReverseAudit'), (call) => {
    // Waiting again, so a new audit can follow; the old note stays until then.
    reviewed(call, false).review = '2';
  }),
];
