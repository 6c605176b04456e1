/*
 * Supplies the list of hand-entered stops page by page: RecordLists asks for a page, and the
 * callback sends the request for it.
 */
import type { EnteredStop } from '@/entity/stop/StopEntities';
import { StopApi } from '@/network/api/StopApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { HandStopRecordListArgs } from '@/router/StopRoute';

export class HandStopRecordListController extends ListController<EnteredStop, HandStopRecordListArgs> {
  readonly title = S.loaded.hand_stop_record;
  /**
   * Null when no machine was given. It stands before lists because the callback there reads it.
   */
  private readonly machineId = this.getArgOrParams('machineId') ?? null;
  readonly lists = new RecordLists<EnteredStop>(this, (page) =>
    this.send(StopApi.getMachineStopRecordList(page, this.machineId)),
  );
}
