import { entity, listOf, text } from '@/core_kit/json/entity';
import { ReportAppEntity } from '@/entity/work/ReportAppEntity';
import { ReportTotalDataEntity } from '@/entity/work/ReportTotalDataEntity';
import { Api } from '../Api';
import { infoPath } from './infoPath';

export const ReportsApi = {
  getReportAppSort: () => Api.get(infoPath('GET/getReportAppSort', 'v4', 'v2'), entity({ details: listOf(ReportAppEntity) })),

  getReportTotalData: () =>
    Api.get(
      { imm: 'v2/GET/getReportTotalData', other: 'nimbra_cnc_report_handle/v1/{type}/GET/getReportTotalData' },
      ReportTotalDataEntity,
    ),

  /** Where a report lies that the service writes as a web page: that of a day, or else the latest. */
  getEnterpriseReportAccessPath: ({ reportDate, reportType }: { reportDate?: string; reportType?: 'customReport' }) =>
    Api.get('v2/GET/getEnterpriseReportAccessPath', entity({ reportUrl: text }), {
      query: { reportDate: reportDate || null, reportType },
      showLoading: true,
    }),
};
