/*
 * Shows the records as one table. The rows of the paged list are whole reports, one for a page
 * that was read, so joinPages turns them into the single report that LmtTable draws.
 */
import { page } from '@/core_kit/pages/page';
import { joinPages } from '@/entity/report/LmtReportEntity';
import { listProps } from '@/page_kit/list/listProps';
import { LmtTable } from '@/page_kit/record/LmtTable';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { TaskRecordsController } from './TaskRecordsController';

export const TaskRecordsPage = page(TaskRecordsController, ({ controller: { title, pages } }) => (
  <DvScaffold head={<DvHeadBar title={title} />}>
    <LmtTable {...listProps(pages)} report={joinPages(pages.rows)} />
  </DvScaffold>
));
