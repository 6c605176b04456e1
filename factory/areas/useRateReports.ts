/*
 * Answers the app's requests for the use rates of machines: totals for a header, ranked lists with
 * one row per machine or per machine and shift, and tables with one column per span of time. Each
 * handler first turns its parameters into spans, has rateOf reckon a percentage for them, and then
 * sorts the rows. The colours of lists and tables come from the bands in settings, which the last
 * handler replaces, so a new setting shows in the next report.
 */
import { type Call, get, post } from '../area';
import { day } from '../store/Clock';
import { switchedOn, useOf } from '../store/figures';
import type { Machine } from '../store/Machine';
import { shiftsOn } from '../store/periods';
import { beforeToday, ownDays, type Span, sortRows, spansOf, tableOf, type Time } from '../store/reportTables';
import { kept } from '../store/Store';
import { inUsersLanguage } from '../words';

/**
 * The braces list alternatives, so one handler answers three paths: the plain one with the version
 * imm, and behind the common prefix one for cnc and one for assembly. The version of assembly
 * stays v1 whatever is passed.
 */
const reports = (operation: string, imm = 'v2', cnc = 'v1') =>
  `{${imm}/${operation},nimbra_cnc_report_handle/{${cnc}/cnc,v1/assembly}/${operation}}`;

/**
 * The limits are text and are turned into numbers for comparing. Only max decides about a colour;
 * min just goes out with the setting.
 */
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
  // Both types begin with the same array. That does no harm as long as a change puts a new array
  // under one key, as the POST handler does, and leaves this one as it is.
  return { '0': bands, '1': bands };
});
/**
 * The first band whose max is not below the rate wins, so bands must stand in ascending order: 60
 * is still in the first, 60.1 in the second. A rate above the last max gets an empty colour.
 */
const colorOf = (call: Call, rate: number) =>
  settings(call.store)[call.need('selectType')]!.find(({ max }) => rate <= Number(max))?.color ?? '';

/** Percent of some times in which machines worked, or were switched on. */
const rateOf = (machines: Machine[], times: Time[], type = '0') =>
  Math.round(useOf(machines, times, type === '1' ? switchedOn : undefined) * 1000) / 10;

/**
 * Each span becomes a column with its index as titleId. The row for the whole plant is added after
 * sorting, so it stays last. Its values are reckoned from all chosen machines together, and its
 * avgValue from all spans at once, not as a mean of the figures above or beside it. With a
 * machineId, it covers that machine alone.
 */
function tableFor(call: Call, spans: Span[]) {
  const { params, plant, need } = call;
  const type = need('selectType');
  const machines = plant.machines.filter(({ id }) => !params.machineId || id === params.machineId);
  const ratesOf = (some: Machine[]) => spans.map((span) => rateOf(some, [span], type));
  const rows = machines.map((machine) => ({ name: machine.name, rId: machine.id, values: ratesOf([machine]) }));
  return tableOf(
    [{ title: '设备名称' }, ...spans.map(({ title }, i) => ({ title, titleId: String(i) }))],
    [
      ...sortRows(rows, params.titleId, need('sort')),
      { name: '全厂', values: ratesOf(machines), avgValue: rateOf(machines, spans, type) },
    ],
    (value) => ({ value: `${value}%`, color: colorOf(call, Number(value)) }),
  );
}

/**
 * Only '1' puts the highest rate first; anything else sorts upwards.
 */
const inOrder = <T extends { useRate: number }>(rows: T[], sort: string) =>
  rows.toSorted((a, b) => (sort === '1' ? b.useRate - a.useRate : a.useRate - b.useRate));

/** Yesterday, the last 7 or 30 days, or those that were sent. */
const periodFor = ({ store, params }: Call, days: number) =>
  ownDays(params.startDate, params.endDate) ?? beforeToday(store.clock, days);

function headerFor(call: Call) {
  // The timeType is an index: '0' means 1 day, '1' means 7 and '2' means 30, and any other value
  // falls back to 1. Dates that were sent take precedence over it.
  const time = periodFor(call, [1, 7, 30][Number(call.need('timeType'))] ?? 1);
  const { machines } = call.plant;
  return {
    useRate: rateOf(machines, [time]).toFixed(1),
    openRate: rateOf(machines, [time], '1').toFixed(1),
    useRateDescribe: '利用率 = 设备工作时长 ÷ 统计时长',
    openRateDescribe: '开机利用率 = 设备开机时长 ÷ 统计时长',
  };
}

export default inUsersLanguage([
  get('{v2/GET/getReportHeader,nimbra_cnc_report_handle/v1/cnc/GET/getReportHeader}', headerFor),
  // So spelled; a path that names no plant type is about that of the app.
  get('nimbra_cnc_report_handle/v1/assmebly/GET/getReportHeader', headerFor),
  get(reports('GET/listMachineUseRateByDays'), (call) => {
    const { plant, need } = call;
    const time = periodFor(call, Number(need('dayCount')));
    const rows = plant.machines.map((machine) => {
      const useRate = rateOf([machine], [time], need('selectType'));
      return { name: machine.name, useRate, color: colorOf(call, useRate) };
    });
    return inOrder(rows, need('sort'));
  }),
  get(reports('GET/listMacShiftUseRate'), (call) => {
    const { plant, store, need } = call;
    // The shifts are those of yesterday. Each machine gets one row per shift, and the officer's
    // name is empty if the machine has no task.
    const shifts = shiftsOn(store.names, store.clock.today - day);
    const rows = plant.machines.flatMap((machine) =>
      shifts.map(({ name, from, to }) => {
        const useRate = rateOf([machine], [{ from, to }], need('selectType'));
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
    const { clock, names } = call.store;
    const spans = spansOf(call.need('date'), clock.now()).map((date) => {
      // If no shift has the id that was sent, the span of the whole day is used.
      const { from, to } = shiftsOn(names, date.from).find(({ id }) => id === call.params.shiftId) ?? date;
      return { title: date.title, from, to };
    });
    // Shifts that have not begun yet get no column: at 15:00, a shift of today that starts at
    // 20:00 is left out.
    return tableFor(
      call,
      spans.filter(({ from }) => from < clock.now()),
    );
  }),

  get(reports('GET/getMacUseRateSetting'), ({ store, need }) => ({
    calculateWay: '0',
    valueColors: settings(store)[need('selectType')],
  })),
  post(reports('POST/machineUseRateSetting'), ({ store, need }) => {
    // Replaces the whole list of this type and merges nothing, so the text must hold every band,
    // sorted by max.
    settings(store)[need('selectType')] = JSON.parse(need('valueColors')) as Band[];
    return {};
  }),
]);
