import { int } from '@/core_kit/json/entity';
import type { RecentUploadEntity } from '@/entity/cloudPan/CloudFileEntities';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { type BackupsArgs, BackupsOf } from '@/router/CloudPanRoute';

/** The backups that were made last: of one machine, or by one person. As a part of the cloud pan, all of them. */
export class BackupsController extends ListController<RecentUploadEntity, BackupsArgs> {
  readonly title = this.getArgOrParams('title') ?? '';
  private readonly id = this.outer ? null : (this.getArgOrParams('dataId') ?? null);
  private readonly isOfPerson = !this.outer && this.getArgOrParams('dataType', int) !== BackupsOf.machine;
  readonly lists = new RecordLists<RecentUploadEntity>(this, (pageIndex) =>
    this.send(this.isOfPerson ? CloudPanApi.getBackupsOf(pageIndex, this.id) : CloudPanApi.getRecentBackups(pageIndex, this.id)),
  );
}
