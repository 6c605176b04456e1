import { type Call, get, Page, refuse } from '../area';
import { defectReasons } from '../store/catalogue';
import { minute, second, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { materialsOf } from '../store/materials';
import type { Task } from '../store/Task';
import { codeOf, reworks } from './rework';

/** So many pieces lie in a box. */
const boxSize = 20;
export const boxOf = (task: Task, n: number) => `${task.no}-X${String(Math.ceil(n / boxSize)).padStart(3, '0')}`;

/** Which of the task's pieces it is. */
const numberIn = (code: string) => Number(code.split('-').at(-1));
/** When the piece was done. */
const doneAt = (task: Task, n: number) => task.machine.ledger.madeAt(task, n);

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
const pieceRow = (task: Task, n: number) => ({ ...common(task, n), productCode: codeOf(task, n), packingCode: boxOf(task, n) });

/** All plants ask the assembly paths. */
const tasksOf = ({ store }: Call) => Object.values(store.plants).flatMap(({ tasks }) => tasks);

/** A piece by its code, a box by its own, and the pieces of a task by its number. */
function found(call: Call) {
  const word = call.need('keyWord');
  const task = tasksOf(call).find(({ no, state }) => state > '1' && (word === no || word.startsWith(`${no}-`)));
  if (!task) return [];
  const pieces = Array.from({ length: Math.min(task.finished, 100) }, (_, i) => i + 1);
  if (word === task.no) return pieces.map((n) => pieceRow(task, n));
  const piece = pieces.find((n) => codeOf(task, n) === word);
  if (piece) return [pieceRow(task, piece)];
  const first = pieces.find((n) => boxOf(task, n) === word);
  return first ? [{ ...common(task, first), productCode: '', packingCode: word }] : [];
}

/** What the machines of a step measure. */
const measured = [
  [
    ['压装压力', 'kN', 1.9, 2.2],
    ['压装位移', 'mm', 12.1, 12.4],
  ],
  [
    ['实际扭矩', 'N·m', 0.82, 0.88],
    ['锁付角度', '°', 700, 740],
  ],
  [['测试电流', 'A', 0.18, 0.21]],
] as const;

/** What is asked for of a piece, or of a whole box, by `retrospectType`. */
const parts: Record<string, (call: Call, task: Task, code: string) => object> = {
  '1': ({ store }, task, code) => {
    const isReworked = reworks(store).some((rework) => rework.code === code && rework.state === '2');
    const [step] = task.plan.route?.workCentres[0]?.procedures ?? [];
    const materialBindList = materialsOf(task.product).map(({ name, no, spec }, n) => ({
      materialName: name,
      materialNo: no,
      materialOnlyCode: `${no}-0${n + 1}`,
      processName: step?.name,
      processNo: step?.no,
      createDate: toMinute(task.startedAt! + n * minute),
      operatorName: task.operator.name,
      spec,
      disabled: isReworked && !n ? '1' : '0',
    }));
    return { materialBindList };
  },
  '2': ({ store }, task, code) => {
    const rework = reworks(store).find((one) => one.code === code && one.state === '2');
    const steps = code ? (task.plan.route?.workCentres.flatMap(({ procedures }) => procedures) ?? []) : [];
    const done = doneAt(task, numberIn(code)) ?? task.machine.clock.now();
    const stationInfoList = steps.map(({ name, no }, n) => ({
      processName: name,
      processNo: no,
      productCodeBefore: n === 1 ? `BC-${code}` : code,
      productCodeAfter: n === 1 ? code : '',
      operatorName: task.operator.name,
      createDate: toMinute(done - (steps.length - 1 - n) * task.usualCycle * second),
      disabled: rework && n === 0 ? '1' : '0',
      parameterList: (measured[n] ?? []).length
        ? [
            {
              machineId: `${task.machine.id}-${n + 1}`,
              machineName: `${task.machine.name} ${n + 1}#工位`,
              dataDetailVOList: measured[n]!.map(([title, unit, low, high]) => ({
                name: title,
                value: `${dice(code, title)
                  .between(low, high)
                  .toFixed(high > 99 ? 0 : 2)} ${unit}`,
              })),
            },
          ]
        : [],
    }));
    return { stationInfoList };
  },
  '3': ({ params }, task, code) => {
    const pieces = Array.from({ length: task.finished }, (_, i) => i + 1);
    const first = pieces.find((n) => (code ? codeOf(task, n) === code : boxOf(task, n) === params.packingCode));
    if (!first) return { packingList: [] };
    const box = boxOf(task, first);
    const inside = pieces.filter((n) => boxOf(task, n) === box);
    const packing = {
      packingCode: box,
      packingTime: toMinute(doneAt(task, inside.at(-1)!)),
      packingNum: String(inside.length),
      productCodes: inside.map((n) => codeOf(task, n)).join(),
      packingUserName: task.operator.name,
    };
    return { packingList: [packing] };
  },
  '4': ({ store }, _, code) => ({
    repairList: reworks(store)
      .filter((rework) => code && rework.code === code)
      .map(({ id, returned, by, at, startedAt, ended }) => ({
        repairId: id,
        repairReasonName: returned[0]?.reason,
        repairResultName: { 合格: '0', 无法返修: '1' }[ended?.results[0]?.repairResult ?? ''] ?? '2',
        createUserName: by.name,
        createTime: toMinute(at),
        repairUserName: ended?.by.name,
        repairStartTime: toMinute(startedAt),
        repairEndTime: toMinute(ended?.at),
      })),
  }),
  '5': (_, task) => ({
    defectiveList: task.defects.map(({ id, reasonId, time, by }) => ({
      defectiveId: id,
      defectiveReasonName: defectReasons(task.product.names).find((reason) => reason.id === reasonId)?.name,
      recordTime: toMinute(time),
      operator: by,
    })),
  }),
};

export default [
  get('nimbra_cnc_produce_task/v1/assembly/GET/listRetrospect', (call) => new Page(found(call), call.need('pageIndex'))),
  get('nimbra_cnc_produce_task/v1/assembly/GET/productRetrospect', (call) => {
    const { params, need } = call;
    const task = tasksOf(call).find(({ no }) => no === need('taskNo')) ?? refuse('任务单不存在');
    return parts[need('retrospectType')]!(call, task, params.productCode ?? '');
  }),
];
