/*
 * Follows products of assembly lines through repair: they are sent back with reasons and
 * quantities, a repair is started, parts built in may be exchanged, and the repair is ended with
 * results. The reworks are read from the ledger of the assembly plant and changed by functions of
 * the store, while the operations here check state and input beforehand. State 0 waits for the
 * start and 1 is under repair. A rework is either about a single piece, known by its code, or
 * about a number of products without one, and several fields depend on which it is.
 */
import { amountOf, type Call, get, Page, post, refuse } from '../area';
import { defectReasons } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { labels } from '../store/materials';
import { codeOf, passagesOf, pieceOf, stepsOf } from '../store/pieces';
import { beginRework, type BuiltIn, endRework, isSentBack, outcomes, type Rework, sendBack } from '../store/reworks';
import type { Store } from '../store/Store';
import { sum } from '../store/sum';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';
import { reasonOf } from './defects';

/** Products of assembly lines that go back to be repaired, the latest first. */
export const reworks = ({ plants }: Store) => plants.ASSEMBLY.ledger.reworks;

/**
 * The common entry for operations on one rework; an id that is not in the ledger ends the request
 * here.
 */
function reworkOf({ store, need }: Call) {
  const id = need('repairId');
  return reworks(store).find((rework) => rework.id === id) ?? refuse('返修单不存在');
}

const commonOf = ({ id, task, code, by, at }: Rework) => ({
  repairId: id,
  productCode: code,
  productName: task.product.name,
  productNo: task.product.no,
  createUserName: by.name,
  createTime: toMinute(at),
});
/** Why so many products have come back. */
const reasonsOf = ({ task, returned }: Rework) =>
  returned.map(({ reasonId, quantity }) => ({ repairReasonName: reasonOf({ task, reasonId }), repairNum: quantity }));
/** Where the fault arose, as somebody has written down, or else where products get their first parts. */
const stepOf = ({ task, defects }: Rework) =>
  stepsOf(task).find(({ id }) => id === defects[0]?.written.processId) ?? stepsOf(task)[0];

/**
 * Undefined as long as the repair has not ended. A result sent without a number stands for one
 * product, so the default has to be the same as in endRepair.
 */
const resultsOf = ({ ended }: Rework, call: Call) =>
  ended?.results.map(({ repairResult, resultNum = 1 }) => ({
    repairResult,
    repairResultByLanguage: inLanguage(call, repairResult),
    resultNum: Number(resultNum),
  }));

/**
 * Serves the list, where quantities are added up over all reasons: 2 for one and 3 for another
 * show as "5", with the names of both reasons joined by a comma.
 */
const rowOf = (rework: Rework, call: Call) => ({
  ...commonOf(rework),
  inputMode: rework.code ? '1' : '0',
  repairNum: String(sum(rework.returned.map(({ quantity }) => quantity))),
  repairReason: reasonsOf(rework)
    .map(({ repairReasonName }) => repairReasonName)
    .join(),
  repairResult: resultsOf(rework, call),
  productPic: rework.task.product.pictures[0],
  allProductPic: rework.task.product.pictures.join(),
  happenProcessName: rework.ended?.written.happenProcessName,
});

/**
 * The order of the fields matters. What was written at the end is spread over the step assumed
 * before it, and the remark follows the spread so that the one from sending back still shows when
 * the end brought none. Without an end there is nothing to spread.
 */
function detailOf(rework: Rework, call: Call) {
  // A rework with a code leaves out the list of results, as it is about one piece; the id and name
  // of the first result are given in any case once the repair has ended.
  const { task, code, remark, ended, begun, bindings } = rework;
  return {
    ...commonOf(rework),
    happenProcessName: stepOf(rework)?.name,
    ...ended?.written,
    remark: ended?.written.remark ?? remark,
    planNo: task.plan.no,
    taskNo: task.no,
    repairReason: reasonsOf(rework),
    repairReasonName: reasonsOf(rework)[0]?.repairReasonName,
    repairResult: code ? undefined : resultsOf(rework, call),
    repairResultId: ended?.results[0]?.repairResult,
    repairResultName: ended && inLanguage(call, ended.results[0]!.repairResult),
    isMaterialBind: bindings.length ? '1' : '0',
    repairStartTime: toMinute(begun?.at),
    repairEndTime: toMinute(ended?.at),
    repairUserName: ended?.by.name,
  };
}

/**
 * A code counts as updated if it carries a note of its replacement, which
 * updateMaterialBindingRepair sets.
 */
const materialRow = ({ id, material, codes }: BuiltIn) => ({
  id,
  materialName: material,
  materialBindCodes: codes.map(({ code, replaced }) => ({ materialOnlyCode: code, isUpdate: replaced ? '1' : '0' })),
});
/**
 * Goes by the steps of the task, so the parts appear in the sequence of production, and steps at
 * which nothing was bound are left out.
 */
const materialsByStep = ({ bindings, task }: Rework) =>
  stepsOf(task)
    .map(({ id, name, no }) => ({
      processName: name,
      processNo: no,
      materialBindList: bindings.filter(({ procedure }) => procedure.id === id).map(materialRow),
    }))
    .filter(({ materialBindList }) => materialBindList.length);
/** The stations that a piece has passed, as all pages show them. */
export const stationsOf = (call: Call, task: Task, n: number) =>
  passagesOf(task, n).map(({ procedure, time, values, isVoid }) => ({
    processId: procedure.id,
    processName: procedure.name,
    processNo: procedure.no,
    productCodeBefore: codeOf(task, n),
    productCodeAfter: codeOf(task, n),
    operatorName: task.operator.name,
    createDate: toMinute(time),
    disabled: isVoid ? '1' : '0',
    parameterList: values.length
      ? [{ machineId: task.machine.id, machineName: task.machine.name, dataDetailVOList: inLanguage(call, values) }]
      : [],
  }));
const stationsIn = (call: Call, { task, code }: Rework) => {
  // Passages are known for single pieces. Without a code, or if the code leads to no piece of the
  // task, the list is empty.
  const n = code && pieceOf(task, code);
  return n ? stationsOf(call, task, n) : [];
};

const area = 'nimbra_cnc_produce_task/v1/assembly';

export default [
  get(`${area}/GET/listRepairRecord`, (call) => {
    // An absent or empty machineId lets all machines through. With userType "1" a user sees just
    // the reworks that he has sent back himself.
    const { store, user, params, need } = call;
    const { machineId, userType } = params;
    const status = need('status');
    const rows = reworks(store).filter(
      ({ state, task, by }) =>
        state === status && (!machineId || task.machine.id === machineId) && (userType !== '1' || by === user),
    );
    return new Page(
      rows.map((rework) => rowOf(rework, call)),
      need('pageIndex'),
    );
  }),
  get(`${area}/GET/repairDetail`, (call) => detailOf(reworkOf(call), call)),
  post(`${area}/POST/startRepair`, (call) => {
    const rework = reworkOf(call);
    // Starting is possible from state 0 alone; the message tells whether somebody else has begun
    // already or the repair is over.
    if (rework.state !== '0') refuse(rework.state === '1' ? '返修已开始，请刷新' : '返修已结束，请刷新');
    beginRework(rework, call.user);
  }),

  get(`${area}/GET/getRepairReasonList`, ({ store }) =>
    defectReasons(store.names, 'ASSEMBLY').map(({ id, name }) => ({ reasonId: id, reasonName: name })),
  ),
  get(`${area}/GET/getTaskNoList`, ({ plant, need }) => {
    // A product code begins with the number of its task or product and a hyphen. The hyphen
    // belongs to the comparison: without it, "T10-5" would also match a task "T1".
    const code = need('productCode');
    const tasks = plant.tasks.filter(({ no, product }) => code.startsWith(`${no}-`) || code.startsWith(`${product.no}-`));
    return tasks.map(({ no, product }) => ({ taskNo: no, productName: product.name }));
  }),
  post(`${area}/POST/addRepair`, (call) => {
    // All checks come before sendBack, so a refused request leaves no entry in the ledger.
    const { plant, params, need, user } = call;
    const task = plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    const sent = JSON.parse(need('repairReason')) as { repairReasonId: string; repairNum?: string }[];
    // In any other input mode the code stays undefined even if one was sent, and the rework is
    // about quantities.
    const code = need('inputMode') === '1' ? need('productCode') : undefined;
    if (code && !pieceOf(task, code)) refuse('产品条码不存在');
    // Keeps a piece from having two repairs open at the same time.
    if (isSentBack(plant.ledger, code)) refuse('该产品正在返修，请勿重复提交');
    sendBack(plant.ledger, {
      task,
      by: user,
      code,
      returned: sent.map(({ repairReasonId, repairNum = '1' }) => ({ reasonId: repairReasonId, quantity: amountOf(repairNum) })),
      remark: params.remark ?? '',
    });
  }),

  get(`${area}/GET/getRepairResultList`, (call) =>
    outcomes.map((id) => ({ repairResult: id, repairResultByLanguage: inLanguage(call, id) })),
  ),
  get(`${area}/GET/getProcessList`, ({ plant, need, params }) => {
    // With steps A, B and C and the id of B, the index is 1 and the slice gives A and B. Without
    // an id all steps are offered, and an id that is not among them gives index -1 and thus an
    // empty list.
    const task = plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    const steps = stepsOf(task);
    // A product goes back to where the defect arose, or to a step before it.
    const last = params.processId ? steps.findIndex(({ id }) => id === params.processId) : steps.length - 1;
    return steps.slice(0, last + 1).map(({ id, name }) => ({ processId: id, processName: name }));
  }),
  post(`${area}/POST/endRepair`, (call) => {
    const rework = reworkOf(call);
    if (rework.state !== '1') refuse('返修已结束，请刷新');
    // Picks the named fields one by one, since detailOf later spreads them into its answer and
    // other parameters would turn up there.
    const { happenProcessId, happenProcessName, returnProcessId, returnProcessName, remark } = call.params;
    const written = { happenProcessId, happenProcessName, returnProcessId, returnProcessName, remark };
    const results = JSON.parse(call.need('repairResult')) as { repairResult: string; resultNum?: string }[];
    // Checks the sum over all results before the repair is ended: one of "2" and one without a
    // number make 3.
    amountOf(sum(results.map(({ resultNum = 1 }) => Number(resultNum))));
    endRework(rework, call.user, results, written);
  }),

  get(`${area}/GET/getMaterialInfo`, (call) => materialsByStep(reworkOf(call))),
  get('v1/assembly/GET/getMaterialOnlyCode', ({ store, need }) => {
    // The pages of a label share its id, so the page is needed to tell them apart. It is a number
    // on the label but a text in the request.
    const label = labels(store).find(({ id, page }) => id === need('materialLabelId') && String(page) === need('page'));
    return label?.code ?? '';
  }),
  post(`${area}/POST/updateMaterialBindingRepair`, (call) => {
    const { bindings } = reworkOf(call);
    // Taken once, so that all codes exchanged by one request bear the same person and time.
    const now = { by: call.user, at: call.store.clock.now() };
    const sent = JSON.parse(call.need('materialBindList')) as { id: string; materialOnlyCode: string[] }[];
    for (const { id, materialOnlyCode } of sent) {
      const binding = bindings.find((one) => one.id === id) ?? refuse('物料绑定不存在');
      // Old and new codes are compared by position, so the request has to list them in the order
      // in which they were shown. If A and B are bound and A and C are sent, A stays as it is,
      // with any earlier note of a replacement, and C is marked as replaced now.
      binding.codes = binding.codes.map((one, n) =>
        materialOnlyCode[n] === one.code ? one : { code: materialOnlyCode[n]!, replaced: now },
      );
    }
  }),
  get(`${area}/GET/getProductInfo`, (call) => {
    // One address serves two views: getType "1" gives the parts by step, any other value the
    // stations that the piece has passed.
    const rework = reworkOf(call);
    return call.need('getType') === '1'
      ? { materialInfoList: materialsByStep(rework) }
      : { stationInfoList: stationsIn(call, rework) };
  }),
];
