/*
 * Lists the user's pending orders in columns. The class itself only says what the columns are, how
 * a page of records is fetched and where a tapped row leads, namely to the order's detail page by
 * its orderId. The rest of the work lies with ColumnsController and RecordLists.
 */
import type { PendingOrderEntity } from '@/entity/trading/OrderEntities';
import { TradingApi } from '@/network/api/TradingApi';
import type { Action } from '@/page_kit/action/Action';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goSellMaterialDetailPage } from '@/router/TradingRoute';
import { figure } from '../amounts';
import { modelColumn, nameColumn } from '../columns';
import { type Column, ColumnsController } from '../ColumnsController';
import { stateOf } from '../orderStates';

/** What the user wants to buy at a price of his own. */
export class PendingOrdersController extends ColumnsController<PendingOrderEntity> {
  readonly title = S.loaded.my_registration_label;
  readonly columns: Column<PendingOrderEntity>[] = [
    nameColumn(58),
    {
      title: S.loaded.status,
      share: 78,
      align: 'center',
      // Text and color both come from stateOf, and the text is drawn whatever the state is. The
      // page of a single order has a color map of its own and leaves out the states missing there,
      // so a change to one does not reach the other.
      draw: ({ status }) => {
        const { text, color } = stateOf(status);
        return <span style={{ color }}>{text}</span>;
      },
    },
    modelColumn(92),
    { title: S.loaded.purchase_price, share: 60, align: 'end', draw: ({ price }) => figure(price) },
    { title: S.loaded.purchase_amount, share: 54, align: 'end', draw: ({ quantity }) => figure(quantity) },
  ];
  readonly open: Action<PendingOrderEntity> = { text: '', open: ({ orderId }) => goSellMaterialDetailPage(orderId) };
  readonly lists = new RecordLists<PendingOrderEntity>(this, (page) => this.send(TradingApi.getOrderList(page)));
}
