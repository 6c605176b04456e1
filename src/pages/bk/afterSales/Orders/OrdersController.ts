/*
 * Supplies the user's service orders in three lists, one for each state, and the action for
 * evaluating one. The id of a tab doubles as the state sent to the server, and the cards compare
 * against the same constants to decide what they show.
 */
import type { RepairServiceRecordEntity } from '@/entity/afterSales/ServiceOrderEntities';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goRepairEvaluatePage } from '@/router/AfterSalesRoute';

/** By their ids, as the server calls them. */
export const OrderState = { inService: '0', toEvaluate: '1', past: '2' } as const;

/** What the service was asked for, and how far it has come. */
export class OrdersController extends ListController<RepairServiceRecordEntity> {
  readonly title = S.loaded.bk_service_record;
  private readonly tabs = [
    { id: OrderState.inService, title: S.loaded.in_service },
    { id: OrderState.toEvaluate, title: S.loaded.bk_wait_evaluated },
    { id: OrderState.past, title: S.loaded.bk_history_service },
  ];
  /**
   * The list gives the page first and the state second, while the request takes them the other way
   * round.
   */
  readonly lists = new RecordLists<RepairServiceRecordEntity>(
    this,
    (page, state) => this.send(AfterSalesApi.serviceRecord(state, page)),
    () => this.tabs,
    { isRestless: true },
  );
  /**
   * Offered by the cards of the tab for orders that wait to be evaluated.
   */
  readonly evaluate: Action<RepairServiceRecordEntity> = {
    text: S.loaded.bk_to_evaluate,
    // The order's kind travels with its id, under the name type.
    open: ({ id, kind }) => goRepairEvaluatePage({ recordId: id, type: kind }),
  };
}
