/*
 * Lists the process parameters of one task, with the task number taken from the route. The request
 * takes no page index, and a missing number is passed on as null.
 */
import type { RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** Which process parameters were kept for a task. */
export class TaskCraftParameterController extends ListController<RecentUploadEntity, { taskNo: string }> {
  readonly title = S.loaded.work_params_label;
  readonly lists = new RecordLists<RecentUploadEntity>(this, () =>
    this.send(ProcessDataApi.getProcessParametersForTask(this.getArgOrParams('taskNo') ?? null)),
  );
}
