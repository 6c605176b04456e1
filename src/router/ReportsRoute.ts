import { Navigator } from '@/core_kit/pages/Navigator';

export const goQualityReportPage = () => Navigator.push('/QualityReportPage');
export const goQualityCheckReportPage = () => Navigator.push('/QualityCheckReportPage');
export const goMoldReportHomePage = () => Navigator.push('/MoldReportHomePage');
export const goMoldFixReportsPage = () => Navigator.push('/MoldFixReportsPage');
export const goUseRateReportPage = () => Navigator.push('/UseRateReportPage');
/** `selectType` "0": how long machines were in use, "1": how long they were switched on. */
export interface UseRateArgs {
  selectType: string;
}
export const goUseRateYearCountReportPage = (selectType: string) => Navigator.push('/UseRateYearCountReportPage', { selectType });
export const goUseRateMonthCountReportPage = (selectType: string) =>
  Navigator.push('/UseRateMonthCountReportPage', { selectType });
export const goUseRateShiftCountReportPage = (selectType: string) =>
  Navigator.push('/UseRateShiftCountReportPage', { selectType });
/** Which rates are good, and which are bad. True when that has changed. */
export const pushUseRateSetting = (selectType: string) => Navigator.push('/useRateSettingsPage', { selectType });
export const pushTaskReportSetting = () => Navigator.push('/taskReportSettingsPage');

export const goProduceQtyReportPage = () => Navigator.push('/ProduceQtyReportPage');
export const goDeviceUpkeepListPage = () => Navigator.push('/DeviceUpkeepListPage');
export const goDeviceFixReportPage = () => Navigator.push('/DeviceFixReportPage');
export const goPlanReportPage = () => Navigator.push('/PlanReportPage');
export const goTaskReportPage = () => Navigator.push('/TaskReportPage');
export const goOeeHomeReportPage = () => Navigator.push('/OeeHomeReportPage');
export const goEnergyReportPage = () => Navigator.push('/EnergyReportPage');
export const goStopReportPage = () => Navigator.push('/StopReportPage');

/** What output is counted by. */
export type QtyChartPageMode = 'byProduct' | 'byMold' | 'byDevice';
export interface OutputArgs {
  mode: QtyChartPageMode;
}
export const goQtyReportByMac = (mode: QtyChartPageMode) => Navigator.push('/DeviceOutputReportPage', { mode });

export interface PlanSheetArgs {
  mode: 'plannedQty' | 'accomplishedQty';
}
export const goPlanReportSheetPage = (mode: PlanSheetArgs['mode']) => Navigator.push('/PlanReportSheetPage', { mode });

/** `selectType` "0": the days of a month, "1": the months of a year. */
export interface StopStatArgs {
  selectType: string;
}
export const goDayStatPage = () => Navigator.push('/DayStatPage', { selectType: '0' });
export const goMonthStatPage = () => Navigator.push('/MonthStatPage', { selectType: '1' });
export const goMonthlyStatisticsPage = () => Navigator.push('/MonthlyStatisticsPage');
export const goMoldReportDetailPage = () => Navigator.push('/MoldReportDetailPage', { sortType: '0' });

/** The days that a report on repairs is about; none unless they are the user's own. */
interface RepairDays {
  startDateTime: Date | null;
  endDateTime: Date | null;
}
export interface DeviceFixDetailArgs extends RepairDays {
  fixType: string;
  /** "0" how many repairs there were, "1" how long they took, "2" which problems, "3" where the faults were */
  reportType: string;
  /** The place of the days among the report's tags. */
  selectTime: number;
}
export const goDeviceFixDetailPage = (args: Omit<DeviceFixDetailArgs, 'fixType'>) =>
  Navigator.push('/DeviceFixDetailPage', { fixType: args.reportType === '0' ? '0' : '1', ...args });
export interface MoldFixCountArgs extends RepairDays {
  title: string;
  /** What `reportType` is for machines. */
  fixType: number;
  timeType: string;
}
export const goMoldFixCountReportPage = (args: MoldFixCountArgs) => Navigator.push('/MoldFixCountReportPage', args);

export interface OeeDetailArgs {
  /** The way in which the effectiveness is reckoned. */
  id: string | null;
  name: string | null;
  /** Whether it is about a reason for stops, and not about an indicator. */
  isHalt: boolean;
  dataType: string | null;
}
export const goOeeReportDetailPage = (args: OeeDetailArgs) => Navigator.push('/OeeReportDetailPage', args);
export interface OeeChildDetailArgs extends Omit<OeeDetailArgs, 'id'> {
  oeeType: string | null;
  currentYear: string;
  currentMonth: string;
}
export const goOeeReportChildDetailPage = (args: OeeChildDetailArgs) => Navigator.push('/OeeReportChildDetailPage', args);

export interface WebReportArgs {
  url: string | null;
  ifPermission: false;
  reportDate: null;
  /** Shows this address, and not the latest report. */
  goToCurrent: boolean;
}
/** A former report opens over the one whose history led to it. */
const goWebReport = (name: string, url: string | null, goToCurrent = false) => {
  const args: WebReportArgs = { url, ifPermission: false, reportDate: null, goToCurrent };
  return Navigator.push(name, args, { again: true });
};
export const goBusinessOperationsPage = (url: string | null, goToCurrent?: boolean) =>
  goWebReport('/BusinessOperationsPage', url, goToCurrent);
export const goSystemUsagePage = (url: string | null, goToCurrent?: boolean) => goWebReport('/SystemUsagePage', url, goToCurrent);
