import type { ApiRequest } from '@/network/Api';
import type { Action } from '@/page_kit/action/Action';
import type { Days } from '@/page_kit/list/Days';
import type { Filter } from '@/page_kit/list/Filter';
import type { Tab } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { ReportLine } from '../lines';
import type { Order } from '../Order';
import { type ReportController, reportDays } from '../ReportController';

/** What makes a report another one. */
export interface ReportKind {
  title: string;
  filters?: Filter[];
  days?: Days;
  /** Which days the figures are about, where `days` does not say it. */
  period?: () => string | null | undefined;
  /** Each has figures of its own. Their ids are their places. */
  tabs?: string[];
  /** The same, where all of them only rank or divide what the figures above them count. */
  rankings?: string[];
  order?: Order;
  /** The ways to further figures, from what shows. */
  foot?: (tab: string) => Action[];
  ask: (tab: string, page: number) => ApiRequest<ReportLine[]>;
}
export type MakeReport = (page: ReportController) => ReportKind;

export const tabsOf = (titles: string[]): Tab[] => titles.map((title, id) => ({ id: String(id), title }));

/** A button that leads to further figures. */
export const way = (text: string, open: () => Promise<unknown>): Action => ({ text, color: 'lineBlue', open });

/** Today, the last 7 or 30 days, or the user's own. */
export const untilToday = () => reportDays([S.loaded.today, S.loaded.recent_seven_days, S.loaded.recent_thirty_days]);
/** Reports on maintenance have no day of its own among them. */
export const upkeepDays = () => reportDays([S.loaded.recent_seven_days, S.loaded.recent_thirty_days]);
