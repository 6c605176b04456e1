import { Navigator } from '@/core_kit/pages/Navigator';

export const goQualityReportPage = () => Navigator.push('/QualityReportPage');
export const goQualityCheckReportPage = () => Navigator.push('/QualityCheckReportPage');
export const goMoldReportHomePage = () => Navigator.push('/MoldReportHomePage');
export const goMoldFixReportsPage = () => Navigator.push('/MoldFixReportsPage');
export const goUseRateReportPage = () => Navigator.push('/UseRateReportPage');
export const goProduceQtyReportPage = () => Navigator.push('/ProduceQtyReportPage');
export const goDeviceUpkeepListPage = () => Navigator.push('/DeviceUpkeepListPage');
export const goDeviceFixReportPage = () => Navigator.push('/DeviceFixReportPage');
export const goPlanReportPage = () => Navigator.push('/PlanReportPage');
export const goTaskReportPage = () => Navigator.push('/TaskReportPage');
export const goOeeHomeReportPage = () => Navigator.push('/OeeHomeReportPage');
export const goEnergyReportPage = () => Navigator.push('/EnergyReportPage');
export const goStopReportPage = () => Navigator.push('/StopReportPage');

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
