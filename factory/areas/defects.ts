/*
 * Lists, shows, enters, corrects and deletes the records of defects in the plant's ledger.
 * Entering turns the lines of a form into records through addDefect and, if asked, passes those
 * same objects on to sendBack for repair. Edits and deletions find a record by its id and change
 * its count through ledger.correct, not by writing to pieces. A record whose count has come down
 * to 0 can stay in the ledger, but the list no longer shows it. The list and the details share
 * rowOf, so a field added there appears in both.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { defectReasons } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import type { Defect } from '../store/Ledger';
import { weightsOf } from '../store/materials';
import { madeBy, shiftAt, shiftsOf } from '../store/periods';
import { isSentBack, sendBack } from '../store/reworks';
import type { Task } from '../store/Task';
import { defectRanges } from './dropdowns';
import { ofTasks, periodOf, taskOf, taskRow } from './task';

/** The latest first, without those whose pieces have all passed since. */
export const entriesOf = ({ plant }: Call) =>
  plant.ledger.defects.filter(({ pieces }) => pieces).toSorted((a, b) => b.time - a.time);
/**
 * This searches the ledger itself and not entriesOf, so a record that has come down to 0 pieces
 * can still be opened by its id. The name of the parameter differs: rejectsId for the details,
 * recordId for changes.
 */
const entryOf = (call: Call, field: string) =>
  call.plant.ledger.defects.find(({ id }) => id === call.need(field)) ?? refuse('次品记录不存在');

/** Why pieces are no good. */
export const reasonOf = ({ task, reasonId }: Pick<Defect, 'task' | 'reasonId'>) =>
  defectReasons(task.product.names, task.product.type).find(({ id }) => id === reasonId)?.name;
/** Forms send pictures with their sizes; records name their keys. */
const pictureKeys = (sent?: string) =>
  sent ? (JSON.parse(sent) as { ossKey: string }[]).map(({ ossKey }) => ossKey).join() : '';

/**
 * Counts and times go out as text. The kind of process is that of the first procedure of the work
 * centre, and is undefined for a task without a processTask.
 */
function rowOf(defect: Defect) {
  const { task } = defect;
  return {
    rejectsId: defect.id,
    productName: task.product.name,
    rejectsReason: reasonOf(defect),
    rejectsNumber: String(defect.pieces),
    entryPerson: defect.by,
    entryTime: toMinute(defect.time),
    remarks: defect.written.note,
    images: defect.written.images,
    machineName: task.machine.name,
    processType: task.processTask?.workCentre.procedures[0]?.kind,
    uniqueProductCode: defect.written.uniqueProductCode,
  };
}

/** In moulding plants, why and how many stands apart, in the same order. */
export function pageOf(entries: Defect[], call: Call) {
  // The page is cut before the rows are split, so dataArray and rejectsList hold the same records
  // and the nth of one belongs to the nth of the other.
  const { currentPage, generalPage, data } = new Page(entries.map(rowOf), call.need('page'));
  const rows = data as ReturnType<typeof rowOf>[];
  if (call.type !== 'IMM') return { currentPage, generalPage, dataArray: rows };
  return {
    currentPage,
    generalPage,
    dataArray: rows.map(({ rejectsReason: _reason, rejectsNumber: _number, ...row }) => row),
    rejectsList: rows.map(({ rejectsReason, rejectsNumber }) => ({ rejectsReason, rejectsNumber })),
  };
}

/**
 * The conditions are joined with "and", and each one that was sent empty lets everything pass.
 */
function list(call: Call) {
  const { params } = call;
  const [macId, reason] = [call.need('macId'), call.need('rejectsReasonId')];
  // An id that fits no range leaves this undefined, which means no limit. Both ends of a range
  // belong to it: id 2 keeps 11 and 50 pieces, but not 51.
  const range = defectRanges.find(({ id }) => id === call.need('defectiveNumber'));
  const period = periodOf(call);
  // Splitting an empty text gives a list with one empty string, which is why the filter tests the
  // first element and not the length.
  const tasks = params.taskNo?.split(',');
  // The end of the period is not part of it: a record made exactly at period[1] is left out, so
  // periods that follow each other do not share records.
  const found = entriesOf(call).filter(
    ({ task, reasonId, pieces, time }) =>
      (!macId || task.machine.id === macId) &&
      (!reason || reasonId === reason) &&
      (!range || (pieces >= range.from && pieces <= range.to)) &&
      (!period || (time >= period[0] && time < period[1])) &&
      (!tasks?.[0] || tasks.includes(task.no)),
  );
  return pageOf(found, call);
}

/** Notes pieces that are no good. */
export function addDefect(
  task: Task,
  { user, plant: { ledger } }: Call,
  found: Pick<Defect, 'reasonId' | 'pieces' | 'inspectionId' | 'madeAt' | 'written'>,
) {
  // time is the moment of entry, while madeAt, taken from the form, says when the pieces were made
  // and may be undefined. The task, id, time and name come after the spread, so nothing in found
  // can replace them.
  const defect: Defect = { ...found, task, id: ledger.newId('CP'), time: ledger.clock.now(), by: user.name };
  ledger.defects.push(defect);
  return defect;
}

/** One record for each kind of defect, at the first of the tasks. */
function enter(call: Call) {
  const { need, params, plant, user, type } = call;
  // These two calls are only there for their demand that the value be sent; the value itself is
  // read from params further down.
  if (type === 'ASSEMBLY') need('processId');
  if (params.entryMode === '1') need('productWeight');
  const task = plant.tasks.find(({ no }) => no === need('taskNo').split(',')[0]) ?? refuse('任务单不存在');
  const sent = JSON.parse(need('badData')) as Record<string, string>[];
  if (!sent.length) refuse('请输入次品数量');
  // All codes are checked before the first record is added, so one product that is already being
  // repaired stops the whole form.
  if (sent.some(({ uniqueProductCode }) => isSentBack(plant.ledger, uniqueProductCode))) refuse('该产品正在返修，请勿重复提交');
  // The lines differ in reason, count, defective weight and code; date, shift, note and pictures
  // are those of the form and are the same on each record. A line without a number counts as one
  // piece.
  const defects = sent.map((line) =>
    addDefect(task, call, {
      reasonId: line.rejectsReasonId!,
      pieces: amountOf(line.rejectsNumber ?? 1),
      madeAt: madeBy(call.store, params.reportDate, params.shift),
      written: {
        productDate: params.reportDate,
        shiftId: params.shift,
        note: params.remarks,
        images: pictureKeys(params.newImages),
        productWeight: params.productWeight,
        defectiveWeight: line.defectiveWeight,
        uniqueProductCode: line.uniqueProductCode,
        customs: params.customs,
        processId: params.processId,
      },
    }),
  );
  if (params.entryType !== '1') return;
  // They go back to be repaired: those with a code one by one.
  const parts = params.inputMode === '0' ? [defects] : defects.map((defect) => [defect]);
  // Three lines with inputMode 0 make one call with three returned entries; with another mode they
  // make three calls with one entry each. No part is empty, because a form without lines was
  // refused above, and part[0]! relies on that.
  for (const part of parts) {
    sendBack(plant.ledger, {
      task,
      code: part[0]!.written.uniqueProductCode,
      returned: part.map(({ reasonId, pieces: quantity }) => ({ reasonId, quantity })),
      defects: part,
      by: user,
      remark: params.remarks ?? '',
    });
  }
}

function details(call: Call) {
  const defect = entryOf(call, 'rejectsId');
  const { task, written } = defect;
  // The weight of one piece stands in for weights that the form left out. With a piece of 25 and
  // 40 defects, the defective weight is 40 * 25 / 1000, shown as 1.0000.
  const { piece } = weightsOf(task.product);
  // The missing production date is the date of the shift, which need not be the calendar day of
  // the entry. It is looked up from madeAt, or from the time of entry if that is not known.
  return {
    ...rowOf(defect),
    rejectsReasonId: defect.reasonId,
    rejectsImgs: written.images,
    personInCharge: defect.by,
    planNo: task.plan.no,
    macName: task.machine.name,
    taskNo: task.no,
    shift: shiftsOf(task.product.names).find(({ id }) => id === written.shiftId)?.name,
    shiftId: written.shiftId,
    productDate: written.productDate ?? toMinute(shiftAt(task.product.names, defect.madeAt ?? defect.time).date).slice(0, 10),
    productWeight: written.productWeight ?? String(piece),
    defectiveWeight: written.defectiveWeight ?? ((defect.pieces * piece) / 1000).toFixed(4),
    processName:
      task.processTask?.workCentre.procedures.find(({ id }) => id === written.processId)?.name ??
      task.processTask?.workCentre.name,
    customs: JSON.parse(written.customs ?? '[]'),
  };
}

function edit(call: Call) {
  const defect = entryOf(call, 'recordId');
  // These four have other names in the form than in the record, or need converting, so they are
  // kept out of the plain merge below.
  const { badReasonId, badNumber, imgs, productionDate, ...sent } = call.params;
  defect.reasonId = badReasonId ?? defect.reasonId;
  call.plant.ledger.correct(defect, amountOf(badNumber ?? defect.pieces));
  // What was sent wins over what was written. Only the named fields are taken out of the merge, so
  // other parameters such as recordId do not end up in the record.
  const { note, shiftId, defectiveWeight, productWeight, uniqueProductCode, customs } = { ...defect.written, ...sent };
  // The process cannot be changed by an edit: it comes from the old record, whatever was sent.
  const { processId, productDate: day } = defect.written;
  const own = { note, shiftId, defectiveWeight, productWeight, uniqueProductCode, customs, processId };
  // Leaving imgs out keeps the pictures, while sending it empty removes them, since pictureKeys
  // then gives an empty text.
  defect.written = {
    ...own,
    productDate: productionDate ?? day,
    images: imgs === undefined ? defect.written.images : pictureKeys(imgs),
  };
  // This has to follow the new written, as it reads the new production date. If no time can be
  // worked out from date and shift, the old one stays.
  defect.madeAt = madeBy(call.store, defect.written.productDate, shiftId) ?? defect.madeAt;
}

export default [
  get(ofTasks('GET/getQualityList'), list),
  get(ofTasks('GET/getAListTasksOnMac'), (call) => {
    const machine = call.plant.machines.find(({ id }) => id === call.need('macId')) ?? refuse('设备不存在');
    return machine.tasks.filter(({ state }) => state === '2').map((task) => taskRow(task, call));
  }),
  get('v2/GET/getCurrentShift', ({ store: { clock, names } }) => {
    const { id, name, date } = shiftAt(names, clock.now());
    // The date is that of the shift and not of the clock; the first ten characters of the text are
    // the day.
    return { shiftId: id, shiftName: name, produceDate: toMinute(date).slice(0, 10) };
  }),
  get('nimbra_cnc_produce_task/v1/assembly/GET/getProcessListByTaskNo', (call) =>
    (taskOf(call).processTask?.workCentre.procedures ?? []).map(({ id, name }) => ({ processId: id, processName: name })),
  ),
  post(ofTasks('POST/qualityTypeIn', 'v3'), enter),
  get(ofTasks('GET/qualityDetails'), details),
  post(ofTasks('POST/editBadProductDetail'), edit),
  post(ofTasks('POST/deleteBadRecord'), (call) => {
    const { ledger } = call.plant;
    const defect = entryOf(call, 'recordId');
    // The count goes down to 0 through the same call that an edit uses, while the record is still
    // in the ledger's array.
    ledger.correct(defect, 0);
    ledger.defects.splice(ledger.defects.indexOf(defect), 1);
  }),
];
