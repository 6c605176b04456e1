/*
 * Records what workers say they have made, and lists, shows, changes, approves and deletes those
 * reports. The routes at the end find a production record, task or report in the plant's ledger
 * and turn it into flat rows for the app. New reports are created by add, which addTo calls when
 * an amount has to be divided among records. Bad pieces are ledger entries of their own that point
 * back to their report, so their number is summed on reading, and writeDefects and removeDefects
 * keep the two in step. Changes to an existing report pass reportFor first, which checks its
 * approval state.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { pack } from '../store/boxes';
import { mouldName, pieceWageOf } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import type { Ledger, Report } from '../store/Ledger';
import { beginOf, madeBy, shiftAt, workDays } from '../store/periods';
import { type ProductionRecord, productionRecords, recordNamed, totalsOf } from '../store/productionRecords';
import { namedIn } from '../store/sentForms';
import type { Task } from '../store/Task';
import { customFields } from './customFields';
import { reasonOf } from './defects';
import { details as factsOf, ofTasks, periodOf, taskOf } from './task';

/** What a machine has made of a task in a shift, and what has been reported of it. */
function recordRow(record: ProductionRecord) {
  // Without `to` the record is still open: its status is then '1' and its finish time is simply
  // the present moment.
  const { id, task, machine, shift, to } = record;
  const { plan, product, quantity, mould, processTask } = task;
  const { made, reported, reportedGood, reportedBad } = totalsOf(record);
  // Just the first procedure stands for the whole work centre; a task without a processTask leaves
  // the process fields undefined.
  const step = processTask?.workCentre.procedures[0];
  return {
    productionRecordId: id,
    taskNumber: task.no,
    taskNo: task.no,
    contentList:
      machine.type === 'IMM' ? factsOf(task).filter(({ iconType }) => ['planNo', 'moldNo'].includes(iconType)) : undefined,
    macName: machine.name,
    shift: shift.name,
    shiftColor: shift.id === '1' ? '#FF9F0A' : '#5856D6',
    productionStatus: to ? '2' : '1',
    productionFinishTime: toMinute(to ?? machine.clock.now()),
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
    recentInferiorQty: reportedBad,
    actInstockNum: task.totals.reported, // what is left of the task hangs on all its shifts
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
  '1': ({ productionReportedQty, productionQty }) => productionReportedQty > 0 && productionReportedQty >= productionQty - 1,
  '2': ({ productionReportedQty }) => productionReportedQty === 0,
  '3': ({ productionReportedQty, productionQty }) => productionReportedQty > 0 && productionReportedQty < productionQty - 1,
};

/** The time of the shifts that are asked for, by the code that the app sends. */
function timeOf({ params, store: { names, clock }, need }: Call) {
  const shift = shiftAt(names, clock.now());
  const { from, date } = shift;
  // Counts back in calendar days by way of setDate, so months roll over and a change of the clocks
  // does not shift the result. Six days before 4 March is 26 February in a year without a leap
  // day.
  const daysAgo = (days: number) => new Date(date).setDate(new Date(date).getDate() - days);
  // The entries are functions so that only the chosen one runs. Otherwise need would ask for
  // startTime and endTime even when the app sends another code.
  const times: Record<string, () => { from: number; to: number }> = {
    0: () => shift,
    // One millisecond before the present shift began lies in the shift before it, whatever the
    // length of either.
    1: () => shiftAt(names, from - 1),
    2: () => workDays(names, daysAgo(1)),
    3: () => workDays(names, beginOf(need('startTime')), beginOf(need('endTime'))),
    4: () => workDays(names, date),
    // From six days ago up to the present work day makes seven work days, since both ends count.
    5: () => workDays(names, daysAgo(6), date),
  };
  // A missing or unknown code finds no entry and is refused; the chosen function is called only
  // here.
  return (times[params.timeType ?? ''] ?? refuse('请选择时间'))();
}

function recordList(call: Call) {
  const { plant, params, need, type } = call;
  const { machineId, taskNo } = params;
  // An absent machineId or taskNo lets every record through. The isReport filter comes after
  // recordRow because it compares the row's finished totals. It lets one piece go: of 100 made, 99
  // reported count as fully reported and 98 as in part.
  const rows = productionRecords(plant, timeOf(call))
    .filter(({ task, machine }) => (!machineId || machine.id === machineId) && (!taskNo || task.no === taskNo))
    .map(recordRow)
    .filter(isWanted[need('isReport')]!);
  // Paging comes last, so that the page numbers refer to the filtered rows.
  const page = new Page(rows, params.pageIndex);
  if (type !== 'IMM') return page;
  // In this list a record calls its id otherwise.
  const records = (page.data as ReturnType<typeof recordRow>[]).map(({ productionRecordId: recordId, ...row }) => ({
    recordId,
    ...row,
  }));
  return { currentPage: page.currentPage, generalPage: page.generalPage, records };
}

const recordOf = ({ plant }: Call, id: string) => recordNamed(plant, id) ?? refuse('生产记录不存在');
/**
 * Takes the id from the parameter recordId, so each route that ends up here must be sent one.
 */
const reportOf = ({ plant, need }: Call) =>
  plant.ledger.reports.find(({ id }) => id === need('recordId')) ?? refuse('报工记录不存在');

/** One that was approved stays as it is, until somebody takes that back. */
function reportFor(call: Call, isApproved: boolean) {
  // The caller says which state it needs. Only '1' counts as approved: a report with check '0' or
  // '2' can still be edited, deleted or reviewed, while taking an approval back needs '1'.
  const report = reportOf(call);
  return (report.check === '1') === isApproved ? report : refuse('单据状态已变化，请刷新');
}

/** What a report says of pieces that are no good. */
const defectsOf = ({ defects }: Ledger, report: Report) => defects.filter((defect) => defect.report === report);
/**
 * The report itself holds no number of bad pieces. It is added up from the ledger each time, and
 * is 0 when no defect points to the report.
 */
const badOf = (report: Report) => defectsOf(report.task.machine.ledger, report).reduce((sum, { pieces }) => sum + pieces, 0);

interface SentDefect {
  badReasonId: string;
  count: number | string;
  weight?: string;
}
/** Writes them down in place of what it said before. What was weighed is rounded line by line: the last one makes up for that. */
function writeDefects({ plant: { ledger } }: Call, report: Report, all: number, sent: SentDefect[]) {
  const { task, time, madeAt, reporter: by, written } = report;
  // If no lines were sent, a single line takes the whole number, so the total is kept even when
  // nobody said what was wrong.
  const lines = sent.length ? sent : [{ badReasonId: '', count: all }];
  // Has to be read before removeDefects runs below, or there would be no earlier entries left to
  // carry over.
  const before = defectsOf(ledger, report);
  let left = all;
  const defects = lines.map(({ badReasonId: reasonId, count, weight }, n) => {
    // No line takes more than is left, and the last takes exactly the rest, so the pieces add up
    // to `all`. With 10 in all, counts of 4, 3 and 2 become 4, 3 and 3; counts of 8, 5 and 1
    // become 8, 2 and 0.
    const pieces = n === lines.length - 1 ? left : Math.min(left, Number(count));
    left -= pieces;
    // A review may be about the same pieces.
    const known = before.find((one) => one.reasonId === reasonId);
    // Each earlier entry is used once. Two lines with the same reason would otherwise share one
    // object, and the second would overwrite the pieces of the first.
    if (known) before.splice(before.indexOf(known), 1);
    const defect = known ?? { id: ledger.newId('CP'), task, reasonId, time, madeAt, by, report };
    // A known entry keeps its id and its other fields. Of the written fields the report's win over
    // older ones, and the weight is replaced even if none was sent this time.
    return Object.assign(defect, { pieces, written: { ...known?.written, ...written, defectiveWeight: weight } });
  });
  removeDefects(ledger, report);
  // Earlier entries that no line has taken up are gone by now, and lines with no pieces are not
  // stored.
  ledger.defects.push(...defects.filter(({ pieces }) => pieces));
}
/**
 * Replaces the content of the array and not the array itself, so whoever holds ledger.defects goes
 * on seeing the current list.
 */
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

/**
 * Fields beyond the named ones are allowed, and add keeps them: plain values as text in `written`,
 * objects in `customs`.
 */
interface Sent extends Record<string, unknown> {
  qtyEligible?: number | null;
  qtyDefectiveProducts?: number | null;
  badData?: SentDefect[];
  personId?: string;
  taskNo?: string;
  date?: string;
  shiftId?: string;
}
/**
 * The names come in the order of store.people, not in that of the ids, and ids that nobody has are
 * left out.
 */
const namesOf = ({ store }: Call, ids: string) =>
  store.people
    .filter(({ id }) => ids.split(',').includes(id))
    .map(({ name }) => name)
    .join();

/** Writes down what somebody says of a task; without another time, he speaks of what was made just now. */
function add(call: Call, task: Task, part: Sent, madeAt?: number) {
  const { user, params, plant } = call;
  const { ledger } = plant;
  // Whatever is not taken out here, such as taskNo, date, note or unitPackage, stays in `written`.
  // A report without a personId belongs to the user who sends it.
  const { qtyEligible, qtyDefectiveProducts, badData = [], personId = user.id, ...written } = part;
  // Custom fields are recognised by their shape alone: any value that is an object counts as one.
  const customs = Object.values(written).filter((value) => value && typeof value === 'object');
  // Some plants count in a field of their own.
  const isCounted = qtyEligible || qtyDefectiveProducts || customs.some((one) => (one as { value?: string }).value);
  // Zero good and zero bad pieces are refused unless a custom field has a value. This happens
  // before the ledger is touched.
  if (!isCounted) refuse('请输入合格数量或次品数量');
  // `time` is when it was reported, `madeAt` when the pieces were made. The latter may stay
  // undefined, and details then uses `time` in its place. New reports start unapproved with check
  // '0'.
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
    madeAt,
    check: '0',
    customs,
    written: Object.fromEntries(
      Object.entries(written)
        .filter(([, value]) => value !== null && typeof value !== 'object')
        .map(([name, value]) => [name, String(value)]),
    ),
  };
  // Only entry mode '2' packs, and only good pieces. If unitPackage is missing, zero or not a
  // number, the whole amount is taken as the size of one package.
  if (report.mode === '2' && report.good) {
    report.packing = pack(task, Number(written.unitPackage) || report.good, report.good, task.finished);
  }
  ledger.reports.push(report);
  writeDefects(call, report, qtyDefectiveProducts ?? 0, badData);
}

/** Several records are filled one after the other, as far as they have made something, and the last one gets the rest. */
function addTo(call: Call, records: ProductionRecord[], part: Sent) {
  // For example, 100 good pieces on records with room for 40, 30 and 20 become reports of 40, 30
  // and 30: the last record takes what is left, even beyond its room.
  let left = part.qtyEligible ?? 0;
  for (const [n, record] of records.entries()) {
    const { good, reportedGood } = totalsOf(record);
    // Defects, custom fields and packaging belong to the first record only. Repeating them for the
    // others would count the same bad pieces again.
    const own = n ? { personId: part.personId, note: part.note } : part;
    // Pieces that are about to be reported as bad take up room too. The result is held at 0, since
    // a record that is already over-reported must not add to `left`.
    const open = Math.max(0, good - reportedGood - (own.qtyDefectiveProducts ?? 0));
    const qtyEligible = n === records.length - 1 ? left : Math.min(left, open);
    left -= qtyEligible;
    // The first record gets a report even with no good pieces, because the defects hang on it;
    // later ones are skipped at zero. One millisecond before `to` still falls within the record's
    // shift, and an open record passes undefined.
    if (qtyEligible || !n) add(call, record.task, { ...own, qtyEligible }, record.to && record.to - 1);
  }
}

function details(call: Call) {
  const report = reportOf(call);
  // From here on madeAt is always set, and both the shift and the production record are looked up
  // by it.
  const { task, written, madeAt = report.time } = report;
  const { product, plan, mould, processTask } = task;
  const shift = shiftAt(product.names, madeAt);
  // Somebody can report on a shift in which nothing was made.
  const [record] = productionRecords(call.plant, { task, from: madeAt, to: madeAt + 1 });
  const step = processTask?.workCentre.procedures[0];
  // `written` is spread first, so the values worked out below win over sent fields of the same
  // name. The process is the exception: there the written one is preferred.
  return {
    ...written,
    productionRecordId: record?.id,
    productionRecordMac: (record ?? task).machine.name,
    productionRecordShifts: shift.name,
    productionPersonnel: report.personNames,
    productionStaffId: report.personIds,
    taskNo: task.no,
    planNo: plan.no,
    productName: product.name,
    productNo: product.no,
    moldName: mould && mouldName(mould),
    moldNo: mould?.no,
    spec: product.material,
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
    produceDate: toMinute(shift.date).slice(0, 10),
    reportPerson: report.reporter,
    reportPersonId: report.reporterId,
    reportDate: toMinute(report.time),
    examPerson: report.checker,
    examDate: report.checkedAt && toMinute(report.checkedAt),
    processId: written.processId ?? step?.id,
    processName: written.processName ?? step?.name,
    customVo: report.customs ?? [],
  };
}

function edit(call: Call) {
  const report = reportFor(call, false);
  const { qtyEligible, qtyDefectiveProducts, badData, personId, custom } = call.params;
  // Lets through names that end in Weight or Package, and note, pieceWage, processId and
  // processName exactly. unitPackage passes, whereas taskNo does not, so an edit cannot move a
  // report to another task.
  const fields = Object.keys(call.params).filter((name) => /(Weight|Package)$|^(note|pieceWage|process(Id|Name))$/.test(name));
  // What was not sent keeps its value. The names are looked up again together with the ids so that
  // both fit.
  Object.assign(report, {
    good: Number(qtyEligible ?? report.good),
    ...(personId && { personIds: personId, personNames: namesOf(call, personId) }),
    customs: custom ? (JSON.parse(custom) as unknown[]) : report.customs,
    written: { ...report.written, ...namedIn(call.params, fields) },
  });
  // Without a number of bad pieces the defects stay as they are. This follows the assignment above
  // because writeDefects copies the report's new `written` into each defect.
  if (qtyDefectiveProducts !== undefined) {
    writeDefects(call, report, Number(qtyDefectiveProducts), JSON.parse(badData ?? '[]') as SentDefect[]);
  }
}

/** "0" takes back what was said before. */
function review(call: Call, check: Report['check']) {
  const by = check === '0' ? {} : { checker: call.user.name, checkedAt: call.store.clock.now() };
  // reportFor runs before anything is assigned, so a refusal changes nothing. The old checker and
  // time are cleared first, and `by` fills them in again unless an approval is taken back.
  Object.assign(reportFor(call, check === '0'), { check, checker: undefined, checkedAt: undefined, ...by });
}

function history(call: Call) {
  const { plant, user, params, need } = call;
  const isOwn = need('reportingType') === '0';
  // Without a startTime there is no limit in time. A period includes its start and excludes its
  // end.
  const period = params.startTime && periodOf({ ...call, params: { ...params, timeType: '4' } });
  // filter makes a new array, so reversing and sorting below leave the order of the ledger alone.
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
  get(
    '{v1,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProduceReportEntryCustom',
    ({ store }) => customFields(store.names).reportCustomColumn,
  ),
  get(ofTasks('GET/getReportProductionRecords'), recordList),
  get('nimbra_cnc_produce_task/v1/assembly/GET/listProcessByTaskNo', (call) =>
    (taskOf(call).processTask?.workCentre.procedures ?? []).map(({ id, name, no, kind }) => ({
      processId: id,
      processName: name,
      processNo: no,
      processType: kind,
    })),
  ),
  get(ofTasks('GET/getReportRecordOfProduce'), (call) => {
    // Reports hold no record id. They are matched by task, machine and the time of the shift
    // instead.
    const { task, machine, shift } = recordOf(call, call.need('recordId'));
    return call.plant.ledger
      .in(call.plant.ledger.reports, { task, machine, from: shift.from, to: shift.to })
      .map((report) => ({ ...reportRow(report), reportQualifiedQty: report.good }))
      .reverse();
  }),
  get(ofTasks('GET/getJobDetailsProductionInfo'), (call) => recordRow(recordOf(call, call.need('productionRecordId')))),

  // More than the task wants: the user is asked whether he means it.
  post('v1/POST/checkReportNum', (call) => {
    // The task is taken from the first id alone, so the ids are expected to belong to one task.
    const { task } = recordOf(call, call.need('productionRecordIds').split(',')[0]!);
    const sent = (JSON.parse(call.need('reportData')) as Sent[]).reduce((sum, { qtyEligible }) => sum + (qtyEligible ?? 0), 0);
    // With 1000 wanted, 950 reported as good and 80 sent, overQty is 30. It only informs the app;
    // nothing is refused here.
    return { taskQty: task.quantity, overQty: Math.max(0, task.totals.reportedGood + sent - task.quantity) };
  }),
  post(ofTasks('POST/checkProcess'), () => ({ tips: '', isEnable: '0' })),
  post(ofTasks('POST/addReportingWork', 'v4'), (call) => {
    // All ids are resolved before the first report is written, so an unknown one stops the whole
    // request.
    const records = call
      .need('productionRecordId')
      .split(',')
      .map((id) => recordOf(call, id));
    for (const part of JSON.parse(call.need('reportData')) as Sent[]) addTo(call, records, part);
  }),
  post(ofTasks('POST/addNoRecordReportWork'), (call) => {
    for (const part of JSON.parse(call.need('reportData')) as Sent[]) {
      const task = call.plant.tasks.find(({ no }) => no === part.taskNo) ?? refuse('任务单不存在');
      // There is no record to take the time from, so it is derived from the date and shift that
      // were sent.
      add(call, task, part, madeBy(call.store, part.date, part.shiftId));
    }
  }),

  get('v1/GET/getBatchDetailsProductionInfo', (call) =>
    call
      .need('productionRecordIds')
      .split(',')
      .map((id, sortCode) => {
        const one = recordOf(call, id);
        const record = recordRow(one);
        // The good pieces of the whole task, not of this record: with 500 wanted and 420 reported
        // in all shifts, 80 remain.
        const { reportedGood } = one.task.totals;
        return {
          ...record,
          machineName: record.macName,
          planId: record.planNo,
          workTime: record.productionFinishTime,
          shotNum: record.taskQty,
          standardNum: reportedGood,
          remainderNum: record.taskQty - reportedGood,
          tour: record.shift,
          sortCode,
        };
      }),
  ),
  post('v1/POST/checkBatchProductReportDetail', ({ need }) => {
    const sent = JSON.parse(need('reportData')) as { qtyNum: number | null; remainderNum: string }[];
    // Compares with the remainder that the app sends along as text. Exactly the remainder is still
    // accepted, and an empty amount counts as 0.
    const isOver = sent.some(({ qtyNum, remainderNum }) => (qtyNum ?? 0) > Number(remainderNum));
    return { isCheck: isOver ? 0 : 1, remindText: isOver ? '报工数量超过剩余数量，是否继续？' : '' };
  }),
  post('v1/POST/addReportingWorkBatch', (call) => {
    const personId = call.need('personIds');
    const parts = JSON.parse(call.need('reportData')) as { productionRecordId: string; qtyNum: number | null }[];
    // The sum over all parts goes through amountOf before any report is written.
    amountOf(parts.reduce((sum, { qtyNum }) => sum + (qtyNum ?? 0), 0));
    for (const { productionRecordId, qtyNum } of parts) {
      // With a single record addTo gives it the full amount, whatever its room. Parts without an
      // amount are passed over.
      if (qtyNum) addTo(call, [recordOf(call, productionRecordId)], { qtyEligible: qtyNum, personId });
    }
  }),

  get(ofTasks('GET/getEmploymentRecordsDetails', 'v3'), details),
  post(ofTasks('POST/editReportingWork', 'v3'), edit),
  post(ofTasks('POST/reportToWorkCheck'), (call) => review(call, call.need('pass') === '1' ? '1' : '2')),
  post(ofTasks('POST/ReportToWorkCounterAudit'), (call) => review(call, '0')),
  post(ofTasks('POST/deleteEntryRecord'), (call) => {
    const { ledger } = call.plant;
    const report = reportFor(call, false);
    // What was noted before it stays.
    for (const defect of defectsOf(ledger, report)) if (defect.time < report.time) defect.report = undefined;
    // Must follow the loop above: removal goes by the link to the report, so entries that were not
    // released yet would be lost.
    removeDefects(ledger, report);
    ledger.reports.splice(ledger.reports.indexOf(report), 1);
  }),
  get(ofTasks('GET/getEmploymentRecords'), history),
];
