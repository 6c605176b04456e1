/*
 * Builds the reports on quality, inspections, repairs and maintenance, and maps page paths to
 * their makers. Calling a maker creates the days, filters and order of one report; its ask reads
 * them anew for each request, so a turned order or another period needs no new report. The simpler
 * answers are named by word patterns in inWords, while repairs and moulds build their figures and
 * bars by hand.
 */
import type { Target } from '@/entity/Target';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { UpkeepReportsApi } from '@/network/api/UpkeepReportsApi';
import { Day } from '@/page_kit/list/Day';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { S } from '@/resources/S';
import {
  goDeviceFixDetailPage,
  goMoldFixCountReportPage,
  goMoldReportDetailPage,
  goMonthlyStatisticsPage,
} from '@/router/ReportsRoute';
import { inWords, type Words } from '../answer';
import { ensureUnit, inLines, numberIn, type ReportLine } from '../lines';
import { Order } from '../Order';
import { ownDays } from '../ReportController';
import { type MakeReport, untilToday, upkeepDays, way } from './ReportKind';

const quality: MakeReport = () => {
  const t = S.loaded;
  const days = untilToday();
  // The narrower patterns stand first, since one key can fit several: badRate fits the first two,
  // badTotal the last two.
  const words: Words = [
    [/(bad|defect).*rate/i, t.total_bad_rate_label],
    [/bad|defect/i, t.bad_product_total_count_label],
    [/total/i, t.produce_total_count_label],
  ];
  return {
    title: t.quality_report_label,
    days,
    tabs: [t.product_sort_label, t.bad_reason_sort_label],
    ask(tab) {
      // Both rankings take the same request, so only the function is chosen here and the call
      // below serves either tab.
      const ranking =
        tab === '0' ? UpkeepReportsApi.getNewProductQualityRateRanking : UpkeepReportsApi.getNewQualityReasonsRanking;
      return inWords(ranking({ timeType: String(days.chosen), ...ownDays(days) }), words);
    },
  };
};

const inspections: MakeReport = () => {
  const t = S.loaded;
  // The place in the list becomes the id that is sent as timeType: today '0', seven days '1',
  // thirty days '2'.
  const period = new OneOf('timeType', () =>
    [t.today, t.recent_seven_days, t.recent_thirty_days].map((title, id) => ({ title, titleId: String(id) })),
  );
  const words: Words = [
    [/(machine|device).*list/i, t.equipment_quality_inspection_times_top5],
    [/product.*list/i, t.product_quality_inspection_times_top5],
    [/material.*list/i, t.number_of_incoming_inspection_top10],
    [/total/i, t.num],
  ];
  return {
    title: t.quality_inspection_report,
    filters: [period],
    period: () => period.value?.title,
    tabs: [t.quality_check_short, t.incoming_inspection_label],
    // A period must be chosen by the time this runs. The text for the period above copes with
    // none, this request does not.
    ask: (reportType) =>
      inWords(UpkeepReportsApi.getQualityInspectionReport({ reportType, timeType: period.value!.titleId! }), words),
  };
};

/** What was repaired how often, how long it took, which problems there were, and where. */
const repairs =
  (target: Target): MakeReport =>
  () => {
    // Texts are read only when the inner function runs. The outer one already runs on import, when
    // the table of paths below is built.
    const t = S.loaded;
    const days = untilToday();
    const order = new Order();
    const statistics = [t.fix_num_count, t.fix_time_count, t.problem_type_count, t.fault_type_count];
    const details = (tab: string) => {
      // Both dates are null unless the user has named his own days, so an old choice does not
      // travel along with a tag.
      const own = { startDateTime: days.isOwn ? days.start! : null, endDateTime: days.isOwn ? days.end! : null };
      // The two pages take the same facts in different forms: machines get the tab as reportType
      // and the tag as a number, moulds get a title, a numeric fixType and the tag as text.
      if (target === 'device') return goDeviceFixDetailPage({ reportType: tab, selectTime: days.chosen!, ...own });
      const title = statistics[Number(tab)]!;
      return goMoldFixCountReportPage({ title, fixType: Number(tab), timeType: String(days.chosen), ...own });
    };
    return {
      title: target === 'device' ? t.device_fix_report : t.mold_fix_report,
      days,
      rankings: [t.fix_num, t.fix_duration, t.problem_type, t.fault_location],
      order,
      foot: (tab) => [way(statistics[Number(tab)]!, () => details(tab))],
      ask: (reportType) =>
        inLines(
          UpkeepReportsApi.getFixReport(target, {
            selectTime: String(days.chosen),
            reportType,
            sort: order.value,
            ...ownDays(days),
          }),
          ({ totalNum, totalTime, maxNum, maxTime, result }) => {
            const figures = [
              { label: t.fix_num, value: totalNum || '0' },
              { label: t.fix_total_time, value: ensureUnit(totalTime || '0', 'h') },
            ];
            // Only the second ranking, tab '1', compares hours. The others compare how often
            // something was repaired.
            const isTime = reportType === '1';
            const bars = (result ?? []).map(({ name, fixNum, fixTime, waitTime }): ReportLine => {
              // Waiting is part of the whole bar: 3 hours of repair and 2 of waiting give a value
              // of 5, of which secondValue marks 2.
              const [fixed, waited] = [numberIn(fixTime), numberIn(waitTime)];
              const bar = isTime
                ? { label: `${t.wait_time} ${waited}h  ${t.fix_duration} ${fixed}h`, value: fixed + waited, secondValue: waited }
                : { label: fixNum || '0', value: numberIn(fixNum) };
              // The longest bar sets the scale, in hours or in repairs as the tab asks. A greatest
              // value of 0 becomes 1, so that no bar is measured against nothing.
              return { bar: { title: name, most: numberIn(isTime ? maxTime : maxNum) || 1, color: '#0A84FF', ...bar } };
            });
            return [{ figures }, ...bars];
          },
        ),
    };
  };

const machineUpkeep: MakeReport = () => {
  const t = S.loaded;
  const days = upkeepDays();
  const order = new Order();
  return {
    title: t.device_upkeep_report,
    days,
    rankings: [t.upkeep_times, t.un_upkeep_times],
    order,
    foot: () => [way(t.count_by_month, goMonthlyStatisticsPage)],
    // The order is read here, not when the report is made: after a turn, the next request already
    // sends the new one.
    ask: (reportType) =>
      inWords(
        UpkeepReportsApi.getDeviceProReport({
          selectTime: String(days.chosen),
          reportType,
          sort: order.value,
          ...ownDays(days),
        }),
        [
          [/rate/i, t.completion_rate],
          [/total/i, t.num],
        ],
      ),
  };
};

const monthlyUpkeep: MakeReport = (page) => {
  const t = S.loaded;
  const machines = DropDownApi.getNormalDropdownOption(DropType.stoppableMachines);
  // Its first choice stands for all machines. The request below then sends whatever titleId that
  // choice has, or undefined while nothing is chosen.
  const machine = new OneOf('machineId', optionsOf(page, machines, t.all_devices));
  const month = new Day('statDate', ['month']);
  const words: Words = [
    [/user|person/i, t.executor_text],
    [/total/i, t.num],
  ];
  return {
    title: t.count_by_month,
    filters: [machine, month],
    // The same text is shown as the period and sent as statDate, so the two cannot differ.
    period: () => month.text,
    ask: () =>
      inWords(UpkeepReportsApi.getMaintainRecordList({ statDate: month.text, machineId: machine.value?.titleId }), words),
  };
};

/** Which moulds were maintained, and which were not. */
const mouldUpkeep: MakeReport = () => {
  const t = S.loaded;
  const days = upkeepDays();
  const order = new Order();
  return {
    title: t.mold_maintenance_report,
    days,
    rankings: [t.upkeep_times, t.un_upkeep_times],
    order,
    foot: () => [way(t.mold_count, goMoldReportDetailPage)],
    // The server counts the other way round than the tabs: tab '0', what was maintained, asks for
    // maintainType '1', and tab '1' asks for '0'.
    ask: (tab, page) =>
      inLines(
        UpkeepReportsApi.getMoldProReport({
          reportType: String(days.chosen),
          sortType: '0',
          sort: order.value,
          maintainType: tab === '0' ? '1' : '0',
          page,
          ...ownDays(days),
        }),
        ({ rate, endCount, preCount, result }) => {
          // A missing rate shows a dash, since 0% would claim that nothing was done. Missing
          // counts show 0.
          const figures = [
            { label: t.completion_rate, value: rate ? ensureUnit(rate, '%') : '-' },
            { label: t.upkeep_times, value: endCount || '0' },
            { label: t.un_upkeep_times, value: preCount || '0' },
          ];
          // Bars are measured against the total of their own tab: a mould with 3 of 12 upkeeps
          // fills a quarter. A total of 0 becomes 1.
          const most = numberIn(tab === '0' ? endCount : preCount) || 1;
          const bars = (result ?? []).map(({ mouldName, count, color }): ReportLine => {
            const value = numberIn(count);
            return { bar: { title: mouldName, label: String(value), value, most, color: color || '#34C759' } };
          });
          // Later pages bring bars alone, or the figures would stand again in the middle of the
          // list.
          return page === 1 ? [{ figures }, ...bars] : bars;
        },
      ),
  };
};

/**
 * Two paths share mouldUpkeep. As it is a function, each call still makes days and an order of its
 * own.
 */
export const upkeepReports = {
  '/QualityReportPage': quality,
  '/QualityCheckReportPage': inspections,
  '/DeviceFixReportPage': repairs('device'),
  '/MoldFixReportsPage': repairs('mold'),
  '/DeviceUpkeepListPage': machineUpkeep,
  '/MonthlyStatisticsPage': monthlyUpkeep,
  '/MoldReportHomePage': mouldUpkeep,
  '/MoldSettingReportPage': mouldUpkeep,
};
