/*
 * Describes a list of deals in five columns. The controller gives titles, width shares and cell
 * drawing, while the shared columns page lays them out. Records come page by page through the
 * controller's own `send`, and a tap on a row opens the detail page.
 */
import type { RawDealEntity } from '@/entity/trading/OrderEntities';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goDealDetailPage } from '@/router/TradingRoute';
import { modelColumn, nameColumn } from '../columns';
import { type Column, ColumnsController } from '../ColumnsController';

/** What the user has bought. */
export class TradesController extends ColumnsController<RawDealEntity> {
  readonly title = S.loaded.my_deal_label;
  readonly columns: Column<RawDealEntity>[] = [
    nameColumn(64),
    modelColumn(90),
    { title: S.loaded.unit_price, share: 56, align: 'end', draw: ({ price }) => price },
    { title: S.loaded.material_info_num, share: 56, align: 'end', draw: ({ quantity }) => quantity },
    { title: S.loaded.raw_order_money, share: 76, align: 'end', draw: ({ totalAmount }) => totalAmount },
  ];
  /**
   * Only the `tradeId` of the row goes on; the detail page gets nothing else of the record.
   */
  readonly open: Action<RawDealEntity> = { text: '', open: ({ tradeId }) => goDealDetailPage(tradeId) };
  readonly lists = new RecordLists<RawDealEntity>(this, (page) => this.send(TradingApi.getTradeList(page)));
}
