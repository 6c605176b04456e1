/*
 * Works out key figures of a plant and delivers them in two forms: monthly reports as HTML pages,
 * and JSON for the tiles and the summary in the app. A monthly report is described by a function
 * that returns a Month; monthlyReport picks the plant and the period, calls it and has page wrap
 * the result. The JSON routes compare a period with the same one a day earlier, for which
 * dayBefore and trend are shared. Rates are handled as shares of 1 throughout and become text only
 * at the end, through percent.
 */
import { factories } from '../accounts';
import { get, open, type OpenCall } from '../area';
import { day, toMinute } from '../store/Clock';
import { effectivenessOf, punctualityOf, useOf } from '../store/figures';
import { type Plant, plantTypes } from '../store/Plant';
import { beforeToday, type Time, withToday } from '../store/reportTables';
import { inLanguage } from '../words';
import { energyIn, plansIn, stoppedIn } from './productionReports';
import { inspectionsIn, repairsIn, upkeepIn, upkeepRate } from './upkeepReports';

/**
 * Takes a share, not a percentage: 0.1234 becomes 12.3%.
 */
const percent = (share: number) => `${(share * 100).toFixed(1)}%`;
/** Whether a figure has risen; what nobody sees does not count. */
const trend = (now: number, before: number) => Math.sign(Math.round((now - before) * 1000));
/**
 * Moves both ends by the same amount, so the length of the period stays the same.
 */
const dayBefore = ({ from, to }: Time): Time => ({ from: from - day, to: to - day });

const lastMonth = (today: number): Time => {
  // The day is set to the first before the month is changed. From 31 March, going back one month
  // directly would land in March again, as February has no 31st. In January the month becomes -1,
  // which Date turns into December of the year before.
  const to = new Date(today).setDate(1);
  return { from: new Date(to).setMonth(new Date(to).getMonth() - 1), to };
};

/**
 * Replaces & as well as <, so that a name containing something like &lt; is shown literally.
 * Quotes stay as they are, so the result belongs between tags and not in an attribute.
 */
const inHtml = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A page in the language of whoever asks. */
const page = (call: OpenCall, title: string, content: string) =>
  new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${inLanguage(call, title)}</title>
<style>body{font:15px/1.6 system-ui,sans-serif;margin:16px;color:#262626}h1{font-size:20px;margin:0}caption{padding-top:8px;font-size:16px;font-weight:600;text-align:left}a{color:#0a84ff}
p{margin:0 0 16px;color:#8c8c8c}b{display:block;font-size:32px;line-height:1.3;color:#0a84ff}table{width:100%;margin-top:16px;border-collapse:collapse}
td{padding:10px 0;border-bottom:1px solid #eee}td+td{text-align:right;font-weight:600}meter{display:block;width:100%}</style>
<h1>${inLanguage(call, title)}</h1>${content}`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );

const monthOf = ({ from }: Time) => toMinute(from).slice(0, 7);

/** What a monthly report says: its figures, the one that matters first, and who or what stands highest. */
interface Month {
  /**
   * The order matters: the first entry is shown large above the table and the rest become its
   * rows, so there must be at least one.
   */
  figures: [label: string, value: string][];
  ranking: string;
  /**
   * May come in any order and length; monthlyReport sorts it and keeps the five highest.
   */
  ranked: [name: string, value: number][];
}

/** A report on the last month of the plant that its address names. */
const monthlyReport = (name: string, title: string, read: (plant: Plant, month: Time) => Month) =>
  open.get(`/monthly/${name}.html`, (call) => {
    const { cloud, params } = call;
    // An unknown or missing plant falls back to the first factory, and an unknown systemType to
    // IMM, so the address always leads to a report.
    const factory = factories.find(({ path }) => path === params.plant) ?? factories[0]!;
    const type = plantTypes.find((type) => type === params.systemType) ?? 'IMM';
    const month = lastMonth(cloud.clock.today);
    const { figures, ranking, ranked } = read(cloud.store(factory.id).plants[type], month);
    const [main, ...others] = figures.map(([label, value]) => [inLanguage(call, label), value] as const);
    // Sorts the array of the Month in place, so `read` has to return a fresh one and not a list
    // that the store still uses.
    const best = ranked.sort(([, a], [, b]) => b - a).slice(0, 5);
    // HTML closes open cells and rows by itself when the next one begins, which is why the end
    // tags are missing.
    const rows = others.map(([label, value]) => `<tr><td>${label}<td>${value}`);
    // The bars are measured against the highest value: next to a best of 200, a value of 150 fills
    // three quarters.
    const places = best.map(
      ([label, value]) =>
        `<tr><td>${inHtml(label)}<meter value="${value}" max="${best[0]![1]}"></meter><td>${value.toLocaleString('en')}`,
    );
    return page(
      call,
      title,
      `<p>${monthOf(month)} · ${factory.name}</p>${main![0]}<b>${main![1]}</b><table>${rows.join('')}</table>
<table><caption>${inLanguage(call, ranking)}</caption>${places.join('')}</table>`,
    );
  });

export default [
  monthlyReport('enterprise', '企业运营分析报告', (plant, month) => {
    const { ledger, machines, products } = plant;
    // The whole month is handed over as one period in a list.
    const { whole, scrap } = effectivenessOf(plant, [month]);
    return {
      figures: [
        ['综合效率', percent(whole)],
        ['设备利用率', percent(useOf(machines, [month]))],
        ['总产量', ledger.made(month).toLocaleString('en')],
        ['合格率', percent(1 - scrap)],
        ['按时完成率', percent(punctualityOf(plant, month, 'end'))],
      ],
      ranking: '产品排行',
      ranked: products.map((product) => [product.name, ledger.made({ product, ...month })]),
    };
  }),
  monthlyReport('customReport', '系统使用报告', ({ ledger }, month) => {
    const reports = ledger.in(ledger.reports, month);
    // Users are told apart by name. Somebody without a report in that month does not appear, so
    // nobody in the ranking has zero.
    const reporters = [...new Set(reports.map(({ reporter }) => reporter))];
    return {
      figures: [
        ['活跃用户', String(reporters.length)],
        ['报工记录', reports.length.toLocaleString('en')],
        ['次品记录', ledger.in(ledger.defects, month).length.toLocaleString('en')],
      ],
      ranking: '报工记录',
      ranked: reporters.map((name) => [name, reports.filter(({ reporter }) => reporter === name).length]),
    };
  }),
  // Which plant it is about stands behind the #, which only the page itself can read.
  open.get('/dv_nimbra2_static_web/priceTool/', (call) =>
    page(call, '', `<script>location.replace('/monthly/former.html?' + location.hash.toLowerCase().split('?')[1])</script>`),
  ),
  open.get('/monthly/former.html', ({ params: { companyid, reporttype }, ...call }) => {
    // Here the factory is found by its id, whereas the link below names it by its path, as
    // monthlyReport expects. The parameter names are in lower case because the script above lowers
    // the whole address part before passing it on.
    const { path, isAbroad } = factories.find(({ id }) => id === companyid) ?? factories[0]!;
    const language = isAbroad ? 'en' : 'ch';
    // Any value of reporttype leads to the usage report; only its absence leads to the other.
    const name = reporttype ? 'customReport' : 'enterprise';
    const month = monthOf(lastMonth(call.cloud.clock.today));
    const link = `<a href="/monthly/${name}.html?language=${language}&plant=${path}">${month}</a>`;
    // The language chosen for the factory replaces the parameters of the call, so the heading
    // matches the report behind the link.
    return page({ ...call, params: { language } }, '历史报告', `<p>${link}`);
  }),

  // Each says what its report begins with when it is opened.
  get('{v4,nimbra_cnc_info_manage/v2/{cnc,assembly}}/GET/getReportAppSort', (call) => {
    const { plant, store, type } = call;
    const { ledger, machines } = plant;
    const { clock } = store;
    const today = withToday(clock, 1);
    const yesterday = beforeToday(clock, 1);
    const week = withToday(clock, 7);
    /** Beside it an arrow says whether it was less a day earlier, by the same hour. */
    const compared = (time: Time, figureOf: (time: Time) => number, textOf = percent) => {
      const figure = figureOf(time);
      // The earlier period ends at the present hour at the latest. At 10:00 today is set against
      // yesterday up to 10:00, since a full day would nearly always look better; a period that is
      // already over is compared in full.
      const before = dayBefore({ from: time.from, to: Math.min(time.to, clock.now()) });
      return { value: textOf(figure), level: String(trend(figure, figureOf(before))) };
    };
    // A day before the end of last month is its last day, for instance 29 February when asked in
    // March of a leap year.
    const monthly = { reportDate: toMinute(lastMonth(clock.today).to - day).slice(0, 10), hasHistoryReport: '1' };
    const year = { from: new Date(clock.today).setMonth(0, 1), to: clock.now() };
    // The keys look like whole numbers, and JavaScript lists such keys in ascending order. The app
    // therefore gets '109' first and then '200', '201' and so on, not the order written here.
    const tiles: Record<string, object> = {
      '210': monthly,
      '201': compared(yesterday, (time) => useOf(machines, [time])),
      '213': { value: String(inspectionsIn(call, today).length) },
      '207': { value: percent(effectivenessOf(plant, [today]).scrap) },
      '200': compared(
        today,
        (time) => ledger.made(time),
        (pieces) => pieces.toLocaleString('en'),
      ),
      '203': { value: percent(punctualityOf(plant, today, 'end')) },
      '202': { value: String(plansIn(plant, today).length) },
      '206': { value: percent(effectivenessOf(plant, [year]).whole) },
      '205': { value: upkeepRate(upkeepIn(call, 'device', week)) },
      '204': { value: String(repairsIn(call, 'device', today).length) },
      '211': { value: stoppedIn(plant, today) },
      ...(type !== 'ASSEMBLY' && { '109': { value: energyIn(plant, yesterday) } }),
      ...(type === 'IMM' && {
        '212': monthly,
        '209': { value: upkeepRate(upkeepIn(call, 'mold', week)) },
        '208': { value: String(repairsIn(call, 'mold', today).length) },
      }),
    };
    return { details: Object.entries(tiles).map(([appId, tile]) => ({ appId, ...tile })) };
  }),

  get('{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/getReportTotalData', ({ plant, store }) => {
    const yesterday = beforeToday(store.clock, 1);
    const use = useOf(plant.machines, [yesterday]);
    const ratesOf = (time: Time) => {
      const { time: inUse, performance, scrap } = effectivenessOf(plant, [time]);
      // `goal` joins the time in use with the performance: 0.8 and 0.9 give 0.72. Scrap is left
      // out of it and appears only in `good`.
      return { performance, goal: inUse * performance, good: 1 - scrap };
    };
    const [last, before] = [ratesOf(yesterday), ratesOf(dayBefore(yesterday))];
    // The mean of four shares as a percentage, hence 100 / 4. Shares of 0.8, 0.9, 0.7 and 0.96 add
    // up to 3.36 and give 84, which is level '0'. The level is taken from the unrounded value.
    const health = (use + last.performance + last.goal + last.good) * 25;
    // The difference has no sign; its direction is told by `vary`.
    const difference = (rate: 'goal' | 'good') => percent(Math.abs(last[rate] - before[rate]));
    // '1' means a fall, and '0' a rise or no visible change. From 0.9512 to 0.9508 is less than
    // half a tenth of a percent, which trend rounds to 0.
    const vary = (rate: 'goal' | 'good') => (trend(last[rate], before[rate]) < 0 ? '1' : '0');
    return {
      healthRate: health.toFixed(1),
      level: health > 85 ? '1' : health > 70 ? '0' : '-1',
      yesterdayMacRate: percent(use),
      macRateBeyond: '82%',
      yesterdayGoalRate: percent(last.goal),
      yesterdayGoalRateDiff: difference('goal'),
      yesterdayGoalRateVary: vary('goal'),
      yesterdayNonDefectiveRate: percent(last.good),
      yesterdayNonDefectiveRateDiff: difference('good'),
      yesterdayNonDefectiveRateVary: vary('good'),
      yesterdayProductionRate: percent(last.performance),
    };
  }),

  get('v2/GET/getEnterpriseReportAccessPath', ({ origin, params, type }) => ({
    reportUrl: `${origin}/monthly/${params.reportType ?? 'enterprise'}.html?language=${params.language}&plant=${params.plant}&systemType=${type}`,
  })),
];
