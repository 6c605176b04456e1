/*
 * Answers what the app shows of a single machine: live CNC readings, the text of a program, the
 * stations of an assembly line with their records, and a link to a manual. Readings are computed
 * on request from the machine's state, its task and seeded dice, so nothing has to be updated in
 * between. The two assembly handlers share a convention for station ids: one composes them, the
 * other takes them apart. The manual is the exception that writes something, as its page is put
 * among the cloud's objects.
 */
import { type Call, get, refuse } from '../area';
import type { Names } from '../names/Names';
import { proceduresOf } from '../store/catalogue';
import { second } from '../store/Clock';
import { programmed, programText, spindleSpeed } from '../store/cncPrograms';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { inLanguage, namesIn, wordsFor } from '../words';
import { machinesRunning, programsOf } from './chooseProcess';
import { programFor } from './taskDetail';

/**
 * The id is looked up within the caller's plant, so a machine of another plant counts as unknown
 * and is refused.
 */
const machineOf = ({ plant, need }: Call) => plant.machines.find(({ id }) => id === need('macid')) ?? refuse('设备不存在');

/** By the first letter of the machines: a lathe has two axes, a machining centre three, and some have two more that turn. */
const axes: Record<string, string> = { L: 'XZ', M: 'XYZ', F: 'XYZ45' };

function cncData(call: Call) {
  const machine = machineOf(call);
  const { clock, task, state, id } = machine;
  // The seed changes every five seconds: 12 seconds after midnight it is 2, from 15 seconds on it
  // is 3. Requests within one such step get the same rolls, and the next step moves the readings.
  const { between, whole } = dice(id, Math.floor((clock.now() - clock.today) / (5 * second)));
  const { shaft, coordinates, temperature, load_label } = wordsFor(call);
  // The Swedish locale writes a date as year-month-day followed by a 24-hour time, which is the
  // form wanted here.
  const modifyTime = new Date(clock.now()).toLocaleString('sv');
  // The value function is called once for each axis, so every axis gets its own roll. A name that
  // begins with L gives two rows, X and Z. The first letter must be a key of the table above.
  const ofAxes = (kind: string, value: (axis: string) => string) =>
    [...axes[machine.name[0]!]!].map((axis) => ({ name: axis + shaft + kind, value: value(axis), modifyTime }));

  const cuts = state === State.working;
  // Set values come from the program even while the machine stands still; without a task there is
  // no program, so the tool is rolled and speed and feed are zero.
  const { tool, spindle, feed } = task
    ? programmed(task.product, programFor(call, task)?.procedureId)
    : { tool: whole(1, 12), spindle: 0, feed: 0 };
  // A machine that does not cut shows an override of 0, and its current values are zero too. While
  // it cuts, a feed of 800 at 90 percent gives 720, give or take 4.
  const override = cuts ? machine.override : 0;
  return {
    operationMode: cuts ? 'MEM' : 'JOG',
    currentKniveNo: `T${String(tool).padStart(2, '0')}`,
    productionQuantity: task?.finished ?? 0,
    sCurrentValue: cuts && task ? spindleSpeed(task) + whole(-9, 9) : 0,
    sSetValue: spindle,
    sSettingRatio: `${override}%`,
    sMotorTemperature: cuts ? between(44, 52).toFixed(1) : 27,
    spindleRate: override,
    spindlePower: cuts ? between(18, 64).toFixed(1) : 0,
    fCurrentValue: cuts ? ((feed * override) / 100 + between(-4, 4)).toFixed(1) : 0,
    fSetValue: feed,
    fSettingRatio: override,
    feedRate: override,
    coordinate: ofAxes(coordinates, () => between(-320, 180).toFixed(3)),
    servoMotorTemperature: ofAxes(temperature, () => String(cuts ? whole(36, 48) : whole(25, 28))),
    servoLoad: ofAxes(load_label, () => String(cuts ? whole(6, 58) : 0)),
  };
}

/** What a production line consists of, and what each station records. The first has the line's own id. */
const stations: [name: string, record: (pieces: number, between: (low: number, high: number) => number) => [string, string][]][] =
  [
    [
      '1# 上料工位',
      (pieces) => [
        ['上料数量', `${pieces} 件`],
        ['料盘编号', 'LP-0186'],
        ['吸嘴真空度', '-82 kPa'],
      ],
    ],
    [
      '2# 压装工位',
      (pieces, between) => [
        ['压装压力', `${between(1.9, 2.2).toFixed(2)} kN`],
        ['压装位移', `${between(12.1, 12.4).toFixed(2)} mm`],
        ['保压时间', '1.5 s'],
        ['压装次数', `${pieces} 次`],
      ],
    ],
    [
      '3# 锁螺丝工位',
      (pieces, between) => [
        ['目标扭矩', '0.85 N·m'],
        ['实际扭矩', `${between(0.82, 0.88).toFixed(2)} N·m`],
        ['锁付角度', `${Math.round(between(700, 740))}°`],
        ['浮锁 / 滑牙', '2 / 0'],
        ['锁付数量', `${pieces * 4} 颗`],
      ],
    ],
    [
      '4# 老化测试工位',
      (pieces, between) => [
        ['测试电压', `${between(219, 222).toFixed(1)} V`],
        ['测试电流', `${between(0.18, 0.21).toFixed(3)} A`],
        ['噪声', `${between(38, 42).toFixed(1)} dB`],
        ['测试数量', `${pieces} 台`],
      ],
    ],
    ['5# 包装工位', () => []],
  ];

const manual = (machine: Machine, { manual: { title, machine: label, chapters } }: Names) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${machine.model}</title>
<style>body{font:15px/1.6 system-ui;margin:16px;color:#262626}h1{font-size:20px}li{margin:6px 0}</style>
<h1>${title(machine.model)}</h1>
<p>${label}${machine.name} (${machine.group.name})</p>
${chapters.map(([chapter, steps]) => `<h2>${chapter}</h2><ol>${steps.map((step) => `<li>${step}</li>`).join('')}</ol>`).join('')}`;

export default [
  get('nimbra_cnc_info_manage/v2/cnc/GET/getMachineCncData', cncData),

  // Of a program on the disk, or of the one that a machine runs.
  get('nimbra_cnc_info_manage/v2/cnc/GET/getProgramDetail', (call) => {
    const { plant, store, params } = call;
    // A program id takes precedence, and then the request needs no machine id. This also decides
    // whether the answer has a status and a line number at its end.
    const machine = params.programId ? undefined : machineOf(call);
    // A machine without a task leaves this undefined, and the answer is null rather than a
    // refusal.
    const program = machine
      ? machine.task && programFor(call, machine.task)
      : programsOf(plant).find(({ programId }) => programId === params.programId);
    if (!program) return null;
    const product = plant.products.find(({ id }) => id === program.parent)!;
    const programContent = programText(program.name, product, program.procedureId);
    // Counts the line breaks. The current line below advances by one each second and wraps: with
    // 40 lines, 75 seconds after midnight gives 1 + 35 = 36.
    const lines = programContent.split('\n').length - 1;
    return {
      programId: program.programId,
      programFileName: program.name,
      product: product.name,
      machine: namesIn(call, machinesRunning(plant, program)),
      procedure: proceduresOf(plant).find(({ id }) => id === program.procedureId)?.name,
      version: 'V1.0',
      remark: store.names.programNote,
      fileSize: (programContent.length / 1024).toFixed(1),
      programContent,
      ...(machine && {
        programStatus: inLanguage(call, machine.state === State.working ? '运行中' : '暂停'),
        lineNumber: 1 + (Math.floor((store.clock.now() - store.clock.today) / second) % lines),
      }),
    };
  }),

  get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkMachineList', (call) => {
    const { id } = machineOf(call);
    const rows = stations.map(([name], n) => {
      // For a line with the id 7 the stations are 7, 7-2, 7-3, 7-4 and 7-5. The first keeps the
      // plain id, so that it is found as a machine as well.
      const machineId = n ? `${id}-${n + 1}` : id;
      return { title: name, titleId: machineId, machineId, machineName: name };
    });
    return inLanguage(call, rows);
  }),

  get('nimbra_cnc_info_manage/v2/assembly/GET/getMachineAssyData', (call) => {
    const { plant, need } = call;
    const [line, station = 1] = need('macid').split('-');
    const machine = plant.machines.find(({ id }) => id === line) ?? refuse('工位不存在');
    const task = machine.tasks.find(({ no }) => no === need('taskno'));
    const [, record] = stations[Number(station) - 1] ?? refuse('工位不存在');
    // Seeded by task and station, the measured values belong to the task, while the counts follow
    // its finished pieces. A task that the machine does not have gives an empty list.
    const values = task ? record(task.finished, dice(task.no, station).between) : [];
    return inLanguage(
      call,
      values.map(([name, value]) => ({ name, value })),
    );
  }),

  get('v1/GET/getManualLink', ({ store, need, cloud, origin }) => {
    // The number is searched in all plants of the store, unlike the ids above, which are looked up
    // in the caller's plant.
    const machines = Object.values(store.plants).flatMap((plant) => plant.machines);
    const machine = machines.find(({ no }) => no === need('machineNo'));
    if (!machine) return { link: '' };
    const path = `/oss/manuals/${machine.id}.html`;
    // The page is stored under the same path that the link names, before the link goes out, and
    // written again at each request.
    cloud.objects.set(path, { type: 'text/html; charset=utf-8', bytes: new TextEncoder().encode(manual(machine, store.names)) });
    return { link: origin + path };
  }),
];
