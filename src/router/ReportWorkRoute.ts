import { Navigator } from '@/core_kit/pages/Navigator';

export interface ReportRecordArgs {
  macId?: string | null;
  taskNo?: string | null;
  routeType: 0 | 1;
}
/** Whether something has changed. */
export const goReportRecordPage = ({ routeType = 0, ...args }: Partial<ReportRecordArgs> = {}) =>
  Navigator.push('/ReportRecordPage', { ...args, routeType }, { again: true }) as Promise<boolean | undefined>;

export interface ReportWorkListArgs {
  taskNo?: string | null;
  isTaskScan?: boolean;
  productName?: string | null;
  /** The production records to report on. */
  chosenRecords?: unknown[];
  /** The id of the shift. */
  tour?: string | null;
  showMoreBtn: boolean;
}
/** Whether something has changed. */
export const goReportWorkListPage = ({ showMoreBtn = true, ...args }: Partial<ReportWorkListArgs> = {}) =>
  Navigator.push('/ReportWorkListPage', { ...args, showMoreBtn }) as Promise<boolean | undefined>;

export interface ReportWorkNoRecordArgs extends Pick<ReportWorkListArgs, 'taskNo' | 'isTaskScan' | 'productName' | 'tour'> {
  /** "0" by quantity, "1" by weight, "2" by package */
  mode: string;
}
/** Whether something has been reported. */
export const goReportWorkNoRecordPage = (args: ReportWorkNoRecordArgs) =>
  Navigator.push('/ReportWorkNoRecordPage', args) as Promise<boolean | undefined>;
