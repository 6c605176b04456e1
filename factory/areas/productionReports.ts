/*
 * Works out the report figures on output, plans, punctuality, electricity and standstill. Most
 * routes first turn the request into a period, with periodFor for recent days or spansOf for the
 * parts of a month or year. They then ask the ledger, the plans or the energy figures about each
 * period and shape the result as a list, a page or a table. Only the bounds of the completion
 * rates are stored here; the other figures are computed on every request.
 */
import { type Call, get, Page, post } from '../area';
import { mouldName, stopReasons, stopStateOf } from '../store/catalogue';
import { hour, toMinute } from '../store/Clock';
import { energyOfAll } from '../store/energy';
import { punctualityOf } from '../store/figures';
import type { Scope, Stop } from '../store/Ledger';
import type { Plant } from '../store/Plant';
import { beforeToday, daysOf, ownDays, rank, spansOf, tableOf, type Time, withToday } from '../store/reportTables';
import { kept } from '../store/Store';
import { sum } from '../store/sum';
import type { Task } from '../store/Task';
import { inUsersLanguage } from '../words';
import { planStateOf } from './plans';

/**
 * Sorts by any numeric field, largest first, and not just by time. It returns a new array, and
 * rows with equal values keep their order.
 */
const latestFirst = <T extends object>(rows: T[], key: keyof T) => rows.toSorted((a, b) => Number(b[key]) - Number(a[key]));

type Thing = { id: string; name: string; scope: Scope };
/**
 * Brings products, moulds and machines to one shape, so that output() can treat them alike. The
 * scope is the part of the ledger query that narrows it to that one thing.
 */
const things: Record<string, (call: Call) => Thing[]> = {
  Product: ({ plant }) => plant.products.map((product) => ({ id: product.id, name: product.name, scope: { product } })),
  Mold: ({ plant }) => plant.moulds.map((mould) => ({ id: mould.id, name: mouldName(mould), scope: { mould } })),
  Device: ({ plant }) => plant.machines.map((machine) => ({ id: machine.id, name: machine.name, scope: { machine } })),
};

/** A month by its days, or a year by its months. */
const output = (of: string) => (call: Call) => {
  const { params, need, store, plant } = call;
  // Without a month the text is the year alone, which gives a span for each month; with one it is
  // year and month, which gives the days.
  const spans = spansOf([need('year'), params.month].filter(Boolean).join('-'), store.clock.now());
  const rows = things[of]!(call)
    .filter(({ id }) => !params.rId || id === params.rId)
    .map(({ id, name, scope }) => {
      const values = spans.map(({ from, to }) => plant.ledger.made({ ...scope, from, to }));
      // The total stands in front, so the value of span i is at i + 1. Spans of 2 and 3 give [5,
      // 2, 3], and the chart's sums have to skip the first place.
      return { rId: id, name, values: [sum(values), ...values] };
    });
  return {
    chartXList: spans.map(({ title }) => ({ title })),
    chartYList: spans.map((_, i) => ({ value: sum(rows.map(({ values }) => values[i + 1]!)) })),
    ...tableOf([{ title: '名称' }, { title: '合计' }, ...spans.map(({ title }) => ({ title }))], rows),
  };
};

/** Today, the last 7 or 30 days, or the user's own: some reports send these with every tag. */
const periodFor = ({ store, params }: Call, tag: string) =>
  (tag === '3' && ownDays(params.startTime, params.endTime)) || withToday(store.clock, [1, 7][Number(tag)] ?? 30);

/**
 * Rounded to whole units with commas between thousands: 1234.6 becomes "1,235 kWh".
 */
export const energyIn = ({ machines }: Plant, time: Time) =>
  `${Math.round(energyOfAll(machines, [time])).toLocaleString('en')} kWh`;

/** What electricity costs from one hour to another: the most, more, as usual, or the least. */
const tariffs: [name: string, from: number, to: number][] = [
  ['谷', 0, 8],
  ['峰', 8, 11],
  ['平', 11, 17],
  ['峰', 17, 19],
  ['尖', 19, 21],
  ['平', 21, 23],
  ['谷', 23, 24],
];
/**
 * Gives the hours of one tariff on every day of the span; '峰' gives two stretches a day, 8 to 11
 * and 17 to 19. The table covers 0 to 24 without gap or overlap, which is why the four tariffs
 * together make up the whole use.
 */
const timesOf = (tariff: string, span: Time) =>
  daysOf(span).flatMap(({ from }) =>
    tariffs.filter(([name]) => name === tariff).map(([, first, last]) => ({ from: from + first * hour, to: from + last * hour })),
  );

/**
 * Kept as text, in the form in which the settings are sent and returned.
 */
const bounds = kept(() => ({ operatingMin: '40', operatingMax: '80', completionMin: '40', completionMax: '80' }));

/** What was planned in a time, but for the parts of products that were planned as a whole. */
export const plansIn = ({ plans }: Plant, { from, to }: Time) =>
  plans.filter(({ parent, createdAt }) => !parent && createdAt >= from && createdAt < to);

const ranking = (field: 'planQty' | 'planNum') => (call: Call) => {
  // Tag '0' stands for one day and '1' for seven. Tag '3' takes the user's own days, and if there
  // are none it falls back to thirty, as other tags do.
  const plans = plansIn(call.plant, periodFor(call, call.need('timeType')));
  const rows = call.plant.products.map((product) => {
    const own = plans.filter((plan) => plan.product === product);
    // Two plans of 100 and 50 count as 2 by number and as 150 by quantity. Products without plans
    // stay in the ranking with 0.
    const value = field === 'planNum' ? own.length : sum(own.map(({ quantity }) => quantity));
    return { productName: product.name, productNo: product.no, [field]: value };
  });
  return new Page(latestFirst(rows, field), call.need('currentPage'), 10);
};

/**
 * One and a half hours become "1.5h".
 */
const inHours = (time: number) => `${(time / hour).toFixed(1)}h`;
const timeOf = ({ time }: Stop) => time;
/** How long machines stood still. */
export const stoppedIn = ({ ledger }: Plant, time: Scope) => inHours(sum(ledger.stops(time).map(timeOf)));

/** CNC and assembly share a path: the app says which of them it is. */
const ofStops = (name: string, answer: (call: Call) => unknown) =>
  ['v1', 'nimbra_cnc_report_handle/v1'].map((path) => get(`${path}/GET/${name}`, answer));

export default inUsersLanguage([
  get('{v3,nimbra_cnc_report_handle/v2/{cnc,assembly}}/GET/getProductReport', (call) => {
    const { from, to } = periodFor(call, call.need('dateType'));
    const { products: all, ledger } = call.plant;
    const products = all.map((product) => ({ productName: product.name, qty: ledger.made({ product, from, to }) }));
    // Products with nothing made are left out of the list, which does not alter the total.
    return {
      totalQty: sum(products.map(({ qty }) => qty)),
      productList: latestFirst(products, 'qty').filter(({ qty }) => qty),
    };
  }),
  get('{v3,nimbra_cnc_report_handle/v2/{cnc,assembly}}/GET/getProductOutput', output('Product')),
  get('v3/GET/getMoldOutput', output('Mold')),
  get('v3/GET/getDeviceOutput', output('Device')),

  get('v2/GET/getPlanReportPlanQty', (call) => {
    const plans = plansIn(call.plant, periodFor(call, call.need('timeType')));
    const states = plans.map((plan) => planStateOf(call, plan));
    // States '1' and '3' are both shown as in production.
    const titles = { 待排产: ['0'], 生产中: ['1', '3'], 已完工: ['2'] };
    return Object.entries(titles).map(([title, wanted]) => {
      const qty = states.filter((state) => wanted.includes(state)).length;
      // With no plans the divisor becomes 1, so each share reads "0.0%" instead of NaN. One plan
      // of three gives "33.3%".
      return { title, qty, percent: `${((qty / (plans.length || 1)) * 100).toFixed(1)}%` };
    });
  }),
  get('v2/GET/getProductPlanQtyRanking', ranking('planQty')),
  get('v2/GET/getProductPlanNumberRanking', ranking('planNum')),
  get('v2/GET/getPlannedOrCompletedQuantityStatement', (call) => {
    const { plant, params, need, store } = call;
    const spans = spansOf(need('time'), store.clock.now());
    const isPlanned = need('qtyType') === '0';
    const rows = plant.products
      .filter(({ id }) => !params.productId || id === params.productId)
      .map((product) => ({
        rId: product.id,
        name: product.name,
        values: spans.map((span) => {
          // Output comes from the ledger by when it was made, planned quantity from the plans by
          // when they were created. plansIn includes the start of a span and excludes its end, so
          // a plan on the border of two adjoining spans counts once.
          if (!isPlanned) return plant.ledger.made({ product, from: span.from, to: span.to });
          const plans = plansIn(plant, span).filter((plan) => plan.product === product);
          return sum(plans.map(({ quantity }) => quantity));
        }),
      }));
    const page = new Page(rows, need('currentPage'), 20);
    // The page's rows are replaced by a table of just those rows, while the paging fields stay for
    // the app.
    return Object.assign(page, {
      data: tableOf([{ title: '产品名称' }, ...spans.map(({ title }) => ({ title }))], page.data as typeof rows),
    });
  }),

  get('v3/GET/getTaskReportTaskSheetQuantityData', (call) => {
    const { plant, store } = call;
    const { clock } = store;
    const chosen = periodFor(call, call.need('timeType'));
    const count = (fits: (task: Task) => boolean) => plant.tasks.filter(fits).length;
    const toBeProduced = count(({ state }) => state < '2');
    const qtyProduction = count(({ state }) => state === '2');
    // Tasks that have not ended count as ended at 0, which lies before any chosen period. Only
    // this count depends on the period; the two above cover all tasks as they stand now.
    const completed = count(({ endedAt = 0 }) => endedAt >= chosen.from && endedAt < chosen.to);
    // Turns a fraction into a percentage with one decimal: 0.8764 becomes 876 and then 87.6.
    const rate = (time: Time, end: 'start' | 'end') => Math.round(punctualityOf(plant, time, end) * 1000) / 10;
    const averages = (time: Time) => ({
      averageOperatingRate: rate(time, 'start'),
      averageCompletionRate: rate(time, 'end'),
    });
    const dateOf = ({ from }: Time, between: string) => toMinute(from).slice(5, 10).replace('-', between);
    const today = withToday(clock, 1);
    const week = withToday(clock, 7);
    // Despite its name, statistics_30day follows the chosen period, which may be one day, seven or
    // the user's own. Today and the last seven days are the same whatever was chosen.
    return {
      taskState: {
        totalQtyTaskSheets: toBeProduced + qtyProduction + completed,
        toBeProduced,
        qtyProduction,
        completed,
      },
      statistics_today: { punctualityRate: rate(today, 'start'), timelyCompletionRate: rate(today, 'end') },
      statistics_7day: {
        ...averages(week),
        operatingArray: daysOf(week).map((one) => ({
          date: dateOf(one, '/'),
          operatingUseRate: rate(one, 'start'),
          completionUseRate: rate(one, 'end'),
        })),
      },
      statistics_30day: {
        ...averages(chosen),
        operatingArray: daysOf(chosen).map((one) => ({ date: dateOf(one, '-'), useRate: rate(one, 'start') })),
        completionData: daysOf(chosen).map((one) => ({ date: dateOf(one, '-'), useRate: rate(one, 'end') })),
      },
    };
  }),
  get('v2/GET/getCompletionRateRuleSettings', ({ store }) => bounds(store)),
  post('v2/POST/taskSheetCompletionRateSetting', ({ store, need }) => {
    // The keys come from the stored settings, so all four bounds are asked for and nothing else
    // that was sent gets in.
    for (const key of Object.keys(bounds(store)) as (keyof ReturnType<typeof bounds>)[]) bounds(store)[key] = need(key);
    return {};
  }),

  get('nimbra_equ_rinfo/v1/GET/getElectricStatements', (call) => {
    const { plant, store, need } = call;
    const { clock } = store;
    const now = new Date(clock.now());
    // '0' shows this month by its days, and any other value this year by its months.
    const spans = spansOf(need('dateType') === '0' ? toMinute(clock.now()).slice(0, 7) : String(now.getFullYear()), clock.now());
    const used = (...times: Time[]) => energyOfAll(plant.machines, times);
    const thisMonth = new Date(now.getFullYear(), now.getMonth(), 1).getTime();
    // In January the month becomes -1, which Date takes as December of the year before.
    const lastMonth = new Date(now.getFullYear(), now.getMonth() - 1, 1).getTime();
    return {
      electricStatementList: [
        { title: '昨日用电量', value: energyIn(plant, beforeToday(clock, 1)) },
        { title: '本月用电量', value: energyIn(plant, { from: thisMonth, to: clock.now() }) },
        { title: '上月用电量', value: energyIn(plant, { from: lastMonth, to: thisMonth }) },
      ],
      electricProportionList: ['尖', '峰', '平', '谷'].map((title) => {
        // The part of the use that falls in this tariff's hours: 30 of 120 gives 25. If nothing
        // was used the divisor is 1 and the share 0. Each share is rounded by itself, so the four
        // may not add up to exactly 100.
        const value = used(...spans.flatMap((span) => timesOf(title, span))) / (used(...spans) || 1);
        return { title, value: Math.round(value * 100) };
      }),
      electricCompareList: spans.map((span) => ({ title: span.title, value: Math.round(used(span)) })),
    };
  }),

  ...ofStops('getMachineStopReport', (call) => {
    const time = periodFor(call, call.need('timeType'));
    const stops = call.plant.ledger.stops(time);
    const reasons = stopReasons(call.store.names, call.type);
    const byReason = rank(stops, ({ reasonId }) => reasons.find(({ id }) => id === reasonId)?.name, timeOf);
    const byState = rank(stops, (stop) => stopStateOf(stop).name, timeOf);
    // The total covers all stops, but only the first five reasons are listed, so their durations
    // can add up to less.
    return {
      totalTime: stoppedIn(call.plant, time),
      stopReasonList: byReason.slice(0, 5).map(([stopReason, time]) => ({ stopReason, duration: inHours(time) })),
      stopStateList: byState.map(([stopState, time]) => ({ stopState, duration: inHours(time) })),
    };
  }),
  ...ofStops('getMachineStopReportDetails', (call) => {
    const { plant, params, need, store } = call;
    // Required in the request, though the spans follow from the date alone.
    need('selectType');
    const spans = spansOf(need('date'), store.clock.now());
    const rows = plant.machines
      .filter(({ id }) => !params.machineId || id === params.machineId)
      .map((machine) => ({
        rId: machine.id,
        name: machine.name,
        values: spans.map(({ from, to }) => stoppedIn(plant, { machine, from, to })),
      }));
    // The heads are in the order of the cells: the machine's name, then one column for each span.
    return tableOf([{ title: '设备名称' }, ...spans.map(({ title }) => ({ title }))], rows);
  }),
]);
