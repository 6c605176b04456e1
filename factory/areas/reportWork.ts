import { type Call, get, Page, post, refuse } from '../area';
import { pack } from '../store/boxes';
import { mouldName, pieceWageOf } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import type { Ledger, Report } from '../store/Ledger';
import { shiftAt } from '../store/periods';
import { namedIn } from '../store/sentForms';
import type { Task } from '../store/Task';
import { customFields } from './customFields';
import { reasonOf } from './defects';
import { details as factsOf, ofTasks, periodOf, recordIdOf, taskOf } from './task';

const states: Record<string, string> = { '0': '0', '1': '0', '2': '1', '3': '2' };

/** What a machine has made for a task, and what has been reported of it. */
function recordRow(task: Task) {
  const { plan, product, quantity, state, machine, mould, processTask } = task;
  const { made, reported, reportedGood } = task.totals;
  const step = processTask?.workCentre.procedures[0];
  const until = task.endedAt ?? machine.clock.now();
  const shift = shiftAt(product.names, until - 1);
  return {
    productionRecordId: recordIdOf(task),
    taskNumber: task.no,
    taskNo: task.no,
    contentList:
      machine.type === 'IMM' ? factsOf(task).filter(({ iconType }) => ['planNo', 'moldNo'].includes(iconType)) : undefined,
    macName: machine.name,
    shift: shift.name,
    shiftColor: shift.id === '1' ? '#FF9F0A' : '#5856D6',
    productionStatus: states[state],
    productionFinishTime: toMinute(until),
    productName: product.name,
    productColor: product.color,
    planNo: plan.no,
    orderNo: plan.orderNo,
    picUrl: product.pictures[0],
    allProductPic: product.pictures.join(),
    productionQty: made,
    taskQty: quantity,
    productionReportedQty: reported,
    recentQualifiedQty: reportedGood,
    recentInferiorQty: reported - reportedGood,
    actInstockNum: reported,
    moldNo: mould?.no,
    moldName: mould && mouldName(mould),
    singleModeOutput: product.pieces,
    specification: product.material,
    processId: step?.id,
    processNo: step?.no,
    processName: step?.name,
    processType: step?.kind,
    workCenterName: processTask?.workCentre.name,
  };
}
/** By the code of the filter: all, reported, not reported, in part. */
const isWanted: Record<string, (row: ReturnType<typeof recordRow>) => boolean> = {
  '0': () => true,
  '1': ({ productionReportedQty, productionQty }) => productionReportedQty >= productionQty - 1,
  '2': ({ productionReportedQty }) => productionReportedQty === 0,
  '3': ({ productionReportedQty, productionQty }) => productionReportedQty > 0 && productionReportedQty < productionQty - 1,
};

function productionRecords(call: Call) {
  const { plant, params, need, type } = call;
  const { machineId, taskNo } = params;
  const rows = plant.tasks
    .filter(({ state }) => state > '1')
    .filter(({ machine, no }) => (!machineId || machine.id === machineId) && (!taskNo || no === taskNo))
    .sort((a, b) => b.startedAt! - a.startedAt!)
    .map(recordRow)
    .filter(isWanted[need('isReport')]!);
  const page = new Page(rows, params.pageIndex);
  if (type !== 'IMM') return page;
  // In this list a record calls its id otherwise.
  const records = (page.data as ReturnType<typeof recordRow>[]).map(({ productionRecordId: recordId, ...row }) => ({
    recordId,
    ...row,
  }));
  return { currentPage: page.currentPage, generalPage: page.generalPage, records };
}

const recordOf = ({ plant }: Call, id: string) => plant.tasks.find((task) => recordIdOf(task) === id) ?? refuse('生产记录不存在');
const reportOf = ({ plant, need }: Call) =>
  plant.ledger.reports.find(({ id }) => id === need('recordId')) ?? refuse('报工记录不存在');

/** What a report says of pieces that are no good. */
const defectsOf = ({ defects }: Ledger, report: Report) => defects.filter((defect) => defect.report === report);
const badOf = (report: Report) => defectsOf(report.task.machine.ledger, report).reduce((sum, { pieces }) => sum + pieces, 0);

interface SentDefect {
  badReasonId: string;
  count: number | string;
  weight?: string;
}
/** Writes them down in place of what it said before. What was weighed is rounded line by line: the last one makes up for that. */
function writeDefects({ plant: { ledger } }: Call, report: Report, all: number, sent: SentDefect[]) {
  const { task, time, reporter: by, written } = report;
  const lines = sent.length ? sent : [{ badReasonId: '', count: all }];
  const before = defectsOf(ledger, report);
  let left = all;
  const defects = lines.map(({ badReasonId: reasonId, count, weight }, n) => {
    const pieces = n === lines.length - 1 ? left : Math.min(left, Number(count));
    left -= pieces;
    // A review may be about the same pieces.
    const known = before.find((one) => one.reasonId === reasonId);
    if (known) before.splice(before.indexOf(known), 1);
    const defect = known ?? { id: ledger.newId('CP'), task, reasonId, time, by, report };
    return Object.assign(defect, { pieces, written: { ...known?.written, ...written, defectiveWeight: weight } });
  });
  removeDefects(ledger, report);
  ledger.defects.push(...defects.filter(({ pieces }) => pieces));
}
const removeDefects = ({ defects }: Ledger, report: Report) =>
  void defects.splice(0, defects.length, ...defects.filter((defect) => defect.report !== report));

const reportRow = (report: Report) => ({
  recordId: report.id,
  checkStatus: report.check,
  qualifiedData: report.good,
  qtyDefectiveProducts: badOf(report),
  productionPersonnel: report.personNames,
  reportPerson: report.reporter,
  reportingTime: toMinute(report.time),
  entryMode: report.mode,
  taskNumber: report.task.no,
  productName: report.task.product.name,
  macName: report.task.machine.name,
});

interface Sent extends Record<string, unknown> {
  qtyEligible?: number | null;
  qtyDefectiveProducts?: number | null;
  badData?: SentDefect[];
  personId?: string;
  taskNo?: string;
}
const namesOf = ({ store }: Call, ids: string) =>
  store.people
    .filter(({ id }) => ids.split(',').includes(id))
    .map(({ name }) => name)
    .join();

/** Writes down one report for each part that was filled in. */
function add(call: Call, task: Task, parts: Sent[]) {
  const { user, params, plant } = call;
  const { ledger } = plant;
  for (const { qtyEligible, qtyDefectiveProducts, badData = [], personId = user.id, ...written } of parts) {
    const report: Report = {
      id: ledger.newId('RP'),
      task,
      mode: params.entryMode ?? '0',
      good: qtyEligible ?? 0,
      personIds: personId,
      personNames: namesOf(call, personId),
      reporter: user.name,
      reporterId: user.id,
      time: ledger.clock.now(),
      check: '0',
      customs: Object.values(written).filter((value) => value && typeof value === 'object'),
      written: Object.fromEntries(
        Object.entries(written)
          .filter(([, value]) => value !== null && typeof value !== 'object')
          .map(([name, value]) => [name, String(value)]),
      ),
    };
    if (report.mode === '2' && report.good) {
      report.packing = pack(task, Number(written.unitPackage) || report.good, report.good, task.finished);
    }
    ledger.reports.push(report);
    writeDefects(call, report, qtyDefectiveProducts ?? 0, badData);
  }
}

function details(call: Call) {
  const report = reportOf(call);
  const { task, written } = report;
  const record = recordRow(task);
  return {
    ...written,
    productionRecordId: record.productionRecordId,
    productionRecordMac: record.macName,
    productionRecordShifts: record.shift,
    productionPersonnel: report.personNames,
    productionStaffId: report.personIds,
    taskNo: task.no,
    planNo: record.planNo,
    productName: record.productName,
    productNo: task.product.no,
    moldName: record.moldName,
    moldNo: record.moldNo,
    spec: record.specification,
    qtyEligible: report.good,
    qtyDefectiveProducts: badOf(report),
    pieceWage: String(pieceWageOf(report)),
    checkStatus: report.check,
    badData: defectsOf(call.plant.ledger, report)
      .filter(({ reasonId, pieces }) => reasonId && pieces)
      .map((defect) => ({
        badReasonId: defect.reasonId,
        badReason: reasonOf(defect),
        count: defect.pieces,
        weight: defect.written.defectiveWeight,
      })),
    isDeletePermissions: 1,
    entryMode: report.mode,
    produceDate: toMinute(shiftAt(report.task.product.names, report.time).date).slice(0, 10),
    reportPerson: report.reporter,
    reportPersonId: report.reporterId,
    reportDate: toMinute(report.time),
    examPerson: report.checker,
    examDate: report.checkedAt && toMinute(report.checkedAt),
    processId: written.processId ?? record.processId,
    processName: written.processName ?? record.processName,
    customVo: report.customs ?? [],
  };
}

function edit(call: Call) {
  const report = reportOf(call);
  const { qtyEligible, qtyDefectiveProducts, badData, personId, custom } = call.params;
  const fields = Object.keys(call.params).filter((name) => /(Weight|Package)$|^(note|pieceWage|process(Id|Name))$/.test(name));
  Object.assign(report, {
    good: Number(qtyEligible ?? report.good),
    ...(personId && { personIds: personId, personNames: namesOf(call, personId) }),
    customs: custom ? (JSON.parse(custom) as unknown[]) : report.customs,
    written: { ...report.written, ...namedIn(call.params, fields) },
  });
  if (qtyDefectiveProducts !== undefined) {
    writeDefects(call, report, Number(qtyDefectiveProducts), JSON.parse(badData ?? '[]') as SentDefect[]);
  }
}

/** "0" takes back what was said before. */
function review(call: Call, check: Report['check']) {
  const by = check === '0' ? {} : { checker: call.user.name, checkedAt: call.store.clock.now() };
  Object.assign(reportOf(call), { check, checker: undefined, checkedAt: undefined, ...by });
}

function history(call: Call) {
  const { plant, user, params, need } = call;
  const isOwn = need('reportingType') === '0';
  const period = params.startTime && periodOf({ ...call, params: { ...params, timeType: '4' } });
  const found = plant.ledger.reports
    .filter(
      ({ task, time, check, reporterId }) =>
        (!isOwn || reporterId === user.id) &&
        (!params.machineId || task.machine.id === params.machineId) &&
        (!params.taskNo || task.no === params.taskNo) &&
        (!params.reportAuditStatus || check === params.reportAuditStatus) &&
        (!params.searchContent || (task.product.name + task.no).includes(params.searchContent)) &&
        (!period || (time >= period[0] && time < period[1])),
    )
    .reverse() // of those that came at the same time, too, the latest is first
    .sort((a, b) => b.time - a.time)
    .map(reportRow);
  const { currentPage, generalPage, data } = new Page(found, params.pageIndex);
  return { currentPage, generalPage, records: data };
}

export default [
  get(ofTasks('GET/getProduceReportEntryMode'), () => ['0', '1', '2']),
  get('{v1,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProduceReportEntryCustom', ({ type, store }) =>
    type === 'IMM' ? customFields(store.names).reportCustomColumn : [],
  ),
  get(ofTasks('GET/getReportProductionRecords'), productionRecords),
  get('nimbra_cnc_produce_task/v1/assembly/GET/listProcessByTaskNo', (call) =>
    (taskOf(call).processTask?.workCentre.procedures ?? []).map(({ id, name, no, kind }) => ({
      processId: id,
      processName: name,
      processNo: no,
      processType: kind,
    })),
  ),
  get(ofTasks('GET/getReportRecordOfProduce'), (call) =>
    call.plant.ledger
      .in(call.plant.ledger.reports, { task: recordOf(call, call.need('recordId')) })
      .map((report) => ({ ...reportRow(report), reportQualifiedQty: report.good }))
      .reverse(),
  ),
  get(ofTasks('GET/getJobDetailsProductionInfo'), (call) => recordRow(recordOf(call, call.need('productionRecordId')))),

  // More than the task wants: the user is asked whether he means it.
  post('v1/POST/checkReportNum', (call) => {
    const task = recordOf(call, call.need('productionRecordIds').split(',')[0]!);
    const sent = (JSON.parse(call.need('reportData')) as Sent[]).reduce((sum, { qtyEligible }) => sum + (qtyEligible ?? 0), 0);
    return { taskQty: task.quantity, overQty: Math.max(0, task.totals.reportedGood + sent - task.quantity) };
  }),
  post(ofTasks('POST/checkProcess'), () => ({ tips: '', isEnable: '0' })),
  post(ofTasks('POST/addReportingWork', 'v4'), (call) => {
    const parts = JSON.parse(call.need('reportData')) as Sent[];
    add(call, recordOf(call, call.need('productionRecordId').split(',')[0]!), parts);
  }),
  post(ofTasks('POST/addNoRecordReportWork'), (call) => {
    for (const part of JSON.parse(call.need('reportData')) as Sent[]) {
      add(call, call.plant.tasks.find(({ no }) => no === part.taskNo) ?? refuse('任务单不存在'), [part]);
    }
  }),

  get('v1/GET/getBatchDetailsProductionInfo', (call) =>
    call
      .need('productionRecordIds')
      .split(',')
      .map((id, sortCode) => {
        const record = recordRow(recordOf(call, id));
        return {
          ...record,
          machineName: record.macName,
          planId: record.planNo,
          workTime: record.productionFinishTime,
          shotNum: record.taskQty,
          standardNum: record.recentQualifiedQty,
          remainderNum: Number(record.taskQty) - record.recentQualifiedQty,
          tour: record.shift,
          sortCode,
        };
      }),
  ),
  post('v1/POST/checkBatchProductReportDetail', ({ need }) => {
    const sent = JSON.parse(need('reportData')) as { qtyNum: number | null; remainderNum: string }[];
    const isOver = sent.some(({ qtyNum, remainderNum }) => (qtyNum ?? 0) > Number(remainderNum));
    return { isCheck: isOver ? 0 : 1, remindText: isOver ? '报工数量超过剩余数量，是否继续？' : '' };
  }),
  post('v1/POST/addReportingWorkBatch', (call) => {
    const personId = call.need('personIds');
    for (const { productionRecordId, qtyNum } of JSON.parse(call.need('reportData'))) {
      if (qtyNum) add(call, recordOf(call, productionRecordId), [{ qtyEligible: qtyNum, personId }]);
    }
  }),

  get(ofTasks('GET/getEmploymentRecordsDetails', 'v3'), details),
  post(ofTasks('POST/editReportingWork', 'v3'), edit),
  post(ofTasks('POST/reportToWorkCheck'), (call) => review(call, call.need('pass') === '1' ? '1' : '2')),
  post(ofTasks('POST/ReportToWorkCounterAudit'), (call) => review(call, '0')),
  post(ofTasks('POST/deleteEntryRecord'), (call) => {
    const { ledger } = call.plant;
    const report = reportOf(call);
    // What was noted before it stays.
    for (const defect of defectsOf(ledger, report)) if (defect.time < report.time) defect.report = undefined;
    removeDefects(ledger, report);
    ledger.reports.splice(ledger.reports.indexOf(report), 1);
  }),
  get(ofTasks('GET/getEmploymentRecords'), history),
];
