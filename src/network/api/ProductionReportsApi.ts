import { raw } from '@/core_kit/json/entity';
import { EnergyReport } from '@/entity/report/EnergyReport';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { OutputReport } from '@/entity/report/OutputReport';
import { TaskRateBounds, TaskReport } from '@/entity/report/TaskReportEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import { reportPath } from './reportPath';

/** A tag such as "the last 7 days", or the user's own days. */
type Period = { timeType: string; startTime?: string; endTime?: string };

/** What output is counted by. */
export type OutputOf = 'Product' | 'Mold' | 'Device';

/** Reports on plans, tasks, output, energy and stops. */
export const ProductionReportsApi = {
  getPlanReportPlanQty: (query: Period) => Api.get('v2/GET/getPlanReportPlanQty', raw, { query }),
  getProductPlanQtyRanking: (query: Period & { currentPage: number }) =>
    Api.get('v2/GET/getProductPlanQtyRanking', raw, { query }),
  getProductPlanNumberRanking: (query: Period & { currentPage: number }) =>
    Api.get('v2/GET/getProductPlanNumberRanking', raw, { query }),
  /** `qtyType` "0" planned, "1" completed */
  getPlannedOrCompletedQuantityStatement: (query: {
    qtyType: string;
    productId?: string | null;
    time: string;
    currentPage: number;
  }) => Api.get('v2/GET/getPlannedOrCompletedQuantityStatement', LmtReportEntity, { query }),

  getTaskReportTaskSheetQuantityData: (query: Period) =>
    Api.get('v3/GET/getTaskReportTaskSheetQuantityData', TaskReport, { query: { dataType: '0', ...query } }),
  getCompletionRateRuleSettings: () => Api.get('v2/GET/getCompletionRateRuleSettings', TaskRateBounds),
  taskSheetCompletionRateSetting: (bounds: TaskRateBounds) =>
    Api.post('v2/POST/taskSheetCompletionRateSetting', undefined, { form: bounds, ...atOnce }),

  getProductReport: (query: { dateType: string; startTime?: string; endTime?: string }) =>
    Api.get(reportPath('GET/getProductReport', 'v3', 'v2'), raw, { query }),
  /** Of a month, or of a whole year; of one product, mould or machine, or of all. */
  getOutput: (of: OutputOf, query: { year: string; month?: string; rId?: string | null }) =>
    Api.get(of === 'Product' ? reportPath('GET/getProductOutput', 'v3', 'v2') : `v3/GET/get${of}Output`, OutputReport, { query }),

  getElectricStatements: (dateType: string) =>
    Api.get('nimbra_equ_rinfo/v1/GET/getElectricStatements', EnergyReport, { query: { dateType } }),

  getMachineStopReport: (query: Values) =>
    Api.get({ imm: 'v1/GET/getMachineStopReport', other: 'nimbra_cnc_report_handle/v1/GET/getMachineStopReport' }, raw, {
      query,
    }),
  /** `selectType` "0" the days of a month, "1" the months of a year */
  getMachineStopReportDetails: (query: Values) =>
    Api.get(
      { imm: 'v1/GET/getMachineStopReportDetails', other: 'nimbra_cnc_report_handle/v1/GET/getMachineStopReportDetails' },
      LmtReportEntity,
      { query },
    ),
};
