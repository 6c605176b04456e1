/*
 * Reports the effectiveness of a plant's machines and the time lost to a reason for stopping, by
 * the months of a year or the days of a month. The overview works out four indicators at once for
 * every month, while the detail routes share one function that takes the way to measure a value as
 * its argument. That function cuts the period into spans, measures each, and for lists measures
 * the shifts within it as well.
 */
import { type Call, get } from '../area';
import { second } from '../store/Clock';
import { effectivenessOf, lostFor } from '../store/figures';
import { shiftsOf, shiftsOn } from '../store/periods';
import { daysOf, spansOf, type Time } from '../store/reportTables';
import { inLanguage, inUsersLanguage } from '../words';

/**
 * In brace notation this stands for three paths to one operation: one under v2, and one each for
 * cnc and assembly.
 */
const reports = (operation: string) => `{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/${operation}`;
/**
 * Gives a share as a text with one decimal: 0.5 becomes "50.0".
 */
const percent = (share: number) => (share * 100).toFixed(1);

/** By the names that the app has for them: OEE, performance, time in operation, scrap. */
const indicatorsOf = ({ whole, performance, time, scrap }: ReturnType<typeof effectivenessOf>): Record<string, string> => ({
  '0': percent(whole),
  '1': percent(performance),
  '2': percent(time),
  '3': percent(scrap),
});

/** The months of a year, as a chart and a list of the same values, or the bare list of a month's days. A list has them by shifts too. */
function detail(call: Call, valueOf: (times: Time[]) => string) {
  const { need, params, store } = call;
  const field = params.month ? 'day' : 'month';
  const now = store.clock.now();
  const months = spansOf(need('year'), now);
  // The app sends the month as it has read it, in the user's language.
  const month = months.findIndex(({ title }) => inLanguage(call, title) === params.month) + 1;
  // The position found above counts from 1, so the third title gives 3 and the days are those of
  // the year followed by "-3". Without a month in the request the number is not used.
  const spans = params.month ? spansOf(`${need('year')}-${month}`, now) : months;
  const values = spans.map((span) => ({ [field]: span.title, value: valueOf([span]) }));
  // The top of the chart's scale is the largest value rounded up to a full ten: 43.2 gives 50, and
  // 40.0 stays 40.
  const figures = {
    chartData: { maxValue: String(Math.max(...values.map(({ value }) => Math.ceil(Number(value) / 10) * 10))), data: values },
    listData: values.map(({ value, ...label }, i) => {
      // All shifts of the span's days are gathered and then picked by id, so the value of a shift
      // in a month is measured over all its times together, not averaged from single days.
      const shifts = daysOf(spans[i]!).flatMap(({ from }) => shiftsOn(store.names, from));
      return {
        ...label,
        monthId: String(i + 1),
        avgValue: `${value}%`,
        shiftRate: shiftsOf(store.names).map(({ id, name }) => ({
          name,
          value: `${valueOf(shifts.filter((shift) => shift.id === id))}%`,
        })),
      };
    }),
  };
  return params.month ? figures.listData : figures;
}

/**
 * An unknown dataType gives an empty text instead of a refusal.
 */
const indicator = (call: Call) =>
  detail(call, (times) => indicatorsOf(effectivenessOf(call.plant, times, call.params.oeeType))[call.need('dataType')] ?? '');
const stopReason = (call: Call) => detail(call, (times) => percent(lostFor(call.plant, times, call.need('stopReasonId'))));

export default inUsersLanguage([
  get(reports('getOEEReportYearRange'), ({ store }) => {
    const year = new Date(store.clock.today).getFullYear();
    return [String(year - 1), String(year)];
  }),
  get(reports('countOEEReportData'), (call) => {
    const { plant, params, store } = call;
    const { clock } = store;
    const year = params.year ?? String(new Date(clock.today).getFullYear());
    const spans = spansOf(year, clock.now());
    // Measured over all spans together, so the yearly figure need not equal the mean of the
    // monthly ones.
    const whole = effectivenessOf(plant, spans, params.oeeType);
    // Worked out once for each month, since every one of the four indicators below reads from the
    // same results.
    const months = spans.map((span) => indicatorsOf(effectivenessOf(plant, [span], params.oeeType)));
    return {
      date: year,
      avgCycleTime: (whole.cycle / second).toFixed(1),
      chartData: Object.entries(indicatorsOf(whole)).map(([cId, avgValue]) => ({
        cId,
        avgValue,
        data: spans.map(({ title }, n) => ({ month: title, value: months[n]![cId] })),
      })),
    };
  }),
  get(reports('countOEEReportDataDetail'), indicator),
  get(reports('countOEEReportMonthDataDetail'), indicator),
  get(reports('countOEEReportDataForStopReason'), stopReason),
  get(reports('countOEEReportMonthDataForStopReason'), stopReason),
]);
