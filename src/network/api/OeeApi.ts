import { listOf, textOrEmpty } from '@/core_kit/json/entity';
import { OeeDetail, OeeMonth, OeeYear } from '@/entity/report/OeeEntities';
import { Api } from '../Api';
import { reportPath } from './reportPath';

interface Indicator {
  /** Which one: its `cId`. */
  dataType?: string | null;
  oeeType?: string | null;
}
interface Stops {
  stopReasonId?: string | null;
}
interface Month {
  year: string;
  month: string;
}

/** The overall equipment effectiveness, and how much of the time was lost for which reason. */
export const OeeApi = {
  getOEEReportYearRange: () => Api.get(reportPath('GET/getOEEReportYearRange'), listOf(textOrEmpty)),
  /** The server chooses a year unless one is given. */
  countOEEReportData: (query: { year?: string; oeeType?: string }) =>
    Api.get(reportPath('GET/countOEEReportData'), OeeYear, { query }),

  countOEEReportDataDetail: (query: Indicator & { year: string }) =>
    Api.get(reportPath('GET/countOEEReportDataDetail'), OeeDetail, { query: { ...query } }),
  countOEEReportDataForStopReason: (query: Stops & { year: string }) =>
    Api.get(reportPath('GET/countOEEReportDataForStopReason'), OeeDetail, { query: { ...query } }),
  countOEEReportMonthDataDetail: (query: Indicator & Month) =>
    Api.get(reportPath('GET/countOEEReportMonthDataDetail'), OeeMonth, { query: { ...query } }),
  countOEEReportMonthDataForStopReason: (query: Stops & Month) =>
    Api.get(reportPath('GET/countOEEReportMonthDataForStopReason'), OeeMonth, { query: { ...query } }),
};
