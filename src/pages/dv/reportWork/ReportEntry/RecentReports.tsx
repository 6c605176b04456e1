/*
 * Lists the machine's latest reports below the entry form, under a heading with a link to all of
 * them. The rows come from the controller, which also reloads them after a visit to another page.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { goReportRecordPage, goReportWorkDetailPage } from '@/router/ReportWorkRoute';
import { ReportCard } from '../ReportCard';
import type { ReportEntryController } from './ReportEntryController';
import style from './RecentReports.module.css';

/** What was reported last of the machine. */
export function RecentReports({ controller }: { controller: ReportEntryController }) {
  const { recent, machineId } = controller;
  // Without reports the heading and the link disappear as well.
  if (!recent.length) return null;
  // A page that ends with undefined leaves the list alone; another result, even false, makes the
  // controller read again.
  const open = async (recordId: string | null, mode: string | null) => {
    if ((await goReportWorkDetailPage({ recordId, mode })) !== undefined) controller.reloadRecent();
  };
  const openAll = async () => {
    if ((await goReportRecordPage({ machineId, routeType: 1 })) !== undefined) controller.reloadRecent();
  };
  return (
    <section class={style.reports}>
      <h2 class={style.head}>
        {S.loaded.report_record_label}
        <DvInkWell class={style.more} onTap={openAll}>
          {S.loaded.more}
        </DvInkWell>
      </h2>
      {recent.map((report) => (
        <ReportCard key={report.recordId} row={report} onTap={() => open(report.recordId, report.entryMode)} />
      ))}
    </section>
  );
}
