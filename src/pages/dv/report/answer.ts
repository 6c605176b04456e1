import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ApiRequest } from '@/network/Api';
import { S } from '@/resources/S';
import { type Figure, inLines, numberIn, type ReportLine, under } from './lines';

// Some reports answer with fields that nobody has written down. What they say can be shown all the same: single values are figures, lists of
// records are rankings or tables.

type Values = Record<string, unknown>;
/** What fields are called on the screen, by a part of their names; the first that fits. */
export type Words = [part: RegExp, text: string][];

const isRecord = (value: unknown): value is Values => typeof value === 'object' && value !== null && !Array.isArray(value);
const isValue = (value: unknown) => typeof value === 'string' || typeof value === 'number';
const isNumber = (value: unknown) => isValue(value) && /^-?[\d.,]+\s?(%|h|kWh)?$/.test(String(value));
/** They are for the app, not for people. */
const isSilent = (name: string) =>
  /^(id|color|icon|imgs?|sort|type|max)$|(Id|Ids|Color|Icon|Imgs?|Sort|Type)$|^max[A-Z]/.test(name);

function usual(): Words {
  const t = S.loaded;
  return [
    [/product(no|code)$/i, t.product_no],
    [/mold(no|code)$/i, t.mold_no],
    [/(device|machine|mac)(no|code)$/i, t.equipment_number],
    [/product(name)?$/i, t.product_name],
    [/mold(name)?$/i, t.mold_name],
    [/(device|machine|mac)(name)?$/i, t.device_name],
    [/(\br|R)at(e|io)|[pP]ercent|[pP]roportion/, t.percent], // a duration has a "ratio", too
    [/(start|end|begin|finish).*time/i, t.time_label],
    [/hour|time(?!s$)|duration/i, t.duration],
    [/date|day|month/i, t.date],
    [/total/i, t.totalMaterial],
    [/qty|quantity|num|count|value|times$/i, t.material_info_num],
    [/name|title|reason|state/i, t.name_label],
  ];
}

/** The server's own name stays where no word is known, and where a word would stand for two fields. */
function titlesOf(names: string[], words: Words) {
  const all = [...words, ...usual()];
  const titles = names.map((name) => all.find(([part]) => part.test(name))?.[1] ?? name);
  return titles.map((title, i) => (titles.indexOf(title) === titles.lastIndexOf(title) ? title : `${title} ${names[i]}`));
}

const fieldsOf = (records: Values[]) =>
  [...new Set(records.flatMap(Object.keys))].filter((name) => !isSilent(name) && records.some((record) => isValue(record[name])));

const textOf = (value: unknown) => (typeof value === 'number' ? value.toLocaleString('en') : isValue(value) ? String(value) : '');
/** A number that is a name says so. */
const isCode = (name: string) => /(No|Code)$/.test(name);
const cellOf = (record: Values, name: string) => textOf(isCode(name) ? String(record[name] ?? '') : record[name]);

const tableOf = (records: Values[], names: string[], words: Words) =>
  LmtReportEntity.read({
    reportCate: titlesOf(names, words).map((title) => ({ title })),
    reportData: records.map((record) => ({
      data: names.map((name) => ({ value: cellOf(record, name), color: record.color })),
    })),
  });

/** Names with one number each are a ranking, also where a code stands beside the name. In a table, too, names come first, then codes. */
function linesOfList(list: Values[], words: Words, barColor?: string): ReportLine[] {
  if (!list.length) return [];
  const isNumeric = (name: string) => list.every((record) => !isValue(record[name]) || isNumber(record[name]));
  const place = (name: string) => (isCode(name) ? 1 : isNumeric(name) ? 2 : 0);
  const names = fieldsOf(list).sort((a, b) => place(a) - place(b));
  const amount = names.at(-1) ?? '';
  const isRanking = names.length === 2 || (names.length === 3 && place(names[1]!) < 2);
  if (!isRanking || !list.every((record) => isNumber(record[amount]))) return [{ table: tableOf(list, names, words) }];
  const most = Math.max(...list.map((record) => numberIn(cellOf(record, amount))));
  return list.map((record) => {
    const title = names.slice(0, -1).map((name) => cellOf(record, name));
    const label = cellOf(record, amount);
    const color = textOf(record.color) || barColor;
    return { bar: { title: title.filter(Boolean).join(' | '), label, value: numberIn(label), most, color } };
  });
}

/** Any answer from above: its figures, then its lists. `barColor` is for rankings to which the server gives none. */
export function linesOf(answer: unknown, words: Words = [], barColor?: string): ReportLine[] {
  if (Array.isArray(answer)) return linesOfList(answer.filter(isRecord), words, barColor);
  if (!isRecord(answer)) return [];
  if (Array.isArray(answer.reportCate)) return [{ table: LmtReportEntity.read(answer) }];
  const names = fieldsOf([answer]);
  const titles = titlesOf(names, words);
  const figures = names.map((name, i): Figure => ({ label: titles[i]!, value: textOf(answer[name]) }));
  const lists = Object.entries(answer).filter(([, value]) => (Array.isArray(value) ? value.some(isRecord) : isRecord(value)));
  return [
    ...(figures.length ? [{ figures }] : []),
    ...lists.flatMap(([name, list]) => {
      const heading = words.find(([part]) => part.test(name))?.[1];
      return under(heading, linesOf(list, words, barColor));
    }),
  ];
}

/** The same for what has been asked. */
export const inWords = (request: ApiRequest<unknown>, words?: Words, barColor?: string) =>
  inLines(request, (answer) => linesOf(answer, words, barColor));
