import { entity, listOf, text } from '@/core_kit/json/entity';
import { ReportAppEntity } from '@/entity/home/ReportAppEntity';
import { ReportTotalDataEntity } from '@/entity/home/ReportTotalDataEntity';
import { Api, type RequestOptions } from '../Api';

export const ReportsApi = {
  getReportAppSort: (options?: RequestOptions) =>
    Api.get(
      { imm: 'v4/GET/getReportAppSort', other: 'nimbra_cnc_info_manage/v2/{type}/GET/getReportAppSort' },
      entity({ details: listOf(ReportAppEntity) }),
      options,
    ),

  getReportTotalData: (options?: RequestOptions) =>
    Api.get(
      { imm: 'v2/GET/getReportTotalData', other: 'nimbra_cnc_report_handle/v1/{type}/GET/getReportTotalData' },
      ReportTotalDataEntity,
      options,
    ),

  /** Where a report lies that the service writes as a web page: that of a day, or else the latest. */
  getEnterpriseReportAccessPath: (
    { reportDate, reportType }: { reportDate?: string; reportType?: 'customReport' },
    options?: RequestOptions,
  ) =>
    Api.get('v2/GET/getEnterpriseReportAccessPath', entity({ reportUrl: text }), {
      query: { reportDate: reportDate || null, reportType },
      showLoading: true,
      ...options,
    }),
};
