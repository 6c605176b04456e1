/*
 * Holds the task report for the chosen days and works out from it the rates, average and colours
 * the page shows. One answer carries both the start and the end rates, so switching between them
 * only redraws, while choosing other days makes a new `OneRecord`. The limits for good and bad
 * come from a separate request and are refreshed by themselves when the settings change.
 */
import settings from 'assets/images/common/settingsWhite.svg';
import { toDay, toMinute } from '@/core_kit/dates';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DayRate, TaskReport } from '@/entity/report/TaskReportEntities';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { pushTaskReportSetting } from '@/router/ReportsRoute';
import { untilToday } from '../Report/ReportKind';

interface Rate {
  date: string;
  /** In percent. */
  value: number;
}

const good = '#73d13d';
const bad = '#ec403b';

/** How punctually tasks begin, or end. */
export class TaskReportController extends DvPageController implements Acting {
  /**
   * Comes before `report`, whose initialiser calls `ask` and reads both `days` and `hasOwnDays`
   * during construction.
   */
  readonly days = untilToday();
  /** Whether it is about how tasks begin. */
  isAboutStart = false;
  /** The user has named days of his own: they then go out with every tag. */
  private hasOwnDays = false;
  /** Other days are another record: its figures never stand under the wrong ones. */
  report = this.ask();
  private readonly bounds = new OneRecord(this, () => ProductionReportsApi.getCompletionRateRuleSettings());

  readonly menu: Action[] = [{ text: S.loaded.report_settings, icon: settings, open: pushTaskReportSetting }];

  override onInit() {
    void this.bounds.refresh();
  }

  /** The settings have changed. */
  reload() {
    return this.bounds.refresh();
  }

  /**
   * A new record is made only when `choose` reports a choice; the page is redrawn either way.
   */
  async chooseDays(tag: number) {
    if (await this.days.choose(tag)) this.report = this.ask();
    this.update();
  }

  /**
   * Place 1 is the start rate and every other place the end rate, matching the order of the page's
   * tab titles.
   */
  chooseRate(place: number) {
    this.isAboutStart = place === 1;
    this.update();
  }

  /** Over all the days, in percent. */
  averageOf(report: TaskReport) {
    const { statistics_7day: week, statistics_30day: month } = report;
    // The first tag covers one day, so its average is that day's rate; `ratesOf` returns exactly
    // one entry here, even when the figures are missing.
    if (this.days.chosen === 0) return this.ratesOf(report)[0]!.value;
    // Tag 1 takes the week's averages and any later tag the month's. The result is undefined if
    // that block is missing.
    const { averageOperatingRate, averageCompletionRate } = (this.days.chosen === 1 ? week : month) ?? {};
    return this.isAboutStart ? averageOperatingRate : averageCompletionRate;
  }

  /** Day by day. */
  ratesOf({ statistics_today, statistics_7day, statistics_30day }: TaskReport): Rate[] {
    const { isAboutStart } = this;
    // Today's figures come without a date, so one is made from the phone's clock: 5 March becomes
    // '3-5'.
    if (this.days.chosen === 0) {
      const today = new Date();
      const value = isAboutStart ? statistics_today?.punctualityRate : statistics_today?.timelyCompletionRate;
      return [{ date: `${today.getMonth() + 1}-${today.getDate()}`, value: value ?? 0 }];
    }
    const isWeek = this.days.chosen === 1;
    // The month keeps start and end rates in two arrays, each with `useRate`. The week has one
    // array whose days carry both rates, so there the choice falls to `rateOf`.
    const month = isAboutStart ? statistics_30day?.operatingArray : statistics_30day?.completionData;
    const rateOf = (day: DayRate) => (isWeek ? (isAboutStart ? day.operatingUseRate : day.completionUseRate) : day.useRate);
    // A week's date such as '03/05' becomes '03-05', in line with the hyphen used for today. A day
    // without a rate counts as 0.
    return ((isWeek ? statistics_7day?.operatingArray : month) ?? []).map((day) => ({
      date: isWeek ? day.date.replace('/', '-') : day.date,
      value: rateOf(day) ?? 0,
    }));
  }

  /** As the plant has set what is good. */
  colorOf({ value }: Rate) {
    // Until the settings are read, or where one is missing, 40 and 80 apply. Both limits belong to
    // the middle: 39.9 is bad, 40 and 80 get no colour, 80.1 is good.
    const { operatingMin, operatingMax, completionMin, completionMax } = this.bounds.data ?? {};
    const [min, max] = this.isAboutStart ? [operatingMin, operatingMax] : [completionMin, completionMax];
    if (value < Number(min ?? 40)) return bad;
    return value > Number(max ?? 80) ? good : undefined;
  }

  private ask() {
    const { chosen, start, end } = this.days;
    // Once true it stays true, so the user's days are still sent after he goes back to another
    // tag.
    const own = (this.hasOwnDays ||= this.days.isOwn);
    // The tag and days are fixed when the record is made, so a later refresh of it asks for the
    // same period. The end runs to the last minute of its day.
    return new OneRecord<TaskReport>(this, () =>
      ProductionReportsApi.getTaskReportTaskSheetQuantityData({
        timeType: String(chosen),
        startTime: own ? toMinute(start!) : undefined,
        endTime: own ? `${toDay(end!)} 23:59` : undefined,
      }),
    );
  }
}
