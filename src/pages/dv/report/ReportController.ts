import { toDay } from '@/core_kit/dates';
import type { ApiResponse } from '@/network/ApiResponse';
import { Days } from '@/page_kit/list/Days';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists, type Tab, whole } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { ReportLine } from './lines';

/** The days that reports are about: the server knows them by their places. */
export const reportDays = (first: string, start: Date) =>
  new Days({
    tags: [first, S.loaded.recent_seven_days, S.loaded.recent_thirty_days, S.loaded.custom],
    start,
    sheet: () => ({ maxDateTime: new Date() }),
  });

/** The days that the user has named himself, while these count. */
export const ownDays = ({ isOwn, start, end }: Days) =>
  isOwn ? ([start, end].map((date) => toDay(date!)) as [string, string]) : [];

/** As a manager says it: "the last 7 days", or the days that he has named. */
export const periodText = (days: Days) => ownDays(days).join(' ~ ') || days.tags[days.chosen!];

/** A report that is read from above: first its figures, then rankings and tables. */
export abstract class ReportController<Args extends object = object> extends ListController<ReportLine, Args> {
  readonly lists = new RecordLists<ReportLine>(
    this,
    (page, tab) => this.read(page, tab),
    () => this.tabs,
  );

  protected get tabs(): Tab[] {
    return whole;
  }
  protected abstract read(page: number, tab: string): Promise<ApiResponse<ReportLine[]>>;

  /** Whoever leaves the question for his days keeps those that the figures are about. */
  override async chooseDays(tag: number) {
    const before = this.days!.chosen;
    const isChosen = await super.chooseDays(tag);
    if (!isChosen) {
      this.days!.chosen = before;
      this.update();
    }
    return isChosen;
  }
}
