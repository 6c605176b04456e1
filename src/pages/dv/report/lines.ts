import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import type { ApiRequest } from '@/network/Api';
import { convert } from '@/network/convert';

export interface Figure {
  label: string;
  value: string;
  /** How it is reckoned. */
  tip?: string;
}

export interface Bar {
  title: string;
  /** At the right end: the value as people read it. */
  label: string;
  value: number;
  /** Of the longest bar. */
  most: number;
  color?: string;
  /** A second part of the bar, in another colour. */
  secondValue?: number;
}

/** What a report consists of, from the top down. */
export type ReportLine =
  | { figures: Figure[]; period?: string }
  | { heading: string }
  | { bar: Bar }
  | { parts: Bar[] }
  | { table: LmtReportEntity };

/** There is no heading over nothing. */
export const under = (heading: string | undefined, lines: ReportLine[]): ReportLine[] =>
  heading && lines.length ? [{ heading }, ...lines] : lines;

/** A ranking as one bar that is divided among its parts. */
export function divided(lines: ReportLine[]): ReportLine[] {
  const parts = lines.flatMap((line) => ('bar' in line ? line.bar : []));
  return parts.length && parts.length === lines.length ? [{ parts }] : lines;
}

/** A number as the server writes it, with its unit perhaps; 0 for what is none. */
export const numberIn = (text: string | null | undefined) => parseFloat(text?.replaceAll(',', '') ?? '') || 0;

/** The server writes some figures with their units, and others without. */
export const ensureUnit = (text: string, unit: string) => (/\d$/.test(text) ? text + unit : text);

/** What the server answers, put into lines. */
export const inLines = <T>(request: ApiRequest<T>, linesOf: (data: T) => ReportLine[]): ApiRequest<ReportLine[]> =>
  convert(request, ({ data, ...rest }) => ({ ...rest, data: data && linesOf(data) }));
