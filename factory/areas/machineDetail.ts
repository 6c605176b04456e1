/*
 * Answers requests about one machine: the titled rows of its detail page, whether the user follows
 * it, and which control steps after a change of mould are done. The page handler finds the
 * machine, takes the tasks running on it and builds for each a head of figures and two groups of
 * rows, one on production and one on the machine itself. Without a running task, a single entry
 * with an empty taskNo carries the machine's group alone. Both groups are made of the same small
 * row objects, and times are measured against the machine's own clock at the moment of the
 * request.
 */
import { type Call, get } from '../area';
import { areLinePacked } from '../store/boxes';
import { mouldName, planNoteOf, shotsOf } from '../store/catalogue';
import { hour, toMinute } from '../store/Clock';
import { spindleSpeed } from '../store/cncPrograms';
import { dice } from '../store/dice';
import { runningOn } from '../store/dispatch';
import { inspections } from '../store/inspections';
import { controlSteps, type Machine, State } from '../store/Machine';
import { pigmentOf, weightsOf } from '../store/materials';
import { shiftAt } from '../store/periods';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';
import { programFor } from './taskDetail';

/** The steps after a change of mould that end with an inspection of the task, by its type. */
const inspectionSteps: Record<string, (typeof controlSteps)[number] | undefined> = {
  0: 'firstCheckStatus',
  1: 'inspectionCheckStatus',
};
/** What the plant has switched on of quality control after a change of mould. */
const flowSwitches = kept(() => ({
  openChangeMoldFlow: 1,
  openFirstCheckFlow: 1,
  openInspectionCheckFlow: 1,
  openEndInspectionFlow: 0,
}));

/** The machines that a user follows: ids of user and machine. */
export const followed = kept(() => new Set<string>());

/**
 * What a row may carry beyond its title and value. A linkType turns it into a link and relativeId
 * names the target; the open index lets through extras such as richText, tip or isDetailParam.
 */
interface Row {
  linkType?: string;
  relativeId?: string;
  [more: string]: unknown;
}
/**
 * The title doubles as the id, so rows with equal titles also share their id. Null and undefined
 * become an empty value, while a 0 stays 0. The fields of `more` are spread last and override
 * those above them.
 */
const row = (id: string, value: string | number | null | undefined, more?: Row) => ({
  id,
  title: id,
  value: value ?? '',
  isLink: more?.linkType ? 1 : 0,
  ...more,
});
/**
 * Takes milliseconds and cuts off the seconds: 5,430,000 gives 1小时30分.
 */
const span = (length: number) => `${Math.floor(length / hour)}小时${Math.floor((length % hour) / 60_000)}分`;

/** Good or collected, bad and reported pieces, in their colours. */
const counts = (id: string, ...[first, bad, reported]: [number, number, number]) =>
  row(id, `${first}/${bad}/${reported}`, {
    richText: {
      separator: '/',
      texts: [
        { text: first, color: '#34C759', bold: 1 },
        { text: bad, color: '#FF453A', bold: 1 },
        { text: reported, color: '#3A559B', bold: 1 },
      ],
    },
  });

const mouldRows = (machine: Machine, { mould, product }: Task) =>
  mould
    ? [
        row('模具编号', mould.no, { linkType: '1', relativeId: mould.id }),
        row('模具名称', mouldName(mould), { linkType: '1', relativeId: mould.id }),
        row('单模产量(标准/实际)', `${product.pieces}/${product.pieces}`),
        row('目前合模数', shotsOf(machine, mould)),
      ]
    : [];

/** The part of a production line, or of a program, that only the other plant types have. */
function ownRows(machine: Machine, task: Task, call: Call) {
  const { type } = machine;
  // An IMM is finished here; the work centre below concerns the other types.
  if (type === 'IMM') return mouldRows(machine, task);
  // A task may lack a process task. The optional chaining then passes undefined on, and the rows
  // show an empty value.
  const workCentre = task.processTask?.workCentre;
  const procedure = row('工序名称', workCentre?.name);
  // The kind of the first procedure speaks for the whole line.
  if (type === 'ASSEMBLY') return [row('工序类型', workCentre?.procedures[0]?.kind), procedure];
  const program = programFor(call, task);
  return [row('程序编号', program?.programId), row('程序名称', program?.name), procedure];
}

function production(machine: Machine, task: Task, call: Call) {
  const { plan, product, quantity, deeds, no } = task;
  const pigment = pigmentOf(product);
  const isImm = machine.type === 'IMM';
  // The start of the current shift. It narrows the 当班 row to pieces since then, while `all` covers
  // the task as a whole.
  const { from } = shiftAt(product.names, machine.clock.now());
  const all = task.totals;
  // An IMM puts good pieces first, the other types put made ones there, and the caption in `first`
  // has to switch along with it. With 95 good, 100 made, 5 bad and 90 reported, an IMM shows
  // 95/5/90 and a CNC 100/5/90.
  const countsOf = ({ good, made, bad, reported }: typeof all) => [isImm ? good : made, bad, reported] as const;
  const first = isImm ? '合格' : '采集';
  // 切单人 is taken from the latest deed of that kind, as findLast searches from the end, and stays
  // empty without one. 计划交期 keeps the first ten characters of the time, which is the day.
  return {
    titleId: '生产信息',
    title: '生产信息',
    childs: [
      row('计划单号', plan.no, { linkType: '2', relativeId: plan.id }),
      row('订单编号', plan.orderNo),
      row('完成数量/任务数量', `${all.made}/${quantity}`),
      counts(`${first}/次品/报工（当班）`, ...countsOf(machine.ledger.totals({ task, from }))),
      counts(`${first}/次品/报工（累计）`, ...countsOf(all)),
      row('产品编号', product.no),
      row('产品名称', product.name, { linkType: '0', relativeId: product.id }),
      ...ownRows(machine, task, call),
      row('任务开工时间', toMinute(task.plannedStart)),
      row('实际开工时间', toMinute(task.startedAt)),
      row('切单人', deeds.findLast(({ what }) => what === '切单')?.by),
    ],
    hideChilds: [
      row('产品重量', `${weightsOf(product).piece} g`),
      row('客户名称', plan.customer),
      row('材料名称', product.material),
      ...(isImm ? [row('色粉名称', pigment?.name), row('色粉编号', pigment?.no)] : []),
      row('任务单号', no, { linkType: '3', relativeId: no }),
      row('计划交期', toMinute(plan.due).slice(0, 10)),
      row('产品备注', ''),
      row('计划备注', planNoteOf(plan), { tip: '由计划员填写，随计划单下发' }),
    ],
  };
}

function state(machine: Machine, task: Task | undefined) {
  // The second argument changes every 10 seconds: it is 2 from 20,000 ms to 29,999 ms and 3 from
  // 30,000 ms on. Requests within one such span pass the same arguments, which fits the tip on the
  // temperature row.
  const { whole } = dice(machine.id, Math.floor(machine.clock.now() / 10_000));
  // Pressure and spindle speed drop to 0 unless the machine works; the temperature does not depend
  // on it.
  const works = machine.state === State.working;
  /** What a machine tells of itself, while it is connected. */
  const told = (value: string) => (machine.state === State.offline ? '-' : value);
  // `told` wraps the live readings, so an offline machine shows "-" for them but keeps its model,
  // workshop and links. The cycle belongs to the task, not to the machine, and its row is left out
  // when there is no task.
  return {
    titleId: '设备信息',
    title: '设备信息',
    childs: [
      row('设备型号', machine.model, { linkType: '6', relativeId: machine.id }),
      row('所属车间', machine.group.name),
      ...(machine.type === 'IMM'
        ? [
            row('料筒温度', told(`${whole(218, 226)} ℃`), { tip: '料筒中段，每 10 秒采集一次' }),
            row('射出压力', told(`${works ? whole(84, 91) : 0} bar`)),
            ...(task ? [row('周期', `${task.cycle.toFixed(1)} s`)] : []),
          ]
        : []),
      ...(machine.type === 'CNC'
        ? [
            row('主轴转速', told(`${works && task ? spindleSpeed(task) + whole(-9, 9) : 0} rpm`)),
            row('详细参数', '', { isDetailParam: 1 }),
          ]
        : []),
      machine.type === 'ASSEMBLY'
        ? row('工位参数', '查看', { linkType: '5', relativeId: machine.id })
        : row('操作手册', '查看', { linkType: '4', relativeId: machine.no }),
    ],
    hideChilds: [row('今日运行', span(machine.worked(machine.clock.today, machine.clock.now())))],
  };
}

/** The steps of a production line: a product passes through all of them before it is counted. */
function stepsOf(task: Task) {
  const { totals, rate, operator, machine, defects } = task;
  // Without a process task the list of steps is empty.
  const steps = task.processTask?.workCentre.procedures ?? [];
  // Steps share the task's finishQty and finishPercent. The reported quantity, isReport and
  // isPacking belong to the last step alone.
  return steps.map(({ id, name }, n) => {
    const isLast = n === steps.length - 1;
    // A defect written without a processId falls to the first step. With steps A and B, 3 bad
    // pieces noted for B and 2 without a step, A gets 2 and B gets 3. The `!` holds because this
    // callback runs only when there is at least one step.
    return {
      processId: id,
      processName: name,
      finishQty: totals.made,
      actInstockNum: isLast ? totals.reported : null,
      sort: n + 1,
      isReport: isLast ? 1 : 0,
      defectiveNum: defects.reduce(
        (sum, { pieces, written }) => sum + ((written.processId ?? steps[0]!.id) === id ? pieces : 0),
        0,
      ),
      finishPercent: rate.toFixed(1),
      operator: operator.name,
      operateTime: toMinute(machine.clock.now()),
      isPacking: isLast && areLinePacked(task.plan, task.processTask) ? 1 : 0,
    };
  });
}

function taskDetail(machine: Machine, task: Task, call: Call) {
  const { plan, product, quantity, finished, cycle, runs, expectedEnd, rate, workTime } = task;
  const now = machine.clock.now();
  // A run that is still open has no `to` and counts up to now. This is plain elapsed time, pauses
  // of the machine included, and it drives the theoretical progress; `worked` below asks the
  // machine for the time it really worked within the same runs.
  const spent = runs.reduce((sum, { from, to = now }) => sum + to - from, 0);
  // Capped at 100 for a task that runs past its working time. With 3 h spent out of 12 h it is 25,
  // so of 2000 pieces 500 should be finished by now.
  const theory = Math.min(100, (spent / workTime) * 100);
  const worked = runs.reduce((sum, { from, to = now }) => sum + machine.worked(from, to), 0);
  // For types other than ASSEMBLY the last spread gets `false` and adds no processList at all.
  return {
    taskNo: task.no,
    planNo: plan.no,
    productPicUrl: product.pictures[0],
    allProductPic: product.pictures.join(),
    productName: product.name,
    curCycleTime: cycle.toFixed(1),
    standCycleTime: product.cycle,
    planShouldFinishQty: Math.round((quantity * theory) / 100),
    planQty: quantity,
    finishQty: finished,
    willFinishTime: toMinute(expectedEnd),
    willFinishLeftTime: span(expectedEnd - now),
    finishPercent: rate.toFixed(1),
    theoryFinishPercent: theory.toFixed(1),
    planWorkTime: `${(workTime / hour).toFixed(1)}h`,
    actWorkTime: `${(worked / hour).toFixed(1)}h`,
    groups: [production(machine, task, call), state(machine, task)],
    ...(machine.type === 'ASSEMBLY' && { processList: stepsOf(task) }),
  };
}

/** In the detail, "1" stands for at work, "2" for out of reach and "3" for at rest. */
const machineStates = { [State.working]: '1', [State.offline]: '2', [State.idle]: '3', [State.fault]: '3' };

/**
 * Searches the plant of the request. An unknown id gives undefined, which the page handler answers
 * with an empty list.
 */
const machineOf = ({ plant, need }: Call) => plant.machines.find(({ id }) => id === need('macId'));

export default [
  get('{v3,nimbra_cnc_info_manage/{v2/cnc,v4/assembly}}/GET/getHomePageDetails', (call) => {
    const machine = machineOf(call);
    if (!machine) return [];
    const { id, name, type, picture } = machine;
    const tasks = runningOn(machine);
    const works = machine.state === State.working;
    // A list with this one machine. Several flags follow from the last digit of its id, so they
    // stay the same from one request to the next. The entry without a task has no production
    // group, since those rows need a task to read from.
    return [
      {
        macId: id,
        macName: name,
        macPicUrl: picture,
        connectWay: id.endsWith('9') ? '4' : '1',
        machineStatus: machineStates[machine.state],
        isFourG: type === 'IMM' && /[1-5]$/.test(id) ? 1 : 0,
        motorStatus: works ? 1 : 0,
        electricHeatStatus: works ? 1 : 0,
        moldAdjustStatus: id.endsWith('5') ? 2 : 0,
        adjustStatus: id.endsWith('2') ? 2 : 1,
        containsAuxiliary: type === 'IMM' ? 1 : 0,
        isShowEnergy: 1,
        tasks: inLanguage(
          call,
          tasks.length
            ? tasks.map((task) => taskDetail(machine, task, call))
            : [{ taskNo: '', groups: [state(machine, undefined)] }],
        ),
      },
    ];
  }),

  get('v2/GET/isMacSpecialAttention', ({ store, user, need }) => ({
    isAttention: followed(store).has(`${user.id} ${need('macId')}`) ? '1' : '0',
  })),

  get('v2/GET/getDeviceFlow', ({ store }) => flowSwitches(store)),
  get('inspection/v2/GET/getDeviceFlowStatus', ({ store, plant, need }) => {
    // Several task numbers may come joined by commas. The first must be a task of this plant,
    // because its machine supplies the control times and the clock for the whole answer.
    const numbers = need('taskNo').split(',');
    const { controls, clock } = plant.tasks.find(({ no }) => no === numbers[0])!.machine;
    const own = inspections(store).filter(({ task }) => numbers.includes(task.no));
    // Until their first pieces have been inspected, it comes no further than that.
    const waits = own.some(({ checkType, state, isManual }) => checkType === '0' && state !== '2' && !isManual);
    // While the first check waits, the list ends just before it; slicing up to undefined keeps the
    // whole list. The order of controlSteps therefore matters: what stands before firstCheckStatus
    // can be done by time, what follows cannot yet.
    const steps = controlSteps.slice(0, waits ? controlSteps.indexOf('firstCheckStatus') : undefined);
    // `controls` holds the time at which a step is done. A step without one counts as Infinity and
    // is not reached by the clock.
    const done = new Set(steps.filter((step) => (controls.get(step) ?? Infinity) <= clock.now()));
    // Finished inspections add their step even beyond the cut above. Types without an entry in
    // inspectionSteps are passed over.
    for (const { checkType, state } of own) {
      const step = inspectionSteps[checkType];
      if (step && state === '2') done.add(step);
    }
    // Answers for the full list again, so steps that were cut off appear as "0" instead of
    // missing.
    return Object.fromEntries(controlSteps.map((step) => [step, done.has(step) ? '1' : '0']));
  }),
];
