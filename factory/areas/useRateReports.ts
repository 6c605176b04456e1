import { type Call, get, post } from '../area';
import { day, hour } from '../store/Clock';
import { type Machine, State } from '../store/Machine';
import { shiftsOf } from '../store/periods';
import { periodOf, type Span, sortRows, spansOf, tableOf } from '../store/reportTables';
import { kept } from '../store/Store';
import { inUsersLanguage } from '../words';

const reports = (operation: string, imm = 'v2', cnc = 'v1') =>
  `{${imm}/${operation},nimbra_cnc_report_handle/{${cnc}/cnc,v1/assembly}/${operation}}`;

interface Band {
  min: string;
  max: string;
  color: string;
}
/** Of each type of rate: which colours its values have. */
const settings = kept((): Record<string, Band[]> => {
  const bands = [
    { min: '0.0', max: '60.0', color: '#ff34c759' },
    { min: '60.0', max: '80.0', color: '#ff0a84ff' },
    { min: '80.0', max: '100.0', color: '#ffff9f0a' },
  ];
  return { '0': bands, '1': bands };
});
const colorOf = (call: Call, rate: number) =>
  settings(call.store)[call.need('selectType')]!.find(({ max }) => rate <= Number(max))?.color ?? '';

/** Percent of a time in which a machine worked, or was switched on. */
function rateOf(machine: Machine, { from, to }: Pick<Span, 'from' | 'to'>, type = '0') {
  const on = machine
    .stretches(from, to)
    .reduce(
      (sum, { state, from, to }) => sum + (state === State.working || (type === '1' && state !== State.offline) ? to - from : 0),
      0,
    );
  return Math.round((on / (to - from)) * 1000) / 10;
}
const average = (numbers: number[]) =>
  Math.round((numbers.reduce((sum, number) => sum + number, 0) / (numbers.length || 1)) * 100) / 100;

function tableFor(call: Call, spans: Span[], partOf = (span: Span) => span as Pick<Span, 'from' | 'to'>) {
  const { params, plant, need } = call;
  const machines = plant.machines.filter(({ id }) => !params.machineId || id === params.machineId);
  const rows = machines.map((machine) => ({
    name: machine.name,
    rId: machine.id,
    values: spans.map((span) => rateOf(machine, partOf(span), need('selectType'))),
  }));
  const whole = spans.map((_, i) => average(rows.map(({ values }) => values[i]!)));
  return tableOf(
    [{ title: '设备名称' }, ...spans.map(({ title }, i) => ({ title, titleId: String(i) }))],
    [...sortRows(rows, params.titleId, need('sort')), { name: '全厂', values: whole, avgValue: average(whole) }],
    (value) => ({ value: `${value}%`, color: colorOf(call, Number(value)) }),
  );
}

const inOrder = <T extends { useRate: number }>(rows: T[], sort: string) =>
  rows.toSorted((a, b) => (sort === '1' ? b.useRate - a.useRate : a.useRate - b.useRate));

function headerFor({ plant, store, need, params }: Call) {
  const [from, to] = periodOf(store.clock.today, [1, 7, 30][Number(need('timeType'))] ?? 1, params.startDate, params.endDate);
  const of = (type: string) => average(plant.machines.map((machine) => rateOf(machine, { from, to }, type))).toFixed(1);
  return {
    useRate: of('0'),
    openRate: of('1'),
    useRateDescribe: '利用率 = 设备工作时长 ÷ 统计时长',
    openRateDescribe: '开机利用率 = 设备开机时长 ÷ 统计时长',
  };
}

export default inUsersLanguage([
  get('{v2/GET/getReportHeader,nimbra_cnc_report_handle/v1/cnc/GET/getReportHeader}', headerFor),
  // So spelled; a path that names no plant type is about that of the app.
  get('nimbra_cnc_report_handle/v1/assmebly/GET/getReportHeader', headerFor),
  get(reports('GET/listMachineUseRateByDays'), (call) => {
    const { plant, store, need, params } = call;
    const [from, to] = periodOf(store.clock.today, Number(need('dayCount')), params.startDate, params.endDate);
    const rows = plant.machines.map((machine) => {
      const useRate = rateOf(machine, { from, to }, need('selectType'));
      return { name: machine.name, useRate, color: colorOf(call, useRate) };
    });
    return inOrder(rows, need('sort'));
  }),
  get(reports('GET/listMacShiftUseRate'), (call) => {
    const { plant, store, need } = call;
    const yesterday = store.clock.today - day;
    const rows = plant.machines.flatMap((machine) =>
      shiftsOf(store.names).map(({ name, start }) => {
        const from = yesterday + start;
        const useRate = rateOf(machine, { from, to: Math.min(from + 12 * hour, store.clock.now()) }, need('selectType'));
        const dutyOfficer = machine.task?.operator.name ?? '';
        return { machineName: machine.name, shiftType: name, dutyOfficer, useRate, color: colorOf(call, useRate) };
      }),
    );
    return inOrder(rows, need('sort'));
  }),

  get(reports('GET/listMachineUseRateByYearOfMonth'), (call) => {
    const { clock } = call.store;
    return tableFor(call, spansOf(call.params.year ?? String(new Date(clock.today).getFullYear()), clock.now()));
  }),
  get(reports('GET/listMachineUseRateByMonthOfDay'), (call) =>
    tableFor(call, spansOf(call.need('date'), call.store.clock.now())),
  ),
  get(reports('GET/listMachineUseRateByShift', 'v3', 'v2'), (call) => {
    const { clock } = call.store;
    const shift = shiftsOf(call.store.names).find(({ id }) => id === call.params.shiftId);
    if (!shift) return tableFor(call, spansOf(call.need('date'), clock.now()));
    const { start } = shift;
    const begun = spansOf(call.need('date'), clock.now()).filter(({ from }) => from + start < clock.now());
    return tableFor(call, begun, ({ from }) => ({ from: from + start, to: Math.min(from + start + 12 * hour, clock.now()) }));
  }),

  get(reports('GET/getMacUseRateSetting'), ({ store, need }) => ({
    calculateWay: '0',
    valueColors: settings(store)[need('selectType')],
  })),
  post(reports('POST/machineUseRateSetting'), ({ store, need }) => {
    settings(store)[need('selectType')] = JSON.parse(need('valueColors')) as Band[];
    return {};
  }),
]);
