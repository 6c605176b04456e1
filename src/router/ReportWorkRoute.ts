import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';

export interface ReportRecordArgs {
  machineId?: string | null;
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

export interface ChooseProductionRecordArgs {
  /** The machine or line that the list begins with. */
  machineId?: string | null;
  taskNo?: string | null;
  isMultiChoose?: boolean;
  /** Which records the list begins with: 0 all, 1 those not reported, 2 those reported, 3 those reported in part. */
  defaultChosenReportStatus?: number;
  /** No record is no answer, and this says so. */
  emptyChosenHint?: string;
}
export interface ReportWorkDetailArgs {
  recordId: string | null;
  /** How it was counted. */
  mode: string | null;
}
/** Whether something has changed. */
export const goReportWorkDetailPage = (args: ReportWorkDetailArgs) =>
  Navigator.push(AccountUtils.isImmMode() ? '/ReportWorkDetailPageImm' : '/ReportWorkDetailPage', args) as Promise<
    boolean | undefined
  >;
/** What has been reported, of one task if it is given. */
export const goReportWorkHistoryPage = (taskNo?: string | null) => Navigator.push('/ReportWorkHistoryPage', { taskNo });
/** Reports on several production records at once. */
export const goReportWorkBatchPage = (chosenProductionRecordIds?: string) =>
  Navigator.push('/ReportWorkBatchPage', { chosenProductionRecordIds }) as Promise<boolean | undefined>;
export const goPieceRatePage = () => Navigator.push('/PieceRatePage');

/** The production records to report on. */
export const goChooseProductionRecordPage = (args: ChooseProductionRecordArgs = {}) =>
  Navigator.push(AccountUtils.isImmMode() ? '/IMMChooseProductionRecordPage' : '/ChooseProductionRecordPage', args) as Promise<
    ProductionRecordEntity[] | undefined
  >;
/** What has been reported of a production record. Whether something has changed. */
export const goReportWorkDetailForRecordPage = (entity: ProductionRecordEntity) =>
  Navigator.push(AccountUtils.isImmMode() ? '/ProductionRecordDetailPage' : '/ReportWorkDetailForRecordPage', {
    entity,
  }) as Promise<boolean | undefined>;
