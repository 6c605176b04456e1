/*
 * Supplies the spare-part purchases in three lists by state, with an action to add one and another
 * to look at a quotation. The id of a tab is also the state that the request asks for.
 */
import type { RepairBuyListEntity } from '@/entity/afterSales/PurchaseEntities';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goRepairBuyAddPage, goRepairBuyDetailPage } from '@/router/AfterSalesRoute';

/** How far a purchase has come, as the server numbers it. */
export const PurchaseState = { toQuote: '2', toDecide: '0', decided: '1' } as const;

/** The spare parts that the user has asked for. */
export class PurchasesController extends ListController<RepairBuyListEntity> {
  readonly title = S.loaded.repair_buy_accessories;
  /**
   * In the order a purchase passes through them, which is not the order of the numbers: '2', then
   * '0', then '1'.
   */
  private readonly tabs = [
    { id: PurchaseState.toQuote, title: S.loaded.repair_buy_wait_quote },
    { id: PurchaseState.toDecide, title: S.loaded.repair_buy_quote_check },
    { id: PurchaseState.decided, title: S.loaded.repair_buy_quote_checked },
  ];
  readonly lists = new RecordLists<RepairBuyListEntity>(
    this,
    (page, state) => this.send(AfterSalesApi.quotationList(state, page)),
    () => this.tabs,
  );
  /**
   * A new purchase starts by waiting for a quotation, so that is the list named as changed.
   */
  override readonly add: Action = {
    text: S.loaded.bk_add_buy_label,
    open: () => goRepairBuyAddPage(),
    changes: [PurchaseState.toQuote],
  };
  /**
   * A decision on the quotation takes a purchase out of one list and into the other, so both are
   * named.
   */
  readonly seeQuotation: Action<RepairBuyListEntity> = {
    text: S.loaded.repair_look_quote,
    open: ({ id }) => goRepairBuyDetailPage(id),
    changes: [PurchaseState.toDecide, PurchaseState.decided],
  };
}
