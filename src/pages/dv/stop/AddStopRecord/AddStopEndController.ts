/*
 * Lists the stops and lets the user end one after a confirmation. The lists read them from the
 * server, and the action end is turned into a button on each card by the page.
 */
import type { GetStopRecordListEntity } from '@/entity/stop/StopEntities';
import { StopApi } from '@/network/api/StopApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The stops that go on, each of which can be ended. */
export class AddStopEndController extends ListController<GetStopRecordListEntity> {
  /** The page around it has one. */
  readonly title = '';
  readonly lists = new RecordLists<GetStopRecordListEntity>(this, () => this.send(StopApi.getStopRecordList(null)));

  readonly end: Action<GetStopRecordListEntity> = {
    text: S.loaded.stop_end_label,
    // Sends the request only after the user has agreed. A refusal gives undefined instead of an
    // answer, so there is no result to report.
    run: async (stop) => {
      const isSure = await DvDialog.showConfirmDialog(S.loaded.confirm_stop_mac_text(stop.machineName ?? ''));
      return isSure ? this.send(StopApi.stopEndRecord(stop)) : undefined;
    },
  };
}
