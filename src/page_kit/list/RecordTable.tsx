import type { ComponentProps } from 'preact';
import { joinPages, type LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { LmtTable } from '../record/LmtTable';
import { listProps } from './listProps';
import type { RecordLists } from './RecordLists';

interface Props extends Pick<ComponentProps<typeof LmtTable>, 'sorting' | 'onSort'> {
  lists: RecordLists<LmtReportEntity>;
}

/** A table that the server lays out and gives page by page. Each page is a table of its own. */
export function RecordTable({ lists, ...sorting }: Props) {
  const list = lists.shown === undefined ? undefined : lists.get(lists.shown);
  return list ? <LmtTable key={list} {...listProps(list)} {...sorting} report={joinPages(list.rows)} /> : <DvEmptyView />;
}
