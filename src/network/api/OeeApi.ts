import { listOf, textOrEmpty } from '@/core_kit/json/entity';
import { OeeDetail, OeePeriod, OeeYear } from '@/entity/report/OeeEntities';
import { Api, type ApiRequest } from '../Api';
import { convert } from '../convert';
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

/** The days of a month come as a bare list: the chart is drawn of their averages. */
const withChart = (request: ApiRequest<OeePeriod[]>): ApiRequest<OeeDetail> =>
  convert(request, ({ data, ...response }) => {
    const days = data ?? [];
    const values = days.map(({ month, day, avgValue }) => ({ month, day, value: avgValue }));
    return { ...response, data: { chartData: { maxValue: null, data: values }, listData: days } };
  });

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
    withChart(Api.get(reportPath('GET/countOEEReportMonthDataDetail'), OeePeriod.list, { query: { ...query } })),
  countOEEReportMonthDataForStopReason: (query: Stops & Month) =>
    withChart(Api.get(reportPath('GET/countOEEReportMonthDataForStopReason'), OeePeriod.list, { query: { ...query } })),
};
