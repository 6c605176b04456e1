import type { TaskSingleOperationRecordEntity } from '@/entity/task/TaskRecordEntities';
import { S } from '@/resources/S';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import type { TaskDetailController } from './TaskDetailController';
import style from './RecordsTab.module.css';

const Record = ({ row }: { row: TaskSingleOperationRecordEntity }) => (
  <div class={style.record}>
    <div class={style.time}>
      {row.timeYM ?? S.loaded.un_know}
      <small>{row.timeHM}</small>
    </div>
    <div class={style.deed}>
      {[row.operationContent, row.remark].filter(Boolean).join('，')}
      <small>{row.operationPerson}</small>
    </div>
  </div>
);

const nothing = {};

/** What was done with the task, the latest first. */
export const RecordsTab = ({ controller }: { controller: TaskDetailController }) => (
  <div class={style.records}>
    <DvSelfLoadingList rows={controller.records ?? []} row={Record} shared={nothing} onRefresh={controller.refreshRecords} />
  </div>
);
