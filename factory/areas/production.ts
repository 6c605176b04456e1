/*
 * Shows production records as a table whose columns users can reorder and switch off. allColumns
 * says how each cell and its colour are worked out, and columns keeps the current arrangement for
 * the store. The records route filters, cuts out a page and then runs the enabled columns over it;
 * saving a new arrangement changes what the next request shows.
 */
import { type Call, get, Page, post } from '../area';
import { workDays } from '../store/periods';
import { type ProductionRecord, productionRecords, totalsOf } from '../store/productionRecords';
import { kept } from '../store/Store';
import { inLanguage } from '../words';

/**
 * The Swedish format puts year, month and day before the time, so cutting from 5 to 16 leaves text
 * such as "03-05 14:07". The shift column cuts that again to "03-05".
 */
const time = (at: number) => new Date(at).toLocaleString('sv').slice(5, 16);
/** With what was made in it, and what was good of that. */
type Row = ProductionRecord & ReturnType<typeof totalsOf>;

/**
 * With nothing made the rate counts as 100, which avoids dividing by zero and keeps the cell
 * green; its text is then "-".
 */
const percent = ({ made, good }: Row) => (made ? (good / made) * 100 : 100);

const allColumns: {
  titleId: string;
  title: string;
  value: (record: Row) => string | number;
  color?: (record: Row) => string;
}[] = [
  { titleId: 'productName', title: '产品名称', value: ({ task }) => task.product.name },
  { titleId: 'shift', title: '班次', value: ({ shift }) => `${time(shift.date).slice(0, 5)} ${shift.name}` },
  { titleId: 'goodQty', title: '合格数', value: ({ good }) => good },
  { titleId: 'badQty', title: '次品数', value: ({ bad }) => bad, color: ({ bad }) => (bad ? '#FF453A' : '') },
  {
    titleId: 'rate',
    title: '合格率',
    value: (record) => (record.made ? `${percent(record).toFixed(1)}%` : '-'),
    // With 200 made, 195 good is 97.5% and gets the warning colour, while 196 is exactly 98% and
    // does not.
    color: (record) => (percent(record) < 98 ? '#FF9F0A' : '#34C759'),
  },
  { titleId: 'cycle', title: '平均周期(s)', value: ({ task }) => task.usualCycle.toFixed(1) },
  { titleId: 'startTime', title: '开始时间', value: ({ from }) => time(from) },
  { titleId: 'endTime', title: '结束时间', value: ({ to }) => (to ? time(to) : '-') },
  { titleId: 'productNo', title: '产品编号', value: ({ task }) => task.product.no },
  { titleId: 'taskNo', title: '任务单号', value: ({ task }) => task.no },
  { titleId: 'operator', title: '操作员', value: ({ task }) => task.operator.name },
  { titleId: 'machineName', title: '设备名称', value: ({ machine }) => machine.name },
];

/** The columns as the users arrange them; that of the machine is off at first. */
const columns = kept(() => allColumns.map((column) => ({ ...column, enable: column.titleId === 'machineName' ? '0' : '1' })));

function records({ plant, params, need }: Call) {
  const { machineId, shiftId, productNameOrNoOrSpec: wanted = '' } = params;
  // The time of day is replaced by midnight, so both ends stand at the start of their day and the
  // search works in whole days.
  const [first, last] = [need('startTime'), need('endTime')].map((text) => new Date(text.replace(/ .*/, ' 00:00')).getTime());
  // A machine or shift that is not sent sets no limit, and the empty default text is contained in
  // every name. Otherwise the text must occur in the product's name or number, with the same
  // capitals.
  return productionRecords(plant, workDays(plant.names, first!, last)).filter(
    ({ machine, shift, task: { product } }) =>
      (!machineId || machine.id === machineId) &&
      (!shiftId || shift.id === shiftId) &&
      [product.name, product.no].some((text) => text.includes(wanted)),
  );
}

export default [
  get('{v2,nimbra_cnc_produce_task/v1/{cnc,assembly}}/GET/getProductionRecords', (call) => {
    const shown = columns(call.store).filter(({ enable }) => enable === '1');
    // The page is cut first, so totals are worked out for at most 12 records and not for all that
    // were found.
    const page = new Page(records(call), call.need('currentPage'), 12);
    const reportData = (page.data as ProductionRecord[]).map((record) => {
      const row = { ...record, ...totalsOf(record) };
      return { rId: record.id, data: shown.map(({ value, color }) => ({ value: value(row), color: color?.(row) ?? '' })) };
    });
    // Heads and cells both come from shown, which is what keeps each value under its own title.
    const reportCate = inLanguage(
      call,
      shown.map(({ title, titleId }) => ({ title, titleId })),
    );
    // The table takes the place of the page's records, while its other fields stay.
    return Object.assign(page, { data: { reportCate, reportData } });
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
    // The order sent becomes the order kept. The list must name every column by a known id: one
    // left out disappears from the arrangement, and an unknown id would give a column without
    // title or value.
    const arranged = sort.map(({ titleId, enable }) => ({ ...all.find((column) => column.titleId === titleId)!, enable }));
    // Changed in place, because columns(store) gives out this same array on later calls.
    all.splice(0, all.length, ...arranged);
  }),

  get('{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/getMacUseRateReportYearRange', ({ store }) => {
    const year = new Date(store.clock.today).getFullYear();
    return [year - 1, year];
  }),
];
