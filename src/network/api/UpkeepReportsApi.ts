import { raw } from '@/core_kit/json/entity';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { MouldUpkeepReport, RepairReport } from '@/entity/report/UpkeepEntities';
import type { Target } from '@/entity/Target';
import { Api } from '../Api';

interface Days {
  startTime?: string;
  endTime?: string;
}

/** Reports on quality, and on the repair and maintenance of machines and moulds. */
export const UpkeepReportsApi = {
  getNewQualityReasonsRanking: (query: { timeType: string } & Days) =>
    Api.get('v1/GET/getNewQualityReasonsRanking', raw, { query: { ...query } }),
  getNewProductQualityRateRanking: (query: { timeType: string } & Days) =>
    Api.get('v1/GET/getNewProductQualityRateRanking', raw, { query: { ...query } }),
  getQualityInspectionReport: (query: { timeType: string; reportType: string }) =>
    Api.get('inspection/v2/GET/getQualityInspectionReport', raw, { query }),

  getFixReport: (target: Target, query: { selectTime: string; reportType: string; sort: string } & Days) =>
    Api.get(`${target}Fix/v3/GET/get${target === 'device' ? 'Device' : 'Mold'}FixReport`, RepairReport[target], {
      query: { ...query },
    }),
  /** `fixId` is one machine, mould or kind of problem, as the report's type says. */
  getFixReportList: (target: Target, query: { fixId?: string | null; reportType: string; fixType: string } & Days) =>
    Api.get(`${target}Fix/v3/GET/get${target === 'device' ? 'Device' : 'Mold'}FixReportList`, LmtReportEntity, {
      query: { timeType: '1', ...query },
    }),

  getDeviceProReport: (query: { selectTime: string; reportType: string; sort: string } & Days) =>
    Api.get('deviceProtect/v3/GET/getDeviceProReport', raw, { query: { ...query } }),
  /** What was maintained in a month. */
  getMaintainRecordList: (query: { statDate: string; machineId?: string | null }) =>
    Api.get('deviceProtect/v1/GET/getMaintainRecordList', raw, { query }),
  /** `reportType` says which days: "2" those that are given. `maintainType` "1" what was maintained, "0" what was not. */
  getMoldProReport: (query: { reportType: string; sortType: string; sort: string; maintainType: string; page: number } & Days) =>
    Api.get('moldProtect/v3/GET/getMoldProReport', MouldUpkeepReport, { query: { ...query } }),
};
