/*
 * Traces finished pieces: finds them by a key word, then tells what was built into them, which
 * stations they passed, how they were packed, repaired or found defective. A piece has no record
 * of its own here; it is a task and a number `n` counted from 1, from which its code, box and time
 * are derived. `found` serves the search across the tasks of all plants, and `parts` holds one
 * function for each kind of detail.
 */
import { type Call, get, Page, refuse } from '../area';
import { boxesOf, boxOf } from '../store/boxes';
import { toMinute } from '../store/Clock';
import { builtInto, codeOf, pieceOf } from '../store/pieces';
import type { Task } from '../store/Task';
import { reasonOf } from './defects';
import { reworks, stationsOf } from './rework';

/** When the piece was done. */
const doneAt = (task: Task, n: number) => task.machine.ledger.madeAt(task, n);

/**
 * What piece and box rows have in common. The `productOnlyUUID` joins task number and piece
 * number, so piece 12 of T5 gives 'UT512'; `status` is '0' while the task runs.
 */
const common = (task: Task, n: number) => ({
  productName: task.product.name,
  productNo: task.product.no,
  planNo: task.plan.no,
  orderNo: task.plan.orderNo,
  taskNo: task.no,
  macId: task.machine.id,
  macName: task.machine.name,
  spec: task.product.material,
  productionTime: toMinute(doneAt(task, n)),
  status: task.state === '2' ? '0' : '1',
  productOnlyUUID: `U${task.no}${n}`,
});
/**
 * A piece that is in no box yet has an empty `packingCode`.
 */
const pieceRow = (task: Task, n: number) => ({
  ...common(task, n),
  productCode: codeOf(task, n),
  packingCode: boxOf(task, n)?.code ?? '',
});
const boxNamed = (task: Task, code?: string) => boxesOf(task).find((box) => box.code === code);

/** All plants ask the assembly paths. */
const tasksOf = ({ store }: Call) => Object.values(store.plants).flatMap(({ tasks }) => tasks);

/** A piece by its code, a box by its own, and the first pieces of a task by its number. */
function found(call: Call) {
  const word = call.need('keyWord');
  // The dash matters: without it, T1 would also claim 'T12-3'. Codes of pieces and boxes can be
  // found here only because they start with the task's number and a dash.
  for (const task of tasksOf(call).filter(({ no }) => word === no || word.startsWith(`${no}-`))) {
    const piece = pieceOf(task, word);
    if (piece) return [pieceRow(task, piece)];
    const box = boxNamed(task, word);
    // A box gives a single row, dated by its last piece.
    if (box) return [{ ...common(task, box.pieces.at(-1)!), productCode: '', packingCode: box.code }];
    // At most 100 rows: a task with 250 finished pieces shows numbers 1 to 100, and one with none
    // gives an empty list.
    if (word === task.no) return Array.from({ length: Math.min(task.finished, 100) }, (_, i) => pieceRow(task, i + 1));
  }
  return [];
}

/** What is asked for of some pieces by `retrospectType`: of the one that a code names, or of a whole box. */
const parts: Record<string, (call: Call, task: Task, pieces: number[], code?: string) => object> = {
  '1': ({ store }, task, [n], code) => {
    // The test for `code` keeps a request without one from matching a rework that has none either.
    const mended = reworks(store).find((rework) => code && rework.code === code);
    // Without a rework everything built in is still there. After one, only the codes named in its
    // bindings are.
    const isIn = (wanted: string) => !mended || mended.bindings.some(({ codes }) => codes.some((one) => one.code === wanted));
    // Needs a code, so asking about a box as a whole lists no materials.
    const built = code && n ? builtInto(task, n) : [];
    // `own` is spread last so that it can override the code, operator and date taken from the
    // original binding.
    const rowOf = ({ procedure, label, by, time }: (typeof built)[number], own: object) => ({
      materialName: label.material.name,
      materialNo: label.material.no,
      materialOnlyCode: label.code,
      processName: procedure?.name,
      processNo: procedure?.no,
      createDate: toMinute(time),
      operatorName: by,
      spec: label.spec,
      ...own,
    });
    const before = built.map((one) => rowOf(one, { disabled: isIn(one.label.code) ? '0' : '1' }));
    // Adds what the rework put in anew. Such a row borrows process and material details from the
    // first binding of the same material, so it is left out if there was none. If L1 and L2 were
    // built in and the rework lists L1 and a replacement L3, then L1 and L3 get `disabled` '0' and
    // L2 gets '1'.
    const since = mended?.bindings.flatMap(({ material, codes }) => {
      const like = built.find(({ label }) => label.material.name === material);
      return codes.flatMap(({ code: materialOnlyCode, replaced }) => {
        if (!like || !replaced) return [];
        const { by, at } = replaced;
        return [rowOf(like, { materialOnlyCode, operatorName: by.name, createDate: toMinute(at), disabled: '0' })];
      });
    });
    return { materialBindList: [...before, ...(since ?? [])] };
  },
  '2': (call, task, [n], code) => ({ stationInfoList: code && n ? stationsOf(call, task, n) : [] }),
  '3': (_, task, [n]) => {
    // Looks at the first piece only; for a whole box that is enough, as its pieces share it.
    const box = n && boxOf(task, n);
    if (!box) return { packingList: [] };
    const packing = {
      packingCode: box.code,
      packingTime: toMinute(box.at()),
      packingNum: String(box.pieces.length),
      productCodes: box.pieces.map((one) => codeOf(task, one)).join(),
      packingUserName: box.by,
    };
    return { packingList: [packing] };
  },
  '4': ({ store }, task, _pieces, code) => ({
    repairList: reworks(store)
      .filter((rework) => code && rework.code === code)
      .map(({ id, returned, by, at, begun, ended }) => ({
        repairId: id,
        repairReasonName: reasonOf({ task, reasonId: returned[0]!.reasonId }),
        repairResultName: ended && ({ 无法返修: '1', 无需返修: '2' }[ended.results[0]!.repairResult] ?? '0'),
        createUserName: by.name,
        createTime: toMinute(at),
        repairUserName: (ended ?? begun)?.by.name,
        repairStartTime: toMinute(begun?.at),
        repairEndTime: toMinute(ended?.at),
      })),
  }),
  '5': (_, task, pieces) => {
    // Defects are matched by the code written with them, so one set covers a single piece as well
    // as a whole box.
    const codes = new Set(pieces.map((n) => codeOf(task, n)));
    const found = task.defects.filter(({ written }) => codes.has(written.uniqueProductCode ?? ''));
    return {
      defectiveList: found.map((defect) => ({
        defectiveId: defect.id,
        defectiveReasonName: reasonOf(defect),
        recordTime: toMinute(defect.time),
        operator: defect.by,
      })),
    };
  },
};

export default [
  get('nimbra_cnc_produce_task/v1/assembly/GET/listRetrospect', (call) => new Page(found(call), call.need('pageIndex'))),
  get('nimbra_cnc_produce_task/v1/assembly/GET/productRetrospect', (call) => {
    const { params, need } = call;
    const task = tasksOf(call).find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    const { productCode: code, packingCode } = params;
    const box = boxNamed(task, packingCode);
    // A piece's code goes before a box's. One that names no piece leaves the list empty, and the
    // functions in `parts` then see `n` as undefined.
    const pieces = code ? [pieceOf(task, code)].filter((n) => n !== undefined) : (box?.pieces ?? []);
    return parts[need('retrospectType')]!(call, task, pieces, code);
  }),
];
