/*
 * Supplies the list of earlier feedback, page by page, to the list page that is built on this
 * controller.
 */
import type { RepairFeedBackEntity } from '@/entity/afterSales/RepairFeedBackEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What the user has told the service before. */
export class FeedbackHistoryController extends ListController<RepairFeedBackEntity> {
  readonly title = S.loaded.bk_feedback;
  /**
   * The list has no tabs, so the page number is the sole thing a request depends on.
   */
  readonly lists = new RecordLists<RepairFeedBackEntity>(this, (page) => this.send(AfterSalesApi.historicalFeedbackInfo(page)));
}
