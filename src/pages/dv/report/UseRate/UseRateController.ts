/*
 * Ranks machines by how long they were in use or switched on, under two figures for the whole
 * plant. The chosen type and days steer everything: `read` fetches the ranking for the shown tab,
 * while `readAround` fetches the header. The header is stored with its period, so that `figures`
 * can tell whether it still fits the chosen days. Changing the type restarts the list; the links
 * at the foot and the settings open with the same type.
 */
import settings from 'assets/images/common/settingsWhite.svg';
import { daysAgo } from '@/core_kit/dates';
import type { UseRateHeader } from '@/entity/report/UseRateEntities';
import type { ApiRequest } from '@/network/Api';
import { UseRateApi, type UseRateType } from '@/network/api/UseRateApi';
import type { Action } from '@/page_kit/action/Action';
import type { Tab } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import {
  goUseRateMonthCountReportPage,
  goUseRateShiftCountReportPage,
  goUseRateYearCountReportPage,
  pushUseRateSetting,
} from '@/router/ReportsRoute';
import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import { type Figure, inLines, numberIn, type ReportLine } from '../lines';
import { Order } from '../Order';
import { ownDays, periodText, ReportController, reportDays } from '../ReportController';
import { useRateName } from '../useRateName';

/**
 * Place of the first tag, compared with `days.chosen` to decide whether shifts are offered.
 */
const yesterday = 0;
/** What the server calls the days of each tag; the user's own go out beside it. */
const dayCounts = ['1', '7', '30', '1'];

/**
 * Bars are measured against 100, so a rate of '50' fills half. An empty rate is written as 0%, and
 * a null colour falls back to green.
 */
const barOf = (title: string, useRate: string, color: string | null, label = ''): ReportLine => ({
  bar: { title, label: `${label}${useRate || 0}%`, value: numberIn(useRate), most: 100, color: color ?? '#34C759' },
});

/** How much of the time the machines are in use, or switched on: the whole plant, and each of them. */
export class UseRateController extends ReportController {
  private type: UseRateType = '0';
  /** Of the whole plant, and of which days. */
  private header?: { period: string; figures: UseRateHeader | null };
  override readonly order = new Order();
  override readonly days = reportDays([S.loaded.yesterday, S.loaded.recent_seven_days, S.loaded.recent_thirty_days], daysAgo(1));

  /**
   * '0' is the rate of use and '1' the rate of being switched on. `figures` takes the two by
   * position, so this order matters.
   */
  private get types() {
    return (['0', '1'] as const).map((titleId) => ({ title: useRateName(titleId), titleId, isChosen: titleId === this.type }));
  }
  get title() {
    // Always found, since `type` is one of the two ids listed in `types`.
    return this.types.find(({ isChosen }) => isChosen)!.title;
  }

  /** Shifts are ranked for yesterday alone. */
  protected override get tabs(): Tab[] {
    const all = { id: 'days', title: this.type === '1' ? S.loaded.boot_use_rate_sort : this.title };
    // The ids come back as the `tab` argument of `read`, which compares against 'shifts'; the two
    // must be changed together.
    return this.days.chosen === yesterday ? [all, { id: 'shifts', title: S.loaded.shift_use_rate_sort }] : [all];
  }

  /** That of the type on which the page stands is the first, and large. */
  get figures(): Figure[] {
    // A header read for other days is passed over, so after a change of period both figures are
    // dashes until the matching answer is in.
    const header = this.header?.period === this.period ? this.header?.figures : null;
    const [inUse, on] = this.types;
    const figures = [
      { label: inUse!.title, value: header ? `${header.useRate || 0}%` : '-', tip: header?.useRateDescribe },
      { label: on!.title, value: header ? `${header.openRate || 0}%` : '-', tip: header?.openRateDescribe },
    ];
    // The array is built anew on each call, so reversing it in place disturbs nothing.
    return this.type === '1' ? figures.reverse() : figures;
  }

  override get menu(): Action[] {
    return [{ text: S.loaded.rule_settings, icon: settings, open: () => pushUseRateSetting(this.type) }];
  }
  override get foot(): Action[] {
    const { count_by_year, count_by_month, count_by_shift } = S.loaded;
    return [
      { text: count_by_year, color: 'lineBlue', open: () => goUseRateYearCountReportPage(this.type) },
      { text: count_by_month, color: 'lineBlue', open: () => goUseRateMonthCountReportPage(this.type) },
      { text: count_by_shift, color: 'lineBlue', open: () => goUseRateShiftCountReportPage(this.type) },
    ];
  }

  /**
   * Closing the menu without a choice changes nothing. Otherwise the type is set before `restart`,
   * because `read` takes it from the field.
   */
  async chooseType(title: Element) {
    const type = await DvDropDownMenu.showFullWidthMenu(title, this.types);
    if (!type) return;
    this.type = type.titleId;
    this.restart();
  }

  /**
   * Renames the bounds to the `startDate` and `endDate` these requests take. The bare `ownDays`
   * inside is the imported function, not this getter.
   */
  private get ownDays() {
    const { startTime, endTime } = ownDays(this.days);
    return { startDate: startTime, endDate: endTime };
  }

  get period() {
    return periodText(this.days)!;
  }

  override async readAround() {
    // Taken before the request goes out. If the user changes the days while it runs, the answer is
    // still filed under the period it was asked for, and `figures` ignores it.
    const { period } = this;
    // No type is sent, because the answer carries both rates and serves whichever type is chosen.
    const header: ApiRequest<UseRateHeader | null> = UseRateApi.getReportHeader({
      timeType: String(this.days.chosen),
      ...this.ownDays,
    });
    const show = (figures: UseRateHeader | null) => {
      this.header = { period, figures };
      this.update();
    };
    await this.questions.ask('header', header, show, { otherwise: null });
  }

  /**
   * The page number is not used: neither request carries one.
   */
  protected read(_: number, tab: string) {
    const query = { selectType: this.type, sort: this.order.value };
    // The shift ranking sends no days, which is why its tab exists for yesterday alone. Its bars
    // put the shift before the rate, since a machine's name does not tell its shifts apart.
    if (tab === 'shifts') {
      const machines = inLines(UseRateApi.listMacShiftUseRate(query), (all) =>
        all.map(({ name, useRate, color, shiftType }) => barOf(name, useRate, color, `${shiftType}   `)),
      );
      return this.send(machines);
    }
    // A tag must be chosen by now, and `dayCounts` needs an entry for each place a tag can have;
    // otherwise `dayCount` would be undefined.
    const dayCount = dayCounts[this.days.chosen!]!;
    const machines = inLines(UseRateApi.listMachineUseRateByDays({ dayCount, ...query, ...this.ownDays }), (all) =>
      all.map(({ name, useRate, color }) => barOf(name, useRate, color)),
    );
    return this.send(machines);
  }
}
