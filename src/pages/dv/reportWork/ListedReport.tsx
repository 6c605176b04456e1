import type { ReportRecordEntity } from '@/entity/reportWork/ReportEntities';
import { type Acting, type Action, perform } from '@/page_kit/action/Action';
import { S } from '@/resources/S';
import { goReportWorkDetailPage } from '@/router/ReportWorkRoute';
import { ReportCard } from './ReportCard';

const detail = (): Action<ReportRecordEntity> => ({
  text: S.loaded.report_work_detail_label,
  open: ({ recordId, entryMode }) => goReportWorkDetailPage({ recordId, mode: entryMode }),
});

/** A report in a list, which is read anew when the report has changed. */
export const ListedReport = ({ row, controller }: { row: ReportRecordEntity; controller: Acting }) => (
  <ReportCard row={row} onTap={() => perform(controller, detail(), row)} />
);
