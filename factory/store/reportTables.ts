import { day } from './Clock';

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

export interface Span {
  /** On a chart and in a head. */
  title: string;
  from: number;
  to: number;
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
  return spans.filter(({ from }) => from < now).map((span) => ({ ...span, to: Math.min(span.to, now) }));
}

/** The days that a tag such as "the last 7 days" stands for, or those that were sent with it. */
export function periodOf(today: number, days: number, from?: string, to?: string): [number, number] {
  const at = (text: string) => new Date(text.slice(0, 10)).setHours(0, 0, 0, 0);
  return from && to ? [at(from), at(to) + day] : [today - days * day, today];
}
