/*
 * Turns the task's operation records into entries of a time line, keeping the order in which the
 * controller's list holds them.
 */
import { listProps } from '@/page_kit/list/listProps';
import { marks } from '@/resources/punctuation';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import type { TaskDetailController } from './TaskDetailController';

/** What was done with the task, the latest first. */
export function RecordsTab({ controller: { records } }: { controller: TaskDetailController }) {
  // Empty parts are dropped before joining, so a record without a remark ends without a stray
  // comma.
  const entries = records.rows.map(({ timeYM, timeHM, operationContent, remark, operationPerson }) => ({
    day: timeYM,
    timePoint: timeHM,
    event: [operationContent, remark].filter(Boolean).join(marks().comma),
    operator: operationPerson,
  }));
  return <DateLine {...listProps(records)} onLoad={undefined} entries={entries} />;
}
