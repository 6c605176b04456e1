/*
 * Lists the tasks of the machine given by the machineId argument, page by page and with fixed
 * filters; without the argument, the request goes out with an empty machineId.
 */
import { type ListedTask, TaskApi } from '@/network/api/TaskApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What a machine has still to do. */
export class FollowUpTaskController extends ListController<ListedTask, { machineId: string }> {
  readonly title = S.loaded.follow_up_task_label;
  readonly lists = new RecordLists<ListedTask>(this, (pageIndex) =>
    this.send(
      TaskApi.getListedTasks('2', {
        pageIndex,
        machineId: this.getArgOrParams('machineId') ?? '',
        taskType: '4',
        includeWaitCheck: '0',
      }),
    ),
  );
}
