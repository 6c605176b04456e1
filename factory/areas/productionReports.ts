import { type Call, get, Page, post } from '../area';
import { mouldName } from '../store/catalogue';
import { day, hour, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import type { Scope } from '../store/Ledger';
import { type Machine, State } from '../store/Machine';
import { periodOf, type Span, spansOf, tableOf } from '../store/reportTables';
import { kept } from '../store/Store';
import { inUsersLanguage } from '../words';

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
const latestFirst = <T extends object>(rows: T[], key: keyof T) => rows.toSorted((a, b) => Number(b[key]) - Number(a[key]));

type Thing = { id: string; name: string; scope: Scope };
const things: Record<string, (call: Call) => Thing[]> = {
  Product: ({ plant }) => plant.products.map((product) => ({ id: product.id, name: product.name, scope: { product } })),
  Mold: ({ plant }) => plant.moulds.map((mould) => ({ id: mould.id, name: mouldName(mould), scope: { mould } })),
  Device: ({ plant }) => plant.machines.map((machine) => ({ id: machine.id, name: machine.name, scope: { machine } })),
};

/** A month by its days, or a year by its months. */
const output = (of: string) => (call: Call) => {
  const { params, need, store, plant } = call;
  const spans = spansOf([need('year'), params.month].filter(Boolean).join('-'), store.clock.now());
  const rows = things[of]!(call)
    .filter(({ id }) => !params.rId || id === params.rId)
    .map(({ id, name, scope }) => {
      const values = spans.map(({ from, to }) => plant.ledger.made({ ...scope, from, to }));
      return { rId: id, name, values: [sum(values), ...values] };
    });
  return {
    chartXList: spans.map(({ title }) => ({ title })),
    chartYList: spans.map((_, i) => ({ value: sum(rows.map(({ values }) => values[i + 1]!)) })),
    ...tableOf([{ title: '名称' }, { title: '合计' }, ...spans.map(({ title }) => ({ title }))], rows),
  };
};

/** Today, the last 7 or 30 days, or those that were sent. */
function periodFor({ store, params }: Call, tag: string) {
  const { today } = store.clock;
  if (tag === '0') return [today, store.clock.now()] as const;
  return periodOf(today, tag === '1' ? 7 : 30, params.startTime, params.endTime);
}

const bounds = kept(() => ({ operatingMin: '40', operatingMax: '80', completionMin: '40', completionMax: '80' }));

/** How punctual a day was, in percent. */
const punctual = (what: string, at: number) => Math.round(dice(what, new Date(at).toDateString()).between(35, 98) * 10) / 10;

const ranking = (field: 'planQty' | 'planNum') => (call: Call) => {
  const plans = call.plant.plans.filter(({ parent }) => !parent);
  const rows = call.plant.products.map(({ id, name, no }) => {
    const own = plans.filter(({ product }) => product.id === id);
    const value = field === 'planNum' ? own.length : sum(own.map(({ quantity }) => quantity));
    return { productName: name, productNo: no, [field]: value };
  });
  return new Page(latestFirst(rows, field), call.need('currentPage'), 10);
};

const stopNames: Partial<Record<State, string>> = { [State.idle]: '空闲', [State.fault]: '故障', [State.offline]: '未连接' };
const stoppedIn = (machine: Machine, { from, to }: Pick<Span, 'from' | 'to'>, state?: string) =>
  sum(
    machine
      .stretches(from, to)
      .filter((stretch) => (state ? stretch.state === state : stretch.state !== State.working))
      .map((stretch) => stretch.to - stretch.from),
  ) / hour;

/** CNC and assembly share a path: the app says which of them it is. */
const ofStops = (name: string, answer: (call: Call) => unknown) =>
  ['v1', 'nimbra_cnc_report_handle/v1'].map((path) => get(`${path}/GET/${name}`, answer));

export default inUsersLanguage([
  get('{v3,nimbra_cnc_report_handle/v2/{cnc,assembly}}/GET/getProductReport', (call) => {
    const [from, to] = periodFor(call, call.need('dateType'));
    const { products: all, ledger } = call.plant;
    const products = all.map((product) => ({ productName: product.name, qty: ledger.made({ product, from, to }) }));
    return {
      totalQty: sum(products.map(({ qty }) => qty)),
      productList: latestFirst(products, 'qty').filter(({ qty }) => qty),
    };
  }),
  get('{v3,nimbra_cnc_report_handle/v2/{cnc,assembly}}/GET/getProductOutput', output('Product')),
  get('v3/GET/getMoldOutput', output('Mold')),
  get('v3/GET/getDeviceOutput', output('Device')),

  get('v2/GET/getPlanReportPlanQty', ({ plant }) => {
    const plans = plant.plans.filter(({ parent }) => !parent);
    const stateOf = (plan: (typeof plans)[number]) => {
      const states = plant.tasks.filter((task) => task.plan === plan).map(({ state }) => state);
      return states.length === 0 ? '待排产' : states.every((state) => state === '3') ? '已完工' : '生产中';
    };
    return ['待排产', '生产中', '已完工'].map((title) => {
      const qty = plans.filter((plan) => stateOf(plan) === title).length;
      return { title, qty, percent: `${((qty / plans.length) * 100).toFixed(1)}%` };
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
        values: spans.map(({ from, to }) => {
          if (!isPlanned) return plant.ledger.made({ product, from, to });
          const tasks = plant.tasks.filter(
            (task) => task.product === product && task.plannedStart >= from && task.plannedStart < to,
          );
          return sum(tasks.map(({ quantity }) => quantity));
        }),
      }));
    const page = new Page(rows, need('currentPage'), 20);
    return Object.assign(page, {
      data: tableOf([{ title: '产品名称' }, ...spans.map(({ title }) => ({ title }))], page.data as typeof rows),
    });
  }),

  get('v3/GET/getTaskReportTaskSheetQuantityData', (call) => {
    const { plant, store } = call;
    const { today } = store.clock;
    const count = (...states: string[]) => plant.tasks.filter(({ state }) => states.includes(state)).length;
    const [from, to] = periodFor(call, call.need('timeType'));
    const lastDays = (first: number, end: number) =>
      Array.from({ length: Math.max(1, Math.round((end - first) / day)) }, (_, i) => first + i * day);
    const dateOf = (at: number, between: string) => toMinute(at).slice(5, 10).replace('-', between);
    const month = lastDays(from, to);
    const averages = (days: number[]) => ({
      averageOperatingRate: (sum(days.map((at) => punctual('start', at))) / days.length).toFixed(1),
      averageCompletionRate: (sum(days.map((at) => punctual('end', at))) / days.length).toFixed(1),
    });
    const week = lastDays(today - 7 * day, today);
    return {
      taskState: {
        totalQtyTaskSheets: plant.tasks.length,
        toBeProduced: count('0', '1'),
        qtyProduction: count('2'),
        completed: count('3'),
      },
      statistics_today: { punctualityRate: punctual('start', today), timelyCompletionRate: punctual('end', today) },
      statistics_7day: {
        ...averages(week),
        operatingArray: week.map((at) => ({
          date: dateOf(at, '/'),
          operatingUseRate: punctual('start', at),
          completionUseRate: punctual('end', at),
        })),
      },
      statistics_30day: {
        ...averages(month),
        operatingArray: month.map((at) => ({ date: dateOf(at, '-'), useRate: punctual('start', at) })),
        completionData: month.map((at) => ({ date: dateOf(at, '-'), useRate: punctual('end', at) })),
      },
    };
  }),
  get('v2/GET/getCompletionRateRuleSettings', ({ store }) => bounds(store)),
  post('v2/POST/taskSheetCompletionRateSetting', ({ store, need }) => {
    for (const key of Object.keys(bounds(store)) as (keyof ReturnType<typeof bounds>)[]) bounds(store)[key] = need(key);
    return {};
  }),

  get('nimbra_equ_rinfo/v1/GET/getElectricStatements', (call) => {
    const { plant, store, need } = call;
    const { clock } = store;
    const now = new Date(clock.now());
    const spans = spansOf(need('dateType') === '0' ? toMinute(clock.now()).slice(0, 7) : String(now.getFullYear()), clock.now());
    const used = (from: number, to: number) => sum(plant.machines.map((machine) => machine.worked(from, to))) / hour / 0.12;
    const text = (kilowattHours: number) => Math.round(kilowattHours).toLocaleString('en');
    const thisMonth = new Date(now.getFullYear(), now.getMonth(), 1).getTime();
    const lastMonth = new Date(now.getFullYear(), now.getMonth() - 1, 1).getTime();
    return {
      electricStatementList: [
        { title: '昨日用电量', value: `${text(used(clock.today - day, clock.today))} kWh` },
        { title: '本月用电量', value: `${text(used(thisMonth, clock.now()))} kWh` },
        { title: '上月用电量', value: `${text(used(lastMonth, thisMonth))} kWh` },
      ],
      electricProportionList: Object.entries({ 尖: 8, 峰: 34, 平: 36, 谷: 22 }).map(([title, value]) => ({ title, value })),
      electricCompareList: spans.map(({ title, from, to }) => ({ title, value: Math.round(used(from, to)) })),
    };
  }),

  ...ofStops('getMachineStopReport', (call) => {
    const [from, to] = periodFor(call, call.need('timeType'));
    const hours = (state?: string) => sum(call.plant.machines.map((machine) => stoppedIn(machine, { from, to }, state)));
    const all = hours();
    const reasons = [0, 1, 2, 4, 5].map((reason, i) => ({
      stopReason: call.store.names.stopReasons[reason],
      duration: `${(all * [0.28, 0.22, 0.17, 0.12, 0.08][i]!).toFixed(1)}h`,
    }));
    return {
      totalTime: `${all.toFixed(1)}h`,
      stopReasonList: reasons,
      stopStateList: Object.entries(stopNames)
        .map(([state, stopState]) => ({ stopState, time: hours(state) }))
        .toSorted((a, b) => b.time - a.time)
        .map(({ stopState, time }) => ({ stopState, duration: `${time.toFixed(1)}h` })),
    };
  }),
  ...ofStops('getMachineStopReportDetails', (call) => {
    const { plant, params, need, store } = call;
    need('selectType');
    const spans = spansOf(need('date'), store.clock.now());
    const rows = plant.machines
      .filter(({ id }) => !params.machineId || id === params.machineId)
      .map((machine) => ({
        rId: machine.id,
        name: machine.name,
        values: spans.map((span) => `${stoppedIn(machine, span).toFixed(1)}h`),
      }));
    return tableOf([{ title: '设备名称' }, ...spans.map(({ title }) => ({ title }))], rows);
  }),
]);
