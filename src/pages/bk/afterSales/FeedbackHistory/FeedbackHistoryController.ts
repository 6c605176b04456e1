import type { RepairFeedBackEntity } from '@/entity/afterSales/RepairFeedBackEntity';
import { RepairApi } from '@/network/api/RepairApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What the user has told the service before. */
export class FeedbackHistoryController extends ListController<RepairFeedBackEntity> {
  readonly title = S.loaded.bk_feedback;
  readonly lists = new RecordLists<RepairFeedBackEntity>(this, (page) => this.send(RepairApi.historicalFeedbackInfo(page)));
}
