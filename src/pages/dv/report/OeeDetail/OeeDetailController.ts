/*
 * Serves two levels of one report. Without a month in the arguments it covers a year, which the
 * user can change, and open leads on to one of its months; with a month both are fixed. The record
 * is asked for by one of four requests, picked by isHalt and by whether there is a month.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { OeeDetail, OeePeriod } from '@/entity/report/OeeEntities';
import { OeeApi } from '@/network/api/OeeApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { goOeeReportChildDetailPage, type OeeChildDetailArgs, type OeeDetailArgs } from '@/router/ReportsRoute';
import { Year } from '../Year';

/** One indicator, or the time lost for one reason: the months of a year, or the days of a month. */
export class OeeDetailController extends DvPageController<Partial<OeeDetailArgs & OeeChildDetailArgs>> {
  private readonly isHalt = this.getArgOrParams('isHalt', flagOrFalse) ?? false;
  private readonly dataType = this.getArgOrParams('dataType') ?? null;
  /**
   * The yearly overview passes the type as id, while open below passes it on as oeeType; both are
   * accepted.
   */
  private readonly oeeType = this.getArgOrParams('id') ?? this.getArgOrParams('oeeType') ?? null;
  private readonly name = this.getArgOrParams('name') ?? null;
  /** None for a whole year. */
  readonly month = this.getArgOrParams('currentMonth');
  /** A month is what it is: its year can't be changed. */
  readonly filters = this.month === undefined ? [new Year(this)] : [];
  /**
   * Must stay below the fields that its question reads, since fields are set in the order they are
   * written.
   */
  detail = this.ask();

  get title() {
    return phrase(this.name ?? '', this.isHalt ? S.loaded.duration_ratio : '');
  }
  private get year() {
    // The filter's text wins where there is a filter; a month's page has none and takes
    // currentYear, or else the present year.
    return this.filters[0]?.text ?? this.getArgOrParams('currentYear') ?? String(new Date().getFullYear());
  }
  get period() {
    return `${this.year} ${this.month ?? ''}`;
  }

  readonly restart = () => {
    this.detail = this.ask();
    this.update();
  };

  /** Its days. */
  readonly open = ({ month }: OeePeriod) => {
    // year is the one now shown, so a month opened after a change of filter belongs to the newly
    // chosen year.
    const { oeeType, year, name, isHalt, dataType } = this;
    void goOeeReportChildDetailPage({ oeeType, currentYear: year, currentMonth: month ?? '', name, isHalt, dataType });
  };

  private ask() {
    return new OneRecord<OeeDetail>(this, () => {
      const { dataType, oeeType, year, month, isHalt } = this;
      // The same dataType is a stop reason's id for a halt and an indicator's id otherwise, hence
      // two shapes of query.
      const stops = { stopReasonId: dataType, year };
      const indicator = { dataType, oeeType, year };
      if (month === undefined) {
        return isHalt ? OeeApi.countOEEReportDataForStopReason(stops) : OeeApi.countOEEReportDataDetail(indicator);
      }
      return isHalt
        ? OeeApi.countOEEReportMonthDataForStopReason({ ...stops, month })
        : OeeApi.countOEEReportMonthDataDetail({ ...indicator, month });
    });
  }
}
