/*
 * Sets up the machines that stand beside each injection-moulding machine and answers requests
 * about them. The Auxiliary objects hold the settings that can change, while temperatures, alarms
 * and change records are computed anew from dice at each request. Requests reach them by machine
 * through ofMachine, or singly by id through find. Kinds in others exist as objects too, but the
 * lists by machine leave them out.
 */
import { type Call, get, Page, refuse } from '../area';
import { hour, minute, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { type Machine, State } from '../store/Machine';
import { kept } from '../store/Store';
import { inUsersLanguage } from '../words';

interface Kind {
  /** As the remote control calls it. */
  code: string;
  name: string;
  icon: string;
  /** What it is set to, in degrees. */
  degrees: [number, number];
  /**
   * Whether the details show the temperature line; its points are sent either way.
   */
  chart: boolean;
  alarms: string[];
  /** Its other parameters, by group. */
  parameters: Record<string, Record<string, string>>;
}

/**
 * The order matters: an auxiliary's id ends with the position of its kind in this list followed by
 * others, so a kind inserted here shifts the ids after it.
 */
const kinds: Kind[] = [
  {
    code: '4',
    name: '模温机',
    icon: 'thermometer-lines/10',
    degrees: [40, 95],
    chart: true,
    alarms: ['回水温度过低', '循环泵过载', '水箱缺水，请补水后按复位键重新启动'],
    parameters: {
      循环水: { 泵压力: '3.2 bar', 流量: '28 L/min', 加热功率: '9 kW' },
      运行: { 运行模式: '自动', 累计运行: '4,286 h', 下次保养: '2 周后' },
    },
  },
  {
    code: '7',
    name: '干燥机',
    icon: 'air-filter/30',
    degrees: [80, 120],
    chart: true,
    alarms: ['干燥温度超过上限', '料位过低', '滤网堵塞'],
    parameters: {
      干燥: { 露点: '-38 ℃', 干燥时间: '4 h', 料桶容量: '100 kg' },
      上料: { 上料方式: '真空上料', 当前料位: '62%' },
    },
  },
  {
    code: '5',
    name: '冷水机',
    icon: 'snowflake-thermometer/210',
    degrees: [8, 15],
    chart: false,
    alarms: ['冷凝压力过高', '出水温度过高'],
    parameters: { 压缩机: { 高压: '16.5 bar', 低压: '4.1 bar', 负载: '71%' }, 水路: { 出水压力: '2.6 bar', 水箱液位: '正常' } },
  },
];
/** They keep no records: only the remote control knows of them. */
const others: Kind[] = [
  ['6', '料斗干燥机', 80],
  ['8', '磁力模板', 40],
  ['9', '机械手', 0],
].map(([code, name, degrees]) => ({
  code: code as string,
  name: name as string,
  icon: '',
  degrees: [degrees as number, degrees as number],
  chart: false,
  alarms: [],
  parameters: {},
}));

/** What works beside a machine; the remote control changes its state. */
export class Auxiliary {
  /**
   * The machine's id and the place of the kind counted from 1, so the second kind of a machine "X"
   * is "X-2".
   */
  readonly id: string;
  /** The temperature that it is set to. */
  set: number;
  /** The one at which a dryer gives the alarm, and the minutes that it dries. */
  alarmAt: string;
  dryingTime = '240';
  isOn = true;
  cools = false;
  isSilent = false;
  /**
   * Thrown once at construction, so it lasts until something sets it, unlike condition, which is
   * worked out on each reading.
   */
  hasTrouble: boolean;

  constructor(
    readonly machine: Machine,
    readonly kind: Kind,
  ) {
    this.id = `${machine.id}-${[...kinds, ...others].indexOf(kind) + 1}`;
    // A whole number within the range of the kind. Kinds in others have equal bounds, which fixes
    // their value.
    this.set = dice(this.id).whole(...kind.degrees);
    // Starts 20 degrees above the set temperature, but as text and only once: a later change of
    // set does not move it.
    this.alarmAt = String(this.set + 20);
    this.hasTrouble = dice(this.id, 'trouble').chance(0.15);
  }

  /** It is switched off with its machine; a few have trouble of their own. */
  get condition() {
    // Comes first, so a machine that is offline reports "0" even if its auxiliary has trouble.
    // Otherwise "2" means trouble and "1" none.
    if (this.machine.state === State.offline) return '0';
    return this.hasTrouble ? '2' : '1';
  }

  temperature(time: number) {
    // The dice are named by the minute, so all readings within one minute agree. The throw is in
    // tenths of a degree: with 60 set, a throw of -37.4 rounds to -37 and gives 56.3. Readings
    // stay between 9 below and 4 above the set value.
    return this.set + Math.round(dice(this.id, Math.floor(time / minute)).between(-90, 40)) / 10;
  }

  get alarms() {
    return this.records('alarm', ({ pick }) => pick(this.kind.alarms));
  }
  get changes() {
    // The new value is the current setting and the old one lies 1 to 9 below it, for example 56 →
    // 60. After the setting changes, every row ends with the new value.
    return this.records('change', ({ whole }) => `设定 ${this.set - whole(1, 9)} → ${this.set} ℃`);
  }

  /** The latest first. */
  private records(what: string, text: (throws: ReturnType<typeof dice>) => string) {
    const throws = dice(this.id, what);
    // Steps back from nine o'clock today by 20 to 900 minutes a row, so rows come out latest first
    // without sorting.
    let time = this.machine.clock.today + 9 * hour;
    return Array.from({ length: 45 }, () => {
      // Time and text draw from the same dice in turn, so one more throw here would change all the
      // rows that follow.
      time -= throws.whole(20, 900) * minute;
      return { time: toMinute(time), text: text(throws) };
    });
  }
}

const degrees = (value: number) => `${value.toFixed(1)} ℃`;

/** Only injection-moulding machines have auxiliary machines. */
export const auxiliaries = kept(({ plants }) =>
  plants.IMM.machines.flatMap((machine) => [...kinds, ...others].map((kind) => new Auxiliary(machine, kind))),
);
/**
 * Leaves out the kinds that keep no records, whose alarm and parameter lists are empty.
 */
const ofMachine = ({ store, need }: Call) =>
  auxiliaries(store).filter(({ machine, kind }) => machine.id === need('macId') && kinds.includes(kind));
const find = ({ store, need }: Call) => auxiliaries(store).find(({ id }) => id === need('auxiliaryId')) ?? refuse('辅机不存在');

const nameplate = ({ kind, condition }: Auxiliary) => ({
  auxiliaries: `drawn/${kind.icon}.png`,
  auxiliaryName: kind.name,
  auxiliaryCondition: condition,
});

export default inUsersLanguage([
  get('nimbra_equ_rinfo/v2/GET/getAuxiliariesAndStatus', (call) => {
    const machines = ofMachine(call);
    const rows = machines.map(({ id, kind, condition }) => ({
      auxiliaryId: id,
      auxiliaryName: kind.name,
      auxiliaryCondition: condition,
      auxiliaryTypeIcon: `drawn/${kind.icon}.png`,
    }));
    // The machines are preceded by an entry with nothing but an empty id; a machine without
    // auxiliaries gets an empty list rather than that entry alone.
    return rows.length ? [{ auxiliaryId: '' }, ...rows] : [];
  }),

  get('nimbra_equ_rinfo/v2/GET/getAnOverviewAuxiliaries', (call) =>
    ofMachine(call).map((auxiliary) => ({
      ...nameplate(auxiliary),
      auxiliaryId: auxiliary.id,
      auxiliaryInfo: [
        { title: '设定温度', content: degrees(auxiliary.set) },
        { title: '实际温度', content: degrees(auxiliary.temperature(auxiliary.machine.clock.now())) },
      ],
    })),
  ),

  get('nimbra_equ_rinfo/v2/GET/getDetailsTheAuxiliaries', (call) => {
    const auxiliary = find(call);
    // changes and alarms are getters that build all 45 rows, so they are read once here. Since the
    // rows are always there, the first can be taken without a check.
    const { kind, set, changes, alarms, machine } = auxiliary;
    const now = machine.clock.now();
    // Seven points ten minutes apart, from an hour ago to now. The last uses the same moment as
    // the actual temperature below, so the two agree.
    const times = Array.from({ length: 7 }, (_, n) => now - (6 - n) * 10 * minute);
    const line = (temperature: (time: number) => number) =>
      times.map((time) => ({ time: toMinute(time).slice(-5), temperatureValue: temperature(time) }));
    return {
      auxiliaryEngineRecentInfo: {
        ...nameplate(auxiliary),
        theMostRecentChangeToRecord: changes[0]!.text,
        lastTimeRecordWasChanged: changes[0]!.time,
        lastAlert: alarms[0]!.text,
        lastAlarmTime: alarms[0]!.time,
        showTemperatureLine: kind.chart ? 1 : 0,
        showReviseRecord: 1,
      },
      temperatureLineChartData: {
        setTemperature: line(() => set),
        actualTemperature: line((time) => auxiliary.temperature(time)),
      },
      auxiliaryInfo: Object.entries({
        温度: { 设定温度: degrees(set), 实际温度: degrees(auxiliary.temperature(now)) },
        ...kind.parameters,
      }).map(([groupName, values]) => ({
        groupName,
        subterm: Object.entries(values).map(([title, content]) => ({ title, content })),
      })),
    };
  }),

  get('nimbra_equ_rinfo/v2/GET/getModifyRecordAuxiliaryMacParameter', (call) => {
    const rows = find(call).changes.map(({ time, text }) => ({ revisionTime: time, modifyContent: text }));
    return new Page(rows, call.params.pageIndex);
  }),
  get('nimbra_equ_rinfo/v2/GET/getAlarmRecordAuxiliaryMac', (call) => {
    const rows = find(call).alarms.map(({ time, text }) => ({ alarmTime: time, alertContent: text }));
    return new Page(rows, call.params.pageIndex);
  }),
]);
