import { type Call, get } from '../area';
import { dice } from '../store/dice';
import { State } from '../store/Machine';
import { shiftsOf } from '../store/periods';
import { type Span, spansOf } from '../store/reportTables';
import { inUsersLanguage } from '../words';

const reports = (operation: string) => `{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/${operation}`;
const percent = (share: number) => (share * 100).toFixed(1);
const average = (texts: string[]) =>
  texts.length ? (texts.reduce((sum, text) => sum + Number(text), 0) / texts.length).toFixed(2) : null;

/** Of a time, by the names that the app has for them: OEE, performance, time in operation, scrap. */
function indicatorsOf({ plant }: Call, { from, to }: Span, oeeType = '1'): Record<string, string> {
  const machines = plant.machines.filter(({ rests }) => !rests).slice(0, 12);
  const time = machines.reduce((sum, machine) => sum + machine.worked(from, to), 0) / machines.length / (to - from);
  const { between } = dice('oee', oeeType, new Date(from).toDateString());
  const [performance, scrap] = [between(0.88, 0.97), between(0.005, 0.03)];
  return {
    '0': percent(time * performance * (1 - scrap)),
    '1': percent(performance),
    '2': percent(time),
    '3': percent(scrap),
  };
}

/** How much of a time was lost for a reason. */
function lostFor({ plant }: Call, { from, to }: Span, reasonId: string) {
  const stood = plant.machines
    .slice(0, 12)
    .flatMap((machine) => machine.stretches(from, to))
    .reduce((sum, stretch) => sum + (stretch.state === State.working ? 0 : stretch.to - stretch.from), 0);
  return percent((stood / 12 / (to - from)) * dice('stop', reasonId, new Date(from).toDateString()).between(0.02, 0.2));
}

/** The months of a year or the days of a month: a chart and a list of the same values. */
function detail(call: Call, valueOf: (span: Span) => string) {
  const { need, params, store } = call;
  const field = params.month ? 'day' : 'month';
  const spans = spansOf(params.month ? `${need('year')}-${parseInt(params.month)}` : need('year'), store.clock.now());
  const values = spans.map((span) => ({ [field]: span.title, value: valueOf(span) }));
  return {
    chartData: { maxValue: String(Math.max(...values.map(({ value }) => Math.ceil(Number(value) / 10) * 10))), data: values },
    listData: values.map(({ value, ...label }, i) => ({
      ...label,
      monthId: String(i + 1),
      avgValue: `${value}%`,
      shiftRate: shiftsOf(store.names).map(({ name }, n) => ({
        name,
        value: `${(Number(value) * (n ? 0.96 : 1.04)).toFixed(1)}%`,
      })),
    })),
  };
}

const indicator = (call: Call) =>
  detail(call, (span) => indicatorsOf(call, span, call.params.oeeType)[call.need('dataType')] ?? '');
const stopReason = (call: Call) => detail(call, (span) => lostFor(call, span, call.need('stopReasonId')));

export default inUsersLanguage([
  get(reports('getOEEReportYearRange'), ({ store }) => {
    const year = new Date(store.clock.today).getFullYear();
    return [String(year - 1), String(year)];
  }),
  get(reports('countOEEReportData'), (call) => {
    const { clock } = call.store;
    const year = call.params.year ?? String(new Date(clock.today).getFullYear());
    const months = spansOf(year, clock.now()).map((span) => ({
      month: span.title,
      of: indicatorsOf(call, span, call.params.oeeType),
    }));
    return {
      date: year,
      avgCycleTime: '38.6',
      chartData: ['0', '1', '2', '3'].map((cId) => ({
        cId,
        avgValue: average(months.map(({ of }) => of[cId]!)),
        data: months.map(({ month, of }) => ({ month, value: of[cId] })),
      })),
    };
  }),
  get(reports('countOEEReportDataDetail'), indicator),
  get(reports('countOEEReportMonthDataDetail'), indicator),
  get(reports('countOEEReportDataForStopReason'), stopReason),
  get(reports('countOEEReportMonthDataForStopReason'), stopReason),
]);
