import { joinPages, type LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { LmtTable } from '../record/LmtTable';
import { listProps } from './listProps';
import type { RecordLists } from './RecordLists';

/** A table that the server lays out and gives page by page. Each page is a table of its own. */
export function RecordTable({ lists }: { lists: RecordLists<LmtReportEntity> }) {
  const list = lists.shown === undefined ? undefined : lists.get(lists.shown);
  return list ? <LmtTable key={list} {...listProps(list)} report={joinPages(list.rows)} /> : <DvEmptyView />;
}
