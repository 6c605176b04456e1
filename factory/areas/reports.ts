import { type Call, get, open, type OpenCall } from '../area';
import { day, hour } from '../store/Clock';
import { State } from '../store/Machine';
import type { Plant } from '../store/Plant';
import { inLanguage } from '../words';

const percent = (share: number) => `${(share * 100).toFixed(1)}%`;
const sum = <T>(all: T[], numberOf: (one: T) => number) => all.reduce((total, one) => total + numberOf(one), 0);

/** What the plant did on the day that began then. */
function dayOf({ machines, ledger }: Plant, from: number) {
  const scope = { from, to: from + day };
  const stretches = machines.filter(({ rests }) => !rests).flatMap((machine) => machine.stretches(from, from + day));
  const time = (...states: State[]) => sum(stretches, ({ state, from, to }) => (states.includes(state) ? to - from : 0));
  const run = [...new Set(ledger.runs(scope).map(({ task }) => task))];
  const { made, bad } = ledger.totals(scope);

  const worked = time(State.working);
  const stopped = time(State.fault);
  const utilization = worked / (machines.length * day);
  const goal = worked / (worked + stopped + time(State.idle));
  const good = made ? 1 - bad / made : 1;
  const efficiency = sum(run, ({ product, cycle }) => product.cycle / cycle) / run.length;
  return {
    run,
    stopped,
    pieces: made,
    utilization,
    goal,
    good,
    efficiency,
    oee: utilization * good * efficiency,
  };
}

const lastDays = ({ plant, store }: Call) => {
  const { today } = store.clock;
  return [dayOf(plant, today - day), dayOf(plant, today - 2 * day)] as const;
};

/** The last day of last month. */
function lastMonth(today: number) {
  const date = new Date(today);
  return new Date(date.getFullYear(), date.getMonth(), 0).toLocaleDateString('sv');
}

const page = (call: OpenCall, ...texts: [title: string, ...body: string[]]) => {
  const [title, ...body] = inLanguage(call, texts);
  return new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{font:15px/1.6 system-ui;margin:16px;color:#262626}h1{font-size:20px}p:nth-of-type(2){font-size:32px;font-weight:bold;color:#0a84ff}</style>
<h1>${title}</h1>${body.map((text) => `<p>${text}</p>`).join('')}`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
};

export default [
  open.get('/monthly/enterprise.html', (call) =>
    page(call, '企业运营分析报告', '综合效率', '78.3%', '较上月提升 2.1 个百分点，换模时间缩短 12%。'),
  ),
  open.get('/monthly/customReport.html', (call) =>
    page(call, '系统使用报告', '活跃用户', '46', '报工、点检与呼叫的使用次数均高于上月。'),
  ),
  open.get('/dv_nimbra2_static_web/priceTool/', (call) =>
    page(call, '历史报告', '<a href="/monthly/enterprise.html">上月报告</a>'),
  ),

  get('{v4,nimbra_cnc_info_manage/v2/{cnc,assembly}}/GET/getReportAppSort', (call) => {
    const { plant, store, type } = call;
    const [last, before] = lastDays(call);
    const rated = (appId: string, rate: 'utilization' | 'good' | 'oee') => ({
      appId,
      value: percent(last[rate]),
      level: String(Math.sign(Math.round((last[rate] - before[rate]) * 1000))),
    });
    const counted = (appId: string, count: number) => ({ appId, value: count.toLocaleString('en') });
    const monthly = (appId: string) => ({ appId, reportDate: lastMonth(store.clock.today), hasHistoryReport: '1' });
    return {
      details: [
        monthly('210'),
        ...(type === 'IMM' ? [monthly('212'), counted('209', 9), counted('208', 3)] : []),
        rated('201', 'utilization'),
        rated('207', 'good'),
        rated('206', 'oee'),
        { ...counted('200', last.pieces), level: String(Math.sign(last.pieces - before.pieces)) },
        counted('203', last.run.length),
        counted('202', plant.plans.length),
        counted('213', last.run.length * 3),
        counted('205', Math.ceil(plant.machines.length / 6)),
        counted('204', Math.ceil(plant.machines.length / 15)),
        { appId: '211', value: `${(last.stopped / hour).toFixed(1)}h` },
        ...(type === 'ASSEMBLY' ? [] : [{ appId: '109', value: `${Math.round(last.pieces / 40).toLocaleString('en')}kWh` }]),
      ],
    };
  }),

  get('{v2,nimbra_cnc_report_handle/v1/{cnc,assembly}}/GET/getReportTotalData', (call) => {
    const [last, before] = lastDays(call);
    const changed = (rate: 'goal' | 'good') => ({
      rate: percent(last[rate]),
      difference: percent(Math.abs(last[rate] - before[rate])),
      vary: last[rate] < before[rate] ? '1' : '0',
    });
    const goal = changed('goal');
    const good = changed('good');
    const health = (last.utilization + last.goal + last.good + last.efficiency) * 25;
    return {
      healthRate: health.toFixed(1),
      level: health > 85 ? '1' : health > 70 ? '0' : '-1',
      yesterdayMacRate: percent(last.utilization),
      macRateBeyond: '82%',
      yesterdayGoalRate: goal.rate,
      yesterdayGoalRateDiff: goal.difference,
      yesterdayGoalRateVary: goal.vary,
      yesterdayNonDefectiveRate: good.rate,
      yesterdayNonDefectiveRateDiff: good.difference,
      yesterdayNonDefectiveRateVary: good.vary,
      yesterdayProductionRate: percent(last.efficiency),
    };
  }),

  get('v2/GET/getEnterpriseReportAccessPath', ({ origin, params }) => ({
    reportUrl: `${origin}/monthly/${params.reportType ?? 'enterprise'}.html?language=${params.language}`,
  })),
];
