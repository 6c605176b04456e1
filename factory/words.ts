import { en } from '../src/resources/l10n/en';
import { ko } from '../src/resources/l10n/ko';
import { vi } from '../src/resources/l10n/vi';
import { zh } from '../src/resources/l10n/zh';
import type { Call } from './area';

type Key = keyof typeof zh;
const tables: Record<string, Partial<typeof zh>> = { en, vi, ko };

/** The app's texts in the language of whoever asks, for what the server words itself. */
export const wordsFor = ({ params }: Pick<Call, 'params'>): typeof zh => ({ ...zh, ...tables[params.language ?? ''] });

/** By what they say in Chinese. Where several say the same, the first counts. */
const keys = new Map<unknown, Key>(
  Object.entries(zh)
    .toReversed()
    .map(([key, text]) => [text, key as Key]),
);

/** What the server calls things that the app has no text for, for whoever has not chosen Chinese. */
const english: Record<string, string | undefined> = {
  '完成数量/任务数量': 'Completed/assigned',
  '合格/次品/报工（当班）': 'Good/defective/reported (shift)',
  '合格/次品/报工（累计）': 'Good/defective/reported (total)',
  '采集/次品/报工（当班）': 'Counted/defective/reported (shift)',
  '采集/次品/报工（累计）': 'Counted/defective/reported (total)',
  '单模产量(标准/实际)': 'Cavities (standard/actual)',
  程序编号: 'Program number',
  实际开工时间: 'Actual start time',
  切单人: 'Started by',
  计划交期: 'Delivery date',
  所属车间: 'Workshop',
  料筒温度: 'Barrel temperature',
  '料筒中段，每 10 秒采集一次': 'Middle of the barrel, read every 10 seconds',
  射出压力: 'Injection pressure',
  主轴转速: 'Spindle speed',
  工位参数: 'Station parameters',
  操作手册: 'Operating manual',
  今日运行: 'Running today',
  机台名称: 'Machine',
  订单号: 'Order No.',
  操作员: 'Operator',
  计划数: 'Planned',
  完成数: 'Completed',
  剩余数: 'Remaining',
  当前周期: 'Current cycle',
  暂无任务: 'No task',
  次品数: 'Defective',
  合格率: 'Good rate',
  降级使用: 'Sold as second choice',
};

/**
 * A text that stands in Chinese in the factory's own tables, or an answer full of them, in the user's language. Ids stay Chinese in every
 * language, and so does what has no translation.
 */
export function inLanguage<T>({ params: { language = 'ch' } }: Pick<Call, 'params'>, answer: T): T {
  if (language === 'ch') return answer;
  const translate = (text: string) => {
    const own = tables[language]?.[keys.get(text)!] ?? english[text];
    return own ?? text.replace(/^(\d+)小时(\d+)分$/, '$1 h $2 min');
  };
  return JSON.parse(JSON.stringify(answer), (key, value) =>
    typeof value === 'string' && !/id$/i.test(key) ? translate(value) : value,
  );
}
