import { AccountUtils } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';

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

export interface ChooseProductionRecordArgs {
  /** The machine or line that the list begins with. */
  macId?: string | null;
  taskNo?: string | null;
  isMultiChoose?: boolean;
}
/** The production records to report on. */
export const goChooseProductionRecordPage = (args: ChooseProductionRecordArgs = {}) =>
  Navigator.push(AccountUtils.isImmMode() ? '/IMMChooseProductionRecordPage' : '/ChooseProductionRecordPage', args) as Promise<
    ProductionRecordEntity[] | undefined
  >;
export const goReportWorkDetailForRecordPage = (entity: ProductionRecordEntity) =>
  Navigator.push('/ReportWorkDetailForRecordPage', { entity }) as Promise<boolean | undefined>;
