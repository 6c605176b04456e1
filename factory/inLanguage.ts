import type { Call } from './area';

/** What the server calls things for whoever has not chosen Chinese, where the app has no text for it. */
const english: Record<string, string | undefined> = {
  生产信息: 'Production information',
  计划单号: 'Plan order No.',
  订单编号: 'Order No.',
  '完成数量/任务数量': 'Completed/assigned',
  '合格/次品/报工（当班）': 'Good/defective/reported (shift)',
  '合格/次品/报工（累计）': 'Good/defective/reported (total)',
  '采集/次品/报工（当班）': 'Counted/defective/reported (shift)',
  '采集/次品/报工（累计）': 'Counted/defective/reported (total)',
  产品编号: 'Product number',
  产品名称: 'Product name',
  模具编号: 'Mold number',
  模具名称: 'Mold name',
  '单模产量(标准/实际)': 'Cavities (standard/actual)',
  目前合模数: 'Shots so far',
  工序类型: 'Process type',
  工序名称: 'Process name',
  程序编号: 'Program number',
  程序名称: 'Program name',
  任务开工时间: 'Task start time',
  实际开工时间: 'Actual start time',
  切单人: 'Started by',
  产品重量: 'Product weight',
  客户名称: 'Client name',
  材料名称: 'Material name',
  色粉名称: 'Toner name',
  色粉编号: 'Toner number',
  任务单号: 'Task number',
  计划交期: 'Delivery date',
  产品备注: 'Product remarks',
  计划备注: 'Plan remarks',
  设备信息: 'Machine information',
  设备型号: 'Machine model',
  所属车间: 'Workshop',
  料筒温度: 'Barrel temperature',
  '料筒中段，每 10 秒采集一次': 'Middle of the barrel, read every 10 seconds',
  射出压力: 'Injection pressure',
  周期: 'Cycle',
  主轴转速: 'Spindle speed',
  详细参数: 'Detailed parameters',
  工位参数: 'Station parameters',
  操作手册: 'Operating manual',
  查看: 'View',
  今日运行: 'Running today',
  // The fields of a card in the machine list.
  机台名称: 'Machine',
  订单号: 'Order No.',
  产品颜色: 'Product color',
  操作员: 'Operator',
  计划数: 'Planned',
  完成数: 'Completed',
  剩余数: 'Remaining',
  当前周期: 'Current cycle',
  标准周期: 'Standard cycle',
  达成率: 'Progress',
  暂无任务: 'No task',
  // The columns of production records.
  班次: 'Shift',
  合格数: 'Good',
  次品数: 'Defective',
  合格率: 'Good rate',
  '平均周期(s)': 'Average cycle (s)',
  开始时间: 'Start time',
  结束时间: 'End time',
  设备名称: 'Machine name',
};

const toEnglish = (text: string) => english[text] ?? text.replace(/^(\d+)小时(\d+)分$/, '$1 h $2 min');

/** An answer with its captions in the user's language. Ids stay Chinese in every language. */
export function inLanguage<T>({ params: { language = 'ch' } }: Pick<Call, 'params'>, answer: T): T {
  if (language === 'ch') return answer;
  return JSON.parse(JSON.stringify(answer), (key, value) =>
    typeof value === 'string' && !/id$/i.test(key) ? toEnglish(value) : value,
  );
}
