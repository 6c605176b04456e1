import { daysAgo, toDay } from '@/core_kit/dates';
import type { ApiResponse } from '@/network/ApiResponse';
import { Days } from '@/page_kit/list/Days';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists, type Tab, whole } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { ReportLine } from './lines';
import type { Order } from './Order';

/** Tags for the days that a report is about, before that for the user's own. The server knows them by their places. */
export const reportDays = (tags: string[], start = daysAgo(30)) =>
  new Days({ tags: [...tags, S.loaded.custom], start, sheet: () => ({ maxDateTime: new Date() }) });

/** The days that the user has named himself, while these count. */
export const ownDays = ({ isOwn, start, end }: Days) =>
  isOwn ? { startTime: toDay(start!), endTime: toDay(end!) } : { startTime: undefined, endTime: undefined };

/** As a manager says it: "the last 7 days", or the days that he has named. */
export function periodText(days: Days) {
  const { startTime, endTime } = ownDays(days);
  return startTime ? `${startTime} ~ ${endTime}` : days.tags[days.chosen!];
}

/** A report that is read from above: first its figures, then rankings and tables. */
export abstract class ReportController<Args extends object = object> extends ListController<ReportLine, Args> {
  readonly lists = new RecordLists<ReportLine>(
    this,
    (page, tab) => this.read(page, tab),
    () => this.tabs,
  );

  override readonly hasRoundTabs = false;
  /** Where the user can turn a ranking round. */
  readonly order?: Order;

  readonly turnOrder = () => {
    this.order!.turn();
    this.restart();
  };

  protected get tabs(): Tab[] {
    return whole;
  }
  protected abstract read(page: number, tab: string): Promise<ApiResponse<ReportLine[]>>;
}
