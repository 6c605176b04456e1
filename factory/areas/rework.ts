import { type Call, get, Page, post, refuse } from '../area';
import type { Names } from '../names/Names';
import { hour, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Defect } from '../store/Ledger';
import { labels } from '../store/materials';
import { builtInto, codeOf, passagesOf, pieceOf, stepsOf } from '../store/pieces';
import type { Person, Procedure } from '../store/Plant';
import { kept } from '../store/Store';
import { sum } from '../store/sum';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';

/** Why products go back. */
const reasonsOf = ({ reworkReasons }: Names) => reworkReasons.map((name, n) => ({ id: `RR${n + 1}`, name }));
/** What can come of it. */
const outcomes = ['合格', '无法返修', '无需返修', '降级使用'];
/** Material that was put into a product in one step, by the codes of its labels. */
interface Binding {
  id: string;
  procedure: Procedure;
  material: string;
  codes: { code: string; isReplaced: boolean }[];
}
/** Products of an assembly line that go back to be repaired. */
export interface Rework {
  id: string;
  /** "0" waits, "1" is being repaired, "2" has been. */
  state: string;
  task: Task;
  /** Of the one product that it is about; without a code it is about a number of them. */
  code?: string;
  returned: { reason: string; quantity: number }[];
  /** If they were bad when they were made: those that are mended count as good. */
  defects?: Defect[];
  by: Person;
  at: number;
  remark: string;
  bindings: Binding[];
  startedAt?: number;
  /** What has come of it, under the names that the app sends. */
  ended?: {
    by: Person;
    at: number;
    results: { repairResult: string; resultNum?: string }[];
    written: Record<string, string | undefined>;
  };
}

/** The material that is in a piece, with the codes of its labels. */
function bindingsOf(task: Task, code: string | undefined, id: string): Binding[] {
  const n = code && pieceOf(task, code);
  if (!n) return [];
  const built = builtInto(task, n).filter(({ procedure }) => procedure);
  return [...new Set(built.map(({ label }) => label.material.id))].map((materialId, m) => {
    const same = built.filter(({ label }) => label.material.id === materialId);
    const [{ procedure, label }] = same as [(typeof same)[0]];
    const codes = same.map((one) => ({ code: one.label.code, isReplaced: false }));
    return { id: `${id}-${m + 1}`, procedure: procedure!, material: label.material.name, codes };
  });
}

/** The latest first. */
export const reworks = kept(({ plants, people, openedAt, names }) => {
  const tasks = plants.ASSEMBLY.tasks.filter(({ startedAt }) => startedAt).sort((a, b) => b.startedAt! - a.startedAt!);
  return Array.from({ length: 36 }, (_, n): Rework => {
    const { pick, whole } = dice('rework', n);
    const byCode = n % 2 === 0;
    const id = `RW${1000 - n}`;
    const state = n < 8 ? '0' : n < 12 ? '1' : '2';
    const at = openedAt - (n + 1) * 3 * hour;
    // By then, it had made a hundred.
    const task = tasks.filter(({ startedAt }) => startedAt! < at - 6 * hour)[n % 5]!;
    const by = n % 4 < 2 ? people[0]! : pick(people);
    const quantity = byCode ? 1 : whole(2, 20);
    const repairResult = outcomes[n % 3 ? 0 : 1]!;
    const code = byCode ? codeOf(task, whole(1, 99)) : undefined;
    const [step] = stepsOf(task);
    const written = {
      happenProcessId: step?.id,
      happenProcessName: step?.name,
      returnProcessId: step?.id,
      returnProcessName: step?.name,
    };
    return {
      id,
      state,
      task,
      code,
      returned: [{ reason: pick(names.reworkReasons), quantity }],
      by,
      at,
      remark: n % 5 ? '' : names.reworkNote,
      bindings: bindingsOf(task, code, id),
      startedAt: state === '0' ? undefined : at + hour,
      ended:
        state === '2' ? { by, at: at + 2 * hour, written, results: [{ repairResult, resultNum: String(quantity) }] } : undefined,
    };
  });
});

/** Sends products back; those with a code are told apart by what is bound in them. */
export function addRework({ store, user }: Call, task: Task, about: Pick<Rework, 'code' | 'returned' | 'remark' | 'defects'>) {
  const id = `RW${1001 + reworks(store).length}`;
  // What a repair has replaced stays in the piece.
  const last = about.code && reworks(store).find(({ code }) => code === about.code);
  const bindings = last ? last.bindings.map((one, n) => ({ ...one, id: `${id}-${n + 1}` })) : bindingsOf(task, about.code, id);
  reworks(store).unshift({ ...about, id, state: '0', task, bindings, by: user, at: store.clock.now() });
}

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
const rowOf = (rework: Rework) => ({
  ...commonOf(rework),
  inputMode: rework.code ? '1' : '0',
  repairNum: String(rework.returned.reduce((sum, { quantity }) => sum + quantity, 0)),
  repairReason: rework.returned.map(({ reason }) => reason).join(),
  productPic: rework.task.product.pictures[0],
  allProductPic: rework.task.product.pictures.join(),
  happenProcessName: rework.ended?.written.happenProcessName,
});

function detailOf(rework: Rework, call: Call) {
  const { task, code, returned, remark, ended, startedAt, bindings } = rework;
  return {
    ...commonOf(rework),
    happenProcessName: stepsOf(task)[0]?.name,
    ...ended?.written,
    remark: ended?.written.remark ?? remark,
    planNo: task.plan.no,
    taskNo: task.no,
    repairReason: returned.map(({ reason, quantity }) => ({ repairReasonName: reason, repairNum: quantity })),
    repairReasonName: returned[0]?.reason,
    repairResult: code ? undefined : ended?.results,
    repairResultId: ended?.results[0]?.repairResult,
    repairResultName: ended && inLanguage(call, ended.results[0]!.repairResult),
    isMaterialBind: bindings.length ? '1' : '0',
    repairStartTime: toMinute(startedAt),
    repairEndTime: toMinute(ended?.at),
    repairUserName: ended?.by.name,
  };
}

const materialRow = ({ id, material, codes }: Binding) => ({
  id,
  materialName: material,
  materialBindCodes: codes.map(({ code, isReplaced }) => ({ materialOnlyCode: code, isUpdate: isReplaced ? '1' : '0' })),
});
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
  passagesOf(task, n).map(({ procedure, time, values }) => ({
    processId: procedure.id,
    processName: procedure.name,
    processNo: procedure.no,
    productCodeBefore: codeOf(task, n),
    productCodeAfter: codeOf(task, n),
    operatorName: task.operator.name,
    createDate: toMinute(time),
    parameterList: [{ machineId: task.machine.id, machineName: task.machine.name, dataDetailVOList: inLanguage(call, values) }],
  }));
const stationsIn = (call: Call, { task, code }: Rework) => {
  const n = code && pieceOf(task, code);
  return n ? stationsOf(call, task, n) : [];
};

const area = 'nimbra_cnc_produce_task/v1/assembly';

export default [
  get(`${area}/GET/listRepairRecord`, ({ store, user, params, need }) => {
    const { machineId, userType } = params;
    const status = need('status');
    const rows = reworks(store).filter(
      ({ state, task, by }) =>
        state === status && (!machineId || task.machine.id === machineId) && (userType !== '1' || by === user),
    );
    return new Page(rows.map(rowOf), need('pageIndex'));
  }),
  get(`${area}/GET/repairDetail`, (call) => detailOf(reworkOf(call), call)),
  post(`${area}/POST/startRepair`, (call) => {
    const rework = reworkOf(call);
    if (rework.state === '2') refuse('返修已结束，请刷新');
    Object.assign(rework, { state: '1', startedAt: call.store.clock.now() });
  }),

  get(`${area}/GET/getRepairReasonList`, ({ store }) =>
    reasonsOf(store.names).map(({ id, name }) => ({ reasonId: id, reasonName: name })),
  ),
  get(`${area}/GET/getTaskNoList`, ({ plant, need }) => {
    const code = need('productCode');
    const tasks = plant.tasks.filter(({ no, product }) => code.startsWith(`${no}-`) || code.startsWith(`${product.no}-`));
    return tasks.map(({ no, product }) => ({ taskNo: no, productName: product.name }));
  }),
  post(`${area}/POST/addRepair`, (call) => {
    const { plant, params, need } = call;
    const task = plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    const sent = JSON.parse(need('repairReason')) as { repairReasonName: string; repairNum?: string }[];
    addRework(call, task, {
      code: need('inputMode') === '1' ? need('productCode') : undefined,
      returned: sent.map(({ repairReasonName, repairNum = '1' }) => ({ reason: repairReasonName, quantity: Number(repairNum) })),
      remark: params.remark ?? '',
    });
  }),

  get(`${area}/GET/getRepairResultList`, (call) =>
    outcomes.map((id) => ({ repairResult: id, repairResultByLanguage: inLanguage(call, id) })),
  ),
  get(`${area}/GET/getProcessList`, ({ plant, need, params }) => {
    const task = plant.tasks.find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    const steps = stepsOf(task);
    // A product goes back to where the defect arose, or to a step before it.
    const last = params.processId ? steps.findIndex(({ id }) => id === params.processId) : steps.length - 1;
    return steps.slice(0, last + 1).map(({ id, name }) => ({ processId: id, processName: name }));
  }),
  post(`${area}/POST/endRepair`, (call) => {
    const rework = reworkOf(call);
    if (rework.state !== '1') refuse('返修已结束，请刷新');
    const { happenProcessId, happenProcessName, returnProcessId, returnProcessName, remark } = call.params;
    const written = { happenProcessId, happenProcessName, returnProcessId, returnProcessName, remark };
    const results = JSON.parse(call.need('repairResult')) as { repairResult: string; resultNum?: string }[];
    let mended = sum(results.map(({ repairResult, resultNum = 1 }) => (repairResult === '无法返修' ? 0 : Number(resultNum))));
    for (const defect of rework.defects ?? []) {
      const good = Math.min(mended, defect.pieces);
      call.plant.ledger.correct(defect, defect.pieces - good);
      mended -= good;
    }
    Object.assign(rework, { state: '2', ended: { by: call.user, at: call.store.clock.now(), results, written } });
  }),

  get(`${area}/GET/getMaterialInfo`, (call) => materialsByStep(reworkOf(call))),
  get('v1/assembly/GET/getMaterialOnlyCode', ({ store, need }) => {
    const label = labels(store).find(({ id, page }) => id === need('materialLabelId') && String(page) === need('page'));
    return label?.code ?? '';
  }),
  post(`${area}/POST/updateMaterialBindingRepair`, (call) => {
    const { bindings } = reworkOf(call);
    const sent = JSON.parse(call.need('materialBindList')) as { id: string; materialOnlyCode: string[] }[];
    for (const { id, materialOnlyCode } of sent) {
      const binding = bindings.find((one) => one.id === id) ?? refuse('物料绑定不存在');
      binding.codes = binding.codes.map(({ code, isReplaced }, n) => ({
        code: materialOnlyCode[n]!,
        isReplaced: isReplaced || materialOnlyCode[n] !== code,
      }));
    }
  }),
  get(`${area}/GET/getProductInfo`, (call) => {
    const rework = reworkOf(call);
    return call.need('getType') === '1'
      ? { materialInfoList: materialsByStep(rework) }
      : { stationInfoList: stationsIn(call, rework) };
  }),
];
