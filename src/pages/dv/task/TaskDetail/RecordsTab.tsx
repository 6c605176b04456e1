import { DateLine } from '@/ui_kit/DateLine/DateLine';
import type { TaskDetailController } from './TaskDetailController';

/** What was done with the task, the latest first. */
export function RecordsTab({ controller: { records, refreshRecords } }: { controller: TaskDetailController }) {
  const entries = (records ?? []).map(({ timeYM, timeHM, operationContent, remark, operationPerson }) => ({
    day: timeYM,
    timePoint: timeHM,
    event: [operationContent, remark].filter(Boolean).join('，'),
    operator: operationPerson,
  }));
  return <DateLine entries={entries} onRefresh={refreshRecords} />;
}
