import { type Call, get, Page, post } from '../area';
import { day } from '../store/Clock';
import type { Machine } from '../store/Machine';
import { type Shift, shiftsOn } from '../store/periods';
import { kept } from '../store/Store';
import type { Task } from '../store/Task';
import { inLanguage } from '../words';

const time = (at: number) => new Date(at).toLocaleString('sv').slice(5, 16);
/** What a machine made of a task in one shift. */
interface ProductionRecord {
  machine: Machine;
  task: Task;
  shift: Shift;
  from: number;
  to: number;
  made: number;
  good: number;
  bad: number;
}

/** The latest first. */
function recordsOf(machine: Machine, shift: Shift): ProductionRecord[] {
  const { ledger, clock } = machine;
  const runs = ledger.runs({ machine, ...shift });
  return [...new Set(runs.map(({ task }) => task))].toReversed().map((task) => {
    const own = runs.filter((run) => run.task === task);
    const { made, good, bad } = ledger.totals({ task, machine, from: shift.from, to: shift.to });
    const from = Math.max(shift.from, own[0]!.from);
    return { machine, task, shift, from, to: Math.min(shift.to, own.at(-1)!.to ?? clock.now()), made, good, bad };
  });
}

const percent = ({ made, good }: ProductionRecord) => (made ? (good / made) * 100 : 100);

const allColumns: {
  titleId: string;
  title: string;
  value: (record: ProductionRecord) => string | number;
  color?: (record: ProductionRecord) => string;
}[] = [
  { titleId: 'productName', title: '产品名称', value: ({ task }) => task.product.name },
  { titleId: 'shift', title: '班次', value: ({ shift }) => `${time(shift.date).slice(0, 5)} ${shift.name}` },
  { titleId: 'goodQty', title: '合格数', value: ({ good }) => good },
  { titleId: 'badQty', title: '次品数', value: ({ bad }) => bad, color: ({ bad }) => (bad ? '#FF453A' : '') },
  {
    titleId: 'rate',
    title: '合格率',
    value: (record) => (record.made ? `${percent(record).toFixed(1)}%` : '-'),
    color: (record) => (percent(record) < 98 ? '#FF9F0A' : '#34C759'),
  },
  { titleId: 'cycle', title: '平均周期(s)', value: ({ task }) => task.usualCycle.toFixed(1) },
  { titleId: 'startTime', title: '开始时间', value: ({ from }) => time(from) },
  { titleId: 'endTime', title: '结束时间', value: ({ to }) => time(to) },
  { titleId: 'productNo', title: '产品编号', value: ({ task }) => task.product.no },
  { titleId: 'taskNo', title: '任务单号', value: ({ task }) => task.no },
  { titleId: 'operator', title: '操作员', value: ({ task }) => task.operator.name },
  { titleId: 'machineName', title: '设备名称', value: ({ machine }) => machine.name },
];

/** The columns as the users arrange them; that of the machine is off at first. */
const columns = kept(() => allColumns.map((column) => ({ ...column, enable: column.titleId === 'machineName' ? '0' : '1' })));

function records({ plant, store, params, need }: Call) {
  const { machineId, shiftId, productNameOrNoOrSpec: wanted = '' } = params;
  const [first, last] = [need('startTime'), need('endTime')].map((text) => new Date(text.replace(/ .*/, ' 00:00')).getTime());
  const machines = plant.machines.filter(({ id }) => !machineId || id === machineId);
  const shifts: Shift[] = [];
  for (let date = last!; date >= first!; date -= day) shifts.push(...shiftsOn(store.names, date).toReversed());
  return shifts
    .filter(({ id, from }) => from <= store.clock.now() && (!shiftId || id === shiftId))
    .flatMap((shift) => machines.flatMap((machine) => recordsOf(machine, shift)))
    .filter(({ task: { product } }) => [product.name, product.no].some((text) => text.includes(wanted)));
}

export default [
  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProductionRecords', (call) => {
    const shown = columns(call.store).filter(({ enable }) => enable === '1');
    const rows = records(call).map((record) => ({
      rId: `${record.task.no}-${record.from}`,
      data: shown.map(({ value, color }) => ({ value: value(record), color: color?.(record) ?? '' })),
    }));
    const page = new Page(rows, call.need('currentPage'), 12);
    const reportCate = inLanguage(
      call,
      shown.map(({ title, titleId }) => ({ title, titleId })),
    );
    return Object.assign(page, { data: { reportCate, reportData: page.data } });
  }),

  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProductionReportSort', (call) =>
    inLanguage(
      call,
      columns(call.store).map(({ title, titleId, enable }) => ({ title, titleId, enable })),
    ),
  ),
  post('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/POST/saveProductionReportTitleSort', ({ store, need }) => {
    const sort: { titleId: string; enable: string }[] = JSON.parse(need('sort'));
    const all = columns(store);
    const arranged = sort.map(({ titleId, enable }) => ({ ...all.find((column) => column.titleId === titleId)!, enable }));
    all.splice(0, all.length, ...arranged);
  }),

  get('{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/getMacUseRateReportYearRange', ({ store }) => {
    const year = new Date(store.clock.today).getFullYear();
    return [year - 1, year];
  }),
];
