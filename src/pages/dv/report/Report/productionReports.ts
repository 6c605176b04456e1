/*
 * Builds the reports on output, plans, electricity and stops, and tells by page path which maker
 * belongs to which. A maker returns an object of texts and functions. Where a report has days,
 * they are made in that call and shared with its ask, so a request carries whatever is chosen at
 * that moment. Answers go through inWords or inLines to become report lines.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import type { Days } from '@/page_kit/list/Days';
import { S } from '@/resources/S';
import { goDayStatPage, goMonthStatPage, goPlanReportSheetPage, goQtyReportByMac } from '@/router/ReportsRoute';
import { inWords, linesOf } from '../answer';
import { divided, inLines, under } from '../lines';
import { ownDays } from '../ReportController';
import { type MakeReport, untilToday, way } from './ReportKind';

/**
 * The place of the chosen tag goes as text, beside the user's own days: tag 1 gives timeType '1'
 * and two undefined dates.
 */
const periodOf = (days: Days) => ({ timeType: String(days.chosen), ...ownDays(days) });

const output: MakeReport = () => {
  const t = S.loaded;
  const days = untilToday();
  return {
    title: t.produce_qty_report,
    days,
    // The mould entry spreads what way gives and then sets fits, so isImmMode decides over a fits
    // that way may bring.
    foot: () => [
      way(t.product_count, () => goQtyReportByMac('byProduct')),
      { ...way(t.mold_count, () => goQtyReportByMac('byMold')), fits: AccountUtils.isImmMode },
      way(t.device_count, () => goQtyReportByMac('byDevice')),
    ],
    // Here the tag's place is called dateType, so periodOf with its timeType does not serve.
    ask: () =>
      inWords(ProductionReportsApi.getProductReport({ dateType: String(days.chosen), ...ownDays(days) }), [
        [/total/i, t.total_produce_qty],
      ]),
  };
};

const plans: MakeReport = () => {
  const t = S.loaded;
  const days = untilToday();
  return {
    title: t.plan_report_label,
    days,
    tabs: [t.plan_status_label, t.plan_number_rank, t.product_number_planned_rank],
    foot: () => [
      way(t.planned_number_label, () => goPlanReportSheetPage('plannedQty')),
      way(t.finish_number, () => goPlanReportSheetPage('accomplishedQty')),
    ],
    ask(tab, currentPage) {
      // Built at each ask, so a change of days counts at once. Only the two rankings, tabs '1' and
      // '2', send the page number.
      const period = periodOf(days);
      if (tab === '0') return inWords(ProductionReportsApi.getPlanReportPlanQty(period));
      if (tab === '1') return inWords(ProductionReportsApi.getProductPlanNumberRanking({ ...period, currentPage }));
      return inWords(ProductionReportsApi.getProductPlanQtyRanking({ ...period, currentPage }));
    },
  };
};

const energy: MakeReport = () => {
  const t = S.loaded;
  return {
    title: t.energy_report_title,
    rankings: [t.by_month, t.by_year],
    ask: (dateType) =>
      inLines(ProductionReportsApi.getElectricStatements(dateType), (report) => {
        // A missing list counts as empty, and without figures their line is left out: an empty row
        // would otherwise stand on top.
        const figures = (report.electricStatementList ?? []).map(({ title, value }) => ({ label: title, value }));
        return [
          ...(figures.length ? [{ figures }] : []),
          ...under(t.percent, divided(linesOf(report.electricProportionList))),
          ...under(t.electricity_consumption_kwh, linesOf(report.electricCompareList)),
        ];
      }),
  };
};

const stops: MakeReport = () => {
  const t = S.loaded;
  const days = untilToday();
  return {
    title: t.stop_report_forms,
    days,
    foot: () => [way(t.count_by_day, goDayStatPage), way(t.count_by_month, goMonthStatPage)],
    ask: () =>
      inWords(
        ProductionReportsApi.getMachineStopReport(periodOf(days)),
        [
          [/reason.*(list|top)/i, t.stop_reason_top5],
          [/stat.*(list|rank)/i, t.stop_state_ranking],
          [/total/i, t.duration],
        ],
        '#FF9F0A', // green is for machines that work
      ),
  };
};

export const productionReports = {
  '/ProduceQtyReportPage': output,
  '/PlanReportPage': plans,
  '/EnergyReportPage': energy,
  '/StopReportPage': stops,
};
