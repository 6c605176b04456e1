import { type Clock, day } from './Clock';

export interface Column {
  title: string;
  /** Under this, the table can be sorted. */
  titleId?: string;
}
export interface TableRow {
  name: string;
  values: (number | string)[];
  rId?: string;
  avgValue?: number;
}

/** A table as the app draws it: the first column holds the rows' names. */
export const tableOf = (
  columns: Column[],
  rows: TableRow[],
  cellOf: (value: number | string) => object = (value) => ({ value: String(value) }),
) => ({
  reportCate: columns.map(({ title, titleId = '-1' }) => ({ title, titleId })),
  reportData: rows.map(({ values, ...row }) => ({ ...row, data: values.map(cellOf) })),
});

/** Sorts rows by a column that is called by its place; "0" puts the highest first. */
export function sortRows(rows: TableRow[], titleId?: string, sort?: string) {
  if (!titleId) return rows;
  const place = Number(titleId);
  const way = sort === '0' ? -1 : 1;
  return rows.toSorted((a, b) => way * (parseFloat(String(a.values[place])) - parseFloat(String(b.values[place]))));
}

export interface Time {
  from: number;
  to: number;
}
export interface Span extends Time {
  /** On a chart and in a head. */
  title: string;
}

/** The months of `2024`, or the days of `2024-03`, as far as they have begun. */
export function spansOf(text: string, now: number): Span[] {
  const [year, month] = text.split('-').map(Number) as [number, number | undefined];
  const spans = month
    ? Array.from({ length: new Date(year, month, 0).getDate() }, (_, i) => {
        const from = new Date(year, month - 1, i + 1).getTime();
        return { title: `${month}-${i + 1}`, from, to: from + day };
      })
    : Array.from({ length: 12 }, (_, i) => ({
        title: `${i + 1}月`,
        from: new Date(year, i, 1).getTime(),
        to: new Date(year, i + 1, 1).getTime(),
      }));
  return spans.filter(({ from }) => from < now);
}

export const daysOf = ({ from, to }: Time): Time[] =>
  Array.from({ length: Math.ceil((to - from) / day) }, (_, n) => ({ from: from + n * day, to: from + (n + 1) * day }));

/** The days that somebody has named himself, both included. */
export function ownDays(first?: string, last?: string): Time | undefined {
  const begin = (text: string) => new Date(text.slice(0, 10)).setHours(0, 0, 0, 0);
  return first && last ? { from: begin(first), to: begin(last) + day } : undefined;
}
/** So many days, of which today is the last. */
export const withToday = ({ today }: Clock, days: number): Time => ({ from: today - (days - 1) * day, to: today + day });
/** So many days, of which yesterday was the last. */
export const beforeToday = ({ today }: Clock, days: number): Time => ({ from: today - days * day, to: today });

/** How many there are of each name, the most first; what has none does not count. */
export function rank<T>(all: T[], nameOf: (one: T) => string | undefined, amountOf: (one: T) => number = () => 1) {
  const groups = new Map<string, number>();
  for (const one of all) {
    const name = nameOf(one);
    if (name) groups.set(name, (groups.get(name) ?? 0) + amountOf(one));
  }
  return [...groups].sort(([, a], [, b]) => b - a);
}
