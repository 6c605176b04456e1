import type { RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { ProcessDataApi } from '@/network/api/ProcessDataApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { HomeCloudPanArgs } from '@/router/MachineRoute';

/** A backup in the list, the first of its kind with a heading. */
type ListedBackup = RecentUploadEntity & { heading: string | null };

/** The process parameters that belong to a task: those that the system recommends, then the others. */
export class TaskProcessParamController extends ListController<ListedBackup, HomeCloudPanArgs> {
  readonly title = S.loaded.work_params_label;
  readonly taskNo = this.getArgOrParams('taskNo') ?? null;
  readonly lists = new RecordLists<ListedBackup>(this, () => this.ask());

  private async ask() {
    const response = await this.send(ProcessDataApi.getProcessParametersForTask(this.taskNo));
    const all = response.data ?? [];
    const recommended = all.filter(({ isSystem }) => isSystem);
    const others = all.filter(({ isSystem }) => !isSystem);
    const { system_recommendation, process_backup } = S.loaded;
    const under = (heading: string, backups: RecentUploadEntity[]) =>
      backups.map((backup, place) => ({ ...backup, heading: place === 0 && recommended.length ? heading : null }));
    return { ...response, data: [...under(system_recommendation, recommended), ...under(process_backup, others)] };
  }
}
